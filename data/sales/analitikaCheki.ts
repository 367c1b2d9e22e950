/*
 * Turns one batch's sales figures into the rows of a receipt, as ready texts with a colour hint.
 * The caller first collects the side earnings and costs with boshqaSotuvQatorlari, then hands them
 * to savdoCheki inside ChekAsosi. The receipt runs from birds to weights to money, and the money
 * rows and the seal are left out when pul is false. Sums arrive worked out: nothing here adds the
 * rows up, so the total printed is the batch's own profit.
 */
import { MINUS } from "@/domain/core/matn";
import { foiz, foizMatn, sonMatn } from "@/domain/core/son";
import { aniqMiqdorMatn } from "@/domain/trade/hujjatMiqdori";
import type { SavdoKunPartiyaBloki, TovuqYoli, YolsizToplam } from "@/domain/trade/savdoKuni";
import {
  boshKgMatn,
  foizQisqa,
  ishoraliPul,
  kunOyQisqa,
  oraliqQisqa,
  ortachaNarxKgTiyin,
  pulSon,
} from "./analitikaMatnlari";
import type { SavdoKunHisobotJavobi } from "./javoblar";

export type BelgiRangi = "yaxshi" | "yomon" | "ogoh";

/**
 * tur tells the shapes apart. Only "qator" and "jami" carry a name and a value, so a reader must
 * check tur, or the presence of nom, before using them.
 */
export type ChekQatori =
  | {
      tur: "qator";
      nom: string;
      qiymat: string;
      /** Under the name. */
      ost?: string;
      /**
       * Left undefined when the amount is unknown, so that a dash gets no colour of gain or loss.
       */
      rang?: BelgiRangi;
      qalinNom?: boolean;
      qalinQiymat?: boolean;
    }
  | { tur: "sek"; matn: string }
  | { tur: "izoh"; matn: string }
  | { tur: "chiziq" }
  | { tur: "jami"; nom: string; qiymat: string; yaxshi: boolean };

export interface SavdoCheki {
  sarlavha: string;
  izoh: string;
  qatorlar: ChekQatori[];
  /** The profit as a share of what the sold birds had cost. */
  muhr: { nom: string; foiz: string; yaxshi: boolean } | null;
}

export type YolTuri = "gosht" | "tirik";

/**
 * One shared object stands at several places in the same receipt, so it must not be changed, and
 * its identity can't tell two rules apart.
 */
const CHIZIQ: ChekQatori = { tur: "chiziq" };

const TOPLAM_IZOHI: Record<YolsizToplam, string> = {
  Z: "tannarxi tovuq ichida",
  O: "tannarxi so'yilgan kunida",
  X: "tannarx yozilmagan",
};

/**
 * Zero counts as absent just like null, so such rows are dropped; a negative sum stays. The type
 * guard is what lets the callers negate the sum afterwards.
 */
const bormi = (tiyin: number | null): tiyin is number => tiyin != null && tiyin !== 0;
const rangi = (tiyin: number | null): BelgiRangi | undefined =>
  tiyin == null ? undefined : tiyin >= 0 ? "yaxshi" : "yomon";

/** What the main path doesn't hold, yet the batch earned or paid. */
export function boshqaSotuvQatorlari(partiya: SavdoKunPartiyaBloki, turi: YolTuri): ChekQatori[] {
  const qatorlar: ChekQatori[] = [];
  const qosh = (nom: string, ost: string, tiyin: number | null) =>
    qatorlar.push({ tur: "qator", nom, ost, qiymat: ishoraliPul(tiyin), rang: rangi(tiyin) });
  const { tirikYoli, qoldiq } = partiya;
  // Where live birds are the main path they already fill the receipt's body, and listing them here
  // would show them twice. Unlike the rows below, this one stays even when its profit is zero or
  // unknown.
  if (turi === "gosht" && tirikYoli)
    qosh("Tirik sotuv foydasi", `${sonMatn(tirikYoli.bosh)} bosh`, tirikYoli.jami.foydaTiyin);
  for (const q of qoldiq.qatorlar) {
    if (!bormi(q.tiyin)) continue;
    // The amount is kept in thousandths of the unit, so 2500 stands for 2.5. A missing unit is
    // filtered out and leaves no trailing space.
    const miqdor = [aniqMiqdorMatn(q.miqdorMing / 1000), q.birlik?.toLowerCase()].filter(Boolean).join(" ");
    qosh(q.nom ?? "Nomsiz mahsulot", `${miqdor} · ${TOPLAM_IZOHI[q.toplam]}`, q.tiyin);
  }
  const { yolsizSotuvTiyin, yolsizSoyimTiyin, qaytarishTiyin } = qoldiq;
  // Older servers don't count the returns
  const qaytarishSoni = qoldiq.qaytarishSoni as number | undefined;
  if (bormi(yolsizSotuvTiyin)) qosh("Tovuq sotuvi", "bosh yozilmagan", yolsizSotuvTiyin);
  // Costs arrive as positive sums and are negated on their rows: returns of 20 000 tiyin read
  // −200. The colour is therefore fixed and not taken from the sign.
  const chiqim = { tur: "qator", rang: "yomon" } as const;
  if (bormi(yolsizSoyimTiyin))
    qatorlar.push({
      ...chiqim,
      nom: "So'yish xarajati",
      ost: "tovuqsiz kun",
      qiymat: ishoraliPul(-yolsizSoyimTiyin),
    });
  if (bormi(qaytarishTiyin))
    qatorlar.push({
      ...chiqim,
      nom: "Qaytarishlar",
      ost: qaytarishSoni === undefined ? "qaytarilgan" : `${sonMatn(qaytarishSoni)} ta`,
      qiymat: ishoraliPul(-qaytarishTiyin),
    });
  return qatorlar;
}

