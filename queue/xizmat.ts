import type { ApiSorov } from "@/data/net/sorov";
import { ApiXato } from "@/data/net/xato";
import { vaqt } from "@/platform/vaqt";
import { NAVBAT_KOD_BOSHQA_EGA, NavbatBoshqaEgaXato, xabari } from "./boshqaEgaXato";
import { yozuvNavbatiYarat } from "./dvigatel";
import { navbatKalitEgasi, navbatKalitTeng } from "./ega";
import { navbatFaylNomlari, navbatIO } from "./fayl";
import { navbatReyestri, navbatYolMos } from "./marshrut";
import { NAVBAT_MARSHRUTLARI } from "./marshrutlar";
import { navbatTartibda } from "./oquvchi";
import { pulKochirishTayyorlagich } from "./pulKochirish";
import { NavbatRadXato } from "./radXato";
import type { NavbatHolati, NavbatKaliti, NavbatYozuvi, YangiNavbatYozuvi, Yuboruvchi } from "./turlar";
import { navbatChetdami } from "./urinish";

export type NavbatgaYozNatijasi =
  { navbatda: false; javob: unknown } | { navbatda: true; id: string; holat: NavbatHolati };

const NAVBAT_OQILMADI_MATN =
  "Ayrim yuborilmagan yozuvlarni oʻqib boʻlmadi — jurnalni tekshiring, yoʻqlarini qayta kiriting";

/** Sends entries through the session's request function, whose own time-out applies. */
export const apiYuboruvchi =
  (api: ApiSorov): Yuboruvchi =>
  async (yozuv) => {
    try {
      const javob = await api(yozuv.usul, yozuv.yol, yozuv.tana, yozuv.idempotencyKey);
      return { status: 200, xabar: "", javob };
    } catch (e) {
      if (!(e instanceof ApiXato)) return { status: null, xabar: xabari(e), xatoObyekt: e };
      const { status, kod, message, retryAfterMs } = e;
      return { status, kod, xabar: message, xatoObyekt: e, retryAfterMs };
    }
  };

