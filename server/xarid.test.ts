import { expect, test } from "vitest";
import type { XaridHujjatiJavobi, XaridlarJavobi, YemKirimHujjatJavobi } from "@/data/purchases/javoblar";
import { davrQosh } from "@/domain/core/davr";
import { sanaKaliti } from "@/domain/core/sana";
import { sinovServeri } from "@/testing/namunaSorovi";
import { bugun } from "./holat";
import { hamkorHisobi, hisobQoldigi, qoldiqMing } from "./ledger";
import { partiyaXaridlari } from "./views/xarid";

const server = sinovServeri();
const { sorov } = server;
const sana = bugun(server.holat);

test("an order in parts: debt, stock, cash and the batch's cost follow what came and stayed", async () => {
  const x = server.holat.xojaliklar.find((y) => y.id === "oqtepa")!;
  const holat = () => ({
    qarz: hamkorHisobi(x, "TAMINOTCHI", "t-2").qarzTiyin,
    ombor: qoldiqMing(x, "v-1"),
    naqd: hisobQoldigi(x, "h-naqd"),
    tannarx: partiyaXaridlari(x, "b-024").reduce((s, q) => s + q.tiyin, 0),
  });
  const boshi = holat();
  const farq = () => {
    const hozir = holat();
    return [
      hozir.qarz - boshi.qarz,
      hozir.ombor - boshi.ombor,
      hozir.naqd - boshi.naqd,
      hozir.tannarx - boshi.tannarx,
    ];
  };
  const { id } = await sorov<{ id: string }>("POST", "/xarid", {
    sana,
    supplierId: "t-2",
    bog: { turi: "BROYLER", id: "b-024" },
    qabul: null,
    qatorlar: [{ productId: "v-1", miqdor: "3", narxTiyin: 33 }],
  });
  expect(farq()).toEqual([0, 0, 0, 0]);
  const ol = () => sorov<XaridHujjatiJavobi>("GET", `/xarid/${id}`);
  const lineId = (await ol()).qatorlar[0]!.id;
  const qabul = (miqdor: string, tolanganTiyin = 0) =>
    sorov("POST", `/xarid/${id}/qabul`, {
      sana,
      qabulQatorlari: [{ lineId, miqdor }],
      tolanganTiyin,
      kassaId: "h-naqd",
    });

  await qabul("1", 20);
  expect(farq()).toEqual([13, 1000, -20, 33]);
  await qabul("1");
  expect((await sorov("POST", `/xarid/${id}/qoldiq-bekor`, { sabab: " " })).xato?.xabar).toContain(
    "sababini",
  );
  await sorov("POST", `/xarid/${id}/qoldiq-bekor`, { sabab: "Kelmaydi" });
  expect(farq()).toEqual([46, 2000, -20, 66]);
  expect((await qabul("1")).xato?.xabar).toContain("bekor qilingan");

  const qaytar = (miqdor: string, usul: string) =>
    sorov("POST", `/xarid/${id}/qaytarish`, {
      lineId,
      miqdor,
      usul,
      kassaId: usul === "PUL" ? "h-naqd" : null,
      sabab: "SIFAT",
    });
  expect((await qaytar("1", "PUL")).xato?.xabar).toContain("To'langan summadan");
  await qaytar("2", "QARZDAN");
  expect(farq()).toEqual([0, 0, -20, 0]);
  expect(await ol()).toMatchObject({
    qabulHolati: "QABUL",
    qarzTiyin: 0,
    ortiqchaTiyin: 20,
    bekorTiyin: 33,
    qaytarilganTiyin: 66,
  });
});

test("a month of 130 purchases comes in pages, each once", async () => {
  const davr = davrQosh(sanaKaliti(server.holat.soat()).slice(0, 7), -3);
  const { xaridlar } = await sorov<XaridlarJavobi>("GET", `/xaridlar?davr=${davr}&limit=200`);
  const idlar = new Set<string>();
  let kursor: string | null = "";
  while (kursor !== null) {
    const yol: string = `/xaridlar?davr=${davr}&limit=50${kursor && `&kursor=${kursor}`}`;
    const sahifa: XaridlarJavobi = await sorov<XaridlarJavobi>("GET", yol);
    if (kursor === "") expect(sahifa.jami?.holatSonlari.QABUL).toBeGreaterThanOrEqual(130);
    for (const b of sahifa.xaridlar) idlar.add(b.id);
    kursor = sahifa.keyingiKursor;
  }
  expect(idlar.size).toBe(xaridlar.length);
});

test("a feed receipt in tonnes is corrected in tonnes, and its void gives feed and money back", async () => {
  const x = server.holat.xojaliklar.find((y) => y.id === "oqtepa")!;
  const boshi = [qoldiqMing(x, "y-6"), hisobQoldigi(x, "h-naqd")];
  const { id } = await sorov<{ id: string }>("POST", "/yem/kirim", {
    sana,
    productId: "y-6",
    supplierId: "t-2",
    miqdor: "1.5",
    birlik: "t",
    narxTiyin: 1000,
    tolanganTiyin: 1500,
    kassaId: "h-naqd",
    muddat: "2099-01-01",
  });
  expect(qoldiqMing(x, "y-6") - boshi[0]!).toBe(1_500_000);
  await sorov("POST", `/yem/kirim/${id}/tuzatish`, { miqdor: 2, sabab: "Xato" });
  expect(await sorov<YemKirimHujjatJavobi>("GET", `/yem/kirim/${id}`)).toMatchObject({
    miqdor: 2,
    birlik: "t",
    kg: 2000,
    jamiTiyin: 2000,
    qarzTiyin: 500,
    holat: "TUZATILGAN",
    kassaQaytishi: [{ summaTiyin: 1500, nom: "Naqd kassa", faol: true }],
  });
  await sorov("POST", `/yem/kirim/${id}/bekor`, { sabab: "Ikki marta" });
  expect([qoldiqMing(x, "y-6"), hisobQoldigi(x, "h-naqd")]).toEqual(boshi);
});
