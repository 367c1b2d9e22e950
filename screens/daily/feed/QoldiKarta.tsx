/*
 * Draws the stock card of one batch from its answer and its list of feeds. The totals from
 * jamiBalans feed the large figure, the subtraction under it and the strip of columns, while each
 * feed's row works from its own balans. Belgi and Pasayish read the answer itself and may draw
 * nothing. The card keeps no state: a pressed row hands its productId to onTur, and the caller
 * decides what opens.
 */
import { Pressable, StyleSheet, View } from "react-native";
import type { YemSilosJavobi } from "@/data/feed/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { foizMatn } from "@/domain/core/son";
import { verdiktMatn, yetishBelgisi } from "@/domain/core/yemYetishi";
import {
  jamiBalans,
  qoldiqUlushi,
  type SilosYemTuri,
  turRangi,
  umumiyOmborSatri,
  yemKgMatn,
} from "@/domain/core/yemZaxira";
import { Karta } from "@/ui/kit/Karta";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";
import { BirlikliSon, BolimSarlavha } from "./qismlar";

interface Props {
  javob: YemSilosJavobi;
  /**
   * Comes beside javob and not out of it, because the page has already put an empty list in place
   * of a missing one.
   */
  turlar: readonly SilosYemTuri[];
  onTur: (productId: string) => void;
}

/**
 * Null is tested before the sign, since null < 0 is false and an unknown amount would pass for an
 * ordinary one. So null gives kiritilmaganMatn, −5 gives yomon, and 0 or 12 gives matn. The result
 * is the name of a colour, which still has to be looked up in r.
 */
const qoldiqRangi = (kg: number | null): RangNomi =>
  kg == null ? "kiritilmaganMatn" : kg < 0 ? "yomon" : "matn";

/** What is left in store, and whether it lasts. */
export function QoldiKarta({ javob, turlar, onTur }: Props) {
  const { r, u } = useTema();
  // Taken from the whole list and not from the rows drawn further down, which leave out feeds with
  // nothing received, given or left.
  const jami = jamiBalans(turlar);
  const { olindiKg, berildiKg, chiqarildiKg, qoldiqKg } = jami;
  // One flag rules both the column and the last term of the subtraction, so the two places show
  // the same terms.
  const chiqarildi = chiqarildiKg > 0;
  const umumiy = umumiyOmborSatri(javob.umumiyOmbor);
  // The columns follow the order of the sum. Amounts of 100, 30, 0 and 70 give three of them: 100,
  // −30 and 70; with 5 written off a fourth stands before the last. The minus is put on by hand,
  // so a zero takes a branch of its own and shows as a plain, uncoloured 0. Each nom is also the
  // React key and must stay unique.
  const ustunlar: { nom: string; qiymat: string; rang?: RangNomi }[] = [
    { nom: "Olindi", qiymat: yaxlitMiqdorMatn(olindiKg) },
    berildiKg > 0
      ? { nom: "Berildi", qiymat: `−${yaxlitMiqdorMatn(berildiKg)}`, rang: "yomon" }
      : { nom: "Berildi", qiymat: "0" },
    ...(chiqarildi ? [{ nom: "Chiqarildi", qiymat: `−${yaxlitMiqdorMatn(chiqarildiKg)}` }] : []),
    { nom: "Qoldi", qiymat: yaxlitMiqdorMatn(qoldiqKg), rang: qoldiqRangi(qoldiqKg) },
  ];
  return (
    <Karta style={uslub.karta}>
      <BolimSarlavha matn="Omborda qoldi" />
      <View style={uslub.tepa}>
        <View style={uslub.jami}>
          <BirlikliSon
            son={qoldiqKg}
            birlik="kg"
            olcham={34}
            rang={r[qoldiqRangi(qoldiqKg)]}
            accessibilityLabel={`Omborda qoldi ${yemKgMatn(qoldiqKg)}`}
          />
          <Text style={[u.izoh, uslub.kichik]}>
            {`${yaxlitMiqdorMatn(olindiKg)} − `}
            <Text style={{ color: r.yomon }}>{`${yaxlitMiqdorMatn(berildiKg)} kg berildi`}</Text>
            {chiqarildi && ` − ${yaxlitMiqdorMatn(chiqarildiKg)} chiqarildi`}
          </Text>
        </View>
        <Belgi javob={javob} />
      </View>
      <View style={[uslub.ustunlar, { backgroundColor: r.sahifa }]}>
        {ustunlar.map(({ nom, qiymat, rang = "matn" }) => (
          <View key={nom} accessible style={uslub.ustun}>
            <Text {...BITTA_QATOR} style={[u.izoh, uslub.kichik]}>
              {nom}
            </Text>
            <Text {...BITTA_QATOR} minimumFontScale={0.6} style={[u.matnQalin, { color: r[rang] }]}>
              {qiymat}
            </Text>
          </View>
        ))}
      </View>
      {umumiy && <Text style={u.izoh}>{umumiy}</Text>}
      <View>
        {turlar
          .filter(({ balans: b }) => b.olindiKg > 0 || b.berildiKg > 0 || (b.qoldiqKg ?? 0) !== 0)
          .map((tur) => (
            <YemChizigi key={tur.productId} tur={tur} onPress={() => onTur(tur.productId)} />
          ))}
      </View>
      <Pasayish javob={javob} />
    </Karta>
  );
}

