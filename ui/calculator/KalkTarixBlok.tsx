import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import { kalkTorBloklari, kalkTorIzohi, kalkTorJamiMatni } from "@/domain/trade/kalkTor";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { KalkUrishlar } from "./KalkUrishlar";

interface Props {
  sarlavha: string;
  /** Of the lines that the card is about. */
  hodisalar: readonly KalkHodisasi[];
  /** The document's lines, which name the blocks. */
  qatorlar?: readonly { id: string; nom: string | null }[];
  yakun?: string;
}

/** How the weights of a sent sale came about; folded up at first. */
export function KalkTarixBlok({ sarlavha, hodisalar, qatorlar = [], yakun }: Props) {
  const { r, u } = useTema();
  const [ochiq, setOchiq] = useState(false);
  const bloklar = kalkTorBloklari(hodisalar, qatorlar);
  const soni = bloklar.flatMap((b) => b.tortishlar).filter((t) => !t.ochirilgan).length;
  const jami = kalkTorJamiMatni(bloklar);
  const nom = `${sarlavha} (${soni})`;
  return (
    <Karta style={uslub.karta}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={nom}
        aria-expanded={ochiq}
        onPress={() => setOchiq(!ochiq)}
        style={({ pressed }) => [u.qator, uslub.boshi, pressed && u.bosilgan]}
      >
        <Ikonka id="calc.calculator" olcham={22} />
        <Text style={[u.matnQalin, uslub.nom]}>{nom}</Text>
        <Glif nom={ochiq ? "chevron-up" : "chevron-down"} olcham={22} rang={r.matn2} />
      </Pressable>
      {ochiq && (
        <View style={uslub.ichi}>
          {bloklar.length === 0 && <Text style={u.izoh}>Urilgan kg yo'q</Text>}
          {bloklar.map((b) => (
            <KalkUrishlar key={`${b.birlik}:${b.q}`} b={b} sarlavhali={bloklar.length > 1} />
          ))}
          {bloklar.length > 0 && (
            <View style={[uslub.jamiQatori, { borderColor: r.chiziq }]}>
              <Text style={[u.izoh, uslub.nom]}>{kalkTorIzohi(bloklar)}</Text>
              {jami != null && <Text style={u.matnQalin}>{`= ${jami}`}</Text>}
            </View>
          )}
          {yakun ? <Text style={u.matnQalin}>{yakun}</Text> : null}
        </View>
      )}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  karta: { paddingVertical: 0 },
  boshi: { minHeight: ENG_KICHIK_BOSISH, gap: oraliq.sm },
  nom: { flex: 1 },
  ichi: { gap: oraliq.sm, paddingBottom: oraliq.md },
  jamiQatori: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    gap: oraliq.sm,
    borderTopWidth: 1,
    borderStyle: "dashed",
    paddingTop: oraliq.sm,
  },
});
