import { expect, test } from "vitest";
import type { PulJurnaliJavobi } from "@/data/money/javoblar";
import { savdoQatorlarJamisi } from "@/domain/trade/savdo";
import type { SavdoQatori } from "@/domain/trade/savdoManbasi";
import { qatorTanasi } from "@/domain/trade/savdoTanasi";
import { bugun } from "@/server/holat";
import { hamkorHisobi, hisobQoldigi, qoldiqMing, tirikBosh } from "@/server/ledger";
import { sinovServeri } from "@/testing/namunaSorovi";
import type {
  SavdoHujjati,
  SavdoKunHisobotJavobi,
  SavdoKunJavobi,
  SavdoMalumotnomasi,
  SavdoTarixi,
  SavdoXulosaJavobi,
  SotuvBekorHolati,
} from "./javoblar";
import { yangiQator } from "./sheets/yangiQator";
import { tarixYozuvlari } from "./tarixMatnlari";
import { narxTahrirKorinishi } from "./tezTahrir";
import {
  savdoKunHisobotSorovi,
  savdoKunSorovi,
  savdoMalumotnomaYoli,
  savdoMijozSorovi,
  savdoXulosaSorovi,
} from "./yollar";

const { holat, javob } = sinovServeri();
const x = holat.xojaliklar.find((f) => f.id === "oqtepa")!;
const sana = bugun(holat);

async function sorov<T>(usul: string, yol: string, tana?: object, kim?: string): Promise<T> {
  const j = await javob<T>(usul, yol, tana, { kim });
  if (!j.ok) throw new Error(`${usul} ${yol}: ${JSON.stringify(j.tana)}`);
  return j.tana;
}
const ol = <T>(yol: string) => sorov<T>("GET", yol);

const MIJOZ = "m-2";
/** All that a sale can move. */
const ahvol = () => ({
  tirik: tirikBosh(x, "b-024"),
  tuxum: qoldiqMing(x, "tx-1"),
  kassa: hisobQoldigi(x, "h-naqd"),
  qarz: hamkorHisobi(x, "MIJOZ", MIJOZ).qarzTiyin,
  avans: hamkorHisobi(x, "MIJOZ", MIJOZ).avansTiyin,
});

const SOM = 100;
const qator = (turi: SavdoQatori["turi"], manbaId: string, q: Partial<SavdoQatori>): SavdoQatori => ({
  ...yangiQator(turi, manbaId),
  ...q,
});

