import { useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import type { VaznUsuli } from "@/domain/core/olchash";
import { sonMatn } from "@/domain/core/son";
import { kalkDonalabMatni, kalkOstkiMatni } from "@/domain/core/vaznKiritish";
import type { KalkTarixQatori } from "@/domain/trade/kalkJurnal";
import { type KalkVaraqKorinishi, varaqKorinishi } from "@/domain/trade/kalkVaraq";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Glif } from "@/ui/kit/Glif";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { Varaq } from "@/ui/kit/Varaq";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { ekranMatni } from "./ekranMatni";
import { KalkKlaviatura } from "./KalkKlaviatura";
import { KalkLenta } from "./KalkLenta";
import { KalkTarixi } from "./KalkTarixi";
import { klaviaturaBalandligi, TUGMA, TUGMA_ORALIQ } from "./tugmalar";
import { type KalkTugmalari, useTugmalar } from "./useTugmalar";

export interface KalkVaraqProps extends KalkTugmalari {
  onYop: () => void;
  /** Counts heads. */
  boshRejimi?: boolean;
  /** "YAKKA": every weighing is one bird. */
  usul?: VaznUsuli;
  joyNom?: string;
  bosh?: string;
  /** In place of the usual caption. */
  ostki?: string;
  /** Whether the caller has stored what was typed. */
  saqlandi?: boolean;
  /** The field already holds a value, which an empty calculator clears. */
  tozalashMumkin?: boolean;
  /** An error of the caller's own; it blocks confirming. */
  xato?: string | null;
  /** Rows of the journal. */
  tarix?: readonly KalkTarixQatori[];
}

/** Adds up what is read off a scale, or counts heads. Shown for as long as the caller draws it. */
export function KalkVaraq(props: KalkVaraqProps) {
  return (
    <Varaq korinadi katta onYop={props.onYop}>
      <Ichi {...props} />
    </Varaq>
  );
}

/** What stands above and below the keypad. */
const QOLGAN_BALANDLIK = 368;
const ENG_KICHIK_TUGMA = 48;

/** On a low or narrow screen the keys give way, not the total. */
function useTugmaOlchami(): number {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const boyiga = (height - top - bottom - QOLGAN_BALANDLIK - 4 * TUGMA_ORALIQ) / 5;
  const eniga = (width - 2 * oraliq.lg - 3 * TUGMA_ORALIQ) / 4;
  return Math.floor(Math.min(TUGMA, eniga, Math.max(ENG_KICHIK_TUGMA, boyiga)));
}

function Ichi(props: KalkVaraqProps) {
  const { h, usul = "GURUH", joyNom = "", bosh = "", boshRejimi = false, tarix } = props;
  const m = boshRejimi ? "bosh" : "kg";
  const { r, u } = useTema();
  const [tarixda, setTarixda] = useState(false);
  const tepa = useRef<ScrollView>(null);
  const olcham = useTugmaOlchami();
  const tugmalar = useTugmalar(props, m);
  const k = varaqKorinishi(h, m);
  const yakka = usul === "YAKKA" ? kalkDonalabMatni(h) : null;
  // an amount never breaks in two
  const jami = `${k.natija} ${k.birlik}`.replaceAll(" ", UZILMAS_BOSHLIQ);
  const xato = props.xato ?? k.xato;
  const tarixniAlmashtir = () => {
    tugmalar.sorovniYop();
    setTarixda(!tarixda);
  };
  const ekranniKorsat = () => tepa.current?.scrollToEnd({ animated: false });
  const nom = yakka ? "Kalkulyator · donalab" : "Kalkulyator";

  return (
    <>
      {/* With large letters on a low screen this part scrolls; the keys stay. */}
      <ScrollView
        ref={tepa}
        style={uslub.tepa}
        contentContainerStyle={uslub.tepaIchi}
        keyboardShouldPersistTaps="always"
        onContentSizeChange={ekranniKorsat}
        onLayout={ekranniKorsat}
      >
        <View style={u.qator}>
          {tarix && <TarixTugmasi tarixda={tarixda} onPress={tarixniAlmashtir} />}
          <View style={uslub.nomlar}>
            <Text accessibilityRole="header" style={[u.bolimSarlavha, uslub.nom]}>
              {tarixda ? "Tarix" : nom}
            </Text>
            <Text style={u.izoh}>{props.ostki ?? kalkOstkiMatni(usul, joyNom, bosh)}</Text>
          </View>
          {props.saqlandi !== undefined && <Saqlandi saqlandi={props.saqlandi} />}
        </View>
        <View style={[uslub.xulosa, { backgroundColor: r.urguYumshoq }]}>
          <View style={[u.qator, uslub.xulosaQatori]}>
            <Text style={u.matn}>{`Jami · ${sonMatn(k.soni)} ta`}</Text>
            <Text {...BITTA_QATOR} minimumFontScale={0.6} style={[u.ortaRaqam, uslub.jami]}>
              {jami}
            </Text>
          </View>
          {yakka && (
            <Text style={[u.izoh, { color: r.matn }]}>
              {[
                `${yakka.bosh} bosh`,
                `o'rtacha ${yakka.ortacha}`,
                yakka.cvFoiz != null && `CV ${sonMatn(yakka.cvFoiz, 1)}%`,
              ]
                .filter(Boolean)
                .join(" · ")}
            </Text>
          )}
        </View>
        <KalkLenta tortishlar={h.tortishlar} />
        <Ekran {...k} />
        <ElonMatni matn={xato} style={[uslub.ongda, { color: r.yomon }]} />
        {tugmalar.soralmoqda && (
          <TozalashSorovi jami={jami} onYoq={tugmalar.sorovniYop} onTozala={tugmalar.hammasiniTozala} />
        )}
      </ScrollView>
      <View style={{ height: klaviaturaBalandligi(olcham) }}>
        {tarixda && tarix ? (
          <KalkTarixi qatorlar={tarix} />
        ) : (
          <KalkKlaviatura olcham={olcham} onBos={tugmalar.bos} />
        )}
      </View>
      <View style={uslub.past}>
        <View style={uslub.bekor}>
          <SokinTugma tur="toliq" matn="Bekor" onPress={props.onYop} />
        </View>
        <View style={uslub.tasdiq}>
          <AsosiyTugma
            matn={`Tasdiqlash · ${yakka ? `${yakka.bosh}${UZILMAS_BOSHLIQ}bosh` : jami}`}
            ochiq={xato == null && (k.tasdiqOchiq || !!props.tozalashMumkin)}
            onPress={tugmalar.tasdiqla}
          />
        </View>
      </View>
    </>
  );
}

