import { Pressable, StyleSheet, View } from "react-native";
import type { QatorIdi } from "@/access/qatorKatalogi";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useJoriyPartiyaId } from "@/data/today/kontekst";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { NavbatsizSabab } from "@/ui/kit/NavbatsizSabab";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface PlitkaTuri {
  matn: string;
  ikonka: IkonkaId;
  ruxsat: QatorIdi;
  /** Whether it waits for the network. */
  navbatsiz: boolean;
  marshrut: EkranMarshruti;
  /** In place of the above while the selected unit is no broiler batch. */
  partiyasiz?: Pick<PlitkaTuri, "ruxsat" | "marshrut">;
}

const PLITKALAR: readonly PlitkaTuri[] = [
  {
    matn: "Xonaga yem",
    ikonka: "feed.bowl",
    ruxsat: "ombor.yozish:xonaga",
    navbatsiz: true,
    marshrut: { nom: "omborAmal", amal: "ROOM_ISSUE" },
  },
  {
    matn: "Sanash",
    ikonka: "record.clipboard",
    ruxsat: "ombor.yozish:sanash",
    navbatsiz: true,
    marshrut: { nom: "omborAmal", amal: "STOCK_COUNT" },
  },
  {
    matn: "Kirim",
    ikonka: "warehouse.accent",
    ruxsat: "xarid.yozish:yem-kirim",
    navbatsiz: false,
    marshrut: { nom: "yemXaridi" },
    partiyasiz: { ruxsat: "xarid.yozish:xarid", marshrut: { nom: "yangiXarid", turi: "YEM" } },
  },
  {
    matn: "Ko'chirish",
    ikonka: "action.swap",
    ruxsat: "ombor.yozish:kochirish",
    navbatsiz: true,
    marshrut: { nom: "omborAmal", amal: "TRANSFER" },
  },
];

/** The most frequent operations of the warehouse. */
export function AmalPlitkalari({ och }: { och: (marshrut: EkranMarshruti) => void }) {
  const ruxsat = useQatorliRuxsat();
  const partiyali = useJoriyPartiyaId() != null;
  const { nofaol, sabab } = useNavbatsizAmalDarvozasi("ombor");
  return (
    <View>
      <View style={uslub.qator}>
        {PLITKALAR.map((p) => {
          const yol = (!partiyali && p.partiyasiz) || p;
          return (
            <AmalPlitka
              key={p.matn}
              matn={p.matn}
              ikonka={p.ikonka}
              ochiq={ruxsat(yol.ruxsat) && !(p.navbatsiz && nofaol)}
              onPress={() => och(yol.marshrut)}
            />
          );
        })}
      </View>
      <NavbatsizSabab sabab={sabab} />
    </View>
  );
}

interface Props extends Pick<PlitkaTuri, "matn" | "ikonka"> {
  ochiq: boolean;
  onPress: () => void;
}

function AmalPlitka({ matn, ikonka, ochiq, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={ochiq ? matn : `${matn}: ruxsat yo'q`}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.plitka,
        { backgroundColor: r.karta },
        !ochiq && uslub.yopiq,
        pressed && u.bosilgan,
      ]}
    >
      <View style={[uslub.belgi, { backgroundColor: r.urguYumshoq }]}>
        <Ikonka id={ikonka} olcham={28} />
      </View>
      <View style={uslub.yorliq}>
        {!ochiq && <Glif nom="lock-outline" olcham={10} rang={r.matn2} />}
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={[uslub.matn, { color: r.matn }]}
        >
          {matn}
        </Text>
      </View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.sm },
  plitka: {
    flex: 1,
    minWidth: 0,
    height: 86,
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    paddingHorizontal: 2,
    borderRadius: radius.lg,
  },
  yopiq: { opacity: 0.55 },
  belgi: {
    width: 40,
    height: 40,
    borderRadius: radius.md,
    alignItems: "center",
    justifyContent: "center",
  },
  yorliq: { flexDirection: "row", alignItems: "center", gap: 1, maxWidth: "100%" },
  matn: { flexShrink: 1, fontSize: 12, fontWeight: "600" },
});
