/*
 * Fills a whole page with a title, an information line and a card of points. The qurilmagan flag
 * switches the wording throughout: set, it says that the section is still to be built and lists
 * the points as bulleted plans; unset, it sends the user to their manager and prints the points as
 * they are.
 */
import { ScrollView } from "react-native";
import { useNav } from "@/ui/nav/nav";
import { OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { usePastkiBoshliq } from "@/ui/nav/pastkiBoshliq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { HolatChizigi } from "./HolatChizigi";
import { Karta } from "./Karta";
import type { KeyingiBosqichProps } from "./turlar";

/** Stands in for a section that the user may not open, or that isn't there yet. */
export function KeyingiBosqich({ sarlavha, bandlar, qurilmagan = false }: KeyingiBosqichProps) {
  // The card is left out when bandlar is empty. Each point serves as its own key, so the texts
  // must differ from one another.
  const { u } = useTema();
  // Added to the page's bottom padding so that the last lines can be scrolled clear of what lies
  // at the bottom edge.
  const past = usePastkiBoshliq();
  const { chuqurlik, orqaga } = useNav();
  return (
    <ScrollView style={u.ekran} contentContainerStyle={[u.ekranIchi, { paddingBottom: oraliq.lg + past }]}>
      {chuqurlik > 1 && <OrqagaTugma tur="orqa" onPress={orqaga} />}
      <Text accessibilityRole="header" style={u.sarlavha}>
        {sarlavha}
      </Text>
      <HolatChizigi
        turi="axborot"
        belgisiz
        matn={
          qurilmagan
            ? "Bu bo'lim keyingi bosqichda quriladi"
            : "Bu bo'lim sizga ochilmagan — rahbaringizga murojaat qiling"
        }
      />
      {bandlar.length > 0 && (
        <Karta>
          {qurilmagan && <Text style={u.matnQalin}>Rejada:</Text>}
          {bandlar.map((band) => (
            <Text key={band} style={u.matn}>
              {qurilmagan ? `• ${band}` : band}
            </Text>
          ))}
        </Karta>
      )}
    </ScrollView>
  );
}
