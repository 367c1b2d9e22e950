import { StyleSheet } from "react-native";
import { kassaFarqi } from "@/domain/trade/kassaTekshiruvi";
import type { PulHisobTuri } from "@/domain/trade/mablag";
import { pulSom } from "@/domain/trade/summa";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { PulElement, PulIkonkaChiz, yorliqYasa } from "@/ui/money/oila";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { pulV2O, pulV2Shrift, tizim } from "@/ui/money/tokenlar";
import type { PulIkonkaTuri } from "@/ui/money/turlar";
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
  if (sanalganTiyin == null) return null;
  const sanalgan = <Qator ikonka="cash-outline" yorliq="Sanalgan" summa={pulSom(sanalganTiyin)} />;
  if (tizimTiyin == null) return <PulGuruhKarta ichPad={false}>{sanalgan}</PulGuruhKarta>;
  return (
    <PulGuruhKarta ichPad={false}>
      <Qator ikonka={hisobIkonka(turi)} yorliq="Tizim boʻyicha" summa={pulSom(tizimTiyin)} />
      {sanalgan}
      <FarqQatori farqTiyin={kassaFarqi(sanalganTiyin, tizimTiyin)} />
    </PulGuruhKarta>
  );
}

function FarqQatori({ farqTiyin }: { farqTiyin: number }) {
  if (farqTiyin === 0) return <Qator chiziqli ikonka="checkmark" yorliq="Farq yoʻq" />;
  const summa = pulSom(Math.abs(farqTiyin));
  return farqTiyin < 0 ? (
    <Qator ikonka="warning-outline" yorliq="Kamomad" summa={summa} rang="pulChiqim" fon="belgilangan" />
  ) : (
    <Qator ikonka="trending-up" yorliq="Ortiqcha" summa={summa} rang="yaxshi" fon="yaxshiYumshoq" />
  );
}

interface QatorProps {
  ikonka: PulIkonkaTuri;
  yorliq: string;
  summa?: string;
  rang?: keyof TemaRanglari;
  fon?: keyof TemaRanglari;
  /** Under a line. */
  chiziqli?: boolean;
}

const SIGADI = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.6 };

function Qator({ ikonka, yorliq, summa, rang = "pulMatn", fon, chiziqli }: QatorProps) {
  const { r } = useTema();
  return (
    <PulElement
      a11y={yorliqYasa(", ", yorliq, summa)}
      style={[
        uslub.qator,
        fon && { backgroundColor: r[fon] },
        chiziqli && { borderTopWidth: 1, borderTopColor: r.pulChiziq },
      ]}
    >
      <PulIkonkaChiz ikonka={ikonka} olcham={pulV2O.qator.ikonka} rang={r[rang]} />
      <Text numberOfLines={1} style={[pulV2Shrift.hujjatNom, { color: r[rang] }]}>
        {yorliq}
      </Text>
      <Text {...SIGADI} style={[pulV2Shrift.hujjatSumma, tizim("700"), uslub.summa, { color: r[rang] }]}>
        {summa}
      </Text>
    </PulElement>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    minHeight: 48,
    paddingHorizontal: pulV2O.karta.padH,
  },
  summa: { flex: 1, minWidth: 0, textAlign: "right" },
});
