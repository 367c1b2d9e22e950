/*
 * Lists the batches of a period with a tick box each, and under them the combined result of those
 * that are ticked. A tick goes through setTanlov into useKolam, and the new figures come back from
 * there as javob. The cards are drawn from oxirgi, so they can stay while javob is absent and the
 * loading state stands in place of the totals. A batch can be opened from its card or from a
 * chooser behind the main button.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { joriyPartiyalarMatni } from "@/data/reports/matnlar";
import { massaMatn, samaradorlikFoizMatn } from "@/domain/trade/goshtSamaradorligi";
import { rejimKorinish } from "@/domain/trade/samaradorlikKorinishi";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { Tablar } from "@/ui/forms/Tablar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { Izoh, NatijaKarta } from "./qismlar";
import { SAMARADORLIK_REJIMLARI, useKolam } from "./useKolam";

/**
 * One batch with its figures, taken from the answer's type so that the two can't drift apart.
 */
type Qator = SamaradorlikJavobi["qatorlar"][number];

/** The month's batches beside each other, and which of them count. */
export function PartiyalarKesimi() {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const { y, javob, oxirgi, davr, tanlov, rejim, setRejim, setTanlov } = useKolam();
  const [oyna, setOyna] = useState(false);
  // The mode picks between sold and obtained meat in the cards and in the totals alike.
  const sotilganmi = rejim === "SOTILGAN";
  // The user's own choice, not the answer: a second tick may come before it
  const hisobdagilar = tanlov ?? oxirgi?.qatorlar.map((q) => q.id) ?? [];
  // Builds the whole new list: with A and B counted, unticking A sends [B], and ticking C sends
  // [A, B, C]. While tanlov is null the start is the batches that oxirgi counted, so the first
  // tick turns them into an explicit choice. The choice is stored together with davr.
  const belgila = (id: string, belgilangan: boolean) =>
    setTanlov(davr, belgilangan ? [...hisobdagilar, id] : hisobdagilar.filter((x) => x !== id));
  const partiyaOch = (batchId: string) => och({ nom: "partiya", batchId });
  // Taken from javob and not oxirgi: without a current answer the list is empty and the main
  // button is disabled. The chooser offers only batches that were counted, while the cards show
  // every candidate.
  const qatorlar = javob?.qatorlar ?? [];
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Partiyalar kesimi"
      cta={<AsosiyTugma matn="Partiyani ochish" ochiq={qatorlar.length > 0} onPress={() => setOyna(true)} />}
    >
      <Tablar variantlar={SAMARADORLIK_REJIMLARI} tanlangan={rejim} onTanla={setRejim} />
      {oxirgi?.nomzodlar.length === 0 && (
        <Text style={u.matn}>{oxirgi.davrMatn}da tasdiqlangan so'yish yo'q.</Text>
      )}
      {oxirgi?.nomzodlar.map(({ id, kod }) => (
        <PartiyaKartasi
          key={id}
          kod={kod}
          belgilangan={hisobdagilar.includes(id)}
          qator={oxirgi.qatorlar.find((q) => q.id === id)}
          sotilganmi={sotilganmi}
          onBelgi={(belgilangan) => belgila(id, belgilangan)}
          onOch={() => partiyaOch(id)}
        />
      ))}
      {javob ? (
        <Umumiy javob={javob} sotilganmi={sotilganmi} />
      ) : (
        <YuklashTanasi {...yuklashHolati({ ...y, data: null })} />
      )}
      <TanlovOynasi
        korinadi={oyna}
        sarlavha="Qaysi partiyani ochamiz?"
        variantlar={qatorlar.map((q) => ({ id: q.id, matn: q.kod, izoh: q.holatMatni }))}
        tanlangan={null}
        onTanla={(id) => {
          // Closed before leaving, so the chooser doesn't stay open over the batch page or on
          // coming back.
          setOyna(false);
          partiyaOch(id);
        }}
        onYop={() => setOyna(false)}
      />
    </Sahifa>
  );
}

interface KartaProps {
  kod: string;
  belgilangan: boolean;
  /** Its figures, once the server has counted it. */
  qator: Qator | undefined;
  /**
   * Passed on to the figures; the card itself looks the same in both modes.
   */
  sotilganmi: boolean;
  onBelgi: (belgilangan: boolean) => void;
  onOch: () => void;
}

/**
 * The tick and the figures come from different places: the tick from the user's choice at once,
 * the figures from the last answer. A batch just ticked therefore shows "…" until its row arrives.
 * The arrow is a separate Pressable beside the tick box, so opening a batch doesn't change what is
 * counted.
 */
