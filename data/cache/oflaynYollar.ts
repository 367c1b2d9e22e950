import { qatorKaliti, qatorOchiqmi } from "@/access/qator";
import type { QatorIdi } from "@/access/qatorKatalogi";
import { PUL_HISOB_ROYXAT_KALITLARI } from "@/access/tablar";
import type { PartiyaKorinishi, PodalarJavobi } from "../batches/javoblar";
import { podalarYoli, podaYonalishlari } from "../batches/podalar";
import type { HaroratJavobi, PodaSarfOynasi, SarfTarixiJavobi, TovuqSoniKorinishi } from "../daily/javoblar";
import type { XarajatKatalogi } from "../expenses/javoblar";
import type { Malumotnoma } from "../farms/javoblar";
import type { VetHubJavobi, VetMalumotnomasi } from "../health/javoblar";
import type { InkubatsiyaKorinishi, PodaKunlikQaydKorinishi, TuxumPodaKorinishi } from "../layers/javoblar";
import type { HamkorKartasi } from "../money/hamkorJavoblari";
import type {
  KreditorlarRoyxati,
  PulHisoblariJavobi,
  PulMijoziJavobi,
  PulPaneliJavobi,
  QarzdorlarRoyxati,
} from "../money/javoblar";
import { kunSorovi, kunVaDavrSorovi, type TanlanganDavr } from "../period/sorovlar";
import { savdoMalumotnomaYoli } from "../sales/yollar";
import type { MenProfili } from "../session/javoblar";
import type { VazifaYozuvi } from "../tasks/javoblar";
import { podami } from "../today/birlik";
import type { BugunJavobi, XojalikBirligi } from "../today/javoblar";
import type { SuvOynaJavobi } from "../water/javoblar";
import type { RuxsatTekshiruvi } from "./qatorliRuxsat";
import type { Yol } from "./yuklashTuri";

/**
 * The paths that must be on the phone before the network goes. Screens build theirs with the same functions: a
 * stored answer is found only under the very text that was asked for.
 */
export const OFLAYN_YOL = {
  panel: "/pul" as Yol<PulPaneliJavobi>,
  hisoblar: "/pul/hisoblar" as Yol<PulHisoblariJavobi>,
  kreditorlar: "/pul/kreditorlar" as Yol<KreditorlarRoyxati>,
  qarzdorlar: "/pul/qarzdorlar" as Yol<QarzdorlarRoyxati>,
  bugun: "/bugun" as Yol<BugunJavobi>,
  xarajatKatalog: "/xarajat/katalog" as Yol<XarajatKatalogi>,
  malumotnoma: "/malumotnoma" as Yol<Malumotnoma>,
  vetMalumotnoma: "/veterinariya/malumotnoma" as Yol<VetMalumotnomasi>,
  podalar: "/podalar" as Yol<PodalarJavobi>,
  vazifalar: "/vazifalar" as Yol<VazifaYozuvi[]>,
} as const;

export const oflaynMijozYoli = (mijozId: string): Yol<PulMijoziJavobi> => `/pul/mijoz/${mijozId}`;
export const oflaynTaminotchiYoli = (taminotchiId: string): Yol<HamkorKartasi> => `/hamkor/t/${taminotchiId}`;

export interface BirlikManbasi {
  tur: "partiya" | "poda";
  id: string;
}
type Kun = string | null;

/** What every path of a batch or flock begins with. */
export const asosYoli = (b: BirlikManbasi) => (b.tur === "partiya" ? `/broyler/${b.id}` : `/podalar/${b.id}`);

interface SarfOynalari {
  partiya: PartiyaKorinishi;
  poda: PodaSarfOynasi;
}

