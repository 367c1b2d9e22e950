import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** A hint right under its field. */
export function Izohli({ izoh, children }: { izoh: string | null | false; children: ReactNode }) {
  const { u } = useTema();
  return (
    <View style={uslub.izohli}>
      {children}
      {izoh ? <Text style={u.izoh}>{izoh}</Text> : null}
    </View>
  );
}

const uslub = StyleSheet.create({ izohli: { gap: oraliq.xs } });
