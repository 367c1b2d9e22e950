import type {
  GoshtSotuvMalumotnomasi,
  GoshtSotuvTanasi,
  SavdoTortishlari,
  SoyishTafsiloti,
} from "@/data/slaughter/javoblar";
import { somniOqi } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { goshtSotuviHisobi, type SotuvRejimi } from "@/domain/trade/goshtSotuvi";
import { formadagiTanlov } from "@/domain/trade/soyishFormasi";

export const YANGI_MIJOZ_ID = "__yangi__";

/** A meat sale as it is typed. */
export const BOSH_SOTUV = {
  mahsulot: null as string | null,
  mijoz: null as string | null,
  yangiMijoz: "",
  narx: "",
  rejim: "TOLIQ" as SotuvRejimi,
  olingan: "",
  kassa: null as string | null,
  muddat: null as SanaKalit | null,
};

/** What the form makes of its fields; `tana` is null while the sale can't be made. */
export function goshtSotuvi(
  q: typeof BOSH_SOTUV,
  s: {
    lotId: string;
    qoralamaId: string;
    lot: SoyishTafsiloti;
    malumotnoma: GoshtSotuvMalumotnomasi;
    /** What the scale holds of this sale. */
    tortishlar: SavdoTortishlari | null;
    bugun: SanaKalit;
  },
) {
  const { mijozlar, kassalar } = s.malumotnoma;
  const taklif = s.lot.lotlar.filter((l) => (l.qoldiqKg ?? 0) > 0);
  const qism = taklif.find((l) => l.mahsulot === q.mahsulot);
  const narx = somniOqi(q.narx);
  const olingan = somniOqi(q.olingan);
  const hisob = goshtSotuviHisobi({
    mahsulot: q.mahsulot,
    tortishlar: s.tortishlar?.tortishlar ?? [],
    rejim: q.rejim,
    qoldiqKg: qism?.qoldiqKg ?? null,
    narxTiyin: narx.summaTiyin || null,
    olinganTiyin: olingan.summaTiyin,
  });
  const { tolov } = hisob;
  const kassaId = formadagiTanlov(kassalar, q.kassa)?.id ?? null;
  // A day that has passed since it was chosen would make the debt overdue at birth
  const muddat = q.muddat != null && q.muddat >= s.bugun ? q.muddat : null;
  const yangi = q.mijoz === YANGI_MIJOZ_ID;
  const mijoz = mijozlar.find((m) => m.id === q.mijoz);
  const yangiMijoz = q.yangiMijoz.trim();
  const olinadi = (tolov?.olinganTiyin ?? 0) > 0;
  const qarzli = (tolov?.qarzTiyin ?? 0) > 0;
  const tolovTayyor =
    tolov != null && tolov.xato == null && (!olinadi || kassaId != null) && (!qarzli || muddat != null);
  const mijozTayyor = yangi ? yangiMijoz !== "" : mijoz !== undefined || !qarzli;
  const tayyor =
    hisob.sotuvMing > 0 && hisob.lotdanOrtiq == null && hisob.jamiTiyin != null && tolovTayyor && mijozTayyor;
  const tana: GoshtSotuvTanasi | null =
    tayyor && qism && narx.summaTiyin
      ? {
          sana: s.bugun,
          lotId: s.lotId,
          mahsulot: qism.mahsulot,
          qoralamaId: s.qoralamaId,
          narxTiyin: narx.summaTiyin,
          ...(yangi ? { yangiMijoz } : mijoz && { mijozId: mijoz.id }),
          tolovRejimi: q.rejim,
          ...(q.rejim === "QISMAN" && { olinganTiyin: tolov?.olinganTiyin ?? 0 }),
          kassaId: olinadi ? kassaId : null,
          muddat: qarzli ? muddat : null,
        }
      : null;
  return {
    hisob,
    taklif,
    qism,
    kassaId,
    muddat,
    yangi,
    tana,
    mijozNomi: yangi ? yangiMijoz : (mijoz?.ism ?? "Mijozsiz"),
    narxXatosi: narx.xato,
    olinganXatosi: olingan.xato,
  };
}
