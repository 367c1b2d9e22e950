import { useRef, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { AnalitikaJavobi } from "@/data/analytics/javoblar";
import { JADVAL_GURUHLARI, type JadvalGuruhi, type KunJadvalModeli } from "@/data/analytics/kunJadvali";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolimSarlavhasi } from "@/ui/charts/bolimGrafigi";
import { ekrandaOlcha } from "@/ui/keyboard/olchash";
import { Glif } from "@/ui/kit/Glif";
import { ENG_KICHIK_BOSISH, maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { DavrGrafigi, guruhBolimi } from "./DavrGrafigi";
import { GuruhMenyusi } from "./GuruhMenyusi";
import { KunOynasi } from "./KunOynasi";

const o = maketOlcham.jadval;

interface Props {
  d: AnalitikaJavobi;
  kod: string | null;
  /** Of `d`. */
  jadval: KunJadvalModeli;
  /** Missing where the unit's money may not be seen. */
  onPul?: () => void;
}

/** One section at a time as a chart; its title chooses the section, and a day opens as a card. */
export function JadvalGrafik({ d, kod, jadval, onPul }: Props) {
  const { r, u } = useTema();
  const karta = useRef<View>(null);
  const [guruh, setGuruh] = useState<JadvalGuruhi>("suv");
  const [kun, setKun] = useState<SanaKalit | null>(null);
  const [menyu, setMenyu] = useState<{ x: number; y: number } | null>(null);
  const { nom } = JADVAL_GURUHLARI.find((g) => g.kalit === guruh)!;
  const b = guruhBolimi(d, guruh);
  const menyuniOch = () =>
    ekrandaOlcha(karta.current, (tepa, _boyi, chap) =>
      setMenyu({ x: chap + o.menyuChap, y: tepa + o.menyuTepa }),
    );
  return (
    <View ref={karta} collapsable={false} style={[u.karta, uslub.karta]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Grafik: ${nom}. Bo'limni tanlash`}
        aria-expanded={menyu != null}
        hitSlop={(ENG_KICHIK_BOSISH - SARLAVHA_BOYI) / 2}
        onPress={menyuniOch}
        style={({ pressed }) => [uslub.sarlavha, pressed && u.bosilgan]}
      >
        <Text style={[maketMatn("label"), { color: r.matn2 }]}>
          {b ? bolimSarlavhasi(b, d.yoshBirlik) : nom}
        </Text>
        <View style={menyu && uslub.agdarilgan}>
          <Glif nom="chevron-down" olcham={o.chevron} rang={r.matn2} />
        </View>
      </Pressable>
      <DavrGrafigi key={guruh} d={d} guruh={guruh} kod={kod} onOch={setKun} />
      <GuruhMenyusi
        joy={menyu}
        tanlangan={guruh}
        onTanla={(yangi) => {
          setGuruh(yangi);
          setMenyu(null);
        }}
        onPul={
          onPul &&
          (() => {
            setMenyu(null);
            onPul();
          })
        }
        onYop={() => setMenyu(null)}
      />
      <KunOynasi
        qator={jadval.qatorlar.find((q) => q.kalit === kun) ?? null}
        onYop={() => setKun(null)}
        onBolim={(bolim) => {
          setGuruh(JADVAL_GURUHLARI.find((g) => g.bolim === bolim)!.kalit);
          setKun(null);
        }}
      />
    </View>
  );
}

const SARLAVHA_BOYI = 24;

const uslub = StyleSheet.create({
  karta: {
    borderRadius: o.grafikRadius,
    paddingVertical: o.grafikPadV,
    paddingHorizontal: o.grafikPadH,
    gap: o.grafikGap,
  },
  sarlavha: {
    minHeight: SARLAVHA_BOYI,
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: 4,
  },
  agdarilgan: { transform: [{ rotate: "180deg" }] },
});
