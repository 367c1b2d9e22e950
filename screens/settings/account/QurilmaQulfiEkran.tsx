import { useState } from "react";
import { View } from "react-native";
import { ORALIQLAR, SUKUT_ORALIQ_MS, XATO_CHEKKA } from "@/data/lock/qoidalar";
import { useQulf } from "@/data/lock/turlar";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { Ulagich } from "@/ui/forms/Ulagich";
import { GuruhKarta, GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PinOqimi, type PinOqimTuri, SAQLANMADI } from "./PinOqimi";

const NOM = "Ilovani qulflash";
const VARIANTLAR = ORALIQLAR.map(({ ms, nom }) => ({ kalit: String(ms), nom }));

/** The PIN lock of the app on this device. */
export function QurilmaQulfiEkran() {
  const { sozlama, oraliqQoy } = useQulf();
  const { u } = useTema();
  const [oqim, setOqim] = useState<PinOqimTuri | null>(null);
  const [natija, setNatija] = useState<string | null>(null);
  const [xato, setXato] = useState<string | null>(null);
  const [tanlangan, setTanlangan] = useState<number>(SUKUT_ORALIQ_MS);
  const yoqilgan = sozlama != null;
  const oraliqMs = sozlama?.oraliqMs ?? tanlangan;

  if (oqim)
    return (
      <PinOqimi
        oqim={oqim}
        oraliqMs={oraliqMs}
        tugadi={(matn) => {
          setNatija(matn);
          setOqim(null);
        }}
      />
    );

  const boshla = (yangi: PinOqimTuri) => {
    setNatija(null);
    setXato(null);
    setOqim(yangi);
  };
  const oraliqTanla = async (ms: number) => {
    setNatija(null);
    setXato(null);
    setTanlangan(ms);
    if (yoqilgan) await oraliqQoy(ms).catch(() => setXato(SAQLANMADI));
  };
  return (
    <Sahifa ichki oddiyScroll sarlavha="Qurilma qulfi">
      {natija && <XabarQatori turi="ok" matn={natija} />}
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <GuruhKarta>
        <GuruhQatori
          birinchi
          sarlavha={NOM}
          izoh="Telefon begona qo'lga tushsa, pul va savdo ma'lumoti ochilmaydi."
          izohSatr={3}
          ong={
            <Ulagich
              yorliq={NOM}
              qiymat={yoqilgan}
              onChange={(yoqilsin) => boshla(yoqilsin ? "yoqish" : "ochirish")}
            />
          }
        />
      </GuruhKarta>
      <GuruhKarta sarlavha="QANDAY OCHILADI">
        <GuruhQatori
          birinchi
          ikonka="fingerprint"
          sarlavha="Barmoq izi / yuz"
          izoh="Keyingi ilova yangilanishida"
          ochiq={false}
        />
        <GuruhQatori
          ikonka="dialpad"
          sarlavha="4 xonali PIN"
          izohSatr={2}
          izoh={yoqilgan ? "Qulfni ochish uchun" : "O'rnatilmagan"}
          qiymat={yoqilgan ? "O'zgartirish" : "O'rnatish"}
          onPress={() => boshla(yoqilgan ? "ozgartir" : "yoqish")}
        />
      </GuruhKarta>
      <View>
        <GuruhSarlavha matn="QACHON SO'RASIN" />
        <SegmentTanlov
          katta
          variantlar={VARIANTLAR}
          tanlangan={String(oraliqMs)}
          onTanla={(ms) => void oraliqTanla(Number(ms))}
        />
      </View>
      <Text style={u.izoh}>Ilova orqa fonda shuncha turgach, qayta ochilganda qulf so'raladi.</Text>
      <HolatChizigi
        turi="ogohlantirish"
        matn={`PIN ${XATO_CHEKKA} marta xato kiritilsa — ilovadan chiqiladi, parol bilan qayta kirasiz.`}
      />
    </Sahifa>
  );
}
