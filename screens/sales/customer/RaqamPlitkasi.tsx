import { useRef } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { SonKiritish } from "@/ui/forms/SonKiritish";
import { Glif } from "@/ui/kit/Glif";
import { summagaFokus } from "@/ui/money/formaHisobi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import type { Kiritish } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

export interface PlitkaKiritishi {
  qiymat: string;
  onChange: (xom: string) => void;
  /** The present value. */
  placeholder: string;
  /** Spoken. */
  yorliq: string;
}

interface Props {
  yorliq: string;
  /** Null where nobody knows it. */
  qiymat: string | null;
  birlik?: string;
  /** After the unit, in amber. */
  qoshimcha?: string | null;
  rang?: string;
  /** On the card's own colour, with a line around it. */
  chegarali?: boolean;
  onQalam?: () => void;
  /** In place of the value. */
  kiritish?: PlitkaKiritishi | null;
}

/** One figure of a document, which a pencil may open for a new one. */
export function RaqamPlitkasi(props: Props) {
  const { yorliq, qiymat, birlik, qoshimcha, rang, chegarali = false, onQalam, kiritish } = props;
  const { r, u } = useTema();
  const maydon = useRef<Kiritish>(null);
  const fon = kiritish ? r.urguYumshoq : chegarali ? r.karta : r.pulYuza2;
  const nomalum = qiymat == null;
  const ichi = (
    <>
      <View style={uslub.matnlar}>
        <Text {...BITTA_QATOR} numberOfLines={2} style={u.izoh}>
          {yorliq}
        </Text>
        <View style={uslub.qiymatQatori}>
          {kiritish ? (
            <SonKiritish
              maydon={maydon}
              yorliq={kiritish.yorliq}
              qiymat={kiritish.qiymat}
              onChange={kiritish.onChange}
              placeholder={kiritish.placeholder}
              kasrli
              avtoFokus
              style={[uslub.qiymat, uslub.kiritish, { color: r.matn }]}
            />
          ) : (
            <Text
              {...BITTA_QATOR}
              minimumFontScale={0.55}
              style={[
                nomalum ? uslub.nomalum : uslub.qiymat,
                { color: nomalum ? r.matn2 : (rang ?? r.matn) },
              ]}
            >
              {qiymat ?? "aniqlanmadi"}
              {birlik && !nomalum && qiymat !== "—" ? <Text style={uslub.birlik}>{` ${birlik}`}</Text> : null}
            </Text>
          )}
          {qoshimcha ? <Text style={[uslub.birlik, { color: r.pulAmber }]}>{qoshimcha}</Text> : null}
        </View>
      </View>
      {(onQalam || kiritish) && (
        <Pressable
          accessibilityRole="button"
          aria-label={`${yorliq}, o'zgartirish`}
          disabled={!onQalam}
          hitSlop={oraliq.sm}
          onPress={onQalam}
          style={({ pressed }) => [
            uslub.qalam,
            { backgroundColor: kiritish ? r.urgu : r.urguYumshoq },
            pressed && u.bosilgan,
          ]}
        >
          <Glif nom="pencil-outline" olcham={18} rang={kiritish ? r.karta : r.urguMatn} />
        </Pressable>
      )}
    </>
  );
  const uslublar = [
    uslub.plitka,
    { backgroundColor: fon, borderColor: kiritish ? r.urgu : chegarali ? r.chiziq : fon },
  ];
  if (!kiritish) return <View style={uslublar}>{ichi}</View>;
  return (
    // The keyboard may have been closed with the field still in focus
    <Pressable accessible={false} tabIndex={-1} onPress={() => summagaFokus(maydon.current)} style={uslublar}>
      {ichi}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  plitka: {
    flex: 1,
    minWidth: 0,
    minHeight: 64,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  matnlar: { flex: 1, minWidth: 0 },
  qiymatQatori: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: oraliq.xs },
  qiymat: { flexShrink: 1, fontSize: 18, fontWeight: "700", fontVariant: ["tabular-nums"] },
  kiritish: { flex: 1, minWidth: 0, padding: 0 },
  nomalum: { fontSize: 15 },
  birlik: { fontSize: 14, fontWeight: "500" },
  qalam: { width: 32, height: 32, borderRadius: 16, alignItems: "center", justifyContent: "center" },
});
