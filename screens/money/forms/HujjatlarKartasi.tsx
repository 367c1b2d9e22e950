import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import type { PulMijoziJavobi } from "@/data/money/javoblar";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { PulBelgiQator } from "@/ui/money/belgilar";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

type Hujjat = PulMijoziJavobi["hujjatlar"][number];

function hujjatMarshruti({ tur, id }: Hujjat): EkranMarshruti | null {
  if (tur === "SALE") return { nom: "savdoHujjat", id };
  return tur === "PURCHASE" ? { nom: "xaridTafsilot", id } : null;
}

/** Rows in the middle of a form can't be virtualised. */
const BIR_YOLA = 30;

interface Props {
  /** Under the documents, in their card. */
  children: ReactNode;
  hujjatlar: readonly Hujjat[];
  /** In place of the documents. */
  holat: { matn: string; qayta: boolean } | null;
  qayta: () => void;
  /** Ids in the order of ticking, which is the order of paying. */
  belgilangan: readonly string[];
  onBelgila: (idlar: string[]) => void;
  onOch: (marshrut: EkranMarshruti) => void;
}

/** The open documents of a customer, to be ticked. */
export function HujjatlarKartasi({
  hujjatlar,
  holat,
  qayta,
  belgilangan,
  onBelgila,
  onOch,
  children,
}: Props) {
  const { r } = useTema();
  const [soni, setSoni] = useState(BIR_YOLA);
  const izoh = (matn: string) => <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{matn}</Text>;
  return (
    <PulGuruhKarta style={uslub.karta}>
      {holat?.qayta && <PulOgohQator ikonka="refresh" matn={holat.matn} onPress={qayta} />}
      {holat
        ? !holat.qayta && izoh(holat.matn)
        : hujjatlar.slice(0, soni).map((h) => {
            const joy = belgilangan.indexOf(h.id);
            const marshrut = hujjatMarshruti(h);
            return (
              <PulBelgiQator
                key={h.id}
                belgilangan={joy >= 0}
                raqam={h.raqam}
                summa={pulSon(h.qarzTiyin)}
                a11y={`${h.raqam}, ${pulSom(h.qarzTiyin)}${joy >= 0 ? `, ${joy + 1}-navbatda` : ""}`}
                onBelgila={(ha) =>
                  onBelgila(ha ? [...belgilangan, h.id] : belgilangan.filter((id) => id !== h.id))
                }
                onPress={marshrut ? () => onOch(marshrut) : undefined}
              />
            );
          })}
      {!holat && hujjatlar.length > soni && (
        <MatnTugma markazda matn="Yana yuklash" onPress={() => setSoni(soni + BIR_YOLA)} />
      )}
      {!holat && belgilangan.length === 0 && izoh("Belgilanmasa — eng eski hujjatlardan boshlab")}
      {children}
    </PulGuruhKarta>
  );
}

const uslub = StyleSheet.create({ karta: { paddingVertical: 12, gap: 8 } });
