import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import type { TortishBekorTanasi, TortishTuzatishTanasi, TortishYozuvi } from "@/data/slaughter/javoblar";
import { soatMatni } from "@/domain/core/lahza";
import { miqdorMatn, yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { OZBEKISTON_SILJISH_DAQIQA } from "@/domain/core/sana";
import { ifodaMatni, taroziMatnKg } from "@/domain/core/tarozi";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { QulfDoirasi, useQulfUslubi } from "@/ui/keyboard/qulf";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { Nishon } from "@/ui/kit/Nishon";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

interface Props {
  t: TortishYozuvi;
  raqam: number;
  /** Null where nothing can be changed any more. */
  onTuzatish: (() => void) | null;
  tuzatilmoqda: boolean;
  onTugadi: () => void;
  qayta: () => void;
}

const soati = (vaqt: string) => soatMatni(vaqt, OZBEKISTON_SILJISH_DAQIQA) || "—";

/** One weighing. What was corrected or cancelled stays in the list, struck through. */
export function TortishSatri({ t, raqam, onTuzatish, tuzatilmoqda, onTugadi, qayta }: Props) {
  const { r, u } = useTema();
  const faol = t.holat === "FAOL";
  const versiya = t.versiya > 1 ? ` · v${t.versiya}` : "";
  const izoh = t.usul === "BRUTTO_TARA" ? "Brutto − tara = sof" : "Sof vazn";
  return (
    <View style={[u.karta, uslub.karta, !faol && uslub.xira]}>
      <View style={[u.qator, uslub.bosh]}>
        <Text style={[u.izoh, uslub.nom]}>
          {`${raqam}-tortish · ${t.operator ?? "—"} · ${soati(t.vaqt)}${versiya}`}
        </Text>
        {!faol && <Nishon turi="neytral" matn={t.holat === "BEKOR" ? "Bekor" : "Tuzatildi"} />}
        {faol && onTuzatish && (
          <Pressable
            accessibilityRole="button"
            aria-label="Tuzatish"
            aria-expanded={tuzatilmoqda}
            onPress={onTuzatish}
            style={({ pressed }) => [uslub.qalam, pressed && u.bosilgan]}
          >
            <Glif nom="pencil-outline" olcham={22} rang={r.urguMatn} />
          </Pressable>
        )}
      </View>
      <Text style={[u.matn, !faol && uslub.ochirilgan]}>
        {t.ifoda ? `${ifodaMatni(t.ifoda)} = ` : ""}
        <Text style={u.matnQalin}>{`${yaxlitMiqdorMatn(t.sofKg)} kg`}</Text>
      </Text>
      <Text style={u.izoh}>{t.sabab ? `${izoh} · sabab: ${t.sabab}` : izoh}</Text>
      {faol && tuzatilmoqda && (
        <QulfDoirasi>
          <Tuzatish id={t.id} onTugadi={onTugadi} qayta={qayta} />
        </QulfDoirasi>
      )}
    </View>
  );
}

/** A correction and a cancellation are two writes: each has a key of its own. */
function Tuzatish({ id, onTugadi, qayta }: Pick<Props, "onTugadi" | "qayta"> & { id: string }) {
  const { r, u } = useTema();
  const { api } = useSessiya();
  const tuzatish = useYozuvYuborish("qoshadi", { yopadi: true });
  const bekor = useYozuvYuborish("qoshadi", { yopadi: true });
  const qulf = useQulfUslubi();
  const { nofaol } = useNavbatsizAmalDarvozasi("tortish");
  const [vazn, setVazn] = useState("");
  const [xomSabab, setSabab] = useState("");
  const sabab = xomSabab.trim();
  const { kg, xato: vaznXatosi } = taroziMatnKg(vazn);
  const band = tuzatish.band || bekor.band;

  const yubor = (
    yuborish: typeof bekor,
    amal: "tuzatish" | "bekor",
    tana: TortishTuzatishTanasi | TortishBekorTanasi,
    qiymat?: string,
  ) => {
    const yozuv = { yol: `/tortish/${id}/${amal}`, tana };
    const yoz = async (kalit: string) => {
      try {
        return await api("POST", yozuv.yol, tana, kalit);
      } catch (e) {
        // It may have got through all the same, and then the row is closed
        qayta();
        throw e;
      }
    };
    tuzatish.setXato(null);
    bekor.setXato(null);
    void yuborish.yoz(yozuv, yoz, {
      keyin: () => {
        onTugadi();
        qayta();
      },
      kapsula: () => (qiymat ? saqlashKapsulasi({ bolim: "Tarozi", qisqa: "tuzatish", qiymat }) : null),
    });
  };
  const bekorOchiq = sabab !== "" && !band && !nofaol;
  const xato = tuzatish.xato ?? bekor.xato;

  return (
    <View style={[uslub.tuzatish, qulf]}>
      <SonMaydon
        sarlavha="Yangi sof vazn"
        birlik="kg"
        kasr={3}
        qiymat={vazn}
        onChange={setVazn}
        xato={vaznXatosi}
      />
      <MatnMaydon sarlavha="Sabab" majburiy maxUzunlik={200} qiymat={xomSabab} onChange={setSabab} />
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <View style={uslub.tugmalar}>
        <View style={uslub.tugma}>
          <AsosiyTugma
            matn="Tuzatish"
            navbatsiz="tortish"
            ochiq={kg != null && sabab !== "" && !bekor.band}
            yuklanmoqda={tuzatish.band}
            onPress={() =>
              yubor(
                tuzatish,
                "tuzatish",
                { usul: "SOF", sofKg: kg, ifoda: vazn, sabab },
                `${miqdorMatn(kg)} kg`,
              )
            }
          />
        </View>
        <Pressable
          accessibilityRole="button"
          disabled={!bekorOchiq}
          onPress={() => yubor(bekor, "bekor", { sabab })}
          style={({ pressed }) => [
            uslub.tugma,
            uslub.bekor,
            { borderColor: sabab === "" ? r.chiziq : r.yomon },
            pressed && u.bosilgan,
          ]}
        >
          <Text style={[u.matnQalin, { color: bekorOchiq ? r.yomon : r.matn3 }]}>Bekor qilish</Text>
        </Pressable>
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.xs },
  xira: { opacity: 0.6 },
  bosh: { gap: oraliq.sm, minHeight: 28 },
  nom: { flex: 1 },
  qalam: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    marginVertical: -oraliq.sm,
    marginRight: -oraliq.sm,
    alignItems: "center",
    justifyContent: "center",
  },
  ochirilgan: { textDecorationLine: "line-through" },
  tuzatish: { gap: oraliq.md, marginTop: oraliq.sm },
  tugmalar: { flexDirection: "row", gap: oraliq.sm },
  tugma: { flex: 1 },
  bekor: {
    minHeight: ENG_KICHIK_BOSISH + 4,
    alignSelf: "flex-start",
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
});
