import { AYIR, BOL, FOIZ, type KalkAmali, KOPAYTIR } from "@/domain/core/kalkulyator";
import type { GlifNomi } from "@/ui/icons/glif";

export interface KalkTugmasi {
  belgi: string;
  /** Spoken; the label when absent. */
  nom?: string;
  tur: "amal" | "funksiya" | "raqam";
  qizil?: boolean;
  /** Drawn in place of the label. */
  ikonka?: GlifNomi;
  amal: KalkAmali;
}

const raqam = (r: string): KalkTugmasi => ({ belgi: r, tur: "raqam", amal: { tur: "raqam", r } });
// the sheet adds the time of the press
const qosh: KalkAmali = { tur: "qosh", vaqt: "" };

export const KALK_TUGMALARI: readonly (readonly KalkTugmasi[])[] = [
  [
    {
      belgi: "⌫",
      nom: "O'chirish",
      tur: "funksiya",
      qizil: true,
      ikonka: "backspace-outline",
      amal: { tur: "ochir" },
    },
    { belgi: "C", nom: "Tozalash", tur: "funksiya", qizil: true, amal: { tur: "tozala" } },
    { belgi: FOIZ, nom: "Foiz", tur: "funksiya", ikonka: "percent", amal: { tur: "foizla" } },
    { belgi: BOL, nom: "Bo'lish", tur: "amal", ikonka: "division", amal: { tur: "bol" } },
  ],
  [
    ...["7", "8", "9"].map(raqam),
    { belgi: KOPAYTIR, nom: "Ko'paytirish", tur: "amal", ikonka: "close", amal: { tur: "kopaytir" } },
  ],
  [
    ...["4", "5", "6"].map(raqam),
    { belgi: AYIR, nom: "Ayirish", tur: "amal", ikonka: "minus", amal: { tur: "ayir" } },
  ],
  [...["1", "2", "3"].map(raqam), { belgi: "+", nom: "Qo'shish", tur: "amal", ikonka: "plus", amal: qosh }],
  [
    {
      belgi: "±",
      nom: "Ishorani o'zgartirish",
      tur: "raqam",
      ikonka: "plus-minus-variant",
      amal: { tur: "ishora" },
    },
    raqam("0"),
    { belgi: ",", nom: "Vergul", tur: "raqam", amal: { tur: "vergul" } },
    { belgi: "=", nom: "Tortishni qo'shish", tur: "amal", ikonka: "equal", amal: qosh },
  ],
];

export const TUGMA = 66;
export const TUGMA_ORALIQ = 10;

/** The keypad's height with keys of that size. */
export const klaviaturaBalandligi = (tugma: number) =>
  KALK_TUGMALARI.length * tugma + (KALK_TUGMALARI.length - 1) * TUGMA_ORALIQ;
