import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useQator } from "@/data/session/ruxsatlar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { type BoshqaAmal, BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { Glif } from "@/ui/kit/Glif";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Sahifa } from "@/ui/page/Sahifa";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { type Oyna, QatorlarOynasi } from "./QatorlarOynasi";
import { QatorlarRoyxati } from "./QatorlarRoyxati";
import type { VaraqQadami } from "./varaqQadami";

interface Props extends Pick<VaraqQadami, "dokon" | "band" | "boshQatorlar"> {
  /** The page was opened to sell live birds, and nothing else was added. */
  faqatTirik: boolean;
  /** Which sent sale is being changed. */
  tahrirNomi: string | undefined;
  /** There is something to throw away. */
  tozalanadi: boolean;
  /** The discount's field shows without being asked for. */
  chegirmali: boolean;
  qoshMumkin: boolean;
  partiyaYoq: boolean;
  qoldiqXato: string | null;
  tayyor: boolean;
  onTolov: () => void;
}

/** The first step: who buys what, for how much. */
export function QatorlarSahifasi(props: Props) {
  const { dokon, band, boshQatorlar, qoshMumkin } = props;
  const [oyna, setOyna] = useState<Oyna | null>(null);
  const [chegirmaOchiq, setChegirmaOchiq] = useState(false);
  const turQoshiladi = useQator("savdo.yozish:turlar");
  const turBoshqariladi = useQator("xojalik.boshqarish:savdo-tur");
  const chegirmali = chegirmaOchiq || props.chegirmali;

  const boshqaAmallar: BoshqaAmal[] = [];
  if (!chegirmali) {
    boshqaAmallar.push({ id: "chegirma", matn: "Chegirma", onPress: () => setChegirmaOchiq(true) });
  }
  if (props.tozalanadi) {
    boshqaAmallar.push({
      id: "tozalash",
      matn: "Qoralamani tozalash",
      izoh: "Kiritilganlar va kalkulyator tarixi o'chiriladi",
      onPress: () => setOyna({ tur: "tozalash" }),
    });
  }

  return (
    <Sahifa
      ichki
      scroll={false}
      sarlavha={props.faqatTirik ? "Tirik tovuq savdosi" : "Yangi savdo"}
      ostki={props.tahrirNomi}
      oxiri={
        <View style={uslub.boshAmallari}>
          <VaraqQoshTugmasi ochiq={qoshMumkin && !band} onPress={() => dokon.qosh(boshQatorlar)} />
          <BoshqaAmallar amallar={boshqaAmallar} />
        </View>
      }
      cta={
        <View style={uslub.past}>
          {props.qoldiqXato && <XabarQatori turi="xato" matn={props.qoldiqXato} />}
          {props.partiyaYoq && <XabarQatori turi="xato" matn="Partiya tanlang" />}
          <AsosiyTugma
            matn="To'lovga o'tish"
            ikonka="cash"
            ochiq={props.tayyor}
            yuklanmoqda={band}
            onPress={props.onTolov}
          />
        </View>
      }
    >
      <QatorlarRoyxati
        chegirmali={chegirmali}
        turQoshiladi={turQoshiladi}
        turBoshqariladi={turBoshqariladi}
        onOyna={setOyna}
      />
      {oyna && (
        <QatorlarOynasi
          oyna={oyna}
          onYop={() => setOyna(null)}
          turQoshiladi={turQoshiladi}
          turBoshqariladi={turBoshqariladi}
        />
      )}
    </Sahifa>
  );
}

export function VaraqQoshTugmasi({ ochiq, onPress }: { ochiq: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label="Yangi savdo varag'i"
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [uslub.varaqQosh, !ochiq && uslub.yopiq, pressed && u.bosilgan]}
    >
      <Glif nom="plus-circle-outline" olcham={28} rang={r.matn} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  boshAmallari: { flexDirection: "row", alignItems: "center" },
  varaqQosh: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  yopiq: { opacity: 0.35 },
  past: { gap: oraliq.sm },
});
