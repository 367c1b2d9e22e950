import { lahzaOqi } from "@/domain/core/kursVaqti";
import { bildirishnoma } from "@/platform/bildirishnoma";
import { vaqt } from "@/platform/vaqt";
import type { VaksinaJarayoni } from "../water/javoblar";

const PREFIKS = "revavez-vaksina-";
const KANAL = { id: "revavez-vaksina", nom: "Vaksina taymeri" };

/** One for each batch or flock, so that the next step's takes its place, whoever took that step on whichever phone. */
export const vaksinaEslatmaId = (birlikId: string): string => PREFIKS + birlikId;

interface Eslatma {
  /** By the server's clock. */
  vaqti: string;
  sarlavha: string;
  matn: string;
}

function eslatmasi(v: VaksinaJarayoni): Eslatma | null {
  if (v.holat === "SUVSIZ")
    return {
      vaqti: v.reja.beriladi,
      sarlavha: "Vaksina suvini berish vaqti",
      matn: `${v.vaksinaNom}: ${v.litr} l suvsizlantirish tugadi`,
    };
  if (v.holat !== "ICHILMOQDA") return null;
  return {
    vaqti: v.reja.gacha,
    sarlavha: "Vaksina suvi ichish vaqti tugadi",
    matn: `${v.vaksinaNom}: idishni tekshiring`,
  };
}

let kanal: Promise<void> | null = null;

function kanalniTayyorla(): Promise<void> {
  kanal ??= bildirishnoma.tayyorla({ kanal: KANAL, toifa: null }).catch((xato) => {
    kanal = null;
    throw xato;
  });
  return kanal;
}

/** One update after another: a slow earlier one mustn't set what the next has cancelled. */
let navbat = Promise.resolve();

/**
 * Sets the phone's reminder of the next step in place of the earlier one; without a vaccination under way there is
 * none. `farq` leads from the phone's clock to the server's: the phone rings by its own. Never fails, and never asks
 * for the right.
 */
export function vaksinaEslatmasiniYangila(
  birlikId: string,
  v: VaksinaJarayoni | null,
  farq: number,
): Promise<void> {
  // The countdown on the page stands without a reminder
  navbat = navbat.then(() => yangila(vaksinaEslatmaId(birlikId), v, farq)).catch(() => {});
  return navbat;
}

async function yangila(id: string, v: VaksinaJarayoni | null, farq: number): Promise<void> {
  await bildirishnoma.bekor(id).catch(() => {});
  const eslatma = v && eslatmasi(v);
  if (!eslatma || !(await bildirishnoma.ruxsat()).berilgan) return;
  const { vaqti, ...mazmun } = eslatma;
  const server = lahzaOqi(vaqti);
  if (server == null || server - farq <= vaqt.hozir()) return;
  await kanalniTayyorla();
  await bildirishnoma.rejala({ id, ...mazmun, yuk: {}, kanal: KANAL.id, toifa: null }, server - farq);
}
