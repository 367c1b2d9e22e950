import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useQator } from "@/data/session/ruxsatlar";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/** The reports tell of documents and of sums: both rights are needed. */
export function useHisobotRuxsati(): boolean {
  const [jurnalli, summali] = [useQator("pul.korish:jurnal"), useQator("pul.korish:summalar")];
  return jurnalli && summali;
}

export function HisobotYopiq({ sarlavha }: { sarlavha: string }) {
  return <KeyingiBosqich sarlavha={sarlavha} bandlar={["Pul hisobotlarini koʻrish uchun ruxsat yoʻq"]} />;
}

/** Money that goes out. */
export const chiqimRangi = (ranglar: TemaRanglari): string => ranglar.pulChiqim;

/** Green for money that came in, the colour of outflows for money that went, plain for none and for unknown. */
export function ishoraRangi(r: TemaRanglari, tiyin: number | null | undefined): string {
  if (!tiyin) return r.pulMatn;
  return tiyin > 0 ? r.yaxshi : chiqimRangi(r);
}

/** The choices above a report. */
export function ChipQatori({ chap, ong }: { chap: ReactNode; ong?: ReactNode }) {
  return (
    <View style={uslub.qator}>
      <View style={uslub.qisiladi}>{chap}</View>
      {!!ong && <View style={uslub.qisiladi}>{ong}</View>}
    </View>
  );
}

/** A footnote under a report's list. */
export function KichikSatr({ children }: { children: ReactNode }) {
  const { r } = useTema();
  return <Text style={[pulV2Shrift.izoh, uslub.satr, { color: r.matn2 }]}>{children}</Text>;
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", justifyContent: "space-between", gap: 8 },
  qisiladi: { flexShrink: 1, minWidth: 0 },
  satr: { paddingHorizontal: 4 },
});
