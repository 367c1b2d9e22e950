/*
 * Builds the batch reports: the hub with its counts and current batch, the results of a period,
 * the full report of one batch and its feed conversion. Money figures come from one shared
 * calculation that weighs the closing figures of a batch against today's, and head counts, feed
 * and weighings come from the ledger's events. Null means that a figure is unknown or hidden, so
 * it is kept apart from zero throughout, and separate flags or reason texts tell the reader which
 * case applies.
 */
import { PARTIYA_HISOBOT_QATORLARI, qatorMumkin } from "@/access/qator";
import type {
  BroylerSamaradorligiJavobi,
  HisobotHubJavobi,
  HubPartiyasi,
  PartiyaHisoboti,
  PartiyaNatijalariJavobi,
} from "@/data/reports/javoblar";
import { davrOraligi } from "@/domain/core/davr";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { fcr, kunlikQaydKutiladimi, partiyaFaolmi, partiyaHolatMatni } from "@/domain/core/partiya";
import { yoshKun } from "@/domain/core/sana";
import { jamla } from "@/domain/core/son";
import { JOJA_NARXI_KIRITILMAGAN_MATNI } from "@/domain/core/tannarx";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { birliklari } from "../joy";
import { boshBalansi, type Hujjat, hodisalar } from "../ledger";
import type { Foydalanuvchi, Partiya, Xojalik } from "../turlar";
import { inkubatsiyaAhvoli } from "./inkubatsiyaAhvoli";
import { vaznNuqtasi } from "./partiya";
import { kutayotganUmumiyTiyin, partiyaPuli } from "./partiyaPuli";
import { samaradorlikJavobi } from "./samaradorlik";
import { yopishKorinishi } from "./yopish";

const yigindi = (sonlar: number[]) => sonlar.reduce((s, n) => s + n, 0);

/**
 * One refused row is enough to hide all money, since profit could be worked back from the
 * remaining figures.
 */
const pulOchiq = (kim: Foydalanuvchi) => PARTIYA_HISOBOT_QATORLARI.every((id) => qatorMumkin(kim, id));

/** What a batch earned and cost. A closed one keeps the figures of its closing; `jonliFoydaTiyin` is today's. */
function natija(x: Xojalik, p: Partiya, bugun: SanaKalit) {
  const hozirgi = partiyaPuli(x, p, bugun).pul!;
  const farq = hozirgi.muhrFarq ?? null;
  // The second calculation runs only when the closing differs from today's figures. Without a
  // difference one result serves both, and foydaTiyin equals jonliFoydaTiyin.
  const pul = farq ? partiyaPuli(x, p, bugun, true).pul! : hozirgi;
  // An unknown cost makes the profit unknown too; treating it as 0 would show all the revenue as
  // profit.
  const foydasi = ({ foyda }: typeof pul) =>
    foyda.jamiXarajatTiyin === null ? null : foyda.sofSavdoTiyin - foyda.jamiXarajatTiyin;
  // Daily shares are added up unrounded and rounded once at the end. Three days of 33.4 give 100.2
  // and so 100, while rounding each day would give 99.
  const qism = (nom: "joja" | "yem" | "xizmat" | "xarid" | "umumiy") => {
    const tiyin = jamla(...pul.kunlar.map((k) => k.xarajatTafsiloti[nom]));
    return tiyin === null ? null : Math.round(tiyin);
  };
  return {
    pul,
    farq,
    sofSavdoTiyin: pul.foyda.sofSavdoTiyin,
    tannarxTiyin: pul.foyda.jamiXarajatTiyin,
    foydaTiyin: foydasi(pul),
    jonliFoydaTiyin: foydasi(hozirgi),
    qismlar: {
      jojaTiyin: pul.jojaNarxKiritilmagan ? null : qism("joja"),
      yemTiyin: qism("yem"),
      xizmatTiyin: qism("xizmat"),
      xaridTiyin: qism("xarid"),
      umumiyUlushTiyin: pul.umumiyXato ? null : qism("umumiy"),
    },
  };
}

/**
 * Figures stay preliminary for as long as the batch is active.
 */
