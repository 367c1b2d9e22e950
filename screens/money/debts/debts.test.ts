/*
 * Pins down the texts and the request path that the debt pages share. The cases cover damaged
 * dates, the forms of the note under a debt, and the period used for payments.
 */
import { expect, test } from "vitest";
import { oyDavri } from "@/domain/trade/pulDavri";
import { kreditorIzohi, kunOyNomi, qarzIzohi, tolovlarYoli } from "./qarzMatnlari";

// The day is checked against 1 to 31 and not against the month, so 30 February keeps its name.
// Month 13 has a valid day and gets its dash from kunOyMatn.
test.each([
  ["2025-02-30", "30 fevral"],
  ["2025-13-01", "—"],
  ["2025-03-00", "—"],
  ["2025-03-05T08:00:00Z", "5 mart"],
  [null, "—"],
])("%j is %s", (sana, matn) => expect(kunOyNomi(sana)).toBe(matn));

test("the note under a debt", () => {
  const sana = "2025-01-09";
  expect([
    qarzIzohi("KECHIKDI", 12, "2025-03-01", { sanaKorsat: true }),
    qarzIzohi("KECHIKDI", null, "2025-03-01"),
    qarzIzohi("YAQIN", 3, "2025-04-12"),
    qarzIzohi("MUDDATSIZ", null, null, { sana }),
    kreditorIzohi("YAQIN", 3, "2025-04-12", true),
    kreditorIzohi("YAQIN", 3, "2025-04-12", false),
  ]).toEqual([
    { oddiy: "1 mart", urgu: "12 kun kechikkan" },
    { oddiy: null, urgu: "muddati oʻtgan" },
    { oddiy: "12 aprelgacha", urgu: null },
    { oddiy: "9 yanvar", urgu: null },
    { oddiy: "Keyingi toʻlov: 12 aprel", urgu: null },
    { oddiy: "12 aprel", urgu: null },
  ]);
});

// The second call has a batch period without an id or dates, so the month of the given day, March,
// is used and both paths are equal.
test("payments of a month; a batch that isn't chosen yet asks for this one", () => {
  const mart = "/pul/jurnal?hamkor=m%3Ax&dan=2025-03-01&gacha=2025-03-31&limit=50";
  expect(tolovlarYoli("m:x", oyDavri("2025-03"), "2025-04-02")).toBe(mart);
  expect(tolovlarYoli("m:x", { rejim: "partiya" } as never, "2025-03-02")).toBe(mart);
});
