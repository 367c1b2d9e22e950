/*
 * Builds a PDF or Excel document from analytics figures and offers actions on the result. A press
 * on a format row drops the previous file and errors, waits for a frame, takes the answer at hand
 * or fetches one for the whole life, lays it out and prepares the file. When that file arrives,
 * FaylAmallari appears below for opening, saving or sharing. One busy flag covers the whole run
 * and disables both rows meanwhile.
 */
import { useEffect, useState } from "react";
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { hujjatYasa } from "@/data/analytics/hujjat";
import type { AnalitikaJavobi } from "@/data/analytics/javoblar";
import {
  type EksportFayli,
  type HujjatManbasi,
  hujjatTayyorla,
  saqlanganPapka,
  VaqtTugadi,
} from "@/data/export/eksport";
import { ApiXato } from "@/data/net/xato";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { vaqt } from "@/platform/vaqt";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Glif } from "@/ui/kit/Glif";
import { useAmal } from "@/ui/kit/useAmal";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { temaRang } from "@/ui/theme/ranglar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { FaylAmallari } from "./FaylAmallari";

const o = maketOlcham.yuklab;

/**
 * Each entry is spread into a FormatQatori as its props; as const keeps the format values literal,
 * so they fit Format.
 */
const FORMATLAR = [
  { format: "PDF", nom: "PDF", izoh: "A4 · chop etish, Telegram", rang: o.pdfRang },
  { format: "XLSX", nom: "Excel", izoh: "hisob-kitob uchun", rang: o.xlsxRang },
] as const;
type Format = HujjatManbasi["format"];

const HUJJAT_YASALMADI = "Hujjatni yasab bo'lmadi. Qayta urinib ko'ring.";

/**
 * Picks the text for a failed build: a timeout brings its own message, an ApiXato goes through
 * yuborishXatosi, and anything else, such as a throw in the layout code, gets the general
 * sentence.
 */
function yasashXatosi(xato: unknown): string {
  if (xato instanceof VaqtTugadi) return xato.message;
  return xato instanceof ApiXato ? yuborishXatosi(xato) : HUJJAT_YASALMADI;
}

interface Props {
  d: AnalitikaJavobi;
  /** Given where the whole life is wanted, which is asked for anew each time. */
  butunYol: string | null;
  /**
   * Shown only while the build itself has no error, since xato comes first in the message.
   */
  ulashXatosi: string | null;
  onTozala: () => void;
  onUlash: (fayl: EksportFayli) => void;
}

/** Makes a document in the chosen format, and then offers what can be done with it. */
export function HujjatYasash({ d, butunYol, ulashXatosi, onTozala, onUlash }: Props) {
  const { r } = useTema();
  const { api, men } = useSessiya();
  const xojalik = useJoriyXojalik()?.nom ?? null;
  const { band, xato, bajar } = useAmal(yasashXatosi);
  const [format, setFormat] = useState<Format | null>(null);
  // Its uri keys FaylAmallari, so a file with another uri starts that component afresh, without
  // the save message of the earlier one.
  const [fayl, setFayl] = useState<EksportFayli | null>(null);
  const [papkaBor, setPapkaBor] = useState(false);
  // Read again after an action on the file, because a save may have set the folder; the button for
  // changing it can then appear.
  const papkaniQara = () => void saqlanganPapka().then((papka) => setPapkaBor(papka != null));
  // void keeps the promise from being returned to React, which expects an effect to return nothing
  // or a cleanup function.
  useEffect(() => void saqlanganPapka().then((papka) => setPapkaBor(papka != null)), []);

  const yasa = (qaysi: Format) => {
    setFormat(qaysi);
    setFayl(null);
    onTozala();
    void bajar(async () => {
      // A table of two years takes a while: the spinner shows first
      await new Promise<void>((hal) => void vaqt.kadrdanKeyin(hal));
      const javob = butunYol == null ? d : await api<AnalitikaJavobi>("GET", butunYol);
      const kontekst = { xojalik, kim: men?.foydalanuvchi.ism ?? null, vaqt: new Date(vaqt.hozir()) };
      // The palette is fixed to yorug rather than taken from useTema, so the document's colours do
      // not follow the theme of the screen.
      const { nom, mazmun } = hujjatYasa(javob, qaysi, kontekst, temaRang.yorug);
      setFayl(await hujjatTayyorla(nom, mazmun));
    });
  };
  return (
    <>
      {FORMATLAR.map((f) => (
        <FormatQatori
          key={f.format}
          {...f}
          band={band && f.format === format}
          ochiq={!band}
          onPress={() => yasa(f.format)}
        />
      ))}
      <ElonMatni matn={xato ?? ulashXatosi} style={{ color: r.yomon }} />
      {fayl && (
        <FaylAmallari
          key={fayl.uri}
          fayl={fayl}
          papkaBor={papkaBor}
          onSaqlandi={papkaniQara}
          onUlash={() => onUlash(fayl)}
        />
      )}
    </>
  );
}

interface FormatQatoriProps {
  format: Format;
  nom: string;
  izoh: string;
  rang: string;
  band: boolean;
  /**
   * False for both rows during a build. The row that also has band false is then dimmed, while the
   * one being built keeps its full colour and shows the spinner.
   */
  ochiq: boolean;
  onPress: () => void;
}

function FormatQatori({ format, nom, izoh, rang, band, ochiq, onPress }: FormatQatoriProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${nom}, ${izoh}`}
      aria-busy={band}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.qator,
        { backgroundColor: r.karta, borderColor: r.chiziq },
        !ochiq && !band && uslub.xira,
        pressed && u.bosilgan,
      ]}
    >
      <View style={[uslub.belgi, { backgroundColor: rang }]}>
        <Text style={[maketMatn("yuklabBelgi"), { color: o.belgiMatn }]}>{format}</Text>
      </View>
      <View style={uslub.nomlar}>
        <Text style={[maketMatn("yuklabVariant"), { color: r.matn }]}>{nom}</Text>
        <Text style={[maketMatn("yuklabIzoh"), { color: r.matn2 }]}>{izoh}</Text>
      </View>
      {band ? (
        <ActivityIndicator size="small" color={r.urgu} />
      ) : (
        <Glif nom="chevron-right" olcham={o.chevron} rang={r.matn2} />
      )}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: o.variantGap,
    borderWidth: 1,
    borderRadius: o.variantRadius,
    paddingVertical: o.variantPadV,
    paddingHorizontal: o.variantPadH,
  },
  xira: { opacity: 0.45 },
  belgi: {
    width: o.belgi,
    height: o.belgi,
    borderRadius: o.belgiRadius,
    alignItems: "center",
    justifyContent: "center",
  },
  nomlar: { flex: 1 },
});
