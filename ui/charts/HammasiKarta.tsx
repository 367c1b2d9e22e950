/*
 * Builds the summary card of one section, choosing the variant by the section's kind. Each variant
 * works out its heading, large value and chip, then hands them with a chart to one shared frame,
 * so the cards differ in content but not in layout. The variants keep `onOch` for the frame and
 * pass their other props on to the chart, which does its own selection of days. A chart without
 * days shows the no-data text in its place.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { AnalitikaBolimJavobi, MeyorManbalari, YoshBirlik } from "@/data/analytics/javoblar";
import { hammasidaKorinadimi, vaznKartaSarlavhasi } from "@/data/analytics/vaznGrafigi";
import { gradus } from "@/domain/core/haroratMatni";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { bolimGrafigi, bolimSarlavhasi } from "./bolimGrafigi";
import { HolatChipi } from "./HolatChipi";
import { haroratChipi, type KunChipi } from "./haroratGrafigi";
import { BolimChizigi, HaroratChizigi } from "./KunGrafiklari";
import { oxirgiYopilgan } from "./oq";
import { VaznChizigi } from "./VaznChizigi";

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  meyorManba: MeyorManbalari | null;
  /** Opens the section's page. */
  onOch: () => void;
}

/** A section at a glance: its last closed value and a small chart. */
export function HammasiKarta(h: Props) {
  // Temperature and weight have cards of their own, and whatever is neither falls to the plain
  // one. Only a weight section can be left out altogether, when `hammasidaKorinadimi` refuses it.
  if (h.b.bolim === "harorat") return <HaroratKartasi {...h} />;
  if (h.b.bolim !== "vazn") return <OddiyKarta {...h} />;
  return hammasidaKorinadimi(h.b) ? <VaznKartasi {...h} /> : null;
}

interface RamkaProps {
  nom: string;
  sarlavha: string;
  katta: string;
  /**
   * With null the frame leaves the chip out and the heading takes its room.
   */
  chip: KunChipi | null;
  onOch: () => void;
  children: ReactNode;
}

function KartaRamka({ nom, sarlavha, katta, chip, onOch, children }: RamkaProps) {
  const { r, u } = useTema();
  return (
    <View style={u.karta}>
      <View style={uslub.bosh}>
        <View style={uslub.sarlavha}>
          <Text numberOfLines={1} style={[u.izoh, { color: r.matn2 }]}>
            {sarlavha}
          </Text>
          <Text {...BITTA_QATOR} style={[maketMatn("hammasiSon"), { color: r.matn }]}>
            {katta}
          </Text>
        </View>
        {chip && (
          <View>
            <HolatChipi {...chip} />
          </View>
        )}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${nom} sahifasi`}
          onPress={onOch}
          style={({ pressed }) => [uslub.och, pressed && u.bosilgan]}
        >
          <Text style={[maketMatn("hammasiSon"), { color: r.matn2 }]}>›</Text>
        </Pressable>
      </View>
      {children}
    </View>
  );
}

function MalumotYoq() {
  const { u } = useTema();
  return <Text style={u.izoh}>Ma'lumot yo'q</Text>;
}

function OddiyKarta({ onOch, ...h }: Props) {
  const { b, yoshBirlik } = h;
  // Worked out once here and handed to the chart below, which would otherwise build it again from
  // the same section.
  const grafik = bolimGrafigi(b, yoshBirlik);
  // This index is into the section's full list of days, so it also fits `holatlar`. It doesn't fit
  // the chart's own shorter list. If it points at no day, the card shows a dash and no chip.
  const oxirgi = oxirgiYopilgan(b.kunlar);
  const oxirgiKun = b.kunlar[oxirgi];
  // A day without a total gets no chip, while a total of zero does. A missing state becomes null,
  // which gives the chip its neutral colours.
  const chip =
    oxirgiKun && oxirgiKun.jami != null
      ? { holat: grafik.holatlar[oxirgi] ?? null, matn: grafik.chipMatn(oxirgiKun) }
      : null;
  return (
    <KartaRamka
      nom={b.nom}
      sarlavha={grafik.sarlavha}
      katta={oxirgiKun ? grafik.kattaQiymat(oxirgiKun) : "—"}
      chip={chip}
      onOch={onOch}
    >
      <BolimChizigi {...h} grafik={grafik} bosh={<MalumotYoq />} />
    </KartaRamka>
  );
}

function HaroratKartasi({ onOch, ...h }: Props) {
  const { b, yoshBirlik } = h;
  const oxirgi = oxirgiYopilgan(b.kunlar);
  const oxirgiKun = b.kunlar[oxirgi];
  // No day and a day without a total both end as null and show a dash. Zero is a real reading and
  // is printed.
  const jami = oxirgiKun?.jami ?? null;
  return (
    <KartaRamka
      nom={b.nom}
      sarlavha={bolimSarlavhasi(b, yoshBirlik)}
      katta={jami == null ? "—" : gradus(jami)}
      chip={oxirgiKun ? haroratChipi(oxirgiKun, b.holatlar?.[oxirgi] ?? null) : null}
      onOch={onOch}
    >
      <HaroratChizigi {...h} bosh={<MalumotYoq />} />
    </KartaRamka>
  );
}

function VaznKartasi({ onOch, ...h }: Props) {
  const { b, yoshBirlik } = h;
  // The large value and the chip come from one call, so they speak of the same weighing data.
  const { katta, chip } = vaznKartaSarlavhasi(b);
  return (
    <KartaRamka nom={b.nom} sarlavha={bolimSarlavhasi(b, yoshBirlik)} katta={katta} chip={chip} onOch={onOch}>
      <VaznChizigi {...h} balandlik={150} bosh={<MalumotYoq />} />
    </KartaRamka>
  );
}

/**
 * The heading takes all the width that the chip and the arrow leave, so a long title is cut to its
 * one line instead of pushing them out. The arrow is narrow but keeps the full minimum press
 * height.
 */
const uslub = StyleSheet.create({
  bosh: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  sarlavha: { flex: 1 },
  och: { minWidth: 24, height: ENG_KICHIK_BOSISH, alignItems: "center", justifyContent: "center" },
});
