import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import { pulMatn } from "@/domain/core/pul";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { KartaQator } from "@/ui/kit/KartaQator";
import { QatorElementi } from "@/ui/kit/QatorElementi";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  belgi: IkonkaId;
  nom: string;
  tiyin: number | null;
  usul: string;
  /** The documents that make up the sum; folded at first. */
  hujjatlar?: { id: string; matn: string }[];
  onHujjat?: (id: string) => void;
  yoqMatn?: string;
}

/** One part of a cost. */
export function Komponent({
  belgi,
  nom,
  tiyin,
  usul,
  hujjatlar = [],
  onHujjat,
  yoqMatn = "Noma'lum",
}: Props) {
  const [ochiq, setOchiq] = useState(false);
  const hujjatli = hujjatlar.length > 0;
  return (
    <View>
      <KartaQator
        belgi={belgi}
        sarlavha={`${nom} · ${tiyin == null ? yoqMatn : pulMatn(tiyin).replace(" ", UZILMAS_BOSHLIQ)}`}
        izoh={hujjatli ? `${usul} · ${ochiq ? "yopish" : `${hujjatlar.length} ta hujjat`}` : usul}
        onPress={hujjatli ? () => setOchiq(!ochiq) : undefined}
      />
      {ochiq && (
        <View style={uslub.hujjatlar}>
          {hujjatlar.map(({ id, matn }, i) => (
            <QatorElementi
              key={id}
              belgi="↳"
              nom={matn}
              oxirgi={i === hujjatlar.length - 1}
              onPress={onHujjat && (() => onHujjat(id))}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({ hujjatlar: { paddingHorizontal: oraliq.md } });
