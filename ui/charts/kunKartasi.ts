/*
 * Turns one row of the table of days into the lines of a day card, each with its texts, a bar and
 * a chip. `kunKartaQatorlari` walks the groups in the table's order and picks the kind of bar: a
 * filled share for most groups, a point with a band for temperature. Both kinds put the norm at
 * the same `MEYOR_X`, so the bars can be read against one common mark.
 */
import {
  JADVAL_GURUHLARI,
  type JadvalGuruhi,
  type JadvalKatagi,
  type KunJadvalQatori,
} from "@/data/analytics/kunJadvali";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { haroratOraligi } from "@/domain/core/harorat";
import { grafikQatori } from "@/domain/core/matn";
import { meyorOgishi } from "@/domain/core/meyorOgishi";
import { maketOlcham } from "@/ui/theme/olchamlar";
import type { KunChipi } from "./haroratGrafigi";

/** Where the norm stands on every bar, as a share of its width. */
export const MEYOR_X = maketOlcham.kunKarta.meyorX;
/** Degrees from the norm to the right end. */
export const HARORAT_SHKALA = maketOlcham.kunKarta.haroratShkala;

export interface KunKartaQatori {
  guruh: JadvalGuruhi;
  bolim: AnalitikaBolimi;
  nom: string;
  qiymat: string;
  meyor: string | null;
  /** Filled share of the bar. */
  toldirish: number | null;
  /** In place of a filling: the temperature's place on the bar, and the comfortable band. */
  harorat: { nuqta: number; zona: [number, number] | null } | null;
  chip: KunChipi | null;
  /** Today's value, which nothing judges yet. */
  hozircha: boolean;
}

/**
 * Keeps a share between 0 and 1, so an extreme value stops at the end of its bar.
 */
const ulushda = (x: number) => Math.max(0, Math.min(1, x));

export function haroratX(haqiqiy: number, meyor: number): number {
  // Both sides of the norm use the same scale per degree. With the norm at 0.62, a value half of
  // `HARORAT_SHKALA` above it lands at 0.81.
  return ulushda(MEYOR_X + ((haqiqiy - meyor) / HARORAT_SHKALA) * (1 - MEYOR_X));
}

function haroratJoyi({ fq, nq }: JadvalKatagi): KunKartaQatori["harorat"] {
  if (fq == null || nq == null) return null;
  const oraliq = haroratOraligi(nq);
  return {
    nuqta: haroratX(fq, nq),
    zona: oraliq && [haroratX(oraliq.pastC, nq), haroratX(oraliq.yuqoriC, nq)],
  };
}

function katakChipi(guruh: JadvalGuruhi, { fq, nq, fIzoh, holat }: JadvalKatagi): KunChipi | null {
  if (fq == null || holat == null) return null;
  // Mortality shows its percentage of the flock here, not its distance from the norm.
  if (guruh === "nobud") return fIzoh == null ? null : { holat, matn: fIzoh };
  const ogish = meyorOgishi(fq, nq, guruh === "gradus" ? "gradus" : "foiz");
  if (!ogish) return null;
  const yonalish = { "1": "▲ ", "-1": "▼ ", "0": "" }[ogish.ishora];
  // The arrow already tells the direction, so a leading plus or typographic minus is cut off.
  return { holat, matn: yonalish + ogish.matn.replace(/^[+−]/, "") };
}

/** The five groups of one day. */
export function kunKartaQatorlari({ katak, bugunmi }: KunJadvalQatori): KunKartaQatori[] {
  return JADVAL_GURUHLARI.map(({ kalit: guruh, nom, birlik, bolim }) => {
    const k = katak[guruh];
    const birligi = birlik === "" ? "" : ` ${birlik}`;
    // A norm of zero gives no filling, which avoids dividing by it; the null checks here also
    // cover the `!` marks below.
    const toladi = guruh !== "gradus" && k.fq != null && k.nq != null && k.nq > 0;
    return {
      guruh,
      bolim,
      nom,
      qiymat: k.fq == null ? "—" : k.f + birligi,
      meyor: k.nq == null ? null : `me'yor ${guruh === "nobud" ? "≤ " : ""}${k.n}${birligi}`,
      toldirish: toladi ? ulushda((k.fq! / k.nq!) * MEYOR_X) : null,
      harorat: guruh === "gradus" ? haroratJoyi(k) : null,
      chip: bugunmi ? null : katakChipi(guruh, k),
      hozircha: bugunmi && k.fq != null,
    };
  });
}

export function kunKartaSarlavhasi({ sana, kun }: KunJadvalQatori): string {
  return grafikQatori([sana, kun.toUpperCase()]);
}
