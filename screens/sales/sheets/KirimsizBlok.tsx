import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { kgBoshMatn } from "@/domain/trade/kgBoshMatni";
import { boshMaydoniKorinadimi, kirimsizXatosi } from "@/domain/trade/kirimsizSotuv";
import {
  PARTIYA_TANLANMAGAN,
  partiyaTanlagichKorinadimi,
  partiyaTanlovQiymati,
  partiyaVariantlari,
  type SavdoManbasi,
  type SavdoQatori,
} from "@/domain/trade/savdoManbasi";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  q: SavdoQatori;
  m: SavdoManbasi;
  manbalar: readonly SavdoManbasi[];
  onOzgar: (farq: Partial<SavdoQatori>) => void;
  /** The batch isn't the one at hand, so it may be chosen. */
  partiyaTanlov: boolean;
  kunBoshIzoh: string | null;
  children?: ReactNode;
}

/** Meat sold without having been taken into stock: which batch its birds leave, and what one weighed. */
export function KirimsizBlok({ q, m, manbalar, onOzgar, partiyaTanlov, kunBoshIzoh, children }: Props) {
  const variantlar = partiyaVariantlari(manbalar);
  const boshli = boshMaydoniKorinadimi(m.qism) && kirimsizXatosi(q, m, manbalar) === null;
  const ortacha = boshli ? kgBoshMatn(q.miqdor, q.soyilganBosh) : null;
  return (
    <>
      {partiyaTanlagichKorinadimi(q, partiyaTanlov, variantlar.length) && (
        <TanlovMaydon
          sarlavha="Partiya"
          belgi="revavez.hen.flat"
          majburiy={q.soyishPartiya === PARTIYA_TANLANMAGAN}
          variantlar={variantlar}
          tanlangan={partiyaTanlovQiymati(q)}
          onTanla={(soyishPartiya) => onOzgar({ soyishPartiya })}
          tushuntirish="Partiya tanlansa, so'yilgan bosh tirik tovuqdan ayriladi va «Tovuq soni» tarixida «So'yildi» bo'lib ko'rinadi."
        />
      )}
      {children}
      {ortacha !== null && <OrtachaChipi matn={ortacha} yorliq={`O'rtacha ${ortacha}`} />}
      {kunBoshIzoh !== null && <OrtachaChipi matn={kunBoshIzoh} yorliq={`Qism o'rtachasi ${kunBoshIzoh}`} />}
    </>
  );
}

function OrtachaChipi({ matn, yorliq }: { matn: string; yorliq: string }) {
  const { r, u } = useTema();
  return (
    <View accessible aria-label={yorliq} style={[uslub.chip, { backgroundColor: r.urguYumshoq }]}>
      <Ikonka id="weight.scale" olcham={20} />
      <Text style={[u.izoh, uslub.matn, { color: r.urguMatn }]}>{matn}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: oraliq.xs,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
    borderRadius: radius.toliq,
  },
  matn: { flexShrink: 1 },
});
