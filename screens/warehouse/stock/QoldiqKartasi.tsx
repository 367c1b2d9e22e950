/*
 * Shows a product's balance in large type under a title naming the chosen place, and below it the
 * month's inflow and use. `begona` replaces the three figures with an ellipsis and dims them,
 * while the titles already follow the new choice. A missing figure becomes a dash, which keeps it
 * apart from a real 0.
 */
import { StyleSheet, View } from "react-native";
import type { MahsulotHarakatJavobi } from "@/data/warehouse/javoblar";
import { kiritilganmi } from "@/domain/core/son";
import type { DavrKalit } from "@/domain/core/turlar";
import { JamiUstun } from "@/ui/kit/JamiUstun";
import { Karta } from "@/ui/kit/Karta";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { manfiyRang, oyNomi, qoldiqSarlavhasi } from "./korinish";
import { omborMiqdori } from "./omborFormasi";

interface Props {
  javob: MahsulotHarakatJavobi;
  joy: string;
  davr: DavrKalit;
  /** The figures are another place's or month's. */
  begona: boolean;
}

/** What is left of a product in the chosen place, with the month's inflow and use. */
export function QoldiqKartasi({ javob, joy, davr, begona }: Props) {
  const { r, u } = useTema();
  // Amounts in thousandths of the product's unit: 10_000 is 10 kg.
  const { qoldiqMing, davrKirimMing, davrSarfMing } = javob;
  const { birlik } = javob.mahsulot;
  // The sign goes only before an amount above zero, so a use of 3000 gets its minus here and a 0
  // stays bare.
  const miqdor = (ming: number | null | undefined, ishora: string) => {
    if (begona) return "…";
    if (!kiritilganmi(ming)) return "—";
    return `${ming > 0 ? ishora : ""}${omborMiqdori(ming, birlik)}`;
  };
  // Dims exactly what `miqdor` prints as an ellipsis or a dash; the two conditions have to stay in
  // step.
  const rang = (ming: number | null | undefined) => (begona || !kiritilganmi(ming) ? r.matn3 : r.matn);
  // Green needs a known inflow above zero. A missing one counts as 0 here and falls through to
  // `rang`, which dims it.
  const keldi = !begona && (davrKirimMing ?? 0) > 0;
  return (
    <Karta>
      <Text style={u.izoh}>{qoldiqSarlavhasi(joy, javob)}</Text>
      <Text
        {...BITTA_QATOR}
        style={[u.kattaRaqam, { color: begona || qoldiqMing == null ? r.matn3 : r[manfiyRang(qoldiqMing)] }]}
      >
        {begona ? "…" : (omborMiqdori(qoldiqMing, birlik) ?? "—")}
      </Text>
      <View style={[uslub.davr, { borderTopColor: r.chiziq }]}>
        <JamiUstun
          tepa={`${oyNomi(davr)} kirimi`}
          olcham={17}
          son={miqdor(davrKirimMing, "+")}
          rang={keldi ? r.yaxshi : rang(davrKirimMing)}
        />
        <JamiUstun
          chiziq
          tepa={`${oyNomi(davr)} sarfi`}
          olcham={17}
          son={miqdor(davrSarfMing, "−")}
          rang={rang(davrSarfMing)}
        />
      </View>
    </Karta>
  );
}

const uslub = StyleSheet.create({
  davr: {
    flexDirection: "row",
    gap: oraliq.md,
    marginTop: oraliq.md,
    paddingTop: oraliq.md,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
