/*
 * Builds the picture of one batch on a given day: its records, weight, head balance, feed stock
 * and norms. The main view gathers these from the ledger through smaller functions, several of
 * which also serve the flock and single-record views. Null consistently marks something not
 * recorded or not known, and must be kept apart from a true 0. Feed and water figures are held
 * back from users without the right to see them.
 */
import { qatorMumkin } from "@/access/qator";
import type { PartiyaKorinishi, PartiyaQaydi } from "@/data/batches/javoblar";
import { haroratKunAgregati } from "@/domain/core/harorat";
import { suvMeyoriMl, vaznMeyoriG, yemMeyoriG } from "@/domain/core/meyor";
import { mingdanBirdanMiqdor, yemKamMi } from "@/domain/core/miqdor";
import { kunVazniG, type VaznNuqtasi, vaznHolati, vaznMatni, vaznOsishi } from "@/domain/core/olchash";
import {
  kunlikQaydKutiladimi,
  partiyaBosqichlari,
  partiyaFaolmi,
  partiyaHolatMatni,
} from "@/domain/core/partiya";
import { kunQosh, yoshKun } from "@/domain/core/sana";
import { yaxlit } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { partiyaSoyishKuni, type YemTuri, yemOraligi } from "@/domain/core/yemFazasi";
import { yemZaxiraXulosasi } from "@/domain/core/yemXulosasi";
import { boshBalansi, boshHodisalari, hodisalar, kunSarfi, qoldiqMing, tirikBosh } from "../ledger";
import { oxirgiYem, yemHolati, yemlar, yemOmbori } from "../ledger/yem";
import type { Foydalanuvchi, Partiya, Xojalik } from "../turlar";

/**
 * An empty list gives null and not 0, so a day without records differs from a day on which 0 was
 * written down.
 */
const yigindi = (sonlar: number[]) => (sonlar.length === 0 ? null : sonlar.reduce((s, n) => s + n, 0));

/** A day's records of a batch or flock, with everything shown. */
export function kunQaydi(x: Xojalik, birlikId: string, sana: SanaKalit): Required<PartiyaQaydi> {
  const kun = { dan: sana, gacha: sana };
  const yem = kunSarfi(x, birlikId, "YEM", sana);
  const suv = kunSarfi(x, birlikId, "SUV", sana);
  const harorat = haroratKunAgregati(hodisalar(x, birlikId, "HARORAT", kun).map((h) => h.haroratC));
  const chiqimlar = boshHodisalari(x, birlikId, kun);
  // Losses written in the daily record are kept apart from those entered as separate events; an
  // event without the flag counts as separate. With 3 daily deaths and 2 separate ones, nobud is 3
  // and alohidaNobud is 2.
  const chiqim = (turi: string, kunlik: boolean) =>
    yigindi(chiqimlar.filter((h) => h.turi === turi && !!h.kunlik === kunlik).map((h) => h.bosh));
  const qayd = {
    sana,
    yemKg: yem.jami,
    yemSoni: yem.soni,
    suvLitr: suv.jami,
    suvSoni: suv.soni,
    nobud: chiqim("NOBUD", true),
    alohidaNobud: chiqim("NOBUD", false),
    alohidaSaralandi: chiqim("SARALANDI", false),
    izoh: hodisalar(x, birlikId, "IZOH", kun).at(-1)?.matn ?? null,
    haroratC: harorat?.ortacha ?? null,
    haroratSoni: harorat?.soni ?? 0,
  };
  const { yemKg, suvLitr, nobud, izoh, haroratC } = qayd;
  // The day gets an id if feed, water, daily deaths, a note or a temperature was recorded. The
  // test is against null, so a written 0 is enough; separate losses alone are not.
  const bormi = [yemKg, suvLitr, nobud, izoh, haroratC].some((q) => q !== null);
  return { id: bormi ? `${birlikId}:${sana}` : null, ...qayd };
}

