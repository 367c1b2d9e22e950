import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { useYozuvKuni } from "@/data/period/davr";
import { useQator } from "@/data/session/ruxsatlar";
import { korsatilganKun } from "@/data/today/sana";
import { useBugunKun } from "@/data/today/useBugun";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kiritilganmi } from "@/domain/core/son";
import { useNavAmallar } from "@/ui/nav/nav";
import type { PanelBlok } from "@/ui/panel/KundalikPanel";
import { PanelAmal } from "@/ui/panel/PanelAmal";
import { PanelJuft } from "@/ui/panel/PanelJuft";
import { ogohBloklari, PanelOgoh, yangilanmadiBloki } from "@/ui/panel/PanelOgoh";
import { podaSarfManzili } from "@/ui/panel/podaManzillari";
import { kundalikPanel } from "@/ui/theme/tokenlar";
import { brakBormi, TuxumHero } from "./TuxumHero";
import { TuxumOmbori } from "./TuxumOmbori";
import type { TuxumPaneliProps } from "./TuxumTanasi";

const { tuxum, ichki } = kundalikPanel;

/** The blocks of a flock that lays: the day's eggs, feed and water, and the eggs for sale. */
export function useYigimBloklari({ flockId, sana, yuklash, tanlov }: TuxumPaneliProps): PanelBlok[] {
  const { och } = useNavAmallar();
  const { data: k, keshdan } = yuklash;
  const { poda, bugun, kunlikQayd } = k;
  const yigim = useQator("tuxum.yigim:yigim");
  const yozuvKuni = useYozuvKuni(useBugunKun());
  const kun = korsatilganKun(sana, { sana: bugun.sana, keshdan }, useBugunKun());
  const sarf = (nom: string, x: number | null, birlik: string) =>
    `${nom} · ${kiritilganmi(x) ? `${yaxlitMiqdorMatn(x)} ${birlik}` : "kiritilmagan"}`;

  return [
    tanlov,
    ...yangilanmadiBloki(yuklash),
    {
      kalit: "hero",
      h: tuxum.hero + (brakBormi(bugun) ? ichki.tuxumQator : 0),
      chiz: (
        <TuxumHero
          k={k}
          sana={kun}
          onYigim={
            poda.ochiq && yigim
              ? () =>
                  och({ nom: poda.turi === "ONA_PODA" ? "onaYigim" : "tuxumYigim", flockId, sana: yozuvKuni })
              : undefined
          }
          yopiqSababi={poda.ochiq ? "Yig'im kiritish ruxsati yo'q" : "Poda yopilgan — yig'im kiritilmaydi."}
        />
      ),
    },
    ...ogohBloklari("ogoh", bugun.ogohlantirishlar, tuxum.ogoh, { xato: true }),
    {
      kalit: "sarf",
      h: tuxum.sarf,
      chiz: (
        <PanelJuft>
          <PanelAmal
            ixcham
            ochiq
            ikonka="feed.bowl"
            matn={sarf("Yem", kunlikQayd.yemKg, "kg")}
            onPress={() => och(podaSarfManzili("podaYem", flockId, sana))}
          />
          <PanelAmal
            ixcham
            ochiq
            ikonka="water.drop"
            matn={sarf("Suv", kunlikQayd.suvLitr, "l")}
            onPress={() => och(podaSarfManzili("podaSuv", flockId, sana))}
          />
        </PanelJuft>
      ),
    },
    { kalit: "ombor", h: tuxum.ombor, chiz: <TuxumOmbori qoldiqDona={k.ombor.qoldiqDona} /> },
    { kalit: "amal", h: tuxum.amal, chiz: <SavdoAmallari /> },
    ...qarzBloki(k.qarzEslatmasi),
  ];
}

function SavdoAmallari() {
  const { och } = useNavAmallar();
  const holati = (ochiq: boolean) => ({ ochiq, izoh: ochiq ? undefined : "Ruxsat yo'q" });
  return (
    <PanelJuft>
      <PanelAmal
        ixcham
        ikonka="sale.cart.red"
        matn="Tuxum sotish"
        {...holati(useQator("savdo.yozish:sotuv"))}
        onPress={() => och({ nom: "yangiSavdo", tur: "TUXUM" })}
      />
      <PanelAmal
        ixcham
        ikonka="record.clipboard"
        matn="Pul olish"
        {...holati(useQator("pul.yozish:tolov"))}
        onPress={() => och({ nom: "tolov" })}
      />
    </PanelJuft>
  );
}

function qarzBloki(eslatma: TuxumPodaKorinishi["qarzEslatmasi"]): PanelBlok[] {
  if (!eslatma || eslatma.sotuvlarSoni <= 0) return [];
  const { mijozlarSoni, sotuvlarSoni } = eslatma;
  const matn =
    mijozlarSoni > 0
      ? `${mijozlarSoni} mijozning to'lov muddati keldi`
      : `${sotuvlarSoni} ta sotuvning to'lov muddati keldi`;
  return [{ kalit: "qarz", h: tuxum.ogoh, chiz: <QarzEslatmasi matn={matn} /> }];
}

function QarzEslatmasi({ matn }: { matn: string }) {
  const { tabga } = useNavAmallar();
  const pulKoradi = useQator("pul.korish:panel");
  return (
    <PanelOgoh
      ikonka="people.accent"
      matn={matn}
      onPress={pulKoradi ? () => tabga("pul", true) : undefined}
    />
  );
}
