import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { HaroratTafsiloti, HaroratTuzatishTanasi } from "@/data/daily/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { haroratKiritishXatosi } from "@/domain/core/harorat";
import { gradus } from "@/domain/core/haroratMatni";
import {
  haroratIzKorinishi,
  haroratJamiMatn,
  haroratKiritishNatijasi,
  haroratMeyorBelgisi,
  haroratTarixKorinishi,
} from "@/domain/core/haroratYozuvi";
import { sanaMatn } from "@/domain/core/sana";
import { yozuvVakolatBor } from "@/domain/core/yozuvAmali";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { FotoHisobot } from "@/ui/photos/FotoHisobot";
import type { YozuvAmalMatnlari } from "@/ui/records/turlar";
import { YozuvAmallari } from "@/ui/records/YozuvAmallari";
import { type YozuvFakti, YozuvFaktlari } from "@/ui/records/YozuvFaktlari";
import { IzohKartasi, QulfIzohi } from "@/ui/records/YozuvIzohlari";
import { YozuvTarixi } from "@/ui/records/YozuvTarixi";
import { useTema } from "@/ui/theme/tema";
import type { TemaRanglari } from "@/ui/theme/tokenlar";
import { haroratRangi } from "./haroratRangi";

const MATNLAR: YozuvAmalMatnlari = {
  tahrirIzoh: "Asl qiymat tarixda saqlanadi, kun o'rtachasi yangi qiymat bilan qayta hisoblanadi.",
  ochirishIzoh:
    "O'lchov tarixda «o'chirilgan» bo'lib qoladi, lekin kun o'rtachasiga va me'yordan tashqari soniga kirmaydi. Qaytarib bo'lmaydi.",
  tahrirKarta: "Qiymat xato yozilgan bo'lsa — asl qiymat tarixda qoladi",
  tahrirTasiri: () => "Kun o'rtachasi yangi qiymat bilan qayta hisoblanadi",
  ochirishKarta: "O'lchov noto'g'ri bo'lsa — kun o'rtachasiga kirmaydi",
  ochirishTasiri: "Kun o'rtachasidan chiqariladi; tarixda «o'chirilgan» bo'lib qoladi",
  tahrirPlaceholder: "Masalan: termometr noto'g'ri o'qildi",
  ochirishPlaceholder: "Masalan: boshqa xonada o'lchangan",
};

interface Props {
  batchId: string;
  olchovId: string;
}

/** One saved reading. */
export function HaroratOlchovTafsiloti({ batchId, olchovId }: Props) {
  const { r } = useTema();
  const { yangila } = useIlova();
  const vakolat = { tahrir: useQator("harorat.tahrir:yozuv"), bekor: useQator("harorat.bekor:yozuv") };
  const yoli = `/broyler/${batchId}/harorat/${olchovId}`;
  const yuklash = useOziniYuklash<HaroratTafsiloti>(yoli);
  const d = yuklash.data;
  if (!d) return <Yuklash sarlavha="O'lchov" {...yuklashHolati(yuklash)} />;

  const { partiya, qator } = d;
  const k = haroratTarixKorinishi(qator);
  const ochiq = partiya.kunlikQaydKutiladi;
  const yakun = () => {
    if (qator.bekor)
      return "O'lchov bekor qilingan. Kun qiymati — shu kundagi amaldagi o'lchovlar o'rtachasi.";
    return yozuvVakolatBor(vakolat) && !ochiq
      ? `O'lchov saqlangan. Partiya «${partiya.holatMatni}» — tahrirlash yopiq.`
      : "O'lchov saqlangan. Kun qiymati — shu kundagi barcha o'lchovlar o'rtachasi.";
  };
  return (
    <Sahifa ichki oddiyScroll sarlavha={`Harorat · ${k.qiymat}`}>
      <Pastsarlavha matn={[partiya.kod, partiya.xona, "Broyler"].filter(Boolean).join(" · ")} />
      <FotoHisobot fotolar={qator.fotolar} yoli={(id) => `/broyler/${batchId}/harorat-foto/${id}`} />
      <IzohKartasi izoh={qator.izoh} />
      <YozuvFaktlari faktlar={faktlari(d, r)} />
      <YozuvTarixi
        izlar={qator.izlar.map((iz) => ({
          ...haroratIzKorinishi(iz),
          id: iz.id,
          bekor: iz.turi === "BEKOR",
        }))}
      />
      <YozuvAmallari<{ tafsilot: HaroratTafsiloti | null }>
        yoli={yoli}
        vakolat={vakolat}
        ochiq={ochiq}
        holat={qator.bekor ? "BEKOR" : qator.izlar.length > 0 ? "TUZATILGAN" : "AMALDAGI"}
        joriy={qator.haroratC}
        kasr={2}
        birlik="°C"
        qiymatMatni={gradus}
        nom="O'lchov"
        tavsif={k.vaqt}
        belgi="utility.temperature"
        qoshimcha={haroratKiritishXatosi}
        tuzatishTanasi={(haroratC, sabab): HaroratTuzatishTanasi => ({
          haroratC,
          oldingi: qator.haroratC,
          sabab,
        })}
        matnlar={MATNLAR}
        onTayyor={({ tafsilot }) => {
          yuklash.ornat(tafsilot);
          yangila();
        }}
      />
      <QulfIzohi matn={yakun()} />
    </Sahifa>
  );
}

