import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { SoyildiKunJavobi, TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { nobuddanKeyin } from "@/domain/core/boshHodisa";
import { KALK_BOSH, type KalkHolat } from "@/domain/core/kalkulyator";
import { sonMatn } from "@/domain/core/son";
import { kunSoyildiKorinishi, soyildiBoshXatosi } from "@/domain/core/soyilganBosh";
import type { SanaKalit } from "@/domain/core/turlar";
import { type KalkHodisasi, kalkJurnalKorinishi } from "@/domain/trade/kalkJurnal";
import { boshKalkNatijasi, boshKalkOstki, boshMatni, kalkVaraqAmal } from "@/domain/trade/kalkVaraq";
import { KalkVaraq } from "@/ui/calculator/KalkVaraq";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyKunSoni, useNavAmallar } from "@/ui/nav/nav";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { soyildiTanasi } from "./chiqimTanasi";

/** Birds that went to slaughter, written by hand: everything of their tab. `ochiqQator`: the user may write them. */
export function useSoyildi(
  k: TovuqSoniKorinishi,
  batchId: string,
  sana: SanaKalit | null,
  ochiqQator: boolean,
) {
  const bugun = useBugunKun();
  const kun = sana ?? bugun;
  const { yangila } = useIlova();
  const { oqimniYakunla } = useNavAmallar();
  const { post, navbatniOch } = useNavbatliYuborish();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [matn, setMatn] = useJoyKunSoni("soyildi", "");
  const [izoh, setIzoh] = useJoyKunSoni("soyildi izohi", "");
  const [kalk, setKalk] = useJoyKunSoni<KalkHolat | null>("soyildi kalkulyatori", null);
  const [jurnal, setJurnal] = useJoyKunSoni<readonly KalkHodisasi[]>("soyildi jurnali", []);
  const { data: kunJavobi } = useOziniYuklash<SoyildiKunJavobi>(
    ochiqQator ? `/soyildi/kun?sana=${kun}` : null,
  );

  const { partiya, balans, kelish } = k;
  const oqilgan = maydonniOqi(matn, 0);
  const bosh = oqilgan.ok ? oqilgan.qiymat : null;
  const maydonXatosi = () => {
    if ((nobuddanKeyin(balans.tirikBosh, bosh) ?? 0) < 0)
      return `Tirik boshdan (${sonMatn(balans.tirikBosh)}) ko'p`;
    return bosh == null ? null : soyildiBoshXatosi(bosh);
  };
  const boshXatosi = maydonXatosi();
  const ochiq = partiya.kunlikQaydKutiladi && kelish != null;
  const tugmaMatni = () => {
    if (!ochiq) return "Yozuv yopiq";
    return matn.trim() === "" ? "Majburiy: so'yilgan bosh" : "So'yilganni saqlash";
  };

  const saqla = () => {
    const yol = `/broyler/${batchId}/soyildi`;
    const tana = soyildiTanasi({ sana: kun, bosh, izoh });
    const korinish = {
      sarlavha: "So'yildi",
      qatorlar: [
        { yorliq: "Partiya", qiymat: partiya.kod },
        { yorliq: "Bosh", qiymat: sonMatn(bosh) },
      ],
    };
    void yoz(
      { yol, tana },
      (kalit) => post({ marshrut: "/broyler/:batchId/soyildi", yol, tana, kalit, korinish }),
      {
        keyin: (natija) => {
          yangila();
          if (natija.navbatda) navbatniOch(natija.id);
          else oqimniYakunla("tovuqSoni", { nom: "tovuqSoni", batchId });
        },
        kapsula: (natija) =>
          saqlashKapsulasi({ ...natija, bolim: "So'yildi", qiymat: `${sonMatn(bosh)} bosh` }),
      },
    );
  };

  const kalkTasdiq = () => {
    const natija = kalk && boshKalkNatijasi(kalk).bosh;
    if (natija == null) return;
    setMatn(boshMatni(natija));
    setKalk(null);
  };

  return {
    cta: {
      matn: tugmaMatni(),
      ochiq: ochiq && bosh != null && boshXatosi == null,
      yuklanmoqda: band,
      onPress: saqla,
      xato,
    },
    maydon: {
      sarlavha: "So'yilgan bosh",
      tushuntirish: "So'yishga ketgan bosh soni. Tirik bosh shu songa kamayadi; ombor va pulga tegmaydi.",
      belgi: "revavez.hen.hero",
      birlik: "bosh",
      kasr: 0,
      qiymat: matn,
      onChange: setMatn,
      xato: boshXatosi,
      maslahat: null,
      onKalkPress: () => setKalk({ ...KALK_BOSH, joriy: matn.replace(/\s/g, "") }),
    },
    izoh: { qiymat: izoh, onChange: setIzoh, placeholder: "Izoh (ixtiyoriy)" },
    xabar: kunJavobi
      ? kunSoyildiKorinishi(kunJavobi.bugunSavdoBoshi, kunJavobi.qoldaBoshi, kunJavobi.sana, bugun).izoh
      : null,
    oynalar: kalk && (
      <KalkVaraq
        h={kalk}
        boshRejimi
        ostki={boshKalkOstki("soyildi", partiya.kod)}
        tozalashMumkin={matn !== ""}
        xato={boshKalkNatijasi(kalk).xato}
        tarix={kalkJurnalKorinishi(jurnal)}
        onHodisa={(hodisa) => setJurnal((hozir) => [...hozir, { ...hodisa, q: "soyildi" }])}
        onAmal={(amal) => setKalk((hozir) => hozir && kalkVaraqAmal(hozir, amal, "bosh"))}
        onTasdiq={kalkTasdiq}
        onYop={() => setKalk(null)}
      />
    ),
  };
}
