import { beforeEach, expect, test } from "vitest";
import { tarmoqHozirOflaynmi, tarmoqniTiklaTest } from "@/data/net/tarmoq";
import { fayllar } from "@/testing/fayllar";
import { foydalanuvchiApi, hozirIso, tolov, yangiYozuv } from "@/testing/navbat";
import { type KelganSorov, type SkriptJavob, skriptServer } from "@/testing/skriptServer";
import { soat } from "@/testing/soat";
import { avtoYuborish } from "./avtoYuborish";
import { boshqaEgaYozuvlari, diskdagiKalitlar, ozYozuvlariSoni } from "./boshqaEga";
import { navbatFaylNomi, navbatKalitEgasi } from "./ega";
import type { NavbatKaliti } from "./turlar";
import { apiYuboruvchi, navbatXizmati } from "./xizmat";

const A: NavbatKaliti = { userId: "a", xojalikId: "x1" };
const B: NavbatKaliti = { userId: "b", xojalikId: "x1" };
const api = foydalanuvchiApi(A);
const yuboruvchi = apiYuboruvchi(api);

let server: ReturnType<typeof skriptServer>;
let x: ReturnType<typeof navbatXizmati>;
let avto: ReturnType<typeof avtoYuborish>;

/** The app starts; nobody is signed in yet. */
function och() {
  tarmoqniTiklaTest();
  x = navbatXizmati();
  avto = avtoYuborish(x);
}

beforeEach(() => {
  fayllar.nolla();
  server = skriptServer();
  javob({ tana: {} });
  och();
  x.joriyKalitQoy(A);
});

const javob = (j: SkriptJavob | ((s: KelganSorov) => SkriptJavob)) => server.qoy("POST", "/.+", j);
const rad = (status: number, kod: string): SkriptJavob => ({
  status,
  tana: { xato: { kod, xabar: "Yoʻq!" } },
});
const kalitlar = () => server.sorovlar.map((s) => s.headers["idempotency-key"]);
const qolgan = (ega = A) => x.navbat.royxat(ega).royxat.map((y) => [y.id, y.holat]);
const yozuv = (id: string) => x.navbat.royxat(A).royxat.find((y) => y.id === id)!;

test("a write is sent at once, waits without a network, and goes back to the form when refused", async () => {
  javob({ tana: { ok: 1 } });
  expect(await x.yoz(api, A, yangiYozuv())).toEqual({ navbatda: false, javob: { ok: 1 } });
  expect(x.navbat.yuborilganHalqa()).toBe(1);

  javob(rad(422, "NOTOGRI"));
  await expect(x.yoz(api, A, yangiYozuv())).rejects.toMatchObject({ status: 422, message: "Yoʻq!" });
  expect(qolgan()).toEqual([]);

  server.aloqa = false;
  expect(await x.yoz(api, A, yangiYozuv({ id: "1" }))).toEqual({
    navbatda: true,
    id: "1",
    holat: "KUTMOQDA",
  });
  expect(yozuv("1")).toMatchObject({ urinishlar: 1, noaniq: true, oxirgiKod: "TARMOQ" });

  // refused after an attempt that may have got through: never dropped
  server.aloqa = true;
  javob(rad(409, "IDEM_TANA_FARQ"));
  expect(await x.yoz(api, A, { ...yangiYozuv({ id: "1" }), tana: yozuv("1").tana })).toMatchObject({
    holat: "XATO",
  });
});

test("a corrected amount under a held key is refused, not reported as saved", async () => {
  server.aloqa = false;
  await x.yoz(api, A, tolov("t1"));
  await expect(x.yoz(api, A, tolov("t1", "m1", 1))).rejects.toMatchObject({ kod: "IDEM_TANA_FARQ" });
  expect(yozuv("t1").tana).toMatchObject({ summaTiyin: 500_000 });
});

test("a write goes behind the waiting ones, and all leave in order", async () => {
  server.aloqa = false;
  await x.yoz(api, A, yangiYozuv({ id: "1" }));
  server.aloqa = true;
  server.sorovlar.length = 0;
  expect(await x.yoz(api, A, yangiYozuv({ id: "2" }))).toMatchObject({ navbatda: true });
  await soat.tin();
  expect(kalitlar()).toEqual(["1", "2"]);
  expect(qolgan()).toEqual([]);
});

