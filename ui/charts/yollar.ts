import type { Nuqta } from "./quti";

/** The smallest bar that is drawn. */
const ENG_PAST_USTUN = 0.5;

/** SVG path of a bar with rounded corners; "" where there is nothing to see. */
export function yumshoqUstunYoli(
  x: number,
  asosY: number,
  eni: number,
  tepaY: number,
  tepaRadius: number,
  pastRadius: number,
): string {
  const boyi = asosY - tepaY;
  if (boyi <= ENG_PAST_USTUN || eni <= 0) return "";
  const rt = Math.min(tepaRadius, eni / 2, boyi / 2);
  const rb = Math.min(pastRadius, eni / 2, boyi / 2);
  const ong = x + eni;
  return [
    `M${x},${asosY - rb}`,
    `V${tepaY + rt}`,
    `Q${x},${tepaY} ${x + rt},${tepaY}`,
    `H${ong - rt}`,
    `Q${ong},${tepaY} ${ong},${tepaY + rt}`,
    `V${asosY - rb}`,
    `Q${ong},${asosY} ${ong - rb},${asosY}`,
    `H${x + rb}`,
    `Q${x},${asosY} ${x},${asosY - rb}`,
    "Z",
  ].join(" ");
}

/**
 * A smooth curve that never leaves the range of two neighbours: cubic Hermite with Fritsch–Butland tangents. Each x
 * must be greater than the one before: the phone can't read the path that an equal one gives.
 */
export function monotonYol(nuqtalar: readonly Nuqta[]): string {
  if (nuqtalar.length < 2) return "";
  const oraliqlar = nuqtalar.slice(1).map(([x, y], i) => {
    const [x0, y0] = nuqtalar[i]!;
    return { h: x - x0, qiyalik: (y - y0) / (x - x0) };
  });
  const urinmalar = nuqtalar.map((_, i) => {
    const chap = oraliqlar[i - 1];
    const ong = oraliqlar[i];
    if (!chap || !ong) return (chap ?? ong)!.qiyalik;
    if (chap.qiyalik * ong.qiyalik <= 0) return 0;
    return (
      (3 * (chap.h + ong.h)) / ((2 * ong.h + chap.h) / chap.qiyalik + (ong.h + 2 * chap.h) / ong.qiyalik)
    );
  });
  let yol = `M${nuqtalar[0]![0]},${nuqtalar[0]![1]}`;
  for (const [i, { h }] of oraliqlar.entries()) {
    const [x0, y0] = nuqtalar[i]!;
    const [x, y] = nuqtalar[i + 1]!;
    const c0 = `${x0 + h / 3},${y0 + (urinmalar[i]! * h) / 3}`;
    const c1 = `${x - h / 3},${y - (urinmalar[i + 1]! * h) / 3}`;
    yol += ` C${c0} ${c1} ${x},${y}`;
  }
  return yol;
}

/** A step at each point. */
export function pogonaYol(nuqtalar: readonly Nuqta[]): string {
  if (nuqtalar.length < 2) return "";
  return nuqtalar.map(([x, y], i) => (i === 0 ? `M${x},${y}` : `H${x} V${y}`)).join(" ");
}

/** Runs of days with a value: a line breaks where one is missing. */
export function uzluksizBolaklar(qiymatlar: readonly (number | null)[]): number[][] {
  const bolaklar: number[][] = [];
  let joriy: number[] | null = null;
  for (const [i, qiymat] of qiymatlar.entries()) {
    if (qiymat == null) {
      joriy = null;
    } else if (joriy) {
      joriy.push(i);
    } else {
      joriy = [i];
      bolaklar.push(joriy);
    }
  }
  return bolaklar;
}

/** Makes `useId` fit for an SVG reference. */
export function svgId(id: string, prefix: string): string {
  return prefix + id.replace(/[^\w-]/g, "");
}

/** Circles around the points, as one path. */
export function doiraYoli(markazlar: readonly Nuqta[], radius: number): string {
  const yoy = `a${radius},${radius} 0 1,0`;
  return markazlar
    .map(([x, y]) => `M${x - radius},${y} ${yoy} ${2 * radius},0 ${yoy} ${-2 * radius},0 Z`)
    .join(" ");
}
