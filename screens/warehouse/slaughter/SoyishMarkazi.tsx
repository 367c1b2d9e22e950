import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import type { SoyishTafsiloti, SoyishTasdiqTanasi } from "@/data/slaughter/javoblar";
import { useIlova } from "@/data/today/ilova";
import { miqdorMatn, yaxlitMing, yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { mingdanKgMatn, soyishBalansi } from "@/domain/core/soyish";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { useQoralama } from "@/ui/forms/useQoralama";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { GoshtKirimNatija } from "./GoshtKirimNatija";
import { MahsulotQatori, Qadam } from "./qismlar";
import { SoyishBekori, soyishNomi } from "./SoyishBekori";

/** A slaughter as its state has it: a draft is worked on, anything else is read. */
export function SoyishMarkazi({ id }: { id: string }) {
  const yuklash = useOziniYuklash<SoyishTafsiloti>(`/soyish/${id}`);
  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha="So'yish" {...yuklashHolati(yuklash)} />;
  if (k.holat === "BEKOR") return <SoyishBekorNatija k={k} />;
  const { tirikVaznKg } = k;
  if (k.holat !== "QORALAMA" || tirikVaznKg == null) return <GoshtKirimNatija id={id} />;
  return <Qoralama id={id} k={k} tirikVaznKg={tirikVaznKg} qayta={yuklash.qayta} />;
}

interface QoralamaProps {
  id: string;
  k: SoyishTafsiloti;
  tirikVaznKg: number;
  qayta: () => void;
}

const BOSH = { yoqotish: "", joy: null as string | null };

/** Step 2: the parts are weighed, and together with the loss make up the live weight. */
function Qoralama({ id, k, tirikVaznKg, qayta }: QoralamaProps) {
  const { u } = useTema();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { och, almashtir } = useNavAmallar();
  const boshqaradi = useQator("broyler.boshqarish:soyish");
  const tortadi = useQator("broyler.qayd:soyish-tortish");
  const { xato, yoz: yubor } = useYozuvYuborish("qoshadi");
  const { q, yoz, unut } = useQoralama(`soyish:${id}`, BOSH);
  const [tasdiq, setTasdiq] = useState(false);

  const yoqotish = maydonniOqi(q.yoqotish, 3);
  const yoqotishKg = yoqotish.ok ? yoqotish.qiymat : null;
  const balans = soyishBalansi(
    mingdanKgMatn(yaxlitMing(tirikVaznKg)),
    k.mahsulotlar.map((m) => yaxlitMing(m.sofKg)),
    yoqotishKg,
  );
  const joy = q.joy ?? k.saqlashJoyi ?? "";
  const nom = soyishNomi(k);
  const bosh = q.yoqotish.trim() === "";
  const farq = !balans.togrimi && bosh && balans.mahsulotMing > 0 ? balans.farqMing : null;

  const omborgaTasdiq = () => {
    const tana: SoyishTasdiqTanasi = { yakunlash: "OMBORGA", yoqotishKg, saqlashJoyi: joy.trim() };
    const yozuv = { yol: `/soyish/${id}/tasdiq`, tana };
    return yubor(yozuv, (kalit) => api("POST", yozuv.yol, tana, kalit), {
      keyin: () => {
        setTasdiq(false);
        unut();
        yangila();
        almashtir({ nom: "goshtKirim", id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "So'yish", qisqa: "tasdiqlandi" }),
    });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Yangi so'yish"
      cta={
        <>
          {xato && !tasdiq && <XabarQatori turi="xato" matn={xato} />}
          <AsosiyTugma
            matn="Omborga"
            ikonka="check"
            navbatsiz="soyishTasdiq"
            ochiq={balans.togrimi && joy.trim() !== "" && boshqaradi}
            onPress={() => setTasdiq(true)}
          />
        </>
      }
    >
      <Qadam n={2} nom="Go'sht" />
      <KartaQator
        belgi="revavez.hen.hero"
        sarlavha={nom}
        izoh={`Qoralama · ${sanaMatn(k.sana)} · Tirik vazn: ${yaxlitMiqdorMatn(tirikVaznKg)} kg`}
        nishon={<Nishon turi="ogohlantirish" matn="Qoralama" />}
      />
      <Text accessibilityRole="header" style={u.bolimSarlavha}>
        Qismlar — tarozida torting
      </Text>
      <View style={uslub.qismlar}>
        {k.mahsulotlar.map((m) => (
          <MahsulotQatori
            key={m.mahsulot}
            ochiq
            kalit={m.mahsulot}
            nom={m.nom}
            kg={m.sofKg}
            onPress={
              tortadi
                ? () =>
                    och({
                      nom: "tarozi",
                      mahsulot: m.mahsulot,
                      ctx: { kontekst: "SOYISH", slaughterId: id },
                    })
                : undefined
            }
          />
        ))}
      </View>
      {!tortadi && <Text style={u.izoh}>Tortish uchun «Broyler qayd» ruxsati kerak.</Text>}
      <SonMaydon
        sarlavha="Qayd etilgan yo'qotish"
        majburiy
        belgi="meat.loss"
        birlik="kg"
        kasr={3}
        qiymat={q.yoqotish}
        onChange={(matn) => yoz({ yoqotish: matn })}
      />
      {farq != null && (
        <Text style={u.izoh}>
          {`Tirik vazn bilan farq: ${miqdorMatn(farq / 1000)} kg — yo'qotishni o'zingiz kiriting (avtomatik to'ldirilmaydi).`}
        </Text>
      )}
      {balans.togrimi ? (
        <Balans
          matn={`${miqdorMatn(balans.mahsulotMing / 1000)} + ${q.yoqotish} = ${yaxlitMiqdorMatn(tirikVaznKg)} kg`}
        />
      ) : (
        !bosh && balans.xato && <XabarQatori turi="xato" matn={balans.xato} />
      )}
      <MatnMaydon
        sarlavha="Ombor"
        majburiy
        belgi="warehouse.accent"
        placeholder="Sovutkich 1"
        maxUzunlik={80}
        qiymat={joy}
        onChange={(matn) => yoz({ joy: matn })}
      />
      <Text style={u.izoh}>Narx va to'lov — go'sht omborga kirgach «Qoldiqni sotish» da.</Text>
      {boshqaradi && (
        <SoyishBekori
          id={id}
          k={k}
          nom={nom}
          onBekor={() => {
            unut();
            qayta();
          }}
        />
      )}
      <TasdiqOynasi
        korinadi={tasdiq}
        amal="Go'shtni omborga kiritish"
        qatorlar={[
          {
            belgi: "revavez.hen.hero",
            sarlavha: "Partiyadan chiqadi",
            qiymat: `${sonMatn(k.bosh)} bosh (bir marta)`,
          },
          {
            belgi: "meat.steak",
            sarlavha: "Omborga kiradi",
            qiymat: k.mahsulotlar
              .filter((m) => m.sofKg > 0)
              .map((m) => `${m.nom} ${yaxlitMiqdorMatn(m.sofKg)} kg`)
              .join(", "),
          },
          { belgi: "warehouse.accent", sarlavha: "Ombor", qiymat: joy.trim() },
        ]}
        xato={xato}
        onTasdiq={omborgaTasdiq}
        onBekor={() => setTasdiq(false)}
      />
    </Sahifa>
  );
}

function Balans({ matn }: { matn: string }) {
  const { r, u } = useTema();
  return (
    <View role="status" style={[u.qator, uslub.balans, { backgroundColor: r.yaxshiYumshoq }]}>
      <Glif nom="check-circle" olcham={24} rang={r.yaxshi} />
      <View style={uslub.keng}>
        <Text style={u.matnQalin}>Balans to'g'ri</Text>
        <Text style={u.matn}>{matn}</Text>
      </View>
    </View>
  );
}

function SoyishBekorNatija({ k }: { k: SoyishTafsiloti }) {
  const vazn = k.tirikVaznKg == null ? "" : ` · Tirik vazn: ${yaxlitMiqdorMatn(k.tirikVaznKg)} kg`;
  return (
    <Sahifa ichki oddiyScroll sarlavha="So'yish">
      <View style={uslub.nishon}>
        <Nishon turi="xato" matn="Bekor qilingan" />
      </View>
      <KartaQator belgi="revavez.hen.hero" sarlavha={soyishNomi(k)} izoh={`${sanaMatn(k.sana)}${vazn}`} />
      {k.xarajatTiyin != null && (
        <OqishMaydon sarlavha="So'yish xarajati (bekordan keyin)" qiymat={pulMatn(k.xarajatTiyin)} />
      )}
      {k.mahsulotlar
        .filter((m) => m.sofKg > 0)
        .map((m) => (
          <MahsulotQatori key={m.mahsulot} kalit={m.mahsulot} nom={m.nom} kg={m.sofKg} />
        ))}
      <XabarQatori
        turi="ogoh"
        matn="Bu so'yish bekor qilingan: partiyadan bosh ayrilmagan, omborga kirim yo'q. Tortishlar faqat o'qish uchun."
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  keng: { flex: 1 },
  qismlar: { gap: oraliq.sm },
  balans: { gap: oraliq.md, padding: oraliq.md, borderRadius: radius.md },
  nishon: { alignSelf: "flex-start" },
});