/** What the view has already worked out of the answer. */
export interface ChekAsosi {
  a: SavdoKunHisobotJavobi;
  partiya: SavdoKunPartiyaBloki;
  turi: YolTuri;
  y: TovuqYoli;
  /**
   * Stricter than a.pulKorinadi: the view also requires the path's profit to be known, per bird
   * and in total.
   */
  pul: boolean;
  vaznli: boolean;
  /** Days on which birds left by this path. */
  kunSoni: number;
  /**
   * Already made rows, in their final order; empty when pul is false.
   */
  boshqalar: ChekQatori[];
  qarzMi: boolean;
}

export function savdoCheki(c: ChekAsosi): SavdoCheki {
  const { a, partiya } = c;
  const umumiy = a.rejim === "umumiy";
  const { kunlar, oraliq } = a;
  // Over the whole range the dates are those of the first and last listed day, which relies on
  // kunlar being in date order. A range of 1–12 March with sales on the 5th and 6th reads
  // 05–06.03. With no days listed, the requested range is used.
  const oraligi =
    umumiy && kunlar.length > 0
      ? oraliqQisqa(kunlar[0]!.sana, kunlar.at(-1)!.sana)
      : oraliqQisqa(oraliq.dan, oraliq.gacha);
  return {
    sarlavha: umumiy ? "PARTIYA CHEKI" : "KUN CHEKI",
    izoh: [oraligi, partiya.kod, `${sonMatn(a.sotuv.hujjat)} sotuv`].filter(Boolean).join(" · "),
    qatorlar: [...boshQatorlari(c), ...vaznQatorlari(c), ...(c.pul ? pulQatorlari(c) : [])],
    muhr: c.pul ? muhri(partiya) : null,
  };
}

function muhri({ foydaTiyin, chiqqanTannarxTiyin }: SavdoKunPartiyaBloki): SavdoCheki["muhr"] {
  // The share is taken of the absolute profit and the sign is put back below: 220 000 on a cost of
  // 400 000 gives +55,0 %. Without a profit or a share there is no seal; a profit of zero counts
  // as FOYDA.
  const ulush = foydaTiyin == null ? null : foiz(Math.abs(foydaTiyin), chiqqanTannarxTiyin);
  if (foydaTiyin == null || ulush == null) return null;
  const yaxshi = foydaTiyin >= 0;
  return {
    nom: yaxshi ? "FOYDA" : "ZARAR",
    foiz: (yaxshi ? "+" : MINUS) + foizMatn(ulush, 1).replace("%", " %"),
    yaxshi,
  };
}

/** How many birds went, and on which days. */
function boshQatorlari({ a, turi, y }: ChekAsosi): ChekQatori[] {
  const gosht = turi === "gosht";
  const umumiy = a.rejim === "umumiy";
  const qatorlar: ChekQatori[] = [
    {
      tur: "qator",
      nom: gosht ? "So'yildi" : "Tirik sotildi",
      qiymat: `${sonMatn(y.bosh)} bosh`,
      qalinQiymat: true,
    },
  ];
  if (umumiy && a.kunlar.length > 0) {
    qatorlar.push({ tur: "sek", matn: "KUNLAR" });
    for (const kun of a.kunlar) {
      const soni = gosht ? kun.soyildi : kun.sotildi;
      // A day listed only for the other path has no birds here and gets no row.
      if (soni === 0) continue;
      const foyda = gosht ? kun.goshtFoydaTiyin : kun.tirikFoydaTiyin;
      // This asks a.pulKorinadi and not pul, so the days can show their profits even when the
      // path's own is unknown. Without money the value falls back to the heads, so the row is
      // never empty.
      qatorlar.push({
        tur: "qator",
        nom: `${kunOyQisqa(kun.sana)} · ${sonMatn(soni)}`,
        ...(a.pulKorinadi
          ? { qiymat: ishoraliPul(foyda), rang: rangi(foyda) }
          : { qiymat: `${sonMatn(soni)} bosh` }),
      });
    }
  }
  // The closing heading belongs to the weights, so vaznQatorlari must come directly after these
  // rows.
  return [...qatorlar, CHIZIQ, { tur: "sek", matn: umumiy ? "1 TOVUQ · O'RTACHA" : "1 TOVUQ" }];
}

