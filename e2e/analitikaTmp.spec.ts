import { writeFileSync } from "node:fs";
import { och, test } from "./asos";

const BOLIMLAR = (process.env.BOLIM ?? "suv,yem,nobud,harorat,vazn,hammasi").split(",");
test.setTimeout(240_000);

for (const [xojalik, manba, id] of [
  ["oqtepa", "partiya", "b-024"],
  ["chirchiq", "poda", "T-02"],
] as const) {
  test(`pictures ${manba}`, async ({ page, kir, xatolar, server }) => {
    await kir("botir", xojalik);
    await page.goto("/");
    const pid = manba === "poda" ? server.holat.xojaliklar.find((x) => x.id === xojalik)!.podalar[0]!.id : id;
    await page.setViewportSize({ width: 360, height: 2300 });
    for (const bolim of BOLIMLAR) {
      await och(page, { nom: "analitika", manba, id: pid, bolim });
      await page.waitForTimeout(1500);
      await page.screenshot({ path: `/tmp/analitika/uzun-${manba}-${bolim}.png` });
      const g = page.getByRole("tab", { name: "Grafik" });
      if (await g.count()) {
        await g.click();
        await page.waitForTimeout(700);
        await page.screenshot({ path: `/tmp/analitika/uzun-${manba}-${bolim}-g.png` });
      }
    }
    writeFileSync(`/tmp/analitika/xato-${manba}.txt`, [...new Set(xatolar)].join("\n---\n"));
  });
}