test("killed at any step, a stored write reaches the server once and under one key", async () => {
  let tirik = false;
  for (let n = 0; !tirik; n++) {
    fayllar.nolla();
    server = skriptServer();
    const kelgan = new Set<string>();
    javob((s) => {
      kelgan.add(s.headers["idempotency-key"]!);
      return { tana: {} };
    });
    och();
    x.joriyKalitQoy(A);
    fayllar.olimQoy(n);
    const natija = x.yoz(api, A, yangiYozuv({ id: "1" })).catch(() => null);
    await soat.tin();
    tirik = fayllar.tirikmi();
    await fayllar.qaytaOch();
    och();
    x.joriyKalitQoy(A);
    await x.navbat.yubor(A, yuboruvchi);
    expect(qolgan(), `step ${n}`).toEqual([]);
    // two steps write the new file; from then on the record exists
    expect([...kelgan], `step ${n}`).toEqual(n < 2 ? [] : ["1"]);
    if (tirik) expect(await natija).toEqual({ navbatda: false, javob: {} });
  }
});

test("what is added, deleted or typed anew while an answer is on its way stays so", async () => {
  for (const id of ["1", "2", "3"]) x.navbat.qosh(A, yangiYozuv({ id }));
  javob({ tana: {}, kechikish: 1000 });
  const yurish = x.navbat.yubor(A, yuboruvchi);
  x.navbat.ochir(A, "1");
  x.navbat.ochir(A, "2");
  x.navbat.qosh(A, yangiYozuv({ id: "1", tana: { sana: "2026-01-15", kg: 41 } }));
  x.navbat.qosh(A, yangiYozuv({ id: "4" }));
  expect(await x.navbat.yubor(A, yuboruvchi)).toMatchObject({ holat: "BAND", yuborildi: 0 });
  await soat.sur(1500);
  x.navbat.qosh(A, yangiYozuv({ id: "5" }));
  await soat.sur(10_000);
  await yurish;
  expect(kalitlar()).toEqual(["1", "3"]);
  expect(qolgan().map(([id]) => id)).toEqual(["1", "4", "5"]);
  expect(yozuv("1")).toMatchObject({ urinishlar: 0, tana: { kg: 41 } });
});

test("nothing more of a user's is sent, shown or changed once another has signed in", async () => {
  const korsatilgan: unknown[] = [];
  x.xabarQoy((m) => korsatilgan.push(m));
  x.yuborildiQoy((y) => korsatilgan.push(y));
  for (const id of ["1", "2"]) x.navbat.qosh(A, tolov(id));
  javob({ tana: { avansTiyin: 100 }, kechikish: 1000 });
  const yurish = x.navbat.yubor(A, yuboruvchi);
  x.joriyKalitQoy(null);
  x.joriyKalitQoy(B);
  await soat.sur(10_000);

  expect(await yurish).toMatchObject({ holat: "EGA_ALMASHDI", yuborildi: 1 });
  expect(kalitlar()).toEqual(["1"]);
  expect(korsatilgan).toEqual([]);
  expect(qolgan(A)).toEqual([["2", "KUTMOQDA"]]);
  expect(await boshqaEgaYozuvlari(navbatKalitEgasi(B))).toBe(1);
  expect(await boshqaEgaYozuvlari(navbatKalitEgasi(A))).toBe(0);
  expect([A, { ...A, xojalikId: "x2" }, B].map(ozYozuvlariSoni)).toEqual([1, 1, 0]);
  // a sheet that A has handed over isn't offered to B
  expect([...diskdagiKalitlar()]).toEqual(["2"]);

  const begona = { kod: "BOSHQA_EGA" };
  expect(x.navbat.qosh(A, yangiYozuv())).toMatchObject(begona);
  expect(x.navbat.qaytaNavbatga(A, "2")).toMatchObject(begona);
  expect(() => x.navbat.ochir(A, "2")).toThrow("boshqa foydalanuvchiniki");
  await expect(x.yoz(api, A, yangiYozuv())).rejects.toMatchObject(begona);
  expect(await x.navbat.yubor(A, yuboruvchi)).toMatchObject({ holat: "EGA_ALMASHDI" });

  // what A's queue won't understand never leaves: its sheet must not go for it
  const nom = navbatFaylNomi(A);
  fayllar.hujjatlar.set(nom, fayllar.hujjatlar.get(nom)!.replace('"KUTMOQDA"', '"?"'));
  expect([...diskdagiKalitlar()]).toEqual([]);
});

