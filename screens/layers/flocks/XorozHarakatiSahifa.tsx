import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { XorozHarakatiTanasi } from "@/data/layers/javoblar";
import { podaAmalYoli } from "@/data/layers/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import type { BugunJavobi } from "@/data/today/javoblar";
import { MINUS } from "@/domain/core/matn";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useJoyHolati, useJoyKuni, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { donaOqi } from "../donaOqi";
import { chiqimXatosi } from "./podaHarakatlari";
import { usePodaKuni } from "./podaKuni";

const SARLAVHA = "Xo'roz harakati";

const XOROZ_HARAKATLARI = [
  { kalit: "KIRIM", nom: "Kirim" },
  { kalit: "KOCHIRISH", nom: "Ko'chirish (boshqa ona podaga)" },
  { kalit: "CHIQIM", nom: "Chiqim (almashtirish)" },
] as const;
type XorozHarakati = (typeof XOROZ_HARAKATLARI)[number]["kalit"];

/** Roosters of a parent flock: bought in, moved to another flock, or replaced. */
export function XorozHarakatiSahifa({ flockId, sana }: { flockId: string; sana?: SanaKalit | null }) {
  const [tanlanganKun, setTanlanganKun] = useJoyKuni(sana);
  const poda = usePodaKuni(flockId, null);
  const ilova = useYuklash<BugunJavobi>(OFLAYN_YOL.bugun);
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [turi, setTuri] = useJoyTanlovi<XorozHarakati | null>("turi", null);
  const [boshMatni, setBosh] = useJoyHolati("bosh", "");
  const [manzilFlockId, setManzil] = useJoyTanlovi<string | null>("manzilFlockId", null);
  const [hujjatMatni, setHujjat] = useJoyHolati("hujjat", "");
  const [sababMatni, setSabab] = useJoyHolati("sabab", "");
  const [izoh, setIzoh] = useJoyHolati("izoh", "");
  const [tasdiq, setTasdiq] = useState(false);

  const k = poda.data?.poda;
  if (!k || !ilova.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(poda, ilova)} />;

  const kun = tanlanganKun ?? poda.bugun;
  const manzillar = ilova.data.birliklar.filter((b) => b.turi === "ONA_PODA" && b.id !== flockId);
  const manzil = manzillar.find((b) => b.id === manzilFlockId);
  const kirim = turi === "KIRIM";
  const kochadi = turi === "KOCHIRISH";
  const bosh = donaOqi(boshMatni);
  const boshlar = sonMatn(bosh);
  const sabab = sababMatni.trim();
  const manbaHujjat = hujjatMatni.trim();
  const chiqadi = kochadi || turi === "CHIQIM";
  const kirimXatosi = bosh != null && bosh <= 0 ? "0 dan katta bo'lsin" : null;
  const boshXatosi = chiqadi ? chiqimXatosi(poda.nusxa ? null : k.xorozSoni, bosh) : kirimXatosi;
  const tayyor =
    turi != null &&
    bosh != null &&
    boshXatosi == null &&
    sabab !== "" &&
    (!kochadi || manzil !== undefined) &&
    (!kirim || manbaHujjat !== "");

  const tasir = {
    KIRIM: `${k.kod}: +${boshlar} xo'roz`,
    KOCHIRISH: `${k.kod}: ${MINUS}${boshlar} → ${manzil?.kod ?? ""}: +${boshlar}`,
    CHIQIM: `${k.kod}: ${MINUS}${boshlar} xo'roz`,
  };
  const saqla = () => {
    const yol = podaAmalYoli(flockId, "xoroz");
    const tana: XorozHarakatiTanasi = {
      sana: kun,
      turi,
      bosh,
      sabab,
      izoh: izoh.trim() || null,
      ...(kochadi && { manzilFlockId }),
      ...(kirim && { manbaHujjat }),
    };
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        setTasdiq(false);
        yangila();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Xo'roz", qiymat: `${boshlar} bosh` }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={tasdiq ? null : xato}
          matn="Harakatni tasdiqlash"
          ikonka="check"
          ochiq={tayyor}
          yuklanmoqda={band}
          onPress={() => setTasdiq(true)}
        />
      }
    >
      <SanaMaydon
        sarlavha="Sana"
        majburiy
        qiymat={kun}
        onChange={setTanlanganKun}
        engErta={k.joylashganSana ?? undefined}
        engKech={poda.bugun}
      />
      <OqishMaydon
        sarlavha="Ona poda"
        belgi="revavez.hen.hero"
        qiymat={`${k.kod} · ${sonMatn(k.xorozSoni)} xo'roz`}
      />
      <TanlovMaydon
        sarlavha="Harakat turi"
        majburiy
        belgi="action.swap"
        placeholder="Kirim / Ko'chirish / Chiqim"
        tushuntirish="Xo'roz chiqimi yoki sotuvi — poda harakati / savdo orqali."
        variantlar={XOROZ_HARAKATLARI.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
        tanlangan={turi}
        onTanla={(id) => setTuri(id as XorozHarakati)}
      />
      <SonMaydon
        sarlavha="Bosh soni"
        majburiy
        kasr={0}
        birlik="bosh"
        belgi="revavez.rooster"
        qiymat={boshMatni}
        onChange={setBosh}
        xato={boshXatosi}
      />
      {kochadi && (
        <TanlovMaydon
          sarlavha="Manzil"
          majburiy
          belgi="expense.rent"
          placeholder={manzillar.length === 0 ? "Boshqa ona poda yo'q" : "Tanlang"}
          ochiq={manzillar.length > 0}
          variantlar={manzillar.map(({ id, kod, xona }) => ({
            id,
            matn: [kod, xona].filter(Boolean).join(" · "),
          }))}
          tanlangan={manzilFlockId}
          onTanla={setManzil}
        />
      )}
      {kirim && (
        <MatnMaydon
          sarlavha="Manba hujjati"
          majburiy
          belgi="expense.receipt.reference"
          placeholder="X-021"
          maxUzunlik={60}
          qiymat={hujjatMatni}
          onChange={setHujjat}
        />
      )}
      <MatnMaydon
        sarlavha="Sabab"
        majburiy
        belgi="expense.receipt.reference"
        placeholder="Almashtirish"
        maxUzunlik={200}
        qiymat={sababMatni}
        onChange={setSabab}
      />
      <MatnMaydon
        sarlavha="Izoh"
        belgi="note.chat"
        placeholder="Ixtiyoriy"
        maxUzunlik={500}
        qiymat={izoh}
        onChange={setIzoh}
      />
      <TasdiqOynasi
        korinadi={tasdiq}
        amal={`Xo'roz: ${XOROZ_HARAKATLARI.find((h) => h.kalit === turi)?.nom ?? ""}`}
        qatorlar={[
          { belgi: "revavez.rooster", sarlavha: "Ta'sir", qiymat: turi == null ? "" : tasir[turi] },
          { belgi: "calendar.accent", sarlavha: "Sana", qiymat: sanaMatn(kun) },
          { belgi: "expense.receipt.reference", sarlavha: "Sabab", qiymat: sabab },
        ]}
        xato={xato}
        onTasdiq={saqla}
        onBekor={() => setTasdiq(false)}
      />
    </Sahifa>
  );
}
