import type { GlifNomi } from "@/ui/icons/glif";

/** Of farms among an employee's data. */
export const FERMA_IKONKA: GlifNomi = "home-variant-outline";
