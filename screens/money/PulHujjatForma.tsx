import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulHisoblariJavobi } from "@/data/money/javoblar";
import type { BoshlangichPulTanasi } from "@/data/money/tanalar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn, somniOqi } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { pulSom } from "@/domain/trade/summa";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { qoldiqIzohi, useKeshHolati } from "@/ui/money/keshHolati";
import { useHujjatga, useJoyHolati, useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

const SARLAVHA = "Boshlangʻich qoldiq · pul";

/** The opening balance of one money account. */
export function PulHujjatForma() {
  const yuklash = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const keshHolati = useKeshHolati(yuklash);
  const bugun = useBugunKun();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const { band, xato, setXato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [kun, setKun] = useJoyKuni();
  const [hisobId, setHisobId] = useJoyTanlovi<string | null>("hisob", null);
  const [summa, setSumma] = useJoyHolati("summa", "");
  const [dalilMatni, setDalilMatni] = useJoyHolati("dalil", "");
  const [izoh, setIzoh] = useJoyHolati("izoh", "");
  const [tasdiq, setTasdiq] = useState(false);

  if (!yuklash.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const sana = kun ?? bugun;
  const dalil = dalilMatni.trim();
  const hisoblar = yuklash.data.hisoblar.filter((h) => h.active);
  const hisob = hisoblar.find((h) => h.id === hisobId);
  const { summaTiyin, xato: summaXatosi } = somniOqi(summa);

  const saqla = () => {
    const yol = "/pul/boshlangich";
    const tana: BoshlangichPulTanasi = { sana, hisobId, summaTiyin, dalil, izoh: izoh.trim() || null };
    return yoz({ yol, tana }, (kalit) => api<{ id: string }>("POST", yol, tana, kalit), {
      keyin: ({ id }) => {
        setTasdiq(false);
        yangila();
        hujjatga(id && { nom: "pulHujjat", id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Boshlangʻich qoldiq", qiymat: pulSom(summaTiyin ?? 0) }),
    });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={tasdiq ? null : xato}
          matn="Qoldiqni tekshirish"
          navbatsiz="boshlangich"
          yuklanmoqda={band}
          ochiq={(summaTiyin ?? 0) > 0 && hisob !== undefined && dalil !== ""}
          onPress={() => {
            setXato(null);
            setTasdiq(true);
          }}
        />
      }
    >
      <SanaMaydon
        sarlavha="Hisob boshlanish sanasi"
        majburiy
        qiymat={sana}
        onChange={setKun}
        engKech={bugun}
      />
      <SonMaydon
        sarlavha="Summa"
        majburiy
        musbat
        belgi="money.coins.flat"
        birlik="soʻm"
        kasr={2}
        qiymat={summa}
        onChange={setSumma}
        xato={summaXatosi}
      />
      <TanlovMaydon
        sarlavha="Tegishli hisob"
        majburiy
        belgi="money.bank"
        variantlar={hisoblar.map(({ id, nom, qoldiqTiyin }) => ({
          id,
          matn: nom,
          izoh: qoldiqIzohi(qoldiqTiyin, keshHolati),
        }))}
        tanlangan={hisobId}
        onTanla={setHisobId}
      />
      <MatnMaydon
        sarlavha="Manba / dalil"
        majburiy
        placeholder="Tasdiqlangan boshlangʻich hisob"
        qiymat={dalilMatni}
        onChange={setDalilMatni}
      />
      <MatnMaydon sarlavha="Izoh" placeholder="Tarixiy qoldiq" qiymat={izoh} onChange={setIzoh} />
      <Info matn="Hisob boshlanishidagi qoldiq: sotuv yoki kirim tarixi yaratilmaydi; bir hisobga bir marta." />
      <TasdiqOynasi
        korinadi={tasdiq}
        amal={SARLAVHA}
        qatorlar={[
          { belgi: "calendar.accent", sarlavha: "Sana", qiymat: sanaMatn(sana) },
          { belgi: "money.bank", sarlavha: "Hisob", qiymat: hisob?.nom ?? "—" },
          { belgi: "money.coins.flat", sarlavha: "Summa", qiymat: pulMatn(summaTiyin) },
          { belgi: "doc.outline", sarlavha: "Manba / dalil", qiymat: dalil },
        ]}
        xato={xato}
        onTasdiq={saqla}
        onBekor={() => setTasdiq(false)}
      />
    </Sahifa>
  );
}
