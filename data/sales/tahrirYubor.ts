import { ApiXato } from "../net/xato";
import type { SessiyaQiymati } from "../session/turlar";
import type { SavdoHujjati } from "./javoblar";
import type { VaraqDokoni } from "./sheets/varaqDokoni";
import type { SavdoTanasi } from "./sheets/varaqTolovi";
import type { TahrirVaragi } from "./sheets/varaqToplami";
import { savdoHujjatYoli } from "./yollar";

const OZGARTIRILGAN = "Sotuv boshqa joyda o'zgartirilgan — hujjatidan qayta tahrirga oching";

/**
 * Sends an edited sale, inside the store's `yubor`. It replaces the sale as a whole, and so would undo what another
 * phone has changed since the sheet was opened: then nothing is sent. An edit whose answer was lost is repeated
 * without that question, for the change may be its own.
 */
export async function tahrirYubor(
  { api, dokon }: Pick<SessiyaQiymati, "api"> & { dokon: VaraqDokoni },
  { id, idem, tahrir }: TahrirVaragi,
  tana: SavdoTanasi,
): Promise<{ id?: string }> {
  const yol = savdoHujjatYoli(tahrir.saleId);
  if (!tahrir.javobsiz) {
    // Never the loader's copy
    const { versiya } = await api<SavdoHujjati>("GET", yol);
    if ((versiya ?? 1) > tahrir.versiya) throw new ApiXato(409, "SOTUV_OZGARTIRILGAN", OZGARTIRILGAN);
  }
  return dokon.javobniKut(id, () => api<{ id: string }>("POST", `${yol}/tahrir`, tana, idem));
}
