import { ApiXato } from "../net/xato";
import type { SessiyaQiymati } from "../session/turlar";
import type { SavdoHujjati } from "./javoblar";
import type { VaraqDokoni } from "./sheets/varaqDokoni";
import type { SavdoTanasi } from "./sheets/varaqTolovi";
import type { TahrirVaragi } from "./sheets/varaqToplami";
import { savdoHujjatYoli } from "./yollar";

const OZGARTIRILGAN = "Sotuv boshqa joyda o'zgartirilgan — hujjatidan qayta tahrirga oching";

/** An edit replaces the sale as a whole, and so would undo what another phone has changed since `versiya`. */
export async function ozgarmaganiniTekshir(
  { api }: Pick<SessiyaQiymati, "api">,
  saleId: string,
  versiya = 1,
): Promise<void> {
  // Never the loader's copy
  const hozir = await api<SavdoHujjati>("GET", savdoHujjatYoli(saleId));
  if ((hozir.versiya ?? 1) > versiya) throw new ApiXato(409, "SOTUV_OZGARTIRILGAN", OZGARTIRILGAN);
}

/**
 * Sends an edited sale, inside the store's `yubor`, unless another phone has changed it since the sheet was opened. An
 * edit whose answer was lost is repeated without that question, for the change may be its own.
 */
export async function tahrirYubor(
  { api, dokon }: Pick<SessiyaQiymati, "api"> & { dokon: VaraqDokoni },
  { id, idem, tahrir }: TahrirVaragi,
  tana: SavdoTanasi,
): Promise<{ id?: string }> {
  if (!tahrir.javobsiz) await ozgarmaganiniTekshir({ api }, tahrir.saleId, tahrir.versiya);
  const yol = `${savdoHujjatYoli(tahrir.saleId)}/tahrir`;
  return dokon.javobniKut(id, () => api<{ id: string }>("POST", yol, tana, idem));
}
