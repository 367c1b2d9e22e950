import { beforeEach, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { type Nosozlik, type SkriptJavob, skriptServer } from "@/testing/skriptServer";
import { soat } from "@/testing/soat";
import { apiManzilTanla } from "./manzil";
import { type SorovSozlama, type SorovUsuli, salomatlikProbasi, sorov } from "./sorov";
import { serverBandGacha, tarmoqHolati, tarmoqniTiklaTest, tarmoqSignal } from "./tarmoq";
import { ApiXato, SorovBekor, TARMOQ_XATO_XABARI } from "./xato";

let server: ReturnType<typeof skriptServer>;
beforeEach(() => {
  fayllar.nolla();
  tarmoqniTiklaTest();
  server = skriptServer();
  soat.tasodif({ qiymat: 0.5 });
});

const tarmoq = { status: null, kod: "TARMOQ", message: TARMOQ_XATO_XABARI, tarmoqmi: true };
const xatosi = (status: number, tana: unknown, headers = {}): SkriptJavob => ({ status, tana, headers });

test.each<[string, SkriptJavob, Nosozlik, unknown, string]>([
  ["a body", { tana: { a: 1 } }, {}, { a: 1 }, "onlayn"],
  ["no body", { status: 204 }, {}, null, "onlayn"],
  ["no JSON", { tana: "OK" }, {}, null, "onlayn"],
  [
    "a plain word that is called JSON",
    { tana: "OK", headers: { "content-type": "application/json" } },
    {},
    null,
    "onlayn",
  ],
  ["a gateway's page", { tana: "\ufeff\n<!DOCTYPE html><title>Wi-Fi</title>" }, {}, tarmoq, "oflayn"],
  [
    "a Wi-Fi page that begins otherwise",
    { tana: "<script>location='/kirish'</script>" },
    {},
    tarmoq,
    "oflayn",
  ],
  ["a connection cut while the body is read", { tana: { a: 1 } }, { uzilish: "kesik" }, tarmoq, "oflayn"],
  [
    "a body that the phone gives as whole although it was cut",
    { tana: '{"a":[1', headers: { "content-type": "application/json" } },
    {},
    tarmoq,
    "oflayn",
  ],
  ["a lost answer", { tana: { a: 1 } }, { uzilish: "javobsiz" }, tarmoq, "oflayn"],
  [
    "a refusal",
    xatosi(409, { xato: { kod: "BAND", xabar: "Band", hisob: 7 } }),
    {},
    { status: 409, kod: "BAND", message: "Band", tafsilot: { hisob: 7 }, retryAfterMs: null },
    "onlayn",
  ],
  [
    "a refusal with a number for its code",
    xatosi(400, { xato: { kod: 5, xabar: "Yomon" } }),
    {},
    { kod: "XATO", message: "Yomon" },
    "onlayn",
  ],
  [
    "a page instead of an error",
    xatosi(500, "<h1>500</h1>"),
    {},
    { status: 500, kod: "XATO", message: "Server xatosi (500)", tafsilot: null },
    "onlayn",
  ],
  ["429", xatosi(429, {}, { "retry-after": "2" }), {}, { status: 429, retryAfterMs: 2000 }, "onlayn"],
])("%s", async (_nom, javob, nosozlik, kutilgan, holat) => {
  server.qoy("POST", "/x", javob);
  server.nosozliklar.push(nosozlik);
  const natija = await sorov("POST", "/x", { tana: {} }).catch((x: unknown) => x);
  if (kutilgan !== null && "message" in (kutilgan as object)) expect(natija).toBeInstanceOf(ApiXato);
  if (kutilgan === null) expect(natija).toBeNull();
  else expect(natija).toMatchObject(kutilgan as object);
  expect(tarmoqHolati().holat).toBe(holat);
});

test.each(["", "OK"])("a reader who gets %j for JSON has no answer", async (tana) => {
  server.qoy("GET", "/x", { tana, headers: { "content-type": "application/json" } });
  await expect(sorov("GET", "/x")).rejects.toMatchObject(tarmoq);
});

test("only what is given goes into the headers", async () => {
  server.qoy("POST", "/x", {});
  await sorov("POST", "/x", { token: "t", xojalikId: "f", idempotentKalit: "k", tana: { a: 1 } });
  await sorov("POST", "/x", { token: "", xojalikId: null });
  const [toliq, yalang] = server.sorovlar;
  expect(toliq).toMatchObject({ tana: { a: 1 } });
  expect(toliq!.headers).toEqual({
    accept: "application/json",
    "content-type": "application/json",
    authorization: "Bearer t",
    "x-xojalik-id": "f",
    "idempotency-key": "k",
  });
  expect(yalang).toMatchObject({ tana: undefined, headers: { accept: "application/json" } });
  expect(Object.keys(yalang!.headers)).toHaveLength(1);
});

test.each<[SorovUsuli, SorovSozlama, boolean, number]>([
  ["GET", {}, false, 15000],
  ["GET", {}, true, 4000],
  ["GET", { kutishMs: 20000 }, true, 20000],
  ["POST", {}, true, 15000],
])("%s %j, offline %s: given up after %i ms", async (usul, sozlama, oflayn, ms) => {
  if (oflayn) tarmoqSignal({ tur: "tarmoqXato" });
  server.nosozliklar.push({ kechikish: Number.POSITIVE_INFINITY });
  let xato: unknown = null;
  void sorov(usul, "/x", sozlama).catch((x: unknown) => {
    xato = x;
  });
  await soat.sur(ms - 1);
  expect(xato).toBeNull();
  await soat.sur(1);
  expect(xato).toMatchObject(tarmoq);
  tarmoqniTiklaTest();
  expect(soat.taymerSoni()).toBe(0);
});

test("a caller cancels reads, never writes", async () => {
  server.qoy("GET", "/x", { kechikish: 100 });
  server.qoy("POST", "/x", { kechikish: 100, tana: "7" });
  const bekor = new AbortController();
  const natijalar = Promise.allSettled(
    (["GET", "POST"] as const).map((usul) => sorov(usul, "/x", { signal: bekor.signal })),
  );
  bekor.abort();
  await soat.sur(100);
  const [oqish, yozish] = await natijalar;
  expect(oqish).toMatchObject({ reason: expect.any(SorovBekor) });
  expect(yozish).toMatchObject({ value: 7 });
  await expect(sorov("GET", "/x", { signal: bekor.signal })).rejects.toBeInstanceOf(SorovBekor);
  expect(server.sorovlar).toHaveLength(2);
  expect(tarmoqHolati().holat).toBe("onlayn");
});

test("503 marks the server busy for as long as it asks; a clock set back ends it", async () => {
  server.qoy("GET", "/x", xatosi(503, {}, { "retry-after": "30" }));
  await expect(sorov("GET", "/x")).rejects.toMatchObject({ status: 503, retryAfterMs: null });
  await soat.sur(29_999);
  expect(serverBandGacha()).not.toBeNull();
  await soat.sur(1);
  expect(serverBandGacha()).toBeNull();
  await expect(sorov("GET", "/x")).rejects.toThrow();
  soat.qoy(0);
  expect(serverBandGacha()).toBeNull();
});

test("the probe takes any answer, and tells the network state nothing", async () => {
  expect(await salomatlikProbasi()).toBe(true);
  server.aloqa = false;
  expect(await salomatlikProbasi()).toBe(false);
  expect(tarmoqHolati().holat).toBe("onlayn");
});

test.each([
  ["", false, null, false],
  ["HTTPS://a.uz", false, "HTTPS://a.uz", false],
  ["http://a.uz", false, null, true],
  ["http://10.0.2.2:8080", true, "http://10.0.2.2:8080", false],
])("address %j, plain allowed %s", (qiymat, ochiq, manzil, rad) => {
  expect(apiManzilTanla(qiymat, ochiq)).toEqual({ manzil, rad });
});
