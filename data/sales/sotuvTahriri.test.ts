import { expect, test } from "vitest";
import { kalkJurnalTekshir } from "@/domain/trade/kalkJurnal";
import type { SavdoManbasi } from "@/domain/trade/savdoManbasi";
import type { XojalikBirligi } from "../today/javoblar";
import type { MijozHujjati, SavdoHujjati, SavdoHujjatQatori } from "./javoblar";
import { varaqPartiyasi } from "./savdoPartiyasi";
import { savdoVaraqlarTikla } from "./sheets/varaqOqish";
import { savdoVaraqlarBosh } from "./sheets/varaqToplami";
import { tahrirBelgisi } from "./sotuvTahriri";
import { sotuvTahrirVaraqi, tahrirQatorlari } from "./tahrirVaragi";
import { hujjatQalamlari, kgTahrirKorinishi, narxTahrirKorinishi } from "./tezTahrir";

const SOM = 100;
const qator: SavdoHujjatQatori = {
  id: "s-1",
  turi: "TIRIK",
  nom: "Tirik tovuq",
  qism: null,
  miqdor: 10,
  qaytarilganMiqdor: 0,
  bosh: 10,
  vaznKg: 20,
  narxTiyin: 5_000 * SOM,
  narxBirligi: "KG",
  summaTiyin: 100_000 * SOM,
  chegirmaTiyin: 0,
  chegirmaFoiz: null,
  foizChegirmaTiyin: 0,
  broilerBatchId: "b23",
  flockId: null,
  jins: null,
  lotId: null,
  productId: null,
  soyish: null,
};
const sotuv: SavdoHujjati = {
  id: "s",
  raqam: "S-0001",
  sana: "2026-03-05",
  mijoz: { id: "m", ism: "Aziz" },
  broilerBatchId: "b23",
  jamiTiyin: 100_000 * SOM,
  tolanganTiyin: 100_000 * SOM,
  qarzTiyin: 0,
  chegirmaTiyin: 0,
  qaytarilganTiyin: 0,
  muddat: null,
  holat: "Tasdiqlangan",
  izoh: null,
  tolovKassaId: "kassa",
  bekor: null,
  kalkTarix: null,
  qatorlar: [qator],
  qaytarishlar: [],
};
const tirik: SavdoManbasi = {
  id: "TIRIK:b23",
  turi: "TIRIK",
  nom: "B-23",
  boshMing: 10_000,
  izoh: "bosh",
  broilerBatchId: "b23",
};
const kirish = (x: SavdoHujjati, ozgarish = {}) => ({
  x,
  manbalar: [tirik],
  qatorId: "s-1",
  sabab: "Narx xato",
  muddat: null,
  ortiqchaUsul: null,
  qaytarishKassaId: null,
  ...ozgarish,
});

test("a lower price leaves money over: the customer's advance, or back where it came from", () => {
  const arzon = (x: SavdoHujjati, k = {}) => narxTahrirKorinishi({ ...kirish(x, k), narxMatn: "4 000" });
  const mijozli = arzon(sotuv);
  expect(mijozli.ortiqcha).toMatchObject({ summaTiyin: 20_000 * SOM, usul: "AVANS" });
  expect(mijozli.tana).toMatchObject({
    mijozId: "m",
    broilerBatchId: "b23",
    kutilganJamiTiyin: 80_000 * SOM,
    tolanganTiyin: 100_000 * SOM,
    ortiqcha: { usul: "AVANS" },
    qatorlar: [{ kalit: "s-1", bosh: "10", vaznKg: "20", narxTiyin: 4_000 * SOM }],
  });
  const naqd = { ...sotuv, mijoz: null };
  expect(arzon(naqd, { ortiqchaUsul: "AVANS" }).tana?.ortiqcha).toEqual({
    usul: "QAYTARISH",
    qaytarishKassaId: "kassa",
  });
  expect(arzon({ ...naqd, tolovKassaId: null })).toMatchObject({
    xato: "Qaytarish hisobini tanlang",
    tana: null,
  });
});

test("a higher price leaves a debt: someone must owe it, until some day", () => {
  const qimmat = (x: SavdoHujjati, k = {}) => narxTahrirKorinishi({ ...kirish(x, k), narxMatn: "6000" });
  expect(qimmat(sotuv)).toMatchObject({ muddatKerak: true, tosiq: { tur: "muddat" }, tana: null });
  expect(qimmat(sotuv, { muddat: "2026-04-01" }).tana).toMatchObject({ muddat: "2026-04-01" });
  expect(qimmat({ ...sotuv, mijoz: null })).toMatchObject({ tosiq: { tur: "mijoz-qarz" }, tana: null });
});

test.each([
  ["", { ozgardi: false, xato: null }],
  ["5000", { ozgardi: false, xato: null }],
  ["0", { xato: "Narx noto'g'ri" }],
  ["999999999999999", { xato: "Narx noto'g'ri" }],
])("price typed as %j sends nothing", (narxMatn, kutilgan) => {
  expect(narxTahrirKorinishi({ ...kirish(sotuv), narxMatn })).toMatchObject({ ...kutilgan, tana: null });
});

