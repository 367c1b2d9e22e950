import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { SAVDO_TUR_NOM_MAX } from "@/domain/trade/savdo";
import type { SavdoTabi } from "@/domain/trade/savdoQatori";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import type { GlifNomi } from "@/ui/icons/glif";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { savdoTurNomOzgartir, savdoTurOlibTashla } from "./savdoTurlari";

interface Props {
  /** A kind that the farm added itself; anything else has no menu. */
  tab: SavdoTabi | null;
  olibTashlash: boolean;
  onYop: () => void;
  /** The menu waits until the new tabs are there. */
  onOzgardi: () => Promise<unknown>;
}

const OLISH = "Tabni olib tashlash";

/** Another name for an added kind of goods, or its removal. */
export function SavdoTurMenyu({ tab, olibTashlash, onYop, onOzgardi }: Props) {
  const { u } = useTema();
  const { api } = useSessiya();
  const nomlash = useYozuvYuborish("qoyadi");
  // A second removal under a new key would be refused: the type is gone
  const olish = useYozuvYuborish("qoshadi", { nomi: OLISH });
  const [holat, setHolat] = useState<"menyu" | "nom" | "olish">("menyu");
  const [nom, setNom] = useState("");
  const id = tab?.savdoTabId;
  if (!tab || id === undefined) return null;

  const yangiNom = nom.trim();
  const yop = () => {
    if (nomlash.band || olish.band) return;
    setHolat("menyu");
    nomlash.boshqaYozuv();
    olish.boshqaYozuv();
    onYop();
  };
  const tugadi = async () => {
    // the name has changed, whether the new tabs come or not
    await onOzgardi().catch(() => {});
    setHolat("menyu");
    onYop();
  };
  const nomla = () =>
    nomlash.yoz(
      { yol: `/savdo/tur/${id}`, tana: yangiNom },
      (kalit) => savdoTurNomOzgartir(api, id, yangiNom, kalit),
      { keyin: tugadi, kapsula: () => saqlashKapsulasi({ bolim: "Savdo turi", qisqa: yangiNom }) },
    );
  const olibTashla = () =>
    olish.yoz(
      { yol: `/savdo/tur/${id}/olib-tashlash`, tana: null },
      (kalit) => savdoTurOlibTashla(api, id, kalit),
      {
        keyin: tugadi,
      },
    );

  return (
    <>
      <Varaq
        katta
        korinadi={holat !== "olish"}
        sarlavha={tab.nom}
        onYop={yop}
        cta={
          holat === "nom" && (
            <AsosiyTugma
              matn="Saqlash"
              ikonka="check"
              ochiq={yangiNom !== "" && yangiNom !== tab.nom}
              yuklanmoqda={nomlash.band}
              onPress={nomla}
            />
          )
        }
      >
        {holat === "nom" ? (
          <View style={uslub.ichi}>
            <MatnMaydon
              sarlavha="Yangi nom"
              majburiy
              maxUzunlik={SAVDO_TUR_NOM_MAX}
              qotgan={nomlash.band}
              qiymat={nom}
              onChange={setNom}
            />
            {nomlash.xato != null && <XabarQatori turi="xato" matn={nomlash.xato} />}
          </View>
        ) : (
          <View style={uslub.ichi}>
            {tab.productId !== undefined && (
              <MenyuQatori
                ikonka="pencil-outline"
                matn="Nomini o'zgartirish"
                onPress={() => {
                  setNom(tab.nom);
                  setHolat("nom");
                }}
              />
            )}
            {olibTashlash && (
              <MenyuQatori
                xavfli
                ikonka="trash-can-outline"
                matn="Olib tashlash"
                onPress={() => setHolat("olish")}
              />
            )}
            {tab.productId === undefined && !olibTashlash && (
              <Text style={u.izoh}>Bu tab uchun amal yo'q</Text>
            )}
          </View>
        )}
      </Varaq>
      <TasdiqOynasi
        xavfli
        korinadi={holat === "olish"}
        amal={OLISH}
        qatorlar={[
          { belgi: "nav.list", sarlavha: "Tab", qiymat: tab.nom },
          { belgi: "doc.outline", sarlavha: "Eski sotuvlar", qiymat: "o'z nomi bilan qoladi" },
        ]}
        tasdiqMatni="Olib tashlash"
        xato={olish.xato}
        onTasdiq={olibTashla}
        onBekor={() => {
          olish.setXato(null);
          setHolat("menyu");
        }}
      />
    </>
  );
}

interface QatorProps {
  ikonka: GlifNomi;
  matn: string;
  onPress: () => void;
  xavfli?: boolean;
}

function MenyuQatori({ ikonka, matn, onPress, xavfli = false }: QatorProps) {
  const { r, u } = useTema();
  const rang = xavfli ? r.yomon : r.matn;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        uslub.qator,
        { backgroundColor: xavfli ? r.yomonYumshoq : r.oraliqFon },
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom={ikonka} olcham={22} rang={rang} />
      <Text style={[u.matnQalin, { color: rang }]}>{matn}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  ichi: { gap: oraliq.sm },
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    minHeight: ENG_KICHIK_BOSISH + 8,
    paddingHorizontal: oraliq.lg,
    borderRadius: radius.md,
  },
});
