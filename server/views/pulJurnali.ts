import type {
  BekorTasiriJavobi,
  PulHarakatTafsiloti,
  PulJurnaliJavobi,
  PulJurnalQatori,
  PulReferentTuri,
} from "@/data/money/javoblar";
import { partiyaFaolmi } from "@/domain/core/partiya";
import type { SanaKalit } from "@/domain/core/turlar";
import { BEKOR_MAYDONI } from "@/domain/core/yozuvHolati";
import { bekorMumkinmi, bekorQoldiqManfiymi, bekorTasiri, type PulBolagi } from "@/domain/trade/bekor";
import { egaGuruhi } from "@/domain/trade/ega";
import { pulHujjatTuri, xarajatChipi } from "@/domain/trade/pulHujjat";
import { jurnalQidiruvMosmi, jurnalSummaOraligidami } from "@/domain/trade/pulJurnali";
import type { PulHarakati } from "@/domain/trade/pulOqimi";
import type { Holat } from "../holat";
import {
  HUJJAT_TOMONI,
  type Hujjat,
  hamkorHisobi,
  hisobQoldigi,
  hujjatPuli,
  type PulYozuvi,
} from "../ledger";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import { notogri, topilmadi } from "../xato";
import { joyCheklanganmi, PUL_HUJJATI_NOMI, qoldiqlarOchiq, summalarOchiq } from "./pul";

/** What a user did at once: a transfer, or one payment over several documents. */
export interface PulAmali {
  /** The document that the movements were written with. */
  asos: Hujjat | null;
  bolaklar: PulYozuvi[];
}

const hujjati = (x: Xojalik, id: string | null): Hujjat | null => {
  const yozuv = x.daftar.idlar.get(id ?? "");
  return yozuv?.tur === "HUJJAT" ? yozuv : null;
};

/**
 * Tells the actions of one basis apart: an edited sale has the money of each of its versions, and what is paid back
 * is no part of what came in.
 */
function amalKaliti(asos: Hujjat | null, p: PulYozuvi): string {
  if (!asos) return p.id;
  if (asos.turi === "PUL") return asos.id;
  return [asos.id, p.turi, ...(asos.turi === "TOLOV" ? [] : [p.lahza, p.bekor])].join();
}

/** Actions that moved cash, newest first. */
export function pulAmallari(x: Xojalik): PulAmali[] {
  const amallar = new Map<string, PulAmali>();
  for (const p of x.daftar.pul) {
    if (p.hisobId === null) continue;
    const asos = hujjati(x, p.asosId);
    const kalit = amalKaliti(asos, p);
    const amal = amallar.get(kalit) ?? { asos, bolaklar: [] };
    amallar.set(kalit, amal);
    amal.bolaklar.push(p);
  }
  const boshi = (a: PulAmali) => a.bolaklar[0]!;
  return [...amallar.values()].sort((a, b) => {
    const [p, q] = [boshi(a), boshi(b)];
    return p.sana === q.sana ? q.lahza - p.lahza : p.sana < q.sana ? 1 : -1;
  });
}

/** The category of the expense that money moved for, and the one above it. */
export function toifasi(x: Xojalik, p: PulYozuvi) {
  const toifaId = hujjati(x, p.hujjatId ?? p.asosId)?.toifaId;
  const toifa = x.toifalar.find((t) => t.id === toifaId);
  return { toifa, ota: x.toifalar.find((t) => t.id === toifa?.parentId) };
}

/** A movement as the flow rules read it; a category that the farm added goes by its id. */
export function pulHarakati(x: Xojalik, p: PulYozuvi): PulHarakati & { sana: SanaKalit } {
  const { toifa, ota } = toifasi(x, p);
  return {
    sana: p.sana,
    summaTiyin: p.summaTiyin,
    turi: p.turi,
    hujjatTuri: p.pulTuri,
    cashDocTuri: hujjati(x, p.asosId)?.pulTuri ?? null,
    toifaKalit: toifa && (toifa.templateKey ?? toifa.id),
    otaToifaKalit: ota && (ota.templateKey ?? ota.id),
    toifaNom: (ota ?? toifa)?.nom,
  };
}

