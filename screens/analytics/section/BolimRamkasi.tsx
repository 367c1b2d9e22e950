import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { AnalitikaBolimJavobi, YoshBirlik } from "@/data/analytics/javoblar";
import { grafikQatori } from "@/domain/core/matn";
import { kunOy, kunQosh } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import type { AnalitikaKuni, SanaKalit } from "@/domain/core/turlar";
import { HolatChipi } from "@/ui/charts/HolatChipi";
import type { KunChipi } from "@/ui/charts/haroratGrafigi";
import { oxirgiYopilgan } from "@/ui/charts/oq";
import { maketOlcham, oraliq } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { AnalitikaKarta, BugunBandi, IzohMatni } from "../AnalitikaKarta";
import { Karusel } from "./Karusel";
import { TikchaHolati } from "./tikchaHolati";

/** The last day that isn't being filled any more, and its place. */
export function yopilganKun({ kunlar }: AnalitikaBolimJavobi): { i: number; kun: AnalitikaKuni } | null {
  const i = oxirgiYopilgan(kunlar);
  const kun = kunlar[i];
  return kun && !kun.bugunmi ? { i, kun } : null;
}

/** What a period is called in the statistics. */
export function davrNomi(
  { butun, podami }: { butun: boolean; podami: boolean },
  { dan, gacha }: { dan: SanaKalit; gacha: SanaKalit },
): string {
  if (butun) return podami ? "Davr boshidan" : "Partiya boshidan";
  return `${kunOy(dan)}–${kunOy(gacha)}`;
}

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  bugun: SanaKalit;
  /** Of the last closed day. */
  katta: (kun: AnalitikaKuni) => string;
  /** In small type beside it. */
  yonida: (kun: AnalitikaKuni) => string | null;
  chip: (kun: AnalitikaKuni, i: number) => KunChipi | null;
  /** Today's value so far, and a line below it. */
  hozircha: (jami: number, bugungi: AnalitikaKuni) => string;
  bugunIzoh?: (bugungi: AnalitikaKuni) => string | null;
  statistika: ReactNode;
  grafik: ReactNode;
}

/** A section's page: the last closed day, today so far, and the slides with figures and with the chart. */
export function BolimRamkasi({ b, statistika, grafik, ...h }: Props) {
  const [ochiq, och] = useState<string | null>(null);
  const bugungi = b.kunlar.find((kun) => kun.bugunmi);
  return (
    <TikchaHolati value={{ ochiq, och }}>
      {/* A touch that nothing else takes closes the open label */}
      <View
        onStartShouldSetResponder={() => ochiq != null}
        onResponderRelease={() => och(null)}
        style={uslub.ustun}
      >
        <OxirgiKun b={b} {...h} />
        {bugungi && <BugunQutisi bugungi={bugungi} {...h} />}
        {b.kunlar.length === 0 ? (
          <AnalitikaKarta>
            <IzohMatni matn="Ma'lumot yo'q" />
          </AnalitikaKarta>
        ) : (
          <Karusel slaydlar={[statistika, grafik]} nomlar={["Statistika", "Grafik"]} />
        )}
      </View>
    </TikchaHolati>
  );
}

type OxirgiProps = Pick<Props, "b" | "yoshBirlik" | "bugun" | "katta" | "yonida" | "chip">;

function OxirgiKun({ b, yoshBirlik, bugun, ...h }: OxirgiProps) {
  const { r } = useTema();
  const oxirgi = yopilganKun(b);
  if (!oxirgi) {
    return (
      <AnalitikaKarta>
        <IzohMatni matn="Tanlangan davrda yopilgan kun yo'q" />
      </AnalitikaKarta>
    );
  }
  const { kun, i } = oxirgi;
  const nomi = kun.sana === kunQosh(bugun, -1) ? "Kecha" : "Oxirgi kun";
  const yonida = kun.jami == null ? "kiritilmagan" : h.yonida(kun);
  const chip = h.chip(kun, i);
  return (
    <AnalitikaKarta sarlavha={grafikQatori([nomi, kunOy(kun.sana), yoshMatni(kun.yosh, yoshBirlik)])}>
      <View style={uslub.qiymat}>
        <Text style={[maketMatn("kechaSon"), { color: r.matn }]}>{h.katta(kun)}</Text>
        {yonida != null && <Text style={[maketMatn("kechaBirlik"), { color: r.matn2 }]}>{yonida}</Text>}
        {chip && (
          <View style={uslub.chip}>
            <HolatChipi {...chip} />
          </View>
        )}
      </View>
    </AnalitikaKarta>
  );
}

type BugunProps = Pick<Props, "bugun" | "hozircha" | "bugunIzoh"> & { bugungi: AnalitikaKuni };

function BugunQutisi({ bugungi, bugun, hozircha, bugunIzoh }: BugunProps) {
  const { r } = useTema();
  const izoh = bugunIzoh?.(bugungi) ?? null;
  return (
    <BugunBandi
      // A stored answer may be of another day
      sarlavha={`${bugungi.sana === bugun ? "Bugun" : kunOy(bugungi.sana)} hozircha`}
      izoh="kun yopilgach baholanadi"
    >
      <Text {...BITTA_QATOR} style={[maketMatn("bugunSon"), { color: r.matn }]}>
        {bugungi.jami == null ? "kiritilmagan" : hozircha(bugungi.jami, bugungi)}
      </Text>
      {izoh != null && (
        <Text {...BITTA_QATOR} style={[maketMatn("bugunIzoh"), { color: r.matn2 }]}>
          {izoh}
        </Text>
      )}
    </BugunBandi>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: maketOlcham.sahifa.gap },
  qiymat: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    columnGap: oraliq.sm,
    rowGap: oraliq.xs,
  },
  chip: { alignSelf: "center" },
});
