import { type ReactNode, useState } from "react";
import { StyleSheet, type TextProps, type TextStyle, View } from "react-native";
import { pulBirlikAjrat } from "@/domain/trade/summa";
import { useSozJoyi } from "@/ui/theme/sozJoyi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import {
  Ajratgich,
  Chevron,
  MatnQismlari,
  PulElement,
  PulIkonkaChiz,
  pulMatnTekis,
  yorliqYasa,
} from "./oila";
import { PulSanoqBelgi } from "./PulSanoqBelgi";
import { pulV2O, pulV2Shrift, tizim } from "./tokenlar";
import type { PulIkonkaTuri, PulQismliMatn } from "./turlar";
import { useYonmaYon } from "./yonmaYon";

/**
 * Three layouts, chosen by what is given:
 * - `kopQatorli`: the whole value under its label.
 * - `izoh` and `qiymat`: label and value on one line, the note under both.
 * - Else, and always with `qiymatIzoh`, `yorliqKul` or `qiymatChapda`: two columns, the label with its note and the
 *   value with its own.
 */
export interface PulQatorFormaProps {
  ikonka?: PulIkonkaTuri;
  ikonkaRang?: string;
  /** In place of the icon. */
  chap?: ReactNode;
  yorliq: string;
  izoh?: PulQismliMatn | null;
  izohRang?: string;
  qiymat?: string | null;
  /** The line under the value. */
  qiymatIzoh?: string | null;
  qiymatRang?: string;
  yorliqKul?: boolean;
  yorliqQalin?: boolean;
  qiymatQalin?: boolean;
  qiymatKul?: boolean;
  /** Draws the value's currency word smaller than its number. */
  birlikKul?: boolean;
  /** A count badge. */
  belgi?: number;
  ong?: ReactNode;
  onPress?: () => void;
  /** Without it, rows that can be pressed have one. */
  chevron?: boolean;
  /** The first row of a card draws no line above itself. */
  birinchi?: boolean;
  ochiq?: boolean;
  /** The value begins beside a narrow label. */
  qiymatChapda?: boolean;
  /** The whole value under its label, on as many lines as it takes. */
  kopQatorli?: boolean;
  /** Keeps to two lines of text, for a list whose rows are equally high. */
  ikkiSatr?: boolean;
  /** Keeps a chevron's room free, so that values stay in line with those of pressable rows. */
  chevronJoy?: boolean;
  a11y?: string;
}

const CHAP_ENI = 40;

/** The general row of a money card. */
export function PulQatorForma(q: PulQatorFormaProps) {
  const { r } = useTema();
  const [chapEni, setChapEni] = useState(CHAP_ENI);
  const { gap, ikonka, ikonkaUstun, chevron: chevronEni } = pulV2O.qator;
  const chevron = q.chevron ?? !!q.onPress;
  const kopQatorli = !!q.kopQatorli;
  const izohOstida =
    !!q.izoh && !!q.qiymat && !q.qiymatIzoh && !q.yorliqKul && !q.qiymatChapda && !kopQatorli;
  const Matnlar = kopQatorli ? KopQatorli : izohOstida ? IzohOstida : BirQatorli;

  return (
    <>
      {!q.birinchi && <Ajratgich chap={q.chap ? chapEni + gap : q.ikonka ? ikonkaUstun + gap : 0} />}
      <PulElement
        a11y={q.a11y ?? yorliqYasa(": ", q.yorliq, q.qiymat)}
        onPress={q.onPress}
        ochiq={q.ochiq}
        style={[uslub.qator, kopQatorli && uslub.tepadan]}
      >
        {q.chap ? (
          <View onLayout={(h) => setChapEni(h.nativeEvent.layout.width)}>{q.chap}</View>
        ) : (
          q.ikonka && (
            <View style={uslub.ikonka}>
              <PulIkonkaChiz ikonka={q.ikonka} olcham={ikonka} rang={q.ikonkaRang ?? r.pulMatn} />
            </View>
          )
        )}
        <Matnlar {...q} />
        {!!q.belgi && (
          <View style={kopQatorli && uslub.ortada}>
            <PulSanoqBelgi soni={q.belgi} />
          </View>
        )}
        {q.ong}
        {chevron ? (
          <View style={kopQatorli && uslub.ortada}>
            <Chevron />
          </View>
        ) : (
          q.chevronJoy && !kopQatorli && <View style={{ width: chevronEni }} />
        )}
      </PulElement>
    </>
  );
}

function KopQatorli(q: PulQatorFormaProps) {
  const { r } = useTema();
  return (
    <View style={uslub.toliq}>
      <Yorliq {...q} />
      {!!q.qiymat && (
        <Text
          style={[pulV2Shrift.qiymat, q.qiymatQalin && tizim("700"), { color: q.qiymatRang ?? r.pulMatn }]}
        >
          {q.qiymat}
        </Text>
      )}
    </View>
  );
}

/** An amount without its unit. */
const YALANG_SUMMA = /^[+\u2212]?\d[\d\s]*(?:,\d+)?$/;

/**
 * Label and value share the first line, the note has the second to itself. A long name changes places with it: names
 * must stay whole.
 */
