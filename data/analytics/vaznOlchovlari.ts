/*
 * Builds the table, the card of today and the card of the last weighing from one analytics
 * section. `olchovQadamlari` walks the days once and pairs each weighing with the one before it;
 * the table and the last card both read its steps. `vaznKeyingiNuqta` works out the planned
 * weighing, which heads the table and feeds the note on today. The weighing mode decides the
 * wording of periods and whether the table is cut.
 */
import { grafikQatori } from "@/domain/core/matn";
import { NASL_NOMI, naslMeyori } from "@/domain/core/meyor";
import {
  keyingiOlchashYoshi,
  kunVazniMatni,
  type VaznOsishi,
  type VaznRejimi,
  vaznMatni,
  vaznOsishi,
} from "@/domain/core/olchash";
import { kunOy, kunQosh } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import type { AnalitikaKuni, MeyorRangi, SanaKalit } from "@/domain/core/turlar";
import type { AnalitikaBolimJavobi, YoshBirlik } from "./javoblar";
import { vaznFarqiMatni, vaznHolatSozi, vaznOgishi } from "./vaznMatni";
import { yoshMeyoriG } from "./vaznMeyorlari";

/** With a weighing every day, the list begins with so many. */
export const HAR_KUNI_ROYXAT = 7;

interface OlchovQadami {
  kun: AnalitikaKuni;
  /**
   * The day's index in `kunlar`, which also finds its entry in `holatlar` and `xomlar`. It is kept
   * here because days without a weighing are left out and the table reverses the order.
   */
  i: number;
  g: number;
  /** Since the weighing before it, and how many days that took. */
  osish: { farq: VaznOsishi; kunlar: number } | null;
}

/** The weighings in date order, each compared with the one before. */
function olchovQadamlari(
  { kunlar, oldingiOlchov }: AnalitikaBolimJavobi,
  nasl: string | null,
  yoshBirlik: YoshBirlik,
): OlchovQadami[] {
  // For ages in days the breed's table goes before the day's own norm, so the norm's growth is
  // measured on the breed's curve where it has a value.
  const nuqtasi = (yosh: number | null, g: number, meyor: number | null) => ({
    yosh,
    g,
    meyor: yoshMeyoriG(nasl, yosh, meyor, yoshBirlik),
  });
  // The weighing before the section's first day starts the chain, so that the first one inside can
  // show its growth as well.
  let oldingi = oldingiOlchov ? nuqtasi(oldingiOlchov.yosh, oldingiOlchov.g, oldingiOlchov.meyor) : null;
  return kunlar.flatMap((kun, i): OlchovQadami[] => {
    if (kun.jami == null) return [];
    const joriy = nuqtasi(kun.yosh, kun.jami, kun.meyor);
    const farq = vaznOsishi(joriy, oldingi);
    // The assertions rest on `vaznOsishi` giving a result only when both points are there with
    // their ages. Days 14 and 21 give 7; weeks 20 and 21 give 1, which is turned into 7 days
    // below.
    const otgan = farq ? joriy.yosh! - oldingi!.yosh! : 0;
    // Moves on even when no growth came out. Days without a weighing returned earlier, so a gap is
    // counted from the last day that had one.
    oldingi = joriy;
    return [
      { kun, i, g: joriy.g, osish: farq && { farq, kunlar: yoshBirlik === "kun" ? otgan : otgan * 7 } },
    ];
  });
}

export function vaznOsishMatni(
  { osishG, meyorOsishG }: VaznOsishi,
  kunlar: number,
  rejim: VaznRejimi,
): string {
  // The short forms hold only when the gap matches the mode: 1 day under HAR_KUNI gives "/kun", 7
  // under HAFTALIK "/hafta". A gap of 3 days stays " · 3 kun" in either.
  let muddat = ` · ${kunlar} kun`;
  if (rejim === "HAR_KUNI" && kunlar === 1) muddat = "/kun";
  if (rejim === "HAFTALIK" && kunlar === 7) muddat = "/hafta";
  // The first figure already names the unit, so a closing " g" is cut from the norm. A text ending
  // in " kg" doesn't match and keeps its unit.
  const meyor = vaznFarqiMatni(meyorOsishG).replace(/ g$/, "");
  return `${vaznFarqiMatni(osishG)}${muddat} (me'yor ${meyor})`;
}

export interface KeyingiOlchov {
  yosh: number;
  /** Days from today. */
  farq: number;
  sana: SanaKalit;
  meyor: number | null;
}

