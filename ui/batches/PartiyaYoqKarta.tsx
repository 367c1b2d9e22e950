/*
 * Fills the place of an absent batch list with an icon, a heading, an explanation and a footnote,
 * the texts coming from a table keyed by state. The state "yopiq" changes more than the wording:
 * it adds the steps meant for the manager and, if a callback is given, a refresh button. The other
 * states can show houses as chips instead, so the steps and the houses never appear together.
 */
import { StyleSheet, View } from "react-native";
import { boshXonaChipi, PARTIYA_YOQ_MATNI, RAHBAR_YOLI } from "@/data/batches/boshHolat";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { Glif } from "@/ui/kit/Glif";
import { useAmal } from "@/ui/kit/useAmal";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  /**
   * Tied to the keys of the text table, so a state can't be passed without its texts. A state
   * added there is drawn like those other than "yopiq" until it gets a branch here.
   */
  holat: keyof typeof PARTIYA_YOQ_MATNI;
  /** Null while they aren't known. */
  boshXonalar: readonly { id: string; nom: string }[] | null;
  /**
   * Used only in the "yopiq" state. It returns a promise so that the end of the reload can be
   * followed, and the button's label changes in the meantime.
   */
  onYangila?: () => Promise<unknown>;
}

/** Stands where a farm's batches would be, and says why there are none. */
export function PartiyaYoqKarta({ holat, boshXonalar, onYangila }: Props) {
  const { r, u } = useTema();
  // What is reloaded shows its own failure
  const { band, bajar } = useAmal(() => "");
  const matn = PARTIYA_YOQ_MATNI[holat];
  // This flag drives the icon, its colours and which extra blocks appear. For the houses, null and
  // an empty list look the same: no chips and no empty row.
  const yopiq = holat === "yopiq";
  return (
    <View style={uslub.ustun}>
      <View style={[u.karta, uslub.karta]}>
        <View style={[uslub.doira, { backgroundColor: yopiq ? r.axborotYumshoq : r.oraliqFon }]}>
          <Glif
            nom={yopiq ? "eye-off-outline" : "layers-outline"}
            olcham={30}
            rang={yopiq ? r.axborot : r.matn2}
          />
        </View>
        <Text accessibilityRole="header" style={[u.bolimSarlavha, uslub.markazda]}>
          {matn.sarlavha}
        </Text>
        <Text style={[u.matn, uslub.markazda, { color: r.matn2 }]}>{matn.matn}</Text>
        {yopiq && <RahbarYoli />}
        {!yopiq && boshXonalar != null && boshXonalar.length > 0 && (
          <View style={uslub.chiplar}>
            {boshXonalar.map(({ id, nom }) => (
              <View key={id} style={[uslub.chip, { borderWidth: 1, borderColor: r.chiziq }]}>
                <Text style={[uslub.chipMatni, { color: r.matn }]}>{boshXonaChipi(nom)}</Text>
              </View>
            ))}
          </View>
        )}
        {yopiq && onYangila && (
          <View style={uslub.tugma}>
            <ChetTugma
              ikonka="refresh"
              matn={band ? "Yangilanmoqda…" : "Yangilash"}
              onPress={() => void bajar(onYangila)}
            />
          </View>
        )}
      </View>
      <Text style={[u.izoh, uslub.markazda]}>{matn.pastki}</Text>
    </View>
  );
}

/**
 * Shared by the visible heading and the spoken label, so the two can't drift apart.
 */
const YOL_SARLAVHASI = "Rahbaringiz uchun yo'l:";

/**
 * The chips and arrows are grouped into one element for screen readers, which get the heading and
 * the steps as one sentence, separated by commas.
 */
function RahbarYoli() {
  const { r, u } = useTema();
  return (
    <View accessible accessibilityLabel={`${YOL_SARLAVHASI} ${RAHBAR_YOLI.join(", ")}`} style={uslub.yol}>
      <Text style={[u.izoh, uslub.markazda]}>{YOL_SARLAVHASI}</Text>
      <View style={uslub.chiplar}>
        {RAHBAR_YOLI.map((qadam, i) => {
          // The last step is the goal and gets the accent colours. Arrows stand before each step
          // but the first, so three steps have two arrows. An arrow shares a View with the step it
          // leads to, so both move together when the row wraps. The step text is the key and must
          // be unique.
          const oxirgi = i === RAHBAR_YOLI.length - 1;
          return (
            <View key={qadam} style={[u.qator, uslub.qadam]}>
              {i > 0 && <Glif nom="chevron-right" olcham={18} rang={r.matn2} />}
              <View style={[uslub.chip, { backgroundColor: oxirgi ? r.axborotYumshoq : r.oraliqFon }]}>
                <Text style={[uslub.chipMatni, { color: oxirgi ? r.axborot : r.matn }]}>{qadam}</Text>
              </View>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The radius of 32 is half of 64, which makes the icon's background a circle; change them
 * together.
 */
const uslub = StyleSheet.create({
  ustun: { gap: oraliq.md, alignSelf: "stretch" },
  karta: { alignItems: "center", gap: oraliq.md, paddingVertical: oraliq.xl },
  doira: { width: 64, height: 64, borderRadius: 32, alignItems: "center", justifyContent: "center" },
  markazda: { textAlign: "center" },
  yol: { gap: oraliq.sm },
  chiplar: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: oraliq.xs },
  qadam: { gap: oraliq.xs },
  chip: { borderRadius: radius.sm, paddingHorizontal: oraliq.sm, paddingVertical: oraliq.xs },
  chipMatni: { fontSize: 14, fontWeight: "600" },
  tugma: { alignSelf: "stretch" },
});
