import { expect, test } from "vitest";
import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import type { SoyildiKunJavobi } from "@/data/daily/javoblar";
import type { SavdoKunHisobotJavobi } from "@/data/sales/javoblar";
import type {
  GoshtLotTarixi,
  SoyishRoyxatJavobi,
  SoyishTafsiloti,
  TortishKonteksti,
} from "@/data/slaughter/javoblar";
import { sinovServeri } from "@/testing/namunaSorovi";
import { bugun } from "./holat";
import { hamkorHisobi, hisobQoldigi, tirikBosh } from "./ledger";
import { ochiqSoyishlar } from "./views/soyish";

const server = sinovServeri();
const { sorov } = server;

const PARTIYA = "b-024";
const xojalik = () => server.holat.xojaliklar.find((y) => y.id === "oqtepa")!;
const bosh = () => tirikBosh(xojalik(), PARTIYA)!;
const naqd = () => hisobQoldigi(xojalik(), "h-naqd");
const och = (qism: object = {}) =>
  sorov("POST", "/soyish", {
    broilerBatchId: PARTIYA,
    sana: bugun(server.holat),
    bosh: 500,
    tirikVaznKg: "1200.5",
    ijrochi: "O'z seximiz",
    omborId: "oqtepa-ombor",
    xarajatTiyin: null,
    kassaId: null,
    ...qism,
  });
const tort = (manba: TortishKonteksti, mahsulot: string, sofKg: number) =>
  sorov("POST", "/tortish", { ...manba, mahsulot, usul: "SOF", sofKg, ifoda: String(sofKg) });
const tafsilot = (id: string) => sorov<SoyishTafsiloti>("GET", `/soyish/${id}`);

