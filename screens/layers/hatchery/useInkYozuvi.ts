import type { InkubatsiyaTanalari } from "@/data/hatchery/javoblar";
import { inkubatsiyaAmalYoli } from "@/data/hatchery/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useNavAmallar } from "@/ui/nav/nav";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

/** Writes down a step of a setting, then goes back to it. */
export function useInkYozuvi<A extends Exclude<keyof InkubatsiyaTanalari, "taqsimlash">>(
  batchId: string,
  amal: A,
) {
  const { api } = useSessiya();
  const { orqaga } = useNavAmallar();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const saqla = (bolim: string, tana: InkubatsiyaTanalari[A], keyin?: () => void) => {
    const yol = inkubatsiyaAmalYoli(batchId, amal);
    void yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        keyin?.();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim }),
    });
  };
  return { band, xato, saqla };
}
