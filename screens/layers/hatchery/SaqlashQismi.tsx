import { View } from "react-native";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import type { AsosiyTugmaProps } from "@/ui/kit/turlar";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { oraliq } from "@/ui/theme/tokenlar";

/** The bottom of a form: why the last try failed, and the button. */
export function SaqlashQismi({ xato, ...tugma }: AsosiyTugmaProps & { xato: string | null }) {
  return (
    <View style={{ gap: oraliq.sm }}>
      {xato !== null && <XabarQatori turi="xato" matn={xato} />}
      <AsosiyTugma {...tugma} />
    </View>
  );
}
