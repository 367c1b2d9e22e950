import { useState } from "react";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { API_ENG_UZOQ_KUTISH_MS } from "@/data/net/sorov";
import { useIlova } from "@/data/today/ilova";
import type { SuvOynaJavobi, SuvYozuviJavobi } from "@/data/water/javoblar";
import { KalitliQism } from "@/data/water/kalitliQism";
import { OFLAYN_KURS_MATNI } from "@/data/water/kurslar";
import { SUV_YOLI } from "@/data/water/sorovlar";
import { miqdorMatn } from "@/domain/core/miqdor";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { klaviatura } from "@/platform/klaviatura";
import { vaqt } from "@/platform/vaqt";
import { kunlikKorinish } from "@/queue/kunlik";
import { useBosishKuni } from "@/ui/forms/useBosishKuni";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyKunSoni } from "@/ui/nav/nav";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { suvSaqlashKapsulasi } from "./kapsula";
import { type SuvYozuviQismi, suvTanasi, suvYozuviQismi } from "./suvYozuvi";

interface Suv {
  manba: BirlikManbasi;
  oyna: SuvOynaJavobi;
  kun: SanaKalit;
  bugun: SanaKalit;
  /** From the phone's clock to the server's. */
  siljish: number;
  /** After the record is sent or queued. */
  keyin: () => void;
}

/** Writes down the water of one tank with the courses that are in it at that moment. */
export function useSuvYozuvi({ manba, oyna, kun, bugun, siljish, keyin }: Suv) {
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi");
  const [matn, setMatn] = useJoyKunSoni("litr", "", band || noaniq);
  const bosishKuni = useBosishKuni(kun, band || noaniq);
  const yubor = useKunlikYubor();
  const { yangila } = useIlova();
  const [qismlar] = useState(() => new KalitliQism<SuvYozuviQismi>());

  const saqla = (suvLitr: number) => {
    const yozuv = { yol: SUV_YOLI.yozuv(manba), tana: suvTanasi(suvLitr, bosishKuni) };
    return yoz(
      yozuv,
      (kalit) => {
        const { bak, ...qism } = qismlar.ol(kalit, () =>
          suvYozuviQismi(oyna, { kun, bugun, hozir: vaqt.hozir() + siljish }),
        );
        return yubor({
          yol: yozuv.yol,
          tana: { ...yozuv.tana, ...qism },
          idempotencyKey: kalit,
          korinish: kunlikKorinish(`Suv · ${oyna.sarlavha.kod}`, [
            ["Suv", `${miqdorMatn(suvLitr)} l`],
            ...bak.map((k) => [k.nom, k.dozaMatn] as const),
          ]),
          kutishMs: API_ENG_UZOQ_KUTISH_MS,
        });
      },
      {
        keyin: () => {
          klaviatura.yashir();
          // The next tank may have been typed while this one was on its way
          setMatn((hozirgi) => (hozirgi === matn ? "" : hozirgi));
          keyin();
          yangila();
        },
        kapsula: (natija) => {
          const javob = natija.navbatda ? null : (natija.javob as SuvYozuviJavobi | null);
          return suvSaqlashKapsulasi({
            ...natija,
            litr: suvLitr,
            kunLitr: javob?.kun?.litr ?? null,
            kunYorligi: oyna.bugunmi ? "bugun" : sanaMatn(kun),
            ogoh: javob?.ogohlantirishlar,
            izoh: oyna.oflaynZaxira ? [OFLAYN_KURS_MATNI] : null,
          });
        },
      },
    );
  };
  return { matn, setMatn, band, xato, saqla };
}
