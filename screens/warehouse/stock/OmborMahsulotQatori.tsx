/*
 * Shows one product as a pressable row with its category icon, the places it lies in, its balance
 * and a badge when the balance is bad. The state is worked out once at the top and then drives
 * text, colour, badge, spoken label and the strip at the edge, so these agree with one another.
 */
import { StyleSheet, View } from "react-native";
import type { OmborMahsuloti } from "@/data/warehouse/javoblar";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { Nishon } from "@/ui/kit/Nishon";
import { OngUstun } from "@/ui/kit/OngUstun";
import { Plitka } from "@/ui/kit/Plitka";
import { useTema } from "@/ui/theme/tema";
import { mahsulotManfiymi, toifaIkonka } from "./korinish";
import { omborMiqdori } from "./omborFormasi";

interface Props {
  m: OmborMahsuloti;
  birinchi: boolean;
  ajratgichChap: number;
  /** Another store's balance, while this one's is on its way. */
  begona: boolean;
  onPress: () => void;
}

/** One product with what is left of it. */
export function OmborMahsulotQatori({ m, birinchi, ajratgichChap, begona, onPress }: Props) {
  const { r } = useTema();
  const manfiy = !begona && mahsulotManfiymi(m);
  // Below zero outranks low, so a row carries one badge at most.
  const kam = !begona && !manfiy && m.minimalHolat === "KAM";
  // `omborMiqdori` gives null for an unknown balance, which becomes a dash.
  const qoldiq = begona ? "…" : (omborMiqdori(m.qoldiqMing, m.birlik) ?? "—");
  // Red is tested first: a product flagged as negative whose balance is unknown shows a red dash,
  // not a dimmed one.
  const rang = manfiy ? r.yomon : begona || m.qoldiqMing == null ? r.matn3 : r.matn;
  return (
    <View>
      <GuruhQatori
        birinchi={birinchi}
        ajratgichChap={ajratgichChap}
        chap={<Plitka ikonka={toifaIkonka(m.turi)} />}
        sarlavha={m.nom}
        sarlavhaSatr={3}
        izohSatr={3}
        izoh={[m.toifa, ...(begona ? [] : m.joylar)].join(" · ")}
        ong={
          <OngUstun
            son={qoldiq}
            rang={rang}
            nishon={
              manfiy ? (
                <Nishon matn="Manfiy" turi="xato" />
              ) : kam ? (
                <Nishon matn="Kam" turi="ogohlantirish" />
              ) : undefined
            }
          />
        }
        ongYorliq={[qoldiq, manfiy && "Manfiy", kam && "Kam"].filter(Boolean).join(", ")}
        onPress={onPress}
      />
      {manfiy && <View style={[uslub.xavf, { backgroundColor: r.yomon }]} />}
    </View>
  );
}

/**
 * Absolute, so the strip takes no room and the row keeps its layout with or without it.
 */
const uslub = StyleSheet.create({
  xavf: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3 },
});
