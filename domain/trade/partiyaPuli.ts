import { pulMatn } from "@/domain/core/pul";
import { kunFarqi, kunQosh } from "@/domain/core/sana";
import { jamla, kiritilganmi } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";

// Money here is real numbers of tiyin: shares and per-head costs are fractions, and only the texts round them.

export const UMUMIY_KECH_SABABI = "yopilgandan keyin shu oyga umumiy xarajat kiritildi";
export const XARID_QOIDA_SABABI = "yopilgandan keyin tannarx qoidasi kengaydi: xaridlar qo'shildi";

/** Dead birds carry no cost: what they ate stays with the others. */
export function partiyaBoluvchiBosh(
  tirik: number | null,
  tirikSotildi: number,
  soyildi: number,
): number | null {
  return tirik == null ? null : tirik + tirikSotildi + soyildi;
}

export function partiyaPulBoshiga(
  boluvchiBosh: number | null,
  jamiXarajatTiyin: number | null,
  yemKg: number | null,
): { tannarxBoshTiyin: number | null; yemBoshKg: number | null } {
  const boshiga = (x: number | null) =>
    x == null || boluvchiBosh == null || boluvchiBosh <= 0 ? null : x / boluvchiBosh;
  return { tannarxBoshTiyin: boshiga(jamiXarajatTiyin), yemBoshKg: boshiga(yemKg) };
}

/** A profit is only expected where there is something to earn it with. */
export function partiyaKutilganFoyda(asos: number | null, foydaTiyin: number | null): number | null {
  return kiritilganmi(asos) && asos > 0 ? foydaTiyin : null;
}

export interface KunPuli {
  sana: SanaKalit;
  tiyin: number;
}

/** Spread evenly over the days; the last day takes what the fractions leave, so that the shares add up. */
export function davriyUlushlar(dan: SanaKalit, gacha: SanaKalit, tiyin: number): KunPuli[] {
  const kunlar = kunFarqi(dan, gacha) + 1;
  if (kunlar <= 1) return [{ sana: dan, tiyin }];
  const ulushlar: KunPuli[] = [];
  let berildi = 0;
  for (let i = 0; i < kunlar - 1; i++) {
    ulushlar.push({ sana: kunQosh(dan, i), tiyin: tiyin / kunlar });
    berildi += tiyin / kunlar;
  }
  ulushlar.push({ sana: gacha, tiyin: tiyin - berildi });
  return ulushlar;
}

export type ChiqimTuri = "soyildi" | "sotildi" | "kochdi";

export interface KunlikTannarxKirimi {
  boshlangan: SanaKalit;
  bugun: SanaKalit;
  /** "tashish" is the delivery of the chicks, anything else their price. */
  kirimlar: readonly { sana: SanaKalit; bosh: number; tiyin: number; tur: string }[];
  chiqimlar: readonly { sana: SanaKalit; bosh: number; tur: ChiqimTuri }[];
  nobudlar: readonly { sana: SanaKalit; bosh: number }[];
  /** "yem" (null while its price isn't known), "xarid", anything else services. */
  xarajatlar: readonly { sana: SanaKalit; tur: string; tiyin: number | null }[];
  davriy: readonly { dan: SanaKalit; gacha: SanaKalit; tiyin: number }[];
  jojaNomalum?: boolean;
  umumiyNomalum?: boolean;
  xaridNomalum?: boolean;
  qaydBor: (sana: SanaKalit) => boolean;
}

export interface TannarxKuni {
  sana: SanaKalit;
  kun: number;
  /** At the end of the day. */
  tirik: number;
  /** Cost of one live bird. */
  tannarxTiyin: number | null;
  taxminiy: boolean;
  kunXarajatTiyin: number | null;
  hodisa: { keldi: number; nobud: number } & Record<ChiqimTuri, number>;
  /** Value that left with the day's birds. */
  chiqdiTiyin: number | null;
  /** Value lost with no bird left to carry it. */
  yoqotishTiyin: number;
  kirimTiyin: number;
  /** Value moved here from later days, or away to an earlier one. */
  kochirmaTiyin: number;
  xarajatTafsiloti: {
    joja: number;
    tashish: number;
    yem: number | null;
    xizmat: number;
    xarid: number | null;
    umumiy: number | null;
  };
}

const yangiKun = (sana: SanaKalit, kun: number): TannarxKuni => ({
  sana,
  kun,
  tirik: 0,
  tannarxTiyin: null,
  taxminiy: false,
  kunXarajatTiyin: null,
  hodisa: { keldi: 0, nobud: 0, soyildi: 0, sotildi: 0, kochdi: 0 },
  chiqdiTiyin: 0,
  yoqotishTiyin: 0,
  kirimTiyin: 0,
  kochirmaTiyin: 0,
  xarajatTafsiloti: { joja: 0, tashish: 0, yem: 0, xizmat: 0, xarid: 0, umumiy: 0 },
});

