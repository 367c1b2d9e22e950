import { kasrliMatn, MINUS } from "./matn";
import { mingdanBir } from "./miqdor";
import { VAZN_TORTISH_MAX } from "./olchash";
import { type Tortish, tortishlarIzohi, vaznKgMatn } from "./vaznQoralama";

export const AYIR = MINUS;
export const KOPAYTIR = "×";
export const BOL = "÷";
export const FOIZ = "%";

/** Weighings added so far, and the line being typed. There is no plus in a line: it closes the line. */
export interface KalkHolat {
  tortishlar: readonly Tortish[];
  joriy: string;
}

export const KALK_BOSH: KalkHolat = { tortishlar: [], joriy: "" };

export type KalkAmali =
  | { tur: "raqam"; r: string }
  | { tur: "vergul" | "ayir" | "kopaytir" | "bol" | "foizla" | "ishora" | "ochir" }
  | { tur: "qosh"; vaqt: string }
  | { tur: "tozala"; hammasi?: boolean };

export const HAD_XATO = {
  nolgaBolish: "0 ga bo'lib bo'lmaydi",
  kasr: "Natija aniq emas (3 kasrdan ko'p)",
  musbat: "Natija 0 dan katta bo'lsin",
  katta: "Son juda katta",
} as const;

export interface HadQiymati {
  /** Thousandths; null while the line has no value. */
  ming: number | null;
  xato: string | null;
}

const ENG_KATTA_MING = 99_999_999n;
const ENG_KOP_BUTUN = 5;
const ENG_KOP_KASR = 3;

// ——— Reading a line ———

/** A minus after a number subtracts; any other belongs to the number that follows it. */
function amalmi(qator: string, i: number): boolean {
  const belgi = qator[i];
  if (belgi === KOPAYTIR || belgi === BOL) return true;
  return belgi === AYIR && i > 0 && /[\d,%]/.test(qator[i - 1]!);
}

/** Where the number being typed begins: behind the last operator. */
function joriySonBoshi(qator: string): number {
  let i = qator.length - 1;
  while (i >= 0 && !amalmi(qator, i)) i--;
  return i + 1;
}

interface Had {
  amal: string | null;
  manfiy: boolean;
  matn: string;
  foiz: boolean;
}

function hadBolaklari(qator: string): Had[] {
  const yangi = (amal: string | null): Had => ({ amal, manfiy: false, matn: "", foiz: false });
  let had = yangi(null);
  const hadlar = [had];
  for (let i = 0; i < qator.length; i++) {
    const belgi = qator[i]!;
    if (amalmi(qator, i)) {
      had = yangi(belgi);
      hadlar.push(had);
    } else if (belgi === AYIR) had.manfiy = !had.manfiy;
    else if (belgi === FOIZ) had.foiz = true;
    else had.matn += belgi;
  }
  while (hadlar.at(-1)?.matn === "") hadlar.pop();
  return hadlar;
}

/** An exact value: products of a few weighings pass the range of numbers before a division brings them back. */
interface Kasr {
  surat: bigint;
  /** Above zero. */
  maxraj: bigint;
}

const butun = (n: number): Kasr => ({ surat: BigInt(n), maxraj: 1n });
const kopaytma = (a: Kasr, b: Kasr): Kasr => ({ surat: a.surat * b.surat, maxraj: a.maxraj * b.maxraj });
const yigindi = (a: Kasr, b: Kasr): Kasr => ({
  surat: a.surat * b.maxraj + b.surat * a.maxraj,
  maxraj: a.maxraj * b.maxraj,
});
const teskari = (a: Kasr): Kasr =>
  a.surat < 0n ? { surat: -a.maxraj, maxraj: -a.surat } : { surat: a.maxraj, maxraj: a.surat };
const yuzdan = (a: Kasr): Kasr => ({ surat: a.surat, maxraj: a.maxraj * 100n });

/** The number of a term in kilograms; null when there is none. */
function hadSoni({ matn, manfiy }: Had): Kasr | null {
  const toza = matn.endsWith(",") ? matn.slice(0, -1) : matn;
  if (toza === "") return null;
  let ming: number;
  try {
    ming = mingdanBir(toza);
  } catch {
    // a line can come from a text field
    return null;
  }
  return Number.isFinite(ming) ? { surat: BigInt(manfiy ? -ming : ming), maxraj: 1000n } : null;
}

