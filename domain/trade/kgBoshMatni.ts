import { ortachaVaznG } from "../core/davrStatistikasi";
import { grafikQatori } from "../core/matn";
import { miqdorMatn } from "../core/miqdor";
import { sanaMatn } from "../core/sana";
import { kiritilganQiymat, sonMatn } from "../core/son";
import { kunBoshTanla, type QismBoshAsosi, qismKgBoshG } from "../core/soyilganBosh";
import type { SanaKalit } from "../core/turlar";
import { soyilganBoshi } from "./kirimsizSotuv";

/** Average weights per head, as texts. */

/** Keeps the unit on one line. */
const SOZ_BOGLAGICH = "\u2060";
const QOLDA = "chiqim: so'yildi";

const vaznQismi = (gramm: number) => `≈ ${miqdorMatn(gramm / 1000)} kg/${SOZ_BOGLAGICH}bosh`;
const boshQismi = (bosh: number) => `${sonMatn(bosh)} bosh`;

function musbatKg(matn: string): number | null {
  const kg = kiritilganQiymat(matn, 3);
  return kg.ok && kg.qiymat ? kg.qiymat : null;
}

/** Of what was typed into a line. */
export function kgBoshMatn(kgMatni: string, boshMatni?: string): string | null {
  const kg = musbatKg(kgMatni);
  const bosh = soyilganBoshi(boshMatni);
  const gramm = kg == null || !bosh.ok ? null : ortachaVaznG(kg, bosh.qiymat);
  return gramm == null ? null : `≈ ${miqdorMatn(gramm / 1000)} kg/bosh`;
}

/** A by-product is spread over all birds slaughtered that day. */
export function qismKunBoshMatn(kun: {
  qism: string | null | undefined;
  miqdor: string;
  /** The day's heads from the server: slaughtered for sales, and written by hand. */
  serverKun: { savdo: number; qolda: number } | null;
  /** Those of the sheet that is still open. */
  joriyGoshtBosh: number;
  sana?: SanaKalit | null;
}): string | null {
  const kg = musbatKg(kun.miqdor);
  if (!kun.serverKun || kg == null) return null;
  const { bosh, manba } = kunBoshTanla(kun.serverKun.savdo + kun.joriyGoshtBosh, kun.serverKun.qolda);
  const gramm = qismKgBoshG(kun.qism, kg, bosh);
  if (gramm == null || bosh == null) return null;
  const kuni = kun.sana ? ` (${sanaMatn(kun.sana).slice(0, 5)})` : "";
  return grafikQatori([
    vaznQismi(gramm),
    `kun jami ${boshQismi(bosh)}${kuni}`,
    manba === "QOLDA" ? QOLDA : null,
  ]);
}

/** The same on a saved document. */
export function qismBoshHujjatMatn(asos: QismBoshAsosi | null): string | null {
  if (!asos || asos.kgBoshG == null) return null;
  const { kgBoshG, bosh, manba } = asos;
  return grafikQatori([
    vaznQismi(kgBoshG),
    `${manba === "LOT" ? "so'yish" : "kun jami"} ${boshQismi(bosh)}`,
    manba === "QOLDA" ? QOLDA : null,
  ]);
}

/** `nom` stands for the row's code; null says that there is no batch. */
export function soyishQatorMatni(
  qator: { kod: string; bosh: number; kgBoshG: number | null },
  nom: string | null = qator.kod,
  qism?: string | null,
): string {
  const egasi = nom ?? "Partiyasiz";
  if (qism && qism !== "GOSHT") return egasi;
  const { bosh, kgBoshG } = qator;
  if (bosh <= 0) return grafikQatori([egasi, "bosh yozilmagan"]);
  return grafikQatori([egasi, boshQismi(bosh), kgBoshG == null ? null : vaznQismi(kgBoshG)]);
}
