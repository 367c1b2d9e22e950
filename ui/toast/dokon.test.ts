import { beforeEach, expect, test } from "vitest";
import { vaqt } from "@/platform/vaqt";
import { xotiraniNolla } from "@/platform/xotira";
import { soat } from "@/testing/soat";
import { kapsulaDokonYarat, kapsulaNatijada } from "./dokon";
import type { Kapsula } from "./turlar";

let kamHarakat = false;
let faol = true;
let titrashlar: number[][] = [];
const yarat = () =>
  kapsulaDokonYarat({
    variant: "teshik",
    platforma: "android",
    hozir: vaqt.hozir,
    kamHarakat: () => kamHarakat,
    titra: (naqsh) => titrashlar.push(naqsh),
    ruxsat: () => faol,
  });
let dokon = yarat();

beforeEach(() => {
  xotiraniNolla();
  kamHarakat = false;
  faol = true;
  titrashlar = [];
  dokon = yarat();
});

const saqlandi: Kapsula = { turi: "saqlandi", kontekst: "Suv", qiymat: "120 l" };

test("a toast opens, is replaced in place, leaves and is gone", async () => {
  dokon.korsat(saqlandi);
  const birinchi = dokon.holat().joriy;
  expect(birinchi).toMatchObject({ kalit: 1, sarlavha: "Saqlandi", shakl: "toliq", bosqich: "ochiq" });

  await soat.sur(1000);
  dokon.korsat({ turi: "navbat", qiymat: "" });
  expect(dokon.holat().joriy).toEqual({
    kalit: 1,
    turi: "navbat",
    sarlavha: "Navbatga qo'yildi",
    kontekst: "Internet kelganda yuboriladi",
    qiymat: "",
    muammo: false,
    shakl: "kichik",
    boshlandi: birinchi?.boshlandi,
    bosqich: "ochiq",
  });

  await soat.sur(2499);
  expect(dokon.holat().joriy?.bosqich).toBe("ochiq");
  await soat.sur(1);
  expect(dokon.holat().joriy?.bosqich).toBe("chiqmoqda");
  await soat.sur(100);
  dokon.yop();
  await soat.sur(239);
  expect(dokon.holat().joriy?.bosqich).toBe("chiqmoqda");
  await soat.sur(1);
  expect(dokon.holat().joriy).toBeNull();
  expect(titrashlar).toEqual([
    [380, 12, 308, 12],
    [0, 12],
  ]);
});

test("a toast that comes while the last one leaves is a new one", async () => {
  dokon.korsat(saqlandi);
  dokon.yop();
  dokon.korsat({ turi: "navbat", kontekst: null });
  expect(dokon.holat().joriy).toMatchObject({ kalit: 2, bosqich: "ochiq", kontekst: null });
  expect(titrashlar[1]).toEqual([380, 12]);
  await soat.sur(2499);
  expect(dokon.holat().joriy?.bosqich).toBe("ochiq");
});

test.each([
  ["ogoh", 10, 2500],
  ["ogoh", 100, 7500],
  ["ogoh", 200, 10_000],
  ["saqlandi", 200, 2500],
] as const)("%s with %i letters stays %i ms", async (turi, harflar, ms) => {
  dokon.korsat({ turi, kontekst: "a".repeat(harflar) });
  await soat.sur(ms - 1);
  expect(dokon.holat().joriy?.bosqich).toBe("ochiq");
  await soat.sur(1);
  expect(dokon.holat().joriy?.bosqich).toBe("chiqmoqda");
});

test("with reduced motion it vibrates at once and goes at once", () => {
  kamHarakat = true;
  dokon.korsat(saqlandi);
  expect(titrashlar).toEqual([[0, 12, 308, 12]]);
  dokon.yop();
  expect(dokon.holat().joriy).toBeNull();
});

