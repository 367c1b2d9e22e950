/*
 * Lays out a batch's weights as one entry a day over a chosen range, or from arrival to today,
 * with the breed's norm beside each. The finished days are then passed to vaznKunHolatlari for
 * their states, and the last weighing before the range is added so that the first one inside it
 * has something to be compared with.
 */
import type { AnalitikaJavobi } from "@/data/analytics/javoblar";
import { VAZN_BOLIMI } from "@/domain/core/analitika";
import { vaznMeyoriG } from "@/domain/core/meyor";
import { vaznKunHolatlari, vaznRejimiOqi } from "@/domain/core/olchash";
import { kunQosh, yoshKun } from "@/domain/core/sana";
import type { AnalitikaKuni, SanaKalit, TanlanganDavr } from "@/domain/core/turlar";
import { hodisalar } from "../ledger";
import type { Partiya, Xojalik } from "../turlar";
import { qaydPartiyasi } from "./kunlik";
import { vaznNuqtasi } from "./partiya";

/** A batch's weights day by day, beside the breed's. */
export function vaznAnalitikasi(
  x: Xojalik,
  p: Partiya,
  bugun: SanaKalit,
  tanlov: TanlanganDavr,
): AnalitikaJavobi {
  // Only the choice "oraliq" brings its own bounds.
  const { dan, gacha } = tanlov.tur === "oraliq" ? tanlov : { dan: p.kelganSana, gacha: bugun };
  const kunlar: AnalitikaKuni[] = [];
  // Both ends are included, and day keys compare as text. A range that starts after its end yields
  // no days.
  for (let sana = dan; sana <= gacha; sana = kunQosh(sana, 1)) {
    const yosh = yoshKun(p.kelganSana, sana, p.jojaYoshiKun);
    // A day without a weighing still gets its entry, with a null weight, so the series has no
    // gaps. The fields set to null are not worked out for weights.
    kunlar.push({
      sana,
      yosh,
      jami: vaznNuqtasi(x, p, sana)?.g ?? null,
      soni: hodisalar(x, p.id, "VAZN", { dan: sana, gacha: sana }).length,
      farq: null,
      bugunmi: sana === bugun,
      tirikBosh: null,
      boshga: null,
      boshgaFarq: null,
      foiz: null,
      meyor: vaznMeyoriG(p.nasl, yosh),
    });
  }
  // The search stops the day before `dan`, so a weighing on the first day itself is not taken for
  // the previous one. The dates are sorted before the last is picked; with none, the answer is
  // null.
  const oldingi = hodisalar(x, p.id, "VAZN", { gacha: kunQosh(dan, -1) })
    .map((h) => h.sana)
    .sort()
    .at(-1);
  const { kalit, nom, birlik } = VAZN_BOLIMI;
  return {
    tanlov,
    dan,
    gacha,
    bugun,
    partiya: { ...qaydPartiyasi(x, p, bugun), boshlanganSana: p.kelganSana },
    yoshBirlik: "kun",
    nasl: p.nasl,
    meyorManba: null,
    bolimlar: [
      {
        bolim: kalit,
        nom,
        birlik,
        kunlar,
        holatlar: vaznKunHolatlari(kunlar),
        vaznRejimi: vaznRejimiOqi(p.vaznRejimi),
        oldingiOlchov: oldingi === undefined ? null : vaznNuqtasi(x, p, oldingi),
      },
    ],
  };
}
