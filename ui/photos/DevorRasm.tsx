import { useEffect, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { type RasmManbasi, rasmniOl } from "@/data/cache/rasmKeshi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  manba: RasmManbasi;
  /** Its spoken name. */
  nom: string;
}

/** One stored photo of a record; shares its row evenly. Fetched anew each time: full photos would fill the cache. */
export function DevorRasm({ manba, nom }: Props) {
  const { r, u } = useTema();
  const [olingan, setOlingan] = useState<{ manzil: string; rasm: string | null } | null>(null);
  // A new token tries again what the old one was refused
  const manzil = JSON.stringify([manba.uri, manba.headers]);
  useEffect(() => {
    let korinadi = true;
    const qoy = (url: string | null) => {
      if (korinadi) setOlingan({ manzil, rasm: url });
    };
    const [uri, headers] = JSON.parse(manzil) as [string, RasmManbasi["headers"]];
    rasmniOl({ uri, headers }).then(qoy, () => qoy(null));
    return () => {
      korinadi = false;
    };
  }, [manzil]);

  const hozirgi = olingan?.manzil === manzil ? olingan : null;
  const rasm = hozirgi?.rasm;
  const holat = hozirgi ? "yuklab bo'lmadi" : "yuklanmoqda";
  return (
    <View
      accessible
      accessibilityRole={rasm ? "image" : undefined}
      accessibilityLabel={rasm ? nom : `${nom}: ${holat}`}
      style={[uslub.quti, { backgroundColor: r.oraliqFon }]}
    >
      {rasm ? (
        <Image
          source={{ uri: rasm }}
          resizeMode="cover"
          accessibilityIgnoresInvertColors
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <Text style={[u.izoh, uslub.matn]}>{hozirgi ? "Foto yuklanmadi" : "Yuklanmoqda…"}</Text>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  quti: {
    flex: 1,
    aspectRatio: 0.85,
    borderRadius: radius.lg,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
    padding: oraliq.xs,
  },
  matn: { fontSize: 12, textAlign: "center" },
});