function faktlari({ qator, kun }: HaroratTafsiloti, r: TemaRanglari): YozuvFakti[] {
  const k = haroratTarixKorinishi(qator);
  const ogishRangi = k.ogish ? r[haroratRangi(k.ogish.holat).matn] : undefined;
  const belgi = haroratMeyorBelgisi({ meyorC: qator.meyorC, bekor: qator.bekor, ogish: k.ogish != null });
  const oraliq = haroratKiritishNatijasi(null, kun)?.pastSatr;
  const qiyos = () => {
    if (qator.meyorC == null) return "me'yor yo'q";
    return qator.bekor ? "—" : (k.ogish?.soz ?? "Norma");
  };
  const manba = () => {
    if (qator.kochirilgan) return "Kunlik qayddan (eski)";
    return qator.manba === "KUNLIK_QAYD" ? "Kunlik qayd" : "Harorat bo'limi";
  };
  const faktlar: (YozuvFakti | false)[] = [
    { nom: "Harorat", qiymat: k.qiymatMatni, katta: true, rang: qator.bekor ? r.matn2 : ogishRangi },
    qator.bekor && {
      belgi: "doc.closed",
      nom: "Holat",
      qiymat: "Bekor qilingan — kun o'rtachasiga kirmaydi",
      rang: r.yomon,
    },
    {
      belgi: belgi.ikonka,
      nom: "Me'yorga nisbatan",
      qiymat: qiyos(),
      rang: belgi.holat === "norma" ? r.yaxshiMatn : belgi.holat === "ogish" ? ogishRangi : undefined,
    },
    {
      belgi: "calendar.accent",
      nom: "Me'yor",
      qiymat:
        kun.meyorC == null || qator.meyorC == null
          ? "—"
          : [gradus(qator.meyorC), oraliq].filter(Boolean).join(" · "),
    },
    {
      belgi: "calendar.accent",
      nom: "Partiya kuni",
      qiymat: k.yoshChip ?? "—",
    },
    { belgi: "time.clock", nom: "Qachon", qiymat: qator.kochirilgan ? `${k.vaqt} (taxminiy)` : k.vaqt },
    { belgi: "people.accent", nom: "Kim yozdi", qiymat: k.kim },
    { belgi: "doc.outline", nom: "Qayerdan", qiymat: manba() },
    {
      belgi: "utility.temperature",
      nom: `${sanaMatn(qator.sana)} o'rtacha`,
      qiymat: haroratJamiMatn({
        haroratC: kun.agregat?.ortacha ?? null,
        haroratSoni: kun.agregat?.soni ?? 0,
      }),
    },
  ];
  return faktlar.filter((f) => f !== false);
}
