import { ROL_NOMLARI } from "@/access/ruxsat";
import type {
  SavdoHujjati as HujjatJavobi,
  SavdoHujjatQatori as QatorJavobi,
  SavdoKunBoshJavobi,
  SavdoKunHisobotJavobi,
  SavdoKunJavobi,
  SavdoMalumotnomasi,
  SavdoMijozTafsiloti,
  SavdoQaytarishHujjati,
  SavdoTarixi,
  SavdoXulosaJavobi,
  SotuvBekorHolati,
} from "@/data/sales/javoblar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { GOSHT_MAHSULOTLARI, goshtQismi } from "@/domain/core/soyish";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Yonalish } from "@/domain/core/yonalish";
import { izBekormi } from "@/domain/core/yozuvHolati";
import { rezervdanBosh } from "@/domain/trade/buyurtma";
import type { SavdoHujjati } from "@/domain/trade/hujjatMiqdori";
import { savdoMijozTafsiloti } from "@/domain/trade/mijozSavdosi";
import { birlikNomi } from "@/domain/trade/ombor";
import { kunFoydalari } from "@/domain/trade/partiyaPuli";
import {
  QAYTGAN_MAHSULOT_HOLATI,
  SAVDO_MAHSULOT_TOIFASI,
  SAVDO_TURLARI,
  savdoTabQismi,
} from "@/domain/trade/savdo";
import { type KunSavdoQatori, savdoKunPartiyaBloki } from "@/domain/trade/savdoKuni";
import { type SavdoManbasi, tirikManbaId } from "@/domain/trade/savdoManbasi";
import { mahsulotTabKaliti, type SavdoTuri } from "@/domain/trade/savdoQatori";
import {
  SAVDO_NAQD_ID,
  type SavdoDavri,
  savdoBekormi,
  savdoKunHujjatlari,
  savdoXulosasi,
} from "@/domain/trade/savdoXulosasi";
import type { Holat } from "../holat";
import { begonami, birliklari, joyiCheklangan } from "../joy";
import {
  boshBalansi,
  boshHodisalari,
  type Hujjat,
  hisobQoldigi,
  hujjatJami,
  hujjatlarPuli,
  hujjatPuli,
  qoldiqMing,
  tirikBosh,
} from "../ledger";
import type { Foydalanuvchi, Partiya, Xojalik } from "../turlar";
import {
  type QaytarishTafsiloti,
  qatorQaytgani,
  savdoBekorPuli,
  savdoQaytarishlari,
  savdoTafsiloti,
  savdoTolovi,
  savdoYopiqSababi,
  sotuvJoylari,
} from "../writes/savdo";
import { lotManbaId, sotiladiganTuxumLotlari } from "../writes/tuxum";
import { rezervlar } from "./buyurtmaAhvoli";
import { mijoznikimi } from "./inkubatsiyaAhvoli";
import { partiyaPuli } from "./partiyaPuli";
import { summalarOchiq } from "./pul";
import { ism } from "./yozuv";

const yigindi = (sonlar: number[]) => sonlar.reduce((s, n) => s + n, 0);

/** Every sum of an answer becomes null for those who may not see money. */
export function pulsiz<T>(kim: Foydalanuvchi, javob: T): T {
  if (summalarOchiq(kim)) return javob;
  const yop = (x: unknown): unknown => {
    if (Array.isArray(x)) return x.map(yop);
    if (typeof x !== "object" || x === null) return x;
    return Object.fromEntries(
      Object.entries(x).map(([k, v]) => [k, /tiyin$/i.test(k) || k === "ulush" ? null : yop(v)]),
    );
  };
  return yop(javob) as T;
}

// ——— What can be sold ———

const TUR_YONALISHLARI: Record<string, readonly Yonalish[]> = {
  TUXUM: ["TUXUMCHI", "ONA_PODA"],
  TIRIK: ["BROYLER", "TUXUMCHI", "ONA_PODA"],
  GOSHT: ["BROYLER"],
  JOJA: ["INKUBATOR"],
};

