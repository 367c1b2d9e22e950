import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { tarmoqniTiklaTest } from "@/data/net/tarmoq";
import { ApiXato } from "@/data/net/xato";
import { urugli } from "@/platform/xotira";
import type { NavbatKaliti } from "@/queue/turlar";
import { type NavbatXizmati, navbatXizmati } from "@/queue/xizmat";
import { fayllar } from "@/testing/fayllar";
import { foydalanuvchiApi, hozirIso } from "@/testing/navbat";
import { skriptServer } from "@/testing/skriptServer";
import { soat } from "@/testing/soat";
import { type SavdoVaragi, savdoVaraqYangi, type TahrirBelgisi } from "./varaq";
import { VaraqDokoni } from "./varaqDokoni";
import { savdoQoralamaNomi, savdoVaraqlarNomi, savdoVaraqTugi } from "./varaqlarFayli";
import { savdoVaraqlarTikla } from "./varaqOqish";
import { boshTolov } from "./varaqTolovi";
import { savdoVaraqlarBosh } from "./varaqToplami";
import { yangiQator } from "./yangiQator";

const FERMA = "a/b";
const NOM = "savdo-varaqlar-a_b.json";
const bosh = () => [yangiQator("TUXUM")];

function och(): VaraqDokoni {
  const d = new VaraqDokoni(FERMA);
  d.sahifaOchildi(bosh);
  return d;
}
const joriy = (d: VaraqDokoni) => d.holat().toplam.joriy;
const miqdor = (v: SavdoVaragi) => v.qatorlar[0]!.miqdor;
const yoz = (d: VaraqDokoni, matn: string, id = joriy(d)) =>
  d.ozgartir(id, (v) => ({ qatorlar: [{ ...v.qatorlar[0]!, miqdor: matn }] }));
const miqdorlar = (d: VaraqDokoni) => d.holat().toplam.varaqlar.map(miqdor);
const diskda = () => savdoVaraqlarTikla(fayllar.hujjatlar.get(NOM) ?? null, FERMA).holat;

let ogohlar: MockInstance;
beforeEach(() => {
  fayllar.nolla();
  ogohlar = vi.spyOn(console, "warn").mockImplementation(() => {});
  ogohlar.mockClear();
});

test("what was typed is back after a restart; empty sheets are not, and ten are the most", () => {
  expect(savdoVaraqlarNomi(FERMA)).toBe(NOM);
  const d = och();
  yoz(d, "5");
  for (let i = 0; i < 11; i++) {
    d.qosh(bosh);
    yoz(d, String(i));
  }
  expect(d.holat().toplam.varaqlar).toHaveLength(10);
  expect(d.soni()).toBe(10);
  const [birinchi, ikkinchi] = d.holat().toplam.varaqlar;
  yoz(d, "", ikkinchi!.id);
  d.tanla(birinchi!.id);

  const yangi = och();
  expect(yangi.holat().toplam).toEqual({ ...d.holat().toplam, varaqlar: diskda()!.varaqlar });
  expect(yangi.holat().tiklangan.size).toBe(9);
  expect(joriy(yangi)).toBe(birinchi!.id);

  // the last one closed leaves a fresh one, and nothing on the disk
  for (const { id } of [...yangi.holat().toplam.varaqlar]) yangi.ochir(id, bosh);
  expect(miqdorlar(yangi)).toEqual([""]);
  expect(diskda()!.varaqlar).toEqual([]);
});

test("a file that can't be understood is put aside; one that can't be read is never written over", () => {
  fayllar.hujjatlar.set(NOM, "{");
  yoz(och(), "5");
  expect([...fayllar.hujjatlar].find(([nom]) => nom.includes(".buzuq-"))![1]).toBe("{");
  expect(ogohlar).toHaveBeenCalledOnce();

  const asl = fayllar.hujjatlar.get(NOM);
  vi.spyOn(fayllar.hujjatlar, "get").mockImplementationOnce(() => {
    throw new Error("disk");
  });
  const d = och();
  yoz(d, "7");
  expect(d.holat().xato).toBe("Qoralama o'qilmadi: disk");
  expect(fayllar.hujjatlar.get(NOM)).toBe(asl);
});

test("the draft of an older version becomes a sheet, once", () => {
  const {
    id: _,
    idem: __,
    yaratildi: ___,
    ...qoralama
  } = savdoVaraqYangi(FERMA, "", savdoVaraqTugi(), [{ ...yangiQator("TIRIK"), miqdor: "3" }]);
  fayllar.hujjatlar.set(savdoQoralamaNomi(FERMA), JSON.stringify(qoralama));
  expect(miqdorlar(och())).toEqual(["3"]);
  expect([...fayllar.hujjatlar.keys()]).toEqual([NOM]);
  expect(miqdorlar(och())).toEqual(["3"]);
});

const hodisa = { t: hozirIso(), q: "q1", m: "kg", a: "qosh", v: "12" } as const;

