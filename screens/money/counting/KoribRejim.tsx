import { useState } from "react";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { KassaAktiJavobi, SverkaJavobi } from "@/data/money/javoblar";
import { aktYoli, sanoqVaqti, sverkaTasdiqIzohi } from "@/data/money/sverka";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import type { PulGlifNomi } from "@/ui/money/turlar";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { IzohMaydon } from "./izohMaydonlari";
import { SolishtirishKarta } from "./SolishtirishKarta";
import { MinusOyna, SverkaTasdiqVaraq } from "./savollar";
import { useSverkaYozuvi } from "./useSverkaYozuvi";
import { VaraqTutqich } from "./varaq";

export interface KoribRejimProps {
  hisobId: string;
  aktId: string;
}

const SARLAVHA = "Tekshiruv natijasi";

/** A sent count: shown to everybody, decided by who may. */
export function KoribRejim({ hisobId, aktId }: KoribRejimProps) {
  const { orqaga } = useNavAmallar();
  const y = useOziniYuklash<SverkaJavobi>(aktYoli(hisobId, aktId));
  const javob = y.data;
  const akt = javob?.kutilmoqda?.id === aktId ? javob.kutilmoqda : (javob?.akt ?? null);
  const orqa = { matn: "", onPress: orqaga };
  if (javob && akt) return <Akt hisobId={hisobId} javob={javob} akt={akt} y={y} orqa={orqa} />;
  return (
    <PulSahifa ust={<VaraqTutqich />} sarlavha={<PulFormaSarlavha sarlavha={SARLAVHA} orqa={orqa} />}>
      {javob ? (
        <XabarQatori turi="ogoh" matn="Tekshiruv topilmadi (tarixdan chiqib ketgan boʻlishi mumkin)" />
      ) : (
        <YuklashTanasi xato={y.holat === "xato" ? (y.xato ?? "Xato") : null} qayta={y.qayta} />
      )}
    </PulSahifa>
  );
}

interface AktProps {
  hisobId: string;
  javob: SverkaJavobi;
  akt: KassaAktiJavobi;
  y: YuklashNatijasi<SverkaJavobi>;
  orqa: { matn: string; onPress: () => void };
}

