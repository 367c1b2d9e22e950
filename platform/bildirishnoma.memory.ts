/*
 * Keeps notifications in the shared `qurilmaXotirasi` instead of showing them. Scheduling, listing
 * and cancelling work on one map, while `bildirishnomaBos` plays the user's tap for both listeners
 * and `oxirgi`.
 */
import type { BildirishnomaJavobi, Bildirishnomalar } from "./turlar";
import { qurilmaXotirasi, tinglovchilar } from "./xotira";

const hodisa = tinglovchilar<BildirishnomaJavobi>();

export const bildirishnoma: Bildirishnomalar = {
  odatiyAmal: "odatiy",
  tayyorla: async () => {},
  ruxsat: async () => qurilmaXotirasi.bildirishnomaRuxsati,
  // Asking changes nothing: the answer is whatever permission the shared state holds.
  sora: async () => qurilmaXotirasi.bildirishnomaRuxsati,
  rejala: async (b, vaqt) => {
    // Keyed by id, so scheduling the same id again replaces the earlier entry.
    qurilmaXotirasi.rejalangan.set(b.id, { ...b, vaqt });
  },
  darhol: async (b) => {
    qurilmaXotirasi.korsatilgan.push(b);
  },
  idlar: async () => [...qurilmaXotirasi.rejalangan.keys()],
  bekor: async (id) => {
    qurilmaXotirasi.rejalangan.delete(id);
  },
  yop: async () => {},
  tingla: (ish) => hodisa.qosh(ish),
  oxirgi: async () => qurilmaXotirasi.bosilgan,
  oxirginiTozala: async () => {
    qurilmaXotirasi.bosilgan = null;
  },
  sozlama: async () => {},
};

/** The user presses a notification or one of its buttons. */
export function bildirishnomaBos(javob: BildirishnomaJavobi): void {
  // Stored before listeners run, so one that calls `oxirgi` finds this same tap.
  qurilmaXotirasi.bosilgan = javob;
  hodisa.ayt(javob);
}
