import { useState } from "react";
import { OFLAYN_YOL, oflaynTaminotchiYoli } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { HamkorKartasi, HamkorlarJavobi } from "@/data/money/hamkorJavoblari";
import type { KreditorlarRoyxati, PulHisoblariJavobi } from "@/data/money/javoblar";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { pulSom, pulSon, summaIflosmi, tiyinXom } from "@/domain/trade/summa";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { CtaXato, HisobMablagOgohi, PulTanlov, SummaMaydon } from "@/ui/money/formaQismlari";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { keshSummaKorinishi, keshSummaQatori, useKeshHolati } from "@/ui/money/keshHolati";
import { PulFormaSahifa } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulYuklash } from "@/ui/money/sozlama";
import { PulCta } from "@/ui/money/tugmalar";
import { usePulYuborish } from "@/ui/money/yuborish";
import { useJoyHolati, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { HisobVaragi } from "./HisobVaragi";
import { SanaIzohKarta } from "./SanaIzohKarta";
import { BOSH_SANA_IZOH, sanaIzohIflosmi } from "./sanaIzoh";
import { TanlovQatori } from "./TanlovQatori";
import {
  hamkorKaliti,
  hujjatNomi,
  kalitQismlari,
  TAMINOTCHI_QARZI as QARZ,
  type TaminotchiMaydonlari,
  taminotchiSorovi,
  taminotchiTolovi,
} from "./taminotchi";
import { YangiTaminotchi } from "./YangiTaminotchi";

const SARLAVHA = "Toʻlov qilish";
const YANGI = "__yangi_taminotchi__";
const ENG_ESKI = "__eng_eski__";

export interface TaminotchigaPulBerishProps {
  supplierId?: string | null;
  hujjatId?: string | null;
  hisobId?: string | null;
  summaTiyin?: number | null;
}

/** A debt to a supplier is paid, or money given to him before he delivers. */
export function TaminotchigaPulBerish({
  supplierId,
  hujjatId = null,
  hisobId = null,
  summaTiyin,
}: TaminotchigaPulBerishProps) {
  const boshSumma = summaTiyin ?? null;
  const boshKalit = supplierId ? hamkorKaliti("t", supplierId) : null;
  const [m, qoy] = useMaydonlar<TaminotchiMaydonlari>(() => ({
    ...BOSH_SANA_IZOH,
    avansmi: false,
    kalit: boshKalit,
    hujjatId,
    xom: tiyinXom(boshSumma),
    hisobId,
  }));
  const [yangi, setYangi] = useJoyHolati("yangi", false);
  const [korilganHujjat, setKorilganHujjat] = useJoyTanlovi<string | null>("korilgan hujjat", null);
  const [varaq, setVaraq] = useState<"sabab" | "kim" | "hisob" | "hujjat" | null>(null);
  const yop = () => setVaraq(null);

  const tanlangan = kalitQismlari(m.kalit);
  const kreditorlar = useYuklash<KreditorlarRoyxati>(OFLAYN_YOL.kreditorlar);
  const hisobYuki = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const kartaYuki = useYuklash<HamkorKartasi>(
    tanlangan && (tanlangan.kind === "t" ? oflaynTaminotchiYoli(tanlangan.id) : `/hamkor/m/${tanlangan.id}`),
  );
  const royxatYuki = useYuklash<HamkorlarJavobi>(m.avansmi ? "/hamkorlar?tur=TAMINOTCHI&saralash=NOM" : null);
  const hisobKeshi = useKeshHolati(hisobYuki);
  const kartaKeshi = useKeshHolati(kartaYuki);
  const bugun = useBugunKun();
  const ruxsat = useQatorliRuxsat();
  const { almashtir } = useNavAmallar();
  const { band, xato, mablag, yubor } = usePulYuborish();

  if (!kreditorlar.data || !hisobYuki.data)
    return <PulYuklash sarlavha={SARLAVHA} {...yuklashHolati(kreditorlar, hisobYuki)} />;

  const hisoblar = hisobYuki.data.hisoblar.filter((h) => h.active);
  const t = taminotchiTolovi(m, {
    boshKalit,
    hisoblar,
    hisobKeshi,
    kreditorlar: kreditorlar.data,
    hamkorlar: (m.avansmi && royxatYuki.data?.hamkorlar) || [],
    karta: kartaYuki.data,
    kartaHolati: kartaYuki.holat,
    korilganHujjat,
  });
  const { hisob, hujjat, hujjatYopildi, summa } = t;
  if (hujjat && hujjat.id !== korilganHujjat) setKorilganHujjat(hujjat.id);
  const yangiMumkin = m.avansmi && ruxsat("hamkor.boshqarish:qoshish");

  const saqla = () =>
    yubor(taminotchiSorovi(m, t, bugun), { bolim: m.avansmi ? "Avans" : "Toʻlov", qisqa: t.kimNomi });

  const qarzga = () => {
    setYangi(false);
    const qoladi =
      m.kalit === boshKalit ||
      kreditorlar.data?.taminotchi.royxat.some(({ id }) => hamkorKaliti("t", id) === m.kalit);
    qoy({ avansmi: false, ...(!qoladi && { kalit: null }) });
  };
  const sababTanla = (id: string) => {
    yop();
    if (id === "mijoz") almashtir({ nom: "tolov" });
    else if (id === "avans") qoy({ avansmi: true });
    else qarzga();
  };
  const kimTanla = (id: string) => {
    yop();
    setYangi(id === YANGI);
    // Until the new one is made there is nobody to pay
    qoy({ kalit: id === YANGI ? null : id, hujjatId: null });
  };

  const amal = m.avansmi ? "avans berish" : "toʻlash";
  const ctaMatni = t.summaBor
    ? `${pulSom(summa)} ${amal}`
    : m.avansmi
      ? "Avans berish"
      : "Toʻlovni tasdiqlash";
  const bogliqlik = !hujjat
    ? "Eng eski hujjatlarga taqsimlanadi"
    : hujjat.tur === "PURCHASE"
      ? "Xarid hujjatiga bogʻlanadi"
      : "Hujjatga bogʻlanadi";

  return (
    <PulFormaSahifa
      sarlavha={SARLAVHA}
      ostSarlavha={m.avansmi ? "Yetkazib beruvchiga oldindan toʻlov" : "Yetkazib beruvchi qarziga toʻlov"}
      qadam="1 / 1"
      iflos={
        summaIflosmi(m.xom, boshSumma) ||
        m.avansmi ||
        yangi ||
        m.kalit !== boshKalit ||
        m.hujjatId !== hujjatId ||
        sanaIzohIflosmi(m) ||
        m.hisobId !== hisobId
      }
      cta={
        <>
          <CtaXato xato={xato} mablag={mablag} />
          <PulCta matn={ctaMatni} band={band} ochiq={t.tayyor} onPress={saqla} />
        </>
      }
    >
      <SummaMaydon xom={m.xom} onChange={(xom) => qoy({ xom })} xato={!!(t.kam ?? mablag)} />
      {t.summaXatosi && t.summaXatosi !== xato && <PulOgohQator ton="yomon" matn={t.summaXatosi} />}
      {m.avansmi && royxatYuki.holat === "xato" && royxatYuki.xato && (
        <PulOgohQator ton="yomon" matn={royxatYuki.xato} onPress={royxatYuki.qayta} />
      )}
      <PulGuruhKarta>
        <TanlovQatori
          birinchi
          ikonka="document-text-outline"
          yorliq="Sabab"
          qiymat={m.avansmi ? "Avans" : QARZ}
          onPress={() => setVaraq("sabab")}
        />
        <TanlovQatori
          ikonka="person-outline"
          yorliq="Kimga"
          qiymat={t.kimNomi}
          onPress={() => setVaraq("kim")}
        />
        <TanlovQatori
          ikonka={hisobIkonka(hisob?.turi)}
          yorliq="Qaysi hisobdan"
          qiymat={hisob?.nom}
          onPress={() => setVaraq("hisob")}
        />
        {!m.avansmi &&
          (t.hujjatlar ? (
            <TanlovQatori
              ikonka="receipt-outline"
              yorliq="Hujjat"
              qiymat={hujjat ? hujjatNomi(hujjat) : hujjatYopildi ? null : "Eng eski hujjatlardan"}
              onPress={() => setVaraq("hujjat")}
            />
          ) : (
            <PulQatorForma ikonka="receipt-outline" yorliq="Hujjat" qiymat="—" qiymatKul />
          ))}
      </PulGuruhKarta>
      {yangi && yangiMumkin && (
        <YangiTaminotchi
          onYaratildi={(id) => {
            setYangi(false);
            // Somebody else may have been chosen while the new one was on his way
            if (id != null)
              qoy(({ kalit }) => (kalit == null ? { kalit: hamkorKaliti("t", id), hujjatId: null } : {}));
            royxatYuki.qayta();
          }}
        />
      )}
      <HisobMablagOgohi
        hisoblar={hisoblar}
        hisobId={hisob?.id ?? null}
        summaTiyin={summa}
        k={hisobKeshi}
        sana={m.kun}
        onBoshqaHisob={() => setVaraq("hisob")}
      />
      {m.avansmi ? (
        t.ochiqQarz > 0 ? (
          <PulOgohQator
            ton="yomon"
            matn={`Avval qarzni yoping — taʻminotchida ochiq qarz bor (${pulSom(t.ochiqQarz)}).`}
            onPress={qarzga}
          />
        ) : (
          <PulOgohQator matn="Avans keyingi xaridga hali avtomatik qoʻllanmaydi — taʻminotchi avansi sifatida saqlanadi." />
        )
      ) : (
        <>
          <PulGuruhSarlavha tur="bolim" matn="Qarz holati" />
          <PulJamlanma
            qatorlar={[
              { yorliq: "Toʻlov summasi", summa: pulSon(summa) },
              keshSummaQatori("Qarz", keshSummaKorinishi(t.jamiQarz, kartaKeshi, m.kalit != null), pulSon),
              { yorliq: "Qoladi", summa: pulSon(t.qoladi) },
            ]}
          />
          {t.yuk && (
            <PulOgohQator
              ton={t.yuk.fifo ? "ogoh" : "yomon"}
              ikonka="refresh"
              matn={t.yuk.matn}
              onPress={kartaYuki.qayta}
            />
          )}
        </>
      )}
      <SanaIzohKarta kun={m.kun} izoh={m.izoh} onChange={qoy} placeholder="Qisman toʻlov" />
      {!m.avansmi && !hujjatYopildi && (
        <PulOgohQator fonsiz ton="info" ikonka="link-outline" matn={bogliqlik} />
      )}

      <PulTanlov
        korinadi={varaq === "sabab"}
        sarlavha="Sabab"
        variantlar={[
          { id: "qarz", matn: QARZ },
          ...(ruxsat("pul.yozish:tolov")
            ? [{ id: "mijoz", matn: "Mijoz qarzi", izoh: "Pul qabul qilish oynasiga oʻtadi" }]
            : []),
          { id: "avans", matn: "Avans", izoh: "Oldindan toʻlov — hujjatga biriktirilmaydi" },
        ]}
        tanlangan={m.avansmi ? "avans" : "qarz"}
        onTanla={sababTanla}
        onYop={yop}
      />
      <PulTanlov
        korinadi={varaq === "kim"}
        sarlavha="Kimga"
        variantlar={t.kimlar}
        tanlangan={yangi ? YANGI : m.kalit}
        onTanla={kimTanla}
        onYop={yop}
        yangi={yangiMumkin ? { matn: "Yangi taʻminotchi", onPress: () => kimTanla(YANGI) } : undefined}
      />
      <HisobVaragi
        korinadi={varaq === "hisob"}
        sarlavha="Qaysi hisobdan"
        hisoblar={hisoblar}
        tanlangan={hisob?.id ?? null}
        k={hisobKeshi}
        onTanla={(id) => qoy({ hisobId: id })}
        onYop={yop}
      />
      <PulTanlov
        korinadi={varaq === "hujjat"}
        sarlavha="Hujjat"
        variantlar={[
          { id: ENG_ESKI, matn: "Eng eski hujjatlardan boshlab" },
          ...(t.hujjatlar ?? []).map((h) => ({ id: h.id, matn: hujjatNomi(h), izoh: pulSom(h.qarzTiyin) })),
        ]}
        tanlangan={hujjat?.id ?? (hujjatYopildi ? null : ENG_ESKI)}
        onTanla={(id) => {
          yop();
          qoy({ hujjatId: id === ENG_ESKI ? null : id });
        }}
        onYop={yop}
      />
    </PulFormaSahifa>
  );
}
