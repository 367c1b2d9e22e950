/*
 * Draws a button that copies a text and shows a check mark for a moment as the answer. The mark
 * depends on the outcome: a failed copy resolves to false, so the icon simply stays as it was.
 */
import { useEffect, useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { nusxa } from "@/platform/nusxa";
import { vaqt } from "@/platform/vaqt";
import { Glif } from "@/ui/kit/Glif";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";

const BELGI_MS = 1500;

interface Props {
  matn: string;
  /** What is copied. */
  yorliq: string;
  /** A password: kept from the system's previews and the keyboard's memory. */
  maxfiy?: boolean;
}

/** Puts the text on the platform's clipboard; false when that fails. */
const nusxala = (matn: string, maxfiy: boolean): Promise<boolean> =>
  nusxa.nusxala(matn, { maxfiy }).then(
    () => true,
    () => false,
  );

export function NusxaTugmasi({ matn, yorliq, maxfiy = false }: Props) {
  const { r, u } = useTema();
  const [olindi, setOlindi] = useState(false);
  // The value from `taymer` serves as the effect's cleanup. A second successful copy while the
  // mark is on leaves `olindi` true, so the effect doesn't run again and the 1500 ms count from
  // the first.
  useEffect(() => (olindi ? vaqt.taymer(() => setOlindi(false), BELGI_MS) : undefined), [olindi]);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${yorliq}: nusxa olish`}
      onPress={() => void nusxala(matn, maxfiy).then(setOlindi)}
      style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
    >
      <Glif nom={olindi ? "check" : "content-copy"} olcham={26} rang={olindi ? r.yaxshi : r.urgu} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    marginVertical: -8,
    marginRight: -8,
    alignItems: "center",
    justifyContent: "center",
  },
});
