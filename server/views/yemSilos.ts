/*
 * Puts together the feed picture of one batch: its current and next feed, and for each feed the
 * balance, the amount eaten, the state and the deliveries. yemSilosi takes the warehouse that
 * serves the batch's room and the feed state of the day, then joins the results of the helpers
 * below by product id. Balances and purchases start on the day the batch arrived. Ledger
 * quantities are in thousandths and become kilograms on the way out.
 */
import type { SilosKirimi, YemSilosJavobi } from "@/data/feed/javoblar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunFarqi, kunQosh, yoshKun } from "@/domain/core/sana";
import { type SilosHisobi, silosHolati, yemTuriSilosi } from "@/domain/core/silos";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  broylerYemFazasi,
  fazaOxirgiKuni,
  keyingiYemFazasi,
  type YemTuri,
  yemTuriFazasi,
} from "@/domain/core/yemFazasi";
import { partiyaYemIstemoli, type YemTurBalansi, yemTurBalansi } from "@/domain/core/yemIstemoli";
import { umumiyOmborZaxirasi, yemZaxiraXulosasi } from "@/domain/core/yemXulosasi";
import type { QaytarKirimi } from "@/domain/core/yemZaxira";
import { hodisalar, omborHarakatlari, qoldiqMing, tirikBosh } from "../ledger";
import { yemHolati, yemOmbori } from "../ledger/yem";
import type { Partiya, Xojalik } from "../turlar";

/** The feed of a batch: what came, what was eaten, what is left where its house takes it from. */
export function yemSilosi(
  x: Xojalik,
  p: Partiya,
  partiyalar: readonly Partiya[],
  sana: SanaKalit,
): YemSilosJavobi {
  const ombor = yemOmbori(x, p.xonaId);
  const holat = yemHolati(x, sana);
  const yosh = yoshKun(p.kelganSana, sana, p.jojaYoshiKun);
  // An unknown age leaves the phase null, and through it the next phase and the last day of the
  // current one.
  const faza = yosh === null ? null : broylerYemFazasi(yosh);
  const xulosa = yemZaxiraXulosasi(holat).partiyalar.get(p.id);
  const yedi = yeganlari(x, p);
  // Fetched once for all feeds; each feed then picks its own deliveries by product id.
  const kirimlar = yemKirimlari(x, p.kelganSana, holat.yemlar);
  const keyingi = faza && keyingiYemFazasi(faza);
  // The farm must have at least one warehouse, since the first in the list serves as the main one.
  // The place is called XONA when the batch's warehouse belongs to a room and XOJALIK when it does
  // not.
  return {
    partiya: {
      id: p.id,
      kod: p.kod,
      roomId: p.xonaId,
      xona: x.xonalar.find((xona) => xona.id === p.xonaId)?.nom ?? null,
      yoshKun: yosh,
      tirikBosh: tirikBosh(x, p.id, sana),
    },
    partiyalar: partiyalar.map(({ id, kod }) => ({ id, kod })),
    bugun: sana,
    joriy: xulosa?.yem
      ? {
          productId: xulosa.yem.productId,
          templateKey: xulosa.yem.templateKey,
          hisob: xulosa.hisob,
          fazaGacha: faza && fazaOxirgiKuni(faza),
        }
      : null,
    keyingi: keyingi && { templateKey: keyingi.templateKey },
    turlar: holat.yemlar.map((yem) => {
      // Worked out before the state, because yemHolatKaliti needs both this estimate and the
      // balance.
      const hisob = yemTuriSilosi(holat, ombor.id, yem, "tiklansa");
      const balans = balansi(x, yem.productId, ombor.id, p.kelganSana);
      return {
        ...yem,
        fazaBelgilanmagan: yem.templateKey === null && !yem.fazaKalit,
        holat: yemHolatKaliti(yem, yosh, balans.qoldiqKg, hisob),
        balans,
        yedi: yedi.turlar.get(yem.productId) ?? null,
        hisob,
        kirimlar: kirimlar.filter((k) => k.productId === yem.productId).flatMap(qaytarKirimi),
      };
    }),
    yedi: yedi.jami,
    istemol: {
      pasayish: holat.partiyalar.find((y) => y.id === p.id)?.pasayish ?? null,
      hozirgi: xulosa?.hozirgi ?? null,
    },
    kirimHujjatlari: kirimlar.map(({ productId: _, ...kirim }) => kirim),
    umumiyOmbor: umumiyOmborZaxirasi(holat, x.omborlar[0]!.id),
    joy: {
      turi: ombor.xonaId === null ? "XOJALIK" : "XONA",
      omborId: ombor.id,
      asosiyOmborId: x.omborlar[0]!.id,
    },
  };
}

/** Since the batch came; what lay there before it counts as received. */
function balansi(x: Xojalik, productId: string, omborId: string, dan: SanaKalit): YemTurBalansi {
  // Stock is taken up to the day before arrival, and movements are added from the arrival day on,
  // so no day is counted twice. For a batch that came on 10 March the opening is the stock of 9
  // March.
  const oldin = qoldiqMing(x, productId, { omborId, gacha: kunQosh(dan, -1) });
  // A negative stock opens as zero, so an earlier shortfall does not reduce what this batch
  // received.
  const miqdor = mingdanBirdanMiqdor(Math.max(0, oldin));
  return yemTurBalansi([
    { turi: "KIRIM", hujjatTuri: "OPENING", miqdor },
    ...omborHarakatlari(x, productId, { omborId, dan }),
  ]);
}

