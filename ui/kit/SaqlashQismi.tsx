import { View } from "react-native";
import { oraliq } from "@/ui/theme/tokenlar";
import { AsosiyTugma } from "./AsosiyTugma";
import type { AsosiyTugmaProps } from "./turlar";
import { XabarQatori } from "./XabarQatori";

/** The bottom of a form: why the last try failed, and the button. */
export function SaqlashQismi({ xato, ...tugma }: AsosiyTugmaProps & { xato: string | null }) {
  return (
    <View style={{ gap: oraliq.sm }}>
      {xato != null && <XabarQatori turi="xato" matn={xato} />}
      <AsosiyTugma {...tugma} />
    </View>
  );
}
