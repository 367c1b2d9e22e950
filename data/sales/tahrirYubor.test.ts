import { expect, test } from "vitest";
import type { SavdoHujjati } from "./javoblar";
import type { VaraqDokoni } from "./sheets/varaqDokoni";
import type { SavdoTanasi } from "./sheets/varaqTolovi";
import type { TahrirVaragi } from "./sheets/varaqToplami";
import { tahrirBelgisi } from "./sotuvTahriri";
import { tahrirYubor } from "./tahrirYubor";

const ochilgan = {
  id: "s",
  versiya: 1,
  sana: "2026-03-05",
  mijoz: { id: "m", ism: "Aziz" },
  jamiTiyin: 100,
  tolanganTiyin: 0,
  qarzTiyin: 100,
  izoh: null,
} as SavdoHujjati;
const tana = { mijozId: "m", sana: ochilgan.sana, kutilganJamiTiyin: 120, izoh: null } as SavdoTanasi;
const meniki = { versiya: 2, jamiTiyin: 120, qarzTiyin: 120 };

test.each<[string, boolean, Partial<SavdoHujjati>, boolean]>([
  ["first press, untouched", false, {}, true],
  ["first press, edited by another", false, meniki, false],
  ["first press, paid since", false, { qarzTiyin: 40 }, false],
  ["repeat, never arrived", true, {}, true],
  ["repeat, never arrived, paid since", true, { qarzTiyin: 40 }, false],
  ["repeat, arrived", true, meniki, true],
  ["repeat, arrived, paid since", true, { ...meniki, qarzTiyin: 20 }, true],
  ["repeat, edited by another", true, { versiya: 2, mijoz: { id: "n", ism: "Olim" }, jamiTiyin: 120 }, false],
])("an edited sale is sent: %s", async (_, javobsiz, hozir, yuboriladi) => {
  const varaq = { tahrir: { ...tahrirBelgisi(ochilgan, ""), javobsiz } } as TahrirVaragi;
  const api = async (usul: string) => (usul === "GET" ? { ...ochilgan, ...hozir } : { id: "s" }) as never;
  const dokon = { javobniKut: (_id: string, sorov: () => unknown) => sorov() } as unknown as VaraqDokoni;
  const natija = tahrirYubor({ api, dokon }, varaq, tana).catch((x) => x.kod);
  expect(await natija).toEqual(yuboriladi ? { id: "s" } : "SOTUV_OZGARTIRILGAN");
});
