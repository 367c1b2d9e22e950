import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import type { GoshtLotTarixi, LotVoqeasi } from "@/data/slaughter/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { istalganLahza } from "@/domain/core/lahza";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { kunOy, mahalliySoat, sanaKaliti } from "@/domain/core/sana";
import { kiritilganmi } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { kripto } from "@/platform/kripto";
import { Tablar } from "@/ui/forms/Tablar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, type RangNomi } from "@/ui/theme/tokenlar";

const SARLAVHA = "Harakatlar tarixi";

type TarixTabi = "HAMMASI" | "TORTISH" | "TUZATISH";
const TABLAR: readonly { kalit: TarixTabi; nom: string }[] = [
  { kalit: "HAMMASI", nom: "Hammasi" },
  { kalit: "TORTISH", nom: "Tortishlar" },
  { kalit: "TUZATISH", nom: "Tuzatishlar" },
];

const VOQEA_RANGI: Record<string, RangNomi> = {
  TORTISH: "urgu",
  TUZATISH: "ogoh",
  BEKOR: "matn2",
  KIRIM: "yaxshi",
  SOTUV: "axborot",
  TOLOV: "axborot",
};

const tabda = (tab: TarixTabi, turi: string): boolean =>
  tab === "HAMMASI" || turi === tab || (tab === "TUZATISH" && turi === "BEKOR");

/** A lot may be sold over several days: what isn't of today has its day before the hour. */
function vaqtMatni(vaqt: string, bugun: SanaKalit): string {
  const lahza = istalganLahza(vaqt);
  if (lahza == null) return "—";
  const kun = sanaKaliti(lahza);
  return (kun === bugun ? "" : `${kunOy(kun)}, `) + mahalliySoat(lahza);
}

export interface LotTarixProps {
  lotId: string;
  mahsulot: string;
}

/** What happened to one part of a meat lot. */
export function LotTarix({ lotId, mahsulot }: LotTarixProps) {
  const { almashtir } = useNavAmallar();
  const sotadi = useQator("savdo.yozish:sotuv");
  const yuklash = useOziniYuklash<GoshtLotTarixi>(`/gosht/lot/${lotId}/${mahsulot}`);
  const [tab, setTab] = useJoyTanlovi<TarixTabi>("tab", "HAMMASI");
  const lot = yuklash.data;
  if (!lot) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        sotadi &&
        (lot.qoldiqKg ?? 0) > 0 && (
          <AsosiyTugma
            matn="Yana sotish"
            onPress={() => almashtir({ nom: "goshtSotuv", lotId, qoralamaId: kripto.uuid() })}
          />
        )
      }
    >
      <KartaQator belgi="meat.steak" sarlavha={`${lot.mahsulotNomi} · ${lot.lotKod}`} />
      <View style={uslub.sonlar}>
        <Son nom="Kirim" kg={lot.kirimKg} />
        <Son nom="Sotilgan" kg={lot.sotilganKg} />
        <Son nom="Qoldiq" kg={lot.qoldiqKg} />
      </View>
      <Tablar yumshoq variantlar={TABLAR} tanlangan={tab} onTanla={setTab} />
      {lot.voqealar
        .filter((v) => tabda(tab, v.turi))
        .map((v, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: events have no id, and hold no state
          <Voqea key={i} v={v} />
        ))}
      <Yakun />
    </Sahifa>
  );
}

function Yakun() {
  const { u } = useTema();
  return (
    <Text style={u.izoh}>Qoralama tortish qoldiq harakati emas. Bekor va tuzatishlar doim saqlanadi.</Text>
  );
}

function Son({ nom, kg }: { nom: string; kg: number | null }) {
  const { u } = useTema();
  return (
    <View accessible style={[u.karta, uslub.son]}>
      <Text {...BITTA_QATOR} style={u.izoh}>
        {nom}
      </Text>
      <Text {...BITTA_QATOR} minimumFontScale={0.6} style={u.matnQalin}>
        {kg == null ? "—" : `${yaxlitMiqdorMatn(kg)} kg`}
      </Text>
    </View>
  );
}

function Voqea({ v }: { v: LotVoqeasi }) {
  const { r, u } = useTema();
  const bugun = useBugunKun();
  const nishonTuri = () => {
    if (v.holat === "Tasdiqlandi" || v.holat === "Sotildi") return "muvaffaqiyat";
    return v.holat === "Qoralama" ? "ogohlantirish" : "axborot";
  };
  return (
    <View style={uslub.voqea}>
      <View style={[uslub.nuqta, { backgroundColor: r[VOQEA_RANGI[v.turi] ?? "matn2"] }]} />
      <View style={[u.karta, uslub.voqeaKartasi]}>
        <View style={[u.qator, uslub.voqeaBoshi]}>
          <Text style={[u.izoh, uslub.keng]}>{`${vaqtMatni(v.vaqt, bugun)} · ${v.muallif ?? "—"}`}</Text>
          {v.holat && <Nishon turi={nishonTuri()} matn={v.holat} />}
        </View>
        <Text style={u.matnQalin}>{v.matn}</Text>
        {v.turi === "SOTUV" && kiritilganmi(v.summaTiyin) && (
          <Text style={u.matn}>{pulMatn(v.summaTiyin)}</Text>
        )}
        {(v.qarzTiyin ?? 0) > 0 && (
          <Text style={[u.matn, { color: r.yomon }]}>{`Qarz: ${pulMatn(v.qarzTiyin)}`}</Text>
        )}
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  keng: { flex: 1 },
  sonlar: { flexDirection: "row", gap: oraliq.sm },
  son: { flex: 1, paddingHorizontal: oraliq.sm },
  voqea: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  nuqta: { width: 12, height: 12, borderRadius: 6 },
  voqeaKartasi: { flex: 1, gap: 2 },
  voqeaBoshi: { gap: oraliq.sm },
});
