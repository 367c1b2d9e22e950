/*
 * Two independent counts of one farm, and their comparison. daftarHisobi reads the figures out of
 * the ledger; yozuvlarHisobi adds up what a list of accepted requests should have moved, with one
 * effect for each route. Both write into maps under the same text keys, so a key's wording must
 * match on both sides. farqlar then takes a ledger count from before, one from after and the
 * requests' sum, and lists each key whose change differs from that sum.
 */
import { mingdanBir } from "@/domain/core/miqdor";
import { qatorSummasi } from "@/domain/core/pul";
import { OZ_SEXIMIZ } from "@/domain/trade/soyishFormasi";
import { ulushSummasi } from "@/domain/trade/xarid";
import type { NavbatYoli } from "@/queue/marshrutlar";
import { type Hujjat, hamkorHisoblari, type Yozuv } from "@/server/ledger";
import type { Xojalik } from "@/server/turlar";
import { type Ferma, TAROZIDA_KG } from "./ferma";

/** Figures by what they are about: "BOSH b1 2026-01-15" are the heads that batch b1 won or lost on that day. */
type Hisob = Map<string, number>;

/**
 * Adds an amount to the figure named by the key; amounts of one key pile up.
 */
type Qosh = (nima: string, qancha: number) => void;
const qoshuvchi =
  (h: Hisob): Qosh =>
  (nima, qancha) => {
    // A zero creates no key. Callers rely on this: they may pass a zero for an absent field, or
    // with an absent cash account's id in the key, and nothing is written.
    if (qancha !== 0) h.set(nima, (h.get(nima) ?? 0) + qancha);
  };

/** Every figure that a queued record can move, as the farm's ledger has it. */
export function daftarHisobi(x: Xojalik): Hisob {
  // Built anew on each call, so two calls give two snapshots that can be compared.
  const hisob: Hisob = new Map();
  const qosh = qoshuvchi(hisob);
  // One handler for each kind of record. Their parameter types differ, hence `never` here and the
  // cast at the call.
  const yozuvlar: Record<string, (y: never) => void> = {
    // Heads are kept apart by sex. A record without one counts as URGOCHI, the same default that
    // the request side uses.
    BOSH: (y: Extract<Yozuv, { tur: "BOSH" }>) =>
      qosh(`BOSH ${y.birlikId} ${y.jins ?? "URGOCHI"} ${y.sana}`, y.turi === "KELDI" ? y.bosh : -y.bosh),
    YEM: (y: Extract<Yozuv, { tur: "YEM" }>) => qosh(`YEM ${y.birlikId} ${y.sana}`, y.ming),
    SUV: (y: Extract<Yozuv, { tur: "SUV" }>) => qosh(`SUV ${y.birlikId} ${y.sana}`, y.ming),
    // Whole, broken and rejected eggs make one figure, so a shift between the three doesn't show
    // here.
    TUXUM: (y: Extract<Yozuv, { tur: "TUXUM" }>) =>
      qosh(`TUXUM ${y.birlikId} ${y.sana}`, y.butun + y.singan + y.brak),
    // Counts records, not degrees: two measurements on one day give 2.
    HARORAT: (y: Extract<Yozuv, { tur: "HARORAT" }>) => qosh(`HARORAT ${y.birlikId} ${y.sana}`, 1),
    VAZN: (y: Extract<Yozuv, { tur: "VAZN" }>) => qosh(`VAZN ${y.birlikId} ${y.sana}`, y.jamiMing),
    SALOMATLIK: (y: Extract<Yozuv, { tur: "SALOMATLIK" }>) => qosh(`SALOMATLIK ${y.birlikId} ${y.sana}`, 1),
    OMBOR: (y: Extract<Yozuv, { tur: "OMBOR" }>) =>
      qosh(`OMBOR ${y.mahsulotId} ${y.sana}`, y.turi === "CHIQIM" ? -y.ming : y.ming),
    // Payments lower a worker's figure and XARAJAT documents raise it: a document of 5000 with
    // 1000 paid leaves 4000.
    PUL: (y: Extract<Yozuv, { tur: "PUL" }>) => {
      qosh(`KASSA ${y.hisobId} ${y.sana}`, y.turi === "KIRIM" ? y.summaTiyin : -y.summaTiyin);
      if (y.xodimId) qosh(`XODIM ${y.xodimId}`, -y.summaTiyin);
    },
    // Only XARAJAT with a worker and SOYISH give a figure here. SOYISH reads the first line alone
    // and needs its heads to be filled in.
    HUJJAT: (y: Hujjat) => {
      const jami = y.qatorlar.reduce((s, q) => s + q.summaTiyin, 0);
      if (y.turi === "XARAJAT" && y.xodimId) qosh(`XODIM ${y.xodimId}`, jami);
      if (y.turi === "SOYISH") qosh(`SOYISH ${y.qatorlar[0]!.birlikId} ${y.sana}`, y.qatorlar[0]!.bosh!);
    },
  };
  // Cancelled records are left out, so a cancellation between two snapshots shows as a change.
  // Kinds without a handler are passed over.
  for (const y of x.daftar.idlar.values()) if (!y.bekor) yozuvlar[y.tur]?.(y as never);
  // Partners are keyed by name, not id, because a request that brings a new partner carries only
  // the name. The figure is debt less advance, so a debt of 300 with an advance of 500 gives -200.
  for (const [tomon, hamkorlar] of [
    ["MIJOZ", x.mijozlar],
    ["TAMINOTCHI", x.taminotchilar],
  ] as const)
    for (const [id, h] of hamkorHisoblari(x, tomon))
      qosh(`${tomon} ${hamkorlar.find((y) => y.id === id)?.nom}`, h.qarzTiyin - h.avansTiyin);
  // A new task is known to its request by name only, while completion is known by the id in the
  // path; hence the two kinds of key.
  for (const v of x.vazifalar) {
    qosh(`VAZIFA ${v.nom}`, 1);
    if (v.bajarildi !== null) qosh(`BAJARILDI ${v.id}`, 1);
  }
  return hisob;
}

