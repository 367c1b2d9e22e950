import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { kiritilganmi } from "@/domain/core/son";
import { tuxumchiEkranRejimi } from "@/domain/core/tuxum";
import { useBugunTortildiQayta } from "@/ui/egg/signallar";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { SkeletKarta } from "@/ui/kit/RoyxatSkelet";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { bosqichIkonkasi } from "@/ui/panel/bosqichIkonkasi";
import { KundalikPanel, type PanelBlok } from "@/ui/panel/KundalikPanel";
import { useOstirishBloklari } from "@/ui/panel/ostirish";
import { PanelHolat } from "@/ui/panel/PanelHolat";
import { yangilanmadiBloki } from "@/ui/panel/PanelOgoh";
import { PanelTanlov } from "@/ui/panel/PanelTanlov";
import { kundalikPanel } from "@/ui/theme/tokenlar";
import type { TanlovProps } from "./BroylerTanasi";
import { useYigimBloklari } from "./useYigimBloklari";

const { broyler, tuxum } = kundalikPanel;

interface Props extends TanlovProps {
  flockId: string;
  /** A chosen past day; null for today. */
  sana: string | null;
}

export interface TuxumPaneliProps {
  flockId: string;
  sana: string | null;
  yuklash: YuklashNatijasi<TuxumPodaKorinishi> & { data: TuxumPodaKorinishi };
  tanlov: PanelBlok;
}

/** One day of a layer or parent flock: its growth until the first eggs, then their collection. */
export function TuxumTanasi({ flockId, sana, tanlovMatn, onTanlov }: Props) {
  const yuklash = useYuklash<TuxumPodaKorinishi>(KUNLIK_YOL.tuxum(flockId, sana));
  const { data, holat, xato, qayta } = yuklash;
  useKunlikYuborildiQayta(qayta);
  useBugunTortildiQayta(qayta);

  const ostirish =
    data != null && tuxumchiEkranRejimi(data.poda.yoshHafta, data.bugun.yigilganJami) === "OSTIRISH";
  const tanlov: PanelBlok = {
    kalit: "tanlov",
    h: tuxum.tanlov,
    chiz: (
      <PanelTanlov
        ikonka={ostirish ? bosqichIkonkasi(data.poda.yoshHafta) : "egg.single"}
        matn={tanlovMatn}
        onPress={onTanlov}
      />
    ),
  };
  if (!data) {
    const chiz = holat === "xato" ? <XatoKarta xabar={xato ?? "Xato"} onQayta={qayta} /> : <SkeletKarta />;
    return <KundalikPanel bloklar={[tanlov, { kalit: "yuklash", h: tuxum.hero, chiz }]} />;
  }
  const panel = { flockId, sana, yuklash: { ...yuklash, data }, tanlov };
  return ostirish ? <OstirishPaneli {...panel} /> : <YigimPaneli {...panel} />;
}

function OstirishPaneli({ flockId, sana, yuklash, tanlov }: TuxumPaneliProps) {
  const { och } = useNavAmallar();
  const { data: k, keshdan } = yuklash;
  const hafta = k.poda.yoshHafta;
  const holat: PanelBlok = {
    kalit: "holat",
    h: broyler.holat,
    chiz: (
      <PanelHolat
        matn={kiritilganmi(hafta) ? `${hafta}-hafta · O'stirish davri` : "O'stirish davri"}
        onPress={() => och({ nom: "tuxum", flockId })}
      />
    ),
  };
  const bloklar = useOstirishBloklari({ k, flockId, sana, keshdan });
  return <KundalikPanel bloklar={[tanlov, holat, ...yangilanmadiBloki(yuklash), ...bloklar]} />;
}

function YigimPaneli(p: TuxumPaneliProps) {
  return <KundalikPanel bloklar={useYigimBloklari(p)} />;
}
