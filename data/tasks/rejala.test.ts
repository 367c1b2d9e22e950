import { beforeEach, expect, test, vi } from "vitest";
import { bildirishnoma } from "@/platform/bildirishnoma";
import { bildirishnomaBos } from "@/platform/bildirishnoma.memory";
import { sirlar } from "@/platform/sirlar.memory";
import { qurilmaXotirasi } from "@/platform/xotira";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import { tashqiAmalDavomida } from "../lock/tashqiAmal";
import { avtoRejasi, ertalabkiVaqt, tinchOraliq } from "./avtoReja";
import { eslatmaJavoblariniTingla, eslatmaKechiktir, eslatmalarniTozala, ruxsatSorash } from "./bildirish";
import {
  type BildirishnomaAmali,
  begonaEslatmami,
  ESLATMA_KATEGORIYA,
  type EslatmaVazifa,
  eslatmaAmali,
  kechiktirishQosh,
  telefonRejasi,
} from "./eslatma";
import type { AvtoVazifa } from "./javoblar";
import { eslatmalarniRejala, type RejaSorovi } from "./rejala";

const SOAT = 3_600_000;
const kun = (matn: string) => Date.parse(matn);
const vazifa = (id: string, vaqt: number | null, ozgarish: Partial<EslatmaVazifa> = {}): EslatmaVazifa => ({
  id,
  nom: "Emlash",
  muddat: "2026-03-05T03:00:00Z",
  eslatmaVaqti: vaqt === null ? null : new Date(vaqt).toISOString(),
  holat: "OCHIQ",
  partiyaKod: "B-1",
  jojaKuni: 5,
  masulId: null,
  ...ozgarish,
});

test("task reminders of this phone", () => {
  const hozir = kun("2026-03-05T00:00:00Z");
  const vazifalar = [
    vazifa("b", hozir + 5),
    vazifa("a", hozir + 5, { nom: " " }),
    vazifa("hozir", hozir),
    vazifa("begona", hozir + 9, { masulId: "u2" }),
    vazifa("kechikkan", null, { holat: "KECHIKDI" }),
    vazifa("bajarilgan", hozir + 9, { holat: "BAJARILDI" }),
  ];
  const idlar = (surilgan = {}) =>
    telefonRejasi(vazifalar, "u1", hozir, surilgan, 300).map((b) => b.vazifaId);
  expect(idlar()).toEqual(["a", "b"]);
  expect(idlar(kechiktirishQosh({ a: hozir }, "kechikkan", hozir))).toEqual(["a", "b", "kechikkan"]);
  expect(telefonRejasi(vazifalar, null, hozir, {}, 300)[0]).toMatchObject({
    identifikator: "revavez-vazifa:a",
    sarlavha: "Vazifa",
    matn: "B-1 · 5-kun · 08:00",
  });
});

test("quiet hours and the morning", () => {
  const tinch = (tinchBoshi: string | null, tinchOxiri: string | null) =>
    tinchOraliq({ tinchBoshi, tinchOxiri });
  expect([tinch("23:00", "23:00"), tinch("23:00", null)].map((t) => t.boshi)).toEqual(["22:00", "22:00"]);
  // over midnight, in a zone that is not the farm's: 23:30 there
  const [band] = avtoRejasi([{ turi: "VAZN_OLCHASH", matn: "" }], kun("2026-03-05T14:30:00Z"), {}, 540);
  expect(band?.vaqtMs).toBe(kun("2026-03-05T22:00:00Z"));
  expect(
    [tinch("22:00", "07:00"), tinch("05:00", "09:00"), tinch("13:00", "15:00")].map(ertalabkiVaqt),
  ).toEqual(["07:00", "09:00", "07:00"]);
});

