import { useState } from "react";
import { Image, Platform, Pressable, StyleSheet, View } from "react-native";
import { KUNLIK_RASM_ONLAYN } from "@/queue/kunlik";
import { useKunlikOflayn } from "@/ui/forms/kunlikNavbat";
import { Yorliq } from "@/ui/forms/Yorliq";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius, shrift } from "@/ui/theme/tokenlar";
import { izohBalandligi } from "./izohBalandligi";
import { FOTO_MAX, type IzohFoto } from "./useIzohFoto";

const IZOH_MAX = 500;
const ICHKI = 2 * oraliq.md;
const ENG_KAM = 44 + ICHKI;

export interface IzohQatoriProps {
  qiymat: string;
  onChange: (matn: string) => void;
  placeholder?: string;
  /** Absent: the note takes no photos. */
  foto?: IzohFoto;
}

/** A note with up to three photos. */
export function IzohQatori({ qiymat, onChange, placeholder, foto }: IzohQatoriProps) {
  const { r } = useTema();
  const [balandlik, setBalandlik] = useState(ENG_KAM);
  const oflayn = useKunlikOflayn();
  return (
    <View>
      <Yorliq matn={foto ? "Izoh va rasm (ixtiyoriy)" : "Izoh (ixtiyoriy)"} />
      <View style={[uslub.quti, { backgroundColor: r.oraliqFon }]}>
        <View style={uslub.yozish}>
          <BelgiChiz belgi="note.chat" olcham={24} style={uslub.belgi} />
          <TextInput
            aria-label="Izoh"
            multiline
            scrollEnabled={false}
            maxLength={IZOH_MAX}
            value={qiymat}
            onChangeText={onChange}
            placeholder={placeholder}
            onContentSizeChange={({ nativeEvent }) =>
              setBalandlik(izohBalandligi(nativeEvent.contentSize.height, ENG_KAM, ICHKI, Platform.OS))
            }
            style={[uslub.matn, { color: r.matn, height: qiymat === "" ? ENG_KAM : balandlik }]}
          />
        </View>
        {foto && foto.fotolar.length > 0 && <Rasmlar {...foto} />}
        {(foto || qiymat !== "") && (
          <View style={uslub.pastki}>
            {foto && <RasmTugmasi soni={foto.fotolar.length} oflayn={oflayn} onPress={foto.ochish} />}
            {qiymat !== "" && (
              <Text style={[uslub.sanoq, { color: r.matn2 }]}>
                {qiymat.length} / {IZOH_MAX}
              </Text>
            )}
          </View>
        )}
      </View>
      <ElonMatni matn={foto?.xato} style={[uslub.ostki, { color: r.yomon }]} />
      <ElonMatni matn={foto && oflayn ? KUNLIK_RASM_ONLAYN : null} style={uslub.ostki} />
    </View>
  );
}

function Rasmlar({ fotolar, olibTashla }: IzohFoto) {
  const { r } = useTema();
  return (
    <View style={uslub.rasmlar}>
      {fotolar.map(({ uri }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one photo may be attached twice, and they hold no state
        <View key={i}>
          <Image
            accessible
            accessibilityLabel={`${i + 1}-rasm`}
            source={{ uri }}
            style={[uslub.rasm, { backgroundColor: r.ustun }]}
          />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${i + 1}-rasmni olib tashlash`}
            onPress={() => olibTashla(i)}
            style={uslub.olish}
          >
            <View style={[uslub.olishDoira, { backgroundColor: r.matn }]}>
              <Glif nom="close" olcham={14} rang={r.karta} />
            </View>
          </Pressable>
        </View>
      ))}
    </View>
  );
}

function RasmTugmasi({ soni, oflayn, onPress }: { soni: number; oflayn: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  const tola = soni >= FOTO_MAX;
  let sabab = "rasmga olish yoki galereyadan tanlash";
  if (oflayn) sabab = KUNLIK_RASM_ONLAYN;
  else if (tola) sabab = `${FOTO_MAX} tadan ortiq bo'lmaydi`;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Rasm qo'shish: ${sabab}`}
      disabled={tola || oflayn}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.qoshish,
        { backgroundColor: r.karta },
        pressed && u.bosilgan,
        (tola || oflayn) && uslub.yopiq,
      ]}
    >
      <Glif nom="camera" olcham={20} rang={r.urguMatn} />
      <Text style={[uslub.qoshishMatni, { color: r.urguMatn }]}>
        {soni > 0 ? `Rasm ${soni} / ${FOTO_MAX}` : "Rasm"}
      </Text>
    </Pressable>
  );
}

const RASM = 64;
const OLISH = 40;

const uslub = StyleSheet.create({
  quti: { borderRadius: radius.xl, overflow: "hidden" },
  yozish: { flexDirection: "row" },
  belgi: { marginLeft: oraliq.md, marginTop: oraliq.md },
  matn: {
    flex: 1,
    minWidth: 0,
    padding: oraliq.md,
    fontSize: shrift.matn.olcham,
    lineHeight: 22,
    textAlignVertical: "top",
  },
  rasmlar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.md, padding: oraliq.md },
  rasm: { width: RASM, height: RASM, borderRadius: radius.md },
  // The mark sits in the corner; the thumb gets more.
  olish: {
    position: "absolute",
    top: -oraliq.md,
    right: -oraliq.md,
    width: OLISH,
    height: OLISH,
    alignItems: "center",
    justifyContent: "center",
  },
  olishDoira: { width: 22, height: 22, borderRadius: 11, alignItems: "center", justifyContent: "center" },
  pastki: { flexDirection: "row", alignItems: "center", padding: oraliq.sm, gap: oraliq.sm },
  qoshish: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderRadius: radius.md,
  },
  qoshishMatni: { fontSize: 16, fontWeight: "600" },
  yopiq: { opacity: 0.5 },
  sanoq: { marginLeft: "auto", fontSize: 12, paddingRight: oraliq.sm },
  ostki: { marginTop: oraliq.xs },
});