function manbalar(x: Xojalik): SavdoManbasi[] {
  const natija: SavdoManbasi[] = [];
  const qosh = (turi: SavdoTuri, id: string, m: Omit<SavdoManbasi, "id" | "turi">) =>
    natija.push({ id, turi, ...m });
  const omborda = (mahsulotId: string, lotId?: string) =>
    yigindi(sotuvJoylari(x, mahsulotId, lotId).map((j) => j.ming));
  const tirik = (id: string, jins?: "URGOCHI" | "XOROZ") => (tirikBosh(x, id, undefined, jins) ?? 0) * 1000;
  for (const m of x.mahsulotlar) {
    if (m.toifa !== "TUXUM" && m.toifa !== "NASLLI_TUXUM") continue;
    const izoh = birlikNomi(m.birlik);
    qosh("TUXUM", `TUXUM:${m.id}`, {
      nom: m.nom,
      boshMing: omborda(m.id),
      izoh,
      productId: m.id,
      lotId: null,
    });
    if (m.toifa !== "TUXUM") continue;
    for (const { lot, ming } of sotiladiganTuxumLotlari(x, m.id)) {
      const manba = { nom: `${m.nom} · ${lot.kod}`, boshMing: ming, izoh, productId: m.id, lotId: lot.id };
      qosh("TUXUM", lotManbaId(lot.id), manba);
    }
  }
  for (const p of x.partiyalar) {
    const boshMing = tirik(p.id);
    if (boshMing > 0)
      qosh("TIRIK", tirikManbaId(p.id), { nom: p.kod, boshMing, izoh: "bosh", broilerBatchId: p.id });
  }
  for (const f of x.podalar) {
    for (const jins of ["URGOCHI", "XOROZ"] as const) {
      const boshMing = tirik(f.id, jins);
      const nom = `${f.kod} · ${jins === "XOROZ" ? "xo'roz" : "tovuq"}`;
      if (boshMing > 0)
        qosh("TIRIK", `PODA:${f.id}:${jins}`, { nom, boshMing, izoh: "bosh", flockId: f.id, jins });
    }
  }
  if (x.yonalishlar.includes("BROYLER"))
    for (const { kalit, nom } of GOSHT_MAHSULOTLARI)
      qosh("GOSHT", `KIRIMSIZ:${kalit}`, {
        nom,
        boshMing: null,
        izoh: "kirimsiz",
        kirimsiz: true,
        qism: kalit,
      });
  for (const lot of x.lotlar) {
    const m = x.mahsulotlar.find((y) => y.id === lot.mahsulotId);
    if (m?.toifa !== "GOSHT") continue;
    const boshMing = omborda(m.id, lot.id);
    const ids = { productId: m.id, lotId: lot.id, qism: goshtQismi(m.templateKey) };
    if (boshMing > 0)
      qosh("GOSHT", `LOT:${lot.id}:${m.id}`, { nom: `${m.nom} · ${lot.kod}`, boshMing, izoh: "kg", ...ids });
  }
  for (const i of x.inkubatsiyalar) {
    const boshMing = mijoznikimi(i) ? 0 : tirik(i.id);
    if (boshMing > 0)
      qosh("JOJA", `JOJA:${i.id}`, { nom: i.kod, boshMing, izoh: "bosh", incubationBatchId: i.id });
  }
  for (const m of x.mahsulotlar) {
    if (m.toifa !== SAVDO_MAHSULOT_TOIFASI || savdoTabQismi(m.templateKey)) continue;
    const { id: productId, birlik } = m;
    qosh("MAHSULOT", mahsulotTabKaliti(productId), {
      nom: m.nom,
      boshMing: null,
      izoh: birlikNomi(birlik),
      birlik,
      productId,
    });
  }
  return natija;
}