/** The batches and flocks that an action's documents name; null stands for lines without one. */
export function amalBirliklari(x: Xojalik, { bolaklar }: PulAmali): Set<string | null> {
  const birliklar = new Set<string | null>();
  for (const p of bolaklar) {
    const hujjat = hujjati(x, p.hujjatId);
    for (const q of hujjat?.qatorlar ?? []) birliklar.add(q.birlikId ?? null);
  }
  return birliklar;
}

function chipi(x: Xojalik, { asos, bolaklar }: PulAmali): string | null {
  const [p] = bolaklar as [PulYozuvi];
  if (p.pulTuri === "CASH_DOC") {
    if (asos?.pulTuri === "OTKAZMA" || asos?.pulTuri === "BOSHLANGICH") return asos.pulTuri;
    return egaGuruhi(asos?.pulTuri) ? "EGA" : null;
  }
  if (p.pulTuri !== "XARAJAT") return pulHujjatTuri(p.pulTuri)?.chip ?? null;
  const { toifa, ota } = toifasi(x, p);
  return xarajatChipi(toifa?.templateKey, ota?.templateKey);
}

function nomi(x: Xojalik, { asos, bolaklar }: PulAmali): string {
  const [p] = bolaklar as [PulYozuvi];
  if (p.pulTuri === "CASH_DOC") return PUL_HUJJATI_NOMI[asos?.pulTuri ?? ""] ?? "Pul hujjati";
  const toifa = p.pulTuri === "XARAJAT" ? toifasi(x, p).toifa?.nom : null;
  return toifa ?? pulHujjatTuri(p.pulTuri)?.nom ?? "Pul hujjati";
}

function kontragenti(holat: Holat, x: Xojalik, p: PulYozuvi): PulHarakatTafsiloti["kontragent"] {
  const mijoz = x.mijozlar.find((m) => m.id === p.hamkorId);
  const kim = mijoz ?? x.taminotchilar.find((t) => t.id === p.hamkorId);
  if (kim) return { id: kim.id, nom: kim.nom, kind: mijoz ? "m" : "t" };
  const xodim = holat.foydalanuvchilar.find((f) => f.id === p.xodimId);
  return xodim ? { id: xodim.id, nom: xodim.ism, kind: "t" } : null;
}

const hisobi = (x: Xojalik, id: string | null) => {
  const hisob = x.hisoblar.find((h) => h.id === id);
  return { id: id ?? "", nom: hisob?.nom ?? "—" };
};

/** The account that the money of a transfer went to. */
const manzili = ({ asos, bolaklar }: PulAmali) =>
  asos?.pulTuri === "OTKAZMA" ? (bolaklar.find((p) => p.turi === "KIRIM") ?? null) : null;

const summasi = (amal: PulAmali) =>
  manzili(amal)?.summaTiyin ?? amal.bolaklar.reduce((s, p) => s + p.summaTiyin, 0);

function jurnalQatori(holat: Holat, x: Xojalik, ochiq: boolean, amal: PulAmali): PulJurnalQatori {
  const { asos, bolaklar } = amal;
  const [p] = bolaklar as [PulYozuvi];
  const manzil = manzili(amal);
  return {
    id: p.id,
    harakatIdlar: bolaklar.map((b) => b.id),
    sana: p.sana,
    vaqt: new Date(p.lahza).toISOString(),
    turi: p.turi,
    holat: p.bekor ? "BEKOR" : "TASDIQLANGAN",
    bekor: p.bekor,
    neytral: manzil !== null,
    summaTiyin: ochiq ? summasi(amal) : null,
    raqam: asos?.raqam ?? null,
    nom: nomi(x, amal),
    chip: chipi(x, amal),
    hisob: hisobi(x, p.hisobId),
    manzilHisob: manzil && hisobi(x, manzil.hisobId),
    kontragent: kontragenti(holat, x, p),
  };
}

