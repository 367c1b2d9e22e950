import { StyleSheet, View } from "react-native";
import { RasmAmallari } from "@/ui/photos/RasmAmallari";
import type { ProfilRasmAmali } from "@/ui/photos/useRasm";
import { DoiraTana, type DoiraXojaligi } from "./DoiraTana";
import { useDoiraTema } from "./doiraTemasi";

interface Props {
  x: DoiraXojaligi;
  /** Size of the initials. */
  shrift?: number;
  uri?: string | null;
}

/** The large circle at the top of a form. */
export const KattaDoira = ({ x, shrift = 28, uri }: Props) => (
  <View style={uslub.markaz}>
    <DoiraTana x={x} tanlangan olcham={92} qalinlik={4} shrift={shrift} uri={uri} />
  </View>
);

interface RasmProps extends Pick<ProfilRasmAmali, "band" | "nofaol" | "xato" | "ol"> {
  olib: () => unknown;
  bor: boolean;
  nom: string;
}

/** The buttons of its photo, in the colours of the sheet. */
export function DoiraRasmi({ ol, olib, ...rasm }: RasmProps) {
  const d = useDoiraTema();
  return (
    <RasmAmallari
      {...rasm}
      ranglar={{ fon: d.tugmaKul, matn: d.matn, xavfli: d.xavfli }}
      onOl={(manba) => void ol(manba)}
      onOlib={olib}
    />
  );
}

const uslub = StyleSheet.create({ markaz: { alignItems: "center" } });
