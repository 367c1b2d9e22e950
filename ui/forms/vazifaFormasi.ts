import {
  type FormaPartiyasi,
  haftaliSana,
  sanadanJojaKuni,
  TEZ_KUNLAR,
  tezKunSana,
} from "@/data/tasks/vazifa";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { davrMatn } from "@/domain/core/davr";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { bittaOyTori } from "@/ui/page/oyTori";
import { SOAT_TEZ, soatOtganmi } from "./soat";

// The rules of the form that adds a task.

export const STANDART_SOAT = "08:00";
export const KIMGA_MEN = "MEN";
export const KIMGA_HAMMA = "HAMMA";
export const ESLATMA_YOQ = "yoq";
export const PARTIYASIZ_MATN = "Partiyasiz";

/** The chips of the form; "no reminder" has none and is reached by pressing the chosen one again. */
export const ESLATMA_FORMA = [
  { kalit: "0", nom: "Vaqtida" },
  { kalit: "30", nom: "30 daq" },
  { kalit: "60", nom: "1 soat" },
  { kalit: "1440", nom: "1 kun oldin" },
] as const;

export interface PartiyaVarianti {
  partiya: FormaPartiyasi;
  matn: string;
}

export interface KimgaVarianti {
  /** `KIMGA_MEN`, `KIMGA_HAMMA` or an employee's id. */
  kalit: string;
  nom: string;
  harf: string | null;
}

/** A day of the task calendar. */
export interface OyKatagi {
  sana: SanaKalit;
  kun: number;
  /** The age of the batch on that day. */
  yozuv: string | null;
  otgan: boolean;
  bugunmi: boolean;
  tanlangan: boolean;
  fon: "urgu" | "belgilangan" | null;
  ramka: "matn" | null;
}

/** The next quick hour from the usual one on; in the evening it is tomorrow's. */
export function standartVaqt(bugun: SanaKalit, hozir: string | null): { sana: SanaKalit; soat: string } {
  if (hozir == null || hozir < STANDART_SOAT) return { sana: bugun, soat: STANDART_SOAT };
  const keyingi = SOAT_TEZ.find((soat) => soat > STANDART_SOAT && soat > hozir);
  return keyingi
    ? { sana: bugun, soat: keyingi }
    : { sana: tezKunSana(bugun, "ERTAGA"), soat: STANDART_SOAT };
}

/**
 * The hour that the form uses for what was picked. One that has passed gives way to the default as long as today has
 * one left; then it stays, and the form's check refuses it.
 */
export function samaraliSoat(
  tanlangan: string | null,
  bugun: SanaKalit,
  kun: SanaKalit,
  hozir: string | null,
): string {
  const standart = standartVaqt(bugun, hozir);
  if (tanlangan == null) return standart.soat;
  const otgan = kun === bugun && soatOtganmi(tanlangan, hozir);
  return otgan && standart.sana === bugun ? standart.soat : tanlangan;
}

export const eslatmaBosish = (joriy: string, bosilgan: string): string =>
  joriy === bosilgan ? ESLATMA_YOQ : bosilgan;

const birinchiSoz = (ism: string) => ism.split(" ")[0]!;

/** Employees go by their first name; those who share one are shown with the whole. */
export function kimgaVariantlari(
  xodimlar: readonly { id: string; ism: string }[],
  menId: string | null,
): KimgaVarianti[] {
  const qolgan = xodimlar
    .map(({ id, ism }) => ({ id, ism: ism.trim().replace(/\s+/g, " ") }))
    .filter(({ id, ism }) => id !== menId && ism !== "");
  const soni = new Map<string, number>();
  const kalit = (ism: string) => birinchiSoz(ism).toLowerCase();
  for (const { ism } of qolgan) soni.set(kalit(ism), (soni.get(kalit(ism)) ?? 0) + 1);
  return [
    { kalit: KIMGA_MEN, nom: "Menga", harf: null },
    { kalit: KIMGA_HAMMA, nom: "Hammaga", harf: null },
    ...qolgan.map(({ id, ism }) => ({
      kalit: id,
      nom: soni.get(kalit(ism)) === 1 ? birinchiSoz(ism) : ism,
      harf: [...ism][0]!.toUpperCase(),
    })),
  ];
}

/** Whose task it is; null is everybody's. */
export function kimgaMasul(kimga: string, menId: string | null): string | null {
  if (kimga === KIMGA_HAMMA) return null;
  return kimga === KIMGA_MEN ? menId : kimga;
}

/** Broiler batches whose age is known. */
export function partiyaVariantlari(birliklar: readonly XojalikBirligi[]): PartiyaVarianti[] {
  return birliklar.flatMap(({ id, turi, kod, xona, kelganSana, jojaYoshiKun }) =>
    turi === "BROYLER" && typeof kelganSana === "string" && typeof jojaYoshiKun === "number"
      ? [{ partiya: { id, kod, kelganSana, jojaYoshiKun }, matn: xona ? `${kod} · ${xona}` : kod }]
      : [],
  );
}

export function standartPartiyaId(id: string | null, variantlar: readonly PartiyaVarianti[]): string | null {
  if (id != null && variantlar.some((v) => v.partiya.id === id)) return id;
  return variantlar.length === 1 ? variantlar[0]!.partiya.id : null;
}

export const tezKunTanlangan = (bugun: SanaKalit, kun: SanaKalit) =>
  TEZ_KUNLAR.find((t) => tezKunSana(bugun, t.kalit) === kun)?.kalit ?? null;

const jojaKuni = (partiya: FormaPartiyasi | null, kun: SanaKalit, qoshimcha: string): string | null => {
  const yosh = partiya && sanadanJojaKuni(partiya, kun);
  return yosh == null ? null : `${yosh}${qoshimcha}`;
};

export const sanaQatori = (
  kun: SanaKalit,
  partiya: FormaPartiyasi | null,
): { sana: string; kun: string | null } => ({ sana: haftaliSana(kun), kun: jojaKuni(partiya, kun, "-kun") });

export function vazifaOyTori(
  oy: DavrKalit,
  bugun: SanaKalit,
  tanlangan: SanaKalit | null,
  partiya: FormaPartiyasi | null,
) {
  const { boshBosh, kunlar } = bittaOyTori(oy, {}, bugun).oy;
  const kataklar = kunlar.map(({ sana, kun }): OyKatagi => {
    const yozuv = jojaKuni(partiya, sana, "-k");
    const otgan = sana < bugun;
    const shu = sana === tanlangan && !otgan;
    const fon = shu ? "urgu" : yozuv != null && sana > bugun ? "belgilangan" : null;
    const bugunmi = sana === bugun;
    return { sana, kun, yozuv, otgan, bugunmi, tanlangan: shu, fon, ramka: bugunmi ? "matn" : null };
  });
  return {
    sarlavha: davrMatn(oy),
    boshBosh,
    oldingi: oy > bugun.slice(0, 7),
    keyingi: true,
    kataklar,
  };
}