test("a weight is edited only where it sets the price", () => {
  const kg = (kgMatn: string, x = sotuv) => kgTahrirKorinishi({ ...kirish(x), kgMatn });
  expect(kg("19,5").tana?.qatorlar[0]).toMatchObject({ vaznKg: "19.5" });
  expect(kg("20,0")).toMatchObject({ ozgardi: false, eskiHisobE7: 200_000_000 });
  expect(kg("12,3456").xato).toBe("Ko'pi bilan 3 xona kasr");
  const boshiga = { ...sotuv, qatorlar: [{ ...qator, narxBirligi: "BOSH" as const }] };
  expect(kg("19", boshiga).xato).toBe("Bu qatorda og'irlik narxga ta'sir qilmaydi");
  expect(kg("19", { ...sotuv, jamiTiyin: 1 }).xato).toMatch("Hujjat jamisi qayta hisobga mos kelmadi");
});

test("a reopened sale stays what it was: its batch, its goods, its heads", () => {
  const kimlik = { id: "v", idem: "k", yaratildi: "2026-03-06T00:00:00.000Z" };
  const belgi = tahrirBelgisi({ ...sotuv, muddat: "" }, " xato ");
  const varaq = sotuvTahrirVaraqi({ ...sotuv, mijoz: null }, [tirik], "x", kimlik, undefined, belgi);
  expect(varaq).toMatchObject({
    mijoz: "__naqd__",
    partiya: "b23",
    tahrir: { saleId: "s", versiya: 1, sabab: "xato", muddat: null },
    qatorlar: [{ kalit: "s-1", manbaId: "TIRIK:b23", miqdor: "10", vazn: "20", narx: "5000" }],
  });
  // B-23 has been closed since, and B-24 is the selected one
  const birliklar = [{ id: "b24", turi: "BROYLER" } as XojalikBirligi];
  expect(varaqPartiyasi(varaq, [tirik], birliklar, "b24")).toEqual({ id: "b23", kerak: false });
});

test("a sale that the server writes in its own way becomes a sheet that can be kept and sent", () => {
  const { izoh, ...izohsiz } = sotuv;
  const hodisa = { t: "2026-03-05T10:00:00.123456+05:00", q: "s-1", m: "kg", a: "tasdiq", v: "20" };
  const x = {
    ...izohsiz,
    tolanganTiyin: 60_000 * SOM,
    kalkTarix: {
      hodisalar: [
        { ...hodisa, n: null, id: 7 },
        { ...hodisa, q: undefined },
      ],
    },
  } as unknown as SavdoHujjati;
  const belgi = tahrirBelgisi(x, "xato");
  expect(belgi).toMatchObject({ izoh: null, keyinTiyin: 40_000 * SOM });
  const kimlik = { id: "v", idem: "k", yaratildi: "2026-03-06T00:00:00.000Z" };
  const varaqlar = savdoVaraqlarBosh(sotuvTahrirVaraqi(x, [tirik], "x", kimlik, undefined, belgi));
  expect(savdoVaraqlarTikla(JSON.stringify(varaqlar), "x")).toEqual({ holat: varaqlar, xato: null });
  const jurnal = [
    { ...hodisa, t: "2026-03-05T05:00:00.123Z" },
    { ...hodisa, t: "2026-03-05T05:00:00.123Z", q: null },
  ];
  expect(kalkJurnalTekshir(varaqlar.varaqlar[0]!.jurnal)).toEqual({ xato: null, jurnal });
  expect(
    narxTahrirKorinishi({ ...kirish(x, { muddat: "2026-04-01" }), narxMatn: "4000" }).tana,
  ).toMatchObject({ kalkJurnal: jurnal });
});

test("each kind of line finds its own source again", () => {
  const bor = (m: Partial<SavdoManbasi>): SavdoManbasi => ({ ...tirik, broilerBatchId: null, ...m });
  const manbalar = [
    bor({ id: "jigar", turi: "GOSHT", qism: "JIGAR", kirimsiz: true }),
    bor({ id: "lot", turi: "GOSHT", lotId: "l", qism: "GOSHT" }),
    bor({ id: "joja", turi: "JOJA", incubationBatchId: "i" }),
    bor({ id: "tuxum", turi: "TUXUM", nom: "Tuxum C1" }),
    tirik,
  ];
  const yangi = (q: Partial<SavdoHujjatQatori>) =>
    tahrirQatorlari({ qatorlar: [{ ...qator, broilerBatchId: null, ...q }] }, manbalar)[0];
  expect(
    yangi({ turi: "GOSHT", qism: "JIGAR", soyish: { bosh: 5, broilerBatchId: "ketgan" } }),
  ).toMatchObject({ manbaId: "jigar", soyilganBosh: "5", soyishPartiya: "ketgan" });
  expect(yangi({ turi: "GOSHT", soyish: { bosh: 5 } })?.soyishPartiya).toBe("__partiya_tanlanmagan__");
  expect(yangi({ turi: "GOSHT", lotId: "l", qism: "GOSHT" })?.manbaId).toBe("lot");
  expect(yangi({ turi: "GOSHT", lotId: null })?.manbaId).toBeNull();
  expect(yangi({ turi: "TUXUM", nom: "Tuxum" })?.manbaId).toBe("tuxum");
  expect(yangi({ turi: "JOJA" })?.manbaId).toBeNull();
  expect(yangi({ turi: null })).toBeUndefined();
});

test("the fee of a hatching service has no pencil", () => {
  const narx = (turi: SavdoHujjatQatori["turi"]) =>
    hujjatQalamlari({ qatorlar: [{ turi }] as MijozHujjati["qatorlar"], tahrirMumkin: true }, true).narx;
  expect([narx("GOSHT"), narx(null)]).toEqual([true, false]);
});
