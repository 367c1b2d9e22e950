/*
 * Page for a single machine, loaded by id: fill level, last climate reading, the settings inside,
 * and its service and result history. The loaded record is handed down to the header and history
 * blocks, which do no loading themselves. A reading belongs to a batch, not to the machine, so the
 * page first picks a batch and combines it with the user's permission into one optional action.
 * That action drives both the bottom button and the row for writing a reading.
 */
import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { ApparatKorinishi } from "@/data/hatchery/javoblar";
import { apparatYoli } from "@/data/hatchery/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { APPARAT_VAZIFALARI } from "@/domain/core/inkubatsiya";
import { sanaMatn } from "@/domain/core/sana";
import { foizMatn, kiritilganmi, sonMatn } from "@/domain/core/son";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { Karta } from "@/ui/kit/Karta";
import { Nishon } from "@/ui/kit/Nishon";
import { Plitka } from "@/ui/kit/Plitka";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { BandlikHalqasi } from "./BandlikHalqasi";
import { BolimSarlavha } from "./BolimSarlavha";
import { JarayonQatori } from "./JarayonQatori";
import { vaqtMatn } from "./jarayon";

/**
 * Used for a missing measurement and for a last result that has no hatch rate.
 */
const KIRITILMAGAN = "kiritilmagan";

/** A machine's role without what explains it in brackets. */
export function apparatVazifaNomi(vazifa: string): string {
  // A key that is not in the list falls through as its own name, so an unknown role still shows
  // something.
  const nom = APPARAT_VAZIFALARI.find((v) => v.kalit === vazifa)?.nom ?? vazifa;
  // Strips one bracketed part at the very end together with the space before it: "Qo'yish (1-18
  // kun)" becomes "Qo'yish". Brackets in the middle of a name are kept, since the pattern is tied
  // to the end.
  return nom.replace(/\s*\([^)]*\)$/, "");
}

/** One machine: how full it is, its climate, and the eggs in it. */
export function InkubatorApparat({ id }: { id: string }) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const muhitRuxsati = useQator("inkubator.yozish:muhit");
  const yuklash = useOziniYuklash(apparatYoli(id));
  const k = yuklash.data;
  // Only missing data leads to the loading page. If a load fails while data is at hand, the page
  // stays up and an error card with a retry appears on top.
  if (!k)
    return (
      <Yuklash
        sarlavha="Apparat"
        sahifa={{ kattaSarlavha: true, orqaMatn: "Inkubator" }}
        {...yuklashHolati(yuklash)}
      />
    );

  // For settings A and B, a last reading taken for B selects B, one taken for a departed C selects
  // A, and an empty list gives null.
  const { muhit, qoyishlar } = k;
  // The eggs of the last reading may have left the machine since
  const batchId = (qoyishlar.find((p) => p.id === muhit?.batchId) ?? qoyishlar[0])?.id ?? null;
  // Undefined means writing is not possible, and both places rely on it: the bottom button is not
  // drawn, and the row stays visible but closed.
  const muhitYoz = muhitRuxsati && batchId != null ? () => och({ nom: "inkMuhit", batchId }) : undefined;
  // The order sets which reason wins: an empty machine says so even to a user without permission,
  // and the permission text appears only when there is a batch to write for.
  let yozishIzohi = "Ichida qo'yish yo'q";
  if (batchId != null) yozishIzohi = muhitRuxsati ? "Qo'lda o'lchov" : "Ruxsat yo'q";
  // The climate heading gains the reading's time only when there is one; filter(Boolean) drops it
  // otherwise, so no separator is left hanging.
  return (
    <Sahifa
      ichki
      kattaSarlavha
      sarlavha={k.nom}
      orqaMatn="Inkubator"
      cta={muhitYoz && <AsosiyTugma matn="Muhit yozish" ikonka="thermometer" onPress={muhitYoz} />}
    >
      {yuklash.holat === "xato" && <XatoKarta xabar={yuklash.xato ?? "Xato"} onQayta={yuklash.qayta} />}
      <ApparatBoshi k={k} />
      <GuruhKarta sarlavha={["Muhit", muhit?.vaqt && vaqtMatn(muhit.vaqt)].filter(Boolean).join(" · ")}>
        <OlchovQatori
          birinchi
          belgi="utility.temperature"
          nom="Harorat"
          qiymat={kiritilganmi(muhit?.haroratC) ? `${sonMatn(muhit.haroratC)} °C` : null}
        />
        <OlchovQatori
          belgi="water.drop"
          nom="Namlik"
          qiymat={kiritilganmi(muhit?.namlikFoiz) ? foizMatn(muhit.namlikFoiz) : null}
        />
        <GuruhQatori
          chap={<Plitka ikonka="action.edit" />}
          sarlavha="Yozish"
          izoh={yozishIzohi}
          ochiq={muhitYoz !== undefined}
          onPress={muhitYoz}
        />
      </GuruhKarta>
      <BolimSarlavha matn={`Ichidagi qo'yishlar · ${sonMatn(qoyishlar.length)}`} />
      {qoyishlar.length === 0 ? (
        <Text style={u.izoh}>Apparat bo'sh — faol qo'yish yo'q.</Text>
      ) : (
        <GuruhKarta>
          {qoyishlar.map((p, i) => (
            <JarayonQatori
              key={p.id}
              p={p}
              birinchi={i === 0}
              onPress={() => och({ nom: "inkubator", batchId: p.id })}
            />
          ))}
        </GuruhKarta>
      )}
      <ApparatTarixi k={k} />
      {k.lotoklar ? <Text style={u.izoh}>{`Lotoklar: ${k.lotoklar}`}</Text> : null}
    </Sahifa>
  );
}

