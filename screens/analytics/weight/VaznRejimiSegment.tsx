/*
 * Shows the weighing mode as plain text, or as a switch where it may be changed. A press is
 * checked by `rejimBosish`, shown at once through `holat`, and sent by `yoz`. The answer then
 * turns the pending mode into a confirmed one, while a failure drops it. The confirmed mode covers
 * the older `rejim` until reloaded analytics bring the same one.
 */
import { useEffect, useState } from "react";
import type { VaznRejimiTanasi } from "@/data/analytics/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { VAZN_REJIMLARI, type VaznRejimi } from "@/domain/core/olchash";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { IzohMatni } from "../AnalitikaKarta";
import {
  REJIM_BOSHLANGICH,
  rejimBosish,
  rejimKorinishi,
  rejimMuvaffaqiyat,
  rejimServerKeldi,
  rejimXato,
} from "./rejimHolati";

export interface RejimBoshqaruvi {
  batchId: string;
  /** The mode may be switched. */
  tahrir: boolean;
  /** Loads the analytics again. */
  onYangilandi: () => void;
}

/** How often the birds are weighed. */
export function VaznRejimiSegment({ rejim, ...h }: RejimBoshqaruvi & { rejim: VaznRejimi }) {
  if (h.tahrir) return <Tanlov rejim={rejim} {...h} />;
  return <IzohMatni matn={`O'lchash: ${VAZN_REJIMLARI.find((v) => v.kalit === rejim)?.nom ?? ""}`} />;
}

function Tanlov({ rejim, batchId, onYangilandi }: RejimBoshqaruvi & { rejim: VaznRejimi }) {
  const { api } = useSessiya();
  const [holat, setHolat] = useState(REJIM_BOSHLANGICH);
  const { band, xato, yoz } = useYozuvYuborish("qoyadi");
  // Compares each newly loaded mode with the confirmed one. When they differ, the same state
  // object is returned and nothing changes.
  useEffect(() => setHolat((h) => rejimServerKeldi(h, rejim)), [rejim]);

  const tanla = (maqsad: VaznRejimi) => {
    // Null while a write is under way or when the mode is already the one shown; nothing is sent
    // then.
    const bosildi = rejimBosish(rejim, holat, maqsad, band);
    if (!bosildi) return;
    setHolat(bosildi);
    const tana: VaznRejimiTanasi = { vaznRejimi: maqsad };
    const yozuv = { yol: `/broyler/${batchId}/vazn-rejimi`, tana };
    const yubor = async (kalit: string) => {
      try {
        const javob = await api("POST", yozuv.yol, tana, kalit);
        setHolat(rejimMuvaffaqiyat(javob, maqsad));
      } catch (x) {
        // Only the pending mode is taken back; an earlier confirmed one shows again if there was
        // one.
        setHolat(rejimXato);
        // Thrown on so that `yoz` learns of the failure too; swallowing it here would make the
        // write look successful.
        throw x;
      }
    };
    void yoz(yozuv, yubor, {
      keyin: onYangilandi,
      kapsula: () => saqlashKapsulasi({ bolim: "Vazn", qisqa: "rejim" }),
    });
  };
  return (
    <>
      <SegmentTanlov variantlar={VAZN_REJIMLARI} tanlangan={rejimKorinishi(rejim, holat)} onTanla={tanla} />
      {xato && <XabarQatori turi="xato" matn={xato} />}
    </>
  );
}