function Akt({ hisobId, javob, akt, y, orqa }: AktProps) {
  const { band, xato, ogoh, ortiqcha, ortiqchaYop, yubor } = useSverkaYozuvi(hisobId, y);
  const [sabab, setSabab] = useJoyHolati("sabab", "");
  const [sababsiz, setSababsiz] = useState(false);
  const [savol, setSavol] = useState(false);

  const { farqTiyin, oraliqHarakat: harakat } = akt;
  const kutadi = akt.holat === "KUTILMOQDA";
  const haqli = kutadi && javob.koribChiqaOladi && javob.kutilmoqda?.id === akt.id;
  const tasdiqIzohi = sverkaTasdiqIzohi(farqTiyin);
  // A stored copy may miss what has moved on the account since
  const tugma = { navbatsiz: "sanash", band: band || y.keshdan || y.holat === "yuklanmoqda" } as const;

  const qaror = (q: "TASDIQ" | "QAYTA", minusTasdiq = false) => {
    const izoh = sabab.trim() || null;
    if (q === "QAYTA" && izoh == null) {
      setSababsiz(true);
      return;
    }
    void yubor(
      {
        yol: `/pul/sverka/${encodeURIComponent(akt.id)}/tasdiq`,
        tana: { qaror: q, izoh },
        farqTiyin: q === "TASDIQ" ? farqTiyin : null,
        qisqa: q === "TASDIQ" ? "tasdiqlandi" : "qaytarildi",
      },
      minusTasdiq,
    );
  };
  const xatoMatni = sababsiz ? "Qayta sanashga qaytarish uchun sababni yozing" : xato;

  return (
    <>
      <PulSahifa
        ust={<VaraqTutqich />}
        sarlavha={
          <PulFormaSarlavha
            sarlavha={SARLAVHA}
            ostSarlavha={`${javob.hisob.nom} • ${sanoqVaqti(akt.vaqt)}`}
            orqa={orqa}
          />
        }
        cta={
          haqli && (
            <>
              {xatoMatni != null && <XabarQatori turi="xato" matn={xatoMatni} />}
              {!harakat && (
                <PulCta
                  {...tugma}
                  matn="Tasdiqlash"
                  onPress={() => (tasdiqIzohi == null ? qaror("TASDIQ") : setSavol(true))}
                />
              )}
              <PulCta
                {...tugma}
                matn="Qayta sanashga qaytarish"
                ikkilamchi={!harakat}
                onPress={() => qaror("QAYTA")}
              />
            </>
          )
        }
      >
        <SolishtirishKarta
          tizimTiyin={akt.tizimTiyin}
          sanalganTiyin={akt.sanalganTiyin}
          turi={javob.hisob.turi}
        />
        {harakat && kutadi && <XabarQatori turi="ogoh" matn="Sanash paytida harakat boʻldi — qayta sanang" />}
        {ogoh != null && <XabarQatori turi="ogoh" matn={ogoh} />}
        <Tafsilot akt={akt} />
        <Izohi sarlavha="Sanagan izohi" matn={akt.izoh} />
        <Izohi sarlavha="Masʻul izohi" matn={akt.tasdiqIzoh} />
        {haqli && (
          <>
            <PulGuruhSarlavha tur="bolim" matn="Izoh" />
            <IzohMaydon
              qiymat={sabab}
              placeholder="Sabab (qaytarishda majburiy)"
              xato={sababsiz}
              onChange={(matn) => {
                setSabab(matn);
                if (matn.trim() !== "") setSababsiz(false);
              }}
            />
          </>
        )}
        {kutadi && (
          <PulOgohQator
            ton="info"
            matn={
              !haqli
                ? "Masʻul koʻrib chiqmaguncha qoldiq oʻzgarmaydi."
                : harakat
                  ? "Qaytarilsa qoldiq oʻzgarmaydi."
                  : "Tasdiqlansa farq kassaga yoziladi; qaytarilsa qoldiq oʻzgarmaydi."
            }
          />
        )}
      </PulSahifa>
      <MinusOyna
        sabab={ortiqcha}
        farqTiyin={farqTiyin}
        xato={xato}
        onBekor={ortiqchaYop}
        onTasdiq={() => {
          ortiqchaYop();
          qaror("TASDIQ", true);
        }}
      />
      <SverkaTasdiqVaraq
        matn={savol ? tasdiqIzohi : null}
        farqTiyin={farqTiyin}
        onBekor={() => setSavol(false)}
        onTasdiq={() => {
          setSavol(false);
          qaror("TASDIQ");
        }}
      />
    </>
  );
}

const HOLATLAR: Record<
  KassaAktiJavobi["holat"],
  { nom: string; ikonka: PulGlifNomi; rang: keyof TemaRanglari }
> = {
  KUTILMOQDA: { nom: "Koʻrib chiqilmoqda", ikonka: "time-outline", rang: "pulUrguMatn" },
  TASDIQLANDI: { nom: "Tasdiqlangan", ikonka: "checkmark-circle-outline", rang: "yaxshi" },
  QAYTA: { nom: "Qayta sanash soʻraldi", ikonka: "refresh", rang: "yomon" },
};

function Tafsilot({ akt }: { akt: KassaAktiJavobi }) {
  const { r } = useTema();
  const { nom, ikonka, rang } = HOLATLAR[akt.holat];
  return (
    <PulGuruhKarta>
      <PulQatorForma birinchi ikonka="document-text-outline" yorliq="Hujjat" qiymat={akt.raqam} />
      <PulQatorForma ikonka={ikonka} ikonkaRang={r[rang]} yorliq="Holat" qiymat={nom} qiymatRang={r[rang]} />
      <PulQatorForma
        ikonka="person-outline"
        yorliq="Sanagan"
        qiymat={akt.xodim ?? "—"}
        qiymatIzoh={sanoqVaqti(akt.vaqt)}
      />
      {akt.tasdiqXodim && akt.tasdiqVaqt && (
        <PulQatorForma
          ikonka="checkmark-done"
          yorliq="Koʻrib chiqqan"
          qiymat={akt.tasdiqXodim}
          qiymatIzoh={sanoqVaqti(akt.tasdiqVaqt)}
        />
      )}
    </PulGuruhKarta>
  );
}

function Izohi({ sarlavha, matn }: { sarlavha: string; matn: string | null }) {
  const { r } = useTema();
  if (!matn) return null;
  return (
    <>
      <PulGuruhSarlavha tur="bolim" matn={sarlavha} />
      <PulGuruhKarta>
        <Text style={[pulV2Shrift.qator, { color: r.pulMatn, paddingVertical: 12 }]}>{matn}</Text>
      </PulGuruhKarta>
    </>
  );
}
