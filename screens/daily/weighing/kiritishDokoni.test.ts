/*
 * Drives `KiritishDokoni` and its draft file against an in-memory disk and a small fake server. A
 * restart is played by opening the store again: unless a sending is still running, it is built
 * anew from what the disk holds. Most tests type on one day and open on the next, then check which
 * day and which keys the places carry. Together they pin down that a place is neither lost nor
 * recorded twice.
 */
import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { ApiXato, tarmoqXatosi } from "@/data/net/xato";
import type { VaznJoyi } from "@/domain/core/olchash";
import { vaznUsulAlmashtir } from "@/domain/core/vaznKiritish";
import {
  type VaznJoyJismi,
  vaznJoyPostJismi,
  vaznJoyYangila,
  vaznQoralamaYangi,
} from "@/domain/core/vaznQoralama";
import type { VaznOlchovi } from "@/domain/core/vaznTuzatishi";
import { kalkVaraqAmal } from "@/domain/trade/kalkVaraq";
import { fayllar } from "@/testing/fayllar";
import { KiritishDokoni } from "./kiritishDokoni";
import { vaznQoralamaNomi, vaznQoralamaSaqla, vaznQoralamaYukla } from "./qoralamaFayli";

const KUN = "2026-03-14";
const ERTASI = "2026-03-15";
/**
 * The slash in the id is deliberate: it has to be replaced in the file name, which the first test
 * checks.
 */
const och = (sana = KUN) => KiritishDokoni.och("A/7", sana);
/**
 * Goes through `ozgartir`, so a call made while a sending runs changes nothing.
 */
const yoz = (d: KiritishDokoni, joy: VaznJoyi, bosh: string, jamiMatn: string) =>
  d.ozgartir((q) => vaznJoyYangila(q, joy, { bosh, jamiMatn }));

/** Keeps a write under its key, and knows another body under the same one. */
function serverYarat() {
  // A Map keeps the order of insertion, and the tests rely on it when they compare places and keys
  // in the order of arrival.
  const yozuvlar = new Map<string, VaznJoyJismi>();
  return {
    yozuvlar,
    post: async (jism: VaznJoyJismi, kalit: string) => {
      // The same body under a known key passes quietly, as a repeat after a lost answer should;
      // only a different body is refused. The comparison is by JSON text, so the order of the
      // fields counts too.
      const bor = yozuvlar.get(kalit);
      if (bor && JSON.stringify(bor) !== JSON.stringify(jism))
        throw new ApiXato(409, "IDEM_TANA_FARQ", "boshqa tana");
      yozuvlar.set(kalit, jism);
    },
  };
}

let ogohlar: MockInstance;
beforeEach(() => {
  fayllar.nolla();
  ogohlar = vi.spyOn(console, "warn").mockImplementation(() => {});
});

test("nothing is written until something is typed, and a draft follows the day while nothing of it was sent", () => {
  // Opening alone leaves the disk empty; the file appears with the first change.
  const d = och();
  expect(fayllar.hujjatlar.size).toBe(0);
  yoz(d, "ESHIK", "10", "21,5");
  d.ozgartir((q) => ({ ...q, kalkulyator: { joy: "ORTA", tortishlar: [], joriy: "" } }));
  // Two calculator keys, each applied to the state that the one before left: "" becomes "2", then
  // "21".
  for (const r of ["2", "1"] as const)
    d.ozgartir((q) => ({
      ...q,
      kalkulyator: q.kalkulyator && {
        ...q.kalkulyator,
        ...kalkVaraqAmal(q.kalkulyator, { tur: "raqam", r }),
      },
    }));
  expect([...fayllar.hujjatlar.keys()]).toEqual(["vazn-qoralama-A_7.json"]);

  // A new store read from the disk. No place was sent, so the date moves to the next day while the
  // typed places and the open calculator stay.
  const ertasi = och(ERTASI).holat().q;
  expect(ertasi).toMatchObject({ sana: ERTASI, kalkulyator: { joy: "ORTA", joriy: "21" } });
  expect(ertasi.joylar).toEqual(d.holat().q.joylar);
  // two ids that share a file name
  expect(vaznQoralamaYukla("A_7")).toBeNull();
});

test("an unreadable draft is put aside, a full disk is told, and both leave the form usable", () => {
  // A lone brace is cut-off JSON, as a broken write might leave it.
  fayllar.hujjatlar.set(vaznQoralamaNomi("A/7"), "{");
  const d = och();
  // The damaged file was put in first, so finding the copy in first place shows that the original
  // name is gone.
  const [nusxa] = [...fayllar.hujjatlar];
  expect(nusxa?.[0]).toMatch(/^vazn-qoralama-A_7\.json\.buzuq-\d+\.json$/);
  expect(nusxa?.[1]).toBe("{");
  expect(ogohlar).toHaveBeenCalledWith(expect.stringContaining("Qoralama JSON buzuq: "));

  // Makes the next write fail. The change still lives in memory and the reason stands in `xato`;
  // the following write succeeds, stores the whole draft and clears the message.
  fayllar.xatoQoy(0);
  yoz(d, "ESHIK", "1", "");
  expect(d.holat().xato).toMatch(/^Qoralama saqlanmadi: ./);
  yoz(d, "ESHIK", "10", "");
  expect(d.holat().xato).toBeNull();
  expect(vaznQoralamaYukla("A/7")?.joylar[0]?.bosh).toBe("10");
});

