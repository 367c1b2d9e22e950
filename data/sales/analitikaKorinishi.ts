/*
 * Turns the server's answer on a batch's sales into everything the screen draws, as finished texts
 * and flags. analitikaKorinishi first builds a base that holds even without a batch, then picks
 * one main path, slaughtered or live, and fills in the scale, the weights, the result and the
 * receipt from it. What is hidden or can't be worked out becomes null or a dash. The flags pul,
 * vaznli and qarzMi are settled once and passed on, so the receipt agrees with the rest of the
 * view.
 */
import { sonMatn } from "@/domain/core/son";
import { kgE7Matn } from "@/domain/trade/savdo";
import type { SavdoKunPartiyaBloki, TovuqYoli } from "@/domain/trade/savdoKuni";
import { boshqaSotuvQatorlari, type SavdoCheki, savdoCheki, type YolTuri } from "./analitikaCheki";
import { boshKgMatn, ishoraliPul, ortachaNarxKgTiyin, pulSon, vaznChegirmaChipi } from "./analitikaMatnlari";
import type { SavdoKunHisobotJavobi } from "./javoblar";

/** What a bird of the batch cost and brought, ready to be drawn. */
export interface SavdoAnalitikaKorinishi {
  /** The whole range, and not one day. */
  umumiy: boolean;
  /** Money is drawn. */
  pul: boolean;
  /** One bird on the scale: its cost against its sale. */
  tarozi: {
    sarlavha: string;
    chip: string;
    yaxshi: boolean;
    tannarx: string;
    sotildi: string;
    /**
     * Empty when the birds weren't weighed or no mean price can be worked out.
     */
    kgNarx: string;
    lcdNom: string;
    farq: string;
  } | null;
  vazn: {
    tortildi: string;
    chegirma: { matn: string; bor: boolean };
    hisob: string;
    boshga: { yalpi: string; hisob: string };
  } | null;
  natija: { matn: string; qiymat: string; yaxshi: boolean } | null;
  /**
   * summa and olindi are null while money is hidden; olindi also when there are no sales to
   * settle.
   */
  pastki: { sotuv: string; summa: string | null; olindi: string | null; qarzMi: boolean };
  /** Where the batch's birds went. */
  partiya: {
    chap: string;
    ong: string;
    bolaklar: { nom: string; son: number; rang: "urgu" | "pulQizil" | "pulYashil" }[];
  } | null;
  chek: SavdoCheki | null;
  ogohlar: string[];
}

/** Slaughtered birds come first; those sold alive stand alone only where none were. */
export function asosiyYol(partiya: SavdoKunPartiyaBloki | null): { tur: YolTuri; y: TovuqYoli } | null {
  if (partiya?.goshtYoli) return { tur: "gosht", y: partiya.goshtYoli };
  return partiya?.tirikYoli ? { tur: "tirik", y: partiya.tirikYoli } : null;
}

/**
 * Chooses words and colours only. Zero and unknown count as a gain; the amount beside them still
 * shows an unknown profit as a dash.
 */
const foydami = (tiyin: number | null) => tiyin == null || tiyin >= 0;

export function analitikaKorinishi(a: SavdoKunHisobotJavobi): SavdoAnalitikaKorinishi {
  const { partiya, sotuv, pulKorinadi } = a;
  const umumiy = a.rejim === "umumiy";
  const yol = asosiyYol(partiya);
  const qarzMi = sotuv.qarzTiyin != null && sotuv.qarzTiyin > 0;
  // Either text may be missing, and only strings may go on to be listed.
  const ogohlar = [partiya?.ogoh, partiya?.dastlabki].filter((matn) => typeof matn === "string");
  if (a.partiyasizBosh > 0)
    ogohlar.push(`Partiyasiz so'yish: ${sonMatn(a.partiyasizBosh)} bosh — tannarx yo'q`);
  const asos: SavdoAnalitikaKorinishi = {
    umumiy,
    pul: false,
    tarozi: null,
    vazn: null,
    natija: null,
    pastki: {
      sotuv: `${sonMatn(sotuv.hujjat)} sotuv`,
      summa: pulKorinadi ? pulSon(sotuv.sofTiyin) : null,
      olindi:
        !pulKorinadi || sotuv.hujjat === 0
          ? null
          : qarzMi
            ? `qarz ${pulSon(sotuv.qarzTiyin)}`
            : "hammasi olindi",
      qarzMi,
    },
    partiya: umumiy ? balansTasmasi(a) : null,
    chek: null,
    ogohlar,
  };
  // Without a batch, or with one that has no path yet, the sales count, the warnings and the
  // balance strip are still shown.
  if (!partiya || !yol) return asos;

  const { tur, y } = yol;
  // The batch and its path may name the same trouble
  for (const matn of y.ogohlar) if (!ogohlar.includes(matn)) ogohlar.push(matn);
  // With money hidden the receipt has no row for live sales, so their heads would go unmentioned
  // without this.
  if (!pulKorinadi && tur === "gosht" && partiya.tirikYoli)
    ogohlar.push(`Tirik sotuv: ${sonMatn(partiya.tirikYoli.bosh)} bosh`);

  // Both figures are needed, since the receipt prints the profit per bird as well as that of all
  // the birds.
  const pul = pulKorinadi && y.foydaTiyin != null && y.jami.foydaTiyin != null;
  // Guards the divisions by weight: an unweighed batch gets dashes and no weight panel.
  const vaznli = y.yalpiKg != null && y.jami.yalpiE7 > 0;
  const boshqalar = pul ? boshqaSotuvQatorlari(partiya, tur) : [];
  // Counts the days of the main path alone: with slaughter on the 5th and live sales on the 6th,
  // the slaughter path has 1 day.
  const kunSoni = a.kunlar.filter((k) => (tur === "gosht" ? k.soyildi : k.sotildi) > 0).length;
  return {
    ...asos,
    pul,
    tarozi: tarozisi(umumiy, tur, y, vaznli),
    vazn: vaznli ? vazni(y) : null,
    natija: pul ? natijasi(a, partiya, y, kunSoni, boshqalar.length > 0) : null,
    chek: savdoCheki({ a, partiya, turi: tur, y, pul, vaznli, kunSoni, boshqalar, qarzMi }),
  };
}