test("a sale of several goods, corrected, partly returned and cancelled: everything agrees after each step", async () => {
  const boshida = ahvol();
  const { id: gong } = await sorov<{ id: string }>("POST", "/savdo/tur", { nom: "Go'ng", birlik: "KG" });
  const { manbalar } = await ol<SavdoMalumotnomasi>(savdoMalumotnomaYoli());
  const qatorlar = [
    qator("TIRIK", "TIRIK:b-024", { miqdor: "10", vazn: "20", narx: "25 000", chegirmaFoiz: "2" }),
    qator("GOSHT", "KIRIMSIZ:GOSHT", {
      miqdor: "12,345",
      narx: "33 333,33",
      soyilganBosh: "5",
      soyishPartiya: "b-024",
    }),
    qator("TUXUM", "TUXUM:tx-1", { miqdor: "30", narx: "1 000" }),
    qator("MAHSULOT", `MAHSULOT:${gong}`, { miqdor: "100", narx: "500" }),
  ];
  const summalar = [500_000 * SOM, 41_149_996, 30_000 * SOM, 50_000 * SOM];
  const jami = savdoQatorlarJamisi(
    summalar.map((summaTiyin, i) => ({ summaTiyin, foiz: i === 0 ? 2 : null })),
    1_000 * SOM,
  ).jamiTiyin!;
  const olindi = 600_000 * SOM;
  const tana = {
    mijozId: MIJOZ,
    broilerBatchId: "b-024",
    sana,
    muddat: "2099-01-01",
    izoh: null,
    chegirmaTiyin: 1_000 * SOM,
    tolanganTiyin: olindi,
    kassaId: "h-naqd",
    avansga: false,
    kutilganJamiTiyin: jami,
    qatorlar: qatorlar.map((q) => qatorTanasi(q, manbalar.find((m) => m.id === q.manbaId)!)),
  };
  const { id } = await sorov<{ id: string }>("POST", "/savdo", tana);
  const sotilgan = { tirik: boshida.tirik! - 15, tuxum: boshida.tuxum - 30_000, avans: boshida.avans };
  expect(ahvol()).toEqual({
    ...sotilgan,
    kassa: boshida.kassa + olindi,
    qarz: boshida.qarz + jami - olindi,
  });

  // A price far too low leaves money over, which stays the customer's when the price is put right
  const hujjat = () => ol<SavdoHujjati>(`/savdo/hujjat/${id}`);
  const narxla = async (narxMatn: string) => {
    const eski = await hujjat();
    const korinish = narxTahrirKorinishi({
      x: eski,
      manbalar: (await ol<SavdoMalumotnomasi>(savdoMalumotnomaYoli(id))).manbalar,
      qatorId: eski.qatorlar[0]!.id,
      narxMatn,
      sabab: "Narx xato",
      muddat: null,
      ortiqchaUsul: null,
      qaytarishKassaId: null,
    });
    expect(korinish).toMatchObject({ xato: null, tosiq: null });
    await sorov("POST", `/savdo/hujjat/${id}/tahrir`, korinish.tana!);
    return korinish;
  };
  const arzon = await narxla("1 000");
  const sotuvga = arzon.yangiJamiTiyin!;
  const avans = boshida.avans + olindi - sotuvga;
  const kassa = boshida.kassa + olindi;
  expect(ahvol()).toEqual({ ...sotilgan, kassa, avans, qarz: boshida.qarz });
  await narxla("25000");
  expect(await hujjat()).toMatchObject({
    versiya: 3,
    jamiTiyin: jami,
    tolanganTiyin: sotuvga,
    qarzTiyin: jami - sotuvga,
    qatorlar: qatorlar.map((q) => ({ id: q.kalit, turi: q.turi })),
  });
  const tarix = tarixYozuvlari(await ol<SavdoTarixi>(`/savdo/hujjat/${id}/tarix`));
  expect(tarix.map((t) => [t.turi, t.farqlar.map((f) => f.yorliq)])).toEqual([
    ["tahrir", ["Jami", "Narx"]],
    ["tahrir", ["Jami", "To'langan", "Narx"]],
    ["yaratildi", []],
  ]);
  // Money of the versions before is voided, and stands apart from what is in the cash box
  const { qatorlar: jurnal } = await ol<PulJurnaliJavobi>(`/pul/jurnal?hamkor=m:${MIJOZ}&dan=${sana}`);
  const summalari = (bekor: boolean) => jurnal.filter((q) => q.bekor === bekor).map((q) => q.summaTiyin);
  expect(summalari(false)).toEqual([sotuvga, olindi - sotuvga]);
  expect(summalari(true)).toEqual([sotuvga, olindi]);

  const omborId = x.omborlar[0]!.id;
  await sorov("POST", `/savdo/hujjat/${id}/qaytarish`, {
    lineId: qatorlar[2]!.kalit,
    miqdor: "10",
    holati: "YAROQLI",
    omborId,
    usul: "QARZDAN",
    kassaId: null,
    sabab: "Singan",
  });
  const qaytgan = await hujjat();
  expect(qaytgan.qatorlar[2]!.qaytarilganMiqdor).toBe(10);
  expect(ahvol()).toEqual({
    ...sotilgan,
    tuxum: boshida.tuxum - 20_000,
    kassa,
    avans,
    qarz: boshida.qarz + jami - sotuvga - qaytgan.qaytarilganTiyin,
  });

  // The day's list and the batch's summary tell the same document
  const kun = await ol<SavdoKunJavobi>(savdoKunSorovi("b-024", sana));
  const xulosa = await ol<SavdoXulosaJavobi>(savdoXulosaSorovi("b-024", { tur: "butun" }));
  const sofTiyin = jami - qaytgan.qaytarilganTiyin;
  expect(kun.hujjatlar.find((h) => h.id === id)).toMatchObject({ sofTiyin, qarzTiyin: qaytgan.qarzTiyin });
  expect(xulosa.kunlar.at(-1)).toMatchObject({ sana, sofTiyin: kun.jami.sofTiyin });
  const hisobot = await ol<SavdoKunHisobotJavobi>(savdoKunHisobotSorovi("b-024", sana));
  expect(hisobot.partiya).toMatchObject({ soyildi: 5, sotildi: 10, ogoh: null });

  const bekorHolati = await ol<SotuvBekorHolati>(`/savdo/hujjat/${id}/bekor-holat`);
  expect(bekorHolati).toMatchObject({
    mumkin: true,
    pulQaytadiTiyin: sotuvga,
    avansQoladiTiyin: avans,
  });
  await sorov("POST", `/savdo/hujjat/${id}/bekor`, { sabab: "Xato yozilgan" });
  expect(ahvol()).toEqual({ ...boshida, avans, kassa: kassa - sotuvga });
});

