import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import { asosYoli, type BirlikManbasi } from "@/data/cache/oflaynYollar";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { SarfTarixiJavobi } from "@/data/daily/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { sanaMatn } from "@/domain/core/sana";
import { kunlikJamiMatn, yoshMatni } from "@/domain/core/sarf";
import type { NavbatFiltri } from "@/queue/kunlik";
import { KunlikNavbatBlok } from "@/ui/forms/kunlikNavbat";
import { klaviaturaliRoyxat } from "@/ui/keyboard/KlaviaturaScroll";
import { Karta } from "@/ui/kit/Karta";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { TarixKuni } from "@/ui/records/TarixKuni";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { SarfQatoriKorinish } from "./SarfQatoriKorinish";
import { SARF_TURLARI, type SarfTuri } from "./sarfTurlari";

interface Props {
  manba: BirlikManbasi;
  turi: SarfTuri;
  t: YuklashNatijasi<SarfTarixiJavobi>;
  /** The form that the history stands below. */
  boshi: ReactNode;
}

function navbatFiltri(manba: BirlikManbasi, turi: SarfTuri): NavbatFiltri {
  const asos = manba.tur === "partiya" ? "/broyler/:id" : "/podalar/:id";
  return { yolBoshi: `${asosYoli(manba)}/`, marshrutlar: [`${asos}/${turi}`, `${asos}/kunlik-qayd`] };
}

/** So many days are handed to the list at first, and as many more whenever the user comes to their end. */
const BIR_YOLA = 50;

/**
 * All that a unit was given, day by day: for a flock that is years of it. Where the form above is higher than all that
 * the list looks at, as in a window that the keyboard has left small, it finds no row there and draws every one it has.
 */
export function SarfTarixiBlok({ manba, turi, t, boshi }: Props) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const javob = t.data;
  const kunlar = javob?.kunlar ?? [];
  const [kunSoni, setKunSoni] = useState(BIR_YOLA);
  const birlik = javob?.yoshBirlik ?? (manba.tur === "partiya" ? "kun" : "hafta");
  const yangilanmadi = kunlar.length > 0 && t.holat === "xato";
  const ochish = (id: string) =>
    och(
      manba.tur === "partiya"
        ? { nom: "sarfTafsiloti", batchId: manba.id, turi, id }
        : { nom: "podaSarfTafsiloti", flockId: manba.id, turi, id },
    );
  return (
    <UzunRoyxat
      renderScrollComponent={klaviaturaliRoyxat}
      karta
      yon={oraliq.md}
      bolimlar={kunlar.slice(0, kunSoni).map((kun) => ({ kalit: kun.sana, kun, qatorlar: kun.yozuvlar }))}
      // As far ahead as the list draws: a quick thumb would be at the end before the next days, and stay there
      onEndReachedThreshold={3}
      onEndReached={() => {
        if (kunSoni < kunlar.length) setKunSoni(kunSoni + BIR_YOLA);
      }}
      kalit={(q) => q.id}
      chiz={(q, { birinchi }) => (
        <SarfQatoriKorinish
          q={q}
          turi={turi}
          birlik={birlik}
          birinchi={birinchi}
          onPress={() => ochish(q.id)}
        />
      )}
      chizBosh={({ kun }) => (
        <TarixKuni
          sana={sanaMatn(kun.sana)}
          yosh={yoshMatni(kun.yosh ?? kun.partiyaKuni, birlik)}
          jami={kunlikJamiMatn(kun, SARF_TURLARI[turi].birlik, yaxlitMiqdorMatn)}
        />
      )}
      boshi={
        <>
          {boshi}
          <Text accessibilityRole="header" style={[u.matnQalin, uslub.sarlavha]}>
            {SARF_TURLARI[turi].nom} tarixi
          </Text>
          <KunlikNavbatBlok filtr={navbatFiltri(manba, turi)} qayta={t.qayta} />
          {yangilanmadi && <XabarQatori turi="xato" matn={`Tarix yangilanmadi — ${t.xato ?? "xato"}`} />}
        </>
      }
      bosh={
        javob ? (
          <Karta>
            <Text style={u.izoh}>Hali yozuv yo'q</Text>
          </Karta>
        ) : (
          <YuklashTanasi xato={t.holat === "xato" ? (t.xato ?? "Xato") : null} qayta={t.qayta} />
        )
      }
    />
  );
}

const uslub = StyleSheet.create({
  sarlavha: { fontSize: 17, marginTop: oraliq.sm },
});
