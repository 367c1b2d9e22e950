import { xotiraEgalarSoni, xotiraKeshiniTozala } from "@/data/cache/xotira";
import { eksportlarniTozala } from "@/data/export/tozala";
import { savdoRoyxatiniTozala } from "@/data/period/savdoRoyxati";
import { BEKOR_KALIT, KUTILAYOTGAN_BEKOR_KALIT } from "@/data/session/disk";
import { SessiyaXizmati } from "@/data/session/xizmat";
import { eslatmalarniTozala } from "@/data/tasks/bildirish";
import { ESLATMA_PREFIKS, type EslatmaVazifa } from "@/data/tasks/eslatma";
import { vaqt } from "@/platform/vaqt";
import { qurilmaXotirasi } from "@/platform/xotira";
import { avtoYuborish } from "@/queue/avtoYuborish";
import { ozYozuvlariSoni } from "@/queue/boshqaEga";
import { navbatIzi } from "@/queue/ega";
import type { NavbatKaliti } from "@/queue/turlar";
import { navbatXizmati } from "@/queue/xizmat";
import { fayllar } from "./fayllar";
import { EGALAR, type SinovIlovasi, type SinovMuhiti } from "./nosozlik";
import { sessiyaEkrani, VAZIFALAR_YOLI } from "./sessiyaEkrani";
import { sessiyaServeri } from "./sessiyaServeri";

/** The whole road of a record: session, tokens, queue, cache and reminders, joined as the app's root joins them. */
export function sessiyaMuhiti(): SinovMuhiti {
  const s = sessiyaServeri();
  const xojalik = (id: string) => ({ id, nom: id, hudud: null, yonalishlar: [], rasm: null });
  s.profil = { xojaliklar: ["x1", "x2"].map(xojalik) };
  s.himoyali("POST", "/profil/parol", (kim) => ({ token: s.token(kim, false) }));
  s.himoyali("POST", "/profil/qurilmalar/boshqalar", (kim) => ({ token: s.token(kim, true) }));
  // a task that carries its owner, so that it can be told on a screen and in a reminder
  s.himoyali("GET", VAZIFALAR_YOLI, (kim, { headers }): EslatmaVazifa[] => [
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
  // answers take their time, so that people act while they are on their way
  const yollar = ["/auth/kirish", "/auth/sessiya", "/auth/yangila", "/men", "/profil/parol", VAZIFALAR_YOLI];
  for (const yol of yollar) Object.defineProperty(s.kech, yol, { get: () => goho(4000) });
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
      const yangi = ilovaOch(s);
      yop = yangi.yop;
      return yangi.ilova;
    },
  };
}

/** Half the time at once, else within `ms`. */
const goho = (ms: number) => (vaqt.tasodif() < 0.5 ? 0 : vaqt.tasodif() * ms);

/** A clean-up that takes its time: the screens of who signs out go on working meanwhile. */
const sekinTozalash = () => new Promise<void>((hal) => void vaqt.taymer(hal, goho(10_000)));