/** The next planned weighing. Only batches have a plan: it goes by days of age. */
export function vaznKeyingiNuqta(
  { kunlar }: AnalitikaBolimJavobi,
  rejim: VaznRejimi,
  nasl: string | null,
  yoshBirlik: YoshBirlik = "kun",
): KeyingiOlchov | null {
  // The plan is counted from today, so a section that doesn't reach today has no next weighing.
  const bugun = kunlar.find((kun) => kun.bugunmi);
  if (!bugun || bugun.yosh == null || yoshBirlik !== "kun") return null;
  const yosh = keyingiOlchashYoshi(bugun.yosh, bugun.jami != null, rejim);
  if (yosh == null) return null;
  // 0 when the plan falls on today. At age 12 with the next weighing at 14 it is 2, and the date
  // is today's plus 2.
  const farq = yosh - bugun.yosh;
  // The planned day may lie beyond the section; then the breed's table gives the norm.
  const kunMeyori = kunlar.find((kun) => kun.yosh === yosh)?.meyor ?? null;
  return {
    yosh,
    farq,
    sana: kunQosh(bugun.sana, farq),
    meyor: kunMeyori ?? yoshMeyoriG(nasl, yosh, null, yoshBirlik),
  };
}

export interface VaznJadvalQatori {
  kalit: string;
  kun: string;
  kunIzoh: string | null;
  haqiqiy: string;
  meyor: string;
  holatMatn: string | null;
  /**
   * The percentage against the norm, or the status word where there is none.
   */
  holatChip: string | null;
  holat: MeyorRangi | null;
  /** The planned weighing, not one that was done. */
  keyingimi: boolean;
  sana: string;
  osish: string | null;
  /** Name and tag of the planned weighing. */
  nom: string | null;
  teg: string | null;
}

function keyingiQatori(
  { yosh, farq, sana, meyor }: KeyingiOlchov,
  yoshBirlik: YoshBirlik,
  rejim: VaznRejimi,
): VaznJadvalQatori {
  const harKuni = rejim === "HAR_KUNI";
  // Under HAR_KUNI whatever isn't today reads "ertaga", which relies on the daily plan reaching no
  // further than one day ahead.
  const kuni = farq === 0 ? "bugun" : harKuni ? "ertaga" : `${farq} kundan keyin`;
  return {
    kalit: `keyingi-${yosh}`,
    kun: yoshMatni(yosh, yoshBirlik) ?? kunOy(sana),
    kunIzoh: `keyingi o'lchov · ${kunOy(sana)}`,
    haqiqiy: "—",
    meyor: vaznMatni(meyor),
    holatMatn: "kutilmoqda",
    holatChip: null,
    holat: null,
    keyingimi: true,
    sana: kunOy(sana),
    osish: null,
    nom: harKuni ? kuni : "keyingi o'lchov",
    teg: harKuni ? "har kuni" : kuni,
  };
}

/** The planned weighing and then those that were done, the latest first; `kesim` rows are shown at first. */
export function vaznJadvali(
  bolim: AnalitikaBolimJavobi,
  yoshBirlik: YoshBirlik,
  nasl: string | null,
  rejim: VaznRejimi,
): { meyorli: boolean; qatorlar: VaznJadvalQatori[]; kesim: number | null } {
  const keyingi = vaznKeyingiNuqta(bolim, rejim, nasl, yoshBirlik);
  // Reversed only after the steps are built, since each growth needs the earlier weighing to come
  // first.
  const olchovlar = olchovQadamlari(bolim, nasl, yoshBirlik)
    .reverse()
    .map(({ kun, i, g, osish }): VaznJadvalQatori => {
      const yosh = yoshMatni(kun.yosh, yoshBirlik);
      // Today's weighing gets no standing. That also empties its percentage and chip, and the
      // status text reads "bugun" instead.
      const holat = kun.bugunmi ? null : (bolim.holatlar?.[i] ?? null);
      const soz = vaznHolatSozi(holat);
      const ogish = soz == null ? null : (vaznOgishi(g, kun.meyor)?.foizMatn ?? null);
      return {
        kalit: kun.sana,
        kun: yosh ?? kunOy(kun.sana),
        kunIzoh: yosh && kunOy(kun.sana),
        haqiqiy: kunVazniMatni(g, bolim.xomlar?.[i]),
        meyor: vaznMatni(kun.meyor),
        holatMatn: kun.bugunmi ? "bugun" : soz && [soz, ogish].filter(Boolean).join(" "),
        holatChip: ogish ?? soz,
        holat,
        keyingimi: false,
        sana: kunOy(kun.sana),
        osish: osish && vaznOsishMatni(osish.farq, osish.kunlar, rejim),
        nom: null,
        teg: null,
      };
    });
  const boshi = keyingi ? [keyingiQatori(keyingi, yoshBirlik, rejim)] : [];
  // The cut counts weighings, not rows: with 10 of them and a planned one, `kesim` is 7 + 1 = 8.
  // With 7 or fewer, or in another mode, it is null.
  const kesiladi = rejim === "HAR_KUNI" && olchovlar.length > HAR_KUNI_ROYXAT;
  return {
    meyorli: bolim.kunlar.some((kun) => kun.meyor != null),
    qatorlar: [...boshi, ...olchovlar],
    kesim: kesiladi ? HAR_KUNI_ROYXAT + boshi.length : null,
  };
}

