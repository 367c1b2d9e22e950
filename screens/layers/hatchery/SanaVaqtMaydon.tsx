import { StyleSheet, View } from "react-native";
import { soatMinutMi } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { VaqtMaydon } from "@/ui/forms/VaqtMaydon";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  sana: SanaKalit;
  setSana: (sana: SanaKalit) => void;
  /** "HH:MM". */
  soat: string;
  setSoat: (soat: string) => void;
  bugun: SanaKalit;
  engErta?: SanaKalit;
}

/** When something was done: the day, and the time beside it. */
export function SanaVaqtMaydon({ sana, setSana, soat, setSoat, bugun, engErta }: Props) {
  return (
    <View style={uslub.juft}>
      <View style={uslub.sana}>
        <SanaMaydon
          sarlavha="Sana"
          majburiy
          qiymat={sana}
          onChange={setSana}
          engErta={engErta}
          engKech={bugun}
        />
      </View>
      <View style={uslub.vaqt}>
        <VaqtMaydon
          sarlavha="Vaqt"
          majburiy
          placeholder="08:00"
          qiymat={soat}
          onChange={setSoat}
          xato={soatMinutMi(soat) ? null : "SS:DD"}
        />
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  juft: { flexDirection: "row", gap: oraliq.md },
  sana: { flex: 1.4 },
  vaqt: { flex: 1 },
});