/** The queue of this app with its routes and files. One a process; tests make their own at each restart. */
export function navbatXizmati() {
  let joriyKalit: NavbatKaliti | null = null;
  let xabarIshi: ((matn: string, yashirin: string) => void) | null = null;
  let yuborildiIshi: ((yozuvlar: NavbatYozuvi[]) => void) | null = null;
  let radIshi: ((yozuvlar: NavbatYozuvi[]) => void) | null = null;
  let oqilmadiIshi: ((matn: string) => void) | null = null;
  let oqilmaganBor = false;
  /** Ids of the writes whose form was told that they are in the queue. */
  const navbatdaDeyilgan = new Set<string>();

  const jim = (ish: () => void) => {
    try {
      ish();
    } catch {
      // what is shown of a run must not stop the run
    }
  };

  /** Waits for the app root to listen, and for the drawing in which a file may have been read. */
  function oqilmadi(): void {
    oqilmaganBor = true;
    vaqt.taymer(() => {
      if (!oqilmaganBor || !oqilmadiIshi) return;
      oqilmaganBor = false;
      const ish = oqilmadiIshi;
      jim(() => ish(NAVBAT_OQILMADI_MATN));
    }, 0);
  }

  const reyestr = navbatReyestri(NAVBAT_MARSHRUTLARI);
  const navbat = yozuvNavbatiYarat({
    io: navbatIO,
    reyestr,
    tayyorla: pulKochirishTayyorlagich(navbatIO, () => reyestr, vaqt.hozir, navbatFaylNomlari, oqilmadi),
    joriyEga: () => joriyKalit && navbatKalitEgasi(joriyKalit),
    xabar: (matn, yashirin) => jim(() => xabarIshi?.(matn, yashirin)),
    yuborildi: (yozuvlar) => jim(() => yuborildiIshi?.(yozuvlar)),
    radEtildi: (yozuvlar) => jim(() => radIshi?.(yozuvlar)),
    oqilmadi,
  });

  /**
   * Puts a write into its owner's queue and, when nothing holds it back, sends it at once. Throws when the
   * server refuses a new write outright: then nothing of it stays on the device. `oqiladimi`: is the form still
   * there to show that refusal?
   */
  async function yoz(
    api: ApiSorov,
    ega: NavbatKaliti,
    yangi: YangiNavbatYozuvi,
    oqiladimi: () => boolean = () => true,
  ): Promise<NavbatgaYozNatijasi> {
    const marshrut = reyestr.marshrutlar.get(yangi.marshrut);
    if (!marshrut) throw new NavbatRadXato(`Bu amal navbatga qo'yilmaydi (${yangi.marshrut})`);
    if (!navbatYolMos(marshrut.kalit, yangi.yol))
      throw new NavbatRadXato(`Yo'l marshrutga mos emas (${yangi.yol})`);
    const qoshildi = navbat.qosh(ega, yangi);
    if (!qoshildi.ok) {
      const { kod, xato } = qoshildi;
      if (kod === NAVBAT_KOD_BOSHQA_EGA) throw new NavbatBoshqaEgaXato();
      // the forms know the server's own answer to a key used twice
      throw kod ? new ApiXato(409, kod, xato) : new NavbatRadXato(xato);
    }

    const yuboruvchi = apiYuboruvchi(api);
    const royxat = navbatTartibda(navbat.royxat(ega));
    const yozuv = royxat.find((y) => y.id === yangi.id);
    if (!yozuv) throw new Error("Yozuv navbatda topilmadi");
    const { id, seq, holat, kontragent } = yozuv;
    const navbatda = (h: NavbatHolati): NavbatgaYozNatijasi => {
      navbatdaDeyilgan.add(id);
      return { navbatda: true, id, holat: h };
    };
    const joriymi = () => navbatKalitTeng(joriyKalit, ega);

    const tosilgan = royxat.some(
      (y) => y !== yozuv && kontragent && y.kontragent === kontragent && navbatChetdami(y),
    );
    if (tosilgan || holat !== "KUTMOQDA" || royxat.some((y) => y.seq < seq && !navbatChetdami(y))) {
      // A run that fails leaves the entries as they are; the next one takes them up.
      navbat.yubor(ega, yuboruvchi, joriymi).catch(() => {});
      return navbatda(tosilgan && holat === "KUTMOQDA" ? "BLOK" : holat);
    }
    if (!joriymi()) return navbatda(holat);

    const r = await navbat.yuborBitta(ega, id, yuboruvchi);
    if (r.holat !== "YUBORILDI") return navbatda(holat);
    if (r.natija === "OCHIR") return { navbatda: false, javob: r.javob.javob };
    if (r.natija === "QOLADI") return navbatda("KUTMOQDA");
    // With its form or its user gone nobody reads a refusal: the record waits for him with its reason. So it does
    // when a second press came while this one was on its way, and was told that the record is safe.
    if (yozuv.noaniq || yozuv.urinishlar > 0 || navbatdaDeyilgan.has(id) || !joriymi() || !oqiladimi())
      return navbatda("XATO");
    navbat.ochir(ega, id);
    throw r.javob.xatoObyekt ?? new Error(r.javob.xabar);
  }

  return {
    navbat,
    yoz,
    joriyKalit: () => joriyKalit,
    joriyKalitQoy(kalit: NavbatKaliti | null): void {
      joriyKalit = kalit;
      navbat.egaAlmashdi();
    },
    xabarQoy(ish: (matn: string, yashirin: string) => void): void {
      xabarIshi = ish;
    },
    yuborildiQoy(ish: (yozuvlar: NavbatYozuvi[]) => void): void {
      yuborildiIshi = ish;
    },
    radQoy(ish: (yozuvlar: NavbatYozuvi[]) => void): void {
      radIshi = ish;
    },
    oqilmadiQoy(ish: (matn: string) => void): void {
      oqilmadiIshi = ish;
      if (oqilmaganBor) oqilmadi();
    },
  };
}

export type NavbatXizmati = ReturnType<typeof navbatXizmati>;
