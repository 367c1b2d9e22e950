import { lahzaOqi } from "@/domain/core/kursVaqti";
import { bildirishnoma } from "@/platform/bildirishnoma";
import { vaqt } from "@/platform/vaqt";
import type { VaksinaJarayoni } from "../water/javoblar";

export const VAKSINA_ESLATMA_PREFIKS = "revavez-vaksina-";
const KANAL = { id: "revavez-vaksina", nom: "Vaksina taymeri" };
const TURLAR = ["berish", "tugash"] as const;
type EslatmaTuri = (typeof TURLAR)[number];

export const vaksinaEslatmaId = (id: string, tur: EslatmaTuri): string =>
  `${VAKSINA_ESLATMA_PREFIKS}${id}-${tur}`;

interface Eslatma {
  id: string;
  /** By the server's clock. */
  vaqti: string;
  sarlavha: string;
  matn: string;
}

function eslatmasi(v: VaksinaJarayoni): Eslatma | null {
  if (v.holat === "SUVSIZ")
    return {
      id: vaksinaEslatmaId(v.id, "berish"),
      vaqti: v.reja.beriladi,
      sarlavha: "Vaksina suvini berish vaqti",
      matn: `${v.vaksinaNom}: ${v.litr} l suvsizlantirish tugadi`,
    };
  if (v.holat !== "ICHILMOQDA") return null;
  return {
    id: vaksinaEslatmaId(v.id, "tugash"),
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

interface Sozlama {
  /** The record before this answer: an answer without one ends its reminders too. */
  oldingiId?: string | null;
  hozir?: number;
  /** From the phone's clock to the server's; the phone rings by its own. */
  farq?: number;
}

/** One update after another: a slow earlier one mustn't set what the next has cancelled. */
let navbat = Promise.resolve();

/** Sets the phone's reminder of the next step in place of the earlier ones. Never fails, and never asks for the right. */
export function vaksinaEslatmasiniYangila(v: VaksinaJarayoni | null, sozlama: Sozlama = {}): Promise<void> {
  // The countdown on the page stands without a reminder
  navbat = navbat.then(() => yangila(v, sozlama)).catch(() => {});
  return navbat;
}

async function yangila(
  v: VaksinaJarayoni | null,
  { oldingiId = null, hozir = vaqt.hozir(), farq = 0 }: Sozlama,
): Promise<void> {
  const yozuvlar = new Set([v?.id, oldingiId].filter((id) => typeof id === "string"));
  const eskilar = [...yozuvlar].flatMap((id) => TURLAR.map((tur) => vaksinaEslatmaId(id, tur)));
  await Promise.allSettled(eskilar.map((id) => bildirishnoma.bekor(id)));
  const eslatma = v && eslatmasi(v);
  if (!eslatma || !(await bildirishnoma.ruxsat()).berilgan) return;
  const { vaqti, ...mazmun } = eslatma;
  const server = lahzaOqi(vaqti);
  if (server == null || server - farq <= hozir) return;
  await kanalniTayyorla();
  await bildirishnoma.rejala({ ...mazmun, yuk: {}, kanal: KANAL.id, toifa: null }, server - farq);
}
