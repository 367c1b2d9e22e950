import { foizMatn } from "@/domain/core/son";
import { foizdanUlush } from "@/domain/trade/goshtSamaradorligi";
import { PulHalqa } from "@/ui/batchMoney/PulHalqa";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

const SHAKL = { olcham: 64, radius: 28.5, qalin: 7 };

/** How full a machine is. */
export function BandlikHalqasi({ bandFoiz }: { bandFoiz: number | null }) {
  const { r } = useTema();
  return (
    <PulHalqa ulush={foizdanUlush(bandFoiz)} rang={r.axborot} shakl={SHAKL}>
      <Text
        {...BITTA_QATOR}
        style={{ fontSize: 13, fontWeight: "800", color: bandFoiz == null ? r.matn2 : r.matn }}
      >
        {bandFoiz == null ? "—" : foizMatn(bandFoiz)}
      </Text>
    </PulHalqa>
  );
}
