import { expect, test } from "vitest";
import { avtoChip, avtoJoy, avtoQismlar, buyurtmaKg, yemBuyurtmaMarshrut } from "./avto";
import type { VazifaYozuvi } from "./javoblar";
import {
  kechikkanChip,
  kimMatni,
  menikimi,
  partiyaVariantlari,
  qatorQismlari,
  qongiroqSoni,
  royxatGuruhlari,
} from "./royxat";
import {
  eslatmaVazifaga,
  formaXatosi,
  kunSarlavhasi,
  type VazifaFormasi,
  vazifaKuni,
  vazifaTanasi,
} from "./vazifa";

const BUGUN = "2026-03-05";
const vazifa = (id: string, muddat: string, ozgarish: Partial<VazifaYozuvi> = {}): VazifaYozuvi => ({
  id,
  nom: id,
  muddat,
  eslatmaVaqti: null,
  eslatmaDaqiqa: null,
  holat: "OCHIQ",
  partiya: null,
  jojaKuni: null,
  masul: null,
  ...ozgarish,
});
const partiya = { id: "b1", kod: "B-1", kelganSana: "2026-03-01", jojaYoshiKun: 1 };
const forma: VazifaFormasi = {
  nom: " Emlash ",
  partiya: null,
  jojaKuni: null,
  sana: BUGUN,
  soat: "08:00",
  eslatma: "1440",
  masulUserId: null,
  takror: "",
  izoh: " ",
};

test("days are Tashkent's", () => {
  expect([vazifaKuni("2026-03-05T20:00:00Z"), vazifaKuni("x")]).toEqual(["2026-03-06", null]);
  expect(["2026-03-04", BUGUN, "2026-03-06", "2026-12-07"].map((kun) => kunSarlavhasi(kun, BUGUN))).toEqual([
    "4-mar, chorshanba",
    "Bugun",
    "Ertaga",
    "7-dek, dushanba",
  ]);
});

test.each([
  [{ nom: " " }, null, "nom"],
  [{ soat: "24:00" }, null, "soat"],
  [{ soat: "7:30" }, null, "soat"],
  [{ sana: "2026-02-30" }, null, "sana"],
  [{ sana: "2026-03-04" }, null, "Bu kun o'tib ketgan"],
  [{}, "08:00", "Vaqt o'tib ketgan"],
  [{}, "07:59", null],
  [{ partiya, sana: "2026-03-05" }, null, null],
  [
    { partiya: { ...partiya, kelganSana: "2026-03-09" }, sana: "2026-03-08" },
    null,
    "Sana B-1 kelishidan oldin",
  ],
  [{ partiya, jojaKuni: 0 }, null, "B-1 1-kunlik keldi"],
  [{ partiya, jojaKuni: 2 }, null, "Bu kun o'tib ketgan"],
  [{ partiya, jojaKuni: 5, sana: "x" }, "09:00", null],
])("the form %j at %s: %s", (ozgarish, hozir, xato) =>
  expect(formaXatosi({ ...forma, ...ozgarish }, BUGUN, hozir)).toBe(xato),
);

test("the body of a new task", () => {
  expect(vazifaTanasi(forma, BUGUN)).toEqual({
    sana: BUGUN,
    nom: "Emlash",
    muddatSoat: "08:00",
    takror: "YOQ",
    muddatSana: BUGUN,
    eslatmaDaqiqa: 1440,
  });
  expect(
    vazifaTanasi({ ...forma, partiya, jojaKuni: 7, eslatma: "yoq", masulUserId: "u", izoh: "a " }, BUGUN),
  ).toMatchObject({
    broilerBatchId: "b1",
    jojaKuni: 7,
    eslatmaDaqiqa: null,
    masulUserId: "u",
    izoh: "a",
  });
});

