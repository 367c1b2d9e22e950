import type { AnalitikaSorovBolimi } from "@/data/analytics/javoblar";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { AnalitikaSahifa } from "./AnalitikaSahifa";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    analitika: { manba: BirlikManbasi["tur"]; id: string; bolim: AnalitikaSorovBolimi };
  }
}

export const analyticsEkranlari = {
  // Another section or unit is another page: it must not begin with the answer of the last one
  analitika: ({ manba, id, bolim }) => (
    <AnalitikaSahifa key={`${manba} ${id} ${bolim}`} manba={{ tur: manba, id }} bolim={bolim} />
  ),
  hisobotlar: qurilmagan,
  partiyaNatijalari: qurilmagan,
  partiyaNatijasi: qurilmagan,
  tannarxTafsiloti: qurilmagan,
  broylerSamaradorligi: qurilmagan,
  inkubatorNatijalari: qurilmagan,
  tuxumchilikHisoboti: qurilmagan,
  kunlarYigim: qurilmagan,
  eksport: qurilmagan,
  umumiyStat: qurilmagan,
  samaradorlik: qurilmagan,
  partiyalarKesimi: qurilmagan,
} satisfies EkranXaritasi;