export interface JurnalSorovi {
  dan?: string;
  gacha?: string;
  tur?: string;
  hisobId?: string;
  partiyaId?: string;
  userId?: string;
  holat?: string;
  summaDan?: string;
  summaGacha?: string;
  q?: string;
  /** "m:" or "t:" and a partner's id. */
  hamkor?: string;
  kursor?: string;
}

const SAHIFADA = 50;
const sonmi = (x: string | undefined) => (x === undefined ? null : Number(x));

export function pulJurnali(holat: Holat, x: Xojalik, kim: Foydalanuvchi, s: JurnalSorovi): PulJurnaliJavobi {
  const boshi = Number(s.kursor ?? 0);
  if (!Number.isInteger(boshi) || boshi < 0) throw notogri("Kursor noto'g'ri");
  const ochiq = summalarOchiq(kim);
  const hammasi = pulAmallari(x).filter((amal) => {
    const [p] = amal.bolaklar as [PulYozuvi];
    if ((s.dan && p.sana < s.dan) || (s.gacha && p.sana > s.gacha)) return false;
    if (s.tur && chipi(x, amal) !== s.tur) return false;
    if (s.hisobId && !amal.bolaklar.some((b) => b.hisobId === s.hisobId)) return false;
    if (s.partiyaId && !amalBirliklari(x, amal).has(s.partiyaId)) return false;
    if (s.userId && p.kimId !== s.userId) return false;
    if (s.holat && (s.holat === "BEKOR") !== p.bekor) return false;
    if (s.hamkor && p.hamkorId !== s.hamkor.slice(2)) return false;
    // Searching by a hidden amount would tell it
    if (ochiq && !jurnalSummaOraligidami(summasi(amal), sonmi(s.summaDan), sonmi(s.summaGacha))) return false;
    return jurnalQidiruvMosmi(s.q ?? "", {
      summaTiyin: ochiq ? summasi(amal) : 0,
      raqam: amal.asos?.raqam,
      nom: nomi(x, amal),
      kontragent: kontragenti(holat, x, p)?.nom,
      izoh: amal.asos?.izoh ?? p.izoh,
    });
  });
  const oxiri = boshi + SAHIFADA;
  return {
    qatorlar: hammasi.slice(boshi, oxiri).map((amal) => {
      const qator = jurnalQatori(holat, x, ochiq, amal);
      // In the history of one account a transfer into it is money that came in
      return s.hisobId && qator.manzilHisob?.id === s.hisobId ? { ...qator, turi: "KIRIM" } : qator;
    }),
    keyingiKursor: oxiri < hammasi.length ? String(oxiri) : null,
    variantlar: {
      xodimlar: holat.foydalanuvchilar
        .filter((f) => f.xojaliklar.includes(x.id))
        .map(({ id, ism }) => ({ id, nom: ism })),
    },
    jami: { soni: hammasi.length },
  };
}

export function amalTop(x: Xojalik, harakatId: string): PulAmali {
  const amal = pulAmallari(x).find((a) => a.bolaklar.some((p) => p.id === harakatId));
  if (!amal) throw topilmadi("Pul harakati topilmadi");
  return amal;
}

const REFERENTLAR: Partial<Record<Hujjat["turi"], PulReferentTuri>> = {
  SAVDO: "SALE",
  XARID: "PURCHASE",
  XARAJAT: "EXPENSE",
  OLINADIGAN_QARZ: "OPENING",
  BERILADIGAN_QARZ: "OPENING",
  PUL: "CASH_DOC",
  SANASH: "CASH_COUNT",
};

/** Money that comes in is a customer's payment, money that goes out one to a supplier. */
const TOLOV = {
  KIRIM: { tomon: "MIJOZ", avans: "CUSTOMER_ADVANCE" },
  CHIQIM: { tomon: "TAMINOTCHI", avans: "SUPPLIER_ADVANCE" },
} as const;

