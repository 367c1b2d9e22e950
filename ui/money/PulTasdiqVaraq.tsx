import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulGuruhKarta } from "./PulGuruhKarta";
import { PulQatorForma } from "./PulQatorForma";
import { PulVaraq } from "./PulVaraq";
import { pulV2O, pulV2Shrift } from "./tokenlar";
import { PulCta } from "./tugmalar";
import type { PulIkonkaTuri } from "./turlar";

/** A line of what will be written. */
export interface PulTasdiqQatori {
  ikonka?: PulIkonkaTuri;
  yorliq: string;
  /** As it is to be read: an amount with its unit, a date, a name. */
  qiymat: string;
  qiymatRang?: "yaxshi" | "yomon" | "urgu" | "neytral";
}

export interface PulTasdiqTugmasi {
  matn: string;
  onPress: () => void;
  xavfli?: boolean;
}

export interface PulTasdiqMazmunProps {
  sarlavha?: string;
  izoh?: string | null;
  qatorlar?: readonly PulTasdiqQatori[];
  /** As a rule the safe choice, with the action itself in `ikkilamchi`. */
  asosiy: PulTasdiqTugmasi;
  ikkilamchi?: PulTasdiqTugmasi;
  /** Where a hardware keyboard starts. */
  xavfsiz?: "asosiy" | "ikkilamchi";
}

const RANGLAR = { yaxshi: "yaxshi", yomon: "yomon", urgu: "pulUrguMatn", neytral: "pulMatn" } as const;

/** A question about a write, for a screen that already stands in a sheet. */
export function PulTasdiqMazmun({ sarlavha, izoh, qatorlar, ...t }: PulTasdiqMazmunProps) {
  const { r } = useTema();
  return (
    <View style={uslub.mazmun}>
      {!!sarlavha && (
        <Text accessibilityRole="header" style={[pulV2Shrift.bolim, { color: r.pulMatn }]}>
          {sarlavha}
        </Text>
      )}
      {!!izoh && <Text style={[pulV2Shrift.qator, { color: r.matn2 }]}>{izoh}</Text>}
      {!!qatorlar?.length && (
        <PulGuruhKarta>
          {qatorlar.map(({ qiymatRang = "neytral", ...qator }, i) => (
            <PulQatorForma
              // biome-ignore lint/suspicious/noArrayIndexKey: two rows may have one label
              key={`${i}${qator.yorliq}`}
              {...qator}
              birinchi={i === 0}
              yorliqKul
              qiymatRang={r[RANGLAR[qiymatRang]]}
            />
          ))}
        </PulGuruhKarta>
      )}
      <View style={uslub.tugmalar}>
        <PulCta {...t.asosiy} boshlangichFokus={t.xavfsiz === "asosiy"} />
        {t.ikkilamchi && (
          <PulCta {...t.ikkilamchi} ikkilamchi boshlangichFokus={t.xavfsiz === "ikkilamchi"} />
        )}
      </View>
    </View>
  );
}

interface PulTasdiqVaraqProps extends Omit<PulTasdiqMazmunProps, "sarlavha"> {
  korinadi: boolean;
  sarlavha: string;
  /** The sheet never hides itself. */
  onYop: () => void;
}

/** Asks before a save, a deletion or an approval, and shows what will be written. */
export function PulTasdiqVaraq({ korinadi, sarlavha, onYop, ...mazmun }: PulTasdiqVaraqProps) {
  return (
    <PulVaraq korinadi={korinadi} sarlavha={sarlavha} onYop={onYop} aylanma>
      <PulTasdiqMazmun {...mazmun} />
    </PulVaraq>
  );
}

const uslub = StyleSheet.create({
  mazmun: { gap: pulV2O.kartaOraliq },
  tugmalar: { gap: 10 },
});
