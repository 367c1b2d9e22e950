import { StyleSheet, View } from "react-native";
import { useTema } from "@/ui/theme/tema";
import { Glif } from "./Glif";

interface Props {
  on: boolean;
  nofaol: boolean;
  /** Gone for good: a full grey disc in place of the empty ring. */
  yopilgan?: boolean;
}

/** The check circle of a row; the row itself speaks its state. */
export function TanlovDoira({ on, nofaol, yopilgan = false }: Props) {
  const { r } = useTema();
  const fon = on ? (nofaol ? r.ustun : r.urgu) : yopilgan ? r.oraliqFon : null;
  return (
    <View style={[uslub.doira, fon ? { backgroundColor: fon } : { borderWidth: 1.5, borderColor: r.ustun }]}>
      {on && <Glif nom="check" olcham={18} rang={nofaol ? r.matnOrta : r.karta} />}
    </View>
  );
}

export const TANLOV_DOIRA = 26;

const uslub = StyleSheet.create({
  doira: {
    width: TANLOV_DOIRA,
    height: TANLOV_DOIRA,
    borderRadius: TANLOV_DOIRA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
});
