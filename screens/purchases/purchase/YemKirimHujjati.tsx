import { asosTekshiruvi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YemKirimHujjatJavobi } from "@/data/purchases/javoblar";
import {
  type YemKirimMaydoni,
  yemKirimBirligi,
  yemKirimIzKorinishi,
  yemKirimMinMatni,
  yemKirimOchirishTasiri,
  yemKirimOchirishTosigi,
  yemKirimTahrirMaydoni,
  yemKirimTahrirOldiXatosi,
  yemKirimTahrirTasiri,
  yemKirimTahrirTosigi,
  yemKirimTuzatishTanasi,
  yemKirimVakolati,
} from "@/data/purchases/yemKirimAmali";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn, somdanTiyin } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { bekorTolovMatni } from "@/domain/core/yozuvAmali";
import { Tablar } from "@/ui/forms/Tablar";
import { Info } from "@/ui/kit/Info";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import type { YozuvAmalMatnlari } from "@/ui/records/turlar";
import { YozuvAmallari } from "@/ui/records/YozuvAmallari";
import { YozuvBelgiChip } from "@/ui/records/YozuvBelgiChip";
import { type YozuvFakti, YozuvFaktlari } from "@/ui/records/YozuvFaktlari";
import { YozuvTarixi } from "@/ui/records/YozuvTarixi";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { useTema } from "@/ui/theme/tema";

const SARLAVHA = "Yem kirimi";
const TABLAR = [
  { kalit: "miqdor", nom: "Miqdorni tahrirlash" },
  { kalit: "narx", nom: "Narxni tahrirlash" },
] as const;

/** A received purchase of feed, and its corrections. */
export function YemKirimHujjati({ id }: { id: string }) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  const { yangila } = useIlova();
  const ruxsat = useQatorliRuxsat();
  const [maydon, setMaydon] = useJoyHolati<YemKirimMaydoni>("maydon", "miqdor");
  const yoli = `/yem/kirim/${id}`;
  const { api } = useSessiya();
  const yuklash = useOziniYuklash<YemKirimHujjatJavobi>(yoli);
  const h = yuklash.data;
  if (!h) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const bekor = h.holat === "BEKOR";
  const birlik = yemKirimBirligi(h);
  const nom = `${h.raqam} · ${SARLAVHA}`;
  const vakolat = yemKirimVakolati(h, ruxsat);
  const tahrirTosigi = yemKirimTahrirTosigi(h);
  const tahrir = yemKirimTahrirMaydoni(h, maydon);
  const narxmi = maydon === "narx";
  const minMatni = bekor ? null : yemKirimMinMatni(h);
  const { yetkazuvchi } = h;
  const qiymatMatni = (x: number) => {
    if (!Number.isFinite(x)) return "—";
    return narxmi ? `${pulMatn(somdanTiyin(x))}/${birlik}` : `${yaxlitMiqdorMatn(x)} ${birlik}`;
  };

  return (
    <Sahifa ichki oddiyScroll sarlavha={nom}>
      <YozuvBelgiChip holat={h.holat} />
      {h.izoh && <YozuvFaktlari faktlar={[{ belgi: "note.chat", nom: "Izoh", qiymat: h.izoh }]} />}
      <YozuvFaktlari
        faktlar={faktlari(
          h,
          r,
          yetkazuvchi ? () => och({ nom: "hamkor", kind: "t", id: yetkazuvchi.id }) : undefined,
        )}
      />
      {minMatni && <Info matn={minMatni} />}
      <YozuvTarixi izlar={h.tuzatishlar.map(yemKirimIzKorinishi)} />
      {vakolat.tahrir && !bekor && !tahrirTosigi && (
        <Tablar yumshoq variantlar={TABLAR} tanlangan={maydon} onTanla={setMaydon} />
      )}
      <YozuvAmallari
        // What was typed for the quantity is no price
        key={maydon}
        yoli={yoli}
        vakolat={vakolat}
        ochiq
        holat={h.holat}
        joriy={tahrir.joriy ?? Number.NaN}
        kasr={tahrir.kasr}
        birlik={tahrir.birlik}
        qiymatMatni={qiymatMatni}
        nom={nom}
        tavsif={sanaMatn(h.sana)}
        belgi={narxmi ? "money.wallet" : "feed.bag.solid"}
        qoshimcha={(x) => yemKirimTahrirOldiXatosi(h, maydon, x)}
        tahrirTosigi={tahrirTosigi}
        ochirishTosigi={yemKirimOchirishTosigi(h)}
        asos={(yetganmi) =>
          asosTekshiruvi(
            api,
            yoli,
            yuklash,
            ({ holat, kg, narxTiyin, tolanganTiyin }) => ({ holat, kg, narxTiyin, tolanganTiyin }),
            (y) => yetganmi(y.holat, yemKirimTahrirMaydoni(y, maydon).joriy),
          )
        }
        tuzatishTanasi={(x, sabab) => yemKirimTuzatishTanasi(maydon, x, sabab)}
        matnlar={matnlari(h, maydon, tahrir.nom)}
        onTayyor={() => {
          yuklash.qayta();
          yangila();
        }}
      />
    </Sahifa>
  );
}

