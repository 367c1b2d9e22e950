import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulHisoblariJavobi } from "@/data/money/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useBugunKun } from "@/data/today/useBugun";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { hisobMablagPrevyu } from "@/domain/trade/mablag";
import { pulSom, summaTiyin } from "@/domain/trade/summa";
import { hisobChiqimXatosi } from "@/domain/trade/tolov";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { useChiqishQoriqchi } from "@/ui/money/chiqish";
import { formaHisobi, hisobIkonka, hisobVariant } from "@/ui/money/formaHisobi";
import { CtaXato, HisobMablagOgohi, SummaMaydon } from "@/ui/money/formaQismlari";
import { hisobJoyi } from "@/ui/money/hisobMatnlari";
import { qoldiqIzohi, useKeshHolati } from "@/ui/money/keshHolati";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulMaydonQutisi } from "@/ui/money/PulMaydonQutisi";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulVaraqTutqich } from "@/ui/money/PulVaraq";
import { EGA_TASIR_TURI, tasirRangi, tasirTonu } from "@/ui/money/tasirTonu";
import { PulCta } from "@/ui/money/tugmalar";
import { usePulYuborish } from "@/ui/money/yuborish";
import { useNavAmallar } from "@/ui/nav/nav";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import {
  EGA_AMALLARI,
  type EgaMaydonlari,
  type EgaPulTuri,
  type EgaYonalishi,
  egaSorovi,
} from "./pulSorovlari";
import { BOSH_SANA_IZOH } from "./sanaIzoh";
import { TanlovQatori } from "./TanlovQatori";

const QARZ_IZOHI: Record<EgaYonalishi, string> = {
  KIRITISH: "Ega qarz beradi — qaytariladi",
  OLISH: "Egadan olingan qarz qaytariladi (qoldiqdan oshmaydi)",
};
const IZOH_MAX = 200;

export interface PulEgaFormaProps {
  yonalish?: EgaYonalishi;
  turi?: EgaPulTuri;
  hisobId?: string | null;
}

