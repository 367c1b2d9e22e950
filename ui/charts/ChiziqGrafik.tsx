import { useContext, useEffect, useMemo, useRef } from "react";
import { type GestureResponderEvent, PanResponder, StyleSheet, View } from "react-native";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { maketShrift } from "@/ui/theme/yozuvlar";
import { holatBelgisi, ustunSonMatni } from "./belgilar";
import { ChiziqFoni, Chiziqlar } from "./ChiziqQatlamlari";
import {
  CHAP,
  type ChiziqJoylashuvi,
  chiziqJoylashuvi,
  chiziqKesmalari,
  type Diapazonlar,
  ONG,
  TEPA,
  tanlovQutilari,
} from "./chiziqJoylashuvi";
import { GrafikMaydoni } from "./GrafikMaydoni";
import type { MeyorZonasi } from "./haroratGrafigi";
import { xYorliqIndekslari, xYorliqTanlovBilan } from "./oq";
import { XYorligi, YYorligi } from "./oqYozuvlari";
import { MeyorNuqtasi, PILL_BAL, Pill, TanlovNuqtasi } from "./qiymatlar";
import { grafikHolatRangi, ustunPalitrasi } from "./ranglar";
import { SurishQulfi } from "./surishQulfi";
import { qadamIndeks } from "./tanlov";
import { surishSozlamasi, tegishSozlamasi } from "./teginish";
import type { GrafikNuqtasi } from "./turlar";
import { chiziqSonJoylari, pillJoylari } from "./yorliqlar";

const o = maketOlcham.grafik;
const Y_YORLIQ = 32;
const X_YORLIQ = 34;
const PILL_ENI = 60;
const SON_ENI = 60;
const HECH: readonly null[] = [];

interface Props {
  nuqtalar: readonly GrafikNuqtasi[];
  bolim: string;
  tanlangan: number;
  onTanla: (i: number) => void;
  /** Beside the chart, and at the points where there is no `ustunMatn`. */
  qiymatMatn: (qiymat: number) => string;
  oqMatn: (qiymat: number) => string;
  balandlik?: number;
  /** The axis may leave zero. */
  manfiyRuxsat?: boolean;
  meyorPogona?: boolean;
  ustunMatn?: (qiymat: number) => string;
  /** The days that have their value written at their point. */
  sonIndekslari?: ReadonlySet<number>;
  meyorZonalari?: readonly (MeyorZonasi | null)[];
  diapazonlar?: Diapazonlar;
}

/** Days as a line against their norm. A press or a sideways drag asks the owner to select another day. */
export function ChiziqGrafik({ balandlik = 172, ...qolgani }: Props) {
  return (
    <GrafikMaydoni balandlik={balandlik} engTor={CHAP + ONG}>
      {(eni) => <Maydon {...qolgani} eni={eni} boyi={balandlik} />}
    </GrafikMaydoni>
  );
}

type MaydonProps = Omit<Props, "balandlik"> & { eni: number; boyi: number };

function Maydon(h: MaydonProps) {
  const { nuqtalar, onTanla, eni, boyi } = h;
  const n = nuqtalar.length;
  const tanlangan = Math.max(0, Math.min(n - 1, h.tanlangan));
  // A drag redraws the chart at each day, and must find its handler as it left it
  const { surish, tegish } = useMemo(() => {
    const sozlama = { chap: CHAP, ong: eni - ONG, n, onTanla };
    return {
      surish: PanResponder.create(surishSozlamasi(sozlama)).panHandlers,
      tegish: PanResponder.create(tegishSozlamasi(sozlama)).panHandlers,
    };
  }, [eni, n, onTanla]);
  return (
    <View style={{ width: eni, height: boyi }} {...useSurishQulfi()} {...surish}>
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={nuqtalar[tanlangan]?.izoh}
        accessibilityActions={AMALLAR}
        onAccessibilityAction={({ nativeEvent }) =>
          onTanla(qadamIndeks(tanlangan, nativeEvent.actionName === "increment" ? 1 : -1, n))
        }
        style={uslub.ichi}
        {...tegish}
      >
        {n > 0 && <Chizma {...h} tanlangan={tanlangan} />}
      </View>
    </View>
  );
}

const AMALLAR = [{ name: "increment" }, { name: "decrement" }];

/** The carousel around the chart stands still while a finger is on it, and is let go if the chart goes first. */
function useSurishQulfi() {
  const qulfla = useContext(SurishQulfi);
  const qulflangan = useRef(false);
  const qoy = (qulf: boolean) => {
    if (qulflangan.current === qulf) return;
    qulflangan.current = qulf;
    qulfla?.(qulf);
  };
  useEffect(
    () => () => {
      if (qulflangan.current) qulfla?.(false);
      qulflangan.current = false;
    },
    [qulfla],
  );
  const tugadi = ({ nativeEvent }: GestureResponderEvent) => qoy(nativeEvent.touches.length > 0);
  return { onTouchStart: () => qoy(true), onTouchEnd: tugadi, onTouchCancel: tugadi };
}

