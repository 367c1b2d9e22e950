import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { type AnalitikaJavobi, type AnalitikaSorovBolimi, analitikaYoli } from "@/data/analytics/javoblar";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { davrBoshiniEsla, davrKaliti, useAnalitikaDavri } from "@/data/period/davr";
import { useBugunKun, useKunAlmashsa } from "@/data/today/useBugun";
import { grafikQatori } from "@/domain/core/matn";
import { yoshMatni } from "@/domain/core/sarf";
import { Glif } from "@/ui/kit/Glif";
import { OraliqKalendar } from "@/ui/page/OraliqKalendar";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { kutishMatni, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { ENG_KICHIK_BOSISH, maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { BolimKorinishi } from "./BolimKorinishi";
import { davrMatni, davrYoshi } from "./davrTugmasi";
import { YuklabVaraq } from "./document/YuklabVaraq";

const BOLIM_NOMLARI: Record<AnalitikaSorovBolimi, string> = {
  suv: "Suv",
  yem: "Yem",
  nobud: "Chiqim",
  harorat: "Harorat",
  vazn: "Vazn",
  hammasi: "Hammasi",
  soyish: "So'yish",
  pul: "Pul",
};

interface Props {
  manba: BirlikManbasi;
  bolim: AnalitikaSorovBolimi;
}

/** One section of a batch or flock over the period that the whole app shows. */
export function AnalitikaSahifa({ manba, bolim }: Props) {
  const kalit = davrKaliti(manba);
  const { davr, boshi: eslangan, qoy } = useAnalitikaDavri(kalit);
  const bugun = useBugunKun();
  const yuklash = useYuklash<AnalitikaJavobi>(analitikaYoli(manba, bolim, davr));
  const { data: d, begona, holat, qayta } = yuklash;
  useKunAlmashsa(null, bugun, qayta);
  const [varaq, setVaraq] = useState<"davr" | "yuklab" | null>(null);
  const yop = () => setVaraq(null);

  const butunBoshi = d && !begona && d.tanlov.tur === "butun" ? d.dan : null;
  useEffect(() => {
    if (butunBoshi != null) davrBoshiniEsla(kalit, butunBoshi);
  }, [kalit, butunBoshi]);

  const butunMatn = manba.tur === "partiya" ? "Butun partiya" : "Butun davr";
  // A period that couldn't be loaded must not be one that can't be left
  const boshi = eslangan ?? d?.partiya?.boshlanganSana ?? d?.dan ?? (d || holat === "xato" ? bugun : null);
  const { partiya, poda } = d ?? {};
  const hammasi = bolim === "hammasi";
  const davrTugmasi = (
    <DavrTugmasi matn={davrMatni(davr, butunMatn)} ochiq={boshi != null} onPress={() => setVaraq("davr")} />
  );
  const yuklabTugmasi = <YuklabTugmasi ochiq={d != null && !begona} onPress={() => setVaraq("yuklab")} />;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={BOLIM_NOMLARI[bolim]}
      oxiri={hammasi ? yuklabTugmasi : bolim === "pul" ? undefined : davrTugmasi}
    >
      {boshi != null && (
        <OraliqKalendar
          korinadi={varaq === "davr"}
          davr={davr}
          boshi={boshi}
          bugun={bugun}
          butunMatn={butunMatn}
          kod={partiya?.kod ?? poda?.kod ?? null}
          yoshMatn={partiya?.yoshKun == null ? undefined : davrYoshi(partiya.yoshKun, d!.bugun)}
          onTanla={(yangi) => {
            qoy(yangi);
            yop();
          }}
          onYop={yop}
        />
      )}
      {hammasi && d && !begona && (
        <YuklabVaraq
          korinadi={varaq === "yuklab"}
          d={d}
          butunYol={analitikaYoli(manba, "hammasi")}
          boshi={boshi}
          butunMatn={butunMatn}
          onOch={() => setVaraq("yuklab")}
          onYop={yop}
        />
      )}
      <Pastsarlavha matn={d ? kimniki(d) : kutishMatni(yuklash)} />
      {hammasi && davrTugmasi}
      {d ? (
        <View key={`${d.dan} ${d.gacha}`} style={[uslub.korinish, begona && uslub.xira]}>
          <BolimKorinishi manba={manba} bolim={bolim} d={d} qayta={qayta} />
        </View>
      ) : (
        <YuklashTanasi {...yuklashHolati(yuklash)} />
      )}
    </Sahifa>
  );
}

const kimniki = ({ partiya, poda }: AnalitikaJavobi): string =>
  grafikQatori(
    poda
      ? [poda.kod, poda.xona, yoshMatni(poda.yosh, "hafta")]
      : [partiya?.kod, partiya?.xona, yoshMatni(partiya?.yoshKun, "kun")],
  );

interface TugmaProps {
  ochiq: boolean;
  onPress: () => void;
}

function YuklabTugmasi({ ochiq, onPress }: TugmaProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Yuklab olish"
      disabled={!ochiq}
      hitSlop={(ENG_KICHIK_BOSISH - j.yuklashTugma) / 2}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.yuklab,
        { backgroundColor: r.urguYumshoq },
        !ochiq && uslub.yopiq,
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom="tray-arrow-down" olcham={j.yuklash} rang={r.urgu} />
    </Pressable>
  );
}

function DavrTugmasi({ matn, ochiq, onPress }: TugmaProps & { matn: string }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Davr: ${matn}`}
      disabled={!ochiq}
      hitSlop={9}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.davr,
        { backgroundColor: r.karta, borderColor: r.chiziq },
        !ochiq && uslub.yopiq,
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom="calendar-blank-outline" olcham={t.ikonka} rang={r.matn2} />
      <Text numberOfLines={1} style={[maketMatn("davrTugma"), { color: r.matn }]}>
        {matn}
      </Text>
    </Pressable>
  );
}

const { jadval: j, davrTugma: t, sahifa: s } = maketOlcham;

const uslub = StyleSheet.create({
  korinish: { gap: s.gap },
  xira: { opacity: 0.5 },
  yopiq: { opacity: 0.4 },
  yuklab: {
    width: j.yuklashTugma,
    height: j.yuklashTugma,
    borderRadius: j.yuklashRadius,
    alignItems: "center",
    justifyContent: "center",
  },
  davr: {
    alignSelf: "flex-start",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    borderWidth: 1,
    borderRadius: t.radius,
    paddingVertical: t.padV,
    paddingHorizontal: t.padH,
  },
});