// biome-ignore lint/suspicious/noExplicitAny: bodies of every form
type Tana = any;
/**
 * What an effect gets besides the body. The maps are shared by all records of one count; the id
 * belongs to the current record.
 */
interface Tasir {
  ferma: Ferma;
  hisob: Hisob;
  qosh: Qosh;
  /** The path's ":id". */
  id: string;
  /** Received so far, by line. */
  qabullar: Map<string, number>;
}
type Ish = (t: Tana, k: Tasir) => void;

/**
 * Looks a partner's name up by id and falls back to the name given in the request. Undefined when
 * there is neither, which callers use to tell that no partner is involved.
 */
const nomi = (royxat: { id: string; nom: string }[], id: string | undefined, yangi?: string) =>
  royxat.find((h) => h.id === id)?.nom ?? yangi;

/**
 * Makes an effect that takes heads away; the argument says where the body keeps their number.
 */
const chiqim =
  (bosh: (t: Tana) => number): Ish =>
  (t, { id, qosh }) =>
    qosh(`BOSH ${id} ${t.jins ?? "URGOCHI"} ${t.sana}`, -bosh(t));

const yem: Ish = (t, { id, qosh }) => {
  // The daily record runs this too, and may come without feed.
  if (!t.yemKg) return;
  qosh(`YEM ${id} ${t.sana}`, mingdanBir(t.yemKg));
  // Feed eaten leaves the stock, so one entry moves two figures: 2.5 kg is +2500 under YEM and
  // -2500 under OMBOR.
  qosh(`OMBOR ${t.yemMahsulotId} ${t.sana}`, -mingdanBir(t.yemKg));
};
const suv: Ish = (t, { id, qosh }) => qosh(`SUV ${id} ${t.sana}`, mingdanBir(t.suvLitr ?? 0));
const harorat: Ish = (t, { id, qosh }) => qosh(`HARORAT ${id} ${t.sana}`, t.haroratC === undefined ? 0 : 1);
const vazn: Ish = (t, { id, qosh }) => qosh(`VAZN ${id} ${t.sana}`, mingdanBir(t.ortachaVaznKg ?? 0));
/**
 * The daily record is its parts put together. Each part skips a field that the body lacks, so one
 * effect serves both batches and flocks.
 */
