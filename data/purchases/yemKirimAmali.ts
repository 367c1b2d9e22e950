import { summaYokiXato } from "@/domain/core/butun";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn, somdanTiyin, tiyindanSom } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { musbatmi } from "@/domain/core/son";
import { type YozuvIzi, yozuvIzKorinishi } from "@/domain/core/yozuvAmali";
import {
  kassaQaytishiMatnlari,
  tolangandanKamMatni,
  xarajatOchirishTosigi,
} from "@/domain/trade/xarajatTahriri";
import { kirimKg, kirimSummasi } from "@/domain/trade/yemKirimi";
import { kamaytirishMatni, YEM_KIRIM_TUZAT_MATNI } from "@/domain/trade/yemKirimTahriri";
import type { RuxsatTekshiruvi } from "../cache/qatorliRuxsat";
import type { YemKirimHujjatJavobi } from "./javoblar";
import type { YemKirimTuzatishTanasi } from "./tanalar";

// Correcting and voiding a received purchase of feed. The server works out the new total; here it is only previewed.

export const YEM_KIRIM_TAHRIR_KALITI = "xarid.tahrir:kirim";
export const YEM_KIRIM_BEKOR_KALITI = "xarid.bekor:kirim";
export const YEM_KIRIM_MIQDOR_KASRI = 3;
export const YEM_KIRIM_SOM_KASRI = 2;

export type YemKirimMaydoni = "miqdor" | "narx";
type Hujjat = YemKirimHujjatJavobi;

export const yemKirimBirligi = ({ birlik }: Pick<Hujjat, "birlik">): "kg" | "t" =>
  birlik === "t" ? "t" : "kg";

export const yemKirimVakolati = ({ amallar }: Pick<Hujjat, "amallar">, ruxsat: RuxsatTekshiruvi) => ({
  tahrir: ruxsat(YEM_KIRIM_TAHRIR_KALITI) && amallar.tuzatish,
  bekor: ruxsat(YEM_KIRIM_BEKOR_KALITI) && amallar.bekor,
});

export function yemKirimTahrirTosigi(h: Hujjat): string | null {
  const toliq = h.miqdor != null && h.narxTiyin != null && h.kg != null;
  return h.tuzatishTosigi || h.narxTosigi || (toliq ? null : YEM_KIRIM_TUZAT_MATNI.TUZILMA);
}

export function yemKirimTahrirMaydoni(h: Hujjat, maydon: YemKirimMaydoni) {
  const birlik = yemKirimBirligi(h);
  if (maydon === "miqdor") return { nom: "Miqdor", birlik, kasr: YEM_KIRIM_MIQDOR_KASRI, joriy: h.miqdor };
  const joriy = h.narxTiyin == null ? null : tiyindanSom(h.narxTiyin);
  return { nom: `Narx (1 ${birlik})`, birlik: "so'm", kasr: YEM_KIRIM_SOM_KASRI, joriy };
}

/** Body of a correction; the quantity stays in the receipt's own unit. */
export function yemKirimTuzatishTanasi(
  maydon: YemKirimMaydoni,
  qiymat: number | null,
  sabab: string,
): YemKirimTuzatishTanasi {
  if (maydon === "miqdor") return { sabab: sabab.trim(), miqdor: qiymat };
  return { sabab: sabab.trim(), narxTiyin: qiymat == null ? null : somdanTiyin(qiymat) };
}

// ——— Preview. `qiymat` is the typed number: soʻm, or the receipt's unit. ———

export function yemKirimYangiJami(h: Hujjat, maydon: YemKirimMaydoni, qiymat: number | null): number | null {
  if (maydon === "miqdor") return kirimSummasi(qiymat, h.narxTiyin);
  return kirimSummasi(h.miqdor, qiymat == null ? null : somdanTiyin(qiymat));
}

export function yemKirimYangiKg(h: Hujjat, maydon: YemKirimMaydoni, qiymat: number | null): number | null {
  if (maydon === "narx") return h.kg;
  return musbatmi(qiymat) ? Number(kirimKg(qiymat, yemKirimBirligi(h))) : null;
}

const yangiQarz = (h: Hujjat, yangiJami: number | null): number | null =>
  yangiJami == null ? null : Math.max(0, h.qarzTiyin + yangiJami - h.jamiTiyin);

export const yemKirimYangiQarz = (h: Hujjat, maydon: YemKirimMaydoni, qiymat: number | null): number | null =>
  yangiQarz(h, yemKirimYangiJami(h, maydon, qiymat));