test("a kill at any moment of a sending: finished the next day, each place stands once, under its day", async () => {
  // `n` is the point at which the process dies, one step later in each round. The loop has no
  // bound of its own: it ends after the first round that gets through the sending alive.
  for (let n = 0; ; n++) {
    fayllar.nolla();
    const server = serverYarat();
    const d = och();
    yoz(d, "ESHIK", "10", "21,5");
    yoz(d, "ORTA", "8", "17");
    yoz(d, "OXIRI", "9", "19");
    fayllar.olimQoy(n);
    await d.yubor(100, (jism, kalit) => {
      // a dead process sends nothing more
      if (!fayllar.tirikmi()) throw tarmoqXatosi();
      return server.post(jism, kalit);
    });
    // Taken before the disk is reopened, because it has to tell about the run that has just ended.
    const tirik = fayllar.tirikmi();
    await fayllar.qaytaOch();

    const yuborilgan = server.yozuvlar.size;
    const keyin = och(ERTASI);
    // Skipped only when all three places arrived and the draft has already moved on to a new day.
    // With three arrived but the day still the old one, the last mark was lost; that place goes
    // out again under its key and the server takes it as a repeat.
    if (yuborilgan < 3 || keyin.holat().q.sana === KUN)
      expect(await keyin.yubor(100, server.post)).toMatchObject({ xato: null, tugadi: true });
    const joylar = [...server.yozuvlar.values()].map(({ sana, joy }) => `${sana} ${joy}`);
    // Once a place has arrived, the others must carry its day. If none had, either day is right,
    // so it is read from the first record: "2026-03-15 ESHIK" gives "2026-03-15", and all three
    // must agree on it.
    const kun = yuborilgan > 0 ? KUN : joylar[0]?.slice(0, 10);
    expect(joylar, `step ${n}`).toEqual([`${kun} ESHIK`, `${kun} ORTA`, `${kun} OXIRI`]);
    if (tirik) break;
  }
});

test("the second place is refused: the first stays sent, the rest goes out under the same keys", async () => {
  const server = serverYarat();
  const d = och();
  yoz(d, "ESHIK", "10", "21,5");
  yoz(d, "ORTA", "8", "17");
  const rad = new ApiXato(422, "NOTOGRI", "Vazn noto'g'ri");
  const yuborish = d.yubor(100, async (jism, kalit) => {
    if (jism.joy === "ORTA") throw rad;
    // typed while the save runs: the rows are locked
    yoz(d, "ORTA", "1", "1");
    return server.post(jism, kalit);
  });
  expect(await yuborish).toEqual({ yuborildi: 1, xato: rad, tugadi: false });
  // Read from the disk, not from the store, since this is what a restart would find.
  const { joylar } = vaznQoralamaYukla("A/7")!;
  expect(joylar.map((j) => j.yuborildi)).toEqual([true, false, false]);

  // One place already stands under the first day, so the rest of the same weighing keeps that day
  // although the page is opened on the next.
  const ertasi = och(ERTASI);
  expect(ertasi.holat().q.sana).toBe(KUN);
  ertasi.ozgartir((q) => vaznUsulAlmashtir(q, "YAKKA"));
  // The refused body never reached the server's map, so the corrected one can go out under the
  // same key without a clash.
  ertasi.ozgartir((q) => vaznJoyYangila(q, "ORTA", { tortishlar: [{ ming: 2100, vaqt: "" }] }));
  expect(await ertasi.yubor(100, server.post)).toMatchObject({ yuborildi: 1, tugadi: true });
  // Just two keys, both from the saved draft: the sent place wasn't repeated, and retyping the
  // refused one didn't give it a new key.
  expect([...server.yozuvlar.keys()]).toEqual([joylar[0]?.kalit, joylar[1]?.kalit]);
  expect(fayllar.hujjatlar.size).toBe(0);
});

test("a refused place that was cleared ends the weighing; one being typed, or unsent after a lost answer, doesn't", async () => {
  const kalitlar = ["a", "b", "c"];
  // One place sent and the other two empty: nothing is left to do, so opening it starts a fresh
  // draft.
  const q = vaznJoyYangila(vaznQoralamaYangi("A/7", KUN, "08:00", kalitlar), "ESHIK", {
    bosh: "10",
    jamiMatn: "21",
    yuborildi: true,
  });
  vaznQoralamaSaqla(q);
  expect(och(ERTASI).holat().q).toMatchObject({
    sana: ERTASI,
    joylar: [{ bosh: "", yuborildi: false }, {}, {}],
  });
  // Two drafts that look almost finished but aren't: one has a head count without a weight, the
  // other a digit in the open calculator. Both must come back unchanged, with the old day.
  for (const qoldi of [
    vaznJoyYangila(q, "ORTA", { bosh: "8" }),
    { ...q, kalkulyator: { joy: "ORTA" as const, tortishlar: [], joriy: "2" } },
  ]) {
    vaznQoralamaSaqla(qoldi);
    expect(och(ERTASI).holat().q).toEqual(qoldi);
  }

  vaznQoralamaSaqla(vaznQoralamaYangi("A/7", KUN, "08:00", kalitlar));
  const d = och();
  yoz(d, "ESHIK", "10", "21");
  // After a network error nobody knows whether the place arrived, so the draft stays marked as
  // being sent and keeps its day.
  await d.yubor(100, () => Promise.reject(tarmoqXatosi()));
  expect(och(ERTASI).holat().q.sana).toBe(KUN);
});

