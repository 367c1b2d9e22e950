/**
 * The pencil box of all pictures: one palette, one outline, one light from the upper left. A shape gets its lit
 * edge and its shaded edge from its own outline, so nothing is shaded by hand.
 */

/** One material: its own colour, its shaded side, its lit side. */
export interface Boyoq {
  asos: string;
  soya: string;
  nur: string;
}

const b = (asos: string, soya: string, nur: string): Boyoq => ({ asos, soya, nur });

export const CHIZIQ = "#4A2512";

export const BOYOQ = {
  oqPat: b("#FFF8EC", "#EBD3B4", "#FFFFFF"),
  sariq: b("#FFD23F", "#F2A81D", "#FFE88C"),
  jigarPat: b("#C8692E", "#9C4A1B", "#E28C4C"),
  toqPat: b("#7A3A1C", "#552410", "#9C5530"),
  qizil: b("#E5352B", "#B41E1E", "#FF6B57"),
  tumshuq: b("#FFA51F", "#E07C0A", "#FFC65C"),
  tuxum: b("#F5C493", "#DF9F68", "#FFE3C2"),
  qop: b("#E0B277", "#BE8A4E", "#F3D2A2"),
  don: b("#F4B731", "#D18A12", "#FFDB7A"),
  yashil: b("#2FA85A", "#1C7E40", "#62CE86"),
  kok: b("#3BA4F0", "#1B78C8", "#8FD0FF"),
  kul: b("#C3CCD8", "#93A0B2", "#E9EEF4"),
  toqKul: b("#64748B", "#465469", "#8A99AE"),
  oltin: b("#FFC53A", "#E2920F", "#FFE38A"),
  apelsin: b("#FF6A13", "#D44A00", "#FF9A57"),
  qogoz: b("#FFFFFF", "#DDE4EE", "#FFFFFF"),
  teri: b("#FFDDB8", "#F2B98A", "#FFF0DC"),
  gosht: b("#E8574E", "#BE3238", "#FF8A7A"),
  yog: b("#FFE9D6", "#F3C6A8", "#FFF7EF"),
  jigar: b("#A8332F", "#7C1D22", "#CF5A4C"),
  oshqozon: b("#B5536B", "#8B3450", "#DB8497"),
  ichak: b("#F59C9C", "#DB6F77", "#FFC7C2"),
} satisfies Record<string, Boyoq>;

let raqam = 0;

/** Paints `ichi` only inside the outline `d`. Never one inside another: the rasteriser then drops the inner one. */
export function ichida(d: string, ichi: string): string {
  raqam += 1;
  return `<clipPath id="q${raqam}"><path d="${d}"/></clipPath><g clip-path="url(#q${raqam})">${ichi}</g>`;
}

interface Jism {
  /** Width of the shaded and of the lit edge. */
  soya?: number;
  nur?: number;
  chiziq?: number;
  /** Painted on the body, under its outline. */
  ustida?: string;
}

/** A closed body: colour, lit edge, shaded edge, outline. `d` starts with an absolute M. */
export function jism(d: string, rang: Boyoq, { soya = 5, nur = 2.2, chiziq = 2, ustida = "" }: Jism = {}) {
  const chet = (siljish: number, bilan: string) =>
    `<path fill-rule="evenodd" fill="${bilan}" transform="translate(${siljish} ${siljish * 1.15})" d="M-99-99H199V199H-99Z${d}"/>`;
  const tana =
    `<path d="${d}" fill="${rang.asos}"/>` +
    (nur ? chet(nur, rang.nur) : "") +
    (soya ? chet(-soya, rang.soya) : "") +
    ustida;
  return ichida(d, tana) + (chiziq ? iz(d, chiziq) : "");
}

/** A line without a body. */
export function iz(d: string, qalin = 2, rang = CHIZIQ): string {
  return `<path d="${d}" fill="none" stroke="${rang}" stroke-width="${qalin}" stroke-linecap="round" stroke-linejoin="round"/>`;
}

/** A flat shape without an outline. */
export const dog = (d: string, rang: string, shaffof = 1): string =>
  `<path d="${d}" fill="${rang}"${shaffof < 1 ? ` fill-opacity="${shaffof}"` : ""}/>`;

/** The outline of an ellipse, for the functions above. */
export const tuxumsimon = (x: number, y: number, a: number, c = a): string =>
  `M${x - a} ${y}A${a} ${c} 0 1 1 ${x + a} ${y}A${a} ${c} 0 1 1 ${x - a} ${y}Z`;

export const joy = (x: number, y: number, olcham: number, ichi: string, burish = 0): string =>
  `<g transform="translate(${x} ${y}) scale(${olcham})${burish ? ` rotate(${burish})` : ""}">${ichi}</g>`;

export const varaq = (ichi: string, eni = 100, boyi = 100): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${eni} ${boyi}">${ichi}</svg>`;

/** A feather from its root to its round tip; `eni` is its width, `egri` bends it to its left. */
export function pat(x0: number, y0: number, x1: number, y1: number, eni: number, egri = 0): string {
  const [dx, dy] = [x1 - x0, y1 - y0];
  const uzun = Math.hypot(dx, dy);
  const [nx, ny] = [dy / uzun, -dx / uzun];
  const n = (t: number, yon: number) =>
    `${(x0 + dx * t + nx * (yon * eni + egri * Math.sin(Math.PI * Math.min(t, 1)))).toFixed(1)} ${(y0 + dy * t + ny * (yon * eni + egri * Math.sin(Math.PI * Math.min(t, 1)))).toFixed(1)}`;
  return `M${n(0, -0.3)}C${n(0.3, -0.45)} ${n(0.55, -0.6)} ${n(0.82, -0.5)}C${n(1.05, -0.42)} ${n(1.05, 0.42)} ${n(0.82, 0.5)}C${n(0.55, 0.6)} ${n(0.3, 0.45)} ${n(0, 0.3)}Z`;
}
