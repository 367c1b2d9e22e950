import { useId } from "react";
import { StyleSheet, View } from "react-native";
import { Defs, LinearGradient, Rect, Stop, Svg } from "react-native-svg";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { analitikaKorinishi, type SavdoAnalitikaKorinishi } from "@/data/sales/analitikaKorinishi";
import type { SavdoKunHisobotJavobi } from "@/data/sales/javoblar";
import { savdoKunHisobotSorovi } from "@/data/sales/yollar";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { BIR_QATOR, PulNuqtasi } from "@/ui/batchMoney/PulKarta";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { maketShriftOilasi, oraliq, radius } from "@/ui/theme/tokenlar";
import { Chek } from "./Chek";
import { Tarozi } from "./Tarozi";
import { VaznBloki } from "./VaznBloki";

interface Props {
  partiyaId: string | null;
  /** Null for the whole range. */
  sana: SanaKalit | null;
}

/** What a bird of the batch cost and brought. */
export function SavdoAnalitikaBloki({ partiyaId, sana }: Props) {
  const yuklash = useOziniYuklash(savdoKunHisobotSorovi(partiyaId, sana));
  if (!yuklash.data) return <YuklashTanasi {...yuklashHolati(yuklash)} />;
  return <SavdoAnalitikaTanasi d={yuklash.data} />;
}

export function SavdoAnalitikaTanasi({ d }: { d: SavdoKunHisobotJavobi }) {
  const { r, u } = useTema();
  const k = analitikaKorinishi(d);
  const { tarozi, natija, vazn } = k;
  return (
    <View style={uslub.tana}>
      {k.partiya && <PartiyaQatori p={k.partiya} />}
      <View style={[uslub.karta, { backgroundColor: r.karta, borderColor: r.chiziq }]}>
        <KartaFoni />
        {tarozi ? (
          <>
            <View style={uslub.kartaBoshi}>
              <Text {...BIR_QATOR} style={[uslub.kartaNomi, { color: r.matn }]}>
                {`⚖️ ${k.pul ? tarozi.sarlavha : "1 TOVUQ"}`}
              </Text>
              <View style={[uslub.chip, { backgroundColor: r.urguYumshoq }]}>
                <Text style={[uslub.chipMatni, { color: r.urguMatn }]}>{`🐔 ${tarozi.chip}`}</Text>
              </View>
            </View>
            {k.pul && <Tarozi t={tarozi} />}
          </>
        ) : (
          <Text style={[u.matn, uslub.bosh]}>
            {k.umumiy
              ? "Bu partiyada hali so'yish yoki tirik sotuv yo'q"
              : "Bu kunda so'yish yoki tirik sotuv yo'q"}
          </Text>
        )}
        {vazn && <VaznBloki v={vazn} />}
        {natija && (
          <View style={[uslub.natija, { backgroundColor: natija.yaxshi ? r.yaxshiYumshoq : r.yomonYumshoq }]}>
            <Text {...BIR_QATOR} style={{ color: natija.yaxshi ? r.yaxshiMatn : r.yomonMatn }}>
              {natija.matn}
            </Text>
            <Text
              {...BIR_QATOR}
              style={[uslub.natijaSoni, { color: natija.yaxshi ? r.yaxshiMatn : r.yomonMatn }]}
            >
              {natija.qiymat}
              <Text style={uslub.natijaBirligi}> so'm</Text>
            </Text>
          </View>
        )}
        <Pastki p={k.pastki} />
      </View>
      {k.ogohlar.map((matn) => (
        <View key={matn} style={[uslub.ogoh, { backgroundColor: r.ogohYumshoq }]}>
          <Text style={[u.izoh, { color: r.ogohMatn }]}>{matn}</Text>
        </View>
      ))}
      {k.chek && <Chek chek={k.chek} />}
    </View>
  );
}

/** Fades from the colour of the scale into the card. */
function KartaFoni() {
  const { r } = useTema();
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor={r.taroziKartaTepa} />
          <Stop offset={0.62} stopColor={r.karta} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

function Pastki({ p }: { p: SavdoAnalitikaKorinishi["pastki"] }) {
  const { r, u } = useTema();
  return (
    <View style={[uslub.pastki, { borderTopColor: r.chiziq }]}>
      <Text {...BIR_QATOR} style={[u.izoh, uslub.pastkiChap]}>
        {`🧾 ${p.sotuv}`}
        {p.summa != null && (
          <>
            {" · "}
            <Text style={[uslub.qalin, { color: r.matn }]}>{p.summa}</Text>
          </>
        )}
      </Text>
      {p.olindi != null && <Text style={u.izoh}>{`${p.qarzMi ? "🕓" : "✅"} ${p.olindi}`}</Text>}
    </View>
  );
}

/** Where the birds of the batch went, as one bar. */
function PartiyaQatori({ p }: { p: NonNullable<SavdoAnalitikaKorinishi["partiya"]> }) {
  const { r, u } = useTema();
  return (
    <View style={[uslub.tasma, { backgroundColor: r.karta, borderColor: r.chiziq }]}>
      <View style={uslub.tasmaBoshi}>
        <Text {...BIR_QATOR} style={[u.matnQalin, uslub.tasmaNomi]}>
          {p.chap}
        </Text>
        <Text style={u.izoh}>{p.ong}</Text>
      </View>
      <View aria-hidden style={[uslub.ustun, { backgroundColor: r.grafikTor }]}>
        {p.bolaklar.map(
          ({ nom, son, rang }) =>
            son > 0 && <View key={nom} style={{ flex: son, backgroundColor: r[rang] }} />,
        )}
      </View>
      <View style={uslub.belgilar}>
        {p.bolaklar.map(({ nom, son, rang }) => (
          <View key={nom} style={uslub.belgi}>
            <PulNuqtasi rang={r[rang]} />
            <Text style={u.izoh}>
              {`${nom} `}
              <Text style={[uslub.qalin, { color: r.matn }]}>{sonMatn(son)}</Text>
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  tana: { gap: oraliq.md },
  karta: { gap: oraliq.md, paddingVertical: oraliq.md, borderWidth: 1, borderRadius: 20, overflow: "hidden" },
  kartaBoshi: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, paddingHorizontal: oraliq.md },
  kartaNomi: { flex: 1, fontSize: 14, fontWeight: "700", letterSpacing: 0.4 },
  chip: { borderRadius: radius.toliq, paddingHorizontal: oraliq.md, paddingVertical: oraliq.xs },
  chipMatni: { fontSize: 13, fontWeight: "700" },
  bosh: { padding: oraliq.lg, textAlign: "center" },
  natija: { marginHorizontal: oraliq.md, padding: oraliq.md, borderRadius: radius.lg, alignItems: "center" },
  natijaSoni: { fontSize: 28, fontFamily: maketShriftOilasi.displayKuchli },
  natijaBirligi: { fontSize: 16 },
  pastki: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: oraliq.md,
    marginHorizontal: oraliq.md,
    paddingTop: oraliq.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  pastkiChap: { flexShrink: 1 },
  qalin: { fontWeight: "700" },
  ogoh: { borderRadius: radius.md, padding: oraliq.md },
  tasma: { gap: oraliq.sm, padding: oraliq.md, borderWidth: 1, borderRadius: radius.lg },
  tasmaBoshi: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  tasmaNomi: { flex: 1 },
  ustun: { flexDirection: "row", height: 8, borderRadius: 4, overflow: "hidden" },
  belgilar: { flexDirection: "row", flexWrap: "wrap", columnGap: oraliq.lg, rowGap: oraliq.xs },
  belgi: { flexDirection: "row", alignItems: "center", gap: 6 },
});