function matnlari(h: YemKirimHujjatJavobi, maydon: YemKirimMaydoni, nom: string): YozuvAmalMatnlari {
  const narxmi = maydon === "narx";
  const minMatni = narxmi ? null : yemKirimMinMatni(h);
  const asos = `${nom} o'zgaradi — jami = miqdor × narx (serverda hisoblanadi). Asl qiymat tarixda qoladi.`;
  return {
    tahrirIzoh: minMatni ? `${asos} ${minMatni}.` : asos,
    tahrirKarta: narxmi
      ? "Narx xato yozilgan bo'lsa — asl narx tarixda qoladi"
      : "Miqdor xato yozilgan bo'lsa — asl miqdor tarixda qoladi",
    ochirishIzoh:
      "Kirim tarixda «o'chirilgan» bo'lib qoladi, yem ombordan chiqariladi; to'lov qilingan bo'lsa pul o'sha hisobga qaytadi. Qaytarib bo'lmaydi.",
    ochirishKarta: "Kirim noto'g'ri bo'lsa — ombor va hisobotlardan chiqadi, tarixda qoladi",
    tahrirTasiri: (x) => yemKirimTahrirTasiri(h, maydon, x),
    ochirishTasiri: yemKirimOchirishTasiri(h),
    tahrirPlaceholder: narxmi ? "Masalan: narx noto'g'ri yozilgan" : "Masalan: miqdor noto'g'ri yozilgan",
    ochirishPlaceholder: "Masalan: ikki marta yozilgan",
  };
}

function faktlari(h: YemKirimHujjatJavobi, r: TemaRanglari, yetkazuvchiga?: () => void): YozuvFakti[] {
  const bekor = h.holat === "BEKOR";
  const birlik = yemKirimBirligi(h);
  const kg = birlik === "kg" || h.kg == null ? "" : ` (${yaxlitMiqdorMatn(h.kg)} kg)`;
  const muddat = h.muddat ? ` (${sanaMatn(h.muddat)})` : "";
  const faktlar: (YozuvFakti | null | false)[] = [
    {
      belgi: "money.wallet",
      nom: "Jami",
      qiymat: pulMatn(h.jamiTiyin),
      katta: true,
      chizilgan: bekor,
      rang: bekor ? r.matn2 : undefined,
    },
    bekor && {
      belgi: "doc.closed",
      nom: "Holat",
      rang: r.yomon,
      qiymat: "O'chirilgan — ombor va hisobotlarga kirmaydi",
    },
    h.mahsulot && { belgi: "feed.bag.solid", nom: "Yem", qiymat: h.mahsulot.nom },
    { belgi: "doc.outline", nom: "Miqdor", qiymat: `${yaxlitMiqdorMatn(h.miqdor)} ${birlik}${kg}` },
    {
      belgi: "doc.outline",
      nom: "Narx",
      qiymat: h.narxTiyin == null ? "—" : `${pulMatn(h.narxTiyin)}/${birlik}`,
    },
    bekor
      ? {
          belgi: "money.wallet",
          nom: "To'lov",
          qiymat: bekorTolovMatni(true, h.qaytarilganTiyin, (x) => pulMatn(x)) ?? "",
        }
      : { belgi: "money.wallet", nom: "To'langan", qiymat: pulMatn(h.tolanganTiyin) },
    !bekor &&
      h.qarzTiyin > 0 && { belgi: "status.warning", nom: "Qarz", qiymat: `${pulMatn(h.qarzTiyin)}${muddat}` },
    { belgi: "calendar.accent", nom: "Sana", qiymat: sanaMatn(h.sana) },
    h.yetkazuvchi && {
      belgi: "people.accent",
      nom: "Yetkazuvchi",
      qiymat: `${h.yetkazuvchi.nom} ›`,
      onPress: yetkazuvchiga,
    },
    h.ombor && { belgi: "doc.outline", nom: "Ombor", qiymat: h.ombor.nom },
  ];
  return faktlar.filter((f) => !!f);
}
