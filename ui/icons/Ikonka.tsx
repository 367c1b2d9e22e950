import { useId } from "react";
import { Image, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { SvgAst } from "react-native-svg";
import { useTema } from "@/ui/theme/tema";
import { chizmaDaraxti } from "./daraxt";
import {
  type IkonkaId,
  ikonkaYozuvi,
  KICHIK_CHEGARA,
  type PngId,
  type PngKichikId,
  type SvgId,
} from "./ikonkalar";
import { pngTint } from "./rang";
import { PNG_KICHIK, PNG_MANBALAR } from "./rasmlar";

interface Props {
  id: IkonkaId;
  /** Side of the square; the registry's size by default. */
  olcham?: number;
  /** Spoken label. Without it a screen reader passes the picture by. */
  nom?: string;
  /** Colours the category glyphs; every other picture keeps its own colours. */
  rang?: string;
  style?: StyleProp<ViewStyle>;
}

export function Ikonka({ id, olcham, nom, rang, style }: Props) {
  const yozuv = ikonkaYozuvi(id);
  if (!yozuv) throw new Error(`Ikonka registrda yo'q: ${id}`);
  const s = olcham ?? yozuv.olcham;
  return (
    <View
      style={[uslub.quti, { width: s, height: s }, style]}
      accessible={nom !== undefined}
      role={nom === undefined ? undefined : "img"}
      aria-label={nom}
      aria-hidden={nom === undefined}
    >
      {yozuv.turi === "PNG" ? (
        <Rasm id={id as PngId} s={s} rang={rang} kichik={yozuv.kichik === true && s <= KICHIK_CHEGARA} />
      ) : (
        <Chizma id={id as SvgId} s={s} rang={rang} />
      )}
    </View>
  );
}

function Rasm({ id, s, rang, kichik }: { id: PngId; s: number; rang?: string; kichik: boolean }) {
  const { r } = useTema();
  return (
    <Image
      source={kichik ? PNG_KICHIK[id as PngKichikId] : PNG_MANBALAR[id]}
      style={{ width: s, height: s }}
      tintColor={pngTint(id, r, rang)}
      resizeMode="contain"
      resizeMethod="resize"
    />
  );
}

function Chizma({ id, s, rang }: { id: SvgId; s: number; rang?: string }) {
  const { rejim, r } = useTema();
  const nusxa = useId();
  // In a browser gradient ids are shared by the whole page, and one inside a hidden icon paints nothing.
  const ast = chizmaDaraxti(id, rejim, Platform.OS === "web" ? nusxa : "");
  return <SvgAst ast={ast} override={{ width: s, height: s, color: rang ?? r.urgu }} />;
}

const uslub = StyleSheet.create({ quti: { alignItems: "center", justifyContent: "center" } });