test("toasts of another user, farm or unit and of a hidden app are dropped", () => {
  const avlod = dokon.avlod();
  dokon.yop({ darhol: true });
  dokon.korsat(saqlandi, avlod);
  expect(dokon.holat().joriy).toBeNull();
  faol = false;
  dokon.korsat(saqlandi);
  expect(dokon.holat().joriy).toBeNull();
  faol = true;
  dokon.korsat(saqlandi, dokon.avlod());
  expect(dokon.holat().joriy).not.toBeNull();
  dokon.yop({ darhol: true });
  expect([dokon.holat().joriy, soat.taymerSoni()]).toEqual([null, 0]);
});

test("a write that failed is told after another unit was chosen, never to another user", () => {
  const avlod = dokon.avlod();
  const muammo = { ...saqlandi, muammo: true };
  dokon.yop({ darhol: true, muammoQolsin: true });
  dokon.korsat(muammo, avlod);
  dokon.yop({ darhol: true, muammoQolsin: true });
  expect(dokon.holat().joriy).toMatchObject({ muammo: true });
  dokon.yop({ darhol: true });
  dokon.korsat(muammo, avlod);
  expect(dokon.holat().joriy).toBeNull();
});

test("once its record is saved, trouble doesn't come back", async () => {
  dokon.korsat({ turi: "ogoh", muammo: true, kontekst: "javobsiz", yozuv: "k1" });
  dokon.korsat({ turi: "ogoh", muammo: true, kontekst: "boshqa", yozuv: "k2" });
  dokon.korsat({ ...saqlandi, yozuv: "k1" });
  await soat.sur(2840);
  expect(dokon.holat().joriy?.kontekst).toBe("boshqa");
  await soat.sur(2840);
  expect(dokon.holat().joriy).toBeNull();
});

test("trouble waits until the page is in sight, and then has its full time", async () => {
  const rad = (kontekst: string): Kapsula => ({ turi: "ogoh", muammo: true, kontekst });
  const korinadi = () => dokon.holat().joriy?.kontekst;
  const och = dokon.yashir();
  dokon.korsat(rad("a"));
  dokon.korsat(saqlandi);
  faol = false;
  dokon.korsat(rad("b"));
  await soat.sur(12_000);
  expect(korinadi()).toBeUndefined();
  faol = true;
  dokon.qara();
  expect(korinadi()).toBeUndefined();
  och();
  expect(korinadi()).toBe("a");

  // Laid aside for a moment while it stands there
  await soat.sur(2000);
  const yanaOch = dokon.yashir();
  await soat.sur(400);
  yanaOch();
  expect(korinadi()).toBe("a");
  await soat.sur(2499);
  expect(korinadi()).toBe("a");
  await soat.sur(341);
  expect(korinadi()).toBe("b");

  // Good news takes its place for a moment only
  dokon.korsat(saqlandi);
  expect(dokon.holat().joriy?.muammo).toBe(false);
  await soat.sur(2840);
  expect(korinadi()).toBe("b");

  const yop = dokon.yashir();
  dokon.korsat(rad("d"));
  dokon.yop({ darhol: true });
  yop();
  expect([dokon.holat().joriy, soat.taymerSoni()]).toEqual([null, 0]);
});

test("the newest layer draws", () => {
  const ildiz = dokon.qatlamQosh();
  const varaq = dokon.qatlamQosh();
  expect(dokon.holat().faolQatlam).toBe(varaq.id);
  varaq.ol();
  varaq.ol();
  expect(dokon.holat().faolQatlam).toBe(ildiz.id);
  ildiz.ol();
  expect(dokon.holat().faolQatlam).toBeNull();
});

test("a toast that can't be made never fails the write", () => {
  const korsatilgan: Kapsula[] = [];
  const korsat = (kapsula: Kapsula) => void korsatilgan.push(kapsula);
  kapsulaNatijada(undefined, 1, korsat);
  kapsulaNatijada(() => null, 1, korsat);
  kapsulaNatijada((soni: number) => ({ turi: "saqlandi", qiymat: `${soni}` }), 1, korsat);
  const xato = () => {
    throw new Error("x");
  };
  kapsulaNatijada(xato, 1, korsat);
  kapsulaNatijada(() => saqlandi, 1, xato);
  expect(korsatilgan).toEqual([{ turi: "saqlandi", qiymat: "1" }]);
});
