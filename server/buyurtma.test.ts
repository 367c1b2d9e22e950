import { expect, test } from "vitest";
import { kunQosh } from "@/domain/core/sana";
import { bugun, yangiHolat } from "./holat";
import { type Hujjat, hamkorHisobi, hisobQoldigi, tirikBosh, Yozuvchi } from "./ledger";
import { buyurtmaKartasi } from "./views/buyurtma";
import { bandAvans, partiyaBuyurtmalari } from "./views/buyurtmaAhvoli";
import { boshManbalar, savdoHujjati } from "./views/savdo";
import { buyurtmaQoldiqBekor, buyurtmaTopshir, buyurtmaYoz } from "./writes/buyurtma";
import { savdoBekorla } from "./writes/savdo";

test("an order in two deliveries, the advance used up: heads, debt and cash follow, and a void gives them back", () => {
  const holat = yangiHolat();
  const x = holat.xojaliklar[0]!;
  const d = new Yozuvchi(x, "botir", holat.soat());
  const kim = holat.foydalanuvchilar[0]!;
  const kun = bugun(holat);
  const hisob = () => ({
    tirik: tirikBosh(x, "b-024")!,
    bosh: boshManbalar(x).find((m) => m.id === "TIRIK:b-024")!.boshMing! / 1000,
    kassa: hisobQoldigi(x, "h-naqd"),
    qarz: hamkorHisobi(x, "MIJOZ", "m-2").qarzTiyin,
    avans: hamkorHisobi(x, "MIJOZ", "m-2").avansTiyin,
  });
  const boshi = hisob();
  const farq = () =>
    Object.fromEntries(Object.entries(hisob()).map(([k, v]) => [k, v - boshi[k as keyof typeof boshi]]));

  const tirik = { turi: "TIRIK", broilerBatchId: "b-024", bosh: "100", narxBirligi: "BOSH", narxTiyin: 1000 };
  const b = buyurtmaYoz(
    d,
    {
      mijozId: "m-2",
      topshirishSana: kunQosh(kun, 1),
      qatorlar: [tirik],
      avansTiyin: 50_000,
      kassaId: "h-naqd",
    },
    boshManbalar(x),
  );
  expect(farq()).toEqual({ tirik: 0, bosh: -100, kassa: 50_000, qarz: 0, avans: 50_000 });
  expect(partiyaBuyurtmalari(x, "b-024")).toEqual([b.raqam]);

  const topshir = (miqdor: string, tolanganTiyin: number) =>
    buyurtmaTopshir(d, b, {
      broilerBatchId: "b-024",
      qabulQiluvchi: "Anvar",
      tolanganTiyin,
      kassaId: "h-naqd",
      qatorlar: [{ lineId: b.qatorlar[0]!.id, miqdor }],
    });
  const birinchi = topshir("30", 0);
  expect(farq()).toEqual({ tirik: -30, bosh: -100, kassa: 50_000, qarz: 0, avans: 20_000 });
  expect(() => topshir("71", 0)).toThrow("Buyurtmadan ko'p");
  topshir("70", 10_000);
  expect(farq()).toEqual({ tirik: -100, bosh: -100, kassa: 60_000, qarz: 40_000, avans: 0 });
  expect(buyurtmaKartasi(x, kim, b, kun)).toMatchObject({
    holat: "TOPSHIRILDI",
    kunFarqi: null,
    topshirilganTiyin: 100_000,
    avansTiyin: 50_000,
    qollanganAvansTiyin: 50_000,
    qolganAvansTiyin: 0,
  });

  savdoBekorla(d, birinchi, "Qaytarildi");
  expect(farq()).toEqual({ tirik: -70, bosh: -100, kassa: 60_000, qarz: 40_000, avans: 30_000 });
  expect(buyurtmaKartasi(x, kim, b, kun)).toMatchObject({ holat: "QISMAN", qolganAvansTiyin: 30_000 });
  buyurtmaQoldiqBekor(d, b, { sabab: "Mijoz olmaydi" });
  expect(farq()).toMatchObject({ bosh: -70, avans: 30_000 });
  expect(bandAvans(x, "m-2")).toBe(0);
});

test("an edited sale names the account that its own money came to, though a later payment stands before it", () => {
  const holat = yangiHolat();
  const x = holat.xojaliklar[0]!;
  const { pul, idlar } = x.daftar;
  const kirim = pul.filter((p) => p.turi === "KIRIM" && p.hujjatId !== null && p.asosId === p.hujjatId);
  const oziniki = kirim.find((p) => p.hisobId === "h-naqd")!;
  pul.unshift({ ...oziniki, id: "keyin", asosId: null, hisobId: "h-bank" });
  const savdo = idlar.get(oziniki.hujjatId!) as Hujjat;
  expect(savdoHujjati(holat, x, savdo).tolovKassaId).toBe("h-naqd");
});
