/*
 * Merges the server's list of categories with a draft of the switches touched so far, and derives
 * from both the two groups on show, the list of changes and the body to send. The draft is never
 * mutated: a switch gives a new record or, where it is refused, the same one. Renaming stands
 * apart and works on the server's answer itself.
 */
import type { ToifaSozlamasi, ToifaSozlashJavobi, ToifaSozlashTanasi } from "./javoblar";

// Which expense categories a farm sees. Changes are collected before they are sent.

/** Whether a category is to be hidden, by its id; those not touched are missing. */
export type ToifaQoralamasi = Readonly<Record<string, boolean>>;

type Toifa = ToifaSozlamasi;

/**
 * Needs `??`: a drafted false has to win over a saved true.
 */
export const yashirinmi = (qoralama: ToifaQoralamasi, { id, yashirin }: Pick<Toifa, "id" | "yashirin">) =>
  qoralama[id] ?? yashirin;

/** What may not be hidden can still be shown again. */
export function almashtir(qoralama: ToifaQoralamasi, toifa: Toifa, korinsin: boolean): ToifaQoralamasi {
  return toifa.yashirishMumkin || korinsin ? { ...qoralama, [toifa.id]: !korinsin } : qoralama;
}

export const guruhlar = (toifalar: readonly Toifa[], qoralama: ToifaQoralamasi) => ({
  korinadi: toifalar.filter((t) => !yashirinmi(qoralama, t)),
  yashirin: toifalar.filter((t) => yashirinmi(qoralama, t)),
});

/**
 * Compares states instead of looking for the id in the draft, so a category hidden and then shown
 * again counts as unchanged.
 */
const ozgarganlar = (toifalar: readonly Toifa[], qoralama: ToifaQoralamasi) =>
  toifalar.filter((t) => yashirinmi(qoralama, t) !== t.yashirin);

export const ozgarishBormi = (toifalar: readonly Toifa[], qoralama: ToifaQoralamasi): boolean =>
  ozgarganlar(toifalar, qoralama).length > 0;

export const yangiYashirilganlar = (toifalar: readonly Toifa[], qoralama: ToifaQoralamasi): Toifa[] =>
  ozgarganlar(toifalar, qoralama).filter((t) => !t.yashirin);

/**
 * Only changed categories get here, so the opposite of the saved state is the drafted one.
 */
export const patchTanasi = (toifalar: readonly Toifa[], qoralama: ToifaQoralamasi): ToifaSozlashTanasi => ({
  toifalar: ozgarganlar(toifalar, qoralama).map(({ id, yashirin, tartib }) => ({
    id,
    yashirin: !yashirin,
    tartib,
  })),
});

/**
 * Locked only while shown, in step with what `almashtir` refuses.
 */
export const ulagichNofaol = ({ yashirishMumkin }: Toifa, yashirin: boolean): boolean =>
  !yashirishMumkin && !yashirin;

export function qatorIzohi({ yashirishMumkin, tizim, oziniki }: Toifa, yashirin: boolean): string | null {
  if (yashirishMumkin) return oziniki ? "O'zingiz qo'shgan · faqat yashiriladi" : null;
  if (yashirin) return tizim ? "Tizim toifasi · qayta oching" : "Qayta oching";
  return tizim ? "Tizim toifasi · doim ko'rinadi" : "Doim ko'rinadi";
}

export const tasdiqSarlavhasi = (soni: number): string => `${soni} ta toifa yashiriladi`;

/** Follows the word on the button that opens the settings. */
export const sozlashQoshimchasi = (yashirin: number | null | undefined): string =>
  yashirin ? ` · ${yashirin} yashirin` : "";

/**
 * The id may be of a category or of a sub-category; entries that don't hold it keep their
 * identity.
 */
export function nomQollash(
  javob: ToifaSozlashJavobi,
  { id, nom }: { id: string; nom: string },
): ToifaSozlashJavobi {
  const ustki = javob.toifalar.some((t) => t.id === id);
  const ota = ustki ? undefined : javob.toifalar.find((t) => t.quyi.some((q) => q.id === id));
  return {
    ...javob,
    toifalar: javob.toifalar.map((t) => {
      if (t.id === id) return { ...t, nom };
      return t === ota ? { ...t, quyi: t.quyi.map((q) => (q.id === id ? { ...q, nom } : q)) } : t;
    }),
  };
}
