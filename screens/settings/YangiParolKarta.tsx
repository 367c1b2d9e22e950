import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { PAROL_BAYTLARI, parolXatosi, parolYarat } from "@/access/parol";
import { ekran } from "@/platform/ekran";
import { kripto } from "@/platform/kripto";
import { useKiritishUslubi } from "@/ui/forms/kiritishUslubi";
import { XatoMatni } from "@/ui/forms/qismlar";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { useJoyHolati } from "@/ui/nav/nav";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

/** Longest password that a field takes. */
const PAROL_MAYDON_MAX = 64;

interface KartaProps {
  parol: string;
  /** By the user; otherwise it came ready-made. */
  yozilgan: boolean;
  xato: string | null;
  onChange: (parol: string) => void;
  onYarat: () => void;
  /** Sent as it is, and perhaps in force already. */
  qotgan?: boolean;
}

interface ParolHolati {
  parol: string;
  yozilgan: boolean;
}

/**
 * A new password, offered ready-made. It stays as long as its page: it may have been noted. `karta` is for
 * `YangiParolKarta`; a broken rule speaks up only once the user has typed.
 */
export function useYangiParol(): { parol: string; togri: boolean; karta: KartaProps } {
  const yarat = () => parolYarat(kripto.tasodifiy(PAROL_BAYTLARI));
  const [holat, setHolat] = useJoyHolati<ParolHolati | null>("yangi parol", null);
  // Set, not given as the beginning, which isn't kept
  if (!holat) setHolat({ parol: yarat(), yozilgan: false });
  const { parol, yozilgan } = holat ?? { parol: "", yozilgan: false };
  const xato = parolXatosi(parol);
  const qoy = (yangi: string, qolda: boolean) => setHolat({ parol: yangi, yozilgan: qolda });
  return {
    parol,
    togri: xato == null,
    karta: {
      parol,
      yozilgan,
      xato: yozilgan ? xato : null,
      onChange: (matn) => qoy(matn, true),
      onYarat: () => qoy(yarat(), false),
    },
  };
}

/** A ready-made password stands in clear: nobody will see it again, and somebody has to know it. */
export function YangiParolKarta(karta: KartaProps) {
  return (
    <GuruhKarta sarlavha="Yangi parol">
      <YangiParolQatori {...karta} yorliq="Yangi parol" ochiq={!karta.yozilgan} />
    </GuruhKarta>
  );
}

/** The same among other rows of a card; masked unless `ochiq`, until the eye is pressed. */
export function YangiParolQatori({
  yorliq,
  parol,
  xato,
  onChange,
  onYarat,
  qotgan = false,
  ochiq = false,
}: KartaProps & { yorliq: string; ochiq?: boolean }) {
  const [koz, setKoz] = useState<boolean | null>(null);
  const korinadi = koz ?? ochiq;
  const yarat = () => {
    // What was hidden was the password before
    if (!koz) setKoz(null);
    onYarat();
  };
  return (
    <>
      <View style={uslub.qator}>
        <ParolMaydon yorliq={yorliq} qiymat={parol} onChange={onChange} korinadi={korinadi} qotgan={qotgan} />
        <ParolKozi korinadi={korinadi} onPress={() => setKoz(!korinadi)} />
      </View>
      <View style={uslub.past}>
        <XatoMatni xato={xato} />
        {!qotgan && <SokinTugma tur="chetli" matn="Parol yaratish" onPress={yarat} />}
      </View>
    </>
  );
}

export function ParolKozi({ korinadi, onPress }: { korinadi: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={korinadi ? "Parolni yashirish" : "Parolni ko'rsatish"}
      onPress={onPress}
      style={({ pressed }) => [uslub.koz, pressed && u.bosilgan]}
    >
      <Glif nom={korinadi ? "eye-off-outline" : "eye-outline"} olcham={24} rang={r.matn2} />
    </Pressable>
  );
}

interface MaydonProps {
  yorliq: string;
  qiymat: string;
  onChange: (matn: string) => void;
  korinadi?: boolean;
  qotgan?: boolean;
}

/** A password in a row of a card; the card's caption is its label. */
export function ParolMaydon({ yorliq, qiymat, onChange, korinadi = false, qotgan = false }: MaydonProps) {
  const kiritish = useKiritishUslubi();
  useEffect(() => ekran.yashir(), []);
  return (
    <TextInput
      aria-label={yorliq}
      value={qiymat}
      onChangeText={onChange}
      maxLength={PAROL_MAYDON_MAX}
      editable={!qotgan}
      secureTextEntry={!korinadi}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="off"
      style={[kiritish, uslub.maydon]}
    />
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center" },
  maydon: { minHeight: ENG_KICHIK_BOSISH, paddingHorizontal: oraliq.lg },
  koz: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    marginRight: oraliq.xs,
  },
  past: { paddingHorizontal: oraliq.lg, paddingBottom: oraliq.md, gap: oraliq.sm },
});
