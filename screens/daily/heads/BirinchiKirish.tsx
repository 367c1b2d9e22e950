import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { KelishTanasi, TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { tirikManbaId } from "@/domain/trade/savdoManbasi";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { Quti } from "@/ui/forms/Quti";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Yorliq } from "@/ui/forms/Yorliq";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Glif } from "@/ui/kit/Glif";
import { RasmliQuti } from "@/ui/kit/RasmliQuti";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { ChiqimChip } from "./qismlar";
import { TirikBoshKartasi } from "./TirikBoshKartasi";
import { partiyaQatori } from "./tovuqSoni";
import { useJojaXaridi } from "./useJojaXaridi";

interface Props {
  k: TovuqSoniKorinishi;
  ornat: YuklashNatijasi<TovuqSoniKorinishi>["ornat"];
}

/** The arrival of a batch's chicks, once in its life, with their purchase. */
export function BirinchiKirish({ k, ornat }: Props) {
  const { id: batchId, kod, yoshKun } = k.partiya;
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const kelishRuxsati = useQator("broyler.boshqarish:joja-kelishi");
  const nobudRuxsati = useQator("broyler.qayd:kelish-nobud");
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [sana, setSana] = useJoyHolati<SanaKalit | null>("sana", null);
  const [keldiMatni, setKeldiMatni] = useJoyHolati("keldi", "");
  const [nobudMatni, setNobudMatni] = useJoyHolati("nobud", "");

  const [keldiOqilgan, nobudOqilgan] = [maydonniOqi(keldiMatni, 0), maydonniOqi(nobudMatni, 0)];
  const keldi = keldiOqilgan.ok ? keldiOqilgan.qiymat : null;
  const nobud = nobudOqilgan.ok ? nobudOqilgan.qiymat : null;
  const xarid = useJojaXaridi(keldi, sana);
  const ruxsat = kelishRuxsati && (nobud == null || nobudRuxsati);
  const kerakli = [sana == null && "kelgan kuni", keldi == null && "soni", ...xarid.kerakli].filter(Boolean);
  const tugmaMatni = () => {
    if (!ruxsat) return "Ruxsat yo'q";
    return kerakli.length > 0 ? `Majburiy: ${kerakli.join(", ")}` : "Saqlash";
  };

  const saqla = () => {
    const yol = `/broyler/${batchId}/kelish`;
    const tana: KelishTanasi = { ...xarid.tana(), sana, keldi };
    if (nobud != null) tana.nobud = nobud;
    void yoz({ yol, tana }, (kalit) => api<{ korinish: TovuqSoniKorinishi }>("POST", yol, tana, kalit), {
      keyin: ({ korinish }) => {
        yangila();
        ornat(korinish);
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Tovuq soni", qisqa: kod, qiymat: `${sonMatn(keldi)} bosh` }),
    });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Tovuq soni"
      cta={
        <SaqlashQismi
          xato={xato}
          matn={tugmaMatni()}
          yuklanmoqda={band}
          ochiq={
            ruxsat && kerakli.length === 0 && xarid.tayyor && nobudOqilgan.ok && keldi != null && keldi > 0
          }
          onPress={saqla}
        />
      }
    >
      <Pastsarlavha matn={partiyaQatori(k)} />
      <HisobIzohi />
      <KelganKuni sana={sana} onTanla={setSana} />
      <SonMaydon
        sarlavha="Umumiy soni (keldi)"
        majburiy
        musbat
        belgi="revavez.chick.hero"
        birlik="bosh"
        kasr={0}
        qiymat={keldiMatni}
        onChange={setKeldiMatni}
        tushuntirish="Partiyaga kelgan jo'ja soni, bosh. Bir marta kiritiladi va qulflanadi."
      />
      {xarid.blok}
      <SonMaydon
        sarlavha="Chiqim (bo'lsa)"
        belgi="mortality.skull"
        birlik="bosh"
        kasr={0}
        qiymat={nobudMatni}
        onChange={setNobudMatni}
        tushuntirish="Bugun chiqim bo'lgan bosh. So'yish va sotuv o'z oynasida yoziladi. Bo'sh qolsa «kiritilmagan»."
      />
      <ChiqimChiplari batchId={batchId} />
      <TirikBoshKartasi yoshKun={yoshKun} balans={null} />
    </Sahifa>
  );
}

function HisobIzohi() {
  const { r, u } = useTema();
  return (
    <RasmliQuti
      rasm={<Glif nom="information-outline" olcham={20} rang={r.matn2} />}
      style={{ backgroundColor: r.axborotYumshoq }}
    >
      <Text style={u.izoh}>
        Tirik bosh o'zi hisoblanadi: <Text style={uslub.qalin}>keldi − chiqim</Text>. Siz faqat kelgan va
        chiqqan sonni yozasiz.
      </Text>
    </RasmliQuti>
  );
}

function KelganKuni({ sana, onTanla }: { sana: SanaKalit | null; onTanla: (sana: SanaKalit) => void }) {
  const { r, u } = useTema();
  const bugun = useBugunKun();
  const [ochiq, setOchiq] = useState(false);
  const matn = sana == null ? "kiritilmagan" : sanaMatn(sana);
  return (
    <View>
      <Yorliq matn="Kelgan kuni" majburiy />
      <Quti accessibilityRole="button" aria-label={`Kelgan kuni: ${matn}`} onPress={() => setOchiq(true)}>
        <BelgiChiz belgi="calendar.accent" olcham={24} style={uslub.belgi} />
        <Text style={[u.matn, sana == null && { color: r.matn2 }]}>{matn}</Text>
      </Quti>
      <SanaTanlagich
        korinadi={ochiq}
        qiymat={sana ?? bugun}
        engKech={bugun}
        onTanla={onTanla}
        onYop={() => setOchiq(false)}
      />
    </View>
  );
}

/** Where the other ways out of a batch are entered. */
function ChiqimChiplari({ batchId }: { batchId: string }) {
  const { och } = useNavAmallar();
  const soyadi = useQator("broyler.boshqarish:soyish");
  const sotadi = useQator("savdo.yozish:sotuv");
  return (
    <View style={uslub.chiplar}>
      <ChiqimChip ikonka="mortality.skull" matn="Chiqim" tanlangan />
      {soyadi && (
        <ChiqimChip
          ikonka="meat.steak"
          matn="So'yildi"
          izoh="so'yish oynasi ›"
          onPress={() => och({ nom: "yangiSoyish" })}
        />
      )}
      {sotadi && (
        <ChiqimChip
          ikonka="sale.cart.accent"
          matn="Sotildi"
          izoh="savdo oynasi ›"
          onPress={() => och({ nom: "yangiSavdo", tur: "TIRIK", manbaId: tirikManbaId(batchId) })}
        />
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  qalin: { fontWeight: "700" },
  belgi: { marginHorizontal: oraliq.md },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
});
