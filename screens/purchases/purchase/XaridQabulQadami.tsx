import { useState } from "react";
import type { XaridKassasi } from "@/data/purchases/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { birlikNomi } from "@/domain/trade/ombor";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import type { KeshHolati } from "@/ui/money/keshHolati";
import { Sahifa } from "@/ui/page/Sahifa";
import { QabulTolovMaydonlari } from "./QabulTolovMaydonlari";
import { BOSH_TOLOV, MUDDAT_KUNLARI, qabulTolovi, qatorlarJami } from "./qabulTolovi";
import { yangiXaridQabuli } from "./xaridQabuli";
import { type QatorHisobi, qabulQiymati } from "./yangiXarid";

interface Props {
  hisoblar: readonly QatorHisobi[];
  jamiTiyin: number;
  /** Of the purchase. */
  sana: SanaKalit;
  kassalar: readonly XaridKassasi[];
  kesh: KeshHolati;
  tolovRuxsati: boolean;
  band: boolean;
  xato: string | null;
  onSaqla: (qabul: object) => void;
}

/** The second step of a new purchase: what of it came at once, and what was paid. */
export function XaridQabulQadami(props: Props) {
  const { hisoblar, jamiTiyin, sana, kassalar, kesh, tolovRuxsati, band, xato, onSaqla } = props;
  const [qabullar, setQabullar] = useState<Readonly<Record<number, string>>>({});
  const [matnlar, setMatnlar] = useState(BOSH_TOLOV);
  const [muddat, setMuddat] = useState<SanaKalit | null>(null);

  const qatorlar = hisoblar.map((hisob) => {
    const matn = qabullar[hisob.qator.id] ?? hisob.miqdor ?? "";
    return { hisob, matn, tiyin: qabulQiymati(hisob, matn) };
  });
  const { summaTiyin: qiymatTiyin } = qatorlarJami(qatorlar.map((q) => q.tiyin));
  const tolov = qabulTolovi(matnlar, { qiymatTiyin, kassalar, tolovRuxsati });

  const tasdiqla = () => onSaqla(yangiXaridQabuli(qatorlar, tolov, matnlar, muddat));

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Qabul va to'lov"
      cta={
        <>
          {xato && <XabarQatori turi="xato" matn={xato} />}
          <AsosiyTugma
            matn="Qabulni tasdiqlash"
            ikonka="check"
            ochiq={tolov.tayyor}
            yuklanmoqda={band}
            onPress={tasdiqla}
          />
        </>
      }
    >
      <HisobKarta sarlavha="Hujjat · yangi xarid" belgi="purchase.bag" qiymat={pulMatn(jamiTiyin)} />
      {qatorlar.map(({ hisob: { qator, mahsulot, kasr }, matn, tiyin }) => (
        <SonMaydon
          key={qator.id}
          sarlavha={`Qabul miqdori · ${mahsulot?.nom ?? ""}`}
          majburiy
          birlik={birlikNomi(mahsulot?.birlik ?? "")}
          kasr={kasr}
          qiymat={matn}
          onChange={(yangi) => setQabullar((oldin) => ({ ...oldin, [qator.id]: yangi }))}
          xato={tiyin === null && matn.trim() ? "Buyurtmadan ko'p bo'lmaydi" : null}
        />
      ))}
      <QabulTolovMaydonlari
        matnlar={matnlar}
        onChange={(yangi) => setMatnlar((oldin) => ({ ...oldin, ...yangi }))}
        hisob={tolov}
        tolovRuxsati={tolovRuxsati}
        kassalar={kassalar}
        kesh={kesh}
        ortiqchaXatosi="Qabul qiymatidan ko'p — avans «Pul berish» orqali"
        transportIzohi="Transport alohida hisoblanadi: ta'minotchi qarziga qo'shilmaydi, tashuvchiga xarajat bo'lib yoziladi."
        muddat={{
          ...{ qiymat: muddat, onChange: setMuddat, engErta: sana },
          taklif: () => kunQosh(sana, MUDDAT_KUNLARI),
        }}
      />
      {qiymatTiyin !== null && qiymatTiyin < jamiTiyin && (
        <Info
          matn={`Qisman qabul: ${pulMatn(jamiTiyin - qiymatTiyin)} lik qism ochiq qoladi va keyin qabul qilinadi.`}
        />
      )}
    </Sahifa>
  );
}
