import { expect, och, test, tugma } from "./asos";

test("a listener hears the figures that others see", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");

  // The label keeps its words; the figures follow it
  await tugma(page, /^Suv: /).click();
  await expect(tugma(page, "Suv tarixi")).toHaveAttribute(
    "aria-valuetext",
    /^[\d\s,]+ l, .* marta, Me'yor .*%$/,
  );
  await expect(tugma(page, /, ochish$/).first()).toHaveAttribute(
    "aria-valuetext",
    /, \d.* (qoldi|davom etmoqda)$/,
  );

  await och(page, { nom: "hamkorlar" });
  await expect(tugma(page, /^Anvar Qodirov, .*, 8 200 000 so'm, Olinadi/)).toBeVisible();
  await page.getByRole("tab", { name: "Ta'minotchilar" }).click();
  await expect(tugma(page, /so'm, Beriladi$/).first()).toBeVisible();
  await och(page, { nom: "hamkor", kind: "m", id: "m-2" });
  await expect(tugma(page, /, \d+ kun o'tdi/).first()).toBeVisible();

  const figuralar: [Parameters<typeof och>[1], string | RegExp, RegExp][] = [
    [{ nom: "pulKunmaKun", batchId: "b-024" }, /^26-kun$/, /\d so'm$/],
    [{ nom: "pulAmallarTarixi" }, /./, /\d soʻm$/],
  ];
  for (const [marshrut, nom, qiymat] of figuralar) {
    await och(page, marshrut);
    const qator = tugma(page, nom).or(page.getByRole("group", { name: nom }));
    await expect(qator.and(page.locator("[aria-valuetext]")).first()).toHaveAttribute(
      "aria-valuetext",
      qiymat,
    );
  }
  await page.getByRole("tab", { name: "Savdo", exact: true }).click();
  await expect(tugma(page, /^Chorsu go'sht do'koni, /)).toHaveAttribute("aria-valuetext", /^[\d\s,]+ so'm$/);
});

test("a listener meets no more than two weeks of days before the tasks", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await tugma(page, /^Eslatmalar: /).click();
  await expect(tugma(page, /^Du \d+, .*vazifa$/)).toHaveCount(2);
  await expect(tugma(page, /^[A-Z][a-z] \d+, .*vazifa$/)).toHaveCount(14);
});
