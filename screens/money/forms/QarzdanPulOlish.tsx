import { useState } from "react";
import { OFLAYN_YOL, oflaynMijozYoli } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulHisoblariJavobi, PulMijoziJavobi, QarzdorlarRoyxati } from "@/data/money/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { hujjatsizFifo, joriyMijozHujjatlari, qarzBolimHolati } from "@/domain/trade/hujjatBiriktirish";
import { pulSom, pulSon, summaTiyin } from "@/domain/trade/summa";
import { tolovPrevyu } from "@/domain/trade/tolov";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { formaHisobi, hisobIkonka } from "@/ui/money/formaHisobi";
import { CtaXato, PulTanlov, SummaMaydon } from "@/ui/money/formaQismlari";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { keshSummaKorinishi, keshSummaQatori, useKeshHolati } from "@/ui/money/keshHolati";
import { PulFormaSahifa } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulYuklash } from "@/ui/money/sozlama";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import { usePulYuborish } from "@/ui/money/yuborish";
import { useNavAmallar } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HisobVaragi } from "./HisobVaragi";
import { HujjatlarKartasi } from "./HujjatlarKartasi";
import { mijozTolovi, TOLOV_SABABI as SABAB, type TolovMaydonlari } from "./pulSorovlari";
import { SanaIzohKarta } from "./SanaIzohKarta";
import { BOSH_SANA_IZOH, sanaIzohIflosmi } from "./sanaIzoh";
import { TanlovQatori } from "./TanlovQatori";

const SARLAVHA = "Pul qabul qilish";
const KEYINGI = "Keyingi bosqich";

export interface QarzdanPulOlishProps {
  mijozId?: string | null;
  hisobId?: string | null;
}