function Chizma(h: MaydonProps) {
  const { nuqtalar, bolim, tanlangan, eni, boyi, oqMatn } = h;
  const { meyorZonalari = HECH, diapazonlar = HECH, manfiyRuxsat = false, meyorPogona = false } = h;
  const { r } = useTema();
  // A finger on the chart redraws it at each day: only a fixed layout keeps the lines and dots out of that
  const joy = useMemo(
    () => chiziqJoylashuvi(nuqtalar, { eni, boyi }, meyorZonalari, diapazonlar, manfiyRuxsat),
    [nuqtalar, eni, boyi, meyorZonalari, diapazonlar, manfiyRuxsat],
  );
  const { n, X, asosY, qadam } = joy;
  const xYorliqlar = xYorliqTanlovBilan(xYorliqIndekslari(n, qadam, X_YORLIQ), tanlangan, n, qadam, X_YORLIQ);
  return (
    <>
      <ChiziqFoni joy={joy} zonalar={meyorZonalari} />
      <View
        style={[
          uslub.tanlovChizigi,
          { left: X(tanlangan) - o.tanlovChiziq / 2, height: asosY - TEPA, backgroundColor: r.grafikTor },
        ]}
      />
      <Chiziqlar
        joy={joy}
        nuqtalar={nuqtalar}
        bolim={bolim}
        meyorPogona={meyorPogona}
        diapazonlar={diapazonlar}
      />
      <YOqi joy={joy} oqMatn={oqMatn} />
      <TanlanganPilllar {...h} joy={joy} />
      <NuqtaSonlari {...h} joy={joy} />
      {[...xYorliqlar].map((i) => (
        <XYorligi
          key={nuqtalar[i]!.kalit}
          x={X(i)}
          tepa={asosY + 5}
          eni={X_YORLIQ}
          matn={nuqtalar[i]!.xYorliq}
          tanlangan={i === tanlangan}
        />
      ))}
      <TanlanganNuqtalar {...h} joy={joy} />
    </>
  );
}

function YOqi({ joy, oqMatn }: { joy: ChiziqJoylashuvi } & Pick<Props, "oqMatn">) {
  return joy.torlar.map((qiymat) => (
    <YYorligi key={qiymat} y={joy.Y(qiymat)} eni={Y_YORLIQ} matn={oqMatn(qiymat)} />
  ));
}

type TanlovProps = MaydonProps & { joy: ChiziqJoylashuvi };

function TanlanganNuqtalar({ nuqtalar, bolim, tanlangan, joy: { X, Y } }: TanlovProps) {
  const { r } = useTema();
  const { qiymat, meyor, holat } = nuqtalar[tanlangan]!;
  const fon = grafikHolatRangi(r, holat) ?? ustunPalitrasi(r, bolim).to;
  return (
    <>
      {meyor != null && <MeyorNuqtasi cx={X(tanlangan)} cy={Y(meyor)} />}
      {qiymat != null && <TanlovNuqtasi cx={X(tanlangan)} cy={Y(qiymat)} fon={fon} />}
    </>
  );
}

function TanlanganPilllar({ nuqtalar, bolim, tanlangan, qiymatMatn, eni, joy: { Y, asosY } }: TanlovProps) {
  const { r } = useTema();
  const { qiymat, meyor } = nuqtalar[tanlangan]!;
  const rang = ustunPalitrasi(r, bolim);
  const joylar = pillJoylari(qiymat == null ? null : Y(qiymat), meyor == null ? null : Y(meyor), {
    yuqori: TEPA + PILL_BAL / 2 - 4,
    past: asosY - PILL_BAL / 2,
  });
  const pill = { chap: eni - PILL_ENI, eni: PILL_ENI };
  return (
    <>
      {joylar.meyor != null && (
        <Pill
          {...pill}
          markaz={joylar.meyor}
          nom="me'yor"
          qiymat={qiymatMatn(meyor!)}
          rang={r.grafikMeyor}
          fon={r.yaxshiYumshoq}
        />
      )}
      {joylar.haqiqiy != null && (
        <Pill
          {...pill}
          markaz={joylar.haqiqiy}
          nom="haqiqiy"
          qiymat={qiymatMatn(qiymat!)}
          rang={rang.to}
          fon={rang.trek}
        />
      )}
    </>
  );
}

/** Values at some of the points, where they find room. */
function NuqtaSonlari({ nuqtalar, tanlangan, sonIndekslari, qiymatMatn, ustunMatn, joy }: TanlovProps) {
  const { r } = useTema();
  const kesmalar = useMemo(() => chiziqKesmalari(joy, nuqtalar), [joy, nuqtalar]);
  if (!sonIndekslari) return null;
  const nomzodlar = [...sonIndekslari].flatMap((i) => {
    const { qiymat = null, holat = null } = nuqtalar[i] ?? {};
    if (qiymat == null || i === tanlangan) return [];
    const matn = ustunSonMatni(holatBelgisi(holat), (ustunMatn ?? qiymatMatn)(qiymat));
    return [{ i, x: joy.X(i), y: joy.Y(qiymat), holat, matn }];
  });
  const band = tanlovQutilari(joy, tanlangan, nuqtalar[tanlangan]!, o.tanlovNuqta + o.tanlovNuqtaChegara);
  const { olcham } = maketShrift.ustunUstiSon;
  const joylar = chiziqSonJoylari(nomzodlar, band, olcham, 2, kesmalar);
  return nomzodlar.map(({ i, x, matn }) => {
    const tepa = joylar.get(i);
    if (tepa === undefined) return null;
    const yozuv = { left: x - SON_ENI / 2, top: tepa, color: r.grafikSon, textShadowColor: r.karta };
    return (
      <Text key={i} numberOfLines={1} style={[maketMatn("ustunUstiSon"), uslub.son, yozuv]}>
        {matn}
      </Text>
    );
  });
}

const uslub = StyleSheet.create({
  // what is drawn inside takes no touches: their place is always counted from this view's edge
  ichi: { flex: 1, pointerEvents: "box-only" },
  tanlovChizigi: {
    position: "absolute",
    top: TEPA,
    width: o.tanlovChiziq,
    borderRadius: o.tanlovChiziq / 2,
  },
  son: {
    position: "absolute",
    width: SON_ENI,
    textAlign: "center",
    textShadowRadius: o.sonHalo,
    textShadowOffset: { width: 0, height: 0 },
  },
});
