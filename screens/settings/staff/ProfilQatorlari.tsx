/*
 * Lists an employee's account as rows of text that open the matching editor when pressed. The
 * texts for role, farm and place come ready from the owner, while login and permissions are worded
 * here from the record. An absent handler leaves a row readable but without an action.
 */
import { StyleSheet, View } from "react-native";
import type { XodimYozuvi } from "@/data/staff/javoblar";
import { bolimMatni, loginMatni } from "@/data/staff/xodimMatnlari";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { guruhQatorJoyi } from "@/ui/kit/olchamlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { FERMA_IKONKA } from "./ikonkalar";
import { NusxaTugmasi } from "./NusxaTugmasi";

interface Props {
  yozuv: XodimYozuvi;
  rolNomi: string;
  fermaMatn: string;
  /** Null where places aren't offered. */
  joyMatn: string | null;
  /**
   * False keeps the place row in sight and takes only its press away.
   */
  joyTahrirli: boolean;
  /** Absent while nothing may be changed. */
  onVaraq?: (varaq: "rol" | "ferma" | "joy") => void;
  /**
   * Used only for an inactive employee; an active one gets the `Login` row, with a copy button in
   * place of a press.
   */
  onLogin?: () => void;
  onRuxsat: () => void;
}

/** The account of an employee, row by row. */
export function ProfilQatorlari({
  yozuv,
  rolNomi,
  fermaMatn,
  joyMatn,
  joyTahrirli,
  onVaraq,
  onLogin,
  onRuxsat,
}: Props) {
  const { xodim, ruxsatlar } = yozuv;
  // A long value takes the second line: on a narrow phone it would push the title out
  const qator = (ikonka: GlifNomi, sarlavha: string, matn: string, onPress?: () => void) => (
    <GuruhQatori ikonka={ikonka} sarlavha={sarlavha} izoh={matn} izohSatr={2} onPress={onPress} />
  );
  // Gives undefined, not an empty function, when `onVaraq` is absent, so that the row gets no
  // handler at all.
  const varaq = (nom: "rol" | "ferma" | "joy") => onVaraq && (() => onVaraq(nom));
  return (
    <GuruhKarta>
      {xodim.active ? (
        <Login xodim={xodim} />
      ) : (
        <GuruhQatori
          birinchi
          ikonka="account-outline"
          sarlavha="Login"
          izoh={loginMatni(xodim)}
          onPress={onLogin}
        />
      )}
      {qator("account-key-outline", "Rol", rolNomi, varaq("rol"))}
      {qator(FERMA_IKONKA, "Ferma", fermaMatn, varaq("ferma"))}
      {xodim.active &&
        joyMatn != null &&
        qator("map-marker-outline", "Qayerda ishlaydi", joyMatn, joyTahrirli ? varaq("joy") : undefined)}
      {qator("shield-check-outline", "Ruxsatlar", bolimMatni(ruxsatlar), onRuxsat)}
    </GuruhKarta>
  );
}

/**
 * Built by hand because the login has to be selectable and carry its own button. An employee
 * without a login still gets the text from `loginMatni`, but nothing to copy.
 */
function Login({ xodim }: Pick<XodimYozuvi, "xodim">) {
  const { r, u } = useTema();
  return (
    <View style={guruhQatorJoyi}>
      <Glif nom="account-outline" olcham={28} rang={r.matn} />
      <View style={uslub.orta}>
        <Text style={[uslub.nom, { color: r.matn }]}>Login</Text>
        <Text selectable style={u.izoh}>
          {loginMatni(xodim)}
        </Text>
      </View>
      {xodim.login != null && <NusxaTugmasi matn={xodim.login} yorliq="Login" />}
    </View>
  );
}

/**
 * `minWidth: 0` lets the middle column shrink below its text, so a long login can't push the copy
 * button out.
 */
const uslub = StyleSheet.create({ orta: { flex: 1, minWidth: 0 }, nom: { fontSize: 17 } });
