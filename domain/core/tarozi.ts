import { yaxlitMing } from "./miqdor";
import { SARF_ENG_KOP } from "./son";
import { ifodaHisobla, tortishHisobla } from "./soyish";

/** Gross less tare, or the net weight read off at once. */
export type TaroziUsuli = "BRUTTO_TARA" | "SOF";
export type TaroziMaydoni = "brutto" | "tara" | "sof";

export interface TaroziHolati {
  usul: TaroziUsuli;
  /** As typed: numbers with commas, added up by "+". */
  matn: Readonly<Record<TaroziMaydoni, string>>;
  maydon: TaroziMaydoni;
  /** The next digit or comma begins the text anew. */
  almashtir: boolean;
  hisoblandi: boolean;
}

export const TAROZI_BOSH: TaroziHolati = {
  usul: "BRUTTO_TARA",
  matn: { brutto: "", tara: "", sof: "" },
  maydon: "brutto",
  almashtir: false,
  hisoblandi: false,
};

export const TAROZI_TUGMALARI = [
  ["7", "8", "9", "⌫"],
  ["4", "5", "6", "−"],
  ["1", "2", "3", "+"],
  ["C", "0", ",", "="],
] as const;
export type TaroziTugmasi = (typeof TAROZI_TUGMALARI)[number][number];

const VAZN_KATTA = "Vazn juda katta";

/** One key of the scale's keypad; the very same state when it changes nothing. */
export function taroziBos(h: TaroziHolati, tugma: TaroziTugmasi): TaroziHolati {
  const eski = h.matn[h.maydon];
  const yoz = (matn: string): TaroziHolati => ({
    ...h,
    matn: { ...h.matn, [h.maydon]: matn },
    almashtir: false,
    hisoblandi: false,
  });
  switch (tugma) {
    case "=":
      return { ...h, hisoblandi: true };
    case "C":
      return yoz("");
    case "⌫":
      return yoz(eski.slice(0, -1));
    case "−":
      return h.usul === "SOF" ? h : { ...h, maydon: "tara", almashtir: true };
    case "+":
      return eski === "" || /[+,]$/.test(eski) ? { ...h, almashtir: false } : yoz(`${eski}+`);
    case ",":
      if (h.almashtir) return yoz("0,");
      return eski.slice(eski.lastIndexOf("+") + 1).includes(",") ? h : yoz(`${eski},`);
    default:
      return yoz(h.almashtir ? tugma : eski + tugma);
  }
}

export const taroziUsulQoy = (h: TaroziHolati, usul: TaroziUsuli): TaroziHolati => ({
  ...h,
  usul,
  maydon: usul === "SOF" ? "sof" : "brutto",
  almashtir: true,
  hisoblandi: false,
});

/** After a weighing was added: the same crate, so the tare stays. */
export const taroziKeyingisi = (h: TaroziHolati): TaroziHolati => ({
  ...taroziUsulQoy(h, h.usul),
  matn: { ...h.matn, brutto: "", sof: "" },
});

export interface TaroziNatijasi {
  /** A text that doesn't read, said while it is typed. */
  ifodaXatosi: string | null;
  /** What is missing, said after "=". */
  vaznXatosi: string | null;
  sofMing: number | null;
  /** For the server. */
  tana:
    | { usul: "BRUTTO_TARA"; bruttoKg: number; taraKg: number; ifoda: string }
    | { usul: "SOF"; sofKg: number; ifoda: string }
    | null;
}

interface TortishQatori {
  usul: string;
  sofKg: number;
  versiya: number;
}

/** How many weighings of the list are like this one. A corrected row isn't: it is new there, but nobody added it. */
export const shundayTortishlar = (h: TaroziHolati, qatorlar: readonly TortishQatori[]): number => {
  const { sofMing } = taroziNatijasi(h);
  return qatorlar.filter((t) => t.usul === h.usul && yaxlitMing(t.sofKg) === sofMing && !(t.versiya > 1))
    .length;
};

/** Kilograms in one of the texts; null while it is empty. */
export function taroziMatnKg(matn: string): { kg: number | null; xato: string | null } {
  if (matn === "") return { kg: null, xato: null };
  const ifoda = ifodaHisobla(matn);
  if (!ifoda.ok) return { kg: null, xato: ifoda.xato };
  if (Math.abs(ifoda.ming) > SARF_ENG_KOP * 1000) return { kg: null, xato: VAZN_KATTA };
  return { kg: ifoda.ming / 1000, xato: null };
}

export function taroziNatijasi({ usul, matn }: TaroziHolati): TaroziNatijasi {
  const [brutto, tara, sof] = [matn.brutto, matn.tara, matn.sof].map(taroziMatnKg) as [
    ReturnType<typeof taroziMatnKg>,
    ReturnType<typeof taroziMatnKg>,
    ReturnType<typeof taroziMatnKg>,
  ];
  const sofmi = usul === "SOF";
  const ifodaXatosi = sofmi ? sof.xato : (brutto.xato ?? tara.xato);
  const vazn = tortishHisobla(usul, { sofKg: sof.kg, bruttoKg: brutto.kg, taraKg: tara.kg });
  const natija = { ifodaXatosi, vaznXatosi: vazn.xato, sofMing: vazn.sofMing };
  if (ifodaXatosi != null || vazn.xato != null) return { ...natija, tana: null };
  if (sofmi) return { ...natija, tana: { usul, sofKg: sof.kg!, ifoda: matn.sof } };
  const ifoda = `${matn.brutto}-${taraAyirmasi(matn.tara)}`;
  return { ...natija, tana: { usul, bruttoKg: brutto.kg!, taraKg: tara.kg!, ifoda } };
}

/** Each crate of a tare typed as "1+2" is taken off: read from left to right, "10-1-2" gives the net weight. */
export const taraAyirmasi = (tara: string): string => tara.replaceAll("+", "-");

/** An expression as people read it. */
export const ifodaMatni = (ifoda: string): string => ifoda.replace(/[-−]/g, " − ").replace(/\+/g, " + ");
