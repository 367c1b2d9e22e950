import { beforeEach, expect, test, vi } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import { boshqaEgaYozuvlari } from "./boshqaEga";
import { type PulQoralamaYozuvi, pulQoralamalarBosh, pulQoralamaNomi, pulQoralamaQosh } from "./pulQoralama";
import type { NavbatKaliti } from "./turlar";
import { navbatXizmati } from "./xizmat";

const A: NavbatKaliti = { userId: "a", xojalikId: "x1" };
const NOM = pulQoralamaNomi(A);

const qoralama = (id: string, farq: Partial<PulQoralamaYozuvi> = {}): PulQoralamaYozuvi => ({
  id,
  turi: "TOLOV",
  marshrut: "/taminotchi/:id/tolov",
  yol: "/taminotchi/t1/tolov",
  tana: { sana: "2026-01-14", summaTiyin: 100 },
  idempotencyKey: id,
  yaratildi: "2026-01-14T10:00:00.000Z",
  sarlavha: id,
  summaTiyin: 100,
  qatorlar: [],
  xato: null,
  ...farq,
});
const eskiFayl = (royxat: unknown[], ega = A) => JSON.stringify({ ...pulQoralamalarBosh(ega), royxat });

function och() {
  const x = navbatXizmati();
  x.joriyKalitQoy(A);
  return x;
}

beforeEach(() => fayllar.nolla());

test("old drafts move into the queue by age, as uncertain ones, and their file only after a copy", async () => {
  const matn = eskiFayl([
    qoralama("2", { yaratildi: "2026-01-14T11:00:00.000Z", xato: "Rad" }),
    qoralama("1"),
    { ...qoralama("3"), summaTiyin: 0 },
  ]);
  fayllar.hujjatlar.set(NOM, matn);
  const x = och();
  const aytilgan: string[] = [];
  x.oqilmadiQoy((m) => aytilgan.push(m));
  expect(x.navbat.royxat(A).royxat).toMatchObject([
    { id: "1", seq: 1, holat: "KUTMOQDA", noaniq: true, kontragent: "t:t1", korinish: { tur: "TOLOV" } },
    { id: "2", seq: 2, holat: "XATO", xato: "Rad" },
  ]);
  expect(fayllar.hujjatlar.has(NOM)).toBe(false);
  const zaxira = [...fayllar.hujjatlar.keys()].find((n) => n.startsWith(`${NOM}.v2-kochirildi-`));
  expect(fayllar.hujjatlar.get(zaxira!)).toBe(matn);
  // the damaged third one isn't dropped in silence
  await soat.sur(1000);
  expect(aytilgan).toHaveLength(1);
});

test("killed at any step, the move neither loses nor doubles a draft", async () => {
  let tirik = false;
  for (let n = 0; !tirik; n++) {
    fayllar.nolla();
    fayllar.hujjatlar.set(NOM, eskiFayl([qoralama("1"), qoralama("2")]));
    fayllar.olimQoy(n);
    try {
      och().navbat.royxat(A);
    } catch {}
    tirik = fayllar.tirikmi();
    await fayllar.qaytaOch();
    fayllar.tokUz();
    const qolgan = och().navbat.royxat(A).royxat;
    expect(
      qolgan.map((y) => y.id),
      `step ${n}`,
    ).toEqual(["1", "2"]);
  }
});

test.each([
  ["another user's file", eskiFayl([qoralama("1")], { ...A, userId: "b" }), 0],
  ["an unreadable file", "{", 1],
])("%s stays where it is, and only the user's own loss is told, once", async (_, matn, soni) => {
  fayllar.hujjatlar.set(NOM, matn);
  const aytilgan: string[] = [];
  for (let ochilish = 0; ochilish < 2; ochilish++) {
    const y = och();
    y.oqilmadiQoy((m) => aytilgan.push(m));
    y.navbat.royxat(A);
    await soat.sur(1000);
  }
  expect(aytilgan).toHaveLength(soni);
  const x = och();
  expect(x.navbat.royxat(A).royxat).toEqual([]);
  // screens compare the answers: a move that never succeeds must not give them a new object each time
  expect(x.navbat.royxat(A)).toBe(x.navbat.royxat(A));
  expect(fayllar.hujjatlar.get(NOM)).toBe(matn);
});

test("files that name no owner are set aside, and other people's entries are counted once", async () => {
  const egasiz = JSON.stringify({ v: 1, xojalikId: "x1", royxat: [{}, {}] });
  fayllar.hujjatlar.set("pul-qoralama-x1.json", egasiz);
  fayllar.hujjatlar.set("pul-qoralama-x_2.json", egasiz);
  const b = { userId: "b", xojalikId: "x1" };
  fayllar.hujjatlar.set(pulQoralamaNomi(b), eskiFayl([qoralama("1"), qoralama("2")], b));
  const navbatda = JSON.stringify({ userId: "b", royxat: [{ idempotencyKey: "1" }] });
  fayllar.hujjatlar.set("yozuv-navbati-b-x1.json", navbatda);

  expect(await boshqaEgaYozuvlari({ userId: "a", tenantId: null })).toBe(2 + 2);
  expect(await boshqaEgaYozuvlari({ userId: "b", tenantId: null })).toBe(2);
  const log = vi.spyOn(console, "warn").mockImplementation(() => {});
  const x = och();
  const aytilgan: string[] = [];
  x.oqilmadiQoy((m) => aytilgan.push(m));
  x.navbat.royxat(A);
  await soat.sur(1000);
  expect([log.mock.calls.length, aytilgan.length]).toEqual([1, 1]);
  log.mockRestore();
  expect(fayllar.hujjatlar.has("pul-qoralama-x1.json")).toBe(false);
  expect([...fayllar.hujjatlar.values()].filter((m) => m === egasiz)).toHaveLength(2);
});

test.each<[Partial<PulQoralamaYozuvi>, string]>([
  [{ marshrut: "/savdo" }, "Bu amal internetsiz saqlanmaydi (/savdo)"],
  [{ summaTiyin: 0 }, "Summa noto'g'ri"],
  [{ summaTiyin: 0.5 }, "Summa noto'g'ri"],
  [{ idempotencyKey: "" }, "Qoralama kaliti yo'q"],
])("a money write is refused: %j", (farq, xato) => {
  expect(pulQoralamaQosh(pulQoralamalarBosh(A), qoralama("1", farq))).toEqual({ ok: false, xato });
});
