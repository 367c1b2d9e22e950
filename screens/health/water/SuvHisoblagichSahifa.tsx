/*
 * Calculates how much of a preparation goes into a tank and into a day's water, using the flock's
 * figures from the water window of the chosen day. The typed texts are kept as the page's state;
 * the dose, the two amounts and the formula are derived from them on each render and stored
 * nowhere. Three cards show the flock, its water and the calculation, built from the small
 * components below. When starting courses is allowed, a button passes the dose on to the page that
 * begins one.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { useTanlanganKun } from "@/data/period/davr";
import { useBugunKun } from "@/data/today/useBugun";
import { useSuvOyna } from "@/data/water/useSuvOyna";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { yoshMatni } from "@/domain/core/sarf";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import {
  bugunQatori,
  dozaYorligi,
  dozaYozildi,
  formulaMatni,
  HISOB_BOSHLANGICH_KIRISH,
  HISOB_SEGMENTLARI,
  hisoblagichDozasi,
  hisobNatijasi,
  kuchKerakmi,
  massaMatni,
  meyorQatori,
} from "./hisoblagich";
import { maketBoshliq, miqdorKorinishi } from "./matnlar";
import { SuvCta, SuvEkran } from "./SuvEkran";
import { Kiritish, Qator } from "./SuvMaydoni";
import { SuvYuklanishSahifa } from "./SuvYuklanishSahifa";

/**
 * Shared by the loading page and the finished one, so the title stays the same when the data
 * arrives.
 */
const SARLAVHA = "Hisoblagich";

/** Works out a dose from the flock's own figures, and can begin a course with it. */
export function SuvHisoblagichSahifa({ manba }: { manba: BirlikManbasi }) {
  // Today's day goes into the choice of day, so the page can also show an earlier one; the label
  // of the given water changes with bugunmi for that reason.
  const kun = useTanlanganKun(useBugunKun());
  const oyna = useSuvOyna(manba, kun, { zaxira: false });
  const { och } = useNavAmallar();
  // Holds the inputs as typed, with a dose text for each basis. Changing the basis leaves those
  // texts alone, so going back to an earlier basis brings back what was entered there.
  const [k, setK] = useJoyHolati("k", HISOB_BOSHLANGICH_KIRISH);
  // The hooks of this component have to stay above this return: they must run in the same order on
  // every render, with data or without. What follows is plain calculation and may depend on the
  // data.
  if (!oyna.data) return <SuvYuklanishSahifa sarlavha={SARLAVHA} {...yuklashHolati(oyna)} />;

  // The window's own kun is renamed to suv because kun already means the chosen day here.
  const { sarlavha: s, kontekst, meyor, kun: suv, bugunmi, amallar } = oyna.data;
  // Null when the inputs give no dose. The button is then closed, and its handler tests the dose
  // again, which also gives the template a dose that can't be null. Changing the basis, the dose
  // text or the strength yields a new dose at once.
  const doza = hisoblagichDozasi(k.asos, k.doza[k.asos], k.kuch);
  // Both amounts are shown in grams. The tank's size is passed here and to the formula separately
  // from the dose, so it changes the results but not the dose handed to the new course.
  const { bakka, kuniga } = hisobNatijasi(doza, k.bak, kontekst);
  // An empty string means there is nothing to explain, and the line is left out altogether.
  const formula = formulaMatni(doza, k.bak, kontekst);
  return (
    <SuvEkran
      sarlavha={SARLAVHA}
      ostki={[s.kod, s.xona, yoshMatni(s.yosh, s.yoshBirlik)].filter(Boolean).join(" · ")}
      cta={
        amallar.kurs && (
          <SuvCta
            matn="Kursga qo'shish"
            ochiq={doza != null}
            onPress={() =>
              doza && och({ nom: "suvKursQoshish", manba, shablon: { nom: "", doza, muddatKun: null } })
            }
          />
        )
      }
    >
      <Karta>
        <Korsatkich nom="Tirik bosh" qiymat={sonMatn(kontekst.bosh)} />
        <Korsatkich
          nom="O'rtacha vazn"
          qiymat={kiritilganmi(kontekst.ortachaVaznKg) ? `${sonMatn(kontekst.ortachaVaznKg, 2)} kg` : "—"}
        />
        <Korsatkich nom="Tirik massa" qiymat={massaMatni(kontekst)} />
      </Karta>
      <Karta sarlavha="Suv">
        <Korsatkich nom="Bugungi me'yor" qiymat={meyorQatori(meyor, kontekst.bosh)} />
        <Korsatkich
          nom="Kecha ichildi"
          qiymat={kiritilganmi(kontekst.kechaSuvL) ? `${yaxlitMiqdorMatn(kontekst.kechaSuvL)} l` : "—"}
        />
        <Korsatkich
          nom={bugunmi ? "Bugun berildi" : "Shu kuni berildi"}
          qiymat={bugunQatori(suv.litr, meyor?.litr)}
        />
      </Karta>
      <Karta sarlavha="Dori hisobi">
        <SegmentTanlov
          variantlar={HISOB_SEGMENTLARI}
          tanlangan={k.asos}
          onTanla={(asos) => setK((eski) => ({ ...eski, asos }))}
        />
        <Maydon
          nom={dozaYorligi(k.asos)}
          qiymat={k.doza[k.asos]}
          onChange={(matn) => setK((eski) => dozaYozildi(eski, matn))}
        />
        {kuchKerakmi(k.asos) && (
          <Maydon
            nom="Preparat kuchi"
            birlik="%"
            qiymat={k.kuch}
            onChange={(kuch) => setK((eski) => ({ ...eski, kuch }))}
          />
        )}
        <Maydon nom="Bak" birlik="l" qiymat={k.bak} onChange={(bak) => setK((eski) => ({ ...eski, bak }))} />
        <View style={uslub.natijalar}>
          <Natija nom="Bakka" miqdor={miqdorKorinishi(bakka, "g")} />
          <Natija nom="Kuniga" miqdor={miqdorKorinishi(kuniga, "g")} axborot />
        </View>
        {formula !== "" && <Formula matn={maketBoshliq(formula)} />}
      </Karta>
    </SuvEkran>
  );
}

