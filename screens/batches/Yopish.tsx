import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { PARTIYA_YOLI, type PartiyaKorinishi, type YopishKorinishi } from "@/data/batches/javoblar";
import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { BEKOR_SABAB_MAX, bekorSababiXatosi } from "@/domain/trade/bekor";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { type DarvozaHolati, useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { BosqichNarvoni } from "./BosqichNarvoni";
import { type YopishAmali, type YopishYozuvi, yopishYozuvi } from "./yopishAmali";

const SARLAVHA = "Partiyani yopish";
const QAYTA_OCHISH = "Qayta ochish";

/** A batch's way to its closing, and back from it. */
export function Yopish({ batchId }: { batchId: string }) {
  const ilova = useIlova();
  const yopish = useOziniYuklash<YopishKorinishi>(PARTIYA_YOLI.yopish(batchId));
  const partiya = useOziniYuklash<PartiyaKorinishi>(
    KUNLIK_YOL.sarfOyna({ tur: "partiya", id: batchId }, null),
  );
  if (!yopish.data || !partiya.data)
    return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yopish, partiya)} />;
  return (
    <YopishTanasi
      key={batchId}
      batchId={batchId}
      k={yopish.data}
      bosqichlar={partiya.data.bosqichlar}
      ornat={yopish.ornat}
      ozgardi={() => partiyaHolatiOzgardi(ilova, partiya)}
    />
  );
}

/** After every write: the ladder stands in the batch's own view, its house and heads in today's. */
function partiyaHolatiOzgardi(ilova: { yangila: () => void }, partiya: { qayta: () => void }): void {
  partiya.qayta();
  ilova.yangila();
}

interface TanaProps {
  batchId: string;
  k: YopishKorinishi;
  bosqichlar: PartiyaKorinishi["bosqichlar"];
  ornat: YuklashNatijasi<YopishKorinishi>["ornat"];
  ozgardi: () => void;
}