/** What can be sold, less what open orders hold back. */
export function boshManbalar(x: Xojalik): SavdoManbasi[] {
  const band = rezervlar(x);
  const boshlar = manbalar(x).map((m) => ({
    ...m,
    boshMing: rezervdanBosh(m.boshMing, band.get(m.id) ?? []),
  }));
  // Eggs are ordered from the whole stock, so a lot has no more to sell than that has
  return boshlar.map((m) => {
    const umumiy = boshlar.find((y) => y.turi === "TUXUM" && !y.lotId && y.productId === m.productId);
    if (m.turi !== "TUXUM" || !m.lotId || !umumiy) return m;
    return { ...m, boshMing: Math.min(m.boshMing ?? 0, umumiy.boshMing ?? 0) };
  });
}

const lotBirligi = (x: Xojalik, lotId: string | null | undefined) =>
  x.lotlar.find((l) => l.id === lotId)?.birlikId;

/** The batches and flocks that a sale took something from, or is booked to. */
const savdoBirliklari = (x: Xojalik, h: Hujjat) => [
  savdoTafsiloti(x, h).partiyaId,
  ...h.qatorlar.flatMap((q) => [q.birlikId, lotBirligi(x, q.lotId)]),
];

/** For a new sale, or for the correction of one, which may go on taking from where it took. */
export function savdoMalumotnomasi(x: Xojalik, kim: Foydalanuvchi, tahrir?: Hujjat): SavdoMalumotnomasi {
  const oldingi = tahrir ? savdoBirliklari(x, tahrir) : [];
  const ochiqmi = (m: SavdoManbasi) => {
    const birlikId = m.broilerBatchId ?? m.flockId ?? lotBirligi(x, m.lotId);
    return oldingi.includes(birlikId) || !begonami(kim, x, birlikId);
  };
  return {
    mijozlar: x.mijozlar.map(({ id, nom }) => ({ id, ism: nom })),
    manbalar: boshManbalar(x).filter(ochiqmi),
    kassalar: x.hisoblar
      .filter((h) => h.active)
      .map(({ id, nom }) => ({ id, nom, qoldiqTiyin: summalarOchiq(kim) ? hisobQoldigi(x, id) : null })),
    turlar: SAVDO_TURLARI.filter((t) =>
      TUR_YONALISHLARI[t.kalit]!.some((y) => x.yonalishlar.includes(y)),
    ).map(({ kalit, nom }) => ({ kalit, nom })),
    savdoTablari: x.mahsulotlar
      .filter((m) => m.toifa === SAVDO_MAHSULOT_TOIFASI)
      .map(({ id, nom, birlik, templateKey }) => ({ id, nom, birlik, qism: savdoTabQismi(templateKey) })),
    kelgusiJojalar: x.inkubatsiyalar
      .filter((i) => !mijoznikimi(i) && tirikBosh(x, i.id) === null)
      .map(({ id, kod, chiqishReja }) => ({ id, kod, chiqishRejaSana: chiqishReja })),
    omborlar: x.omborlar.filter((o) => o.xonaId === null).map(({ id, nom, turi }) => ({ id, nom, turi })),
    holatlar: [...QAYTGAN_MAHSULOT_HOLATI],
  };
}

// ——— One document ———

/**
 * Whether he sees this sale. The farm may keep the sales of other places from people held to theirs: then they see what
 * was taken from their batches and flocks, and what they sold themselves.
 */
export function savdoOchiqmi(x: Xojalik, kim: Foydalanuvchi, h: Hujjat): boolean {
  if (x.cheklanganSavdoKorinadi || !joyiCheklangan(kim) || h.kimId === kim.id) return true;
  const { partiyalar, podalar } = birliklari(kim, x);
  const idlar = savdoBirliklari(x, h);
  return [...partiyalar, ...podalar].some((b) => idlar.includes(b.id));
}

