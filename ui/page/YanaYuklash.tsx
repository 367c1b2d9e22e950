import { View } from "react-native";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import type { SahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { oraliq } from "@/ui/theme/tokenlar";

/** The end of a list that comes page by page: why the next page failed, and the button that asks for it. */
export function YanaYuklash({
  kursor,
  yana,
  band,
  xato,
  matn = "Yana yuklash",
}: Pick<SahifaliRoyxat<never, never>, "kursor" | "yana" | "band" | "xato"> & { matn?: string }) {
  if (kursor == null && !xato) return null;
  return (
    <View style={{ gap: oraliq.sm }}>
      {xato && <XabarQatori turi="xato" matn={xato} />}
      {kursor != null && (
        <MatnTugma markazda matn={band ? "Yuklanmoqda…" : matn} ochiq={!band} onPress={yana} />
      )}
    </View>
  );
}
