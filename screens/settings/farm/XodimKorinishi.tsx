import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { KORINISH_SOZLAMA_YOLI, type XodimKorinishiTanasi } from "@/data/settings/javoblar";
import { KORINISH_SOZLAMA_IZOH, KORINISH_SOZLAMA_NOMI } from "@/data/staff/joyTanlovi";
import { Ulagich } from "@/ui/forms/Ulagich";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Karta } from "@/ui/kit/Karta";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { Bolim } from "../Bolim";

interface Props {
  /** As the server has it. */
  qiymat: boolean;
  /** The user may change it. */
  mumkin: boolean;
  /** Loads the setting anew. */
  onYangila: () => void;
}

/** Whether people who are held to places see the sales of others. */
export function XodimKorinishi({ qiymat, mumkin, onYangila }: Props) {
  const { api } = useSessiya();
  const { u } = useTema();
  const { nofaol, sabab } = useNavbatsizAmalDarvozasi("sozlama");
  const { band, xato, yoz } = useYozuvYuborish("qoyadi");
  const [kutilgan, setKutilgan] = useState<boolean | null>(null);
  const [soralgan, setSoralgan] = useState<boolean | null>(null);
  const almashtir = async (yangi: boolean) => {
    const yol = KORINISH_SOZLAMA_YOLI;
    const tana: XodimKorinishiTanasi = { cheklanganSavdoKorinadi: yangi };
    let saqlandi = false;
    setKutilgan(yangi);
    setSoralgan(yangi);
    await yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        saqlandi = true;
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Sozlamalar", qisqa: "ko'rinish" }),
    });
    if (!saqlandi) setKutilgan(null);
    // Also after a failure: it may stand, and only its answer got lost
    onYangila();
  };
  return (
    <>
      <Bolim matn="Xodimlar" />
      <Karta style={uslub.karta}>
        <View style={uslub.qator}>
          <Text style={[u.matn, uslub.nom]}>{KORINISH_SOZLAMA_NOMI}</Text>
          <Ulagich
            yorliq={KORINISH_SOZLAMA_NOMI}
            qiymat={kutilgan ?? qiymat}
            nofaol={!mumkin || band || nofaol}
            onChange={(yangi) => void almashtir(yangi)}
          />
        </View>
        {xato && qiymat !== soralgan && <XabarQatori turi="xato" matn={xato} />}
        <Text style={u.izoh}>{KORINISH_SOZLAMA_IZOH}</Text>
        {sabab && <Text style={u.izoh}>{sabab}</Text>}
        {!mumkin && (
          <Text style={u.izoh}>
            O'zgartirish uchun «Ferma sozlamalari» va «Xodimlarni boshqarish» ruxsati kerak.
          </Text>
        )}
      </Karta>
    </>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  nom: { flex: 1 },
});
