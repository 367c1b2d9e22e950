import type { ReactNode } from "react";
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { XatoMatni } from "@/ui/forms/qismlar";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useDoiraTema, VARAQ_CHETI } from "./doiraTemasi";
import { SahifaSarlavha } from "./SahifaSarlavha";

// What the forms of the sheet are made of.

interface Props {
  sarlavha: string;
  onOrtga: () => void;
  /** Why the last press, or the next one, comes to nothing. */
  xato: string | null;
  cta: ReactNode;
  children?: ReactNode;
}

/** The fields scroll; the button and its error stay in sight. */
export function VaraqForma({ sarlavha, onOrtga, xato, cta, children }: Props) {
  return (
    <>
      <SahifaSarlavha matn={sarlavha} onOrtga={onOrtga} />
      <KlaviaturaScroll contentContainerStyle={uslub.ichi}>{children}</KlaviaturaScroll>
      <View style={uslub.cta}>
        <XatoMatni xato={xato} />
        {cta}
      </View>
    </>
  );
}

export function MaydonYorliq({ matn }: { matn: string }) {
  const d = useDoiraTema();
  return <Text style={[uslub.yorliq, { color: d.yorliq }]}>{matn}</Text>;
}

interface MaydonProps {
  qiymat: string;
  onChange: (qiymat: string) => void;
  onSubmit: () => void;
  /** The name is being saved: what was typed now would be lost. */
  band: boolean;
}

/** The box that a name is typed into. */
export function NomQutisi({
  qiymat,
  onChange,
  onSubmit,
  band,
  ...qolgani
}: MaydonProps & {
  accessibilityLabel: string;
  placeholder: string;
  maxLength: number;
  selectTextOnFocus?: boolean;
}) {
  const { r } = useTema();
  const d = useDoiraTema();
  return (
    <TextInput
      {...qolgani}
      value={qiymat}
      onChangeText={onChange}
      onSubmitEditing={onSubmit}
      readOnly={band}
      returnKeyType="done"
      style={[uslub.maydon, { backgroundColor: d.karta, borderColor: r.chiziq, color: d.matn }]}
    />
  );
}

/** The name of a farm. */
export const NomMaydon = (maydon: MaydonProps) => (
  <NomQutisi
    {...maydon}
    accessibilityLabel="Xo'jalik nomi"
    placeholder="Masalan: Yangiyo'l fermasi"
    maxLength={60}
  />
);

interface CtaProps {
  matn: string;
  onPress: () => void;
  nofaol: boolean;
  band: boolean;
}

export function AsosiyCta({ matn, onPress, nofaol, band }: CtaProps) {
  const { r, u } = useTema();
  const yozuvRangi = nofaol ? r.matnOrta : r.karta;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      aria-busy={band}
      disabled={nofaol || band}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { backgroundColor: nofaol ? r.ustun : r.urgu },
        pressed && u.bosilgan,
      ]}
    >
      {band ? (
        <ActivityIndicator color={yozuvRangi} />
      ) : (
        <Text style={[uslub.tugmaMatni, { color: yozuvRangi }]}>{matn}</Text>
      )}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  ichi: { gap: oraliq.md, paddingHorizontal: VARAQ_CHETI, paddingVertical: oraliq.sm },
  cta: { gap: oraliq.sm, paddingHorizontal: VARAQ_CHETI, paddingTop: oraliq.sm },
  yorliq: { fontSize: 13, fontWeight: "700" },
  maydon: { minHeight: 52, borderRadius: 14, borderWidth: 1, paddingHorizontal: oraliq.lg, fontSize: 17 },
  tugma: {
    minHeight: 56,
    borderRadius: 16,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: oraliq.lg,
  },
  tugmaMatni: { fontSize: 17, fontWeight: "700" },
});