/** The part of a payment that its document doesn't need, or no longer, as after a cancellation: it is an advance. */
function avansUlushi(x: Xojalik, p: PulYozuvi): number {
  const { tomon, avans } = TOLOV[p.turi];
  if (p.pulTuri === avans) return p.summaTiyin;
  const hujjat = hujjati(x, p.hujjatId);
  if (!hujjat || HUJJAT_TOMONI[hujjat.turi] !== tomon) return 0;
  return Math.min(p.summaTiyin, hujjatPuli(x, hujjat.id).ortiqchaTiyin);
}

function bolaklari(x: Xojalik, p: PulYozuvi): PulBolagi[] {
  const avansTiyin = avansUlushi(x, p);
  const bolak = { hisobId: p.hisobId!, turi: p.turi };
  return [
    { ...bolak, summaTiyin: p.summaTiyin - avansTiyin, hujjatTuri: p.pulTuri },
    { ...bolak, summaTiyin: avansTiyin, hujjatTuri: TOLOV[p.turi].avans },
  ];
}

/** Codes of the closed batches that an action's documents belong to. */
export const amalYopiqPartiyalari = (x: Xojalik, amal: PulAmali): { kod: string }[] => {
  const birliklar = amalBirliklari(x, amal);
  return x.partiyalar.filter((p) => birliklar.has(p.id) && !partiyaFaolmi(p)).map(({ kod }) => ({ kod }));
};

/** An advance that was used up or given back since, or a document whose money went back with its goods. */
function sarflanganmi(x: Xojalik, bolaklar: PulYozuvi[]): boolean {
  const [{ turi, hamkorId }] = bolaklar as [PulYozuvi];
  const avansTiyin = bolaklar.reduce((s, p) => s + avansUlushi(x, p), 0);
  return (
    avansTiyin > hamkorHisobi(x, TOLOV[turi].tomon, hamkorId ?? "").avansTiyin ||
    bolaklar.some(
      ({ hujjatId }) =>
        hujjatId !== null && x.daftar.pul.some((q) => !q.bekor && q.hujjatId === hujjatId && q.turi !== turi),
    )
  );
}

export function amalBekorHolati(x: Xojalik, kim: Foydalanuvchi, { asos, bolaklar }: PulAmali) {
  const [p] = bolaklar as [PulYozuvi];
  const keyingiSverka = x.daftar.hujjatlar.some(
    (h) =>
      h.turi === "SANASH" &&
      h.lahza > p.lahza &&
      (h.tafsilot as { holat?: string; hisobId?: string } | undefined)?.holat === "TASDIQLANDI" &&
      bolaklar.some((b) => b.hisobId === (h.tafsilot as { hisobId?: string }).hisobId),
  );
  return bekorMumkinmi({
    bekor: p.bekor,
    cheklangan: joyCheklanganmi(kim),
    bolakTurlari: bolaklar.map((b) => b.pulTuri),
    birlik: asos?.turi === "PUL" ? "HUJJAT" : asos?.turi === "TOLOV" ? "TOLOV" : "HARAKAT",
    guruhSoni: bolaklar.length,
    cashDocTuri: asos?.pulTuri ?? null,
    komissiyaTiyin: asos?.pulTuri === "OTKAZMA" ? (bolaklar[2]?.summaTiyin ?? null) : null,
    mijozsizSotuvTolovi: p.pulTuri === "SALE_PAYMENT" && p.hamkorId === null,
    keyingiSverka,
    bogliqHujjat: sarflanganmi(x, bolaklar),
  });
}

function tasiri(x: Xojalik, bolaklar: PulYozuvi[]): BekorTasiriJavobi {
  const tasir = bekorTasiri(bolaklar.flatMap((p) => bolaklari(x, p)));
  const qoldiqlar = new Map(x.hisoblar.map((h) => [h.id, h.manfiyRuxsat ? Infinity : hisobQoldigi(x, h.id)]));
  return {
    ...tasir,
    hisoblar: tasir.hisoblar.map((h) => ({ ...h, nom: hisobi(x, h.hisobId).nom })),
    qoldiqManfiy: bekorQoldiqManfiymi(tasir.hisoblar, qoldiqlar),
  };
}

