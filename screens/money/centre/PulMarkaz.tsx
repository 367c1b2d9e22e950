import type { ReactNode } from "react";
import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { useNav } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { AmalQatori, QoralamaQatori } from "./amallar";
import { MarkazSarlavha } from "./MarkazSarlavha";
import { ToliqMarkaz } from "./ToliqMarkaz";
import { usePulMarkazi } from "./usePulMarkazi";

const SARLAVHA = "Pul";

/** The money tab: the owner's money, the cashier's forms, or the cash counter's count. */
export function PulMarkaz() {
  const { joriy, och } = useNav();
  const m = usePulMarkazi(joriy.nom === "ildiz" ? joriy.davr : undefined);
  const { panel } = m;

  const tana: Record<typeof m.tur, () => ReactNode> = {
    sanoqchi: () => (
      <>
        {m.kassir && <AmalQatori />}
        <PulGuruhKarta>
          <PulQatorForma
            birinchi
            ikonka="checkbox-outline"
            yorliq="Kassani tekshirish"
            onPress={() => och({ nom: "pulSverka" })}
          />
        </PulGuruhKarta>
        <PulOgohQator ton="info" matn="Sanagan summangizni masʻul tasdiqlaydi." />
      </>
    ),
    kassir: () => (
      <>
        <AmalQatori />
        <QoralamaQatori />
        <PulOgohQator ton="info" matn="Qoldiq va hisobotlar masʻul uchun. Siz pul amallarini yoza olasiz." />
      </>
    ),
    yopiq: () => (
      <PulBoshHolat
        ikonka="lock-closed-outline"
        sarlavha="Pul boʻlimiga ruxsat yoʻq"
        matn="Rahbaringizga murojaat qiling"
      />
    ),
    egasi: () =>
      panel.data ? (
        <ToliqMarkaz m={m} panel={panel.data} />
      ) : (
        <YuklashTanasi xato={panel.holat === "xato" ? (panel.xato ?? "Xato") : null} qayta={panel.qayta} />
      ),
  };
  return (
    <PulSahifa
      sarlavha={
        <MarkazSarlavha
          sarlavha={SARLAVHA}
          onSozlama={m.tur === "egasi" ? () => och({ nom: "pulSozlamalari" }) : undefined}
        />
      }
    >
      {tana[m.tur]()}
    </PulSahifa>
  );
}
