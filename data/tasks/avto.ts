import { prognozKg } from "@/domain/core/yemZaxira";
import type { XojalikBirligi } from "../today/javoblar";
import type { AvtoVazifa } from "./javoblar";

/** Texts that begin so are commands, not a place and a name. */
export const BUYRUQ_SARLAVHALAR = ["Xonaga yem bering"];
const JOY_ENG_UZUN = 24;

/** "3-xona: yem kam — 2 kunga yetadi" → the name "Yem kam" and the place "3-xona". */
export function avtoQismlar(matn: string): { nom: string; izoh: string | null } {
  const toza = matn.trim();
  const ajrat = toza.indexOf(": ");
  const buyruqmi = BUYRUQ_SARLAVHALAR.some((b) => toza.startsWith(`${b}: `));
  const joyli = ajrat >= 1 && ajrat <= JOY_ENG_UZUN && !buyruqmi;
  let qoldiq = joyli ? toza.slice(ajrat + 2).trim() : toza;
  const chiziq = qoldiq.indexOf(" — ");
  if (chiziq > 0) qoldiq = qoldiq.slice(0, chiziq).trim();
  const [harf = "", ...davomi] = qoldiq;
  return {
    nom: harf ? harf.toUpperCase() + davomi.join("") : toza,
    izoh: joyli ? toza.slice(0, ajrat).trim() : null,
  };
}

export function avtoJoy(
  v: AvtoVazifa,
  joy: string | null,
  birliklar: readonly XojalikBirligi[],
  xojalik: string | null,
): string | null {
  const birlik = birliklar.find((b) => b.id === v.birlikId);
  if (birlik)
    return birlik.xona && birlik.xona !== birlik.kod ? `${birlik.kod} · ${birlik.xona}` : birlik.kod;
  return joy || (["YEM_KAM", "YEM_NOMALUM"].includes(v.turi) ? xojalik : null);
}

const CHIPLAR: Readonly<Record<string, string>> = {
  YEM_KAM: "Buyurtma ›",
  YEM_NOMALUM: "Ko'rish ›",
  YEM_KEYINGI_KAM: "Buyurtma ›",
  QAYD_YOZILMAGAN: "Yozish ›",
  VAZN_OLCHASH: "O'lchash ›",
  TOLOV_MUDDATI: "Ko'rish ›",
  INKUBATOR_VAZIFA: "Ochish ›",
  ISTEMOL_PASAYDI: "Ko'rish ›",
  XONA_YEM_MINUS: "Berish ›",
};

export function avtoChip(turi: string, buyurtmaMumkin = true): string | null {
  if (turi === "YEM_KAM" && !buyurtmaMumkin) return "Ko'rish ›";
  return Object.hasOwn(CHIPLAR, turi) ? (CHIPLAR[turi] as string) : null;
}

export const avtoBuyurtmami = (turi: string, buyurtmaMumkin: boolean): boolean =>
  turi === "YEM_KAM" && buyurtmaMumkin;

export function buyurtmaKg(kamKg: number | null | undefined): number | null {
  return typeof kamKg === "number" && Number.isFinite(kamKg) && kamKg > 0 ? prognozKg(kamKg) : null;
}

export type YemBuyurtmaMarshruti =
  | { nom: "yemXaridi"; templateKey: string; bogBatchId?: string; kg?: number }
  | { nom: "yemZaxirasi"; batchId?: string };

/** The purchase form for whoever may buy; for others the batch's feed stock. */
export function yemBuyurtmaMarshrut(
  b: { templateKey?: string | null; kg?: number | null; birlikId?: string | null },
  xaridMumkin: boolean,
): YemBuyurtmaMarshruti {
  if (!xaridMumkin || !b.templateKey)
    return { nom: "yemZaxirasi", ...(b.birlikId && { batchId: b.birlikId }) };
  return {
    nom: "yemXaridi",
    templateKey: b.templateKey,
    ...(b.birlikId && { bogBatchId: b.birlikId }),
    ...(b.kg != null && { kg: b.kg }),
  };
}
