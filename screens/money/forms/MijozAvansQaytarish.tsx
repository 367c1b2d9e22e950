import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { HamkorKartasi } from "@/data/money/hamkorJavoblari";
import type { PulHisoblariJavobi } from "@/data/money/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import {
  AVANS_QAYTARISH_IZOH_MAX,
  avansQaytarishTanasi,
  avansQaytarishTasdiqMatni,
  avansQaytarishXatosi,
  bandAvansTiyin,
  erkinAvansTiyin,
} from "@/domain/trade/avansQaytarish";
import { hisobMablagPrevyu } from "@/domain/trade/mablag";
import { pulSom, pulSon, summaTiyin, tiyinXom } from "@/domain/trade/summa";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { formaHisobi, hisobIkonka, sanaSozMatn } from "@/ui/money/formaHisobi";
import { CtaXato, HisobMablagOgohi, SummaMaydon } from "@/ui/money/formaQismlari";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { useKeshHolati } from "@/ui/money/keshHolati";
import { PulFormaSahifa } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulVaraq } from "@/ui/money/PulVaraq";
import { PulYuklash } from "@/ui/money/sozlama";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import { usePulYuborish } from "@/ui/money/yuborish";
import { useNavAmallar } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { HisobVaragi } from "./HisobVaragi";
import { SanaIzohKarta } from "./SanaIzohKarta";
import { BOSH_SANA_IZOH, type SanaIzoh, sanaIzohIflosmi } from "./sanaIzoh";
import { TanlovQatori } from "./TanlovQatori";

const SARLAVHA = "Avansni qaytarish";

interface Maydonlar extends SanaIzoh {
  /** Null until something was typed: the whole free advance. */
  xom: string | null;
  hisobId: string | null;
}

