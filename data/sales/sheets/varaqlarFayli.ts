import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import { butunOchir, butunOqi, butunYoz } from "@/platform/butunFayl";
import { hujjatlar } from "@/platform/hujjatlar";
import { kripto } from "@/platform/kripto";
import { vaqt } from "@/platform/vaqt";
import type { SavdoVaragi, VaraqKimligi } from "./varaq";
import { savdoQoralamaTikla, savdoVaraqlarTikla } from "./varaqOqish";
import { type SavdoVaraqlarFayli, savdoVaraqlarBosh, savdoVaraqlarKeyingi, varaqYasa } from "./varaqToplami";

/** The open sales of a farm on the disk, so that a kill, a restart or a lost network takes nothing typed away. */

const nomda = (xojalikId: string) => xojalikId.replace(/[^A-Za-z0-9_-]/g, "_");

export const savdoVaraqlarNomi = (xojalikId: string): string => `savdo-varaqlar-${nomda(xojalikId)}.json`;
/** Only read, to be moved into the file of sheets. */
export const savdoQoralamaNomi = (xojalikId: string): string => `savdo-qoralama-${nomda(xojalikId)}.json`;

export const savdoVaraqTugi = (): VaraqKimligi => ({
  id: kripto.uuid(),
  idem: kripto.uuid(),
  yaratildi: new Date(vaqt.hozir()).toISOString(),
});

// biome-ignore lint/suspicious/noConsole: the only trace of a draft that was put aside
const ogoh = (matn: string) => console.warn(matn);
const sababi = (xato: unknown) => (xato instanceof Error ? xato.message : String(xato));

export const savdoQoralamaLog = (xojalikId: string, xato: string): string =>
  `[savdo-qoralama] ${xojalikId}: ${xato} — bo'sh qoralama bilan davom etildi, xom matn zaxirada`;

/** What can't be read is put aside, or the next write would take it away. */
function buzuqniKochir(nom: string, xojalikId: string, xato: string): void {
  ogoh(savdoQoralamaLog(xojalikId, xato));
  try {
    hujjatlar.kochir(nom, `${nom}.buzuq-${vaqt.hozir()}.json`);
  } catch (e) {
    ogoh(`[savdo-qoralama] ${xojalikId}: zaxiraga ko'chirilmadi — ${sababi(e)}`);
  }
}

/** Null when there is none, or none that can be read. Throws when the disk doesn't answer: that is no "none". */
export function savdoVaraqlarYukla(xojalikId: string, kimlik: VaraqKimligi): SavdoVaraqlarFayli | null {
  const nom = savdoVaraqlarNomi(xojalikId);
  const { holat, xato } = savdoVaraqlarTikla(butunOqi(nom), xojalikId);
  if (xato != null) buzuqniKochir(nom, xojalikId, xato);
  if (holat || xato != null) return holat;

  const eskiNom = savdoQoralamaNomi(xojalikId);
  const eski = savdoQoralamaTikla(butunOqi(eskiNom), xojalikId);
  if (eski.xato != null) buzuqniKochir(eskiNom, xojalikId, eski.xato);
  if (!eski.qoralama) return null;
  const kochirilgan = savdoVaraqlarBosh(varaqYasa(eski.qoralama, kimlik));
  savdoVaraqlarSaqla(null, kochirilgan, []);
  try {
    butunOchir(eskiNom);
  } catch (e) {
    ogoh(
      `[savdo-qoralama] ${xojalikId}: eski qoralama o'chirilmadi (v2 yozildi — e'tiborsiz qoladi) — ${sababi(e)}`,
    );
  }
  return kochirilgan;
}

// Written out once each: a key press changes one sheet, and seldom its journal
const varaqMatnlari = new WeakMap<SavdoVaragi, string>();
const jurnalMatnlari = new WeakMap<readonly KalkHodisasi[], string>();

function birMarta<K extends object>(matnlar: WeakMap<K, string>, x: K, yasa: () => string): string {
  const matn = matnlar.get(x) ?? yasa();
  matnlar.set(x, matn);
  return matn;
}

const varaqMatni = (varaq: SavdoVaragi): string =>
  birMarta(varaqMatnlari, varaq, () => {
    const { jurnal, ...qolgani } = varaq;
    const jurnalMatni = birMarta(jurnalMatnlari, jurnal, () => JSON.stringify(jurnal));
    return `${JSON.stringify(qolgani).slice(0, -1)},"jurnal":${jurnalMatni}}`;
  });

/** `oldingi` is what the caller last read or wrote; `ketganlar` the sheets that he has taken out since. */
export function savdoVaraqlarSaqla(
  oldingi: SavdoVaraqlarFayli | null,
  yangi: SavdoVaraqlarFayli,
  ketganlar: readonly string[],
): void {
  const hukm = savdoVaraqlarKeyingi(oldingi, yangi, ketganlar);
  if (!hukm.ok) throw new Error(`Qoralama saqlanmadi: ${hukm.xato}`);
  const { varaqlar, ...qolgani } = yangi;
  const matn = `${JSON.stringify(qolgani).slice(0, -1)},"varaqlar":[${varaqlar.map(varaqMatni).join(",")}]}`;
  butunYoz(savdoVaraqlarNomi(yangi.xojalikId), matn);
}

/** A failed clean-up is no failed sale: the sheet keeps its key, and sent once more it is the same sale. */
export async function savdoYuborVaTozala<T>(
  yubor: () => Promise<T>,
  tozala: () => void,
  xatoda: (xato: unknown) => void = (xato) => ogoh(`[savdo-qoralama] o'chirilmadi — ${sababi(xato)}`),
): Promise<T> {
  const natija = await yubor();
  try {
    tozala();
  } catch (xato) {
    xatoda(xato);
  }
  return natija;
}
