import type { ApiSorov } from "@/data/net/sorov";
import { vaqt } from "@/platform/vaqt";
import type { PulQoralamaTuri, PulQoralamaYozuvi } from "@/queue/pulQoralama";
import { pulYuborYokiQoralama } from "@/queue/pulYuborish";
import type { KorinishQatori, NavbatHolati, NavbatKaliti } from "@/queue/turlar";
import type { Yozuv } from "@/ui/forms/yozuvKalitlari";

/** A money write that may wait in the queue, as its form builds it. */
export interface PulSorovi extends Yozuv {
  turi: PulQoralamaTuri;
  /** The path's pattern, by which the queue knows the write: "/taminotchi/:id/tolov". */
  marshrut: string;
  /** "Kirim qoralamasi". */
  sarlavha: string;
  summaTiyin: number | null;
  /** What the unsent record shows. Lines without a value are left out. */
  qatorlar: readonly { yorliq: string; qiymat: string | null | undefined }[];
}

export function pulQoralama({
  kalit,
  summaTiyin,
  qatorlar,
  ...s
}: PulSorovi & { kalit: string }): PulQoralamaYozuvi {
  if (summaTiyin == null) throw new Error("Summa kiritilmagan — qoralama saqlanmadi.");
  return {
    ...s,
    id: kalit,
    idempotencyKey: kalit,
    summaTiyin,
    yaratildi: new Date(vaqt.hozir()).toISOString(),
    qatorlar: qatorlar.filter((q): q is KorinishQatori => !!q.qiymat),
    xato: null,
  };
}

export type PulJavobi<T> =
  | { navbatda: false; javob: Partial<T> }
  /** Kept on the phone; "XATO" when an earlier try of it was refused. */
  | { navbatda: true; id: string; holat: NavbatHolati };

/** Sends a money write, or keeps it for later. Without an owner there is no queue, and it goes out at once or fails. */
export async function pulPost<T>(
  api: ApiSorov,
  ega: NavbatKaliti | null,
  q: PulQoralamaYozuvi,
  xizmat?: Parameters<typeof pulYuborYokiQoralama>[3],
  oqiladimi?: () => boolean,
): Promise<PulJavobi<T>> {
  if (!ega) return { navbatda: false, javob: await api<T>("POST", q.yol, q.tana, q.idempotencyKey) };
  const r = await pulYuborYokiQoralama(api, ega, q, xizmat, oqiladimi);
  return r.qoralama
    ? { navbatda: true, id: r.id, holat: r.holat }
    : { navbatda: false, javob: r.javob as Partial<T> };
}