function qatorJavobi(x: Xojalik, h: Hujjat, q: Hujjat["qatorlar"][number]): QatorJavobi {
  const t = savdoTafsiloti(x, h).qatorlar[q.id]!;
  const tirik = t.turi === "TIRIK";
  const kg = mingdanBirdanMiqdor(q.ming ?? 0);
  const qaytgan = qatorQaytgani(x, h.id, q.id);
  const partiya = x.partiyalar.some((p) => p.id === q.birlikId) ? q.birlikId! : null;
  return {
    id: q.id,
    turi: t.turi,
    nom: q.nom,
    qism: t.qism,
    miqdor: tirik ? (q.bosh ?? 0) : kg,
    qaytarilganMiqdor: mingdanBirdanMiqdor(qaytgan.ming),
    qaytarilganSummaTiyin: qaytgan.summaTiyin,
    bosh: tirik ? (q.bosh ?? null) : null,
    vaznKg: tirik && q.ming ? kg : null,
    narxTiyin: q.narxTiyin ?? 0,
    narxBirligi: t.narxBirligi,
    summaTiyin: t.yalpiTiyin,
    chegirmaTiyin: t.chegirmaTiyin,
    chegirmaFoiz: t.foiz,
    foizChegirmaTiyin: t.foizTiyin,
    broilerBatchId: partiya,
    flockId: x.podalar.some((p) => p.id === q.birlikId) ? q.birlikId! : null,
    jins: t.jins,
    lotId: q.lotId ?? null,
    productId: q.mahsulotId ?? null,
    soyish: t.soyish,
  };
}

export function savdoHujjati(holat: Holat, x: Xojalik, h: Hujjat): HujjatJavobi {
  const t = savdoTafsiloti(x, h);
  const pul = hujjatPuli(x, h.id);
  const mijoz = x.mijozlar.find((m) => m.id === h.hamkorId);
  const bekor = h.izlar.findLast(izBekormi);
  const tolovlar = x.daftar.pul.filter(
    (p) => p.hujjatId === h.id && !p.bekor && p.turi === "KIRIM" && p.hisobId !== null,
  );
  // Sold on credit it has none of its own, but an edit that keeps what was paid since needs an account
  const tolov = tolovlar.find((p) => p.asosId === h.id) ?? tolovlar[0];
  return {
    id: h.id,
    raqam: h.raqam,
    versiya: t.versiyalar.length,
    sana: h.sana,
    mijoz: mijoz ? { id: mijoz.id, ism: mijoz.nom } : null,
    broilerBatchId: t.partiyaId,
    jamiTiyin: hujjatJami(h),
    tolanganTiyin: h.bekor ? 0 : savdoTolovi(x, h.id),
    qarzTiyin: pul.qarzTiyin,
    chegirmaTiyin: t.chegirmaTiyin,
    qaytarilganTiyin: pul.qaytarilganTiyin,
    muddat: h.muddat,
    holat: h.bekor ? "Bekor qilingan" : "Tasdiqlangan",
    izoh: h.izoh,
    tolovKassaId: tolov?.hisobId ?? null,
    bekor: bekor
      ? {
          kim: ism(holat, bekor.kimId),
          qachon: new Date(bekor.lahza).toISOString(),
          sabab: bekor.sabab ?? "",
          tuzatishRaqam: null,
        }
      : null,
    kalkTarix: t.kalk && {
      hodisalar: t.kalk.hodisalar,
      sotuvchi: ism(holat, h.kimId),
      tasdiqVaqt: new Date(t.kalk.lahza).toISOString(),
    },
    qatorlar: h.qatorlar.map((q) => qatorJavobi(x, h, q)),
    qaytarishlar: savdoQaytarishlari(x, h.id).map((q) => ({
      id: q.id,
      raqam: q.raqam,
      summaTiyin: hujjatJami(q),
      sana: q.sana,
      usul: (q.tafsilot as QaytarishTafsiloti).usul,
    })),
  };
}

