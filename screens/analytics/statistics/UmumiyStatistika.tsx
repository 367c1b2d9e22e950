import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { joriyPartiyalarMatni, yemYoqSababi } from "@/data/reports/matnlar";
import { useQator } from "@/data/session/ruxsatlar";
import type { StatistikaKolamHolati } from "@/data/today/statistikaKolam";
import { davrMatn } from "@/domain/core/davr";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { DavrKalit } from "@/domain/core/turlar";
import { massaMatn } from "@/domain/trade/goshtSamaradorligi";
import { samaradorlikKorinish } from "@/domain/trade/samaradorlikKorinishi";
import { xarajatBlokHolati } from "@/domain/trade/xarajatStatistikasi";
import { DavrChip } from "@/ui/forms/DavrChip";
import { Tablar } from "@/ui/forms/Tablar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { KartaQator } from "@/ui/kit/KartaQator";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { HisobotSahifa } from "../reports/HisobotSahifa";
import { Izoh, Kv, NatijaKarta } from "./qismlar";
import { useKolam } from "./useKolam";

const STATISTIKA_YONALISHLARI = [
  { kalit: "BROYLER", nom: "Broyler" },
  { kalit: "TUXUMCHI", nom: "Tuxumchi" },
] as const;
type Yonalish = (typeof STATISTIKA_YONALISHLARI)[number]["kalit"];

/** A month of the farm: meat for feed, and the expenses beside it. */
export function UmumiyStatistika({ davr }: { davr?: DavrKalit }) {
  const { och } = useNavAmallar();
  const kolam = useKolam(davr);
  const [yonalish, setYonalish] = useJoyTanlovi<Yonalish>("yonalish", "BROYLER");
  const eksportli = [useQator("hisobot.eksport:fayl"), useQator("broyler.korish:hisobot")].every(Boolean);
  const broyler = yonalish === "BROYLER";
  return (
    <HisobotSahifa
      y={kolam.y}
      sarlavha="Umumiy statistika"
      boshqaruv={(javob) => (
        <>
          <View style={uslub.boshi}>
            <DavrChip bugun={kolam.bg} davr={javob?.davr ?? kolam.davr} onTanla={kolam.setDavr} />
            {eksportli && <EksportTugmasi />}
          </View>
          <DavrKesimi matn={javob?.yorliq ?? javob?.davrMatn ?? davrMatn(kolam.davr)} />
          <Tablar variantlar={STATISTIKA_YONALISHLARI} tanlangan={yonalish} onTanla={setYonalish} />
        </>
      )}
      cta={(javob) =>
        broyler && (
          <AsosiyTugma
            matn="Samaradorlik tafsiloti"
            ochiq={!!javob && javob.qatorlar.length > 0}
            onPress={() => och({ nom: "samaradorlik" })}
          />
        )
      }
    >
      {(javob) =>
        broyler ? <Broyler javob={javob} setRejim={kolam.setRejim} /> : <Tuxumchi javob={javob} />
      }
    </HisobotSahifa>
  );
}

function DavrKesimi({ matn }: { matn: string }) {
  return (
    <View aria-label={`Davr kesimi: ${matn}`}>
      <HolatChizigi turi="axborot" matn={`${matn}\nPartiya natijasi emas — u Partiya natijalarida.`} />
    </View>
  );
}

