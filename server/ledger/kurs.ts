import { type KursVaqti, kursFaolmi, kursHolati } from "@/domain/core/kursVaqti";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunVazniG } from "@/domain/core/olchash";
import { kunQosh } from "@/domain/core/sana";
import type { KursKonteksti } from "@/domain/core/suvKursi";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Xojalik } from "../turlar";
import { hodisalar, kunSarfi, tirikBosh } from "./hisob";
import type { Hodisa } from "./turlar";

export type Kurs = Hodisa<"KURS">;

export const kursVaqti = (k: Kurs): KursVaqti => ({ bosh: k.boshlandi, oxir: k.toxtatildi ?? k.tugaydi });

/** The additives that are in a unit's water at that moment. */
export const suvdagiKurslar = (x: Xojalik, birlikId: string, lahza: number): Kurs[] =>
  hodisalar(x, birlikId, "KURS").filter((k) => kursFaolmi(kursVaqti(k), lahza));

/** Latest first. */
export const tugaganKurslar = (x: Xojalik, birlikId: string, lahza: number): Kurs[] =>
  hodisalar(x, birlikId, "KURS")
    .filter((k) => kursHolati(kursVaqti(k), lahza)?.tur === "TUGADI")
    .sort((a, b) => Date.parse(b.boshlandi) - Date.parse(a.boshlandi));

/** What doses are reckoned by: heads, weight and yesterday's water. */
export function kursKonteksti(x: Xojalik, birlikId: string, sana: SanaKalit): KursKonteksti {
  const vaznlar = hodisalar(x, birlikId, "VAZN", { gacha: sana });
  const oxirgi = vaznlar.filter((v) => v.sana === vaznlar.at(-1)?.sana);
  const g = kunVazniG(
    oxirgi.map((v) => ({ jamiVaznKg: mingdanBirdanMiqdor(v.jamiMing), olchanganBosh: v.olchanganBosh })),
  );
  return {
    bosh: tirikBosh(x, birlikId, sana),
    ortachaVaznKg: g === null ? null : g / 1000,
    kechaSuvL: kunSarfi(x, birlikId, "SUV", kunQosh(sana, -1)).jami,
  };
}

/** What of a course has gone into the water so far, and what left the stock for it. */
export function kursSarfi(x: Xojalik, kurs: Kurs): { solindi: number; chiqarilgan: number } {
  let [solindi, chiqimMing] = [0, 0];
  for (const suv of hodisalar(x, kurs.birlikId, "SUV"))
    for (const a of suv.aralashma ?? [])
      if (a.kursId === kurs.id) {
        solindi += a.miqdor ?? 0;
        chiqimMing += a.chiqimMing;
      }
  return { solindi, chiqarilgan: mingdanBirdanMiqdor(chiqimMing) };
}
