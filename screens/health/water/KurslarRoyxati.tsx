import { type LayoutChangeEvent, View } from "react-native";
import type { SuvKursi } from "@/data/water/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import { KursGuruhi, KursKarta } from "./KursKarta";
import { useSuvHozir } from "./soat";

interface Props {
  kurslar: readonly SuvKursi[];
  siljish: number;
  bugun: SanaKalit;
  /** The course whose card is open. */
  ochiq: string | null;
  onOch: (id: string | null) => void;
  onToxtat: (k: SuvKursi) => void;
  toxtatishMumkin: boolean;
  band: boolean;
  otganKun: boolean;
  /** Where the open card begins in the page. */
  onOchiqTepa: (y: number) => void;
}

/** The courses in the water. Their time left moves on here, and nothing else of the page with it. */
export function KurslarRoyxati({ kurslar, siljish, ochiq, onOch, onToxtat, onOchiqTepa, ...karta }: Props) {
  const hozir = useSuvHozir(siljish);
  if (yigilganmi(kurslar, ochiq))
    return <KursGuruhi kurslar={kurslar} hozir={hozir} onOch={onOch} otganKun={karta.otganKun} />;
  return kurslar.map((k) => (
    <View
      key={k.id}
      onLayout={
        k.id === ochiq ? (hodisa: LayoutChangeEvent) => onOchiqTepa(hodisa.nativeEvent.layout.y) : undefined
      }
    >
      <KursKarta
        {...karta}
        k={k}
        hozir={hozir}
        ochiq={k.id === ochiq}
        onOch={() => onOch(k.id)}
        onYop={() => onOch(null)}
        onToxtat={() => onToxtat(k)}
      />
    </View>
  ));
}

/** From three courses on one card holds them all, until one is opened. */
export const yigilganmi = (kurslar: readonly SuvKursi[], ochiq: string | null): boolean =>
  kurslar.length >= 3 && ochiq == null;