test.each([
  // local time in a zone 300 minutes east, the item, what is planned at which local time
  [
    "2026-03-05T06:00",
    { turi: "YEM_KAM", matn: "3-xona: yem", tugashSana: "2026-03-05", birlikId: "b" },
    ["2026-03-05T07:00 3-xona: Yem bugun tugaydi"],
  ],
  ["2026-03-05T10:00", { turi: "YEM_KAM", matn: "yem", tugashSana: "2026-03-05" }, []],
  ["2026-03-05T10:00", { turi: "YEM_KAM", matn: "yem", tugashSana: "2026-02-31" }, []],
  [
    "2026-03-04T10:00",
    { turi: "YEM_KEYINGI_KAM", matn: "yem", otishSana: "2026-03-06", templateKey: "feed.broyler.grow" },
    ["2026-03-05T07:00 Rost yemi ertaga kerak"],
  ],
  ["2026-03-05T23:30", { turi: "ISTEMOL_PASAYDI", matn: "" }, ["2026-03-06T07:00 Yem iste'moli pasaydi"]],
  ["2026-03-05T02:00", { turi: "VAZN_OLCHASH", matn: "Vazn" }, ["2026-03-05T07:00 Vazn"]],
  ["2026-03-05T10:00", { turi: "QAYD_YOZILMAGAN", matn: "Qayd" }, []],
] as [string, AvtoVazifa, string[]][])("automatic at %s: %j", (hozir, v, kutilgan) => {
  const reja = avtoRejasi([v, v], kun(`${hozir}:00Z`) - 5 * SOAT, {}, 300);
  expect(
    reja.map((b) => `${new Date(b.vaqtMs + 5 * SOAT).toISOString().slice(0, 16)} ${b.sarlavha}`),
  ).toEqual(kutilgan);
});

test("once a day means the first planned time", () => {
  const v = { turi: "VAZN_OLCHASH", matn: "" };
  const hozir = kun("2026-03-05T05:00:00Z");
  const [band] = avtoRejasi([v], hozir, {}, 300);
  const korsatilgan = { [band?.dedup as string]: band?.vaqtMs as number };
  expect(avtoRejasi([v], hozir + 2000, korsatilgan, 300)[0]?.vaqtMs).toBe(hozir + 5000);
  expect(avtoRejasi([v], hozir + 5000, korsatilgan, 300)).toEqual([]);
});

test.each([
  ["revavez-vaksina-1", "bajarildi", {}, null],
  [
    "revavez-vazifa:v1",
    "bajarildi",
    null,
    { tur: "bajarildi", vazifaId: "v1", userId: null, xojalikId: null },
  ],
  [
    "revavez-vazifa:v1",
    "odatiy",
    { userId: "u", xojalikId: "x" },
    { tur: "och", userId: "u", xojalikId: "x" },
  ],
  [
    "revavez-vazifa:avto:YEM_KAM:b:1",
    "odatiy",
    {},
    { tur: "avto", avto: "YEM_KAM", birlikId: null, userId: null, xojalikId: null },
  ],
  [
    "revavez-vazifa:avto:X",
    "odatiy",
    { avto: "A", kg: -1, templateKey: "t", birlikId: "b" },
    { tur: "avto", avto: "A", birlikId: "b", templateKey: "t", userId: null, xojalikId: null },
  ],
])("a tap on %s (%s)", (id, amal, yuk, kutilgan) => expect(eslatmaAmali(id, amal, yuk)).toEqual(kutilgan));

test.each([
  [{ userId: "u", xojalikId: "x" }, false],
  [{ userId: null, xojalikId: null }, false],
  [{ userId: "u", xojalikId: "y" }, true],
  [{ userId: "v", xojalikId: "x" }, true],
])("a reminder planned for %j is another's: %s", (amal, begona) =>
  expect(begonaEslatmami(amal, { userId: "u", xojalikId: "x" })).toBe(begona),
);

const rejalangan = () => [...qurilmaXotirasi.rejalangan.keys()].sort();
const sorov = (vazifalar: EslatmaVazifa[], ozgarish: Partial<RejaSorovi> = {}): RejaSorovi => ({
  vazifalar,
  userId: "u",
  xojalikId: "x",
  amalda: () => true,
  ...ozgarish,
});

