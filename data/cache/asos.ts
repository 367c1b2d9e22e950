import { NavbatRadXato } from "@/queue/radXato";
import { ApiXato, xatoMatni, yozuvNoaniqmi } from "../net/xato";
import type { SessiyaQiymati } from "../session/turlar";
import type { Yol, YuklashNatijasi } from "./yuklashTuri";

export const ASOS_OZGARGAN = "ASOS_OZGARGAN";
const OZGARGAN = "Maʼlumot shu orada oʻzgargan — yangisi koʻrsatildi. Tekshirib, tugmani yana bosing.";

/** The order of a list says nothing. */
const izi = (x: unknown): string =>
  JSON.stringify(x, (_, qiymat) => (Array.isArray(qiymat) ? [...qiymat].sort() : qiymat));

/** What a write asks for before it is sent: where no answer comes nothing was sent, so nothing may stand. */
export const oldindanOqi = <T>(api: SessiyaQiymati["api"], yol: Yol<T>): Promise<T> =>
  api<T>("GET", yol).catch((x) => {
    throw yozuvNoaniqmi(x) ? new NavbatRadXato(xatoMatni(x) ?? "Xato") : x;
  });

/** Shown records that the user himself has changed since: the next correction may come while the new one loads. */
const ozgartirilgan = new WeakSet<object>();

/**
 * For a write that replaces what the page shows, and so would undo what another phone has changed since. `qismi` is
 * what the write rests on. If that is no longer as shown, nothing is sent: the page gets the new record, carries its
 * edits over, and is saved with one more press. The answer is to be called once the write is accepted.
 *
 *     yoz(yozuv, yubor, { asos: () => asosniTekshir(api, yol, y, ({ nom, telefon }) => ({ nom, telefon })) });
 *
 * `oziniki` is for a press that went unanswered: whether the record is as that press would have left it.
 */
export async function asosniTekshir<T extends object>(
  api: SessiyaQiymati["api"],
  yol: Yol<T>,
  { holat, data, ornat }: Pick<YuklashNatijasi<T>, "holat" | "data" | "ornat">,
  qismi: (yozuv: T) => unknown,
  oziniki?: (yozuv: T) => boolean,
): Promise<() => void> {
  const eskirdi = () => {
    if (data != null) ozgartirilgan.add(data);
  };
  if (holat === "yuklanmoqda" && data != null && ozgartirilgan.has(data)) return eskirdi;
  // After an unanswered press the write may stand, whatever becomes of this question
  const hozir = await (oziniki ? api<T>("GET", yol) : oldindanOqi(api, yol));
  if ((data != null && izi(qismi(hozir)) === izi(qismi(data))) || oziniki?.(hozir)) return eskirdi;
  ornat(hozir);
  throw new ApiXato(409, ASOS_OZGARGAN, OZGARGAN);
}
