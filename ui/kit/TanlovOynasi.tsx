/*
 * Shows a sheet with options and reports the id of the tapped one; closing the sheet is left to
 * the caller. The outer component keeps the search text and passes it to the content, which
 * filters the options and gives them to the list. The list decides whether rows have a fixed
 * height and tells each row through `balandlik`, and the row then limits its text to fit.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import { OynaRoyxati } from "./OynaRoyxati";
import type { TanlovOynasiProps, TanlovVarianti } from "./oynaTurlari";
import { Varaq } from "./Varaq";
import { variantQidir } from "./variantQidir";

/**
 * With 6 options there is no search field; with 7 there is.
 */
const QIDIRUVSIZ = 6;

/** Chooses one option. */
export function TanlovOynasi(props: TanlovOynasiProps) {
  // Kept here: the window's content is gone while it is hidden, and the search should still stand when it returns.
  const [sorov, setSorov] = useState("");
  return (
    <Varaq korinadi={props.korinadi} onYop={props.onYop} sarlavha={props.sarlavha}>
      <Ichi {...props} sorov={sorov} setSorov={setSorov} />
    </Varaq>
  );
}

function Ichi({
  variantlar,
  tanlangan,
  onTanla,
  amal,
  sorov,
  setSorov,
}: TanlovOynasiProps & { sorov: string; setSorov: (sorov: string) => void }) {
  const { r, u } = useTema();
  // Counts all options, not the matches, so the field doesn't vanish while someone types. If the
  // options drop to 6 or fewer, a search text kept from before is ignored and all are shown.
  const qidiruvli = variantlar.length > QIDIRUVSIZ;
  // `joy` is the full count, so the list keeps its height as the matches shrink: with 8 options
  // and 2 matches there is still room for 8 rows, up to the list's maximum. The empty text differs
  // for no options at all and for no match.
  return (
    <>
      {qidiruvli && (
        <TextInput
          accessibilityLabel="Qidiruv"
          placeholder="Qidiruv"
          autoCorrect={false}
          value={sorov}
          onChangeText={setSorov}
          style={[u.matn, uslub.qidiruv, { borderColor: r.chiziq, backgroundColor: r.karta }]}
        />
      )}
      <OynaRoyxati
        qatorlar={qidiruvli ? variantQidir(variantlar, sorov) : variantlar}
        ichki={2 * oraliq.sm}
        joy={qidiruvli ? variantlar.length : undefined}
        bosh={variantlar.length === 0 ? "Ro'yxat bo'sh" : "Topilmadi — qidiruvni o'zgartiring"}
        chiz={(variant, _, balandlik) => (
          <Variant
            variant={variant}
            tanlangan={variant.id === tanlangan}
            balandlik={balandlik}
            onPress={() => onTanla(variant.id)}
          />
        )}
        oxiri={amal && <Amal {...amal} />}
      />
    </>
  );
}

interface VariantProps {
  variant: TanlovVarianti;
  tanlangan: boolean;
  /**
   * Undefined in a short list, where the row grows with its text.
   */
  balandlik: number | undefined;
  onPress: () => void;
}

function Variant({ variant, tanlangan, balandlik, onPress }: VariantProps) {
  // For the left picture `chap` wins over `belgi`, and `belgi` over `ikonka`. It is hidden from
  // screen readers, as the label already carries title and note.
  const { r, u } = useTema();
  const { matn, izoh, chap, belgi, ikonka } = variant;
  // A row of fixed height has room for two lines: title and note get one each, or a title without
  // a note gets both. In a short list this is null, which spreads to no props and leaves the text
  // unlimited.
  const qisqa = balandlik === undefined ? null : izoh ? BITTA_QATOR : { numberOfLines: 2 };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={izoh ? `${matn}, ${izoh}` : matn}
      aria-selected={tanlangan}
      onPress={onPress}
      style={({ pressed }) => [
        u.qatorElementi,
        u.ajratgich,
        balandlik !== undefined && { height: balandlik },
        pressed && u.bosilgan,
      ]}
    >
      {(chap || belgi || ikonka) && (
        <View aria-hidden style={uslub.chap}>
          {chap ??
            (belgi ? (
              <BelgiChiz belgi={belgi} olcham={belgiOlchami.orta} />
            ) : (
              <Glif nom={ikonka!} olcham={belgiOlchami.orta} rang={r.matn2} />
            ))}
        </View>
      )}
      <View style={uslub.matnlar}>
        <Text {...qisqa} style={u.matnQalin}>
          {matn}
        </Text>
        {izoh ? (
          <Text numberOfLines={qisqa ? 1 : undefined} style={u.izoh}>
            {izoh}
          </Text>
        ) : null}
      </View>
      {tanlangan && <Glif nom="check" olcham={22} rang={r.urgu} />}
    </Pressable>
  );
}

/**
 * Passed as the list's footer, so it scrolls with the options and stays there when a search finds
 * nothing.
 */
function Amal({ matn, onPress }: NonNullable<TanlovOynasiProps["amal"]>) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      onPress={onPress}
      style={({ pressed }) => [u.qatorElementi, pressed && u.bosilgan]}
    >
      <Glif nom="plus-circle-outline" olcham={belgiOlchami.orta} rang={r.urgu} style={uslub.chap} />
      <Text style={[u.matnQalin, uslub.matnlar, { color: r.urguMatn }]}>{matn}</Text>
    </Pressable>
  );
}

/**
 * `matnlar` takes the free width, which pushes the check mark of the chosen row to the right edge.
 */
const uslub = StyleSheet.create({
  qidiruv: {
    minHeight: ENG_KICHIK_BOSISH,
    borderWidth: 1,
    borderRadius: radius.md,
    paddingHorizontal: oraliq.md,
    marginBottom: oraliq.sm,
  },
  chap: { marginRight: oraliq.md },
  matnlar: { flex: 1 },
});
