import { expect, test } from "vitest";
import type { HamkorKartasi, HamkorSverkasiJavobi } from "@/data/money/hamkorJavoblari";
import type {
  BoshlangichJavobi,
  PulAmallariJavobi,
  PulHarakatTafsiloti,
  PulJurnaliJavobi,
  PulOqimiJavobi,
  SverkaJavobi,
} from "@/data/money/javoblar";
import type { XodimKartaJavobi } from "@/data/money/xodimJavoblari";
import { kunQosh } from "@/domain/core/sana";
import { sinovServeri } from "@/testing/namunaSorovi";
import { yangiXojalik } from "./ferma";
import { bugun, yangiHolat } from "./holat";

const SOM = 100;
let lahza = Date.UTC(2026, 4, 20, 6);

/** A farm with one customer, one supplier, two accounts, and 1,000,000 soʻm in the first. */
async function ferma() {
  const holat = yangiHolat(() => lahza);
  const x = yangiXojalik({
    id: "oqtepa",
    nom: "Sinov",
    hudud: null,
    mijozlar: [{ id: "m", nom: "Mijoz", telefon: "+998901112233" }],
    taminotchilar: [{ id: "t", nom: "Zavod", telefon: null }],
  });
  holat.xojaliklar = [x];
  holat.foydalanuvchilar.find((f) => f.id === "jasur")!.ruxsatlar = ["pul.sverka"];
  holat.yozuvlar = [];
  x.hisoblar = ["kassa", "bank"].map((id) => ({
    id,
    nom: id,
    turi: id === "kassa" ? "NAQD" : "BANK",
    manfiyRuxsat: false,
    active: true,
    rekvizit: null,
  }));
  const server = sinovServeri(holat);
  // biome-ignore lint/suspicious/noExplicitAny: answers of many shapes
  const sorov = <T = any>(yol: string, tana?: object, kim?: string) => {
    lahza += 60_000;
    return server.sorov<T>(tana ? "POST" : "GET", yol, tana, { kim });
  };
  const sana = bugun(holat);
  await sorov("/pul/boshlangich/toplam", {
    sana,
    qatorlar: [{ hisobId: "kassa", summaTiyin: 1_000_000 * SOM }],
  });
  const qoldiqlar = async () =>
    (await sorov("/pul/hisoblar")).hisoblar.map((h: { qoldiqTiyin: number }) => h.qoldiqTiyin / SOM);
  return { holat, x, sana, sorov, qoldiqlar };
}

test("a payment over two debts is one line of the journal, and its void puts all back", async () => {
  const { sana, sorov, qoldiqlar } = await ferma();
  const qarz = { sana, kind: "m", hamkorId: "m", dalil: "daftar" };
  await sorov("/hamkor/boshlangich", { ...qarz, turi: "OLINADIGAN_QARZ", summaTiyin: 300 * SOM });
  await sorov("/hamkor/boshlangich", { ...qarz, turi: "OLINGAN_AVANS", summaTiyin: 50 * SOM });
  const tolov = { mijozId: "m", hujjatIdlar: [], sana, kassaId: "kassa", avansga: true, izoh: null };
  await sorov("/pul/tolov", { ...tolov, summaTiyin: 400 * SOM });
  const karta = () => sorov<HamkorKartasi>("/hamkor/m/m");
  expect((await karta()).mijoz).toMatchObject({ olinadiTiyin: 0, avansTiyin: 150 * SOM });

  const [qator] = (await sorov<PulJurnaliJavobi>("/pul/jurnal")).qatorlar;
  expect(qator).toMatchObject({ summaTiyin: 400 * SOM, kontragent: { id: "m" } });
  expect(qator!.harakatIdlar).toHaveLength(2);
  const akt = await sorov<HamkorSverkasiJavobi>("/hamkor/m/m/sverka");
  expect([akt.yakuniyQarzTiyin, akt.avansTiyin, akt.qatorlar.length]).toEqual([0, 150 * SOM, 4]);

  const { tafsilot } = await sorov<{ tafsilot: PulHarakatTafsiloti }>(`/pul/harakat/${qator!.id}/bekor`, {
    sabab: "xato",
  });
  expect(tafsilot).toMatchObject({ holat: "BEKOR", bekor: { sabab: "xato" }, bekorMumkin: { ok: false } });
  expect((await karta()).mijoz).toMatchObject({ olinadiTiyin: 300 * SOM, avansTiyin: 50 * SOM });
  expect(await qoldiqlar()).toEqual([1_000_000, 0]);
});

