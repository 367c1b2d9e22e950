import type { ComponentType } from "react";
import { Pressable, ScrollView, View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { NavProvider } from "@/ui/nav/nav";
import { useShriftlar } from "@/ui/theme/shriftlar";
import { Text } from "@/ui/theme/Text";
import { TemaProvider, TemaStatusBar, useTema } from "@/ui/theme/tema";
import { Qoshnilar } from "./qoshnilar";

declare global {
  namespace NodeJS {
    interface Require {
      /** The bundler's: all modules of a folder. */
      context(
        papka: string,
        ichkilari: boolean,
        nomlar: RegExp,
      ): { (yol: string): unknown; keys(): string[] };
    }
  }
}

/**
 * Every component in its states, for the browser tests' pictures and for the eye: "#galereya" lists the sections,
 * "#galereya/tokenlar" shows one. A section is a file of sections/ with a default component.
 */
const fayllar = require.context("./sections", false, /\.tsx$/);

const bolimlar = fayllar.keys().map((yol) => ({
  nom: yol.replace(/^\.\/|\.tsx$/g, ""),
  ol: () => (fayllar(yol) as { default: ComponentType }).default,
}));

export function Galereya({ manzil }: { manzil: string }) {
  const [tayyor, xato] = useShriftlar();
  if (!tayyor && !xato) return null;
  return (
    <SafeAreaProvider>
      <TemaProvider>
        <TemaStatusBar />
        <Qoshnilar>
          <NavProvider kalit="u1:x1">
            <Sahifa nom={manzil.split("/")[1] ?? ""} />
          </NavProvider>
        </Qoshnilar>
      </TemaProvider>
    </SafeAreaProvider>
  );
}

function Sahifa({ nom }: { nom: string }) {
  const { u } = useTema();
  const Bolim = bolimlar.find((b) => b.nom === nom)?.ol();
  if (Bolim) {
    return (
      <View style={u.ekran}>
        <Bolim />
      </View>
    );
  }
  return (
    <ScrollView style={u.ekran} contentContainerStyle={u.ekranIchi}>
      {bolimlar.map((b) => (
        <Pressable
          key={b.nom}
          accessibilityRole="link"
          onPress={() => {
            location.hash = `#galereya/${b.nom}`;
            location.reload();
          }}
          style={u.qatorElementi}
        >
          <Text style={u.matnQalin}>{b.nom}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}