test.each([null, B, { ...A, xojalikId: "x2" }])(
  "refused after its user has left the form (%j): the record stays, with its reason",
  async (keyingi) => {
    javob({ ...rad(422, "NOTOGRI"), kechikish: 1000 });
    const natija = x.yoz(api, A, yangiYozuv({ id: "1" }));
    x.joriyKalitQoy(keyingi);
    await soat.sur(1000);
    expect(await natija).toMatchObject({ navbatda: true, holat: "XATO" });
    expect(yozuv("1")).toMatchObject({ holat: "XATO", xato: "Yoʻq!" });
  },
);

test("refused after a second press was told that it waits: the record stays, with its reason", async () => {
  javob({ ...rad(422, "NOTOGRI"), kechikish: 1000 });
  const y = yangiYozuv({ id: "1" });
  const birinchi = x.yoz(api, A, y);
  expect(await x.yoz(api, A, y)).toMatchObject({ navbatda: true, holat: "KUTMOQDA" });
  await soat.sur(1000);
  expect(await birinchi).toMatchObject({ navbatda: true, holat: "XATO" });
  expect(yozuv("1")).toMatchObject({ holat: "XATO", xato: "Yoʻq!" });
});

test("refused when its form has been left: the record stays, with its reason", async () => {
  javob(rad(422, "NOTOGRI"));
  expect(await x.yoz(api, A, yangiYozuv({ id: "1" }), () => false)).toMatchObject({ holat: "XATO" });
  expect(yozuv("1")).toMatchObject({ holat: "XATO", xato: "Yoʻq!" });
});

test("the farm changes during a run: the rest waits for its own farm", async () => {
  for (const id of ["1", "2"]) x.navbat.qosh(A, yangiYozuv({ id }));
  javob({ tana: {}, kechikish: 1000 });
  const yurish = avto.yubor(api, A);
  x.joriyKalitQoy({ ...A, xojalikId: "x2" });
  await soat.sur(10_000);
  await yurish;
  expect(kalitlar()).toEqual(["1"]);
});

test("a failed entry is told of once, and holds back the later ones of its counterparty, and only those", async () => {
  const radlar: unknown[] = [];
  x.radQoy((yozuvlar) => radlar.push(...yozuvlar));
  javob((s) => (s.tana.mijozId === "m1" ? rad(422, "TOPILMADI") : { tana: {} }));
  for (const y of [tolov("1", "m1"), tolov("2", "m1"), tolov("3", "m2")]) x.navbat.qosh(A, y);
  const hisobot = { holat: "TUGADI", yuborildi: 1, xato: 1, blok: 1, oflayn: false };
  expect(await x.navbat.yubor(A, yuboruvchi)).toEqual(hisobot);
  expect(yozuv("2")).toMatchObject({
    holat: "BLOK",
    blokId: "1",
    xato: "Oldingi «1» yozuvi xato — avval uni hal qiling",
  });
  expect(await x.navbat.yubor(A, yuboruvchi)).toEqual({ ...hisobot, yuborildi: 0, xato: 0, blok: 0 });
  expect(radlar).toEqual([yozuv("1")]);
  expect(await x.yoz(api, A, tolov("4", "m1"))).toMatchObject({ navbatda: true, holat: "BLOK" });
  await soat.tin();

  server.sorovlar.length = 0;
  javob({ tana: {} });
  expect(x.navbat.qaytaNavbatga(A, "1")).toEqual({ ok: true });
  expect(yozuv("2")).toMatchObject({ holat: "KUTMOQDA", xato: null, blokId: null });
  await x.navbat.yubor(A, yuboruvchi);
  expect(kalitlar()).toEqual(["1", "2", "4"]);

  // settled before the run has ended
  javob((s) => (s.tana.mijozId === "m1" ? rad(422, "TOPILMADI") : { tana: {}, kechikish: 1000 }));
  for (const y of [tolov("5", "m1"), tolov("6", "m2")]) x.navbat.qosh(A, y);
  const yurish = x.navbat.yubor(A, yuboruvchi);
  await soat.sur(500);
  expect(yozuv("5")).toMatchObject({ holat: "XATO" });
  x.navbat.ochir(A, "5");
  await soat.sur(1000);
  expect(await yurish).toMatchObject({ yuborildi: 1, xato: 1 });
  expect(radlar).toHaveLength(1);
});

