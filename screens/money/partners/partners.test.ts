/*
 * Checks the texts of a partner's row and of a payment without rendering anything. Each table
 * lists inputs beside the expected labels, covering hidden customers' money and both signs on both
 * sides.
 */
import { expect, test } from "vitest";
import type { HamkorQatori } from "@/data/money/hamkorJavoblari";
import { hamkorKorinishi } from "./hamkorQatori";
import { tolovKorinishi } from "./kartaMatnlari";

/**
 * Starts from a partner with every sum at zero, so a case names only what it changes.
 */
const hamkor = (h: Partial<HamkorQatori>) =>
  ({
    kind: "m",
    id: "1",
    nom: "A",
    turi: "IKKALASI",
    telefon: "901112233",
    engYaqinMuddat: null,
    olinadiTiyin: 0,
    beriladiTiyin: 0,
    avansOlinganTiyin: 0,
    avansBerilganTiyin: 0,
    ...h,
  }) as HamkorQatori;

// With customers hidden, the 5 to receive disappears and the 2 to pay moves up to the first place,
// leaving the second undefined.
test.each([
  [{ olinadiTiyin: 5, beriladiTiyin: 2 }, false, ["Olinadi", "Beriladi"], "Ikkalasi"],
  [{ olinadiTiyin: 5, beriladiTiyin: 2 }, true, ["Beriladi", undefined], "Ikkalasi"],
  [{ avansOlinganTiyin: 5 }, false, ["Avans", undefined], "Ikkalasi"],
  [{}, false, ["Teng", undefined], "Ikkalasi · +998 90 111 22 33"],
  // Hidden money is neither a sum nor a hint
  [{ olinadiTiyin: 5, avansOlinganTiyin: 5 }, true, [undefined, undefined], "Ikkalasi"],
  [
    { beriladiTiyin: 5, muddatiOtganBeriladiTiyin: 1, engYaqinMuddat: "2025-03-01", ochiqHujjatSoni: 2 },
    false,
    ["Beriladi", undefined],
    "Ikkalasi · muddati o'tgan · 2 ochiq hujjat",
  ],
])("%j, customers hidden: %j", (h, yashirin, yorliqlar, izoh) => {
  const k = hamkorKorinishi(hamkor(h), yashirin);
  expect([k.asosiy?.yorliq, k.ikkinchi?.yorliq]).toEqual(yorliqlar);
  // No-break spaces become plain ones, so the expected texts can be typed normally.
  expect(k.izoh.replace(/[\u00a0\u202f]/g, " ")).toBe(izoh);
});

test.each([
  ["m", 5, true, "To'lov"],
  ["m", -5, false, "Avans qaytarish"],
  ["t", 5, false, "Berildi"],
  ["t", -5, true, "Qaytim"],
] as const)("a payment of side %s, %d", (tomon, summaTiyin, kirim, yorliq) => {
  const t = tolovKorinishi({ id: "1", sana: "2025-03-05", summaTiyin, avans: false }, tomon);
  // The expected minus is the typographic sign, not a hyphen.
  expect([t.kirim, t.sarlavha, t.son[0]]).toEqual([kirim, `05.03.2025 · ${yorliq}`, kirim ? "+" : "−"]);
});
