import { summaYokiXato } from "@/domain/core/butun";
import { tolovTekshir } from "@/domain/core/davr";
import { miqdorMatn } from "@/domain/core/miqdor";
import { pulMatn, somniOqi } from "@/domain/core/pul";
import { qisqaSana } from "@/domain/core/sana";
import { kiritilganQiymat } from "@/domain/core/son";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import { kirimKg, kirimSummasi } from "@/domain/trade/yemKirimi";
import { YEM_YONALISHLARI } from "@/domain/trade/yonalishTanlovi";
import { xatoMatni } from "../net/xato";
import type { OxirgiNarx, YangiMahsulotJavobi, YemTurlariJavobi } from "./javoblar";
import { SHABLON_ID } from "./mahsulotTanlovi";
import type { YemKirimTanasi } from "./tanalar";

// What the page of a feed purchase works out while it is filled in.

/** A feed of the catalogue, or a product of the farm's own. */
export type YemTanlovi = { turi: "shablon"; templateKey: string } | { turi: "mahsulot"; productId: string };

export interface YemChipi {
  kalit: string;
  nom: string;
  tanlov: YemTanlovi;
  oxirgi: OxirgiNarx | null;
  ikonka: string | null;
}

export const YEM_BIRLIKLARI = [
  { kalit: "kg", nom: "kg" },
  { kalit: "t", nom: "t" },
] as const satisfies readonly KalitNom[];
export type YemBirligi = (typeof YEM_BIRLIKLARI)[number]["kalit"];

export const TOLOV_REJIMLARI = [
  { kalit: "TOLANDI", nom: "To'landi", belgi: "check", rang: "xaridTolangan", fon: "xaridTolanganFon" },
  { kalit: "QISMAN", nom: "Qisman", belgi: "circle-half-full", rang: "xaridQisman", fon: "xaridQismanFon" },
  { kalit: "QARZGA", nom: "Qarzga", belgi: "clock-outline", rang: "xaridQarz", fon: "xaridQarzFon" },
] as const satisfies readonly (KalitNom & { belgi: string; rang: string; fon: string })[];
export type TolovRejimi = (typeof TOLOV_REJIMLARI)[number]["kalit"];

// ——— Which feed ———

/** The direction whose feeds are offered first; null when the farm keeps several kinds of birds. */
export function yemYonalishi(yonalishlar: readonly string[]): string | null {
  const [birinchi, ...qolgani] = YEM_YONALISHLARI.filter((y) => yonalishlar.includes(y));
  return birinchi && qolgani.length === 0 ? birinchi : null;
}

export const tanlovKaliti = (tanlov: YemTanlovi): string =>
  tanlov.turi === "shablon" ? `${SHABLON_ID}${tanlov.templateKey}` : `pr:${tanlov.productId}`;

/** Feeds of one direction, or all of them, then the farm's own. The chosen one is always there. */
export function yemChiplari(
  javob: Pick<YemTurlariJavobi, "turlar" | "mahsulotlar">,
  yonalish: string | null,
  tanlov: YemTanlovi | null,
): YemChipi[] {
  const tanlangan = tanlov && tanlovKaliti(tanlov);
  const chip = (t: YemTanlovi, qolgani: Omit<YemChipi, "kalit" | "tanlov">): YemChipi => ({
    kalit: tanlovKaliti(t),
    tanlov: t,
    ...qolgani,
  });
  const shablonlar = javob.turlar.map((t) => ({
    ozi: t.yonalish === yonalish,
    chip: chip(
      { turi: "shablon", templateKey: t.templateKey },
      {
        nom: t.yonalish === yonalish ? t.nom : `${t.guruh} · ${t.nom}`,
        oxirgi: t.oxirgi,
        ikonka: null,
      },
    ),
  }));
  const mahsulotlar = (javob.mahsulotlar ?? []).map((m) =>
    chip(
      { turi: "mahsulot", productId: m.productId },
      { nom: m.nom, oxirgi: m.oxirgi, ikonka: m.ikonka ?? null },
    ),
  );
  return [
    ...shablonlar.filter((s) => yonalish == null || s.ozi || s.chip.kalit === tanlangan).map((s) => s.chip),
    ...mahsulotlar,
  ];
}

/** What a product created on the spot stands for: its name may be that of a feed in the catalogue. */
export function natijadanTanlov({
  id,
  templateKey,
}: Pick<YangiMahsulotJavobi["mahsulot"], "id" | "templateKey">): YemTanlovi | null {
  if (templateKey) return { turi: "shablon", templateKey };
  return id ? { turi: "mahsulot", productId: id } : null;
}