test("whose a task is", () => {
  const nomli = vazifa("a", "", { masul: "Ali" });
  const menga = { ...nomli, masulId: "u" };
  expect([
    menikimi(vazifa("a", ""), null),
    menikimi(nomli, "u"),
    menikimi(menga, "u"),
    menikimi(menga, null),
  ]).toEqual([true, false, true, false]);
  expect([
    kimMatni(nomli, "u"),
    kimMatni(menga, "u"),
    kimMatni(menga, null),
    kimMatni(vazifa("a", ""), "u"),
  ]).toEqual(["Ali", "Men", "Ali", "Hammaga"]);
  expect(eslatmaVazifaga(nomli).masulId).toBe("__nomalum__");
  expect(
    qatorQismlari({ ...menga, partiya, xona: "3-xona", jojaKuni: 5 }, "u", {
      xona: true,
      kun: true,
      soat: true,
      kim: "har",
    }),
  ).toEqual([
    { matn: "B-1", tur: "kod" },
    { matn: "3-xona", tur: "oddiy" },
    { matn: "5-kun", tur: "oddiy" },
    { matn: "Men", tur: "men" },
  ]);
});

test("the list: overdue, then days with what is open before what is done", () => {
  const bajarildi = { holat: "BAJARILDI" };
  const royxat = [
    vazifa("bugun2", "2026-03-05T09:00:00Z", { jojaKuni: 12 }),
    vazifa("bugunBajarildi", "2026-03-05T01:00:00Z", { ...bajarildi, jojaKuni: 12 }),
    vazifa("kecha", "2026-03-04T09:00:00Z"),
    vazifa("eski", "2026-03-02T09:00:00Z"),
    vazifa("kechaBajarildi", "2026-03-04T09:00:00Z", bajarildi),
    vazifa("bekor", "2026-03-09T09:00:00Z", { holat: "BEKOR" }),
    vazifa("ertaga", "2026-03-05T20:00:00Z", { partiya }),
    vazifa("buzuq", "x"),
  ];
  const korinish = royxatGuruhlari(royxat, BUGUN, null).map((g) => [
    g.sarlavha,
    g.soni,
    g.vazifalar.map((v) => v.id).join(),
  ]);
  expect(korinish).toEqual([
    ["Kechikkan", 2, "eski,kecha"],
    ["Bugun · 12-kun", 1, "bugun2,bugunBajarildi"],
    ["Ertaga", null, "ertaga"],
  ]);
  expect(royxatGuruhlari(royxat, BUGUN, "b1")).toHaveLength(1);
  expect(royxat.slice(2, 4).map((v) => kechikkanChip(v, BUGUN))).toEqual(["Kecha", "2-mar"]);
  expect([qongiroqSoni(4, royxat, BUGUN, false, "u"), qongiroqSoni(4, royxat, BUGUN, true, "u")]).toEqual([
    7, 3,
  ]);
  expect(partiyaVariantlari(royxat).map((v) => v.matn)).toEqual(["Barcha partiyalar", "B-1"]);
});

test("automatic tasks", () => {
  expect(
    ["3-xona: yem kam — 2 kun", "Xonaga yem bering: 40 kg", `${"a".repeat(25)}: b`, " — x"].map(avtoQismlar),
  ).toEqual([
    { nom: "Yem kam", izoh: "3-xona" },
    { nom: "Xonaga yem bering: 40 kg", izoh: null },
    { nom: `A${"a".repeat(24)}: b`, izoh: null },
    { nom: "— x", izoh: null },
  ]);
  const birlik = { id: "b", turi: "BROYLER" as const, kod: "B-1", xona: "3-xona", izoh: null };
  expect(avtoJoy({ turi: "YEM_KAM", matn: "", birlikId: "b" }, "joy", [birlik], "Ferma")).toBe(
    "B-1 · 3-xona",
  );
  expect(avtoJoy({ turi: "YEM_KAM", matn: "" }, null, [birlik], "Ferma")).toBe("Ferma");
  expect([avtoChip("YEM_KAM", false), avtoChip("YEM_KAM"), avtoChip("toString")]).toEqual([
    "Ko'rish ›",
    "Buyurtma ›",
    null,
  ]);
  expect([12.01, 0, -1, Number.NaN, null].map(buyurtmaKg)).toEqual([13, null, null, null, null]);
  const yem = { templateKey: "feed.broyler.grow", kg: 13, birlikId: "b" };
  expect(yemBuyurtmaMarshrut(yem, true)).toEqual({
    nom: "yemXaridi",
    templateKey: yem.templateKey,
    bogBatchId: "b",
    kg: 13,
  });
  expect(yemBuyurtmaMarshrut(yem, false)).toEqual({ nom: "yemZaxirasi", batchId: "b" });
});
