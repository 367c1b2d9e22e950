import type { ReactNode } from "react";
import type { InkubatsiyaTanalari } from "@/data/hatchery/javoblar";
import { inkubatsiyaAmalYoli } from "@/data/hatchery/yollar";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { BOSH_ENG_KOP, sonMatn } from "@/domain/core/son";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

/** What was typed: heads of a customer or a loss, heads to the batch, heads to sale. */
export type TaqsimotMatnlari = Record<"soni" | "partiyaga" | "sotishga", string>;

export interface TaqsimotProps {
  k: InkubatsiyaKorinishi;
  /** A stored copy doesn't know how many chicks are left. */
  keshdan: boolean;
  matnlar: TaqsimotMatnlari;
  yoz: (yangi: Partial<TaqsimotMatnlari>) => void;
  yozuv: ReturnType<typeof useTaqsimot>;
  /** The switch to another kind, at the end of the title row. */
  boshqa: ReactNode;
}

/** One kind of hand-over, with its own key. */
export function useTaqsimot(batchId: string, forma: string) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma });
  const saqla = (tana: InkubatsiyaTanalari["taqsimlash"], keyin: () => void, qisqa?: string) => {
    const yol = inkubatsiyaAmalYoli(batchId, "taqsimlash");
    void yoz({ yol, tana, nishon: tana.turi }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        yangila();
        keyin();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Taqsimlash", qisqa, qiymat: `${sonMatn(tana.bosh)} bosh` }),
    });
  };
  return { band, xato, saqla };
}

/** The most that can be handed out: a stored copy sets no limit, the server does. */
export const taqsimotChegarasi = ({ k, keshdan }: Pick<TaqsimotProps, "k" | "keshdan">): number | null =>
  keshdan && k.taqsimot.qolgan != null ? BOSH_ENG_KOP : k.taqsimot.qolgan;

export function manbaMatni({ partiya, taqsimot: { qolgan } }: InkubatsiyaKorinishi): string {
  return `${partiya.kod} · ${qolgan == null ? "Ma'lumot yo'q" : `${sonMatn(qolgan)} sog'lom jo'ja`}`;
}
