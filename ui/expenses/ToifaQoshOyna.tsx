import { useState } from "react";
import { ScrollView, View } from "react-native";
import type { YangiToifaJavobi, YangiToifaTanasi } from "@/data/expenses/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { TOIFA_NOM_MAX, toifaNomiTozala } from "@/domain/core/shablonlar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { Yorliq } from "@/ui/forms/Yorliq";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { IkonkaTanlov } from "./IkonkaTanlov";

/** What is to be created: a category, or a sub-category of `ota`. */
export interface ToifaMaqsadi {
  ota?: { id: string; nom: string };
}

interface Props {
  /** Null hides the sheet. */
  maqsad: ToifaMaqsadi | null;
  onYop: () => void;
  /** The caller closes the sheet. */
  onQoshildi: (javob: Partial<YangiToifaJavobi>) => void;
}

export function ToifaQoshOyna({ maqsad, onYop, onQoshildi }: Props) {
  const { api } = useSessiya();
  const { band, xato, yoz, boshqaYozuv } = useYozuvYuborish("qoshadi");
  const [matn, setMatn] = useState("");
  const [ikonka, setIkonka] = useState<string | null>(null);
  // The words stay while the sheet slides out
  const [oxirgi, setOxirgi] = useState(maqsad);
  if (maqsad && maqsad !== oxirgi) setOxirgi(maqsad);
  const ota = (maqsad ?? oxirgi)?.ota;
  const nom = toifaNomiTozala(matn);

  const tozala = () => {
    setMatn("");
    setIkonka(null);
    // What is typed after the next opening is another category
    boshqaYozuv();
  };
  const yop = () => {
    if (band) return;
    tozala();
    onYop();
  };
  const qosh = () => {
    if (!nom.ok) return;
    const tana: YangiToifaTanasi = { nom: nom.nom, otaId: ota?.id ?? null, ikonka };
    const yozuv = { yol: "/xarajat/toifa", tana };
    void yoz(yozuv, (kalit) => api<YangiToifaJavobi>("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: (javob) => {
        tozala();
        onQoshildi(javob);
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Toifa", qisqa: nom.nom }),
    });
  };

  return (
    <Varaq
      katta
      korinadi={maqsad != null}
      onYop={yop}
      sarlavha={ota ? `${ota.nom} — yangi tur` : "Yangi toifa"}
      cta={<AsosiyTugma matn={band ? "Saqlanmoqda…" : "Qo'shish"} ochiq={nom.ok && !band} onPress={qosh} />}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ gap: oraliq.lg }}>
        <MatnMaydon
          sarlavha={ota ? "Tur nomi" : "Toifa nomi"}
          majburiy
          qiymat={matn}
          onChange={setMatn}
          maxUzunlik={TOIFA_NOM_MAX}
          placeholder={ota ? "Masalan: Xlorka" : "Masalan: Qadoqlash"}
          xato={matn !== "" && !nom.ok ? nom.xato : null}
        />
        <View>
          <Yorliq
            matn="Ikonka"
            tushuntirish="Namunalardan birini tanlang. Tanlamasangiz oddiy yorliq belgisi qo'yiladi."
          />
          <IkonkaTanlov tanlangan={ikonka} onTanla={setIkonka} />
        </View>
        {!ota && (
          <Info matn="Toifa ichida «Umumiy» tur o'zi ochiladi; keyin «+ Tur» bilan boshqa turlar qo'shasiz." />
        )}
        {xato && <XabarQatori turi="xato" matn={xato} />}
      </ScrollView>
    </Varaq>
  );
}
