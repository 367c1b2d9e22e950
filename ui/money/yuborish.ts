import { useState } from "react";
import { mablagXatosidan } from "@/data/money/mablagXatosi";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import type { MablagYetishmovchiligi } from "@/domain/trade/mablag";
import { pulSom } from "@/domain/trade/summa";
import { pulQoralamaKalit } from "@/queue/pulQoralama";
import { useYozuvYuborish, type YozuvYuborish } from "@/ui/forms/yuborish";
import { useNavAmallar } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { type PulSorovi, pulPost, pulQoralama } from "./pulYozuvi";

export interface PulYakuni<T> {
  /** Section and short name of the toast: "Kirim", the customer's name. */
  bolim: string;
  qisqa?: string | null;
  /** After a sent write, once today's data loads again; by itself the page closes. */
  keyin?: (javob: Partial<T>) => unknown;
}

export interface PulYuborish extends Omit<YozuvYuborish, "boshqaYozuv"> {
  /** The server's last word was that the account can't give the amount. `CtaXato` shows it in place of `xato`. */
  mablag: MablagYetishmovchiligi | null;
  /** Saves a write that may wait in the queue, tells the user, and leaves the form. */
  yubor: <T = unknown>(sorov: PulSorovi, yakun: PulYakuni<T>) => Promise<void>;
}

/**
 * The way to save a money write. It sees to the key, the queue, the busy button, the refusals and the way out:
 *
 *     const { band, xato, mablag, yubor } = usePulYuborish();
 *     const saqla = () =>
 *       yubor(
 *         {
 *           turi: "OTKAZMA",
 *           marshrut: "/pul/otkazma",
 *           yol: "/pul/otkazma",
 *           sarlavha: "Oʻtkazma qoralamasi",
 *           tana: { manbaId, manzilId, summaTiyin },
 *           summaTiyin,
 *           qatorlar: [{ yorliq: "Qayerdan", qiymat: manba?.nom }],
 *         },
 *         { bolim: "Oʻtkazma" },
 *       );
 *
 * A write that only goes out online (an advance given back) takes `yoz`, as of `useYozuvYuborish`.
 */
export function usePulYuborish(sozlama: { radYangilar?: boolean } = {}): PulYuborish {
  const { api, men, xojalikId } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga, almashtir } = useNavAmallar();
  const { yoz: asosiy, boshqaYozuv: _, ...holat } = useYozuvYuborish("qoshadi", { ...sozlama, forma: true });
  const [mablag, setMablag] = useState<MablagYetishmovchiligi | null>(null);
  const turganmi = useTurganmi();

  const yoz: PulYuborish["yoz"] = (yozuv, ish, bosqichlar) =>
    asosiy(
      yozuv,
      async (kalit) => {
        setMablag(null);
        try {
          return await ish(kalit);
        } catch (x) {
          setMablag(mablagXatosidan(x));
          throw x;
        }
      },
      bosqichlar,
    );

  const yubor = <T>(sorov: PulSorovi, { bolim, qisqa, keyin = orqaga }: PulYakuni<T>) =>
    yoz(
      sorov,
      (kalit) => {
        const yozuv = pulQoralama({ ...sorov, kalit });
        return pulPost<T>(api, pulQoralamaKalit(men, xojalikId), yozuv, undefined, turganmi);
      },
      {
        keyin(r) {
          if (r.navbatda) return almashtir({ nom: "pulQoralamalar", id: r.id });
          yangila();
          return keyin(r.javob);
        },
        kapsula: (r) => saqlashKapsulasi({ bolim, qisqa, qiymat: pulSom(sorov.summaTiyin), ...r }),
      },
    );

  return { ...holat, mablag, yoz, yubor };
}
