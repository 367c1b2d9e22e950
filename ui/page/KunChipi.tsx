import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { davrChipi, davrniQoy, useDavr, useJoriyBosh } from "@/data/period/davr";
import { useIlovaYoki } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit, TanlanganDavr } from "@/domain/core/turlar";
import { Glif } from "@/ui/kit/Glif";
import { useNav } from "@/ui/nav/nav";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { kunTanlovidaBugungaOtsinmi } from "./davrTanlovi";
import { OraliqKalendar } from "./OraliqKalendar";

const ODATIY_KUNLAR = 60;

/** The period that the whole app shows, and the calendar that changes it. */
export function KunChipi() {
  const bugun = useBugunKun();
  return useIlovaYoki()?.data ? <Davr bugun={bugun} /> : null;
}

function Davr({ bugun }: { bugun: SanaKalit }) {
  const davr = useDavr();
  const bosh = useJoriyBosh();
  const { tab, joriy, tabdaOch } = useNav();
  // The calendar is loaded at the first press; from then on it stays, so that it can fade out.
  const [kalendar, setKalendar] = useState<"ochilmagan" | "ochiq" | "yopiq">("ochilmagan");
  const { matn, tanlangan } = davrChipi(davr);
  const tanla = (yangi: TanlanganDavr) => {
    davrniQoy(yangi);
    setKalendar("yopiq");
    if (kunTanlovidaBugungaOtsinmi(tab, joriy.nom)) tabdaOch("bugun", { nom: "ildiz" });
  };
  return (
    <>
      <KunChipiKorinish matn={matn} otgan={tanlangan} onPress={() => setKalendar("ochiq")} />
      {kalendar !== "ochilmagan" && (
        <OraliqKalendar
          korinadi={kalendar === "ochiq"}
          davr={davr}
          boshi={bosh != null && bosh <= bugun ? bosh : kunQosh(bugun, -ODATIY_KUNLAR)}
          bugun={bugun}
          onTanla={tanla}
          onYop={() => setKalendar("yopiq")}
        />
      )}
    </>
  );
}

interface KorinishProps {
  matn: string;
  /** A day or a range is chosen. */
  otgan: boolean;
  onPress: () => void;
}

export function KunChipiKorinish({ matn, otgan, onPress }: KorinishProps) {
  const { r, u } = useTema();
  const rang = otgan ? r.karta : r.urguMatn;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Davr: ${matn}`}
      hitSlop={{ left: oraliq.sm, right: oraliq.sm }}
      onPress={onPress}
      style={({ pressed }) => [uslub.maydon, pressed && u.bosilgan]}
    >
      <View style={[uslub.chip, { backgroundColor: otgan ? r.urgu : r.urguYumshoq }]}>
        <Glif nom="calendar-month-outline" olcham={16} rang={rang} />
        <Text {...BITTA_QATOR} style={[u.izoh, uslub.matn, { color: rang }]}>
          {matn}
        </Text>
      </View>
    </Pressable>
  );
}

/** The touch area reaches over the row's edges, so that the small chip makes no row taller. */
const CHIP_H = 28;

const uslub = StyleSheet.create({
  // Gives way to the title beside it
  maydon: {
    flexShrink: 1,
    maxWidth: "100%",
    minHeight: ENG_KICHIK_BOSISH,
    marginVertical: (CHIP_H - ENG_KICHIK_BOSISH) / 2,
    justifyContent: "center",
    alignSelf: "center",
  },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    borderRadius: radius.toliq,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
  },
  matn: { flexShrink: 1, fontWeight: "600" },
});
