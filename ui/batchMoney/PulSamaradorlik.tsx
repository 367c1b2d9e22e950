/*
 * Shows the meat gained from feed as a ring with a percentage, then the masses behind it and a
 * fold-out text on the method. The response is first narrowed to one record, which feeds both the
 * headline and the details. Each of them derives its texts from that record through
 * samaradorlikKorinish, so they describe the same data. While the record counts as empty, a notice
 * replaces the details. A second card takes the retry callback for a failed load.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { foizdanUlush, massaMatn, samaradorlikFoizMatn } from "@/domain/trade/goshtSamaradorligi";
import {
  type SamaradorlikYozuvi,
  samaradorlikBoshmi,
  samaradorlikKorinish,
} from "@/domain/trade/samaradorlikKorinishi";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { PulHalqa } from "./PulHalqa";
import { BIR_QATOR, PulKarta, PulKartaSarlavhasi, PulNuqtasi } from "./PulKarta";

/**
 * The lines are joined with line breaks so that one Text can show them all. By the formula given
 * here, 60 kg of meat from 120 kg of feed is 60 ÷ 120 × 100 = 50 percent.
 */
const HISOBLASH_USULI_MATNI = [
  "Yem — haqiqiy sarf (kunlik qayd), xarid emas.",
  "Olingan go'sht — tasdiqlangan so'yishdan chiqqan go'sht; jigar, oshqozon va tirik vazn kirmaydi.",
  "Sotilgan go'sht — shu go'shtdan sotilgani, qaytarilgani ayrilgan.",
  "Foiz = olingan go'sht ÷ sarflangan yem × 100.",
  "FCR — alohida ko'rsatkich, bu emas.",
].join("\n");
const NOMI = "Yemdan go'sht chiqishi";

/** How much meat the batch made of its feed. */
export function PulSamaradorlik({ st }: { st: SamaradorlikJavobi }) {
  // Exactly one row is shown as itself. With no rows or with several this is undefined, and the
  // totals take over on the next line.
  const yagona = st.qatorlar.length === 1 ? st.qatorlar[0] : undefined;
  const q: SamaradorlikYozuvi = yagona ?? st.jami;
  // A single row is current only if its flag is exactly true, so a missing flag counts as final.
  // For the totals one running batch is enough: two finished and one running still make the sum
  // provisional.
  const joriy = yagona ? yagona.joriymi === true : st.joriyPartiyalar.length > 0;
  // Emptiness outranks the current flag: the title note then says the birds are still being
  // raised, whatever joriy holds, and the details aren't mounted.
  const bosh = samaradorlikBoshmi(q);
  return (
    <PulKarta style={uslub.karta}>
      <PulKartaSarlavhasi nom="Samaradorlik" izoh={bosh ? "hali boqilmoqda" : joriy ? "joriy" : "yakuniy"} />
      <Natija q={q} />
      {bosh ? (
        <PulOgohQator ton="info" matn="Natija so'yish tasdiqlangach chiqadi" />
      ) : (
        <Tafsilot q={q} joriy={joriy} />
      )}
    </PulKarta>
  );
}

/**
 * The left side is a ring around an icon, the right side the result in words. The right side is
 * grouped as one element for screen readers, which speak its label with the name and the
 * percentage.
 */
function Natija({ q }: { q: SamaradorlikYozuvi }) {
  const { r } = useTema();
  // These two go together: a null percentage dims the icon and puts the reason where the
  // percentage and its formula would stand. A percentage of 0 is a real result and is shown as
  // one.
  const { foiz, sabab } = q.olingan;
  const { formula } = samaradorlikKorinish(q);
  return (
    <View style={uslub.natija}>
      <PulHalqa ulush={foizdanUlush(foiz)} rang={r.pulKok}>
        <Ikonka id="meat.yield.hero" olcham={40} style={foiz == null && uslub.xira} />
      </PulHalqa>
      <View accessible accessibilityLabel={`${NOMI}: ${samaradorlikFoizMatn(foiz)}`} style={uslub.ong}>
        <Text style={[uslub.izoh, { color: r.matn2 }]}>{NOMI}</Text>
        {foiz == null ? (
          <>
            <Text style={[uslub.hisoblanmadi, { color: r.matn }]}>Hisoblanmadi</Text>
            <Text numberOfLines={2} style={[uslub.izoh, { color: r.matn2 }]}>
              {sabab}
            </Text>
          </>
        ) : (
          <>
            <Text {...BIR_QATOR} style={[uslub.foiz, { color: r.matn }]}>
              {samaradorlikFoizMatn(foiz)}
            </Text>
            {formula != null && (
              <Text {...BIR_QATOR} style={[uslub.izoh, { color: r.matn2 }]}>
                {formula}
              </Text>
            )}
          </>
        )}
      </View>
    </View>
  );
}

