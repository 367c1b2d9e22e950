import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { JonliHudud } from "@/ui/kit/JonliHudud";
import { Varaq } from "@/ui/kit/Varaq";
import { Tutqich } from "@/ui/page/Tutqich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { DAQIQALAR, SOATLAR, soatOtganmi, soatQatoriOtganmi, soatQismlari, soatYasa } from "./soat";
import { TanlovChip } from "./TanlovChip";

interface Props {
  korinadi: boolean;
  /** "HH:MM"; the sheet starts from it each time it opens. */
  qiymat: string;
  /** The last time that has passed, where past times can't be chosen. */
  chegara?: string | null;
  onTanla: (soat: string) => void;
  onYop: () => void;
}

/** Picks any time of the day, which takes effect on "Tanlash" only. */
export function SoatVaraq(props: Props) {
  return (
    <Varaq korinadi={props.korinadi} onYop={props.onYop}>
      <Ichi {...props} />
    </Varaq>
  );
}

const QATORDA = 6;
const QATORLAR = Array.from({ length: SOATLAR.length / QATORDA }, (_, i) =>
  SOATLAR.slice(i * QATORDA, (i + 1) * QATORDA),
);
const ERTALAB = { soat: 8, daqiqa: 0 };

/** Mounted anew at each showing. */
function Ichi({ qiymat, chegara = null, onTanla, onYop }: Props) {
  const { r } = useTema();
  const [{ soat, daqiqa }, setVaqt] = useState(() => soatQismlari(qiymat) ?? ERTALAB);
  const vaqt = soatYasa(soat, daqiqa);
  const daqiqalar = [...new Set([...DAQIQALAR, daqiqa])].sort((a, b) => a - b);
  return (
    <KlaviaturaScroll contentContainerStyle={uslub.varaq}>
      <Tutqich />
      <JonliHudud>
        <Text style={[uslub.vaqt, { color: r.matn }]}>{vaqt}</Text>
      </JonliHudud>
      <View style={uslub.soatlar}>
        {QATORLAR.map((qator) => (
          <View key={qator[0]} style={uslub.qator}>
            {qator.map((s) => (
              <Soat
                key={s}
                soat={s}
                tanlangan={s === soat}
                ochiq={!soatQatoriOtganmi(s, chegara)}
                onPress={() => setVaqt({ soat: s, daqiqa })}
              />
            ))}
          </View>
        ))}
      </View>
      <View style={uslub.daqiqalar}>
        {daqiqalar.map((d) => (
          <TanlovChip
            key={d}
            matn={soatYasa(0, d).slice(2)}
            label={`${d} daqiqa`}
            tanlangan={d === daqiqa}
            ochiq={!soatOtganmi(soatYasa(soat, d), chegara)}
            onPress={() => setVaqt({ soat, daqiqa: d })}
          />
        ))}
      </View>
      <AsosiyTugma
        matn="Tanlash"
        ochiq={!soatOtganmi(vaqt, chegara)}
        onPress={() => {
          onTanla(vaqt);
          onYop();
        }}
      />
    </KlaviaturaScroll>
  );
}

interface SoatProps {
  soat: number;
  tanlangan: boolean;
  ochiq: boolean;
  onPress: () => void;
}

function Soat({ soat, tanlangan, ochiq, onPress }: SoatProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={`Soat ${soat}`}
      aria-selected={tanlangan}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.soat,
        { backgroundColor: tanlangan ? r.urgu : r.karta, borderColor: tanlangan ? r.urgu : r.chiziq },
        !ochiq && uslub.yopiq,
        pressed && u.bosilgan,
      ]}
    >
      <Text style={[uslub.soatMatni, { color: tanlangan ? r.karta : r.matn }]}>
        {soatYasa(soat, 0).slice(0, 2)}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  varaq: { gap: oraliq.lg },
  vaqt: { textAlign: "center", fontSize: 44, fontWeight: "700", fontVariant: ["tabular-nums"] },
  soatlar: { gap: oraliq.sm },
  qator: { flexDirection: "row", gap: oraliq.sm },
  soat: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: radius.md,
  },
  soatMatni: { fontSize: 17, fontWeight: "600", fontVariant: ["tabular-nums"] },
  yopiq: { opacity: 0.35 },
  daqiqalar: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: oraliq.sm },
});