test("a payment whose advance has gone back can't be voided: the money would be given twice", async () => {
  const { sana, sorov, qoldiqlar } = await ferma();
  const pul = { sana, kassaId: "kassa", summaTiyin: 300 * SOM };
  await sorov("/pul/tolov", { ...pul, mijozId: "m", hujjatIdlar: [], avansga: true });
  const [tolov] = (await sorov<PulJurnaliJavobi>("/pul/jurnal")).qatorlar;
  await sorov("/mijoz/m/avans-qaytarish", pul);
  expect((await sorov(`/pul/harakat/${tolov!.id}/bekor`, { sabab: "xato" })).xato.kod).toBe(
    "BEKOR_MUMKIN_EMAS",
  );
  expect(await qoldiqlar()).toEqual([1_000_000, 0]);
});

test("what was paid for a sale that is cancelled since is the customer's advance, and goes back once", async () => {
  const { sana, sorov, qoldiqlar } = await ferma();
  const summaTiyin = 300 * SOM;
  const { id } = await sorov("/savdo", {
    sana,
    mijozId: "m",
    muddat: sana,
    qatorlar: [{ kirimsiz: true, qism: "GOSHT", soyilganBosh: null, miqdor: "1", narxTiyin: summaTiyin }],
  });
  const pul = { sana, kassaId: "kassa", summaTiyin };
  await sorov("/pul/tolov", { ...pul, mijozId: "m", hujjatIdlar: [id], avansga: false });
  const [tolov] = (await sorov<PulJurnaliJavobi>("/pul/jurnal")).qatorlar;
  const holati = await sorov(`/savdo/hujjat/${id}/bekor-holat`);
  expect(holati).toMatchObject({ pulQaytadiTiyin: 0, avansQoladiTiyin: summaTiyin });
  await sorov(`/savdo/hujjat/${id}/bekor`, { sabab: "xato" });
  const harakat = await sorov<PulHarakatTafsiloti>(`/pul/harakat/${tolov!.id}`);
  expect(harakat.bekorTasiri).toMatchObject({ mijozQarziTiyin: 0, mijozAvansiTiyin: -summaTiyin });

  await sorov("/mijoz/m/avans-qaytarish", pul);
  expect((await sorov(`/pul/harakat/${tolov!.id}/bekor`, { sabab: "xato" })).xato?.kod).toBe(
    "BEKOR_MUMKIN_EMAS",
  );
  expect(await qoldiqlar()).toEqual([1_000_000, 0]);
});

test("a commission leaves with the transfer, and an account gives no more than it holds", async () => {
  const { sana, sorov, qoldiqlar } = await ferma();
  const otkazma = { sana, manbaId: "kassa", manzilId: "bank", summaTiyin: 900_000 * SOM };
  const { xato } = await sorov("/pul/otkazma", { ...otkazma, komissiyaTiyin: 200_000 * SOM });
  expect(xato).toMatchObject({ kod: "MABLAG_YETARLI_EMAS", yetishmaydiTiyin: 100_000 * SOM });
  await sorov("/pul/otkazma", { ...otkazma, komissiyaTiyin: 1000 * SOM });
  expect(await qoldiqlar()).toEqual([99_000, 900_000]);
  const oqim = await sorov<PulOqimiJavobi>(`/pul/oqim?dan=${sana}&gacha=${sana}`);
  expect(oqim).toMatchObject({ invariantFarqTiyin: 0, yakuniyQoldiqTiyin: 999_000 * SOM });
});