const dastlabkimi = (p: Partiya) => partiyaFaolmi(p);
const holatMatni = (p: Partiya) => partiyaHolatMatni(p.bosqich) ?? "";

export function hisobotHubi(
  x: Xojalik,
  kim: Foydalanuvchi,
  tanlangan: string | undefined,
  bugun: SanaKalit,
): HisobotHubJavobi {
  // The choice below is made only among the units returned for this user, so the id of any other
  // batch simply finds nothing.
  const { partiyalar, podalar } = birliklari(kim, x);
  const ochiqlar = partiyalar.filter(partiyaFaolmi);
  // One that only waits for its settlement is open, but keeps no birds any more
  const faollar = ochiqlar.filter((p) => kunlikQaydKutiladimi(p.bosqich));
  // A chosen batch may be one that only waits for settlement, but the default is the first that
  // still expects daily records. An unknown or closed id falls back to that default, and with none
  // left the hub shows no current batch.
  const joriy = ochiqlar.find((p) => p.id === tanlangan) ?? faollar[0];
  return {
    sanoq: {
      faolPartiyalar: faollar.length,
      partiyalar: ochiqlar.length,
      tuxumchiPodalar: podalar.filter((p) => p.turi === "TUXUMCHI" && p.yopilganSana === null).length,
      inkubatorFaol: x.inkubatsiyalar.filter((i) => inkubatsiyaAhvoli(x, i).chiqish === null).length,
    },
    joriy: joriy ? hubPartiyasi(x, kim, joriy, bugun) : null,
  };
}

function hubPartiyasi(x: Xojalik, kim: Foydalanuvchi, p: Partiya, bugun: SanaKalit): HubPartiyasi {
  const b = boshBalansi(x, p.id, bugun);
  const yemOchiq = qatorMumkin(kim, "broyler.korish:yem-suv");
  const yemlar = hodisalar(x, p.id, "YEM", { gacha: bugun });
  // Left uncalculated without the permission; the null then also sets pulYashirin.
  const pul = pulOchiq(kim) ? natija(x, p, bugun) : null;
  // A missing chick price is named ahead of a problem with the shared costs, so only one reason is
  // shown at a time.
  const sabab = pul?.pul.jojaNarxKiritilmagan ? JOJA_NARXI_KIRITILMAGAN_MATNI : pul?.pul.umumiyXato;
  // Before the chicks arrive, age and deaths are null, not 0. Feed is null both when hidden and
  // when nothing is recorded, and yemYashirin tells the two apart.
  return {
    partiyaId: p.id,
    kod: p.kod,
    kun: b.kelganmi ? yoshKun(p.kelganSana, bugun, p.jojaYoshiKun) : null,
    dastlabki: dastlabkimi(p),
    tirikBosh: b.tirikBosh,
    tirikBoshYashirin: false,
    nobudBosh: b.kelganmi ? b.nobud : null,
    nobudFoiz: b.nobudUlush,
    nobudYashirin: false,
    yemMing: yemOchiq && yemlar.length > 0 ? yigindi(yemlar.map((h) => h.ming)) : null,
    yemYashirin: !yemOchiq,
    sofSavdoTiyin: pul?.sofSavdoTiyin ?? null,
    foydaTiyin: pul?.foydaTiyin ?? null,
    foydaSababi: sabab ?? null,
    pulYashirin: !pul,
  };
}

