import { StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** Says under a page's title what the page is about: batch, house, age. */
export function Pastsarlavha({ matn }: { matn: string }) {
  const { u } = useTema();
  return <Text style={[u.izoh, uslub.matn]}>{matn}</Text>;
}

const uslub = StyleSheet.create({ matn: { marginTop: -oraliq.sm } });
