/*
 * Gives an event of the batch's history its shown head count, state and symbol.
 */
import type { TarixHodisasi } from "@/data/batches/javoblar";
import { sonMatn } from "@/domain/core/son";

/** A voided event shows the heads that it had. */
export function tarixHodisaKorinishi(h: Pick<TarixHodisasi, "bosh" | "bekor" | "bekorOldingi">): {
  son: string;
  holat: "AMALDAGI" | "BEKOR";
} {
  return h.bekor
    ? { son: sonMatn(h.bekorOldingi), holat: "BEKOR" }
    : { son: sonMatn(h.bosh), holat: "AMALDAGI" };
}

/**
 * Transfers are matched by prefix, so several types can share one sign; an unknown type gets the
 * chicken.
 */
export function tarixBelgisi(turi: string): string {
  if (turi === "NOBUD") return "💀";
  if (turi.startsWith("KOCHIRILIB")) return "🔀";
  return turi === "TIRIK_SOTILDI" ? "🛒" : "🐔";
}
