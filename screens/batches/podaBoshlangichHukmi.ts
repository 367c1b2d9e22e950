/*
 * Reads the raw text of the opening flock form and gives back totals, errors and the body to send.
 * It is a pure calculation over the field values and the accounting date, so it can be run again
 * on each change. Errors and totals come back even while the body is null, which lets the form
 * show them early.
 */
import type { PodaBoshlangichTanasi } from "@/data/batches/javoblar";
import { somniOqi } from "@/domain/core/pul";
import { boshlangichBoshXatosi, boshlangichYosh } from "@/domain/core/salomatlik";
import type { SanaKalit } from "@/domain/core/turlar";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

export interface PodaMaydonlari {
  yonalish: PodaBoshlangichTanasi["yonalish"];
  roomId: string | null;
  kod: string;
  /** All heads for broilers. */
  urgochi: string;
  /**
   * Ignored for broilers, whatever text is left in it.
   */
  erkak: string;
  chiqishSana: SanaKalit | null;
  taxminiy: boolean;
  taxminSabab: string;
  qiymat: string;
  dalil: string;
}

/**
 * Can't be sent as it stands, since the room and the date are null.
 */
export const BOSH_PODA: PodaMaydonlari = {
  yonalish: "TUXUMCHI",
  roomId: null,
  kod: "",
  urgochi: "",
  erkak: "",
  chiqishSana: null,
  taxminiy: false,
  taxminSabab: "",
  qiymat: "",
  dalil: "",
};

const soni = (matn: string): number | null => {
  const oqilgan = maydonniOqi(matn, 0);
  return oqilgan.ok ? oqilgan.qiymat : null;
};
/**
 * Heads go out as text, so typed spaces must be taken out: "1 200" becomes "1200".
 */
const yopishgan = (matn: string) => matn.replace(/\s/g, "");

/** What the form shows of itself while it is filled in; `tana` is null until it may be sent. */
export function podaBoshlangichHukmi(m: PodaMaydonlari, hisobSana: SanaKalit) {
  const { yonalish, roomId, chiqishSana, taxminiy } = m;
  const broyler = yonalish === "BROYLER";
  // Trimmed first, so that a field holding only spaces counts as empty in the checks below.
  const [kod, taxminSabab, dalil] = [m.kod.trim(), m.taxminSabab.trim(), m.dalil.trim()];
  const urgochi = soni(m.urgochi);
  const erkak = broyler ? null : soni(m.erkak);
  const boshXatosi = boshlangichBoshXatosi(yonalish, urgochi, erkak);
  const yosh = boshlangichYosh(chiqishSana, hisobSana);
  const qiymat = somniOqi(m.qiymat);

  // Held in a constant so that the null check below also narrows the type for `qiymatTiyin`.
  const { summaTiyin } = qiymat;
  const tana: PodaBoshlangichTanasi | null =
    roomId != null &&
    boshXatosi == null &&
    chiqishSana != null &&
    yosh.xato == null &&
    (!taxminiy || taxminSabab !== "") &&
    summaTiyin != null &&
    dalil !== "" &&
    (broyler || kod !== "")
      ? {
          yonalish,
          hisobSana,
          roomId,
          kod: broyler ? null : kod,
          urgochi: yopishgan(m.urgochi),
          erkak: broyler ? null : yopishgan(m.erkak),
          chiqishSana,
          taxminiy,
          taxminSabab: taxminiy ? taxminSabab : null,
          qiymatTiyin: summaTiyin,
          dalil,
        }
      : null;
  // The total hangs on `urgochi`: 200 with no `erkak` gives 200, but 50 in `erkak` alone gives
  // null.
  return {
    jami: urgochi == null ? null : urgochi + (erkak ?? 0),
    boshXatosi,
    yoshKun: yosh.kun,
    yoshXatosi: yosh.xato,
    qiymatTiyin: summaTiyin,
    qiymatXatosi: qiymat.xato,
    tana,
  };
}
