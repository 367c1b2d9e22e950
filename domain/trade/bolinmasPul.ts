import { UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import { pulMatn } from "@/domain/core/pul";

/** An amount without its unit, which never breaks across lines. */
export const bolinmasSumma = (tiyin: number | null | undefined): string =>
  pulMatn(tiyin, "").trim().replaceAll(" ", UZILMAS_BOSHLIQ);

/** The same with its unit, which may go to the next line. */
export const bolinmasPul = (tiyin: number | null | undefined): string =>
  tiyin == null ? "—" : `${bolinmasSumma(tiyin)} so'm`;
