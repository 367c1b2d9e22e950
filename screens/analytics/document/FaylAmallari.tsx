/*
 * Shows a finished file with a row of actions on it: open, save or share. Opening and saving run
 * here through one useAmal, whose busy flag locks the whole row and whose error stands above it,
 * while sharing is handed straight to the parent. A successful save replaces the file name with
 * the place the file went to. Once a folder is known, a further button saves again with yangiPapka
 * set.
 */
import { useState } from "react";
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { type EksportFayli, eksportOch, eksportSaqla } from "@/data/export/eksport";
import { harakatlar } from "@/data/export/nomlar";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useAmal } from "@/ui/kit/useAmal";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/**
 * Worked out once at load, with the platform fixed to android. Its order matters: the first action
 * is drawn as the filled button.
 */
const HARAKATLAR = harakatlar("android");
type Amal = (typeof HARAKATLAR)[number]["amal"];

interface Props {
  fayl: EksportFayli;
  /** Files go to a folder that was chosen once. */
  papkaBor: boolean;
  /**
   * Called after opening as well as after saving, and also when a save ends in a state other than
   * saqlandi, so the parent must not read it as proof that a file was written.
   */
  onSaqlandi: () => void;
  onUlash: () => void;
}

/** What can be done with a finished document. */
export function FaylAmallari({ fayl, papkaBor, onSaqlandi, onUlash }: Props) {
  const { r, u } = useTema();
  const { band, xato, bajar } = useAmal(yuborishXatosi);
  const [joriy, setJoriy] = useState<Amal | null>(null);
  const [saqlandi, setSaqlandi] = useState<string | null>(null);

  const boshla = (amal: Amal, yangiPapka = false) => {
    // Leaves before joriy and saqlandi are touched, so sharing shows no spinner here and keeps the
    // last save message.
    if (amal === "ulashish") return onUlash();
    setJoriy(amal);
    setSaqlandi(null);
    void bajar(async () => {
      if (amal === "ochish") return void (await eksportOch(fayl));
      const natija = await eksportSaqla(fayl, { yangiPapka });
      // Any other outcome leaves saqlandi null, and the file name stays in view.
      if (natija.holat === "saqlandi") setSaqlandi(`Saqlandi · ${natija.yol}`);
    }).then(onSaqlandi);
  };
  return (
    <>
      {saqlandi == null ? (
        <Text {...BITTA_QATOR} style={[u.izoh, { color: r.matn2 }]}>
          {fayl.fayl}
        </Text>
      ) : (
        <ElonMatni matn={saqlandi} style={{ color: r.yaxshi }} />
      )}
      <ElonMatni matn={xato} style={{ color: r.yomon }} />
      <View style={uslub.qator}>
        {HARAKATLAR.map(({ amal, nom }, i) => {
          // joriy keeps its value after the action ends, so band is needed too; otherwise the
          // spinner would stay on the last button.
          const shu = band && amal === joriy;
          const rang = i === 0 ? r.karta : r.matn;
          return (
            <Pressable
              key={amal}
              accessibilityRole="button"
              accessibilityLabel={nom}
              aria-busy={shu}
              disabled={band}
              onPress={() => boshla(amal)}
              style={({ pressed }) => [
                uslub.tugma,
                i === 0
                  ? { backgroundColor: r.urgu, borderColor: r.urgu }
                  : { backgroundColor: r.karta, borderColor: r.chiziq },
                band && !shu && uslub.xira,
                pressed && u.bosilgan,
              ]}
            >
              {shu ? (
                <ActivityIndicator size="small" color={rang} />
              ) : (
                <Text {...BITTA_QATOR} style={[u.matnQalin, { color: rang }]}>
                  {nom}
                </Text>
              )}
            </Pressable>
          );
        })}
      </View>
      {papkaBor && (
        <MatnTugma
          markazda
          matn="Papkani o‘zgartirish"
          ochiq={!band}
          onPress={() => boshla("saqlash", true)}
        />
      )}
    </>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.sm },
  tugma: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    borderWidth: 1,
    borderRadius: radius.md,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: oraliq.sm,
  },
  xira: { opacity: 0.45 },
});
