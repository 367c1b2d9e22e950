import { foiz } from "@/domain/core/son";
import type { MeyorRangi } from "@/domain/core/turlar";
import { ustunSonMatni } from "./belgilar";
import { sonMatnEni } from "./matnEni";
import { type Kesma, kesmaQutigaTegadi, type Quti, qutiTegadi } from "./quti";

type Holat = MeyorRangi | null | undefined;

/** Up to this many days each has its value written on a line chart. */
export const SON_YOZISH_CHEGARA = 8;

const darajasi = (holat: Holat) => (holat === "qizil" ? 1 : holat === "sariq" ? 2 : 3);

export interface UstunYorligi {
  /** Centre of the column, and the text's baseline. */
  x: number;
  y: number;
  belgi: string;
  son: string;
  shrift: number;
  tanlangan: boolean;
  holat: Holat;
}
export interface UstunYorliqJoyi {
  y: number;
  /** Without room there is only the mark. */
  toliq: boolean;
}

/** Baseline of the value over a bar; a norm line in its way lifts it. */
export function ustunSonY(
  tepaY: number,
  meyorY: number | null | undefined,
  son: { tepa: number; oyna: number; past: number; kotarish: number },
): number {
  const y = tepaY - son.tepa;
  const tosiq = typeof meyorY === "number" && meyorY > y - son.oyna && meyorY < tepaY + son.past;
  return tosiq ? meyorY - son.kotarish : y;
}

/** Where the values over the bars stand. The chosen day and the bad ones come first, and always have a label. */
export function ustunSonJoylari(
  yorliqlar: readonly (UstunYorligi | null)[],
  ustunQadam: number,
  oraliq = 2,
): (UstunYorliqJoyi | null)[] {
  const joylar = yorliqlar.map((): UstunYorliqJoyi | null => null);
  const band: Quti[] = [];
  const navbat = yorliqlar
    .flatMap((yorliq, i) =>
      yorliq ? [{ yorliq, i, daraja: yorliq.tanlangan ? 0 : darajasi(yorliq.holat) }] : [],
    )
    .sort((a, b) => a.daraja - b.daraja);

  for (const { yorliq, i, daraja } of navbat) {
    const nomzodlar = daraja === 3 ? oddiyNomzod(yorliq, ustunQadam) : muhimNomzodlar(yorliq, oraliq);
    const boshi = nomzodlar.find((nomzod) => {
      const quti = yorliqQutisi(yorliq, nomzod, oraliq);
      return !band.some((b) => qutiTegadi(quti, b));
    });
    const joy = boshi ?? (daraja === 3 ? null : { y: yorliq.y, toliq: yorliq.belgi === "" });
    if (!joy) continue;
    joylar[i] = joy;
    band.push(yorliqQutisi(yorliq, joy, oraliq));
  }
  return joylar;
}

function yorliqQutisi(
  { x, belgi, son, shrift }: UstunYorligi,
  { y, toliq }: UstunYorliqJoyi,
  oraliq: number,
): Quti {
  const yarim = (sonMatnEni(toliq ? ustunSonMatni(belgi, son) : belgi, shrift) + oraliq) / 2;
  return { x0: x - yarim, x1: x + yarim, y0: y - shrift, y1: y };
}

const oddiyNomzod = ({ y, son, shrift }: UstunYorligi, ustunQadam: number): UstunYorliqJoyi[] =>
  sonMatnEni(son, shrift) <= ustunQadam ? [{ y, toliq: true }] : [];

/** In its row or one row higher, and then the same with the mark alone. */
function muhimNomzodlar({ y, belgi, shrift }: UstunYorligi, oraliq: number): UstunYorliqJoyi[] {
  const y2 = y - shrift - oraliq;
  const qatorlar = y2 - shrift >= 0 ? [y, y2] : [y];
  return (belgi === "" ? [true] : [true, false]).flatMap((toliq) =>
    qatorlar.map((qator) => ({ y: qator, toliq })),
  );
}

export interface ChiziqYorligi {
  i: number;
  x: number;
  y: number;
  holat: Holat;
  matn: string;
}

