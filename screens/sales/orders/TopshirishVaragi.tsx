import { StyleSheet, View } from "react-native";
import type { Buyurtma } from "@/data/sales/buyurtmaJavoblari";
import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { mingMatn } from "@/domain/trade/ombor";
import { birlik, kasrOl } from "@/domain/trade/savdoBirligi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { buyurtmaNomi, summaMatni } from "./buyurtmaMatnlari";
import {
  type TopshirishHisobi,
  type TopshirishKiritmasi,
  type TopshirishQatorHolati,
  tortiladimi,
} from "./topshirish";

interface Props {
  b: Buyurtma;
  k: TopshirishKiritmasi;
  h: TopshirishHisobi;
  qoy: (farq: Partial<TopshirishKiritmasi>) => void;
  kassalar: SavdoMalumotnomasi["kassalar"];
  /** Part of the advance was cancelled. */
  avansOgohi: string | null;
  partiyaYoq: boolean;
  korinadi: boolean;
  onYop: () => void;
  band: boolean;
  xato: string | null;
  onTasdiq: () => void;
}

/** Hands over what was ordered, or part of it. */
export function TopshirishVaragi(props: Props) {
  const { b, h, korinadi, onYop, partiyaYoq, band, xato, onTasdiq } = props;
  return (
    <Varaq
      katta
      korinadi={korinadi}
      onYop={onYop}
      sarlavha="Topshirish"
      ostki={buyurtmaNomi(b)}
      cta={
        <View style={uslub.past}>
          {xato != null && <XabarQatori turi="xato" matn={xato} />}
          {partiyaYoq && <XabarQatori turi="xato" matn="Partiya tanlang" />}
          <AsosiyTugma
            matn="Topshirishni tasdiqlash"
            ikonka="truck-check-outline"
            navbatsiz="buyurtma"
            ochiq={h.tayyor}
            yuklanmoqda={band}
            onPress={onTasdiq}
          />
        </View>
      }
    >
      <Maydonlar {...props} />
    </Varaq>
  );
}

function Maydonlar({ b, k, h, qoy, kassalar, avansOgohi }: Props) {
  const { u } = useTema();
  const qoldiq = summaMatni(b.qoldiqTiyin, b.ochiqTaxminiy);
  const { bolinish } = h;
  const tortiladi = h.qatorlar.some(({ q, qoldiqMing }) => tortiladimi(q) && qoldiqMing > 0);
  return (
    <KlaviaturaScroll contentContainerStyle={uslub.ichi}>
      {h.qatorlar
        .filter((q) => q.qoldiqMing > 0)
        .map((q) => (
          <QatorMaydonlari key={q.q.id} h={q} k={k} qoy={qoy} />
        ))}
      {avansOgohi != null && <XabarQatori turi="ogoh" matn={avansOgohi} />}
      <MatnMaydon
        sarlavha="Qabul qiluvchi"
        majburiy
        maxUzunlik={200}
        placeholder="Ism"
        qiymat={k.qabulQiluvchi}
        onChange={(qabulQiluvchi) => qoy({ qabulQiluvchi })}
      />
      <HisobKarta
        sarlavha="Topshiriladigan qism"
        qiymat={pulMatn(h.summaTiyin)}
        belgi="expense.receipt.reference"
      />
      <SonMaydon
        sarlavha="Olinadigan summa (ixtiyoriy)"
        kasr={2}
        birlik="so'm"
        qiymat={k.olinadi}
        onChange={(olinadi) => qoy({ olinadi })}
        xato={h.olinadiXatosi}
      />
      <Text style={u.izoh}>
        {qoldiq == null
          ? `${tortiladi ? "Qoldiq tirik vazn tortilgach ma'lum. " : ""}Olinmagan qismi mijoz qarziga yoziladi.`
          : `Qoldiq ${qoldiq} so'm (avans ayrilgan) — taklif; kamroq olsangiz, qolgani mijoz qarziga yoziladi.`}
      </Text>
      {(h.olinadiTiyin ?? 0) > 0 && (
        <TanlovMaydon
          sarlavha="Pul hisobi"
          majburiy
          belgi="money.bank"
          variantlar={kassalar.map(({ id, nom }) => ({ id, matn: nom }))}
          tanlangan={h.kassaId}
          onTanla={(kassaId) => qoy({ kassaId })}
        />
      )}
      {bolinish && h.summaTiyin > 0 && bolinish.xato == null && (
        <OqishMaydon
          sarlavha="Qoladigan qarz (avans qo'llangandan keyin)"
          qiymat={pulMatn(bolinish.qarzTiyin)}
        />
      )}
      {bolinish && h.summaTiyin > 0 && bolinish.xato != null && (
        <XabarQatori turi="xato" matn={bolinish.xato} />
      )}
    </KlaviaturaScroll>
  );
}

function QatorMaydonlari({ h, k, qoy }: { h: TopshirishQatorHolati } & Pick<Props, "k" | "qoy">) {
  const { u } = useTema();
  const { q, v, ming, xato, qoldiqMing } = h;
  const olchov = birlik(q.turi);
  if (q.kelgusi)
    return (
      <View>
        <Text style={u.matnQalin}>{q.nom}</Text>
        <Text style={u.izoh}>Kelgusi buyurtma: jo'ja chiqqandan keyin topshiriladi.</Text>
      </View>
    );
  return (
    <View style={uslub.qator}>
      <Text style={u.matnQalin}>{q.nom}</Text>
      <SonMaydon
        sarlavha="Hozir topshiriladi"
        kasr={kasrOl(q.turi, q.narxBirligi)}
        birlik={olchov}
        qiymat={v}
        onChange={(matn) => qoy({ miqdorlar: { ...k.miqdorlar, [q.id]: matn } })}
        xato={xato}
      />
      {tortiladimi(q) && (
        <SonMaydon
          sarlavha="Haqiqiy tirik vazn"
          majburiy
          kasr={3}
          birlik="kg"
          qiymat={k.vaznlar[q.id] ?? ""}
          onChange={(matn) => qoy({ vaznlar: { ...k.vaznlar, [q.id]: matn } })}
        />
      )}
      <OqishMaydon
        sarlavha="Qoladi"
        qiymat={`${mingMatn(qoldiqMing - (xato == null ? (ming ?? 0) : 0))} ${olchov}`}
      />
    </View>
  );
}

const uslub = StyleSheet.create({
  ichi: { gap: oraliq.lg, paddingBottom: oraliq.sm },
  qator: { gap: oraliq.md },
  past: { gap: oraliq.sm },
});
