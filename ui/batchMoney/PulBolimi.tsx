/*
 * Checks an unknown value once with `pulV2mi` and, if it has the right shape, hands its parts to
 * the cards in a fixed order from warnings to buttons. Otherwise a single card says that there is
 * no data. The warnings and the no-data card are exported, so that they can also be shown apart
 * from the whole section.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { JOJA_NARXI_KIRITILMAGAN_MATNI } from "@/domain/core/tannarx";
import { pulMuhrFarqMatni } from "@/domain/trade/partiyaPuli";
import {
  JOJA_NARXI_YOQ_BELGI,
  jojaNarxsizmi,
  type PartiyaPuli,
  pulV2mi,
} from "@/domain/trade/partiyaPulJavobi";
import { Karta } from "@/ui/kit/Karta";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulHero } from "./PulHero";
import { PulJojalar } from "./PulJojalar";
import { PulOxirida } from "./PulOxirida";
import { PulPlitkalar } from "./PulPlitkalar";
import { PulTannarx } from "./PulTannarx";
import { PulTugmalar } from "./PulTugmalar";
import { PulXarajatlar } from "./PulXarajatlar";
import { PulYem } from "./PulYem";

interface Props {
  /** As the server sent it; what lacks the shape shows as no data. */
  pul: unknown;
  /**
   * Goes to the cost card as well as to the buttons; `onExcel` reaches the buttons alone.
   */
  onKunmaKun?: () => void;
  onExcel?: () => void;
  /**
   * Shown right after the feed card, and also below the no-data card, so it must not count on
   * valid money data.
   */
  yemdanKeyin?: ReactNode;
  /** The caller shows the money's warnings itself; that of a changed seal stays here. */
  ogohlantirishsiz?: boolean;
}

/** A batch's whole money picture. */
export function PulBolimi({ pul, yemdanKeyin, ogohlantirishsiz = false, ...amallar }: Props) {
  return (
    <View style={uslub.ustun}>
      {pulV2mi(pul) ? (
        <>
          <PulOgohlari pul={pul} ogohlantirishsiz={ogohlantirishsiz} />
          <PulHero foyda={pul.foyda} />
          <PulJojalar jojalar={pul.jojalar} keldi={pul.keldiBosh} />
          <PulTannarx
            tannarx={pul.tannarx}
            onKunmaKun={amallar.onKunmaKun}
            yoqBelgi={jojaNarxsizmi(pul) ? JOJA_NARXI_YOQ_BELGI : null}
          />
          <PulYem yem={pul.yem} jamiXarajatTiyin={pul.xarajat.jamiTiyin} />
          {yemdanKeyin}
          <PulXarajatlar xarajat={pul.xarajat} />
          <PulPlitkalar pul={pul} />
          <PulOxirida oxirida={pul.oxirida} />
          <PulTugmalar {...amallar} />
        </>
      ) : (
        <>
          <PulYoqKarta />
          {yemdanKeyin}
        </>
      )}
    </View>
  );
}

export function PulYoqKarta() {
  const { u } = useTema();
  return (
    <Karta>
      <Text style={u.matn}>Ma'lumot yo'q</Text>
    </Karta>
  );
}

interface OgohProps {
  /**
   * Four fields are enough, so a caller needs no whole `PartiyaPuli` to show the warnings.
   */
  pul: Pick<PartiyaPuli, "jojaNarxKiritilmagan" | "muhrFarq" | "umumiyXato" | "xaridXato">;
  ogohlantirishsiz?: boolean;
  /**
   * Leaves out the seal's warning, which `ogohlantirishsiz` doesn't touch. `PulBolimi` doesn't set
   * it, so the seal's warning can appear there.
   */
  muhrsiz?: boolean;
}

/** Why figures are missing, or have changed since the batch was closed. */
export function PulOgohlari({ pul, ogohlantirishsiz = false, muhrsiz = false }: OgohProps) {
  // The order here is the order on the screen, and the names serve as React keys, so a row keeps
  // its identity when another one comes or goes.
  const matnlar: Record<string, string | null | undefined> = {
    joja: !ogohlantirishsiz && jojaNarxsizmi(pul) ? JOJA_NARXI_KIRITILMAGAN_MATNI : null,
    muhr: muhrsiz ? null : pulMuhrFarqMatni(pul.muhrFarq),
    umumiy: ogohlantirishsiz ? null : pul.umumiyXato,
    xarid: ogohlantirishsiz ? null : pul.xaridXato,
  };
  // Null, undefined and empty texts all give no row; with none left, nothing is drawn.
  return Object.entries(matnlar).map(([kalit, matn]) =>
    matn ? <XabarQatori key={kalit} turi="ogoh" matn={matn} /> : null,
  );
}

const uslub = StyleSheet.create({ ustun: { gap: 12 } });