/** Top of each value's label on a line chart, above its point or below it; one without room is left out. */
export function chiziqSonJoylari(
  nuqtalar: readonly ChiziqYorligi[],
  band: readonly Quti[],
  shrift: number,
  oraliq = 2,
  kesmalar: readonly Kesma[] = [],
): Map<number, number> {
  const boyi = Math.ceil(shrift * 1.3);
  const joylar = new Map<number, number>();
  const bandlar = [...band];
  const navbat = [...nuqtalar].sort((a, b) => darajasi(a.holat) - darajasi(b.holat) || a.i - b.i);
  for (const { i, x, y, matn } of navbat) {
    const yarim = sonMatnEni(matn, shrift) / 2 + oraliq;
    for (const tepa of [y - boyi - 4, y + 5]) {
      const quti = { x0: x - yarim, x1: x + yarim, y0: tepa, y1: tepa + boyi };
      if (tepa < 0 || bandlar.some((b) => qutiTegadi(quti, b))) continue;
      if (kesmalar.some((k) => kesmaQutigaTegadi(k, quti))) continue;
      joylar.set(i, tepa);
      bandlar.push(quti);
      break;
    }
  }
  return joylar;
}

export interface PillChegarasi {
  /** Least and greatest y of a centre. */
  yuqori: number;
  past: number;
  /** Least distance of the two centres. */
  oraliq?: number;
}

/** Centres of the two values beside a line chart, at the height of their points but never over each other. */
export function pillJoylari(
  haqiqiyY: number | null | undefined,
  meyorY: number | null | undefined,
  { yuqori, past, oraliq = 30 }: PillChegarasi,
): { haqiqiy: number | null; meyor: number | null } {
  const ichida = (y: number) => Math.max(yuqori, Math.min(past, y));
  const h = haqiqiyY ?? null;
  const m = meyorY ?? null;
  if (h == null || m == null) {
    return { haqiqiy: h == null ? null : ichida(h), meyor: m == null ? null : ichida(m) };
  }
  let haqiqiy = ichida(h);
  let meyor = ichida(m);
  if (Math.abs(haqiqiy - meyor) < oraliq) {
    const orta = (haqiqiy + meyor) / 2;
    const siljish = h <= m ? -oraliq / 2 : oraliq / 2;
    haqiqiy = ichida(orta + siljish);
    meyor = ichida(orta - siljish);
    // one of them has met its bound
    if (Math.abs(haqiqiy - meyor) < oraliq) {
      if (haqiqiy < meyor) meyor = haqiqiy + oraliq;
      else haqiqiy = meyor + oraliq;
    }
  }
  return { haqiqiy, meyor };
}

/**
 * The days whose value is written on a line chart: of a long period only the worst and the last closed one. The
 * chosen day has its value beside the chart.
 */
export function yoziladiganIndekslar(
  kunlar: readonly { qiymat: number | null; meyor: number | null; holat: Holat; bugunmi: boolean }[],
  tanlangan: number,
): Set<number> {
  const nomzodlar = [...kunlar.keys()].filter((i) => i !== tanlangan && kunlar[i]!.qiymat != null);
  if (kunlar.length <= SON_YOZISH_CHEGARA) return new Set(nomzodlar);

  const natija = new Set<number>();
  let engYomon = { i: -1, ogish: -1 };
  for (const i of nomzodlar) {
    const { qiymat, meyor, holat } = kunlar[i]!;
    if (darajasi(holat) === 3 || meyor == null) continue;
    const ogish = foiz(qiymat! - meyor, meyor);
    if (ogish != null && Math.abs(ogish) > engYomon.ogish) engYomon = { i, ogish: Math.abs(ogish) };
  }
  if (engYomon.i >= 0) natija.add(engYomon.i);
  const oxirgi = kunlar.findLastIndex((k) => !k.bugunmi && k.qiymat != null);
  if (oxirgi >= 0 && oxirgi !== tanlangan) natija.add(oxirgi);
  return natija;
}