/** A customer gets back the part of his advance that no order holds. */
export function MijozAvansQaytarish({ kind, id }: { kind: string; id: string }) {
  const kartaYuki = useOziniYuklash<HamkorKartasi>(`/hamkor/${kind}/${id}`);
  const hisobYuki = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const k = useKeshHolati(hisobYuki);
  const bugun = useBugunKun();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const { r } = useTema();
  const [m, qoy] = useMaydonlar<Maydonlar>(() => ({ ...BOSH_SANA_IZOH, xom: null, hisobId: null }));
  const [varaq, setVaraq] = useState<"hisob" | "tasdiq" | null>(null);
  const yop = () => setVaraq(null);
  const { band, xato, mablag, yoz } = usePulYuborish();

  const karta = kartaYuki.data;
  if (!karta || !hisobYuki.data)
    return <PulYuklash sarlavha={SARLAVHA} {...yuklashHolati(kartaYuki, hisobYuki)} />;
  const { mijoz } = karta;
  if (!mijoz)
    return (
      <PulYuklash
        sarlavha={SARLAVHA}
        xato="Bu hamkor mijoz emas — avans qaytarib boʻlmaydi."
        qayta={kartaYuki.qayta}
      />
    );

  const [erkin, bandAvans] = [erkinAvansTiyin(mijoz), bandAvansTiyin(mijoz)];
  const xom = m.xom ?? tiyinXom(erkin);
  const summa = summaTiyin(xom);
  const summaXatosi = summa == null && xom === "" ? null : avansQaytarishXatosi(summa, erkin);
  const hisoblar = hisobYuki.data.hisoblar.filter((h) => h.active);
  const hisob = formaHisobi(hisoblar, m.hisobId);
  const kam = hisobMablagPrevyu(hisoblar, hisob?.id ?? null, summa, k);
  const tayyor = summa != null && hisob != null && erkin > 0 && summaXatosi == null && kam == null;

  const qaytar = () => {
    yop();
    if (summa == null || !hisob) return;
    qoy({ xom, hisobId: hisob.id });
    const yol = `/mijoz/${encodeURIComponent(mijoz.customerId)}/avans-qaytarish`;
    const sana = m.kun ?? bugun;
    const tana = avansQaytarishTanasi({ kassaId: hisob.id, summaTiyin: summa, sana, izoh: m.izoh });
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        yangila();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Avans qaytarish", qiymat: pulSom(summa) }),
    });
  };

  return (
    <PulFormaSahifa
      sarlavha={SARLAVHA}
      ostSarlavha={`${karta.nom} · mijozga oldindan olingan pulni qaytarish`}
      qadam="1 / 1"
      iflos={m.xom != null || m.hisobId != null || sanaIzohIflosmi(m)}
      cta={
        <>
          <CtaXato xato={xato} mablag={mablag} />
          <PulCta
            matn={summa ? `${pulSom(summa)} qaytarish` : SARLAVHA}
            navbatsiz="bekor"
            band={band}
            ochiq={tayyor}
            onPress={() => setVaraq("tasdiq")}
          />
        </>
      }
    >
      <SummaMaydon
        xom={xom}
        onChange={(yangi) => qoy({ xom: yangi })}
        xato={!!(summaXatosi ?? kam ?? mablag)}
      />
      {summaXatosi && <PulOgohQator ton="yomon" matn={summaXatosi} />}
      <PulGuruhKarta>
        <TanlovQatori
          birinchi
          ikonka={hisobIkonka(hisob?.turi)}
          yorliq="Qaysi hisobdan"
          qiymat={hisob?.nom}
          onPress={() => setVaraq("hisob")}
        />
      </PulGuruhKarta>
      <HisobMablagOgohi
        hisoblar={hisoblar}
        hisobId={hisob?.id ?? null}
        summaTiyin={summa}
        k={k}
        sana={m.kun}
        onBoshqaHisob={() => setVaraq("hisob")}
      />
      <PulGuruhSarlavha tur="bolim" matn="Avans holati" />
      <PulJamlanma
        qatorlar={[
          { yorliq: "Mijoz avansi", summa: pulSon(mijoz.avansTiyin) },
          ...(bandAvans > 0 ? [{ yorliq: "Buyurtmaga band", summa: pulSon(bandAvans) }] : []),
          { yorliq: "Qaytarish mumkin", summa: pulSon(erkin) },
          {
            yorliq: "Qoladi",
            summa: pulSon(summa == null || summaXatosi != null ? null : mijoz.avansTiyin - summa),
          },
        ]}
      />
      {bandAvans > 0 && (
        <PulOgohQator
          ton="info"
          matn={`Buyurtmaga band avans (${pulSom(bandAvans)}) qaytarilmaydi — u buyurtma topshirilganda qoʻllanadi.`}
        />
      )}
      {erkin === 0 && <PulOgohQator ton="yomon" matn="Qaytarish mumkin boʻlgan avans yoʻq." />}
      <SanaIzohKarta
        kun={m.kun}
        izoh={m.izoh}
        onChange={qoy}
        yorliq="Izoh"
        engUzun={AVANS_QAYTARISH_IZOH_MAX}
        placeholder="Masalan: buyurtma bekor boʻldi"
      />

      <HisobVaragi
        korinadi={varaq === "hisob"}
        sarlavha="Qaysi hisobdan"
        hisoblar={hisoblar}
        tanlangan={hisob?.id ?? null}
        k={k}
        onTanla={(hisobId) => qoy({ hisobId })}
        onYop={yop}
      />
      <PulVaraq
        korinadi={varaq === "tasdiq"}
        sarlavha="Avansni qaytarasizmi?"
        onYop={yop}
        pastki={
          <>
            <PulCta matn="Bekor" boshlangichFokus onPress={yop} />
            <PulCta
              ikkilamchi
              xavfli
              matn="Qaytarish"
              navbatsiz="bekor"
              band={band}
              ochiq={tayyor}
              onPress={qaytar}
            />
          </>
        }
      >
        <Text style={[pulV2Shrift.qator, { color: r.pulMatn }]}>
          {summa == null ? "" : avansQaytarishTasdiqMatni(summa)}
        </Text>
        {hisob && (
          <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>
            Hisob: {hisob.nom} · {sanaSozMatn(m.kun ?? bugun)}
          </Text>
        )}
      </PulVaraq>
    </PulFormaSahifa>
  );
}