export function yemMahsulotQosh(
  javob: YemTurlariJavobi,
  { id, nom, templateKey, ikonka }: YangiMahsulotJavobi["mahsulot"],
): YemTurlariJavobi {
  const mahsulotlar = javob.mahsulotlar ?? [];
  if (templateKey || !id || mahsulotlar.some((m) => m.productId === id)) return javob;
  const yangi = { productId: id, nom, birlik: "KG", ikonka: ikonka ?? null, qoldiqKg: null, oxirgi: null };
  return { ...javob, mahsulotlar: [...mahsulotlar, yangi] };
}

// ——— How much, at what price ———

export const narxYorligi = (birlik: string): string => `1 ${birlik} narxi`;

/** The quantity comes as typed, with a point as its decimal sign. */
export function yemJami(
  miqdor: string | null,
  birlik: string,
  narxTiyin: number | null,
): { kg: string | null; jamiTiyin: number | null; xato: string | null } {
  if (!miqdor?.trim()) return { kg: null, jamiTiyin: null, xato: null };
  let kg: string;
  try {
    kg = kirimKg(miqdor, birlik);
  } catch (e) {
    return { kg: null, jamiTiyin: null, xato: xatoMatni(e) || "Miqdor noto'g'ri" };
  }
  const { summaTiyin, xato } = summaYokiXato(() => kirimSummasi(Number(miqdor), narxTiyin));
  return { kg, jamiTiyin: summaTiyin, xato };
}

export const jamiIzohi = (miqdor: string, birlik: string, narxTiyin: number): string =>
  `${miqdorMatn(miqdor)} ${birlik} × ${pulMatn(narxTiyin)}`;

// ——— Payment ———

/** Null while it isn't known. */
export function tolovTiyini(
  rejim: TolovRejimi,
  jamiTiyin: number | null,
  qismanTiyin: number | null,
  tolovRuxsati: boolean,
): number | null {
  if (!tolovRuxsati || rejim === "QARZGA") return 0;
  return rejim === "TOLANDI" ? jamiTiyin : qismanTiyin;
}

export function qarzHisobi(
  jamiTiyin: number | null,
  tolanganTiyin: number | null,
): { qarzTiyin: number | null; xato: string | null } {
  if (jamiTiyin == null) return { qarzTiyin: null, xato: null };
  const { qarzTiyin, xato } = tolovTekshir(jamiTiyin, tolanganTiyin);
  return { qarzTiyin, xato };
}

// ——— When, for which batch, into which store ———

export const sanaQatorMatn = (sana: SanaKalit, bugun: SanaKalit | ""): string =>
  sana === bugun ? `Bugun, ${qisqaSana(sana)}` : qisqaSana(sana);

/** The batch that a purchase belongs to. A route that says null wants none. */
export function kontekstPartiyasi(
  marshrutPartiyasi: string | null | undefined,
  tanlanganBirlik: { id: string; turi: string } | null,
  partiyalar: readonly { id: string }[],
): string | null {
  if (marshrutPartiyasi !== undefined) return marshrutPartiyasi;
  if (tanlanganBirlik && tanlanganBirlik.turi !== "BROYLER") return null;
  if (partiyalar.some((p) => p.id === tanlanganBirlik?.id)) return tanlanganBirlik?.id ?? null;
  return partiyalar.length === 1 ? (partiyalar[0]?.id ?? null) : null;
}

type Xonalar = YemTurlariJavobi["xonalar"];

/** The store of the batch's house; none when the name fits no house, or two. */
export function qabulXonasi(
  xonaNomi: string | null | undefined,
  xonalar: Xonalar,
): { roomId: string; nom: string } | null {
  const nom = xonaNomi?.trim();
  if (!nom) return null;
  const [xona, yana] = (xonalar ?? []).filter((x) => x.nom.trim() === nom);
  return xona && !yana ? { roomId: xona.roomId, nom: xona.nom } : null;
}

/** A stored answer of an older version has no houses: feed for a house would land in the general store. */
export const qabulJoyiKutilmoqda = (xonalar: Xonalar, yangi: boolean): boolean => !xonalar && !yangi;

export type QabulJoyi = "XONA" | "UMUMIY";

export const qabulRoomId = (xona: { roomId: string } | null, joy: QabulJoyi): string | null =>
  joy === "XONA" ? (xona?.roomId ?? null) : null;

