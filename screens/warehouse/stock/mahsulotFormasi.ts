/*
 * Holds the form of a new product and judges it in one step: the typed texts are parsed, and the
 * result carries the body to send, the messages for two fields and whether saving is allowed. It
 * is derived from the form alone, so it can be worked out anew after each change.
 */
import type { YangiMahsulotTanasi } from "@/data/warehouse/javoblar";
import { birlikKasri, mingdanMiqdorMatn } from "@/domain/trade/ombor";
import { yozilganMiqdor } from "./yozilganMiqdor";

/** A new product as it is being filled in. */
export interface MahsulotFormasi {
  nom: string;
  turi: string | null;
  birlik: string | null;
  /** Empty for goods without a package. */
  qadoq: string;
  /** What one package holds. */
  sigim: string;
  minimal: string;
  omborId: string | null;
  lotHisobi: boolean;
}

export const MAHSULOT_BOSH_FORMASI: MahsulotFormasi = {
  nom: "",
  turi: null,
  birlik: null,
  qadoq: "",
  sigim: "",
  minimal: "",
  omborId: null,
  lotHisobi: false,
};

/**
 * Amounts are sent as decimal text, 25_500 as "25.5"; an empty field stays null.
 */
const yuboriladigan = (ming: number | null) => (ming == null ? null : mingdanMiqdorMatn(ming));

export function mahsulotHukmi(f: MahsulotFormasi) {
  // Three decimals, the finest a thousandth can hold, until a unit is chosen and sets its own
  // limit.
  const kasr = f.birlik == null ? 3 : birlikKasri(f.birlik);
  const sigim = yozilganMiqdor(f.sigim, kasr);
  const minimal = yozilganMiqdor(f.minimal, kasr);
  // Without a package the capacity is sent as null, even if text is still in its field.
  const qadoqli = f.qadoq !== "";
  const nom = f.nom.trim();
  const tana: YangiMahsulotTanasi = {
    nom,
    turi: f.turi,
    birlik: f.birlik,
    qadoq: qadoqli ? f.qadoq : null,
    sigim: qadoqli ? yuboriladigan(sigim.ming) : null,
    minimalZaxira: yuboriladigan(minimal.ming),
    lotHisobi: f.lotHisobi,
    omborId: f.omborId,
  };
  // The capacity blocks saving only when there is a package, and then null and 0 are both refused.
  // The minimum may stay empty; only an error in it blocks.
  return {
    tana,
    sigimXatosi: sigim.xato ?? (sigim.ming === 0 ? "0 dan katta bo'lsin" : null),
    minimalXatosi: minimal.xato,
    tayyor:
      nom !== "" && f.turi != null && f.birlik != null && (!qadoqli || !!sigim.ming) && minimal.xato == null,
  };
}
