import { API_ENG_UZOQ_KUTISH_MS } from "@/data/net/sorov";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { haroratKiritishXatosi } from "@/domain/core/harorat";
import { haroratJamiMatn, haroratKiritishNatijasi } from "@/domain/core/haroratYozuvi";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunlikFormaFiltri, kunlikKorinish } from "@/queue/kunlik";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { useBosishKuni } from "@/ui/forms/useBosishKuni";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyKunSoni, useNavAmallar } from "@/ui/nav/nav";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { BittaQiymatSahifa } from "@/ui/records/BittaQiymatSahifa";
import { useIzohFoto } from "@/ui/records/useIzohFoto";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { haroratTanasi } from "./haroratTanasi";
import { useHaroratKuni } from "./useHaroratKuni";

const MARSHRUT = "/broyler/:id/harorat";

interface Props {
  batchId: string;
  sana?: SanaKalit;
}

/** Takes one reading; there may be any number of them a day. */
export function HaroratKiritish({ batchId, sana }: Props) {
  const { oqimniYakunla } = useNavAmallar();
  const { yangila } = useIlova();
  const yubor = useKunlikYubor();
  const ruxsat = useQator("broyler.qayd:harorat");
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi", { yopadi: true });
  const { yuklash, data, kunSanasi, eski } = useHaroratKuni(batchId, sana);
  const yuborilgan = band || noaniq;
  const kun = useBosishKuni(kunSanasi, yuborilgan);
  const [matn, setMatn] = useJoyKunSoni("matn", "", yuborilgan);
  const [izoh, setIzoh] = useJoyKunSoni("izoh", "", yuborilgan);
  const foto = useIzohFoto(yuborilgan);
  useKunlikYuborildiQayta(yuklash.qayta);
  if (!data) return <Yuklash sarlavha="Harorat" {...yuklashHolati(yuklash)} />;

  const { partiya, bugun } = data;
  const oqilgan = maydonniOqi(matn, 2);
  const haroratC = oqilgan.ok ? oqilgan.qiymat : null;
  const qiymatXatosi = haroratC == null ? null : haroratKiritishXatosi(haroratC);
  const yaroqli = qiymatXatosi == null ? haroratC : null;
  const tugmaMatni = () => {
    if (!partiya.kunlikQaydKutiladi) return "Yozuv yopiq";
    if (!ruxsat) return "Ruxsat yo'q";
    return haroratC == null ? "Majburiy: harorat" : "Haroratni saqlash";
  };

  const saqla = async () => {
    if (yaroqli == null) return;
    const qiymat = `${yaroqli} °C`;
    const yol = `/broyler/${batchId}/harorat`;
    const tana = haroratTanasi({ haroratC: yaroqli, izoh, fotolar: foto.yuborish(), sana: kun });
    const korinish = kunlikKorinish(`Harorat · ${partiya.kod}`, [["Harorat", qiymat]]);
    await yoz(
      // megabytes of photos are told apart by their addresses
      { yol, tana: { ...tana, fotolar: foto.fotolar.map(({ uri }) => uri) } },
      (idempotencyKey) => yubor({ yol, tana, idempotencyKey, korinish, kutishMs: API_ENG_UZOQ_KUTISH_MS }),
      {
        keyin: () => {
          yangila();
          oqimniYakunla("harorat", { nom: "harorat", batchId, ...(sana && { sana }) });
        },
        kapsula: (javob) => saqlashKapsulasi({ bolim: "Harorat", qisqa: partiya.kod, qiymat, ...javob }),
      },
    );
  };

  const agregat = bugun.agregat;
  const natija = haroratKiritishNatijasi(yaroqli, bugun);
  return (
    <BittaQiymatSahifa
      sarlavha="Harorat"
      oxiri={
        <AnalitikaTugmasi
          manba={{ tur: "partiya", id: batchId }}
          bolim="harorat"
          izoh="Harorat analitikasi"
        />
      }
      pastSatr={[
        partiya.kod,
        partiya.xona,
        partiya.yoshKun != null && `${partiya.yoshKun}-kun`,
        `${sana ? "" : "bugun "}${sanaMatn(kunSanasi)}`,
      ]
        .filter(Boolean)
        .join(" · ")}
      jami={{
        ikonka: "utility.temperature",
        sarlavha: sana ? `${sanaMatn(sana)} o'rtacha` : "Bugun o'rtacha",
        qiymat: eski
          ? "—"
          : haroratJamiMatn({ haroratC: agregat?.ortacha ?? null, haroratSoni: agregat?.soni ?? 0 }),
      }}
      meyor={null}
      maydon={{
        sarlavha: "Harorat (°C)",
        birlik: "°C",
        belgi: "utility.temperature",
        kasr: 2,
        qiymat: matn,
        onChange: setMatn,
        xato: qiymatXatosi,
        tushuntirish:
          "Xonadagi havo harorati, °C (−40…60). Kunda istalgancha o'lchash mumkin — har biri tarixga alohida yoziladi, kun qiymati o'rtacha.",
      }}
      izoh={{
        qiymat: izoh,
        onChange: setIzoh,
        placeholder: "Izoh yozing yoki rasm qo'shing… (qayerda o'lchandi, nima qilindi)",
        foto,
      }}
      natija={
        natija && {
          ikonka: "utility.temperature",
          sarlavha: natija.sarlavha,
          pastSatr: natija.pastSatr ?? undefined,
          qiymat: natija.qiymat,
        }
      }
      navbat={kunlikFormaFiltri({ tur: "partiya", id: batchId }, kunSanasi, [MARSHRUT])}
      cta={{
        matn: tugmaMatni(),
        ochiq: partiya.kunlikQaydKutiladi && ruxsat && yaroqli != null,
        yuklanmoqda: band,
        xato,
        onPress: saqla,
      }}
    />
  );
}
