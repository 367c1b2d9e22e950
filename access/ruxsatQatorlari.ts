/*
 * Turns the section catalogue, a person's keys and a ban list into what the editor draws, and
 * turns presses into new lists. `varaqGuruhlari` does the main work: it builds the groups of a
 * sheet, and the counters, the tab check and the bulk opening read those groups instead of working
 * out switches again. A ban list names closed rows, so opening a row removes its id and closing it
 * adds the id. Bans are narrowed to the held keys with `taqiqNormal` before they are counted or
 * sent. Null in place of a ban list turns off everything about row switches.
 */
import { bogliqlikQoll } from "./bogliqlik";
import { BOLIMLAR, katakQatorlari, katakTafsiloti, type RuxsatAmali } from "./matritsa";
import { qatorKaliti, taqiqNormal, toggleQatormi, yopiqAsosQatorlar } from "./qator";
import type { QatorRuxsati } from "./qatorKatalogi";
import { RUXSAT_NOMLARI, type RuxsatKaliti } from "./ruxsat";
import { QATOR_SXEMA_JORIY } from "./taqiqTahriri";

/** How the permission editor lays out sections, cells and rows, and what a press in it changes. */

type Kalitlar = readonly string[];
/** None where row bans aren't edited. */
type Taqiqlar = readonly string[] | null;
/**
 * One action or several; with more than one, a sheet is divided by action, whatever groups the
 * rows have.
 */
type Amallar = string | readonly string[];

export type MatritsaQatori =
  | { tur: "yakka"; amal: RuxsatAmali }
  | { tur: "juft"; juft: string; tahrir: RuxsatAmali; bekor: RuxsatAmali };

export interface VaraqHolati {
  kalitlar: Kalitlar;
  taqiq: Taqiqlar;
  /** Whether the editor may open the row for somebody else. */
  berishMumkin: (id: string) => boolean;
  /**
   * When false, switches still show their state but can't be pressed.
   */
  tahrirMumkin: boolean;
}

export interface VaraqQatori {
  id: string;
  matn: string;
  /** Shown as a switch. */
  toggle: boolean;
  /**
   * For a row that isn't a switch this tells just whether its key is held.
   */
  yoqiq: boolean;
  nofaol: boolean;
  /** Why a switch is refused. */
  sabab: string | null;
}

export interface VaraqGuruhi {
  /**
   * What the group was formed by: an action, a row group or a permission key, and null when the
   * sheet is undivided.
   */
  guruh: string | null;
  sarlavha: string | null;
  izoh: string | null;
  qatorlar: VaraqQatori[];
}

const GURUH_NOMI: Readonly<Record<string, string>> = {
  broyler: "Broyler",
  tuxum: "Tuxumchilik",
  inkubator: "Inkubator",
};
/** Of the two switches of a line for an edit and its void. */
export const JUFT_YORLIQ = { tahrir: "Tahrirlash", bekor: "O'chirish" } as const;
/**
 * Indexed by the position of the action, so the order must match the edit-then-void order that
 * `katakAmallari` returns.
 */
const JUFT_SARLAVHALARI = [JUFT_YORLIQ.tahrir, JUFT_YORLIQ.bekor];
export const SIZDA_YOPIQ = "Sizda ham yopiq — bera olmaysiz";

const ASOS_OQIBATI: Readonly<Record<string, string>> = {
  "broyler.korish:podalar": "endi xodim telefonidagi Bugun tanlovida broyler partiyasi umuman chiqmaydi",
};

/**
 * Own properties only, so a key that happens to match an inherited object member falls back to the
 * key text.
 */
const kalitNomi = (kalit: string) =>
  Object.hasOwn(RUXSAT_NOMLARI, kalit) ? RUXSAT_NOMLARI[kalit as RuxsatKaliti] : kalit;
const royxat = (amal: Amallar) => (typeof amal === "string" ? [amal] : amal);

export const cheklanganMatni = (soni: number): string => `${soni} ta cheklangan`;

