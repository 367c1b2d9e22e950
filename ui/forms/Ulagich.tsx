import { StyleSheet, Switch } from "react-native";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import type { UlagichProps } from "./turlar";

export function Ulagich({ qiymat, onChange, nofaol = false, yorliq }: UlagichProps) {
  const { r } = useTema();
  // The browser's toolkit has a name of its own for the thumb of a switch that is on.
  const brauzerda = { activeThumbColor: r.karta };
  return (
    <Switch
      {...brauzerda}
      accessibilityLabel={yorliq}
      value={qiymat}
      onValueChange={onChange}
      disabled={nofaol}
      trackColor={{ false: r.ustun, true: r.yaxshi }}
      thumbColor={r.karta}
      style={[uslub.ulagich, nofaol && uslub.nofaol]}
    />
  );
}

const MASSHTAB = 1.3;

const uslub = StyleSheet.create({
  ulagich: {
    transform: [{ scale: MASSHTAB }],
    marginHorizontal: 6,
    minHeight: ENG_KICHIK_BOSISH / MASSHTAB,
    justifyContent: "center",
  },
  nofaol: { opacity: 0.45 },
});
