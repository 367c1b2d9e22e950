import { sanaKaliti, soatMinutMi } from "@/domain/core/sana";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import type { Yozuvchi } from "../ledger";
import { matnOqi, sanaOqi } from "../oqish";
import type { Apparat, Xojalik } from "../turlar";
import { notogri } from "../xato";

/** Readers of what the forms of the hatchery send. */

export function majburiy(x: unknown, xabar: string, engKop = 60): string {
  const matn = matnOqi(x, engKop);
  if (matn === null) throw notogri(xabar);
  return matn;
}

export function tanlov(royxat: readonly KalitNom[], x: unknown, xabar: string): string {
  const topilgan = royxat.find((r) => r.kalit === x);
  if (!topilgan) throw notogri(xabar);
  return topilgan.kalit;
}

export function soatOqi(x: unknown): string {
  if (typeof x !== "string" || !soatMinutMi(x)) throw notogri("Vaqt SS:DD ko'rinishida bo'lsin");
  return x;
}

export function kunOqi(d: Yozuvchi, x: unknown, dan: SanaKalit = ""): SanaKalit {
  const bugun = sanaKaliti(d.lahza);
  const sana = sanaOqi(x) ?? bugun;
  if (sana > bugun) throw notogri("Kelgusi kunga yozib bo'lmaydi");
  if (sana < dan) throw notogri("Tuxum qo'yilgan kundan oldinga yozib bo'lmaydi");
  return sana;
}

export function apparatTop(x: Xojalik, id: unknown, xabar = "Apparatni tanlang"): Apparat {
  const apparat = x.apparatlar.find((a) => a.id === id);
  if (!apparat) throw notogri(xabar);
  return apparat;
}
