import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { Glif } from "@/ui/kit/Glif";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, ENG_KICHIK_BOSISH, shrift } from "@/ui/theme/tokenlar";

/** Switches to another of the user's farms. */
export function XojalikTanlovi() {
  const { r, u } = useTema();
  const { men, xojalikId, xojalikTanla } = useSessiya();
  const [korinadi, setKorinadi] = useState(false);
  const xojaliklar = men?.xojaliklar ?? [];
  const nom = xojaliklar.find((x) => x.id === xojalikId)?.nom;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Xoʻjalik: ${nom ?? "tanlanmagan"}`}
        accessibilityState={{ disabled: xojaliklar.length === 0 }}
        disabled={xojaliklar.length === 0}
        onPress={() => setKorinadi(true)}
        style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
      >
        <Text numberOfLines={1} style={[u.matn, uslub.nom]}>
          {nom ?? "Xo'jalik"}
        </Text>
        <Glif nom="chevron-down" olcham={belgi.kichik} rang={r.matn} />
      </Pressable>
      <TanlovOynasi
        korinadi={korinadi}
        sarlavha="Xo'jalikni tanlang"
        variantlar={xojaliklar.map((x) => ({ id: x.id, matn: x.nom, belgi: "expense.rent" }))}
        tanlangan={xojalikId}
        onTanla={(id) => {
          setKorinadi(false);
          void xojalikTanla(id);
        }}
        onYop={() => setKorinadi(false)}
      />
    </>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
  },
  nom: { fontSize: shrift.izoh.olcham, flexShrink: 1 },
});
