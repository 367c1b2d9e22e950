import type { QatorIdi } from "@/access/qatorKatalogi";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { Info } from "@/ui/kit/Info";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import type { NavbatsizAmal } from "@/ui/queue/navbatsizAmallar";

interface Tur {
  matn: string;
  izoh: string;
  belgi: string;
  ruxsat: QatorIdi;
  navbatsiz: NavbatsizAmal;
  marshrut: EkranMarshruti;
}

const TURLAR: readonly Tur[] = [
  {
    matn: "Pul",
    izoh: "Kassa yoki bank qoldigʻi",
    belgi: "money.cash-stack",
    ruxsat: "pul.boshlangich:hisob",
    navbatsiz: "boshlangich",
    marshrut: { nom: "pulHujjatForma", amal: "BOSHLANGICH" },
  },
  {
    matn: "Ombor",
    izoh: "Mahsulot · lot · birlik tannarxi",
    belgi: "warehouse.accent",
    ruxsat: "ombor.tuzatish:boshlangich",
    navbatsiz: "boshlangichQoldiq",
    marshrut: { nom: "omborAmal", amal: "OPENING" },
  },
  {
    matn: "Poda",
    izoh: "Hisob sanasidagi haqiqiy bosh va baholangan qiymat",
    belgi: "revavez.hen.hero",
    ruxsat: "pul.ega:poda-boshlangich",
    navbatsiz: "boshlangichQoldiq",
    marshrut: { nom: "podaBoshlangich" },
  },
  {
    matn: "Qarz yoki avans",
    izoh: "Mijoz / taʻminotchi bilan",
    belgi: "people.accent",
    ruxsat: "pul.boshlangich:hamkor",
    navbatsiz: "hamkorBoshlangich",
    marshrut: { nom: "hamkorBoshlangich" },
  },
];

/** What a farm had when it began to keep its books here, kind by kind. */
export function BoshlangichQoldiq() {
  const { och } = useNavAmallar();
  const ochiq = useQatorliRuxsat();
  return (
    <Sahifa ichki sarlavha="Boshlangʻich qoldiq">
      <Info matn="Hisob boshlanishidan oldingi holat. Oddiy sotuv/kirim sifatida takror tarix yaratilmaydi." />
      {TURLAR.map(({ ruxsat, marshrut, ...karta }) => (
        <AmalKartasi key={karta.matn} {...karta} ochiq={ochiq(ruxsat)} onPress={() => och(marshrut)} />
      ))}
    </Sahifa>
  );
}