/**
 * The default turns an absent bugun into null, the same form that the other missing parts are
 * given before they go to yetishBelgisi. With no current feed the call is still made, with a null
 * hisob, and its result decides whether there is a badge.
 */
function Belgi({ javob: { joriy, keyingi, partiya, bugun = null } }: { javob: YemSilosJavobi }) {
  const { r } = useTema();
  // The answer's own day goes with the age that it tells: a copy of yesterday still names the right last day
  const belgi = yetishBelgisi(joriy?.hisob ?? null, keyingi?.templateKey ?? null, {
    bugun,
    yoshKun: partiya?.yoshKun ?? null,
    fazaGacha: joriy?.fazaGacha ?? null,
  });
  // Without a badge the total takes the whole row, as its box has flex 1.
  if (!belgi) return null;
  // Background and text colour are chosen as a pair, so a new verdict needs both.
  const [fon, rang] = belgi.yetadi ? [r.yaxshiYumshoq, r.yaxshiMatn] : [r.yomonYumshoq, r.yomon];
  return (
    <View accessible style={[uslub.belgi, { backgroundColor: fon }]}>
      <Text {...BITTA_QATOR} style={[uslub.qalin, { color: rang }]}>
        {belgi.sarlavha}
      </Text>
      <Text numberOfLines={2} style={[uslub.belgiOsti, { color: rang }]}>
        {belgi.osti}
      </Text>
    </View>
  );
}

/**
 * One feed as a button: a bar for the share that is left, and the sum written out beside it.
 * qoldiqUlushi gives a fraction that is turned into a percentage width, so 0.8 fills 80% of the
 * track.
 */
function YemChizigi({ tur, onPress }: { tur: SilosYemTuri; onPress: () => void }) {
  const { r, u } = useTema();
  const { olindiKg, berildiKg, chiqarildiKg, qoldiqKg } = tur.balans;
  // The terms are made once and joined twice, with a minus sign for the eye and the word for the
  // screen reader. Balances of 50, 10 and 0 leave two terms, because a zero write-off spreads as
  // an empty array; with 5 written off there are three.
  const hadlar = [olindiKg, berildiKg, ...(chiqarildiKg > 0 ? [chiqarildiKg] : [])].map(yaxlitMiqdorMatn);
  const qoldi = yemKgMatn(qoldiqKg);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${tur.nom}: ${hadlar.join(" minus ")} teng ${qoldi}`}
      onPress={onPress}
      style={({ pressed }) => [uslub.yem, pressed && u.bosilgan]}
    >
      <Text style={[u.izoh, uslub.kichik]}>{tur.nom}</Text>
      <View style={uslub.yemHisobi}>
        <View style={[uslub.yol, { backgroundColor: r.chiziq }]}>
          <View
            style={[
              uslub.toldi,
              {
                width: `${qoldiqUlushi(tur.balans) * 100}%`,
                backgroundColor: r[turRangi(tur.templateKey).to],
              },
            ]}
          />
        </View>
        <Text {...BITTA_QATOR} minimumFontScale={0.7} style={[u.izoh, uslub.kichik, uslub.hisob]}>
          {`${hadlar.join(" − ")} = `}
          <Text style={[uslub.qalin, { color: r[qoldiqRangi(qoldiqKg)] }]}>{qoldi}</Text>
        </Text>
      </View>
    </Pressable>
  );
}

/** Birds that eat less are often ill. */
function Pasayish({ javob: { istemol, keyingi } }: { javob: YemSilosJavobi }) {
  const { r, u } = useTema();
  // Covers a missing istemol, a missing pasayish and a pasaydi that is false. Past this line both
  // objects are known to be there, so foiz is read without another check. The hook has to stay
  // above this return, as hooks must run in the same order on each render.
  if (!istemol?.pasayish?.pasaydi) return null;
  // The sentence brings its own leading space, so the warning has no loose space at its end when
  // the current rate is unknown.
  const hozirgi = istemol.hozirgi
    ? ` Hozirgi sur'atda: ${verdiktMatn(istemol.hozirgi, keyingi?.templateKey ?? null)}.`
    : "";
  return (
    <Text style={[u.matn, uslub.ogoh, { backgroundColor: r.ogohYumshoq }]}>
      {`🤒 Iste'mol ${foizMatn(istemol.pasayish.foiz, 0)} pasaydi — kasallik belgisi bo'lishi mumkin.${hozirgi}`}
    </Text>
  );
}

/**
 * Some sizes here depend on each other. The badge stops at 45% of the top row and leaves the rest
 * to the total; in a feed's row the sum takes 70% and the bar gets what remains after the gap. The
 * track hides its overflow, which keeps the fill inside the rounded ends.
 */
const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  tepa: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  jami: { flex: 1, minWidth: 0 },
  kichik: { fontSize: 13 },
  qalin: { fontWeight: "700" },
  belgi: {
    maxWidth: "45%",
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
    borderRadius: radius.md,
  },
  belgiOsti: { fontSize: 13 },
  ustunlar: { flexDirection: "row", gap: oraliq.sm, padding: oraliq.md, borderRadius: radius.md },
  ustun: { flex: 1, minWidth: 0 },
  yem: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center", paddingVertical: oraliq.xs },
  yemHisobi: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  yol: { flex: 1, height: 6, borderRadius: radius.toliq, overflow: "hidden" },
  toldi: { height: "100%", borderRadius: radius.toliq },
  hisob: { width: "70%", textAlign: "right" },
  ogoh: { padding: oraliq.md, borderRadius: radius.md, overflow: "hidden" },
});
