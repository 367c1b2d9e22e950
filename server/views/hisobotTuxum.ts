/*
 * Computes read-only reports on eggs: hatch results of a period, a flock's egg counts day by day,
 * and its laying and feed figures. Nothing is stored; the numbers are worked out anew from ledger
 * entries and from the state that inkubatsiyaAhvoli derives. Hatch results take the settings whose
 * hatch falls in the period, group them by name, and run one totalling function over the whole and
 * over the groups, so both follow the same rules. Null means "not known" throughout and is kept
 * apart from zero.
 */
import type {
  InkubatorNatijalariJavobi,
  NatijaKesimi,
  TuxumchilikHisobotiJavobi,
  TuxumKunlarJavobi,
} from "@/data/reports/javoblar";
import { davrOraligi, oraliqKunSoni } from "@/domain/core/davr";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunQosh } from "@/domain/core/sana";
import { foiz, jamla } from "@/domain/core/son";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { hodisalar, tirikBosh } from "../ledger";
import type { Inkubatsiya, Poda, Xojalik } from "../turlar";
import { podaKodi } from "./inkubator";
import { inkubatsiyaAhvoli } from "./inkubatsiyaAhvoli";
import { yemQiymati } from "./partiyaPuli";

const yigindi = (sonlar: number[]) => sonlar.reduce((s, n) => s + n, 0);

/** What an incubation is counted under; one of eggs of several flocks counts under their names together. */
function kesimNomi(x: Xojalik, i: Inkubatsiya, kesim: NatijaKesimi): string {
  if (kesim === "PARTIYA") return i.kod;
  // Once eggs were moved, the receiving machine counts, since the hatch took place there. A
  // machine that isn't found shows by its id.
  if (kesim === "APPARAT") {
    const id = inkubatsiyaAhvoli(x, i).kochirish?.apparatId ?? i.apparatId;
    return x.apparatlar.find((a) => a.id === id)?.nom ?? id;
  }
  const podalar = i.manbalar.map(({ lotId }) => podaKodi(x, x.lotlar.find((l) => l.id === lotId)?.birlikId));
  // Two lots of flock A and one of flock B give "A, B". A source without a known flock goes under
  // the customer label.
  return [...new Set(podalar.map((kod) => kod ?? "Mijoz tuxumi"))].join(", ");
}

export function inkubatorNatijalari(
  x: Xojalik,
  davr: DavrKalit,
  kesim: NatijaKesimi,
): InkubatorNatijalariJavobi {
  // The state is kept beside its setting because the unhatched ones, which the next step drops,
  // are still counted in jarayonda.
  const hammasi = x.inkubatsiyalar.map((i) => ({ i, a: inkubatsiyaAhvoli(x, i) }));
  // The hatch date is matched by prefix, so a period "2024-05" takes 2024-05-01 and 2024-05-31
  // alike. A setting without a hatch gives undefined here and falls out.
  const tugagan = hammasi.flatMap(({ i, a }) =>
    a.chiqish?.sana.startsWith(davr)
      ? {
          i,
          qoyilgan: a.qoyilgan,
          chiqqan: a.chiqish.chiqqanJami,
          soglom: a.chiqish.soglom,
          uruglangan: a.chiqish.uruglangan,
          qamrov: a.tekshiruvlar.some((t) => t.qamrov === "TOLIQ")
            ? ("aniq" as const)
            : a.tekshiruvlar.length > 0
              ? ("baho" as const)
              : ("yoq" as const),
        }
      : [],
  );
  // Rates come from summed counts, not from an average of rates: 90 of 100 and 10 of 50 make 100
  // of 150.
  const jami = (qatorlar: typeof tugagan) => {
    const qoyilgan = yigindi(qatorlar.map((q) => q.qoyilgan));
    const chiqqan = yigindi(qatorlar.map((q) => q.chiqqan));
    const soglom = yigindi(qatorlar.map((q) => q.soglom));
    return {
      qoyilgan,
      chiqqan,
      soglom,
      jamiChiqish: foiz(chiqqan, qoyilgan),
      soglomChiqish: foiz(soglom, qoyilgan),
    };
  };
  // Fertility rests only on settings with a full check and a known fertile count. The rate below
  // divides their chicks by their fertile eggs, so both sides must keep coming from this same
  // subset.
  const aniq = tugagan.filter((q) => q.qamrov === "aniq" && q.uruglangan !== null);
  const uruglangan = aniq.length === 0 ? null : yigindi(aniq.map((q) => q.uruglangan ?? 0));
  const soni = (qamrov: string) => tugagan.filter((q) => q.qamrov === qamrov).length;
  const guruhlar = new Map<string, typeof tugagan>();
  // A Map keeps insertion order, so groups come out in the order in which their first setting was
  // met.
  for (const q of tugagan) {
    const nom = kesimNomi(x, q.i, kesim);
    guruhlar.set(nom, [...(guruhlar.get(nom) ?? []), q]);
  }
  return {
    davr,
    kesim,
    jami: {
      partiyalar: tugagan.length,
      ...jami(tugagan),
      uruglangan,
      uruglanishQamrovi: { aniq: soni("aniq"), baho: soni("baho"), yoq: soni("yoq") },
      uruglangandanChiqish: foiz(yigindi(aniq.map((q) => q.chiqqan)), uruglangan),
      jarayonda: hammasi.filter(({ a }) => a.chiqish === null).length,
    },
    qatorlar: Array.from(guruhlar, ([nom, qatorlar]) => {
      const { soglom: _, ...sonlar } = jami(qatorlar);
      return { nom, ids: qatorlar.map((q) => q.i.id), ...sonlar };
    }),
  };
}