export function savdoTarixi(holat: Holat, x: Xojalik, h: Hujjat): SavdoTarixi {
  const { izlar, versiyalar } = savdoTafsiloti(x, h);
  const kimi = (kimId: string) => holat.foydalanuvchilar.find((f) => f.id === kimId);
  return {
    raqam: h.raqam,
    izlar: izlar.map(({ kimId, lahza, ...iz }) => {
      const kim = kimi(kimId);
      const rol = kim && ROL_NOMLARI[kim.rol];
      return { ...iz, kim: kim?.ism ?? "—", rol, qachon: new Date(lahza).toISOString() };
    }),
    versiyalar: versiyalar.map(({ kimId, lahza, ...v }) => ({
      ...v,
      kim: kimi(kimId)?.ism ?? "—",
      yaratildi: new Date(lahza).toISOString(),
    })),
  };
}

export function savdoBekorHolati(x: Xojalik, h: Hujjat): SotuvBekorHolati {
  const { qaytadiTiyin, avansQoladiTiyin } = savdoBekorPuli(x, h);
  const sabab = h.bekor ? "Sotuv allaqachon bekor qilingan" : savdoYopiqSababi(x, h);
  return {
    mumkin: sabab === null,
    sabab,
    qarzdanChiqadiTiyin: hujjatPuli(x, h.id).qarzTiyin,
    pulQaytadiTiyin: Math.max(0, qaytadiTiyin),
    avansQoladiTiyin,
  };
}

export function qaytarishHujjati(x: Xojalik, h: Hujjat): SavdoQaytarishHujjati {
  const t = h.tafsilot as QaytarishTafsiloti;
  const savdo = x.daftar.hujjatlar.find((s) => s.id === h.hujjatId);
  const [q] = h.qatorlar;
  return {
    raqam: h.raqam,
    manba: savdo ? { id: savdo.id, raqam: savdo.raqam } : null,
    mahsulot: q?.nom ?? null,
    miqdor: mingdanBirdanMiqdor(q?.ming ?? 0),
    holati: QAYTGAN_MAHSULOT_HOLATI.find((y) => y.kalit === t.holati)?.nom ?? t.holati,
    ombor: x.omborlar.find((o) => o.id === t.omborId)?.nom ?? null,
    summaTiyin: hujjatJami(h),
    usul: t.usul,
    pulTiyin: t.pulTiyin,
    qarzdanTiyin: t.qarzdanTiyin,
    avansTiyin: t.avansTiyin,
    sabab: h.izoh ?? "",
  };
}

// ——— The sales of a period ———

const ochiqSavdolar = (x: Xojalik, kim: Foydalanuvchi): Hujjat[] =>
  x.daftar.hujjatlar.filter((h) => h.turi === "SAVDO" && savdoOchiqmi(x, kim, h));

/** The sales that he sees, or those of them that concern one batch, as the rules of the summary read them. */
function savdolar(x: Xojalik, { kim, partiya }: SavdoSorovi): SavdoHujjati[] {
  const pullar = hujjatlarPuli(x);
  return ochiqSavdolar(x, kim)
    .filter(
      (h) =>
        !partiya ||
        savdoTafsiloti(x, h).partiyaId === partiya.id ||
        h.qatorlar.some((q) => q.birlikId === partiya.id),
    )
    .map((h): SavdoHujjati => {
      const { versiyalar } = savdoTafsiloti(x, h);
      const { qaytarilganTiyin, tolanganTiyin, qaytganPulTiyin } = pullar.get(h.id)!;
      return {
        id: h.id,
        raqam: h.raqam,
        sana: h.sana,
        holat: h.bekor ? "STORNO" : "TASDIQLANGAN",
        mijozId: h.hamkorId,
        muddat: h.muddat,
        jamiTiyin: hujjatJami(h),
        ...(h.bekor
          ? { qaytarilganTiyin: 0, tolanganTiyin: 0, qaytganPulTiyin: 0 }
          : { qaytarilganTiyin, tolanganTiyin, qaytganPulTiyin }),
        versiya: versiyalar.length,
        tahrirSana: versiyalar.length > 1 ? new Date(versiyalar.at(-1)!.lahza).toISOString() : null,
        qatorlar: h.qatorlar.map((q) => {
          const j = qatorJavobi(x, h, q);
          return {
            ...j,
            miqdor: String(j.miqdor),
            qaytarilganMiqdor: String(j.qaytarilganMiqdor),
            vaznKg: j.vaznKg === null ? null : String(j.vaznKg),
          };
        }),
      };
    });
}

