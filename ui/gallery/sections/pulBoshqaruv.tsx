/*
 * Shows the controls of the money screens on one page: header, footer buttons, selectors, search,
 * toggles, action buttons, notices and the empty state. Four selectors share one set of props, so
 * a choice in any of them moves all four. Search text and one toggle have their own state; the
 * other handlers do nothing, and some controls are given no handler at all.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { PulChiplarV2 } from "@/ui/money/belgilar";
import { PulQidiruv, PulSegmentV2, PulTanlovChip, PulToggle } from "@/ui/money/boshqaruv";
import { PulBoshHolat, PulOflaynBanner, PulQoralamaHolati } from "@/ui/money/ogohlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulAmalTugma, PulCta } from "@/ui/money/tugmalar";

const hech = () => {};
/**
 * Each option carries different optional fields: none, a count, or pastga. A selector therefore
 * has to line up items of unequal content.
 */
const VARIANTLAR = [
  { kalit: "kirim", nom: "Kirim" },
  { kalit: "chiqim", nom: "Chiqim", soni: 128 },
  { kalit: "otkazma", nom: "Oʻtkazmalar", pastga: true },
];

/**
 * Wraps its children onto further lines, so wide buttons drop down on a narrow screen instead of
 * being squeezed.
 */
const Qator = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 }}>{children}</View>
);

export default function PulBoshqaruv() {
  // Has to equal the kalit of one of VARIANTLAR, otherwise the selectors start with nothing
  // matching.
  const [tanlangan, setTanlangan] = useState("kirim");
  const [matn, setMatn] = useState("");
  // Belongs to the first toggle only. The one beside it is fixed on and closed, so it shows a
  // locked state that no press changes.
  const [yoqilgan, setYoqilgan] = useState(false);
  // Spread into both segments and both chip rows, which then differ only in their layout props.
  const tanlov = { variantlar: VARIANTLAR, tanlangan, onTanla: setTanlangan };
  // The notices are generated from a list of tones, kept as literals by the const assertion so
  // that each fits the ton prop and can serve as a unique key. Only "urgu" receives a press
  // handler; the other five get undefined, which puts the pressable and the plain form side by
  // side.
  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha
          bekor={{ onPress: hech }}
          sarlavha="Tugmalar"
          ongSarlavhada
          ong={<PulTanlovChip matn="Mart 2024" onPress={hech} />}
        />
      }
      cta={
        <>
          <PulCta matn="Saqlash" navbatsiz="tuzatish" onPress={hech} />
          <PulCta matn="Bekor qilish" ikkilamchi onPress={hech} />
        </>
      }
    >
      <PulOflaynBanner />
      <PulSegmentV2 {...tanlov} />
      <PulSegmentV2 {...tanlov} urgu />
      <PulChiplarV2 {...tanlov} />
      <PulChiplarV2 {...tanlov} tengKenglik />
      <PulQidiruv qiymat={matn} onChange={setMatn} />
      <Qator>
        <PulToggle a11y="Ruxsat" qiymat={yoqilgan} onChange={setYoqilgan} />
        <PulToggle a11y="Yopiq" qiymat ochiq={false} onChange={hech} />
        <PulOflaynBanner ixcham />
      </Qator>
      <Qator>
        <PulAmalTugma karta ikonka="arrow-down" ton="yaxshi" matn="Pul olish" onPress={hech} />
        <PulAmalTugma karta ikonka="arrow-up" matn="Pul berish" onPress={hech} />
        <PulAmalTugma karta ikonka="swap-horizontal" ton="kul" matn="Hisoblararo oʻtkazma" ochiq={false} />
      </Qator>
      <Qator>
        <PulAmalTugma ikonka="calculator-outline" ton="urguTola" matn="Sanash" navbatsiz="sanash" />
        <PulAmalTugma ikonka="document-outline" ton="axborot" matn="Hisobot" onPress={hech} />
      </Qator>
      <PulCta matn="Saqlash" band ikonkalar={["checkmark"]} />
      <PulCta matn="Oʻchirish" xavfli ikonkalar={["trash-outline"]} onPress={hech} />
      <PulCta matn="Oʻchirish" ikkilamchi chegarasiz xavfli onPress={hech} />
      {(["ogoh", "urgu", "yomon", "info", "axborot", "yaxshi"] as const).map((ton) => (
        <PulOgohQator
          key={ton}
          ton={ton}
          matn={["12 345 678 901 soʻm yetishmayapti, ", { matn: "boshqa hisobni tanlang", qalin: true }]}
          onPress={ton === "urgu" ? hech : undefined}
        />
      ))}
      <PulQoralamaHolati />
      <PulBoshHolat
        sarlavha="Hujjat yoʻq"
        matn="Bu davrda kirim ham, chiqim ham yozilmagan"
        amal={{ matn: "Pul olish", onPress: hech }}
      />
    </PulSahifa>
  );
}
