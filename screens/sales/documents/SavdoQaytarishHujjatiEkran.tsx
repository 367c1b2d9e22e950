import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { SavdoQaytarishHujjati } from "@/data/sales/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { aniqMiqdorMatn } from "@/domain/trade/hujjatMiqdori";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { Nishon } from "@/ui/kit/Nishon";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";

const SARLAVHA = "Qaytarish hujjati";

function natijaMatni({ usul, pulTiyin, qarzdanTiyin, avansTiyin }: SavdoQaytarishHujjati): string {
  if (usul === "PUL") return `Pul qaytarildi (${pulMatn(pulTiyin)})`;
  const avans = avansTiyin > 0 ? ` · avans ${pulMatn(avansTiyin)}` : "";
  return `Qarzdan kamaytirildi (${pulMatn(qarzdanTiyin)})${avans}`;
}

/** What a return did. */
export function SavdoQaytarishHujjatiEkran({ id }: { id: string }) {
  const { och } = useNavAmallar();
  const yuklash = useOziniYuklash<SavdoQaytarishHujjati>(`/savdo/qaytarish/${encodeURIComponent(id)}`);
  const x = yuklash.data;
  if (!x) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;
  const { manba } = x;
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        manba && (
          <AsosiyTugma
            matn="Manba savdoni ochish"
            onPress={() => och({ nom: "savdoHujjat", id: manba.id })}
          />
        )
      }
    >
      <View style={uslub.nishon}>
        <Nishon turi="muvaffaqiyat" matn={`${x.raqam} · Tasdiqlangan`} />
      </View>
      <OqishMaydon sarlavha="Manba" qiymat={manba?.raqam ?? "—"} />
      <OqishMaydon sarlavha="Mahsulot" qiymat={`${x.mahsulot ?? ""} · ${aniqMiqdorMatn(x.miqdor)}`} />
      <OqishMaydon sarlavha="Holati / joy" qiymat={`${x.holati} · ${x.ombor ?? "—"}`} />
      <HisobKarta sarlavha="Summa" belgi="action.money.out" qiymat={pulMatn(x.summaTiyin)} />
      <OqishMaydon sarlavha="Natija" qiymat={natijaMatni(x)} />
      <OqishMaydon sarlavha="Sabab" qiymat={x.sabab} />
      <Info matn="Tasdiqlangan hujjat o'zgarmaydi." />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({ nishon: { flexDirection: "row" } });
