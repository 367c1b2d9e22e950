import { describe, expect, test } from "vitest";
import { taminotchiPulDarvozasi, yangiHamkorDarvozasi } from "./darvoza";
import type { XaridMahsuloti, YemKirimHujjatJavobi, YemTurlariJavobi } from "./javoblar";
import { mahsulotVariantlari, tanlanganShablon } from "./mahsulotTanlovi";
import {
  yemKirimIzKorinishi,
  yemKirimOchirishTasiri,
  yemKirimOchirishTosigi,
  yemKirimTahrirOldiXatosi,
  yemKirimTahrirTasiri,
  yemKirimTahrirTosigi,
  yemKirimTuzatishTanasi,
} from "./yemKirimAmali";
import {
  kontekstPartiyasi,
  qabulXonasi,
  qarzHisobi,
  tolovTiyini,
  type YemPulMaydonlari,
  type YemXaridTanlovi,
  yemChiplari,
  yemJami,
  yemKirimTanasi,
  yemMahsulotQosh,
  yemXaridHisobi,
} from "./yemXaridi";

describe("gates", () => {
  test.each([
    ["kirim", { tolanganTiyin: 0 }, false],
    ["kirim", { tolanganTiyin: 50000 }, true],
    ["kirim", { qabul: { tolanganTiyin: 100 } }, true],
    ["kirim", { qabul: null }, false],
    ["qabul", { qabul: { tolanganTiyin: 100 } }, false],
    ["qaytarish", { usul: "PUL" }, true],
    ["qaytarish", { usul: "QARZDAN" }, false],
    ["xarajat", { tolanganTiyin: 5 }, false],
    ["xarajat", { tolanganTiyin: 5, supplierId: "s" }, true],
  ] as const)("%s %j", (turi, tana, tosiladi) => {
    const ish = () => taminotchiPulDarvozasi(false, turi, tana);
    if (tosiladi) expect(ish).toThrow(expect.objectContaining({ status: 403, kod: "RUXSAT_YOQ" }));
    else expect(ish).not.toThrow();
    expect(() => taminotchiPulDarvozasi(true, turi, tana)).not.toThrow();
  });

  test("a new partner", () => {
    expect(() => yangiHamkorDarvozasi(false, { supplierId: " ", yangiKontragent: "Ali" })).toThrow(
      "«Hamkorlar»",
    );
    expect(() => yangiHamkorDarvozasi(false, { supplierId: "s", yangiKontragent: "Ali" })).not.toThrow();
  });
});

