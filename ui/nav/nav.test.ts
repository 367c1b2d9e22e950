import { describe, expect, test } from "vitest";
import type { TabKaliti } from "@/ui/theme/tokenlar";
import type { EkranMarshruti } from "./marshrut";
import { otaNomi } from "./nomlar";
import { qoriqchiRoyxati } from "./qoriqchi";
import { oqimYakuniStegi, saqlashdanKeyingiStek } from "./stek";
import { davrsizmi, menyuYashirinmi } from "./toplamlar";
import { type Doira, KUN_SONI, kunniQoy, type NavXotirasi, navXotirasi, TANLOV } from "./xotira";

const ildiz: EkranMarshruti = { nom: "ildiz" };
const m = (nom: EkranMarshruti["nom"], qolgani = {}) => ({ nom, ...qolgani }) as EkranMarshruti;

/** Draws the page on top, as the tab shell does. */
function chiz(x: NavXotirasi): { doira: Doira; yop: () => void } {
  const { joriy, tab } = x.ol();
  const doira: Doira = { tab, joy: x.joy(joriy) };
  x.chizildi(tab);
  return { doira, yop: x.kirdi(doira) };
}
const qayer = (x: NavXotirasi) => [x.ol().tab, x.ol().joriy.nom, x.ol().chuqurlik];

describe("the back button", () => {
  test("pops, then goes to the first tab, then leaves the press to the system", () => {
    const x = navXotirasi("u:f");
    const a = x.amallar(null);
    a.tabdaOch("bugun", m("partiya"));
    a.tabga("pul");
    expect([x.ortga(), ...qayer(x)]).toEqual([true, "bugun", "partiya", 2]);
    expect([x.ortga(), ...qayer(x)]).toEqual([true, "bugun", "ildiz", 1]);
    expect(x.ortga()).toBe(false);
  });

  test("guards are asked first, the newest first", () => {
    const royxat = qoriqchiRoyxati();
    const soralgan: string[] = [];
    const qosh = (nom: string, natija: boolean) =>
      royxat.qosh(() => {
        soralgan.push(nom);
        return natija;
      });
    qosh("eski", true);
    qosh("o'rta", true);
    const ol = qosh("yangi", false);
    expect([royxat.sora(), ...soralgan]).toEqual([true, "yangi", "o'rta"]);
    ol();
    ol();
    expect(royxat.soni()).toBe(2);

    const x = navXotirasi("u:f", undefined, "bugun", royxat);
    x.amallar(null).och(m("partiya"));
    expect([x.ortga(), x.ol().joriy.nom]).toEqual([true, "partiya"]);
  });
});

