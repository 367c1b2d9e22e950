import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Karta } from "@/ui/kit/Karta";
import type { Belgi } from "@/ui/kit/turlar";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

export interface YozuvFakti {
  belgi?: Belgi;
  nom: string;
  qiymat: string;
  rang?: string;
  /** The record's own value. */
  katta?: boolean;
  /** It counts no more. */
  chizilgan?: boolean;
  /** Leads to whom or what the line names. */
  onPress?: () => void;
}

/** What is known of one saved record, line by line. */
export function YozuvFaktlari({ faktlar }: { faktlar: readonly YozuvFakti[] }) {
  const { r, u } = useTema();
  return (
    <Karta>
      {faktlar.map(({ belgi, nom, qiymat, rang = r.matn, katta = false, chizilgan = false, onPress }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two additives may share a name, and rows hold no state
        <Fragment key={i}>
          {i > 0 && <View style={u.ajratgich} />}
          <YaxlitQator
            yorliq={`${nom}: ${qiymat}`}
            onPress={onPress}
            style={[uslub.qator, onPress && uslub.bosiladi]}
          >
            <View style={uslub.belgi}>{belgi && <BelgiChiz belgi={belgi} olcham={18} />}</View>
            <Text style={[u.izoh, uslub.nom]}>{nom}</Text>
            <Text
              style={[
                u.matnQalin,
                uslub.qiymat,
                { color: rang },
                katta && uslub.katta,
                chizilgan && uslub.chizilgan,
              ]}
            >
              {qiymat}
            </Text>
          </YaxlitQator>
        </Fragment>
      ))}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  // A value that leaves its name too little room goes below it
  qator: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.sm,
    paddingVertical: oraliq.sm + 2,
  },
  belgi: { width: 18 },
  nom: { flexGrow: 1, flexShrink: 1 },
  qiymat: { marginLeft: "auto", textAlign: "right", flexShrink: 1 },
  katta: { fontSize: 18 },
  chizilgan: { textDecorationLine: "line-through" },
  bosiladi: { minHeight: ENG_KICHIK_BOSISH },
});
