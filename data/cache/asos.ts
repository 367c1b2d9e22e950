import { NavbatRadXato } from "@/queue/radXato";
import { ApiXato, xatoMatni, yozuvNoaniqmi } from "../net/xato";
import type { SessiyaQiymati } from "../session/turlar";
import type { Yol, YuklashNatijasi } from "./yuklashTuri";

export const ASOS_OZGARGAN = "ASOS_OZGARGAN";
const OZGARGAN = "Maʼlumot shu orada oʻzgargan — yangisi koʻrsatildi. Tekshirib, tugmani yana bosing.";

/** The order of a list says nothing. */
const izi = (x: unknown): string =>
  JSON.stringify(x, (_, qiymat) => (Array.isArray(qiymat) ? [...qiymat].sort() : qiymat));

/**
 * What a write asks for before it is sent: where no answer comes nothing was sent, so nothing may stand, unless it was
 * pressed before (`takror`).
 */
export const oldindanOqi = <T>(api: SessiyaQiymati["api"], yol: Yol<T>, takror = false): Promise<T> =>
  api<T>("GET", yol).catch((x) => {
    throw yozuvNoaniqmi(x) && !takror ? new NavbatRadXato(xatoMatni(x) ?? "Xato") : x;
  });

/** Shown records that the user himself has changed since: the next correction may come while the new one loads. */
const ozgartirilgan = new WeakSet<object>();

/** `takror`: the same press went unanswered. The answer is to be called once the write is accepted. */
export type AsosTekshiruvi = (takror: boolean) => Promise<() => void>;

/**
 * For a write that replaces what the page shows, and so would undo what another phone has changed since. `qismi` is
 * what the write rests on. If that is no longer as shown, nothing is sent: the page gets the new record, carries its
 * edits over, and is saved with one more press.
 *
 *     yoz(yozuv, yubor, { asos: asosTekshiruvi(api, yol, y, ({ nom, telefon }) => ({ nom, telefon })) });
 *
 * After an unanswered press the record may be another by that very write. `yetganmi` tells whether it is as the write
 * has left it; without, the press is repeated unasked.
 */
export const asosTekshiruvi =
  <T extends object>(
    api: SessiyaQiymati["api"],
    yol: Yol<T>,
    { holat, data, ornat }: Pick<YuklashNatijasi<T>, "holat" | "data" | "ornat">,
    qismi: (yozuv: T) => unknown,
    yetganmi?: (yozuv: T) => boolean,
  ): AsosTekshiruvi =>
  async (takror) => {
    const eskirdi = () => {
      if (data != null) ozgartirilgan.add(data);
    };
    if (takror && !yetganmi) return eskirdi;
    if (holat === "yuklanmoqda" && data != null && ozgartirilgan.has(data)) return eskirdi;
    const hozir = await oldindanOqi(api, yol, takror);
    if (data != null && izi(qismi(hozir)) === izi(qismi(data))) return eskirdi;
    if (takror && yetganmi?.(hozir)) return eskirdi;
    ornat(hozir);
    throw new ApiXato(409, ASOS_OZGARGAN, OZGARGAN);
  };
