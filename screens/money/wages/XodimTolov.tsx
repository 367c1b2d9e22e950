import { useRef, useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { PulHisoblariJavobi, PulPaneliJavobi } from "@/data/money/javoblar";
import type { XodimKartaJavobi, XodimlarPuliJavobi } from "@/data/money/xodimJavoblari";
import { xodimlarPuliYoli, xodimPuliYoli } from "@/data/money/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { davrMatn } from "@/domain/core/davr";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { hisobMablagPrevyu, manfiyQosh } from "@/domain/trade/mablag";
import { pulSon } from "@/domain/trade/summa";
import { KunlikNavbatOgoh, useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { useChiqishQoriqchi } from "@/ui/money/chiqish";
import { hisobIkonka, summagaFokus } from "@/ui/money/formaHisobi";
import { CtaXato, HisobMablagOgohi, SummaMaydon } from "@/ui/money/formaQismlari";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { qoldiqIzohi, useKeshHolati } from "@/ui/money/keshHolati";
import { PulYetarliEmas } from "@/ui/money/ogohlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulVaraqTutqich } from "@/ui/money/PulVaraq";
import { PulCta } from "@/ui/money/tugmalar";
import { usePulYuborish } from "@/ui/money/yuborish";
import { useNavAmallar } from "@/ui/nav/nav";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { useOchilgan } from "@/ui/page/useOchilgan";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import type { Kiritish } from "@/ui/theme/TextInput";
import { useOyTanlov } from "../useOyTanlov";
import {
  hisoblashHujjati,
  XODIM_TOLOV_IZOHI,
  XODIM_TOLOV_TURLARI,
  type XodimTolovTuri,
  xodimTolovHisobi,
  xodimTolovNomi,
  xodimTolovOgohi,
  xodimTolovSorovi,
} from "./xodimTolovi";

export interface XodimTolovProps {
  xodimId?: string | null;
  davr?: DavrKalit;
  segment?: XodimTolovTuri;
}

interface Maydonlar {
  turi: XodimTolovTuri;
  xodimId: string | null;
  /** Null until another than the usual one is chosen. */
  hisobId: string | null;
  kun: SanaKalit | null;
  /** Null until something is typed, or the proposed sum is sent. */
  xom: string | null;
  /** The month that `xom` was proposed for; null where it was typed. */
  taklifOyi: DavrKalit | null;
}

/** Pays an employee's wage of a month, or gives him an advance. */
export function XodimTolov({ xodimId = null, davr, segment = "ISH_HAQI" }: XodimTolovProps) {
  const [m, qoy] = useMaydonlar<Maydonlar>(() => ({
    turi: segment,
    xodimId,
    hisobId: null,
    kun: null,
    xom: null,
    taklifOyi: null,
  }));
  const { oy, oyna: oyVaragi, och: oyOch } = useOyTanlov(davr);
  const xom = m.taklifOyi == null || m.taklifOyi === oy ? m.xom : null;
  const bugun = useBugunKun();
  const royxat = useYuklash<XodimlarPuliJavobi>(xodimlarPuliYoli(oy));
  const kartaYuki = useOziniYuklash<XodimKartaJavobi>(
    m.xodimId == null ? null : xodimPuliYoli(m.xodimId, oy),
  );
  const pul = useYuklash<PulPaneliJavobi>(OFLAYN_YOL.panel);
  const hisoblar = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const mablagKeshi = useKeshHolati(pul, hisoblar);
  const pulKeshi = useKeshHolati(pul);
  const ruxsatlar = { ISH_HAQI: useQator("pul.oylik:ish-haqi"), AVANS: useQator("pul.oylik:avans") };
  const { orqaga } = useNavAmallar();
  const { band, xato, mablag, yubor } = usePulYuborish({ radYangilar: true });
  // A refusal for lack of money speaks of the fields as they were sent, of the proposed sum in its own month alone
  const [eskirgan, setEskirgan] = useState(mablag);
  const [oyna, setOyna] = useState<"xodim" | "hisob" | "sana" | null>(null);
  const yop = () => setOyna(null);
  const summaMaydoni = useRef<Kiritish>(null);
  const chiqish = useChiqishQoriqchi(
    !!xom || m.hisobId != null || m.kun != null || m.xodimId !== xodimId,
    orqaga,
  );
  const yuklar = m.xodimId == null ? [royxat, pul] : [royxat, pul, kartaYuki];
  // What waited is no longer owed, and no longer in the account
  useKunlikYuborildiQayta(() => {
    for (const y of yuklar) y.qayta();
  });
  const ochilgan = useOchilgan(yuklar.every((y) => y.data != null));

  const boshi = <PulFormaSarlavha sarlavha="Xodimga toʻlov" yopish={chiqish.yop} />;
  const tutqich = <PulVaraqTutqich style={{ marginBottom: -4 }} />;
  if (!ochilgan || !pul.data)
    return (
      <PulSahifa ust={tutqich} sarlavha={boshi}>
        <YuklashTanasi {...yuklashHolati(...yuklar)} />
        {chiqish.oyna}
      </PulSahifa>
    );

  const karta = kartaYuki.data;
  const xodimlar = royxat.data?.qatorlar ?? [];
  const ism = karta?.xodim.ism ?? xodimlar.find((x) => x.xodimUserId === m.xodimId)?.ism;
  const { kassalar } = pul.data;
  const hisob =
    (m.hisobId == null
      ? (kassalar.find(({ turi }) => turi === "NAQD") ?? kassalar[0])
      : kassalar.find(({ id }) => id === m.hisobId)) ?? null;
  const sana = m.kun ?? bugun;
  const ishHaqi = m.turi === "ISH_HAQI";
  const ruxsat = ruxsatlar[ishHaqi ? "ISH_HAQI" : "AVANS"];
  const tolov = xodimTolovHisobi(m.turi, karta, xom);
  const mablaglar = manfiyQosh(kassalar, hisoblar.data);
  const kam = hisobMablagPrevyu(mablaglar, hisob?.id ?? null, tolov.summaTiyin, mablagKeshi);
  const rad = mablag === eskirgan || xom !== m.xom ? null : mablag;
  const ogoh = xodimTolovOgohi(m.turi, oy, { ruxsat, karta });
  const yiqilgan = yuklashHolati(...yuklar);

  const ozgartir = (yangi: Partial<Maydonlar>) => {
    qoy(yangi);
    setEskirgan(mablag);
  };
  const mablagYoli = {
    onBoshqaHisob: () => setOyna("hisob"),
    onSummaOzgartir: () => summagaFokus(summaMaydoni.current),
  };

  const sorov = xodimTolovSorovi(m, { oy, sana, hisob, ism, summaTiyin: tolov.summaTiyin });
  const saqla = () => {
    // Refused, the page loads again: what it proposed mustn't turn into another sum or account under the next press
    qoy({ xom: tolov.xom, taklifOyi: xom == null ? oy : m.taklifOyi, hisobId: hisob?.id ?? null });
    return yubor<{ korinish: XodimKartaJavobi | null }>(sorov, {
      bolim: xodimTolovNomi(m.turi),
      qisqa: ism,
      keyin({ korinish }) {
        if (korinish) kartaYuki.ornat(korinish);
        orqaga();
      },
    });
  };

  return (
    <PulSahifa
      ust={tutqich}
      sarlavha={boshi}
      cta={
        <>
          <CtaXato xato={mablag ? null : xato} />
          <KunlikNavbatOgoh filtr={{ yol: sorov.yol }} />
          {ogoh != null && <PulOgohQator ikonka="information-circle-outline" matn={ogoh} />}
          <PulCta
            matn="Toʻlovni tasdiqlash"
            band={band}
            ochiq={ogoh == null && !!karta && !!hisob && !!tolov.summaTiyin && !kam && tolov.xato == null}
            onPress={saqla}
          />
        </>
      }
    >
      <PulSegmentV2
        variantlar={XODIM_TOLOV_TURLARI}
        tanlangan={m.turi}
        onTanla={(turi) => ozgartir({ turi, xom: null })}
      />
      <SummaMaydon
        ref={summaMaydoni}
        yorliq="Summa"
        xom={tolov.xom}
        onChange={(yozilgan) => ozgartir({ xom: yozilgan, taklifOyi: null })}
        xato={!!(tolov.xato ?? rad ?? kam)}
      />
      {tolov.xato != null && <PulOgohQator ton="yomon" matn={tolov.xato} />}
      {rad ? (
        <PulYetarliEmas m={rad} {...mablagYoli} />
      ) : (
        <HisobMablagOgohi
          {...mablagYoli}
          hisoblar={mablaglar}
          hisobId={hisob?.id ?? null}
          summaTiyin={tolov.summaTiyin}
          k={mablagKeshi}
          sana={m.kun}
        />
      )}
      <PulGuruhKarta>
        {/* The answer to a payment replaces the card of this employee and month */}
        <PulQatorForma
          birinchi
          yorliqKul
          ikonka="person-outline"
          yorliq="Xodim"
          qiymat={ism ?? (m.xodimId == null ? "Tanlang" : "…")}
          ochiq={!band}
          onPress={() => setOyna("xodim")}
        />
        <PulQatorForma
          yorliqKul
          ikonka="calendar-outline"
          yorliq="Davr"
          qiymat={davrMatn(oy)}
          ochiq={!band}
          onPress={oyOch}
        />
        {ishHaqi && (
          <PulQatorForma
            yorliqKul
            chevronJoy
            ikonka="document-text-outline"
            yorliq="Hisoblash hujjati"
            qiymat={karta || m.xodimId == null ? hisoblashHujjati(karta, m.xodimId != null) : "…"}
          />
        )}
        <PulQatorForma
          yorliqKul
          ikonka={hisobIkonka(hisob?.turi)}
          yorliq="Hisob"
          qiymat={hisob?.nom ?? "—"}
          onPress={() => setOyna("hisob")}
        />
        <PulQatorForma
          yorliqKul
          ikonka="calendar-clear-outline"
          yorliq="Sana"
          qiymat={kunOyMatn(sana, true)}
          onPress={() => setOyna("sana")}
        />
      </PulGuruhKarta>
      {yiqilgan.xato != null ? (
        <YuklashTanasi {...yiqilgan} />
      ) : (
        ishHaqi && (
          <>
            {karta && <KeshHolatIzohi y={kartaYuki} />}
            <PulJamlanma
              qatorlar={[
                { yorliq: "Toʻlanishi kerak", summa: pulSon(tolov.kerakTiyin) },
                { yorliq: "Toʻlovdan keyin", summa: pulSon(tolov.keyinTiyin) },
              ]}
            />
          </>
        )
      )}
      <PulOgohQator ton="info" fonsiz matn={XODIM_TOLOV_IZOHI[m.turi]} />
      {chiqish.oyna}

      <TanlovOynasi
        korinadi={oyna === "xodim"}
        sarlavha="Xodim"
        variantlar={xodimlar.map((x) => ({ id: x.xodimUserId, matn: x.ism }))}
        tanlangan={m.xodimId}
        onTanla={(id) => {
          yop();
          ozgartir({ xodimId: id, xom: null });
        }}
        onYop={yop}
      />
      <TanlovOynasi
        korinadi={oyna === "hisob"}
        sarlavha="Hisob"
        variantlar={kassalar.map((h) => ({
          id: h.id,
          matn: h.nom,
          izoh: qoldiqIzohi(h.qoldiqTiyin, pulKeshi) ?? undefined,
        }))}
        tanlangan={hisob?.id ?? null}
        onTanla={(id) => {
          yop();
          ozgartir({ hisobId: id });
        }}
        onYop={yop}
      />
      {oyVaragi}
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
