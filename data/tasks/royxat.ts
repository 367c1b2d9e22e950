import { soatMatni as zonaSoati } from "@/domain/core/lahza";
import { nomTaqqosla } from "@/domain/core/matn";
import { kunQosh, qisqaSana } from "@/domain/core/sana";
import type { VazifaYozuvi } from "./javoblar";
import { kechikkanmi, kunSarlavhasi, MAHALLIY_SILJISH, muddatBoyicha, ochiqmi, vazifaKuni } from "./vazifa";

export const soatMatni = (iso: string): string => zonaSoati(iso, MAHALLIY_SILJISH);

/** One piece of a row's second line: the batch code, a plain text, or the viewer's own mark. */
export interface QatorQismi {
  matn: string;
  tur: "kod" | "oddiy" | "men";
}

/** The viewer's own task, or everybody's. */
export function menikimi(v: VazifaYozuvi, userId: string | null): boolean {
  return (v.masulId === undefined ? v.masul : v.masulId) == null || (userId != null && v.masulId === userId);
}

export const ishchiVazifalari = (vazifalar: readonly VazifaYozuvi[], userId: string | null): VazifaYozuvi[] =>
  vazifalar.filter((v) => menikimi(v, userId));

export function kimMatni(v: VazifaYozuvi, userId: string | null): string {
  if (userId != null && v.masulId === userId) return "Men";
  // biome-ignore lint/plugin: left out by servers that know names alone
  return v.masul == null || v.masulId === null ? "Hammaga" : v.masul;
}

export const bajarilganSoat = (v: VazifaYozuvi): string => (v.bajarildi ? soatMatni(v.bajarildi.vaqt) : "");

export function muddatMatni(v: VazifaYozuvi): string {
  const kun = vazifaKuni(v.muddat);
  return [v.partiya?.kod, kun && qisqaSana(kun), soatMatni(v.muddat)].filter(Boolean).join(" · ");
}

export interface QatorSozlamasi {
  xona?: boolean;
  kun?: boolean;
  soat?: boolean;
  /** "hammaga" names only the tasks of everybody. */
  kim?: "har" | "hammaga";
}

export function qatorQismlari(v: VazifaYozuvi, userId: string | null, s: QatorSozlamasi): QatorQismi[] {
  const kim = kimMatni(v, userId);
  const oddiy = (matn: string | false | undefined): QatorQismi[] => (matn ? [{ matn, tur: "oddiy" }] : []);
  return [
    ...(v.partiya ? [{ matn: v.partiya.kod, tur: "kod" as const }] : []),
    ...oddiy(s.xona && v.xona),
    ...oddiy(s.kun && v.jojaKuni != null && `${v.jojaKuni}-kun`),
    ...oddiy(s.soat && soatMatni(v.muddat)),
    ...(s.kim === "har" && kim === "Men" ? [{ matn: kim, tur: "men" as const }] : []),
    ...oddiy(((s.kim === "har" && kim !== "Men") || (s.kim === "hammaga" && kim === "Hammaga")) && kim),
  ];
}

export interface VazifaGuruhi {
  kalit: string;
  sarlavha: string;
  kechikkan: boolean;
  soni: number | null;
  vazifalar: VazifaYozuvi[];
}

/** The task list by days, overdue ones first; what is done today shows after what is open. */
export function royxatGuruhlari(
  vazifalar: readonly VazifaYozuvi[],
  bugun: string,
  partiyaId: string | null,
): VazifaGuruhi[] {
  const kechikkan: VazifaYozuvi[] = [];
  const kunlar = new Map<string, { ochiq: VazifaYozuvi[]; bajarilgan: VazifaYozuvi[] }>();
  const meniki = vazifalar.filter((v) => partiyaId == null || v.partiya?.id === partiyaId);
  for (const v of meniki.sort(muddatBoyicha)) {
    const kun = vazifaKuni(v.muddat);
    const ochiq = ochiqmi(v);
    if (ochiq && kechikkanmi(v, bugun)) {
      kechikkan.push(v);
      continue;
    }
    if (kun == null || (!ochiq && (v.holat !== "BAJARILDI" || kun < bugun))) continue;
    const guruh = kunlar.get(kun) ?? { ochiq: [], bajarilgan: [] };
    kunlar.set(kun, guruh);
    (ochiq ? guruh.ochiq : guruh.bajarilgan).push(v);
  }
  const guruhlar = [...kunlar]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([kun, { ochiq, bajarilgan }]) => {
      const hammasi = [...ochiq, ...bajarilgan];
      const jojaKuni = hammasi[0]?.jojaKuni ?? null;
      const birXil = jojaKuni != null && hammasi.every((v) => v.jojaKuni === jojaKuni);
      return {
        kalit: kun,
        sarlavha: kunSarlavhasi(kun, bugun) + (birXil ? ` · ${jojaKuni}-kun` : ""),
        kechikkan: false,
        soni: kun === bugun ? ochiq.length : null,
        vazifalar: hammasi,
      };
    });
  if (kechikkan.length === 0) return guruhlar;
  const boshi = { kalit: "kechikkan", sarlavha: "Kechikkan", kechikkan: true };
  return [{ ...boshi, soni: kechikkan.length, vazifalar: kechikkan }, ...guruhlar];
}

export function kechikkanChip(v: VazifaYozuvi, bugun: string): string {
  const kun = vazifaKuni(v.muddat);
  return kun == null || kun === kunQosh(bugun, -1) ? "Kecha" : qisqaSana(kun);
}

/** The header bell: open tasks due by today; a worker counts his own, without the automatic ones. */
export function qongiroqSoni(
  avtoSoni: number,
  vazifalar: readonly VazifaYozuvi[],
  bugun: string,
  faqatIshchi: boolean,
  userId: string | null,
): number {
  const hisobda = faqatIshchi ? ishchiVazifalari(vazifalar, userId) : vazifalar;
  const soni = hisobda.filter(
    (v) => ochiqmi(v) && (kechikkanmi(v, bugun) || vazifaKuni(v.muddat) === bugun),
  ).length;
  return faqatIshchi ? soni : soni + avtoSoni;
}

export const BARCHA_PARTIYALAR = "__barcha__";

export function partiyaVariantlari(vazifalar: readonly VazifaYozuvi[]): { id: string; matn: string }[] {
  const kodlar = new Map(vazifalar.flatMap((v) => (v.partiya ? [[v.partiya.id, v.partiya.kod]] : [])));
  const variantlar = [...kodlar].map(([id, matn]) => ({ id, matn }));
  variantlar.sort((a, b) => nomTaqqosla(a.matn, b.matn));
  return [{ id: BARCHA_PARTIYALAR, matn: "Barcha partiyalar" }, ...variantlar];
}

export function filtrPartiyasi(id: string, variantlar: readonly { id: string }[]): string {
  return variantlar.some((v) => v.id === id) ? id : BARCHA_PARTIYALAR;
}