export const KUNLIK_YOL = {
  broylerKun: (id: string, kun: string): Yol<PartiyaKorinishi> => `/broyler/${id}?sana=${kun}`,
  tovuqSoni: (id: string, kun: Kun, davr: TanlanganDavr): Yol<TovuqSoniKorinishi> =>
    `/broyler/${id}/tovuq-soni${kunVaDavrSorovi(kun, davr)}`,
  harorat: (id: string, kun: Kun): Yol<HaroratJavobi> => `/broyler/${id}/harorat${kunSorovi(kun)}`,
  sarfOyna: <T extends BirlikManbasi["tur"]>(b: { tur: T; id: string }, kun: Kun): Yol<SarfOynalari[T]> =>
    asosYoli(b) + (b.tur === "partiya" ? kunSorovi(kun) : "/sarf"),
  suvOyna: (b: BirlikManbasi, kun: Kun): Yol<SuvOynaJavobi> => `/suv/${b.tur}/${b.id}${kunSorovi(kun)}`,
  sarfTarixi: (b: BirlikManbasi, nima: "yem" | "suv"): Yol<SarfTarixiJavobi> =>
    `${asosYoli(b)}/${nima}?kun=hammasi`,
  podaQayd: (id: string, kun: Kun): Yol<PodaKunlikQaydKorinishi> =>
    `/podalar/${id}/kunlik-qayd${kunSorovi(kun)}`,
  tuxum: (id: string, kun: Kun): Yol<TuxumPodaKorinishi> => `/tuxum/${id}${kunSorovi(kun)}`,
  vetHub: (oy: string): Yol<VetHubJavobi> => `/veterinariya/hub?davr=${oy}`,
} as const;

interface BirlikKorinishlari {
  BROYLER: PartiyaKorinishi;
  TUXUMCHI: TuxumPodaKorinishi;
  ONA_PODA: TuxumPodaKorinishi;
  INKUBATOR: InkubatsiyaKorinishi;
}

/** What Today shows of a unit. */
export function birlikYoli<T extends XojalikBirligi["turi"]>(
  { id, turi }: { id: string; turi: T },
  kun: Kun,
): Yol<BirlikKorinishlari[T]> {
  if (turi === "INKUBATOR") return `/inkubator/${id}`;
  const yol: string =
    turi === "BROYLER" ? KUNLIK_YOL.sarfOyna({ tur: "partiya", id }, kun) : KUNLIK_YOL.tuxum(id, kun);
  return yol;
}

/** Younger copies aren't loaded ahead again. */
export const OFLAYN_ISIT_MS = 1_800_000;
export const OFLAYN_ISIT_MAX = 8;
export const OFLAYN_KUNLIK_MAX = 16;
/** For a dozen houses. With the other sets it still fits into memory: what falls out of that is asked for again. */
const OFLAYN_UYLAR_MAX = 32;

export function menXonaCheklanganmi(
  men: Pick<MenProfili, "joylar" | "partiyalar" | "podalar"> | null,
): boolean {
  return [men?.joylar, men?.partiyalar, men?.podalar].some((royxat) => (royxat?.length ?? 0) > 0);
}

export function oflaynYollarBirlashtir(...toplamlar: readonly (readonly string[])[]): string[] {
  return [...new Set(toplamlar.flat())].slice(0, OFLAYN_ISIT_MAX);
}

/** What the money centre loads itself; null where the user may not. */
export function oflaynToplam01(o: {
  ruxsat: RuxsatTekshiruvi;
  menCheklangan: boolean;
  /** What the panel's own answer says; null until it has come. */
  panelCheklangan: boolean | null;
}): Record<"panel" | "hisoblar" | "kreditorlar" | "qarzdorlar", string | null> {
  const pul = o.ruxsat("pul.korish");
  const kreditorlar = pul
    ? !o.menCheklangan || o.panelCheklangan === false
    : !o.menCheklangan && o.ruxsat("taminotchi.tolov:kreditorlar");
  return {
    panel: pul ? OFLAYN_YOL.panel : null,
    hisoblar: PUL_HISOB_ROYXAT_KALITLARI.some(o.ruxsat) ? OFLAYN_YOL.hisoblar : null,
    kreditorlar: kreditorlar ? OFLAYN_YOL.kreditorlar : null,
    qarzdorlar: pul || o.ruxsat("pul.yozish") ? OFLAYN_YOL.qarzdorlar : null,
  };
}

