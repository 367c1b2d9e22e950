import type { PodaHodisasiTanasi, PodaKochirishTanasi } from "@/data/layers/javoblar";
import { podaAmalYoli } from "@/data/layers/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { NOBUD_SABABLARI } from "@/domain/core/boshHodisa";
import { sonMatn } from "@/domain/core/son";
import { kunlikKorinish } from "@/queue/kunlik";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useNavAmallar } from "@/ui/nav/nav";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

/** What toasts and the queue say of a write. */
interface Nomi {
  harakat: string;
  poda: string;
}

/** The two writes of a flock's movement: the whole flock to another house, and some birds out of it. */
export function usePodaYozuvlari(flockId: string, tugadi: () => void) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const kunlikYubor = useKunlikYubor();
  const kochirish = useYozuvYuborish("qoshadi", { forma: "kochirish" });
  const hodisa = useYozuvYuborish("qoshadi", { forma: "hodisa" });
  const keyin = () => {
    tugadi();
    yangila();
    orqaga();
  };
  return {
    kochirish: {
      band: kochirish.band,
      xato: kochirish.xato,
      saqla: (tana: PodaKochirishTanasi, { harakat, poda }: Nomi) => {
        const yol = podaAmalYoli(flockId, "kochirish");
        return kochirish.yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
          keyin,
          kapsula: () => saqlashKapsulasi({ bolim: harakat, qisqa: poda }),
        });
      },
    },
    hodisa: {
      band: hodisa.band,
      xato: hodisa.xato,
      saqla: (tana: PodaHodisasiTanasi, { harakat, poda }: Nomi) => {
        const yol = podaAmalYoli(flockId, "hodisa");
        const korinish = kunlikKorinish(`${harakat} · ${poda}`, [
          ["Bosh", `${tana.bosh} bosh`],
          ["Sabab", NOBUD_SABABLARI.find((s) => s.kalit === tana.sabab)?.nom],
          ["Jins", tana.jins === "XOROZ" ? "Xo'roz" : null],
        ]);
        return hodisa.yoz(
          { yol, tana },
          (kalit) => kunlikYubor({ yol, tana, idempotencyKey: kalit, korinish }),
          {
            keyin,
            kapsula: (natija) =>
              saqlashKapsulasi({
                ...natija,
                bolim: harakat,
                qisqa: poda,
                qiymat: `${sonMatn(tana.bosh)} bosh`,
              }),
          },
        );
      },
    },
  };
}
