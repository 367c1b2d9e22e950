import { isoLahza } from "@/domain/core/lahza";
import { vaqt } from "@/platform/vaqt";
import { BOSHQA_EGA_RADI, NavbatBoshqaEgaXato, xabari } from "./boshqaEgaXato";
import { navbatIzi } from "./ega";
import { NAVBAT_KOD_ESKIRGAN, NAVBAT_KOD_MARSHRUT_YOQ } from "./kodlar";
import { kutishDaftari } from "./kutish";
import { navbatOmbori, type OmborSozlamasi } from "./ombor";
import { type MarshrutFiltri, navbatBoshmi, navbatTartibda, yuborilmaganSoni } from "./oquvchi";
import { navbatAvtoTuzat, navbatQaytaNavbatga } from "./qayta";
import { navbatQosh, type QoshNatijasi } from "./qosh";
import { NavbatDiskXato } from "./radXato";
import { navbatEskirganmi } from "./tekshir";
import type {
  NavbatJavobi,
  NavbatKaliti,
  NavbatReyestri,
  NavbatYozuvi,
  YangiNavbatYozuvi,
  YozuvKorinishi,
  Yuboruvchi,
} from "./turlar";
import {
  type NavbatNatija,
  navbatBlokQoy,
  navbatChetdami,
  navbatOchir,
  navbatUrinishBoshla,
  navbatUrinishQarori,
  navbatUrinishYakun,
  navbatXatoQoy,
} from "./urinish";

export interface NavbatHisoboti {
  /**
   * All entries looked at; another send in progress; the owner is not, or no longer, the current one; an
   * automatic run before its time; stopped at an entry that must wait.
   */
  holat: "TUGADI" | "BAND" | "EGA_ALMASHDI" | "KUTISH" | "TOXTADI";
  yuborildi: number;
  xato: number;
  blok: number;
  /** Stopped because no answer came. */
  oflayn: boolean;
}

export type BittaNatijasi =
  | { holat: "BAND" | "BOSHQA_EGA" | "YOQ" }
  | { holat: "YUBORILDI"; natija: NavbatNatija; javob: NavbatJavobi };

export interface NavbatSozlamasi extends OmborSozlamasi {
  reyestr: NavbatReyestri;
  hozir?: () => string;
  tasodif?: () => number;
  xabar?: (matn: string, yashirin: string) => void;
  yuborildi?: (yozuvlar: NavbatYozuvi[]) => void;
  /** What failed for good in a run, as it stands now: nobody may be looking at the queue. */
  radEtildi?: (yozuvlar: NavbatYozuvi[]) => void;
}

/** What a user's press changes: on a full phone he is told so in words. */
function diskda<T>(ish: () => T): T {
  try {
    return ish();
  } catch (e) {
    throw new NavbatDiskXato(e);
  }
}

export type YozuvNavbati = ReturnType<typeof yozuvNavbatiYarat>;

/**
 * Sends the writes of one owner at a time, in order. What becomes of a write:
 *
 * - taken by the server, it leaves the queue;
 * - without a clear answer it waits for the next run ("KUTMOQDA"), and with it all that follow;
 * - refused, it stays with the server's words ("XATO") until the user sends it again, corrects or deletes it on the
 *   page of unsent records. Later writes about the same counterparty wait for that ("BLOK"), the others go on;
 * - where the server keeps failing at it, it is tried in every run, and the later writes fare as behind a refused one.
 *
 * `urinish.ts` tells these answers apart.
 *
 * Every change is on the disk before anything else happens, and nothing read before an `await` is saved after it:
 * forms add and delete while an answer is on its way.
 */