beforeEach(() => fayllar.nolla());

test("a run replaces the reminders, keeps strangers, and one refused item costs no other", async () => {
  const hozir = qurilmaXotirasi.hozir;
  qurilmaXotirasi.rejalangan.set("revavez-vaksina-1", {} as never);
  await eslatmalarniRejala(sorov([vazifa("eski", hozir + 5)]));
  const asl = bildirishnoma.rejala;
  bildirishnoma.rejala = (b, vaqt) =>
    b.id.endsWith("rad") ? Promise.reject(new Error("rad")) : asl(b, vaqt);
  const yuborilmagan = vazifa("2", hozir + 7, { yuborilmagan: true });
  const vazifalar = [vazifa("1", hozir + 5), vazifa("rad", hozir + 6), yuborilmagan];
  expect(
    await eslatmalarniRejala(sorov(vazifalar)).finally(() => Object.assign(bildirishnoma, { rejala: asl })),
  ).toBe(2);
  expect(rejalangan()).toEqual(["revavez-vaksina-1", "revavez-vazifa:1", "revavez-vazifa:2"]);
  expect(qurilmaXotirasi.rejalangan.get("revavez-vazifa:1")).toMatchObject({
    yuk: { vazifaId: "1", userId: "u", xojalikId: "x" },
    toifa: ESLATMA_KATEGORIYA,
  });
  expect(qurilmaXotirasi.rejalangan.get("revavez-vazifa:2")).toMatchObject({ toifa: null });
  qurilmaXotirasi.bildirishnomaRuxsati = { berilgan: false, qaytaSorashMumkin: true, soralmagan: true };
  expect(await eslatmalarniRejala(sorov(vazifalar))).toBe(0);
  expect(rejalangan()).toEqual(["revavez-vaksina-1"]);
});

test("signing out clears the reminders for good, late runs and snoozes included", async () => {
  const hozir = qurilmaXotirasi.hozir;
  let kirgan = true;
  const reja = sorov([vazifa("1", hozir + SOAT)], { amalda: () => kirgan });
  const birinchi = eslatmalarniRejala(reja);
  const sekin = vi.spyOn(sirlar, "ol").mockImplementation(async () => {
    await soat.tin();
    return null;
  });
  const surish = eslatmaKechiktir("1");
  kirgan = false;
  const tozalash = eslatmalarniTozala();
  await Promise.all([birinchi, surish, tozalash, eslatmalarniRejala(reja)]).finally(() =>
    sekin.mockRestore(),
  );
  expect([rejalangan(), fayllar.sirlar.size]).toEqual([[], 0]);
  // nor does a late run take the next user's reminders away
  await eslatmalarniRejala(sorov([vazifa("2", hozir + SOAT)]));
  await eslatmalarniRejala(reja);
  expect(rejalangan()).toEqual(["revavez-vazifa:2"]);
});

test("one tap is handled once, also when it opened the app", async () => {
  const amallar: BildirishnomaAmali[] = [];
  const bos = (vaqt: number) =>
    bildirishnomaBos({ id: "revavez-vazifa:v", amal: "kechiktir", yuk: {}, vaqt });
  bos(1);
  const toxtat = eslatmaJavoblariniTingla((amal) => amallar.push(amal));
  bos(1);
  await soat.tin();
  bos(2);
  toxtat();
  bos(3);
  expect(amallar.map((a) => a.tur)).toEqual(["kechiktir", "kechiktir"]);
});

test("the system's question about notifications is no leave that locks the app", async () => {
  expect.assertions(2);
  const sora = vi.spyOn(bildirishnoma, "sora").mockImplementation(async () => {
    expect(tashqiAmalDavomida()).toBe(true);
    return qurilmaXotirasi.bildirishnomaRuxsati;
  });
  await ruxsatSorash().finally(() => sora.mockRestore());
  expect(tashqiAmalDavomida()).toBe(false);
});
