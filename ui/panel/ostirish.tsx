import { StyleSheet, View } from "react-native";
import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { qaydSarlavhasi, useYozuvKuni } from "@/data/period/davr";
import { useQator } from "@/data/session/ruxsatlar";
import { korsatilganKun } from "@/data/today/sana";
import { useBugunKun } from "@/data/today/useBugun";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kiritilganmi } from "@/domain/core/son";
import { TUXUMCHI_BIRINCHI_TUXUM_HAFTA, tuxumgaKirishigaHafta } from "@/domain/core/tuxum";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";
import { bosqichIkonkasi } from "./bosqichIkonkasi";
import { HeroKarta, TirikBosh } from "./HeroKarta";
import { KundalikPanel, type PanelBlok } from "./KundalikPanel";
import { useOlch } from "./olch";
import { PanelAmal } from "./PanelAmal";
import { PanelJuft } from "./PanelJuft";
import { PanelQator } from "./PanelQator";
import { PanelTugma } from "./PanelTugma";
import { podaQaydManzili, podaSarfManzili } from "./podaManzillari";

const { broyler, shrift, belgi, ichki } = kundalikPanel;

interface OstirishProps {
  k: TuxumPodaKorinishi;
  flockId: string;
  /** A chosen past day; null for today. */
  sana: string | null;
  /** The view is a stored copy, which may be yesterday's. */
  keshdan: boolean;
}

/** A flock that lays no eggs yet, on today's day. */
export function OstirishTafsiloti({
  keshdan = false,
  ...p
}: Pick<OstirishProps, "k" | "flockId"> & { keshdan?: boolean }) {
  return <KundalikPanel bloklar={useOstirishBloklari({ ...p, keshdan, sana: null })} />;
}

export function useOstirishBloklari({ k, flockId, sana, keshdan }: OstirishProps): PanelBlok[] {
  const { och } = useNavAmallar();
  const { poda, bugun } = k;
  const qaydRuxsati = useQator("tuxum.yigim:kunlik-qayd");
  const chiqim = useQator("tuxum.yigim:hodisa");
  const xarajat = useQator("xarajat.yozish:xarajat");
  const yozuvKuni = useYozuvKuni(useBugunKun());
  const kun = korsatilganKun(sana, { sana: bugun.sana, keshdan }, useBugunKun());
  const qaydOchiq = poda.ochiq && qaydRuxsati;
  const amalHolati = (ruxsat: boolean) =>
    poda.ochiq && ruxsat ? { ochiq: true } : { ochiq: false, izoh: "Ruxsat yo'q" };
  return [
    { kalit: "hero", h: broyler.hero, chiz: <OstirishHero poda={poda} /> },
    {
      kalit: "qayd",
      h: qaydOchiq ? broyler.qayd : broyler.qaydTugmasiz,
      chiz: (
        <OstirishQaydi
          qayd={k.kunlikQayd}
          sarlavha={qaydSarlavhasi(kun)}
          sarfga={(nom) => och(podaSarfManzili(nom, flockId, sana))}
          qaydga={qaydOchiq ? () => och(podaQaydManzili(flockId, sana)) : undefined}
          yopiqSababi={poda.ochiq ? "Kunlik qayd yozish ruxsati yo'q" : "Poda yopilgan — qayd kiritilmaydi."}
        />
      ),
    },
    {
      kalit: "amal",
      h: broyler.amal,
      chiz: (
        <PanelJuft>
          <PanelAmal
            ikonka="mortality.skull"
            matn="Chiqim"
            {...amalHolati(chiqim)}
            // The flock's own card shows today, whatever period is chosen
            onPress={() => och({ nom: "podaHarakati", flockId, harakat: "NOBUD", sana: sana && yozuvKuni })}
          />
          <PanelAmal
            ikonka="expense.receipt.reference"
            matn="Xarajat"
            {...amalHolati(xarajat)}
            onPress={() =>
              och({
                nom: "xarajatTurlari",
                yonalish: poda.turi === "ONA_PODA" ? "ONA_PODA" : "TUXUMCHI",
                bog: `PODA:${flockId}`,
              })
            }
          />
        </PanelJuft>
      ),
    },
  ];
}

