import type { SessiyaQiymati } from "../session/turlar";
import type { SavdoHujjati, SavdoMalumotnomasi } from "./javoblar";
import { savdoDokoni } from "./sheets/varaqDokoni";
import { savdoVaraqTugi } from "./sheets/varaqlarFayli";
import { tahrirBelgisi } from "./sotuvTahriri";
import { sotuvTahrirVaraqi } from "./tahrirVaragi";
import { savdoHujjatYoli, savdoMalumotnomaYoli } from "./yollar";

/** Opens a sent sale as a sheet, on which it can be changed and sent anew. Throws when that wasn't possible. */
export async function tahrirOch(
  { api, xojalikId }: Pick<SessiyaQiymati, "api" | "xojalikId">,
  saleId: string,
  sabab: string,
): Promise<void> {
  if (!xojalikId) throw new Error("Xo'jalik tanlanmagan");
  // Never the loader's copies: what is sent from the sheet replaces the whole sale
  const [hujjat, malumotnoma] = (await Promise.all([
    api("GET", savdoHujjatYoli(saleId)),
    api("GET", savdoMalumotnomaYoli(saleId)),
  ])) as [SavdoHujjati, SavdoMalumotnomasi];
  const tahrir = tahrirBelgisi(hujjat, sabab);
  const varaq = sotuvTahrirVaraqi(
    hujjat,
    malumotnoma.manbalar,
    xojalikId,
    savdoVaraqTugi(),
    undefined,
    tahrir,
  );
  // A service has no line to edit, and its empty sheet would give way to a new sale
  if (varaq.qatorlar.length === 0) throw new Error("Tahrirlanadigan qator yo'q");
  savdoDokoni(xojalikId).tahrirOch({ ...varaq, tahrir });
}
