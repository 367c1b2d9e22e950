/*
 * Traces 30 wheel steps over one of two lists, a flock's water history or a gallery page, and
 * returns the ten longest main-thread tasks in milliseconds, then the sum of them all after
 * `jami`.
 */
import { kirilgan } from "@/e2e/kirilgan";
import { brauzerda, telefon } from "../olchov";
const qaysi = (suv: boolean) => brauzerda([""], async (brauzer, [server]) => {
  const { context, page } = await telefon(brauzer, server!, 1);
  if (suv) {
    await kirilgan(context, server!, "botir", "chirchiq");
    await page.goto("/");
    await page.getByRole("button", { name: /^Suv/ }).first().click();
    await page.getByRole("button", { name: /[Tt]arix/ }).first().click();
    await page.getByText("Suv tarixi").waitFor();
  } else {
    await page.goto("/#galereya/unumdorlik");
    await page.getByText("5-mijoz", { exact: true }).waitFor();
  }
  await page.waitForTimeout(3000);
  await brauzer.startTracing(page, { categories: ["toplevel", "devtools.timeline", "disabled-by-default-devtools.timeline"] });
  // Wheel events go to what lies under the mouse, so it is first put over the page.
  await page.mouse.move(180, 500);
  for (let k = 0; k < 30; k++) await page.mouse.wheel(0, 400);
  await page.waitForTimeout(500);
  const t = JSON.parse((await brauzer.stopTracing()).toString());
  const ev = t.traceEvents as any[];
  // The process id is joined to the thread id, since a thread id alone may repeat between
  // processes.
  const main = ev.filter((e) => e.name === "thread_name" && e.args.name === "CrRendererMain").map((e) => `${e.pid}/${e.tid}`);
  // Trace times are in microseconds: a `tdur` of 12500 becomes 12.5. An event without one counts
  // as 0.
  const tasks = ev.filter((e) => /RunTask|ThreadControllerImpl::RunTask/.test(e.name) && main.includes(`${e.pid}/${e.tid}`)).map((e) => (e.tdur ?? 0) / 1000).sort((a, b) => b - a);
  await context.close();
  return tasks.slice(0, 10).map((x) => x.toFixed(1)).join(" ") + " jami " + tasks.reduce((a, b) => a + b, 0).toFixed(0);
});
export default { "suv": () => qaysi(true), "mijoz": () => qaysi(false) };
