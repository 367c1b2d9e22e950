import { useEffect, useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { type BirlikManbasi, OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { jamiSarlavhasi } from "@/data/period/davr";
import { useQator } from "@/data/session/ruxsatlar";
import type { SuvKursi, SuvOynaJavobi } from "@/data/water/javoblar";
import {
  ekrandagiKurslar,
  suvSiljish,
  suvYozuvKurslari,
  vaksinaSaqlashniTosadimi,
} from "@/data/water/kurslar";
import { sanaMatn } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import type { SanaKalit } from "@/domain/core/turlar";
import { vaqt } from "@/platform/vaqt";
import { kunlikFormaFiltri } from "@/queue/kunlik";
import { KunlikNavbatBlok, KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useJoySaqlangani, useNavAmallar } from "@/ui/nav/nav";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BakKarta } from "./BakKarta";
import { BugunKarta } from "./BugunKarta";
import { bakLitri } from "./bakLitri";
import { SUV_SARLAVHA } from "./joylashuv";
import { KurslarRoyxati, yigilganmi } from "./KurslarRoyxati";
import { KURS_FORMASI, KURS_VARAGI, KursQoshishVaragi } from "./KursQoshishVaragi";
import type { KursShabloni } from "./kursFormasi";
import { kurslarBolimi } from "./matnlar";
import { SuvCta, SuvEkran } from "./SuvEkran";
import { SuvTugmalar } from "./SuvTugmalar";
import { suvSoatiniYangila, useSuvSoati } from "./soat";
import { useKursAmallari } from "./useKursAmallari";
import { useSuvYozuvi } from "./useSuvYozuvi";
import { kursQaytishMatni } from "./vaqtMatnlari";

interface Props {
  manba: BirlikManbasi;
  sana: SanaKalit | null;
  bugun: SanaKalit;
  oyna: SuvOynaJavobi;
  olingan: number | null;
  qayta: () => void;
  shablon: KursShabloni | null;
  yopildi: boolean;
}

export function SuvTanasi(p: Props) {
  const { manba, sana, bugun, oyna, olingan, qayta, shablon } = p;
  const { och, almashtir } = useNavAmallar();
  const poda = manba.tur === "poda";
  const yozadi = useQator(poda ? "tuxum.yigim:yem-suv" : "broyler.qayd:suv") && oyna.amallar.suv;
  const kun = sana ?? bugun;
  const siljish = suvSiljish(oyna.serverVaqt, olingan, vaqt.hozir());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer sets the clock anew
  useEffect(suvSoatiniYangila, [oyna.serverVaqt]);
  const [ochiq, setOchiq] = useState<string | null>(null);
  const { ekranda, bakda } = useKurslar(oyna, { kun, bugun, ochiqKurs: ochiq }, siljish);
  const qaytish = useSuvSoati(siljish, (hozir) => kursQaytishMatni(oyna, hozir));
  const tosiq = vaksinaSaqlashniTosadimi(oyna.vaksina, oyna.bugunmi);
  const suv = useSuvYozuvi({
    manba,
    oyna,
    kun,
    bugun,
    siljish,
    keyin: qayta,
  });
  const bak = bakLitri(suv.matn);
  const kurs = useKursAmallari(manba);
  const dorilar = useDorilar();
  // The server's time at which the add-course sheet was opened; null while it is closed
  const [varaq, setVaraq] = useJoyHolati(KURS_VARAGI, () =>
    shablon && !p.yopildi ? vaqt.hozir() + siljish : null,
  );
  const saqlangan = useJoySaqlangani();
  const varaqniYop = () => {
    saqlangan?.delete(KURS_FORMASI);
    setVaraq(null);
    // Opened by itself a second time, a course that has begun would be started again
    if (shablon) almashtir({ nom: "suvKursQoshish", manba, shablon, yopildi: true });
  };
  const [korinishH, setKorinishH] = useState<number | null>(null);
  const scroll = useRef<ScrollView>(null);

  const filtr = kunlikFormaFiltri(manba, kun, [poda ? "/podalar/:id/suv" : "/broyler/:id/suv"]);
  const { kod, xona, yosh, yoshBirlik } = oyna.sarlavha;
  const yoshi = yoshMatni(yosh, yoshBirlik === "hafta" ? "hafta" : "kun");
  const ctaMatni = !yozadi
    ? "Suv yozish ruxsati yo'q"
    : tosiq
      ? "Vaksina jarayoni ochiq"
      : (bak.talab ?? "Saqlash");

  return (
    <SuvEkran
      sarlavha="Suv"
      ostki={[kod, xona, yoshi, sana && sanaMatn(sana)].filter(Boolean).join(" · ")}
      scrollRef={scroll}
      onKorinishH={setKorinishH}
      pastki={
        <View style={uslub.ogoh}>
          {suv.xato ? <XabarQatori turi="xato" matn={suv.xato} /> : <KunlikNavbatOgoh filtr={filtr} />}
        </View>
      }
      cta={
        ochiq == null && (
          <SuvCta
            matn={ctaMatni}
            ochiq={yozadi && !tosiq && bak.litr != null}
            yuklanmoqda={suv.band}
            onPress={() => bak.litr != null && suv.saqla(bak.litr)}
          />
        )
      }
    >
      <KunlikNavbatBlok filtr={filtr} qayta={qayta} />
      <BugunKarta
        litr={oyna.kun.litr}
        marta={oyna.kun.marta}
        meyorLitr={oyna.meyor?.litr ?? null}
        kurslar={ekranda}
        yorliq={oyna.bugunmi ? "Bugun" : jamiSarlavhasi(sana)}
        onTarix={() => och({ nom: "suvTarixi", manba })}
      />
      <BakKarta
        qiymat={suv.matn}
        setQiymat={suv.setMatn}
        bakLitr={bak.litr}
        kurslar={tosiq ? [] : bakda}
        kontekst={oyna.kontekst}
        xato={bak.xato}
        tozaSuv={ekranda.length > 0}
        qaytish={qaytish}
      />
      <Bolim {...kurslarBolimi(oyna, ekranda.length)} kurssiz={ekranda.length === 0} />
      <KurslarRoyxati
        kurslar={ekranda}
        siljish={siljish}
        bugun={bugun}
        ochiq={ochiq}
        onOch={setOchiq}
        onToxtat={(k) => kurs.toxtat(k, qayta, () => setOchiq(null))}
        toxtatishMumkin={oyna.amallar.kurs}
        band={kurs.toxtatish.band}
        otganKun={!oyna.bugunmi}
        onOchiqTepa={(y) => scroll.current?.scrollTo({ y: Math.max(0, y - SUV_SARLAVHA.scrollTepa) })}
      />
      {kurs.toxtatish.xato && <XabarQatori turi="xato" matn={kurs.toxtatish.xato} />}
      {ochiq == null ? (
        <SuvTugmalar
          amallar={oyna.amallar}
          tugaganSoni={oyna.tugaganSoni}
          foldOstida={yigilganmi(ekranda, ochiq)}
          korinishH={korinishH}
          onQoshish={() => {
            kurs.boshlash.boshqaYozuv();
            setVaraq(vaqt.hozir() + siljish);
          }}
          onVaksina={() => och({ nom: "vaksina", manba: manba.tur, id: manba.id })}
          onHisoblagich={() => och({ nom: "suvHisoblagich", manba })}
          onTugagan={() => och({ nom: "suvTugaganKurslar", manba })}
        />
      ) : (
        // room for the open card to scroll to the top
        <View style={{ height: korinishH ?? 0 }} />
      )}
      <KursQoshishVaragi
        korinadi={varaq != null}
        onYop={() => {
          // Once it is through, the course closes the sheet, and with it a second one that was begun meanwhile
          if (kurs.boshlash.band) return;
          varaqniYop();
          // a start whose answer was lost may stand
          if (kurs.boshlash.noaniq) qayta();
        }}
        bugun={bugun}
        hozir={varaq ?? 0}
        poda={poda}
        bandRanglar={oyna.faolKurslar.map((k) => k.rang)}
        dorilar={dorilar}
        shablon={shablon}
        onBoshla={(tana) => kurs.boshla(tana, qayta, varaqniYop)}
        band={kurs.boshlash.band}
        xato={kurs.boshlash.xato}
      />
    </SuvEkran>
  );
}

interface Kun {
  kun: SanaKalit;
  bugun: SanaKalit;
  ochiqKurs: string | null;
}

/** The courses shown, and those whose medicine goes into the tank; drawn anew only when one comes or goes. */
function useKurslar(oyna: SuvOynaJavobi, kun: Kun, siljish: number) {
  const idlar = useSuvSoati(siljish, (hozir) => {
    const ekranda = ekrandagiKurslar(oyna.faolKurslar, { ...kun, hozir });
    const { bak } = suvYozuvKurslari(ekranda, oyna, hozir);
    return JSON.stringify([ekranda, bak].map((kurslar) => kurslar.map((k) => k.id)));
  });
  const [ekranda, bakda] = (JSON.parse(idlar) as [string[], string[]]).map((royxat) =>
    oyna.faolKurslar.filter((k) => royxat.includes(k.id)),
  ) as [SuvKursi[], SuvKursi[]];
  return { ekranda, bakda };
}

const DORISIZ: VetMalumotnomasi["dorilar"] = [];

/** The medicines in stock, for those who may see them. */
function useDorilar(): VetMalumotnomasi["dorilar"] | null {
  const koradi = useQator("salomatlik.korish:malumotnoma");
  const { data, holat } = useYuklash<VetMalumotnomasi>(koradi ? OFLAYN_YOL.vetMalumotnoma : null);
  return data?.dorilar ?? (koradi && holat !== "xato" ? null : DORISIZ);
}

/** The heading above the courses, or what stands there without any. */
function Bolim({ sarlavha, bosh, kurssiz }: ReturnType<typeof kurslarBolimi> & { kurssiz: boolean }) {
  const { r, u } = useTema();
  return (
    <>
      {sarlavha && (
        <View style={uslub.bolim}>
          <Text accessibilityRole="header" style={[suvMatn("manrope", 16), { color: r.matn }]}>
            {sarlavha.matn}
          </Text>
          <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>{sarlavha.soni}</Text>
        </View>
      )}
      {kurssiz && (
        <View style={u.karta}>
          <Text style={[suvQator("inter", 15), { color: r.matn2 }]}>{bosh}</Text>
        </View>
      )}
    </>
  );
}

const uslub = StyleSheet.create({
  ogoh: { paddingHorizontal: SUV_SARLAVHA.scrollYon },
  bolim: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between" },
});
