import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import type { VazifaYozuvi } from "./javoblar";
import { menikimi, type VazifaGuruhi } from "./royxat";
import { type FormaPartiyasi, kechikkanmi, ochiqmi, sanadanJojaKuni, vazifaKuni } from "./vazifa";

// What the strips above the task list show, and how a choice on them narrows the list.

const KUN_NOMLARI = ["Ya", "Du", "Se", "Ch", "Pa", "Ju", "Sh"];
const OYLAR = [
  "Yanvar",
  "Fevral",
  "Mart",
  "Aprel",
  "May",
  "Iyun",
  "Iyul",
  "Avgust",
  "Sentyabr",
  "Oktabr",
  "Noyabr",
  "Dekabr",
];
const ENG_KOP_NUQTA = 3;

/** Keys of the people strip that are no employee's id. */
export const ODAM_MEN = "__men__";
export const ODAM_AVTO = "__avto__";

/** One day of the week strip. */
export interface KunKatagi {
  sana: SanaKalit;
  kunNomi: string;
  raqam: string;
  /** The age of the batch on that day: "12-k". */
  jojaKuni: string | null;
  ochiq: number;
  nuqtalar: number;
  /** Something of that day is overdue. */
  qizil: boolean;
  bugunmi: boolean;
}

export interface OdamBandi {
  /** `ODAM_MEN`, `ODAM_AVTO` or an employee's id. */
  kalit: string;
  ism: string;
  harf: string | null;
  tur: "men" | "xodim" | "avto";
  soni: number;
  qizil: boolean;
}

const haftaKuni = (sana: SanaKalit): number => new Date(sana).getUTCDay();
const oyNomi = (sana: SanaKalit): string => OYLAR[Number(sana.slice(5, 7)) - 1]!;

/** The Monday of a day's week. */
export const haftaBoshi = (sana: SanaKalit): SanaKalit => kunQosh(sana, -((haftaKuni(sana) + 6) % 7));

/** The months that a run of days lies in, with the year of its end. */
export function kunlarOyi(dan: SanaKalit, gacha: SanaKalit): string {
  const oxirgi = `${oyNomi(gacha)} ${gacha.slice(0, 4)}`;
  return dan.slice(0, 7) === gacha.slice(0, 7) ? oxirgi : `${oyNomi(dan)} – ${oxirgi}`;
}

export const haftaOyi = (dushanba: SanaKalit): string => kunlarOyi(dushanba, kunQosh(dushanba, 6));

export function kunKataklari(
  bosh: SanaKalit,
  soni: number,
  bugun: SanaKalit,
  vazifalar: readonly VazifaYozuvi[],
  partiya: FormaPartiyasi | null,
): KunKatagi[] {
  const kunlar = new Map<string, { ochiq: number; qizil: boolean }>();
  for (const v of vazifalar) {
    const kun = ochiqmi(v) ? vazifaKuni(v.muddat) : null;
    if (kun == null) continue;
    const hisob = kunlar.get(kun) ?? { ochiq: 0, qizil: false };
    kunlar.set(kun, hisob);
    hisob.ochiq++;
    hisob.qizil ||= kechikkanmi(v, bugun);
  }
  return Array.from({ length: soni }, (_, i) => {
    const sana = kunQosh(bosh, i);
    const yosh = partiya && sanadanJojaKuni(partiya, sana);
    const { ochiq = 0, qizil = false } = kunlar.get(sana) ?? {};
    return {
      sana,
      kunNomi: KUN_NOMLARI[haftaKuni(sana)]!,
      raqam: String(Number(sana.slice(8))),
      jojaKuni: yosh == null ? null : `${yosh}-k`,
      ochiq,
      nuqtalar: Math.min(ochiq, ENG_KOP_NUQTA),
      qizil,
      bugunmi: sana === bugun,
    };
  });
}

export function odamgaTegishlimi(v: VazifaYozuvi, odam: string | null, menId: string | null): boolean {
  if (odam == null) return true;
  return odam !== ODAM_AVTO && menikimi(v, odam === ODAM_MEN ? menId : odam);
}

export const tasmaFiltri = (
  vazifalar: readonly VazifaYozuvi[],
  partiyaId: string | null,
  odam: string | null,
  menId: string | null,
): VazifaYozuvi[] =>
  vazifalar.filter(
    (v) => (partiyaId == null || v.partiya?.id === partiyaId) && odamgaTegishlimi(v, odam, menId),
  );

/** What is overdue belongs to today as well, and to the past day on which it was due. */
export function kunBoyicha(
  guruhlar: readonly VazifaGuruhi[],
  kun: SanaKalit | null,
  bugun: SanaKalit,
): VazifaGuruhi[] {
  if (kun == null) return [...guruhlar];
  if (kun >= bugun) return guruhlar.filter((g) => (g.kechikkan ? kun === bugun : g.kalit === kun));
  return guruhlar.flatMap((g) => {
    const vazifalar = g.kechikkan ? g.vazifalar.filter((v) => vazifaKuni(v.muddat) === kun) : [];
    return vazifalar.length > 0 ? [{ ...g, vazifalar, soni: vazifalar.length }] : [];
  });
}

export const avtoKorinadimi = (odam: string | null, kun: SanaKalit | null, bugun: SanaKalit): boolean =>
  (odam == null || odam === ODAM_AVTO) && (kun == null || kun === bugun);

/** The batch whose age stands on the days. */
export function tasmaPartiyasi(
  partiyaId: string | null,
  partiyalar: readonly FormaPartiyasi[],
): FormaPartiyasi | null {
  if (partiyaId != null) return partiyalar.find((p) => p.id === partiyaId) ?? null;
  return partiyalar.length === 1 ? partiyalar[0]! : null;
}

export function odamlar(
  vazifalar: readonly VazifaYozuvi[],
  xodimlar: readonly { id: string; ism: string }[],
  menId: string | null,
  avtoSoni: number,
  bugun: SanaKalit,
): OdamBandi[] {
  const ismlar = new Map<string, string>();
  const qosh = (id: string | null | undefined, ism: string) => {
    if (id && id !== menId && !ismlar.has(id)) ismlar.set(id, ism);
  };
  for (const { id, ism } of xodimlar) qosh(id, ism);
  // Somebody who has left the farm may still own a task
  for (const v of vazifalar) qosh(v.masulId, v.masul ?? "?");

  const ochiqlar = vazifalar.filter(ochiqmi);
  const hisob = (kalit: string) => {
    const uniki = ochiqlar.filter((v) => odamgaTegishlimi(v, kalit, menId));
    return { soni: uniki.length, qizil: uniki.some((v) => kechikkanmi(v, bugun)) };
  };
  return [
    { kalit: ODAM_MEN, ism: "Men", harf: "M", tur: "men", ...hisob(ODAM_MEN) },
    ...[...ismlar].map(([kalit, ism]): OdamBandi => {
      const [harf = "?"] = ism.trim();
      return { kalit, ism, harf: harf.toUpperCase(), tur: "xodim", ...hisob(kalit) };
    }),
    { kalit: ODAM_AVTO, ism: "Avto", harf: null, tur: "avto", soni: avtoSoni, qizil: false },
  ];
}