describe("buying feed", () => {
  const turlar = (yonalish: string, templateKey: string) => ({
    yonalish,
    templateKey,
    nom: "Start",
    guruh: "Guruh",
    oxirgi: null,
  });
  const javob: YemTurlariJavobi = {
    turlar: [turlar("BROYLER", "b"), turlar("TUXUMCHI", "t"), turlar("ONA_PODA", "o")],
    kassalar: [],
    hamkorlar: [],
  };

  test("chips of the direction, and the chosen one with its group", () => {
    const nomlar = (yonalish: string | null) =>
      yemChiplari(yemMahsulotQosh(javob, { id: "m", nom: "Meniki" }), yonalish, {
        turi: "shablon",
        templateKey: "t",
      }).map((c) => c.nom);
    expect(nomlar("BROYLER")).toEqual(["Start", "Guruh · Start", "Meniki"]);
    expect(nomlar(null)).toEqual(["Guruh · Start", "Guruh · Start", "Guruh · Start", "Meniki"]);
    expect(yemMahsulotQosh(javob, { id: "m", nom: "Start", templateKey: "b" })).toBe(javob);
  });

  test.each([
    ["1.5", "t", 420000, { kg: "1500", jamiTiyin: 630000, xato: null }],
    ["1.255", "kg", 3, { kg: "1.255", jamiTiyin: 4, xato: null }],
    ["2.50", "kg", null, { kg: "2.5", jamiTiyin: null, xato: null }],
    ["0", "kg", 3, { kg: null, jamiTiyin: null, xato: "Miqdor 0 dan katta bo'lsin" }],
    [" ", "kg", 3, { kg: null, jamiTiyin: null, xato: null }],
    ["999999999999", "kg", 99999999, { kg: "999999999999", jamiTiyin: null, xato: "Summa juda katta" }],
  ])("total of %s %s at %s", (miqdor, birlik, narx, kutilgan) =>
    expect(yemJami(miqdor, birlik, narx)).toEqual(kutilgan),
  );

  test("what is paid now and what stays owed", () => {
    expect(tolovTiyini("TOLANDI", 500, null, true)).toBe(500);
    expect(tolovTiyini("TOLANDI", 500, null, false)).toBe(0);
    expect(qarzHisobi(500, 200).qarzTiyin).toBe(300);
    expect(qarzHisobi(500, 600).xato).toContain("Qarzdan ko'p");
    expect(qarzHisobi(500, null).xato).toContain("kiriting");
  });

  test.each([
    [null, null, ["a"], null],
    [undefined, { id: "p", turi: "TUXUMCHI" }, ["a"], null],
    [undefined, { id: "b", turi: "BROYLER" }, ["a", "b"], "b"],
    [undefined, { id: "yopiq", turi: "BROYLER" }, ["a"], "a"],
    [undefined, null, ["a", "b"], null],
  ])("batch of route %j, unit %j among %j", (yol, birlik, idlar, kutilgan) =>
    expect(
      kontekstPartiyasi(
        yol,
        birlik,
        idlar.map((id) => ({ id })),
      ),
    ).toBe(kutilgan),
  );

  test("the house's store, unless two carry its name", () => {
    const xona = { roomId: "1", nom: "1-xona " };
    expect(qabulXonasi(" 1-xona", [xona])).toEqual(xona);
    expect(qabulXonasi("1-xona", [xona, { roomId: "2", nom: "1-xona" }])).toBeNull();
  });

  test("a price or a payment that doesn't read says why", () => {
    const xatolar = (narx: string) => {
      const { miqdorXatosi, tolovXatosi } = yemXaridHisobi(
        { birlik: "kg", miqdor: "2000", narx, rejim: "QISMAN", tolov: "1.000.000", muddat: null },
        { tanlov: null, taminotchi: null, sana: "2025-03-01", kassaId: null, batchId: null },
        true,
      );
      return [miqdorXatosi, tolovXatosi];
    };
    expect(xatolar("5.200")).toEqual(["Narx: Ko'pi bilan 2 xona kasr", "Faqat son kiriting"]);
    expect(xatolar("0")[0]).toBe("Narx: 0 dan katta bo'lsin");
  });

  test("the form's figures, and what is sent once all is there", () => {
    const hisobla = (m: Partial<YemPulMaydonlari>, x: Partial<YemXaridTanlovi> = {}, tolaydi = true) => {
      const { jamiTiyin, tolanganTiyin, qarzTiyin, tana } = yemXaridHisobi(
        { birlik: "t", miqdor: "1,5", narx: "4200", rejim: "QISMAN", tolov: "", muddat: "2025-03-09", ...m },
        {
          tanlov: { turi: "shablon", templateKey: "b" },
          taminotchi: { supplierId: "s" },
          sana: "2025-03-01",
          kassaId: "k",
          batchId: "p",
          ...x,
        },
        tolaydi,
      );
      const yuboriladi = tana && [tana.miqdor, tana.tolanganTiyin, tana.kassaId, tana.muddat];
      return [jamiTiyin, tolanganTiyin, qarzTiyin, yuboriladi];
    };
    const butun = [630000, 630000, 0, ["1.5", 630000, "k", null]];
    const qarzga = [630000, 0, 630000, ["1.5", 0, null, "2025-03-09"]];
    expect(hisobla({ rejim: "TOLANDI" })).toEqual(butun);
    expect(hisobla({ tolov: "6300" })).toEqual(butun);
    expect(hisobla({ tolov: "1300" })).toEqual([630000, 130000, 500000, ["1.5", 130000, "k", "2025-03-09"]]);
    expect(hisobla({ rejim: "QARZGA" }, { kassaId: null })).toEqual(qarzga);
    expect(hisobla({ rejim: "TOLANDI" }, {}, false)).toEqual(qarzga);
    // Bought after the day that the debt was to fall due on
    expect(hisobla({ rejim: "QARZGA" }, { sana: "2025-03-10" })[3]).toEqual(["1.5", 0, null, null]);

    const yetmaydi: [Partial<YemPulMaydonlari>, Partial<YemXaridTanlovi>?][] = [
      [{ tolov: "" }],
      [{ tolov: "6301" }],
      [{ rejim: "TOLANDI" }, { kassaId: null }],
      [{ rejim: "QARZGA", miqdor: "0" }],
      [{ rejim: "QARZGA", narx: "0" }],
      [{ rejim: "QARZGA" }, { taminotchi: null }],
      [{ rejim: "QARZGA" }, { tanlov: null }],
      [{ rejim: "QARZGA" }, { batchId: null }],
    ];
    for (const [m, x] of yetmaydi) expect(hisobla(m, x)[3]).toBeNull();
  });

  test("paid in full takes an account and no due date; the order of the body is what the key is bound to", () => {
    const kirim = {
      tanlov: { turi: "mahsulot", productId: "m" } as const,
      taminotchi: { supplierId: "s" },
      sana: "2025-03-01",
      miqdor: "1.5",
      birlik: "t" as const,
      narxTiyin: 100,
      tolanganTiyin: 150,
      kassaId: "k",
      muddat: "2025-03-09",
      qarzTiyin: 0,
    };
    expect(yemKirimTanasi(kirim)).toEqual({
      productId: "m",
      supplierId: "s",
      sana: "2025-03-01",
      miqdor: "1.5",
      birlik: "t",
      narxTiyin: 100,
      tolanganTiyin: 150,
      kassaId: "k",
      muddat: null,
      izoh: null,
    });
    expect(
      yemKirimTanasi({ ...kirim, tolanganTiyin: 0, qarzTiyin: 150, batchId: "b", roomId: "" }),
    ).toMatchObject({
      kassaId: null,
      muddat: "2025-03-09",
      bog: { turi: "BROYLER", id: "b" },
    });
  });
});

