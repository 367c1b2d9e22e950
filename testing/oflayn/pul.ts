/*
 * Plays a person who fills in the money forms: payments, expenses, wages, transfers and the
 * owner's own money. Each action draws a form from stored copies of accounts, catalogues and
 * partner cards, and lets the app's form code judge it and build the request. Forms judged unfit
 * are mostly dropped without a word. Most requests go to `h.pul` as a function; wages entered as
 * an expense go to `h.navbatli` with a finished body.
 */
import { OFLAYN_YOL, oflaynMijozYoli, oflaynTaminotchiYoli } from "@/data/cache/oflaynYollar";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import type { HamkorKartasi } from "@/data/money/hamkorJavoblari";
import type { KreditorlarRoyxati, PulHisoblariJavobi, PulMijoziJavobi } from "@/data/money/javoblar";
import type { XodimKartaJavobi } from "@/data/money/xodimJavoblari";
import { xodimPuliYoli } from "@/data/money/yollar";
import { kunQosh } from "@/domain/core/sana";
import { tolovPrevyu } from "@/domain/trade/tolov";
import { egaSorovi, mijozTolovi, otkazmaSorovi } from "@/screens/money/forms/pulSorovlari";
import { BOSH_SANA_IZOH } from "@/screens/money/forms/sanaIzoh";
import { hamkorKaliti, taminotchiSorovi, taminotchiTolovi } from "@/screens/money/forms/taminotchi";
import { xodimTolovHisobi, xodimTolovSorovi } from "@/screens/money/wages/xodimTolovi";
import {
  bogKaliti,
  boshXarajat,
  oylikHisobi,
  xarajatHisobi,
  xarajatSorovi,
  xarajatTanasi,
} from "@/screens/purchases/expenses/xarajatFormasi";
import type { Amal, Hayot } from "./hayot";

const hisoblar = (h: Hayot) => h.nusxa<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar).hisoblar;
/**
 * Typed text of whole thousands: a draw of 37 gives "37000".
 */
const summa = (h: Hayot, gacha = 900) => `${h.son(1, gacha)}000`;
/** The payment forms ask for the whole, a part, or nothing at once. */
const REJIMLAR = ["TOLIQ", "QISMAN", "QARZ"] as const;

/**
 * An expense other than wages. Wages go by the same route but have a form of their own below.
 */
const xarajat: Amal = (h) => {
  const katalog = h.nusxa<XarajatKatalogi>(OFLAYN_YOL.xarajatKatalog);
  const bugun = h.bugun();
  const bog = bogKaliti(h.tanla(katalog.boglar));
  // Categories without subcategories are left out, because the second choice needs a list with
  // something in it.
  const toifa = h.tanla(h.tanla(katalog.toifalar.filter((t) => !t.oylikmi && t.quyi.length > 0)).quyi);
  // The amount paid now is filled in whatever the mode is, and the partner may be missing, so some
  // combinations don't make a ready form.
  const m = {
    ...boshXarajat(toifa.id, "JAMI"),
    jami: summa(h, 9000),
    rejim: h.tanla(REJIMLAR),
    hozir: "500",
    kassaId: h.tanla(katalog.kassalar).id,
    muddat: kunQosh(bugun, 9),
    hamkorId: h.tanla([null, ...katalog.hamkorlar])?.id ?? null,
  };
  const muhit = { katalog, boglar: katalog.boglar, bog, birlikli: false, pulda: false, tolovRuxsati: true };
  const hisob = xarajatHisobi(m, muhit);
  // The body can be asserted as present only because the form was found ready. The day is read
  // when the function runs, not when the form was filled.
  if (hisob.tayyor) h.pul(() => xarajatSorovi(hisob, xarajatTanasi(m, hisob, h.bugun())!));
};

const oylik: Amal = (h) => {
  const katalog = h.nusxa<XarajatKatalogi>(OFLAYN_YOL.xarajatKatalog);
  const bugun = h.bugun();
  // The period is the month of today: "2026-01-15" gives "2026-01".
  const m = {
    xodimId: h.tanla(katalog.odamlar).id,
    davr: bugun.slice(0, 7),
    toifaId: null,
    hozir: "1000",
    hisoblangan: summa(h, 5000),
    rejim: h.tanla(REJIMLAR),
    muddat: kunQosh(bugun, 9),
    kassaId: h.tanla(katalog.kassalar).id,
  };
  const { tana } = oylikHisobi(m, { katalog, bog: h.tanla(katalog.boglar), bugun });
  // A form that isn't acceptable gives no body, and nothing is queued.
  if (tana) h.navbatli({ marshrut: "/xarajat", yol: "/xarajat", tana: () => tana });
};