function bugunIzohi(olchandi: boolean, keyingi: KeyingiOlchov | null, rejim: VaznRejimi): string {
  const sana = keyingi && kunOy(keyingi.sana);
  if (rejim === "HAR_KUNI") {
    return olchandi ? grafikQatori(["o'lchandi", sana && `ertaga ${sana}`]) : "bugun o'lchanmagan";
  }
  const keyingisi = sana && `keyingisi ${sana}`;
  if (olchandi) return grafikQatori(["o'lchandi", keyingisi]);
  // Has to come before the fallback, which would otherwise announce today's own date as the next
  // weighing.
  if (keyingi?.farq === 0) return "bugun o'lchash kuni";
  return keyingisi ?? "o'lchanmagan";
}

/** Today at a glance: weighed or not, when next, and the norm. */
export function vaznBugunBandi(
  bolim: AnalitikaBolimJavobi,
  rejim: VaznRejimi,
  nasl: string | null,
  yoshBirlik: YoshBirlik,
): { sarlavha: string; izoh: string; meyorNom: string; meyor: string } | null {
  const bugun = bolim.kunlar.find((kun) => kun.bugunmi);
  if (!bugun) return null;
  const keyingi = vaznKeyingiNuqta(bolim, rejim, nasl, yoshBirlik);
  // Here the day's own norm goes first, and the breed's table only fills in when it is null.
  return {
    sarlavha: grafikQatori(["Bugun", yoshMatni(bugun.yosh, yoshBirlik) ?? kunOy(bugun.sana)]),
    izoh: bugunIzohi(bugun.jami != null, keyingi, rejim),
    meyorNom: rejim === "HAR_KUNI" ? "bugungi me'yor" : "me'yor",
    meyor: vaznMatni(bugun.meyor ?? yoshMeyoriG(nasl, bugun.yosh, null, yoshBirlik)),
  };
}

export interface VaznOxirgiKarta {
  sarlavha: string;
  kalit: SanaKalit;
  katta: string;
  ogish: { holat: MeyorRangi | null; matn: string } | null;
  meyor: string;
  /** The breed that the norm is of. */
  meyorIzoh: string | null;
  osishNom: string | null;
  osish: string | null;
  osishIzoh: string | null;
}

/**
 * Null when the section has no weighing. Unlike the table, the card keeps the percentage for
 * today's weighing and leaves out just its standing.
 */
export function vaznOxirgiKarta(
  bolim: AnalitikaBolimJavobi,
  nasl: string | null,
  yoshBirlik: YoshBirlik,
): VaznOxirgiKarta | null {
  const oxirgi = olchovQadamlari(bolim, nasl, yoshBirlik).at(-1);
  if (!oxirgi) return null;
  const { kun, i, g, osish } = oxirgi;
  const ogish = vaznOgishi(g, kun.meyor);
  // Goes by the real gap, not by the mode: ages 21 and 28 in days give "Haftalik o'sish", 21 and
  // 26 "O'sish · 5 kun".
  const haftalik = osish?.kunlar === 7;
  return {
    sarlavha: grafikQatori(["Oxirgi o'lchov", kunOy(kun.sana), yoshMatni(kun.yosh, yoshBirlik)]),
    kalit: kun.sana,
    katta: kunVazniMatni(g, bolim.xomlar?.[i]),
    ogish: ogish && { holat: kun.bugunmi ? null : (bolim.holatlar?.[i] ?? null), matn: ogish.foizMatn },
    meyor: vaznMatni(kun.meyor),
    meyorIzoh: nasl != null && yoshBirlik === "kun" ? NASL_NOMI[naslMeyori(nasl)] : null,
    osishNom: osish && (haftalik ? "Haftalik o'sish" : `O'sish · ${osish.kunlar} kun`),
    osish: osish && vaznFarqiMatni(osish.farq.osishG),
    osishIzoh: osish && `me'yor ${vaznFarqiMatni(osish.farq.meyorOsishG)}`,
  };
}
