import { StyleSheet } from "react-native";
import { kassaFarqi } from "@/domain/trade/kassaTekshiruvi";
import type { PulHisobTuri } from "@/domain/trade/mablag";
import { pulSom } from "@/domain/trade/summa";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { PulElement, PulIkonkaChiz, yorliqYasa } from "@/ui/money/oila";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { pulV2O, pulV2Shrift, tizim } from "@/ui/money/tokenlar";
import type { PulGlifNomi } from "@/ui/money/turlar";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

interface Props {
  /** Null for who counts without seeing the balance. */
  tizimTiyin: number | null;
  sanalganTiyin: number | null;
  turi?: PulHisobTuri;
}

/** The counted amount beside the one that the books have. */
export function SolishtirishKarta({ tizimTiyin, sanalganTiyin, turi }: Props) {
  if (sanalganTiyin === null) return null;
  const summa = pulSom(sanalganTiyin);
  return (
    <PulGuruhKarta style={uslub.karta}>
      {tizimTiyin !== null && (
        <PulQatorForma
          birinchi
          qiymatQalin
          ikonka={hisobIkonka(turi)}
          yorliq="Tizim boʻyicha"
          qiymat={pulSom(tizimTiyin)}
        />
      )}
      <PulQatorForma
        qiymatQalin
        birinchi={tizimTiyin === null}
        ikonka="cash-outline"
        yorliq="Sanalgan"
        qiymat={summa}
        a11y={`Sanalgan, ${summa}`}
      />
      {tizimTiyin !== null && <FarqQatori farqTiyin={kassaFarqi(sanalganTiyin, tizimTiyin)} />}
    </PulGuruhKarta>
  );
}

interface Korinish {
  ikonka: PulGlifNomi;
  yorliq: string;
  rang: keyof TemaRanglari;
  fon?: keyof TemaRanglari;
}

function korinishi(farqTiyin: number): Korinish {
  if (farqTiyin < 0)
    return { ikonka: "warning-outline", yorliq: "Kamomad", rang: "pulChiqim", fon: "belgilangan" };
  if (farqTiyin > 0)
    return { ikonka: "trending-up", yorliq: "Ortiqcha", rang: "yaxshi", fon: "yaxshiYumshoq" };
  return { ikonka: "checkmark", yorliq: "Farq yoʻq", rang: "pulMatn" };
}

function FarqQatori({ farqTiyin }: { farqTiyin: number }) {
  const { r } = useTema();
  const { ikonka, yorliq, rang, fon } = korinishi(farqTiyin);
  const summa = farqTiyin === 0 ? null : pulSom(Math.abs(farqTiyin));
  return (
    <PulElement
      a11y={yorliqYasa(", ", yorliq, summa)}
      style={[
        uslub.farq,
        fon ? { backgroundColor: r[fon] } : { borderTopWidth: 1, borderTopColor: r.pulChiziq },
      ]}
    >
      <PulIkonkaChiz ikonka={ikonka} olcham={pulV2O.qator.ikonka} rang={r[rang]} />
      <Text style={[pulV2Shrift.qatorQalin, { color: r[rang] }]}>{yorliq}</Text>
      {summa !== null && (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          style={[pulV2Shrift.qiymat, tizim("700"), uslub.summa, { color: r[rang] }]}
        >
          {summa}
        </Text>
      )}
    </PulElement>
  );
}

const { padH, padV } = pulV2O.karta;
const uslub = StyleSheet.create({
  karta: { paddingBottom: 0 },
  farq: {
    flexDirection: "row",
    alignItems: "center",
    gap: pulV2O.qator.gap,
    minHeight: 52,
    marginTop: padV,
    // Up to the card's edges, its icon under the others
    marginHorizontal: -padH,
    paddingHorizontal: padH + (pulV2O.qator.ikonkaUstun - pulV2O.qator.ikonka) / 2,
  },
  summa: { flex: 1, minWidth: 0, textAlign: "right" },
});
