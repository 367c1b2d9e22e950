/*
 * Pins the exact texts and paths that the report helpers return for small hand-made inputs. The
 * cases cover the warning on a sealed batch, the line on what remains of a batch, a result line
 * with hidden or unknown sums, and the path and rights of an export. Amounts go in as tiyin and
 * come out as so'm, 100 to 1.
 */
import { expect, test } from "vitest";
import { type EksportTanlovi, eksportRuxsati, eksportYoli } from "./eksport";
import type { PartiyaHisoboti } from "./javoblar";
import { muhrOgohi, natijaQatoriMatni, qoldiqMatni } from "./matnlar";

test("a sealed batch that has changed says why, and what it would have earned", () => {
  const muhr = {
    holat: "MUHR" as const,
    farq: true,
    jonliFoydaTiyin: 500,
    umumiyFarq: true,
    xaridFarq: true,
  };
  const tannarx = { jojaNarxKiritilmagan: false } as PartiyaHisoboti["tannarx"];
  expect(muhrOgohi({ muhr, tannarx })).toMatch(
    /umumiy xarajat kiritildi; .*xaridlar qo'shildi\): hozirgi hisob — foyda 5 so'm\./,
  );
  // Without the chick price no profit can be right, whatever the server sends
  const narxsiz = { ...tannarx, jojaNarxKiritilmagan: true };
  // With neither cause set, a general sentence must stand in, and the 500 tiyin still present must
  // give way to noma'lum.
  const sababsiz = { ...muhr, umumiyFarq: false, xaridFarq: false };
  expect(muhrOgohi({ muhr: sababsiz, tannarx: narxsiz })).toMatch(
    /^Yopilgandan keyin hujjat o'zgargan: .*noma'lum/,
  );
  // farq alone decides: both cause flags are still true here, yet no warning comes.
  expect(muhrOgohi({ muhr: { ...muhr, farq: false }, tannarx })).toBeNull();
});

test.each([
  [{ qoldiqTekshirildi: true, qarzlarYopildi: true }, "Hujjatlar bo'yicha yopilgan"],
  [{ qarzlarYopildi: true, tirikBosh: 0, sotilmaganGoshtKg: 0 }, "Qoldiq tekshirilmagan"],
  [{ sotilmaganGoshtKg: 0.1 + 0.2, tirikBosh: 0 }, "0,3 kg go'sht sotilmagan · qarzlar yopilmagan"],
  [{ qoldiqTekshirildi: true }, "5 bosh tirik · 1,5 kg go'sht sotilmagan · qarzlar yopilmagan"],
])("what is left of a batch: %o", (q, matn) => {
  // A row overrides only what it names, so the first reads as closed despite 5 birds and 1,5 kg
  // left over from here. 0.1 + 0.2 is 0.30000000000000004 and must still print as 0,3.
  const asos = { tirikBosh: 5, sotilmaganGoshtKg: 1.5, qoldiqTekshirildi: false, qarzlarYopildi: false };
  expect(qoldiqMatni({ ...asos, ...q })).toBe(matn);
});

test("hidden money shows no amount, even if one came", () => {
  const p = {
    id: "b",
    kod: "B",
    holat: "",
    dastlabki: true,
    sofSavdoTiyin: 100,
    tannarxTiyin: null,
    foydaTiyin: null,
  };
  expect(natijaQatoriMatni({ ...p, pulYashirin: true })).toBe("Sof savdo · tannarx · foyda — ruxsat yo'q");
  expect(natijaQatoriMatni(p)).toBe("Sof savdo 1 so'm · tannarx noma'lum · foyda noma'lum");
});

test("an export asks for its own subject, and needs every right of its figures", () => {
  const t: EksportTanlovi = {
    turi: "PARTIYA",
    tafsilot: "JAMI",
    partiyaId: "b&1",
    podaId: null,
    davr: "2026-03",
    kesim: "APPARAT",
    hamkor: { kind: "m", id: "1", dan: "2026-03-01" },
  };
  // TUXUMCHILIK gives null because podaId is null; the & in the batch's id must be escaped, or it
  // would start a new parameter.
  expect(
    ["PARTIYA", "TUXUMCHILIK", "INKUBATOR", "SVERKA", null].map((turi) => eksportYoli({ ...t, turi })),
  ).toEqual([
    "/hisobot/eksport?turi=PARTIYA&tafsilot=JAMI&id=b%261",
    null,
    "/hisobot/eksport?turi=INKUBATOR&tafsilot=JAMI&davr=2026-03&kesim=APPARAT",
    "/hisobot/eksport?turi=SVERKA&tafsilot=JAMI&kind=m&id=1&dan=2026-03-01",
    null,
  ]);
  const yopiq = (qator: string) => (q: string) => q !== qator;
  expect(eksportRuxsati("SVERKA", () => true)).toBe(true);
  // Each right is refused alone while the others are granted, so dropping any one check fails
  // here, with q naming it.
  for (const q of [
    "pul.korish:hamkor-karta",
    "broyler.korish:hisobot",
    "hisobot.eksport:fayl",
    "pul.korish:summalar",
  ])
    expect(eksportRuxsati("SVERKA", yopiq(q)), q).toBe(false);
});
