/*
 * Edits a draft of the choice inside a sheet and reports it only through the button. The draft
 * starts as null, which means that the caller's tanlangan still applies; the first tap replaces it
 * with a list of ids held here. Sending and closing both put it back to null, so the next opening
 * starts from the caller's value again. The rows are drawn by OynaRoyxati, which passes each one
 * an optional fixed height.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { AsosiyTugma } from "./AsosiyTugma";
import { Glif } from "./Glif";
import { OynaRoyxati } from "./OynaRoyxati";
import { guruhQatorJoyi } from "./olchamlar";
import type { KopTanlovOynasiProps } from "./oynaTurlari";
import { Varaq } from "./Varaq";

const BELGI = 30;

/** Chooses several options; nothing counts before the button is pressed. */
export function KopTanlovOynasi(props: KopTanlovOynasiProps) {
  // The button opens once kamida options are chosen; passing 0 allows an empty choice to be sent.
  const { korinadi, sarlavha, ostki, variantlar, onTanla, onYop, pastIzoh, kamida = 1 } = props;
  const { r, u } = useTema();
  // Null until the user changes something.
  const [ish, setIsh] = useState<string[] | null>(null);
  // An empty draft is not null, so after clearing everything the set stays empty and doesn't fall
  // back to the caller's choice.
  const tanlangan = new Set(ish ?? props.tanlangan);
  // An id that is no longer among the options can't be seen or sent, so it doesn't count either.
  const idlar = variantlar.map((v) => v.id).filter((id) => tanlangan.has(id));
  // Without the length check an empty list would count as fully chosen, since 0 equals 0.
  const hammasi = variantlar.length > 0 && idlar.length === variantlar.length;

  return (
    <Varaq
      katta
      korinadi={korinadi}
      onYop={() => {
        // Closing throws the unsent changes away before the caller hears of it.
        setIsh(null);
        onYop();
      }}
      sarlavha={sarlavha}
      ostki={ostki}
      cta={
        <AsosiyTugma
          matn={`Tanlash · ${idlar.length} ta`}
          ochiq={idlar.length >= kamida}
          onPress={() => {
            // The caller gets the ids first, then the draft is dropped. From then on the ticks
            // follow tanlangan, so the caller has to store the new choice there for it to show.
            // Hiding the sheet is also left to the caller, as onYop isn't called here.
            onTanla(idlar);
            setIsh(null);
          }}
        />
      }
    >
      {variantlar.length > 1 && (
        <Pressable
          accessibilityRole="button"
          onPress={() => setIsh(hammasi ? [] : variantlar.map((v) => v.id))}
          style={({ pressed }) => [uslub.barchasi, pressed && u.bosilgan]}
        >
          <Text style={[uslub.barchasiMatni, { color: r.urguMatn }]}>
            {hammasi ? "Barchasini olib tashlash" : "Barchasini tanlash"}
          </Text>
        </Pressable>
      )}
      <OynaRoyxati
        qatorlar={variantlar}
        ichki={2 * oraliq.md}
        bosh="Ro'yxat bo'sh"
        boshUslubi={uslub.bosh}
        style={[uslub.karta, { backgroundColor: r.karta }]}
        chiz={(variant, i, balandlik) => (
          <Variant
            variant={variant}
            birinchi={i === 0}
            belgilangan={tanlangan.has(variant.id)}
            balandlik={balandlik}
            onPress={() =>
              setIsh(
                tanlangan.has(variant.id) ? idlar.filter((id) => id !== variant.id) : [...idlar, variant.id],
              )
            }
          />
        )}
      />
      {pastIzoh ? (
        <View style={uslub.pastIzoh}>
          <Glif nom="lock" olcham={18} rang={r.matn2} />
          <Text style={[u.izoh, uslub.matnlar]}>{pastIzoh}</Text>
        </View>
      ) : null}
    </Varaq>
  );
}

/**
 * An undefined balandlik lets the row take its natural height; a number fixes it.
 */
interface VariantProps {
  variant: KopTanlovOynasiProps["variantlar"][number];
  birinchi: boolean;
  belgilangan: boolean;
  balandlik: number | undefined;
  onPress: () => void;
}

/**
 * One option as a checkbox row. It keeps no state: the tick comes from belgilangan, and the parent
 * works out the next draft on a press. If both marks are given, belgi is drawn and ikonka is
 * ignored.
 */
function Variant({ variant, birinchi, belgilangan, balandlik, onPress }: VariantProps) {
  const { r, u } = useTema();
  const { matn, izoh, belgi, ikonka } = variant;
  // A row of fixed height has room for two lines of text: one each for the name and the note, or
  // both for a name without a note. At natural height there is no limit, so nothing is cut.
  const satr = balandlik === undefined ? undefined : izoh ? 1 : 2;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={matn}
      aria-checked={belgilangan}
      onPress={onPress}
      style={({ pressed }) => [
        guruhQatorJoyi,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
        balandlik !== undefined && { height: balandlik },
        pressed && u.bosilgan,
      ]}
    >
      {belgi ? (
        <BelgiChiz belgi={belgi} olcham={BELGI} />
      ) : (
        ikonka && <Glif nom={ikonka} olcham={BELGI} rang={r.matn} />
      )}
      <View style={uslub.matnlar}>
        <Text numberOfLines={satr} style={[uslub.nom, { color: r.matn }]}>
          {matn}
        </Text>
        {izoh ? (
          <Text numberOfLines={satr} style={u.izoh}>
            {izoh}
          </Text>
        ) : null}
      </View>
      <View
        style={[
          uslub.katak,
          belgilangan ? { backgroundColor: r.urgu } : { borderWidth: 1.5, borderColor: r.ustun },
        ]}
      >
        {belgilangan && <Glif nom="check" olcham={20} rang={r.karta} />}
      </View>
    </Pressable>
  );
}

/**
 * The tick box is 26 wide whether filled or outlined, so ticking a row doesn't shift its texts.
 */
const uslub = StyleSheet.create({
  barchasi: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center", alignSelf: "flex-end" },
  barchasiMatni: { fontSize: 15 },
  karta: { borderRadius: radius.lg },
  bosh: { padding: oraliq.lg },
  nom: { fontSize: 17, fontWeight: "600" },
  matnlar: { flex: 1 },
  katak: { width: 26, height: 26, borderRadius: 6, alignItems: "center", justifyContent: "center" },
  pastIzoh: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, marginTop: oraliq.md },
});
