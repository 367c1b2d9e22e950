import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import type { SverkaJavobi } from "@/data/money/javoblar";
import { sanoqVaqti, sverkaTasdiqIzohi, sverkaYoli } from "@/data/money/sverka";
import { kassaFarqi } from "@/domain/trade/kassaTekshiruvi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulCta } from "@/ui/money/tugmalar";
import { useJoyHolati, useNavAmallar, useOrqagaQoriqchi } from "@/ui/nav/nav";
import { IzohMaydon } from "./izohMaydonlari";
import { SolishtirishKarta } from "./SolishtirishKarta";
import { MinusOyna, SverkaTasdiqVaraq } from "./savollar";
import { useSverkaYozuvi } from "./useSverkaYozuvi";
import { S6Radio, VaraqTutqich } from "./varaq";

export interface YangiRejimProps {
  hisobId: string;
  hisobNomi: string;
  /** Null for who counts without seeing the balance. */
  kutilganTiyin: number | null;
  /** ISO; when the money was counted. */
  vaqt: string;
  sanalganTiyin: number;
  izoh: string;
  versiya?: string;
}

/** A count that isn't sent yet. */
export function YangiRejim(p: YangiRejimProps) {
  const { hisobId, hisobNomi, sanalganTiyin } = p;
  const { almashtir, orqaga } = useNavAmallar();
  const y = useYuklash<SverkaJavobi>(sverkaYoli(hisobId));
  const { band, xato, ogoh, ortiqcha, ortiqchaYop, yubor } = useSverkaYozuvi(hisobId, y);
  const [izoh, setIzoh] = useJoyHolati("izoh", p.izoh);
  const [qaytaTanlandi, setQaytaTanlandi] = useState(false);
  const [savol, setSavol] = useState<string | null>(null);

  // Nothing is sent against a stored copy; who may do what is read from it
  const yangi = y.begona || y.keshdan ? null : y.data;
  const kutilganTiyin = ogoh != null && yangi ? yangi.kutilganTiyin : p.kutilganTiyin;
  const farqTiyin = kutilganTiyin == null ? null : kassaFarqi(sanalganTiyin, kutilganTiyin);
  const darhol = farqTiyin != null && (farqTiyin === 0 || y.data?.darholTasdiq === true);
  const kutilmoqda = y.data?.kutilmoqda ?? null;
  const tanlovli = farqTiyin != null && !darhol;

  const qaytaSana = () => {
    // A count on its way would be entered a second time
    if (band) return orqaga();
    almashtir({
      nom: "pulSanash",
      hisobId,
      hisobNomi,
      sanalganTiyin,
      izoh,
      ...(kutilganTiyin != null && { kutilganTiyin }),
    });
  };
  useOrqagaQoriqchi(() => {
    qaytaSana();
    return true;
  });

  const yoz = (minusTasdiq = false) => {
    const asos = kutilganTiyin == null ? { versiya: p.versiya } : { kutilganTiyin };
    const tana = { hisobId, ...asos, sanalganTiyin, izoh: izoh.trim() || null };
    void yubor({ yol: "/pul/sverka", tana, farqTiyin }, minusTasdiq);
  };
  const bos = () => {
    const matn = darhol ? sverkaTasdiqIzohi(farqTiyin) : null;
    if (matn == null) yoz();
    else setSavol(matn);
  };

  return (
    <>
      <PulSahifa
        ust={<VaraqTutqich />}
        sarlavha={
          <PulFormaSarlavha
            sarlavha="Tekshiruv natijasi"
            ostSarlavha={`${hisobNomi} • ${sanoqVaqti(p.vaqt)}`}
            orqa={{ matn: "", onPress: qaytaSana }}
          />
        }
        cta={
          <>
            {xato != null && <XabarQatori turi="xato" matn={xato} />}
            {tanlovli && qaytaTanlandi ? (
              <PulCta matn="Qayta sanash" onPress={qaytaSana} />
            ) : (
              <PulCta
                navbatsiz="sanash"
                matn={darhol ? "Tasdiqlash" : "Masʻulga yuborish"}
                ochiq={yangi != null && kutilmoqda == null}
                band={band || (y.holat !== "xato" && (yangi == null || y.holat === "yuklanmoqda"))}
                onPress={bos}
              />
            )}
          </>
        }
      >
        <SolishtirishKarta
          tizimTiyin={kutilganTiyin}
          sanalganTiyin={sanalganTiyin}
          turi={y.data?.hisob.turi}
        />
        {ogoh != null && <XabarQatori turi="ogoh" matn={ogoh} />}
        {yangi == null && y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
        {kutilmoqda && (
          <XabarQatori
            turi="ogoh"
            matn={`Bu hisobda koʻrib chiqilmagan tekshiruv bor (${kutilmoqda.raqam}) — avval u koʻrib chiqilsin`}
          />
        )}
        <PulGuruhSarlavha tur="bolim" matn="Izoh" />
        <IzohMaydon qiymat={izoh} onChange={setIzoh} placeholder="Izoh (ixtiyoriy)" />
        {tanlovli && (
          <>
            <PulGuruhSarlavha tur="bolim" matn="Keyingi amal" />
            <PulGuruhKarta>
              <S6Radio
                birinchi
                matn="Qayta sanash"
                izoh="Sanashni qayta oʻtkazish"
                tanlangan={qaytaTanlandi}
                onPress={() => setQaytaTanlandi(true)}
              />
              <S6Radio
                matn="Tekshiruvga yuborish"
                izoh="Masʻul tomonidan koʻrib chiqiladi"
                tanlangan={!qaytaTanlandi}
                onPress={() => setQaytaTanlandi(false)}
              />
            </PulGuruhKarta>
          </>
        )}
        <PulOgohQator ton="info" matn={natijaIzohi(farqTiyin, darhol)} />
      </PulSahifa>
      <MinusOyna
        sabab={ortiqcha}
        farqTiyin={farqTiyin}
        xato={xato}
        onBekor={ortiqchaYop}
        onTasdiq={() => {
          ortiqchaYop();
          yoz(true);
        }}
      />
      <SverkaTasdiqVaraq
        matn={savol}
        farqTiyin={farqTiyin}
        onBekor={() => setSavol(null)}
        onTasdiq={() => {
          setSavol(null);
          yoz();
        }}
      />
    </>
  );
}

function natijaIzohi(farqTiyin: number | null, darhol: boolean): string {
  if (farqTiyin == null) return "Natijani masʻul koʻrib chiqadi.";
  if (farqTiyin === 0) return "Farq yoʻq — tekshiruv darhol tasdiqlanadi.";
  return darhol ? "Tasdiqlasangiz farq kassaga darhol yoziladi." : "Tasdiqlanmaguncha qoldiq oʻzgarmaydi.";
}
