import { expect, test } from "vitest";
import type { PodalarJavobi, PodalarQatori } from "./javoblar";
import {
  boshlangichYonalish,
  partiyaSanoqMatni,
  podaIkonkasi,
  podalarYoli,
  xojalikBoshmi,
  xonaBolimlari,
} from "./podalar";

const qator = (id: string) => ({ id }) as PodalarQatori;
const javob = (qolgani: Partial<PodalarJavobi>): PodalarJavobi => ({
  birliklar: [],
  boshXonalar: [],
  inkubatorlar: [],
  ...qolgani,
});

test("the list opens on what the farm has", () => {
  expect(boshlangichYonalish({ BROYLER: 0, TUXUMCHI: 2 }, "BROYLER")).toBe("TUXUMCHI");
  expect(boshlangichYonalish({ ONA_PODA: 1 }, "BROYLER")).toBe("ONA_PODA");
  expect(boshlangichYonalish({ BROYLER: 1, TUXUMCHI: 2 }, "BROYLER")).toBe("BROYLER");
  expect(xojalikBoshmi(javob({ turSonlari: { BROYLER: 0 } }), "TUXUMCHI")).toBe(true);
  expect(xojalikBoshmi(javob({ turSonlari: { TUXUMCHI: 1 } }), "BROYLER")).toBe(false);
  expect(xojalikBoshmi(javob({}), "TUXUMCHI")).toBe(false);
});

test("houses without a unit of the answer are left out", () => {
  const xona = (roomId: string | null, ...qatorIdlar: string[]) => ({
    roomId,
    nom: "Xona",
    qatorIdlar,
    tirikBosh: null,
    tirikBoshYashirin: false,
  });
  const birliklar = [qator("a"), qator("b")];
  const bolimlar = xonaBolimlari(
    javob({ birliklar, xonaGuruhlari: [xona("1", "b", "yoq"), xona("2", "yoq"), xona(null, "a")] }),
  );
  expect(bolimlar.map(({ kalit, qatorlar }) => [kalit, qatorlar.map(({ id }) => id)])).toEqual([
    ["1", ["b"]],
    ["xonasiz", ["a"]],
  ]);
});

test("counts, pictures and the path", () => {
  expect([partiyaSanoqMatni(3, 5), partiyaSanoqMatni(3, 3), partiyaSanoqMatni(null, 2)]).toEqual([
    "3 faol · 5 ochiq",
    "3 faol",
    "2 ochiq",
  ]);
  expect([11, 12, null].map((yoshKun) => podaIkonkasi({ turi: "BROYLER", yoshKun }))).toEqual([
    "revavez.chick.hero",
    "revavez.grower.hero",
    "revavez.grower.hero",
  ]);
  expect(podalarYoli("BROYLER", "3-xona & b", true)).toBe(
    "/podalar?yonalish=BROYLER&qidiruv=3-xona+%26+b&holat=YOPILGAN",
  );
});
