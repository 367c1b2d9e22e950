import { serverLahzasi } from "@/domain/core/lahza";
import { sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { vaqt } from "@/platform/vaqt";
import { pulQoralamaVaqti } from "@/queue/pulQoralama";

/** "5 mart, 14:05", with the year unless it is this one. */
export function sanaVaqtMatn(sana: SanaKalit, iso: string): string {
  const buYil = sanaKaliti(vaqt.hozir()).slice(0, 4) === sana.slice(0, 4);
  return `${kunOyMatn(sana, !buYil)}, ${pulQoralamaVaqti(iso)}`;
}

/** The same of an instant alone. */
export function lahzaMatni(iso: string): string {
  const lahza = serverLahzasi(iso);
  return lahza == null ? "—" : sanaVaqtMatn(sanaKaliti(lahza), iso);
}
