import { ApiXato } from "../net/xato";
import type { SessiyaQiymati } from "../session/turlar";
import type { SavdoHujjati } from "./javoblar";
import { pulOzgarganmi, type TahrirBelgisi } from "./sheets/varaq";
import type { VaraqDokoni } from "./sheets/varaqDokoni";
import type { SavdoTanasi } from "./sheets/varaqTolovi";
import type { TahrirVaragi } from "./sheets/varaqToplami";
import { tahrirBelgisi } from "./sotuvTahriri";
import { savdoHujjatYoli } from "./yollar";

const OZGARTIRILGAN = "Sotuv boshqa joyda o'zgartirilgan — hujjatidan qayta tahrirga oching";

/** An edit replaces the sale as a whole, and so would undo what was changed or paid since its sheet was opened. */
async function ozgarmaganiniTekshir(
  { api }: Pick<SessiyaQiymati, "api">,
  tahrir: TahrirBelgisi,
): Promise<void> {
  // Never the loader's copy
  const hozir = tahrirBelgisi(await api<SavdoHujjati>("GET", savdoHujjatYoli(tahrir.saleId)), "");
  // After a lost answer a newer version may be the edit's own
  if (hozir.versiya > tahrir.versiya ? !tahrir.javobsiz : pulOzgarganmi(hozir, tahrir))
    throw new ApiXato(409, "SOTUV_OZGARTIRILGAN", OZGARTIRILGAN);
}

/**
 * Sends an edited sale, inside the store's `yubor`, unless it has changed since the sheet was opened.
 */
export async function tahrirYubor(
  { api, dokon }: Pick<SessiyaQiymati, "api"> & { dokon: VaraqDokoni },
  { id, idem, tahrir }: TahrirVaragi,
  tana: SavdoTanasi,
): Promise<{ id?: string }> {
  await ozgarmaganiniTekshir({ api }, tahrir);
  const yol = `${savdoHujjatYoli(tahrir.saleId)}/tahrir`;
  return dokon.javobniKut(id, () => api<{ id: string }>("POST", yol, tana, idem));
}
