import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { SoatVaraq } from "./SoatVaraq";
import { SOAT_TEZ, soatMaxsusmi, soatOtganmi } from "./soat";
import { TanlovChip } from "./TanlovChip";

interface Props {
  /** "HH:MM" */
  qiymat: string;
  onTanla: (soat: string) => void;
  /** The last time that has passed, where past times can't be chosen. */
  chegara?: string | null;
}

/** The usual hours as chips, and one that opens the sheet for any other. */
export function SoatTanlov({ qiymat, onTanla, chegara = null }: Props) {
  const { r } = useTema();
  const [varaq, setVaraq] = useState(false);
  const maxsus = soatMaxsusmi(qiymat);
  return (
    <View style={uslub.qator}>
      {SOAT_TEZ.map((soat) => (
        <TanlovChip
          key={soat}
          matn={soat}
          tanlangan={soat === qiymat}
          ochiq={!soatOtganmi(soat, chegara)}
          onPress={() => onTanla(soat)}
        />
      ))}
      <TanlovChip
        tanlangan={maxsus}
        matn={maxsus ? qiymat : undefined}
        label={maxsus ? `Boshqa soat, ${qiymat}` : "Boshqa soat"}
        chap={<Glif nom="clock-outline" olcham={20} rang={maxsus ? r.urguMatn : r.matn} />}
        onPress={() => setVaraq(true)}
      />
      <SoatVaraq
        korinadi={varaq}
        qiymat={qiymat}
        chegara={chegara}
        onTanla={onTanla}
        onYop={() => setVaraq(false)}
      />
    </View>
  );
}

const uslub = StyleSheet.create({ qator: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm } });
