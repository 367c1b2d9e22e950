import { useState } from "react";
import { LayoutAnimation, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import {
  asosOgohlantirishi,
  hammasiniYoqish,
  hammasiniYoqishMumkin,
  qatorAlmashtir,
  tabGuruhlarmi,
  toggleBormi,
  type VaraqGuruhi,
  varaqGuruhlari,
  yoqilganHisobi,
} from "@/access/ruxsatQatorlari";
import type { GlifNomi } from "@/ui/icons/glif";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { RasmliQuti } from "@/ui/kit/RasmliQuti";
import { Varaq } from "@/ui/kit/Varaq";
import { kamHarakatmi } from "@/ui/theme/kamHarakat";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { KalitPlitka } from "./kalitTugmalari";

const TAFSILOT_SARLAVHA = "Bu ruxsat bilan xodim:";

export interface QatorTahriri {
  bolim: string;
  /** One action, or an edit and its void. */
  amal: readonly string[];
  kalitlar: readonly string[];
  /** The sheet's own list of bans, given back on "Saqlash" only. */
  taqiq: readonly string[];
  onTaqiq: (taqiq: string[]) => void;
  berishMumkin: (id: string) => boolean;
  tahrirMumkin: boolean;
  onSaqla: () => void;
}

interface Props {
  korinadi: boolean;
  bolimNomi: string;
  katakNomi: string;
  tafsilot: readonly string[];
  /** What is switched on along with the cell. */
  talab: readonly string[];
  ostki?: string;
  /** Makes the rows switches. */
  qator?: QatorTahriri;
  onYop: () => void;
}

/** What one cell of the permission matrix lets an employee do. */
export function TafsilotVaraq({ qator, ...varaq }: Props) {
  return qator ? <Tahrirli {...varaq} qator={qator} /> : <Oqiladigan {...varaq} />;
}

type IchiProps = Omit<Props, "qator">;

function Oqiladigan({ korinadi, bolimNomi, katakNomi, tafsilot, talab, ostki, onYop }: IchiProps) {
  const { r, u } = useTema();
  const { height } = useWindowDimensions();
  return (
    <Varaq
      katta
      korinadi={korinadi}
      onYop={onYop}
      sarlavha={katakNomi}
      ostki={ostki ?? bolimNomi}
      cta={<AsosiyTugma matn="Tushunarli" onPress={onYop} />}
    >
      <ScrollView style={[uslub.royxat, { maxHeight: height / 2 }]} contentContainerStyle={uslub.ichi}>
        <Text style={u.matnQalin}>{TAFSILOT_SARLAVHA}</Text>
        {tafsilot.map((matn) => (
          <View key={matn} style={uslub.satr}>
            <Glif nom="check" olcham={20} rang={r.urgu} />
            <Text style={[u.matn, uslub.matn]}>{matn}</Text>
          </View>
        ))}
      </ScrollView>
      <Talab nomlar={talab} />
    </Varaq>
  );
}

function Tahrirli({
  korinadi,
  bolimNomi,
  katakNomi,
  talab,
  ostki,
  onYop,
  qator,
}: IchiProps & { qator: QatorTahriri }) {
  const { r, u } = useTema();
  const { bolim, amal, kalitlar, taqiq, tahrirMumkin } = qator;
  const [tab, setTab] = useState(0);
  const ozgartir = (yangi: string[]) => {
    if (!kamHarakatmi())
      LayoutAnimation.configureNext(LayoutAnimation.create(180, "easeInEaseOut", "opacity"));
    qator.onTaqiq(yangi);
  };

  const guruhlar = varaqGuruhlari(bolim, amal, qator);
  const { yoqilgan, jami } = yoqilganHisobi(guruhlar);
  const ulagichli = toggleBormi(guruhlar);
  const ogoh = asosOgohlantirishi(kalitlar, taqiq, bolim, amal);
  const tabli = tabGuruhlarmi(guruhlar);
  const joriy = Math.min(tab, guruhlar.length - 1);
  const saqla = () => {
    qator.onSaqla();
    onYop();
  };

  return (
    <Varaq
      katta
      korinadi={korinadi}
      onYop={onYop}
      sarlavha={katakNomi}
      ostki={ostki ?? bolimNomi}
      cta={
        tahrirMumkin && ulagichli ? (
          <AsosiyTugma matn="Saqlash" onPress={saqla} />
        ) : (
          <AsosiyTugma matn="Tushunarli" onPress={onYop} />
        )
      }
    >
      {ulagichli ? (
        <View style={uslub.bosh}>
          <Text style={u.matnQalin}>
            Ochiq:{" "}
            <Text style={{ color: r.urguMatn }}>
              {yoqilgan} / {jami}
            </Text>
          </Text>
          {!tahrirMumkin ? (
            <View style={uslub.qulf}>
              <Glif nom="lock-outline" olcham={18} rang={r.matn2} />
              <Text style={u.izoh}>Faqat ko'rasiz</Text>
            </View>
          ) : hammasiniYoqishMumkin(guruhlar) ? (
            <MatnTugma matn="Hammasini ochish" onPress={() => ozgartir(hammasiniYoqish(guruhlar, taqiq))} />
          ) : null}
        </View>
      ) : (
        <Text style={[u.matnQalin, uslub.yolgizBosh]}>{TAFSILOT_SARLAVHA}</Text>
      )}
      {ogoh && (
        <RasmliQuti
          rasm={<Glif nom="alert-outline" olcham={22} rang={r.ogohMatn} />}
          style={[uslub.ogoh, { backgroundColor: r.ogohYumshoq }]}
        >
          <Text style={[u.izoh, { color: r.ogohMatn }]}>{ogoh}</Text>
        </RasmliQuti>
      )}
      {tabli && (
        <View role="tablist" style={uslub.tablar}>
          {guruhlar.map((g, i) => (
            <GuruhTabi key={g.guruh} g={g} shu={i === joriy} onPress={() => setTab(i)} />
          ))}
        </View>
      )}
      <ScrollView style={uslub.royxat} contentContainerStyle={uslub.ichi}>
        {(tabli ? guruhlar.slice(joriy, joriy + 1) : guruhlar).map((g) => (
          <Guruh
            key={g.guruh}
            g={g}
            sarlavhali={!tabli}
            tahrirMumkin={tahrirMumkin}
            onBos={(id, ochilsin) => ozgartir(qatorAlmashtir(taqiq, id, ochilsin))}
          />
        ))}
        <Talab nomlar={talab} />
      </ScrollView>
    </Varaq>
  );
}

const GURUH_IKONKASI: Readonly<Record<string, GlifNomi>> = {
  broyler: "food-drumstick-outline",
  tuxum: "egg-outline",
  inkubator: "thermometer-lines",
};
const guruhIkonkasi = (guruh: string | null): GlifNomi =>
  GURUH_IKONKASI[guruh ?? ""] ?? (guruh?.endsWith("Bekor") ? "trash-can-outline" : "pencil-outline");

function GuruhTabi({ g, shu, onPress }: { g: VaraqGuruhi; shu: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  const ulagichlar = yoqilganHisobi([g]);
  const yoqiqlar = g.qatorlar.filter((q) => q.yoqiq).length;
  const hisob = ulagichlar.jami > 0 ? ulagichlar : { yoqilgan: yoqiqlar, jami: g.qatorlar.length };
  const sanoq = g.izoh && yoqiqlar === 0 ? "Yopiq" : `${hisob.yoqilgan} / ${hisob.jami}`;
  const rang = shu ? r.urguMatn : r.matn2;
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityLabel={`${g.sarlavha}, ${sanoq}`}
      aria-selected={shu}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tab,
        { backgroundColor: shu ? r.urguYumshoq : r.karta, borderColor: shu ? r.urgu : r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom={guruhIkonkasi(g.guruh)} olcham={22} rang={rang} />
      <Text {...BITTA_QATOR} style={[uslub.tabNomi, { color: rang }]}>
        {g.sarlavha}
      </Text>
      <Text style={[u.izoh, { color: rang }]}>{sanoq}</Text>
    </Pressable>
  );
}

interface GuruhProps {
  g: VaraqGuruhi;
  sarlavhali: boolean;
  tahrirMumkin: boolean;
  onBos: (id: string, ochilsin: boolean) => void;
}

function Guruh({ g, sarlavhali, tahrirMumkin, onBos }: GuruhProps) {
  const { r, u } = useTema();
  return (
    <View style={uslub.guruh}>
      {sarlavhali && g.sarlavha ? (
        <View style={uslub.satr}>
          <Glif nom={guruhIkonkasi(g.guruh)} olcham={20} rang={r.matn2} />
          <Text accessibilityRole="header" style={[u.matnQalin, uslub.matn]}>
            {g.sarlavha}
          </Text>
        </View>
      ) : null}
      {g.izoh ? (
        <View style={uslub.satr}>
          <Glif nom="information-outline" olcham={18} rang={r.matn2} />
          <Text style={[u.izoh, uslub.matn]}>{g.izoh}</Text>
        </View>
      ) : null}
      {g.qatorlar.map((q) => (
        <KalitPlitka
          key={q.id}
          q={q}
          bosiladi={q.toggle && !q.nofaol && tahrirMumkin}
          onPress={() => onBos(q.id, !q.yoqiq)}
        />
      ))}
    </View>
  );
}

function Talab({ nomlar }: { nomlar: readonly string[] }) {
  const { r, u } = useTema();
  if (nomlar.length === 0) return null;
  return (
    <View style={[uslub.satr, uslub.talab]}>
      <Glif nom="link-variant" olcham={18} rang={r.matn2} />
      <Text style={[u.izoh, uslub.matn]}>Yoqilganda o'zi yoqiladi: {nomlar.join(", ")}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  royxat: { flexGrow: 0, flexShrink: 1 },
  ichi: { gap: oraliq.md },
  satr: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  matn: { flex: 1 },
  talab: { marginTop: oraliq.sm },
  bosh: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: oraliq.md,
  },
  yolgizBosh: { marginBottom: oraliq.md },
  qulf: { flexDirection: "row", alignItems: "center", gap: oraliq.xs },
  ogoh: { marginBottom: oraliq.md },
  tablar: { flexDirection: "row", gap: oraliq.sm, marginBottom: oraliq.md },
  tab: {
    flex: 1,
    minWidth: 0,
    alignItems: "center",
    paddingVertical: oraliq.sm,
    paddingHorizontal: oraliq.xs,
    borderRadius: radius.lg,
    borderWidth: 1.5,
  },
  tabNomi: { fontSize: 15, fontWeight: "600" },
  guruh: { gap: oraliq.sm },
});
