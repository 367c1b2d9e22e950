import { istalganLahza, soatMatni } from "@/domain/core/lahza";
import type { BildirishnomaRuxsati } from "@/platform/turlar";

export type { BildirishnomaRuxsati } from "@/platform/turlar";

/** Every notification of the reminders begins with this; others are left alone. */
export const ESLATMA_PREFIKS = "revavez-vazifa:";
export const AVTO_PREFIKS = `${ESLATMA_PREFIKS}avto:`;
export const ESLATMA_KANAL = "vazifalar";
export const ESLATMA_KATEGORIYA = "poultryvazifa";
export const AMAL_BAJARILDI = "bajarildi";
export const AMAL_KECHIKTIR = "kechiktir";
export const ESLATMA_AMALLARI = [
  { id: AMAL_BAJARILDI, nom: "Bajarildi" },
  { id: AMAL_KECHIKTIR, nom: "1 soatdan keyin" },
];
/** Systems drop what goes beyond some such number. */
export const ESLATMA_LIMIT = 50;
export const KECHIKTIRISH_DAQIQA = 60;
/** Stands for an owner who is named without an id; it matches no user. */
export const NOMALUM_MASUL = "__nomalum__";

const DAQIQA_MS = 60_000;

/** Task id → the time until which its reminder is moved. */
export type Kechiktirishlar = Readonly<Record<string, number>>;

/** What the plan reads of a task. */
export interface EslatmaVazifa {
  id: string;
  nom: string;
  muddat: string;
  eslatmaVaqti?: string | null;
  holat: string;
  partiyaKod: string | null;
  jojaKuni: number | null;
  /** Null or absent: everybody. */
  masulId?: string | null;
  /** The server doesn't know it yet, so nothing can be done with it from its reminder. */
  yuborilmagan?: boolean;
}

/** One planned notification. */
export interface EslatmaBandi {
  identifikator: string;
  sarlavha: string;
  matn: string;
  vaqtMs: number;
  /** Of a task's reminder. */
  vazifaId?: string;
  tugmasiz?: boolean;
  /** Of an automatic one. */
  data?: { avto: string; birlikId?: string; templateKey?: string; kg?: number };
  /** Under this key the reminder shows once a day. */
  dedup?: string;
}

export function eslatmaMatni(v: EslatmaVazifa, siljish?: number): string {
  return [v.partiyaKod, Number.isFinite(v.jojaKuni) && `${v.jojaKuni}-kun`, soatMatni(v.muddat, siljish)]
    .filter(Boolean)
    .join(" · ");
}

/** By time, then by a name, so that two runs give one order. */
export const vaqtBoyicha =
  <T extends { vaqtMs: number }>(nom: (band: T) => string) =>
  (a: T, b: T): number =>
    a.vaqtMs - b.vaqtMs || (nom(a) < nom(b) ? -1 : nom(a) > nom(b) ? 1 : 0);

export function eslatmaRejasi(
  vazifalar: readonly EslatmaVazifa[],
  hozir: number,
  limit = ESLATMA_LIMIT,
  siljish?: number,
  kechiktirish: Kechiktirishlar = {},
): EslatmaBandi[] {
  const bandlar = new Map<string, EslatmaBandi & { vazifaId: string }>();
  for (const v of vazifalar) {
    if (bandlar.has(v.id)) continue;
    const surilgan = Object.hasOwn(kechiktirish, v.id) ? (kechiktirish[v.id] as number) : 0;
    const surildi = surilgan > hozir;
    // a snoozed task is reminded once more, even when it is overdue by then
    if (v.holat !== "OCHIQ" && !(surildi && v.holat === "KECHIKDI")) continue;
    const vaqtMs = surildi ? surilgan : istalganLahza(v.eslatmaVaqti);
    if (vaqtMs == null || vaqtMs <= hozir) continue;
    bandlar.set(v.id, {
      identifikator: ESLATMA_PREFIKS + v.id,
      vazifaId: v.id,
      sarlavha: v.nom.trim() || "Vazifa",
      matn: eslatmaMatni(v, siljish),
      vaqtMs,
      ...(v.yuborilmagan && { tugmasiz: true }),
    });
  }
  return [...bandlar.values()].sort(vaqtBoyicha((b) => b.vazifaId)).slice(0, Math.max(0, limit));
}

export function mengaTegishli(v: EslatmaVazifa, userId: string | null): boolean {
  return v.masulId == null || (!!userId && v.masulId === userId);
}