test.each(["AVANS", "QAYTARISH"] as const)(
  "a price lowered below what was paid later, left over as %s: the next edit and the cancellation agree",
  async (ortiqchaUsul) => {
    const boshida = ahvol();
    const { id } = await sorov<{ id: string }>("POST", "/savdo", {
      mijozId: MIJOZ,
      sana,
      muddat: "2099-01-01",
      tolanganTiyin: 0,
      qatorlar: [{ turi: "TUXUM", productId: "tx-1", miqdor: "10", narxTiyin: 1_000 * SOM }],
    });
    const tolov = { mijozId: MIJOZ, sana, kassaId: "h-naqd", hujjatIdlar: [id], summaTiyin: 8_000 * SOM };
    await sorov("POST", "/pul/tolov", tolov);
    const { manbalar } = await ol<SavdoMalumotnomasi>(savdoMalumotnomaYoli(id));
    for (const narxMatn of ["300", "900"]) {
      const eski = await ol<SavdoHujjati>(`/savdo/hujjat/${id}`);
      const k = narxTahrirKorinishi({
        x: eski,
        manbalar,
        qatorId: eski.qatorlar[0]!.id,
        narxMatn,
        sabab: "Narx xato",
        muddat: null,
        ortiqchaUsul,
        qaytarishKassaId: null,
      });
      await sorov("POST", `/savdo/hujjat/${id}/tahrir`, k.tana!);
      const { jamiTiyin, qarzTiyin } = await ol<SavdoHujjati>(`/savdo/hujjat/${id}`);
      expect([jamiTiyin, qarzTiyin]).toEqual([k.yangiJamiTiyin, k.yangiQarzTiyin]);
    }
    // 8 000 came in; 5 000 of it was left over and may have gone back
    const qoldi = (ortiqchaUsul === "AVANS" ? 8_000 : 3_000) * SOM;
    await sorov("POST", `/savdo/hujjat/${id}/bekor`, { sabab: "Xato yozilgan" });
    expect(ahvol()).toEqual({ ...boshida, kassa: boshida.kassa + qoldi, avans: boshida.avans + qoldi });
  },
);

test("what the sale itself holds is free to it alone, and money stays hidden from those without the right", async () => {
  const tuxum = async (malumotnoma: string) =>
    (await ol<SavdoMalumotnomasi>(malumotnoma)).manbalar.find((m) => m.id === "TUXUM:tx-1")!.boshMing!;
  const bor = await tuxum(savdoMalumotnomaYoli());
  const qatori = (dona: number) => ({
    turi: "TUXUM",
    productId: "tx-1",
    miqdor: String(dona),
    narxTiyin: 100,
  });
  // Two lines don't get at the eggs of an order either
  await expect(
    sorov("POST", "/savdo", { sana, tolanganTiyin: 0, qatorlar: [qatori(bor / 1000), qatori(1)] }),
  ).rejects.toThrow("rezervlar ayirilgan");
  const { id } = await sorov<{ id: string }>("POST", "/savdo", {
    sana,
    tolanganTiyin: bor / 10,
    kassaId: "h-naqd",
    qatorlar: [qatori(bor / 1000)],
  });
  expect(await tuxum(savdoMalumotnomaYoli())).toBe(0);
  expect(await tuxum(savdoMalumotnomaYoli(id))).toBe(bor);
  expect(await tuxum(savdoMalumotnomaYoli())).toBe(0);

  // Spoiled eggs come back, but not to be sold
  const omborda = qoldiqMing(x, "tx-1");
  const [{ id: lineId } = { id: "" }] = (await ol<SavdoHujjati>(`/savdo/hujjat/${id}`)).qatorlar;
  const qaytarish = {
    lineId,
    miqdor: "30",
    holati: "BUZILGAN",
    usul: "PUL",
    kassaId: "h-naqd",
    sabab: "Singan",
  };
  await sorov("POST", `/savdo/hujjat/${id}/qaytarish`, qaytarish);
  expect(await tuxum(savdoMalumotnomaYoli())).toBe(0);
  expect(qoldiqMing(x, "tx-1")).toBe(omborda + 30_000);

  const dilnoza = holat.foydalanuvchilar.find((f) => f.id === "dilnoza")!;
  dilnoza.qatorTaqiqlari.push("pul.korish:summalar");
  const yol = savdoXulosaSorovi(null, { tur: "butun" });
  const { jami } = await sorov<SavdoXulosaJavobi>("GET", yol, undefined, "dilnoza");
  expect(jami).toMatchObject({ sofTiyin: null, olindiTiyin: null, ulush: null });
  expect(jami.hujjat).toBeGreaterThan(0);
  const mijoz = await sorov("GET", savdoMijozSorovi({ id: "m-1" }), undefined, "dilnoza");
  expect(JSON.stringify(mijoz)).not.toMatch(/tiyin":\d/i);
});