test("on a full phone a press on a refused record ends in words, and the record stays as it is", async () => {
  x.navbat.qosh(A, yangiYozuv({ id: "1" }));
  javob(rad(422, "NOTOGRI"));
  await x.navbat.yubor(A, yuboruvchi);
  for (const bos of [() => x.navbat.qaytaNavbatga(A, "1"), () => x.navbat.ochir(A, "1")]) {
    fayllar.xatoQoy(0);
    expect(bos).toThrow("telefon xotirasiga yozib boʻlmadi");
  }
  expect(qolgan()).toEqual([["1", "XATO"]]);
});

test("a payment above the debt is mended and sent again in the same run", async () => {
  const xabarlar: string[] = [];
  x.xabarQoy((...m) => xabarlar.push(...m));
  javob((s) => (s.tana.avansga ? { tana: { avansTiyin: 150_000 } } : rad(409, "MIJOZ_QARZDAN_ORTIQ")));
  x.navbat.qosh(A, tolov("1"));
  expect(await x.navbat.yubor(A, yuboruvchi)).toMatchObject({ yuborildi: 1, xato: 0 });
  expect(kalitlar()).toEqual(["1", "1"]);
  expect(xabarlar).toEqual([
    "Ali: 1\u00a0500\u00a0soʻm avans sifatida yozildi (toʻlov qarzdan koʻp edi)",
    "Qarzdan ortiq toʻlov avans sifatida yozildi",
  ]);
  await expect(x.yoz(api, A, tolov("2"))).rejects.toMatchObject({ kod: "MIJOZ_QARZDAN_ORTIQ" });
});

test("an old entry, or one whose route is gone, fails without being sent", async () => {
  x.navbat.qosh(A, tolov("1"));
  x.navbat.qosh(A, { ...tolov("2"), yaratildi: hozirIso(31 * 86_400_000) });
  await soat.uxla(31 * 86_400_000);
  await x.navbat.yubor(A, yuboruvchi);
  expect(server.sorovlar).toEqual([]);
  expect(yozuv("1")).toMatchObject({ holat: "XATO", oxirgiKod: "NAVBAT_ESKIRGAN" });
  expect(yozuv("2")).toMatchObject({ holat: "BLOK", blokId: "1" });
});

test("a run under a clock that is years off fails the records; set right, they can be sent", async () => {
  const hozir = Date.parse(hozirIso());
  x.navbat.qosh(A, yangiYozuv({ id: "1" }));
  soat.qoy(hozir + 3 * 365 * 86_400_000);
  await x.navbat.yubor(A, yuboruvchi);
  expect(x.navbat.qaytaNavbatga(A, "1")).toMatchObject({ ok: false });
  soat.qoy(hozir);
  expect(x.navbat.qaytaNavbatga(A, "1")).toEqual({ ok: true });
  await x.navbat.yubor(A, yuboruvchi);
  expect(kalitlar()).toEqual(["1"]);
});

test("a run stops at the entry that must wait, and automatic ones keep the wait", async () => {
  soat.tasodif({ qiymat: 0.5 });
  for (const id of ["1", "2"]) x.navbat.qosh(A, yangiYozuv({ id }));
  const yur = () => x.navbat.yubor(A, yuboruvchi, undefined, { avto: true });
  const boshi = Date.parse(hozirIso());

  server.aloqa = false;
  expect(await yur()).toMatchObject({ holat: "TOXTADI", oflayn: true });
  expect(x.navbat.keyingiUrinish(A)).toBe(boshi + 10_000);
  expect(await yur()).toMatchObject({ holat: "KUTISH" });
  // set back, the clock must not hold the queue until it is right again
  soat.qoy(boshi - 86_400_000);
  expect(await yur()).toMatchObject({ holat: "TOXTADI" });
  expect(x.navbat.keyingiUrinish(A)).toBe(boshi - 86_400_000 + 20_000);

  server.aloqa = true;
  javob({ ...rad(429, "KOP"), headers: { "retry-after": "30" } });
  expect(await x.navbat.yubor(A, yuboruvchi)).toMatchObject({ holat: "TOXTADI", oflayn: false });
  expect(x.navbat.keyingiUrinish(A)).toBe(boshi - 86_400_000 + 30_000);
  expect(qolgan()).toEqual([
    ["1", "KUTMOQDA"],
    ["2", "KUTMOQDA"],
  ]);
});