test.each([
  [(v: SavdoVaragi) => ({ ...v, jurnal: v.jurnal.slice(1) }), "1-varaq: kalkulyator tarixi qisqardi (2 → 1)"],
  [(v: SavdoVaragi) => ({ ...v, jurnal: [hodisa, { ...hodisa, v: "13" }] }), "tarixi 2-yozuvda o'zgardi"],
  [(v: SavdoVaragi) => ({ ...v, idem: "boshqa" }), "1-varaq: yuborish kaliti o'zgardi"],
])("a write that would forge a sheet is refused", (buz, xato) => {
  const d = och();
  d.jurnalga(joriy(d), hodisa, { ...hodisa });
  const asl = fayllar.hujjatlar.get(NOM);
  d.ozgartir(joriy(d), buz);
  expect(d.holat().xato).toContain(`Qoralama saqlanmadi: `);
  expect(d.holat().xato).toContain(xato);
  expect(fayllar.hujjatlar.get(NOM)).toBe(asl);
});

test("a slow send outlives its page: the sheet waits unchanged, the next customer has one of his own", async () => {
  const d = och();
  yoz(d, "5");
  const birinchi = joriy(d);
  let rad!: (xato: Error) => void;
  const yuborish = () => new Promise<never>((_, r) => (rad = r));
  const natija = d.yubor(birinchi, yuborish, bosh);
  yoz(d, "6", birinchi);
  await expect(d.yubor(birinchi, yuborish, bosh)).rejects.toThrow();

  d.sahifaOchildi(bosh);
  expect(joriy(d)).not.toBe(birinchi);
  yoz(d, "7");
  rad(new Error("Qoldiq yetmadi"));
  await expect(natija).rejects.toThrow("Qoldiq yetmadi");
  expect(miqdorlar(d)).toEqual(["5", "7"]);
  expect(d.holat().radlar.get(birinchi)).toMatchObject({ message: "Qoldiq yetmadi" });

  await d.yubor(birinchi, async (v) => expect(miqdor(v)).toBe("5"), bosh);
  expect(miqdorlar(d)).toEqual(["7"]);
  expect(diskda()!.varaqlar.map(miqdor)).toEqual(["7"]);
  // a sale whose sheet can't be taken away is sent all the same
  fayllar.xatoQoy(0);
  await d.yubor(joriy(d), async () => {}, bosh);
  expect(ogohlar).toHaveBeenCalledOnce();
});

const tahrir = (versiya: number, sabab: string): TahrirBelgisi => ({
  saleId: "s1",
  raqam: "S-1",
  versiya,
  sabab,
  tolanganTiyin: 0,
  kassaId: null,
  muddat: null,
  izoh: null,
});
const varaq = (belgi: TahrirBelgisi, matn: string) => ({
  ...savdoVaraqYangi(FERMA, "2026-01-05", savdoVaraqTugi(), [{ ...yangiQator("TUXUM"), miqdor: matn }]),
  tahrir: belgi,
});

test("an edit that may stand is known as such after a restart, until the server says no", async () => {
  const d = och();
  d.tahrirOch(varaq(tahrir(1, "Xato"), "10"));
  const id = joriy(d);
  const belgilar: unknown[] = [];
  for (const status of [401, 503, 401, 422]) {
    const sorov = async () => {
      belgilar.push(diskda()!.varaqlar[0]!.tahrir!.javobsiz);
      throw new ApiXato(status, "RAD", "Yoʻq");
    };
    await d.yubor(id, () => d.javobniKut(id, sorov), bosh).catch(() => {});
    belgilar.push(diskda()!.varaqlar[0]!.tahrir!.javobsiz);
  }
  expect(belgilar).toEqual([true, false, true, true, true, true, true, false]);
});

test("of one sent sale there is one sheet", () => {
  const d = och();
  yoz(d, "1");
  for (let i = 0; i < 8; i++) {
    d.qosh(bosh);
    yoz(d, "1");
  }
  const birinchi = varaq(tahrir(1, "Xato"), "10");
  d.tahrirOch(birinchi);
  d.tanla(d.holat().toplam.varaqlar[0]!.id);
  d.tahrirOch(varaq(tahrir(1, "Takror"), "10"));
  expect(joriy(d)).toBe(birinchi.id);
  expect(diskda()!.varaqlar[9]!.tahrir!.sabab).toBe("Takror");
  d.tahrirOch(varaq(tahrir(2, "Yana"), "20"));
  expect(diskda()!.varaqlar.map(miqdor)).toEqual([...Array(9).fill("1"), "20"]);
  expect(() => d.tahrirOch(varaq({ ...tahrir(1, "x"), saleId: "s2" }, "1"))).toThrow("Ochiq savdolar 10 ta");
  expect(savdoVaraqlarBosh(birinchi).joriy).toBe(birinchi.id);
});

