import type { ReactNode } from "react";
import { Pressable, type PressableProps, StyleSheet, View } from "react-native";
import { useFormaOlcham } from "@/ui/page/zichlik";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, radius } from "@/ui/theme/tokenlar";

interface Props extends Omit<PressableProps, "style" | "children"> {
  xato?: boolean;
  faol?: boolean;
  /** No label stands above the box, where the thumb would find the rest of a dense one. */
  yorliqsiz?: boolean;
  children?: ReactNode;
}

/** A dense box is lower than a thumb needs: what can be pressed in it reaches up over the field's label. */
export function useQutiKengaytmasi(): { top: number } {
  return { top: ENG_KICHIK_BOSISH - useFormaOlcham().qutiBalandlik };
}

/** The frame of a field; pressable as a whole when it gets an `onPress`. */
export function Quti({ xato = false, faol = true, yorliqsiz = false, children, ...bosish }: Props) {
  const { r } = useTema();
  const { qutiBalandlik } = useFormaOlcham();
  const hitSlop = useQutiKengaytmasi();
  const ramka = [
    uslub.quti,
    {
      minHeight: yorliqsiz ? ENG_KICHIK_BOSISH : qutiBalandlik,
      borderColor: xato ? r.yomon : r.chiziq,
      borderWidth: xato ? 1.5 : 1,
      backgroundColor: faol ? r.karta : r.oraliqFon,
    },
  ];
  if (!bosish.onPress) return <View style={ramka}>{children}</View>;
  return (
    <Pressable {...bosish} hitSlop={hitSlop} style={ramka}>
      {children}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  quti: { flexDirection: "row", alignItems: "center", borderRadius: radius.md },
});
