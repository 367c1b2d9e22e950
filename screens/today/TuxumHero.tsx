import { StyleSheet, View } from "react-native";
import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { qisqaSana } from "@/domain/core/sana";
import { foizMatn, kiritilganmi, musbatmi, sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { useOlch } from "@/ui/panel/olch";
import { YopiqIzohi } from "@/ui/panel/ostirish";
import { PanelQator } from "@/ui/panel/PanelQator";
import { PanelTugma } from "@/ui/panel/PanelTugma";
import { SonBirlik } from "@/ui/panel/SonBirlik";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";

const { shrift, belgi, ichki } = kundalikPanel;

/** Defective eggs have a row only on the days that have some. */
export const brakBormi = ({ brak }: Pick<TuxumPodaKorinishi["bugun"], "brak">): boolean => musbatmi(brak);

const soni = (x: number | null) => (kiritilganmi(x) ? sonMatn(x) : null);

interface Props {
  k: TuxumPodaKorinishi;
  /** The past day that the eggs are of; null for today. */
  sana: string | null;
  /** Absent where nothing may be collected; `yopiqSababi` says why. */
  onYigim?: () => void;
  yopiqSababi: string;
}

/** The eggs of the day. */
export function TuxumHero({ k: { poda, bugun }, sana, onYigim, yopiqSababi }: Props) {
  const { r } = useTema();
  const olch = useOlch();
  const { tuxumdorlik } = bugun;
  const qatorlar = [
    { ikonka: "egg.whole", nom: "Butun", qiymat: soni(bugun.butun) },
    { ikonka: "egg.broken", nom: "Singan", qiymat: soni(bugun.singan) },
    ...(brakBormi(bugun) ? [{ ikonka: "egg.broken", nom: "Brak", qiymat: soni(bugun.brak) } as const] : []),
  ] as const;
  return (
    <View
      style={[
        useKartaUslub(),
        uslub.karta,
        { paddingHorizontal: olch(ichki.yonPadding), paddingVertical: olch(oraliq.md) },
      ]}
    >
      <View style={[uslub.tepa, { gap: olch(oraliq.md) }]}>
        <Ikonka id="egg.single" olcham={olch(belgi.tuxum)} />
        <View style={uslub.toliq}>
          <Yigilgan jami={bugun.yigilganJami} />
          <Text numberOfLines={1} style={{ fontSize: olch(shrift.tuxumNom), color: r.matn2 }}>
            {`${sana == null ? "Bugun" : qisqaSana(sana)} yig'ildi`}
          </Text>
        </View>
      </View>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.75}
        style={[uslub.markazda, { fontSize: olch(shrift.qator), color: r.matn }]}
      >
        {`${sonMatn(bugun.tovuqSoni ?? poda.tovuqSoni)} tovuq · ${foizMatn(tuxumdorlik)}`}
        {kiritilganmi(tuxumdorlik) && " tuxumdorlik"}
      </Text>
      <View
        style={{
          backgroundColor: r.sahifa,
          borderRadius: olch(radius.md),
          paddingHorizontal: olch(oraliq.md),
        }}
      >
        {qatorlar.map((qator, i) => (
          <PanelQator
            key={qator.nom}
            {...qator}
            balandlik={ichki.tuxumQator}
            ikonkaOlcham={belgi.tuxumQator}
            qiymatShrift={shrift.qiymat}
            oxirgi={i === qatorlar.length - 1}
          />
        ))}
      </View>
      {onYigim ? (
        <PanelTugma plyus matn="Tuxum yig'imi" onPress={onYigim} />
      ) : (
        <View style={[uslub.izoh, { height: olch(ichki.tugma) }]}>
          <YopiqIzohi matn={yopiqSababi} />
        </View>
      )}
    </View>
  );
}

function Yigilgan({ jami }: { jami: number | null }) {
  const { r } = useTema();
  const olch = useOlch();
  const katta = useKattaShrift();
  const dona = { fontSize: olch(shrift.dona), fontWeight: "700" } as const;
  if (!kiritilganmi(jami)) return <Text style={[dona, { color: r.kiritilmaganMatn }]}>kiritilmagan</Text>;
  const son = { fontSize: olch(shrift.tuxumSon), fontWeight: "800", color: r.matn } as const;
  if (katta) {
    return (
      <SonBirlik
        panelda
        son={sonMatn(jami)}
        birlik="dona"
        sonUslub={son}
        birlikUslub={[dona, { color: r.matn }]}
        minUlush={0.55}
        gap={4}
      />
    );
  }
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.55} style={son}>
      {sonMatn(jami)}
      <Text style={dona}> dona</Text>
    </Text>
  );
}

const uslub = StyleSheet.create({
  karta: { flex: 1, justifyContent: "space-between" },
  tepa: { flexDirection: "row", alignItems: "center" },
  toliq: { flex: 1 },
  markazda: { textAlign: "center" },
  izoh: { justifyContent: "center" },
});
