/*
 * Checks the workbench figures and the view built from them, on farms whose raw panels go through
 * panelOqi. The cases centre on the difference between a figure that is missing and one that
 * doesn't apply.
 */
import { expect, test } from "vitest";
import { type IshStoliXojaligi, ishStoliQur } from "./ishStoli";
import { ishStoliKorinish, qaydHolati } from "./ishStoliKorinishi";
import { panelOqi } from "./panel";

/**
 * A null panel stands for a farm that hasn't answered; yana overrides the defaults.
 */
const xojalik = (
  farmId: string,
  panel: object | null,
  yana: Partial<IshStoliXojaligi> = {},
): IshStoliXojaligi => ({
  farmId,
  nom: farmId.toUpperCase(),
  podalar: null,
  xato: null,
  panel: panel && panelOqi({ sana: "2026-03-10", ...panel }),
  ...yana,
});
const broyler = (kun: number, partiyalar = 2) => ({ broyler: { tirikBosh: 500, partiyalar }, yem: { kun } });

test("a card goes only when panels came without it; a farm that didn't answer empties the totals", () => {
  const pul = { pul: { olinadiganTiyin: 70, savdo: { sofSotuvTiyin: 9 } } };
  const x = ishStoliQur([xojalik("a", pul), xojalik("b", null)], "2026-03-10");
  // B may have money of its own, so the sum is unknown and B is named as the reason.
  expect(x.olinadiganTiyin).toEqual({ toliq: null, xatoNomlari: ["B"] });
  expect([x.faolPartiyalar, x.yem, x.tuxumBugun]).toEqual([null, null, null]);
  const pulsiz = ishStoliQur([xojalik("a", broyler(3)), xojalik("b", null)], "2026-03-10");
  expect([pulsiz.sotuvTiyin, pulsiz.nomalumKirim]).toEqual([null, null]);
  const yopiq = ishStoliQur([xojalik("a", {}, { podalar: "ruxsat-yoq" })], "2026-03-10");
  expect([yopiq.tirik, yopiq.jadval[0]?.tirik]).toEqual([null, null]);
  // With no farms no panel has come, so the card stays and its total is 0.
  expect(ishStoliQur([], "2026-03-10").faolPartiyalar?.toliq).toBe(0);
});

test("only the farm's own kinds of flock are missing when their eggs are", () => {
  const tuxum = { tuxum: { tuxumchi: 90, onaPoda: null }, qatorlar: [{ turi: "TUXUMCHI", faol: false }] };
  const x = ishStoliQur([xojalik("a", tuxum)], "2026-03-10");
  expect(x.tuxumBugun?.toliq).toBe(90);
  expect(x.tuxumYonalish?.ONA_PODA.jami).toBe(0);
  expect(x.jadval[0]).toMatchObject({ tuxum: 90, qaydYetishmaydi: 1, qaydBirlik: 1 });
  // Without broilers the feed field is absent, not null.
  expect(x.jadval[0]).not.toHaveProperty("yemKun");
});

test("what needs somebody: errors, then the feed that ends first, then records", () => {
  const vazifalar = [{ turi: "QAYD_YOZILMAGAN" }];
  const k = ishStoliKorinish(
    ishStoliQur(
      [
        xojalik("a", { ...broyler(3), vazifalar }),
        xojalik("b", broyler(1)),
        xojalik("c", broyler(4), { xato: "Ulanmadi" }),
        xojalik("d", broyler(1, 0)),
      ],
      "2026-03-10",
    ),
  );
  // Farm d has feed for 1 day but no batches, so its feed isn't counted. Farm a is listed twice,
  // for feed and for records.
  expect(k.etibor.map((b) => `${b.farmId} ${b.sabab}`)).toEqual(["c xato", "b yem", "a yem", "a qayd"]);
  // Feed is low at a, b and c. The filter counts farms, so the four entries above make 3.
  expect(k).toMatchObject({ yemKamSoni: 3, filtrSoni: { hammasi: 4, etibor: 3, qaydToliqEmas: 1 } });
  expect(k.yonalishlar[0]?.holat).toEqual({ daraja: "yomon", kod: "yem-tugayapti", son: 2 });
  expect(k.qatorlar[3]).toMatchObject({ yem: null, qayd: "taalluqsiz" });
  // 5 missing of 5 means nothing was entered; 2 of 5 means part was.
  expect([5, 2].map((qaydYetishmaydi) => qaydHolati({ qaydYetishmaydi, qaydBirlik: 5 }))).toEqual([
    "kiritilmagan",
    "qisman",
  ]);
});
