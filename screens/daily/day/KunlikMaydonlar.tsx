import { StyleSheet, View } from "react-native";
import type { PartiyaKorinishi, PartiyaQaydi } from "@/data/batches/javoblar";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { haroratJamiMatn } from "@/domain/core/haroratYozuvi";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kunlikJamiMatn, SARF_NOL_IZOHI, zaxiraOgohMatni } from "@/domain/core/sarf";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { YemTuriMaydon } from "@/ui/forms/YemTuriMaydon";
import { Yorliq } from "@/ui/forms/Yorliq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { chiqimJami } from "@/ui/panel/vaznKartasi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import type { KunlikHukm, KunlikMatnlar } from "./kunlikQayd";

interface Props {
  manba: BirlikManbasi;
  /** "Bugun", or the day's date. */
  kunNomi: string;
  qayd: PartiyaQaydi;
  yemTurlari: PartiyaKorinishi["yemTurlari"];
  yemTuriId: string | null;
  /** The day's totals aren't known. */
  jamisiz: boolean;
  hukm: KunlikHukm;
  matnlar: KunlikMatnlar;
  ozgartir: (qism: Partial<KunlikMatnlar>) => void;
  onYemTuri: (id: string) => void;
}

/** What a day's record consists of, each field with what the day has so far. */
export function KunlikMaydonlar(p: Props) {
  const { manba, kunNomi, qayd, hukm, matnlar, ozgartir } = p;
  const { xatolar } = hukm;
  const sarf = (jami: number | null | undefined, soni: number, birlik: string) =>
    jami === undefined ? "—" : kunlikJamiMatn({ jami, soni }, birlik, yaxlitMiqdorMatn);
  return (
    <>
      {hukm.yemTuriKorinadi && (
        <YemTuriMaydon turlar={p.yemTurlari} tanlangan={p.yemTuriId} onTanla={p.onYemTuri} />
      )}
      <View style={uslub.blok}>
        <SonMaydon
          sarlavha="Yem qo'shish (kg)"
          kasr={3}
          birlik="kg"
          belgi="feed.sacks"
          tushuntirish="Hozir podaga BERILGAN yem, kg. Kun jamiga QO'SHILADI (kunda istalgancha). Xarid qilingan yem emas — FCR shu sondan hisoblanadi. Bo'sh qoldirilsa hech narsa yozilmaydi; 0 qabul qilinmaydi."
          qiymat={matnlar.yem}
          onChange={(yem) => ozgartir({ yem })}
          xato={xatolar.yem}
        />
        {xatolar.yem != null && <Maslahat />}
        {hukm.zaxira && <XabarQatori turi="xato" matn={zaxiraOgohMatni(hukm.zaxira)} />}
        <KunJamisi kun={kunNomi} jami={sarf(qayd.yemKg, qayd.yemSoni, "kg")} />
      </View>
      <View style={uslub.blok}>
        <SonMaydon
          sarlavha="Suv qo'shish (l)"
          kasr={3}
          birlik="l"
          belgi="water.drop"
          tushuntirish="Hozir podaga berilgan suv, litr. Kun jamiga QO'SHILADI (kunda istalgancha). Bo'sh qoldirilsa hech narsa yozilmaydi; 0 qabul qilinmaydi."
          qiymat={matnlar.suv}
          onChange={(suv) => ozgartir({ suv })}
          xato={xatolar.suv}
        />
        {xatolar.suv != null && <Maslahat />}
        <KunJamisi kun={kunNomi} jami={sarf(qayd.suvLitr, qayd.suvSoni, "l")} />
      </View>
      <Chiqim {...p} />
      <View style={uslub.blok}>
        <View style={uslub.harorat}>
          <View style={uslub.keng}>
            <SonMaydon
              sarlavha="Harorat qo'shish (°C)"
              kasr={2}
              birlik="°C"
              belgi="utility.temperature"
              tushuntirish="Hozir o'lchangan xona havosi harorati, °C. Har yuborish — yangi o'lchov (kunda istalgancha); kun qiymati — o'lchovlar o'rtachasi. Izoh va rasm bilan yozish — Harorat bo'limida. Bo'sh qoldirilsa hech narsa yozilmaydi."
              qiymat={matnlar.harorat}
              onChange={(harorat) => ozgartir({ harorat })}
              xato={xatolar.harorat}
            />
          </View>
          <View>
            {/* Beside the box, also while an error stands under it */}
            <Yorliq matn=" " />
            <AnalitikaTugmasi manba={manba} bolim="harorat" izoh="Harorat analitikasi" />
          </View>
        </View>
        <KunJamisi kun={kunNomi} jami={p.jamisiz ? "—" : haroratJamiMatn(qayd)} />
      </View>
      {qayd.izoh ? (
        <OqishMaydon
          sarlavha="Izoh"
          tushuntirish="Bu kun uchun yozilgan kuzatuv. Saqlangan izoh o'zgartirilmaydi."
          belgi="expense.receipt.reference"
          qiymat={qayd.izoh}
        />
      ) : (
        <MatnMaydon
          sarlavha="Izoh"
          tushuntirish="Kuzatuv: kasallik belgisi, yem yoki suv o'zgarishi va hokazo (500 belgigacha). Majburiy emas."
          belgi="expense.receipt.reference"
          kopQator
          maxUzunlik={500}
          placeholder="Kuzatuv"
          qiymat={matnlar.izoh}
          onChange={(izoh) => ozgartir({ izoh })}
        />
      )}
    </>
  );
}

