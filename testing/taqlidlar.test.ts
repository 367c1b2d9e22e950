/*
 * These tests pin down the in-memory clock, server and storage that other tests lean on. Requests
 * and timers start through the app's own `http` and `vaqt`, then `soat.sur` moves time, and the
 * traces left in `izlar` or a counter show what got through. Storage is reset before each test.
 */
import { beforeEach, expect, test } from "vitest";
import { http } from "@/platform/http";
import { hujjatlar } from "@/platform/hujjatlar";
import { vaqt } from "@/platform/vaqt";
import { fayllar } from "./fayllar";
import { type Nosozlik, skriptServer } from "./skriptServer";
import { soat } from "./soat";

beforeEach(() => fayllar.nolla());

test("timers run in order of their time, and what one starts settles before the next", async () => {
  const izlar: string[] = [];
  vaqt.taymer(() => izlar.push("ikkinchi"), 20);
  vaqt.taymer(async () => {
    izlar.push("birinchi");
    await null;
    // Set at 10 for 5 more, so due at 15, ahead of the one at 20. `bosh` is declared further down,
    // but no callback runs before `sur`.
    vaqt.taymer(() => izlar.push(`ichki ${vaqt.hozir() - bosh}`), 5);
  }, 10);
  // The returned function cancels the timer; uncalled, it would fire at 15, within the 30.
  vaqt.taymer(() => izlar.push("bekor"), 15)();
  vaqt.taymer(() => izlar.push("kech"), 31);
  const bosh = vaqt.hozir();
  await soat.sur(30);
  expect(izlar).toEqual(["birinchi", "ichki 15", "ikkinchi"]);
  expect(vaqt.hozir() - bosh).toBe(30);
});

// The last column counts runs of the route: a lost answer still leaves 1, while `orniga` skips the
// route and leaves 0.
test.each<[string, Nosozlik, string, number]>([
  ["answered", {}, '200 {"id":"7"}', 1],
  ["never arrived", { uzilish: "yetmadi" }, "xato", 0],
  ["handled, answer lost", { uzilish: "javobsiz" }, "xato", 1],
  ["cut in the body", { uzilish: "kesik" }, "200 xato", 1],
  ["refused in its place", { orniga: { status: 503 } }, "503 ", 0],
])("server: %s", async (_, nosozlik, kutilgan, bajarilgan) => {
  const server = skriptServer();
  let son = 0;
  server.qoy("POST", "/broyler/:id/yem", (s) => {
    son++;
    return { tana: { id: s.params.id } };
  });
  server.nosozliklar.push(nosozlik);
  const natija = await http
    .sorov("https://server.sinov/api/v1/broyler/7/yem", { method: "POST", headers: {}, body: "{}" })
    .then(
      async (j) => `${j.status} ${await j.matn().catch(() => "xato")}`,
      () => "xato",
    );
  expect([natija, son]).toEqual([kutilgan, bajarilgan]);
});

test("a dead process writes nothing, hears no answer and no timer; the server has its request", async () => {
  const server = skriptServer();
  server.qoy("GET", "/men", { kechikish: 100 });
  const izlar: string[] = [];
  const iz = () => izlar.push("eski jarayon");
  // Both outcomes leave a trace, so a rejection would be noticed as well as an answer.
  http.sorov("https://server.sinov/api/v1/men", { method: "GET", headers: {} }).then(iz, iz);
  vaqt.taymer(iz, 50);
  fayllar.olimQoy(1);
  expect(() => hujjatlar.yoz("a", "1234")).toThrow();
  expect(() => hujjatlar.oqi("a")).toThrow();
  await fayllar.qaytaOch();
  await soat.sur(1000);
  expect(izlar).toEqual([]);
  expect(server.sorovlar).toHaveLength(1);
  // The write that threw had still put down two of its four characters.
  expect(hujjatlar.oqi("a")).toBe("12");
});
