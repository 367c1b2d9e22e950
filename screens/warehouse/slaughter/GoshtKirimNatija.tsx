import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import type { LotHarakati, LotQismi, SoyishTafsiloti } from "@/data/slaughter/javoblar";
import { tirikVaznMing } from "@/data/slaughter/tirikVazn";
import { istalganLahza, soatMatni } from "@/domain/core/lahza";
import { UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import { yaxlitMing, yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { mahalliySoat, OZBEKISTON_SILJISH_DAQIQA, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { foizMatn, kiritilganmi, sonMatn } from "@/domain/core/son";
import { massaMatn } from "@/domain/trade/goshtSamaradorligi";
import { kripto } from "@/platform/kripto";
import { Ikonka } from "@/ui/icons/Ikonka";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { Nishon } from "@/ui/kit/Nishon";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { ChiqishHalqasi, KvQator, qismBelgisi } from "./qismlar";

const GOSHT_HARAKAT_NOMLARI: Record<string, string> = {
  KIRIM: "Omborga",
  SOTILDI: "Sotildi",
  QAYTDI: "Qaytdi",
  BEKOR: "Bekor",
};

const lotQismlari = (k: SoyishTafsiloti): LotQismi[] =>
  k.qismlar ??
  k.lotlar.map((l) => ({
    mahsulot: l.mahsulot,
    nom: l.nom,
    kirimMing: yaxlitMing(l.kirimKg),
    sotilganMing: yaxlitMing(l.sotilganKg),
    qoldiqMing: l.qoldiqKg == null ? null : yaxlitMing(l.qoldiqKg),
  }));

function vaqtMatni({ vaqt, sana }: SoyishTafsiloti): string {
  const lahza = istalganLahza(vaqt);
  return lahza == null ? sanaMatn(sana) : `${sanaMatn(sanaKaliti(lahza))}, ${mahalliySoat(lahza)}`;
}

/** The meat lot of a slaughter: what came in, what was sold, what is left. */
export function GoshtKirimNatija({ id }: { id: string }) {
  const { och } = useNavAmallar();
  const sotadi = useQator("savdo.yozish:sotuv");
  const lotKoradi = useQator("broyler.korish:gosht-lot");
  const yuklash = useOziniYuklash<SoyishTafsiloti>(`/soyish/${id}`);
  // Just confirmed, the stored copy is still the draft: it would read as an empty lot
  const eskiQoralama =
    yuklash.keshdan && yuklash.data?.holat === "QORALAMA" && yuklash.data.tirikVaznKg != null;
  const k = eskiQoralama ? null : yuklash.data;
  if (!k) return <Yuklash sarlavha="So'yish" {...yuklashHolati({ ...yuklash, data: k })} />;

  const qismlar = lotQismlari(k);
  const qoldi = qismlar.some((q) => (q.qoldiqMing ?? 0) > 0);
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="So'yish"
      yangilash={{ band: yuklash.holat === "yuklanmoqda", onYangila: yuklash.qayta }}
      cta={
        sotadi &&
        qoldi && (
          <AsosiyTugma
            matn="Qoldiqni sotish"
            ikonka="arrow-right"
            onPress={() => och({ nom: "goshtSotuv", lotId: id, qoralamaId: kripto.uuid() })}
          />
        )
      }
    >
      <Bosh k={k} qoldi={qoldi} />
      <Faktlar k={k} />
      <GuruhKarta sarlavha="Qismlar">
        {qismlar.length === 0 && <KvQator birinchi nom="Qism yo'q" qiymat="—" />}
        {qismlar.map((q, i) => {
          const belgi = qismBelgisi(q.mahsulot);
          const qoldiq = q.qoldiqMing == null ? "—" : massaMatn(q.qoldiqMing);
          return (
            <KvQator
              key={q.mahsulot}
              birinchi={i === 0}
              ikonka={belgi ?? "meat.steak"}
              nom={q.nom}
              izoh={`sotilgan ${massaMatn(q.sotilganMing)} · qoldiq ${qoldiq.replaceAll(" ", UZILMAS_BOSHLIQ)}`}
              qiymat={massaMatn(q.kirimMing)}
              onPress={
                lotKoradi && belgi
                  ? () => och({ nom: "lotTarix", lotId: id, mahsulot: q.mahsulot })
                  : undefined
              }
            />
          );
        })}
      </GuruhKarta>
      <Harakatlar harakat={k.harakat ?? []} qismlar={qismlar} />
    </Sahifa>
  );
}

function Bosh({ k, qoldi }: { k: SoyishTafsiloti; qoldi: boolean }) {
  const { r, u } = useTema();
  const tirik = tirikVaznMing(k);
  const gosht = k.faktlar?.goshtMing ?? null;
  const foiz = k.faktlar?.chiqishFoiz ?? null;
  const formula =
    foiz != null && tirik != null && gosht != null
      ? `${massaMatn(gosht)} ÷ ${massaMatn(tirik)} tirik × 100 = ${foizMatn(foiz, 2)}`
      : null;
  const sabab = () => {
    if (tirik == null) return "Tarozisiz so'yish — tirik vazn tortilmagan, chiqish hisoblanmaydi";
    return gosht == null ? "Go'sht kirimi yo'q — chiqish hisoblanmaydi" : "—";
  };
  const nishon = () => {
    if (k.holat === "SOTILDI") return <Nishon turi="muvaffaqiyat" matn="Sotildi" />;
    return qoldi ? <Nishon turi="axborot" matn="Omborda" /> : <Nishon turi="muvaffaqiyat" matn="Sotilgan" />;
  };
  return (
    <View style={[u.karta, uslub.karta]}>
      <View style={[u.qator, uslub.qator]}>
        <View style={[uslub.quti, { backgroundColor: r.yomonYumshoq }]}>
          <Ikonka id="meat.steak" olcham={32} />
        </View>
        <View style={uslub.keng}>
          <Text {...BITTA_QATOR} style={[u.bolimSarlavha, uslub.kod]}>
            {k.lotKod}
          </Text>
          <Text style={u.izoh}>{`${vaqtMatni(k)} · ${k.partiyaKod ?? "partiyasiz"}`}</Text>
        </View>
        {nishon()}
      </View>
      <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />
      <View style={[u.qator, uslub.qator]}>
        <ChiqishHalqasi foiz={foiz} />
        <View style={uslub.keng}>
          <Text
            {...BITTA_QATOR}
            minimumFontScale={0.5}
            style={[uslub.gosht, { color: gosht == null ? r.matn2 : r.matn }]}
          >
            {gosht == null ? "—" : massaMatn(gosht)}
            <Text style={u.izoh}> go'sht</Text>
          </Text>
          <Text
            numberOfLines={formula ? 2 : undefined}
            style={[u.izoh, !formula && { color: r.kiritilmaganMatn }]}
          >
            {formula ?? sabab()}
          </Text>
        </View>
      </View>
    </View>
  );
}

function Faktlar({ k }: { k: SoyishTafsiloti }) {
  const tirik = tirikVaznMing(k);
  const kgBosh = k.faktlar?.kgBosh;
  const vazn = [
    tirik != null && massaMatn(tirik),
    kiritilganmi(kgBosh) && `${yaxlitMiqdorMatn(kgBosh)} kg/bosh`,
  ];
  const qabul = [
    k.tasdiqlagan ?? "—",
    k.tasdiqVaqt && (soatMatni(k.tasdiqVaqt, OZBEKISTON_SILJISH_DAQIQA) || "—"),
  ];
  return (
    <GuruhKarta sarlavha="So'yish faktlari">
      <KvQator birinchi nom="Partiya" qiymat={k.partiyaKod ?? "Partiyasiz"} />
      <KvQator nom="Bosh" qiymat={sonMatn(k.faktlar?.bosh ?? k.bosh)} />
      {tirik == null ? (
        <KvQator nom="Tirik vazn" qiymat="tarozisiz" rang="kiritilmagan" />
      ) : (
        <KvQator nom="Tirik vazn" qiymat={vazn.filter(Boolean).join(" · ")} />
      )}
      <KvQator nom="Ijrochi" qiymat={k.ijrochi ?? "—"} />
      <KvQator nom="Ombor" qiymat={k.saqlashJoyi ?? "—"} />
      {k.xarajatTiyin != null ? (
        <KvQator nom="So'yish xarajati" qiymat={pulMatn(k.xarajatTiyin)} />
      ) : (
        k.xarajatBor && <KvQator nom="So'yish xarajati" qiymat="ruxsat yo'q" rang="kiritilmagan" />
      )}
      <KvQator nom="Qabul qilgan" qiymat={qabul.filter(Boolean).join(" · ")} />
    </GuruhKarta>
  );
}

function Harakatlar({ harakat, qismlar }: { harakat: LotHarakati[]; qismlar: LotQismi[] }) {
  return (
    <GuruhKarta sarlavha="Harakat">
      {harakat.length === 0 && <KvQator birinchi nom="Harakat yo'q" qiymat="—" />}
      {harakat.map((h, i) => {
        const kirdi = h.tur === "KIRIM" || h.tur === "QAYTDI";
        const raqam = h.raqam && h.tur !== "KIRIM" ? ` (${h.raqam})` : "";
        return (
          <KvQator
            key={h.id}
            birinchi={i === 0}
            nom={`${sanaMatn(h.sana)} · ${GOSHT_HARAKAT_NOMLARI[h.tur] ?? h.tur}${raqam}`}
            izoh={qismlar.find((q) => q.mahsulot === h.mahsulot)?.nom ?? h.mahsulot}
            qiymat={`${kirdi ? "+" : "−"}${massaMatn(Math.abs(h.ming))}`}
            rang={kirdi ? "yaxshi" : undefined}
          />
        );
      })}
    </GuruhKarta>
  );
}

const uslub = StyleSheet.create({
  keng: { flex: 1, minWidth: 0 },
  karta: { gap: oraliq.md },
  qator: { gap: oraliq.md },
  quti: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.md,
  },
  kod: { fontSize: 20, fontWeight: "800" },
  chiziq: { height: StyleSheet.hairlineWidth },
  gosht: { fontSize: 34, fontWeight: "800" },
});