/**
 * Pairs each feeding with the number of live birds on that day and leaves the adding up to
 * partiyaYemIstemoli. Feedings without a product are skipped, as they could not be assigned to a
 * feed.
 */
function yeganlari(x: Xojalik, p: Partiya) {
  const boshlar = new Map<SanaKalit, number | null>();
  const bosh = (sana: SanaKalit) => {
    // Keeps the count per day, so several feedings on one day ask the ledger once. Testing with
    // has means that a null count is remembered too.
    if (!boshlar.has(sana)) boshlar.set(sana, tirikBosh(x, p.id, sana));
    return boshlar.get(sana) ?? null;
  };
  return partiyaYemIstemoli(
    hodisalar(x, p.id, "YEM").flatMap(({ mahsulotId, ming, sana }) =>
      mahsulotId === null
        ? []
        : [{ productId: mahsulotId, kg: mingdanBirdanMiqdor(ming), tirik: bosh(sana) }],
    ),
  );
}

function yemHolatKaliti(
  yem: YemTuri,
  yosh: number | null,
  qoldiqKg: number | null,
  hisob: SilosHisobi | null,
): string {
  // The checks run from the least known to the most. Without an age nothing can be said; a feed
  // whose phase starts on day 11 is KEYINGI for a batch aged 8 days. A feed with neither a phase
  // nor an estimate is not in use.
  const faza = yemTuriFazasi(yem);
  if (yosh === null) return "NOMALUM";
  if (faza && faza.dan > yosh) return "KEYINGI";
  return faza || hisob ? silosHolati(faza, yosh, qoldiqKg, hisob) : "ISHLATILMAYDI";
}

/**
 * The product id is there to match deliveries with feeds and is removed before the purchase list
 * is returned.
 */
type YemKirimi = SilosKirimi & { productId: string };

/** Lines of feed purchases since a day, the latest first. */
function yemKirimlari(x: Xojalik, dan: SanaKalit, yemlar: readonly YemTuri[]): YemKirimi[] {
  // Received and returned amounts are added up per purchase line, so one line may arrive in
  // several parts. These documents are not limited by date; the start day applies to the purchases
  // alone.
  const keldi = new Map<string, number>();
  const qaytdi = new Map<string, number>();
  for (const h of x.daftar.hujjatlar) {
    // Documents other than receipts and returns get no map and are passed over.
    const jami = h.turi === "QABUL" ? keldi : h.turi === "QAYTARISH" ? qaytdi : null;
    if (!jami || h.bekor) continue;
    for (const q of h.qatorlar)
      if (q.asosQatorId) jami.set(q.asosQatorId, (jami.get(q.asosQatorId) ?? 0) + (q.ming ?? 0));
  }
  // The filter makes a new array, so sorting does not disturb the ledger. On the same day the
  // later lahza comes first.
  return x.daftar.hujjatlar
    .filter((h) => h.turi === "XARID" && !h.bekor && h.sana >= dan)
    .sort((a, b) => kunFarqi(a.sana, b.sana) || b.lahza - a.lahza)
    .flatMap((h) =>
      h.qatorlar
        .filter((q) => yemlar.some((y) => y.productId === q.mahsulotId))
        .map((q) => {
          // Of 1000 ordered, 0 received is KUTILMOQDA, 400 is QISMAN and 1000 or more is
          // QABUL_QILINDI. Returns are reported separately and do not move this state back.
          const qabul = keldi.get(q.id) ?? 0;
          return {
            productId: q.mahsulotId!,
            lineId: q.id,
            purchaseId: h.id,
            raqam: h.raqam,
            sana: h.sana,
            nom: q.nom,
            taminotchi: x.taminotchilar.find((t) => t.id === h.hamkorId)?.nom ?? null,
            qabulHolati: qabul === 0 ? "KUTILMOQDA" : qabul < (q.ming ?? 0) ? "QISMAN" : "QABUL_QILINDI",
            buyurtmaKg: mingdanBirdanMiqdor(q.ming ?? 0),
            qabulKg: mingdanBirdanMiqdor(qabul),
            qaytarilganKg: mingdanBirdanMiqdor(qaytdi.get(q.id) ?? 0),
          };
        }),
    );
}

function qaytarKirimi(k: YemKirimi): QaytarKirimi[] {
  // Turns a delivery into something that can be returned, or into an empty list when nothing is
  // left of it.
  const { lineId, purchaseId, raqam, sana, taminotchi } = k;
  // Subtracting in thousandths avoids decimal remainders: 0.3 less 0.1 gives exactly 0.2 this way,
  // where plain subtraction falls slightly short.
  const qolganKg = (k.qabulKg * 1000 - k.qaytarilganKg * 1000) / 1000;
  return qolganKg > 0 ? [{ lineId, purchaseId, raqam, sana, taminotchi, qolganKg }] : [];
}
