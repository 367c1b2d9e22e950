/*
 * Draws the result card of an incubation: egg and chick counts, two hatch percentages, the chicks
 * by quality, and the way to hand them out. It works out no figure itself but formats what the
 * answer holds. A missing number stays null until it is drawn, where it gets a look of its own and
 * is not mistaken for zero. The foot of the card is either a button or the reason why there is
 * none, and both rest on the same test, taqsimotOchiqmi, together with the user's right.
 */
import { StyleSheet, View } from "react-native";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { foizMatn, musbatmi, sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { useNavAmallar } from "@/ui/nav/nav";
import { useOlch } from "@/ui/panel/olch";
import { YopiqIzohi } from "@/ui/panel/ostirish";
import { PanelQator } from "@/ui/panel/PanelQator";
import { PanelTugma } from "@/ui/panel/PanelTugma";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";

const { shrift, belgi, ichki } = kundalikPanel;

/**
 * Shared by the card and its button; the function that words the reason takes the type of k from
 * here too.
 */
export interface NatijaProps {
  k: InkubatsiyaKorinishi;
  /**
   * Used only in the navigation call of the hand-out button; the figures all come from k.
   */
  batchId: string;
}

/** Healthy chicks are left, and may still be handed on. */
export const taqsimotOchiqmi = ({ taqsimot }: InkubatsiyaKorinishi): boolean =>
  taqsimot.ochiqmi && musbatmi(taqsimot.qolgan);

/**
 * Keeps null apart from zero: 0 becomes the text of a number, while null stays null so that the
 * place that draws it can say that nothing was entered.
 */
const soni = (x: number | null) => (x == null ? null : sonMatn(x));

/** What came out of the eggs. */
export function NatijaKartasi({ k, batchId }: NatijaProps) {
  const { r } = useTema();
  const olch = useOlch();
  const { sonlar, natija } = k;
  // One object for the three count rows keeps them equal in height, icon and letter size. The
  // token values go in as they are, without olch, unlike the sizes that this card uses directly.
  const qator = { balandlik: ichki.incQator, ikonkaOlcham: belgi.incQator, qiymatShrift: 20 };
  return (
    <View
      style={[
        useKartaUslub(),
        uslub.karta,
        { paddingHorizontal: olch(ichki.yonPadding), paddingVertical: olch(oraliq.sm) },
      ]}
    >
      <View>
        <PanelQator ikonka="egg.single" nom="Qo'yilgan tuxum" qiymat={soni(sonlar.qoyilgan)} {...qator} />
        <PanelQator
          ikonka="egg.fertile"
          nom={sonlar.uruglanganBahoMi ? "Urug'langan (baho)" : "Urug'langan"}
          qiymat={soni(sonlar.uruglangan)}
          {...qator}
        />
        <PanelQator ikonka="chick" nom="Chiqqan jo'ja" qiymat={soni(sonlar.chiqqanJami)} {...qator} oxirgi />
      </View>
      <View
        style={[
          uslub.foizQuti,
          {
            minHeight: olch(ichki.incFoizQuti),
            borderRadius: olch(radius.md),
            backgroundColor: r.urguYumshoq,
          },
        ]}
      >
        <Foiz qiymat={natija.jamiChiqish} olcham={shrift.incFoiz} bosOlcham={26} rang={r.urguMatn} />
        <Text style={[uslub.markazda, { fontSize: olch(shrift.incKichik), color: r.matn }]}>
          Qo'yilgan tuxumdan chiqish
        </Text>
      </View>
      <View
        style={[
          uslub.yashil,
          {
            minHeight: olch(ichki.incYashil),
            paddingHorizontal: olch(oraliq.md),
            borderRadius: olch(radius.md),
            backgroundColor: r.yaxshiYumshoq,
          },
        ]}
      >
        <Text style={{ fontSize: olch(shrift.incKichik), color: r.yaxshiMatn }}>Urug'langandan chiqish</Text>
        <Foiz
          qiymat={natija.uruglangandanChiqish}
          olcham={shrift.incYashil}
          bosOlcham={16}
          rang={r.yaxshiMatn}
        />
      </View>
      <Jojalar soglom={sonlar.soglom} saralangan={sonlar.saralangan} />
      <TaqsimlashTugmasi k={k} batchId={batchId} />
    </View>
  );
}

/**
 * Both percentages are drawn through these, each with its own sizes and colour.
 */
interface FoizProps {
  /**
   * Null where there is no percentage; zero is a real figure and is drawn as one.
   */
  qiymat: number | null;
  olcham: number;
  /** Without a figure. */
  bosOlcham: number;
  /**
   * Holds only when there is a figure; without one the muted matn2 takes its place.
   */
  rang: string;
}

function Foiz({ qiymat, olcham, bosOlcham, rang }: FoizProps) {
  const { r } = useTema();
  const olch = useOlch();
  // Size and colour change together. In the large box null gives size 26 in the muted colour,
  // while 0 or 80 gives shrift.incFoiz in rang. The text comes from foizMatn in both cases.
  const bosh = qiymat == null;
  return (
    <Text
      style={{ fontSize: olch(bosh ? bosOlcham : olcham), fontWeight: "800", color: bosh ? r.matn2 : rang }}
    >
      {foizMatn(qiymat)}
    </Text>
  );
}

function Jojalar({ soglom, saralangan }: { soglom: number | null; saralangan: number | null }) {
  const { r } = useTema();
  const olch = useOlch();
  const katta = useKattaShrift();
  // With normal letters this is the exact height of the line. With large ones it becomes the least
  // height and the two parts may wrap, so nothing is cut off; the dot between them is then left
  // out, as it could end up alone at the end of a line.
  const h = olch(ichki.incSoglom);
  return (
    <View
      style={[
        uslub.jojalar,
        { gap: olch(oraliq.sm) },
        katta ? [uslub.oralgan, { minHeight: h }] : { height: h },
      ]}
    >
      <Joja nom="Sog'lom" soni={soglom} />
      {!katta && <Text style={{ color: r.matn2 }}>•</Text>}
      <Joja nom="Saralangan" soni={saralangan} xira />
    </View>
  );
}

/**
 * The prop soni is renamed to jami because the formatter soni of the module is called below, and a
 * local of the same name would hide it.
 */
function Joja({ nom, soni: jami, xira = false }: { nom: string; soni: number | null; xira?: boolean }) {
  const { r } = useTema();
  const olch = useOlch();
  return (
    <View style={[uslub.joja, { gap: olch(oraliq.xs) }]}>
      <Ikonka id="chick" olcham={olch(belgi.incKichik)} style={xira && uslub.xira} />
      <Text style={{ fontSize: olch(shrift.incKichik), color: r.matn }}>
        {`${nom}  `}
        <Text style={[uslub.qalin, { color: jami == null ? r.kiritilmaganMatn : r.matn }]}>
          {soni(jami) ?? "kiritilmagan"}
        </Text>
      </Text>
    </View>
  );
}

function TaqsimlashTugmasi({ k, batchId }: NatijaProps) {
  const { och } = useNavAmallar();
  const olch = useOlch();
  // Read before the condition, because a hook has to run on every render, also when nothing is
  // left to hand out.
  const ruxsat = useQator("inkubator.taqsimlash:taqsim");
  // Both are needed: healthy chicks that may still be handed on, and the right to do so. The
  // button then opens the form with its kind chosen by k.mijozniki.
  if (taqsimotOchiqmi(k) && ruxsat) {
    return (
      <PanelTugma
        grafik="chick.distribute"
        matn="Jo'jalarni taqsimlash"
        onPress={() =>
          och({ nom: "taqsimlash", batchId, tur: k.mijozniki ? "MIJOZGA" : "BROYLER_PARTIYASIGA" })
        }
      />
    );
  }
  // Takes its height from ichki.tugma, so the note fills a place of set size at the foot of the
  // card.
  return (
    <View style={[uslub.izoh, { height: olch(ichki.tugma) }]}>
      <YopiqIzohi matn={taqsimlanmasSababi(k)} />
    </View>
  );
}

/**
 * Called only when the button is not shown, and the order of the tests rests on that. A closed
 * hand-out is named first, then an unknown remainder; after these a positive remainder can only
 * mean that the right is missing. With ochiqmi true, 120 left gives the text about permission, and
 * 0 left says that all are handed out.
 */
function taqsimlanmasSababi({ taqsimot, partiya }: NatijaProps["k"]): string {
  if (!taqsimot.ochiqmi) return `Holat: ${partiya.holatMatni}`;
  if (taqsimot.qolgan == null) return "Taqsimlanmagan sog'lom jo'ja: kiritilmagan";
  return taqsimot.qolgan > 0 ? "Taqsimlash ruxsati yo'q" : "Barcha sog'lom jo'ja taqsimlangan";
}

/**
 * The card fills the height it is given and spreads its blocks over it, so the free space falls
 * between them and not at the foot.
 */
const uslub = StyleSheet.create({
  karta: { flex: 1, justifyContent: "space-between" },
  foizQuti: { alignItems: "center", justifyContent: "center" },
  markazda: { textAlign: "center" },
  // Beside large letters the figure goes below
  yashil: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    justifyContent: "space-between",
  },
  jojalar: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  oralgan: { flexWrap: "wrap" },
  joja: { flexDirection: "row", alignItems: "center" },
  xira: { opacity: 0.55 },
  qalin: { fontWeight: "700" },
  izoh: { justifyContent: "center" },
});
