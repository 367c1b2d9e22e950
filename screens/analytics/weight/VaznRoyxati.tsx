/*
 * Draws a card with a list of ready-made rows, cut to the first `kesim` until the button is
 * pressed. All texts, labels and states come prepared in `RoyxatQatori`, so this code only decides
 * on layout and colours. The one piece of state is whether the list is unfolded, and it lives as
 * long as the component is mounted.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { HolatChipi } from "@/ui/charts/HolatChipi";
import type { KunChipi } from "@/ui/charts/haroratGrafigi";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { maketOlcham, oraliq } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { AnalitikaKarta } from "../AnalitikaKarta";

export interface RoyxatQatori {
  kalit: string;
  /** Quiet: of a day that is still to come. */
  sana: { matn: string; xira?: boolean };
  /**
   * Null leaves out the second line under the date.
   */
  kun: string | null;
  /**
   * A muted text also takes the smaller font of the date instead of that of a value.
   */
  asosiy: { matn: string; xira?: boolean };
  /**
   * Nulls are skipped. The text itself is the React key, so the notes of one row must differ from
   * each other.
   */
  izohlar: (string | null)[];
  /** Plain text without a state. */
  ong: KunChipi | { reja: string } | null;
  /**
   * The row is a single element for screen readers and this label is read in place of the texts
   * inside, so it has to carry everything that the row shows.
   */
  yorliq: string;
}

interface Props {
  sarlavha?: string;
  qatorlar: readonly RoyxatQatori[];
  /** So many rows show at first; null shows them all. */
  kesim: number | null;
  /** On the button that shows all, and on the one that takes them back. */
  hammasi: string;
  oxirgilar: string;
}

/** Days of a weight card: the first ones, and on a press all of them. */
export function VaznRoyxati({ sarlavha, qatorlar, kesim, hammasi, oxirgilar }: Props) {
  const [yoyilgan, setYoyilgan] = useState(false);
  // The rows are taken from the front, so the owner must pass them in the order of importance.
  // With 20 rows and a `kesim` of 7, seven show at first and all 20 after a press. The button
  // depends on `kesim` alone, so a list too short to cut should come with null.
  const korinadigan = yoyilgan || kesim == null ? qatorlar : qatorlar.slice(0, kesim);
  return (
    <AnalitikaKarta sarlavha={sarlavha}>
      <View>
        {korinadigan.map((q, i) => (
          <Qator key={q.kalit} q={q} chiziqli={i > 0} />
        ))}
        {kesim != null && (
          <Chiziqli>
            <MatnTugma
              markazda
              matn={yoyilgan ? oxirgilar : hammasi}
              onPress={() => setYoyilgan(!yoyilgan)}
            />
          </Chiziqli>
        )}
      </View>
    </AnalitikaKarta>
  );
}

/**
 * Gives the button the same rule above it as the rows have; the first row gets none, since nothing
 * stands before it.
 */
function Chiziqli({ children }: { children: ReactNode }) {
  const { r } = useTema();
  return <View style={[uslub.chiziqli, { borderTopColor: r.chiziq }]}>{children}</View>;
}

function Qator({ q, chiziqli }: { q: RoyxatQatori; chiziqli: boolean }) {
  const { r } = useTema();
  // Takes the whole text object; a missing `xira` counts as false and gives the full text colour.
  const rang = ({ xira = false }) => ({ color: xira ? r.matn2 : r.matn });
  return (
    <View
      accessible
      accessibilityLabel={q.yorliq}
      style={[uslub.qator, chiziqli && [uslub.chiziqli, { borderTopColor: r.chiziq }]]}
    >
      <View style={uslub.sana}>
        <Text {...BITTA_QATOR} style={[maketMatn("kunSana"), rang(q.sana)]}>
          {q.sana.matn}
        </Text>
        {q.kun != null && (
          <Text {...BITTA_QATOR} style={[maketMatn("kunYosh"), { color: r.matn2 }]}>
            {q.kun}
          </Text>
        )}
      </View>
      <View style={uslub.orta}>
        <Text style={[maketMatn(q.asosiy.xira ? "kunSana" : "ustunQiymat"), rang(q.asosiy)]}>
          {q.asosiy.matn}
        </Text>
        {q.izohlar.map(
          (izoh) =>
            izoh && (
              <Text key={izoh} style={[maketMatn("kunYosh"), { color: r.matn2 }]}>
                {izoh}
              </Text>
            ),
        )}
      </View>
      {q.ong && <Ong ong={q.ong} />}
    </View>
  );
}

/**
 * Three looks for the right side: a plan in a dashed outline, a figure with a state as a chip, and
 * one without a state as plain text.
 */
function Ong({ ong }: { ong: NonNullable<RoyxatQatori["ong"]> }) {
  const { r } = useTema();
  const matn = [maketMatn("kunYosh"), { color: r.matn2 }];
  // Only the plan has `reja`, so this check also narrows the type to `KunChipi` for the line after
  // the branch.
  if ("reja" in ong) {
    return (
      <View style={[uslub.reja, { borderColor: r.matn3 }]}>
        <Text style={matn}>{ong.reja}</Text>
      </View>
    );
  }
  return <View>{ong.holat ? <HolatChipi {...ong} /> : <Text style={matn}>{ong.matn}</Text>}</View>;
}

/**
 * The date column has a fixed width, so the middle texts of all rows start at the same edge.
 */
const uslub = StyleSheet.create({
  chiziqli: { borderTopWidth: 1 },
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingVertical: maketOlcham.kunlar.qatorPadV,
  },
  sana: { width: 58 },
  orta: { flex: 1 },
  reja: {
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 999,
    paddingVertical: maketOlcham.chip.padV,
    paddingHorizontal: maketOlcham.chip.padH,
  },
});
