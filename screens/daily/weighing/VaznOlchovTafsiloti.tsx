/*
 * Shows one saved place of a weighing: its average per bird, the facts, the single weighings, the
 * note, the history and the actions on it. The record is loaded under a path made of the two ids,
 * and the helpers below the component turn it into rows for the shared record cards.
 * `VaznAmallari` gets the same path and the loaded detail. What it hands back replaces the loaded
 * data, so the page redraws from the answer of the action.
 */
import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { VaznIzi, VaznTafsiloti } from "@/data/daily/javoblar";
import { useIlova } from "@/data/today/ilova";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { VAZN_JOYLARI } from "@/domain/core/olchash";
import { VAZN_USULLARI } from "@/domain/core/partiya";
import { kunOy } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { VAZN_AMAL_MATNI, vaznIzMatni, vaznOrtachaG, vaznOrtachaMatni } from "@/domain/core/vaznTuzatishi";
import { yozuvIzKorinishi } from "@/domain/core/yozuvAmali";
import { Karta } from "@/ui/kit/Karta";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { type YozuvFakti, YozuvFaktlari } from "@/ui/records/YozuvFaktlari";
import { IzohKartasi, QulfIzohi } from "@/ui/records/YozuvIzohlari";
import { type YozuvTarixIzi, YozuvTarixi } from "@/ui/records/YozuvTarixi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { VaznAmallari } from "./VaznAmallari";

interface Props {
  batchId: string;
  olchovId: string;
}

/** One saved place of a weighing. */
export function VaznOlchovTafsiloti({ batchId, olchovId }: Props) {
  const { r, u } = useTema();
  const { yangila } = useIlova();
  // Serves both as the address of the load and as the base given to `VaznAmallari`; both must
  // point at the same record.
  const yoli = `/broyler/${batchId}/vazn/${olchovId}`;
  const yuklash = useOziniYuklash<VaznTafsiloti>(yoli);
  const d = yuklash.data;
  // Until there is data the page ends here with the loading or error view, so everything below may
  // take `d` as present. Hooks have to stay above this return, or their order would change between
  // draws.
  if (!d) return <Yuklash sarlavha="Vazn o'lchovi" {...yuklashHolati(yuklash)} />;

  const { olchov, holat, partiya } = d;
  // Made once for the title and the big number, so the two can't show different roundings.
  const ortacha = vaznOrtachaMatni(vaznOrtachaG(olchov.jamiVaznKg, olchov.olchanganBosh));
  // A cancelled record gets its own red line and hides the closed-batch note at the bottom, so the
  // two explanations don't stand together.
  const bekor = holat === "BEKOR";
  return (
    <Sahifa ichki oddiyScroll sarlavha={`Vazn · ${ortacha}`}>
      <Karta style={uslub.karta}>
        <View style={[u.qator, uslub.orasida]}>
          <Text style={u.izoh}>O'rtacha bitta qush</Text>
          <YozuvBelgiChip holat={holat} />
        </View>
        <Text {...BITTA_QATOR} style={[u.kattaRaqam, yozuvQiymatUslubi(r, holat)]}>
          {ortacha}
        </Text>
        {bekor && <Text style={[u.izoh, { color: r.yomon }]}>{VAZN_AMAL_MATNI.bekorHolat}</Text>}
      </Karta>
      <YozuvFaktlari faktlar={faktlari(olchov)} />
      {olchov.tortishlar.length > 0 && (
        <Karta style={uslub.karta}>
          <Text style={u.matnQalin}>{`Tortishlar · ${olchov.tortishlar.length} ta`}</Text>
          {olchov.tortishlar.map((t) => (
            <View key={t.tartib} style={[u.qator, uslub.orasida]}>
              <Text style={u.matn}>{`${t.tartib}-tortish`}</Text>
              <Text style={u.matnQalin}>{`${yaxlitMiqdorMatn(t.kg)} kg`}</Text>
            </View>
          ))}
        </Karta>
      )}
      <IzohKartasi izoh={olchov.izoh} />
      <YozuvTarixi izlar={d.izlar.map(izKorinishi)} />
      <VaznAmallari
        yoli={yoli}
        d={d}
        keshdan={yuklash.keshdan}
        onTayyor={(tafsilot) => {
          // The new detail is put in place first and `yangila` is called after it, so this page
          // already holds the result when the rest of the app is told.
          yuklash.ornat(tafsilot);
          yangila();
        }}
      />
      {!partiya.ochiq && !bekor && <QulfIzohi matn={VAZN_AMAL_MATNI.yopiqPartiya} />}
    </Sahifa>
  );
}

/**
 * Builds the fact rows in the order in which they are shown; a row without a value is left out
 * instead of being drawn empty.
 */
function faktlari(o: VaznTafsiloti["olchov"]): YozuvFakti[] {
  // A method or place that isn't in its list gives undefined, and a missing CV gives null; both
  // rows then drop out. A CV of 0 is still shown, because the check is for null and the text isn't
  // empty. The weigher is taken from the record, else from its first weighing, else a dash stands
  // there, so that row stays.
  const qatorlar: [belgi: string, nom: string, qiymat: string | null | undefined][] = [
    ["weight.scale", "Jami", `${yaxlitMiqdorMatn(o.jamiVaznKg)} kg`],
    ["revavez.hen.flat", "Tortilgan bosh", `${sonMatn(o.olchanganBosh)} bosh`],
    ["weight.scale.reference", "Qanday tortildi", VAZN_USULLARI.find((x) => x.kalit === o.usul)?.nom],
    ["location.pin", "Qayerda", VAZN_JOYLARI.find((j) => j.kalit === o.joy)?.nom],
    ["chart.bars.rising", "Bir xillik (CV)", o.cvFoiz == null ? null : `${sonMatn(o.cvFoiz, 1)} %`],
    ["time.clock", "Qachon", [kunOy(o.sana), o.vaqt].filter(Boolean).join(" · ")],
    ["people.accent", "Kim tortdi", (o.kim ?? o.tortishlar[0]?.kim)?.ism || "—"],
  ];
  return qatorlar.flatMap(([belgi, nom, qiymat]) => (qiymat ? [{ belgi, nom, qiymat }] : []));
}

/**
 * The shared view wants the person as plain text, so `kim` is flattened to a name or null. The
 * fields after the spread must stay after it: they replace whatever the shared view gives under
 * the same names.
 */
const izKorinishi = (iz: VaznIzi): YozuvTarixIzi => ({
  ...yozuvIzKorinishi({ ...iz, kim: iz.kim?.ism ?? null }, String),
  ozgarish: vaznIzMatni(iz),
  id: iz.id,
  bekor: iz.turi === "BEKOR",
});

const uslub = StyleSheet.create({
  karta: { gap: oraliq.xs },
  orasida: { justifyContent: "space-between", gap: oraliq.sm },
});