/** An owner puts money into the farm, lends it, or gets it back. */
export function PulEgaForma({ yonalish = "KIRITISH", turi = "KAPITAL", hisobId = null }: PulEgaFormaProps) {
  const yuklash = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const k = useKeshHolati(yuklash);
  const bugun = useBugunKun();
  const { men } = useSessiya();
  const { orqaga, oqimniYakunla } = useNavAmallar();
  const { r } = useTema();
  const [m, qoy] = useMaydonlar<EgaMaydonlari>(() => ({
    ...BOSH_SANA_IZOH,
    yonalish,
    turi,
    xom: "",
    egaId: null,
    hisobId,
  }));
  const [oyna, setOyna] = useState<"turi" | "ega" | "hisob" | "sana" | null>(null);
  const yop = () => setOyna(null);
  const { band, xato, mablag, yubor } = usePulYuborish();
  const chiqish = useChiqishQoriqchi(m.xom !== "" || m.izoh.trim() !== "", orqaga);

  const qarzmi = m.turi === "QARZ";
  const olinadi = m.yonalish === "OLISH";
  const nomi = EGA_AMALLARI[m.turi][m.yonalish];
  const sarlavha = qarzmi ? (olinadi ? nomi : "Egadan qarz olish") : "Ega mablagʻi";
  const boshi = <PulFormaSarlavha sarlavha={sarlavha} yopish={chiqish.yop} />;
  const tutqich = <PulVaraqTutqich style={{ marginBottom: -4 }} />;
  if (!yuklash.data)
    return (
      <PulSahifa ust={tutqich} sarlavha={boshi}>
        <YuklashTanasi {...yuklashHolati(yuklash)} />
        {chiqish.oyna}
      </PulSahifa>
    );

  const xodimlar = yuklash.data.xodimlar ?? [];
  const hisoblar = yuklash.data.hisoblar.filter((h) => h.active);
  const ega = xodimlar.find(({ id }) => id === (m.egaId ?? men?.foydalanuvchi.id));
  const hisob = formaHisobi(hisoblar, m.hisobId);
  const sana = m.kun ?? bugun;
  const summa = summaTiyin(m.xom);
  const chiqimXatosi = olinadi && summa != null ? hisobChiqimXatosi(summa) : null;
  const kam = olinadi ? hisobMablagPrevyu(hisoblar, hisob?.id ?? null, summa, k) : null;
  const tasir = summa ? (olinadi ? -summa : summa) : null;
  const tasirQatori = (tasirTuri: string) => ({
    qiymat: pulSom(tasir, { ishorali: true }),
    qiymatRang: tasir == null ? r.matn2 : tasirRangi(tasirTonu(tasirTuri, tasir), r),
  });

  const saqla = () =>
    yubor(egaSorovi(m, { bugun, ega, hisob }), {
      bolim: nomi,
      qisqa: ega?.ism,
      keyin: () => oqimniYakunla("egaMablagi", { nom: "egaMablagi", segment: qarzmi ? "qarz" : "kapital" }),
    });

  return (
    <PulSahifa
      ust={tutqich}
      sarlavha={boshi}
      cta={
        <>
          <CtaXato xato={xato} mablag={kam ? null : mablag} />
          <PulCta
            matn={qarzmi ? sarlavha : olinadi ? "Olishni tasdiqlash" : "Kiritishni tasdiqlash"}
            band={band}
            ochiq={!!summa && chiqimXatosi == null && kam == null && !!ega && !!hisob}
            onPress={saqla}
          />
        </>
      }
    >
      <PulSegmentV2
        urgu
        variantlar={[
          { kalit: "KIRITISH", nom: qarzmi ? "Qarz olish" : "Kiritish" },
          { kalit: "OLISH", nom: qarzmi ? "Qarz qaytarish" : "Olish" },
        ]}
        tanlangan={m.yonalish}
        onTanla={(yangi: EgaYonalishi) => qoy({ yonalish: yangi })}
      />
      <SummaMaydon xom={m.xom} onChange={(xom) => qoy({ xom })} xato={!!(chiqimXatosi ?? kam)} />
      {chiqimXatosi && <PulOgohQator ton="yomon" matn={chiqimXatosi} />}
      <PulGuruhKarta>
        <TanlovQatori
          birinchi
          ikonka="wallet-outline"
          yorliq="Turi"
          qiymat={nomi}
          onPress={() => setOyna("turi")}
        />
        <TanlovQatori ikonka="person-outline" yorliq="Ega" qiymat={ega?.ism} onPress={() => setOyna("ega")} />
        <TanlovQatori
          ikonka={hisobIkonka(hisob?.turi)}
          yorliq="Hisob"
          qiymat={hisob?.nom}
          onPress={() => setOyna("hisob")}
        />
        <TanlovQatori
          ikonka="calendar-outline"
          yorliq="Sana"
          qiymat={kunOyMatn(sana, true)}
          onPress={() => setOyna("sana")}
        />
      </PulGuruhKarta>
      <PulGuruhKarta>
        <PulMaydonQutisi
          birinchi
          yorliq="Izoh"
          a11y="Izoh, ixtiyoriy"
          placeholder="Izoh (ixtiyoriy)"
          engUzun={IZOH_MAX}
          qiymat={m.izoh}
          onChange={(izoh) => qoy({ izoh })}
        />
      </PulGuruhKarta>
      {olinadi && (
        <HisobMablagOgohi
          hisoblar={hisoblar}
          hisobId={hisob?.id ?? null}
          summaTiyin={summa}
          k={k}
          sana={m.kun}
          onBoshqaHisob={() => setOyna("hisob")}
        />
      )}
      {!olinadi && !qarzmi && (
        <PulOgohQator ton="info" matn="Qaytariladigan mablagʻ uchun «Egadan qarz» turini tanlang." />
      )}
      <PulGuruhSarlavha tur="bolim" matn="Taʻsiri" />
      <PulGuruhKarta>
        <PulQatorForma
          birinchi
          ikonka={hisobIkonka(hisob?.turi)}
          yorliq={hisobJoyi(hisob, "ga")}
          {...tasirQatori("hisob")}
        />
        <PulQatorForma
          ikonka="bar-chart-outline"
          yorliq={qarzmi ? "Egaga qarzga" : "Kapitalga"}
          {...tasirQatori(EGA_TASIR_TURI[m.turi])}
        />
      </PulGuruhKarta>
      {chiqish.oyna}

      <TanlovOynasi
        korinadi={oyna === "turi"}
        sarlavha="Turi"
        variantlar={[
          { id: "KAPITAL", matn: EGA_AMALLARI.KAPITAL[m.yonalish], izoh: "Kapital — qaytarilmaydi" },
          { id: "QARZ", matn: EGA_AMALLARI.QARZ[m.yonalish], izoh: QARZ_IZOHI[m.yonalish] },
        ]}
        tanlangan={m.turi}
        onTanla={(id) => {
          yop();
          qoy({ turi: id === "QARZ" ? "QARZ" : "KAPITAL" });
        }}
        onYop={yop}
      />
      <TanlovOynasi
        korinadi={oyna === "ega"}
        sarlavha="Ega"
        variantlar={xodimlar.map(({ id, ism }) => ({ id, matn: ism }))}
        tanlangan={ega?.id ?? null}
        onTanla={(egaId) => {
          yop();
          qoy({ egaId });
        }}
        onYop={yop}
      />
      <TanlovOynasi
        korinadi={oyna === "hisob"}
        sarlavha="Hisob"
        variantlar={hisoblar.map((h) => hisobVariant(h, qoldiqIzohi(h.qoldiqTiyin, k)))}
        tanlangan={hisob?.id ?? null}
        onTanla={(id) => {
          yop();
          qoy({ hisobId: id });
        }}
        onYop={yop}
      />
      <SanaTanlagich
        korinadi={oyna === "sana"}
        qiymat={sana}
        bugun={bugun}
        engKech={bugun}
        onTanla={(kun) => qoy({ kun })}
        onYop={yop}
      />
    </PulSahifa>
  );
}