const mijozlar = (x: Xojalik) => x.mijozlar.map(({ id, nom, telefon }) => ({ id, ism: nom, telefon }));

export interface SavdoSorovi {
  kim: Foydalanuvchi;
  partiya: Partiya | null;
  dan: SanaKalit | null;
  gacha: SanaKalit | null;
  bugun: SanaKalit;
}

function davri(s: SavdoSorovi, hujjatlar: readonly SavdoHujjati[]): SavdoDavri {
  const { partiya, dan, gacha, bugun } = s;
  const boshi = partiya?.kelganSana ?? hujjatlar.map((h) => h.sana).sort()[0];
  const oxiri = partiya && !partiyaFaolmi(partiya) ? (partiya.yopilganSana ?? bugun) : bugun;
  const butun = boshi === undefined ? null : { dan: boshi, gacha: oxiri };
  return {
    rejim: dan && gacha ? "oraliq" : "butun",
    oraliq: dan && gacha ? { dan, gacha } : butun,
    partiya: partiya && {
      id: partiya.id,
      kod: partiya.kod,
      boshi: partiya.kelganSana,
      boshlangichYosh: partiya.jojaYoshiKun,
    },
    bugun,
  };
}

export function xulosaJavobi(x: Xojalik, s: SavdoSorovi, mijozlarOchiq: boolean): SavdoXulosaJavobi {
  const hujjatlar = savdolar(x, s);
  const xulosa = savdoXulosasi(hujjatlar, mijozlar(x), davri(s, hujjatlar));
  return mijozlarOchiq ? xulosa : { ...xulosa, mijozlar: [], mijozlarYopiq: true };
}

export function kunJavobi(x: Xojalik, s: SavdoSorovi, sana: SanaKalit): SavdoKunJavobi {
  const hujjatlar = savdolar(x, s);
  return savdoKunHujjatlari(hujjatlar, mijozlar(x), sana, davri(s, hujjatlar));
}

export function mijozJavobi(
  x: Xojalik,
  s: SavdoSorovi,
  mijozId: string,
  tahrirMumkin: boolean,
): SavdoMijozTafsiloti | null {
  const naqd = { id: SAVDO_NAQD_ID, ism: "", telefon: null };
  const mijoz = mijozId === SAVDO_NAQD_ID ? naqd : mijozlar(x).find((m) => m.id === mijozId);
  if (!mijoz) return null;
  const hujjatlar = savdolar(x, s);
  const asl = new Map(x.daftar.hujjatlar.map((h) => [h.id, h]));
  const tolovlar = x.daftar.pul
    .filter((p) => !p.bekor && p.turi === "KIRIM" && p.hujjatId !== null)
    .map((p) => ({
      saleId: p.hujjatId,
      sana: p.sana,
      summaTiyin: p.summaTiyin,
      usul: x.hisoblar.find((h) => h.id === p.hisobId)?.nom ?? "Avans",
      avans: false,
    }));
  const qaytarishlar = x.daftar.hujjatlar
    .filter((h) => h.turi === "QAYTARISH" && !h.bekor && asl.get(h.hujjatId ?? "")?.turi === "SAVDO")
    .map((h) => {
      const { pulTiyin, avansTiyin } = h.tafsilot as QaytarishTafsiloti;
      return { saleId: h.hujjatId, pulTiyin, avansTiyin };
    });
  const kalkli = hujjatlar.filter((h) => savdoTafsiloti(x, asl.get(h.id)!).kalk).map((h) => h.id);
  const tahrirli = hujjatlar
    .filter((h) => tahrirMumkin && !savdoBekormi(h) && h.qaytarilganTiyin === 0)
    .filter((h) => savdoYopiqSababi(x, asl.get(h.id)!) === null)
    .map((h) => h.id);
  return savdoMijozTafsiloti(
    hujjatlar,
    tolovlar,
    qaytarishlar,
    mijoz,
    davri(s, hujjatlar),
    new Set(kalkli),
    new Set(tahrirli),
  );
}