function PartiyaKartasi({ kod, belgilangan, qator, sotilganmi, onBelgi, onOch }: KartaProps) {
  const { r, u } = useTema();
  // An unticked batch may still have a row in the last answer. Its figures are hidden straight
  // away, not when the next answer comes.
  const hisobda = belgilangan ? qator : undefined;
  return (
    <Karta>
      <View style={uslub.bosh}>
        <View style={uslub.katak}>
          <BelgiKatak belgilangan={belgilangan} onChange={onBelgi}>
            <Text style={u.matnQalin}>{kod}</Text>
            <Text style={u.izoh}>{belgilangan ? (qator?.holatMatni ?? "…") : "Hisobga kiritilmagan"}</Text>
          </BelgiKatak>
        </View>
        <Pressable
          accessibilityRole="button"
          aria-label={`${kod} partiyasini ochish`}
          onPress={onOch}
          style={({ pressed }) => [uslub.och, pressed && u.bosilgan]}
        >
          <Glif nom="chevron-right" olcham={24} rang={r.matn2} />
        </Pressable>
      </View>
      {hisobda && <PartiyaSonlari q={hisobda} sotilganmi={sotilganmi} />}
    </Karta>
  );
}

/**
 * Feed, meat and percentage of one batch. Missing feed and missing meat are written out in words,
 * so neither can be taken for a zero.
 */
function PartiyaSonlari({ q, sotilganmi }: { q: Qator; sotilganmi: boolean }) {
  const { r, u } = useTema();
  const { gosht, goshtYoq } = rejimKorinish(q, sotilganmi);
  // The reason is shown only where there is no percentage, and only if one was given.
  const { foiz, sabab } = sotilganmi ? q.sotilgan : q.olingan;
  return (
    <>
      <View style={uslub.sonlar}>
        <Son nom="Yem" qiymat={q.yemMing == null ? "Kiritilmagan" : massaMatn(q.yemMing)} />
        <Son nom="Go'sht" qiymat={goshtYoq ? "Ma'lumot yo'q" : gosht} />
        <Text style={[u.matnQalin, uslub.foiz, { color: foiz == null ? r.matn2 : r.matn }]}>
          {samaradorlikFoizMatn(foiz)}
        </Text>
      </View>
      {foiz == null && sabab != null && <Text style={u.izoh}>{sabab}</Text>}
    </>
  );
}

/**
 * Name and value are read out as one phrase instead of two separate texts.
 */
function Son({ nom, qiymat }: { nom: string; qiymat: string }) {
  const { u } = useTema();
  return (
    <View accessible aria-label={`${nom}: ${qiymat}`} style={uslub.son}>
      <Text style={u.izoh}>{nom}</Text>
      <Text style={u.matnQalin}>{qiymat}</Text>
    </View>
  );
}

/**
 * The result for all ticked batches. The percentage comes from jami as the answer has it and is
 * not worked out here from the rows, because an average of percentages would give a small batch
 * the same weight as a large one.
 */
function Umumiy({ javob, sotilganmi }: { javob: SamaradorlikJavobi; sotilganmi: boolean }) {
  // yakuniymi chooses the closing note: either feeding is over, though accounts may still be open,
  // or the result is not final.
  const { jami, qatorlar, yakuniymi } = javob;
  const { gosht, formula } = rejimKorinish(jami, sotilganmi);
  // Null means that no feed was entered and is said so; a real 0 would go through massaMatn like
  // any other mass.
  const yem = jami.yemMing == null ? "yem kiritilmagan" : `${massaMatn(jami.yemMing)} yem`;
  // Can be null even when the result isn't final; the note then says that the data is incomplete.
  const joriy = joriyPartiyalarMatni(javob.joriyPartiyalar);
  return (
    <>
      <NatijaKarta
        sarlavha={qatorlar.length === 0 ? "Umumiy natija" : `Umumiy natija · ${yem} · ${gosht} go'sht`}
        n={sotilganmi ? jami.sotilgan : jami.olingan}
        goshtMing={sotilganmi ? jami.sotilganMing : jami.olinganMing}
        yemMing={jami.yemMing}
        ikonka="chart-bar"
        formulaMatn={formula}
      />
      <Izoh
        ikonka="information-outline"
        matn="Foiz jami miqdorlardan hisoblanadi (partiya foizlarining o'rtachasi emas)."
      />
      {yakuniymi ? (
        <Izoh
          ikonka="check-circle-outline"
          matn="Boqish tugagan · hisob-kitob ochiq bo'lishi mumkin (go'sht qoldig'i yoki qarz)"
        />
      ) : (
        <Izoh ikonka="progress-clock" matn={joriy ?? "Natija yakuniy emas — ma'lumot to'liq emas"} />
      )}
    </>
  );
}

/**
 * The two named figures share the row equally, and minWidth 0 lets them become narrower than their
 * text. The percentage takes its own width and shrinks if it must.
 */
const uslub = StyleSheet.create({
  bosh: { flexDirection: "row", alignItems: "center" },
  katak: { flex: 1 },
  och: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  sonlar: { flexDirection: "row", alignItems: "flex-end", gap: oraliq.md, marginTop: oraliq.sm },
  son: { flex: 1, minWidth: 0 },
  foiz: { flexShrink: 1, textAlign: "right" },
});
