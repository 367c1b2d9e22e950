import { type ReactNode, useMemo } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { ShriftChegarasi } from "@/ui/theme/Text";
import { useMazmunTepasi } from "./mazmunTepasi";
import { qatorOynasi, qatorTepalari } from "./qatorOynasi";

/** Letters in rows of a fixed height grow with the system's font size up to here. */
const ENG_KATTA_SHRIFT = 1.3;

/** How much higher such rows are for the system's font size. */
export const useQatorShkalasi = () =>
  Math.min(ENG_KATTA_SHRIFT, Math.max(1, useWindowDimensions().fontScale));

interface Props {
  /** Heights are already scaled by `useQatorShkalasi`. */
  qatorlar: readonly { kalit: string; boy: number }[];
  chiz: (i: number) => ReactNode;
}

/**
 * Many rows in the middle of a page that scrolls as a whole: only those near the screen exist. A page that is one
 * list takes `UzunRoyxat`.
 */
export function OynaliQatorlar({ qatorlar, chiz }: Props) {
  const { height: ekran } = useWindowDimensions();
  const { ref, onLayout, tepa, siljish } = useMazmunTepasi();
  const tepalar = useMemo(() => qatorTepalari(qatorlar.map((q) => q.boy)), [qatorlar]);
  // Half a screen may pass before the next measure
  const y = tepa == null ? 0 : siljish - tepa;
  const { dan, gacha } = qatorOynasi(tepalar, y - ekran, y + 2 * ekran);
  return (
    <ShriftChegarasi value={ENG_KATTA_SHRIFT}>
      <View ref={ref} onLayout={onLayout} collapsable={false} style={{ height: tepalar.at(-1) }}>
        {qatorlar.slice(dan, gacha).map(({ kalit, boy }, k) => (
          <View key={kalit} style={[uslub.qator, { top: tepalar[dan + k], height: boy }]}>
            {chiz(dan + k)}
          </View>
        ))}
      </View>
    </ShriftChegarasi>
  );
}

const uslub = StyleSheet.create({ qator: { position: "absolute", left: 0, right: 0 } });
