import { StyleSheet, View } from "react-native";
import { asosTekshiruvi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { XarajatHujjatJavobi } from "@/data/expenses/javoblar";
import {
  XARAJAT_BEKOR_KALITI,
  XARAJAT_SOM_KASRI,
  XARAJAT_TAHRIR_KALITI,
  xarajatAmalYoqSababi,
  xarajatIzKorinishi,
  xarajatOchirishTasiri,
  xarajatTahrirMaydoni,
  xarajatTahrirOldiXatosi,
  xarajatTahrirTosigi,
  xarajatTuzatishTanasi,
  xarajatVakolati,
  xarajatYangiSumma,
} from "@/data/expenses/xarajatAmali";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { summaYokiXato } from "@/domain/core/butun";
import { davrMatn } from "@/domain/core/davr";
import { pulMatn, somdanTiyin } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { bekorTolovMatni, yozuvQatorBezagi } from "@/domain/core/yozuvAmali";
import { xarajatOchirishTosigi } from "@/domain/trade/xarajatTahriri";
import { Nishon } from "@/ui/kit/Nishon";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import type { YozuvAmalMatnlari } from "@/ui/records/turlar";
import { YozuvAmallari } from "@/ui/records/YozuvAmallari";
import { YozuvBelgiChip } from "@/ui/records/YozuvBelgiChip";
import { type YozuvFakti, YozuvFaktlari } from "@/ui/records/YozuvFaktlari";
import { YozuvTarixi } from "@/ui/records/YozuvTarixi";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  id: string;
  onOrtga: () => void;
  /** The page below loads anew. */
  onOzgardi: () => void;
}

/** A saved expense, and its corrections. */
export function XarajatHujjati({ id, onOrtga, onOzgardi }: Props) {
  const { r } = useTema();
  const { yangila } = useIlova();
  const ruxsat = useQatorliRuxsat();
  const yoli = `/xarajat/${id}`;
  const { api } = useSessiya();
  const yuklash = useOziniYuklash<XarajatHujjatJavobi>(yoli);
  const h = yuklash.data;
  if (!h) return <Yuklash sarlavha="Xarajat" sahifa={{ onOrtga }} {...yuklashHolati(yuklash)} />;

  const nom = `${h.raqam ?? "Xarajat"} · ${h.toifa}`;
  const maydon = xarajatTahrirMaydoni(h);
  const vakolatBor = ruxsat(XARAJAT_TAHRIR_KALITI) || ruxsat(XARAJAT_BEKOR_KALITI);
  const sabab = xarajatAmalYoqSababi(h, vakolatBor);
  return (
    <Sahifa ichki oddiyScroll sarlavha={nom} onOrtga={onOrtga}>
      {(h.holatMatni || yozuvQatorBezagi(h.holat).belgi) && (
        <View style={uslub.belgilar}>
          <YozuvBelgiChip holat={h.holat} />
          {h.holatMatni && h.holat !== "BEKOR" && (
            <Nishon matn={h.holatMatni} turi={h.qarzTiyin === 0 ? "muvaffaqiyat" : "ogohlantirish"} />
          )}
        </View>
      )}
      {h.izoh && <YozuvFaktlari faktlar={[{ belgi: "note.chat", nom: "Izoh", qiymat: h.izoh }]} />}
      <YozuvFaktlari faktlar={faktlari(h, r)} />
      {sabab && <XabarQatori turi="xato" matn={sabab} />}
      <YozuvTarixi izlar={h.tuzatishlar.map(xarajatIzKorinishi)} />
      <YozuvAmallari
        yoli={yoli}
        vakolat={xarajatVakolati(h, ruxsat)}
        ochiq={!h.bogYopiq}
        holat={h.holat}
        joriy={maydon.joriySom}
        kasr={XARAJAT_SOM_KASRI}
        birlik="so'm"
        qiymatMatni={(som) => pulMatn(somdanTiyin(som))}
        nom={nom}
        tavsif={sanaMatn(h.sana)}
        belgi="money.wallet"
        qoshimcha={(som) => xarajatTahrirOldiXatosi(h, som)}
        tahrirTosigi={xarajatTahrirTosigi(h)}
        ochirishTosigi={xarajatOchirishTosigi(h)}
        asos={(yetganmi) =>
          asosTekshiruvi(
            api,
            yoli,
            yuklash,
            ({ holat, summaTiyin, tolangan }) => ({ holat, summaTiyin, tolangan }),
            (y) => yetganmi(y.holat, xarajatTahrirMaydoni(y).joriySom),
          )
        }
        tuzatishTanasi={(som, izoh) => xarajatTuzatishTanasi(maydon.kalit, som, izoh)}
        matnlar={matnlari(h, maydon)}
        onTayyor={() => {
          yuklash.qayta();
          onOzgardi();
          yangila();
        }}
      />
    </Sahifa>
  );
}