test("an expense counts under its category and under the one above it, by their ids", async () => {
  const { x, sana, sorov } = await ferma();
  const toifa = x.toifalar.find((t) => t.templateKey === "expense.repair.parts")!;
  const summa = { jamiTiyin: 700 * SOM, tolanganTiyin: 700 * SOM, kassaId: "kassa" };
  await sorov("/xarajat", { sana, toifaId: toifa.id, bog: { turi: "UMUMIY" }, ...summa });
  const jami = async (toifaId: string | null) =>
    (await sorov(`/pul/chiqim-tarkibi?dan=${sana}&gacha=${sana}&toifaId=${toifaId}`)).jamiTiyin / SOM;
  expect([await jami(toifa.id), await jami(toifa.parentId), await jami("boshqa")]).toEqual([700, 700, 0]);
});

test("a count with a shortage waits for somebody else, then becomes an expense", async () => {
  const { x, sorov, qoldiqlar } = await ferma();
  const sverka = (kim?: string) => sorov<SverkaJavobi>("/pul/sverka?hisobId=kassa", undefined, kim);
  const { kutilganTiyin } = await sverka();
  const sanoq = { hisobId: "kassa", sanalganTiyin: 990_000 * SOM };
  expect((await sorov("/pul/sverka", { ...sanoq, kutilganTiyin: 1 })).xato.kod).toBe("QOLDIQ_OZGARDI");
  const { id } = await sorov("/pul/sverka", { ...sanoq, kutilganTiyin });
  const tasdiqla = (kim: string) => sorov(`/pul/sverka/${id}/tasdiq`, { qaror: "TASDIQ", izoh: null }, kim);
  expect(await qoldiqlar()).toEqual([1_000_000, 0]);
  expect((await tasdiqla("botir")).xato.kod).toBe("RUXSAT_YOQ");
  await tasdiqla("dilnoza");
  expect((await sverka()).oxirgi[0]).toMatchObject({ id, holat: "TASDIQLANDI", farqTiyin: -10_000 * SOM });
  expect(await qoldiqlar()).toEqual([990_000, 0]);
  expect(x.daftar.hujjatlar.filter((h) => h.turi === "XARAJAT")).toHaveLength(1);
});

test("who counts without seeing the balance learns nothing from the answer", async () => {
  const { sorov } = await ferma();
  const { versiya, kutilganTiyin } = await sorov<SverkaJavobi>("/pul/sverka", undefined, "jasur");
  expect(kutilganTiyin).toBeNull();
  await sorov("/pul/sverka", { hisobId: "kassa", versiya, sanalganTiyin: 1_000_000 * SOM }, "jasur");
  const { kutilmoqda } = await sorov<SverkaJavobi>("/pul/sverka", undefined, "jasur");
  expect(kutilmoqda).toMatchObject({ holat: "KUTILMOQDA", farqTiyin: null, tizimTiyin: null });
});

test("who may not see sums finds none in a transfer either, nor an account's balance around it", async () => {
  const { holat, sana, sorov } = await ferma();
  holat.foydalanuvchilar.find((f) => f.id === "dilnoza")!.qatorTaqiqlari = ["pul.korish:summalar"];
  const otkazma = { sana, manbaId: "kassa", manzilId: "bank", summaTiyin: 700 * SOM, komissiyaTiyin: SOM };
  const { id } = await sorov("/pul/otkazma", otkazma);
  expect(await sorov(`/pul/hujjat/${id}`)).toMatchObject({ summaTiyin: 700 * SOM, komissiyaTiyin: SOM });
  const yashirin = { summaTiyin: null, komissiyaTiyin: null };
  expect(await sorov(`/pul/hujjat/${id}`, undefined, "dilnoza")).toMatchObject(yashirin);
  const [qator] = (await sorov<PulJurnaliJavobi>("/pul/jurnal", undefined, "dilnoza")).qatorlar;
  const harakat = await sorov<PulHarakatTafsiloti>(`/pul/harakat/${qator!.id}`, undefined, "dilnoza");
  expect(harakat).toMatchObject({ summaTiyin: null, qoldiq: null, bekorTasiri: null });
  const { hisoblar } = await sorov<BoshlangichJavobi>("/pul/boshlangich", undefined, "dilnoza");
  expect(hisoblar.map((h) => h.summaTiyin)).toEqual([null, null]);
});

