/*
 * Draws what a batch has eaten: two tiles with the totals, then a table with a row for each feed
 * and a sum at the end. The batch's own yedi fills the tiles and the eaten cells of the last row,
 * while the received total is added up from turlar. Header, rows and sum all draw their amounts
 * through Ustunlar, which keeps the columns in line. Pressing a feed passes its productId up, and
 * nothing is stored here.
 */
import { Pressable, StyleSheet, View } from "react-native";
import type { YemSilosJavobi } from "@/data/feed/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { gBoshMatn, jamiBalans, type SilosYemTuri, turRangi, yemKgMatn } from "@/domain/core/yemZaxira";
import { Karta } from "@/ui/kit/Karta";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { BirlikliSon, BolimSarlavha, YemNuqtasi } from "./qismlar";

interface Props {
  /**
   * The figures of the whole batch, apart from the yedi that each feed carries. It may be absent:
   * the tiles then get undefined, and the last row shows dashes for what was eaten.
   */
  yedi: YemSilosJavobi["yedi"];
  turlar: readonly SilosYemTuri[];
  /** The feed that is eaten now. */
  joriyId: string | null;
  onTur: (productId: string) => void;
}

/** What the birds have eaten since the batch began. */
export function YeganiKarta({ yedi, ...jadval }: Props) {
  const { r, u } = useTema();
  // All but nom is spread into BirlikliSon, so the other keys must bear the names of its props.
  const plitkalar = [
    { nom: "Jo'ja boshiga", son: yedi?.gBosh, birlik: "g" },
    { nom: "Umumiy partiyaga", son: yedi?.kg, birlik: "kg" },
  ];
  return (
    <Karta style={uslub.karta}>
      <BolimSarlavha matn="Tovuqlar qancha yedi" ong="partiya boshidan" />
      <View style={uslub.plitkalar}>
        {plitkalar.map(({ nom, ...son }) => (
          <View key={nom} accessible style={[uslub.plitka, { backgroundColor: r.sahifa }]}>
            <Text {...BITTA_QATOR} style={u.izoh}>
              {nom}
            </Text>
            <BirlikliSon {...son} olcham={24} />
          </View>
        ))}
      </View>
      <YemJadvali yedi={yedi} {...jadval} />
    </Karta>
  );
}

/**
 * The caller says what absence looks like. A feed's row passes "0 kg", as nothing recorded for it
 * reads as none eaten, while the sum passes a dash.
 */
const partiyagaMatn = (yedi: SilosYemTuri["yedi"] | undefined, yoq: string) =>
  yedi ? yemKgMatn(yedi.kg) : yoq;
/**
 * The type is tested and not the truth of the value, so a recorded 0 is still formatted as a
 * figure; only a missing one becomes the dash.
 */
const boshigaMatn = (yedi: SilosYemTuri["yedi"] | undefined) =>
  typeof yedi?.gBosh === "number" ? `${yaxlitMiqdorMatn(yedi.gBosh)} g` : "—";

/**
 * Takes the same props as the card, which hands them on unchanged.
 */
