/*
 * Splits the head-count events of a batch in two: valid arrivals are added up into one number, and
 * the rest are listed with the newest day first.
 */
import type { PartiyaTarixi } from "@/data/batches/javoblar";
import { BOSH_HODISA_QISQA_NOMI } from "@/domain/core/boshHodisa";
import { type Hodisa, hodisalar } from "../ledger";
import type { Partiya, Xojalik } from "../turlar";

/** The heads of a batch event by event, the void ones too. */
export function partiyaTarixi(x: Xojalik, p: Partiya): PartiyaTarixi {
  const hammasi = hodisalar(x, p.id, "BOSH", { bekorBilan: true });
  // A void arrival fails this test, so it goes to the list instead of the sum.
  const keldimi = (h: Hodisa<"BOSH">) => h.turi === "KELDI" && !h.bekor;
  // The sort is stable, so reversing first puts the later entry of a day on top. A void event
  // counts 0 heads and keeps its former number in `bekorOldingi`.
  return {
    kod: p.kod,
    keldi: hammasi.filter(keldimi).reduce((s, h) => s + h.bosh, 0),
    boshlanganSana: p.kelganSana,
    hodisalar: hammasi
      .filter((h) => !keldimi(h))
      .reverse()
      .sort((a, b) => b.sana.localeCompare(a.sana))
      .map(({ id, turi, sana, izoh, bosh, bekor }) => ({
        id,
        turi,
        nom: BOSH_HODISA_QISQA_NOMI[turi],
        sana,
        izoh,
        bosh: bekor ? 0 : bosh,
        bekor,
        bekorOldingi: bekor ? bosh : null,
      })),
  };
}
