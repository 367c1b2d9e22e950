import type { SanaKalit } from "@/domain/core/turlar";
import type { PartiyaKorinishi } from "../batches/javoblar";
import type { PodaSarfOynasi } from "../daily/javoblar";
import { bugungiYosh } from "../today/sana";
import type { SuvOynaJavobi } from "./javoblar";

/**
 * The water window that the device builds from the unit's feed and water window when it has no copy of the real one:
 * water can be written down, without courses.
 */
export function oflaynSuvOynasi(
  sarf: PartiyaKorinishi | PodaSarfOynasi,
  bugunmi: boolean,
  serverVaqt: string,
): SuvOynaJavobi {
  const { sana, suvLitr, suvSoni } = sarf.bugungiQayd;
  return {
    serverVaqt,
    bugunmi,
    sana,
    sarlavha:
      "poda" in sarf
        ? {
            kod: sarf.poda.kod,
            xona: sarf.poda.xona ?? "",
            yosh: sarf.poda.yosh,
            yoshBirlik: sarf.yoshBirlik,
          }
        : {
            kod: sarf.partiya.kod,
            xona: sarf.partiya.xona ?? "",
            yosh: sarf.partiya.yoshKun,
            yoshBirlik: "kun",
          },
    kun: { litr: suvLitr ?? null, marta: suvSoni ?? 0 },
    kontekst: { bosh: null, ortachaVaznKg: null, kechaSuvL: null },
    yoshKun: null,
    vaznSana: null,
    meyor: null,
    faolKurslar: [],
    kursQaytish: null,
    tugaganSoni: 0,
    vaksina: null,
    vaksinaTaklif: null,
    neytrallovchilar: [],
    amallar: { kurs: false, vaksina: false, suv: true },
    oflaynZaxira: true,
  };
}

/**
 * Yesterday's figures are not today's, and a vaccination takes hours: one that was open then would keep today's water
 * from being written down for as long as there is no network. Stock, heads, courses and what may be done stay.
 */
export function kunsizOyna(oyna: SuvOynaJavobi, bugun: SanaKalit): SuvOynaJavobi {
  const { yosh, yoshBirlik } = oyna.sarlavha;
  return {
    ...oyna,
    sarlavha: { ...oyna.sarlavha, yosh: bugungiYosh(yosh, oyna.sana, bugun, yoshBirlik) },
    kun: { litr: null, marta: null },
    meyor: null,
    vaksina: null,
  };
}
