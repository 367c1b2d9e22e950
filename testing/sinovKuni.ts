/**
 * Tests live on one day: what "this month" holds, or whether midnight comes in the middle of a test, must not hang on
 * when they run. `SINOV_VAQTI=2027-01-01T00:10+05:00` tries another moment.
 */
const { SINOV_VAQTI = "2026-12-23T15:00+05:00" } = process.env;

const siljish = Date.parse(SINOV_VAQTI) - Date.now();

/** Stands by itself, so that a page can run it, too. A clock that a test installs in the page later stays on top. */
function soatniSur(ms: number): void {
  const belgi = Symbol.for("sinovKuni");
  if (belgi in globalThis) return;
  Object.defineProperty(globalThis, belgi, { value: true });
  const hozir = () => asl.now() + ms;
  const asl = Date;
  globalThis.Date = new Proxy(asl, {
    construct: (qolip, q, yangi) => Reflect.construct(qolip, q.length > 0 ? q : [hozir()], yangi),
    get: (qolip, nom) => (nom === "now" ? hozir : Reflect.get(qolip, nom)),
  });
}

soatniSur(siljish);

/** Brings the pages of a browser to the same moment. */
export const sahifalarSoati = (context: { addInitScript(ish: { content: string }): Promise<unknown> }) =>
  // tsx wraps every function in a helper of its own, which a page doesn't have
  context.addInitScript({ content: `{ const __name = (f) => f; (${soatniSur})(${siljish}); }` });