function ApparatBoshi({ k }: { k: ApparatKorinishi }) {
  const { r, u } = useTema();
  // TAYYOR is the only state shown as running. Any other value, including one added later, gets
  // the neutral badge.
  const ishlaydi = k.holat === "TAYYOR";
  const sigim = sonMatn(k.sigim);
  // The egg count is held to one line and shrinks to fit, so a long number is not wrapped beside
  // the ring.
  return (
    <Karta style={uslub.bosh}>
      <View style={uslub.qator}>
        <Plitka ikonka="utility.incubator" />
        <Text style={[u.matn, uslub.toliq]}>
          {[apparatVazifaNomi(k.vazifa), k.joylashuv].filter(Boolean).join(" · ")}
        </Text>
        <Nishon turi={ishlaydi ? "muvaffaqiyat" : "neytral"} matn={ishlaydi ? "Ishlamoqda" : "Ishlamaydi"} />
      </View>
      <View style={uslub.qator}>
        <BandlikHalqasi bandFoiz={k.bandFoiz} />
        <View style={uslub.toliq}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[uslub.band, { color: r.matn }]}>
            {sonMatn(k.band)}
            <Text style={[uslub.sigim, { color: r.matn2 }]}>{` / ${sigim}`}</Text>
          </Text>
          <Text style={u.izoh}>{`tuxum ichida · sig'im ${sigim}`}</Text>
        </View>
      </View>
    </Karta>
  );
}

interface OlchovProps {
  belgi: "utility.temperature" | "water.drop";
  nom: string;
  /**
   * Null means no value was entered: the row then shows KIRITILMAGAN in normal weight, while a
   * real value is emphasised.
   */
  qiymat: string | null;
  birinchi?: boolean;
}

const OlchovQatori = ({ belgi, nom, qiymat, birinchi }: OlchovProps) => (
  <GuruhQatori
    birinchi={birinchi}
    chap={<Plitka ikonka={belgi} />}
    sarlavha={nom}
    qiymat={qiymat ?? KIRITILMAGAN}
    qiymatQoyuq={qiymat != null}
  />
);

function ApparatTarixi({ k: { oxirgiXizmat, oxirgiNatija } }: { k: ApparatKorinishi }) {
  const { och } = useNavAmallar();
  // Three outcomes: a dash when the machine has no result, KIRITILMAGAN when a result exists
  // without a hatch rate, and the formatted rate otherwise.
  let natija = "—";
  if (oxirgiNatija)
    natija =
      oxirgiNatija.jamiChiqish == null ? KIRITILMAGAN : `${foizMatn(oxirgiNatija.jamiChiqish)} chiqish`;
  // The result row can be pressed only when a result exists, and it opens the results page with
  // kesim set to APPARAT.
  return (
    <GuruhKarta sarlavha="Apparat">
      <GuruhQatori
        birinchi
        sarlavha="Oxirgi xizmat"
        sarlavhaSatr={2}
        izoh={oxirgiXizmat?.matn}
        izohSatr={2}
        qiymat={oxirgiXizmat ? sanaMatn(oxirgiXizmat.sana) : "—"}
      />
      <GuruhQatori
        sarlavha={oxirgiNatija ? `Oxirgi natija (${oxirgiNatija.kod})` : "Oxirgi natija"}
        sarlavhaSatr={2}
        izoh={oxirgiNatija && sanaMatn(oxirgiNatija.sana)}
        qiymat={natija}
        qiymatQoyuq={kiritilganmi(oxirgiNatija?.jamiChiqish)}
        onPress={oxirgiNatija ? () => och({ nom: "inkubatorNatijalari", kesim: "APPARAT" }) : undefined}
      />
    </GuruhKarta>
  );
}

/**
 * sigim is rendered inside the band text and would inherit its style, so it resets the size,
 * weight and letter spacing itself.
 */
const uslub = StyleSheet.create({
  bosh: { gap: oraliq.lg },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  toliq: { flex: 1 },
  band: { fontSize: 34, fontWeight: "800", letterSpacing: -0.8 },
  sigim: { fontSize: 15, fontWeight: "600", letterSpacing: 0 },
});
