import { useState } from "react";
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { useLokatsiya } from "@/app/signin/useLokatsiya";
import type { MenXojaligi } from "@/data/session/turlar";
import { XatoMatni } from "@/ui/forms/qismlar";
import { Glif } from "@/ui/kit/Glif";
import { useRasmTanlov } from "@/ui/photos/useRasm";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, XOJALIK_RANGLARI } from "@/ui/theme/tokenlar";
import { useDoiraTema } from "./doiraTemasi";
import { DoiraRasmi, KattaDoira } from "./ProfilBoshi";
import { xojalikRangi } from "./qiyofa";
import { RangNuqtalari } from "./RangNuqtalari";
import { useYangiXojalik } from "./useYangiXojalik";
import { AsosiyCta, MaydonYorliq, NomMaydon, VaraqForma } from "./VaraqForma";
import { XonaSoni } from "./XonaSoni";
import { xojalikNomiBand, yangiXojalikTanasi } from "./yangiXojalik";

interface Props {
  /** The new farm does what this one does. */
  joriy: MenXojaligi | null;
  xojaliklar: readonly MenXojaligi[];
  onOrtga: () => void;
}

/** A colour that no other farm wears, as long as there is one. */
function boshRang(xojaliklar: readonly MenXojaligi[]) {
  const band = new Set(xojaliklar.map(xojalikRangi));
  return XOJALIK_RANGLARI.find((rang) => !band.has(rang)) ?? XOJALIK_RANGLARI[0];
}

export function YangiXojalikForma({ joriy, xojaliklar, onOrtga }: Props) {
  const d = useDoiraTema();
  const [nom, setNom] = useState("");
  const [rang, setRang] = useState(() => boshRang(xojaliklar));
  const [xonaSoni, setXonaSoni] = useState(4);
  const { holat, natija, aniqla } = useLokatsiya();
  const { rasm, ...rasmAmali } = useRasmTanlov();
  const darvoza = useNavbatsizAmalDarvozasi("yaratish");
  const { band, xato, id, qotgan, saqla } = useYangiXojalik();

  const nomBand = xojalikNomiBand(nom, xojaliklar, id);
  const tayyor = nom.trim() !== "" && !nomBand && !darvoza.nofaol;
  const yubor = () => {
    if (!tayyor) return;
    void saqla(yangiXojalikTanasi(nom, rang, xonaSoni, natija, joriy?.yonalishlar), rasm);
  };

  return (
    <VaraqForma
      sarlavha="Yangi xo'jalik"
      onOrtga={onOrtga}
      xato={xato ?? darvoza.sabab}
      cta={<AsosiyCta matn="Xo'jalikni qo'shish" nofaol={!tayyor} band={band} onPress={yubor} />}
    >
      <KattaDoira x={{ id: "yangi", nom: nom.trim() || "?", rang }} uri={rasm?.uri} />
      <Text style={[uslub.izoh, { color: d.matn2 }]}>
        doiracha nomdan o'zi yasaladi · rangini bosib almashtiring
      </Text>
      <View style={uslub.ranglar}>
        <RangNuqtalari tanlangan={rang} disk={24} nishon={32} oraliq={oraliq.lg} onTanla={setRang} />
      </View>
      <DoiraRasmi {...rasmAmali} bor={rasm != null} band={false} nofaol={false} nom="Yangi xo'jalik" />
      <MaydonYorliq matn="Nomi" />
      <NomMaydon qiymat={nom} onChange={setNom} onSubmit={yubor} band={band} />
      <XatoMatni xato={nomBand ? "Bu nomli xo'jalik bor" : null} />
      <JoylashuvTugmasi holat={holat.tur} nofaol={qotgan} onPress={aniqla} />
      <MaydonYorliq matn="Xonalar soni" />
      <XonaSoni soni={xonaSoni} nofaol={qotgan} onChange={setXonaSoni} />
    </VaraqForma>
  );
}

interface JoylashuvProps {
  holat: ReturnType<typeof useLokatsiya>["holat"]["tur"];
  nofaol: boolean;
  onPress: () => void;
}

function JoylashuvTugmasi({ holat, nofaol, onPress }: JoylashuvProps) {
  const { u } = useTema();
  const d = useDoiraTema();
  const olindi = holat === "ok";
  const olinmoqda = holat === "aniqlanmoqda";
  const rang = olindi ? d.gpsMatn : d.matn2;
  const matn = olindi
    ? "Joylashuv avtomatik olindi"
    : olinmoqda
      ? "Joylashuv olinmoqda…"
      : "Joylashuv olinmadi — qayta urinish";
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      disabled={olindi || olinmoqda || nofaol}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.joylashuv,
        { backgroundColor: olindi ? d.gpsFon : d.tugmaKul },
        pressed && u.bosilgan,
        nofaol && !olindi && uslub.nofaol,
      ]}
    >
      {olinmoqda ? (
        <ActivityIndicator color={rang} />
      ) : (
        <Glif nom="map-marker-outline" olcham={22} rang={rang} />
      )}
      <Text style={[uslub.joylashuvMatni, { color: rang }]}>{matn}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  izoh: { fontSize: 13, textAlign: "center" },
  ranglar: { flexDirection: "row", justifyContent: "center", gap: oraliq.lg },
  joylashuv: {
    minHeight: ENG_KICHIK_BOSISH,
    borderRadius: 14,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
  },
  nofaol: { opacity: 0.45 },
  joylashuvMatni: { flexShrink: 1, fontSize: 15, fontWeight: "600" },
});
