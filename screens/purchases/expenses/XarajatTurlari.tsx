import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { katalogQosh } from "@/data/expenses/katalog";
import { useJoriyXojalik, useQator } from "@/data/session/ruxsatlar";
import { bolimTanlovi } from "@/domain/trade/yonalishTanlovi";
import { type ToifaMaqsadi, ToifaQoshOyna } from "@/ui/expenses/ToifaQoshOyna";
import { toifaIkonkasi, toifaRegistrIkonkasi } from "@/ui/expenses/toifaKorinishi";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Chip, Plitka, Plitkalar } from "./plitkalar";

const SARLAVHA = "Xarajat turini tanlang";

export interface XarajatTurlariProps {
  yonalish?: string;
  bog?: string;
}

/** Where an expense begins: its category, and the kind within it. */
export function XarajatTurlari({ yonalish, bog }: XarajatTurlariProps) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const yuklash = useYuklash<XarajatKatalogi>(OFLAYN_YOL.xarajatKatalog);
  const xojalik = useJoriyXojalik();
  const yozadi = useQator("xarajat.yozish:xarajat");
  const qoshadi = useQator("xarajat.toifa:yangi") && yozadi;
  const yonalishlar = bolimTanlovi(xojalik?.yonalishlar, undefined, yonalish);
  const [joriyYonalish, setYonalish] = useJoyTanlovi("yonalish", yonalish ?? yonalishlar.boshlangich);
  const [otaId, setOtaId] = useJoyTanlovi<string | null>("toifa", null);
  const [quyiId, setQuyiId] = useJoyTanlovi<string | null>("tur", null);
  const [maqsad, setMaqsad] = useState<ToifaMaqsadi | null>(null);
  const katalog = yuklash.data;
  if (!katalog) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const ota = katalog.toifalar.find((t) => t.id === otaId) ?? null;
  const quyi = ota?.quyi.find((q) => q.id === quyiId) ?? (ota?.quyi.length === 1 ? ota.quyi[0]! : null);
  const joy = { yonalish: joriyYonalish, ...(bog && joriyYonalish === yonalish && { bog }) };

  const yozish = () => {
    if (ota?.oylikmi) och({ nom: "oylikYozish", toifaId: quyi?.id ?? null, ...joy });
    else if (quyi) och({ nom: "xarajatYozish", toifaId: quyi.id, hisoblash: "JAMI", ...joy });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      oxiri={
        <BoshqaAmallar
          amallar={[
            {
              id: "kop",
              matn: "Ko'p ishlatiladiganlar",
              izoh: katalog.yorliqlar.map((y) => y.nom).join(" · "),
              onPress: () => och({ nom: "tayyorXarajatlar", ...joy }),
            },
          ]}
        />
      }
      cta={
        <AsosiyTugma
          matn="Xarajat yozish"
          ochiq={ota != null && (ota.oylikmi || quyi != null)}
          onPress={yozish}
        />
      }
    >
      {yonalishlar.tanlovKerak && !bog && (
        <TanlovMaydon
          yorliqsiz
          sarlavha="Yo'nalish"
          belgi="revavez.hen.flat"
          variantlar={yonalishlar.variantlar}
          tanlangan={joriyYonalish}
          onTanla={setYonalish}
        />
      )}
      <Text accessibilityRole="header" style={u.bolimSarlavha}>
        Tayyor toifalar
      </Text>
      <Plitkalar>
        {katalog.toifalar.map((t) => (
          <Plitka
            key={t.id}
            nom={t.nom}
            registr={toifaRegistrIkonkasi(t.templateKey)}
            glif={toifaIkonkasi(t.templateKey, t.ikonka)}
            tanlangan={t.id === otaId}
            onPress={() => {
              setOtaId(t.id);
              setQuyiId(null);
            }}
          />
        ))}
        {qoshadi && <Plitka nom="Yangi toifa" glif="plus" onPress={() => setMaqsad({})} />}
      </Plitkalar>
      {ota && !ota.oylikmi && (ota.quyi.length > 1 || qoshadi) && (
        <>
          <Text accessibilityRole="header" style={u.bolimSarlavha}>
            {`${ota.nom} bo'yicha tur`}
          </Text>
          <Plitkalar>
            {ota.quyi.map((q) => (
              <Chip
                key={q.id}
                nom={q.nom}
                registr={toifaRegistrIkonkasi(q.templateKey, q.id === quyi?.id)}
                glif={toifaIkonkasi(q.templateKey, q.ikonka)}
                tanlangan={q.id === quyi?.id}
                onPress={() => setQuyiId(q.id)}
              />
            ))}
            {qoshadi && (
              <Chip nom="Tur" glif="plus" onPress={() => setMaqsad({ ota: { id: ota.id, nom: ota.nom } })} />
            )}
          </Plitkalar>
        </>
      )}
      <ToifaQoshOyna
        maqsad={maqsad}
        onYop={() => setMaqsad(null)}
        onQoshildi={(javob) => {
          setMaqsad(null);
          if (javob.ota) setOtaId(javob.ota.id);
          setQuyiId(javob.quyi?.id ?? null);
          yuklash.ornat(katalogQosh(katalog, javob));
        }}
      />
    </Sahifa>
  );
}