/** The lines of a section: an edit and its void that follow each other share one. */
export function ruxsatQatorlari(amallar: readonly RuxsatAmali[]): MatritsaQatori[] {
  const qatorlar: MatritsaQatori[] = [];
  for (let i = 0; i < amallar.length; i++) {
    const amal = amallar[i] as RuxsatAmali;
    const keyingi = amallar[i + 1];
    // The first test matters: two neighbours without a pair name would otherwise be equal as
    // undefined and be joined.
    if (amal.juft && keyingi?.juft === amal.juft) {
      qatorlar.push({ tur: "juft", juft: amal.juft, tahrir: amal, bekor: keyingi });
      // Skips the void, which is already on this line.
      i++;
    } else qatorlar.push({ tur: "yakka", amal });
  }
  return qatorlar;
}

/** The actions that one detail sheet covers. */
export function katakAmallari(amallar: readonly RuxsatAmali[], amal: string): string[] {
  for (const q of ruxsatQatorlari(amallar))
    if (q.tur === "juft" && q.tahrir.amal === amal) return [amal, q.bekor.amal];
  return [amal];
}

export function qatorTafsiloti(bolim: string, amallar: readonly RuxsatAmali[], amal: string): string[] {
  // Details that the edit and its void have in common are listed once.
  return [...new Set(katakAmallari(amallar, amal).flatMap((a) => katakTafsiloti(bolim, a)))];
}

export function katakQatorlariniOl(bolim: string, amal: Amallar): QatorRuxsati[] {
  // Keyed by id, so a row that several actions share is kept once, at the place where it first
  // came up.
  const qatorlar = new Map<string, QatorRuxsati>();
  for (const a of royxat(amal))
    for (const q of katakQatorlari(bolim, a)) if (!qatorlar.has(q.id)) qatorlar.set(q.id, q);
  return [...qatorlar.values()];
}

type Boluv = "amal" | "guruh" | "kalit" | null;

function boluvi(juftmi: boolean, qatorlar: readonly QatorRuxsati[]): Boluv {
  // A missing group counts as a value of its own, so a mix of grouped and ungrouped rows is still
  // divided.
  const xilma = (ol: (q: QatorRuxsati) => string | null | undefined) =>
    new Set(qatorlar.map((q) => ol(q) ?? null)).size > 1;
  // The order is the priority: a pair is divided by action, then rows by their group, and by
  // permission key only if the groups don't differ. No rows give no division.
  if (juftmi) return "amal";
  if (xilma((q) => q.guruh)) return "guruh";
  return xilma((q) => qatorKaliti(q.id)) ? "kalit" : null;
}

function guruhSarlavhasi(boluv: Boluv, guruh: string | null, joy: number): string | null {
  if (boluv === "amal") return JUFT_SARLAVHALARI[joy] ?? null;
  if (guruh == null || boluv == null) return null;
  return boluv === "guruh" ? (GURUH_NOMI[guruh] ?? null) : kalitNomi(guruh);
}