export function partiyaNatijalari(
  x: Xojalik,
  kim: Foydalanuvchi,
  partiyalar: Partiya[],
  { davr, xona }: { davr: DavrKalit; xona?: string },
  bugun: SanaKalit,
): PartiyaNatijalariJavobi {
  const { dan, gacha } = davrOraligi(davr);
  const ochiq = pulOchiq(kim);
  // Keeps batches whose life overlaps the period. For 1 to 31 May, a batch that arrived on 20
  // April and closed on 3 May stays, while one closed on 30 April drops out. An active batch needs
  // only to have arrived by the end, and a finished one without a closing date is treated as
  // closing today.
  const oyniki = partiyalar.filter(
    (p) =>
      (!xona || p.xonaId === xona) &&
      p.kelganSana <= gacha &&
      (partiyaFaolmi(p) || (p.yopilganSana ?? bugun) >= dan),
  );
  const natijalar = oyniki.map((p) => ({ p, pul: ochiq ? natija(x, p, bugun) : null }));
  // Without the permission the key for undistributed shared costs is absent altogether, because
  // spreading false adds nothing.
  return {
    davr,
    xonalar: x.xonalar.map(({ id, nom }) => ({ id, nom })),
    partiyalar: natijalar.map(({ p, pul }) => ({
      id: p.id,
      kod: p.kod,
      holat: holatMatni(p),
      dastlabki: dastlabkimi(p),
      pulYashirin: !pul,
      sofSavdoTiyin: pul?.sofSavdoTiyin ?? null,
      tannarxTiyin: pul?.tannarxTiyin ?? null,
      foydaTiyin: pul?.foydaTiyin ?? null,
    })),
    ...(ochiq && { taqsimlanmaganUmumiyTiyin: kutayotganUmumiyTiyin(x, bugun) }),
  };
}

export function partiyaHisoboti(
  x: Xojalik,
  kim: Foydalanuvchi,
  p: Partiya,
  bugun: SanaKalit,
): PartiyaHisoboti {
  const n = natija(x, p, bugun);
  const yopish = yopishKorinishi(x, p, kim);
  // The list holds this batch alone, so the total of the answer is the batch's own stock.
  const ombor = samaradorlikJavobi(x, [p], bugun).jami.omborMing;
  // Leaving jojami out takes every document of the kind; true keeps only the JOJA section and
  // false everything but it. That is how purchases are split into two lists without overlap.
  const hujjatlari = (turi: Hujjat["turi"], jojami?: boolean) =>
    x.daftar.hujjatlar
      .filter((h) => h.turi === turi && !h.bekor && (jojami === undefined || (h.bolim === "JOJA") === jojami))
      .flatMap((h) => {
        // Only this batch's lines count. A document with 300 for this batch and 200 for another is
        // listed with 300, and one with no line for it disappears through the empty array.
        const qatorlar = h.qatorlar.filter((q) => q.birlikId === p.id);
        if (qatorlar.length === 0) return [];
        const summaTiyin = yigindi(qatorlar.map((q) => q.summaTiyin));
        return { id: h.id, raqam: h.raqam, sana: h.sana, summaTiyin, toifaId: h.toifaId };
      });
  // The category id serves only to look up the name for expenses, so it is taken off before the
  // document goes into the answer.
  const pullisi = ({ toifaId: _, ...h }: ReturnType<typeof hujjatlari>[number]) => h;
  return {
    partiya: {
      kod: p.kod,
      holat: holatMatni(p),
      boshlangan: p.kelganSana,
      tugash: partiyaFaolmi(p) ? bugun : (p.yopilganSana ?? bugun),
    },
    dastlabki: dastlabkimi(p),
    sofSavdoTiyin: n.sofSavdoTiyin,
    tannarx: {
      ...n.qismlar,
      jamiTiyin: n.tannarxTiyin,
      jojaNarxKiritilmagan: n.pul.jojaNarxKiritilmagan ?? false,
      xaridXato: n.pul.xaridXato ?? null,
    },
    foydaTiyin: n.foydaTiyin,
    muhr: partiyaFaolmi(p)
      ? null
      : {
          holat: "MUHR",
          farq: n.farq !== null,
          jonliFoydaTiyin: n.jonliFoydaTiyin,
          umumiyFarq: n.farq?.umumiyKech === true,
          xaridFarq: false,
        },
    umumiyTafsil: { xato: n.pul.umumiyXato ?? null },
    qoldiq: {
      tirikBosh: yopish.tirikBosh ?? null,
      sotilmaganGoshtKg: ombor === null ? null : mingdanBirdanMiqdor(ombor),
      qoldiqTekshirildi: yopish.qoldiqTekshirildi,
      qarzlarYopildi: yopish.olinadiganQarzTiyin === 0 && !yopish.beriladiganQarzTiyin,
    },
    usul: {
      joja: "Jo'ja xaridi hujjatlari bo'yicha",
      yem: "Kunlik sarf × o'rtacha kirim narxi",
      xizmat: "Partiyaga yozilgan xarajatlar",
      xarid: "Qabul qilingan dori, sarf va jihoz",
      umumiy: "Tirik bosh bo'yicha kunma-kun taqsimot",
    },
    hujjatlar: {
      sotuvlar: hujjatlari("SAVDO").map(({ id, raqam, sana }) => ({ id, raqam, sana })),
      xarajatlar: hujjatlari("XARAJAT").map((h) => ({
        ...pullisi(h),
        toifa: x.toifalar.find((t) => t.id === h.toifaId)?.nom ?? "",
      })),
      xaridlar: hujjatlari("XARID", true).map(pullisi),
      boshqaXaridlar: hujjatlari("XARID", false).map(pullisi),
    },
  };
}

