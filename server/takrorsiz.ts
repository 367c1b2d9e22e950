import { createMiddleware } from "hono/factory";
import type { Holat, Yozuv } from "./holat";
import { ortgaQaytar } from "./ledger/yozuvchi";
import { type Muhit, oqilmaganlar } from "./muhit";
import { Rad } from "./xato";

const navbatlar = new WeakMap<Holat, Promise<unknown>>();

/** Runs the writes of one state one after another, so that a repeat never overtakes the write it repeats. */
function navbatda<T>(holat: Holat, ish: () => Promise<T>): Promise<T> {
  const natija = (navbatlar.get(holat) ?? Promise.resolve()).then(ish);
  navbatlar.set(
    holat,
    natija.catch(() => {}),
  );
  return natija;
}

/** An account's phone and devices are changed without a key, and so is the sign-out. */
const KALITSIZ = /^\/(chiqish$|profil\/(telefon|qurilmalar)\/)/;

const bir = (a: Yozuv, b: Yozuv) => a.usul === b.usul && a.yol === b.yol && a.tana === b.tana;

/**
 * Carries out each write once. The key is looked up before any rule of the route: a repeat gets the stored
 * answer even when the farm has changed meanwhile. A refused write leaves its key free, so it can be mended.
 *
 * A write with a field that its route hasn't read is refused afterwards, for a misspelt one would be lost without a
 * word. The ledgers take back what was written; a change outside of them, as of an account, stays.
 */
export const takrorsiz = createMiddleware<Muhit>((c, next) => {
  const { holat, kim } = c.var;
  if (c.req.method === "GET") return next();
  return navbatda(holat, async () => {
    const yozuv: Yozuv = {
      kalit: c.req.header("idempotency-key") || null,
      kimId: kim.id,
      xojalikId: c.req.header("x-xojalik-id") ?? null,
      usul: c.req.method,
      yol: c.req.path.replace(/^\/api\/v1/, ""),
      tana: await c.req.text(),
      status: 0,
      javob: "",
      vaqt: holat.soat(),
    };
    if (yozuv.kalit === null && !KALITSIZ.test(yozuv.yol))
      throw new Rad(400, "IDEM_KALIT_YOQ", "Yozuv kaliti yo'q");
    const avvalgi = yozuv.kalit !== null && holat.yozuvlar.find((y) => y.kalit === yozuv.kalit);
    if (avvalgi) {
      if (avvalgi.kimId !== yozuv.kimId || avvalgi.xojalikId !== yozuv.xojalikId)
        throw new Rad(409, "IDEM_BOSHQA_EGA", "Bu yozuv boshqa foydalanuvchi yoki xo'jalikka tegishli");
      if (!bir(avvalgi, yozuv))
        throw new Rad(409, "IDEM_TANA_FARQ", "Bu yozuv avval boshqa qiymat bilan saqlangan");
      return c.body(avvalgi.javob, avvalgi.status as 200, { "content-type": "application/json" });
    }
    for (const x of holat.xojaliklar) x.daftar.ortga.length = 0;
    await next();
    if (c.res.ok) {
      const begona = await oqilmaganlar(c);
      if (begona.length === 0) {
        holat.yozuvlar.push({ ...yozuv, status: c.res.status, javob: await c.res.clone().text() });
        return;
      }
      c.res = c.json(new Rad(422, "MAYDON_NOMALUM", `Noma'lum maydon: ${begona.join(", ")}`).tana, 422);
    }
    holat.xojaliklar.forEach(ortgaQaytar);
  });
});
