import { oldindanOqi } from "../cache/asos";
import { ApiXato } from "../net/xato";
import type { SessiyaQiymati } from "../session/turlar";
import type { SavdoHujjati } from "./javoblar";
import { pulOzgarganmi } from "./sheets/varaq";
import type { VaraqDokoni } from "./sheets/varaqDokoni";
import type { SavdoTanasi } from "./sheets/varaqTolovi";
import type { TahrirVaragi } from "./sheets/varaqToplami";
import { tahrirBelgisi } from "./sotuvTahriri";
import { savdoHujjatYoli } from "./yollar";

const OZGARTIRILGAN = "Sotuv boshqa joyda o'zgartirilgan — hujjatidan qayta tahrirga oching";

/** Whether the sale is as this edit leaves it. A newer version may also be somebody else's: that one reads otherwise. */
export function tahrirYetganmi(x: SavdoHujjati, eskiVersiya: number, t: SavdoTanasi): boolean {
  const mijozi = t.yangiMijoz ? x.mijoz?.ism === t.yangiMijoz.ism : x.mijoz?.id === t.mijozId;
  const qolgani = x.jamiTiyin === t.kutilganJamiTiyin && x.sana === t.sana && (x.izoh || null) === t.izoh;
  return (x.versiya ?? 1) > eskiVersiya && mijozi && qolgani;
}

/**
 * Sends an edited sale, inside the store's `yubor`. An edit replaces the sale as a whole, and so would undo what was
 * changed or paid since its sheet was opened: then nothing is sent.
 */
export async function tahrirYubor(
  { api, dokon }: Pick<SessiyaQiymati, "api"> & { dokon: VaraqDokoni },
  { id, idem, tahrir }: TahrirVaragi,
  tana: SavdoTanasi,
): Promise<{ id?: string }> {
  const yol = savdoHujjatYoli(tahrir.saleId);
  // Never the loader's copy
  const hujjat = await oldindanOqi(api, yol, tahrir.javobsiz);
  const hozir = tahrirBelgisi(hujjat, "");
  const ozgargan = hozir.versiya > tahrir.versiya || pulOzgarganmi(hozir, tahrir);
  if (ozgargan && !(tahrir.javobsiz && tahrirYetganmi(hujjat, tahrir.versiya, tana)))
    throw new ApiXato(409, "SOTUV_OZGARTIRILGAN", OZGARTIRILGAN);
  return dokon.javobniKut(id, () => api<{ id: string }>("POST", `${yol}/tahrir`, tana, idem));
}