/** The rows of a detail sheet, in groups; ids of bans are compared as they are, so the caller resolves retired ones. */
export function varaqGuruhlari(
  bolim: string,
  amal: Amallar,
  { kalitlar, taqiq, berishMumkin, tahrirMumkin }: VaraqHolati,
): VaraqGuruhi[] {
  const amallar = royxat(amal);
  const guruhlar = new Map<string | null, VaraqGuruhi & { kalitlar: Set<string> }>();
  // Row ids placed so far. A row that both actions of a pair share appears under the first one
  // only, and would otherwise show two switches for one ban.
  const korilgan = new Set<string>();
  amallar.forEach((a, joy) => {
    const qatorlar = katakQatorlari(bolim, a).filter((q) => !korilgan.has(q.id));
    for (const q of qatorlar) korilgan.add(q.id);
    const boluv = boluvi(amallar.length > 1, qatorlar);
    // Counted for each action, after shared rows are dropped and whether or not the key is held.
    // Rows become switches only from two up: a single switchable row is shown as plain text.
    const toggleSoni = taqiq == null ? 0 : qatorlar.filter((q) => toggleQatormi(q.id)).length;
    for (const q of qatorlar) {
      const kalit = qatorKaliti(q.id);
      const bor = kalit != null && kalitlar.includes(kalit);
      const nom =
        boluv === "amal" ? a : boluv === "guruh" ? (q.guruh ?? null) : boluv === "kalit" ? kalit : null;
      let guruh = guruhlar.get(nom);
      if (!guruh) {
        const sarlavha = guruhSarlavhasi(boluv, nom, joy);
        guruh = { guruh: nom, sarlavha, izoh: null, qatorlar: [], kalitlar: new Set() };
        guruhlar.set(nom, guruh);
      }
      // Gathered for the hint below, and stripped again before the groups are returned.
      if (kalit != null) guruh.kalitlar.add(kalit);
      const toggle = bor && toggleSoni > 1 && toggleQatormi(q.id);
      const berilmaydi = toggle && !berishMumkin(q.id);
      // A row the editor can't grant is disabled in both directions and says why; one disabled
      // because editing is off gives no reason.
      guruh.qatorlar.push({
        id: q.id,
        matn: q.matn,
        toggle,
        yoqiq: bor && !(toggle && taqiq?.includes(q.id)),
        nofaol: toggle && (berilmaydi || !tahrirMumkin),
        sabab: berilmaydi ? SIZDA_YOPIQ : null,
      });
    }
  });
  return [...guruhlar.values()].map(({ kalitlar: oziniki, ...guruh }) => {
    const [yagona] = oziniki;
    // The hint needs exactly one key behind the group, since it names what to switch on first. A
    // group that stands on two keys gets none, even if both are missing.
    const yoq = oziniki.size === 1 && yagona !== undefined && !kalitlar.includes(yagona);
    return yoq ? { ...guruh, izoh: `Avval «${kalitNomi(yagona)}» yoqilsin` } : guruh;
  });
}

const hammaQatorlar = (guruhlar: readonly VaraqGuruhi[]) => guruhlar.flatMap((g) => g.qatorlar);

/** A row is a switch only while its key is held. */
export function yoqilganHisobi(guruhlar: readonly VaraqGuruhi[]): { yoqilgan: number; jami: number } {
  const ulagichlar = hammaQatorlar(guruhlar).filter((q) => q.toggle);
  return { yoqilgan: ulagichlar.filter((q) => q.yoqiq).length, jami: ulagichlar.length };
}

export const toggleBormi = (guruhlar: readonly VaraqGuruhi[]): boolean =>
  hammaQatorlar(guruhlar).some((q) => q.toggle);

/**
 * Tabs need at least two groups, all with a name in `GURUH_NOMI`. Groups formed by action or by
 * permission key, or one with no group, rule them out.
 */
export const tabGuruhlarmi = (guruhlar: readonly VaraqGuruhi[]): boolean =>
  guruhlar.length > 1 && guruhlar.every((g) => g.guruh != null && Object.hasOwn(GURUH_NOMI, g.guruh));

export const hammasiniYoqishMumkin = (guruhlar: readonly VaraqGuruhi[]): boolean =>
  hammaQatorlar(guruhlar).some((q) => q.toggle && !q.nofaol && !q.yoqiq);

export const katakToggleBormi = (bolim: string, amal: Amallar): boolean =>
  katakQatorlariniOl(bolim, amal).some((q) => toggleQatormi(q.id));

export function cheklanganSoni(bolim: string, amal: Amallar, kalitlar: Kalitlar, taqiq: Taqiqlar): number {
  if (taqiq == null || taqiq.length === 0) return 0;
  // Narrowed to the held keys first, so a ban left over from a key that was taken away isn't
  // counted.
  const yopiq = new Set(taqiqNormal(kalitlar, taqiq));
  return katakQatorlariniOl(bolim, amal).filter((q) => yopiq.has(q.id)).length;
}

/**
 * Passes all actions in one call, so a row that two cells share counts once; adding up the cells
 * would count it twice.
 */
export const bolimCheklanganSoni = (
  amallar: readonly RuxsatAmali[],
  bolim: string,
  kalitlar: Kalitlar,
  taqiq: Taqiqlar,
): number =>
  cheklanganSoni(
    bolim,
    amallar.map((a) => a.amal),
    kalitlar,
    taqiq,
  );

