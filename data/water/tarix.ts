import { serverLahzasi } from "@/domain/core/lahza";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { mahalliySoat, qisqaSana } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import { kiritilganmi, yaxlit } from "@/domain/core/son";
import { kasrMatn } from "@/domain/core/suvKursi";
import type { SanaKalit } from "@/domain/core/turlar";
import type { SarfKuni, SarfTarixiJavobi, SarfYozuvi } from "../daily/javoblar";
import { daqiqaMatni } from "../vaccine/matnlar";
import type { SuvsizOraliq, SuvYozuviQismi } from "./javoblar";

export interface TarixQatori {
  kalit: string;
  soat: string;
  matn: string;
  qoshimcha: string | null;
  /** Colour keys of the additives. */
  tomchilar: string[];
  uslub: "oddiy" | "vaksina" | "suvsiz";
  /** Null for a time without water, which has no page. */
  yozuvId: string | null;
  bekor: boolean;
  /** 0 when the time can't be read: the row then ends its day. */
  lahzaMs: number;
}

export interface TarixKuni {
  sana: SanaKalit;
  sarlavha: string;
  yosh: string | null;
  jami: string;
  qatorlar: TarixQatori[];
}

const QOSHIMCHA = { ODDIY: null, TOZA: "toza", VAKSINA: "vaksina" } as const;

function suvQatori(y: SarfYozuvi): TarixQatori {
  const turi = y.suvTuri ?? "ODDIY";
  const vaksinami = turi === "VAKSINA";
  return {
    kalit: `suv:${y.id}`,
    soat: y.yozilganSoat,
    matn: `${yaxlitMiqdorMatn(y.miqdor)} l`,
    qoshimcha: QOSHIMCHA[turi] ?? null,
    tomchilar: vaksinami ? ["kok"] : (y.aralashma ?? []).map((a) => a.rang),
    uslub: vaksinami ? "vaksina" : "oddiy",
    yozuvId: y.id,
    bekor: y.holat === "BEKOR",
    lahzaMs: serverLahzasi(`${y.yozilganSana}T${y.yozilganSoat}+05:00`) ?? 0,
  };
}

function suvsizQatori({ boshlandi, daqiqa }: SuvsizOraliq, i: number): TarixQatori {
  const lahza = serverLahzasi(boshlandi);
  return {
    kalit: `suvsiz:${boshlandi}:${i}`,
    soat: lahza == null ? "—" : mahalliySoat(lahza),
    matn: "Suv to'xtatildi",
    qoshimcha: kiritilganmi(daqiqa) && daqiqa > 0 ? daqiqaMatni(daqiqa) : null,
    tomchilar: [],
    uslub: "suvsiz",
    yozuvId: null,
    bekor: false,
    lahzaMs: lahza ?? 0,
  };
}

/** One day of the water history, the latest first. */
export function kunKorinishi(kun: SarfKuni, bugun: SanaKalit, yoshBirlik: string): TarixKuni {
  return {
    sana: kun.sana,
    sarlavha: kun.sana === bugun ? "Bugun" : qisqaSana(kun.sana).replace("-", " "),
    yosh: yoshMatni(kun.yosh ?? kun.partiyaKuni, yoshBirlik),
    jami: kun.jami == null ? "—" : `${yaxlitMiqdorMatn(kun.jami)} l`,
    qatorlar: [...kun.yozuvlar.map(suvQatori), ...(kun.suvsizlar ?? []).map(suvsizQatori)].sort(
      (a, b) => b.lahzaMs - a.lahzaMs,
    ),
  };
}

export const tarixKorinishi = ({ kunlar, bugun, yoshBirlik }: SarfTarixiJavobi): TarixKuni[] =>
  kunlar.map((kun) => kunKorinishi(kun, bugun, yoshBirlik));

/** The unit under the title. */
export function tarixOstki({ partiya, poda }: Pick<SarfTarixiJavobi, "partiya" | "poda">): string {
  const birlik = partiya ?? poda;
  return [birlik?.kod, birlik?.xona].filter(Boolean).join(" · ");
}

// The lines that the page of one record shows of its water

export interface TafsilotQatori {
  nom: string;
  qiymat: string;
}

export function suvTurQatorlari({ suvTuri, vaksinaNomi }: SuvYozuviQismi): TafsilotQatori[] {
  if (!suvTuri || suvTuri === "ODDIY") return [];
  return [
    { nom: "Turi", qiymat: suvTuri === "VAKSINA" ? "Vaksina suvi" : "Toza suv" },
    ...(vaksinaNomi ? [{ nom: "Vaksina", qiymat: vaksinaNomi }] : []),
  ];
}

/** Doses have four decimals and litres three; what trails behind is the sum's own. */
const ARALASHMA_KASRI = 7;
const oddiyBoshliq = (matn: string) => matn.replaceAll("\u00a0", " ");

/** The server writes a shortage as a name, ": " and an amount; any other text stays whole. */
function kamomadQatori(matn: string): TafsilotQatori {
  const joy = matn.lastIndexOf(": ");
  return joy < 0
    ? { nom: oddiyBoshliq(matn), qiymat: "" }
    : { nom: matn.slice(0, joy), qiymat: oddiyBoshliq(matn.slice(joy + 2)) };
}

export function aralashmaQatorlari({ aralashma }: SuvYozuviQismi): TafsilotQatori[] {
  return (aralashma ?? []).flatMap(({ nom, dozaMatn, miqdor, birlik, kamomadMatn }) => [
    {
      nom,
      qiymat: `${dozaMatn} · ${kiritilganmi(miqdor) ? `${oddiyBoshliq(kasrMatn(yaxlit(miqdor, ARALASHMA_KASRI)))} ${birlik}` : "—"}`,
    },
    ...(kamomadMatn ? [kamomadQatori(kamomadMatn)] : []),
  ]);
}
