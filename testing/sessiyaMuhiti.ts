import { keshEpoxasi } from "@/data/cache/keshMuhiti";
import { xotiraEgalarSoni, xotiraKeshiniTozala, yuklashXotirasi } from "@/data/cache/xotira";
import { boshKorinish, Yuklovchi } from "@/data/cache/yuklovchi";
import { savdoRoyxatiniTozala } from "@/data/davr/savdoRoyxati";
import { eksportlarniTozala } from "@/data/export/tozala";
import { SessiyaXizmati } from "@/data/session/xizmat";
import { eslatmalarniTozala } from "@/data/tasks/bildirish";
import type { EslatmaVazifa } from "@/data/tasks/eslatma";
import { eslatmalarniRejala } from "@/data/tasks/rejala";
import { vaqt } from "@/platform/vaqt";
import { qurilmaXotirasi } from "@/platform/xotira";
import { avtoYuborish } from "@/queue/avtoYuborish";
import { navbatIzi, navbatKalit } from "@/queue/ega";
import type { NavbatKaliti } from "@/queue/turlar";
import { navbatXizmati } from "@/queue/xizmat";
import { fayllar } from "./fayllar";
import type { SinovFormasi, SinovIlovasi, SinovMuhiti } from "./nosozlik";
import { sessiyaServeri } from "./sessiyaServeri";

const YOL = "/vazifalar";

/** The whole road of a record: session, tokens, queue, cache and reminders, joined as the app's root joins them. */
export function sessiyaMuhiti(): SinovMuhiti {
  const s = sessiyaServeri();
  const xojalik = (id: string) => ({ id, nom: id, hudud: null, yonalishlar: [], rasm: null });
  s.profil = { xojaliklar: ["x1", "x2"].map(xojalik) };
  s.himoyali("POST", "/profil/parol", (kim) => ({ token: s.token(kim, false) }));
  s.himoyali("POST", "/profil/qurilmalar/boshqalar", (kim) => ({ token: s.token(kim, true) }));
  s.himoyali("GET", YOL, (kim, { headers }): EslatmaVazifa[] => [
    {
      id: navbatIzi({ userId: kim, xojalikId: headers["x-xojalik-id"]! }),
      nom: "Emlash",
      muddat: "",
      eslatmaVaqti: new Date(vaqt.hozir() + 3_600_000).toISOString(),
      holat: "OCHIQ",
      partiyaKod: null,
      jojaKuni: null,
    },
  ]);
  let yop = () => {};
  return {
    server: s.server,
    kim(sorov) {
      const userId = s.kim(sorov);
      return userId && navbatIzi({ userId, xojalikId: sorov.headers["x-xojalik-id"]! });
    },
    och() {
      yop();
      xotiraKeshiniTozala();
      const { ilova, yop: yangi } = ilovaOch(s);
      yop = yangi;
      return ilova;
    },
  };
}

/** A clean-up that takes its time: the screens of who signs out go on working meanwhile. */
const sekin = () =>
  new Promise<void>((hal) => {
    vaqt.taymer(hal, vaqt.tasodif() < 0.5 ? 0 : vaqt.tasodif() * 10_000);
  });