// ——— Birds that were sold ———

/** Heads slaughtered on a day: for sales, and written by hand. */
export function kunBoshi(x: Xojalik, sana: SanaKalit): SavdoKunBoshJavobi {
  const savdo = yigindi(
    x.daftar.hujjatlar
      .filter((h) => h.turi === "SAVDO" && !h.bekor && h.sana === sana)
      .flatMap((h) => Object.values(savdoTafsiloti(x, h).qatorlar))
      .map((q) => q.soyish?.bosh ?? 0),
  );
  const qolda = x.partiyalar.flatMap((p) =>
    boshHodisalari(x, p.id, { dan: sana, gacha: sana })
      .filter((h) => h.turi === "SOYILDI" && h.asosId === null)
      .map((h) => h.bosh),
  );
  return { sana, savdo, qolda: yigindi(qolda) };
}

/** Meat of the batch that came over the scale into the store. */
const goshtLotlari = (x: Xojalik, p: Partiya) =>
  x.lotlar.filter(
    (l) => l.birlikId === p.id && x.mahsulotlar.some((m) => m.id === l.mahsulotId && m.toifa === "GOSHT"),
  );

/** The lines of all sales that took something from the batch. */
function partiyaQatorlari(x: Xojalik, p: Partiya): KunSavdoQatori[] {
  const lotlar = goshtLotlari(x, p);
  const soyilgan = (sana: SanaKalit) =>
    yigindi(
      boshHodisalari(x, p.id, { dan: sana, gacha: sana })
        .filter((h) => h.turi === "SOYILDI")
        .map((h) => h.bosh),
    );
  return x.daftar.hujjatlar
    .filter((h) => h.turi === "SAVDO" && !h.bekor)
    .flatMap((h) =>
      h.qatorlar
        .filter((q) => q.birlikId === p.id)
        .map((q): KunSavdoQatori => {
          const j = qatorJavobi(x, h, q);
          const m = x.mahsulotlar.find((y) => y.id === q.mahsulotId);
          // Sold straight from its slaughter, or later from the store
          const soyilganKun = j.soyish ? h.sana : lotlar.find((l) => l.id === q.lotId)?.sana;
          return {
            sana: h.sana,
            turi: j.turi,
            qism: j.qism,
            lot: soyilganKun
              ? { broilerBatchId: p.id, bosh: soyilgan(soyilganKun), sana: soyilganKun }
              : null,
            broilerBatchId: p.id,
            miqdorMing: j.turi === "TIRIK" ? (q.bosh ?? 0) * 1000 : (q.ming ?? 0),
            vaznMing: j.turi === "TIRIK" ? (q.ming ?? null) : null,
            bosh: j.bosh,
            summaTiyin: j.summaTiyin,
            chegirmaTiyin: j.chegirmaTiyin,
            foizChegirmaTiyin: j.foizChegirmaTiyin,
            chegirmaFoiz: j.chegirmaFoiz,
            mahsulot: m ? { id: m.id, nom: m.nom, birlik: m.birlik } : null,
          };
        }),
    );
}

