import { useSyncExternalStore } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { qongiroqSoni } from "@/data/tasks/royxat";
import { useVazifalarYoki } from "@/data/tasks/vazifalar";
import { useIlovaYoki } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { navbatKalit } from "@/queue/ega";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import { Glif } from "@/ui/kit/Glif";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

/** The way to the reminders, with the number of tasks due and of records not yet sent. */
export function Qongiroq() {
  const ilova = useIlovaYoki();
  return ilova && <Tugma avtoSoni={ilova.data?.vazifalar.length ?? 0} />;
}

function Tugma({ avtoSoni }: { avtoSoni: number }) {
  const { r, u } = useTema();
  const { tabdaOch } = useNavAmallar();
  const soni = useVazifaSoni(avtoSoni) + useNavbatSoni();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Eslatmalar: ${soni} ta`}
      onPress={() => tabdaOch("bugun", { nom: "eslatmalar" })}
      style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
    >
      <Glif nom="bell-outline" olcham={belgi.orta} rang={r.matn} />
      {soni > 0 && (
        <View style={[uslub.nishon, { backgroundColor: r.urgu }]}>
          <Text maxFontSizeMultiplier={1.3} style={[uslub.son, { color: r.karta }]}>
            {soni}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

function useVazifaSoni(avtoSoni: number): number {
  const vazifalar = useVazifalarYoki()?.royxat.data ?? [];
  const boshliq = useQator("vazifa.yozish:vazifa");
  const userId = useSessiya().men?.foydalanuvchi.id ?? null;
  return qongiroqSoni(avtoSoni, vazifalar, useBugunKun(), !boshliq, userId);
}

/** The number alone: the queue itself changes at every attempt to send. */
function useNavbatSoni(): number {
  const { men, xojalikId } = useSessiya();
  const ega = navbatKalit(men, xojalikId);
  const soniOl = () => (ega ? yozuvNavbati.royxat(ega).royxat.length : 0);
  return useSyncExternalStore(yozuvNavbati.obuna, soniOl, soniOl);
}

const uslub = StyleSheet.create({
  tugma: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  nishon: {
    position: "absolute",
    top: oraliq.xs,
    right: oraliq.xs,
    minWidth: 18,
    paddingHorizontal: oraliq.xs,
    borderRadius: radius.toliq,
    alignItems: "center",
  },
  son: { fontSize: 12, fontWeight: "700" },
});
