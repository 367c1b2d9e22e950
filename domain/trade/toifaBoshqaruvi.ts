/*
 * These functions decide which expense categories may be hidden, which can be picked, and how the
 * list is laid out for managing. They are pure: each gets the flat list and derives parents and
 * children from `parentId`. The hiding rules rest on template keys, never on names. The frequent
 * list and the management view both count uses and share one sort order.
 */
import { nomTaqqosla } from "@/domain/core/matn";
import { JOJA_TASHISH_KALITI, OYLIK_KALITI, XARID_TASHISH_KALITI } from "@/domain/core/shablonlar";

/** Templates whose categories the system itself books to. */
export const TIZIM_TOIFA_KALITLARI: readonly string[] = [
  JOJA_TASHISH_KALITI,
  XARID_TASHISH_KALITI,
  OYLIK_KALITI,
];
/**
 * Matched exactly, so sub-categories with a longer key aren't covered by this rule.
 */
export const YASHIRILMAS_TOIFA = "expense.other";
export const KOP_TOIFA_SONI = 6;
/** Use is counted over this many days of expenses. */
export const KOP_TOIFA_KUNLARI = 30;

export interface BoshqariladiganToifa {
  id: string;
  parentId: string | null;
  /** Null for the farm's own category. */
  templateKey: string | null;
  nom: string;
  ikonka: string | null;
  yashirin: boolean;
  tartib: number;
}
type Toifa = BoshqariladiganToifa;

const tizimKalitimi = (t: Toifa) => t.templateKey != null && TIZIM_TOIFA_KALITLARI.includes(t.templateKey);

/**
 * A parent counts as the system's when one of its direct children does, because hiding the parent
 * would take that child out of the picker too.
 */
export function tizimToifami(toifa: Toifa, hammasi: readonly Toifa[]): boolean {
  return tizimKalitimi(toifa) || hammasi.some((t) => t.parentId === toifa.id && tizimKalitimi(t));
}

/**
 * The dot in the prefix keeps the wage category itself out; that one is caught by the system key
 * check.
 */
export function oylikQuyisimi(toifa: Toifa): boolean {
  return toifa.templateKey?.startsWith(`${OYLIK_KALITI}.`) ?? false;
}

/**
 * The first rule that applies gives the text, from the most specific to the general one. Un-hiding
 * is always allowed, so a category that got hidden can be shown again.
 */
export function toifaYashirishXatosi(
  toifa: Toifa,
  hammasi: readonly Toifa[],
  yashirilsin: boolean,
): string | null {
  if (!yashirilsin) return null;
  if (toifa.templateKey === YASHIRILMAS_TOIFA) return "Boshqa toifasini yashirib bo'lmaydi";
  if (oylikQuyisimi(toifa)) return `«${toifa.nom}» — oylik toifasi, yashirib bo'lmaydi`;
  if (tizimToifami(toifa, hammasi)) return `«${toifa.nom}» — tizim toifasi, yashirib bo'lmaydi`;
  return null;
}

export function yashirishMumkin(toifa: Toifa, hammasi: readonly Toifa[]): boolean {
  return toifaYashirishXatosi(toifa, hammasi, true) == null;
}

/**
 * Hiding a parent hides its children without changing their own flags. A child whose parent isn't
 * in the list is not shown either.
 */
export function tanlagichdaKorinadimi(toifa: Toifa, hammasi: readonly Toifa[]): boolean {
  if (toifa.yashirin) return false;
  return toifa.parentId == null || hammasi.some((t) => t.id === toifa.parentId && !t.yashirin);
}

export function yashirinToifaSoni(hammasi: readonly Toifa[]): number {
  return hammasi.filter((t) => t.yashirin).length;
}

/** Uses per category; one entry of the list stands for one expense document. */
export function toifaChastotasi(ishlatilgan: readonly (string | null)[]): Map<string, number> {
  const soni = new Map<string, number>();
  for (const id of ishlatilgan) if (id != null) soni.set(id, (soni.get(id) ?? 0) + 1);
  return soni;
}

/**
 * Equal positions give 0, and then the name decides.
 */
const tartibBoyicha = (a: Toifa, b: Toifa) => a.tartib - b.tartib || nomTaqqosla(a.nom, b.nom);

/**
 * Gives the ids of sub-categories by use, at most `soni` of them. Unused ones fill the remaining
 * places in the farm's order, so a farm without expenses still gets a list.
 */
export function kopIshlatiladigan(
  hammasi: readonly Toifa[],
  ishlatilgan: readonly (string | null)[],
  soni = KOP_TOIFA_SONI,
): string[] {
  const chastota = toifaChastotasi(ishlatilgan);
  // Only top categories go in, so a top category, or one nested deeper than the second level,
  // finds no parent here and drops out.
  const yuqorilar = new Map(hammasi.filter((t) => t.parentId == null).map((t) => [t.id, t]));
  return hammasi
    .flatMap((toifa) => {
      const yuqori = toifa.parentId == null ? undefined : yuqorilar.get(toifa.parentId);
      const mos = yuqori && tanlagichdaKorinadimi(toifa, hammasi) && !tizimKalitimi(toifa);
      return mos ? [{ toifa, yuqori, marta: chastota.get(toifa.id) ?? 0 }] : [];
    })
    .sort((a, b) => b.marta - a.marta || a.yuqori.tartib - b.yuqori.tartib || tartibBoyicha(a.toifa, b.toifa))
    .slice(0, soni)
    .map((n) => n.toifa.id);
}

interface ToifaKorinishi extends Omit<Toifa, "parentId"> {
  tizim: boolean;
  yashirishMumkin: boolean;
}
export interface ToifaBoshqaruvi {
  toifalar: (ToifaKorinishi & {
    /** The farm's own, made from no template. */
    oziniki: boolean;
    quyi: (ToifaKorinishi & { soni30: number })[];
  })[];
  /**
   * Counts every flagged category in the whole list, top and sub alike.
   */
  yashirinSoni: number;
}

/**
 * Lays the flat list out in two levels. Hidden categories stay in, with their flag, so that they
 * can be shown again.
 */
export function toifaBoshqaruvi(
  hammasi: readonly Toifa[],
  ishlatilgan: readonly (string | null)[],
): ToifaBoshqaruvi {
  const chastota = toifaChastotasi(ishlatilgan);
  // `filter` makes a new array, so the sort leaves the caller's list as it was.
  const quyilari = (parentId: string | null) =>
    hammasi.filter((t) => t.parentId === parentId).sort(tartibBoyicha);
  const korinish = (toifa: Toifa): ToifaKorinishi => {
    const { id, templateKey, nom, ikonka, yashirin, tartib } = toifa;
    return {
      id,
      templateKey,
      nom,
      ikonka,
      yashirin,
      tartib,
      tizim: tizimToifami(toifa, hammasi),
      yashirishMumkin: yashirishMumkin(toifa, hammasi),
    };
  };
  return {
    toifalar: quyilari(null).map((yuqori) => ({
      ...korinish(yuqori),
      oziniki: yuqori.templateKey == null,
      quyi: quyilari(yuqori.id).map((t) => ({ ...korinish(t), soni30: chastota.get(t.id) ?? 0 })),
    })),
    yashirinSoni: yashirinToifaSoni(hammasi),
  };
}