/** Puts every record on its day: one from before the batch's first day counts on that day, a later one not at all. */
function kunlargaQoy(k: KunlikTannarxKirimi): TannarxKuni[] {
  const soni = kunFarqi(k.boshlangan, k.bugun) + 1;
  const kunlar = Array.from({ length: Math.max(0, soni) }, (_, i) => yangiKun(kunQosh(k.boshlangan, i), i));
  const kuni = (sana: SanaKalit) => kunlar[Math.max(0, kunFarqi(k.boshlangan, sana))];
  for (const { sana, bosh, tiyin, tur } of k.kirimlar) {
    const kun = kuni(sana);
    if (!kun) continue;
    kun.hodisa.keldi += bosh;
    kun.xarajatTafsiloti[tur === "tashish" ? "tashish" : "joja"] += tiyin;
  }
  for (const { sana, bosh, tur } of k.chiqimlar) {
    const kun = kuni(sana);
    if (kun) kun.hodisa[tur] += bosh;
  }
  for (const { sana, bosh } of k.nobudlar) {
    const kun = kuni(sana);
    if (kun) kun.hodisa.nobud += bosh;
  }
  for (const { sana, tur, tiyin } of k.xarajatlar) {
    const x = kuni(sana)?.xarajatTafsiloti;
    if (!x) continue;
    if (tur === "yem") x.yem = jamla(x.yem, tiyin);
    else if (tur === "xarid") x.xarid = jamla(x.xarid, tiyin);
    // Only feed and purchases can lack a price.
    else x.xizmat += tiyin ?? 0;
  }
  for (const { dan, gacha, tiyin } of k.davriy) {
    for (const ulush of davriyUlushlar(dan, gacha, tiyin)) {
      // Shares from before the first day belong to the batch before this one.
      const x = ulush.sana < k.boshlangan ? undefined : kuni(ulush.sana)?.xarajatTafsiloti;
      if (x) x.umumiy = jamla(x.umumiy, ulush.tiyin);
    }
  }
  for (const { xarajatTafsiloti: x } of kunlar) {
    if (k.umumiyNomalum) x.umumiy = null;
    if (k.xaridNomalum) x.xarid = null;
  }
  return kunlar;
}

/** What one live bird has cost, day by day, and the value that left with the birds. */
export function kunlikTannarx(kirim: KunlikTannarxKirimi): TannarxKuni[] {
  const kunlar = kunlargaQoy(kirim);
  /** Value held by the live birds; once unknown it stays unknown. */
  let qiymat: number | null = kirim.jojaNomalum ? null : 0;
  let tirik = 0;
  let kelganmi = false;
  let boshadi: "nobud" | "chiqim" | null = null;
  let oxirgiChiqish: TannarxKuni | null = null;
  let taxminiy = false;
  for (const kun of kunlar) {
    const { hodisa, xarajatTafsiloti: x } = kun;
    kun.kirimTiyin = x.joja + x.tashish;
    kun.kunXarajatTiyin = jamla(x.yem, x.xizmat, x.xarid, x.umumiy);
    const boshida = tirik + hodisa.keldi;
    kelganmi ||= hodisa.keldi > 0;
    qiymat = jamla(qiymat, kun.kirimTiyin, kun.kunXarajatTiyin);
    tirik = boshida - hodisa.nobud;
    const birBosh: number | null = qiymat != null && tirik > 0 ? qiymat / tirik : null;

    const ketdi = hodisa.soyildi + hodisa.sotildi + hodisa.kochdi;
    tirik -= ketdi;
    if (ketdi > 0) {
      if (qiymat == null || boshida <= 0) {
        kun.chiqdiTiyin = null;
        qiymat = null;
      } else if (birBosh != null && tirik > 0) {
        kun.chiqdiTiyin = ketdi * birBosh;
        qiymat = birBosh * tirik;
      } else {
        kun.chiqdiTiyin = qiymat;
        qiymat = 0;
      }
    }
    const bugunBoshadi = boshida > 0 && tirik <= 0;
    if (bugunBoshadi) boshadi = hodisa.nobud > 0 ? "nobud" : "chiqim";
    else if (tirik > 0) boshadi = null;

    if (tirik <= 0 && kelganmi && qiymat != null && qiymat !== 0) {
      if (bugunBoshadi || boshadi === "nobud" || !oxirgiChiqish) {
        kun.yoqotishTiyin = qiymat;
      } else {
        // Cleaning after the last sale is still a cost of the birds that were sold.
        oxirgiChiqish.chiqdiTiyin = jamla(oxirgiChiqish.chiqdiTiyin, qiymat);
        oxirgiChiqish.kochirmaTiyin += qiymat;
        kun.kochirmaTiyin = -qiymat;
      }
      qiymat = 0;
    }

    taxminiy ||= !kirim.qaydBor(kun.sana) || kun.kunXarajatTiyin == null;
    kun.taxminiy = taxminiy;
    kun.tirik = tirik;
    kun.tannarxTiyin = qiymat != null && tirik > 0 ? birBosh : null;
    if (ketdi > 0 && kun.chiqdiTiyin != null) oxirgiChiqish = kun;
  }
  return kunlar;
}