/** The customer payment form. */
export function oflaynToplam05(ruxsat: RuxsatTekshiruvi, mijozId: string | null = null): string[] {
  if (!ruxsat("pul.yozish")) return [];
  const asos = [OFLAYN_YOL.qarzdorlar, OFLAYN_YOL.hisoblar, OFLAYN_YOL.bugun];
  return mijozId ? [...asos, oflaynMijozYoli(mijozId)] : asos;
}

/** The supplier payment form. */
export function oflaynToplam06(
  ruxsat: RuxsatTekshiruvi,
  cheklangan: boolean,
  taminotchiId: string | null = null,
): string[] {
  if (!ruxsat("taminotchi.tolov:pul-berish")) return [];
  if (cheklangan) return [OFLAYN_YOL.hisoblar, OFLAYN_YOL.bugun];
  const asos = [OFLAYN_YOL.kreditorlar, OFLAYN_YOL.hisoblar, OFLAYN_YOL.bugun];
  return taminotchiId ? [...asos, oflaynTaminotchiYoli(taminotchiId)] : asos;
}

/** The expense form. */
export function oflaynToplam07(ruxsat: RuxsatTekshiruvi): string[] {
  if (!ruxsat("xarajat.yozish:xarajat")) return [];
  return ruxsat("pul.korish")
    ? [OFLAYN_YOL.xarajatKatalog, OFLAYN_YOL.hisoblar]
    : [OFLAYN_YOL.xarajatKatalog];
}

export function oflaynToplamBugun(ruxsat: RuxsatTekshiruvi, cheklangan: boolean): string[] {
  return oflaynYollarBirlashtir(
    oflaynToplam05(ruxsat),
    oflaynToplam06(ruxsat, cheklangan),
    oflaynToplam07(ruxsat),
    // Whoever sells at a market without a network never opens the form with one: its customers and goods would grow old
    ruxsat("savdo.yozish:sotuv") ? [savdoMalumotnomaYoli()] : [],
  );
}

export interface KunlikToplamSorovi {
  ruxsat: RuxsatTekshiruvi;
  qatorTaqiqlari: readonly string[] | null;
  birlik: Pick<XojalikBirligi, "id" | "turi"> | null;
  /** The chosen past day. */
  kun: Kun;
  bugun: Kun;
  davr: TanlanganDavr;
  /** Whether the user sees feed and water of batches. */
  yemSuvQatori: boolean;
}

/** Dead hens are entered from the flock's card, which only the lists lead to. */
const podaKartasigacha = (): string[] => [
  OFLAYN_YOL.podalar,
  ...podaYonalishlari(true).map((y) => podalarYoli(y, "", false)),
];

