import { rasm, VEKTOR_SIYOH } from "./siyoh";

const EN = 12;
const QIYA = 5;
const QADAM = 6.5;

const yuz = (c: number, y: number, siyoh: string) =>
  `<ellipse cx="${c}" cy="${y}" rx="${EN}" ry="${QIYA}" ${siyoh}/>`;

function tanalar(c: number, t: number, siyoh: string): string {
  const tangalar = [2, 1, 0].map((k) => {
    const y = t + QADAM * k;
    return `<rect x="${c - EN}" y="${y}" width="${EN * 2}" height="${QADAM}" ${siyoh}/>${yuz(c, y + QADAM, siyoh)}`;
  });
  return tangalar.join("") + yuz(c, t, siyoh);
}

const qirralar = (c: number, t: number, chet: string) =>
  [0, 1, 2]
    .map((k) => {
      const y = t + QADAM * k;
      return `<path d="M${c - EN} ${y}A${EN} ${QIYA} 0 0 0 ${c + EN} ${y}" fill="none" stroke="${chet}" stroke-width="1.8"/>`;
    })
    .join("");

/** Two stacks of three coins; the outline drawn first sets the front stack off from the back one. */
export function tangaUstunlari(rang: string, chet: string = VEKTOR_SIYOH.oraliq): string {
  const toldirish = `fill="${rang}"`;
  return rasm(
    tanalar(31, 11, toldirish) +
      qirralar(31, 11, chet) +
      tanalar(17.5, 19.5, `${toldirish} stroke="${chet}" stroke-width="3"`) +
      tanalar(17.5, 19.5, toldirish) +
      qirralar(17.5, 19.5, chet),
  );
}
