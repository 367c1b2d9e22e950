import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { XaridHujjatiJavobi } from "@/data/purchases/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { birlikNomi } from "@/domain/trade/ombor";
import { holatNishonTuri, qabulKutiladimi, qoldiqBekorMumkinmi } from "@/domain/trade/xaridQoldigi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { type BoshqaAmal, BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { Info } from "@/ui/kit/Info";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { oraliq } from "@/ui/theme/tokenlar";
import { KeshXatosi } from "./KeshXatosi";
import { useQoldiqBekor } from "./useQoldiqBekor";
import { XaridHero } from "./XaridHero";
import { BekorlarKarta, HisobKartasi, QaytarishlarKarta, TolovlarKarta, TovarKarta } from "./xaridKartalari";

/** One purchase, and what can be done with it next. */
export function XaridTafsilot({ id }: { id: string }) {
  const yuklash = useOziniYuklash<XaridHujjatiJavobi>(`/xarid/${id}`);
  const xarid = yuklash.data;
  if (!xarid) return <Yuklash sarlavha="Xarid" {...yuklashHolati(yuklash)} />;
  return <Tafsilot id={id} xarid={xarid} yuklash={yuklash} />;
}

interface Props {
  id: string;
  xarid: XaridHujjatiJavobi;
  /** What is left to come is known only once the server has answered. */
  yuklash: YuklashNatijasi<XaridHujjatiJavobi>;
}

function Tafsilot({ id, xarid, yuklash }: Props) {
  const { och, almashtir } = useNavAmallar();
  const yozadi = useQator("xarid.yozish:xarid");
  const tolaydi = useQator("taminotchi.tolov:pul-berish");
  const bekor = useQoldiqBekor({ ...xarid, id }, { ochiq: !yuklash.keshdan, onTayyor: yuklash.qayta });

  const kutiladi = yozadi && qabulKutiladimi(xarid.qabulHolati);
  const bekorMumkin = qoldiqBekorMumkinmi(xarid, yozadi);
  const bekorda = bekor.yoqilgan && bekorMumkin;
  const qaytariladigan = yozadi ? xarid.qatorlar.filter((q) => q.qabulMiqdor > q.qaytarilganMiqdor) : [];
  const { supplierId, qarzTiyin } = xarid;

  const qabul = () => och({ nom: "xaridQabul", id });
  const qaytar = (lineId: string) => och({ nom: "xaridQaytarish", id, lineId });
  const amallar: BoshqaAmal[] = [
    ...(kutiladi
      ? [{ id: "qabul", matn: "Qabul va to'lov", izoh: "Kelgan tovarni qabul qilish", onPress: qabul }]
      : []),
    ...qaytariladigan.map((q) => ({
      id: `qaytarish:${q.id}`,
      matn: `Qaytarish · ${q.nom}`,
      izoh: `qabul ${yaxlitMiqdorMatn(q.qabulMiqdor)} ${birlikNomi(q.birlik)}`,
      onPress: () => qaytar(q.id),
    })),
    ...(bekorMumkin
      ? [{ id: "bekor", matn: "Qoldiqni bekor qilish", izoh: "Sabab va tasdiq bilan", onPress: bekor.yoq }]
      : []),
  ];

  const asosiy = () => {
    if (kutiladi) return <AsosiyTugma matn="Qabul va to'lov" ikonka="briefcase-outline" onPress={qabul} />;
    if (!tolaydi || qarzTiyin <= 0 || supplierId == null) return null;
    return (
      <AsosiyTugma
        matn={`Pul berish · ${bolinmasSumma(qarzTiyin)}`}
        ikonka="cash-minus"
        onPress={() => och({ nom: "pulBerish", supplierId, hujjatId: id, summaTiyin: qarzTiyin })}
      />
    );
  };
  const asosiyTugma = asosiy();
  const pastki = (asosiyTugma || amallar.length > 0) && (
    <View style={uslub.cta}>
      <View style={uslub.asosiy}>{asosiyTugma}</View>
      <BoshqaAmallar sarlavha="Amallar" amallar={amallar} />
    </View>
  );

  return (
    <Sahifa ichki oddiyScroll sarlavha={xarid.raqam} cta={bekorda ? bekor.tugma : pastki || undefined}>
      <View style={uslub.nishon}>
        <Nishon matn={xarid.holatNomi} turi={holatNishonTuri(xarid.qabulHolati)} />
      </View>
      {bekorda && (
        <>
          <KeshXatosi y={yuklash} />
          {bekor.karta}
        </>
      )}
      <XaridHero
        xarid={xarid}
        onPress={supplierId == null ? undefined : () => och({ nom: "hamkor", kind: "t", id: supplierId })}
      />
      {xarid.turi === "YEM" && (
        <KartaQator
          belgi="doc.outline"
          sarlavha="Tahrirlash yoki o'chirish"
          izoh="Miqdor yoki narxni tuzatish · o'zgarishlar tarixi"
          onPress={() => almashtir({ nom: "yemKirimHujjat", id })}
        />
      )}
      <TovarKarta xarid={xarid} qaytariladigan={qaytariladigan} onQaytar={qaytar} />
      <HisobKartasi xarid={xarid} />
      <TolovlarKarta xarid={xarid} />
      <QaytarishlarKarta xarid={xarid} />
      <BekorlarKarta xarid={xarid} />
      {qaytariladigan.length > 0 && <Info matn="Mahsulotni qaytarish uchun tovar qatorini bosing." />}
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  nishon: { flexDirection: "row" },
  cta: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  asosiy: { flex: 1 },
});
