import { useState } from "react";
import type { TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { API_ENG_UZOQ_KUTISH_MS } from "@/data/net/sorov";
import { tarmoqHozirOflaynmi } from "@/data/net/tarmoq";
import { jamiSarlavhasi } from "@/data/period/davr";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { nobuddanKeyin } from "@/domain/core/boshHodisa";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunlikFormaFiltri, kunlikKorinish } from "@/queue/kunlik";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { useKorsatilgan } from "@/ui/forms/korsatilgan";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { useBosishKuni } from "@/ui/forms/useBosishKuni";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useJoyKunSoni, useNavAmallar } from "@/ui/nav/nav";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { BittaQiymatSahifa } from "@/ui/records/BittaQiymatSahifa";
import { meyorChizigi } from "@/ui/records/meyorQatori";
import { useIzohFoto } from "@/ui/records/useIzohFoto";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { JojasizOgoh } from "../day/JojasizOgoh";
import { useNobudYozilgan } from "../day/useNobudYozilgan";
import { nobudTanasi } from "./chiqimTanasi";
import { TovuqTarixi } from "./TovuqTarixi";
import { useSoyildi } from "./useSoyildi";
import { type TovuqSoniYuki, useTovuqSoni } from "./useTovuqSoni";

const SARLAVHA = "Chiqim";
const TABLAR = [
  { kalit: "NOBUD", nom: "Chiqim" },
  { kalit: "SOYILDI", nom: "So'yildi" },
] as const;

interface Props {
  batchId: string;
  /** A past day; without one today. */
  sana?: SanaKalit | null;
}

/** The birds that a batch lost on a day. */
export function NobudSahifa({ batchId, sana = null }: Props) {
  const yuki = useTovuqSoni(batchId, sana);
  const { yuklash, k } = yuki;
  if (!k) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati({ ...yuklash, data: k })} />;
  return <ChiqimForma key={`${batchId}:${sana}`} {...yuki} k={k} batchId={batchId} sana={sana} />;
}

interface FormaProps extends TovuqSoniYuki {
  k: TovuqSoniKorinishi;
  batchId: string;
  sana: SanaKalit | null;
}

function ChiqimForma(p: FormaProps) {
  const { k, batchId, sana } = p;
  const bugun = useBugunKun();
  const soyildiRuxsati = useQator("broyler.qayd:soyildi");
  const [tab, setTab] = useJoyHolati<(typeof TABLAR)[number]["kalit"]>("tab", "NOBUD");
  const nobud = useNobud(p);
  const soyildi = useSoyildi(k, batchId, sana, soyildiRuxsati);
  const soyishda = soyildiRuxsati && tab === "SOYILDI";
  const { partiya } = k;
  return (
    <BittaQiymatSahifa
      sarlavha={SARLAVHA}
      oxiri={
        <AnalitikaTugmasi
          manba={{ tur: "partiya", id: batchId }}
          {...(soyishda ? { bolim: "soyish", izoh: "So'yish analitikasi" } : { bolim: "nobud" })}
        />
      }
      pastSatr={[
        partiya.kod,
        partiya.xona,
        partiya.yoshKun != null && `${partiya.yoshKun}-kun`,
        sana == null ? `bugun ${sanaMatn(bugun)}` : sanaMatn(sana),
      ]
        .filter(Boolean)
        .join(" · ")}
      tablar={soyildiRuxsati && <SegmentTanlov katta variantlar={TABLAR} tanlangan={tab} onTanla={setTab} />}
      natija={null}
      royxat={(forma) => <TovuqTarixi k={k} davrYuki={p.davrYuki} boshi={forma} />}
      maydonKaliti={tab}
      {...(soyishda
        ? {
            ...soyildi,
            jami: null,
            meyor: null,
            tepa: soyildi.xabar && <XabarQatori turi="ogoh" matn={soyildi.xabar} />,
          }
        : nobud)}
    />
  );
}

