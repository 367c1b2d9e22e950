import { StyleSheet } from "react-native";
import { useYangilanish } from "@/data/update/turlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** The foot of a page: which version and bundle runs. */
export function IlovaIzi() {
  const { u } = useTema();
  const { iz } = useYangilanish();
  return iz ? <Text style={[u.izoh, uslub.iz]}>{iz}</Text> : null;
}

const uslub = StyleSheet.create({ iz: { marginTop: oraliq.md, textAlign: "center" } });
