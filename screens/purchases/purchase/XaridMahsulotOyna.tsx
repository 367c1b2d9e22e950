import { useState } from "react";
import { View } from "react-native";
import type { YangiMahsulotJavobi } from "@/data/purchases/javoblar";
import { YANGI_MAHSULOT_TURLARI, type YangiMahsulotTuri } from "@/data/purchases/mahsulotTanlovi";
import { mahsulotBelgisi } from "@/data/purchases/plitkalar";
import type { XaridMahsulotiTanasi } from "@/data/purchases/tanalar";
import { QoshishOynasi } from "@/ui/expenses/QoshishOynasi";
import { Chiplar } from "@/ui/forms/Chiplar";
import { Yorliq } from "@/ui/forms/Yorliq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { MahsulotBelgiChiz } from "@/ui/trade/MahsulotBelgi";

interface Props {
  ochiq: boolean;
  /** Null lets the user choose. */
  turi: YangiMahsulotTuri | null;
  onYop: () => void;
  /** Without the product where the answer names none. The caller closes the sheet. */
  onQoshildi: (mahsulot: YangiMahsulotJavobi["mahsulot"] | undefined, turi: YangiMahsulotTuri) => void;
}

const TURLAR = YANGI_MAHSULOT_TURLARI.map(({ turi, nom }) => ({ kalit: turi, nom }));

function sarlavhasi(turi: YangiMahsulotTuri | null): string {
  if (turi == null) return "Yangi mahsulot";
  if (turi === "YEM") return "Yangi yem";
  return `Yangi mahsulot · ${TURLAR.find((t) => t.kalit === turi)?.nom}`;
}

/** Creates a product in the middle of a purchase. */
export function XaridMahsulotOyna({ ochiq, turi: berilgan, onYop, onQoshildi }: Props) {
  const { r, u } = useTema();
  const [tanlangan, setTanlangan] = useState<YangiMahsulotTuri | null>(null);
  const turi = berilgan ?? tanlangan;
  return (
    <QoshishOynasi<YangiMahsulotJavobi>
      ochiq={ochiq}
      sarlavha={sarlavhasi(berilgan)}
      boshi={
        berilgan == null && (
          <View>
            <Yorliq matn="Turi" majburiy />
            <Chiplar variantlar={TURLAR} tanlangan={tanlangan} onTanla={setTanlangan} />
          </View>
        )
      }
      nomYorligi="Nomi"
      namuna={turi === "YEM" ? "Masalan: Broyler Premium" : "Masalan: Vitamin AD3"}
      ikonkaIzohi="Namunalardan birini tanlang. Tanlamasangiz turining belgisi qo'yiladi."
      standart={{
        chiz: (rang) => <MahsulotBelgiChiz belgi={mahsulotBelgisi(null, turi)} olcham={22} rang={rang} />,
      }}
      izoh={
        <Text style={[u.izoh, { color: r.matn2 }]}>
          Shu nom allaqachon bo'lsa — yangisi ochilmaydi, mavjudi tanlanadi.
        </Text>
      }
      bolim="Mahsulot"
      yol="/xarid/mahsulot"
      tana={turi && ((nom, ikonka): XaridMahsulotiTanasi => ({ nom, turi, ikonka }))}
      onYop={() => {
        setTanlangan(null);
        onYop();
      }}
      onQoshildi={({ mahsulot }) => {
        setTanlangan(null);
        if (turi) onQoshildi(mahsulot, turi);
      }}
    />
  );
}
