/*
 * Shows water courses folded up, either one to a card or several as rows of a shared card, and
 * hands over to the large card once a course is open. Nothing here remembers which course is open:
 * the parent passes that in and hears of presses through onOch. Both forms draw a course with
 * KursIchi and give screen readers the same kursQiymati text, so they differ in layout and not in
 * content.
 */
import { Pressable, StyleSheet, View } from "react-native";
import type { SuvKursi } from "@/data/water/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { KursIchi, kursQiymati } from "./KursIchi";
import { OchiqKursKarta } from "./OchiqKursKarta";

interface Props {
  k: SuvKursi;
  hozir: number;
  bugun: SanaKalit;
  ochiq: boolean;
  onOch: () => void;
  onYop: () => void;
  onToxtat: () => void;
  toxtatishMumkin: boolean;
  /** A stop is on its way. */
  band?: boolean;
  otganKun?: boolean;
}

/** One course; a press opens it. */
export function KursKarta({ ochiq, onOch, ...karta }: Props) {
  const { u } = useTema();
  const { k, hozir, otganKun = false } = karta;
  // The rest object no longer holds ochiq and onOch, so the open card gets what it needs to close
  // or stop the course and nothing to open it again.
  if (ochiq) return <OchiqKursKarta {...karta} />;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${k.nom}, ochish`}
      aria-valuetext={kursQiymati(k, hozir, otganKun)}
      onPress={onOch}
      style={({ pressed }) => [u.karta, pressed && u.bosilgan]}
    >
      <KursIchi k={k} hozir={hozir} otganKun={otganKun} />
    </Pressable>
  );
}

interface GuruhProps {
  kurslar: readonly SuvKursi[];
  hozir: number;
  /**
   * Takes the course's id, since one callback serves every row of the group.
   */
  onOch: (id: string) => void;
  otganKun?: boolean;
}

/** Three courses and more share one card. */
export function KursGuruhi({ kurslar, hozir, onOch, otganKun = false }: GuruhProps) {
  // Rows after the first draw a hairline on top, so three rows get two dividers and none touches
  // the card's edge.
  const { r, u } = useTema();
  return (
    <View style={[u.karta, uslub.guruh]}>
      {kurslar.map((k, i) => (
        <Pressable
          key={k.id}
          accessibilityRole="button"
          accessibilityLabel={`${k.nom}, ochish`}
          aria-valuetext={kursQiymati(k, hozir, otganKun)}
          onPress={() => onOch(k.id)}
          style={({ pressed }) => [
            uslub.qator,
            i > 0 && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
            pressed && u.bosilgan,
          ]}
        >
          <KursIchi k={k} hozir={hozir} ixcham otganKun={otganKun} />
        </Pressable>
      ))}
    </View>
  );
}

const uslub = StyleSheet.create({
  guruh: { paddingVertical: 0 },
  qator: { paddingVertical: oraliq.md },
});
