/*
 * Shows one day's card in a modal whose visibility comes from `qator` alone: a row opens it and
 * null closes it. It keeps no state, so closing means calling `onYop` and the owner then passing
 * null. Presses on the card's sections go straight out through `onBolim`.
 */
import { StyleSheet, View } from "react-native";
import type { KunJadvalQatori } from "@/data/analytics/kunJadvali";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { KunKarta } from "@/ui/charts/KunKarta";
import { Parda } from "@/ui/kit/Parda";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { TemaModal } from "@/ui/kit/TemaModal";
import { oraliq } from "@/ui/theme/olchamlar";
import { useTema } from "@/ui/theme/tema";

interface Props {
  /** Null while it is closed. */
  qator: KunJadvalQatori | null;
  /**
   * Runs on the system's close request, on a press beside the card and on the button under it. The
   * modal stays open until the owner sets `qator` to null.
   */
  onYop: () => void;
  onBolim: (bolim: AnalitikaBolimi) => void;
}

/** A day's card over the page. */
export function KunOynasi({ qator, onYop, onBolim }: Props) {
  const { u } = useTema();
  return (
    <TemaModal
      visible={qator != null}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onYop}
    >
      <View style={[u.qoplama, uslub.joy]}>
        <Parda yorliq="Kun kartasini yopish" onPress={onYop} style={StyleSheet.absoluteFill} />
        {qator && (
          <View style={uslub.karta}>
            <KunKarta qator={qator} onBolim={onBolim} />
            <SokinTugma matn="Yopish" tur="toliq" onPress={onYop} />
          </View>
        )}
      </View>
    </TemaModal>
  );
}

const uslub = StyleSheet.create({
  joy: { justifyContent: "center", padding: oraliq.lg },
  karta: { gap: oraliq.sm },
});