function OstirishHero({ poda }: Pick<TuxumPodaKorinishi, "poda">) {
  const olch = useOlch();
  const qoldi = tuxumgaKirishigaHafta(poda.yoshHafta);
  return (
    <HeroKarta
      ulush={1.75}
      kataklar={[
        { qiymat: `~${TUXUMCHI_BIRINCHI_TUXUM_HAFTA}-hafta`, nom: "tuxumga kirish" },
        { qiymat: qoldi == null ? "Ma'lumot yo'q" : `${qoldi} hafta`, nom: "qoldi" },
      ]}
    >
      <Ikonka
        id={bosqichIkonkasi(poda.yoshHafta)}
        olcham={olch(belgi.hero)}
        style={{ marginRight: olch(oraliq.lg + 4) }}
      />
      <TirikBosh soni={poda.tovuqSoni} />
    </HeroKarta>
  );
}

interface QaydProps {
  qayd: TuxumPodaKorinishi["kunlikQayd"];
  sarlavha: string;
  sarfga: (nom: "podaYem" | "podaSuv") => void;
  /** Absent where nothing may be recorded; `yopiqSababi` says why. */
  qaydga?: () => void;
  yopiqSababi: string;
}

function OstirishQaydi({ qayd, sarlavha, sarfga, qaydga, yopiqSababi }: QaydProps) {
  const { r } = useTema();
  const olch = useOlch();
  const qiymat = (x: number | null, birlik: string) =>
    kiritilganmi(x) ? `${yaxlitMiqdorMatn(x)} ${birlik}` : null;
  return (
    <View
      style={[
        useKartaUslub(),
        uslub.karta,
        { paddingHorizontal: olch(ichki.yonPadding - 4), paddingVertical: olch(oraliq.sm) },
      ]}
    >
      <View style={[uslub.sarlavha, { height: olch(ichki.qaydSarlavha), gap: olch(oraliq.sm) }]}>
        <Ikonka id="record.clipboard" olcham={olch(belgi.bolim)} />
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          style={{ fontSize: olch(shrift.bolim), fontWeight: "700", color: r.matn }}
        >
          {sarlavha}
        </Text>
      </View>
      <PanelQator
        ikonka="feed.bowl"
        nom="Yem"
        qiymat={qiymat(qayd.yemKg, "kg")}
        onPress={() => sarfga("podaYem")}
      />
      <PanelQator
        ikonka="water.drop"
        nom="Suv"
        qiymat={qiymat(qayd.suvLitr, "l")}
        onPress={() => sarfga("podaSuv")}
      />
      <PanelQator
        ikonka="weight.scale.reference"
        nom="O'rtacha vazn"
        qiymat={qiymat(qayd.ortachaVaznKg, "kg")}
        onPress={qaydga}
        oxirgi
      />
      {qaydga ? (
        <PanelTugma matn="Kunlik qayd kiritish" onPress={qaydga} />
      ) : (
        <YopiqIzohi matn={yopiqSababi} />
      )}
    </View>
  );
}

/** Stands where the panel's button would, and says why there is none. */
export function YopiqIzohi({ matn }: { matn: string }) {
  const { r } = useTema();
  const olch = useOlch();
  return (
    <Text numberOfLines={2} style={[uslub.izoh, { fontSize: olch(shrift.izoh), color: r.matn2 }]}>
      {matn}
    </Text>
  );
}

const uslub = StyleSheet.create({
  karta: { flex: 1, justifyContent: "space-between" },
  sarlavha: { flexDirection: "row", alignItems: "center" },
  izoh: { textAlign: "center" },
});
