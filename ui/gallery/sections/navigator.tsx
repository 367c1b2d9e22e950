/*
 * Tries out navigation with two pages in one screen host: the first shows back buttons and an
 * error boundary, the second a long form that moves with the keyboard. Pressing the first back
 * button opens the second page, and the button there returns through the navigator's own action.
 */
import { useState } from "react";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { XatoChegarasi } from "@/ui/kit/XatoChegarasi";
import { JoriyEkran, useNav, useNavAmallar } from "@/ui/nav/nav";
import { OrqagaTugma, otaNomi } from "@/ui/nav/OrqagaTugma";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";

export default function Navigator() {
  // Only "yordam" is matched by name; any other place, the starting one included, draws Bosh.
  return <JoriyEkran chiz={(m) => (m.nom === "yordam" ? <Ichki /> : <Bosh />)} />;
}

function Bosh() {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const hech = () => {};
  // The titles cover a short name, none, one too long for the row, and one of spaces only. The
  // cast lets an id outside the icon set past the type check; the text after the boundary stands
  // outside it, so it remains if the icon throws.
  return (
    <Namunalar>
      <Namuna nom="OrqagaTugma">
        <OrqagaTugma tur="orqa" matn="Bugun" onPress={() => och({ nom: "yordam" })} />
        <OrqagaTugma tur="orqa" onPress={hech} />
        <OrqagaTugma tur="orqa" matn="Inkubatordagi tuxumlarning kelib chiqishi" onPress={hech} />
        <OrqagaTugma tur="bekor" matn="  " onPress={hech} />
        <OrqagaTugma tur="yopish" onPress={hech} />
      </Namuna>
      <Namuna nom="XatoChegarasi">
        <XatoChegarasi>
          <Ikonka id={"yoq.bunday" as IkonkaId} />
        </XatoChegarasi>
        <Text style={u.matn}>Qolgan qismi turibdi</Text>
      </Namuna>
    </Namunalar>
  );
}

function Ichki() {
  const { u } = useTema();
  const { oldingi, tab, orqaga } = useNav();
  // Keyed by field number. A field not yet typed in has no entry and reads as "", which keeps each
  // input controlled from the start.
  const [matnlar, setMatnlar] = useState<Record<number, string>>({});
  // Fourteen fields of 48 with a margin of 8 on each side take about 14 × 64 = 896, enough for the
  // lower ones to need scrolling once the keyboard is up.
  return (
    <KlaviaturaQobiq style={u.ekran}>
      <OrqagaTugma tur="orqa" matn={otaNomi(oldingi, tab)} onPress={orqaga} />
      <KlaviaturaScroll>
        {Array.from({ length: 14 }, (_, i) => i + 1).map((i) => (
          <TextInput
            key={i}
            aria-label={`Maydon ${i}`}
            value={matnlar[i] ?? ""}
            onChangeText={(matn) => setMatnlar({ ...matnlar, [i]: matn })}
            style={[u.karta, u.matn, { height: 48, margin: 8 }]}
          />
        ))}
      </KlaviaturaScroll>
    </KlaviaturaQobiq>
  );
}