/** The average weight of a day at its age, beside the breed's; null when nothing was weighed. */
export function vaznNuqtasi(x: Xojalik, p: Partiya, sana: SanaKalit): (VaznNuqtasi & { g: number }) | null {
  const namunalar = hodisalar(x, p.id, "VAZN", { dan: sana, gacha: sana });
  // The weighings of the day are combined into one average from their total weights and head
  // counts.
  const g = kunVazniG(
    namunalar.map((n) => ({ jamiVaznKg: mingdanBirdanMiqdor(n.jamiMing), olchanganBosh: n.olchanganBosh })),
  );
  const yosh = yoshKun(p.kelganSana, sana, p.jojaYoshiKun);
  return g === null ? null : { yosh, g, meyor: vaznMeyoriG(p.nasl, yosh) };
}

function kunVazni(x: Xojalik, p: Partiya, sana: SanaKalit): PartiyaKorinishi["bugungiVazn"] {
  const joriy = vaznNuqtasi(x, p, sana);
  if (!joriy) return null;
  // The comparison is with the last day before this one that has a weighing, which may lie well
  // back. Sorting as text works because a SanaKalit orders by date.
  const oldingiKun = hodisalar(x, p.id, "VAZN", { gacha: kunQosh(sana, -1) })
    .map((h) => h.sana)
    .sort()
    .at(-1);
  // The first weighing of a batch has nothing before it, so growth is judged with null as the
  // earlier point.
  const oldingi = oldingiKun === undefined ? null : vaznNuqtasi(x, p, oldingiKun);
  const { g, meyor, yosh } = joriy;
  return {
    g,
    meyorG: meyor,
    holat: vaznHolati(g, meyor, yosh, vaznOsishi(joriy, oldingi)),
    matn: vaznMatni(g),
  };
}

/** The feeds that can be given to these birds, with the stock where their house takes it from. */
export function beriladiganYemlar(
  x: Xojalik,
  yonalish: Parameters<typeof yemlar>[1],
  xonaId: string,
): PartiyaKorinishi["yemTurlari"] {
  // The stock shown is that of the store serving this house and not the farm's total for the feed.
  const omborId = yemOmbori(x, xonaId).id;
  return yemlar(x, yonalish).map(({ id, nom }) => ({
    id,
    nom,
    qoldiqKg: mingdanBirdanMiqdor(qoldiqMing(x, id, { omborId })),
  }));
}

/** How long the batch still eats this feed; null until its slaughter. */
function fazaKuni(yosh: number, yem: YemTuri): number | null {
  const soyish = partiyaSoyishKuni(yosh);
  const oraliq = yemOraligi(yosh, yem.productId, yem, soyish);
  // Today is included: at age 12 with a feed that lasts until day 21, 21 - 12 + 1 = 10 days
  // remain. A phase that runs up to slaughter, or one already past, gives null.
  return oraliq && yosh <= oraliq.gacha && oraliq.gacha < soyish ? oraliq.gacha - yosh + 1 : null;
}

function yemZaxirasi(x: Xojalik, p: Partiya, sana: SanaKalit): PartiyaKorinishi["yemZaxirasi"] {
  const zaxira = yemZaxiraXulosasi(yemHolati(x, sana)).partiyalar.get(p.id);
  if (!zaxira) return undefined;
  const { yem, qoldiqKg, kun, yetadi, jamiKg } = zaxira;
  const yosh = partiyaYoshi(p, sana);
  // A house with a store of its own shows the amount lying there; with a shared store xonaKg is
  // null, since that stock is not this batch's alone.
  const oz = yemOmbori(x, p.xonaId).xonaId !== null;
  // When the feed suffices, kun is the rest of the feeding phase; otherwise it is how long the
  // stock lasts. The low-stock flag needs both a shortage and a clear true from yemKamMi.
  return {
    yemNom: yem?.nom ?? "",
    qoldiqKg,
    kun: yetadi && yem && yosh !== null ? fazaKuni(yosh, yem) : kun,
    xonaKg: oz ? jamiKg : null,
    yetadi,
    kam: !yetadi && yemKamMi(kun) === true,
    cheklangan: false,
  };
}

