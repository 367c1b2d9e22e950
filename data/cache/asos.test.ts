import { expect, test } from "vitest";
import { asosTekshiruvi } from "./asos";
import type { YuklashNatijasi } from "./yuklashTuri";

test("an own change is no stranger while the record loads anew; should that fail, it is asked about", async () => {
  const data = { narx: 1 };
  let serverda = data;
  const api = async () => serverda as never;
  const tekshir = (holat: YuklashNatijasi<unknown>["holat"]) =>
    asosTekshiruvi(api, "/yem", { holat, data, ornat: () => {} }, ({ narx }) => narx)(false);
  const yozildi = await tekshir("tayyor");
  serverda = { narx: 2 };
  yozildi();
  await expect(tekshir("yuklanmoqda")).resolves.toBeTypeOf("function");
  await expect(tekshir("xato")).rejects.toMatchObject({ kod: "ASOS_OZGARGAN" });
});

test("an unanswered press is repeated where the record is as it was, or as that press has left it", async () => {
  const data = { narx: 1, qarz: 0 };
  const bos = (hozir: typeof data, yetganmi?: (y: typeof data) => boolean) =>
    asosTekshiruvi(
      async () => hozir as never,
      "/yem",
      { holat: "tayyor", data, ornat: () => {} },
      (y: typeof data) => y,
      yetganmi,
    )(true).then(
      () => "yuboriladi",
      (x) => x.kod,
    );
  const meniki = ({ narx }: typeof data) => narx === 2;
  expect(await bos({ narx: 1, qarz: 0 }, meniki)).toBe("yuboriladi");
  expect(await bos({ narx: 2, qarz: 5 }, meniki)).toBe("yuboriladi");
  expect(await bos({ narx: 3, qarz: 0 }, meniki)).toBe("ASOS_OZGARGAN");
  // Nothing tells whether it arrived: it may meet its own change
  expect(await bos({ narx: 3, qarz: 0 })).toBe("yuboriladi");
});
