import { type Tortish, type VaznQoralama, vaznQoralamaOqi } from "@/domain/core/vaznQoralama";
import { butunOchir, butunOqi, butunYoz } from "@/platform/butunFayl";
import { hujjatlar } from "@/platform/hujjatlar";
import { vaqt } from "@/platform/vaqt";

/** The weighing that is being typed, one file a batch: a kill, a lost network or a detour loses nothing of it. */

export function vaznQoralamaNomi(batchId: string): string {
  return `vazn-qoralama-${batchId.replace(/[^A-Za-z0-9_-]/g, "_")}.json`;
}

export function vaznQoralamaTikla(
  matn: string | null,
  batchId: string,
): { qoralama: VaznQoralama | null; xato: string | null } {
  const natija = vaznQoralamaOqi(matn, batchId);
  return natija.ok ? { qoralama: natija.qoralama, xato: null } : { qoralama: null, xato: natija.xato };
}

export function vaznQoralamaLog(batchId: string, xato: string): string {
  return `[vazn-qoralama] ${batchId}: ${xato} — bo'sh qoralama bilan davom etildi, xom matn zaxirada`;
}

// biome-ignore lint/suspicious/noConsole: the only trace of a draft that was put aside
const ogoh = (matn: string) => console.warn(matn);
const sababi = (xato: unknown) => (xato instanceof Error ? xato.message : String(xato));

/** Null when there is none. One that can't be read is put aside, so that the next write doesn't take it away. */
export function vaznQoralamaYukla(batchId: string): VaznQoralama | null {
  const nom = vaznQoralamaNomi(batchId);
  let xato: string | null;
  try {
    const oqilgan = vaznQoralamaTikla(butunOqi(nom), batchId);
    if (oqilgan.xato == null) return oqilgan.qoralama;
    xato = oqilgan.xato;
  } catch (e) {
    xato = sababi(e);
  }
  ogoh(vaznQoralamaLog(batchId, xato));
  try {
    hujjatlar.kochir(nom, `${nom}.buzuq-${vaqt.hozir()}.json`);
  } catch (e) {
    ogoh(`[vazn-qoralama] ${batchId}: zaxiraga ko'chirilmadi — ${sababi(e)}`);
  }
  return null;
}

/** Written out once for each list: a key of the calculator changes none of the up to 3,000 weighings. */
const yozilganlar = new WeakMap<readonly Tortish[], string>();

function tortishlarMatni(tortishlar: readonly Tortish[]): string {
  const matn = yozilganlar.get(tortishlar) ?? JSON.stringify(tortishlar);
  yozilganlar.set(tortishlar, matn);
  return matn;
}

function tortishliMatn({ tortishlar, ...qolgani }: { tortishlar: readonly Tortish[] }): string {
  return `${JSON.stringify(qolgani).slice(0, -1)},"tortishlar":${tortishlarMatni(tortishlar)}}`;
}

function vaznQoralamaMatni({ joylar, kalkulyator, ...qolgani }: VaznQoralama): string {
  const joyMatnlari = joylar.map(tortishliMatn).join(",");
  const kalkMatni = kalkulyator ? tortishliMatn(kalkulyator) : "null";
  return `${JSON.stringify(qolgani).slice(0, -1)},"joylar":[${joyMatnlari}],"kalkulyator":${kalkMatni}}`;
}

export function vaznQoralamaSaqla(q: VaznQoralama): void {
  butunYoz(vaznQoralamaNomi(q.batchId), vaznQoralamaMatni(q));
}

export function vaznQoralamaOchir(batchId: string): void {
  butunOchir(vaznQoralamaNomi(batchId));
}
