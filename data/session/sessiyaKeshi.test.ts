import { beforeEach, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import { keshEpoxasi, keshMuhiti } from "../cache/keshMuhiti";
import type { MenProfili } from "./javoblar";
import { SessiyaKeshi } from "./sessiyaKeshi";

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