/**
 * Sets the feed eaten against the live weight that left the batch, sold alive or slaughtered: 4800
 * kg of feed over 3000 kg is 1.6. Whatever keeps the weight from being known is collected as text
 * for the reader.
 */
export function broylerSamaradorligi(x: Xojalik, p: Partiya, bugun: SanaKalit): BroylerSamaradorligiJavobi {
  const b = boshBalansi(x, p.id, bugun);
  const yemlar = hodisalar(x, p.id, "YEM", { gacha: bugun });
  const yemKg = yemlar.length === 0 ? null : mingdanBirdanMiqdor(yigindi(yemlar.map((h) => h.ming)));
  // Only sale lines with a head count are live birds. A line without a weight stays in the list as
  // null, so the gap is reported below and not lost.
  const tirikMing = x.daftar.hujjatlar
    .filter((h) => h.turi === "SAVDO" && !h.bekor)
    .flatMap((h) => h.qatorlar.filter((q) => q.birlikId === p.id && q.bosh))
    .map((q) => q.ming ?? null);
  // The last weighing up to today stands for all slaughtered birds; this relies on the events
  // being in date order.
  const olchov = hodisalar(x, p.id, "VAZN", { gacha: bugun }).at(-1);
  const vaznG = olchov ? (vaznNuqtasi(x, p, olchov.sana)?.g ?? null) : null;
  // Heads times grams gives thousandths of a kilogram, the same scale as ming: 1200 birds of 2500
  // g make 3 000 000, or 3000 kg. With nothing slaughtered the weight is a known 0 even if no bird
  // was ever weighed.
  const soyilganMing = b.soyildi === 0 ? 0 : vaznG === null ? null : Math.round(b.soyildi * vaznG);
  const jamiMing = jamla(...tirikMing, soyilganMing);
  // Zero is turned into null as well, so the feed is never divided by a weight of 0.
  const tirikVaznKg = jamiMing ? mingdanBirdanMiqdor(jamiMing) : null;
  // Several reasons can stand together, and an empty list means that nothing is missing.
  const yetishmaydi = [
    ...(yemKg === null ? ["Yem sarfi yozilmagan"] : []),
    ...(tirikMing.includes(null) ? ["Tirik sotilgan tovuqlar vazni yozilmagan"] : []),
    ...(soyilganMing === null ? ["So'yilgan tovuqlar tortilmagan"] : []),
    ...(b.soyildi + b.tirikSotildi === 0 ? ["Hali tovuq chiqarilmagan"] : []),
  ];
  const yakunlangan = !partiyaFaolmi(p);
  return {
    partiya: { kod: p.kod, holat: holatMatni(p), yakunlangan },
    yemKg,
    tirikVaznKg,
    chiqarishlar: {
      soyildi: b.kelganmi ? b.soyildi : null,
      tirikSotildi: b.kelganmi ? b.tirikSotildi : null,
    },
    // The feed of birds that are still growing has no weight beside it yet
    fcr: yakunlangan ? fcr(yemKg, tirikVaznKg) : null,
    usul: "Sarflangan yem ÷ chiqarilgan tirik vazn",
    keldi: b.keldi,
    nobud: b.nobud,
    nobudUlush: b.nobudUlush,
    yetishmaydi,
  };
}
