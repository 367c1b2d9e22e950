import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { BoshHodisaTafsiloti } from "@/data/daily/javoblar";
import { useJojaTuzatish, useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { sonMatn } from "@/domain/core/son";
import {
  nobudTahrirOldiXatosi,
  nobudTasirNeytral,
  nobudTirikKeyin,
  yozuvIzKorinishi,
  yozuvVakolatBor,
} from "@/domain/core/yozuvAmali";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useNavAmallar } from "@/ui/nav/nav";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { FotoHisobot } from "@/ui/photos/FotoHisobot";
import type { YozuvAmalMatnlari } from "@/ui/records/turlar";
import { YozuvAmallari } from "@/ui/records/YozuvAmallari";
import { YozuvFaktlari } from "@/ui/records/YozuvFaktlari";
import { IzohKartasi, QulfIzohi } from "@/ui/records/YozuvIzohlari";
import { YozuvTarixi } from "@/ui/records/YozuvTarixi";
import { useTema } from "@/ui/theme/tema";
import { hodisaFaktlari, hodisaSoni, hodisaVaqti } from "./hodisaFaktlari";

const MATNLAR: YozuvAmalMatnlari = {
  tahrirIzoh:
    "Faqat soni o'zgaradi (sabab o'zgarmaydi). Asl soni tarixda saqlanadi, tirik bosh qayta hisoblanadi.",
  ochirishIzoh:
    "Yozuv tarixda «o'chirilgan» bo'lib qoladi, tirik boshdan ayrilmaydi. Kunning nobudi bo'lsa — kun «kiritilmagan» ga qaytadi. Qaytarib bo'lmaydi.",
  ochirishKarta: "Yozuv noto'g'ri bo'lsa — tirik boshga qaytadi, tarixda qoladi",
  tahrirPlaceholder: "Masalan: noto'g'ri sanaldi",
  ochirishPlaceholder: "Masalan: boshqa partiyaga yozilgan",
};

const boshMatni = (bosh: number) => `${sonMatn(bosh)} bosh`;

interface Props {
  batchId: string;
  hodisaId: string;
}

/** One event in the history of a batch's heads. */
export function HodisaTafsilotiSahifa({ batchId, hodisaId }: Props) {
  const { r } = useTema();
  const fotoKoradi = useQator("broyler.korish:foto");
  const huquq = { tahrir: useQator("nobud.tahrir:yozuv"), bekor: useQator("nobud.bekor:yozuv") };
  const jojaTuzatadi = useJojaTuzatish();
  const faol = useIlova().data?.birliklar.some(({ id }) => id === batchId);
  const { och } = useNavAmallar();
  const yuklash = useOziniYuklash<BoshHodisaTafsiloti>(`/broyler/${batchId}/hodisa/${hodisaId}`);
  const d = yuklash.data;
  if (!d) return <Yuklash sarlavha="Yozuv" {...yuklashHolati(yuklash)} />;

  const { partiya, qator, holat } = d;
  const nobudmi = qator.turi === "NOBUD";
  const keldimi = qator.turi === "KELDI";
  const bekor = holat === "BEKOR";
  const tuzatiladi = keldimi || (nobudmi && yozuvVakolatBor(huquq));
  const yakun = () => {
    if (bekor) return "Yozuv o'chirilgan. Tirik bosh — amaldagi yozuvlardan hisoblanadi.";
    if (!tuzatiladi) return "Yozuv saqlangan va o'zgarmaydi. Tirik bosh shu yozuvlardan hisoblanadi.";
    return keldimi || partiya.kunlikQaydKutiladi
      ? "Yozuv saqlangan. Tirik bosh shu yozuvlardan hisoblanadi."
      : "Yozuv saqlangan. Partiya yopiq — tahrirlab bo'lmaydi.";
  };
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={[qator.nom, boshMatni(hodisaSoni(d)), bekor && "o'chirilgan"].filter(Boolean).join(" · ")}
    >
      <Pastsarlavha matn={[partiya.kod, partiya.xona, "Broyler"].filter(Boolean).join(" · ")} />
      {fotoKoradi && <FotoHisobot fotolar={d.fotolar} yoli={(id) => `/broyler/foto/${id}`} />}
      <IzohKartasi izoh={d.izoh} />
      <YozuvFaktlari faktlar={hodisaFaktlari(d, r)} />
      {nobudmi && (
        <>
          <YozuvTarixi
            izlar={d.tuzatishlar.map((iz) => ({
              ...yozuvIzKorinishi(iz, boshMatni),
              id: iz.id,
              bekor: iz.turi === "BEKOR",
            }))}
          />
          <NobudAmallari
            yoli={`/broyler/${batchId}/nobud/${hodisaId}`}
            d={d}
            huquq={huquq}
            onTafsilot={yuklash.ornat}
          />
        </>
      )}
      <QulfIzohi matn={yakun()} />
      {keldimi && faol && jojaTuzatadi && (
        <MatnTugma matn="Jo'ja xaridini tuzatish" onPress={() => och({ nom: "jojaTuzatish", batchId })} />
      )}
    </Sahifa>
  );
}

interface AmalProps {
  yoli: string;
  d: BoshHodisaTafsiloti;
  huquq: { tahrir: boolean; bekor: boolean };
  onTafsilot: YuklashNatijasi<BoshHodisaTafsiloti>["ornat"];
}

/** Corrects or voids a mortality entry, and tells beforehand how many birds that leaves. */
function NobudAmallari({ yoli, d, huquq, onTafsilot }: AmalProps) {
  const { yangila } = useIlova();
  const { tirikBosh, qator } = d;
  const joriy = d.joriy ?? qator.bosh;
  const tasir = (bosh: number) => {
    const keyin = nobudTirikKeyin(tirikBosh, joriy, bosh);
    return keyin == null ? null : `Tirik bosh ${sonMatn(tirikBosh)} → ${sonMatn(keyin)}`;
  };
  return (
    <YozuvAmallari<{ tafsilot: BoshHodisaTafsiloti | null }>
      yoli={yoli}
      vakolat={huquq}
      ochiq={d.partiya.kunlikQaydKutiladi}
      holat={d.holat}
      joriy={joriy}
      kasr={0}
      birlik="bosh"
      qiymatMatni={boshMatni}
      nom="Nobud"
      tavsif={hodisaVaqti(qator)}
      belgi="mortality.skull"
      qoshimcha={(bosh) => nobudTahrirOldiXatosi(tirikBosh, joriy, bosh)}
      tasirNeytral={(rejim, bosh) => nobudTasirNeytral(rejim, joriy, bosh)}
      matnlar={{ ...MATNLAR, tahrirTasiri: tasir, ochirishTasiri: tasir(0) }}
      onTayyor={({ tafsilot }) => {
        onTafsilot(tafsilot);
        yangila();
      }}
    />
  );
}
