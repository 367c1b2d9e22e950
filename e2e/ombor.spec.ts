import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";
import { qoldiqMing, Yozuvchi } from "@/server/ledger";
import { expect, och, oqtepa, orqaga, tanla, test, tugma } from "./asos";

test("goods moved, returned, written off and counted, each with its answer lost: stock follows once on every page", async ({
  page,
  kir,
  server,
  xatolar,
}) => {
  test.slow();
  const x = oqtepa(server);
  const joyda = (nom: string) =>
    qoldiqMing(x, "y-3", { omborId: x.omborlar.find((o) => o.nom === nom)?.id ?? "yo'q" }) / 1000;
  const boshi = joyda("Markaziy ombor");
  await kir("botir");
  await page.goto("/");

  /** Sends the form twice: the first answer never comes. */
  const ikkiMarta = async (yol: string, yubor: () => Promise<void>) => {
    server.holat.nosozliklar.push({ usul: "POST", yol, uzil: "keyin" });
    await yubor();
    await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
    await yubor();
  };
  const amal = async (
    tur: OmborAmalTuri,
    [yol, cta]: [string, string],
    tanlovlar: [string, string | RegExp][],
    matnlar: [string, string][],
  ) => {
    await och(page, { nom: "omborAmal", amal: tur, productId: "y-3" });
    for (const [sarlavha, variant] of tanlovlar) await tanla(page, sarlavha, variant);
    for (const [sarlavha, matn] of matnlar) await page.getByRole("textbox", { name: sarlavha }).fill(matn);
    await ikkiMarta(yol, () => tugma(page, cta).click());
    await expect(page.getByText(/^Tasdiqlangan hujjat o'zgartirilmaydi/)).toBeVisible();
  };
  const masul: [string, string] = ["Mas'ul", "Zafar Ergashev"];

  await och(page, { nom: "omborQoshish" });
  await page.getByRole("textbox", { name: "Nomi" }).fill("Sovutkich 1");
  await tanla(page, "Turi", "Sovutkich");
  await ikkiMarta("/ombor/omborlar", () => tugma(page, "Omborni saqlash").click());
  await expect(tugma(page, "Omborni saqlash")).toBeHidden();
  expect(x.omborlar.filter((o) => o.nom === "Sovutkich 1")).toHaveLength(1);

  const markazdan: [string, string] = ["Manba ombor", "Markaziy ombor"];
  await amal(
    "ROOM_ISSUE",
    ["/ombor/xonaga", "Berishni tasdiqlash"],
    [markazdan, ["Poda / xona", /1-xona/], masul],
    [["Miqdor", "1 200,5"]],
  );
  expect([joyda("Markaziy ombor"), joyda("1-xona yemi")]).toEqual([boshi - 1200.5, 1200.5]);

  // All of it: by the balances after the first press there is nothing left to send
  await amal(
    "ROOM_RETURN",
    ["/ombor/xonadan", "Qaytarishni tasdiqlash"],
    [["Poda / xona", /1-xona/], ["Qabul ombor", "Markaziy ombor"], masul],
    [
      ["Miqdor", "1200,5"],
      ["Sabab", "Ortdi"],
    ],
  );
  expect([joyda("Markaziy ombor"), joyda("1-xona yemi")]).toEqual([boshi, 0]);

  await amal(
    "TRANSFER",
    ["/ombor/kochirish", "Ko'chirishni tasdiqlash"],
    [markazdan, ["Manzil ombor", "Sovutkich 1"], masul],
    [["Miqdor", "300"]],
  );
  await amal(
    "WRITE_OFF",
    ["/ombor/chiqarish", "Chiqimni tasdiqlash"],
    [["Ombor", "Sovutkich 1"], ["Sabab", "Buzilgan"], masul],
    [["Miqdor", "50"]],
  );
  expect([joyda("Markaziy ombor"), joyda("Sovutkich 1")]).toEqual([boshi - 300, 250]);

  await och(page, { nom: "omborAmal", amal: "STOCK_COUNT", productId: "y-3" });
  await tanla(page, "Ombor", "Sovutkich 1");
  await page.getByRole("textbox", { name: "Sanab topildi" }).fill("245,25");
  await expect(page.getByText("-4,75 kg · kamomad").or(page.getByText("−4,75 kg · kamomad"))).toBeVisible();
  await page.getByRole("textbox", { name: "Sabab / izoh" }).fill("Oy oxiri");
  await tugma(page, "Sanashni tekshirish").click();
  await ikkiMarta("/ombor/sanash", () => tugma(page, "Tasdiqlash").click());
  await expect(page.getByText(/ · Sanash$/)).toBeVisible();
  expect(joyda("Sovutkich 1")).toBe(245.25);

  await och(page, { nom: "ombor" });
  await tanla(page, "Ombor", "Sovutkich 1");
  const qator = tugma(page, /^Finish yem.*245,25 kg/);
  await expect(qator).toBeVisible();
  await expect(tugma(page, /^Start yem/)).toBeHidden();
  await qator.click();
  await expect(page.getByText("Qoldiq · Sovutkich 1")).toBeVisible();
  await expect(tugma(page, "Sovutkich 1: 245,25 kg")).toBeVisible();
  await tugma(page, /^Sanash, .*Oy oxiri/).click();
  await expect(page.getByText("Oy oxiri")).toBeVisible();
  // Back to the place and the store that were chosen
  await tugma(page, "Finish yem").or(tugma(page, "Mahsulot")).first().click();
  await expect(page.getByText("Qoldiq · Sovutkich 1")).toBeVisible();
  await tugma(page, "Yem va ombor").click();
  await expect(tugma(page, "Ombor: Sovutkich 1")).toBeVisible();
  expect(xatolar.filter((xato) => !/Failed to load resource|ERR_/.test(xato))).toEqual([]);
});

test("a count against stock that has moved meanwhile is refused, and compared anew", async ({
  page,
  kir,
  server,
  tarmoq,
}) => {
  const x = oqtepa(server);
  const boshi = qoldiqMing(x, "d-1");
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "omborAmal", amal: "STOCK_COUNT", productId: "d-1", omborId: "oqtepa-ombor" });
  await page.getByRole("textbox", { name: "Sanab topildi" }).fill("20");
  await page.getByRole("textbox", { name: "Sabab / izoh" }).fill("Oy oxiri");
  await tugma(page, "Sanashni tekshirish").click();
  const sana = new Date(server.holat.soat()).toISOString().slice(0, 10);
  const yuk = { mahsulotId: "d-1", omborId: "oqtepa-ombor", sana, turi: "KIRIM", ming: 1000 } as const;
  new Yozuvchi(x, "zafar", server.holat.soat()).ombor(yuk);
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Hisobdagi qoldiq o'zgardi — qayta tekshiring")).toBeVisible();
  expect(qoldiqMing(x, "d-1")).toBe(boshi + 1000);
  await expect(page.getByText("+2,125 kg", { exact: true })).toBeVisible();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/ · Sanash$/)).toBeVisible();
  expect(qoldiqMing(x, "d-1")).toBe(20_000);

  // Typed before its store was chosen, it belongs to the balance of that moment
  await och(page, { nom: "omborAmal", amal: "STOCK_COUNT", productId: "d-1" });
  await page.getByRole("textbox", { name: "Sanab topildi" }).fill("20");
  await page.getByRole("textbox", { name: "Sabab / izoh" }).fill("Qayta sanaldi");
  await tanla(page, "Ombor", "Markaziy ombor");
  await expect(page.getByText(/farq yo'q$/)).toBeVisible();
  new Yozuvchi(x, "zafar", server.holat.soat()).ombor(yuk);
  await och(page, { nom: "ombor" });
  await orqaga(page);
  await expect(page.getByText(/kamomad$/)).toBeVisible();
  await tugma(page, "Sanashni tekshirish").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Hisobdagi qoldiq o'zgardi — qayta tekshiring")).toBeVisible();
  expect(qoldiqMing(x, "d-1")).toBe(21_000);

  // Without a network the stored balance is no measure
  await tarmoq.uz();
  await och(page, { nom: "omborAmal", amal: "STOCK_COUNT", productId: "d-1", omborId: "oqtepa-ombor" });
  await page.getByRole("textbox", { name: "Sanab topildi" }).fill("25");
  await expect(page.getByText(/kamomad|ortiqcha/)).toBeHidden();
  await expect(tugma(page, "Sanashni tekshirish")).toBeDisabled();
});