function YemJadvali({ yedi, turlar, joriyId, onTur }: Props) {
  const { r, u } = useTema();
  return (
    <View>
      <View style={uslub.ustunlar}>
        <Text style={[u.izoh, uslub.bosh, uslub.chap]}>Yem</Text>
        <Ustunlar matnlar={["Jo'ja boshiga", "Partiyaga", "Olingan"]} bosh />
      </View>
      {turlar.map((tur) => {
        // This text is also compared with the dash further down to decide whether the cell is
        // faded, so the two dashes must stay the same character.
        const boshiga = boshigaMatn(tur.yedi);
        const partiyaga = partiyagaMatn(tur.yedi, "0 kg");
        const olingan = yemKgMatn(tur.balans.olindiKg);
        // The label names each amount, because a screen reader on a row doesn't have the header at
        // hand. For a feed with 50 kg received and no yedi, the first two cells are faded and the
        // third is not; with 0 received all three are.
        return (
          <Pressable
            key={tur.productId}
            accessibilityRole="button"
            accessibilityLabel={`${tur.nom}: jo'ja boshiga ${gBoshMatn(tur.yedi)}, partiyaga ${partiyaga}, olingan ${olingan}`}
            onPress={() => onTur(tur.productId)}
            style={({ pressed }) => [uslub.qator, { borderTopColor: r.chiziq }, pressed && u.bosilgan]}
          >
            <View style={uslub.nom}>
              <YemNuqtasi rang={r[turRangi(tur.templateKey).to]} />
              <Text numberOfLines={2} style={[u.matnQalin, uslub.nomMatni]}>
                {tur.nom}
              </Text>
              {tur.productId === joriyId && (
                <Text style={[uslub.hozir, { color: r.urguMatn, backgroundColor: r.urguYumshoq }]}>
                  hozir
                </Text>
              )}
            </View>
            <View style={uslub.ustunlar}>
              <View style={uslub.chap} />
              <Ustunlar
                matnlar={[boshiga, partiyaga, olingan]}
                xira={[boshiga === "—", !tur.yedi, tur.balans.olindiKg === 0]}
              />
            </View>
          </Pressable>
        );
      })}
      <View style={[uslub.qator, { borderTopColor: r.chiziq }]}>
        <View style={uslub.ustunlar}>
          <Text {...BITTA_QATOR} style={[u.matnQalin, uslub.kichik, uslub.chap]}>
            Jami
          </Text>
          <Ustunlar
            matnlar={[boshigaMatn(yedi), partiyagaMatn(yedi, "—"), yemKgMatn(jamiBalans(turlar).olindiKg)]}
            qalin
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The tuples fix the count at three, so that xira[i] speaks of the same column as matnlar[i].
 */
interface UstunlarProps {
  matnlar: [string, string, string];
  xira?: [boolean, boolean, boolean];
  /**
   * Marks the header: a smaller style, and none of the BITTA_QATOR props that the amounts get.
   */
  bosh?: boolean;
  qalin?: boolean;
}

/**
 * Returns the cells without a wrapper, so they become direct children of the caller's row. The
 * caller has to supply that row with the chap cell first. The widths then share out as 0.5, 1, 1
 * and 1: of 350 points, gaps aside, the first gets 50 and each amount 100.
 */
function Ustunlar({ matnlar, xira, bosh = false, qalin = false }: UstunlarProps) {
  const { r, u } = useTema();
  // Later styles win, so the faded colour has to come after the base text style; entries that are
  // false or undefined are skipped.
  return matnlar.map((matn, i) => (
    <Text
      // biome-ignore lint/suspicious/noArrayIndexKey: the columns are always the same three
      key={i}
      {...(bosh ? {} : BITTA_QATOR)}
      minimumFontScale={0.6}
      style={[
        bosh ? [u.izoh, uslub.bosh] : [u.matn, uslub.kichik],
        uslub.ustun,
        xira?.[i] && { color: r.matn3 },
        qalin && uslub.qalin,
      ]}
    >
      {matn}
    </Text>
  ));
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  plitkalar: { flexDirection: "row", gap: oraliq.sm },
  plitka: { flex: 1, minWidth: 0, gap: 2, padding: oraliq.md, borderRadius: radius.md },
  // The name has a line of its own: beside three amounts there is no room for a long word
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    justifyContent: "center",
    gap: 2,
    paddingVertical: oraliq.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  nom: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  nomMatni: { flexShrink: 1, fontSize: 15 },
  hozir: {
    fontSize: 12,
    fontWeight: "600",
    paddingHorizontal: 6,
    borderRadius: radius.sm,
    overflow: "hidden",
  },
  ustunlar: { flexDirection: "row", alignItems: "baseline", gap: oraliq.sm },
  chap: { flex: 0.5, minWidth: 0 },
  ustun: { flex: 1, minWidth: 0, textAlign: "right" },
  kichik: { fontSize: 14 },
  bosh: { fontSize: 12, paddingBottom: oraliq.xs },
  qalin: { fontWeight: "700" },
});
