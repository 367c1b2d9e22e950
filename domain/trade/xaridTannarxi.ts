/*
 * Works out how much of a general purchase's net sum enters the cost of a batch, in tiyin, and
 * splits that by kind. For each purchase, partiyaXaridTannarxi calls xaridTannarxUlushi, which
 * takes the net sum from xaridSofi and has bolaklar divide it by the weights of the purchase's own
 * lines. Lines of other products take their share as well, but it is reported as kirmaganTiyin and
 * not as a piece.
 */
import { jadvaldan } from "@/domain/core/jadval";
import type { KalitNom } from "@/domain/core/turlar";
import { taqsimlaButun } from "./taqsimlaQatiy";
import { xaridSofi } from "./xarid";
import { qatorQiymati, type XaridQatori } from "./xaridBolimi";

/**
 * How a product's cost reaches a batch: by what is eaten or used up ("SARF"), by the purchase itself ("XARID"),
 * or not at all ("YOQ").
 */
export const MAHSULOT_TANNARX_MANBASI = {
  YEM: "SARF",
  XOMASHYO: "SARF",
  DORI: "XARID",
  SARF_MATERIAL: "XARID",
  JIHOZ: "XARID",
  TUXUM: "YOQ",
  NASLLI_TUXUM: "YOQ",
  GOSHT: "YOQ",
} as const;

export const XARID_TANNARX_TURLARI = [
  { kalit: "DORI", nom: "Dori" },
  { kalit: "SARF", nom: "Sarf material" },
  { kalit: "JIHOZ", nom: "Jihoz" },
  { kalit: "BOSHQA", nom: "Boshqa" },
] as const satisfies readonly KalitNom[];
export type XaridTannarxTuri = (typeof XARID_TANNARX_TURLARI)[number]["kalit"];

export const XARID_TANNARX_NOMI = "Xaridlar (dori · sarf · jihoz)";

export interface TannarxXaridi {
  id: string;
  /** Null for a general purchase; the cost of any other kind goes elsewhere. */
  turi: string | null;
  qabulTiyin: number;
  qaytarilganTiyin: number;
}
export type TannarxXaridQatori = Pick<
  XaridQatori,
  "purchaseId" | "mahsulotTuri" | "miqdor" | "qabulMiqdor" | "summaTiyin" | "qaytganTiyin"
>;
export interface XaridTannarxBolagi {
  tur: XaridTannarxTuri;
  tiyin: number;
}
export interface XaridTannarxUlushi {
  sofTiyin: number;
  bolaklar: XaridTannarxBolagi[];
  /** What enters the batch's cost, and what doesn't. */
  kirganTiyin: number;
  kirmaganTiyin: number;
}

/**
 * The cast holds because DORI and JIHOZ are the only other products marked "XARID" in the table.
 * Marking one more there needs a kind for it here, in XARID_TANNARX_TURLARI and in
 * OGIRLIK_TARTIBI, or its lines match no weight slot.
 */
export function xaridTannarxTuri(mahsulotTuri: string | null): XaridTannarxTuri | null {
  if (jadvaldan(MAHSULOT_TANNARX_MANBASI, mahsulotTuri) !== "XARID") return null;
  return mahsulotTuri === "SARF_MATERIAL" ? "SARF" : (mahsulotTuri as "DORI" | "JIHOZ");
}

// The excluded kind comes last, so that it loses every tie.
const OGIRLIK_TARTIBI = ["DORI", "SARF", "JIHOZ", null] as const;

function bolaklar(
  xarid: TannarxXaridi,
  sofTiyin: number,
  hammasi: readonly TannarxXaridQatori[],
): XaridTannarxBolagi[] {
  if (xarid.turi != null || sofTiyin === 0) return [];
  const qatorlar = hammasi.filter((q) => q.purchaseId === xarid.id);
  // With no lines there is nothing to weigh by, so the whole sum enters as BOSHQA.
  if (qatorlar.length === 0) return [{ tur: "BOSHQA", tiyin: sofTiyin }];
  if (!Number.isInteger(sofTiyin)) throw new Error(`Xarid sofi butun tiyin emas: ${xarid.id}`);
  // One weight per slot of OGIRLIK_TARTIBI, cut to whole numbers; a negative line counts as 0 and
  // does not reduce its neighbours.
  const ogirliklar = (qiymati: (q: TannarxXaridQatori) => number) =>
    OGIRLIK_TARTIBI.map((tur) =>
      qatorlar
        .filter((q) => xaridTannarxTuri(q.mahsulotTuri) === tur)
        .reduce((s, q) => s + Math.max(0, Math.trunc(qiymati(q))), 0),
    );
  // The first measure with a positive weight serves the whole purchase: value, then line sums,
  // then number of lines. The last cannot fail, as there is at least one line and each falls into
  // a slot, null included.
  const ogirlik = [qatorQiymati, (q: TannarxXaridQatori) => q.summaTiyin, () => 1]
    .map(ogirliklar)
    .find((o) => o.some((w) => w > 0))!;
  // Shares keep the slot order: 100 over weights 1, 0, 3, 0 gives DORI 25 and JIHOZ 75.
  const ulushlar = taqsimlaButun(sofTiyin, ogirlik);
  return OGIRLIK_TARTIBI.flatMap((tur, i) => (tur && ulushlar[i] ? [{ tur, tiyin: ulushlar[i] }] : []));
}

export function xaridTannarxUlushi(
  xarid: TannarxXaridi,
  qatorlar: readonly TannarxXaridQatori[],
): XaridTannarxUlushi {
  const sofTiyin = xaridSofi(xarid);
  const kirgan = bolaklar(xarid, sofTiyin, qatorlar);
  const kirganTiyin = kirgan.reduce((s, b) => s + b.tiyin, 0);
  // Taken as a difference, so the two parts add up to sofTiyin.
  return { sofTiyin, bolaklar: kirgan, kirganTiyin, kirmaganTiyin: sofTiyin - kirganTiyin };
}

export function partiyaXaridTannarxi(
  xaridlar: readonly TannarxXaridi[],
  qatorlar: readonly TannarxXaridQatori[],
): { jamiTiyin: number; hujjatlar: { id: string; tiyin: number; turlar: XaridTannarxBolagi[] }[] } {
  const hujjatlar = xaridlar
    .map((x) => ({ id: x.id, ulush: xaridTannarxUlushi(x, qatorlar) }))
    .filter(({ ulush }) => ulush.kirganTiyin !== 0)
    .map(({ id, ulush }) => ({ id, tiyin: ulush.kirganTiyin, turlar: ulush.bolaklar }));
  return { jamiTiyin: hujjatlar.reduce((s, h) => s + h.tiyin, 0), hujjatlar };
}
