/*
 * Shows the chart's legend together with an explanation of the norm that can be folded out under
 * it. The open state lives here: the "!" button flips it, and it is handed to UstunLegenda, which
 * places it behind the norm's name. JonliHudud stays mounted in both states and only its content
 * comes and goes, so the note appears inside a region that is already there.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { MeyorManbasi } from "@/data/analytics/javoblar";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { JonliHudud } from "@/ui/kit/JonliHudud";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { UstunLegenda } from "./UstunLegenda";

const o = maketOlcham.meyorSabab;

interface Props {
  bolim: AnalitikaBolimi;
  meyorBor: boolean;
  bugun?: boolean;
  manba: MeyorManbasi | null;
  /** Name of the line of real values. */
  chiziqNomi: string | null;
}

/** The legend; its "!" unfolds what the norm rests on. */
export function MeyorLegenda({ bolim, meyorBor, bugun, manba, chiziqNomi }: Props) {
  const { r } = useTema();
  const [ochiq, setOchiq] = useState(false);
  // The button and the note both hang on this, so a note left open goes away once the norm or its
  // source is missing. The open state itself is kept, and the note returns unfolded when both are
  // back.
  const izohli = meyorBor && manba != null;
  // Without a source this is false, which React renders as nothing, so it can be passed on as it
  // is.
  const tugma = izohli && (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Me'yor nimaga asoslangan"
      accessibilityState={{ expanded: ochiq }}
      hitSlop={o.hitSlop}
      onPress={() => setOchiq(!ochiq)}
      style={[uslub.tugma, { backgroundColor: ochiq ? r.ogoh : r.ogohYumshoq }]}
    >
      <Text style={[maketMatn("meyorTugma"), uslub.belgi, { color: ochiq ? r.karta : r.ogoh }]}>!</Text>
    </Pressable>
  );
  return (
    <View>
      <UstunLegenda bolim={bolim} meyorBor={meyorBor} qoshimcha={tugma} bugun={bugun} chiziq={chiziqNomi} />
      <JonliHudud>{izohli && ochiq && <Izoh manba={manba} />}</JonliHudud>
    </View>
  );
}

/**
 * The inner text `manba` takes the name of the object it comes from. Only the title is certain to
 * show; an empty or missing basis drops its dash too.
 */
function Izoh({ manba: { sarlavha, asos, manba } }: { manba: MeyorManbasi }) {
  const { r } = useTema();
  return (
    <View style={[uslub.izoh, { backgroundColor: r.ogohYumshoq }]}>
      <Text style={[maketMatn("izohMatn"), uslub.asos, { color: r.matn }]}>
        <Text style={uslub.qalin}>{sarlavha}</Text>
        {asos ? ` — ${asos}` : null}
      </Text>
      {manba ? <Text style={[maketMatn("izohManba"), uslub.manba, { color: r.matn2 }]}>{manba}</Text> : null}
    </View>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    width: o.tugma,
    height: o.tugma,
    borderRadius: o.tugma / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  belgi: { lineHeight: o.tugmaQator },
  izoh: {
    marginTop: o.izohTepa + o.izohH,
    paddingVertical: o.izohPadV,
    paddingHorizontal: o.izohPadH,
    borderRadius: o.izohRadius,
  },
  asos: { lineHeight: o.izohQator },
  qalin: { fontWeight: "700" },
  manba: { marginTop: o.manbaTepa, lineHeight: o.manbaQator },
});