export function qatorAlmashtir(taqiq: readonly string[], id: string, ochilsin: boolean): string[] {
  // Works on a copy, so the caller's list stays as it was. Repeating the same press changes
  // nothing.
  const yangi = new Set(taqiq);
  if (ochilsin) yangi.delete(id);
  else yangi.add(id);
  return [...yangi].sort();
}

/** Rows that the editor can't grant stay as they are. */
export function hammasiniYoqish(guruhlar: readonly VaraqGuruhi[], taqiq: readonly string[]): string[] {
  // Only pressable switches of these groups are opened, so bans that belong to other sheets pass
  // through untouched.
  const ochiladi = new Set(
    hammaQatorlar(guruhlar)
      .filter((q) => q.toggle && !q.nofaol)
      .map((q) => q.id),
  );
  return [...new Set(taqiq)].filter((id) => !ochiladi.has(id)).sort();
}

function asosMatni(bolim: string, matn: string, id: string): string {
  const oqibat = ASOS_OQIBATI[id];
  if (oqibat) return `«${matn}» yopildi — ${oqibat}.`;
  const nom = BOLIMLAR.find((b) => b.kalit === bolim)?.nom ?? bolim;
  return `«${matn}» yopildi — ${nom} bo'limining shu asosiy ekrani xodimga ochilmaydi.`;
}

/** A closed row that the whole section stands on. */
export function asosOgohlantirishi(
  kalitlar: Kalitlar,
  taqiq: Taqiqlar,
  bolim: string,
  amal: Amallar,
): string | null {
  if (taqiq == null) return null;
  const qatorlar = katakQatorlariniOl(bolim, amal);
  // Takes the distinct keys of the cell in row order and stops at the first closed base row, so
  // one warning shows even if several apply.
  for (const kalit of new Set(qatorlar.map((q) => qatorKaliti(q.id)))) {
    const [id] = kalit == null ? [] : yopiqAsosQatorlar(kalitlar, taqiq, kalit);
    // The base row may lie outside this cell; its id then stands in for the text.
    if (id !== undefined) return asosMatni(bolim, qatorlar.find((q) => q.id === id)?.matn ?? id, id);
  }
  return null;
}

/** What a cell's switch brings along or takes with it in other sections. */
export function bogliqlikBilan(
  oldingi: Kalitlar,
  keyingi: Kalitlar,
  aktyorda: Kalitlar,
): { kalitlar: string[]; izoh: string | null } {
  const { kalitlar, qoshildi, olindi } = bogliqlikQoll(keyingi, { aktyorda, oldingi });
  const nomlar = (x: readonly string[]) => x.map(kalitNomi).join(", ");
  // An empty list yields false and is filtered out. With nothing added or removed the joined text
  // is empty and becomes null.
  const izohlar = [
    qoshildi.length > 0 && `O'zi yoqildi: ${nomlar(qoshildi)} (busiz ishlamaydi)`,
    olindi.length > 0 && `O'zi o'chdi: ${nomlar(olindi)} (ko'rishsiz ishlamaydi)`,
  ].filter(Boolean);
  return { kalitlar, izoh: izohlar.join(". ") || null };
}

/** The bans of an update; they count whole, as the version beside them says. */
export interface TaqiqTanasi {
  /**
   * Both fields are present together or both absent.
   */
  qatorTaqiqlari?: string[];
  qatorSxema?: number;
}

/** Empty unless the edit changes a ban that counts for the keys to be saved. */
export function taqiqTanasi(
  yuklangan: readonly string[] | null | undefined,
  tahrir: Taqiqlar,
  kalitlar: Kalitlar,
): TaqiqTanasi {
  // If the stored bans were never loaded, a change can't be told from a gap, so nothing is sent.
  if (!yuklangan || tahrir == null) return {};
  const yangi = taqiqNormal(kalitlar, tahrir);
  // Both sides are narrowed to the new keys. Bans that fall away with a removed key vanish from
  // both and don't count as an edit.
  if (yangi.join() === taqiqNormal(kalitlar, yuklangan).join()) return {};
  return { qatorTaqiqlari: yangi, qatorSxema: QATOR_SXEMA_JORIY };
}