const ega =
  (yonalish: "KIRITISH" | "OLISH"): Amal =>
  (h) => {
    const hisob = h.tanla(hisoblar(h));
    const turi = h.tanla(["KAPITAL", "QARZ"] as const);
    // One builder serves both directions; `yonalish` alone tells putting in from taking out.
    const m = { ...BOSH_SANA_IZOH, yonalish, turi, xom: summa(h, 9000), egaId: null, hisobId: hisob.id };
    const { userId: id } = h.ega;
    h.pul(() => egaSorovi(m, { bugun: h.bugun(), ega: { id, ism: id }, hisob }));
  };

export const pulAmallari = {
  "/pul/tolov": (h) => {
    // The customer comes from the farm itself, but the debts come from the stored card, which may
    // be older.
    const mijozId = h.tanla(h.ferma().x.mijozlar).id;
    const karta = h.nusxa<PulMijoziJavobi>(oflaynMijozYoli(mijozId));
    const fifo = h.ehtimol(0.3);
    const hisob = h.tanla(hisoblar(h));
    const m = {
      ...BOSH_SANA_IZOH,
      mijozId,
      hisobId: hisob.id,
      xom: summa(h, 2000),
      avansga: h.ehtimol(0.3),
      idlar: h.ehtimol(0.3) ? karta.hujjatlar.slice(0, 1).map((x) => x.id) : [],
    };
    // No chosen documents is passed on as null. That also happens when one was wanted but the card
    // has none.
    const idlar = m.idlar.length > 0 ? m.idlar : null;
    // The preview counts in tiyin, so "37000" becomes 3700000. A payment it refuses is dropped,
    // except with `fifo`, which goes on without the preview.
    if (!fifo && tolovPrevyu(karta.hujjatlar, Number(m.xom) * 100, m.avansga, idlar).xato !== null) return;
    h.pul(() =>
      mijozTolovi(m, {
        bugun: h.bugun(),
        hisob,
        mijozNomi: karta.mijoz.ism,
        hujjatlar: karta.hujjatlar,
        fifo,
      }),
    );
  },
  "/taminotchi/:id/tolov": (h) => {
    const { id } = h.tanla(h.ferma().x.taminotchilar.slice(0, 2));
    const karta = h.nusxa<HamkorKartasi>(oflaynTaminotchiYoli(id));
    // The form starts on the supplier whose card is open, so the same key is both the starting and
    // the chosen one.
    const boshKalit = hamkorKaliti("t", id);
    const m = {
      ...BOSH_SANA_IZOH,
      avansmi: false,
      kalit: boshKalit,
      xom: summa(h),
      hisobId: h.tanla(hisoblar(h)).id,
      hujjatId: null,
    };
    // The judgement needs the card, the accounts and the list of creditors together, all from
    // stored copies.
    const t = taminotchiTolovi(m, {
      boshKalit,
      hisoblar: hisoblar(h),
      hisobKeshi: { yangi: false },
      hamkorlar: [],
      kreditorlar: h.nusxa<KreditorlarRoyxati>(OFLAYN_YOL.kreditorlar),
      karta,
      kartaHolati: "tayyor",
    });
    if (t.tayyor) h.pul(() => taminotchiSorovi(m, t, h.bugun()));
  },
  "/xarajat": (h) => (h.ehtimol(0.7) ? xarajat(h) : oylik(h)),
  "/pul/otkazma": (h) => {
    // The first two accounts in either order, so source and destination never coincide.
    // `toReversed` makes a new array and leaves the stored copy as it was. At least two accounts
    // are needed.
    const [manba, manzil] = h.ehtimol(0.5) ? hisoblar(h) : hisoblar(h).toReversed();
    const m = {
      ...BOSH_SANA_IZOH,
      manbaId: manba!.id,
      manzilId: manzil!.id,
      xom: summa(h, 30_000),
      komissiyaXom: h.tanla(["", "500"]),
    };
    h.pul(() => otkazmaSorovi(m, { bugun: h.bugun(), manba: manba!, manzil: manzil! }));
  },
  "/pul/xodim/:userId/tolov": (h) => {
    const xodimId = h.tanla(["botir", "anvar"]);
    const oy = h.bugun().slice(0, 7);
    const turi = h.tanla(["ISH_HAQI", "AVANS"] as const);
    // The card is stored for each worker and month, so the path needs both.
    const karta = h.nusxa<XodimKartaJavobi>(xodimPuliYoli(xodimId, oy));
    const { summaTiyin, xato } = xodimTolovHisobi(turi, karta, summa(h, 1500));
    // Besides an error, a sum of zero or null also ends the action.
    if (xato !== null || !summaTiyin) return;
    const hisob = h.tanla(hisoblar(h));
    h.pul(() =>
      xodimTolovSorovi({ turi, xodimId }, { oy, sana: h.bugun(), hisob, ism: xodimId, summaTiyin }),
    );
  },
  "/pul/ega/kiritish": ega("KIRITISH"),
  "/pul/ega/olish": ega("OLISH"),
} satisfies Record<string, Amal>;
