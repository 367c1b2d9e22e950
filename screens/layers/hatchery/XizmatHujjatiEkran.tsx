import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { XizmatHujjati } from "@/data/hatchery/javoblar";
import { xizmatHujjatiYoli } from "@/data/hatchery/yollar";
import { pulMatn } from "@/domain/core/pul";
import { sonMatn } from "@/domain/core/son";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { KartaQator } from "@/ui/kit/KartaQator";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";

const SARLAVHA = "Xizmat hisob-kitobi";

function hujjatManzili({ id, turi }: XizmatHujjati["hujjatlar"][number]): EkranMarshruti | null {
  switch (turi) {
    case "Inkubatsiya":
    case "Natija":
      return { nom: "inkubator", batchId: id };
    case "Xizmat hujjati":
      return { nom: "savdoHujjat", id };
    default:
      return null;
  }
}

function jojaMatni({ topshiriladiganJoja, topshirilganJoja }: XizmatHujjati): string {
  if (topshiriladiganJoja == null) return "Natija kiritilmagan";
  const topshirilgan = topshirilganJoja > 0 ? ` (topshirilgan ${sonMatn(topshirilganJoja)})` : "";
  return `${sonMatn(topshiriladiganJoja)} bosh${topshirilgan}`;
}

/** What a customer owes for the hatching of their eggs, and gets for it. */
export function XizmatHujjatiEkran({ id }: { id: string }) {
  const { och } = useNavAmallar();
  const yuklash = useOziniYuklash(xizmatHujjatiYoli(id));
  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;
  const { mijoz } = k;
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        mijoz &&
        (k.qolganTiyin ?? 0) > 0 && (
          <AsosiyTugma
            matn="To'lov olish"
            ikonka="cash-plus"
            onPress={() => och({ nom: "tolov", mijozId: mijoz.id })}
          />
        )
      }
    >
      <OqishMaydon sarlavha="Mijoz / partiya" qiymat={`${mijoz?.ism ?? "—"} · ${k.lot}`} />
      <HisobKarta
        sarlavha="Xizmat summasi"
        belgi="expense.receipt.reference"
        qiymat={pulMatn(k.xizmatTiyin)}
      />
      <OqishMaydon sarlavha="Olingan" qiymat={pulMatn(k.olinganTiyin)} />
      <OqishMaydon sarlavha="Qolgan to'lov" qiymat={pulMatn(k.qolganTiyin)} />
      <OqishMaydon sarlavha="Topshiriladigan jo'ja" qiymat={jojaMatni(k)} />
      {k.hujjatlar.map((hujjat) => {
        const manzil = hujjatManzili(hujjat);
        return (
          <KartaQator
            key={`${hujjat.turi}-${hujjat.id}`}
            belgi="expense.receipt.reference"
            sarlavha={`${hujjat.turi} · ${hujjat.raqam}`}
            onPress={manzil ? () => och(manzil) : undefined}
          />
        );
      })}
      <HolatChizigi
        turi="axborot"
        matn="Jo'ja mijozniki — mahsulot sotuviga aylantirilmaydi. Kelishilgan narx natijadan o'zgarmaydi."
      />
    </Sahifa>
  );
}
