import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ENG_KICHIK_BOSISH, kundalik, mobil, oraliq } from "@/ui/theme/tokenlar";
import type { SahifaAylanishi } from "./aylanish";
import { Brend } from "./Brend";
import { KattaPanel } from "./KattaPanel";
import { KunChipi } from "./KunChipi";
import { OrqaKapsula } from "./OrqaKapsula";
import { Qongiroq } from "./Qongiroq";
import type { SahifaProps } from "./turlar";

type Props = Omit<SahifaProps, "children"> & {
  header: NonNullable<SahifaProps["header"]>;
  /** The page concerns a period. */
  chipli: boolean;
  aylanish: SahifaAylanishi;
};

/** What stands above the page's body. */
export function SahifaBoshi(sahifa: Props) {
  const { header, ichki, kattaSarlavha, brendsiz, kundalikMaket, chipli } = sahifa;
  if (kattaSarlavha) return <KattaPanel {...sahifa} />;
  if (brendsiz && ichki) return <View style={{ height: oraliq.sm }} />;
  return (
    <View style={{ paddingHorizontal: kundalikMaket ? kundalik.yon : oraliq.lg, paddingTop: oraliq.xs }}>
      {ichki ? (
        <IchkiBrendSarlavha
          chap={<OrqaKapsula {...sahifa} />}
          ong={header === "markaz" && chipli && <KunChipi />}
        />
      ) : (
        <IldizSarlavha {...sahifa} />
      )}
    </View>
  );
}

function IldizSarlavha({ header, chipli }: Props) {
  return (
    <View style={uslub.qator}>
      {header === "logo" && <View style={uslub.chet} />}
      <View style={[uslub.logo, header !== "xojalik" && uslub.markazda]}>
        <Brend oflaynBelgi />
      </View>
      {header === "markaz" ? (
        <View style={uslub.chet}>{chipli && <KunChipi />}</View>
      ) : (
        <View style={header === "logo" && uslub.chet}>
          <Qongiroq />
        </View>
      )}
    </View>
  );
}

interface IchkiProps {
  /** There is no room for the logo's row above. */
  keng?: boolean;
  chap?: ReactNode;
  ong?: ReactNode;
}

export function IchkiBrendSarlavha({ keng = false, chap, ong }: IchkiProps) {
  return (
    <View style={uslub.ichki}>
      {!keng && (
        <View style={uslub.ichkiLogo}>
          <Brend oflaynBelgi />
        </View>
      )}
      <View style={uslub.ichkiQator}>
        <View style={uslub.chap}>{chap}</View>
        <View style={uslub.ong}>{ong}</View>
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { minHeight: mobil.header, flexDirection: "row", alignItems: "center", gap: oraliq.xs },
  chet: { minWidth: ENG_KICHIK_BOSISH, alignItems: "flex-end" },
  logo: { flex: 1, alignItems: "flex-start" },
  markazda: { alignItems: "center" },
  ichki: { gap: oraliq.xs },
  ichkiLogo: { minHeight: mobil.header, flexDirection: "row", alignItems: "center" },
  ichkiQator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: oraliq.sm,
  },
  // In a row a long name gives way to the chip; in a column a browser lets it run over
  chap: { flexShrink: 1, flexDirection: "row" },
  ong: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
});
