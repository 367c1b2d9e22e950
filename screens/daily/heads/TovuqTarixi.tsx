import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { boshKunJamiMatn } from "@/domain/core/boshHodisa";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { KunlikNavbatBlok } from "@/ui/forms/kunlikNavbat";
import { klaviaturaliRoyxat } from "@/ui/keyboard/KlaviaturaScroll";
import { Karta } from "@/ui/kit/Karta";
import { useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { TarixKuni } from "@/ui/records/TarixKuni";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { TarixQatoriKorinish } from "./TarixQatoriKorinish";
import type { TovuqSoniYuki } from "./useTovuqSoni";

const BOSH_MARSHRUTLARI = ["/broyler/:id/nobud", "/broyler/:id/hodisa", "/broyler/:id/kunlik-qayd"];

interface Props extends Pick<TovuqSoniYuki, "davrYuki"> {
  k: TovuqSoniKorinishi;
  /** What the history stands below, and above. */
  boshi: ReactNode;
  oxiri?: ReactNode;
}

/** Everything that changed a batch's heads, day by day; the page's own content scrolls along with it. */
export function TovuqTarixi({ k, davrYuki, boshi, oxiri }: Props) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const { id: batchId } = k.partiya;
  // While the chosen period loads, the rows of the one before stay; once that has failed they would pass for its own
  const kunlar = davrYuki?.xato == null ? k.kunlar : [];
  return (
    <UzunRoyxat
      renderScrollComponent={klaviaturaliRoyxat}
      karta
      yon={oraliq.md}
      bolimlar={kunlar.map((kun) => ({ kalit: kun.sana, kun, qatorlar: kun.yozuvlar }))}
      kalit={(q) => q.id}
      chiz={(q, { birinchi }) => (
        <TarixQatoriKorinish
          q={q}
          birinchi={birinchi}
          onPress={() => och({ nom: "hodisaTafsiloti", batchId, hodisaId: q.id })}
        />
      )}
      chizBosh={({ kun }) => (
        <TarixKuni
          sana={sanaMatn(kun.sana)}
          yosh={kun.partiyaKuni == null ? null : `${kun.partiyaKuni}-kun`}
          jami={boshKunJamiMatn(kun.jami, sonMatn)}
        />
      )}
      boshi={
        <>
          {boshi}
          <Text accessibilityRole="header" style={[u.matnQalin, uslub.sarlavha]}>
            Tarix
          </Text>
          <KunlikNavbatBlok filtr={{ yolBoshi: `/broyler/${batchId}/`, marshrutlar: BOSH_MARSHRUTLARI }} />
        </>
      }
      bosh={
        davrYuki ? (
          <YuklashTanasi {...davrYuki} />
        ) : (
          <Karta>
            <Text style={u.izoh}>Hali yozuv yo'q</Text>
          </Karta>
        )
      }
      oxiri={oxiri}
    />
  );
}

const uslub = StyleSheet.create({
  sarlavha: { fontSize: 17, marginTop: oraliq.sm },
});