function Chiqim({ kunNomi, qayd, hukm, matnlar, ozgartir }: Props) {
  const { u } = useTema();
  const jami = chiqimJami(qayd);
  // Entered by this phone, they may be missing from the copy
  const kiritilgan = kiritilganmi(jami) ? `${sonMatn(jami)} bosh` : "kiritilgan";
  const alohida = [
    (qayd.alohidaNobud ?? 0) > 0 && `${sonMatn(qayd.alohidaNobud)} chiqim`,
    (qayd.alohidaSaralandi ?? 0) > 0 && `${sonMatn(qayd.alohidaSaralandi)} saralangan`,
  ].filter(Boolean);
  return (
    <View style={uslub.blok}>
      <SonMaydon
        {...(hukm.nobudBor
          ? {
              sarlavha: "Chiqim qo'shish (bosh)",
              tushuntirish:
                "Bu kunning chiqimi kiritilgan. Yangi o'lgan boshni yozing — kun jamiga QO'SHILADI (sababi «Aniqlanmoqda», keyin Tovuq soni bo'limida tuzatiladi). Bo'sh qoldirilsa hech narsa yozilmaydi.",
            }
          : {
              sarlavha: "Chiqim (bosh)",
              majburiy: true,
              tushuntirish:
                "Shu kuni o'lgan bosh soni. Chiqim bo'lmagan bo'lsa aniq 0 yozing — bo'sh maydon «kiritilmagan» bo'lib qoladi, 0 emas.",
            })}
        kasr={0}
        birlik="bosh"
        belgi="mortality.skull"
        qiymat={matnlar.nobud}
        onChange={(nobud) => ozgartir({ nobud })}
        xato={hukm.xatolar.nobud}
      />
      {hukm.nobudBor && <KunJamisi kun={kunNomi} jami={jami === undefined ? "—" : kiritilgan} />}
      {alohida.length > 0 && (
        <Text
          style={u.izoh}
        >{`Bu kunga alohida yozilgan: ${alohida.join(" · ")}. Bir o'limni ikki marta yozmang.`}</Text>
      )}
    </View>
  );
}

function Maslahat() {
  const { u } = useTema();
  return <Text style={u.izoh}>{SARF_NOL_IZOHI}</Text>;
}

function KunJamisi({ kun, jami }: { kun: string; jami: string }) {
  const { r, u } = useTema();
  return (
    <Text style={u.izoh}>
      {kun}: <Text style={[uslub.qalin, { color: r.matn }]}>{jami}</Text>
    </Text>
  );
}

const uslub = StyleSheet.create({
  blok: { gap: oraliq.xs },
  harorat: { flexDirection: "row", gap: oraliq.sm },
  keng: { flex: 1 },
  qalin: { fontWeight: "700" },
});