/** The day's screens of one batch or flock. */
export function oflaynToplamKunlik(o: KunlikToplamSorovi): string[] {
  const { ruxsat, birlik, kun, bugun, davr } = o;
  const qator = (id: QatorIdi) => {
    const kalit = qatorKaliti(id);
    return qatorOchiqmi(kalit && ruxsat(kalit) ? [kalit] : [], o.qatorTaqiqlari, id);
  };
  const yollar: string[] = [OFLAYN_YOL.bugun];
  if (birlik?.turi === "BROYLER" && ruxsat("broyler.korish")) {
    const { id } = birlik;
    const manba: BirlikManbasi = { tur: "partiya", id };
    // Today's heads don't hang on a chosen period, which moves on overnight
    yollar.push(KUNLIK_YOL.tovuqSoni(id, null, { tur: "butun" }), KUNLIK_YOL.tovuqSoni(id, null, davr));
    if (ruxsat("broyler.qayd")) {
      yollar.push(KUNLIK_YOL.tovuqSoni(id, kun, davr));
      const qaydKuni = kun ?? bugun;
      if (qaydKuni) yollar.push(KUNLIK_YOL.broylerKun(id, qaydKuni));
      yollar.push(
        KUNLIK_YOL.sarfOyna(manba, kun),
        KUNLIK_YOL.sarfTarixi(manba, "yem"),
        KUNLIK_YOL.sarfTarixi(manba, "suv"),
      );
      if (qator("olchov.korish:harorat")) yollar.push(KUNLIK_YOL.harorat(id, kun));
    }
    const suvYozadi = [
      "broyler.qayd:suv",
      "salomatlik.yozish:suv-kurs",
      "salomatlik.yozish:vaksina-suv",
    ] as const;
    if (o.yemSuvQatori && suvYozadi.some(qator)) yollar.push(KUNLIK_YOL.suvOyna(manba, kun));
  }
  if (birlik && podami(birlik) && ruxsat("tuxum.korish") && ruxsat("tuxum.yigim")) {
    const { id } = birlik;
    const manba: BirlikManbasi = { tur: "poda", id };
    yollar.push(
      KUNLIK_YOL.podaQayd(id, null),
      KUNLIK_YOL.sarfOyna(manba, null),
      KUNLIK_YOL.suvOyna(manba, kun),
      KUNLIK_YOL.sarfTarixi(manba, "yem"),
      KUNLIK_YOL.sarfTarixi(manba, "suv"),
    );
    if (bugun) yollar.push(KUNLIK_YOL.tuxum(id, bugun));
    yollar.push(OFLAYN_YOL.malumotnoma, KUNLIK_YOL.tuxum(id, null));
    if (qator("broyler.korish:podalar")) yollar.push(...podaKartasigacha());
  }
  if (qator("salomatlik.korish:malumotnoma")) yollar.push(OFLAYN_YOL.vetMalumotnoma);
  return [...new Set(yollar)].slice(0, OFLAYN_KUNLIK_MAX);
}

/** The least that a day's record of any house needs: whoever has two looks at one of them in the evening. */
export function oflaynToplamUylar(
  ruxsat: RuxsatTekshiruvi,
  birliklar: readonly Pick<XojalikBirligi, "id" | "turi">[],
): string[] {
  const partiyaQaydi = ruxsat("broyler.qayd");
  const partiyaSuvi = ruxsat("broyler.korish:yem-suv") && ruxsat("broyler.qayd:suv");
  const podaQaydi = ruxsat("tuxum.yigim");
  const umumiy: string[] = [];
  const qaydlar: string[] = [];
  // Where there are too many houses, these are the first to do without: the day's record takes feed and water, too
  const sarflar: string[] = [];
  for (const b of birliklar) {
    const { id } = b;
    if (b.turi === "BROYLER" && partiyaQaydi) {
      qaydlar.push(birlikYoli(b, null), KUNLIK_YOL.tovuqSoni(id, null, { tur: "butun" }));
      // The medicines in its water: without them the record lacks the day's dose
      if (partiyaSuvi) sarflar.push(KUNLIK_YOL.suvOyna({ tur: "partiya", id }, null));
    } else if (podami(b) && podaQaydi) {
      const manba: BirlikManbasi = { tur: "poda", id };
      umumiy.push(OFLAYN_YOL.malumotnoma);
      if (ruxsat("broyler.korish:podalar")) umumiy.push(...podaKartasigacha());
      qaydlar.push(birlikYoli(b, null), KUNLIK_YOL.podaQayd(id, null));
      sarflar.push(KUNLIK_YOL.sarfOyna(manba, null), KUNLIK_YOL.suvOyna(manba, null));
    }
  }
  return [...new Set([...umumiy, ...qaydlar, ...sarflar])].slice(0, OFLAYN_UYLAR_MAX);
}