function TarixTugmasi({ tarixda, onPress }: { tarixda: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={tarixda ? "Klaviaturaga qaytish" : "Tarix"}
      onPress={onPress}
      style={({ pressed }) => [uslub.tarix, pressed && u.bosilgan]}
    >
      <Glif nom={tarixda ? "dialpad" : "history"} olcham={26} rang={r.urguMatn} />
    </Pressable>
  );
}

function Saqlandi({ saqlandi }: { saqlandi: boolean }) {
  const { r, u } = useTema();
  const rang = saqlandi ? r.yaxshi : r.yomon;
  return (
    <View style={u.qator}>
      <View style={[uslub.nuqta, { backgroundColor: rang }]} />
      <Text style={[u.izoh, { color: rang }]}>{saqlandi ? "saqlandi" : "saqlanmadi"}</Text>
    </View>
  );
}

const EKRAN = 44;

/** What is being typed, or what was just added. */
function Ekran({ katta, birlik, holat, izoh }: KalkVaraqKorinishi) {
  const { r, u } = useTema();
  const { width } = useWindowDimensions();
  const qoshildi = holat === "qoshildi";
  // less the sheet's edges, the cursor and the unit
  const { matn, olcham } = ekranMatni(katta, width - 2 * oraliq.lg - 16 - 11 * (birlik.length + 1), EKRAN);
  const rang = holat === "yozilmoqda" ? r.matn : r.matn3;
  return (
    <View>
      <View accessible accessibilityLabel={`${katta} ${birlik}`} style={uslub.ekran}>
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          style={[uslub.katta, { fontSize: olcham, color: rang }]}
        >
          {matn}
        </Text>
        {!qoshildi && (
          <Text maxFontSizeMultiplier={1} style={[uslub.kursor, { color: r.urgu }]}>
            |
          </Text>
        )}
        <Text maxFontSizeMultiplier={1} style={[uslub.birlik, { color: r.matn2 }]}>{` ${birlik}`}</Text>
      </View>
      <View style={[u.qator, uslub.izohQatori]}>
        {qoshildi && <Glif nom="check" olcham={16} rang={r.yaxshi} />}
        <ElonMatni matn={izoh} style={qoshildi && [uslub.qalin, { color: r.yaxshi }]} />
      </View>
    </View>
  );
}

function TozalashSorovi({
  jami,
  onYoq,
  onTozala,
}: {
  jami: string;
  onYoq: () => void;
  onTozala: () => void;
}) {
  const { r, u } = useTema();
  return (
    <View style={[u.qator, uslub.sorov, { backgroundColor: r.yomonYumshoq }]}>
      <Text style={[u.matn, uslub.sorovMatni]}>{`Hamma sonlar (${jami}) tozalansinmi?`}</Text>
      <SokinTugma tur="chetli" matn="Yo'q" onPress={onYoq} />
      <SokinTugma tur="xavfli" matn="Tozalash" onPress={onTozala} />
    </View>
  );
}

const uslub = StyleSheet.create({
  tepa: { flexGrow: 0, flexShrink: 1 },
  tepaIchi: { gap: oraliq.xs, paddingBottom: oraliq.sm },
  nomlar: { flex: 1 },
  nom: { fontSize: 19 },
  tarix: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    marginLeft: -oraliq.md,
    alignItems: "center",
    justifyContent: "center",
  },
  nuqta: { width: 8, height: 8, borderRadius: 4, marginRight: oraliq.xs },
  xulosa: { borderRadius: radius.lg, paddingHorizontal: oraliq.md, paddingVertical: oraliq.sm },
  xulosaQatori: { gap: oraliq.md },
  jami: { flex: 1, textAlign: "right" },
  ongda: { textAlign: "right" },
  ekran: { flexDirection: "row", justifyContent: "flex-end", alignItems: "baseline", height: 54 },
  katta: { fontWeight: "700", flexShrink: 1 },
  kursor: { fontSize: 34, fontWeight: "400" },
  birlik: { fontSize: 20 },
  izohQatori: { justifyContent: "flex-end", gap: oraliq.xs, minHeight: 20 },
  qalin: { fontWeight: "700" },
  sorov: { borderRadius: radius.md, padding: oraliq.sm, gap: oraliq.xs },
  sorovMatni: { flex: 1 },
  past: { flexDirection: "row", gap: oraliq.sm, marginTop: oraliq.md },
  bekor: { flex: 1 },
  tasdiq: { flex: 2.4 },
});
