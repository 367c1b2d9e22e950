import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { xatoMatni } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import type { KalitNom } from "@/domain/core/turlar";
import { SAVDO_TUR_NOM_MAX } from "@/domain/trade/savdo";
import { qismNomi } from "@/domain/trade/savdoQatori";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useQulfUslubi } from "@/ui/keyboard/qulf";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { savdoTurQosh, type YangiTur } from "./savdoTurlari";

type Birlik = "KG" | "DONA";

const BIRLIKLAR: readonly KalitNom<Birlik>[] = [
  { kalit: "KG", nom: "kg" },
  { kalit: "DONA", nom: "dona" },
];

interface Props {
  korinadi: boolean;
  /** Meat parts that can still be added. */
  qismlar: readonly string[];
  onYop: () => void;
  /** The sheet waits for what the caller does with the new kind. */
  onQoshildi: (tur: { id?: string; qism: string | null }) => Promise<void>;
}

const SARLAVHA = "Mahsulot turi qo'shish";

/** Adds a kind of goods to the farm: a part of the meat, or a product of its own. */
export function SavdoTurQoshVaraq({ korinadi, qismlar, onYop, onQoshildi }: Props) {
  const { r, u } = useTema();
  const { api } = useSessiya();
  const { band, xato, setXato, yoz, boshqaYozuv } = useYozuvYuborish("qoshadi", {
    yopadi: true,
    nomi: SARLAVHA,
  });
  const qulf = useQulfUslubi();
  const [nom, setNom] = useState("");
  const [birlik, setBirlik] = useState<Birlik>("KG");

  const bosh = () => {
    setNom("");
    setBirlik("KG");
  };
  const qosh = (tur: YangiTur) => {
    const qism = "qism" in tur ? tur.qism : null;
    return yoz({ yol: "/savdo/tur", tana: tur, nishon: qism }, (kalit) => savdoTurQosh(api, tur, kalit), {
      keyin: async ({ id }) => {
        bosh();
        try {
          await onQoshildi({ id, qism });
        } catch (e) {
          setXato(xatoMatni(e));
        }
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Savdo turi" }),
    });
  };

  return (
    <Varaq
      katta
      korinadi={korinadi}
      sarlavha={SARLAVHA}
      onYop={() => {
        if (band) return;
        bosh();
        boshqaYozuv();
        onYop();
      }}
    >
      <View style={[uslub.ichi, qulf]}>
        {qismlar.length > 0 && (
          <>
            <Text style={u.izoh}>Tayyor qismlar</Text>
            <View style={uslub.chiplar}>
              {qismlar.map((qism) => (
                <Pressable
                  key={qism}
                  accessibilityRole="button"
                  aria-label={`${qismNomi(qism)} — tab qo'shish`}
                  disabled={band}
                  onPress={() => qosh({ qism })}
                  style={({ pressed }) => [
                    uslub.chip,
                    { backgroundColor: r.urguYumshoq },
                    (band || pressed) && uslub.xira,
                  ]}
                >
                  <Text style={[u.matnQalin, { color: r.urguMatn }]}>{`+ ${qismNomi(qism)}`}</Text>
                </Pressable>
              ))}
            </View>
          </>
        )}
        <Text style={u.izoh}>O'z mahsuloti</Text>
        <MatnMaydon
          sarlavha="Nom"
          majburiy
          placeholder="Masalan: Go'ng"
          maxUzunlik={SAVDO_TUR_NOM_MAX}
          qiymat={nom}
          onChange={setNom}
        />
        <Text style={u.izoh}>Birlik</Text>
        <Tablar yumshoq variantlar={BIRLIKLAR} tanlangan={birlik} onTanla={setBirlik} />
        {xato != null && <XabarQatori turi="xato" matn={xato} />}
        <AsosiyTugma
          matn="Qo'shish"
          ikonka="plus"
          ochiq={nom.trim() !== ""}
          yuklanmoqda={band}
          onPress={() => qosh({ nom: nom.trim(), birlik })}
        />
      </View>
    </Varaq>
  );
}

const uslub = StyleSheet.create({
  ichi: { gap: oraliq.md },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  chip: {
    minHeight: ENG_KICHIK_BOSISH,
    justifyContent: "center",
    paddingHorizontal: oraliq.lg,
    borderRadius: radius.toliq,
  },
  xira: { opacity: 0.5 },
});