/** The task reminders of this phone: its user's own and everybody's. */
export function telefonRejasi(
  vazifalar: readonly EslatmaVazifa[],
  userId: string | null,
  hozir: number,
  kechiktirish: Kechiktirishlar = {},
  siljish?: number,
): EslatmaBandi[] {
  const meniki = vazifalar.filter((v) => mengaTegishli(v, userId));
  return eslatmaRejasi(meniki, hozir, ESLATMA_LIMIT, siljish, kechiktirish);
}

export const revavezEslatmasimi = (id: string): boolean => id.startsWith(ESLATMA_PREFIKS);

/** A stored map of times; whatever is damaged in it is left out. */
export function vaqtXaritasiOqi(matn: string | null): Record<string, number> {
  let x: unknown = null;
  try {
    x = JSON.parse(matn ?? "null");
  } catch {
    // damaged: as if there were none
  }
  if (typeof x !== "object" || x == null || Array.isArray(x)) return {};
  return Object.fromEntries(Object.entries(x).filter(([, v]) => Number.isFinite(v)));
}
export const kechiktirishOqi = vaqtXaritasiOqi;

export function kechiktirishQosh(
  kechiktirish: Kechiktirishlar,
  vazifaId: string,
  hozir: number,
  daqiqa = KECHIKTIRISH_DAQIQA,
): Kechiktirishlar {
  const amalda = Object.entries(kechiktirish).filter(([, vaqt]) => vaqt > hozir);
  return { ...Object.fromEntries(amalda), [vazifaId]: hozir + daqiqa * DAQIQA_MS };
}

/** For whom a reminder was planned, and on which farm. */
export interface EslatmaEgasi {
  userId: string | null;
  xojalikId: string | null;
}

/** What a tap on a reminder asks for. */
export type BildirishnomaAmali = EslatmaEgasi &
  (
    | { tur: "bajarildi" | "kechiktir"; vazifaId: string }
    | { tur: "och" }
    | { tur: "avto"; avto: string; birlikId: string | null; templateKey?: string; kg?: number }
  );

const matnOl = (x: unknown) => (typeof x === "string" && x !== "" ? x : null);

/** Null for a notification that is not a reminder. */
export function eslatmaAmali(id: string, amal: string, yuk: unknown): BildirishnomaAmali | null {
  if (!revavezEslatmasimi(id)) return null;
  const y = (typeof yuk === "object" && yuk != null ? yuk : {}) as Record<string, unknown>;
  const ega: EslatmaEgasi = { userId: matnOl(y.userId), xojalikId: matnOl(y.xojalikId) };
  if (!id.startsWith(AVTO_PREFIKS) && typeof y.avto !== "string") {
    const vazifaId = matnOl(y.vazifaId) ?? id.slice(ESLATMA_PREFIKS.length);
    if ((amal === AMAL_BAJARILDI || amal === AMAL_KECHIKTIR) && vazifaId)
      return { tur: amal, vazifaId, ...ega };
    return { tur: "och", ...ega };
  }
  const templateKey = matnOl(y.templateKey);
  const kg = Number.isFinite(y.kg) && (y.kg as number) > 0 ? (y.kg as number) : null;
  return {
    tur: "avto",
    avto: matnOl(y.avto) ?? id.slice(AVTO_PREFIKS.length).split(":", 1)[0] ?? "",
    birlikId: matnOl(y.birlikId),
    ...(templateKey && { templateKey }),
    ...(kg && { kg }),
    ...ega,
  };
}

/** A reminder outlives a farm switch, and on the system's list even a sign-out: then its buttons do nothing here. */
export const begonaEslatmami = (amal: EslatmaEgasi, joriy: EslatmaEgasi): boolean =>
  (["userId", "xojalikId"] as const).some((k) => amal[k] != null && amal[k] !== joriy[k]);

/** What the button that enables reminders has to do. */
export function yoqishQadami(r: BildirishnomaRuxsati): "tayyor" | "sorash" | "sozlama" {
  if (r.berilgan) return "tayyor";
  return r.qaytaSorashMumkin ? "sorash" : "sozlama";
}

/** The app asks by itself only once. */
export function boshlangichSorashKerakmi(r: BildirishnomaRuxsati, soralgan: boolean): boolean {
  return !r.berilgan && r.qaytaSorashMumkin && !soralgan;
}