function matnlari(
  h: XarajatHujjatJavobi,
  maydon: ReturnType<typeof xarajatTahrirMaydoni>,
): YozuvAmalMatnlari {
  const jami = maydon.kalit === "jamiTiyin";
  return {
    tahrirIzoh: jami
      ? "Asl summa tarixda saqlanadi, hisobotlar yangi summa bilan qayta hisoblanadi."
      : `${maydon.nom} o'zgaradi — summa = soni × narx (serverda hisoblanadi). Asl qiymat tarixda qoladi.`,
    tahrirKarta: jami
      ? "Summa xato yozilgan bo'lsa — asl summa tarixda qoladi"
      : `${maydon.nom} xato bo'lsa — asl qiymat tarixda qoladi`,
    ochirishIzoh:
      "Xarajat tarixda «o'chirilgan» bo'lib qoladi, hisobotlarga kirmaydi; to'lov qilingan bo'lsa pul o'sha hisobga qaytadi. Qaytarib bo'lmaydi.",
    ochirishKarta: "Xarajat noto'g'ri bo'lsa — hisobotlardan chiqadi, tarixda qoladi",
    tahrirTasiri: (som) => {
      const { summaTiyin } = summaYokiXato(() => xarajatYangiSumma(h, som));
      return `Summa ${pulMatn(h.summaTiyin)} → ${pulMatn(summaTiyin)}`;
    },
    ochirishTasiri: xarajatOchirishTasiri(h),
    tahrirPlaceholder: "Masalan: summa noto'g'ri yozilgan",
    ochirishPlaceholder: "Masalan: ikki marta yozilgan",
  };
}

function faktlari(h: XarajatHujjatJavobi, r: TemaRanglari): YozuvFakti[] {
  const bekor = h.holat === "BEKOR";
  const muddat = h.muddat ? ` (${sanaMatn(h.muddat)})` : "";
  const faktlar: (YozuvFakti | null | false)[] = [
    {
      belgi: "money.wallet",
      nom: "Summa",
      qiymat: pulMatn(h.summaTiyin),
      katta: true,
      chizilgan: bekor,
      rang: bekor ? r.matn2 : undefined,
    },
    bekor && {
      belgi: "doc.closed",
      nom: "Holat",
      rang: r.yomon,
      qiymat: "O'chirilgan — hisobotlarga kirmaydi",
    },
    h.hisoblash !== "JAMI" &&
      h.miqdor != null && {
        belgi: "doc.outline",
        nom: h.hisoblash === "BOSHIGA" ? "Bosh soni" : "Reys soni",
        qiymat: String(h.miqdor),
      },
    h.birlikNarxTiyin != null && { belgi: "doc.outline", nom: "Narx", qiymat: pulMatn(h.birlikNarxTiyin) },
    bekor
      ? {
          belgi: "money.wallet",
          nom: "To'lov",
          qiymat: bekorTolovMatni(true, h.qaytarilganTiyin, (x) => pulMatn(x)) ?? "",
        }
      : { belgi: "money.wallet", nom: "To'langan", qiymat: pulMatn(h.tolangan) },
    !bekor &&
      (h.qarzTiyin ?? 0) > 0 && {
        belgi: "status.warning",
        nom: "Qarz",
        qiymat: `${pulMatn(h.qarzTiyin)}${muddat}`,
      },
    { belgi: "calendar.accent", nom: "Sana", qiymat: sanaMatn(h.sana) },
    h.kontragent && { belgi: "people.accent", nom: "Kontragent", qiymat: h.kontragent.nom },
    h.xodim && { belgi: "people.accent", nom: "Xodim", qiymat: h.xodim.ism ?? "noma'lum" },
    h.davr != null && { belgi: "calendar.accent", nom: "Davr", qiymat: davrMatn(h.davr) },
  ];
  return faktlar.filter((f) => !!f);
}

const uslub = StyleSheet.create({
  belgilar: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
});