function balansTasmasi({ partiya, balans }: SavdoKunHisobotJavobi): SavdoAnalitikaKorinishi["partiya"] {
  if (!partiya || !balans) return null;
  const { keldi, soyishKuni, soyildi, sotildi, kochdi, nobud, tirik } = balans;
  // The first part joins every bird that left, so 900 slaughtered, 50 sold and 10 under kochdi
  // make 960 named Chiqdi. It is called So'yildi only when the other two are zero.
  return {
    chap: `${partiya.kod} · ${sonMatn(keldi)} JO'JA`,
    ong: `${soyishKuni} kun so'yildi`,
    bolaklar: [
      {
        nom: sotildi + kochdi > 0 ? "Chiqdi" : "So'yildi",
        son: soyildi + sotildi + kochdi,
        rang: "urgu",
      },
      { nom: "Nobud", son: nobud, rang: "pulQizil" },
      { nom: "Tirik", son: tirik, rang: "pulYashil" },
    ],
  };
}

function tarozisi(
  umumiy: boolean,
  tur: YolTuri,
  y: TovuqYoli,
  vaznli: boolean,
): SavdoAnalitikaKorinishi["tarozi"] {
  const yaxshi = foydami(y.jami.foydaTiyin);
  // Taken per kilogram before the discount, so that it multiplies with the gross weight shown
  // beside it: 2 kg × 250 = 500.
  const narx = ortachaNarxKgTiyin(y);
  return {
    sarlavha: umumiy ? "O'RTACHA 1 TOVUQ" : "1 TOVUQ TAROZISI",
    chip: `${sonMatn(y.bosh)} ${tur === "gosht" ? "so'yildi" : "sotildi"}`,
    yaxshi,
    tannarx: pulSon(y.boshTannarxTiyin),
    sotildi: pulSon(y.sotuvTiyin),
    kgNarx: vaznli && narx != null ? `${boshKgMatn(y.jami.yalpiE7, y.bosh)} kg × ${pulSon(narx)}` : "",
    lcdNom: `${yaxshi ? "FOYDA" : "ZARAR"} · 1 TOVUQ`,
    farq: ishoraliPul(y.foydaTiyin),
  };
}

/**
 * Called only for weighed birds. The discount is judged on the whole weights, because rounding to
 * one bird first could make an exact percent look like a mean.
 */
function vazni({ bosh, jami }: TovuqYoli): SavdoAnalitikaKorinishi["vazn"] {
  const { yalpiE7, chegirmaE7, hisobE7 } = jami;
  return {
    tortildi: kgE7Matn(yalpiE7),
    chegirma: vaznChegirmaChipi(chegirmaE7, yalpiE7),
    hisob: kgE7Matn(hisobE7),
    boshga: { yalpi: boshKgMatn(yalpiE7, bosh), hisob: boshKgMatn(hisobE7, bosh) },
  };
}

function natijasi(
  a: SavdoKunHisobotJavobi,
  { foydaTiyin }: SavdoKunPartiyaBloki,
  y: TovuqYoli,
  kunSoni: number,
  boshqasiBor: boolean,
): SavdoAnalitikaKorinishi["natija"] {
  // The sign is of the whole batch and can differ from that of one bird.
  const yaxshi = foydami(foydaTiyin);
  const bosh = sonMatn(y.bosh);
  const soz = yaxshi ? "foyda" : "zarar";
  let matn = `${ishoraliPul(y.foydaTiyin)} × ${bosh} tovuq = kun ${yaxshi ? "foydasi" : "zarari"}`;
  // Side sales come first in either mode, since birds times profit no longer gives the result: 10
  // × 200 is 2 000, while the batch made 2 200.
  if (boshqasiBor) matn = `${bosh} tovuq + boshqa sotuvlar = sotuvdan ${soz}`;
  else if (a.rejim === "umumiy") matn = `${sonMatn(kunSoni)} kun · ${bosh} tovuq = sotuvdan ${soz}`;
  return { matn, qiymat: ishoraliPul(foydaTiyin), yaxshi };
}
