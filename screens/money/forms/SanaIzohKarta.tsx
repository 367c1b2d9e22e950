import { useState } from "react";
import { useBugunKun } from "@/data/today/useBugun";
import { sanaSozMatn } from "@/ui/money/formaHisobi";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulMaydonQutisi } from "@/ui/money/PulMaydonQutisi";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import type { SanaIzoh } from "./sanaIzoh";

interface Props extends SanaIzoh {
  onChange: (yangi: Partial<SanaIzoh>) => void;
  placeholder: string;
  yorliq?: string;
  engUzun?: number;
}

/** When it was, and a note that opens under its row. */
export function SanaIzohKarta({ kun, izoh, onChange, yorliq = "Izoh va ilova", ...maydon }: Props) {
  const bugun = useBugunKun();
  const [kalendar, setKalendar] = useState(false);
  const [izohOchiq, setIzohOchiq] = useState(false);
  const sana = kun ?? bugun;
  return (
    <>
      <PulGuruhKarta>
        <PulQatorForma
          birinchi
          ikonka="calendar-outline"
          yorliq="Sana"
          qiymat={sanaSozMatn(sana)}
          qiymatKul
          onPress={() => setKalendar(true)}
        />
        <PulQatorForma
          ikonka="document-text-outline"
          yorliq={yorliq}
          qiymat={izoh.trim()}
          qiymatKul
          onPress={() => setIzohOchiq(!izohOchiq)}
        />
        {izohOchiq && (
          <PulMaydonQutisi {...maydon} yorliq="Izoh" qiymat={izoh} onChange={(m) => onChange({ izoh: m })} />
        )}
      </PulGuruhKarta>
      <SanaTanlagich
        korinadi={kalendar}
        qiymat={sana}
        bugun={bugun}
        engKech={bugun}
        onTanla={(yangi) => onChange({ kun: yangi })}
        onYop={() => setKalendar(false)}
      />
    </>
  );
}