test("an edit opened again keeps what was typed for its payment, but not a sum that money has overtaken", () => {
  const d = och();
  d.tahrirOch(varaq(tahrir(1, "Xato"), "10"));
  const id = joriy(d);
  const terilgan = {
    ...boshTolov(),
    rejim: "QISMAN",
    olingan: "500",
    kassaId: "k2",
    izoh: "Eshikda",
  } as const;
  d.tolovniQoy(id, terilgan);
  d.tahrirOch(varaq(tahrir(1, "Takror"), "10"));
  expect(d.holat().tolovlar.get(id)).toEqual(terilgan);
  d.tahrirOch(varaq({ ...tahrir(1, "Takror"), keyinTiyin: 50_000 }, "10"));
  expect(d.holat().tolovlar.get(id)).toEqual({ ...terilgan, rejim: "QARZ", olingan: "" });
});

const EGA: NavbatKaliti = { userId: "u", xojalikId: FERMA };

/**
 * A seller at work on up to ten sheets, the network coming and going, the app killed at any step of the disk. At the
 * end he sends what is still open: each sale stands on the server once, with the last quantity that he saw saved.
 */
async function savdoKuni(urug: number) {
  const r = urugli(urug);
  const son = (n: number) => Math.floor(r() * n);
  fayllar.nolla();
  soat.tasodif({ urug });
  const server = skriptServer();
  /** What each key did on the server. */
  const savdolar = new Map<string, string>();
  server.qoy("POST", "/savdo", ({ headers, tana }) => {
    const kalit = headers["idempotency-key"]!;
    const bor = savdolar.get(kalit);
    if (bor !== undefined && bor !== tana.miqdor)
      return { status: 409, tana: { xato: { kod: "IDEM_TANA_FARQ" } } };
    if (r() < 0.2) return { status: 422, tana: { xato: { kod: "NOTOGRI", xabar: "Yoʻq" } } };
    savdolar.set(kalit, tana.miqdor);
    return { tana: { id: kalit } };
  });
  /** The last quantity that was on the disk when its key press had ended; `idem` to text. */
  const yozilgan = new Map<string, string>();
  let x!: NavbatXizmati;
  let d!: VaraqDokoni;
  const navbatda = () => x.navbat.royxat(EGA).royxat;
  const ochQayta = async () => {
    await fayllar.qaytaOch();
    tarmoqniTiklaTest();
    x = navbatXizmati();
    x.joriyKalitQoy(EGA);
    d = och();
  };
  const yubor = (id: string) =>
    d
      .yubor(
        id,
        (v) => {
          const yangi = { id: v.idem, idempotencyKey: v.idem, marshrut: "/savdo", yol: "/savdo" };
          const tana = { sana: "2026-01-15", miqdor: miqdor(v) };
          const korinish = { sarlavha: "Savdo", qatorlar: [] };
          return x.yoz(foydalanuvchiApi(EGA), EGA, { ...yangi, tana, yaratildi: hozirIso(), korinish });
        },
        bosh,
      )
      .catch(() => {});
  await ochQayta();

  for (let i = 0; i < 60; i++) {
    const { varaqlar } = d.holat().toplam;
    const v = varaqlar[son(varaqlar.length)]!;
    const amal = son(12);
    if (amal < 6) {
      yoz(d, `${i + 1}`, v.id);
      const hozir = d.holat().toplam.varaqlar.find((y) => y.id === v.id)!;
      if (fayllar.tirikmi() && d.holat().xato === null) yozilgan.set(v.idem, miqdor(hozir));
      else if (miqdor(hozir) !== miqdor(v)) yozilgan.delete(v.idem);
    } else if (amal === 6) d.qosh(bosh);
    else if (amal < 9 && miqdor(v)) void yubor(v.id);
    else if (amal === 9) server.aloqa = !server.aloqa;
    else if (amal === 10) fayllar.olimQoy(son(8));
    else server.nosozliklar.push({ uzilish: "javobsiz" });
    await soat.tin();
    if (!fayllar.tirikmi()) await ochQayta();
  }

  await ochQayta();
  server.aloqa = true;
  server.nosozliklar.length = 0;
  for (let i = 0; i < 30 && (d.soni() > 0 || navbatda().length > 0); i++) {
    for (const v of d.holat().toplam.varaqlar) if (miqdor(v)) await yubor(v.id);
    for (const y of navbatda()) if (y.holat === "XATO") x.navbat.qaytaNavbatga(EGA, y.id);
    await x.navbat.yubor(EGA, async ({ idempotencyKey, tana }) => {
      savdolar.set(idempotencyKey, savdolar.get(idempotencyKey) ?? (tana as { miqdor: string }).miqdor);
      return { status: 200, xabar: "", javob: {} };
    });
    await soat.sur(60_000);
  }
  const qolgan = new Map(d.holat().toplam.varaqlar.map((v) => [v.idem, miqdor(v)]));
  for (const [idem, matn] of yozilgan) {
    // changed after a send without an answer: the first one counts, and the sheet stays for the user to compare
    expect([savdolar.get(idem), qolgan.get(idem)], `seed ${urug}`).toContain(matn);
    expect(savdolar.has(idem), `seed ${urug}: ${idem} never arrived`).toBe(true);
  }
}

test("killed at any step, nothing typed is lost and nothing is sent twice", { timeout: 60_000 }, async () => {
  for (let urug = 1; urug <= 60; urug++) await savdoKuni(urug);
});
