/*
 * Draws a digit pad for a PIN whose value the caller owns. A tap goes through `yoz` or `ochir`,
 * which update a local copy first and then report the new value; the caller hands it back as
 * `qiymat`, and the layout effect brings the copy in line. The digit that completes the PIN also
 * fires `onToldi` and locks the pad until the caller passes a shorter value.
 */
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { PIN_UZUNLIK } from "@/data/lock/qoidalar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";

const QATORLAR = ["123", "456", "789"].map((qator) => [...qator]);
/**
 * Width and height of a key; half of it as the radius makes the key round.
 */
const TUGMA = 72;

interface Props {
  /** The digits typed so far. */
  qiymat: string;
  onOzgar: (yangi: string) => void;
  /** Called once, with the last digit. */
  onToldi: (pin: string) => void;
  nofaol?: boolean;
}

export function PinKlaviatura({ qiymat, onOzgar, onToldi, nofaol = false }: Props) {
  const { r } = useTema();
  // Quick taps come faster than the caller redraws, so the pad appends to its own copy
  const terilgan = useRef(qiymat);
  // Set once the PIN is full. A ref changes at once, so a tap that comes before the next render
  // already sees it.
  const toldi = useRef(false);
  useLayoutEffect(() => {
    terilgan.current = qiymat;
    // Unlocks when the value is short again and the pad is enabled. `nofaol` is a dependency
    // because the caller may clear the value while the pad is disabled, and the unlock must then
    // happen on enabling.
    if (!nofaol && qiymat.length < PIN_UZUNLIK) toldi.current = false;
  }, [qiymat, nofaol]);

  // Writes the copy before telling the caller: with "1" typed, quick taps on 2 and 3 give "12" and
  // then "123", not "13".
  const qoy = (yangi: string) => {
    terilgan.current = yangi;
    onOzgar(yangi);
  };
  const yoz = (n: string) => {
    if (nofaol || toldi.current || terilgan.current.length >= PIN_UZUNLIK) return;
    const pin = terilgan.current + n;
    qoy(pin);
    // `onOzgar` has already reported the full value by the time `onToldi` runs.
    if (pin.length < PIN_UZUNLIK) return;
    toldi.current = true;
    onToldi(pin);
  };
  const ochir = () => {
    // Deleting is also locked after completion, so the PIN handed to `onToldi` can't be changed
    // from here meanwhile.
    if (!nofaol && !toldi.current) qoy(terilgan.current.slice(0, -1));
  };
  const tugma = (n: string) => <RaqamTugma key={n} yorliq={n} nofaol={nofaol} onPress={() => yoz(n)} />;

  return (
    <View style={uslub.pad}>
      {QATORLAR.map((qator) => (
        <View key={qator[0]} style={uslub.qator}>
          {qator.map(tugma)}
        </View>
      ))}
      <View style={uslub.qator}>
        <View style={uslub.tugma} />
        {tugma("0")}
        <RaqamTugma yorliq="Oxirgi raqamni o'chirish" nofaol={nofaol || qiymat === ""} fonsiz onPress={ochir}>
          <Glif nom="backspace-outline" olcham={28} rang={r.matn} />
        </RaqamTugma>
      </View>
    </View>
  );
}

function RaqamTugma({
  yorliq,
  nofaol,
  fonsiz = false,
  onPress,
  children,
}: {
  yorliq: string;
  nofaol: boolean;
  fonsiz?: boolean;
  onPress: () => void;
  children?: ReactNode;
}) {
  const { r } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yorliq}
      disabled={nofaol}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        !fonsiz && { backgroundColor: pressed ? r.ustun : r.karta },
        nofaol && uslub.nofaol,
      ]}
    >
      {children ?? <Text style={[uslub.raqam, { color: r.matn }]}>{yorliq}</Text>}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  pad: { gap: oraliq.md },
  qator: { flexDirection: "row", justifyContent: "center", gap: oraliq.xl },
  tugma: {
    width: TUGMA,
    height: TUGMA,
    borderRadius: TUGMA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  nofaol: { opacity: 0.5 },
  raqam: { fontSize: 28, fontWeight: "500" },
});