const qayd: Ish = (t, k) => {
  for (const ish of [yem, suv, harorat, vazn]) ish(t, k);
  chiqim(({ nobud = 0, nobudQoshish = 0 }) => nobud + nobudQoshish)(t, k);
};

/** Money for what came in, and its transport. */
function qabulPuli(t: Tana, taminotchi: string, { ferma: { x }, qosh }: Tasir, sana: string) {
  // Covers only the payment; the callers have already added the goods' price to the supplier's
  // figure.
  qosh(`KASSA ${t.kassaId} ${sana}`, -t.tolanganTiyin);
  qosh(`TAMINOTCHI ${taminotchi}`, -t.tolanganTiyin);
  // Transport becomes a debt to the carrier and takes no cash here. The carrier may be given as a
  // known id or as a plain name, hence the same value twice.
  if (t.transportTiyin)
    qosh(`TAMINOTCHI ${nomi(x.taminotchilar, t.tashuvchi, t.tashuvchi)}`, t.transportTiyin);
}

/**
 * Cash gets what was received, the customer owes the rest. A new customer may be an object with a
 * name or the bare name. Without any customer no debt is written.
 */
const savdo = (t: Tana, jami: number, olingan: number, { ferma: { x }, qosh }: Tasir) => {
  qosh(`KASSA ${t.kassaId} ${t.sana}`, olingan);
  const mijoz = nomi(x.mijozlar, t.mijozId, t.yangiMijoz?.ism ?? t.yangiMijoz);
  if (mijoz) qosh(`MIJOZ ${mijoz}`, jami - olingan);
};
/**
 * The sign is 1 for money put in and -1 for money taken out.
 */
const ega =
  (ishora: number): Ish =>
  (t, { qosh }) =>
    qosh(`KASSA ${t.hisobId} ${t.sana}`, ishora * t.summaTiyin);