function YopishTanasi({ batchId, k, bosqichlar, ornat, ozgardi }: TanaProps) {
  const { u } = useTema();
  const { api } = useSessiya();
  const { orqaga, tabga } = useNavAmallar();
  const yopaOladi = useQator("broyler.boshqarish:yopish");
  const suraOladi = useQator("broyler.boshqarish:bosqich");
  const yakunlash = useNavbatsizAmalDarvozasi("partiyaYakunlash");
  const qaytaOchish = useNavbatsizAmalDarvozasi("partiyaQaytaOchish");
  // All five writes set a state, so another one than the last takes another key
  const { xato, setXato, yoz } = useYozuvYuborish("qoyadi");
  // As it was asked: a reload behind the question must not turn a repeated step into the next one
  const [savol, setSavol] = useState<{ amal: YopishAmali; yozuv: YopishYozuvi } | null>(null);
  const [sabab, setSabab] = useState("");
  const [bosildi, setBosildi] = useState(false);

  const { kod, nom, bosqich } = k.partiya;
  const yopiq = !partiyaFaolmi(k.partiya);
  const belgilashMumkin = yopaOladi && bosqich === "HISOB_KITOB";
  const sababXatosi = bekorSababiXatosi(sabab, QAYTA_OCHISH);
  const pulga = () => tabga("pul", true);
  const sora = (yangi: YopishAmali) => () => {
    setXato(null);
    setSavol({ amal: yangi, yozuv: yopishYozuvi(yangi, k, sabab) });
  };

  const bajar = async () => {
    if (!savol) return;
    const { amal, yozuv } = savol;
    const darvozalar: Partial<Record<YopishAmali, DarvozaHolati>> = {
      XARAJAT: yakunlash,
      YAKUNLASH: yakunlash,
      QAYTA_OCH: qaytaOchish,
    };
    const darvoza = darvozalar[amal];
    if (darvoza?.nofaol) return setXato(darvoza.sabab);
    const yol = `/broyler/${batchId}/${yozuv.yol}`;
    await yoz(
      { yol, tana: yozuv.tana },
      (kalit) => api<{ korinish: YopishKorinishi }>("POST", yol, yozuv.tana, kalit),
      {
        keyin: ({ korinish }) => {
          setSavol(null);
          ornat(korinish);
          if (amal === "QAYTA_OCH") {
            setSabab("");
            setBosildi(false);
          }
          ozgardi();
        },
        kapsula: () => saqlashKapsulasi({ bolim: "Partiya", qisqa: yozuv.kapsula }),
      },
    );
  };

  const tugma = () => {
    if (yopiq)
      return yopaOladi ? (
        <AsosiyTugma
          matn={QAYTA_OCHISH}
          ikonka="lock-open-outline"
          navbatsiz="partiyaQaytaOchish"
          onPress={() => {
            setBosildi(true);
            if (sababXatosi == null) sora("QAYTA_OCH")();
          }}
        />
      ) : undefined;
    return k.yakunlash.mumkinmi ? (
      <AsosiyTugma
        matn="Partiyani yakunlash"
        ikonka="check"
        navbatsiz="partiyaYakunlash"
        ochiq={yopaOladi}
        onPress={sora("YAKUNLASH")}
      />
    ) : (
      <AsosiyTugma matn="Hisob-kitobni ochish" ikonka="open-in-new" onPress={pulga} />
    );
  };

  return (
    <Sahifa ichki oddiyScroll sarlavha={SARLAVHA} cta={tugma()}>
      <KartaQator
        belgi="revavez.hen.hero"
        sarlavha={nom ? `${kod} · ${nom}` : kod}
        izoh="Partiya"
        onPress={orqaga}
      />
      <BosqichNarvoni
        bosqichlar={bosqichlar}
        keyingi={suraOladi ? k.keyingiBosqich : null}
        onKeyingi={sora("BOSQICH")}
      />
      <KartaQator
        belgi="chick"
        sarlavha={k.tirikBosh === undefined ? "Tirik bosh: —" : `${sonMatn(k.tirikBosh)} bosh`}
        izoh={`Qoldiq · ${
          k.qoldiqTekshirildi ? "tekshirildi ✓" : "tekshirilmagan (go'sht mahsuloti so'yish modulida)"
        }`}
        nishon={k.qoldiqTekshirildi && <Nishon turi="muvaffaqiyat" matn="Tekshirildi" />}
        onPress={belgilashMumkin && !k.qoldiqTekshirildi ? sora("QOLDIQ") : undefined}
      />
      <KartaQator
        belgi="feed.sacks"
        sarlavha={k.xarajatTaqsimlandi ? "Tekshirildi" : "Tekshirilmagan"}
        izoh="Yem / xarajatlar"
        nishon={k.xarajatTaqsimlandi && <Nishon turi="muvaffaqiyat" matn="Taqsimlandi" />}
        onPress={belgilashMumkin && !k.xarajatTaqsimlandi ? sora("XARAJAT") : undefined}
      />
      {k.olinadiganQarzTiyin !== undefined && (
        <KartaQator
          belgi="money.coins.flat"
          sarlavha={pulMatn(k.olinadiganQarzTiyin)}
          izoh="Olinadigan qarz"
          onPress={pulga}
        />
      )}
      {k.beriladiganQarzTiyin !== undefined && (
        <KartaQator
          belgi="money.payable"
          sarlavha={k.beriladiganQarzTiyin == null ? "Ma'lumot yo'q" : pulMatn(k.beriladiganQarzTiyin)}
          izoh="Beriladigan qarz"
        />
      )}
      <HolatKartasi k={k} yopiq={yopiq} />
      {k.ogohlantirish ? <XabarQatori turi="ogoh" matn={k.ogohlantirish} /> : null}
      {yopiq && yopaOladi && (
        <Karta style={uslub.karta}>
          <MatnMaydon
            sarlavha="Qayta ochish sababi"
            majburiy
            kopQator
            maxUzunlik={BEKOR_SABAB_MAX}
            qiymat={sabab}
            onChange={setSabab}
            xato={bosildi ? sababXatosi : null}
          />
          <Text style={u.izoh}>Partiya «Hisob-kitob» ga qaytadi; tuzatishdan keyin qayta yakunlang.</Text>
        </Karta>
      )}
      <TasdiqOynasi
        korinadi={savol != null}
        amal={savol?.yozuv.amal ?? ""}
        qatorlar={savol?.yozuv.qatorlar ?? []}
        xato={xato}
        onTasdiq={bajar}
        onBekor={() => setSavol(null)}
      />
    </Sahifa>
  );
}

function HolatKartasi({ k, yopiq }: { k: YopishKorinishi; yopiq: boolean }) {
  const { u } = useTema();
  const { mumkinmi, sabablar } = k.yakunlash;
  let holat = mumkinmi ? "Yakunlashga tayyor" : "Hisob-kitob ochiq";
  if (yopiq) holat = `Yopilgan · ${sanaMatn(k.yopilganSana)}`;
  return (
    <Karta style={uslub.karta}>
      <View style={uslub.holat}>
        <Text style={u.matnQalin}>Holat</Text>
        <Nishon turi={yopiq || mumkinmi ? "muvaffaqiyat" : "xato"} matn={holat} />
      </View>
      {sabablar.map((matn, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two reasons may read the same
        <Text key={i} style={u.matn}>{`• ${matn}`}</Text>
      ))}
      <Text style={u.izoh}>Nol qoldiq foyda degani emas — yakuniy natija hisobotda.</Text>
    </Karta>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  holat: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: oraliq.sm },
});
