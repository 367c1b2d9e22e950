import { View } from "react-native";
import type { KalitNom } from "@/domain/core/turlar";
import type { TolovRejimi } from "@/domain/trade/tolov";
import { Tablar } from "@/ui/forms/Tablar";
import { Yorliq } from "@/ui/forms/Yorliq";

const REJIMLAR: readonly KalitNom<TolovRejimi>[] = [
  { kalit: "TOLIQ", nom: "To'liq" },
  { kalit: "QISMAN", nom: "Qisman" },
  { kalit: "QARZ", nom: "Qarzga" },
];

interface Props {
  qiymat: TolovRejimi;
  onChange: (rejim: TolovRejimi) => void;
}

export function TolovTanlovi({ qiymat, onChange }: Props) {
  return (
    <View>
      <Yorliq matn="To'lov holati" majburiy />
      <Tablar yumshoq variantlar={REJIMLAR} tanlangan={qiymat} onTanla={onChange} />
    </View>
  );
}
