import { StyleSheet, View } from "react-native";
import { useQator } from "@/data/session/ruxsatlar";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { KunlikNavbatBlok } from "@/ui/forms/kunlikNavbat";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { useNavAmallar } from "@/ui/nav/nav";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { HaroratKunKartasi } from "./HaroratKunKartasi";
import { HaroratTarixQatoriKorinish } from "./HaroratTarixQatoriKorinish";
import { useHaroratKuni } from "./useHaroratKuni";

interface Props {
  batchId: string;
  /** Without it the page is of today. */
  sana?: SanaKalit;
}

/** A day's temperature in the house, and every reading of the batch. */
export function HaroratBolimi({ batchId, sana }: Props) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const yozadi = useQator("broyler.qayd:harorat");
  const { yuklash, data, eski } = useHaroratKuni(batchId, sana);
  if (!data) return <Yuklash sarlavha="Harorat" {...yuklashHolati(yuklash)} />;

  const { partiya, bugun, tarix } = data;
  const ochiq = partiya.kunlikQaydKutiladi && yozadi;
  const yopiqMatni = partiya.kunlikQaydKutiladi
    ? "Harorat yozish ruxsati yo'q"
    : `Partiya «${partiya.holatMatni}» — yozuv yopiq`;
  const kun = sana && { sana };
  return (
    <Sahifa
      ichki
      scroll={false}
      sarlavha="Harorat"
      oxiri={
        <AnalitikaTugmasi
          manba={{ tur: "partiya", id: batchId }}
          bolim="harorat"
          izoh="Harorat analitikasi"
        />
      }
      cta={
        <AsosiyTugma
          matn={ochiq ? "Harorat kiritish" : yopiqMatni}
          ochiq={ochiq}
          onPress={() => och({ nom: "haroratKiritish", batchId, ...kun })}
        />
      }
    >
      <Pastsarlavha
        matn={[partiya.kod, partiya.xona, partiya.yoshKun != null && `${partiya.yoshKun}-kun`]
          .filter(Boolean)
          .join(" · ")}
      />
      <UzunRoyxat
        karta
        yon={oraliq.md}
        bolimlar={[{ kalit: "tarix", qatorlar: tarix }]}
        kalit={(q) => q.id}
        chiz={(q, { birinchi }) => (
          <HaroratTarixQatoriKorinish
            q={q}
            birinchi={birinchi}
            onPress={() => och({ nom: "haroratTafsiloti", batchId, olchovId: q.id })}
          />
        )}
        boshi={
          <View style={uslub.boshi}>
            <HaroratKunKartasi
              kun={bugun}
              sarlavha={sana ? `${sanaMatn(sana)} o'rtacha` : "Bugungi o'rtacha"}
              nomalum={eski}
            />
            <View>
              <Text accessibilityRole="header" style={u.bolimSarlavha}>
                Tarix
              </Text>
              <Text style={u.izoh}>har o'lchov o'z me'yoriga solishtiriladi</Text>
            </View>
            <KunlikNavbatBlok
              filtr={{
                yolBoshi: `/broyler/${batchId}/`,
                marshrutlar: ["/broyler/:id/harorat", "/broyler/:id/kunlik-qayd"],
              }}
              qayta={yuklash.qayta}
            />
          </View>
        }
        bosh={<Text style={u.izoh}>Hali o'lchov yo'q</Text>}
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({ boshi: { gap: oraliq.md } });
