import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { PulHujjati } from "@/data/money/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";

/** One cash document: a transfer, the owner's money or an opening balance. */
export function PulHujjatEkran({ id }: { id: string }) {
  const yuklash = useOziniYuklash<PulHujjati>(`/pul/hujjat/${id}`);
  const h = yuklash.data;
  if (!h) return <Yuklash sarlavha="Pul hujjati" {...yuklashHolati(yuklash)} />;
  const qatorlar: [string, string | null | undefined][] = [
    ["Sana", sanaMatn(h.sana)],
    ["Qayerdan", h.qayerdan],
    ["Qayerga", h.qayerga],
    ["Komissiya", h.komissiyaTiyin ? `${pulMatn(h.komissiyaTiyin)} (alohida xarajat)` : null],
    ["Ega", h.ega],
    ["Manba / dalil", h.dalil],
    ["Izoh", h.izoh],
  ];
  return (
    <Sahifa ichki oddiyScroll sarlavha={`${h.raqam} · ${h.turiNomi}`}>
      <HisobKarta sarlavha={h.turiNomi} belgi="expense.receipt.reference" qiymat={pulMatn(h.summaTiyin)} />
      {qatorlar.map(([sarlavha, qiymat]) =>
        qiymat ? <OqishMaydon key={sarlavha} sarlavha={sarlavha} qiymat={qiymat} /> : null,
      )}
    </Sahifa>
  );
}
