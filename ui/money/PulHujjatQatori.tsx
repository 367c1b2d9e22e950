import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { useSozJoyi } from "@/ui/theme/sozJoyi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Ajratgich, Chevron, MatnQismlari, PulElement, pulMatnTekis, TonDoira, yorliqYasa } from "./oila";
import { PUL_SOM, pulV2O, pulV2Shrift } from "./tokenlar";
import type { PulIkonkaTuri, PulQismliMatn, PulTon } from "./turlar";
import { useYonmaYon } from "./yonmaYon";

export interface PulHujjatQatoriProps {
  ikonka?: PulIkonkaTuri;
  /** In place of the icon's circle. */
  chap?: ReactNode;
  ton?: PulTon;
  nom: string;
  izoh?: PulQismliMatn | null;
  izohRang?: string;
  summa?: string | null;
  summaTur?: "oddiy" | "kirim" | "chiqim" | "chiqimQizil" | "yomon" | "bekor";
  /** The line under the amount: the currency unless given, none when empty. */
  ostOng?: string | null;
  onPress?: () => void;
  chevron?: boolean;
  birinchi?: boolean;
  a11y?: string;
  /** Read out after `a11y`: what that lacks. */
  qiymat?: string;
}

const summaRangi: Record<NonNullable<PulHujjatQatoriProps["summaTur"]>, keyof TemaRanglari> = {
  oddiy: "pulMatn",
  kirim: "yaxshi",
  chiqim: "pulMatn",
  chiqimQizil: "pulChiqim",
  yomon: "yomon",
  bekor: "matn2",
};

/** Billions get smaller, or they would leave the name a few letters. */
const UZUN_SUMMA = 12;

/** A document, a movement of money or a partner, with its amount. */
export function PulHujjatQatori(q: PulHujjatQatoriProps) {
  const { r } = useTema();
  const { ikonka, ton = "kul", nom, izoh, summa, summaTur = "oddiy" } = q;
  const { doira, ikonka: ikonkaOlchami, gap } = pulV2O.hujjat;
  const ost = q.ostOng ?? (summa ? PUL_SOM : "");
  const chevron = q.chevron ?? !!q.onPress;
  const yonmaYon = useYonmaYon(nom, summa, chevron);
  const minWidth = useSozJoyi(pulMatnTekis(izoh), pulV2Shrift.izoh.fontSize);
  const nomi = (
    <Text numberOfLines={3} style={[pulV2Shrift.hujjatNom, { color: r.pulMatn }]}>
      {nom}
    </Text>
  );
  const izohi = !!izoh && (
    <Text numberOfLines={2} style={[pulV2Shrift.izoh, { color: q.izohRang ?? r.matn2 }]}>
      <MatnQismlari m={izoh} urguRang={r.pulUrguMatn} />
    </Text>
  );
  const summasi = (!!summa || !!ost) && (
    <View style={uslub.summa}>
      {!!summa && (
        <Text
          numberOfLines={1}
          style={[
            pulV2Shrift.hujjatSumma,
            summa.length > UZUN_SUMMA && uslub.uzunSumma,
            { color: r[summaRangi[summaTur]] },
            summaTur === "bekor" && uslub.bekor,
          ]}
        >
          {summa}
        </Text>
      )}
      {!!ost && <Text style={[pulV2Shrift.kichik, { color: r.matn2 }]}>{ost}</Text>}
    </View>
  );
  return (
    <>
      {!q.birinchi && <Ajratgich chap={doira + gap} />}
      <PulElement
        a11y={q.a11y ?? yorliqYasa(", ", nom, pulMatnTekis(izoh), summa, ost)}
        qiymat={q.qiymat}
        onPress={q.onPress}
        style={uslub.qator}
      >
        {q.chap ??
          (ikonka && <TonDoira ikonka={ikonka} ton={ton} olcham={doira} ikonkaOlchami={ikonkaOlchami} />)}
        <View style={uslub.matnlar}>
          {nomi}
          {yonmaYon ? (
            izohi
          ) : (
            <View style={uslub.ostki}>
              <View style={[uslub.matnlar, { minWidth }]}>{izohi}</View>
              {summasi}
            </View>
          )}
        </View>
        {yonmaYon && summasi}
        {chevron && <Chevron />}
      </PulElement>
    </>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: pulV2O.hujjat.gap,
    minHeight: pulV2O.hujjat.minH,
    paddingVertical: 10,
  },
  matnlar: { flex: 1, minWidth: 0 },
  // A sum that leaves the note no room for a word goes below it
  ostki: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    columnGap: pulV2O.hujjat.gap,
  },
  summa: { flexShrink: 0, alignItems: "flex-end", marginLeft: "auto" },
  uzunSumma: { fontSize: 13 },
  bekor: { textDecorationLine: "line-through" },
});
