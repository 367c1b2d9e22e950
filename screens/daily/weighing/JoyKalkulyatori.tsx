import { useSyncExternalStore } from "react";
import { kalkTasdiqla } from "@/domain/core/kalkulyator";
import { VAZN_JOYLARI } from "@/domain/core/olchash";
import { vaznJoyYangila } from "@/domain/core/vaznQoralama";
import { kalkVaraqAmal } from "@/domain/trade/kalkVaraq";
import { vaqt } from "@/platform/vaqt";
import { KalkVaraq } from "@/ui/calculator/KalkVaraq";
import type { KiritishDokoni } from "./kiritishDokoni";

/** The calculator that is open on one place of the weighing; every key of it is kept. */
export function JoyKalkulyatori({ dokon }: { dokon: KiritishDokoni }) {
  const { q, xato } = useSyncExternalStore(dokon.obuna, dokon.holat, dokon.holat);
  const { kalkulyator } = q;
  const joy = q.joylar.find((j) => j.joy === kalkulyator?.joy);
  if (!kalkulyator || !joy) return null;

  const tasdiqla = () =>
    dokon.ozgartir((hozir) => {
      if (!hozir.kalkulyator) return hozir;
      const tortishlar = kalkTasdiqla(hozir.kalkulyator, new Date(vaqt.hozir()).toISOString());
      const yangi = vaznJoyYangila(hozir, hozir.kalkulyator.joy, { tortishlar, jamiMatn: "" });
      return { ...yangi, kalkulyator: null };
    });
  return (
    <KalkVaraq
      h={kalkulyator}
      usul={q.usul}
      joyNom={VAZN_JOYLARI.find((j) => j.kalit === joy.joy)?.nom}
      bosh={joy.bosh}
      saqlandi={xato == null}
      tozalashMumkin={joy.tortishlar.length > 0}
      onAmal={(amal) =>
        dokon.ozgartir((hozir) => {
          const ochiq = hozir.kalkulyator;
          const keyingi = ochiq && kalkVaraqAmal(ochiq, amal);
          return keyingi === ochiq ? hozir : { ...hozir, kalkulyator: { ...ochiq!, ...keyingi } };
        })
      }
      onTasdiq={tasdiqla}
      onYop={() => dokon.ozgartir((hozir) => ({ ...hozir, kalkulyator: null }))}
    />
  );
}
