import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { SAVDO_NAQD_MIJOZ, SAVDO_YANGI_MIJOZ, type SavdoVaragi } from "@/data/sales/sheets/varaq";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";

interface Props {
  mijoz: string | null;
  yangiIsm: string;
  mijozlar: SavdoMalumotnomasi["mijozlar"];
  majburiy: boolean;
  onChange: (farq: Partial<Pick<SavdoVaragi, "mijoz" | "yangiIsm">>) => void;
}

/** Who buys: somebody known, somebody new, or nobody in particular. */
export function MijozTanlovi({ mijoz, yangiIsm, mijozlar, majburiy, onChange }: Props) {
  return (
    <>
      <TanlovMaydon
        sarlavha="Mijoz"
        majburiy={majburiy}
        belgi="expense.salary"
        variantlar={[
          ...mijozlar.map(({ id, ism }) => ({ id, matn: ism })),
          { id: SAVDO_YANGI_MIJOZ, matn: "+ Yangi mijoz" },
          { id: SAVDO_NAQD_MIJOZ, matn: "Mijozsiz (faqat to'liq to'lov)" },
        ]}
        tanlangan={mijoz}
        onTanla={(id) => onChange({ mijoz: id })}
      />
      {mijoz === SAVDO_YANGI_MIJOZ && (
        <MatnMaydon
          sarlavha="Mijoz ismi"
          majburiy
          qiymat={yangiIsm}
          onChange={(ism) => onChange({ yangiIsm: ism })}
        />
      )}
    </>
  );
}
