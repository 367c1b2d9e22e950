import type { TovuqSoniKorinishi, TovuqTarixQatori } from "@/data/daily/javoblar";
import { MINUS } from "@/domain/core/matn";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { BoshHodisaTuri } from "@/domain/core/turlar";

export const partiyaQatori = ({ partiya }: TovuqSoniKorinishi): string =>
  [partiya.kod, partiya.xona, "Broyler"].filter(Boolean).join(" · ");

/** With its sign, and none for 0. */
export function ishorali(son: number): string {
  if (son === 0) return "0";
  return `${son > 0 ? "+" : MINUS}${sonMatn(Math.abs(son))}`;
}

/** Heads that left, as the balance shows them. */
export const chiqganMatni = (son: number | null | undefined): string => (son == null ? "—" : ishorali(-son));

/** A void event still says how many birds it was about. */
export const qatorSoni = ({ holat, bekorOldingi, ozgarish }: TovuqTarixQatori): string =>
  ishorali(holat === "BEKOR" && bekorOldingi != null ? -bekorOldingi : ozgarish);

const HOLAT_SOZI: Record<TovuqTarixQatori["holat"], string> = {
  AMALDAGI: "",
  TUZATILGAN: ", tahrirlangan",
  BEKOR: ", o'chirilgan",
};

export function qatorOqilishi(q: TovuqTarixQatori): string {
  const oldin = q.oldin == null ? "—" : sonMatn(q.oldin);
  return [
    `${q.nom} ${qatorSoni(q)}${HOLAT_SOZI[q.holat]}`,
    `${sanaMatn(q.yozilganSana)} ${q.yozilganSoat}`,
    q.kim || "yozgan noma'lum",
    `tirik bosh ${oldin} dan ${sonMatn(q.keyin)} ga`,
  ].join(", ");
}

/** The history as a sum, to be held against the live heads. */
export function yigindiMatni({ turlar, natija }: TovuqSoniKorinishi["yigindi"]): string {
  const soni = (turi: BoshHodisaTuri) =>
    Array.isArray(turlar) ? turlar.find((t) => t.turi === turi)?.bosh : turlar[turi];
  const bor = (turi: BoshHodisaTuri, boshi: string, nom: string) => {
    const bosh = soni(turi);
    return bosh == null ? null : `${boshi}${sonMatn(bosh)}${nom}`;
  };
  const doim = (turi: BoshHodisaTuri, nom: string) => `${MINUS} ${sonMatn(soni(turi) ?? 0)} ${nom}`;
  return [
    bor("KELDI", "+", ""),
    bor("KOCHIRILIB_KELDI", "+ ", " ko'chib keldi"),
    doim("NOBUD", "nobud"),
    doim("SOYILDI", "so'yildi"),
    doim("TIRIK_SOTILDI", "sotildi"),
    bor("SARALANDI", `${MINUS} `, " saralandi"),
    bor("KOCHIRILIB_KETDI", `${MINUS} `, " ko'chib ketdi"),
    `= ${sonMatn(natija)}`,
  ]
    .filter((qism) => qism != null)
    .join(" ");
}
