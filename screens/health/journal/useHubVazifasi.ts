import { useState } from "react";
import type { HubVazifasi } from "@/data/health/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { bajarildiYozuvi } from "@/data/tasks/vazifa";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { useBugunKun } from "@/data/today/useBugun";
import { KELGUSI_VAZIFA_XATOSI, vazifaBajarsaBoladimi, vazifaSanasi } from "@/domain/core/salomatlik";
import { navbatKalit } from "@/queue/ega";
import { kunlikKorinish } from "@/queue/kunlik";
import { useNavbatRoyxati } from "@/queue/useNavbat";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { saqlashKapsulasi } from "@/ui/toast";

/**
 * Marks the hub's tasks as done; one stays marked here while the server still lists it. What waits in the queue is
 * done too, or it would be marked again after a look at another page.
 */
export function useHubVazifasi(keyin: () => void) {
  const bugun = useBugunKun();
  const yubor = useKunlikYubor();
  const { men, xojalikId } = useSessiya();
  const navbat = useNavbatRoyxati(navbatKalit(men, xojalikId));
  // The reminder of a task that is done mustn't ring
  const { yangila } = useVazifalar();
  const { band, xato, setXato, yoz } = useYozuvYuborish("qoyadi");
  const [bajarilganlar, setBajarilganlar] = useState<ReadonlySet<string>>(new Set());

  const bajar = ({ id, nom, muddat }: HubVazifasi) => {
    if (!vazifaBajarsaBoladimi(vazifaSanasi(muddat), bugun)) return setXato(KELGUSI_VAZIFA_XATOSI);
    const yozuv = bajarildiYozuvi(id, bugun);
    const korinish = kunlikKorinish("Vazifa bajarildi", [["Vazifa", nom]]);
    void yoz(yozuv, (idempotencyKey) => yubor({ ...yozuv, idempotencyKey, korinish }), {
      keyin: ({ navbatda }) => {
        // What waits may still be refused: the queue tells
        if (!navbatda) setBajarilganlar((eski) => new Set(eski).add(id));
        keyin();
        yangila();
      },
      kapsula: (natija) => saqlashKapsulasi({ bolim: "Vazifa", qisqa: "bajarildi", ...natija }),
    });
  };
  const bajarilganmi = (id: string) =>
    bajarilganlar.has(id) ||
    (navbat?.royxat ?? []).some((y) => y.yol === bajarildiYozuvi(id, bugun).yol && y.holat !== "XATO");
  return { band, xato, bajarilganmi, bajar };
}
