import { useState } from "react";
import { ScrollView, View } from "react-native";
import type { YangiMahsulotJavobi } from "@/data/purchases/javoblar";
import { YANGI_MAHSULOT_TURLARI, type YangiMahsulotTuri } from "@/data/purchases/mahsulotTanlovi";
import { mahsulotBelgisi } from "@/data/purchases/plitkalar";
import { useSessiya } from "@/data/session/turlar";
import { TOIFA_NOM_MAX, toifaNomiTozala } from "@/domain/core/shablonlar";
import { IkonkaTanlov } from "@/ui/expenses/IkonkaTanlov";
import { Chiplar } from "@/ui/forms/Chiplar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { Yorliq } from "@/ui/forms/Yorliq";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { MahsulotBelgiChiz } from "@/ui/trade/MahsulotBelgi";

interface Props {
  ochiq: boolean;
  /** Null lets the user choose. */
  turi: YangiMahsulotTuri | null;
  onYop: () => void;
  /** The caller closes the sheet. */
  /** Without the product where the answer names none. */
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
  const { api } = useSessiya();
  const { band, xato, yoz, boshqaYozuv } = useYozuvYuborish("qoshadi");
  const [matn, setMatn] = useState("");
  const [tanlangan, setTanlangan] = useState<YangiMahsulotTuri | null>(null);
  const [ikonka, setIkonka] = useState<string | null>(null);
  const turi = berilgan ?? tanlangan;
  const nom = toifaNomiTozala(matn);

  const tozala = () => {
    setMatn("");
    setTanlangan(null);
    setIkonka(null);
    // What is typed after the next opening is another product
    boshqaYozuv();
  };
  const yop = () => {
    if (band) return;
    tozala();
    onYop();
  };
  const qosh = () => {
    if (turi == null || !nom.ok) return;
    const yozuv = { yol: "/xarid/mahsulot", tana: { nom: nom.nom, turi, ikonka } };
    void yoz(yozuv, (kalit) => api<YangiMahsulotJavobi>("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: ({ mahsulot }) => {
        tozala();
        onQoshildi(mahsulot, turi);
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Mahsulot", qisqa: nom.nom }),
    });
  };

  return (
    <Varaq
      katta
      korinadi={ochiq}
      onYop={yop}
      sarlavha={sarlavhasi(berilgan)}
      cta={
        <AsosiyTugma
          matn={band ? "Saqlanmoqda…" : "Qo'shish"}
          ochiq={turi != null && nom.ok && !band}
          onPress={qosh}
        />
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ gap: oraliq.lg }}>
        {berilgan == null && (
          <View>
            <Yorliq matn="Turi" majburiy />
            <Chiplar variantlar={TURLAR} tanlangan={tanlangan} onTanla={setTanlangan} />
          </View>
        )}
        <MatnMaydon
          sarlavha="Nomi"
          majburiy
          qiymat={matn}
          onChange={setMatn}
          maxUzunlik={TOIFA_NOM_MAX}
          placeholder={turi === "YEM" ? "Masalan: Broyler Premium" : "Masalan: Vitamin AD3"}
          xato={matn !== "" && !nom.ok ? nom.xato : null}
        />
        <View>
          <Yorliq
            matn="Ikonka"
            tushuntirish="Namunalardan birini tanlang. Tanlamasangiz turining belgisi qo'yiladi."
          />
          <IkonkaTanlov
            tanlangan={ikonka}
            onTanla={setIkonka}
            standart={{
              chiz: (rang) => (
                <MahsulotBelgiChiz belgi={mahsulotBelgisi(null, turi)} olcham={22} rang={rang} />
              ),
            }}
          />
        </View>
        <Text style={[u.izoh, { color: r.matn2 }]}>
          Shu nom allaqachon bo'lsa — yangisi ochilmaydi, mavjudi tanlanadi.
        </Text>
        {xato && <XabarQatori turi="xato" matn={xato} />}
      </ScrollView>
    </Varaq>
  );
}