export function yozuvNavbatiYarat(sozlama: NavbatSozlamasi) {
  const { reyestr } = sozlama;
  const { joyidami, begonami, yukla, saqla, royxat, topish, xabarBer, obuna } = navbatOmbori(sozlama);
  const hozir = sozlama.hozir ?? (() => new Date(vaqt.hozir()).toISOString());
  const kutishlar = kutishDaftari(sozlama.tasodif ?? vaqt.tasodif);
  let band = false;
  let birinchiId: string | null = null;
  let halqa = 0;

  async function urinish(ega: NavbatKaliti, yozuv: NavbatYozuvi, yuboruvchi: Yuboruvchi) {
    const boshlandi = hozir();
    saqla(navbatUrinishBoshla(yukla(ega), yozuv.id, boshlandi));
    let javob: NavbatJavobi;
    try {
      javob = await yuboruvchi(yozuv);
    } catch (e) {
      javob = { status: null, xabar: xabari(e), xatoObyekt: e };
    }
    const kod = javob.kod ?? null;
    const qaror = navbatUrinishQarori(yozuv, boshlandi, javob.status, kod);
    const natija: NavbatNatija = qaror === "TEKSHIRUV" ? "QOLADI" : qaror;

    // Deleted meanwhile, and perhaps typed anew under the same key: the answer isn't for that one.
    if (topish(ega, yozuv.id)?.seq === yozuv.seq) {
      saqla(
        natija === "OCHIR"
          ? navbatOchir(yukla(ega), yozuv.id)
          : navbatUrinishYakun(yukla(ega), yozuv.id, {
              holat: natija === "XATO" ? "XATO" : "KUTMOQDA",
              status: javob.status,
              kod,
              xato: javob.xabar,
              oldingiNoaniq: yozuv.noaniq,
              oldingiNoaniqVaqt: yozuv.noaniqVaqt,
            }),
      );
    }
    kutishlar.yoz(navbatIzi(ega), qaror, isoLahza(boshlandi) ?? 0, javob, topish(ega, yozuv.id));
    return { natija, javob };
  }

  function tuzat(ega: NavbatKaliti, id: string): NavbatYozuvi | undefined {
    const h = navbatAvtoTuzat(reyestr, yukla(ega), id, hozir());
    if (!h) return undefined;
    saqla(h);
    return topish(ega, id);
  }

  /** Why an entry isn't sent although its turn has come: code and text. */
  function yuborilmasSababi(yozuv: NavbatYozuvi): [string, string] | null {
    if (!reyestr.marshrutlar.has(yozuv.marshrut)) {
      return [NAVBAT_KOD_MARSHRUT_YOQ, `Bu amal endi internetsiz yuborilmaydi (${yozuv.marshrut})`];
    }
    return navbatEskirganmi(yozuv, hozir())
      ? [NAVBAT_KOD_ESKIRGAN, "Yozuv eskirgan — avtomatik yuborilmaydi, jurnalni tekshiring"]
      : null;
  }

  async function yubor(
    ega: NavbatKaliti,
    yuboruvchi: Yuboruvchi,
    hamonJoriymi: () => boolean = () => true,
    { avto = false } = {},
  ): Promise<NavbatHisoboti> {
    const hisobot: NavbatHisoboti = { holat: "TUGADI", yuborildi: 0, xato: 0, blok: 0, oflayn: false };
    if (band) return { ...hisobot, holat: "BAND" };
    if (!joyidami(ega)) return { ...hisobot, holat: "EGA_ALMASHDI" };
    if (avto && kutishlar.kutadimi(navbatIzi(ega), isoLahza(hozir()) ?? 0)) {
      return { ...hisobot, holat: "KUTISH" };
    }
    const joriymi = () => joyidami(ega) && hamonJoriymi();
    const yuborilganlar: NavbatYozuvi[] = [];
    const radlar: string[] = [];
    /** The failed entry of each counterparty met so far. */
    const tosiqlar = new Map<string, NavbatYozuvi>();
    const tosiqQoy = (y: NavbatYozuvi | undefined) => {
      if (y?.kontragent && !tosiqlar.has(y.kontragent)) tosiqlar.set(y.kontragent, y);
    };
    const radQoy = (id: string) => {
      hisobot.xato++;
      radlar.push(id);
      tosiqQoy(topish(ega, id));
    };

    /** False: the run ends at this entry. */
    async function navbatdagi(id: string): Promise<boolean> {
      let yozuv = topish(ega, id);
      if (yozuv?.holat === "XATO") {
        const tuzalgan = tuzat(ega, id);
        if (!tuzalgan) tosiqQoy(yozuv);
        yozuv = tuzalgan;
      }
      if (!yozuv) return true;

      const tosiq = yozuv.kontragent === null ? undefined : tosiqlar.get(yozuv.kontragent);
      if (tosiq) {
        if (yozuv.holat !== "BLOK" || yozuv.blokId !== tosiq.id) {
          saqla(navbatBlokQoy(yukla(ega), id, tosiq));
          hisobot.blok++;
        }
        return true;
      }

      const sabab = yuborilmasSababi(yozuv);
      if (sabab) {
        saqla(navbatXatoQoy(yukla(ega), id, ...sabab));
        radQoy(id);
        return true;
      }

      const almashdi = () => {
        if (joriymi()) return false;
        hisobot.holat = "EGA_ALMASHDI";
        return true;
      };
      if (almashdi()) return false;
      let u = await urinish(ega, yozuv, yuboruvchi);
      const tuzalgan = u.natija === "XATO" ? tuzat(ega, id) : undefined;
      if (tuzalgan) {
        if (almashdi()) return false;
        yozuv = tuzalgan;
        u = await urinish(ega, yozuv, yuboruvchi);
      }

      if (u.natija === "QOLADI") {
        const qolgan = topish(ega, id);
        if (qolgan && navbatChetdami(qolgan)) {
          tosiqQoy(qolgan);
          return true;
        }
        hisobot.holat = "TOXTADI";
        hisobot.oflayn = u.javob.status === null;
        return false;
      }
      if (u.natija === "XATO") {
        radQoy(id);
        return true;
      }
      hisobot.yuborildi++;
      yuborilganlar.push(yozuv);
      const marshrut = reyestr.marshrutlar.get(yozuv.marshrut);
      const matn = marshrut?.natijaXabari?.(yozuv, u.javob.javob);
      // names a customer and an amount: not for whoever signed in meanwhile
      if (matn && joriymi()) sozlama.xabar?.(matn, marshrut?.yashirinXabar ?? marshrut?.nom ?? "");
      return true;
    }

    band = true;
    try {
      xabarBer();
      for (const { id } of navbatTartibda(yukla(ega))) if (!(await navbatdagi(id))) break;
    } finally {
      band = false;
      if (hisobot.yuborildi > 0) halqa++;
      xabarBer();
      if (yuborilganlar.length > 0 && joriymi()) sozlama.yuborildi?.(yuborilganlar);
      // deleted, corrected or sent again meanwhile: the user knows
      const hozirgi = radlar.length > 0 && joriymi() ? royxat(ega).royxat : [];
      const qolgan = hozirgi.filter((y) => y.holat === "XATO" && radlar.includes(y.id));
      if (qolgan.length > 0) sozlama.radEtildi?.(qolgan);
    }
    return hisobot;
  }

  async function yuborBitta(ega: NavbatKaliti, id: string, yuboruvchi: Yuboruvchi): Promise<BittaNatijasi> {
    if (band) return { holat: "BAND" };
    if (!joyidami(ega)) return { holat: "BOSHQA_EGA" };
    const yozuv = topish(ega, id);
    if (yozuv?.holat !== "KUTMOQDA" || !reyestr.marshrutlar.has(yozuv.marshrut)) return { holat: "YOQ" };
    band = true;
    birinchiId = yozuv.urinishlar === 0 ? id : null;
    try {
      xabarBer();
      const { natija, javob } = await urinish(ega, yozuv, yuboruvchi);
      if (natija === "OCHIR") halqa++;
      return { holat: "YUBORILDI", natija, javob };
    } finally {
      band = false;
      birinchiId = null;
      xabarBer();
    }
  }

  return {
    reyestr,
    royxat,
    navbatBoshmi: (ega: NavbatKaliti, filtr?: MarshrutFiltri) => navbatBoshmi(royxat(ega), filtr, reyestr),
    yuborilmaganSoni: (ega: NavbatKaliti, filtr?: MarshrutFiltri) =>
      yuborilmaganSoni(royxat(ega), filtr, reyestr),

    qosh(ega: NavbatKaliti, yangi: YangiNavbatYozuvi): QoshNatijasi {
      if (begonami(ega)) return BOSHQA_EGA_RADI;
      return diskda(() => {
        const r = navbatQosh(reyestr, yukla(ega), yangi);
        if (r.ok && !r.takror) saqla(r.h);
        return r;
      });
    },

    ochir(ega: NavbatKaliti, id: string): void {
      if (begonami(ega)) throw new NavbatBoshqaEgaXato();
      diskda(() => saqla(navbatOchir(yukla(ega), id)));
    },

    qaytaNavbatga(
      ega: NavbatKaliti,
      id: string,
      yangi?: { tana: unknown; korinish?: YozuvKorinishi },
    ): { ok: true } | { ok: false; xato: string; kod?: string } {
      if (begonami(ega)) return BOSHQA_EGA_RADI;
      return diskda(() => {
        const r = navbatQaytaNavbatga(reyestr, yukla(ega), id, yangi, hozir());
        if (!r.ok) return r;
        saqla(r.h);
        return { ok: true };
      });
    },

    yubor,
    yuborBitta,
    /** Before this time no automatic run of the owner starts. */
    keyingiUrinish: (ega: NavbatKaliti): number | null => kutishlar.keyingi(navbatIzi(ega)),
    band: () => band,
    /** The entry that is being sent for the first time. */
    birinchiUrinishId: () => birinchiId,
    /** Grows after every run that sent something. */
    yuborilganHalqa: () => halqa,
    obuna,
    /** The current owner has changed, and with it what `royxat` may do. */
    egaAlmashdi: xabarBer,
  };
}
