import { sanaKalitMi } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import type { PulHisobi, PulHisobTuri } from "@/domain/trade/mablag";
import { formadagiTanlov } from "@/domain/trade/soyishFormasi";
import { vaqt } from "@/platform/vaqt";
import type { Kiritish } from "@/ui/theme/TextInput";
import { hisobIkonkaNomi } from "./hisobMatnlari";
import type { PulIkonkaTuri } from "./turlar";

export function hisobIkonka(turi: PulHisobTuri | null | undefined): PulIkonkaTuri {
  return !turi || turi === "NAQD" ? "wallet-outline" : { mci: hisobIkonkaNomi(turi) };
}

/** An account as an option of `PulTanlov`; `izoh` as a rule from `qoldiqIzohi`. */
export function hisobVariant(hisob: Pick<PulHisobi, "id" | "nom" | "turi">, izoh: string | null) {
  return { id: hisob.id, matn: hisob.nom, izoh, ikonka: hisobIkonkaNomi(hisob.turi) };
}

/** The account that a form uses: the chosen one, or the only one. One archived since is never replaced by another. */
export const formaHisobi = <H extends { id: string }>(
  hisoblar: readonly H[],
  tanlangan: string | null | undefined,
): H | null => formadagiTanlov(hisoblar, tanlangan ?? null);

export const sanaSozMatn = (sana: SanaKalit | null | undefined): string =>
  sanaKalitMi(sana) ? kunOyMatn(sana, true) : "—";

/** Puts the user back into the amount field. */
export function summagaFokus(maydon: Pick<Kiritish, "focus" | "blur" | "isFocused"> | null): void {
  if (maydon?.isFocused()) {
    // The keyboard may be gone all the same: only a new focus brings it up
    maydon.blur();
    vaqt.kadrdanKeyin(() => maydon.focus());
  } else maydon?.focus();
}
