import { test } from "./asos";
test("x", async ({ page, browser }) => {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  for (let i = 0; i < 5; i++) {
    await page.goto("/#galereya/unumdorlik"); await page.reload();
    await page.getByText("5-mijoz", { exact: true }).waitFor();
    await page.waitForTimeout(2000);
    await browser.startTracing(page, { categories: ["disabled-by-default-devtools.timeline", "devtools.timeline", "toplevel"] });
    await page.getByRole("button", { name: "Tanlash" }).click();
    await page.waitForTimeout(1000);
    const iz = JSON.parse((await browser.stopTracing()).toString()).traceEvents as any[];
    const t = iz.filter((e) => e.name === "RunTask" || e.name === "ThreadControllerImpl::RunTask").sort((a, b) => b.dur - a.dur).slice(0, 3);
    console.log(t.map((e) => `${(e.dur / 1000).toFixed(0)} wall ${(e.tdur / 1000).toFixed(0)} cpu`).join(" | "));
  }
});
