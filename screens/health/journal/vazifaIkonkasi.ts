import type { IkonkaId } from "@/ui/icons/ikonkalar";

/** The first row that a task's name matches: cleaning the water lines is cleaning, not water. */
const VAZIFA_IKONKA_NAQSHLARI: readonly (readonly [RegExp, IkonkaId])[] = [
  [
    /vaksin|emla|gumboro|gamboro|nyukasl|newcastle|marek|bronxit|chechak|laringotraxeit|la ?sota|h120/,
    "health.syringe",
  ],
  [/tozala|dezinf|yuvi|ohak/, "expense.cleaning"],
  [/harorat|isit|temperatur/, "utility.temperature"],
  [/suv/, "water.drop"],
  [/yem/, "feed.bowl"],
  [/tortish|vazn|tarozi/, "weight.scale"],
];
const VAZIFA_IKONKA_NEYTRAL: IkonkaId = "record.clipboard";

export function vazifaIkonkasi(nom: string): IkonkaId {
  const kichik = nom.toLowerCase();
  return VAZIFA_IKONKA_NAQSHLARI.find(([naqsh]) => naqsh.test(kichik))?.[1] ?? VAZIFA_IKONKA_NEYTRAL;
}
