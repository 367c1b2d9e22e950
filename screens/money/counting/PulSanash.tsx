import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import type { SverkaJavobi } from "@/data/money/javoblar";
import { sverkaYoli } from "@/data/money/sverka";
import { useBugunKun } from "@/data/today/useBugun";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { summaIflosmi, summaTiyin, tiyinXom } from "@/domain/trade/summa";
import { vaqt } from "@/platform/vaqt";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulSummaKiritish } from "@/ui/money/PulSummaKiritish";
import { PulCta } from "@/ui/money/tugmalar";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { IzohQatori } from "./izohMaydonlari";
import { useChiqishQoriqchi, VaraqTutqich } from "./varaq";

export interface PulSanashProps {
  hisobId: string;
  hisobNomi?: string;
  kutilganTiyin?: number;
  /** What was entered before, on a recount. */
  sanalganTiyin?: number;
  izoh?: string;
}

/** Takes the amount that was counted; the next page compares and sends it. */
export function PulSanash(p: PulSanashProps) {
  const { orqaga, almashtir } = useNavAmallar();
  const bugun = kunOyMatn(useBugunKun());
  const [hisobId, setHisobId] = useJoyHolati("hisob", p.hisobId);
  const [xom, setXom] = useJoyHolati("summa", () => tiyinXom(p.sanalganTiyin ?? null));
  const [izoh, setIzoh] = useJoyHolati("izoh", p.izoh ?? "");
  /** What the account held when the money was counted: behind the lock the page loads it anew. */
  const [asos, setAsos] = useJoyHolati<SverkaJavobi | null>("asos", null);
  const [oyna, setOyna] = useState(false);

  const y = useYuklash<SverkaJavobi>(sverkaYoli(hisobId));
  const hisoblar = y.data?.hisoblar ?? [];
  // Nothing is counted against another account's balance, nor against a stored one
  const yangi = y.data?.hisob.id === hisobId && !y.begona && !y.keshdan ? y.data : null;
  const javob = asos?.hisob.id === hisobId ? asos : yangi;
  // A recount begins with the last sum, and with the balance as it is now
  if (xom !== "" && yangi && javob !== asos) setAsos(yangi);
  const marshrutdan =
    hisobId === p.hisobId && p.hisobNomi !== undefined && p.kutilganTiyin !== undefined
      ? { nom: p.hisobNomi, kutilganTiyin: p.kutilganTiyin }
      : null;
  const hisob = javob ? { nom: javob.hisob.nom, kutilganTiyin: javob.kutilganTiyin } : marshrutdan;
  const hisobNomi = hisob?.nom ?? hisoblar.find(({ id }) => id === hisobId)?.nom;
  const korrona = hisob != null && hisob.kutilganTiyin == null;

  const sanalganTiyin = summaTiyin(xom);
  const iflos = summaIflosmi(xom, p.sanalganTiyin ?? null) || izoh.trim() !== (p.izoh ?? "").trim();
  const chiqish = useChiqishQoriqchi(iflos, orqaga, "Chiqsangiz, kiritilgan summa yoʻqoladi.");

  const davom = () => {
    if (sanalganTiyin == null || !hisob) return;
    almashtir({
      nom: "pulSanashNatija",
      hisobId,
      hisobNomi: hisob.nom,
      kutilganTiyin: hisob.kutilganTiyin,
      vaqt: new Date(vaqt.hozir()).toISOString(),
      sanalganTiyin,
      izoh: izoh.trim(),
      ...(javob && { versiya: javob.versiya }),
    });
  };

  return (
    <>
      <PulSahifa
        ust={<VaraqTutqich />}
        sarlavha={<PulFormaSarlavha sarlavha="Naqd pulni sanash" yopish={chiqish.yop} />}
        cta={
          <PulCta
            matn={korrona ? "Davom etish" : "Natijani koʻrish"}
            ochiq={sanalganTiyin != null && hisob != null}
            band={hisob == null && !y.keshdan && y.holat !== "xato"}
            navbatsiz={hisob == null && y.keshdan ? "sanash" : undefined}
            onPress={davom}
          />
        }
      >
        <PulGuruhKarta>
          <PulQatorForma
            birinchi
            ikonka={hisobIkonka(hisoblar.find(({ id }) => id === hisobId)?.turi)}
            yorliq="Hisob"
            qiymat={hisobNomi ?? "Tanlang"}
            qiymatKul={hisobNomi === undefined}
            onPress={() => setOyna(true)}
          />
          <PulQatorForma
            ikonka="calendar-outline"
            yorliq="Sana"
            qiymat={`Bugun · ${bugun}`}
            a11y={`Sana, bugun, ${bugun}`}
            chevronJoy
          />
        </PulGuruhKarta>
        {!hisob && y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
        <PulSummaKiritish
          korinish="forma"
          yorliq="Sanalgan summa"
          a11y="Sanalgan summa"
          xom={xom}
          onChange={(matn) => {
            setXom(matn);
            setAsos(yangi);
          }}
          xato={xom !== "" && sanalganTiyin == null}
        />
        <PulGuruhKarta>
          <IzohQatori qiymat={izoh} onChange={setIzoh} />
        </PulGuruhKarta>
        <PulOgohQator
          ton="info"
          matn={
            korrona
              ? "Sanagan summangizni masʻul tizim bilan solishtiradi."
              : "Sanalgan summa tizimdagi qoldiq bilan solishtiriladi."
          }
        />
      </PulSahifa>
      <TanlovOynasi
        korinadi={oyna}
        sarlavha="Hisob"
        variantlar={hisoblar.map(({ id, nom }) => ({ id, matn: nom }))}
        tanlangan={hisobId}
        onTanla={(id) => {
          setOyna(false);
          setHisobId(id);
        }}
        onYop={() => setOyna(false)}
      />
      {chiqish.oyna}
    </>
  );
}
