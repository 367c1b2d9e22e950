import { summaYokiXato } from "@/domain/core/butun";
import { mingdanBir } from "@/domain/core/miqdor";
import { qatorSummasi } from "@/domain/core/pul";
import { kiritilganQiymat, kiritishXomi } from "@/domain/core/son";
import { foizKgHosilasi, tirikSotuvSummasi } from "@/domain/trade/savdo";
import { matnTiyin } from "@/domain/trade/savdoTanasi";
import type { MijozHujjati, SavdoHujjati, SavdoHujjatQatori } from "./javoblar";
import { hujjatJamisiSumma, type TahrirKirishi, type TahrirNatijasi, tahrirYakuni } from "./sotuvTahriri";

/** The price or the weight of one line of a sent sale, changed without opening the whole sale. */

const JAMI_FARQI = "Hujjat jamisi qayta hisobga mos kelmadi — to'liq tahrirdan foydalaning";

/** The answer before there is anything to settle. */
const boshNatija = (x: SavdoHujjati, xato: string | null): TahrirNatijasi => ({
  eskiJamiTiyin: x.jamiTiyin,
  eskiQarzTiyin: x.qarzTiyin,
  yangiJamiTiyin: null,
  yangiQarzTiyin: null,
  avansgaTiyin: 0,
  ozgardi: false,
  tosiq: null,
  muddatKerak: false,
  ortiqcha: null,
  tana: null,
  xato,
});

/** The line's sum before discounts, reckoned as when it was sold; null when there is none. */
function qatorSummasiYokiNull(q: SavdoHujjatQatori): number | null {
  if (q.turi === "TIRIK") {
    const birlik = q.narxBirligi === "BOSH" ? "BOSH" : "KG";
    return tirikSotuvSummasi(birlik, q.bosh ?? q.miqdor, q.vaznKg, q.narxTiyin).summaTiyin;
  }
  if (q.narxTiyin <= 0) return null;
  return summaYokiXato(() => qatorSummasi(q.miqdor, q.narxTiyin)).summaTiyin;
}

const jamisi = (x: SavdoHujjati, q: SavdoHujjatQatori) => hujjatJamisiSumma(x, q.id, qatorSummasiYokiNull(q));

export type NarxTahriri = TahrirNatijasi & { yangiNarxTiyin: number | null; eskiNarxTiyin: number | null };

export function narxTahrirKorinishi(k: TahrirKirishi & { narxMatn: string }): NarxTahriri {
  const { x, narxMatn } = k;
  const q = x.qatorlar.find((qator) => qator.id === k.qatorId);
  const yangiNarxTiyin = matnTiyin(narxMatn);
  const narxlar = { yangiNarxTiyin, eskiNarxTiyin: q?.narxTiyin ?? null };
  const rad = (xato: string | null) => ({ ...boshNatija(x, xato), ...narxlar });
  if (!q) return rad("Qator topilmadi");
  if (jamisi(x, q) !== x.jamiTiyin) return rad(JAMI_FARQI);
  if (narxMatn.trim() === "") return rad(null);
  const yangiJami = yangiNarxTiyin == null ? null : jamisi(x, { ...q, narxTiyin: yangiNarxTiyin });
  if (yangiJami == null) return rad("Narx noto'g'ri");
  const ozgarish = { narx: kiritishXomi(narxMatn) };
  return { ...tahrirYakuni(k, q.id, yangiJami, yangiNarxTiyin !== q.narxTiyin, ozgarish), ...narxlar };
}

/** Weight that is billed once the percent is taken off, in 1/10⁷ kg. */
export function qatorHisobE7(kg: string | number, foiz: number | null | undefined): number | null {
  const ming = mingdanBir(kg);
  return !foiz || foiz <= 0 ? ming * 10_000 : (foizKgHosilasi(ming, foiz)?.hisobE7 ?? null);
}

/** The field whose kilograms set the line's price. */
function vaznMaydoni({ turi, narxBirligi }: SavdoHujjatQatori): "vaznKg" | "miqdor" | null {
  if (turi === "GOSHT") return "miqdor";
  if (narxBirligi !== "KG") return null;
  return turi === "TIRIK" ? "vaznKg" : "miqdor";
}

export type KgTahriri = TahrirNatijasi & {
  yangiKg: number | null;
  eskiKg: number | null;
  /** Billed weight, in 1/10⁷ kg. */
  eskiHisobE7: number | null;
  yangiHisobE7: number | null;
};

export function kgTahrirKorinishi(k: TahrirKirishi & { kgMatn: string }): KgTahriri {
  const { x, kgMatn } = k;
  const q = x.qatorlar.find((qator) => qator.id === k.qatorId);
  const oqilgan = kiritilganQiymat(kgMatn, 3);
  const yangiKg = oqilgan.ok ? oqilgan.qiymat : null;
  const maydon = q ? vaznMaydoni(q) : null;
  const eskiKg = q && maydon ? q[maydon] : null;
  const eskiHisobE7 = q && eskiKg != null ? qatorHisobE7(eskiKg, q.chegirmaFoiz) : null;
  const vaznlar = { yangiKg, eskiKg, eskiHisobE7, yangiHisobE7: null };
  const rad = (xato: string | null) => ({ ...boshNatija(x, xato), ...vaznlar });
  if (!q) return rad("Qator topilmadi");
  if (!maydon || eskiKg == null) return rad("Bu qatorda og'irlik narxga ta'sir qilmaydi");
  if (jamisi(x, q) !== x.jamiTiyin) return rad(JAMI_FARQI);
  if (!oqilgan.ok) return rad(oqilgan.xato);
  if (yangiKg == null) return rad(null);
  if (yangiKg <= 0) return rad("Og'irlik 0 dan katta bo'lsin");
  const yangiJami = jamisi(x, { ...q, [maydon]: yangiKg });
  if (yangiJami == null) return rad("Og'irlik noto'g'ri");
  const ozgardi = mingdanBir(yangiKg) !== mingdanBir(eskiKg);
  const ozgarish = { [maydon === "vaznKg" ? "vazn" : "miqdor"]: kiritishXomi(kgMatn) };
  const yakun = tahrirYakuni(k, q.id, yangiJami, ozgardi, ozgarish);
  const tosiq =
    yakun.tosiq?.tur === "mijoz-qarz"
      ? {
          ...yakun.tosiq,
          matn: "Mijozsiz sotuvda qarz qoldirib bo'lmaydi — og'irlikni oshirish uchun to'liq tahrirdan mijozni tanlang",
        }
      : yakun.tosiq;
  return { ...yakun, tosiq, ...vaznlar, yangiHisobE7: qatorHisobE7(yangiKg, q.chegirmaFoiz) };
}

/** Which pencils a document's card shows; the first line is the one that they edit. A service has no price to edit. */
export function hujjatQalamlari(
  h: Pick<MijozHujjati, "qatorlar" | "tahrirMumkin" | "kgTahrirMumkin">,
  ruxsat: boolean,
): { narx: boolean; kg: boolean } {
  return {
    narx: h.qatorlar[0]?.turi != null && (h.tahrirMumkin ?? ruxsat),
    kg: h.tahrirMumkin === true && h.kgTahrirMumkin === true && h.qatorlar.length === 1,
  };
}

export const narxBlokFaolmi = (h: { ruxsat: boolean; bekor?: boolean | null }): boolean =>
  h.ruxsat && !h.bekor;
