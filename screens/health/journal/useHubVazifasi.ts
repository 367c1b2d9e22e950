import { useState } from "react";
import type { HubVazifasi } from "@/data/health/javoblar";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { useBugunKun } from "@/data/today/useBugun";
import { KELGUSI_VAZIFA_XATOSI, vazifaBajarsaBoladimi, vazifaSanasi } from "@/domain/core/salomatlik";
import { kunlikKorinish } from "@/queue/kunlik";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { saqlashKapsulasi } from "@/ui/toast";

/** Marks the hub's tasks as done; one stays marked here while the server still lists it. */
export function useHubVazifasi(keyin: () => void) {
  const bugun = useBugunKun();
  const yubor = useKunlikYubor();
  // The reminder of a task that is done mustn't ring
  const { yangila } = useVazifalar();
  const { band, xato, setXato, yoz } = useYozuvYuborish("qoyadi");
  const [bajarilganlar, setBajarilganlar] = useState<ReadonlySet<string>>(new Set());

  const bajar = ({ id, nom, muddat }: HubVazifasi) => {
    if (!vazifaBajarsaBoladimi(vazifaSanasi(muddat), bugun)) return setXato(KELGUSI_VAZIFA_XATOSI);
    const yozuv = { yol: `/vazifa/${encodeURIComponent(id)}/bajarildi`, tana: { sana: bugun } };
    const korinish = kunlikKorinish("Vazifa bajarildi", [["Vazifa", nom]]);
    void yoz(yozuv, (idempotencyKey) => yubor({ ...yozuv, idempotencyKey, korinish }), {
      keyin: () => {
        setBajarilganlar((eski) => new Set(eski).add(id));
        keyin();
        yangila();
      },
      kapsula: (natija) => saqlashKapsulasi({ bolim: "Vazifa", qisqa: "bajarildi", ...natija }),
    });
  };
  return { band, xato, bajarilganlar, bajar };
}
