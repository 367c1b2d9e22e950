import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { TOIFA_NOM_MAX, toifaNomiTozala } from "@/domain/core/shablonlar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { Yorliq } from "@/ui/forms/Yorliq";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { Varaq } from "@/ui/kit/Varaq";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { IkonkaTanlov, type StandartIkonka } from "./IkonkaTanlov";

interface Props<Javob> {
  ochiq: boolean;
  sarlavha: string;
  nomYorligi: string;
  /** An example of a name. */
  namuna: string;
  ikonkaIzohi: string;
  standart?: StandartIkonka;
  /** Above the name. */
  boshi?: ReactNode;
  /** Below the icons. */
  izoh?: ReactNode;
  /** Section of the toast. */
  bolim: string;
  yol: string;
  /** The body; null while more than a name is missing. */
  tana: ((nom: string, ikonka: string | null) => object) | null;
  onYop: () => void;
  /** The caller closes the sheet. */
  onQoshildi: (javob: Partial<Javob>) => void;
}

/** Something new with a name and an icon of its own, in the middle of other work. */
export function QoshishOynasi<Javob>(p: Props<Javob>) {
  const { api } = useSessiya();
  // Named by itself: the page's title would tell of the expense or purchase, which isn't sent yet
  const { band, xato, yoz, boshqaYozuv } = useYozuvYuborish("qoshadi", { yopadi: true, nomi: p.sarlavha });
  const [matn, setMatn] = useState("");
  const [ikonka, setIkonka] = useState<string | null>(null);
  const nom = toifaNomiTozala(matn);

  const tozala = () => {
    setMatn("");
    setIkonka(null);
    // What is typed after the next opening is another one
    boshqaYozuv();
  };
  const yop = () => {
    if (band) return;
    tozala();
    p.onYop();
  };
  const qosh = () => {
    if (!p.tana || !nom.ok) return;
    const yozuv = { yol: p.yol, tana: p.tana(nom.nom, ikonka) };
    void yoz(yozuv, (kalit) => api<Javob>("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: (javob) => {
        tozala();
        p.onQoshildi(javob);
      },
      kapsula: () => saqlashKapsulasi({ bolim: p.bolim, qisqa: nom.nom }),
    });
  };

  return (
    <Varaq
      katta
      korinadi={p.ochiq}
      onYop={yop}
      sarlavha={p.sarlavha}
      cta={
        <SaqlashQismi
          xato={xato}
          matn={band ? "Saqlanmoqda…" : "Qo'shish"}
          ochiq={p.tana != null && nom.ok && !band}
          onPress={qosh}
        />
      }
    >
      <KlaviaturaScroll contentContainerStyle={{ gap: oraliq.lg }}>
        {p.boshi}
        <MatnMaydon
          sarlavha={p.nomYorligi}
          majburiy
          qiymat={matn}
          onChange={setMatn}
          maxUzunlik={TOIFA_NOM_MAX}
          placeholder={p.namuna}
          xato={matn !== "" && !nom.ok ? nom.xato : null}
        />
        <View>
          <Yorliq matn="Ikonka" tushuntirish={p.ikonkaIzohi} />
          <IkonkaTanlov tanlangan={ikonka} onTanla={setIkonka} standart={p.standart} />
        </View>
        {p.izoh}
      </KlaviaturaScroll>
    </Varaq>
  );
}