test("a ready name gives way to the product of that name, however its apostrophe is written", () => {
  const mahsulot = (nom: string, turi = "DORI"): XaridMahsuloti => ({ id: nom, nom, turi, birlik: "DONA" });
  const [tayyor] = mahsulotVariantlari([], "DORI", null);
  expect(tanlanganShablon(tayyor?.id ?? "", "DORI")?.nom).toBe(tayyor?.matn);
  expect(tanlanganShablon(tayyor?.id ?? "", "BOSHQA")).toBeNull();
  const bor = [mahsulot(tayyor?.matn.toUpperCase() ?? ""), mahsulot("Don", "YEM"), mahsulot("Un", "YEM")];
  const variantlar = mahsulotVariantlari(bor, "DORI", "Don");
  expect(variantlar.slice(0, 2).map((v) => v.id)).toEqual([bor[0]?.id, "Don"]);
  expect(variantlar.some((v) => v.id === tayyor?.id)).toBe(false);
  expect(mahsulotVariantlari(bor, "YEM", null)).toHaveLength(2);
  expect(mahsulotVariantlari(bor, undefined, null)).toHaveLength(3);
});

describe("correcting a feed receipt", () => {
  const hujjat = {
    miqdor: 2,
    birlik: "t",
    kg: 2000,
    narxTiyin: 500000,
    jamiTiyin: 1000000,
    tolanganTiyin: 800000,
    qarzTiyin: 200000,
    muddat: "2025-04-01",
    minKg: 1500,
    tasirPartiyalar: 2,
    tuzatishTosigi: null,
    narxTosigi: null,
    bekorTosigi: null,
    kassaQaytishiXatosi: null,
    kassaQaytishi: [{ summaTiyin: 800000, nom: null, faol: false }],
  } as unknown as YemKirimHujjatJavobi;

  test.each([
    ["miqdor", 1.4, {}, /^Kirimdan 1 500 kg sarflangan/],
    ["miqdor", 1.7, {}, null],
    ["miqdor", 1.9, { minKg: null }, /qoldig'i noma'lum/],
    ["miqdor", 2.5, { minKg: null }, null],
    ["miqdor", 1.5, {}, /^To'langan/],
    ["narx", 3000, {}, /^To'langan/],
    ["narx", 6000, { muddat: null }, null],
    ["narx", 6000, { muddat: null, tolanganTiyin: 1000000, qarzTiyin: 0 }, /muddatini kiriting/],
    ["narx", 99999999999999, {}, /^Summa juda katta/],
  ] as const)("%s → %s with %j", (maydon, qiymat, qolgani, kutilgan) => {
    const xato = yemKirimTahrirOldiXatosi({ ...hujjat, ...qolgani }, maydon, qiymat);
    if (kutilgan) expect(xato).toMatch(kutilgan);
    else expect(xato).toBeNull();
  });

  test("barriers and effects", () => {
    expect(yemKirimTahrirTosigi({ ...hujjat, kg: null })).toContain("tuzilmasi");
    expect(yemKirimTahrirTosigi({ ...hujjat, tuzatishTosigi: "a", narxTosigi: "b" })).toBe("a");
    expect(yemKirimOchirishTosigi(hujjat)).toContain("hisob yopilgan");
    expect(yemKirimOchirishTosigi({ ...hujjat, bekorTosigi: "server" })).toBe("server");
    expect(yemKirimTahrirTasiri(hujjat, "narx", 5500).replace(/\u00a0/g, " ")).toBe(
      "Jami 10 000 so'm → 11 000 so'm · qarz 2 000 so'm → 3 000 so'm\n2 ta ochiq partiyaning yem tannarxi o'zgaradi",
    );
    expect(yemKirimOchirishTasiri(hujjat).split("\n")).toHaveLength(2);
    expect(yemKirimOchirishTasiri({ kassaQaytishi: [], kg: 0 })).toBe("Kirim hisobotlardan chiqadi");
    expect(yemKirimTuzatishTanasi("narx", 4200.5, " x ")).toEqual({ sabab: "x", narxTiyin: 420050 });
  });

  test.each([
    ["muddat", "2025-03-01", "2025-03-09", "Muddat: 01.03.2025 → 09.03.2025"],
    ["kontragent", "s1", "s2", "Yetkazuvchi: boshqa → boshqa"],
    ["miqdor", "2 t", null, "Miqdor: 2 t → —"],
    ["narx", "1250000", "x", "Narx: 12 500 so'm → x"],
  ])("history of %s", (maydon, oldingi, yangi, kutilgan) => {
    const iz = { id: "1", raqam: "T-1", turi: "TUZATISH", sabab: "s", kim: null, yozilganSoat: "10:00" };
    const k = yemKirimIzKorinishi({ ...iz, yozilganSana: "2025-03-01", maydon, oldingi, yangi });
    expect(k.ozgarish.replace(/\u00a0/g, " ")).toBe(kutilgan);
  });
});