/** Balance of the movement's account before and after it. */
function atrofQoldigi(x: Xojalik, amal: PulAmali): { oldinTiyin: number; keyinTiyin: number } {
  const [p] = amal.bolaklar as [PulYozuvi];
  const ishorali = (b: PulYozuvi) => (b.turi === "KIRIM" ? b.summaTiyin : -b.summaTiyin);
  const shu = amal.bolaklar.filter((b) => b.hisobId === p.hisobId);
  const keyinTiyin = x.daftar.pul
    .filter((b) => b.hisobId === p.hisobId && (!b.bekor || shu.includes(b)))
    .filter((b) => b.sana < p.sana || (b.sana === p.sana && b.lahza <= p.lahza))
    .reduce((s, b) => s + ishorali(b), 0);
  return { oldinTiyin: keyinTiyin - shu.reduce((s, b) => s + ishorali(b), 0), keyinTiyin };
}

export function pulHarakatTafsiloti(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  harakatId: string,
): PulHarakatTafsiloti {
  const amal = amalTop(x, harakatId);
  const { asos, bolaklar } = amal;
  const ochiq = summalarOchiq(kim);
  const [p] = bolaklar as [PulYozuvi];
  const qator = jurnalQatori(holat, x, ochiq, amal);
  const ism = (id: string) => holat.foydalanuvchilar.find((f) => f.id === id)?.ism ?? "—";
  const bekorIzi = [...(asos?.izlar ?? []), ...p.izlar].find((iz) => iz.maydon === BEKOR_MAYDONI);
  const bekorMumkin = amalBekorHolati(x, kim, amal);
  const referentlar = bolaklar.flatMap((b) => {
    const hujjat = hujjati(x, b.hujjatId ?? (asos?.turi === "TOLOV" ? null : b.asosId));
    const tur = hujjat && REFERENTLAR[hujjat.turi];
    return tur ? { tur, id: hujjat.id, raqam: hujjat.raqam, summaTiyin: ochiq ? b.summaTiyin : null } : [];
  });
  return {
    id: qator.id,
    raqam: qator.raqam,
    nom: qator.nom,
    turi: qator.turi,
    summaTiyin: qator.summaTiyin,
    holat: qator.holat,
    bekor: bekorIzi
      ? {
          sabab: bekorIzi.sabab ?? "",
          kim: ism(bekorIzi.kimId),
          qachon: new Date(bekorIzi.lahza).toISOString(),
          tuzatishRaqam: "",
        }
      : null,
    bekorMumkin,
    yopiqPartiyalar: amalYopiqPartiyalari(x, amal),
    hisob: qator.hisob,
    manzilHisob: qator.manzilHisob,
    kontragent: kontragenti(holat, x, p),
    // Both sides of a transfer name one document
    referentlar: referentlar.filter((r, i) => referentlar.findIndex((y) => y.id === r.id) === i),
    ferma: kim.xojaliklar.length > 1 ? x.nom : "",
    sana: p.sana,
    vaqt: qator.vaqt,
    kiritdi: ism(p.kimId),
    izoh: asos?.izoh ?? p.izoh,
    qoldiq: qoldiqlarOchiq(kim) ? atrofQoldigi(x, amal) : null,
    tarix: [
      { sana: qator.vaqt, amal: "Kiritildi", kim: ism(p.kimId), izoh: "" },
      ...(bekorIzi
        ? [
            {
              sana: new Date(bekorIzi.lahza).toISOString(),
              amal: "Bekor qilindi",
              kim: ism(bekorIzi.kimId),
              izoh: bekorIzi.sabab ?? "",
            },
          ]
        : []),
    ],
    bekorTasiri: bekorMumkin.ok && ochiq ? tasiri(x, bolaklar) : null,
  };
}
