/*
 * Plays one lot of eggs through the HTTP routes, from collection to the hatcher, and checks the
 * stock against the ledger. Each step uses ids returned by earlier ones, so their order matters.
 */
import { expect, test } from "vitest";
import type { ApparatKorinishi } from "@/data/hatchery/javoblar";
import { sinovServeri } from "@/testing/namunaSorovi";
import { bugun } from "./holat";
import { qoldiqMing } from "./ledger";

const server = sinovServeri();
const { sorov } = server;

test("a reserve gives no more eggs than its lot still has; a reading stays with its machine", async () => {
  const x = server.holat.xojaliklar.find((y) => y.id === "oqtepa")!;
  const sana = bugun(server.holat);
  const soni = { inkubatsiyaga: 500, oziqOvqatga: 0, singanBrak: 0 };
  const yigim = { sana, flockId: "o-03", smena: "KECHQURUN", yiguvchiUserId: "zafar", ...soni };
  const { partiyaId: lotId } = await sorov<{ partiyaId: string }>("POST", "/tuxum/ona-yigim", yigim);
  const rejaSana = "2100-01-01";
  const reja = { miqdor: 400, apparat: "Inkubator 2", rejaSana, lotokGuruhi: "N" };
  const { id: rezervId } = await sorov("POST", `/tuxum/partiya/${lotId}/rezerv`, reja);
  // Takes the store from the newest `tx-2` entry in the ledger.
  const chiqim = { productId: "tx-2", lotId, omborId: x.daftar.ombor.get("tx-2")!.at(-1)!.omborId };
  const buzildi = { ...chiqim, miqdor: "300", sabab: "BUZILGAN", masulUserId: "zafar" };
  // Of the 500 eggs 300 leave, so the lot holds 200 while the reserve still says 400.
  expect(await sorov("POST", "/ombor/chiqarish", buzildi)).not.toHaveProperty("xato");

  // Read after the write-off, so the later difference is the setting alone.
  const bor = qoldiqMing(x, "tx-2");
  const qoy = (miqdor: number) =>
    sorov("POST", "/inkubatsiya", {
      sana,
      soat: "08:00",
      egasi: "OZ",
      apparatId: "a-2",
      jami: miqdor,
      lotoklar: "N",
      manbalar: [{ rezervId, miqdor }],
    });
  expect((await qoy(400)).xato?.xabar).toBe("Manbada 200 tuxum qolgan");
  const { id } = await qoy(200);
  // 200 eggs are 200,000 thousandths; the refused try for 400 must have taken nothing.
  expect(qoldiqMing(x, "tx-2")).toBe(bor - 200_000);

  const olchov = { haroratC: "37.6", namlik: "55", aylantirish: "TEKSHIRILDI", favqulodda: "YOQ" };
  await sorov("POST", `/inkubator/${id}/muhit`, { ...olchov, sana, soat: "08:00" });
  const kochirish = { sana, soat: "09:00", qabulApparatId: "a-3", kochirilgan: 200, lotoklar: "H" };
  await sorov("POST", `/inkubator/${id}/kochirish`, kochirish);
  const muhiti = async (apparat: string) =>
    (await sorov<ApparatKorinishi>("GET", `/inkubatorlar/apparat/${apparat}`)).muhit?.batchId;
  // The batch has moved to `a-3`, yet its 08:00 reading was made in `a-2`. `a-3` may show another
  // batch's reading, just not this one's.
  expect([await muhiti("a-2"), (await muhiti("a-3")) === id]).toEqual([id, false]);
});