test("the history of money tells of accounts and rights, page by page", async () => {
  const { holat, sorov } = await ferma();
  await sorov("/pul/hisob", { nom: "Seyf", turi: "NAQD", valyuta: "UZS", masulUserId: "botir" });
  const xodim = holat.foydalanuvchilar.find((f) => f.id === "jasur")!;
  for (const kalit of ["pul.korish", "vazn.tahrir"])
    await sorov("/xodim/jasur/ruxsatlar", { ruxsatlar: [...xodim.ruxsatlar, kalit], farmIds: ["oqtepa"] });
  const sahifa = (kursor: string) => sorov<PulAmallariJavobi>(`/pul/amallar-tarixi?limit=2&kursor=${kursor}`);
  const [birinchi, ikkinchi] = [await sahifa("0"), await sahifa("2")];
  expect([...birinchi.qatorlar, ...ikkinchi.qatorlar].map((q) => `${q.sarlavha} | ${q.tafsil}`)).toEqual([
    `Pul ruxsatlari oʻzgartirildi: ${xodim.ism} | Qoldiqni koʻrish yoqildi`,
    "Pul hisobi ochildi: «Seyf» | null",
    "P-0001 | null",
  ]);
  expect([birinchi.kursor, ikkinchi.kursor]).toEqual(["2", null]);
});

test("the owner gets back what he has lent, and no more", async () => {
  const { sana, sorov, qoldiqlar } = await ferma();
  const qarz = { sana, egaUserId: "botir", hisobId: "kassa", turi: "QARZ", summaTiyin: 500 * SOM };
  expect((await sorov("/pul/ega/olish", qarz)).xato.kod).toBe("NOTOGRI");
  await sorov("/pul/ega/kiritish", qarz);
  const kecha = { ...qarz, sana: kunQosh(sana, -1) };
  expect((await sorov("/pul/ega/olish", kecha)).xato.kod).toBe("EGA_QARZ_SANA_OLDIN");
  await sorov("/pul/ega/olish", qarz);
  expect(await qoldiqlar()).toEqual([1_000_000, 0]);
});

test("a wage withholds the advances given before it and after it, and is paid once", async () => {
  const { x, sana, sorov } = await ferma();
  const davr = sana.slice(0, 7);
  const tolov = { hisobId: "kassa", sana, davr };
  const karta = () => sorov<XodimKartaJavobi>(`/pul/xodim/jasur?davr=${davr}`);
  await sorov("/pul/xodim/jasur/tolov", { ...tolov, turi: "AVANS", summaTiyin: 300 * SOM });
  const oylik = x.toifalar.find((t) => t.templateKey === "expense.salary.base")?.id;
  const haqqi = { toifaId: oylik, jamiTiyin: 1000 * SOM, xodimUserId: "jasur", bog: { turi: "UMUMIY" } };
  await sorov("/xarajat", { sana, davr, ...haqqi });
  expect((await karta()).xulosa).toMatchObject({ qollanganAvansTiyin: 300 * SOM, qoldiqTiyin: 700 * SOM });
  await sorov("/pul/xodim/jasur/tolov", { ...tolov, turi: "AVANS", summaTiyin: 200 * SOM });
  const haqi = { ...tolov, turi: "ISH_HAQI", summaTiyin: 500 * SOM };
  const { korinish } = await sorov("/pul/xodim/jasur/tolov", haqi);
  expect(korinish.xulosa).toMatchObject({ qoldiqTiyin: 0, ochiqAvansTiyin: 0 });
  expect((await sorov("/pul/xodim/jasur/tolov", haqi)).xato.xabar).toContain("ko'p");
});
