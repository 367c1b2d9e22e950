/*
 * Turns the farm's ledger into the answers shown about trading partners: the list, the card,
 * payments, the reconciliation and the open debts. Customer and supplier records are first joined
 * into pairs, and a requested partner is found among those pairs or, for the single-side debt
 * answers, straight in the customer or supplier list. Open documents, debt and advance then come
 * from the ledger's account of one side, while money movements are filtered from the ledger here
 * and given a side by their document or kind. The functions only read the farm and share no state,
 * so they can be called in any order. Today's date is passed in, never taken from the clock.
 */
import { qatorMumkin } from "@/access/qator";
import type {
  HamkorHujjatTuri,
  HamkorKartasi,
  HamkorKind,
  HamkorlarJavobi,
  HamkorQatori,
  HamkorSverkasiJavobi,
  HamkorTolovlarJavobi,
  HamkorTolovQatori,
  HamkorTuri,
  MijozQarzKartasi,
  OchiqHujjatJavobi,
  TaminotchiQarzKartasi,
} from "@/data/money/hamkorJavoblari";
import type { PulMijoziJavobi } from "@/data/money/javoblar";
import { kodTaqqosla, qidiruvKaliti } from "@/domain/core/matn";
import { kunFarqi, kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { TAMINOTCHI_ROLI, TAMINOTCHI_STANDART_IKONKA } from "@/domain/trade/hamkorKorinishi";
import { engYaqinTolov, mijozQarzHolati, qarzHolati } from "@/domain/trade/qarzMuddati";
import { sverkaYakuni } from "@/domain/trade/xarid";
import {
  HUJJAT_TOMONI,
  type Hujjat,
  type HujjatPuli,
  hamkorHisobi,
  hamkorHisoblari,
  hujjatJami,
  type PulYozuvi,
  type Tomon,
} from "../ledger";
import type { Foydalanuvchi, Hamkor, Xojalik } from "../turlar";
import { notogri, topilmadi } from "../xato";
import { bandAvans } from "./buyurtmaAhvoli";
import { pulHisoblari, summalarOchiq } from "./pul";

/**
 * Kinds without an entry, such as QABUL, read as undefined here, so each use supplies OPENING as
 * the fallback.
 */
const HUJJAT_TURI: Partial<Record<Hujjat["turi"], HamkorHujjatTuri>> = {
  SAVDO: "SALE",
  XARID: "PURCHASE",
  XARAJAT: "EXPENSE",
  OLINADIGAN_QARZ: "OPENING",
  BERILADIGAN_QARZ: "OPENING",
};

/** One partner may be a customer and a supplier: two records, of which the customer's speaks. */
interface Tomonlar {
  /**
   * "m" when a customer record exists, "t" for a supplier alone, so at least one of the two
   * records below is set.
   */
  kind: HamkorKind;
  mijoz: Hamkor | null;
  taminotchi: Hamkor | null;
}

/**
 * Customers come first in their own order, each with the supplier its taminotchiId names, and then
 * the suppliers that no customer has claimed. The Set compares by object identity, which works
 * because juft returns the very objects held in x.taminotchilar. A customer without a supplier
 * puts null into the Set, and that excludes nobody.
 */
function juftlar(x: Xojalik): Tomonlar[] {
  const juft = (m: Hamkor) => x.taminotchilar.find((t) => t.id === m.taminotchiId) ?? null;
  const mijozlar = x.mijozlar.map((m): Tomonlar => ({ kind: "m", mijoz: m, taminotchi: juft(m) }));
  const band = new Set(mijozlar.map((m) => m.taminotchi));
  const qolgan = x.taminotchilar.filter((t) => !band.has(t));
  return [...mijozlar, ...qolgan.map((t): Tomonlar => ({ kind: "t", mijoz: null, taminotchi: t }))];
}

/** By either record: a supplier's id also finds the partner whose customer record speaks. */
function hamkorTop(x: Xojalik, kind: string, id: string): Tomonlar {
  // Any kind other than "m" is searched among supplier ids. The pair found keeps its own kind, so
  // asking with "t" can return a pair whose kind is "m".
  const topilgan = juftlar(x).find((j) => (kind === "m" ? j.mijoz : j.taminotchi)?.id === id);
  if (!topilgan) throw topilmadi("Hamkor topilmadi");
  return topilgan;
}

const turi = (j: Tomonlar): HamkorTuri =>
  j.mijoz && j.taminotchi ? "IKKALASI" : j.mijoz ? "MIJOZ" : "TAMINOTCHI";

/**
 * Every partner's row is built first, and the search and type filter then pick from those rows,
 * because the totals need the unfiltered set. Two separate permissions apply: one closes the
 * totals, the other blanks the customer side of each row.
 */
export function hamkorlar(
  x: Xojalik,
  kim: Foydalanuvchi,
  bugun: SanaKalit,
  { tur, q = "", saralash }: { tur?: string; q?: string; saralash?: string },
): HamkorlarJavobi {
  // Both sides' accounts are fetched once as maps, so each row below needs only a lookup by id.
  const [mijozlar, taminotchilar] = [hamkorHisoblari(x, "MIJOZ"), hamkorHisoblari(x, "TAMINOTCHI")];
  const ochiq = summalarOchiq(kim);
  const mijozYashirin = !qatorMumkin(kim, "pul.korish:hamkor-karta");
  const izlanadi = qidiruvKaliti(q);
  const hammasi = juftlar(x).map((j): HamkorQatori => {
    const asosiy = (j.mijoz ?? j.taminotchi)!;
    // Dropping the whole customer account, not just its debt, also keeps it out of the overdue
    // sum, the document count and the nearest due date, which would otherwise hint at the hidden
    // figures.
    const m = mijozYashirin ? undefined : mijozlar.get(j.mijoz?.id ?? "");
    const t = taminotchilar.get(j.taminotchi?.id ?? "");
    // The same calculation serves suppliers too, since it needs only the open documents and
    // today's date.
    const kechikkan = (h: typeof m) => mijozQarzHolati(h?.ochiq ?? [], bugun).kechikkanTiyin;
    // Date keys are strings that sort in calendar order, so the first one left is the earliest due
    // date of either side.
    const muddatlar = [m?.muddat, t?.muddat].filter((s): s is SanaKalit => !!s).sort();
    return {
      kind: j.kind,
      id: asosiy.id,
      nom: asosiy.nom,
      turi: turi(j),
      telefon: asosiy.telefon,
      olinadiTiyin: mijozYashirin ? null : (m?.qarzTiyin ?? 0),
      beriladiTiyin: t?.qarzTiyin ?? 0,
      avansOlinganTiyin: mijozYashirin ? null : (m?.avansTiyin ?? 0),
      avansBerilganTiyin: t?.avansTiyin ?? 0,
      muddatiOtganOlinadiTiyin: kechikkan(m),
      muddatiOtganBeriladiTiyin: kechikkan(t),
      ochiqHujjatSoni: (m?.ochiq.length ?? 0) + (t?.ochiq.length ?? 0),
      engYaqinMuddat: muddatlar[0] ?? null,
    };
  });
  // A partner who is both customer and supplier passes the filter for either type. Name and phone
  // form one search key, so a query may match in either.
  const qatorlar = hammasi.filter(
    (h) =>
      (!tur || h.turi === tur || h.turi === "IKKALASI") &&
      qidiruvKaliti(`${h.nom} ${h.telefon ?? ""}`).includes(izlanadi),
  );
  // The two directions are added, not netted: 300 to receive and 200 to pay rank as 500. A hidden
  // customer debt counts as 0.
  const qarz = (h: HamkorQatori) => (h.olinadiTiyin ?? 0) + (h.beriladiTiyin ?? 0);
  // QARZ puts the largest debt first and NOM sorts by name. Any other value, or none, sorts by the
  // nearest due date. Equal rows fall back to the name.
  qatorlar.sort((a, b) => {
    if (saralash === "QARZ") return qarz(b) - qarz(a) || kodTaqqosla(a.nom, b.nom);
    // Partners without a due date are compared as "9999", which places them after ordinary date
    // keys.
    const muddat =
      saralash === "NOM" ? 0 : kodTaqqosla(a.engYaqinMuddat ?? "9999", b.engYaqinMuddat ?? "9999");
    return muddat || kodTaqqosla(a.nom, b.nom);
  });
  // Of the whole farm, whatever is searched for
  const jami = (
    maydon: "olinadiTiyin" | "beriladiTiyin" | "muddatiOtganOlinadiTiyin" | "muddatiOtganBeriladiTiyin",
  ) => (ochiq ? hammasi.reduce((s, h) => s + (h[maydon] ?? 0), 0) : null);
  // muddatiOtganSoni counts partners, not documents, so one who is late on both sides counts once.
  // It is given even when the sums are closed.
  return {
    hamkorlar: qatorlar,
    jami: {
      olinadiTiyin: mijozYashirin ? null : jami("olinadiTiyin"),
      beriladiTiyin: jami("beriladiTiyin"),
      muddatiOtganSoni: hammasi.filter((h) => h.muddatiOtganOlinadiTiyin || h.muddatiOtganBeriladiTiyin)
        .length,
      muddatiOtganOlinadiTiyin: jami("muddatiOtganOlinadiTiyin"),
      muddatiOtganBeriladiTiyin: jami("muddatiOtganBeriladiTiyin"),
    },
    mijozYashirin,
    summalarYopiq: !ochiq,
  };
}

/**
 * Days past due are filled only when the due date lies strictly before today; a document due
 * today, or one without a due date, gets null. qarzTiyin and qoldiqTiyin both carry what is still
 * owed, while summaTiyin is the document's full amount.
 */
const ochiqHujjat = (h: Hujjat & HujjatPuli, bugun: SanaKalit): OchiqHujjatJavobi => ({
  id: h.id,
  raqam: h.raqam,
  tur: HUJJAT_TURI[h.turi] ?? "OPENING",
  sana: h.sana,
  muddat: h.muddat,
  kunOtdi: h.muddat && h.muddat < bugun ? kunFarqi(h.muddat, bugun) : null,
  qarzTiyin: h.qarzTiyin,
  qoldiqTiyin: h.qarzTiyin,
  summaTiyin: h.jamiTiyin,
});

/**
 * Consulted only when a movement's document does not settle the side. A kind missing from this
 * list then counts as the supplier's.
 */
const MIJOZ_PULI: readonly string[] = [
  "SALE_PAYMENT",
  "CUSTOMER_ADVANCE",
  "SALE_RETURN",
  "CUSTOMER_ADVANCE_REFUND",
];
/**
 * Includes the refund of an advance, so code that must tell a refund apart has to test for it
 * before using this list.
 */
const AVANS: readonly string[] = ["CUSTOMER_ADVANCE", "CUSTOMER_ADVANCE_REFUND", "SUPPLIER_ADVANCE"];

/**
 * The linked document decides first, because the same partner id or kind of money may not be
 * enough to tell the sides apart. idlar also holds entries that are not documents, hence the check
 * of tur. A SUPPLIER_ADVANCE without a document ends up as TAMINOTCHI through the last fallback.
 */
function harakatTomoni(x: Xojalik, p: PulYozuvi): Tomon {
  const hujjat = x.daftar.idlar.get(p.hujjatId ?? "");
  const tomon = hujjat?.tur === "HUJJAT" ? HUJJAT_TOMONI[hujjat.turi] : null;
  return tomon ?? (MIJOZ_PULI.includes(p.pulTuri) ? "MIJOZ" : "TAMINOTCHI");
}

/** Money of one side of a partner, newest first. */
const tomonPuli = (x: Xojalik, tomon: Tomon, id: string | undefined): PulYozuvi[] =>
  id === undefined
    ? []
    : x.daftar.pul
        .filter((p) => !p.bekor && p.hisobId !== null && p.hamkorId === id && harakatTomoni(x, p) === tomon)
        .sort((a, b) => kodTaqqosla(b.sana, a.sana) || b.lahza - a.lahza);

/**
 * Works out one side of the card. The debt stays outside umumiy because the card publishes it
 * under a different name for each side, while the rest is spread in unchanged.
 */
function tomoni(x: Xojalik, tomon: Tomon, id: string, bugun: SanaKalit) {
  const { ochiq, avansTiyin, qarzTiyin } = hamkorHisobi(x, tomon, id);
  const { kechikkanTiyin } = mijozQarzHolati(ochiq, bugun);
  // The usual direction of money for this side. A movement the other way is listed with a minus:
  // 50 000 handed back to a customer is a CHIQIM and shows as -50 000.
  const odatiy = tomon === "MIJOZ" ? "KIRIM" : "CHIQIM";
  return {
    qarzTiyin,
    umumiy: {
      avansTiyin,
      muddatiOtganSoni: ochiq.filter((h) => h.muddat !== null && h.muddat < bugun).length,
      muddatiOtganTiyin: kechikkanTiyin,
      hujjatlar: ochiq.map((h) => ochiqHujjat(h, bugun)),
      tolovlar: tomonPuli(x, tomon, id).map((p) => ({
        id: p.id,
        sana: p.sana,
        avans: AVANS.includes(p.pulTuri),
        summaTiyin: p.turi === odatiy ? p.summaTiyin : -p.summaTiyin,
      })),
    },
  };
}

/** Open orders hold their part of a customer's advance. */
function avansi(x: Xojalik, mijozId: string, avansTiyin: number) {
  // The held part is capped at the advance itself, so the free part cannot fall below zero. With
  // an advance of 100, orders holding 30 leave 70 free, and orders holding 130 leave 0 free and
  // 100 held.
  const bandAvansTiyin = Math.min(avansTiyin, bandAvans(x, mijozId));
  return { erkinAvansTiyin: avansTiyin - bandAvansTiyin, bandAvansTiyin };
}

/**
 * Shared details such as name and phone come from the customer record when there is one. A side
 * without a record stays null through the && chains, so the card tells "not a supplier" apart from
 * "a supplier with no debt".
 */
export function hamkorKartasi(x: Xojalik, kind: string, id: string, bugun: SanaKalit): HamkorKartasi {
  const j = hamkorTop(x, kind, id);
  const asosiy = (j.mijoz ?? j.taminotchi)!;
  const m = j.mijoz && tomoni(x, "MIJOZ", j.mijoz.id, bugun);
  const t = j.taminotchi && tomoni(x, "TAMINOTCHI", j.taminotchi.id, bugun);
  return {
    kind: j.kind,
    id: asosiy.id,
    turi: turi(j),
    nom: asosiy.nom,
    manzil: asosiy.manzil ?? null,
    masul: asosiy.masul ?? null,
    izoh: asosiy.izoh ?? null,
    telefon: asosiy.telefon,
    telefonYashirin: asosiy.telefon,
    mijoz: m && {
      ...m.umumiy,
      customerId: j.mijoz!.id,
      olinadiTiyin: m.qarzTiyin,
      ...avansi(x, j.mijoz!.id, m.umumiy.avansTiyin),
    },
    taminotchi: t && { ...t.umumiy, supplierId: j.taminotchi!.id, beriladiTiyin: t.qarzTiyin },
  };
}

const SAHIFADA = 50;

/**
 * The cursor is an offset into the newest-first list, passed as text. With 120 payments the pages
 * start at "0", "50" and "100", and the last one returns null as the next cursor. An offset past
 * the end gives an empty page and null.
 */
export function hamkorTolovlari(x: Xojalik, kind: string, id: string, kursor: string): HamkorTolovlarJavobi {
  const boshi = Number(kursor);
  // Turns away text that is not a number, fractions and negatives; slice would read a negative
  // offset as counting from the end.
  if (!Number.isInteger(boshi) || boshi < 0) throw notogri("Kursor noto'g'ri");
  const j = hamkorTop(x, kind, id);
  // Each part is already sorted, but joining them breaks the order, so it is sorted again. A
  // movement has exactly one side, so none appears twice.
  const hammasi = [
    ...tomonPuli(x, "MIJOZ", j.mijoz?.id),
    ...tomonPuli(x, "TAMINOTCHI", j.taminotchi?.id),
  ].sort((a, b) => kodTaqqosla(b.sana, a.sana) || b.lahza - a.lahza);
  // Sums cover all payments of the partner, not just the page being returned.
  const jami = (yonalish: string) =>
    hammasi.filter((p) => p.turi === yonalish).reduce((s, p) => s + p.summaTiyin, 0);
  const oxiri = boshi + SAHIFADA;
  return {
    jami: { olinganTiyin: jami("KIRIM"), berilganTiyin: jami("CHIQIM"), soni: hammasi.length },
    qatorlar: hammasi.slice(boshi, oxiri).map((p) => tolovQatori(x, p)),
    keyingiKursor: oxiri < hammasi.length ? String(oxiri) : null,
  };
}

function tolovQatori(x: Xojalik, p: PulYozuvi): HamkorTolovQatori {
  const hujjat = x.daftar.idlar.get(p.hujjatId ?? "");
  const mijoz = harakatTomoni(x, p) === "MIJOZ";
  // The refund is tested first because AVANS contains it as well and would label it a plain
  // advance. After that the direction decides: the usual one is TOLOV for a customer and BERILDI
  // for a supplier, the opposite one is QAYTIM.
  const tur =
    p.pulTuri === "CUSTOMER_ADVANCE_REFUND"
      ? "AVANS_QAYTARISH"
      : AVANS.includes(p.pulTuri)
        ? "AVANS"
        : p.turi === (mijoz ? "KIRIM" : "CHIQIM")
          ? mijoz
            ? "TOLOV"
            : "BERILDI"
          : "QAYTIM";
  return {
    id: p.id,
    yonalish: p.turi,
    tur,
    sana: p.sana,
    summaTiyin: p.summaTiyin,
    hujjat:
      hujjat?.tur === "HUJJAT"
        ? { id: hujjat.id, raqam: hujjat.raqam, tur: HUJJAT_TURI[hujjat.turi] ?? "OPENING" }
        : null,
    kassa: x.hisoblar.find((h) => h.id === p.hisobId)?.nom ?? null,
  };
}

/** Without dates, the last 30 days; without a side, the one that the partner has. */
export function hamkorSverkasi(
  x: Xojalik,
  kind: string,
  id: string,
  s: { dan?: string; gacha?: string; tomon?: string },
  bugun: SanaKalit,
): HamkorSverkasiJavobi {
  const j = hamkorTop(x, kind, id);
  // The supplier side needs both the request and a supplier record, or else the lack of a customer
  // record. Asking for the customer side of a pure supplier therefore still gives TAMINOTCHI, and
  // a partner with both gets MIJOZ by default.
  const tomon: Tomon = (s.tomon === "TAMINOTCHI" && j.taminotchi) || !j.mijoz ? "TAMINOTCHI" : "MIJOZ";
  const gacha = s.gacha ?? bugun;
  // Both end dates are included, so going back 29 days makes 30: up to 30 June starts on 1 June.
  const dan = s.dan ?? kunQosh(gacha, -29);
  // Equal dates pass and give a statement of one day.
  if (dan > gacha) throw notogri("Tugash sanasi boshlanishdan oldin bo'lmaydi");
  const kim = (tomon === "MIJOZ" ? j.mijoz : j.taminotchi)!;
  const odatiy = tomon === "MIJOZ" ? "KIRIM" : "CHIQIM";

  const hujjatlar = x.daftar.hujjatlar.filter((h) => {
    if (h.bekor || h.hamkorId !== kim.id) return false;
    // A purchase is owed for as its goods come in
    if (h.turi === "QABUL") return tomon === "TAMINOTCHI";
    // A return carries no side of its own and takes that of the document it reverses. If that
    // document is not found, the return is left out.
    if (h.turi === "QAYTARISH") {
      const asl = x.daftar.idlar.get(h.hujjatId ?? "");
      return asl?.tur === "HUJJAT" && HUJJAT_TOMONI[asl.turi] === tomon;
    }
    // The purchase itself is skipped because its QABUL documents already carry the debt; counting
    // both would double it.
    return h.turi !== "XARID" && HUJJAT_TOMONI[h.turi] === tomon;
  });
  // An advance from before the books is in no account, and yet it was paid
  const boshlangichAvanslar = x.daftar.pul.filter(
    (p) =>
      !p.bekor &&
      p.hamkorId === kim.id &&
      p.hisobId === null &&
      p.turi === odatiy &&
      p.pulTuri === (tomon === "MIJOZ" ? "CUSTOMER_ADVANCE" : "SUPPLIER_ADVANCE"),
  );
  // Each line raises the debt through qarzgaTiyin and lowers it through tolovTiyin. Lines of all
  // dates are gathered, since those before the period make up the opening debt.
  const qatorlar = [
    ...hujjatlar.map((h) => {
      const qaytarish = h.turi === "QAYTARISH";
      // A return goes into the debt column with a minus, which leaves the payment column to money
      // alone.
      const qarzgaTiyin = qaytarish ? -hujjatJami(h) : hujjatJami(h);
      const matn = `${qaytarish ? "Qaytarish" : h.turi === "QABUL" ? "Qabul" : "Hujjat"} ${h.raqam}`;
      return { sana: h.sana, lahza: h.lahza, matn, qarzgaTiyin, tolovTiyin: 0, qaytarish };
    }),
    ...[...tomonPuli(x, tomon, kim.id), ...boshlangichAvanslar].map((p) => {
      const tolov = p.turi === odatiy;
      // Money given back raises the debt again, so that the lines add up to the closing debt
      return {
        sana: p.sana,
        lahza: p.lahza,
        matn: tolov ? "To'lov" : "Pul qaytarildi",
        qaytarish: false,
        qarzgaTiyin: tolov ? 0 : p.summaTiyin,
        tolovTiyin: tolov ? p.summaTiyin : 0,
      };
    }),
  ].sort((a, b) => kodTaqqosla(a.sana, b.sana) || a.lahza - b.lahza);
  // Net effect of a set of lines on the debt; on the earlier lines it gives the opening balance.
  const tasiri = (royxat: typeof qatorlar) =>
    royxat.reduce((sum, q) => sum + q.qarzgaTiyin - q.tolovTiyin, 0);
  // Both ends count. Lines after gacha fall out of the period and out of the opening debt alike.
  const davrda = qatorlar.filter((q) => q.sana >= dan && q.sana <= gacha);
  // Returns are negative in the lines, so the sign is turned to report them as a positive amount.
  // An opening debt of 1000, documents of 500, returns of 200 and payments of 300 lead to a
  // closing debt of 1000 + 500 - 200 - 300 = 1000.
  const jami = {
    boshlangichTiyin: tasiri(qatorlar.filter((q) => q.sana < dan)),
    hujjatlarTiyin: davrda.filter((q) => !q.qaytarish).reduce((sum, q) => sum + q.qarzgaTiyin, 0),
    qaytarishTiyin: -davrda.filter((q) => q.qaytarish).reduce((sum, q) => sum + q.qarzgaTiyin, 0),
    tolovTiyin: davrda.reduce((sum, q) => sum + q.tolovTiyin, 0),
  };
  return {
    hamkor: { nom: kim.nom },
    tomon,
    dan,
    gacha,
    yonalish: tomon === "MIJOZ" ? "Mijoz bizga qarzdor" : "Biz ta'minotchiga qarzdormiz",
    ...jami,
    ...sverkaYakuni(jami),
    qatorlar: davrda.map(({ sana, matn, qarzgaTiyin, tolovTiyin }) => ({
      sana,
      matn,
      qarzgaTiyin,
      tolovTiyin,
    })),
  };
}

/**
 * Takes a customer record's own id, without the pairing used for the card, so a supplier's debt to
 * the same partner does not enter.
 */
export function mijozQarzi(x: Xojalik, id: string, bugun: SanaKalit): MijozQarzKartasi {
  const mijoz = x.mijozlar.find((m) => m.id === id);
  if (!mijoz) throw topilmadi("Mijoz topilmadi");
  const { ochiq, qarzTiyin } = hamkorHisobi(x, "MIJOZ", id);
  return {
    mijoz: { id, ism: mijoz.nom, qarzTiyin },
    hujjatlar: ochiq.map((h) => ({
      id: h.id,
      raqam: h.raqam,
      turi: h.turi === "SAVDO" ? "SOTUV" : h.turi,
      sana: h.sana,
      muddatSana: h.muddat,
      ...qarzHolati(h.muddat, bugun),
      qoldiqTiyin: h.qarzTiyin,
    })),
    jamlanma: { kechikdiTiyin: mijozQarzHolati(ochiq, bugun).kechikkanTiyin },
  };
}

/**
 * The supplier counterpart of mijozQarzi. A document's toifa is the name of its first line only,
 * and blank when it has no lines.
 */
export function taminotchiQarzi(x: Xojalik, id: string, bugun: SanaKalit): TaminotchiQarzKartasi {
  const kim = x.taminotchilar.find((t) => t.id === id);
  if (!kim) throw topilmadi("Ta'minotchi topilmadi");
  const { ochiq, qarzTiyin } = hamkorHisobi(x, "TAMINOTCHI", id);
  return {
    hamkor: { id, nom: kim.nom, rol: TAMINOTCHI_ROLI, ikonka: TAMINOTCHI_STANDART_IKONKA },
    qarzTiyin,
    kechikkanTiyin: mijozQarzHolati(ochiq, bugun).kechikkanTiyin,
    engYaqinTolov: engYaqinTolov(ochiq, bugun),
    hujjatlar: ochiq.map((h) => {
      const { holat, kun } = qarzHolati(h.muddat, bugun);
      return {
        tur: HUJJAT_TURI[h.turi] ?? "OPENING",
        id: h.id,
        raqam: h.raqam,
        toifa: h.qatorlar[0]?.nom ?? "",
        sana: h.sana,
        muddat: h.muddat,
        holat,
        kechikdiKun: kun,
        qarzTiyin: h.qarzTiyin,
      };
    }),
  };
}

/** What a customer's payment can go to, and where it can lie. */
export function pulMijozi(x: Xojalik, kim: Foydalanuvchi, id: string): PulMijoziJavobi {
  const mijoz = x.mijozlar.find((m) => m.id === id);
  if (!mijoz) throw topilmadi("Mijoz topilmadi");
  const { ochiq, avansTiyin } = hamkorHisobi(x, "MIJOZ", id);
  // Accounts that are not active are left out, so a payment cannot be pointed at one from this
  // answer.
  return {
    mijoz: { id, ism: mijoz.nom, avansTiyin },
    hujjatlar: ochiq.map((h) => ({
      id: h.id,
      raqam: h.raqam,
      tur: HUJJAT_TURI[h.turi] ?? "OPENING",
      qarzTiyin: h.qarzTiyin,
    })),
    kassalar: pulHisoblari(x, kim)
      .hisoblar.filter((h) => h.active)
      .map(({ id: hisobId, nom, turi: hisobTuri, qoldiqTiyin }) => ({
        id: hisobId,
        nom,
        turi: hisobTuri,
        qoldiqTiyin,
      })),
  };
}
