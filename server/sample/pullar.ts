/*
 * Adds the rarer money events to a farm whose ordinary days supply the accounts and the customers.
 * Each event gets a writer for its own day, but they are not written in date order: the two cash
 * counts come last, though they are dated before most of the others. The accounts and the customer
 * "m-4" must exist beforehand.
 */
import { kunQosh } from "@/domain/core/sana";
import { hisobQoldigi } from "../ledger";
import { hisobVersiyasi, type KassaAkti } from "../views/kassa";
import { xaridYoz } from "../writes/hujjat";
import { egaPuli, hamkorTolovi, otkazma } from "../writes/pul";
import { xodimTolovi } from "../writes/xodimPuli";
import type { Hayot } from "./hayot";

/**
 * Millions of som to tiyin, rounded to a thousand som so the result is whole: 0.05 gives 5,000,000
 * tiyin, or 50,000 som.
 */
const mln = (x: number) => Math.round(x * 1000) * 100_000;

/** What everyday trade doesn't bring: a loan of the owner's, a commission, a void, a wage in advance, a recount. */
export function pulNamunalari(h: Hayot): void {
  const kun = (n: number) => kunQosh(h.bugun, n);
  const { x } = h;

  const qarz = { hisobId: "h-bank", izoh: "Yem uchun" };
  egaPuli(h.yozuvchi(kun(-40), 10), {
    ...qarz,
    sana: kun(-40),
    summaTiyin: mln(30),
    pulTuri: "EGA_QARZ_KIRITISH",
  });
  // Pays back 12 of the 30 million lent. The null note has to follow the spread, or the loan's
  // note would return.
  egaPuli(h.yozuvchi(kun(-3), 10), {
    ...qarz,
    sana: kun(-3),
    summaTiyin: mln(12),
    pulTuri: "EGA_QARZ_QAYTARISH",
    izoh: null,
  });
  otkazma(h.yozuvchi(kun(-2), 11, "nigora"), {
    sana: kun(-2),
    manbaId: "h-bank",
    manzilId: "h-karta",
    summaTiyin: mln(5),
    komissiyaTiyin: mln(0.05),
  });

  const d = h.yozuvchi(kun(-1), 15, "nigora");
  const { hujjat } = hamkorTolovi(d, "MIJOZ", {
    hamkorId: "m-4",
    sana: kun(-1),
    hisobId: "h-naqd",
    summaTiyin: mln(1.5),
    avans: true,
  });
  // Voided by the writer that took the payment, so the example leaves a cancelled document behind.
  d.bekor(hujjat, "Boshqa mijozning puli ekan");

  // A customer who also sells litter to the farm
  const mijoz = x.mijozlar.find((m) => m.id === "m-4")!;
  // The supplier is added first because both the customer's link and the purchase need its id.
  const taminotchi = d.qosh(x.taminotchilar, { id: "t-m4", nom: mijoz.nom, telefon: mijoz.telefon });
  d.ozgartir(mijoz, { taminotchiId: taminotchi.id });
  xaridYoz(d, {
    sana: kun(-1),
    taminotchiId: taminotchi.id,
    muddat: kun(9),
    qatorlar: [{ nom: "Qipiq", ming: 2_000_000, birlik: "KG", narxTiyin: 90_000 }],
  });

  // The first seven characters of the date are its year and month, the period the advance belongs
  // to.
  const davr = h.bugun.slice(0, 7);
  xodimTolovi(h.yozuvchi(h.bugun, 8, "nigora"), "olim", {
    turi: "AVANS",
    sana: h.bugun,
    davr,
    hisobId: "h-naqd",
    summaTiyin: mln(0.7),
  });

  // The first count is 250,000 som short and is sent back; the next day's agrees with the books.
  sanoq(h, kun(-12), -mln(0.25), "QAYTA", "Seyfdagi pul sanalmagan");
  sanoq(h, kun(-11), 0, "TASDIQLANDI", null);
}

/** A count of the cash box that is over: its difference was nothing, or was sent back. */
function sanoq(h: Hayot, sana: string, farq: number, holat: KassaAkti["holat"], izoh: string | null): void {
  const d = h.yozuvchi(sana, 18, "nigora");
  // The counted sum is built from the book balance plus the difference, so the gap is exact
  // whatever the farm's earlier days left in the box.
  const tizimTiyin = hisobQoldigi(h.x, "h-naqd", sana);
  // Only a count sent back carries a decision here, dated an hour after the count itself.
  const tasdiq = holat === "QAYTA" ? { izoh, kimId: "botir", lahza: d.lahza + 3_600_000 } : null;
  const tafsilot: KassaAkti = {
    hisobId: "h-naqd",
    holat,
    tizimTiyin,
    sanalganTiyin: tizimTiyin + farq,
    tasdiq,
    versiya: hisobVersiyasi(h.x, "h-naqd"),
  };
  d.hujjat({ turi: "SANASH", sana, qatorlar: [], tafsilot });
}
