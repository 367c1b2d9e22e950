import { RefreshControl, StyleSheet, View } from "react-native";
import { useDavr } from "@/data/period/davr";
import type { MijozHujjati, SavdoMijozTafsiloti } from "@/data/sales/javoblar";
import { mijozHeroManbai, ongMatni } from "@/data/sales/mijozMatnlari";
import { savdoMijozSorovi } from "@/data/sales/yollar";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import type { SanaKalit } from "@/domain/core/turlar";
import { klaviaturaliRoyxat } from "@/ui/keyboard/KlaviaturaScroll";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Yuklanmoqda } from "@/ui/kit/Yuklanmoqda";
import { useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import type { SahifaProps } from "@/ui/page/turlar";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { useFormaOlcham } from "@/ui/page/zichlik";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { SavdoKunlar } from "../SavdoKunlar";
import { BatafsilQatori } from "./BatafsilQatori";
import { MijozHujjatKartasi } from "./MijozHujjatKartasi";
import { MijozKartasi } from "./MijozKartasi";
import { OgohQutisi } from "./OgohQutisi";
import { davrMatni, OlganiKarta } from "./OlganiKarta";

const BOSHI: Partial<SahifaProps> = { ichki: true, kattaSarlavha: true, orqaMatn: "Savdo" };
const SAHIFA_HAJMI = 100;

const sahifali = (yol: string) => `${yol}${yol.includes("?") ? "&" : "?"}limit=${SAHIFA_HAJMI}`;
const hujjatlari = (javob: SavdoMijozTafsiloti) => javob.hujjatlar;

interface Props {
  id: string;
  /** The batch that the sales are limited to; a unit of another kind limits nothing. */
  partiya: string | null;
}

/** What one customer bought, paid and owes. */
export function SavdoMijozEkran(props: Props) {
  const ruxsat = useQatorliRuxsat();
  if (ruxsat("savdo.yozish:mijozlar")) return <MijozSavdolari {...props} />;
  return (
    <Sahifa {...BOSHI} sarlavha="Mijoz">
      <XatoKarta xabar="Mijozni koʻrishga ruxsat yoʻq" />
    </Sahifa>
  );
}

function MijozSavdolari({ id, partiya }: Props) {
  const { r, u } = useTema();
  const { maydonOraliq } = useFormaOlcham();
  const ruxsat = useQatorliRuxsat();
  const birlik = useIlova().data?.birliklar.find((b) => b.id === partiya);
  const davr = useDavr();
  const kim = { id, partiya: birlik && birlik.turi !== "BROYLER" ? null : partiya };
  const asos = savdoMijozSorovi(davr.tur === "oraliq" ? { ...kim, dan: davr.dan, gacha: davr.gacha } : kim);
  // A day chosen under another period or batch says nothing here
  const [tanlov, setTanlov] = useJoyHolati<{ asos: string; sana: SanaKalit } | null>("kun tanlovi", null);
  const sana = tanlov?.asos === asos ? tanlov.sana : null;
  const [yoyilgan, setYoyilgan] = useJoyHolati<string | null>("yoyilgan", null);

  const butun = useSahifaliRoyxat(sahifali(asos), hujjatlari);
  const kunlik = useSahifaliRoyxat(
    sana == null ? null : sahifali(savdoMijozSorovi({ ...kim, dan: sana, gacha: sana })),
    hujjatlari,
  );
  const a = butun.y.begona ? null : butun.y.data;
  if (!a)
    return (
      <Sahifa {...BOSHI}>
        {butun.y.holat === "xato" ? (
          <XatoKarta xabar={butun.y.xato ?? "Xato"} onQayta={butun.y.qayta} />
        ) : (
          <Yuklanmoqda />
        )}
      </Sahifa>
    );

  const royxat = sana == null ? butun : kunlik;
  const kunKutilmoqda = sana != null && (kunlik.y.data == null || kunlik.y.begona);
  const qatorlar = kunKutilmoqda ? [] : royxat.qatorlar;
  const kalit = sana ?? `umumiy:${asos}`;
  const ochiq = yoyilgan === kalit;
  const yashirin = !ruxsat("pul.korish:summalar") || a.jami.olindiTiyin == null;
  const m = mijozHeroManbai(a, sana);
  const davri = davrMatni(a, sana);
  const yangila = () => {
    butun.y.qayta();
    if (sana != null) kunlik.y.qayta();
  };

  const boshi = (
    <>
      <MijozKartasi a={a} yashirin={yashirin} />
      {a.kunlar && (
        <SavdoKunlar
          // Whether a day is paid is about money too
          kunlar={yashirin ? a.kunlar.map((k) => ({ ...k, belgi: "YOQ" })) : a.kunlar}
          tanlangan={sana}
          onTanla={(yangi) => setTanlov(yangi == null ? null : { asos, sana: yangi })}
          partiyaKod={a.partiya?.kod}
        />
      )}
      <OlganiKarta
        m={m}
        davri={davri}
        kunlikmi={sana != null}
        yashirin={yashirin}
        raqamlar={sana == null ? [] : qatorlar.map((h) => h.raqam)}
      />
      {a.jami.ogoh && !yashirin ? <OgohQutisi matn={a.jami.ogoh} /> : null}
      {kunKutilmoqda ? (
        kunlik.y.holat === "xato" ? (
          <XatoKarta xabar={kunlik.y.xato ?? "Xato"} onQayta={kunlik.y.qayta} />
        ) : (
          <Yuklanmoqda />
        )
      ) : qatorlar.length === 0 ? (
        <Text style={[u.izoh, { textAlign: "center" }]}>
          {sana == null ? "Bu davrda hujjat yo'q." : "Bu kuni hujjat yo'q."}
        </Text>
      ) : (
        <BatafsilQatori
          ochiq={ochiq}
          davri={davri}
          raqamlar={qatorlar.map((h) => h.raqam)}
          soni={m.hujjat}
          onPress={() => setYoyilgan(ochiq ? null : kalit)}
        />
      )}
    </>
  );

  return (
    <Sahifa {...BOSHI} scroll={false} ongMatn={ongMatni(a)}>
      <View style={uslub.ramka}>
        <UzunRoyxat<MijozHujjati, { kalit: string; qatorlar: MijozHujjati[] }>
          style={uslub.royxat}
          renderScrollComponent={klaviaturaliRoyxat}
          // The keyboard's own scrolling must not take a half-typed edit away
          removeClippedSubviews={false}
          refreshControl={
            <RefreshControl
              refreshing={butun.y.holat === "yuklanmoqda"}
              onRefresh={yangila}
              colors={[r.urgu]}
              tintColor={r.urgu}
            />
          }
          boshi={boshi}
          bolimlar={[{ kalit: "hujjatlar", qatorlar: ochiq ? qatorlar : [] }]}
          kalit={(h) => h.id}
          chiz={(h, { birinchi }) => (
            <View style={!birinchi && { paddingTop: maydonOraliq }}>
              <MijozHujjatKartasi h={h} kalkKorsat onYangilandi={yangila} />
            </View>
          )}
          onEndReachedThreshold={0.5}
          onEndReached={() => {
            if (ochiq && royxat.kursor != null && !royxat.band && royxat.xato == null) royxat.yana();
          }}
          oxiri={ochiq && !kunKutilmoqda ? <YanaYuklash {...royxat} /> : undefined}
        />
      </View>
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  // Up to the edges of the page. A browser gives the list's own margins to the pull-to-refresh around it as well
  ramka: { flex: 1, marginHorizontal: -oraliq.lg, marginBottom: -oraliq.lg },
  royxat: { flex: 1 },
});
