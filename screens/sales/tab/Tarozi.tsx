import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Circle, G, Line, Path, Rect, Svg } from "react-native-svg";
import type { SavdoAnalitikaKorinishi } from "@/data/sales/analitikaKorinishi";
import { BIR_QATOR } from "@/ui/batchMoney/PulKarta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { maketShriftOilasi, radius, shriftOilasi } from "@/ui/theme/tokenlar";

const EN = 326;
const BOY = 246;
const PALLA_OGISHI = 7;
/** The needle shows the tilt larger than the beam does. */
const STRELKA = 2.2;

const OQ = { x: EN / 2, y: 48 };
const YELKA = 100;
const IP = 96;
const QUTI = { en: 122, boy: 66 };

const rad = (gradus: number) => (gradus * Math.PI) / 180;
/** The beam's ends: how far out, and how much the heavier one hangs lower. */
const CHET = { dx: YELKA * Math.cos(rad(PALLA_OGISHI)), dy: YELKA * Math.sin(rad(PALLA_OGISHI)) };

/** One bird on the scale: its cost at the left, what it brought at the right. */
export function Tarozi({ t }: { t: NonNullable<SavdoAnalitikaKorinishi["tarozi"]> }) {
  const { r } = useTema();
  const ishora = t.yaxshi ? 1 : -1;
  const chap = { x: OQ.x - CHET.dx, y: OQ.y - ishora * CHET.dy };
  const ong = { x: OQ.x + CHET.dx, y: OQ.y + ishora * CHET.dy };
  const strelka = rad(ishora * PALLA_OGISHI * STRELKA);
  return (
    <View style={uslub.chizma}>
      <Svg width={EN} height={BOY} style={StyleSheet.absoluteFill}>
        <Rect x={OQ.x - 4} y={OQ.y} width={8} height={140} rx={3} fill={r.taroziMetal} />
        <Path
          d={`M${OQ.x - 28} 30 A34 34 0 0 1 ${OQ.x + 28} 30`}
          stroke={r.taroziYoy}
          strokeWidth={5}
          strokeLinecap="round"
          fill="none"
        />
        <Line
          x1={OQ.x}
          y1={OQ.y}
          x2={OQ.x + 30 * Math.sin(strelka)}
          y2={OQ.y - 30 * Math.cos(strelka)}
          stroke={t.yaxshi ? r.yaxshi : r.yomon}
          strokeWidth={3}
          strokeLinecap="round"
        />
        <Line
          x1={chap.x}
          y1={chap.y}
          x2={ong.x}
          y2={ong.y}
          stroke={r.taroziMetal}
          strokeWidth={7}
          strokeLinecap="round"
        />
        <Circle cx={OQ.x} cy={OQ.y} r={7} fill={r.taroziStrelka} />
        {[chap, ong].map(({ x, y }) => (
          <G key={x}>
            <Path
              d={`M${x - 56} ${y + IP} L${x} ${y} L${x + 56} ${y + IP}`}
              stroke={r.taroziIp}
              strokeWidth={1.5}
              fill="none"
            />
            <Rect x={x - 62} y={y + IP} width={124} height={6} rx={3} fill={r.taroziPalla} />
          </G>
        ))}
      </Svg>
      <Belgi matn="−" x={OQ.x - 44} rang={r.yomon} />
      <Belgi matn="+" x={OQ.x + 44} rang={r.yaxshi} />
      <Quti joy={chap} fon={r.taroziQuti} rang={r.taroziQutiMatn} nom="TANNARX" son={t.tannarx} izoh="so'm" />
      <Quti
        joy={ong}
        fon={t.yaxshi ? r.yaxshiYumshoq : r.yomonYumshoq}
        rang={t.yaxshi ? r.yaxshiMatn : r.yomonMatn}
        nom="SOTILDI 🐔"
        son={t.sotildi}
        izoh={t.kgNarx}
      />
      <View
        accessible
        role="group"
        aria-label={`${t.lcdNom}: ${t.farq} so'm`}
        style={[uslub.lcd, { backgroundColor: r.lcdFon, borderColor: r.taroziMetal }]}
      >
        <Text {...BIR_QATOR} style={[uslub.lcdNom, { color: r.lcdIzoh }]}>
          {t.lcdNom}
        </Text>
        <Text {...BIR_QATOR} style={[uslub.lcdSon, { color: t.yaxshi ? r.lcdYaxshi : r.lcdYomon }]}>
          {t.farq}
        </Text>
      </View>
    </View>
  );
}

const Belgi = ({ matn, x, rang }: { matn: string; x: number; rang: string }) => (
  <Text aria-hidden style={[uslub.belgi, { left: x - 10, color: rang }]}>
    {matn}
  </Text>
);

interface QutiProps {
  joy: { x: number; y: number };
  fon: string;
  rang: string;
  nom: string;
  son: string;
  izoh: ReactNode;
}

/** What lies on a pan. */
function Quti({ joy, fon, rang, nom, son, izoh }: QutiProps) {
  const { en, boy } = QUTI;
  const joylashuv = { left: joy.x - en / 2, top: joy.y + IP - boy, width: en, height: boy };
  return (
    <View
      accessible
      role="group"
      aria-label={`${nom}: ${son} so'm`}
      style={[uslub.quti, joylashuv, { backgroundColor: fon }]}
    >
      <Text style={[uslub.qutiNomi, { color: rang }]}>{nom}</Text>
      <Text {...BIR_QATOR} style={[uslub.qutiSoni, { color: rang }]}>
        {son}
      </Text>
      {izoh ? (
        <Text {...BIR_QATOR} style={[uslub.qutiIzohi, { color: rang }]}>
          {izoh}
        </Text>
      ) : null}
    </View>
  );
}

const uslub = StyleSheet.create({
  chizma: { width: EN, height: BOY, alignSelf: "center" },
  belgi: {
    position: "absolute",
    top: 18,
    width: 20,
    fontSize: 18,
    textAlign: "center",
    fontFamily: shriftOilasi.kuchli,
  },
  quti: {
    position: "absolute",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 6,
    borderRadius: radius.md,
  },
  qutiNomi: { fontSize: 11, fontWeight: "700", letterSpacing: 0.4 },
  qutiSoni: { fontSize: 21, fontFamily: maketShriftOilasi.displayKuchli },
  qutiIzohi: { fontSize: 12 },
  lcd: {
    position: "absolute",
    left: 58,
    right: 58,
    bottom: 4,
    height: 62,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 8,
    borderWidth: 3,
    borderRadius: radius.md,
  },
  lcdNom: { fontSize: 11, fontWeight: "700", letterSpacing: 0.6 },
  lcdSon: { fontSize: 26, fontFamily: maketShriftOilasi.displayKuchli },
});
