/*
 * Checks the cost of a batch, the seal that freezes it, and the messages shown before a batch is
 * closed. The cost is the sum of five parts, and the tests insist that an unknown part is never
 * treated as zero. A seal made from the parts is then compared with live figures and checked for
 * inner consistency. The closing checks separate what blocks, such as an unknown feed price, from
 * what only warns.
 */
import { expect, test } from "vitest";
import {
  jojaNarxiKiritilmaganmi,
  partiyaMuhrHolati,
  partiyaMuhriXatosi,
  partiyaMuhriYasa,
  partiyaNatijasi,
  partiyaTannarxi,
  xaridTannarxXatoMatni,
  yakunlashOgohlantirishi,
  yakunlashTannarxXatosi,
} from "./tannarx";

/**
 * Each part fills its own decimal place, so the total 54_321 would show at once which part was
 * left out or counted twice.
 */
const manba = { jojaTiyin: 1, yemTiyin: 20, xizmatTiyin: 300, xaridTiyin: 4000, umumiyUlushTiyin: 50_000 };

test("an unknown part makes the cost unknown and allows no seal", () => {
  expect(partiyaTannarxi(manba)).toBe(54_321);
  for (const kalit of ["yemTiyin", "xaridTiyin", "umumiyUlushTiyin"] as const) {
    expect(partiyaTannarxi({ ...manba, [kalit]: null })).toBeNull();
    expect(partiyaMuhriYasa(1, { ...manba, [kalit]: null })).toBeNull();
  }
  expect(partiyaNatijasi(5, null, true)).toEqual({ foydaTiyin: null, dastlabki: false });
  expect(partiyaNatijasi(5, 8, false)).toEqual({ foydaTiyin: -3, dastlabki: true });
});

test("a seal notices money that moved between its parts", () => {
  const muhr = partiyaMuhriYasa(60_000, manba)!;
  const jonli = { sofSavdoTiyin: 60_000, manba, tannarxTiyin: 54_321, foydaTiyin: 5679 };
  // One tiyin moves from services to feed, so cost and profit stay the same. Only a comparison
  // part by part can notice it.
  const kochgan = { ...jonli, manba: { ...manba, yemTiyin: 21, xizmatTiyin: 299 } };
  expect(partiyaMuhrHolati(true, muhr, jonli)).toEqual({ holat: "MUHR", farq: false });
  expect(partiyaMuhrHolati(true, muhr, kochgan)).toEqual({ holat: "MUHR", farq: true });
  expect(partiyaMuhrHolati(true, null, kochgan)).toEqual({ holat: "MUHRSIZ_ESKI", farq: false });
  expect(partiyaMuhrHolati(false, muhr, kochgan)).toEqual({ holat: "OCHIQ", farq: false });
  expect(partiyaMuhriXatosi(muhr)).toBeNull();
  // Each case changes one field of a valid seal, breaking first the sum of the parts and then the
  // profit, 60_000 - 54_321 = 5679.
  expect(partiyaMuhriXatosi({ ...muhr, yemTiyin: 0 })).toBe("Muhr: tannarx qismlar yig'indisiga teng emas");
  expect(partiyaMuhriXatosi({ ...muhr, foydaTiyin: 0 })).toBe(
    "Muhr: foyda savdo \u2212 tannarx ga teng emas",
  );
});

const toliq = { umumiyUlushTiyin: 1, xaridTiyin: 1, yemTiyin: 1, jamiTiyin: 1 };
const qaytarish = "o'z qatoriga bog'lanmagan — xaridni tekshiring";
// When both the shared costs and the purchases are unknown, the shared costs are reported. The
// feed names passed to every case appear only in the feed message.
test.each([
  [toliq, null],
  // only the chick price is missing: that warns and doesn't stop
  [{ ...toliq, jamiTiyin: null, jojaNarxKiritilmagan: true }, null],
  [
    { ...toliq, jamiTiyin: null },
    "Yem narxi noma'lum — Start, Rost. Avval shu yem kirimining narxini kiriting",
  ],
  [{ ...toliq, xaridTiyin: null }, `Xaridlar tannarxi hisoblanmadi: Xariddagi qaytarish ${qaytarish}`],
  [
    { ...toliq, umumiyUlushTiyin: null, xaridTiyin: null },
    "Umumiy xarajat taqsimoti xatosi — sabab noma'lum. Avval tovuq hodisalarini tuzating",
  ],
])("closing %#", (kirim, xato) => expect(yakunlashTannarxXatosi(kirim, null, ["Start", "Rost"])).toBe(xato));

test("chicks without a price", () => {
  expect(xaridTannarxXatoMatni(" X-5 ")).toContain(": X-5 xaridida qaytarish o'z");
  expect(xaridTannarxXatoMatni("  ")).toContain(": Xariddagi qaytarish o'z");
  expect(yakunlashOgohlantirishi({ jojaNarxKiritilmagan: true })).toContain("«Jo'ja xaridini tuzatish»");
  // All of these conditions hold for a missing price; the checks below change one at a time, and
  // another source or a single chick purchase is enough to lift it.
  const kelish = { manbaTuri: "TAMINOTCHI", keldi: 100, kirimBahoTiyin: 0, jojaXaridSoni: 0 };
  expect(jojaNarxiKiritilmaganmi(kelish)).toBe(true);
  expect(jojaNarxiKiritilmaganmi({ ...kelish, manbaTuri: "OZ" })).toBe(false);
  expect(jojaNarxiKiritilmaganmi({ ...kelish, jojaXaridSoni: 1 })).toBe(false);
});
