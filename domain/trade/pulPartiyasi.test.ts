/*
 * Vitest cases for tying money records to one batch or flock. They check how a sale's lines are
 * reduced to a single link, how a link is read back as one id, and how the period picker orders
 * and labels its options. Today's date is passed in as a literal, so no result depends on the
 * clock.
 */
import { expect, test } from "vitest";
import {
  PUL_IKKI_KALIT_XATOSI,
  pulIkkiKalitmi,
  pulPartiyagaTegishli,
  pulPartiyaKalitXatosi,
  pulPartiyalari,
  pulPartiyasi,
  pulSotuvPartiyasi,
} from "./pulPartiyasi";

test("a sale belongs to a batch only when all its lines do", () => {
  const p = (broilerBatchId: string | null, flockId: string | null = null) => ({ broilerBatchId, flockId });
  const aralash = { batchId: null, flockId: null, aralash: true };
  // A line without an owner beside an owned one makes the sale mixed, while a sale with no owner
  // at all, or no lines, is merely unlinked.
  expect(
    [[p("1"), p("1")], [p("1"), p(null)], [p("1"), p(null, "2")], [p(null)], []].map(pulSotuvPartiyasi),
  ).toEqual([
    { batchId: "1", flockId: null, aralash: false },
    aralash,
    aralash,
    { batchId: null, flockId: null, aralash: false },
    { batchId: null, flockId: null, aralash: false },
  ]);
});

test("links", () => {
  const ikkala = { batchId: "1", flockId: "2", aralash: false };
  // The mixed flag outranks the ids: even with both set, nothing is returned.
  expect([pulPartiyasi(ikkala), pulPartiyasi({ ...ikkala, aralash: true }), pulPartiyasi(null)]).toEqual([
    "1",
    null,
    null,
  ]);
  expect([
    pulIkkiKalitmi(ikkala),
    pulIkkiKalitmi({ ...ikkala, flockId: null }),
    pulIkkiKalitmi(null),
  ]).toEqual([true, false, false]);
  // An undefined link resolves to null, and a null id asks for exactly such records.
  expect(pulPartiyagaTegishli(undefined, null)).toBe(true);
  expect([pulPartiyaKalitXatosi("1", "2"), pulPartiyaKalitXatosi("1")]).toEqual([
    PUL_IKKI_KALIT_XATOSI,
    null,
  ]);
});

test("picker options", () => {
  const manba = (id: string, kod: string, tur: string, boshSana: string, oxirSana: string | null = null) => ({
    id,
    kod,
    tur,
    faol: oxirSana === null,
    boshSana,
    oxirSana,
  });
  // Code A-1 is shared by a batch and a flock, so those two options get a kind word and A-2
  // doesn't. The year is dropped only on 2026 dates.
  const tanlovlar = pulPartiyalari(
    [
      manba("1", "A-1", "BROYLER", "2025-01-05", "2025-02-14"),
      manba("2", "A-2", "BROYLER", "2025-11-20"),
      manba("3", "A-1", "PODA", "2026-01-02"),
    ],
    "2026-01-10",
  );
  expect(tanlovlar.map((t) => [t.id, t.izoh])).toEqual([
    ["3", "Poda · 02.01–10.01"],
    ["2", "20.11.2025–10.01"],
    ["1", "Partiya · 05.01.2025–14.02.2025"],
  ]);
});
