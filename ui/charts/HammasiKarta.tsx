import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { AnalitikaBolimJavobi, MeyorManbalari, YoshBirlik } from "@/data/analytics/javoblar";
import { hammasidaKorinadimi, vaznGrafikMalumoti, vaznKartaSarlavhasi } from "@/data/analytics/vaznGrafigi";
import { vaznOqishQatori } from "@/data/analytics/vaznMatni";
import { gradus } from "@/domain/core/haroratMatni";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { chiziqLegendasi } from "./belgilar";
import { bolimGrafigi, bolimSarlavhasi } from "./bolimGrafigi";
import { bolimManbasi, bolimOqishQatori, bolimSolishtirishRejimi } from "./bolimOqishi";
import { ChiziqGrafik } from "./ChiziqGrafik";
import { GrafikOqishSatri } from "./GrafikOqishSatri";
import { HolatChipi } from "./HolatChipi";
import { haroratChipi, haroratGrafigi, haroratOqishQatori, type KunChipi } from "./haroratGrafigi";
import { oqSoni } from "./kunYozuvlari";
import { MeyorLegenda } from "./MeyorLegenda";
import { korinadiganKunlar, oxirgiYopilgan } from "./oq";
import { VaznGrafik } from "./VaznGrafik";

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  meyorManba: MeyorManbalari | null;
  /** Opens the section's page. */
  onOch: () => void;
}

/** A section at a glance: its last closed value and a small chart. */
export function HammasiKarta(h: Props) {
  if (h.b.bolim === "harorat") return <HaroratKartasi {...h} />;
  if (h.b.bolim !== "vazn") return <OddiyKarta {...h} />;
  return hammasidaKorinadimi(h.b) ? <VaznKartasi {...h} /> : null;
}

interface RamkaProps {
  nom: string;
  sarlavha: string;
  katta: string;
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

/** The chosen one of the days that the chart shows; the last one to begin with. */
function useKunTanlovi(b: AnalitikaBolimJavobi) {
  const korinadigan = korinadiganKunlar(b.kunlar);
  const [tanlangan, setTanlangan] = useState(korinadigan.length - 1);
  // a shorter period may have come since
  const joy = Math.min(tanlangan, korinadigan.length - 1);
  return { korinadigan, joy, i: korinadigan[joy] ?? -1, setTanlangan };
}

function OddiyKarta({ b, yoshBirlik, meyorManba, onOch }: Props) {
  const { korinadigan, joy, i, setTanlangan } = useKunTanlovi(b);
  const grafik = bolimGrafigi(b, yoshBirlik);
  const oxirgi = oxirgiYopilgan(b.kunlar);
  const oxirgiKun = b.kunlar[oxirgi];
  const kun = b.kunlar[i];
  const chip =
    oxirgiKun && oxirgiKun.jami !== null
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
      {kun ? (
        <>
          <ChiziqGrafik
            nuqtalar={korinadigan.map((k) => grafik.nuqtalar[k]!)}
            bolim={b.bolim}
            tanlangan={joy}
            onTanla={setTanlangan}
            qiymatMatn={grafik.ustunMatn}
            oqMatn={grafik.oqMatn}
          />
          <GrafikOqishSatri
            q={bolimOqishQatori(kun, {
              bolim: b.bolim,
              birlik: b.birlik,
              solishtir: bolimSolishtirishRejimi(b),
              holat: grafik.holatlar[i] ?? null,
              yoshBirlik,
            })}
          />
          <MeyorLegenda
            bolim={b.bolim}
            meyorBor={grafik.meyorBor}
            bugun={kun.bugunmi}
            manba={bolimManbasi(meyorManba, b.bolim)}
            chiziqNomi={chiziqLegendasi(b.bolim)}
          />
        </>
      ) : (
        <MalumotYoq />
      )}
    </KartaRamka>
  );
}

function HaroratKartasi({ b, yoshBirlik, meyorManba, onOch }: Props) {
  const { korinadigan, joy, i, setTanlangan } = useKunTanlovi(b);
  const { nuqtalar } = haroratGrafigi(b, yoshBirlik);
  const oxirgi = oxirgiYopilgan(b.kunlar);
  const oxirgiKun = b.kunlar[oxirgi];
  const jami = oxirgiKun?.jami ?? null;
  const kun = b.kunlar[i];
  return (
    <KartaRamka
      nom={b.nom}
      sarlavha={bolimSarlavhasi(b, yoshBirlik)}
      katta={jami === null ? "—" : gradus(jami)}
      chip={oxirgiKun ? haroratChipi(oxirgiKun, b.holatlar[oxirgi] ?? null) : null}
      onOch={onOch}
    >
      {kun ? (
        <>
          <ChiziqGrafik
            nuqtalar={korinadigan.map((k) => nuqtalar[k]!)}
            bolim="harorat"
            tanlangan={joy}
            onTanla={setTanlangan}
            qiymatMatn={gradus}
            ustunMatn={haroratSoni}
            oqMatn={oqSoni}
            manfiyRuxsat
            meyorPogona
          />
          <GrafikOqishSatri q={haroratOqishQatori(kun, b.holatlar[i] ?? null, yoshBirlik)} />
          <MeyorLegenda
            bolim="harorat"
            meyorBor={nuqtalar.some((n) => n.meyor !== null)}
            bugun={kun.bugunmi}
            manba={bolimManbasi(meyorManba, "harorat")}
            chiziqNomi={chiziqLegendasi("harorat")}
          />
        </>
      ) : (
        <MalumotYoq />
      )}
    </KartaRamka>
  );
}

const haroratSoni = (qiymat: number) => yaxlitMiqdorMatn(qiymat, 2);

function VaznKartasi({ b, yoshBirlik, meyorManba, onOch }: Props) {
  const { nuqtalar, meyorNuqtalari } = vaznGrafikMalumoti(b);
  const [tanlangan, setTanlangan] = useState(nuqtalar.length - 1);
  const nuqta = nuqtalar[Math.min(tanlangan, nuqtalar.length - 1)]!;
  const { katta, chip } = vaznKartaSarlavhasi(b);
  return (
    <KartaRamka nom={b.nom} sarlavha={bolimSarlavhasi(b, yoshBirlik)} katta={katta} chip={chip} onOch={onOch}>
      <VaznGrafik
        b={b}
        yoshBirlik={yoshBirlik}
        tanlangan={tanlangan}
        onTanla={setTanlangan}
        balandlik={150}
      />
      <GrafikOqishSatri q={vaznOqishQatori(b.kunlar[nuqta.i]!, nuqta.holat, yoshBirlik, nuqta.xom)} />
      <MeyorLegenda
        bolim="vazn"
        meyorBor={meyorNuqtalari.length > 0}
        bugun={false}
        manba={bolimManbasi(meyorManba, "vazn")}
        chiziqNomi={chiziqLegendasi("vazn")}
      />
    </KartaRamka>
  );
}

const uslub = StyleSheet.create({
  bosh: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  sarlavha: { flex: 1 },
  och: { minWidth: 24, height: ENG_KICHIK_BOSISH, alignItems: "center", justifyContent: "center" },
});
