/*
 * Shows one category of a batch: a small feather of the whole batch with this category's tuft in
 * focus, its name and sum, the paid and owed card, and its documents. The feather is built from
 * xulosa, while the sums beside it come from qator, so both should stem from the same answer. Each
 * document becomes a HujjatQatori, whose press handler is asked from the owner during render.
 * Without documents the node given as bosha takes the place of the list.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import {
  type HujjatElementi,
  hujjatKaliti,
  type XaridXarajatJavobi,
  type XaridXarajatQatori,
} from "@/data/purchases/xaridXarajat";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolinmasPul, bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { Pat } from "./Pat";
import { PatBolimSarlavha, TolovKarta, useShisha } from "./patQismlari";
import {
  fokusTutami,
  hujjatHolati,
  hujjatlarSoni,
  hujjatQatori,
  patRangi,
  patSoni,
  patTutamlari,
  patYozuvlari,
  tafsilotUsti,
} from "./patTutamlari";

/**
 * The window of 300 by 440 is fitted whole into 118 by 150. The height sets the limit: 150 / 440
 * is about 0.34, so the window comes out some 102 wide and stands in the middle.
 */
const RASM = { eni: 118, boyi: 150, korinish: { x: 20, y: 20, w: 300, h: 440 } } as const;

interface Props {
  /** The whole section, which the category is a part of. */
  xulosa: XaridXarajatJavobi;
  /**
   * Together with kalit it finds the category's own tuft; one of them alone isn't enough for
   * fokusTutami.
   */
  tomon: string;
  kalit: string;
  nom: string;
  qator: XaridXarajatQatori;
  /**
   * Shown in the order given. hujjatKaliti has to differ between them, as it is the React key of
   * the row.
   */
  elementlar: readonly HujjatElementi[];
  bugun: SanaKalit;
  /** In place of documents. */
  bosha: ReactNode;
  /**
   * Called for each row while rendering, so it must only return the handler and not open anything
   * itself. Undefined means that the document can't be opened, and the row then shows no arrow.
   */
  onHujjat: (e: HujjatElementi) => (() => void) | undefined;
}

/** A category as a part of all that the batch has cost. */
export function JamiToifaTafsiloti(props: Props) {
  const { xulosa, tomon, kalit, nom, qator, elementlar, bugun, bosha, onHujjat } = props;
  const { r } = useTema();
  const shisha = useShisha();
  // Made from the whole section, not from the category alone: the focus only has meaning among the
  // other tufts.
  const tutamlar = patTutamlari(xulosa);
  return (
    <View>
      <View style={uslub.bosh}>
        <View style={{ width: RASM.eni, height: RASM.boyi }}>
          {tutamlar.length > 0 && (
            <Pat
              {...RASM}
              tutamlar={patYozuvlari(tutamlar)}
              soni={patSoni(tutamlar)}
              // Owed for, but nothing spent: no tuft is its own, and labels have no room here
              fokus={fokusTutami(tutamlar, tomon, kalit) ?? -1}
            />
          )}
        </View>
        <View style={uslub.nomlar}>
          <Text style={[uslub.usti, { color: r[patRangi(tomon, qator)] }]}>
            {tafsilotUsti(tomon, qator.tiyin, xulosa.jami.chiqimTiyin)}
          </Text>
          <Text accessibilityRole="header" numberOfLines={2} style={[uslub.nom, { color: r.patMatn }]}>
            {nom}
          </Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            accessibilityLabel={bolinmasPul(qator.tiyin)}
            style={[uslub.summa, { color: r.patMatn }]}
          >
            {bolinmasSumma(qator.tiyin)}
            <Text style={[uslub.som, { color: r.patMatn2 }]}> so'm</Text>
          </Text>
        </View>
      </View>
      <TolovKarta qarzRangli ustki={14} tolangan={qator.tolanganTiyin} qarz={qator.qarzTiyin} />
      <PatBolimSarlavha chap="HUJJATLAR" ong={hujjatlarSoni(tomon, elementlar.length)} />
      {elementlar.length === 0 ? (
        bosha
      ) : (
        <View style={[shisha, uslub.karta]}>
          {elementlar.map((e, i) => (
            <HujjatQatori
              key={hujjatKaliti(e)}
              e={e}
              bugun={bugun}
              birinchi={i === 0}
              onPress={onHujjat(e)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

interface QatorProps {
  e: HujjatElementi;
  bugun: SanaKalit;
  /**
   * The first row has no line above it.
   */
  birinchi: boolean;
  onPress: (() => void) | undefined;
}

function HujjatQatori({ e, bugun, birinchi, onPress }: QatorProps) {
  const { r } = useTema();
  const { sana, sarlavha, izoh } = hujjatQatori(e, bugun);
  // May be missing; then the status is left out both of the row and of its spoken label.
  const holat = hujjatHolati(e);
  // Keyed by the tur of the status, so a new kind of status needs a colour here too.
  const holatRangi = { tolangan: r.patTolangan, qarz: r.patQarz, boshqa: r.patMatn2 };
  // The row is read out as one label. Empty parts are filtered out first, so a document without a
  // note leaves no double comma.
  return (
    <YaxlitQator
      yorliq={[sana, sarlavha, izoh, bolinmasPul(e.tiyin), holat?.matn].filter(Boolean).join(", ")}
      onPress={onPress}
      style={[uslub.qator, !birinchi && [uslub.chiziqli, { borderTopColor: r.patChiziq }]]}
    >
      <Text numberOfLines={1} style={[uslub.sana, { color: r.patMatn2 }]}>
        {sana}
      </Text>
      <View style={uslub.matnlar}>
        <Text numberOfLines={1} style={[uslub.sarlavha, { color: r.patMatn }]}>
          {sarlavha}
        </Text>
        {izoh ? (
          <Text numberOfLines={1} style={[uslub.izoh, { color: r.patMatn2 }]}>
            {izoh}
          </Text>
        ) : null}
      </View>
      <View style={uslub.ong}>
        <Text style={[uslub.sarlavha, { color: r.patMatn }]}>{bolinmasSumma(e.tiyin)}</Text>
        {holat && <Text style={[uslub.izoh, { color: holatRangi[holat.tur] }]}>{holat.matn}</Text>}
      </View>
      <Text style={[uslub.belgi, { color: r.patMatn2 }]}>{onPress ? "›" : " "}</Text>
    </YaxlitQator>
  );
}

/**
 * The fixed widths of sana and belgi keep titles and sums in line from row to row; for that reason
 * a row without an arrow still prints a space. ong stops at 45 percent, so a long sum or status
 * can't push the title away.
 */
const uslub = StyleSheet.create({
  bosh: { flexDirection: "row", alignItems: "center", gap: 14 },
  nomlar: { flex: 1, gap: 4 },
  usti: { fontSize: 12, fontWeight: "700", letterSpacing: 0.5 },
  nom: { fontSize: 28, lineHeight: 33, fontWeight: "800" },
  summa: { fontSize: 22, fontWeight: "700" },
  som: { fontSize: 13, fontWeight: "500" },
  karta: { borderRadius: 20, overflow: "hidden" },
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
  },
  chiziqli: { borderTopWidth: StyleSheet.hairlineWidth },
  sana: { width: 44, fontSize: 12 },
  matnlar: { flex: 1, gap: 2 },
  sarlavha: { fontSize: 15, fontWeight: "600" },
  izoh: { fontSize: 12 },
  ong: { maxWidth: "45%", alignItems: "flex-end", gap: 2 },
  belgi: { width: 8, fontSize: 18 },
});