// ——— The request ———

export interface YemKirimi {
  tanlov: YemTanlovi;
  taminotchi: { supplierId: string } | { yangiYetkazuvchi: string };
  sana: SanaKalit;
  miqdor: string;
  birlik: YemBirligi;
  narxTiyin: number;
  tolanganTiyin: number;
  kassaId: string | null;
  muddat: SanaKalit | null;
  qarzTiyin: number;
  batchId?: string | null;
  roomId?: string | null;
}

export function yemKirimTanasi(k: YemKirimi): YemKirimTanasi {
  const { tanlov, miqdor, birlik, narxTiyin, tolanganTiyin, batchId, roomId } = k;
  return {
    ...(tanlov.turi === "shablon" ? { templateKey: tanlov.templateKey } : { productId: tanlov.productId }),
    ...k.taminotchi,
    sana: k.sana,
    miqdor,
    birlik,
    narxTiyin,
    tolanganTiyin,
    kassaId: tolanganTiyin > 0 ? k.kassaId : null,
    muddat: k.qarzTiyin > 0 ? k.muddat : null,
    izoh: null,
    ...(batchId && { bog: { turi: "BROYLER", id: batchId } }),
    ...(roomId && { roomId }),
  };
}

// ——— The form ———

/** What the form holds for the money, as typed. */
export interface YemPulMaydonlari {
  birlik: YemBirligi;
  miqdor: string;
  narx: string;
  rejim: TolovRejimi;
  /** What is paid at once, when that is a part. */
  tolov: string;
  muddat: SanaKalit | null;
}

/** What else is sent; a feed or a supplier that has gone meanwhile is null. */
export interface YemXaridTanlovi extends Pick<YemKirimi, "sana" | "kassaId" | "roomId"> {
  tanlov: YemTanlovi | null;
  taminotchi: YemKirimi["taminotchi"] | null;
  batchId: string | null;
}

/** Why a field doesn't read: the bare inputs of this page say nothing of themselves. */
function oqishXatosi(matn: string, kasr: number): string | null {
  const oqilgan = kiritilganQiymat(matn, kasr);
  return oqilgan.ok ? null : oqilgan.xato;
}

/** What a purchase costs, what stays owed, and the request, which is null until everything is there. */
export function yemXaridHisobi(m: YemPulMaydonlari, x: YemXaridTanlovi, tolaydi: boolean) {
  const oqilgan = kiritilganQiymat(m.miqdor, 3);
  const miqdor = oqilgan.ok && oqilgan.qiymat != null ? m.miqdor.trim().replace(",", ".") : null;
  const narx = somniOqi(m.narx);
  const narxTiyin = narx.summaTiyin;
  const narxXatosi = narx.xato ?? (narxTiyin === 0 ? "0 dan katta bo'lsin" : oqishXatosi(m.narx, 2));
  const { kg, jamiTiyin, xato } = yemJami(miqdor, m.birlik, narxTiyin);
  const qisman = somniOqi(m.tolov);
  const tolanganTiyin = tolovTiyini(m.rejim, jamiTiyin, qisman.summaTiyin, tolaydi);
  const qarz = qarzHisobi(jamiTiyin, tolanganTiyin);
  const { qarzTiyin } = qarz;
  // A debt can't be due before it arises
  const muddat = m.muddat != null && m.muddat >= x.sana ? m.muddat : null;

  const { tanlov, taminotchi, batchId } = x;
  const pul =
    miqdor != null && kg != null && narxTiyin != null && tolanganTiyin != null && qarzTiyin != null
      ? { miqdor, birlik: m.birlik, narxTiyin, tolanganTiyin, qarzTiyin, muddat }
      : null;
  const tolovli = tolanganTiyin === 0 || x.kassaId != null;
  return {
    miqdor,
    narxTiyin,
    jamiTiyin,
    tolanganTiyin,
    qarzTiyin,
    muddat,
    miqdorXatosi: (oqilgan.ok ? xato : oqilgan.xato) ?? (narxXatosi && `Narx: ${narxXatosi}`),
    tolovXatosi:
      m.rejim === "QISMAN" && m.tolov.trim() ? (qisman.xato ?? oqishXatosi(m.tolov, 2) ?? qarz.xato) : null,
    tana:
      pul && jamiTiyin && tolovli && tanlov && taminotchi && batchId != null
        ? yemKirimTanasi({ ...x, ...pul, tanlov, taminotchi })
        : null,
  };
}
