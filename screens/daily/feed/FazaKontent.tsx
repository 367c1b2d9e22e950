import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { YemFazasiTanasi } from "@/data/feed/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { FAZA_TANLOV, fazaSaqlandiXabar } from "@/domain/core/yemZaxira";
import { Chiplar } from "@/ui/forms/Chiplar";
import type { YozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  productId: string;
  joriy: string | null;
  joriyNom: string | null;
  yozuv: YozuvYuborish;
  onSaqlandi: () => void;
}

/** Names the phase of a feed that was made from no template; until then it isn't counted. */
export function FazaKontent({ productId, joriy, joriyNom, yozuv, onSaqlandi }: Props) {
  const { r, u } = useTema();
  const { api } = useSessiya();
  const [almashadi, setAlmashadi] = useState(false);
  const [tanlangan, setTanlangan] = useState(joriy);
  const { band, xato, setXato, yoz } = yozuv;

  const saqla = (fazaKalit: string | null) => {
    const tana: YemFazasiTanasi = { productId, fazaKalit };
    const y = { yol: "/ombor/yem-faza", tana };
    void yoz(y, (kalit) => api("POST", y.yol, y.tana, kalit), {
      keyin: onSaqlandi,
      kapsula: () => ({ turi: "saqlandi", kontekst: fazaSaqlandiXabar(fazaKalit) }),
    });
  };
  const almashtir = (yangi: boolean) => {
    setXato(null);
    setTanlangan(joriy);
    setAlmashadi(yangi);
  };

  const xatosi = xato != null && <XabarQatori turi="xato" matn={xato} />;
  if (joriy != null && !almashadi)
    return (
      <View style={[uslub.blok, { borderColor: r.chiziq }]}>
        <Text style={u.matn}>
          Faza: <Text style={u.matnQalin}>{joriyNom}</Text>
        </Text>
        {xatosi}
        <View style={uslub.juft}>
          <View style={uslub.yarim}>
            <SokinTugma tur="chetli" matn="O'zgartirish" ochiq={!band} onPress={() => almashtir(true)} />
          </View>
          <View style={uslub.yarim}>
            <SokinTugma
              tur="chetli"
              matn={band ? "Saqlanmoqda…" : "Belgini olib tashlash"}
              ochiq={!band}
              onPress={() => saqla(null)}
            />
          </View>
        </View>
      </View>
    );
  return (
    <View style={[uslub.blok, { borderColor: joriy == null ? r.ogohMatn : r.chiziq }]}>
      <Text accessibilityRole="header" style={u.matnQalin}>
        Bu qaysi faza yemi?
      </Text>
      {joriy == null && <Text style={u.izoh}>Faza tanlanmaguncha bu yem kunlik hisobga qo'shilmaydi.</Text>}
      <Chiplar
        variantlar={FAZA_TANLOV}
        tanlangan={tanlangan}
        onTanla={(kalit) => {
          setXato(null);
          setTanlangan(kalit);
        }}
      />
      {xatosi}
      <AsosiyTugma
        matn="Saqlash"
        navbatsiz="ombor"
        ochiq={tanlangan != null && tanlangan !== joriy}
        yuklanmoqda={band}
        onPress={() => saqla(tanlangan)}
      />
      {almashadi && <SokinTugma tur="chetli" matn="Bekor" ochiq={!band} onPress={() => almashtir(false)} />}
    </View>
  );
}

const uslub = StyleSheet.create({
  blok: { gap: oraliq.md, padding: oraliq.md, borderWidth: 1, borderRadius: radius.md },
  juft: { flexDirection: "row", gap: oraliq.sm },
  yarim: { flex: 1 },
});
