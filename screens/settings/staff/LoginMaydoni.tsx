/*
 * Draws the name and login inputs of an employee form. Both are controlled: the text comes in as
 * `qiymat` and each keystroke goes out through `onChange`, with no copy kept here. The login field
 * also shows the outcome of a check made by its owner, as a red frame with a message or as a check
 * mark.
 */
import { StyleSheet, View } from "react-native";
import { LOGIN_MAX } from "@/access/login";
import { useKiritishUslubi } from "@/ui/forms/kiritishUslubi";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

const NAMUNA = "ali.v";
/**
 * Enforced by the input itself, so longer typed or pasted text is cut and no error is shown.
 */
const ISM_MAX = 80;

interface MaydonProps {
  qiymat: string;
  onChange: (matn: string) => void;
  /** Sent as it is, and perhaps saved already. */
  qotgan?: boolean;
}

export function IsmMaydoni({ qiymat, onChange, qotgan = false, namuna }: MaydonProps & { namuna?: string }) {
  const { u } = useTema();
  const kiritish = useKiritishUslubi();
  return (
    <View style={uslub.maydon}>
      <Text style={u.izoh}>Ism va familiya</Text>
      <TextInput
        aria-label="Ism va familiya"
        value={qiymat}
        onChangeText={onChange}
        placeholder={namuna}
        maxLength={ISM_MAX}
        editable={!qotgan}
        autoCapitalize="words"
        autoCorrect={false}
        returnKeyType="next"
        style={[kiritish, uslub.kiritish]}
      />
    </View>
  );
}

interface LoginProps extends MaydonProps {
  /**
   * Wins over `togri`: when both are set, the error icon is drawn and the check mark isn't. With
   * neither, the place beside the input stays empty.
   */
  xato: string | null;
  togri: boolean;
  /** What the check mark says. */
  togriYorliq: string;
}

/** The login of an employee, with the answer of the check beside it. */
export function LoginMaydoni({ qiymat, onChange, qotgan = false, xato, togri, togriYorliq }: LoginProps) {
  // On Android the `visible-password` keyboard keeps word suggestions away; the typed text stays
  // readable.
  const { r, u } = useTema();
  const kiritish = useKiritishUslubi();
  return (
    <View style={[uslub.login, { borderColor: xato ? r.yomon : "transparent" }]}>
      {!xato && <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />}
      <View style={[uslub.maydon, uslub.loginIchi]}>
        <Text style={u.izoh}>Login</Text>
        <View style={uslub.qator}>
          <TextInput
            aria-label="Login"
            value={qiymat}
            onChangeText={onChange}
            placeholder={NAMUNA}
            maxLength={LOGIN_MAX}
            editable={!qotgan}
            keyboardType="visible-password"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="off"
            style={[kiritish, uslub.kiritish]}
          />
          {xato ? (
            <View accessible role="img" aria-label="Login xato">
              <Glif nom="alert-circle-outline" olcham={22} rang={r.yomon} />
            </View>
          ) : togri ? (
            <View accessible role="img" aria-label={togriYorliq}>
              <Glif nom="check-circle" olcham={22} rang={r.yaxshi} />
            </View>
          ) : null}
        </View>
      </View>
      <ElonMatni matn={xato} style={[uslub.xato, { color: r.yomon }]} />
    </View>
  );
}

/**
 * The login frame is there even without an error, only transparent, so an error recolours it and
 * the input doesn't jump. Its width is taken off the inner padding: 1 + 15 puts the text at the
 * same 16 as the name above. `chiziq` lies over the top border at -1 and is left out on error,
 * when the red frame is drawn there.
 */
const uslub = StyleSheet.create({
  maydon: { paddingHorizontal: oraliq.lg, paddingTop: oraliq.sm },
  kiritish: { minHeight: ENG_KICHIK_BOSISH, paddingHorizontal: 0 },
  login: { borderWidth: 1, borderRadius: radius.lg },
  // The frame takes one of the sixteen
  loginIchi: { paddingHorizontal: oraliq.lg - 1 },
  chiziq: { position: "absolute", top: -1, right: -1, left: oraliq.lg - 1, height: StyleSheet.hairlineWidth },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  xato: { paddingHorizontal: oraliq.lg - 1, paddingBottom: oraliq.sm },
});
