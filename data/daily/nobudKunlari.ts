import type { SanaKalit } from "@/domain/core/turlar";
import { butunOqi, butunYoz } from "@/platform/butunFayl";
import { vaqt } from "@/platform/vaqt";

/**
 * The days whose first figure of deaths this phone has brought to the server. When the network goes again right
 * after, the kept copy of the batch still asks for that figure; a second one would be refused, and with it the feed
 * and the water written beside it.
 */

const FAYL = "nobud-kunlari.json";
const YOL = /^\/broyler\/([^/]+)\/(?:kunlik-qayd|nobud)$/;
/** No copy is shown for longer. */
const MUDDAT_MS = 7 * 86_400_000;

/** When it was sent, by batch and day: a forgotten yesterday may follow today. */
type Kunlar = Record<string, number>;
const kaliti = (batchId: string, sana: unknown) => `${batchId} ${sana}`;

function oqi(): Kunlar {
  try {
    return (JSON.parse(butunOqi(FAYL) ?? "{}") as Kunlar | null) ?? {};
  } catch {
    return {};
  }
}

/** Told of every record that the server has accepted. */
export function nobudKunlariniYoz(yozuvlar: readonly { yol: string; tana: unknown }[]): void {
  const hozir = vaqt.hozir();
  const yangi = yozuvlar.flatMap(({ yol, tana }) => {
    const batchId = YOL.exec(yol)?.[1];
    const { nobud, sana } = tana as { nobud?: unknown; sana?: unknown };
    return batchId && typeof nobud === "number" ? [[kaliti(batchId, sana), hozir] as const] : [];
  });
  if (yangi.length === 0) return;
  const eski = Object.entries(oqi()).filter(([, yuborildi]) => Math.abs(hozir - yuborildi) < MUDDAT_MS);
  try {
    butunYoz(FAYL, JSON.stringify(Object.fromEntries([...eski, ...yangi])));
  } catch {
    // The record itself is safe; at worst the server asks about the next one
  }
}

/** Whether the day has its figure, though an answer fetched at `olingan` can't know of it. */
export function nobudYozilganmi(batchId: string, sana: SanaKalit, olingan: number | null): boolean {
  const yuborildi = oqi()[kaliti(batchId, sana)];
  return yuborildi !== undefined && (olingan == null || olingan <= yuborildi);
}
