import type { ReactNode } from "react";
import { Pressable, View } from "react-native";
import { useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { BOSILGAN } from "./oila";
import { PulFormaSarlavha } from "./PulFormaSarlavha";
import { PulSahifa } from "./PulSahifa";

export interface SozlamaSarlavhaProps {
  sarlavha: string;
  /** The page that the way back leads to. */
  orqaMatn?: string;
  /** A form, which is cancelled instead. */
  forma?: boolean;
  /** Without it there is no way back. */
  onOrtga?: () => void;
}

/** The title of a money settings page. `PulSahifa` reads its properties for the compact header. */
export function SozlamaSarlavha({ sarlavha, orqaMatn, forma = false, onOrtga }: SozlamaSarlavhaProps) {
  const ortga = onOrtga && { matn: forma ? undefined : orqaMatn, onPress: onOrtga };
  return (
    <PulFormaSarlavha
      sarlavha={sarlavha}
      katta={!forma}
      bekor={forma ? ortga : undefined}
      orqa={forma ? undefined : ortga}
    />
  );
}

interface YuklashProps extends SozlamaSarlavhaProps {
  xato: string | null;
  qayta: () => void;
}

/** Stands in for a money page until its data is there: `{...yuklashHolati(hisoblar, qarzdorlar)}`. */
export function YuklashSahifa({ xato, qayta, ...sarlavha }: YuklashProps) {
  return (
    <PulSahifa sarlavha={<SozlamaSarlavha {...sarlavha} />}>
      <YuklashTanasi xato={xato || null} qayta={qayta} />
    </PulSahifa>
  );
}

/** The same for a form that isn't there yet. */
export function PulYuklash(props: Pick<YuklashProps, "sarlavha" | "xato" | "qayta">) {
  const { orqaga } = useNavAmallar();
  return <YuklashSahifa {...props} forma onOrtga={orqaga} />;
}

interface ToggleQatorProps {
  qiymat: boolean;
  ochiq?: boolean;
  a11y: string;
  onChange: (yoqilgan: boolean) => void;
  /** A row with a `PulToggle` at its end. */
  children: ReactNode;
}

/** Makes a whole row one switch: its own is small for a wet thumb, and would be read out twice. */
export function ToggleQatorBosish({ qiymat, ochiq = true, a11y, onChange, children }: ToggleQatorProps) {
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={a11y}
      aria-checked={qiymat}
      disabled={!ochiq}
      onPress={() => onChange(!qiymat)}
      style={({ pressed }) => pressed && { opacity: BOSILGAN }}
    >
      <View aria-hidden importantForAccessibility="no-hide-descendants" pointerEvents="none">
        {children}
      </View>
    </Pressable>
  );
}
