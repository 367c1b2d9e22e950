/*
 * Shows one feed inside the sheet: its state, its balance as a grid, its phase, the verdict and
 * the actions. The helpers of yemZaxira turn the feed into words, colours and a phase block, and
 * this code only lays them out. It sends nothing itself: the phase's write object is passed on to
 * FazaKontent, and the buttons call back to the sheet.
 */
import { StyleSheet, View } from "react-native";
import { verdiktMatn } from "@/domain/core/yemYetishi";
import {
  fazaBloki,
  gBoshMatn,
  type SilosYemTuri,
  turBelgisi,
  turRangi,
  yemKgMatn,
} from "@/domain/core/yemZaxira";
import type { YozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { FazaKontent } from "./FazaKontent";
import { Katak, YemNuqtasi } from "./qismlar";

interface Props {
  tur: SilosYemTuri;
  /** Null where the user may not. */
  onKirim: (() => void) | null;
  onQaytar: (() => void) | null;
  /**
   * Held by the sheet and passed on only when the phase block is a choice.
   */
  faza: YozuvYuborish;
  onSaqlandi: () => void;
}

/** One feed of the batch: its balance, its phase and whether it lasts. */
export function TurKontent({ tur, onKirim, onQaytar, faza, onSaqlandi }: Props) {
  const { r, u } = useTema();
  const { balans: b, yedi, hisob } = tur;
  const belgi = turBelgisi(tur);
  // The right to give back shapes the phase block too, not just the button. A block of "izoh" is
  // drawn as text and one of "tanlov" as a form, so another kind would need a branch of its own
  // below.
  const blok = fazaBloki(tur, onQaytar != null);
  // The first four cells read as one sum, with the signs in the labels: 50 − 10 − 0 = 40. The last
  // pair stands outside it and shows a dash for the batch when nothing is recorded. Each pair is a
  // row keyed by its first label, so these labels must differ.
  const juftlar = [
    [
      { sarlavha: "Olindi", qiymat: yemKgMatn(b.olindiKg) },
      { sarlavha: "− Berildi", qiymat: yemKgMatn(b.berildiKg) },
    ],
    [
      { sarlavha: "− Chiqarildi", qiymat: yemKgMatn(b.chiqarildiKg) },
      {
        sarlavha: "= Qoldiq",
        qiymat: yemKgMatn(b.qoldiqKg),
        rang: b.qoldiqKg == null ? r.kiritilmaganMatn : undefined,
      },
    ],
    [
      { sarlavha: "Bu partiya yedi", qiymat: yedi ? yemKgMatn(yedi.kg) : "—" },
      { sarlavha: "Bitta jo'ja", qiymat: gBoshMatn(yedi) },
    ],
  ];
  // Giving back needs the right and also either the state ORTIB_QOLDI or a positive balance. An
  // unknown balance counts as 0 here, so by itself it doesn't bring up the button.
  return (
    <View style={uslub.ustun}>
      <View style={uslub.holat}>
        <YemNuqtasi rang={r[turRangi(tur.templateKey).to]} />
        <Text style={[u.izoh, uslub.belgi, { color: r[belgi.rang], borderColor: r[belgi.rang] }]}>
          {belgi.soz}
        </Text>
      </View>
      {juftlar.map((juft) => (
        <View key={juft[0]!.sarlavha} style={uslub.juft}>
          {juft.map((katak) => (
            <Katak key={katak.sarlavha} {...katak} />
          ))}
        </View>
      ))}
      {blok.tur === "izoh" && (
        <View>
          {blok.joriyNom && (
            <Text style={u.matn}>
              Faza: <Text style={u.matnQalin}>{blok.joriyNom}</Text>
            </Text>
          )}
          <Text style={u.izoh}>{blok.matn}</Text>
        </View>
      )}
      {blok.tur === "tanlov" && (
        <FazaKontent
          productId={tur.productId}
          joriy={blok.joriy}
          joriyNom={blok.joriyNom}
          yozuv={faza}
          onSaqlandi={onSaqlandi}
        />
      )}
      {hisob && <Text style={u.matn}>{verdiktMatn(hisob, null)}</Text>}
      {onKirim && <AsosiyTugma matn="＋ Kirim" onPress={onKirim} />}
      {onQaytar && (tur.holat === "ORTIB_QOLDI" || (b.qoldiqKg ?? 0) > 0) && (
        <ChetTugma matn="Qaytarish" onPress={onQaytar} />
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: oraliq.md },
  holat: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  belgi: { paddingHorizontal: oraliq.md, paddingVertical: 2, borderWidth: 1, borderRadius: radius.toliq },
  juft: { flexDirection: "row", gap: oraliq.sm },
});
