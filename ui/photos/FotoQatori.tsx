import { StyleSheet, View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { oraliq } from "@/ui/theme/tokenlar";
import { DevorRasm } from "./DevorRasm";

interface Props {
  fotolar: readonly { id: string }[];
  /** The path of one photo on the server. */
  yoli: (fotoId: string) => string;
  /** What each is called after its number: "1-foto". */
  nom: "foto" | "rasm";
}

/** The photos of a record side by side; a lone one takes half the row. */
export function FotoQatori({ fotolar, yoli, nom }: Props) {
  const { rasmManbasi } = useSessiya();
  return (
    <View style={uslub.qator}>
      {fotolar.map(({ id }, i) => (
        <DevorRasm key={id} manba={rasmManbasi(yoli(id))} nom={`${i + 1}-${nom}`} />
      ))}
      {fotolar.length === 1 && <View style={uslub.yarmi} />}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.sm },
  yarmi: { flex: 1 },
});
