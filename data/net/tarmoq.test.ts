import { beforeEach, expect, test, vi } from "vitest";
import { korinishQoy } from "@/platform/ilovaHolati.memory";
import { tarmoqQoy } from "@/platform/tarmoqHodisa.memory";
import { fayllar } from "@/testing/fayllar";
import { skriptServer } from "@/testing/skriptServer";
import { soat } from "@/testing/soat";
import { tarmoqKuzatuvniUla } from "./kuzatuv";
import { retryAfterMs } from "./sarlavha";
import { sorov } from "./sorov";
import {
  serverBandBelgila,
  serverBandGacha,
  tarmoqDarvozaKuzat,
  tarmoqHolati,
  tarmoqKorinishObuna,
  tarmoqKorinishOflaynmi,
  tarmoqniTiklaTest,
  tarmoqObuna,
  tarmoqOnlaynBolganda,
  tarmoqProbaHozirKut,
  tarmoqSignal,
} from "./tarmoq";

let server: ReturnType<typeof skriptServer>;
const probalar = () => server.sorovlar.filter((s) => s.yol === "/salomatlik").length;

beforeEach(() => {
  fayllar.nolla();
  tarmoqniTiklaTest();
  korinishQoy("active");
  tarmoqQoy(true);
  server = skriptServer();
  soat.tasodif({ qiymat: 0.5 });
});

test("probes back off until the server answers, and tell who waits for it", async () => {
  const uz = tarmoqKuzatuvniUla();
  const korilgan: string[] = [];
  const qaytdi = vi.fn();
  tarmoqObuna(() => korilgan.push(tarmoqHolati().holat));
  tarmoqOnlaynBolganda(qaytdi);
  await soat.tin();
  server.nosozliklar.push({ uzilish: "yetmadi" }, { uzilish: "yetmadi" });
  await sorov("POST", "/x").catch(() => {});
  expect(korilgan).toEqual(["oflayn"]);

  await soat.sur(4999);
  expect([korilgan.length, tarmoqHolati().urinish]).toEqual([1, 0]);
  await soat.sur(1);
  expect(korilgan).toEqual(["oflayn", "tekshirilmoqda", "oflayn"]);
  expect(tarmoqHolati().urinish).toBe(1);
  await soat.sur(9999);
  expect(qaytdi).not.toHaveBeenCalled();
  await soat.sur(1);
  expect(tarmoqHolati()).toMatchObject({ holat: "onlayn", urinish: 0 });
  expect(qaytdi).toHaveBeenCalledTimes(1);
  uz();
  expect(soat.taymerSoni()).toBe(0);
});

test("the phone's word of a connection only asks the server sooner", async () => {
  const uz = tarmoqKuzatuvniUla();
  await soat.tin();
  tarmoqQoy(false);
  expect(tarmoqHolati().holat).toBe("oflayn");
  server.aloqa = false;
  tarmoqQoy(true);
  await soat.tin();
  expect(tarmoqHolati()).toMatchObject({ holat: "oflayn", urinish: 1 });
  server.aloqa = true;
  await Promise.all([tarmoqProbaHozirKut(), tarmoqProbaHozirKut()]);
  expect([tarmoqHolati().holat, probalar()]).toEqual(["onlayn", 1]);
  uz();
});

test("the banner waits ten seconds of one drop", async () => {
  const xabar = vi.fn();
  tarmoqKorinishObuna(xabar);
  tarmoqSignal({ tur: "tarmoqXato" });
  await soat.sur(9000);
  tarmoqSignal({ tur: "javob", vaqt: 1 });
  await soat.sur(5000);
  tarmoqSignal({ tur: "tarmoqXato" });
  // a clock that somebody sets changes no length of time
  soat.qoy(0);
  await soat.sur(9999);
  expect([tarmoqKorinishOflaynmi(), xabar.mock.calls.length]).toEqual([false, 0]);
  await soat.sur(1);
  expect(tarmoqKorinishOflaynmi()).toBe(true);
  tarmoqSignal({ tur: "javob", vaqt: 2 });
  expect([tarmoqKorinishOflaynmi(), xabar.mock.calls.length]).toEqual([false, 2]);
});

test("a heartbeat runs only in the foreground behind an online-only action", async () => {
  const uz = tarmoqKuzatuvniUla();
  await soat.sur(60_000);
  const qoyib = tarmoqDarvozaKuzat();
  const ikkinchi = tarmoqDarvozaKuzat();
  qoyib();
  qoyib();
  await soat.sur(30_000);
  expect(probalar()).toBe(1);
  korinishQoy("background");
  await soat.sur(90_000);
  expect(probalar()).toBe(1);
  korinishQoy("active");
  server.aloqa = false;
  await soat.sur(30_000);
  // it was online when the probe began, so this counts as no failed try
  expect(tarmoqHolati()).toMatchObject({ holat: "oflayn", urinish: 0 });
  ikkinchi();
  uz();
});

test("a slow request asks whether the network is still there, once in ten seconds", async () => {
  const uz = tarmoqKuzatuvniUla();
  server.qoy("GET", "/sekin", { kechikish: 3000 });
  const birga = [sorov("GET", "/sekin"), sorov("GET", "/sekin")];
  await soat.sur(3000);
  await Promise.all(birga);
  expect(probalar()).toBe(1);
  uz();
});

test("the later busy time stays", () => {
  const hozir = Date.UTC(2026, 0, 15, 7);
  serverBandBelgila(hozir + 30_000);
  serverBandBelgila(hozir + 2000);
  serverBandBelgila(Number.NaN);
  expect(serverBandGacha()).toBe(hozir + 30_000);
});

const SERVER = Date.UTC(2026, 0, 1);
const sana = (s: number) => new Date(SERVER + s * 1000).toUTCString();
test.each([
  ["120", [48_000, 60_000]],
  ["0", [800, 1200]],
  [null, [4000, 6000]],
  ["1.5", [4000, 6000]],
  [sana(10), [8000, 12_000]],
  [sana(-10), [800, 1200]],
])("retry-after %j", (matn, kutilgan) => {
  const telefonSoati = 5;
  expect([0, 1].map((r) => retryAfterMs(matn, telefonSoati, r, SERVER))).toEqual(kutilgan);
});