test("the queue empties by itself and leaves nothing running behind it", async () => {
  soat.tasodif({ qiymat: 0.5 });
  x.joriyKalitQoy(null);
  const toxtat = avto.egaUchun(api, A);
  server.aloqa = false;
  await x.yoz(api, A, yangiYozuv({ id: "1" }));
  await soat.sur(9_000);
  expect(tarmoqHozirOflaynmi()).toBe(true);
  const oldin = server.sorovlar.length;
  server.aloqa = true;
  await soat.sur(30_000);
  expect(kalitlar().slice(oldin)).toEqual(["1"]);
  expect(qolgan()).toEqual([]);
  expect(soat.taymerSoni()).toBe(0);

  // busy: only the user's own button sends
  javob({ status: 503, headers: { "retry-after": "60" } });
  await x.yoz(api, A, yangiYozuv({ id: "2" }));
  server.sorovlar.length = 0;
  await soat.sur(40_000);
  expect(kalitlar()).toEqual([]);
  await avto.yubor(api, A);
  expect(kalitlar()).toEqual(["2"]);

  toxtat();
  expect([x.joriyKalit(), soat.taymerSoni()]).toEqual([null, 0]);
  await soat.sur(600_000);
  expect(kalitlar()).toEqual(["2"]);
});

test("a record that the server always fails at holds back its own counterparty alone, however short the app lives", async () => {
  javob((s) => (s.headers["idempotency-key"] === "1" ? { status: 500 } : { tana: {} }));
  x.joriyKalitQoy(null);
  for (const y of [tolov("1", "m1"), tolov("2", "m1"), tolov("3", "m2"), yangiYozuv({ id: "4" })])
    await x.yoz(api, A, y);
  for (const kutilgan of [["1"], ["1"], ["1"], ["1", "3", "4"]]) {
    await fayllar.qaytaOch();
    och();
    avto.egaUchun(api, A);
    await soat.sur(50_000);
    expect([...new Set(kalitlar())]).toEqual(kutilgan);
  }
  expect(await x.yoz(api, A, yangiYozuv({ id: "5" }))).toMatchObject({ navbatda: false });
  expect(await x.yoz(api, A, tolov("6", "m1"))).toMatchObject({ holat: "BLOK" });
  await soat.tin();
  expect(qolgan()).toEqual([
    ["1", "KUTMOQDA"],
    ["2", "BLOK"],
    ["6", "BLOK"],
  ]);

  javob({ tana: {} });
  await soat.sur(600_000);
  expect(qolgan()).toEqual([]);
  expect(kalitlar().slice(-3)).toEqual(["1", "2", "6"]);
});

test("the server recovers in the middle of a run: what was typed in the last minutes still leaves in order", async () => {
  const yetgan: string[] = [];
  let yiqilish = 8;
  javob((s) => {
    if (yiqilish-- > 0) return { status: 500 };
    yetgan.push(s.headers["idempotency-key"]!);
    return { tana: {} };
  });
  const idlar = ["1", "2", "3", "4", "5", "6", "7", "8", "9"];
  for (const id of idlar) {
    await x.yoz(api, A, yangiYozuv({ id }));
    await soat.sur(5000);
  }
  await x.navbat.yubor(A, yuboruvchi);
  expect(yetgan).toEqual(idlar);
});

test("two records that the server fails at cost the others minutes, not half an hour", async () => {
  javob((s) => (["1", "2"].includes(s.headers["idempotency-key"]!) ? { status: 500 } : { tana: {} }));
  avto.egaUchun(api, A);
  for (const id of ["1", "2", "3"]) x.navbat.qosh(A, yangiYozuv({ id }));
  await soat.sur(15 * 60_000);
  expect(qolgan()).toEqual([
    ["1", "KUTMOQDA"],
    ["2", "KUTMOQDA"],
  ]);
});

test("a clock set back after such a record was typed holds up the others no longer", async () => {
  javob((s) => (s.headers["idempotency-key"] === "1" ? { status: 500 } : { tana: {} }));
  avto.egaUchun(api, A);
  for (const id of ["1", "2"]) x.navbat.qosh(A, yangiYozuv({ id }));
  soat.qoy(Date.parse(hozirIso(-20 * 3_600_000)));
  await soat.sur(10 * 60_000);
  expect(qolgan()).toEqual([["1", "KUTMOQDA"]]);
});

test("records that can't be read are told of when somebody listens", async () => {
  fayllar.hujjatlar.set("yozuv-navbati-a-x1.json", "{");
  expect(qolgan()).toEqual([]);
  const aytilgan: string[] = [];
  await soat.sur(1000);
  x.oqilmadiQoy((m) => aytilgan.push(m));
  await soat.sur(1000);
  await x.yoz(api, A, yangiYozuv());
  await soat.sur(1000);
  expect(aytilgan).toHaveLength(1);
});
