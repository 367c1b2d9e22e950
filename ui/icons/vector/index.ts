/*
 * Merges the drawing tables by icon id; for a repeated id the later table wins.
 */
import type { SvgId } from "../ikonkalar";
import { FERMALAR } from "./fermalar";
import { ISHLAR } from "./ishlar";
import { TABLAR } from "./tablar";
import { TOIFALAR } from "./toifalar";

export const VEKTOR: Record<SvgId, string> = { ...TABLAR, ...FERMALAR, ...ISHLAR, ...TOIFALAR };
