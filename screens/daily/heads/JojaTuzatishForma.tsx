import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ASOS_OZGARGAN, asosTekshiruvi } from "@/data/cache/asos";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { type JojaXaridiKorinishi, narxQoshishRejimi, tuzatishIzMatni } from "@/domain/trade/jojaTuzatishi";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KartaQator } from "@/ui/kit/KartaQator";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { JojaTuzatishMaydonlari, SaqlanganMaydonlar } from "./JojaTuzatishMaydonlari";
import { jojaTuzatishHukmi, type TuzatishMaydonlari, tuzatishBoshi } from "./jojaTuzatishHukmi";
import { type TuzatishSavoli, tuzatishSavoli } from "./jojaTuzatishSavoli";
import { XaridSummalari } from "./XaridSummalari";

const TAHRIRSIZ: Partial<TuzatishMaydonlari> = {};

interface Props {
  k: JojaXaridiKorinishi;
  /** `k` is a stored copy: it may be read, and nothing is corrected from it. */
  nusxa: boolean;
  batchId: string;
  saqlandi: boolean;
  onSaqlandi: YuklashNatijasi<JojaXaridiKorinishi>["ornat"];
  /** Somebody else was faster. */
  ziddiyat: string | null;
  onZiddiyat: (matn: string) => void;
}

export function JojaTuzatishForma({ k, nusxa, batchId, saqlandi, onSaqlandi, ziddiyat, onZiddiyat }: Props) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const { band, xato, setXato, yoz } = useYozuvYuborish("qoyadi", { forma: true, yopadi: false });
  // Only what was typed: the rest follows the purchase, which somebody else may change meanwhile
  const [tahrir, setTahrir] = useJoyHolati("tahrir", TAHRIRSIZ);
  const m = { ...tuzatishBoshi(k), ...tahrir };
  // What is changed after a save is another correction
  const yozildi = saqlandi && tahrir === TAHRIRSIZ;
  const [savol, setSavol] = useState<TuzatishSavoli | null>(null);
  const hukm = jojaTuzatishHukmi(k, m);
  const narxQoshiladi = narxQoshishRejimi(k);

  const yubor = async () => {
    const tana = hukm.tana(savol != null && savol.kamayadiTiyin != null);
    if (tana == null) return;
    const yol = `/broyler/${batchId}/joja-tuzatish`;
    let soraladi = false;
    await yoz({ yol, tana }, (kalit) => api<{ korinish: JojaXaridiKorinishi }>("POST", yol, tana, kalit), {
      asos: asosTekshiruvi<JojaXaridiKorinishi>(
        api,
        `/broyler/${batchId}/joja-xaridi`,
        // `onZiddiyat` loads it again
        { holat: "tayyor", data: k, ornat: () => {} },
        ({ keldi, kelishdaNobud, xarid, tashish }) => ({ keldi, kelishdaNobud, xarid, tashish }),
        // Nothing is left to correct
        (y) => jojaTuzatishHukmi(y, { ...tuzatishBoshi(y), ...tahrir }).tana(false) == null,
      ),
      rad: (x) => {
        if (x.status !== 409) return false;
        if (x.kod === ASOS_OZGARGAN) {
          onZiddiyat(x.message);
          return true;
        }
        if (x.kod === "TOLOV_KAMAYSINMI") {
          const farq = x.tafsilot?.farqTiyin;
          setSavol({ kamayadiTiyin: typeof farq === "number" ? farq : 0 });
          soraladi = true;
          return true;
        }
        if (narxQoshiladi) onZiddiyat(x.message);
        return narxQoshiladi;
      },
      keyin: ({ korinish }) => {
        setTahrir(TAHRIRSIZ);
        onSaqlandi(korinish);
        yangila();
      },
      kapsula: () =>
        saqlashKapsulasi({
          bolim: "Jo'ja xaridi",
          qisqa: "jojaNarxTiyin" in tana && narxQoshiladi ? "narx qo'shildi" : "tuzatildi",
        }),
    });
    if (!soraladi) setSavol(null);
  };

  const tugmaMatni = () => {
    if (!k.tuzatishMumkin) return "Tuzatib bo'lmaydi";
    return narxQoshiladi ? "Jo'ja narxini qo'shish" : "Tuzatishni saqlash";
  };
  const tahrirlanadi = k.tuzatishMumkin && !nusxa;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Jo'ja xaridini tuzatish"
      cta={
        <View style={uslub.pastki}>
          {ziddiyat != null && !yozildi && <XabarQatori turi="ogoh" matn={ziddiyat} />}
          {xato != null && savol == null && <XabarQatori turi="xato" matn={xato} />}
          {hukm.taminotchiYoq && !yozildi && <XabarQatori turi="ogoh" matn="Ta'minotchini tanlang" />}
          {yozildi ? (
            <AsosiyTugma matn="Orqaga" onPress={orqaga} />
          ) : (
            <AsosiyTugma
              matn={tugmaMatni()}
              ikonka="check"
              navbatsiz="tuzatish"
              yuklanmoqda={band}
              ochiq={tahrirlanadi && hukm.tana(false) != null && !hukm.taminotchiYoq}
              onPress={() => {
                setXato(null);
                setSavol({ kamayadiTiyin: null });
              }}
            />
          )}
        </View>
      }
    >
      <OqishMaydon
        sarlavha="Partiya"
        belgi="revavez.hen.hero"
        qiymat={[k.kod, k.xarid?.raqam, k.xarid?.taminotchi?.nom].filter(Boolean).join(" · ")}
      />
      {!k.tuzatishMumkin && (
        <XabarQatori turi="ogoh" matn={k.sabab ?? "Bu partiyaning jo'ja xaridini tuzatib bo'lmaydi"} />
      )}
      {k.xarid && (
        <XaridSummalari
          qatorlar={[
            { sarlavha: "Jami", qiymat: pulMatn(k.xarid.jamiTiyin) },
            { sarlavha: "To'langan", qiymat: pulMatn(k.xarid.tolanganTiyin) },
            { sarlavha: "Qarz", qiymat: pulMatn(k.xarid.qarzTiyin) },
          ]}
        />
      )}
      {tahrirlanadi ? (
        <JojaTuzatishMaydonlari
          k={k}
          m={m}
          hukm={hukm}
          qoy={(yangi) => setTahrir((hozir) => ({ ...hozir, ...yangi }))}
        />
      ) : (
        <SaqlanganMaydonlar k={k} />
      )}
      <Tarix k={k} />
      <TasdiqOynasi
        korinadi={savol != null}
        {...tuzatishSavoli(savol ?? { kamayadiTiyin: null }, hukm.tasir, m.sabab)}
        xato={xato}
        onTasdiq={yubor}
        onBekor={() => setSavol(null)}
      />
    </Sahifa>
  );
}

function Tarix({ k }: { k: JojaXaridiKorinishi }) {
  const { u } = useTema();
  if (k.tuzatishlar.length === 0) return null;
  return (
    <>
      <Text accessibilityRole="header" style={u.matnQalin}>
        Tuzatishlar tarixi
      </Text>
      {k.tuzatishlar.map((iz) => {
        const { yorliq, qiymat } = tuzatishIzMatni(iz);
        return (
          <KartaQator
            key={iz.id}
            belgi="expense.receipt.reference"
            sarlavha={`${sanaMatn(iz.sana.slice(0, 10))} · ${yorliq}`}
            qiymat={qiymat}
            izoh={iz.sabab}
          />
        );
      })}
    </>
  );
}

const uslub = StyleSheet.create({ pastki: { gap: oraliq.sm } });
