import { type KursVaqti, kursFaolmi, kursQaytishKutilmoqda, lahzaOqi } from "@/domain/core/kursVaqti";
import type { SanaKalit } from "@/domain/core/turlar";
import type { SuvKursi, SuvOynaJavobi } from "./javoblar";

// Which additives are in the water. "Now" is always the server's clock: the phone's plus `suvSiljish`. What a server
// leaves out counts as null: a course without an end must not drop out of the record.

/** What every daily record with water carries of the courses. */
export interface SuvKursQismi {
  /** The courses that were in the water; absent when they weren't known. */
  kurslar?: string[];
  yozildi: string;
}

export const OFLAYN_KURS_MATNI = "Kurslar yuklanmadi, dori bu yozuvga qo'shilmaydi";
export const VAKSINA_KURS_MATNI = "Vaksina jarayoni ochiq, dori bu yozuvga qo'shilmaydi";

/** How far the phone's clock is behind the server's, in milliseconds. */
export function suvSiljish(serverVaqt: string, olingan: number | null, qurilmaHozir: number): number {
  const server = lahzaOqi(serverVaqt);
  return server == null ? 0 : server - (olingan ?? qurilmaHozir);
}

/** A stopped course ends at its stop, even when a later end was planned. */
export const kursOraligi = (k: Pick<SuvKursi, "boshlandi" | "tugaydi" | "toxtatildi">): KursVaqti => ({
  bosh: k.boshlandi,
  oxir: k.toxtatildi ?? k.tugaydi ?? null,
});

/** Today the courses that run, and the one whose card is open; of a past day all that ran. */
export function ekrandagiKurslar(
  kurslar: readonly SuvKursi[],
  o: { kun: SanaKalit; bugun: SanaKalit; hozir: number; ochiqKurs: string | null },
): SuvKursi[] {
  if (o.kun !== o.bugun) return [...kurslar];
  return kurslar.filter((k) => k.id === o.ochiqKurs || kursFaolmi(kursOraligi(k), o.hozir));
}

export function kursQaytishda(
  kursQaytish: SuvOynaJavobi["kursQaytish"],
  bugunmi: boolean,
  hozir: number,
): boolean {
  return !!kursQaytish && (!bugunmi || kursQaytishKutilmoqda(kursQaytish.gacha, hozir));
}

type VaksinaHolati = { amallar: { berish: boolean; tugatish: boolean; bekor: boolean } } | null;

/** While the user has a vaccination to carry on with, no other water is recorded. */
export function vaksinaSaqlashniTosadimi(vaksina: VaksinaHolati, bugunmi: boolean): boolean {
  return (
    bugunmi && !!vaksina && (vaksina.amallar.berish || vaksina.amallar.tugatish || vaksina.amallar.bekor)
  );
}

export function saqlashKurslari<K>(kurslar: readonly K[], vaksina: VaksinaHolati, bugunmi: boolean): K[] {
  const chetda = bugunmi && !!vaksina && !vaksinaSaqlashniTosadimi(vaksina, bugunmi);
  return chetda ? [] : [...kurslar];
}

/** The courses whose medicine goes into this tank, and the ids that the record carries. */
export function suvYozuvKurslari(
  kurslar: readonly SuvKursi[],
  oyna: Pick<SuvOynaJavobi, "kursQaytish" | "bugunmi" | "vaksina">,
  hozir: number,
): { bak: SuvKursi[]; yuboriladi: string[] } {
  const bak = kursQaytishda(oyna.kursQaytish, oyna.bugunmi, hozir)
    ? []
    : saqlashKurslari(kurslar, oyna.vaksina, oyna.bugunmi);
  return { bak, yuboriladi: (oyna.bugunmi ? bak : kurslar).map((k) => k.id) };
}

interface FormaLahzasi {
  kun: SanaKalit;
  bugun: SanaKalit;
  olingan: number | null;
  qurilmaHozir: number;
}

/** The server's time, the courses that run at it, and whether an open vaccination keeps them out of the water. */
function formaKurslari(oyna: SuvOynaJavobi, o: FormaLahzasi) {
  const hozir = o.qurilmaHozir + suvSiljish(oyna.serverVaqt, o.olingan, o.qurilmaHozir);
  const yuradi = ekrandagiKurslar(oyna.faolKurslar, { ...o, hozir, ochiqKurs: null });
  return { hozir, yuradi, turibdi: oyna.bugunmi && oyna.vaksina != null };
}

/**
 * The courses' part of a record that is written now. While a vaccination is open the courses stand still: the water
 * page then takes no record of whoever leads it, but the day's form doesn't know of it.
 */
export function formaSuvTanasi(oyna: SuvOynaJavobi | null, o: FormaLahzasi): SuvKursQismi {
  if (!oyna) return { yozildi: new Date(o.qurilmaHozir).toISOString() };
  const { hozir, yuradi, turibdi } = formaKurslari(oyna, o);
  return {
    kurslar: suvYozuvKurslari(turibdi ? [] : yuradi, oyna, hozir).yuboriladi,
    yozildi: new Date(hozir).toISOString(),
  };
}

/** Whether the record goes without its courses because they weren't known. */
export function formaKursNomalum(
  yoqilgan: boolean,
  oyna: SuvOynaJavobi | null,
  qism: SuvKursQismi | null,
): boolean {
  return yoqilgan && (qism ? qism.kurslar === undefined : oyna == null);
}

/** What the toast says of a record that goes without its courses; null when there is nothing to say. */
export function formaKursIzohi(
  yoqilgan: boolean,
  oyna: SuvOynaJavobi | null,
  qism: SuvKursQismi | null,
  o: FormaLahzasi,
): string[] | null {
  if (formaKursNomalum(yoqilgan, oyna, qism)) return [OFLAYN_KURS_MATNI];
  if (!oyna || qism?.kurslar?.length) return null;
  const { yuradi, turibdi } = formaKurslari(oyna, o);
  return turibdi && yuradi.length > 0 ? [VAKSINA_KURS_MATNI] : null;
}
