import { StyleSheet, View } from "react-native";
import { SegmentYoli } from "@/ui/forms/SegmentYoli";
import { usePulSegmentRangi } from "@/ui/money/boshqaruv";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { radius } from "@/ui/theme/tokenlar";

const MATNLAR = { yorug: "Yorug'", qorongi: "Qorong'i" } as const;
const VARIANTLAR = (["yorug", "qorongi"] as const).map((kalit) => ({
  kalit,
  nom: `Ko'rinish: ${MATNLAR[kalit]}`,
}));

/** Light or dark, for the whole app. */
export function KorinishTanlovi() {
  const { r, rejim, setRejim } = useTema();
  const { trek, pill } = usePulSegmentRangi();
  return (
    <View style={uslub.tanlov}>
      <SegmentYoli
        variantlar={VARIANTLAR}
        tanlangan={rejim}
        onTanla={setRejim}
        rol="radio"
        yol={{ fon: trek, radius: radius.md, ichki: 2 }}
        chiz={({ kalit }, { shu }) => (
          <View
            style={[
              uslub.segment,
              shu && { backgroundColor: pill },
              shu && rejim === "yorug" && { borderWidth: StyleSheet.hairlineWidth, borderColor: r.chiziq },
            ]}
          >
            <Text {...BITTA_QATOR} style={[maketMatn("segment"), { color: shu ? r.matn : r.matn2 }]}>
              {MATNLAR[kalit]}
            </Text>
          </View>
        )}
      />
    </View>
  );
}

const uslub = StyleSheet.create({
  tanlov: { width: 170 },
  segment: { flex: 1, alignItems: "center", justifyContent: "center", borderRadius: radius.sm },
});
