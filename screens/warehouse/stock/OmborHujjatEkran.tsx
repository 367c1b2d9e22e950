/*
 * Loads one confirmed warehouse document by its id and lays it out for reading: a card with
 * product and quantity, then a field for each value that is present. The loading page replaces the
 * whole screen until data arrives, so the code after the early return can rely on a loaded
 * document. Two local formatters turn a missing quantity or sum into null, and the list of fields
 * skips whatever is null or empty.
 */
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { OmborHujjati } from "@/data/warehouse/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { kiritilganmi } from "@/domain/core/son";
import { birlikNomi } from "@/domain/trade/ombor";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { Info } from "@/ui/kit/Info";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";

/** A confirmed document of the warehouse; nothing in it changes any more. */
export function OmborHujjatEkran({ id }: { id: string }) {
  // Encoded because the id becomes one segment of the path; a slash in it would otherwise lead to
  // another route.
  const y = useOziniYuklash<OmborHujjati>(`/ombor/hujjat/${encodeURIComponent(id)}`);
  if (!y.data) return <Yuklash sarlavha="Ombor hujjati" {...yuklashHolati(y)} />;

  const h = y.data;
  // Without a unit the number stands alone: `trim` takes off the space left before the empty unit.
  const miqdor = (son: number | null) =>
    kiritilganmi(son) ? `${yaxlitMiqdorMatn(son)} ${h.birlik ? birlikNomi(h.birlik) : ""}`.trim() : null;
  const pul = (tiyin: number | null) => (kiritilganmi(tiyin) ? pulMatn(tiyin) : null);
  // In display order. The titles double as React keys, so no two may be alike.
  const maydonlar: [string, string | null][] = [
    ["Sana", h.sana ? sanaMatn(h.sana) : "—"],
    ["Lot", h.lotKod],
    ["Manba", h.manba],
    ["Manzil", h.manzil],
    ["Hisobdagi qoldiq", miqdor(h.hisobdagi)],
    ["Sanab topildi", miqdor(h.sanalgan)],
    ["Birlik tannarxi", pul(h.birlikTannarxTiyin)],
    ["Jami qiymat", pul(h.jamiTiyin)],
    ["Sabab", h.sabab],
    ["Manba / dalil", h.dalil],
    ["Mas'ul", h.masul],
    ["Izoh", h.izoh],
  ];
  return (
    <Sahifa ichki sarlavha={`${h.raqam} · ${h.turiNomi}`}>
      <HisobKarta
        belgi="expense.receipt.reference"
        sarlavha={h.mahsulot ?? ""}
        qiymat={miqdor(h.miqdor) ?? ""}
      />
      {maydonlar.map(([sarlavha, qiymat]) =>
        qiymat ? <OqishMaydon key={sarlavha} sarlavha={sarlavha} qiymat={qiymat} /> : null,
      )}
      <Info matn="Tasdiqlangan hujjat o'zgartirilmaydi — xato bo'lsa teskari hujjat yoki sanash tuzatishi bilan." />
    </Sahifa>
  );
}