/** What one accepted record has to change, and nothing else. */
const TASIRLAR: Record<NavbatYoli, Ish> = {
  "/pul/tolov": (t, { ferma: { x }, qosh }) => {
    qosh(`KASSA ${t.kassaId} ${t.sana}`, t.summaTiyin);
    qosh(`MIJOZ ${nomi(x.mijozlar, t.mijozId)}`, -t.summaTiyin);
  },
  "/taminotchi/:id/tolov": (t, { ferma: { x }, id, qosh }) => {
    qosh(`KASSA ${t.kassaId} ${t.sana}`, -t.summaTiyin);
    qosh(`TAMINOTCHI ${nomi(x.taminotchilar, id)}`, -t.summaTiyin);
  },
  "/xarajat": (t, { ferma: { x }, qosh }) => {
    // The total is either given or worked out as amount times unit price. Only its unpaid part
    // stays as debt: 9000 with 500 paid leaves 8500.
    const jami = t.jamiTiyin ?? t.miqdor * t.birlikNarxTiyin;
    const taminotchi = nomi(x.taminotchilar, t.supplierId, t.yangiKontragent);
    qosh(`KASSA ${t.kassaId} ${t.sana}`, -t.tolanganTiyin);
    if (taminotchi) qosh(`TAMINOTCHI ${taminotchi}`, jami - t.tolanganTiyin);
    if (t.xodimUserId) qosh(`XODIM ${t.xodimUserId}`, jami - t.tolanganTiyin);
  },
  "/pul/otkazma": (t, { qosh }) => {
    // The fee falls on the source alone: moving 100000 with a fee of 500 gives -100500 and
    // +100000.
    qosh(`KASSA ${t.manbaId} ${t.sana}`, -t.summaTiyin - (t.komissiyaTiyin ?? 0));
    qosh(`KASSA ${t.manzilId} ${t.sana}`, t.summaTiyin);
  },
  "/pul/xodim/:userId/tolov": (t, { id, qosh }) => {
    qosh(`KASSA ${t.hisobId} ${t.sana}`, -t.summaTiyin);
    qosh(`XODIM ${id}`, -t.summaTiyin);
  },
  "/pul/ega/kiritish": ega(1),
  "/pul/ega/olish": ega(-1),
  "/broyler/:id/kunlik-qayd": qayd,
  "/broyler/:id/yem": yem,
  "/broyler/:id/suv": suv,
  "/broyler/:id/harorat": harorat,
  "/broyler/:id/nobud": chiqim((t) => t.nobud),
  "/broyler/:id/hodisa": chiqim((t) => t.bosh),
  "/podalar/:id/kunlik-qayd": qayd,
  "/podalar/:id/yem": yem,
  "/podalar/:id/suv": suv,
  "/podalar/:id/hodisa": chiqim((t) => t.bosh),
  "/tuxum/yigim": (t, { ferma: { x }, qosh }) => {
    // All eggs count as gathered, but only whole ones enter the stock, at 1000 thousandths apiece.
    qosh(`TUXUM ${t.flockId} ${t.sana}`, t.butun + t.singan + t.brak);
    qosh(`OMBOR ${x.id}-tuxum ${t.sana}`, t.butun * 1000);
  },
  "/tuxum/ona-yigim": (t, { ferma: { x }, qosh }) => {
    // Hatching and eating eggs go to separate stocks; broken ones go to neither.
    qosh(`TUXUM ${t.flockId} ${t.sana}`, t.inkubatsiyaga + t.oziqOvqatga + t.singanBrak);
    qosh(`OMBOR ${x.id}-naslli ${t.sana}`, t.inkubatsiyaga * 1000);
    qosh(`OMBOR ${x.id}-tuxum ${t.sana}`, t.oziqOvqatga * 1000);
  },
  "/veterinariya": (t, { qosh }) => {
    // The body's value has two characters before the unit's id, which the ledger keys don't have.
    qosh(`SALOMATLIK ${t.poda.slice(2)} ${t.sana}`, 1);
    if (t.doriId) qosh(`OMBOR ${t.doriId} ${t.sana}`, -mingdanBir(t.doriMiqdor));
  },
  "/vazifa": (t, { qosh }) => qosh(`VAZIFA ${t.nom}`, 1),
  // Done twice is done
  "/vazifa/:id/bajarildi": (_, { id, hisob }) => hisob.set(`BAJARILDI ${id}`, 1),
  "/xarid": (t, k) => {
    const taminotchi = nomi(k.ferma.x.taminotchilar, t.supplierId, t.yangiTaminotchi)!;
    // Only what was received counts, not what was ordered. `tartib` is the index of the ordered
    // line.
    for (const { tartib, miqdor } of t.qabul.qabulQatorlari) {
      const q = t.qatorlar[tartib];
      k.qosh(`OMBOR ${q.productId} ${t.sana}`, mingdanBir(miqdor));
      const jami = qatorSummasi(q.miqdor, q.narxTiyin);
      k.qosh(`TAMINOTCHI ${taminotchi}`, ulushSummasi(miqdor, q.miqdor, jami));
    }
    qabulPuli(t.qabul, taminotchi, k, t.sana);
  },
  "/xarid/:id/qabul": (t, k) => {
    const { x } = k.ferma;
    // The request has only line ids, so the purchase must already be in the ledger to give
    // product, price and supplier.
    const xarid = x.daftar.idlar.get(k.id) as Hujjat;
    const taminotchi = nomi(x.taminotchilar, xarid.hamkorId!)!;
    for (const { lineId, miqdor } of t.qabulQatorlari) {
      const q = xarid.qatorlar.find((y) => y.id === lineId)!;
      const oldin = k.qabullar.get(lineId) ?? 0;
      // Charging the difference of two running shares keeps rounding from piling up: 3 and then 4
      // out of 10 cost share(3) and share(7) - share(3), together exactly share(7).
      const keyin = oldin + mingdanBir(miqdor);
      k.qabullar.set(lineId, keyin);
      k.qosh(`OMBOR ${q.mahsulotId} ${t.sana}`, keyin - oldin);
      const ulush = (ming: number) => ulushSummasi(ming / 1000, q.ming! / 1000, q.summaTiyin);
      k.qosh(`TAMINOTCHI ${taminotchi}`, ulush(keyin) - ulush(oldin));
    }
    qabulPuli(t, taminotchi, k, t.sana);
  },
  "/savdo": (t, k) => {
    savdo(t, t.kutilganJamiTiyin, t.tolanganTiyin, k);
    for (const q of t.qatorlar)
      if (q.turi === "TIRIK")
        k.qosh(`BOSH ${q.broilerBatchId ?? q.flockId} ${q.jins ?? "URGOCHI"} ${t.sana}`, -Number(q.bosh));
      else k.qosh(`OMBOR ${q.productId} ${t.sana}`, -mingdanBir(q.miqdor));
  },
  "/gosht/sotuv": (t, k) => {
    const jami = qatorSummasi(TAROZIDA_KG, t.narxTiyin);
    // The cast only satisfies the type; all three modes are looked up.
    savdo(t, jami, { TOLIQ: jami, QARZGA: 0, QISMAN: t.olinganTiyin }[t.tolovRejimi as "TOLIQ"], k);
    const gosht = k.ferma.x.lotlar.find((l) => l.id === t.lotId)!.mahsulotId;
    k.qosh(`OMBOR ${gosht} ${t.sana}`, -TAROZIDA_KG * 1000);
  },
  "/soyish": (t, { qosh }) => {
    qosh(`SOYISH ${t.broilerBatchId} ${t.sana}`, t.bosh);
    // Without a cash account the cost is wholly owed. A cost of 5000 is either -5000 in cash or
    // +5000 for the contractor, who has no figure when it is OZ_SEXIMIZ.
    const tolangan = t.kassaId ? (t.xarajatTiyin ?? 0) : 0;
    qosh(`KASSA ${t.kassaId} ${t.sana}`, -tolangan);
    if (t.ijrochi !== OZ_SEXIMIZ) qosh(`TAMINOTCHI ${t.ijrochi}`, (t.xarajatTiyin ?? 0) - tolangan);
  },
  "/broyler/:batchId/soyildi": chiqim((t) => t.bosh),
  "/broyler/:batchId/vazn": (t, { id, qosh }) => qosh(`VAZN ${id} ${t.sana}`, mingdanBir(t.jamiVaznKg)),
};

