import { useLayoutEffect, useReducer, useRef, useState } from "react";
import type { KalkAmali, KalkHolat } from "@/domain/core/kalkulyator";
import {
  type KalkVaraqHodisasi,
  kalkTasdiqHodisasi,
  kalkTugmaHodisasi,
  kalkVaraqAmal,
} from "@/domain/trade/kalkVaraq";
import { vaqt } from "@/platform/vaqt";

export interface KalkTugmalari {
  h: KalkHolat;
  /**
   * One key. Two can come before the caller draws again, so it is applied to the latest state, not to the drawn one:
   * `setH((hozir) => kalkVaraqAmal(hozir, amal))`.
   */
  onAmal: (amal: KalkAmali) => void;
  /** The caller takes the total and closes the sheet. */
  onTasdiq: () => void;
  /** Gets each journal event before the key or the confirmation itself. */
  onHodisa?: (hodisa: KalkVaraqHodisasi) => void;
}

const hozir = () => new Date(vaqt.hozir()).toISOString();

/** Applies the keys; `bos` stays one function, so that the keypad isn't drawn again at each press. */
export function useTugmalar({ h, onAmal, onTasdiq, onHodisa }: KalkTugmalari, m: "kg" | "bosh") {
  const [soralmoqda, setSoralmoqda] = useState(false);
  const [, qaytaChiz] = useReducer((n: number) => n + 1, 0);
  const oxirgi = useRef(h);

  const qolla = (amal: KalkAmali) => {
    const t = hozir();
    const toliq: KalkAmali = amal.tur === "qosh" ? { ...amal, vaqt: t } : amal;
    const oldingi = oxirgi.current;
    const keyingi = kalkVaraqAmal(oldingi, toliq, m);
    const hodisa = onHodisa && kalkTugmaHodisasi({ m, amal: toliq, oldingi, keyingi, vaqt: t });
    if (hodisa) onHodisa(hodisa);
    oxirgi.current = keyingi;
    // a caller that refuses the key draws nothing, and the old state must come back all the same
    qaytaChiz();
    onAmal(toliq);
  };
  const bosish = (amal: KalkAmali) => {
    const { joriy, tortishlar } = oxirgi.current;
    const sorash = amal.tur === "tozala" && joriy === "" && tortishlar.length > 0;
    setSoralmoqda(sorash);
    if (!sorash) qolla(amal);
  };

  const joriyBosish = useRef(bosish);
  useLayoutEffect(() => {
    oxirgi.current = h;
    joriyBosish.current = bosish;
  });
  const [bos] = useState(() => (amal: KalkAmali) => joriyBosish.current(amal));
  return {
    bos,
    soralmoqda,
    sorovniYop: () => setSoralmoqda(false),
    hammasiniTozala: () => {
      setSoralmoqda(false);
      qolla({ tur: "tozala", hammasi: true });
    },
    tasdiqla: () => {
      onHodisa?.(kalkTasdiqHodisasi(h, m, hozir()));
      onTasdiq();
    },
  };
}