function IzohOstida(q: PulQatorFormaProps) {
  const minWidth = useSozJoyi(pulMatnTekis(q.izoh), pulV2Shrift.izoh.fontSize);
  if (!useYonmaYon(q.yorliq, q.qiymat))
    return (
      <View style={uslub.toliq}>
        <Yorliq {...q} />
        <View style={[uslub.juft, uslub.ochilgan]}>
          <View style={[uslub.toliq, { minWidth }]}>
            <Izoh {...q} />
          </View>
          <Qiymat {...q} style={uslub.qisilmas} />
        </View>
      </View>
    );
  return (
    <View style={uslub.toliq}>
      <View style={uslub.juft}>
        <View style={uslub.toliq}>
          <Yorliq {...q} />
        </View>
        <Qiymat {...q} style={uslub.qisilmas} />
      </View>
      <Izoh {...q} />
    </View>
  );
}

function BirQatorli(q: PulQatorFormaProps) {
  const { r } = useTema();
  const { qiymat, qiymatIzoh, qiymatChapda } = q;
  // A name wraps; an amount shrinks, and the label gives way first. A single word can only shrink
  const pulmi = !!qiymat && (YALANG_SUMMA.test(qiymat) || pulBirlikAjrat(qiymat).birlik != null);
  return (
    <>
      <View style={qiymatChapda ? uslub.yorliqUstuni : pulmi ? uslub.pulYorligi : uslub.yorliq}>
        <Yorliq {...q} />
        <Izoh {...q} />
      </View>
      {(!!qiymat || !!qiymatIzoh) && (
        <View
          style={[
            qiymatChapda ? uslub.toliq : uslub.qisiladi,
            !!q.izoh && !qiymatIzoh && !q.yorliqKul && uslub.tepada,
          ]}
        >
          <Qiymat {...q} satrlar={pulmi || !qiymat?.includes(" ") ? BITTA_QATOR : { numberOfLines: 3 }} />
          {!!qiymatIzoh && (
            <Text
              numberOfLines={1}
              style={[pulV2Shrift.izoh, !qiymatChapda && uslub.ongga, { color: r.matn2 }]}
            >
              {qiymatIzoh}
            </Text>
          )}
        </View>
      )}
    </>
  );
}

function Yorliq({ yorliq, yorliqKul, yorliqQalin, ikkiSatr, izoh }: PulQatorFormaProps) {
  const { r } = useTema();
  const shrift = yorliqKul ? pulV2Shrift.yorliq : yorliqQalin ? pulV2Shrift.qatorQalin : pulV2Shrift.qator;
  return (
    <Text
      {...(!ikkiSatr ? { numberOfLines: 3 } : izoh ? BITTA_QATOR : { numberOfLines: 2 })}
      style={[shrift, { color: yorliqKul ? r.matn2 : r.pulMatn }]}
    >
      {yorliq}
    </Text>
  );
}

function Izoh({ izoh, izohRang, ikkiSatr }: PulQatorFormaProps) {
  const { r } = useTema();
  if (!izoh) return null;
  return (
    <Text numberOfLines={ikkiSatr ? 1 : 2} style={[pulV2Shrift.izoh, { color: izohRang ?? r.matn2 }]}>
      <MatnQismlari m={izoh} urguRang={r.pulUrguMatn} />
    </Text>
  );
}

type QiymatProps = PulQatorFormaProps & { style?: TextStyle; satrlar?: TextProps };

function Qiymat({ style, satrlar = { numberOfLines: 1 }, ...q }: QiymatProps) {
  const { r } = useTema();
  if (!q.qiymat) return null;
  const { son, birlik } = (q.birlikKul ?? true) ? pulBirlikAjrat(q.qiymat) : { son: q.qiymat, birlik: null };
  const shrift = q.qiymatKul ? pulV2Shrift.qator : q.yorliqKul ? pulV2Shrift.qiymat : pulV2Shrift.hujjatSumma;
  return (
    <Text
      {...satrlar}
      style={[
        shrift,
        q.qiymatQalin && tizim(q.yorliqKul ? "700" : "600"),
        { color: q.qiymatRang ?? (q.qiymatKul ? r.matn2 : r.pulMatn) },
        !q.qiymatChapda && uslub.ongga,
        style,
      ]}
    >
      {son}
      {birlik != null && <Text style={[tizim(), { color: r.matn2 }]}>{birlik}</Text>}
    </Text>
  );
}

const uslub = StyleSheet.create({
  qator: {
    // Only where a list gives all its rows one height
    flexGrow: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: pulV2O.qator.gap,
    minHeight: pulV2O.qator.minH,
    paddingVertical: 8,
  },
  tepadan: { alignItems: "flex-start" },
  tepada: { alignSelf: "flex-start" },
  ortada: { alignSelf: "center" },
  ikonka: { width: pulV2O.qator.ikonkaUstun, alignItems: "center" },
  toliq: { flex: 1, minWidth: 0 },
  juft: { flexDirection: "row", alignItems: "baseline", gap: pulV2O.qator.gap },
  // An amount that leaves the note no room for a word goes below it
  ochilgan: { flexWrap: "wrap", rowGap: 0 },
  yorliq: { flexGrow: 1, flexShrink: 1, minWidth: 64 },
  pulYorligi: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 64 },
  yorliqUstuni: { width: pulV2O.qator.qiymatUstun },
  qisilmas: { flexShrink: 0, maxWidth: "100%", marginLeft: "auto" },
  // Long before the label does
  qisiladi: { flexShrink: 10_000, minWidth: 64 },
  ongga: { textAlign: "right" },
});