/** The value of the terms; a message when it can't be had, null when a number is missing. */
function hisobla(hadlar: readonly Had[], asos: Kasr): Kasr | string | null {
  const asosli = asos.surat > 0n;
  let yopilgan = butun(0);
  // the open product, with the sign that it will be added with
  let ochiq = butun(0);
  for (const had of hadlar) {
    const son = hadSoni(had);
    if (son == null) return null;
    const qiymat = had.foiz ? yuzdan(son) : son;
    if (had.amal == null) ochiq = had.foiz && asosli ? kopaytma(qiymat, asos) : qiymat;
    else if (had.amal === KOPAYTIR) ochiq = kopaytma(ochiq, qiymat);
    else if (had.amal === BOL) {
      if (qiymat.surat === 0n) return HAD_XATO.nolgaBolish;
      ochiq = kopaytma(ochiq, teskari(qiymat));
    } else {
      yopilgan = yigindi(yopilgan, ochiq);
      const oldingilar = asosli ? yigindi(yopilgan, asos) : yopilgan;
      const ayriladi = had.foiz ? kopaytma(oldingilar, qiymat) : qiymat;
      ochiq = { surat: -ayriladi.surat, maxraj: ayriladi.maxraj };
    }
  }
  return yigindi(yopilgan, ochiq);
}

/** The value of a line; a leading or a subtracted percent is taken of the earlier weighings (`asosMing`) too. */
export function hadHisobla(qator: string, asosMing: number | null = null): HadQiymati {
  const rad = (xato: string | null): HadQiymati => ({ ming: null, xato });
  const hadlar = hadBolaklari(qator);
  if (hadlar.length === 0) return rad(null);
  const natija = hisobla(hadlar, { surat: BigInt(asosMing ?? 0), maxraj: 1000n });
  if (natija == null || typeof natija === "string") return rad(natija);
  const surat = natija.surat * 1000n;
  if (surat % natija.maxraj !== 0n) return rad(HAD_XATO.kasr);
  const ming = surat / natija.maxraj;
  if (ming <= 0n) {
    const ifodami = hadlar.length > 1 || hadlar[0]!.manfiy || hadlar[0]!.foiz;
    return rad(ifodami ? HAD_XATO.musbat : null);
  }
  return ming > ENG_KATTA_MING ? rad(HAD_XATO.katta) : { ming: Number(ming), xato: null };
}

export function joriyMing(qator: string, asosMing: number | null = null): number | null {
  return hadHisobla(qator, asosMing).ming;
}

// ——— Keys ———

const jamiMing = (tortishlar: readonly Tortish[]) => tortishlar.reduce((jami, t) => jami + t.ming, 0);

/** The very state when the line stays as it was: callers tell by this that the key did nothing. */
const qatorBilan = (h: KalkHolat, joriy: string): KalkHolat => (joriy === h.joriy ? h : { ...h, joriy });

/** The line without what awaits a number at its end. */
export const kalkQatorTozala = (qator: string): string => qator.replace(/[−×÷,]+$/, "");

const vergulsiz = (qator: string) => (qator.endsWith(",") ? qator.slice(0, -1) : qator);

function raqamQosh(h: KalkHolat, r: string): KalkHolat {
  const boshi = joriySonBoshi(h.joriy);
  const son = h.joriy.slice(boshi).replace(AYIR, "");
  if (!/^\d$/.test(r) || son.endsWith(FOIZ)) return h;
  if (son === "0") return qatorBilan(h, h.joriy.slice(0, -1) + r);
  const [butunQism = "", kasr] = son.split(",");
  const sigadi = kasr === undefined ? butunQism.length < ENG_KOP_BUTUN : kasr.length < ENG_KOP_KASR;
  return sigadi ? qatorBilan(h, h.joriy + r) : h;
}

function amalQosh(holat: KalkHolat, amal: string): KalkHolat {
  // an operator right after the plus key goes on with the last weighing
  const h = holat.joriy === "" ? oxirginiQaytar(holat) : holat;
  const boshi = joriySonBoshi(h.joriy);
  const son = h.joriy.slice(boshi);
  if (son !== "" && son !== AYIR) return qatorBilan(h, vergulsiz(h.joriy) + amal);
  return boshi === 0 ? h : qatorBilan(h, h.joriy.slice(0, boshi - 1) + amal);
}

function ishoraAlmashtir(h: KalkHolat): KalkHolat {
  const boshi = joriySonBoshi(h.joriy);
  const son = h.joriy.slice(boshi);
  return qatorBilan(h, h.joriy.slice(0, boshi) + (son.startsWith(AYIR) ? son.slice(1) : AYIR + son));
}