/** A customer pays what he owes. */
export function QarzdanPulOlish({ mijozId = null, hisobId = null }: QarzdanPulOlishProps) {
  const qarzdorlar = useYuklash<QarzdorlarRoyxati>(OFLAYN_YOL.qarzdorlar);
  const hisobYuki = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const [m, qoy] = useMaydonlar<TolovMaydonlari>(() => ({
    ...BOSH_SANA_IZOH,
    mijozId,
    hisobId,
    idlar: [],
    xom: "",
    avansga: false,
  }));
  const kartaYuki = useYuklash<PulMijoziJavobi>(m.mijozId == null ? null : oflaynMijozYoli(m.mijozId));
  const hisobKeshi = useKeshHolati(hisobYuki);
  const kartaKeshi = useKeshHolati(kartaYuki);
  const bugun = useBugunKun();
  const taminotchigaBeradi = useQator("taminotchi.tolov:pul-berish");
  const { och, almashtir } = useNavAmallar();
  const { band, xato, mablag, yubor } = usePulYuborish();
  const [varaq, setVaraq] = useState<"sabab" | "kim" | "hisob" | null>(null);
  const [keyingi, setKeyingi] = useState<string | null>(null);
  const { r } = useTema();

  if (!qarzdorlar.data || !hisobYuki.data)
    return <PulYuklash sarlavha={SARLAVHA} {...yuklashHolati(qarzdorlar, hisobYuki)} />;

  const karta = joriyMijozHujjatlari(kartaYuki.data, m.mijozId);
  const hujjatlar = karta?.hujjatlar ?? null;
  const mijozlar = qarzdorlar.data.mijozlar.map(({ id, ism, qarzTiyin }) => ({
    id,
    matn: ism,
    izoh: pulSom(qarzTiyin),
  }));
  if (karta && karta.mijoz.id === mijozId && !mijozlar.some(({ id }) => id === mijozId))
    mijozlar.push({ id: karta.mijoz.id, matn: karta.mijoz.ism, izoh: "" });
  const mijozNomi = mijozlar.find(({ id }) => id === m.mijozId)?.matn ?? karta?.mijoz.ism;
  const hisoblar = karta?.kassalar ?? hisobYuki.data.hisoblar.filter((h) => h.active);
  const hisob = formaHisobi(hisoblar, m.hisobId);

  // Another phone may have taken the money for a ticked document: it goes to no other one until the user says so
  const ochiqlari = (idlar: readonly string[]) =>
    idlar.filter((id) => !hujjatlar || hujjatlar.some((h) => h.id === id && h.qarzTiyin > 0));
  const ochiqIdlar = ochiqlari(m.idlar);
  const yopildi = ochiqIdlar.length < m.idlar.length;
  const summa = summaTiyin(m.xom);
  const taqsimla = (avansga: boolean, idlar: readonly string[]) =>
    summa == null || !hujjatlar
      ? null
      : tolovPrevyu(hujjatlar, summa, avansga, idlar.length > 0 ? idlar : null);
  const prevyu = taqsimla(m.avansga, m.idlar);
  const mumkinAvans = taqsimla(true, ochiqIdlar)?.avansTiyin ?? 0;
  const natija = prevyu && prevyu.xato == null ? prevyu : null;
  const jamiQarz = hujjatlar?.reduce((jami, h) => jami + Math.max(0, h.qarzTiyin), 0) ?? null;
  const fifo = hujjatsizFifo(m.mijozId != null, kartaYuki.holat, karta != null);
  const tayyor = m.mijozId != null && hisob != null && (fifo ? (summa ?? 0) > 0 : natija != null);

  const saqla = () =>
    yubor(mijozTolovi(m, { bugun, hisob, mijozNomi, hujjatlar, fifo }), { bolim: "Kirim", qisqa: mijozNomi });

  const sababTanla = (id: string) => {
    setVaraq(null);
    if (id === "taminotchi") almashtir({ nom: "pulBerish" });
    else if (id !== SABAB) setKeyingi(`«${id}» — keyingi bosqichda. Hozircha mijoz qarzi toʻlovi.`);
  };

  return (
    <PulFormaSahifa
      sarlavha={SARLAVHA}
      ostSarlavha="Mavjud mijoz qarziga toʻlov"
      qadam="1 / 1"
      iflos={
        m.xom.trim() !== "" ||
        (mijozId == null && m.mijozId != null) ||
        m.idlar.length > 0 ||
        sanaIzohIflosmi(m) ||
        m.hisobId !== hisobId
      }
      cta={
        <>
          <CtaXato xato={xato} mablag={mablag} />
          <PulCta
            matn={summa ? `${pulSom(summa)}ni qabul qilish` : "Pulni qabul qilish"}
            band={band}
            ochiq={tayyor}
            onPress={saqla}
          />
        </>
      }
    >
      <SummaMaydon xom={m.xom} onChange={(xom) => qoy({ xom })} xato={mablag != null} />
      {mumkinAvans > 0 && (
        <PulGuruhKarta style={{ paddingVertical: 8 }}>
          <BelgiKatak belgilangan={m.avansga} onChange={(avansga) => qoy({ avansga, idlar: ochiqIdlar })}>
            <Text style={[pulV2Shrift.qator, { color: r.pulMatn }]}>
              Ortiqcha {pulSom(mumkinAvans)} — mijoz avansi sifatida yozish
            </Text>
            <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>
              Aks holda saqlanmaydi — yashirin manfiy qarz boʻlmaydi
            </Text>
          </BelgiKatak>
        </PulGuruhKarta>
      )}
      {prevyu?.xato && prevyu.xato !== xato && (mumkinAvans === 0 || yopildi) && (
        <PulOgohQator ton="yomon" matn={prevyu.xato} />
      )}
      <PulGuruhKarta>
        <TanlovQatori
          birinchi
          ikonka="document-text-outline"
          yorliq="Sabab"
          qiymat={SABAB}
          onPress={() => setVaraq("sabab")}
        />
        <TanlovQatori
          ikonka="person-outline"
          yorliq="Kimdan"
          qiymat={mijozNomi}
          onPress={() => setVaraq("kim")}
        />
        <TanlovQatori
          ikonka={hisobIkonka(hisob?.turi)}
          yorliq="Qaysi hisobga"
          qiymat={hisob?.nom}
          onPress={() => setVaraq("hisob")}
        />
      </PulGuruhKarta>
      {keyingi && <PulOgohQator matn={keyingi} />}

      <PulGuruhSarlavha tur="bolim" matn="Qarzga biriktirish" />
      <HujjatlarKartasi
        hujjatlar={hujjatlar ?? []}
        holat={qarzBolimHolati(m.mijozId, kartaYuki.holat, hujjatlar?.length ?? null)}
        qayta={kartaYuki.qayta}
        belgilangan={m.idlar}
        onBelgila={(yangi) => qoy({ idlar: ochiqlari(yangi) })}
        onOch={och}
      >
        <PulJamlanma
          kulrang
          qatorlar={[
            { yorliq: "Toʻlov summasi", summa: pulSon(summa) },
            keshSummaQatori("Jami qarz", keshSummaKorinishi(jamiQarz, kartaKeshi, m.mijozId != null), pulSon),
            { yorliq: "Toʻlovdan keyin", summa: pulSon(natija?.qoladiTiyin) },
            ...(natija?.avansTiyin ? [{ yorliq: "Avansga oʻtadi", summa: pulSon(natija.avansTiyin) }] : []),
          ]}
        />
      </HujjatlarKartasi>
      {!!karta && karta.mijoz.avansTiyin > 0 && (
        <PulOgohQator
          ton="info"
          matn={`Mijozning avansi: ${pulSom(karta.mijoz.avansTiyin)} (qarzdan avtomatik ayrilmaydi).`}
        />
      )}
      {/* The documents would push it down, under a thumb */}
      {(m.mijozId == null || karta || kartaYuki.holat === "xato") && (
        <SanaIzohKarta kun={m.kun} izoh={m.izoh} onChange={qoy} placeholder="Qisman toʻlov" />
      )}

      <PulTanlov
        korinadi={varaq === "sabab"}
        sarlavha="Sabab"
        variantlar={[
          { id: SABAB, matn: SABAB },
          ...(taminotchigaBeradi
            ? [{ id: "taminotchi", matn: "Yetkazib beruvchi qarzi", izoh: "Toʻlov qilish oynasiga oʻtadi" }]
            : []),
          { id: "Avans", matn: "Avans", izoh: KEYINGI },
          { id: "Boshqa kirim", matn: "Boshqa kirim", izoh: KEYINGI },
        ]}
        tanlangan={SABAB}
        onTanla={sababTanla}
        onYop={() => setVaraq(null)}
      />
      <PulTanlov
        korinadi={varaq === "kim"}
        sarlavha="Kimdan"
        variantlar={mijozlar}
        tanlangan={m.mijozId}
        onTanla={(id) => {
          setVaraq(null);
          qoy({ mijozId: id, idlar: [] });
        }}
        onYop={() => setVaraq(null)}
      />
      <HisobVaragi
        korinadi={varaq === "hisob"}
        sarlavha="Qaysi hisobga"
        hisoblar={hisoblar}
        tanlangan={hisob?.id ?? null}
        k={karta ? kartaKeshi : hisobKeshi}
        onTanla={(id) => qoy({ hisobId: id })}
        onYop={() => setVaraq(null)}
      />
    </PulFormaSahifa>
  );
}
