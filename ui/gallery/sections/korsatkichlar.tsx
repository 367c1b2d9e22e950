/*
 * Shows the panel's indicator cards, result rows, compact pickers and menu cards, mostly in pairs:
 * the first with a press handler and its extra text, the second with optional props left out. The
 * figures are ready-made strings with their digits already grouped, some of them long enough to
 * strain the layout.
 */
import { View } from "react-native";
import {
  IxchamTanlagich,
  KorsatkichKarta,
  MenyuKarta,
  MiniKorsatkich,
  NatijaQatori,
} from "@/ui/panel/korsatkichlar";
import { oraliq } from "@/ui/theme/tokenlar";
import { Namunalar } from "../namuna";

const hech = () => {};
/**
 * Without as const the direction would widen to string, which the style type of View doesn't
 * accept.
 */
const qator = { flexDirection: "row", gap: oraliq.sm } as const;

export default function Korsatkichlar() {
  // The last menu card has a handler although ochiq is false, so the closed state and its reason
  // can be tried by pressing it. The result row without qiymat shows the case where there is no
  // figure yet.
  return (
    <Namunalar>
      <KorsatkichKarta
        ikonka="egg.single"
        nom="Tuxum"
        son="4 120"
        birlik="dona"
        izoh="Bugun"
        onPress={hech}
      />
      <KorsatkichKarta ikonka="money.bag" nom="Sof savdo" son="1 234 567 890" birlik="soʻm" />
      <View style={qator}>
        <MiniKorsatkich ikonka="feed.bowl" nom="Yem" son="180" birlik="kg" izoh="Bugun" onPress={hech} />
        <MiniKorsatkich ikonka="water.drop" nom="Ichilgan suv" son="12 345 678" birlik="l" />
      </View>
      <NatijaQatori ikonka="egg.whole" nom="Butun" qiymat="3 980" onPress={hech} />
      <NatijaQatori ikonka="egg.broken" nom="Singan" />
      <View style={qator}>
        <IxchamTanlagich ikonka="expense.rent" matn="1-xona" onPress={hech} />
        <IxchamTanlagich ikonka="revavez.hen.hero" matn="Qoʻqon parrandachilik" />
      </View>
      <MenyuKarta
        ikonka="record.clipboard"
        plitka="kulrang"
        sarlavha="Yuborilmagan yozuvlar"
        izoh="3 ta"
        onPress={hech}
      />
      <MenyuKarta
        ikonka="expense.receipt.reference"
        plitka="apelsin"
        sarlavha="Xarajat"
        izoh="Yozish"
        ochiq={false}
        sabab="Ruxsat yo'q"
        onPress={hech}
      />
    </Namunalar>
  );
}
