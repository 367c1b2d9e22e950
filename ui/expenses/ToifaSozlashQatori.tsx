import { Pressable, StyleSheet, View } from "react-native";
import type { ToifaSozlamasi } from "@/data/expenses/javoblar";
import { qatorIzohi, ulagichNofaol } from "@/data/expenses/toifaSozlash";
import { nomSaqlansinmi } from "@/domain/trade/amalKaliti";
import { Ulagich } from "@/ui/forms/Ulagich";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { TOIFA_DOIRA_VARAQ, ToifaIkonkasi } from "./ToifaIkonkasi";

const NOM_MAX = 80;

interface QatorProps {
  t: ToifaSozlamasi;
  birinchi: boolean;
  yashirin: boolean;
  band: boolean;
  onAlmashtir: (korinsin: boolean) => void;
  /** Null for who may not rename. */
  onNom: (() => void) | null;
}

export function ToifaSozlashQatori({ t, birinchi, yashirin, band, onAlmashtir, onNom }: QatorProps) {
  const { r, u } = useTema();
  const izoh = qatorIzohi(t, yashirin);
  const qulf = ulagichNofaol(t, yashirin);
  return (
    <View style={[uslub.qator, !birinchi && { borderTopWidth: 1, borderTopColor: r.chiziq }]}>
      <View style={yashirin && uslub.xira}>
        <ToifaIkonkasi templateKey={t.templateKey} ikonka={t.ikonka} olcham={TOIFA_DOIRA_VARAQ} />
      </View>
      <View style={uslub.matnlar}>
        <Text numberOfLines={2} style={[u.matn, yashirin && { color: r.matn3 }]}>
          {t.nom}
        </Text>
        {izoh && (
          <Text numberOfLines={2} style={[u.izoh, { color: r.matn2 }]}>
            {izoh}
          </Text>
        )}
      </View>
      {onNom && (
        <BelgiTugma
          nom="pencil-outline"
          yorliq={`${t.nom} — nomini o'zgartirish`}
          ochiq={!band}
          onPress={onNom}
        />
      )}
      {qulf && (
        <View accessible role="img" aria-label={`${t.nom} — yashirib bo'lmaydi`}>
          <Glif nom="lock-outline" olcham={18} rang={r.matn3} />
        </View>
      )}
      <Ulagich
        qiymat={!yashirin}
        nofaol={qulf || band}
        yorliq={`${t.nom}: ${yashirin ? "yashirin" : "ko'rinadi"}`}
        onChange={onAlmashtir}
      />
    </View>
  );
}

interface TahrirProps {
  eski: string;
  matn: string;
  birinchi: boolean;
  band: boolean;
  onChange: (matn: string) => void;
  onSaqla: () => void;
  onBekor: () => void;
}

/** The row while its name is being typed. */
export function NomTahriri({ eski, matn, birinchi, band, onChange, onSaqla, onBekor }: TahrirProps) {
  const { r, u } = useTema();
  const ochiq = nomSaqlansinmi(eski, matn) && !band;
  return (
    <View style={[uslub.qator, !birinchi && { borderTopWidth: 1, borderTopColor: r.chiziq }]}>
      <TextInput
        autoFocus
        value={matn}
        onChangeText={onChange}
        maxLength={NOM_MAX}
        returnKeyType="done"
        aria-label={`${eski} — yangi nom`}
        onSubmitEditing={() => ochiq && onSaqla()}
        style={[u.matn, uslub.maydon, { color: r.matn, borderColor: r.urgu }]}
      />
      <BelgiTugma nom="close" yorliq="Bekor" ochiq={!band} onPress={onBekor} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Nomni saqlash"
        disabled={!ochiq}
        onPress={onSaqla}
        style={({ pressed }) => [uslub.saqla, !ochiq && uslub.xira, pressed && u.bosilgan]}
      >
        <Text style={[u.matnQalin, { color: r.urguMatn }]}>Saqlash</Text>
      </Pressable>
    </View>
  );
}

interface BelgiProps {
  nom: GlifNomi;
  yorliq: string;
  ochiq: boolean;
  onPress: () => void;
}

function BelgiTugma({ nom, yorliq, ochiq, onPress }: BelgiProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yorliq}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [uslub.belgi, pressed && u.bosilgan]}
    >
      <Glif nom={nom} olcham={20} rang={r.matn2} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: {
    minHeight: 50,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    paddingLeft: oraliq.md,
    paddingRight: oraliq.sm,
    paddingVertical: oraliq.xs,
  },
  xira: { opacity: 0.45 },
  matnlar: { flex: 1, minWidth: 0, marginLeft: oraliq.sm },
  maydon: {
    flex: 1,
    minWidth: 0,
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.sm,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  belgi: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  saqla: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center", paddingHorizontal: oraliq.xs },
});
