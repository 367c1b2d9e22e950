/*
 * Holds the hatchery's request paths, with longer ones built on the shorter so that a changed base
 * carries through. Those typed as Yol also name the type of their answer. Paths about one setting
 * of eggs all start from what birlikYoli returns.
 */
import { birlikYoli } from "../cache/oflaynYollar";
import type { Yol } from "../cache/yuklashTuri";
import type {
  ApparatKorinishi,
  ApparatMalumotnomasi,
  InkubatorlarJavobi,
  InkubatsiyaMalumotnomasi,
  InkubatsiyaTanalari,
  KelibChiqishZanjiri,
  XizmatHujjati,
} from "./javoblar";

// Paths of the hatchery.

export const INKUBATORLAR_YOLI: Yol<InkubatorlarJavobi> = "/inkubatorlar?filtr=FAOL";
/**
 * Encoding keeps the id within one segment of the path: "a/b" goes in as "a%2Fb".
 */
export const apparatYoli = (id: string): Yol<ApparatKorinishi> =>
  `/inkubatorlar/apparat/${encodeURIComponent(id)}`;

/** Takes new machines. */
export const APPARATLAR_YOLI = "/inkubator-apparat";
export const APPARAT_MALUMOTNOMASI_YOLI: Yol<ApparatMalumotnomasi> = `${APPARATLAR_YOLI}/malumotnoma`;

/** Takes new settings of eggs. */
export const QOYISHLAR_YOLI = "/inkubatsiya";
export const QOYISH_MALUMOTNOMASI_YOLI: Yol<InkubatsiyaMalumotnomasi> = `${QOYISHLAR_YOLI}/malumotnoma`;

/** One setting. */
export const inkubatsiyaYoli = (batchId: string) => birlikYoli({ id: batchId, turi: "INKUBATOR" }, null);
/**
 * The last segment is a key of InkubatsiyaTanalari, so a misspelt action fails to compile.
 */
export const inkubatsiyaAmalYoli = (batchId: string, amal: keyof InkubatsiyaTanalari): string =>
  `${inkubatsiyaYoli(batchId)}/${amal}`;
export const zanjirYoli = (batchId: string): Yol<KelibChiqishZanjiri> => `${inkubatsiyaYoli(batchId)}/zanjir`;

/** Takes customers' eggs. */
export const MIJOZ_TUXUMLARI_YOLI = "/mijoz-tuxum";
export const xizmatHujjatiYoli = (id: string): Yol<XizmatHujjati> =>
  `${MIJOZ_TUXUMLARI_YOLI}/${encodeURIComponent(id)}`;
