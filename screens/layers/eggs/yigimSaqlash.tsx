import { StyleSheet, View } from "react-native";
import type { OnaTuxumSonlari, TuxumSonlari, TuxumYigimiJavobi } from "@/data/layers/javoblar";
import { useIlova } from "@/data/today/ilova";
import { smenaNomi } from "@/domain/core/tuxum";
import { kunlikFormaFiltri, kunlikKorinish } from "@/queue/kunlik";
import { KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useHujjatga } from "@/ui/nav/nav";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import type { useYigim } from "./useYigim";
import { yigimTanasi } from "./yigim";

type Yigim = ReturnType<typeof useYigim>;

/** Saves a collection of either kind. */
export function useYigimSaqlash(y: Yigim, yol: string, bolim: string) {
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const kunlikYubor = useKunlikYubor();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const smena = y.k?.smena ?? null;
  const kod = y.k?.poda.kod ?? "";

  /** `davomi`: where the lot that took the eggs is gone on with; null goes back. */
  const saqla = (
    sonlar: TuxumSonlari | OnaTuxumSonlari,
    qatorlar: readonly (readonly [nom: string, son: number | null])[],
    davomi: (lotId: string) => EkranMarshruti | null,
  ) => {
    const tana = yigimTanasi({ ...y, smena }, sonlar);
    const korinish = kunlikKorinish(`${bolim} · ${kod}`, [
      ["Smena", smenaNomi(smena)],
      ...qatorlar.map(([nom, son]) => [nom, String(son)] as const),
      ["Yig'uvchi", y.odamlar.find(({ id }) => id === y.yiguvchi)?.matn],
    ]);
    return yoz({ yol, tana }, (kalit) => kunlikYubor({ yol, tana, idempotencyKey: kalit, korinish }), {
      keyin: (yuborildi) => {
        yangila();
        const lotId = yuborildi.navbatda ? null : (yuborildi.javob as TuxumYigimiJavobi).partiyaId;
        hujjatga(lotId && davomi(lotId));
      },
      kapsula: (yuborildi) => saqlashKapsulasi({ ...yuborildi, bolim, qisqa: kod }),
    });
  };
  return { yol, band, xato, saqla };
}

interface TugmaProps {
  y: Yigim;
  saqlash: Pick<ReturnType<typeof useYigimSaqlash>, "yol" | "band" | "xato">;
  /** The counts will do. */
  sonlarTayyor: boolean;
  onPress: () => void;
}

export function YigimTugmasi({ y, saqlash, sonlarTayyor, onPress }: TugmaProps) {
  const { yol, band, xato } = saqlash;
  const smenali = y.k != null && y.k.smena != null;
  return (
    <View style={uslub.pastki}>
      {xato == null ? (
        <KunlikNavbatOgoh filtr={kunlikFormaFiltri({ tur: "poda", id: y.flockId }, y.kun, [yol])} />
      ) : (
        <XabarQatori turi="xato" matn={xato} />
      )}
      <AsosiyTugma
        matn={smenali ? "Yig'imni saqlash" : "Bu kun barcha yig'imlar kiritilgan"}
        ochiq={smenali && y.k!.poda.ochiq && y.yiguvchi != null && sonlarTayyor}
        yuklanmoqda={band}
        onPress={onPress}
      />
    </View>
  );
}

const uslub = StyleSheet.create({ pastki: { gap: oraliq.sm } });
