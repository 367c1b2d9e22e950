import { type Qurilma, qurilmaIzohi, qurilmaSarlavha } from "@/data/session/qurilmalar";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { useTema } from "@/ui/theme/tema";

export function qurilmaGlifi({ platforma }: Qurilma): GlifNomi {
  if (platforma == null) return "devices";
  return platforma === "WEB" ? "monitor" : "cellphone";
}

interface Props {
  q: Qurilma;
  hozir: number;
  /** The server has confirmed the list. */
  tasdiqlangan: boolean;
  birinchi: boolean;
  amal?: { ochiq: boolean; onPress: () => void };
}

/** One sign-in of the account. */
export function QurilmaQatori({ q, hozir, tasdiqlangan, birinchi, amal }: Props) {
  const { r } = useTema();
  const sarlavha = qurilmaSarlavha(q);
  return (
    <GuruhQatori
      birinchi={birinchi}
      chap={<Glif nom={qurilmaGlifi(q)} olcham={28} rang={q.joriy ? r.yaxshi : r.matn} />}
      sarlavha={sarlavha}
      izoh={qurilmaIzohi(q, hozir, tasdiqlangan)}
      sarlavhaSatr={2}
      izohSatr={3}
      ong={
        amal && (
          <SokinTugma
            tur="chetli"
            ohang="yomon"
            matn="Chiqarish"
            yorliq={`${sarlavha} — chiqarish`}
            {...amal}
          />
        )
      }
    />
  );
}
