import { afterEach, expect, test } from "vitest";
import { rasmTanlash } from "@/platform/rasmTanlash";
import type { RasmNatijasi as Tanlash } from "@/platform/turlar";
import { tashqiAmalDavomida } from "../lock/tashqiAmal";
import type { ApiSorov } from "../net/sorov";
import { RASM_MAX_BAYT, rasmOlish } from "./rasmOlish";
import { RASM_YOLI, rasmYuklandimi } from "./yuborish";

const asl = { ...rasmTanlash };
afterEach(() => void Object.assign(rasmTanlash, asl));

const rasm = (base64: string | null): Tanlash => ({ tur: "ok", uri: "file:///a.jpg", base64, mime: null });
const engKatta = "A".repeat((RASM_MAX_BAYT / 3) * 4);

test.each<[string, Partial<typeof rasmTanlash>, unknown]>([
  [
    "taken",
    { kamera: async () => rasm("AAAA") },
    { tur: "ok", rasm: { uri: "file:///a.jpg", base64: "AAAA" } },
  ],
  ["left without a picture", {}, { tur: "bekor" }],
  [
    "no permission",
    { kameraSora: async () => false },
    { tur: "xato", matn: expect.stringMatching(/^Kameraga.*galereyadan/) },
  ],
  ["unreadable", { kamera: async () => rasm(null) }, { tur: "xato", matn: expect.stringContaining("o'qib") }],
  ["as large as allowed", { kamera: async () => rasm(engKatta) }, { tur: "ok" }],
  [
    "too large",
    { kamera: async () => rasm(`${engKatta}A`) },
    { tur: "xato", matn: expect.stringContaining("4 MB") },
  ],
  [
    "the camera breaks",
    {
      kamera: async () => {
        throw new Error("kamera");
      },
    },
    { tur: "xato", matn: expect.stringContaining("qayta urinib") },
  ],
])("a photo: %s", async (_nom, tanlash, kutilgan) => {
  Object.assign(rasmTanlash, tanlash);
  expect(await rasmOlish("kamera")).toMatchObject(kutilgan as object);
});

test("the PIN lock waits for the question and for the gallery", async () => {
  const izlar: boolean[] = [];
  rasmTanlash.galereyaSora = async () => izlar.push(tashqiAmalDavomida()) > 0;
  rasmTanlash.galereya = async () => {
    izlar.push(tashqiAmalDavomida());
    return { tur: "bekor" };
  };
  await rasmOlish("galereya");
  expect([...izlar, tashqiAmalDavomida()]).toEqual([true, true, false]);
});

test("a photo has a minute to get through, and its loss is an answer", async () => {
  const yuborilgan: unknown[] = [];
  const api = (async (...sorov: unknown[]) => void yuborilgan.push(sorov)) as ApiSorov;
  const uzilgan = (() => Promise.reject(new Error("tarmoq"))) as ApiSorov;
  const olingan = { uri: "file:///a.jpg", base64: "AAAA" };
  const yol = RASM_YOLI.partiya("b/1");
  expect([
    await rasmYuklandimi(api, yol, olingan, "k"),
    await rasmYuklandimi(uzilgan, yol, olingan, "k"),
  ]).toEqual([true, false]);
  expect(yuborilgan).toEqual([["POST", "/broyler/b%2F1/rasm", { rasm: { base64: "AAAA" } }, "k", 60_000]]);
});
