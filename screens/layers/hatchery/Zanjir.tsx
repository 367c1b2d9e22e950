import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { type ZanjirHolati, zanjirHolatlari } from "@/domain/core/inkubatsiya";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

const HOLAT_MATNI: Record<ZanjirHolati, string> = {
  BAJARILDI: "bajarildi",
  JORIY: "joriy",
  OTKAZILDI: "o'tkazildi",
  KUTILMOQDA: "kutilmoqda",
};

/** The stages of an incubation, and which of them have happened. */
export function Zanjir({ j }: { j: InkubatsiyaKorinishi["jarayon"] }) {
  const { r, u } = useTema();
  const holatlar = zanjirHolatlari(j.bosqichlar.map((b) => b.fakt != null));
  const bosqichlar = j.bosqichlar.map(({ nom }, i) => ({ nom, holat: holatlar[i]! }));
  return (
    <View
      accessible
      role="group"
      aria-label={bosqichlar.map(({ nom, holat }) => `${nom}: ${HOLAT_MATNI[holat]}`).join(", ")}
      style={uslub.zanjir}
    >
      {bosqichlar.map(({ nom, holat }, i) => {
        const joriy = holat === "JORIY";
        return (
          <Fragment key={nom}>
            {i > 0 && <Glif nom="arrow-right" olcham={14} rang={r.matn3} style={uslub.strelka} />}
            <View style={uslub.bosqich}>
              <BosqichBelgisi holat={holat} />
              <Text
                style={[
                  uslub.nom,
                  { fontSize: u.izoh.fontSize - 1, color: joriy ? r.matn : r.matn2 },
                  joriy && uslub.joriyNom,
                ]}
              >
                {nom}
              </Text>
            </View>
          </Fragment>
        );
      })}
    </View>
  );
}

function BosqichBelgisi({ holat }: { holat: ZanjirHolati }) {
  const { r } = useTema();
  if (holat === "BAJARILDI") return <Ikonka id="status.done" olcham={30} />;
  if (holat === "JORIY") {
    return (
      <View style={[uslub.joriy, { backgroundColor: r.urguDoira }]}>
        <View style={[uslub.nuqta, { backgroundColor: r.urgu }]} />
      </View>
    );
  }
  const borderStyle = holat === "OTKAZILDI" ? "dashed" : "solid";
  return <View style={[uslub.bosh, { borderColor: r.chiziq, borderStyle }]} />;
}

const uslub = StyleSheet.create({
  zanjir: { flexDirection: "row", alignItems: "flex-start" },
  bosqich: { flex: 1, alignItems: "center", gap: 4 },
  strelka: { marginTop: 8 },
  nom: { textAlign: "center", fontWeight: "400" },
  joriyNom: { fontWeight: "700" },
  joriy: { width: 30, height: 30, borderRadius: 15, alignItems: "center", justifyContent: "center" },
  nuqta: { width: 20, height: 20, borderRadius: 10 },
  bosh: { width: 28, height: 28, margin: 1, borderRadius: 14, borderWidth: 1.5 },
});