test("500 birds from the scale to a sold lot: heads, stock and money move once, and agree", async () => {
  const boshi = { bosh: bosh(), naqd: naqd() };
  const { id } = await och();
  const manba = { kontekst: "SOYISH", slaughterId: id } as const;
  const xato = await tort(manba, "GOSHT", 950);
  await sorov("POST", `/tortish/${xato.id}/tuzatish`, { sofKg: 900, ifoda: "900", sabab: "Adashdim" });
  await tort(manba, "JIGAR", 40.25);
  const tasdiq = (yoqotishKg: number) =>
    sorov(
      "POST",
      `/soyish/${id}/tasdiq`,
      { yakunlash: "OMBORGA", yoqotishKg, saqlashJoyi: "Sovutkich 1" },
      { "idempotency-key": "t-1" },
    );

  expect(ochiqSoyishlar(xojalik(), PARTIYA)).toHaveLength(1);
  expect((await tasdiq(260)).xato?.xabar).toMatch(/^Balans teng emas/);
  expect([bosh(), naqd()]).toEqual([boshi.bosh, boshi.naqd]);
  await tasdiq(260.25);
  // The answer was lost, and the button pressed again
  await tasdiq(260.25);
  expect(bosh()).toBe(boshi.bosh - 500);
  expect(ochiqSoyishlar(xojalik(), PARTIYA)).toEqual([]);
  expect((await tort(manba, "GOSHT", 1)).xato?.kod).toBe("SOYISH_YAKUNLANGAN");

  const savdo = { kontekst: "SAVDO", lotId: id, qoralamaId: "q-1" } as const;
  await tort(savdo, "GOSHT", 24.3);
  await tort(savdo, "GOSHT", 10);
  const sot = (kalit: string) =>
    sorov(
      "POST",
      "/gosht/sotuv",
      {
        lotId: id,
        sana: bugun(server.holat),
        mahsulot: "GOSHT",
        qoralamaId: "q-1",
        narxTiyin: 4_000_000,
        mijozId: "m-1",
        tolovRejimi: "QISMAN",
        olinganTiyin: 100_000_000,
        kassaId: "h-naqd",
        muddat: "2030-01-01",
      },
      { "idempotency-key": kalit },
    );
  const qarz = hamkorHisobi(xojalik(), "MIJOZ", "m-1").qarzTiyin;
  const { id: savdoId } = await sot("s-1");
  expect((await sot("s-1")).id).toBe(savdoId);
  expect((await sot("s-2")).xato?.kod).toBe("SOTUV_YAKUNLANGAN");
  expect(naqd()).toBe(boshi.naqd + 100_000_000);
  expect(hamkorHisobi(xojalik(), "MIJOZ", "m-1").qarzTiyin).toBe(qarz + 37_200_000);

  // The birds were neither sold at once nor typed, and the meat sold since then is what they brought
  const kun = await sorov<SoyildiKunJavobi>("GET", "/soyildi/kun");
  expect(kun).toMatchObject({ bugunSavdoBoshi: 0, qoldaBoshi: 0 });
  const { partiya } = await sorov<SavdoKunHisobotJavobi>(
    "GET",
    `/savdo/kun-hisobot?partiya=${PARTIYA}&sana=${kun.sana}`,
  );
  expect(partiya).toMatchObject({
    goshtYoli: { bosh: 500, jami: { sofTiyin: 137_200_000 } },
    qoldiq: { qatorlar: [] },
    dastlabki: "Foyda dastlabki — 905,95 kg go'sht hali omborda",
  });

  // Another store makes no more meat of it
  const samaradorlik = async () =>
    (await sorov<SamaradorlikJavobi>("GET", `/statistika/samaradorlik?partiya=${PARTIYA}`)).jami;
  const oldin = await samaradorlik();
  expect(oldin.omborMing).toBe(865_700);
  const productId = xojalik().lotlar.find((l) => l.id === id)!.mahsulotId;
  const manzilOmborId = (await sorov("POST", "/ombor/omborlar", { nom: "2-sovutkich", turi: "UMUMIY" })).id;
  const yuk = {
    productId,
    lotId: id,
    miqdor: "400",
    masulUserId: "zafar",
    manbaOmborId: "oqtepa-ombor",
    manzilOmborId,
  };
  expect((await sorov("POST", "/ombor/kochirish", yuk)).xato).toBeUndefined();
  expect(await samaradorlik()).toEqual(oldin);

  const lot = await tafsilot(id);
  expect(lot.lotlar).toMatchObject([
    { mahsulot: "GOSHT", kirimKg: 900, sotilganKg: 34.3, qoldiqKg: 865.7 },
    { mahsulot: "JIGAR", kirimKg: 40.25, qoldiqKg: 40.25 },
  ]);
  const tarix = await sorov<GoshtLotTarixi>("GET", `/gosht/lot/${id}/GOSHT`);
  expect(tarix).toMatchObject({ kirimKg: 900, sotilganKg: 34.3, qoldiqKg: 865.7 });
  expect(tarix.voqealar.find((v) => v.turi === "SOTUV")).toMatchObject({
    summaTiyin: 137_200_000,
    qarzTiyin: 37_200_000,
  });
  const { soyishlar } = await sorov<SoyishRoyxatJavobi>("GET", "/soyish?limit=50");
  expect(soyishlar.find((s) => s.id === id)).toMatchObject({
    royxatHolati: "OMBORDA",
    goshtMing: 900_000,
    chiqishFoiz: 74.97,
    omborQoldiqMing: 865_700,
  });

  const x = xojalik();
  await sorov("POST", `/savdo/hujjat/${savdoId}/bekor`, { sabab: "Xato yozildi" });
  expect(x.daftar.idlar.get(savdoId)?.bekor).toBe(true);
  expect((await tafsilot(id)).lotlar[0]).toMatchObject({ sotilganKg: 0, qoldiqKg: 900 });
  expect(naqd()).toBe(boshi.naqd);
});

test.each([
  ["a fee owed to a service goes with the draft", null, undefined, 0, 0],
  ["a paid fee came back", "h-naqd", "QAYTARILDI", 0, 0],
  ["a paid fee stays as an expense", "h-naqd", "QOLADI", -5_000_000, 0],
])("voided draft: %s", async (_nom, kassaId, xarajat, naqdFarqi, qarzFarqi) => {
  const boshi = [bosh(), naqd()];
  const { id } = await och({ ijrochi: "Baraka so'yish sexi", xarajatTiyin: 5_000_000, kassaId });
  const qarz = () => {
    const sex = xojalik().taminotchilar.find((t) => t.nom === "Baraka so'yish sexi")!;
    return hamkorHisobi(xojalik(), "TAMINOTCHI", sex.id).qarzTiyin;
  };
  expect(qarz()).toBe(kassaId ? 0 : 5_000_000);
  if (kassaId) expect((await sorov("POST", `/soyish/${id}/bekor`, { sabab: "x" })).xato).toBeDefined();
  await sorov("POST", `/soyish/${id}/bekor`, { sabab: "So'yilmadi", xarajat });
  expect((await tafsilot(id)).holat).toBe("BEKOR");
  expect([bosh() - boshi[0]!, naqd() - boshi[1]!, qarz()]).toEqual([0, naqdFarqi, qarzFarqi]);
});
