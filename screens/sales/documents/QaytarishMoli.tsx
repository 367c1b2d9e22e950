import type { SavdoHujjati, SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { birlik, kasrOl } from "@/domain/trade/savdoBirligi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { Sahifa } from "@/ui/page/Sahifa";
import { BUZILGAN, type QaytariladiganQator, YAROQLI } from "./qaytarish";

export interface QaytganMol {
  /** As typed. */
  miqdor: string;
  holati: string | null;
  omborId: string | null;
}

interface Props {
  x: SavdoHujjati;
  q: QaytariladiganQator;
  d: SavdoMalumotnomasi;
  mol: QaytganMol;
  onOzgar: (farq: Partial<QaytganMol>) => void;
  qiymatTiyin: number | null;
  miqdorXatosi: string | null;
  /** Why the last try was refused. */
  xato: string | null;
  onDavom: () => void;
}

/** What came back, in which state, and where it goes. */
export function QaytarishMoli(props: Props) {
  const { x, q, d, mol, onOzgar, qiymatTiyin, miqdorXatosi, xato, onDavom } = props;
  const birligi = birlik(q.turi, q.narxBirligi);
  const joyiBor = mol.holati === BUZILGAN || (mol.holati != null && mol.omborId != null);
  return (
    <Sahifa
      ichki
      sarlavha="Savdoni qaytarish"
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Hisob-kitobga o'tish"
          ochiq={qiymatTiyin != null && joyiBor}
          onPress={onDavom}
        />
      }
    >
      <OqishMaydon sarlavha="Manba savdo" qiymat={`${x.raqam} · ${x.mijoz?.ism ?? "Mijozsiz"}`} />
      <OqishMaydon sarlavha="Mahsulot" qiymat={q.nom} />
      <SonMaydon
        sarlavha={`Qaytgan miqdor (${birligi})`}
        majburiy
        kasr={kasrOl(q.turi, q.narxBirligi)}
        birlik={birligi}
        qiymat={mol.miqdor}
        onChange={(miqdor) => onOzgar({ miqdor })}
        xato={miqdorXatosi}
      />
      <OqishMaydon sarlavha="Asl narx" qiymat={`${pulMatn(q.narxTiyin)}/${birligi}`} />
      <HisobKarta sarlavha="Summa" belgi="action.money.out" qiymat={pulMatn(qiymatTiyin)} />
      <TanlovMaydon
        sarlavha="Mahsulot holati"
        majburiy
        belgi="egg.single"
        variantlar={d.holatlar.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
        tanlangan={mol.holati}
        onTanla={(holati) => onOzgar({ holati })}
      />
      {mol.holati === YAROQLI && (
        <TanlovMaydon
          sarlavha="Qabul ombori"
          majburiy
          belgi="warehouse.accent"
          variantlar={d.omborlar.filter((o) => o.turi !== "SIFAT").map(({ id, nom }) => ({ id, matn: nom }))}
          tanlangan={mol.omborId}
          onTanla={(omborId) => onOzgar({ omborId })}
        />
      )}
      {mol.holati === BUZILGAN && (
        <Info matn="Buzilgan mahsulot «Sifat nazorati» joyiga tushadi — sotuvga yaroqli qoldiqqa qaytmaydi." />
      )}
    </Sahifa>
  );
}