function ilovaOch(s: ReturnType<typeof sessiyaServeri>): { ilova: SinovIlovasi; yop: () => void } {
  const x = navbatXizmati();
  const sessiya = new SessiyaXizmati({
    meta: async () => null,
    navbatSoni: ozYozuvlariSoni,
    chiqishdaTozala: [eslatmalarniTozala, eksportlarniTozala, savdoRoyxatiniTozala, sekinTozalash],
  });
  const q = sessiya.qiymat;
  const ekran = sessiyaEkrani(sessiya, avtoYuborish(x));
  const yop = sessiya.ula();

  let istalgan: NavbatKaliti | null = null;
  let kirishda = false;
  /** A sign-in that broke off leaves its token for the next start. */
  let tokenQolgan = false;

  async function kir(login: string): Promise<void> {
    kirishda = tokenQolgan = true;
    try {
      await q().kir(login, "parol");
      tokenQolgan = false;
    } finally {
      kirishda = false;
    }
  }

  async function egaQoy(yangi: NavbatKaliti | null): Promise<void> {
    istalgan = yangi ?? istalgan;
    if (kirishda || q().holat === "yuklanmoqda") return;
    if (q().holat === "ulanmadi" && yangi) return q().qaytaUlan();
    const begona = yangi?.userId !== q().men?.foydalanuvchi.id;
    if (q().holat !== "chiqilgan" && begona) await q().chiq();
    if (!yangi) return;
    if (q().holat === "chiqilgan" && !kirishda) await kir(yangi.userId);
    if (q().parolKerak) await q().parolOrnat("yangi", "eski");
    await q().xojalikTanla(yangi.xojalikId);
    q().tanlovTasdiqla();
  }

  const jim = (ish: Promise<unknown>) => void ish.catch(() => {});
  const kirganda = (ish: () => Promise<unknown>) => () => {
    if (q().holat === "kirilgan") jim(ish());
  };
  const amallar: SinovIlovasi["amallar"] = {
    kirish: [
      15,
      () => {
        if (ekran.ega() || !istalgan) return;
        s.server.aloqa = true;
        jim(egaQoy(istalgan));
      },
    ],
    almashish: [6, () => jim(egaQoy(EGALAR[Math.floor(vaqt.tasodif() * EGALAR.length)]!))],
    tokenEskirdi: [3, s.eskirt],
    sessiyaUzildi: [1, () => s.amalda.clear()],
    profil: [1, kirganda(() => q().menniYangila())],
    parol: [1, kirganda(() => q().parolOrnat("yangi", "eski"))],
    qurilmalar: [1, kirganda(() => q().boshqaQurilmalardanChiq())],
    qaytaYukla: [1, ekran.qayta],
  };

  function begonaKorinadimi(): string | null {
    const ega = ekran.ega();
    const korindi = ekran.vazifalar()?.[0]?.id;
    if (korindi && korindi !== (ega && navbatIzi(ega))) return `${JSON.stringify(ega)} sees ${korindi}`;
    // while the app starts nobody is shown yet, though he is still signed in
    if (!["kirilgan", "chiqilgan"].includes(q().holat)) return null;
    const kim = q().men?.foydalanuvchi.id;
    const eslatma = [...qurilmaXotirasi.rejalangan.keys()].find(
      (id) => JSON.parse(id.slice(ESLATMA_PREFIKS.length))[1] !== kim,
    );
    return eslatma ? `${kim} is reminded of ${eslatma}` : null;
  }

  const xatolar = fayllar.xatoSoni();
  function izQoldimi(): string | null {
    // what a failing disk keeps back goes at the next start
    if (q().holat !== "chiqilgan" || fayllar.xatoSoni() > xatolar) return null;
    const qoladi = ["vexora.xojalik", BEKOR_KALIT, KUTILAYOTGAN_BEKOR_KALIT];
    const sirlar = [...fayllar.sirlar.keys()].filter(
      (k) => !qoladi.includes(k) && !(tokenQolgan && k.startsWith("vexora.")),
    );
    const qolgan = [...sirlar, ...fayllar.kesh.keys()];
    if (xotiraEgalarSoni() > 0) qolgan.push("memory");
    return qolgan.length > 0 ? `left after the sign-out: ${qolgan.join(" ")}` : null;
  }

  const ilova: SinovIlovasi = {
    navbat: x.navbat,
    kim: () => q().men?.foydalanuvchi.id ?? null,
    forma() {
      const ega = ekran.ega();
      const { api } = q();
      return ega && { ega, yoz: (yangi) => x.yoz(api, ega, yangi) };
    },
    egaQoy: (ega) => jim(egaQoy(ega)),
    amallar,
    tekshir: () => begonaKorinadimi() ?? izQoldimi(),
  };
  return { ilova, yop };
}