function ilovaOch(s: ReturnType<typeof sessiyaServeri>): { ilova: SinovIlovasi; yop: () => void } {
  const navbat = navbatXizmati();
  const avto = avtoYuborish(navbat);
  const sessiya = new SessiyaXizmati({
    meta: async () => null,
    navbatSoni: navbat.navbat.yuborilmaganSoni,
    chiqishdaTozala: [eslatmalarniTozala, eksportlarniTozala, savdoRoyxatiniTozala, sekin],
  });
  const q = sessiya.qiymat;
  /** The main tree stands, and for whom. */
  const ega = (): NavbatKaliti | null =>
    q().holat === "kirilgan" && !q().parolKerak && !q().tanlovKerak
      ? navbatKalit(q().men, q().xojalikId)
      : null;

  // ---- what the screens do after a change, a moment later
  let navbatUlangan: { kalit: unknown[]; uz: () => void } | null = null;
  let ekran: { y: Yuklovchi; yop: () => void; kalit: unknown[]; reja: unknown } | null = null;
  const teng = (a: unknown[] | undefined, b: unknown[]) => a?.every((x, i) => x === b[i]) ?? false;

  function navbatniMosla(): void {
    const e = ega();
    const kalit = [q().api, e && navbatIzi(e)];
    if (teng(navbatUlangan?.kalit, kalit)) return;
    navbatUlangan?.uz();
    navbatUlangan = e && { kalit, uz: avto.egaUchun(q().api, e) };
  }
  function ekranniMosla(): void {
    if (!ega()) {
      ekran?.yop();
      ekran = null;
      return;
    }
    if (!ekran) {
      const y = new Yuklovchi(q(), YOL, false);
      const uz = [y.ulan(), y.obuna(keyin(rejala))];
      ekran = { y, yop: () => uz.forEach((ish) => ish()), kalit: [], reja: null };
    }
    ekran.y.sessiyaQoy(q());
    const kalit = [q().api, q().keshIzi];
    if (teng(ekran.kalit, kalit)) return;
    ekran.kalit = kalit;
    ekran.y.boshla(YOL);
  }
  const korinish = () => {
    if (!ekran) return null;
    const { keshIzi, api } = q();
    const k = ekran.y.holati();
    return k.iz === keshIzi ? k : boshKorinish(k, YOL, keshIzi, yuklashXotirasi(keshIzi, api));
  };
  function rejala(): void {
    const vazifalar = korinish()?.data as EslatmaVazifa[] | null | undefined;
    if (!ekran || !vazifalar || ekran.reja === vazifalar) return;
    ekran.reja = vazifalar;
    const epoxa = keshEpoxasi();
    const { men, xojalikId } = q();
    const userId = men!.foydalanuvchi.id;
    const amalda = () => epoxa === keshEpoxasi();
    void eslatmalarniRejala({ vazifalar, userId, xojalikId, amalda }).catch(() => {});
  }
  const keyin = (ish: () => void) => () =>
    queueMicrotask(() => {
      try {
        if (fayllar.tirikmi()) ish();
      } catch (xato) {
        if (fayllar.tirikmi()) throw xato;
      }
    });
  const moslash = () => {
    navbatniMosla();
    ekranniMosla();
    rejala();
  };
  sessiya.obuna(keyin(moslash));
  const yop = sessiya.ula();

  // ---- what people do
  let kirishda = false;
  /** A sign-in that broke off leaves its token for the next start. */
  let tokenQolgan = false;
  async function kir(yangi: NavbatKaliti): Promise<void> {
    kirishda = tokenQolgan = true;
    try {
      await q().kir(yangi.userId, "parol");
      tokenQolgan = false;
    } finally {
      kirishda = false;
    }
  }
  let istalgan: NavbatKaliti | null = null;
  async function egaQoy(yangi: NavbatKaliti | null): Promise<void> {
    istalgan = yangi ?? istalgan;
    if (kirishda || q().holat === "yuklanmoqda") return;
    if (q().holat === "ulanmadi" && yangi) return q().qaytaUlan();
    const begona = yangi?.userId !== q().men?.foydalanuvchi.id;
    if (q().holat !== "chiqilgan" && begona) await q().chiq();
    if (!yangi) return;
    if (q().holat === "chiqilgan") await kir(yangi);
    if (q().parolKerak) await q().parolOrnat("yangi", "eski");
    await q().xojalikTanla(yangi.xojalikId);
    q().tanlovTasdiqla();
  }
  const jim = (ish: Promise<unknown>) => void ish.catch(() => {});
  const kirganda = (ish: () => Promise<unknown>) => () => {
    if (q().holat === "kirilgan") jim(ish());
  };

  const ilova: SinovIlovasi = {
    navbat: navbat.navbat,
    kim: () => q().men?.foydalanuvchi.id ?? null,
    forma(): SinovFormasi | null {
      const e = ega();
      const { api } = q();
      return e && { ega: e, yoz: (yangi) => navbat.yoz(api, e, yangi) };
    },
    egaQoy: (yangi) => jim(egaQoy(yangi)),
    amallar: {
      kirish: [
        15,
        () => {
          if (ega() || !istalgan) return;
          s.server.aloqa = true;
          jim(egaQoy(istalgan));
        },
      ],
      tokenEskirdi: [3, () => s.eskirt()],
      sessiyaUzildi: [1, () => s.amalda.clear()],
      profil: [1, kirganda(() => q().menniYangila())],
      parol: [1, kirganda(() => q().parolOrnat("yangi", "eski"))],
      qurilmalar: [1, kirganda(() => q().boshqaQurilmalardanChiq())],
      qaytaYukla: [1, () => ekran?.y.qayta()],
    },
    tekshir() {
      const { holat, men } = q();
      const e = ega();
      const korindi = korinish()?.data as EslatmaVazifa[] | null | undefined;
      if (korindi && (!e || korindi[0]!.id !== navbatIzi(e)))
        return `${JSON.stringify(e)} sees ${korindi[0]!.id}`;
      const eslatmalar = [...qurilmaXotirasi.rejalangan.keys()];
      const kimning = men && navbatIzi({ userId: men.foydalanuvchi.id, xojalikId: "" }).slice(0, -4);
      const begona = eslatmalar.find((id) => holat === "kirilgan" && !id.includes(kimning!));
      if (begona) return `${kimning} is reminded of ${begona}`;
      if (holat !== "chiqilgan") return null;
      const sirlar = [...fayllar.sirlar.keys()].filter(
        (k) =>
          !["vexora.xojalik", "vexora.bekor.kutilmoqda"].includes(k) && !(tokenQolgan && /^vexora\./.test(k)),
      );
      const qolgan = [...sirlar, ...fayllar.kesh.keys(), ...eslatmalar];
      if (xotiraEgalarSoni() > 0) qolgan.push("memory");
      return qolgan.length > 0 ? `left after the sign-out: ${qolgan.join(" ")}` : null;
    },
  };
  return { ilova, yop };
}
