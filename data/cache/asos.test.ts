import { expect, test } from "vitest";
import { asosniTekshir } from "./asos";
import type { YuklashNatijasi } from "./yuklashTuri";

test("an own change is no stranger while the record loads anew; should that fail, it is asked about", async () => {
  const data = { narx: 1 };
  let serverda = data;
  const api = async () => serverda as never;
  const tekshir = (holat: YuklashNatijasi<unknown>["holat"]) =>
    asosniTekshir(api, "/yem", { holat, data, ornat: () => {} }, ({ narx }) => narx);
  const yozildi = await tekshir("tayyor");
  serverda = { narx: 2 };
  yozildi();
  await expect(tekshir("yuklanmoqda")).resolves.toBeTypeOf("function");
  await expect(tekshir("xato")).rejects.toMatchObject({ kod: "ASOS_OZGARGAN" });
});
