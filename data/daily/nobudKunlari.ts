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

type Kunlar = Record<string, { sana: unknown; yuborildi: number }>;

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
    return batchId && typeof nobud === "number" ? [[batchId, { sana, yuborildi: hozir }] as const] : [];
  });
  if (yangi.length === 0) return;
  const eski = Object.entries(oqi()).filter(([, k]) => Math.abs(hozir - k.yuborildi) < MUDDAT_MS);
  try {
    butunYoz(FAYL, JSON.stringify(Object.fromEntries([...eski, ...yangi])));
  } catch {
    // The record itself is safe; at worst the server asks about the next one
  }
}

/** Whether the day has its figure, though an answer fetched at `olingan` can't know of it. */
export function nobudYozilganmi(batchId: string, sana: SanaKalit, olingan: number | null): boolean {
  const k = oqi()[batchId];
  return k !== undefined && k.sana === sana && (olingan === null || olingan <= k.yuborildi);
}