/** A flock's days of a range: null where no eggs were written down. */
export function tuxumKunlari(x: Xojalik, p: Poda, dan: SanaKalit, gacha: SanaKalit): TuxumKunlarJavobi {
  // Several entries of one day add up. A recorded zero is in the map and stays 0, while a day
  // without an entry becomes null below.
  const kunlar = new Map<SanaKalit, number>();
  for (const { sana, butun, singan, brak } of hodisalar(x, p.id, "TUXUM", { dan, gacha }))
    kunlar.set(sana, (kunlar.get(sana) ?? 0) + butun + singan + brak);
  const qatorlar = Array.from({ length: oraliqKunSoni(dan, gacha) }, (_, i) => {
    const sana = kunQosh(dan, i);
    return { sana, dona: kunlar.get(sana) ?? null };
  });
  return {
    poda: { kod: p.kod },
    dan,
    gacha,
    qatorlar,
    jami: yigindi([...kunlar.values()]),
    yozilgan: kunlar.size,
    yozilmagan: qatorlar.length - kunlar.size,
  };
}

export function tuxumchilikHisoboti(
  x: Xojalik,
  podalar: Poda[],
  { davr, poda }: { davr: DavrKalit; poda?: string },
  bugun: SanaKalit,
  summalarOchiq: boolean,
): TuxumchilikHisobotiJavobi {
  // The id is looked up only among the flocks passed in. An unknown or absent id falls back to the
  // first; an empty list leads to the answer of nulls.
  const p = podalar.find((y) => y.id === poda) ?? podalar[0];
  const asos = { davr, podalar: podalar.map(({ id, kod }) => ({ id, kod })), summalarYopiq: !summalarOchiq };
  if (!p) return { ...asos, poda: null, natija: null, usul: null };
  const oy = davrOraligi(davr);
  const oraliq = { dan: oy.dan, gacha: oy.gacha < bugun ? oy.gacha : bugun };
  const yigimlar = hodisalar(x, p.id, "TUXUM", oraliq);
  const yaroqli = yigindi(yigimlar.map((y) => y.butun));
  const singanBrak = yigindi(yigimlar.map((y) => y.singan + y.brak));
  const jami = yaroqli + singanBrak;
  // A day without a record says nothing of how the hens laid
  const kunlar = [...new Set(yigimlar.map((y) => y.sana))];
  // Hen-days: 100 hens alive on three recorded days make 300, and 240 eggs are then measured
  // against 300.
  const tovuqKun = jamla(...kunlar.map((sana) => tirikBosh(x, p.id, sana, "URGOCHI")));
  const yemlar = hodisalar(x, p.id, "YEM", oraliq);
  const yemKg = mingdanBirdanMiqdor(yigindi(yemlar.map((h) => h.ming)));
  const yemTiyin = jamla(...yemlar.map((h) => yemQiymati(x, h.mahsulotId, h.ming, h.sana)));
  // Keeps out division by zero eggs, and keeps missing feed entries from reading as free feed.
  // With 50 kg and 400 eggs, yem10 is 50 × 10 / 400 = 1.25.
  const hisoblanadi = jami > 0 && yemlar.length > 0;
  return {
    ...asos,
    poda: { id: p.id },
    natija: {
      jami,
      yaroqli,
      singanBrak,
      kunlar: kunlar.length,
      tuxumdorlik: foiz(jami, tovuqKun),
      yem10: hisoblanadi ? (yemKg * 10) / jami : null,
      tannarxDona: summalarOchiq && hisoblanadi && yemTiyin !== null ? Math.round(yemTiyin / jami) : null,
    },
    usul: {
      tuxumdorlik: "Yig'ilgan tuxum ÷ tovuq-kun × 100",
      yem10: "Sarflangan yem ÷ yig'ilgan tuxum × 10",
      tannarx: "Sarflangan yem qiymati ÷ yig'ilgan tuxum",
    },
  };
}
