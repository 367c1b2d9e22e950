/*
 * Draws the head card of a batch: its identity, the number of live birds and what became of the
 * rest. oqimlar turns the balance into a list of outflows, which feeds both the proportional bar
 * and the legend, so colours and order agree between them. The difference between an undefined and
 * a null count is kept all the way down, because the card words the two differently.
 */
import { StyleSheet, View } from "react-native";
import type { PartiyaBalansi, PartiyaKorinishi } from "@/data/batches/javoblar";
import { podaIkonkasi } from "@/data/batches/podalar";
import { useBugungiYosh } from "@/data/today/useBugun";
import { nuqtali } from "@/domain/core/matn";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { sanaMatn } from "@/domain/core/sana";
import { foizMatn, kiritilganmi, musbatmi, sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Karta } from "@/ui/kit/Karta";
import { Nishon } from "@/ui/kit/Nishon";
import { oqimQatoriKorinadi } from "@/ui/panel/vaznKartasi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";

interface Oqim {
  kalit: string;
  nom: string;
  rang: RangNomi;
  /** Undefined is hidden from this user, null unknown. */
  son?: number | null;
  izoh?: string;
}

/**
 * The order here is the order of the bar's segments and of the legend's columns, and kalit serves
 * as the React key in both. The share for nobud is added only when it has been recorded; the other
 * rows have no note.
 */
function oqimlar(b: PartiyaBalansi): Oqim[] {
  return [
    { kalit: "sotildi", nom: "Sotildi", rang: "axborot", son: b.tirikSotildi },
    { kalit: "soyildi", nom: "So'yildi", rang: "axborot", son: b.soyildi },
    {
      kalit: "nobud",
      nom: "Nobud",
      rang: "yomon",
      son: b.nobud,
      izoh: kiritilganmi(b.nobudUlush) ? foizMatn(b.nobudUlush) : undefined,
    },
    { kalit: "kochdi", nom: "Ko'chdi", rang: "matn3", son: b.kochirilibKetdi },
  ];
}

/** Who the batch is, how many birds live, and where the others went. */
export function PartiyaHero({ k, olingan }: { k: PartiyaKorinishi; olingan: number | null }) {
  const { r, u } = useTema();
  const { kod, nom, xona, nasl, bosqich, holatMatni, boshlanganSana } = k.partiya;
  // The hook takes the time the copy was fetched and returns a function, which is then given the
  // stored age and whether the batch is active. The result may be null, in which case the age is
  // left out of the line below the name.
  const yoshKun = useBugungiYosh(olingan)(k.partiya.yoshKun, partiyaFaolmi(k.partiya));
  // With no balance, the empty object makes all counts undefined, so the card treats them as
  // hidden from the user and not as unknown or zero.
  const balans = k.balans ?? {};
  const qatorlar = oqimlar(balans);
  // A name equal to the code is dropped so that the title does not say it twice. The bar gets all
  // the outflows and sorts out its own, while the legend gets those that oqimQatoriKorinadi lets
  // through.
  return (
    <Karta style={uslub.karta}>
      <View style={uslub.kim}>
        <View
          style={[
            uslub.plitka,
            { backgroundColor: k.partiya.kunlikQaydKutiladi ? r.yaxshiYumshoq : r.chiziq },
          ]}
        >
          <Ikonka id={podaIkonkasi({ turi: "BROYLER", yoshKun })} olcham={34} />
        </View>
        <View style={uslub.kimMatni}>
          <Text style={u.bolimSarlavha}>{nuqtali(kod, nom === kod ? null : nom)}</Text>
          <Text style={u.izoh}>{nuqtali(xona, nasl, yoshKun == null ? null : `${yoshKun}-kun`)}</Text>
          <View style={uslub.nishon}>
            <Nishon matn={holatMatni} turi={bosqich === "YOPILDI" ? "neytral" : "muvaffaqiyat"} />
          </View>
        </View>
      </View>
      <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />
      <TirikBosh tirik={balans.tirikBosh} />
      <Text style={u.izoh}>
        {nuqtali(
          kiritilganmi(balans.keldi) ? `${sonMatn(balans.keldi)} keldi` : null,
          sanaMatn(boshlanganSana),
        )}
      </Text>
      <BoshChizigi tirik={balans.tirikBosh} qatorlar={qatorlar} />
      <Afsona qatorlar={qatorlar.filter(oqimQatoriKorinadi)} />
    </Karta>
  );
}

