import { StyleSheet, View } from "react-native";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import type { PodaKunlikQaydKorinishi } from "@/data/layers/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kunlikJamiMatn, SARF_NOL_IZOHI, zaxiraOgohMatni } from "@/domain/core/sarf";
import { kiritilganmi } from "@/domain/core/son";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { YemTuriMaydon } from "@/ui/forms/YemTuriMaydon";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import {
  PODA_QAYD_MAYDONLARI,
  type PodaQaydHukmi,
  type PodaQaydMatnlari,
  type PodaQaydMaydoni,
} from "./podaQayd";

interface Props {
  manba: BirlikManbasi;
  /** "Bugun", or the day's date. */
  kunNomi: string;
  k: PodaKunlikQaydKorinishi;
  /** The day's totals aren't known. */
  jamisiz: boolean;
  yozadi: boolean;
  hukm: PodaQaydHukmi;
  matnlar: PodaQaydMatnlari;
  ozgartir: (qism: Partial<PodaQaydMatnlari>) => void;
  onYemTuri: (id: string) => void;
}

const BELGILAR: Record<PodaQaydMaydoni["kalit"], IkonkaId> = {
  yemKg: "feed.sacks",
  suvLitr: "water.drop",
  ortachaVaznKg: "weight.scale.reference",
  haroratC: "utility.temperature",
};

const TUSHUNTIRISH = {
  yemKg:
    "Hozir podaga BERILGAN yem, kg. Kun jamiga QO'SHILADI (kunda istalgancha) va ombor qoldig'idan ayriladi. Bo'sh qolsa hech narsa yozilmaydi; 0 qabul qilinmaydi.",
  suvLitr:
    "Hozir podaga berilgan suv, litr. Kun jamiga QO'SHILADI (kunda istalgancha). Bo'sh qolsa hech narsa yozilmaydi; 0 qabul qilinmaydi.",
};

/** The four things that a flock's day consists of. */
export function PodaQaydMaydonlari(p: Props) {
  return PODA_QAYD_MAYDONLARI.map((m) =>
    m.qoshiladi ? <Qoshiladigan key={m.kalit} {...p} m={m} /> : <BirMartalik key={m.kalit} {...p} m={m} />,
  );
}

function Qoshiladigan(p: Props & { m: Extract<PodaQaydMaydoni, { qoshiladi: true }> }) {
  const { m, k, hukm } = p;
  const { r, u } = useTema();
  const soni = m.kalit === "yemKg" ? k.yemSoni : k.suvSoni;
  const jami = p.jamisiz
    ? "—"
    : kunlikJamiMatn({ jami: k.qayd[m.kalit] ?? null, soni }, m.birlik, yaxlitMiqdorMatn);
  if (!p.yozadi) return <OqishMaydon sarlavha={m.qisqa} belgi={BELGILAR[m.kalit]} qiymat={jami} />;
  const xato = hukm.xatolar[m.kalit];
  return (
    <View style={uslub.blok}>
      <SonMaydon
        sarlavha={`${m.nom} (${m.birlik})`}
        kasr={m.kasr}
        birlik={m.birlik}
        belgi={BELGILAR[m.kalit]}
        tushuntirish={TUSHUNTIRISH[m.kalit]}
        qiymat={p.matnlar[m.kalit]}
        onChange={(matn) => p.ozgartir({ [m.kalit]: matn })}
        xato={xato}
      />
      {xato && <Text style={u.izoh}>{SARF_NOL_IZOHI}</Text>}
      <Text style={u.izoh}>
        {p.kunNomi}: <Text style={[uslub.qalin, { color: r.matn }]}>{jami}</Text>
      </Text>
      {m.kalit === "yemKg" && k.yemlar.length > (hukm.yemTuriId == null ? 0 : 1) && (
        <YemTuriMaydon
          majburiy={hukm.yemTuriMajburiy}
          turlar={k.yemlar}
          tanlangan={hukm.yemTuriId}
          onTanla={p.onYemTuri}
        />
      )}
      {m.kalit === "yemKg" && hukm.zaxira && <XabarQatori turi="xato" matn={zaxiraOgohMatni(hukm.zaxira)} />}
    </View>
  );
}

function BirMartalik(p: Props & { m: Extract<PodaQaydMaydoni, { qoshiladi: false }> }) {
  const { m, k } = p;
  const qiymat = k.qayd[m.kalit];
  const bor = kiritilganmi(qiymat);
  const kiritilgan = bor ? `${yaxlitMiqdorMatn(qiymat)} ${m.birlik}` : "Kiritilmagan";
  const maydon =
    bor || !p.yozadi ? (
      <OqishMaydon sarlavha={m.nom} belgi={BELGILAR[m.kalit]} qiymat={kiritilgan} />
    ) : (
      <SonMaydon
        sarlavha={m.nom}
        kasr={m.kasr}
        birlik={m.birlik}
        belgi={BELGILAR[m.kalit]}
        qiymat={p.matnlar[m.kalit]}
        onChange={(matn) => p.ozgartir({ [m.kalit]: matn })}
        xato={p.hukm.xatolar[m.kalit]}
      />
    );
  if (m.kalit !== "haroratC") return maydon;
  return (
    <View style={uslub.harorat}>
      <View style={uslub.keng}>{maydon}</View>
      <AnalitikaTugmasi manba={p.manba} bolim="harorat" izoh="Harorat analitikasi" />
    </View>
  );
}

const uslub = StyleSheet.create({
  blok: { gap: oraliq.sm },
  harorat: { flexDirection: "row", alignItems: "flex-end", gap: oraliq.sm },
  keng: { flex: 1 },
  qalin: { fontWeight: "700" },
});
