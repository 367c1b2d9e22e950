import { MANBA_KETGAN } from "@/data/sales/sheets/varaqHisobi";
import { bosh } from "@/domain/trade/savdoBirligi";
import { manbalarniTartibla, type SavdoManbasi, type SavdoQatori } from "@/domain/trade/savdoManbasi";
import { qatorManbalari, type SavdoTuri } from "@/domain/trade/savdoQatori";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { XabarQatori } from "@/ui/kit/XabarQatori";

const MANBA_BELGISI: Partial<Record<SavdoTuri, IkonkaId>> = {
  TUXUM: "eggs.group",
  TIRIK: "revavez.hen.flat",
  GOSHT: "meat.sold.accent",
};

interface Props {
  q: SavdoQatori;
  manba: SavdoManbasi | null;
  manbalar: readonly SavdoManbasi[];
  onTanla: (manbaId: string) => void;
}

/** Eggs and chicks always name their lot; anything else only when it doesn't go without saying. */
export function ManbaTanlovi({ q, manba, manbalar, onTanla }: Props) {
  const { turi } = q;
  const doim = turi === "TUXUM" || turi === "JOJA";
  const nomzodlar = manbalarniTartibla(qatorManbalari(q, manbalar));
  return (
    <>
      {(doim || !manba) && (
        <TanlovMaydon
          sarlavha={turi === "TIRIK" ? "Poda" : turi === "JOJA" ? "Manba partiya" : "Mahsulot"}
          majburiy
          belgi={MANBA_BELGISI[turi] ?? "chick"}
          variantlar={nomzodlar.map((m) => ({ id: m.id, matn: m.nom, izoh: bosh(m) }))}
          tanlangan={manba?.id ?? null}
          placeholder={nomzodlar.length > 0 ? "Tanlang" : "Sotiladigan manba yo'q"}
          onTanla={onTanla}
        />
      )}
      {q.manbaId != null && !manba && <XabarQatori turi="xato" matn={MANBA_KETGAN} />}
    </>
  );
}