export function kunlikTannarxXulosa(
  kunlar: readonly TannarxKuni[],
  n = 14,
): {
  bugungi: TannarxKuni | null;
  sparkline: (number | null)[];
  chiqdiJamiTiyin: number | null;
  yoqotishJamiTiyin: number;
} {
  return {
    bugungi: kunlar[kunlar.length - 1] ?? null,
    sparkline: kunlar.slice(-n).map((k) => k.tannarxTiyin),
    chiqdiJamiTiyin: jamla(...kunlar.map((k) => k.chiqdiTiyin)),
    yoqotishJamiTiyin: kunlar.reduce((s, k) => s + k.yoqotishTiyin, 0),
  };
}

export interface KunFoydasi {
  sana: SanaKalit;
  /** Heads slaughtered and sold. */
  bosh: number;
  boshTannarxTiyin: number | null;
  /** Cost of those heads, their slaughter included. */
  chiqqanTannarxTiyin: number | null;
  soyimTiyin: number;
  sofSavdoTiyin: number;
  foydaTiyin: number | null;
}

export function kunFoydalari(
  kunlar: readonly TannarxKuni[],
  soyimlar: readonly KunPuli[],
  savdolar: readonly KunPuli[],
  { jojaNomalum = false }: { jojaNomalum?: boolean } = {},
): { qatorlar: KunFoydasi[]; sotilganTannarxTiyin: number | null } {
  const birinchi = kunlar[0]?.sana;
  const oxirgi = kunlar[kunlar.length - 1]?.sana;
  /** Money from outside the rows' days counts on the nearest of them. */
  const kunlik = (pullar: readonly KunPuli[]) => {
    const jami = new Map<SanaKalit, number>();
    for (const { sana, tiyin } of pullar) {
      let kun = sana;
      if (birinchi && sana < birinchi) kun = birinchi;
      else if (oxirgi && sana > oxirgi) kun = oxirgi;
      jami.set(kun, (jami.get(kun) ?? 0) + tiyin);
    }
    return jami;
  };
  const soyim = kunlik(soyimlar);
  const savdo = kunlik(savdolar);
  let sotilganTannarxTiyin = jojaNomalum ? null : soyimlar.reduce((s, x) => s + x.tiyin, 0);
  const qatorlar = kunlar.map(({ sana, hodisa, chiqdiTiyin, tannarxTiyin }): KunFoydasi => {
    const bosh = hodisa.soyildi + hodisa.sotildi;
    const ketdi = bosh + hodisa.kochdi;
    let sotilgan: number | null = null;
    if (!jojaNomalum) {
      if (bosh === 0) sotilgan = 0;
      else if (chiqdiTiyin != null) sotilgan = (chiqdiTiyin * bosh) / ketdi;
    }
    if (bosh > 0) sotilganTannarxTiyin = jamla(sotilganTannarxTiyin, sotilgan);
    const soyimTiyin = soyim.get(sana) ?? 0;
    const sofSavdoTiyin = savdo.get(sana) ?? 0;
    const chiqqanTannarxTiyin = jamla(sotilgan, soyimTiyin);
    return {
      sana,
      bosh,
      boshTannarxTiyin: ketdi === 0 ? tannarxTiyin : chiqdiTiyin == null ? null : chiqdiTiyin / ketdi,
      chiqqanTannarxTiyin,
      soyimTiyin,
      sofSavdoTiyin,
      foydaTiyin: chiqqanTannarxTiyin == null ? null : sofSavdoTiyin - chiqqanTannarxTiyin,
    };
  });
  return { qatorlar, sotilganTannarxTiyin };
}

export interface MuhrFarqi {
  yopilgandagiFoydaTiyin: number | null;
  hozirgiFoydaTiyin: number | null;
  /** A farm-wide expense was entered for the batch's month after it was closed. */
  umumiyKech?: boolean;
  /** Purchases were added to the cost price after it was closed. */
  xaridKech?: boolean;
}

export function pulMuhrFarqMatni(farq: MuhrFarqi | null | undefined): string | null {
  if (!farq) return null;
  const foyda = (tiyin: number | null) => (tiyin == null ? "noma'lum" : pulMatn(tiyin));
  const sabablar = [
    ...(farq.umumiyKech ? [UMUMIY_KECH_SABABI] : []),
    ...(farq.xaridKech ? [XARID_QOIDA_SABABI] : []),
  ].join("; ");
  const matn = `Yopilgandagi foyda ${foyda(farq.yopilgandagiFoydaTiyin)}, hozirgi ${foyda(farq.hozirgiFoydaTiyin)}`;
  return sabablar ? `${matn} — ${sabablar}` : matn;
}
