import { vaqt } from "@/platform/vaqt";
import { TORTISH_ENG_UZOQ_MS, TORTISH_USHLASH_MS } from "./tortish";

const kut = (ms: number) => new Promise<void>((tugat) => void vaqt.taymer(tugat, ms));

/** Ends with the refresh, but neither before the shortest hold nor after the longest wait. Never fails. */
export async function tortishKutish(yangila: () => Promise<unknown>): Promise<void> {
  const yangilash = yangila().catch(() => {});
  await Promise.race([Promise.all([yangilash, kut(TORTISH_USHLASH_MS)]), kut(TORTISH_ENG_UZOQ_MS)]);
}
