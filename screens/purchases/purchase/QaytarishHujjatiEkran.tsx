import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { XaridQaytarishHujjati } from "@/data/purchases/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { birlikNomi } from "@/domain/trade/ombor";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { Nishon } from "@/ui/kit/Nishon";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";

const SARLAVHA = "Qaytarish hujjati";

function natija({ usul, pulTiyin, qarzdanTiyin, avansTiyin }: XaridQaytarishHujjati): string {
  if (usul === "PUL") return `Pul qaytarildi (${pulMatn(pulTiyin)})`;
  const avans = avansTiyin > 0 ? ` · avans ${pulMatn(avansTiyin)}` : "";
  return `Qarzdan kamaytirildi (${pulMatn(qarzdanTiyin)})${avans}`;
}

/** What went back to a supplier, as it was confirmed. */
export function QaytarishHujjatiEkran({ id }: { id: string }) {
  const { och } = useNavAmallar();
  const yuklash = useOziniYuklash<XaridQaytarishHujjati>(`/xarid/qaytarish/${id}`);
  const h = yuklash.data;
  if (!h) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;
  const { manba } = h;
  const miqdor = `${yaxlitMiqdorMatn(h.miqdor)} ${h.birlik ? birlikNomi(h.birlik) : ""}`;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        manba && (
          <AsosiyTugma
            matn="Manba xaridni ochish"
            onPress={() => och({ nom: "xaridTafsilot", id: manba.id })}
          />
        )
      }
    >
      <View style={uslub.nishon}>
        <Nishon turi="muvaffaqiyat" matn={`${h.raqam} · ${h.holat}`} />
      </View>
      <OqishMaydon sarlavha="Manba" qiymat={manba?.raqam ?? "—"} />
      <OqishMaydon sarlavha="Mahsulot" qiymat={`${h.mahsulot ?? ""} · ${miqdor}`} />
      <HisobKarta sarlavha="Summa" belgi="action.money.in" qiymat={pulMatn(h.summaTiyin)} />
      <OqishMaydon sarlavha="Natija" qiymat={natija(h)} />
      <OqishMaydon sarlavha="Sabab" qiymat={h.sabab} />
      {h.izoh && <OqishMaydon sarlavha="Izoh" qiymat={h.izoh} />}
      <OqishMaydon sarlavha="Audit" qiymat={`${h.audit.kim ?? "—"} · ${sanaMatn(h.audit.qachon)}`} />
      <Info matn="Tasdiqlangan hujjat o'zgarmaydi." />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({ nishon: { flexDirection: "row" } });
