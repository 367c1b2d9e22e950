import { expect, och, test, tugma } from "./asos";

test("debts: search and filter stand together, also when a search can't be loaded", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "pulQarzlar" });
  const qidiruv = page.getByLabel("Ism yoki hujjat");
  await expect(tugma(page, /^Anvar Qodirov/)).toBeVisible();
  await rasm("qarzlar-bizga");
  // The filter is chosen before the search has gone out
  await qidiruv.pressSequentially("anvar");
  await tugma(page, /^Muddati oʻtgan/).click();
  await expect(tugma(page, /^Yangiyo'l/)).toBeHidden();
  await expect(tugma(page, /^Anvar Qodirov/)).toBeVisible();
  await expect(tugma(page, /^Muddati oʻtgan/)).toHaveAttribute("aria-selected", "true");
  server.holat.nosozliklar.push({ yol: "/pul/qarzdorlar", javob: { status: 500 }, marta: 9 });
  await qidiruv.press("x");
  await expect(tugma(page, "Qayta urinish")).toBeVisible();
  await expect(qidiruv).toBeFocused();
  await rasm("qarzlar-xato");
  server.holat.nosozliklar.length = 0;
  await qidiruv.press("Backspace");
  await tugma(page, /^Anvar Qodirov/).click();
  await expect(page.getByText("Bizga qarzi")).toBeVisible();
  await rasm("qarzMijoz");
  await page.getByRole("tab", { name: "Toʻlovlar" }).click();
  await expect(tugma(page, /kirim/).first().or(page.getByText("Bu davrda toʻlov yoʻq."))).toBeVisible();
  await rasm("qarzMijoz-tolov");
  await tugma(page, "Qarzlar").click();
  await expect(qidiruv).toHaveValue("anvar");

  await page.getByRole("tab", { name: "Biz qarzdormiz" }).click();
  await expect(qidiruv).toHaveValue("");
  await expect(tugma(page, /^Omad yem/)).toBeVisible();
  await rasm("qarzlar-biz");
  await tugma(page, /^Agro Ta'minot/).click();
  await expect(page.getByText("Bizning qarzimiz")).toBeVisible();
  await rasm("qarzHamkor");
});

test("the total may come alone, without its parts", async ({ page, kir }) => {
  await kir("botir");
  await page.route(/pul\/qarzdorlar$/, async (route) => {
    const response = await route.fetch();
    const { mijozlar } = await response.json();
    await route.fulfill({ response, json: { mijozlar, jamiQarzTiyin: 123_456_789 } });
  });
  await page.goto("/");
  await och(page, { nom: "pulQarzlar" });
  await expect(page.getByText(/^1,2 mln/)).toBeVisible();
  await expect(tugma(page, /^Anvar Qodirov/)).toBeVisible();
});

test("a long name stands whole beside its debt, and as a title", async ({ page, kir }) => {
  const nom = "Yangiyo'l ulgurji parranda savdo markazi MChJ";
  const butun = () =>
    expect
      .poll(() =>
        page
          .getByText(nom)
          .last()
          .evaluate((x) => x.scrollWidth <= x.clientWidth && x.scrollHeight <= x.clientHeight),
      )
      .toBe(true);
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "hamkorlar" });
  await butun();
  await och(page, { nom: "pulQarzlar" });
  await butun();
  await tugma(page, /^Yangiyo'l/).click();
  await expect(page.getByRole("heading", { name: nom })).toBeVisible();
  await butun();
});
