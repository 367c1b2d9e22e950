/*
 * Marks a task as done in two steps, a question and then a record sent through the daily queue.
 * `sora` puts the task into `kutadi`, which opens the dialog; the dialog's yes calls `bajar`, and
 * its no calls `bekor`. The hook holds the state and `BajarishTasdigi` draws it, so both must be
 * given the same `Bajarish` object. One error text serves both the refused question and the failed
 * send.
 */
import { useState } from "react";
import type { VazifaYozuvi } from "@/data/tasks/javoblar";
import { muddatMatni } from "@/data/tasks/royxat";
import { bajarildiYozuvi, vazifaKuni } from "@/data/tasks/vazifa";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { useBugunKun } from "@/data/today/useBugun";
import { KELGUSI_VAZIFA_XATOSI, vazifaBajarsaBoladimi } from "@/domain/core/salomatlik";
import { kunlikKorinish } from "@/queue/kunlik";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { saqlashKapsulasi } from "@/ui/toast";

export interface Bajarish {
  /** The task that waits for a yes. */
  kutadi: VazifaYozuvi | null;
  /**
   * Set by `sora` for a task of a later day, and shared with the sending hook.
   */
  xato: string | null;
  /** Asks first. A task of a later day can't be done yet, and the error says so. */
  sora: (v: VazifaYozuvi) => void;
  /** Takes back the question, and what was said of the last try. */
  bekor: () => void;
  /**
   * Sends without asking; the question is the caller's part.
   */
  bajar: (v: VazifaYozuvi) => Promise<void>;
}

/**
 * Compares days, not hours: the due time is first reduced to its day.
 */
export const vazifaVaqtiKeldimi = (v: VazifaYozuvi, bugun: string): boolean =>
  vazifaBajarsaBoladimi(vazifaKuni(v.muddat), bugun);

/** Marks tasks as done, one at a time. */
export function useBajarish(): Bajarish {
  const bugun = useBugunKun();
  const { yangila } = useVazifalar();
  const yubor = useKunlikYubor();
  const { xato, setXato, yoz } = useYozuvYuborish("qoyadi");
  const [kutadi, setKutadi] = useState<VazifaYozuvi | null>(null);

  const sora = (v: VazifaYozuvi) => {
    const keldi = vazifaVaqtiKeldimi(v, bugun);
    // A question that is allowed also wipes the error of the one before.
    setXato(keldi ? null : KELGUSI_VAZIFA_XATOSI);
    if (keldi) setKutadi(v);
  };
  const bajar = (v: VazifaYozuvi) => {
    const yozuv = bajarildiYozuvi(v.id, bugun);
    const jonat = async (idempotencyKey: string) => {
      // Checked again here because `bajar` can be called without `sora`. The throw comes before
      // `yubor`, so a task of a later day isn't queued.
      if (!vazifaVaqtiKeldimi(v, bugun)) throw new Error(KELGUSI_VAZIFA_XATOSI);
      const korinish = kunlikKorinish("Vazifa bajarildi", [["Vazifa", v.nom]]);
      return yubor({ ...yozuv, idempotencyKey, korinish });
    };
    return yoz(yozuv, jonat, {
      // The question closes here and not at the press, so the dialog is still there to show an
      // error.
      keyin: () => {
        setKutadi(null);
        yangila();
      },
      kapsula: (natija) => saqlashKapsulasi({ bolim: "Vazifa", qisqa: "bajarildi", ...natija }),
    });
  };
  // Both are cleared, or the next dialog would open with an old error.
  const bekor = () => {
    setKutadi(null);
    setXato(null);
  };
  return { kutadi, xato, sora, bekor, bajar };
}

export function BajarishTasdigi({ holat, muddatli = false }: { holat: Bajarish; muddatli?: boolean }) {
  const { kutadi: v, xato, bajar, bekor } = holat;
  // With no task waiting there are no rows, and the dialog is told not to show.
  const qatorlar = v
    ? [
        { belgi: "status.done", sarlavha: "Vazifa", qiymat: v.nom },
        ...(muddatli ? [{ belgi: "record.clipboard", sarlavha: "Muddat", qiymat: muddatMatni(v) }] : []),
      ]
    : [];
  return (
    <TasdiqOynasi
      korinadi={v != null}
      amal="Vazifa bajarildi"
      qatorlar={qatorlar}
      tasdiqMatni="Bajarildi"
      xato={xato}
      onTasdiq={() => v && bajar(v)}
      onBekor={bekor}
    />
  );
}