/** Dead and culled birds: everything of their tab. */
function useNobud({ k, batchId, sana, kechagi, yuklash }: FormaProps) {
  const bugun = useBugunKun();
  const { yangila } = useIlova();
  const { oqimniYakunla } = useNavAmallar();
  const kunlikYubor = useKunlikYubor();
  const { band, xato, setXato, noaniq, yoz } = useYozuvYuborish("qoshadi", { yopadi: true });
  const yuborilgan = band || noaniq;
  const [matn, setMatn] = useJoyKunSoni("matn", "", yuborilgan);
  const [izoh, setIzoh] = useJoyKunSoni("izoh", "", yuborilgan);
  const foto = useIzohFoto(yuborilgan);
  const korsatilgan = useKorsatilgan<boolean>("nobud");
  const [ziddiyat, setZiddiyat] = useState<string | null>(null);

  const { partiya, balans, kelish, kunNobud } = k;
  const oqilgan = maydonniOqi(matn, 0);
  const nobud = oqilgan.ok ? oqilgan.qiymat : null;
  const ortiqcha = (nobuddanKeyin(balans.tirikBosh, nobud) ?? 0) < 0;
  const ochiq = partiya.kunlikQaydKutiladi && kelish != null;
  const kun = useBosishKuni(sana ?? bugun, yuborilgan || ziddiyat != null);
  const jamidaBor = !kechagi && (kunNobud?.jami ?? 0) > 0;
  const nobudBor = useNobudYozilgan(batchId, kun, yuklash.olingan) || jamidaBor;
  const qoshiladi = korsatilgan(matn !== "", nobudBor, kun);
  const boshlar = `${sonMatn(nobud)} bosh`;
  const tugmaMatni = () => {
    if (!ochiq) return "Yozuv yopiq";
    return matn.trim() === "" ? "Majburiy: chiqim soni" : "Chiqimni saqlash";
  };

  const yubor = (ziddiyatTasdiq: boolean) => {
    const yol = `/broyler/${batchId}/nobud`;
    const tana = (fotolar: readonly object[]) =>
      nobudTanasi({ nobud, izoh, fotolar, ziddiyatTasdiq, sana: kun });
    return yoz(
      { yol, tana: tana(foto.fotolar.map(({ uri }) => ({ uri }))) },
      (kalit) =>
        kunlikYubor({
          yol,
          tana: tana(foto.yuborish()),
          idempotencyKey: kalit,
          korinish: kunlikKorinish(`Chiqim · ${partiya.kod}`, [["Chiqim", `${nobud} bosh`]]),
          kutishMs: API_ENG_UZOQ_KUTISH_MS,
        }),
      {
        rad: (x) => {
          if (x.kod !== "OGOHLANTIRISH") return false;
          setZiddiyat(x.message);
          return true;
        },
        keyin: () => {
          setZiddiyat(null);
          yangila();
          oqimniYakunla("tovuqSoni", { nom: "tovuqSoni", batchId });
        },
        kapsula: (natija) =>
          saqlashKapsulasi({ ...natija, bolim: "Chiqim", qisqa: partiya.kod, qiymat: boshlar }),
      },
    );
  };

  return {
    jami: kunNobud
      ? {
          ikonka: "mortality.skull",
          sarlavha: jamiSarlavhasi(sana),
          qiymat: kechagi ? "—" : `${sonMatn(kunNobud.jami)} bosh`,
        }
      : null,
    meyor: kunNobud && !kechagi ? meyorChizigi("nobud", kunNobud.jami, nobud, kunNobud.meyor, "bosh") : null,
    tepa: kelish == null && <JojasizOgoh batchId={batchId} />,
    maydon: {
      sarlavha: "Chiqim soni",
      tushuntirish: "Chiqim bo'lgan bosh soni. Tirik bosh shu songa o'zi kamayadi.",
      belgi: "mortality.skull",
      birlik: "bosh",
      kasr: 0,
      qiymat: matn,
      onChange: setMatn,
      xato: ortiqcha ? `Tirik boshdan (${sonMatn(balans.tirikBosh)}) ko'p` : null,
    },
    izoh: {
      qiymat: izoh,
      onChange: setIzoh,
      placeholder: "Izoh yozing yoki rasm qo'shing… (qayerda, nima bo'ldi)",
      foto,
    },
    navbat: kunlikFormaFiltri({ tur: "partiya", id: batchId }, kun, ["/broyler/:id/nobud"]),
    cta: {
      matn: tugmaMatni(),
      ochiq: ochiq && nobud != null && !ortiqcha,
      yuklanmoqda: band,
      // Nobody can be asked when it leaves the queue; what the day had already stood above the button as it was typed
      onPress: () => void yubor(qoshiladi && tarmoqHozirOflaynmi()),
      xato: ziddiyat == null ? xato : null,
    },
    oynalar: (
      <TasdiqOynasi
        korinadi={ziddiyat != null}
        amal={`Chiqim: ${boshlar}`}
        qatorlar={[{ belgi: "status.warning", sarlavha: "Ziddiyat", qiymat: ziddiyat ?? "" }]}
        tasdiqMatni="Baribir yozish"
        xato={xato}
        onTasdiq={() => yubor(true)}
        onBekor={() => {
          setZiddiyat(null);
          setXato(null);
        }}
      />
    ),
  };
}
