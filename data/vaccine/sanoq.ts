import { lahzaOqi } from "@/domain/core/kursVaqti";
import { qolganMs } from "@/domain/core/vaksina";
import type { VaksinaJarayoni } from "../water/javoblar";

// Where a vaccination stands, and how long until its next step. "Now" is the server's clock: the phone's plus `farq`.

type Ochiq = Pick<VaksinaJarayoni, "holat"> | null;

/** Preparing, without water, drinking, finishing. */
export function qadamIndeksi(v: Ochiq, ichildi: number | null): 0 | 1 | 2 | 3 {
  if (v?.holat === "SUVSIZ") return 1;
  if (v?.holat !== "ICHILMOQDA") return 0;
  return ichildi == null ? 2 : 3;
}

/** When all of the water was drunk: as the server knows it, else as the phone has kept it. */
export const ichildiLahzasi = (
  v: Pick<VaksinaJarayoni, "ichildi"> | null,
  saqlangan: number | null,
): number | null => lahzaOqi(v?.ichildi) ?? saqlangan;

export function soatFarqi(serverVaqt: string | null | undefined, qurilmaVaqti: number): number {
  const server = lahzaOqi(serverVaqt);
  return server == null ? 0 : server - qurilmaVaqti;
}

export function sanoqMaqsadi(v: Pick<VaksinaJarayoni, "holat" | "reja">): string | null {
  if (v.holat === "SUVSIZ") return v.reja.beriladi;
  return v.holat === "ICHILMOQDA" ? v.reja.gacha : null;
}

/** Reckoned anew from the clock each time, so that a phone that slept shows the right time at once. */
export function qolganSanoq(
  v: Pick<VaksinaJarayoni, "holat" | "reja">,
  qurilmaVaqti: number,
  farq: number,
): number | null {
  const maqsad = sanoqMaqsadi(v);
  return maqsad == null ? null : qolganMs(maqsad, qurilmaVaqti + farq);
}