function EksportTugmasi() {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label="Excel'ga yuklash"
      onPress={() => och({ nom: "eksport" })}
      style={({ pressed }) => [
        uslub.tugma,
        { borderColor: r.chiziq, backgroundColor: r.karta },
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom="download" olcham={22} rang={r.matn} />
    </Pressable>
  );
}

function Tuxumchi({ javob }: { javob: SamaradorlikJavobi }) {
  const { och } = useNavAmallar();
  const ochiq = useQator("tuxum.korish:hisobot");
  return (
    <KartaQator
      belgi="egg.single"
      sarlavha="Tuxumchilik hisoboti"
      izoh={ochiq ? `${javob.davrMatn} · podalar bo'yicha yig'im` : "Ruxsat yo'q"}
      onPress={ochiq ? () => och({ nom: "tuxumchilikHisoboti", davr: javob.davr }) : undefined}
    />
  );
}

interface BroylerProps {
  javob: SamaradorlikJavobi;
  setRejim: (rejim: StatistikaKolamHolati["rejim"]) => void;
}

function Broyler({ javob, setRejim }: BroylerProps) {
  const { jami, qatorlar } = javob;
  const joriy = joriyPartiyalarMatni(javob.joriyPartiyalar);
  return (
    <>
      <IshlabChiqarish javob={javob} setRejim={setRejim} />
      <Pul xarajat={javob.xarajat} />
      {qatorlar.length > 0 && (
        <>
          <NatijaKarta
            sarlavha="Yemdan go'sht chiqishi"
            n={jami.olingan}
            goshtMing={jami.olinganMing}
            yemMing={jami.yemMing}
            formulaMatn={samaradorlikKorinish(jami).formula}
          />
          {joriy != null && <Izoh ikonka="progress-clock" matn={joriy} />}
          <HisoblashUsuli />
        </>
      )}
    </>
  );
}

function IshlabChiqarish({ javob, setRejim }: BroylerProps) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const { jami, qatorlar, gacha } = javob;
  const k = samaradorlikKorinish(jami);
  // Some could be counted, but the user has unticked them all: every row leads back to the ticks
  const tanlanmagan = qatorlar.length === 0 ? jami.olingan.sabab : null;
  const kesimga = () => och({ nom: "partiyalarKesimi" });
  const tafsilotga = (rejim: StatistikaKolamHolati["rejim"]) => () => {
    setRejim(rejim);
    if (tanlanmagan) kesimga();
    else och({ nom: "samaradorlik" });
  };
  const goshtYoq = tanlanmagan ?? "— kiritilmagan";
  if (qatorlar.length === 0 && javob.nomzodlar.length === 0)
    return (
      <GuruhKarta sarlavha="Ishlab chiqarish">
        <Kv birinchi yoq nom={`${javob.davrMatn}da`} qiymat="tasdiqlangan so'yish yo'q" />
      </GuruhKarta>
    );
  return (
    <GuruhKarta sarlavha="Ishlab chiqarish">
      <Kv
        birinchi
        nom="Sarflangan yem"
        yoq={jami.yemMing == null}
        qiymat={
          jami.yemMing == null
            ? (tanlanmagan ?? yemYoqSababi(javob.yemKiritilmaganPartiyalar))
            : massaMatn(jami.yemMing)
        }
        onPress={kesimga}
      />
      <Kv
        nom={k.olinganNom}
        yoq={k.olinganYoq}
        qiymat={k.olinganYoq ? goshtYoq : k.olingan}
        onPress={tafsilotga("OLINGAN")}
      />
      {k.tafsilot != null && <Text style={[u.izoh, uslub.tafsilot]}>{k.tafsilot}</Text>}
      <Kv
        nom="Sotilgan go'sht"
        yoq={k.sotilganYoq}
        qiymat={k.sotilganYoq ? goshtYoq : k.sotilgan}
        onPress={tafsilotga("SOTILGAN")}
      />
      <Kv nom="Partiyalar" qiymat={`${sonMatn(qatorlar.length)} ta · ${sanaMatn(gacha)} gacha`} />
    </GuruhKarta>
  );
}

function Pul({ xarajat }: Pick<SamaradorlikJavobi, "xarajat">) {
  const { och } = useNavAmallar();
  const blok = xarajatBlokHolati(xarajat, useQator("pul.korish:xarajat"));
  if (blok === "YOQ") return null;
  const statga = () => och({ nom: "xarajatStat" });
  if (!xarajat)
    return (
      <GuruhKarta sarlavha="Pul">
        <Kv birinchi yoq nom="Jami xarajat" qiymat="—" onPress={statga} />
      </GuruhKarta>
    );
  const { jamiTiyin, oylikTiyin, toliqmi } = xarajat;
  return (
    <GuruhKarta sarlavha="Pul">
      <Kv
        birinchi
        nom="Jami xarajat"
        qiymat={`${pulMatn(jamiTiyin)}${toliqmi ? "" : " · to'liq emas"}`}
        manfiy={jamiTiyin < 0}
        onPress={statga}
      />
      <Kv
        nom="Oylik"
        yoq={oylikTiyin == null}
        qiymat={oylikTiyin == null ? "yozilmagan" : pulMatn(oylikTiyin)}
        manfiy={(oylikTiyin ?? 0) < 0}
        onPress={() => och({ nom: "oylikTafsilot" })}
      />
    </GuruhKarta>
  );
}

function HisoblashUsuli() {
  const { r, u } = useTema();
  const [ochiq, setOchiq] = useState(false);
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={ochiq}
        onPress={() => setOchiq(!ochiq)}
        style={({ pressed }) => [uslub.usul, pressed && u.bosilgan]}
      >
        <Text style={[u.matnQalin, uslub.usulNomi]}>Hisoblash usuli</Text>
        <Glif nom={ochiq ? "chevron-up" : "chevron-down"} olcham={22} rang={r.matn2} />
      </Pressable>
      {ochiq && (
        <Izoh
          ikonka="information-outline"
          matn="Yem — haqiqiy sarf (kunlik qayd), xarid emas. Olingan va sotilgan go'sht — AYNI partiyalar, butun boqish davri. FCR alohida ko'rsatkich, o'zgarmaydi."
        />
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  boshi: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  tugma: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    borderRadius: ENG_KICHIK_BOSISH / 2,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  tafsilot: { paddingHorizontal: oraliq.lg, paddingBottom: oraliq.sm },
  usul: { minHeight: ENG_KICHIK_BOSISH, flexDirection: "row", alignItems: "center" },
  usulNomi: { flex: 1 },
});
