import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { kunQosh, sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { useKiritishUslubi } from "@/ui/forms/kiritishUslubi";
import { Quti } from "@/ui/forms/Quti";
import { Yorliq } from "@/ui/forms/Yorliq";
import { Glif } from "@/ui/kit/Glif";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

const KUNLAR = [7, 14, 30];

interface Props {
  /** The day that the debt arises. */
  kun: SanaKalit;
  qiymat: SanaKalit | null;
  onChange: (muddat: SanaKalit) => void;
  nom?: string;
}

/** When a debt falls due: in one, two or four weeks, or on a day of the calendar. */
export function QarzMuddati({ kun, qiymat, onChange, nom = "To'lov muddati" }: Props) {
  const { r, u } = useTema();
  const kiritish = useKiritishUslubi();
  const [kalendar, setKalendar] = useState(false);
  const matn = qiymat ? sanaMatn(qiymat) : "Sanani tanlash";
  return (
    <View>
      <Yorliq matn={nom} majburiy />
      <View style={uslub.chiplar}>
        {KUNLAR.map((soni) => {
          const sana = kunQosh(kun, soni);
          const shu = sana === qiymat;
          return (
            <Pressable
              key={soni}
              accessibilityRole="button"
              aria-label={`${soni} kundan keyin`}
              aria-selected={shu}
              onPress={() => onChange(sana)}
              style={({ pressed }) => [
                uslub.chip,
                {
                  borderColor: shu ? r.urgu : r.chiziq,
                  backgroundColor: shu ? r.urguYumshoq : r.karta,
                },
                pressed && u.bosilgan,
              ]}
            >
              <Text {...BITTA_QATOR} style={[u.matnQalin, { color: shu ? r.urguMatn : r.matn }]}>
                {`${soni} kun`}
              </Text>
            </Pressable>
          );
        })}
      </View>
      <Quti accessibilityRole="button" aria-label={`${nom}: ${matn}`} onPress={() => setKalendar(true)}>
        <Glif nom="calendar-month-outline" olcham={22} rang={r.urgu} style={{ marginLeft: oraliq.md }} />
        <Text {...BITTA_QATOR} style={[kiritish, !qiymat && { color: r.matn2 }]}>
          {matn}
        </Text>
      </Quti>
      <SanaTanlagich
        korinadi={kalendar}
        qiymat={qiymat ?? kun}
        engErta={kun}
        onTanla={onChange}
        onYop={() => setKalendar(false)}
      />
    </View>
  );
}

const uslub = StyleSheet.create({
  chiplar: { flexDirection: "row", gap: oraliq.sm, marginBottom: oraliq.sm },
  chip: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: oraliq.xs,
    borderWidth: 1,
    borderRadius: radius.md,
  },
});