function vaznQatorlari({ y, vaznli }: ChekAsosi): ChekQatori[] {
  const { yalpiE7, chegirmaE7, hisobE7 } = y.jami;
  // The masses are of all the birds and are divided here: 200 000 000 units over 10 birds make 2
  // kg. Unweighed birds get a dash.
  const kg = (e7: number) => (vaznli ? `${boshKgMatn(e7, y.bosh)} kg` : "—");
  const qatorlar: ChekQatori[] = [{ tur: "qator", nom: "Tarozida", qiymat: kg(yalpiE7) }];
  // Asking vaznli as well keeps a minus sign from being set before a dash.
  if (vaznli && y.chegirmaFoiz != null && y.chegirmaFoiz > 0)
    qatorlar.push({
      tur: "qator",
      nom: `Chegirma ${MINUS}${foizQisqa(y.chegirmaFoiz)} %`,
      qiymat: MINUS + kg(chegirmaE7),
      rang: "ogoh",
    });
  return [...qatorlar, { tur: "qator", nom: "Hisobga", qiymat: kg(hisobE7), qalinQiymat: true }];
}

function pulQatorlari({ a, partiya, y, kunSoni, boshqalar, qarzMi }: ChekAsosi): ChekQatori[] {
  const bosh = sonMatn(y.bosh);
  // Two signs are kept apart, because the main path can lose money while the batch as a whole
  // gains, or the other way round. An unknown profit takes the wording of a gain.
  const foydami = y.jami.foydaTiyin == null || y.jami.foydaTiyin >= 0;
  const jamiFoydami = partiya.foydaTiyin == null || partiya.foydaTiyin >= 0;
  const belgi: BelgiRangi = foydami ? "yaxshi" : "yomon";
  // yana is spread last, so it can replace qiymat. The rows that need a signed amount pass null as
  // the sum and bring their own text.
  const qator = (nom: string, tiyin: number | null, yana = {}): ChekQatori => ({
    tur: "qator",
    nom,
    qiymat: pulSon(tiyin),
    ...yana,
  });
  const { qismTiyin, qoshimchaChegirmaTiyin, soyimTiyin } = y;
  // Reads as a sum for one bird, such as 500 sold − 300 cost = +200. Deductions carry the minus in
  // their name and stay unsigned in value. The carcass is split out only when parts or an extra
  // discount also shaped the sale price.
  const qatorlar = [
    qator("O'rtacha narx /kg", ortachaNarxKgTiyin(y), { ost: "tortilgan kg × o'rtacha" }),
    ...(bormi(qismTiyin) || bormi(qoshimchaChegirmaTiyin) ? [qator("Karkas", y.karkasTiyin)] : []),
    ...(bormi(qismTiyin) ? [qator("+ Qismlar", qismTiyin)] : []),
    ...(bormi(qoshimchaChegirmaTiyin) ? [qator(`${MINUS} Qo'shimcha chegirma`, qoshimchaChegirmaTiyin)] : []),
    qator("Sotildi", y.sotuvTiyin, { qalinQiymat: true }),
    qator(`${MINUS} Tannarx`, y.boshTannarxTiyin),
    ...(bormi(soyimTiyin) ? [qator(`${MINUS} So'yish xarajati`, soyimTiyin, { ost: "1 dona tovuqqa" })] : []),
    qator(`${foydami ? "Foyda" : "Zarar"} / tovuq`, null, {
      qiymat: ishoraliPul(y.foydaTiyin),
      qalinNom: true,
      rang: belgi,
    }),
    CHIZIQ,
  ];
  const boshi = a.rejim === "umumiy" ? `${sonMatn(kunSoni)} kun · ` : `${ishoraliPul(y.foydaTiyin)} × `;
  qatorlar.push({ tur: "izoh", matn: `${boshi}${bosh} tovuq` });
  // The path's subtotal is needed only when other rows follow it: 2 000 from the birds, +400 from
  // live sales and −200 of returns lead to the 2 200 below. Without them the batch total follows
  // at once.
  if (boshqalar.length > 0)
    qatorlar.push(
      qator(`${bosh} tovuq ${foydami ? "foydasi" : "zarari"}`, null, {
        qiymat: ishoraliPul(y.jami.foydaTiyin),
        qalinNom: true,
        rang: belgi,
      }),
      CHIZIQ,
      { tur: "sek", matn: "BOSHQA SOTUVLAR · foydaga qo'shiladi" },
      ...boshqalar,
      CHIZIQ,
    );
  qatorlar.push(
    {
      tur: "jami",
      nom: `SOTUVDAN ${jamiFoydami ? "FOYDA" : "ZARAR"}`,
      qiymat: ishoraliPul(partiya.foydaTiyin),
      yaxshi: jamiFoydami,
    },
    CHIZIQ,
    {
      tur: "qator",
      nom: "Sotuv jami",
      qiymat: `${pulSon(a.sotuv.sofTiyin)} · ${qarzMi ? "🕓 qarz" : "✅ olindi"}`,
    },
  );
  return qatorlar;
}
