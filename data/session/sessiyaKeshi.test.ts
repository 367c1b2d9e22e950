import { beforeEach, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import { keshEpoxasi, keshMuhiti } from "../cache/keshMuhiti";
import { xotiraEgasi } from "../cache/xotira";
import type { MenProfili } from "./javoblar";
import { menKeshiHolati } from "./qaror";
import { keshIziHisob, SessiyaKeshi } from "./sessiyaKeshi";

beforeEach(() => fayllar.nolla());

const men = (...ruxsatlar: string[]) =>
  ({
    foydalanuvchi: { id: "u", rol: "ISHCHI" },
    ruxsatlar,
    xojaliklar: [{ id: "f1" }],
  }) as unknown as MenProfili;

test("after a change of rights the old cache writes nothing over the new one", async () => {
  const och = async (...ruxsatlar: string[]) => {
    kesh.kuzat(men(...ruxsatlar), "f1", "token");
    await soat.tin();
    return kesh.ega;
  };
  let kesh = new SessiyaKeshi(() => {});
  const eski = await och("pul.korish");
  const yangi = await och("broyler.korish");
  await yangi?.yoz("/a", "a", keshMuhiti.hozir(), keshEpoxasi());
  // asked for under the old rights, answered last
  await eski?.yoz("/b", "b", keshMuhiti.hozir(), keshEpoxasi());
  kesh = new SessiyaKeshi(() => {});
  expect(await (await och("broyler.korish"))?.oqi("/a")).toMatchObject({ data: "a" });
});

test("the first page finds the day's copies in memory, but none that would have to be marked old", async () => {
  const kim = men("broyler.korish");
  const oldingi = new SessiyaKeshi(() => {});
  await oldingi.oldindanOch(kim, "f1", () => true);
  oldingi.kuzat(kim, "f1", "token");
  const yoz = (yol: string, data: unknown, kunOldin: number) =>
    oldingi.ega!.yoz(yol, data, keshMuhiti.hozir() - kunOldin * 86_400_000 - 1, keshEpoxasi());
  await yoz("/bugun", { birliklar: [{ id: "b1", turi: "BROYLER" }] }, 0);
  await yoz("/broyler/b1", "eski", 1);
  const xotira = xotiraEgasi(keshIziHisob(kim, "f1"));
  await new SessiyaKeshi(() => {}).oldindanOch(kim, "f1", () => true);
  expect([xotira.has("/bugun"), xotira.has("/broyler/b1")]).toEqual([true, false]);
  await yoz("/broyler/b1", "yangi", 0);
  await new SessiyaKeshi(() => {}).oldindanOch(kim, "f1", () => true);
  expect(xotira.get("/broyler/b1")).toMatchObject({ data: "yangi" });
});

test.each([
  ["five minutes slow", 300_000],
  ["four days fast", -4 * 86_400_000],
])("a phone %s opens from its copy, until its clock is set back", async (_nom, farq) => {
  const kesh = new SessiyaKeshi(() => {});
  const kim = men("broyler.korish");
  kesh.kuzat(kim, "f1", "token");
  await soat.tin();
  const hozir = keshMuhiti.hozir();
  kesh.menniEslabQol({ men: kim, sana: hozir + farq, token: "token" });
  await soat.tin();
  const nusxa = await kesh.menOqi("token");
  expect([hozir, hozir - 1000].map((t) => menKeshiHolati(nusxa!, t))).toEqual(["yaroqli", "soatOrqaga"]);
});