/** A closed batch grows no older. */
export function partiyaYoshi(p: Partiya, sana: SanaKalit): number | null {
  const { yopilganSana } = p;
  // The age stops only if the batch is inactive and was closed before the day asked for. A batch
  // closed at day 42 still reads 42 a week later, while a day before the closing gives the age it
  // had then.
  const oxiri = !partiyaFaolmi(p) && yopilganSana !== null && yopilganSana < sana ? yopilganSana : sana;
  return yoshKun(p.kelganSana, oxiri, p.jojaYoshiKun);
}

/** A batch as it stood at the end of a day, as far as this user may see it. */
export function partiyaKorinishi(
  x: Xojalik,
  p: Partiya,
  sana: SanaKalit,
  kim: Foydalanuvchi,
): PartiyaKorinishi {
  const yosh = partiyaYoshi(p, sana);
  const tirik = tirikBosh(x, p.id, sana);
  // Norms per bird are in grams or millilitres, so dividing by 1000 gives kilograms or litres: 100
  // g for 5000 birds is 500 kg. An unknown norm or head count gives null.
  const meyor = (birlik: number | null) =>
    birlik === null || tirik === null ? null : yaxlit((birlik * tirik) / 1000, 3);
  // Feed and water are taken out first and put back only for users with the right, so for others
  // the keys are absent rather than empty.
  const { yemKg, suvLitr, ...qayd } = kunQaydi(x, p.id, sana);
  const sarfOchiq = qatorMumkin(kim, "broyler.korish:yem-suv");
  const b = boshBalansi(x, p.id, sana);
  // Before the chicks arrive, zeros would read as real counts, so the wrapped balance figures
  // become null.
  const keldimi = <T>(qiymat: T) => (b.kelganmi ? qiymat : null);
  return {
    partiya: {
      id: p.id,
      kod: p.kod,
      nom: p.nom,
      nasl: p.nasl,
      xona: x.xonalar.find((xona) => xona.id === p.xonaId)?.nom ?? null,
      roomId: p.xonaId,
      xonaId: p.xonaId,
      boshlanganSana: p.kelganSana,
      yoshKun: yosh,
      bosqich: p.bosqich,
      holatMatni: partiyaHolatMatni(p.bosqich) ?? "",
      kunlikQaydKutiladi: kunlikQaydKutiladimi(p.bosqich),
      vaznRejimi: p.vaznRejimi,
    },
    bugungiQayd: sarfOchiq ? { ...qayd, yemKg, suvLitr } : qayd,
    bugungiVazn: kunVazni(x, p, sana),
    ...(sarfOchiq && { yemZaxirasi: yemZaxirasi(x, p, sana) }),
    balans: {
      tirikBosh: b.tirikBosh,
      keldi: keldimi(b.keldi),
      nobud: keldimi(b.nobud),
      nobudUlush: b.nobudUlush,
      tirikSotildi: keldimi(b.tirikSotildi),
      soyildi: keldimi(b.soyildi),
      kochirilibKetdi: keldimi(b.kochirilibKetdi),
      // A batch that waits for its chicks has nothing to be warned of
      ogohlantirishlar: b.kelganmi ? b.ogohlantirishlar : [],
    },
    yemTurlari: beriladiganYemlar(x, "broyler", p.xonaId),
    oxirgiYemMahsulotId: oxirgiYem(x, p.id, sana),
    kunMeyori: { yemKg: meyor(yemMeyoriG(p.nasl, yosh)), suvLitr: meyor(suvMeyoriMl(p.nasl, yosh)) },
    bosqichlar: partiyaBosqichlari(p.bosqich),
  };
}