/**
 * The frame around a group of rows; without a title no header is drawn, so the first row moves up
 * to the top.
 */
function Karta({ sarlavha, children }: { sarlavha?: string; children: ReactNode }) {
  const { r } = useTema();
  return (
    <View style={[uslub.karta, { backgroundColor: r.karta, borderColor: r.chiziq }]}>
      {sarlavha && (
        <Text accessibilityRole="header" style={[suvMatn("manrope", 14), { color: r.matn }]}>
          {sarlavha}
        </Text>
      )}
      {children}
    </View>
  );
}

/**
 * The row is a single accessible element, so a screen reader reads the name and its value
 * together. The value passes through maketBoshliq here, and callers can hand over plain text.
 */
function Korsatkich({ nom, qiymat }: { nom: string; qiymat: string }) {
  const { r } = useTema();
  return (
    <View accessible style={uslub.korsatkich}>
      <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>{nom}</Text>
      <Text {...BITTA_QATOR} style={[suvQator("inter", 15), uslub.qiymat, { color: r.matn }]}>
        {maketBoshliq(qiymat)}
      </Text>
    </View>
  );
}

interface MaydonProps {
  nom: string;
  birlik?: string;
  qiymat: string;
  onChange: (matn: string) => void;
}

/**
 * The unit is taken out before the rest is spread, so Kiritish doesn't receive it. Its column is
 * 16 wide even when there is no unit, as with the dose, which keeps the input boxes of the card
 * the same width.
 */
function Maydon({ birlik, ...maydon }: MaydonProps) {
  const { r } = useTema();
  return (
    <Qator nom={maydon.nom}>
      <Kiritish {...maydon} son />
      <Text style={[suvQator("inter", 15), uslub.birlik, { color: r.matn2 }]}>{birlik}</Text>
    </Qator>
  );
}

/**
 * The label joins name and amount so that they are read as one. A long amount may shrink no
 * further than 0.6 of its size, from 25 down to 15.
 */
function Natija({ nom, miqdor, axborot = false }: { nom: string; miqdor: string; axborot?: boolean }) {
  const { r } = useTema();
  // The background and the name's colour are picked as a pair; the amount keeps the normal text
  // colour in both variants.
  const [fon, rang] = axborot ? [r.axborotYumshoq, r.axborot] : [r.urguYumshoq, r.urguMatn];
  return (
    <View accessible accessibilityLabel={`${nom} ${miqdor}`} style={[uslub.natija, { backgroundColor: fon }]}>
      <Text style={[suvQator("inter", 13), { color: rang }]}>{nom}</Text>
      <Text
        {...BITTA_QATOR}
        minimumFontScale={0.6}
        style={[suvMatn("manrope", 25), uslub.son, { color: r.matn }]}
      >
        {miqdor}
      </Text>
    </View>
  );
}

/**
 * Digits of equal width keep the line from shifting as the numbers change during typing.
 */
function Formula({ matn }: { matn: string }) {
  const { r } = useTema();
  return <Text style={[suvQator("inter", 13), uslub.raqam, { color: r.matn2 }]}>{matn}</Text>;
}

/**
 * The two result boxes share the row equally through flex 1, and minWidth 0 lets a box become
 * narrower than its text instead of pushing the other aside.
 */
const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm, padding: oraliq.md, borderWidth: 1, borderRadius: 14 },
  korsatkich: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: oraliq.md },
  qiymat: { flexShrink: 1, fontWeight: "600", fontVariant: ["tabular-nums"] },
  birlik: { width: 16 },
  natijalar: { flexDirection: "row", gap: oraliq.sm },
  natija: { flex: 1, minWidth: 0, padding: oraliq.md, borderRadius: radius.md },
  son: { letterSpacing: -0.25 },
  raqam: { fontVariant: ["tabular-nums"] },
});
