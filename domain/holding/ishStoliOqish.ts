/*
 * Checks an unknown server answer field by field and gives the same object back under a type, so
 * nothing is copied or converted. The first wrong field throws ShaklXato, and the checks after it
 * don't run.
 */
import { ShaklXato } from "@/domain/core/shaklXato";
import type { IshStoli } from "./ishStoli";
import { matn, obyekt, obyektmi, royxat, sonYokiNull, tiyinYokiNull } from "./oqish";

const ILDIZ = "ish-stoli";
const PUL_KARTALARI = ["sotuvTiyin", "tushumTiyin", "boshqaKirimTiyin", "olinadiganTiyin"] as const;

/** A workbench that came whole from the server. */
export function ishStoliOqi(javob: unknown): IshStoli {
  const x = obyekt(javob, ILDIZ);
  matn(x.bugun, `${ILDIZ}.bugun`);
  if (typeof x.xojalikSoni !== "number") throw new ShaklXato(ILDIZ);
  royxat(x.jadval, ILDIZ);
  royxat(x.xatoliXojaliklar, ILDIZ);
  obyekt(x.nomlar, ILDIZ);
  for (const nom of PUL_KARTALARI) {
    const [karta, yol] = [x[nom], `${ILDIZ}.${nom}`];
    // Null passes, but an absent card is undefined and fails below, so the server has to send each
    // key.
    if (karta === null) continue;
    if (!obyektmi(karta) || !Array.isArray(karta.xatoNomlari)) throw new ShaklXato(yol);
    tiyinYokiNull(karta.toliq, `${yol}.toliq`);
  }
  // Unlike the cards, this may also be absent.
  if (x.nomalumKirim !== null && x.nomalumKirim !== undefined) {
    const yol = `${ILDIZ}.nomalumKirim`;
    const kirim = obyekt(x.nomalumKirim, yol);
    tiyinYokiNull(kirim.tiyin, `${yol}.tiyin`);
    sonYokiNull(kirim.soni, `${yol}.soni`);
  }
  return javob as IshStoli;
}