/** What the accepted records of a farm add up to, in their order. */
export function yozuvlarHisobi(
  ferma: Ferma,
  yozuvlar: readonly { marshrut: NavbatYoli; yol: string; tana: object }[],
): Hisob {
  const hisob: Hisob = new Map();
  const qabullar = new Map<string, number>();
  for (const { marshrut, yol, tana } of yozuvlar) {
    // The parameter sits at the same place in pattern and path: in "/broyler/:id/yem" it is part
    // 2, so "/broyler/b1/yem" gives b1.
    const orin = marshrut.split("/").findIndex((b) => b.startsWith(":"));
    const id = yol.split("/")[orin] ?? "";
    TASIRLAR[marshrut](tana, { ferma, id, qabullar, hisob, qosh: qoshuvchi(hisob) });
  }
  return hisob;
}

/** The figures that moved otherwise than they had to. */
export const farqlar = (oldin: Hisob, keyin: Hisob, kerak: Hisob): string[] =>
  [...new Set([...oldin.keys(), ...keyin.keys(), ...kerak.keys()])].flatMap((nima) => {
    const ozgardi = (keyin.get(nima) ?? 0) - (oldin.get(nima) ?? 0);
    const kutilgan = kerak.get(nima) ?? 0;
    // Compared exactly. A figure going from 1000 to 1500 where 400 was due reads "500 in place of
    // 400".
    return ozgardi === kutilgan ? [] : [`${nima}: ${ozgardi} in place of ${kutilgan}`];
  });