export const yemKirimMinMatni = ({ minKg }: Pick<Hujjat, "minKg">): string | null =>
  musbatmi(minKg) ? `Kamida ${yaxlitMiqdorMatn(minKg)} kg — shuncha sarflangan` : null;

/** Why a typed value can't stand; null leaves it to the panel's own checks. */
export function yemKirimTahrirOldiXatosi(h: Hujjat, maydon: YemKirimMaydoni, qiymat: number): string | null {
  if (qiymat <= 0) return null;
  const yangiKg = yemKirimYangiKg(h, maydon, qiymat);
  if (h.kg != null && yangiKg != null && yangiKg < h.kg) {
    if (h.minKg == null) return YEM_KIRIM_TUZAT_MATNI.QOLDIQ_NOMALUM;
    if (yangiKg < h.minKg) return kamaytirishMatni(h.minKg);
  }
  const { summaTiyin: jami, xato } = summaYokiXato(() => yemKirimYangiJami(h, maydon, qiymat));
  if (xato) return xato;
  if (jami != null && jami < h.tolanganTiyin) return tolangandanKamMatni(h.tolanganTiyin);
  // A debt without a due date may grow or shrink: only a new one needs it
  const yangidanQarz = !musbatmi(h.qarzTiyin) && musbatmi(yangiQarz(h, jami));
  return yangidanQarz && !h.muddat ? YEM_KIRIM_TUZAT_MATNI.MUDDAT_KERAK : null;
}

export function yemKirimTahrirTasiri(h: Hujjat, maydon: YemKirimMaydoni, qiymat: number): string {
  const { summaTiyin: jami } = summaYokiXato(() => yemKirimYangiJami(h, maydon, qiymat));
  const qarz = yangiQarz(h, jami);
  const pullar = `Jami ${pulMatn(h.jamiTiyin)} → ${pulMatn(jami)} · qarz ${pulMatn(h.qarzTiyin)} → ${pulMatn(qarz)}`;
  if (h.tasirPartiyalar <= 0) return pullar;
  return `${pullar}\n${h.tasirPartiyalar} ta ochiq partiyaning yem tannarxi o'zgaradi`;
}

/** The same as of any expense: both pay back to their accounts. */
export const yemKirimOchirishTosigi = xarajatOchirishTosigi;

export function yemKirimOchirishTasiri(h: Pick<Hujjat, "kassaQaytishi" | "kg">): string {
  const satrlar = kassaQaytishiMatnlari(h);
  if (musbatmi(h.kg)) satrlar.push(`${yaxlitMiqdorMatn(h.kg)} kg yem ombordan chiqariladi`);
  return satrlar.join("\n") || "Kirim hisobotlardan chiqadi";
}

// ——— The history ———

const IZ_MAYDONLARI: Readonly<Partial<Record<string, string>>> = {
  miqdor: "Miqdor",
  narx: "Narx",
  summa: "Jami",
  kontragent: "Yetkazuvchi",
  muddat: "Muddat",
  izoh: "Izoh",
};

type IzQiymati = YozuvIzi["oldingi"];
const yoqmi = (x: IzQiymati): x is null | "" => x == null || x === "";

const pulBolsa = (x: string | number): string =>
  Number.isFinite(Number(x)) ? pulMatn(Number(x)) : String(x);

/** A supplier's id says nothing to the reader. */
export function yemKirimIzQiymati(maydon: string | null | undefined, qiymat: IzQiymati): string {
  if (yoqmi(qiymat)) return "—";
  if (maydon === "narx" || maydon === "summa") return pulBolsa(qiymat);
  if (maydon === "muddat") return sanaMatn(String(qiymat));
  return maydon === "kontragent" ? "boshqa" : String(qiymat);
}

export function yemKirimIzOzgarishi({ turi, maydon, oldingi, yangi }: YozuvIzi): string {
  if (turi === "BEKOR") return `${yoqmi(oldingi) ? "—" : pulBolsa(oldingi)} edi`;
  const nom = IZ_MAYDONLARI[maydon ?? ""] ?? maydon ?? "";
  return `${nom}: ${yemKirimIzQiymati(maydon, oldingi)} → ${yemKirimIzQiymati(maydon, yangi)}`;
}

export function yemKirimIzKorinishi(iz: YozuvIzi) {
  // Its change line is for numbers only: what a history of feed receipts holds may be a text
  const korinish = yozuvIzKorinishi({ ...iz, oldingi: null, yangi: null }, String);
  return { ...korinish, ozgarish: yemKirimIzOzgarishi(iz), id: iz.id, bekor: iz.turi === "BEKOR" };
}
