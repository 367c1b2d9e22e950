import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { pulMatn } from "@/domain/core/pul";
import type { SoyishIjrochisi } from "@/domain/trade/soyishFormasi";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

/** The fee stays owed to who slaughters. */
const QARZGA_VARIANT_ID = "__qarz__";

interface Props {
  matn: string;
  tiyin: number | null;
  xato: string | null;
  onMatn: (matn: string) => void;
  ijrochi: SoyishIjrochisi;
  ijrochiNomi: string;
  kassalar: readonly { id: string; nom: string }[];
  kassaId: string | null;
  onKassa: (id: string | null) => void;
}

/** What the slaughter itself costs; closed until it is asked for, or while something of it is typed already. */
export function XarajatBloki(x: Props) {
  const { r, u } = useTema();
  const [ochiq, setOchiq] = useState(x.matn.trim() !== "");
  const bor = x.tiyin != null && x.tiyin > 0;
  const variantlar = x.kassalar.map(({ id, nom }) => ({ id, matn: nom }));
  return (
    <View style={[u.karta, uslub.karta]}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={ochiq}
        onPress={() => setOchiq(!ochiq)}
        style={({ pressed }) => [u.qator, uslub.bosh, pressed && u.bosilgan]}
      >
        <Ikonka id="money.bank" olcham={32} />
        <View style={uslub.keng}>
          <Text style={u.matnQalin}>So'yish xizmati xarajati</Text>
          <Text style={u.izoh}>
            {bor ? pulMatn(x.tiyin) : "Ixtiyoriy — partiya tannarxiga bir marta kiradi"}
          </Text>
        </View>
        <Glif nom={ochiq ? "chevron-up" : "chevron-down"} olcham={24} rang={r.matn2} />
      </Pressable>
      {ochiq && (
        <SonMaydon
          sarlavha="Xarajat (so'm)"
          birlik="so'm"
          kasr={2}
          tushuntirish="Xarajat shu partiyaga bir marta bog'lanadi."
          qiymat={x.matn}
          onChange={x.onMatn}
          xato={x.xato}
        />
      )}
      {ochiq &&
        bor &&
        (x.ijrochi === "OZ" ? (
          <TanlovMaydon
            sarlavha="Pul hisobi"
            majburiy
            belgi="money.bank"
            variantlar={variantlar}
            tanlangan={x.kassaId}
            onTanla={x.onKassa}
          />
        ) : (
          <TanlovMaydon
            sarlavha="To'lov"
            belgi="money.bank"
            variantlar={[
              { id: QARZGA_VARIANT_ID, matn: `To'lanmadi — ${x.ijrochiNomi || "ijrochiga"} qarz` },
              ...variantlar,
            ]}
            tanlangan={x.kassaId ?? QARZGA_VARIANT_ID}
            onTanla={(id) => x.onKassa(id === QARZGA_VARIANT_ID ? null : id)}
          />
        ))}
    </View>
  );
}

const uslub = StyleSheet.create({
  keng: { flex: 1 },
  karta: { gap: oraliq.md },
  bosh: { gap: oraliq.md, minHeight: ENG_KICHIK_BOSISH },
});