function TirikBosh({ tirik }: { tirik: number | null | undefined }) {
  const { r, u } = useTema();
  // The strict test for undefined has to come first: == null is true for undefined as well and
  // would label a hidden count as unknown.
  const izoh = tirik === undefined ? " · ruxsat yo'q" : tirik == null ? " · noma'lum" : "";
  return (
    <View style={uslub.tirik}>
      <Text {...BITTA_QATOR} style={[u.kattaRaqam, !kiritilganmi(tirik) && { color: r.kiritilmaganMatn }]}>
        {sonMatn(tirik)}
      </Text>
      <Text style={[u.izoh, uslub.tirikIzohi]}>{`bosh tirik${izoh}`}</Text>
    </View>
  );
}

function BoshChizigi({ tirik, qatorlar }: { tirik: number | null | undefined; qatorlar: Oqim[] }) {
  const { r } = useTema();
  // Without a live count the bar would show the outflows as if they were the whole batch, so it is
  // not drawn at all.
  if (!kiritilganmi(tirik)) return null;
  // Counts become flex weights, so no percentages are needed: 900 live, 60 sold and 40 dead fill
  // about 90, 6 and 4 percent of the width. Counts that fail musbatmi are removed first, since
  // even a segment of no width would add its 2-point gap.
  const bolaklar = [{ kalit: "tirik", rang: "yaxshi" as const, son: tirik }, ...qatorlar].filter(({ son }) =>
    musbatmi(son),
  );
  if (bolaklar.length === 0) return null;
  return (
    <View style={uslub.bolaklar}>
      {bolaklar.map(({ kalit, rang, son }) => (
        <View key={kalit} style={{ flex: son ?? 0, backgroundColor: r[rang] }} />
      ))}
    </View>
  );
}

/**
 * Draws the rows as equal columns, whatever their counts. A row that got through the caller's
 * filter without a recorded count is still shown, in the muted colour for missing values.
 */
function Afsona({ qatorlar }: { qatorlar: Oqim[] }) {
  const { r } = useTema();
  if (qatorlar.length === 0) return null;
  return (
    <View style={uslub.afsona}>
      {qatorlar.map(({ kalit, nom, rang, son, izoh }) => (
        <View key={kalit} style={uslub.band}>
          <View style={uslub.bandNomi}>
            <View style={[uslub.nuqta, { backgroundColor: r[rang] }]} />
            <Text {...BITTA_QATOR} style={[uslub.kichik, { color: r.matn2 }]}>
              {nom}
            </Text>
          </View>
          <Text
            {...BITTA_QATOR}
            style={[uslub.son, { color: kiritilganmi(son) ? r.matn : r.kiritilmaganMatn }]}
          >
            {sonMatn(son)}
            {izoh ? <Text style={[uslub.foiz, { color: r.matn2 }]}>{`  ${izoh}`}</Text> : null}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The bar rounds its ends by clipping: overflow hidden cuts the square segments to its own radius.
 * minWidth 0 lets the text columns shrink below the width of their content.
 */
const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  kim: { flexDirection: "row", gap: oraliq.md },
  plitka: {
    width: 48,
    height: 48,
    borderRadius: radius.md,
    alignItems: "center",
    justifyContent: "center",
  },
  kimMatni: { flex: 1, minWidth: 0, gap: 2 },
  nishon: { flexDirection: "row", marginTop: 2 },
  chiziq: { height: StyleSheet.hairlineWidth, marginVertical: oraliq.xs },
  tirik: { flexDirection: "row", alignItems: "baseline", gap: oraliq.sm },
  tirikIzohi: { flexShrink: 1 },
  bolaklar: { flexDirection: "row", gap: 2, height: 8, borderRadius: 4, overflow: "hidden" },
  afsona: { flexDirection: "row", gap: oraliq.sm },
  band: { flex: 1, minWidth: 0 },
  bandNomi: { flexDirection: "row", alignItems: "center", gap: 5 },
  nuqta: { width: 8, height: 8, borderRadius: 4 },
  kichik: { fontSize: 13, flexShrink: 1 },
  son: { fontSize: 17, fontWeight: "700" },
  foiz: { fontSize: 12, fontWeight: "400" },
});
