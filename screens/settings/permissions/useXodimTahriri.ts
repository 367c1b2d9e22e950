/*
 * Holds the unsaved edits of an employee record and shapes them for two editing views. The edits
 * and the record they rest on sit in one state value, so they change together. What the views show
 * is worked out from both at each render, and changes come back through `qoy`.
 */
import { useState } from "react";
import {
  andozaTanla,
  belgilanganAndoza,
  koringanRuxsatlar,
  koringanTaqiqlar,
  MAXSUS,
  type RuxsatTahriri,
  tanlanadiganAndozalar,
  tanlovRolMatni,
} from "@/access/rolTahriri";
import type { XodimYozuvi } from "@/data/staff/javoblar";
import { qatorBerishi } from "@/data/staff/xodimMatnlari";
import { TAHRIRSIZ_XODIM, type XodimTahriri, xodimTahririniKochir } from "@/data/staff/xodimTahriri";
import { useJoyHolati } from "@/ui/nav/nav";

interface TahrirHolati {
  tahrir: XodimTahriri;
  /** The record that the edits were begun on. */
  asos: XodimYozuvi;
}

/**
 * The edits of an employee who exists. They outlive the PIN lock, and follow the record when it comes anew. `muharrir`
 * is for `XodimRuxsat`, `rolVaragi` for `RolVaragi`.
 */
export function useXodimTahriri(yozuv: XodimYozuvi, onQolda?: () => void) {
  const [{ tahrir, asos }, setHolat] = useJoyHolati<TahrirHolati>("tahrir", () => ({
    tahrir: TAHRIRSIZ_XODIM,
    asos: yozuv,
  }));
  const [rolOchiq, setRolOchiq] = useState(false);
  // Compares by identity and runs during render, so old edits are carried over before they are
  // shown against a new record. The caller must keep one object while the record is unchanged.
  if (asos !== yozuv) setHolat({ tahrir: xodimTahririniKochir(tahrir, asos, yozuv), asos: yozuv });

  const { huquq } = tahrir;
  const qoy = (yangi: Partial<XodimTahriri>) =>
    setHolat((eski) => ({ ...eski, tahrir: { ...eski.tahrir, ...yangi } }));
  // `qoy` merges the top level only, so the other fields of `huquq` are spread here or they would
  // be lost.
  const huquqQoy = (yangi: Partial<RuxsatTahriri>) => qoy({ huquq: { ...huquq, ...yangi } });
  return {
    tahrir,
    qoy,
    rolniOch: () => setRolOchiq(true),
    muharrir: {
      ruxsatlar: koringanRuxsatlar(yozuv, huquq),
      onChange: (ruxsatlar: string[]) => huquqQoy({ ruxsatlar }),
      qatorTaqiqlari: koringanTaqiqlar(yozuv, huquq),
      onTaqiqChange: (taqiqlar: string[]) => huquqQoy({ taqiqlar }),
      qatorBerish: qatorBerishi(yozuv),
      rolNomi: tanlovRolMatni(yozuv, huquq),
    },
    rolVaragi: {
      korinadi: rolOchiq,
      andozalar: tanlanadiganAndozalar(yozuv.ruxsatBoshqaradi),
      tanlangan: belgilanganAndoza(yozuv, huquq),
      onYop: () => setRolOchiq(false),
      onTanla(kalit: string) {
        setRolOchiq(false);
        qoy({ huquq: andozaTanla(yozuv, huquq, kalit) });
        // The choice is stored first, then only `MAXSUS` goes on to `onQolda`.
        if (kalit === MAXSUS) onQolda?.();
      },
    },
  };
}