test("the app dies while a place is on its way, and the place arrives: the next weighing has its own day and key", async () => {
  const server = serverYarat();
  const oldin = och();
  yoz(oldin, "ESHIK", "10", "21,5");
  const yolda = oldin.holat().q;
  // Writes by hand what the disk holds when the process dies during a post: the place is typed,
  // not marked as sent, and the sending flag is on.
  vaznQoralamaSaqla({ ...yolda, yuborilmoqda: true });
  const jism = vaznJoyPostJismi(yolda, "ESHIK")!;
  await server.post(jism, yolda.joylar[0]!.kalit);
  const olchov = { ...jism, jamiVaznKg: 21.5 } as unknown as VaznOlchovi;

  // the list shows it
  const korgan = och(ERTASI);
  expect(korgan.holat().q.sana).toBe(KUN);
  // A measurement of another place settles nothing; only the one that matches the unsent place
  // ends the weighing.
  korgan.serverdagi([{ ...olchov, joy: "ORTA" }]);
  expect(korgan.holat().q.sana).toBe(KUN);
  korgan.serverdagi([olchov]);
  expect(korgan.holat().q).toMatchObject({ sana: ERTASI, joylar: [{ bosh: "" }, {}, {}] });

  // the user has seen it himself, and cleared the place
  vaznQoralamaSaqla({ ...vaznJoyYangila(yolda, "ESHIK", { bosh: "", jamiMatn: "" }), yuborilmoqda: true });
  expect(och(ERTASI).holat().q.sana).toBe(ERTASI);

  // offline he types over it: a correction is refused for good, the next day's weighing only until then
  vaznQoralamaSaqla({ ...yolda, yuborilmoqda: true });
  // The second round opens the refused draft again on the same day. The place isn't empty, so it
  // keeps the taken key and is refused again; a fresh key here would record the place twice.
  for (const _ of [1, 2]) {
    const d = och();
    yoz(d, "ESHIK", "12", "30");
    expect(await d.yubor(100, server.post)).toMatchObject({ xato: { kod: "IDEM_TANA_FARQ" } });
  }
  // On another day the place gets a new key, so 30 kg is accepted as a record of its own beside
  // the 21.5 kg of the day before.
  expect(await och(ERTASI).yubor(100, server.post)).toMatchObject({ tugadi: true });
  expect([...server.yozuvlar.values()].map((j) => `${j.sana} ${j.jamiVaznKg}`)).toEqual([
    `${KUN} 21.5`,
    `${ERTASI} 30`,
  ]);
});

test("opened for another day while it sends: the next weighing is that day's", async () => {
  const d = och();
  yoz(d, "ESHIK", "10", "21,5");
  let javob = () => {};
  // Holds the post open until `javob` is called. The post must have started by then, or the empty
  // function runs instead and the sending never ends.
  const yuborish = d.yubor(100, () => new Promise<void>((hal) => (javob = hal)));
  // The running store itself is handed out, not a second one over the same file. It is locked, so
  // the new day is only remembered and takes effect when the sending ends.
  expect(och(ERTASI)).toBe(d);
  javob();
  await yuborish;
  expect(d.holat().q.sana).toBe(ERTASI);
});

test("a place that went out in another user's name isn't another day's: it ends when the list shows it", async () => {
  const d = och();
  yoz(d, "ESHIK", "10", "21,5");
  const jism = vaznJoyPostJismi(d.holat().q, "ESHIK")!;
  const kalitlar: string[] = [];
  const post = async (_: VaznJoyJismi, kalit: string) => {
    kalitlar.push(kalit);
    throw new ApiXato(409, "IDEM_BOSHQA_EGA", "boshqaniki");
  };
  await d.yubor(100, post);
  const ertasi = och(ERTASI);
  await ertasi.yubor(100, post);
  // Both attempts used one key: the refusal counts as an unknown ending, so neither the day nor
  // the key was renewed on the next opening.
  expect(new Set(kalitlar).size).toBe(1);
  ertasi.serverdagi([{ ...jism, jamiVaznKg: 21.5 } as unknown as VaznOlchovi]);
  expect(ertasi.holat().q).toMatchObject({ sana: ERTASI, joylar: [{ bosh: "" }, {}, {}] });
});
