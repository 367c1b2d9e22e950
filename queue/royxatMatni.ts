import { type DaftarHolati, NAVBAT_ROYXAT_BALANS_MUMKIN, NAVBAT_ROYXAT_BALANS_YOQ } from "./matnlar";
import type { NavbatHolati } from "./turlar";

/** Short texts of the lists of unsent records. */

export type YorliqShakli = "qisqa" | "toliq";

type Holatli = { holat: NavbatHolati };
type Daftarli = { daftar: DaftarHolati };

export function navbatQolganSoniya(
  keyingiMs: number | null | undefined,
  hozirMs: number | null | undefined,
): number | null {
  const farq = (keyingiMs ?? Number.NaN) - (hozirMs ?? Number.NaN);
  return Number.isFinite(farq) ? Math.max(0, Math.ceil(farq / 1000)) : null;
}

/** The countdown behind the title of a check; empty when its time isn't known. */
export function tekshiruvSoniyasi(qolganS: number | null, shakl: YorliqShakli): string {
  if (qolganS === null) return "";
  if (shakl === "qisqa") return qolganS > 0 ? ` · ${qolganS} s` : " · hozir";
  return qolganS > 0 ? ` — ${qolganS} s ichida qayta` : " — hozir qayta";
}

export const navbatTekshiruvMatni = (qolganS: number | null, shakl: YorliqShakli = "toliq"): string =>
  `Tekshirilmoqda${tekshiruvSoniyasi(qolganS, shakl)}`;

export function navbatRoyxatYorligi(
  holat: NavbatHolati,
  tekshiruv = 0,
  qolganS: number | null = null,
  shakl: YorliqShakli = "qisqa",
): string {
  if (holat === "XATO") return "Xato";
  if (tekshiruv > 0) return navbatTekshiruvMatni(qolganS, shakl);
  return holat === "BLOK" ? "Kutmoqda" : "Qoralama";
}

const xatolar = <T extends Holatli>(qatorlar: readonly T[]): T[] =>
  qatorlar.filter((q) => q.holat === "XATO");

export function navbatXatoJamiMatni(qatorlar: readonly (Holatli & Daftarli)[]): string | null {
  const xato = xatolar(qatorlar);
  if (xato.length === 0) return null;
  const izoh = xato.every((q) => q.daftar === "YOQ")
    ? "(daftarda YOʻQ)"
    : "(ayrimlari daftarda boʻlishi mumkin — jurnalni tekshiring)";
  return `${xato.length} ta yozuv yuborilmadi — ochib, hal qiling ${izoh}`;
}

export function navbatBelgiMatni(qatorlar: readonly Holatli[]): string | null {
  if (qatorlar.length === 0) return null;
  const xato = xatolar(qatorlar).length;
  return `${qatorlar.length} ta yuborilmagan${xato > 0 ? ` · ${xato} xato` : ""}`;
}

export const navbatRoyxatBalansIzohi = (qatorlar: readonly Daftarli[]): string =>
  qatorlar.every((q) => q.daftar === "YOQ") ? NAVBAT_ROYXAT_BALANS_YOQ : NAVBAT_ROYXAT_BALANS_MUMKIN;

export const navbatHozirYuborishOchiqmi = (qatorlar: readonly Holatli[], oflayn: boolean): boolean =>
  !oflayn && qatorlar.some((q) => q.holat !== "XATO");
