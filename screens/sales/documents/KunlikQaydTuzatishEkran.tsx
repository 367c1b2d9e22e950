import { useState } from "react";
import { View } from "react-native";
import { asosTekshiruvi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { QaydTuzatishJavobi, TuzatiladiganQayd } from "@/data/daily/javoblar";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { zaxiraSaqlanganMatni } from "@/domain/core/sarf";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { KartaQator } from "@/ui/kit/KartaQator";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { maydonRuxsatimi, qiymatMatni, tuzatishHukmi, tuzatishTanasi } from "./qaydTuzatish";

const SARLAVHA = "Hujjatni tuzatish";

/** Corrects one value of a saved day; what was entered stays in its history. */
export function KunlikQaydTuzatishEkran({ id }: { id: string }) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { och, orqaga } = useNavAmallar();
  const ruxsat = useQatorliRuxsat();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const yol = `/kunlik-qayd/${encodeURIComponent(id)}`;
  const yuklash = useOziniYuklash<TuzatiladiganQayd>(yol);
  const [ogoh, setOgoh] = useState<string | null>(null);
  const [kalit, setKalit] = useJoyHolati<string | null>("kalit", null);
  const [yozilgan, setYozilgan] = useJoyHolati("yozilgan", "");
  /** What the day held when that was typed: behind the lock the page loads it anew. */
  const [asos, setAsos] = useJoyHolati<TuzatiladiganQayd | null>("asos", null);
  const [sabab, setSabab] = useJoyHolati("sabab", "");

  const x = yuklash.data;
  if (!x) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const ruxsatli = x.maydonlar.filter((v) => maydonRuxsatimi(v, ruxsat));
  const variantlar = ruxsatli.filter((v) => v.qiymat != null);
  const m = variantlar.find((v) => v.kalit === kalit) ?? null;
  const hukm = tuzatishHukmi(m, yozilgan, sabab);
  const saqla = () => {
    if (!m) return;
    const yozuv = { yol: `${yol}/tuzatish`, tana: tuzatishTanasi(m, yozilgan, sabab) };
    const qiymati = (y: TuzatiladiganQayd) => y.maydonlar.find((v) => v.kalit === m.kalit)?.qiymat;
    const kunAsosi = {
      ...yuklash,
      data: asos,
      ornat(yangi?: TuzatiladiganQayd | null) {
        setAsos(yangi ?? null);
        yuklash.ornat(yangi);
      },
    };
    return yoz(yozuv, (idem) => api<QaydTuzatishJavobi>("POST", yozuv.yol, yozuv.tana, idem), {
      // The day's sum is set, and somebody may have fed once more
      asos: asosTekshiruvi(
        api,
        yol,
        kunAsosi,
        qiymati,
        (y) => Number(qiymati(y)) === Number(yozuv.tana.yangi),
      ),
      keyin: (javob) => {
        yangila();
        if (!javob.ogohlantirish) return orqaga();
        setOgoh(zaxiraSaqlanganMatni(javob.ogohlantirish));
        setKalit(null);
        setYozilgan("");
        setAsos(null);
        setSabab("");
        yuklash.qayta();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Yozuv", qisqa: "tuzatildi" }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <View style={{ gap: oraliq.sm }}>
          {xato != null && <XabarQatori turi="xato" matn={xato} />}
          {ogoh != null ? (
            <>
              <XabarQatori turi="xato" matn={ogoh} />
              <AsosiyTugma matn="Tuzatish saqlandi — orqaga" onPress={orqaga} />
            </>
          ) : (
            <AsosiyTugma
              matn="Tuzatishni tasdiqlash"
              ikonka="check"
              navbatsiz="tuzatish"
              // A stored copy may hold a value that was corrected since
              ochiq={hukm.farq != null && !yuklash.keshdan}
              yuklanmoqda={band}
              onPress={saqla}
            />
          )}
        </View>
      }
    >
      <OqishMaydon
        sarlavha="Asl hujjat"
        qiymat={[x.raqam, "Kunlik qayd", x.partiya].filter(Boolean).join(" · ")}
      />
      <TanlovMaydon
        sarlavha="Tuzatiladigan qiymat"
        majburiy
        belgi="action.edit"
        placeholder={variantlar.length > 0 ? "Tanlang" : "Kiritilgan qiymat yo'q"}
        variantlar={variantlar.map((v) => ({
          id: v.kalit,
          matn: v.nom,
          izoh: `${qiymatMatni(v.qiymat)} ${v.birlik}`,
        }))}
        tanlangan={m?.kalit ?? null}
        onTanla={(yangi) => {
          // The page stays open after a warning: a change begins another correction
          setOgoh(null);
          setKalit(yangi);
        }}
      />
      {m && (
        <>
          <OqishMaydon sarlavha="Oldingi qiymat" qiymat={`${m.nom} ${qiymatMatni(m.qiymat)} ${m.birlik}`} />
          <SonMaydon
            sarlavha="To'g'ri qiymat"
            majburiy
            kasr={m.kasr}
            birlik={m.birlik}
            qiymat={yozilgan}
            onChange={(yangi) => {
              setYozilgan(yangi);
              setAsos(x);
            }}
          />
          {hukm.farq != null && <HisobKarta sarlavha="Farq" belgi="±" qiymat={hukm.farq} />}
        </>
      )}
      <MatnMaydon
        sarlavha="Tuzatish sababi"
        majburiy
        placeholder="Miqdor xato kiritilgan"
        qiymat={sabab}
        onChange={(yangi) => {
          setOgoh(null);
          setSabab(yangi);
        }}
      />
      <OqishMaydon
        sarlavha="Tasdiqlovchi"
        qiymat={
          m != null || ruxsatli.length > 0
            ? "Sizda tuzatish vakolati bor"
            : "Vakolat yo'q — tuzatish faqat ruxsatli xodimda"
        }
      />
      {hukm.xato != null && sabab.trim() !== "" && <XabarQatori turi="xato" matn={hukm.xato} />}
      <Info matn="Asl qiymat yashirin o'zgarmaydi: tuzatish alohida yozuv. Yem tuzatilsa sarf (FeedUse) va ombor qoldig'i ham birga to'g'rilanadi." />
      {x.tuzatishlar.map((t) => (
        <KartaQator
          key={t.id}
          sarlavha={`${t.raqam} · ${t.maydon}`}
          izoh={`${t.oldingi ?? "—"} → ${t.yangi ?? "—"} · ${t.sabab}`}
        />
      ))}
      {ruxsat("broyler.korish:hujjat-tarixi") && (
        <KartaQator
          sarlavha="Hujjat tarixi"
          izoh="Kim yaratdi · tuzatishlar · asl qiymat"
          onPress={() => och({ nom: "hujjatTarixi", turi: "DAILY_LOG", id })}
        />
      )}
    </Sahifa>
  );
}