/**
 * Runs only for a record that isn't empty, but single figures in it may still be absent, so each
 * row carries its own flag for that.
 */
function Tafsilot({ q, joriy }: { q: SamaradorlikYozuvi; joriy: boolean }) {
  const { r } = useTema();
  // The two meat rows take their text and absence flag ready-made from here, while the feed row is
  // formatted straight from the record.
  const k = samaradorlikKorinish(q);
  // One element is placed twice, above the figures and below them. React allows this because an
  // element is only a description of what to draw.
  const chiziq = <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />;
  return (
    <>
      {chiziq}
      <View>
        <Qator
          nuqta={r.pulAmber}
          nom="Sarflangan yem"
          qiymat={massaMatn(q.yemMing)}
          yoq={q.yemMing == null}
        />
        <Qator nuqta={r.pulKok} nom={k.olinganNom} qiymat={k.olingan} yoq={k.olinganYoq} />
        <Qator nuqta={r.pulKok} ochiq nom="Sotilgan go'sht" qiymat={k.sotilgan} yoq={k.sotilganYoq} />
        {k.tafsilot != null && (
          <Text numberOfLines={2} style={[uslub.izoh, uslub.tafsilot, { color: r.matn2 }]}>
            {k.tafsilot}
          </Text>
        )}
      </View>
      {joriy && <PulOgohQator ton="info" matn="Hali boqilmoqda — natija yakuniy emas" />}
      {chiziq}
      <HisoblashUsuli />
    </>
  );
}

interface QatorProps {
  nuqta: string;
  ochiq?: boolean;
  nom: string;
  /**
   * Finished text, also when there is no value to show.
   */
  qiymat: string;
  /**
   * Only switches the value to the muted, lighter style; the text is shown either way.
   */
  yoq: boolean;
}

/**
 * The dot's colour says nothing to a screen reader, so the row is read as one element with its
 * name and value.
 */
function Qator({ nuqta, ochiq, nom, qiymat, yoq }: QatorProps) {
  const { r } = useTema();
  return (
    <View accessible accessibilityLabel={`${nom}: ${qiymat}`} style={uslub.qator}>
      <PulNuqtasi rang={nuqta} ochiq={ochiq} />
      <Text style={[uslub.nom, { color: r.matn2 }]}>{nom}</Text>
      <Text
        numberOfLines={1}
        style={yoq ? [uslub.nom2, { color: r.matn2 }] : [uslub.qiymat, { color: r.matn }]}
      >
        {qiymat}
      </Text>
    </View>
  );
}

function HisoblashUsuli() {
  const { r } = useTema();
  // Kept in the component itself, so the explanation is folded again each time the card is
  // mounted.
  const [ochiq, setOchiq] = useState(false);
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={ochiq}
        onPress={() => setOchiq(!ochiq)}
        style={({ pressed }) => [uslub.usul, pressed && uslub.xira]}
      >
        <Glif nom="information-outline" olcham={20} rang={r.matn2} />
        <Text style={[uslub.nom, { color: r.matn }]}>Hisoblash usuli</Text>
        <Glif nom={ochiq ? "chevron-up" : "chevron-down"} olcham={22} rang={r.matn2} />
      </Pressable>
      {ochiq && <Text style={[uslub.izoh, { color: r.matn2 }]}>{HISOBLASH_USULI_MATNI}</Text>}
    </View>
  );
}

/**
 * The notice row itself takes the retry callback, so the whole message is what the user presses.
 * The title matches the normal card, which keeps the section recognisable after a failure.
 */
export function PulSamaradorlikXato({ qayta }: { qayta: () => void }) {
  return (
    <PulKarta style={uslub.karta}>
      <PulKartaSarlavhasi nom="Samaradorlik" />
      <PulOgohQator ton="yomon" matn="Samaradorlik yuklanmadi — qayta urinish" onPress={qayta} />
    </PulKarta>
  );
}

/**
 * The left margin of 17 under tafsilot is the dot's width of 9 plus the row's gap of 8, so that
 * line starts exactly under the names. Change it together with either of those.
 */
const uslub = StyleSheet.create({
  karta: { gap: 10 },
  natija: { flexDirection: "row", alignItems: "center", gap: 16 },
  xira: { opacity: 0.55 },
  ong: { flex: 1, minWidth: 0 },
  izoh: { fontSize: 14 },
  hisoblanmadi: { fontSize: 19, fontWeight: "700" },
  foiz: { fontSize: 29, fontWeight: "800", letterSpacing: -0.6 },
  chiziq: { height: StyleSheet.hairlineWidth },
  qator: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 32 },
  nom: { flex: 1, minWidth: 0, fontSize: 15 },
  nom2: { fontSize: 15, flexShrink: 0 },
  qiymat: { fontSize: 15, fontWeight: "700", flexShrink: 0 },
  tafsilot: { marginLeft: 17 },
  usul: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: ENG_KICHIK_BOSISH },
});