export function kunHisoboti(
  x: Xojalik,
  s: SavdoSorovi,
  sana: SanaKalit | null,
  pulKorinadi: boolean,
): SavdoKunHisobotJavobi {
  const { partiya: p, bugun } = s;
  const hujjatlar = savdolar(x, s);
  const davr = davri(s, hujjatlar);
  const oraliq = sana ? { dan: sana, gacha: sana } : (davr.oraliq ?? { dan: bugun, gacha: bugun });
  const { jami } = savdoXulosasi(hujjatlar, [], { ...davr, oraliq });
  const ichida = (kun: SanaKalit) => kun >= oraliq.dan && kun <= oraliq.gacha;
  const partiyasiz = ochiqSavdolar(x, s.kim)
    .filter((h) => !h.bekor && ichida(h.sana))
    .flatMap((h) => Object.values(savdoTafsiloti(x, h).qatorlar))
    .map((q) => (q.soyish?.broilerBatchId === null ? (q.soyish.bosh ?? 0) : 0));
  const asos = {
    rejim: sana ? ("kun" as const) : ("umumiy" as const),
    sana,
    oraliq,
    pulKorinadi,
    sotuv: { hujjat: jami.hujjat, sofTiyin: jami.sofTiyin, qarzTiyin: jami.qarzTiyin },
    partiyasizBosh: yigindi(partiyasiz),
  };
  if (!p) return { ...asos, kunlar: [], balans: null, partiya: null };

  const { pul } = partiyaPuli(x, p, bugun);
  const qatorlar = partiyaQatorlari(x, p);
  const qaytarishlar = x.daftar.hujjatlar
    .filter((h) => h.turi === "QAYTARISH" && !h.bekor)
    .flatMap((h) =>
      h.qatorlar.filter((q) => q.birlikId === p.id).map((q) => ({ sana: h.sana, tiyin: q.summaTiyin })),
    );
  const savdo = [
    ...qatorlar.map((q) => ({ sana: q.sana, tiyin: q.summaTiyin - (q.chegirmaTiyin ?? 0) })),
    ...qaytarishlar.map((q) => ({ sana: q.sana, tiyin: -q.tiyin })),
  ];
  const kunlar = pul?.kunlar ?? [];
  const foydalar = kunFoydalari(kunlar, [], savdo, { jojaNomalum: pul?.jojaNarxKiritilmagan }).qatorlar;
  const qoldiqlar = goshtLotlari(x, p).map(({ id: lotId, mahsulotId, sana: kun }) => ({
    kun,
    ming: qoldiqMing(x, mahsulotId, { lotId }),
  }));
  const blok = (qaysi: SavdoKunHisobotJavobi["oraliq"]) =>
    savdoKunPartiyaBloki(p.kod, {
      oraliq: qaysi,
      kunlar,
      foydalar,
      qatorlar,
      partiyaId: p.id,
      qaytarishlar,
      pulKorinadi,
      hujjatBosh: yigindi(
        kunlar.filter((k) => k.sana >= qaysi.dan && k.sana <= qaysi.gacha).map((k) => k.hodisa.soyildi),
      ),
      lotQoldiqKg: mingdanBirdanMiqdor(
        yigindi(qoldiqlar.filter((l) => l.kun >= qaysi.dan && l.kun <= qaysi.gacha).map((l) => l.ming)),
      ),
    });
  const b = boshBalansi(x, p.id);
  return {
    ...asos,
    kunlar: kunlar
      .filter((k) => ichida(k.sana) && k.hodisa.soyildi + k.hodisa.sotildi > 0)
      .map(({ sana: kun, hodisa }) => {
        const { goshtYoli, tirikYoli } = blok({ dan: kun, gacha: kun });
        return {
          sana: kun,
          soyildi: hodisa.soyildi,
          sotildi: hodisa.sotildi,
          goshtFoydaTiyin: goshtYoli?.jami.foydaTiyin ?? null,
          tirikFoydaTiyin: tirikYoli?.jami.foydaTiyin ?? null,
        };
      }),
    balans: {
      keldi: b.keldi ?? 0,
      soyishKuni: kunlar.filter((k) => k.hodisa.soyildi > 0).length,
      soyildi: b.soyildi,
      sotildi: b.tirikSotildi,
      kochdi: b.kochirilibKetdi,
      nobud: b.nobud + b.saralandi,
      tirik: b.tirikBosh ?? 0,
    },
    partiya: blok(oraliq),
  };
}
