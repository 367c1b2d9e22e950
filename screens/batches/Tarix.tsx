import { StyleSheet, View } from "react-native";
import { PARTIYA_YOLI, type PartiyaTarixi, type TarixHodisasi } from "@/data/batches/javoblar";
import { useYuklash } from "@/data/cache/useYuklash";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Karta } from "@/ui/kit/Karta";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, oraliq } from "@/ui/theme/tokenlar";
import { tarixBelgisi, tarixHodisaKorinishi } from "./tarixHodisasi";

/** What became of a batch's heads, event by event. */
export function Tarix({ batchId }: { batchId: string }) {
  const { u } = useTema();
  const yuklash = useYuklash<PartiyaTarixi>(PARTIYA_YOLI.tarix(batchId));
  const { data } = yuklash;
  if (!data) return <Yuklash sarlavha="Tarix" {...yuklashHolati(yuklash)} />;
  const kelishdaNobud = data.kelishdaNobud ?? 0;
  return (
    <Sahifa ichki scroll={false} sarlavha={`${data.kod} · Tarix`}>
      <UzunRoyxat
        bolimlar={[{ kalit: "hodisalar", qatorlar: data.hodisalar }]}
        kalit={(h) => h.id}
        chiz={(h) => <HodisaKartasi h={h} />}
        boshi={
          <KartaQator
            belgi="chick"
            sarlavha={`${sonMatn(data.keldi)} bosh keldi`}
            izoh={`${sanaMatn(data.boshlanganSana)}${
              kelishdaNobud > 0 ? ` · kelishda chiqim ${sonMatn(kelishdaNobud)}` : ""
            }`}
          />
        }
        bosh={<Text style={u.izoh}>Boshqa hodisa yo'q.</Text>}
      />
    </Sahifa>
  );
}

function HodisaKartasi({ h }: { h: TarixHodisasi }) {
  const { r, u } = useTema();
  const { son, holat } = tarixHodisaKorinishi(h);
  return (
    <Karta style={uslub.karta}>
      <BelgiChiz belgi={tarixBelgisi(h.turi)} olcham={belgi.orta} />
      <View style={uslub.orta}>
        <Text style={u.matnQalin}>{h.nom}</Text>
        <Text style={u.izoh}>{[sanaMatn(h.sana), h.izoh].filter(Boolean).join(" · ")}</Text>
        <YozuvBelgiChip holat={holat} />
      </View>
      <Text style={[u.qiymatQalin, yozuvQiymatUslubi(r, holat)]}>{son}</Text>
    </Karta>
  );
}

const uslub = StyleSheet.create({
  karta: { flexDirection: "row", alignItems: "center", gap: oraliq.md, marginBottom: oraliq.sm },
  orta: { flex: 1, minWidth: 0, gap: 2, alignItems: "flex-start" },
});