function tortishQosh(h: KalkHolat, vaqt: string): KalkHolat {
  if (h.tortishlar.length >= VAZN_TORTISH_MAX) return h;
  const ming = joriyMing(h.joriy, jamiMing(h.tortishlar));
  if (ming == null) return h;
  const ifoda = kalkQatorTozala(h.joriy).replace(/,(?=[−×÷%])/g, "");
  const tortish: Tortish = /[−×÷%]/.test(ifoda) ? { ming, vaqt, ifoda } : { ming, vaqt };
  return { tortishlar: [...h.tortishlar, tortish], joriy: "" };
}

/** A weighing as a line to go on with. */
export function tortishQatori({ ming, ifoda }: Tortish): string {
  return ifoda || kasrliMatn(ming, 3, { guruh: "" });
}

/** Puts the last weighing back into the empty line. */
function oxirginiQaytar(h: KalkHolat): KalkHolat {
  const oxirgi = h.tortishlar.at(-1);
  if (!oxirgi) return h;
  return { tortishlar: h.tortishlar.slice(0, -1), joriy: tortishQatori(oxirgi) };
}

/** One key. A key that changes nothing gives back the very state it was given. */
export function kalkReduktor(h: KalkHolat, amal: KalkAmali): KalkHolat {
  const { joriy } = h;
  const son = joriy.slice(joriySonBoshi(joriy));
  const sonsiz = son === "" || son === AYIR;
  switch (amal.tur) {
    case "raqam":
      return raqamQosh(h, amal.r);
    case "vergul":
      return /[,%]/.test(son) ? h : qatorBilan(h, `${joriy}${sonsiz ? "0," : ","}`);
    case "ayir":
      return amalQosh(h, AYIR);
    case "kopaytir":
      return amalQosh(h, KOPAYTIR);
    case "bol":
      return amalQosh(h, BOL);
    case "foizla":
      return sonsiz || son.endsWith(FOIZ) ? h : qatorBilan(h, vergulsiz(joriy) + FOIZ);
    case "ishora":
      return ishoraAlmashtir(h);
    case "qosh":
      return tortishQosh(h, amal.vaqt);
    case "ochir":
      return joriy === "" ? oxirginiQaytar(h) : qatorBilan(h, joriy.slice(0, -1));
    case "tozala":
      return amal.hammasi && h.tortishlar.length > 0 ? KALK_BOSH : qatorBilan(h, "");
  }
}

/** The weighings to store when the calculator is confirmed. */
export function kalkTasdiqla(h: KalkHolat, vaqt: string): readonly Tortish[] {
  return tortishQosh(h, vaqt).tortishlar;
}

// ——— Texts ———

/** The line with blanks around its operators; signs stay with their number. */
export function kalkQatorMatni(qator: string): string {
  let matn = "";
  for (let i = 0; i < qator.length; i++) matn += amalmi(qator, i) ? ` ${qator[i]} ` : qator[i];
  return matn.trimEnd();
}

/** A thousand weighings are shown again at each key, and only the last of them is new. */
const hadMatnlari = new WeakMap<Tortish, string>();

export function tortishHadi(tortish: Tortish): string {
  let matn = hadMatnlari.get(tortish);
  if (matn === undefined) {
    matn = tortish.ifoda ? kalkQatorMatni(tortish.ifoda) : vaznKgMatn(tortish.ming);
    hadMatnlari.set(tortish, matn);
  }
  return matn;
}

export interface KalkKorinishi {
  /** The whole sum; it ends in a plus while the next weighing is awaited. */
  readonly ifoda: string;
  jamiMing: number;
  jamiMatn: string;
  soni: number;
  tasdiqOchiq: boolean;
  xato: string | null;
}

export function kalkKorinishi({ tortishlar, joriy }: KalkHolat): KalkKorinishi {
  const yopilganMing = jamiMing(tortishlar);
  const { ming, xato } = hadHisobla(joriy, yopilganMing);
  // a full calculator can't take the line in: the total is what confirming stores
  const qoshiladi = tortishlar.length < VAZN_TORTISH_MAX ? ming : null;
  const jami = yopilganMing + (qoshiladi ?? 0);
  const soni = tortishlar.length + (qoshiladi == null ? 0 : 1);
  return {
    // built only for whom it is shown to: it can be a thousand terms long
    get ifoda() {
      return [...tortishlar.map(tortishHadi), kalkQatorMatni(joriy)].join(" + ").trimEnd();
    },
    jamiMing: jami,
    jamiMatn: vaznKgMatn(jami),
    soni,
    tasdiqOchiq: soni > 0 && xato == null,
    xato,
  };
}

export function kalkIzohi(tortishlar: readonly Tortish[]): string {
  return tortishlarIzohi(tortishlar.map((t) => t.ming));
}