describe("operations", () => {
  test("opening a page in another tab closes the form that it was opened from", () => {
    const x = navXotirasi("u:f");
    const a = x.amallar(null);
    a.och(m("kunlikQayd"));
    a.tabdaOch("savdo", m("savdoHujjat"));
    expect(qayer(x)).toEqual(["savdo", "savdoHujjat", 2]);
    a.tabga("bugun");
    expect(qayer(x)).toEqual(["bugun", "ildiz", 1]);
    a.tabdaOch("savdo", ildiz);
    expect(qayer(x)).toEqual(["savdo", "ildiz", 1]);
  });

  test("a root that stands keeps its place, and with it what its page holds", () => {
    const x = navXotirasi("u:f");
    const joy = x.joy(x.ol().joriy);
    const a = x.amallar(null);
    a.tabdaOch("bugun", ildiz);
    expect(x.joy(x.ol().joriy)).toBe(joy);
    a.tabdaOch("bugun", m("eslatmalar"));
    a.orqaga();
    expect(x.joy(x.ol().joriy)).toBe(joy);
  });

  test("a replaced root stays alone; a hidden tab can't be opened", () => {
    const x = navXotirasi("u:f", ["bugun", "pul"]);
    const a = x.amallar(null);
    a.almashtir(m("ildiz", { segment: "XARAJAT" }));
    a.orqaga();
    a.tabga("xarid");
    a.tabdaOch("xarid", m("xaridlar"));
    expect([...qayer(x), x.ol().oldingi]).toEqual(["bugun", "ildiz", 1, null]);
    a.tabga("pul");
    x.tablarQoy(["bugun", "savdo"]);
    expect(x.ol().tab).toBe("bugun");
  });

  test("a new farm resets the stacks and keeps the tab, a new user starts on the first one", () => {
    const x = navXotirasi("u:f1");
    x.amallar(null).tabdaOch("pul", m("pulJurnal"));
    expect(qayer(x.yangiKalit("u:f2"))).toEqual(["pul", "ildiz", 1]);
    for (const kalit of ["boshqa:f1", "parol"])
      expect(qayer(x.yangiKalit(kalit))).toEqual(["bugun", "ildiz", 1]);
  });

  test("pages handed over for a farm open there and nowhere else", () => {
    const x = navXotirasi("u:f1");
    const a = x.amallar(null);
    a.tabga("pul");
    a.keyingigaTopshir("u:f2", [m("fermalar"), m("xojalikSozlama")]);
    expect(qayer(x.yangiKalit("u:f2"))).toEqual(["pul", "xojalikSozlama", 3]);
    expect(qayer(x.yangiKalit("u:f3"))).toEqual(["pul", "ildiz", 1]);
    expect(qayer(x.yangiKalit("u:f2").yangiKalit("u:f2"))).toEqual(["pul", "ildiz", 1]);
  });
});

describe("what a screen may still do after a wait", () => {
  const boshla = () => {
    const x = navXotirasi("u:f");
    x.amallar(null).och(m("kunlikQayd"));
    const ekran = chiz(x);
    return { x, ekran, a: x.amallar(ekran.doira) };
  };

  test("on screen: several operations in a row", () => {
    const { x, a } = boshla();
    a.orqaga();
    a.och(m("partiya"));
    expect(qayer(x)).toEqual(["bugun", "partiya", 2]);
  });

  test("closed or covered: nothing", () => {
    const { x, ekran, a } = boshla();
    x.ortga();
    ekran.yop();
    x.amallar(null).och(m("yemKiritish"));
    chiz(x);
    a.orqaga();
    a.almashtir(m("partiya"));
    a.tabdaOch("pul", m("pulJurnal"));
    expect(qayer(x)).toEqual(["bugun", "yemKiritish", 2]);
  });

  test("behind another tab: it closes itself there", () => {
    const { x, ekran, a } = boshla();
    x.amallar(null).tabga("pul");
    ekran.yop();
    chiz(x);
    a.tabga("savdo");
    a.orqaga();
    expect(qayer(x)).toEqual(["pul", "ildiz", 1]);
    x.amallar(null).tabga("bugun");
    expect(qayer(x)).toEqual(["bugun", "ildiz", 1]);
  });

  test("behind the PIN lock, or drawn anew after it: all that it could before", () => {
    const { x, ekran, a } = boshla();
    ekran.yop();
    a.tabdaOch("savdo", m("savdoHujjat"));
    expect(qayer(x)).toEqual(["savdo", "savdoHujjat", 2]);

    const { x: y, ekran: eski, a: b } = boshla();
    eski.yop();
    chiz(y);
    b.orqaga();
    b.och(m("partiya"));
    expect(qayer(y)).toEqual(["bugun", "partiya", 2]);
  });

  test("drawn anew, and typed into: the next number of the day stays open", () => {
    const { x, ekran, a } = boshla();
    ekran.yop();
    const { joy } = chiz(x).doira;
    joy.saqlangan.set(`${KUN_SONI}matn`, "4");
    a.oqimniYakunla("tovuqSoni", m("tovuqSoni"));
    expect(qayer(x)).toEqual(["bugun", "kunlikQayd", 2]);
    joy.saqlangan.clear();
    a.oqimniYakunla("tovuqSoni", m("tovuqSoni"));
    expect(qayer(x)).toEqual(["bugun", "tovuqSoni", 2]);
  });
});

