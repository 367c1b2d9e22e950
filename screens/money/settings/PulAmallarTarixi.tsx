import type { PulAmalYozuvi } from "@/data/money/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { pulV2O } from "@/ui/money/tokenlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import {
  amalBelgisi,
  amalIzohi,
  amallarniGuruhla,
  amalNomi,
  amalQiymati,
  amalSummasi,
  amalYorligi,
} from "./amallar";
import { usePulAmallari } from "./usePulAmallari";

const KUN_BOSHI = { paddingVertical: 6, marginTop: 8 };

/** Who changed what about the farm's money: accounts, rights, closed months, voids. */
export function PulAmallarTarixi() {
  const { orqaga } = useNavAmallar();
  const bugun = useBugunKun();
  const { amallar, qayta, yana } = usePulAmallari();
  const tayyor = amallar.tur === "tayyor";
  const kunlar = tayyor
    ? amallarniGuruhla(amallar.qatorlar, bugun).map((kun, i) => ({ ...kun, kalit: `${i} ${kun.sana}` }))
    : [];
  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha
          katta
          sarlavha="Amallar tarixi"
          orqa={{ matn: "Pul sozlamalari", onPress: orqaga }}
        />
      }
      royxat={(xususiyatlar) => (
        <UzunRoyxat
          {...xususiyatlar}
          karta
          yon={pulV2O.karta.padH}
          bolimlar={kunlar}
          kalit={(q) => q.id}
          chizBosh={({ nom }) => <PulGuruhSarlavha matn={nom} style={KUN_BOSHI} />}
          chiz={(q, { birinchi }) => <AmalQatori q={q} birinchi={birinchi} />}
          bosh={
            amallar.tur === "rad" ? (
              <PulBoshHolat
                ikonka="lock-closed-outline"
                sarlavha="Ruxsat yoʻq"
                matn={amallar.xabar || "Amallar tarixi faqat pul egasiga ochiladi."}
              />
            ) : tayyor ? (
              <PulBoshHolat
                ikonka="time-outline"
                sarlavha="Hali amallar yoʻq"
                matn="Hisob, ruxsat va davr oʻzgarishlari shu yerda koʻrinadi."
              />
            ) : (
              <YuklashTanasi xato={amallar.tur === "xato" ? amallar.xabar : null} qayta={qayta} />
            )
          }
          oxiri={tayyor && <YanaYuklash {...amallar} yana={yana} />}
        />
      )}
    />
  );
}

function AmalQatori({ q, birinchi }: { q: PulAmalYozuvi; birinchi: boolean }) {
  return (
    <PulHujjatQatori
      {...amalBelgisi(q.turi)}
      birinchi={birinchi}
      nom={amalNomi(q)}
      izoh={amalIzohi(q)}
      summa={amalSummasi(q)}
      a11y={amalYorligi(q)}
      qiymat={amalQiymati(q)}
    />
  );
}
