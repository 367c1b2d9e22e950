import { expect, test } from "vitest";
import { avtoAmali, avtoAmalMatni, avtoIkonka } from "./avtoAmal";

const hammasi = { xarid: true, xonaga: true };
const yoq = { xarid: false, xonaga: false };

test.each([
  ["YEM_KAM", hammasi, { nom: "yemXaridi", bogBatchId: "b" }, "Buyurtma ›"],
  ["YEM_KAM", yoq, { nom: "yemZaxirasi" }, "Ko'rish ›"],
  ["XONA_YEM_MINUS", yoq, { nom: "yemZaxirasi" }, "Berish ›"],
  ["YANGI", hammasi, { nom: "yemZaxirasi" }, "Ko'rish ›"],
])("%s with %j leads to %j", (turi, huquq, amal, chip) => {
  expect(avtoAmali({ turi, matn: "", birlikId: "b" }, huquq)).toEqual(amal);
  expect(avtoAmalMatni(turi, huquq)).toBe(chip);
});

test("a kind that this version doesn't know has no picture, and a record without its unit no page", () => {
  expect([avtoIkonka("YANGI"), avtoIkonka("constructor")]).toEqual([null, null]);
  expect(avtoAmali({ turi: "QAYD_YOZILMAGAN", matn: "" }, hammasi)).toBeNull();
});