test("a finished flow lands on the page that it began from", () => {
  const stek = [ildiz, m("tovuqSoni"), m("yangiXarid"), m("xaridQabul")];
  const yangi = m("tovuqSoni", { sana: "2026-01-15" });
  expect(oqimYakuniStegi(stek, "tovuqSoni", yangi)).toEqual([ildiz, yangi]);
  expect(oqimYakuniStegi(stek, "partiya", ildiz)).toEqual(stek.slice(0, 3));
  expect(oqimYakuniStegi(stek, "partiya", yangi)).toEqual([...stek.slice(0, 3), yangi]);
  expect(oqimYakuniStegi([ildiz], "partiya", yangi)).toEqual([yangi]);
  expect(saqlashdanKeyingiStek(stek, yangi, ildiz)).toEqual([ildiz, yangi]);
  expect(saqlashdanKeyingiStek(stek, m("partiya"), ildiz)).toEqual([ildiz]);
});

test.each<[EkranMarshruti | null, TabKaliti, string]>([
  [null, "pul", "Orqaga"],
  [ildiz, "pul", "Pul"],
  [m("sarfTafsiloti", { turi: "suv" }), "bugun", "Suv"],
  [m("toifaTafsilot", { nom2: "Yem" }), "xarid", "Yem tafsiloti"],
  [m("toString" as "partiya"), "xarid", "Orqaga"],
])("the way back to %j on %s is called %s", (oldingi, tab, nom) => {
  expect(otaNomi(oldingi, tab)).toBe(nom);
});

test("the tab bar and the period chip follow the route", () => {
  expect(
    [m("xaridXarajatIchi"), m("xaridXarajatIchi", { jami: true }), m("soyish")].map(menyuYashirinmi),
  ).toEqual([false, true, true]);
  const ildizda = [m("hamkor"), m("tuxumQoyish"), m("partiya")].map((x) => davrsizmi(x, "bugun"));
  expect(ildizda).toEqual([true, true, false]);
  // Elsewhere a pick opens no other day's form
  expect([davrsizmi(m("yemKiritish"), "bugun"), davrsizmi(m("yemKiritish"), "yana")]).toEqual([false, true]);
});

test.each([
  ["the same day", "2026-06-10", null, { matn: "7" }, { matn: "7" }],
  ["today's form", "2026-06-11", null, { matn: "7" }, { matn: "7", kun: "2026-06-10" }],
  ["a past day's form", "2026-06-11", "2026-06-01", { matn: "7" }, { matn: "7" }],
  ["a day among the fields", "2026-06-11", undefined, { f: { kun: null } }, { f: { kun: "2026-06-10" } }],
  ["a day that was chosen", "2026-06-11", null, { kun: "2026-06-01" }, { kun: "2026-06-01" }],
  ["only a choice", "2026-06-11", null, { [`${TANLOV}uy`]: "1" }, { [`${TANLOV}uy`]: "1" }],
  ["a form without a day", "2026-06-11", undefined, { matn: "7" }, { matn: "7" }],
  ["a day's number", "2026-06-11", undefined, { [`${KUN_SONI}kg`]: "7", kurs: "A" }, { kurs: "A" }],
])("drawn anew, what was typed stays with its day: %s", (_nom, bugun, formaKuni, saqlangan, kutilgan) => {
  const joy = {
    ...navXotirasi("u:f").joy(ildiz),
    formaKuni,
    saqlangan: new Map(Object.entries(saqlangan)),
  };
  kunniQoy(joy, "2026-06-10");
  // Only a page that holds something else by now is drawn anew
  expect(kunniQoy(joy, bugun)).toBe(JSON.stringify(kutilgan) !== JSON.stringify(saqlangan));
  expect(Object.fromEntries(joy.saqlangan)).toEqual(kutilgan);
});
