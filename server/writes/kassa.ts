/*
 * Takes the count of a cash account from entry to booking. kassaSana compares the counted sum with
 * the ledger balance and stores a SANASH document, whose tafsilot keeps both sums, the account's
 * version and the state. A waiting count is later settled by kassaTasdiqla, as approved or as to
 * be counted again. Approval on either path ends in farqniYoz, which turns the difference into
 * ledger entries. The stored version ties a later approval to an account that has not moved since
 * the count.
 */
import type { SanoqQaroriTanasi, SanoqTanasi } from "@/data/money/tanalar";
import { sanaKaliti } from "@/domain/core/sana";
import { farqniDarholQollaydimi, kassaFarqi, yangiAktHolati } from "@/domain/trade/kassaTekshiruvi";
import { KASSA_KAMOMAD_KALITI } from "@/domain/trade/pulHujjat";
import type { Holat } from "../holat";
import { type Hujjat, hisobQoldigi, type Yozuvchi, yozuvTop } from "../ledger";
import { type Kelgan, matnOqi, tiyinOqi } from "../oqish";
import type { Foydalanuvchi } from "../turlar";
import { aktlar, hisobVersiyasi, type KassaAkti, qoldiqKoradi, tasdiqHuquqi } from "../views/kassa";
import { notogri, Rad, ruxsatYoq } from "../xato";
import { xarajatYoz } from "./hujjat";

/** Books the difference of an approved count: a surplus comes in, once confirmed, and a shortage is an expense. */
function farqniYoz(d: Yozuvchi, akt: Hujjat, tafsilot: KassaAkti, tasdiqlandi: boolean): void {
  const { hisobId, sanalganTiyin, tizimTiyin } = tafsilot;
  // Above zero there is more in the till than in the books, below zero less, and at zero nothing
  // is booked.
  const farq = kassaFarqi(sanalganTiyin, tizimTiyin);
  // A surplus may be income that nobody wrote down, so it needs its own confirmation besides the
  // approval.
  if (farq > 0 && !tasdiqlandi)
    throw new Rad(422, "ORTIQCHA_TASDIQ", "Kassada ortiqcha pul chiqdi — yozilmagan kirim bo'lishi mumkin");
  const sana = sanaKaliti(d.lahza);
  if (farq > 0)
    d.pul({ sana, hisobId, turi: "KIRIM", summaTiyin: farq, pulTuri: "SVERKA_ORTIQCHA", asosId: akt.id });
  if (farq >= 0) return;
  const toifaId = d.x.toifalar.find((t) => t.templateKey === KASSA_KAMOMAD_KALITI)?.id;
  if (!toifaId) throw notogri("Kamomad toifasi yo'q");
  // The expense is paid at once from the counted account, which brings its balance down to the
  // count: 95 000 counted against 100 000 gives a difference of -5 000 and an expense of 5 000.
  const summaTiyin = -farq;
  xarajatYoz(d, { sana, toifaId, summaTiyin, tolovlar: [{ hisobId, summaTiyin }], izoh: akt.raqam });
}

/** A count: approved at once when nothing differs or nobody else could approve it, else it waits. */
export function kassaSana(holat: Holat, d: Yozuvchi, kim: Foydalanuvchi, t: Kelgan<SanoqTanasi>): Hujjat {
  const hisob = d.x.hisoblar.find((h) => h.id === t.hisobId && h.active);
  if (!hisob) throw notogri("Hisobni tanlang");
  // One waiting count blocks the next on the same account.
  if (aktlar(d.x, hisob.id).some((a) => a.tafsilot.holat === "KUTILMOQDA"))
    throw new Rad(409, "SVERKA_KUTILMOQDA", "Bu hisobda ko'rib chiqilmagan tekshiruv bor");
  const tizimTiyin = hisobQoldigi(d.x, hisob.id);
  const versiya = hisobVersiyasi(d.x, hisob.id);
  const koradi = qoldiqKoradi(kim);
  // Whoever may see the balance must send back the one they saw; anyone else sends the version, so
  // a change is noticed without the balance being part of their form.
  if (koradi ? t.kutilganTiyin !== tizimTiyin : t.versiya !== versiya)
    throw new Rad(409, "QOLDIQ_OZGARDI", "Hisob qoldig'i o'zgardi — qayta sanang");
  const sanalganTiyin = tiyinOqi(t.sanalganTiyin);
  if (sanalganTiyin === null) throw notogri("Sanalgan summani kiriting");
  const farq = kassaFarqi(sanalganTiyin, tizimTiyin);
  const tafsilot: KassaAkti = {
    hisobId: hisob.id,
    tizimTiyin,
    sanalganTiyin,
    versiya,
    tasdiq: null,
    // Approving a blind count at once would tell the counter that nothing differs
    holat: koradi
      ? yangiAktHolati(farq, farqniDarholQollaydimi(tasdiqHuquqi(holat, d.x, kim)))
      : "KUTILMOQDA",
  };
  // The document comes before the booking because farqniYoz refers to its id and number.
  const akt = d.hujjat({
    turi: "SANASH",
    sana: sanaKaliti(d.lahza),
    izoh: matnOqi(t.izoh, 200),
    qatorlar: [],
    tafsilot,
  });
  if (tafsilot.holat === "TASDIQLANDI") farqniYoz(d, akt, tafsilot, t.minusTasdiq === true);
  return akt;
}

/** The review of a waiting count: approved, or sent back to be counted again. */
export function kassaTasdiqla(
  d: Yozuvchi,
  id: string,
  t: Kelgan<SanoqQaroriTanasi>,
  mumkin: boolean,
): Hujjat {
  const akt = yozuvTop(d.x, "HUJJAT", id);
  const tafsilot = akt.tafsilot as KassaAkti | undefined;
  if (akt.turi !== "SANASH" || !tafsilot) throw notogri("Tekshiruv topilmadi");
  if (tafsilot.holat !== "KUTILMOQDA")
    throw new Rad(409, "SVERKA_YAKUNLANGAN", "Tekshiruv allaqachon ko'rib chiqilgan");
  if (!mumkin) throw ruxsatYoq();
  const izoh = matnOqi(t.izoh, 200);
  const qayta = t.qaror === "QAYTA";
  if (qayta && izoh === null) throw notogri("Qayta sanashga qaytarish uchun sababni yozing");
  // Approval books the difference of the sums taken at the count, which a later movement would
  // make wrong. Sending back books nothing, so it skips this test.
  if (!qayta && hisobVersiyasi(d.x, tafsilot.hisobId) !== tafsilot.versiya)
    throw new Rad(409, "QOLDIQ_OZGARDI", "Sanash paytida harakat bo'ldi — qayta sanang");
  // Both sums and the version are carried over as counted; only the state and the reviewer's mark
  // are new.
  const yangi: KassaAkti = {
    ...tafsilot,
    holat: qayta ? "QAYTA" : "TASDIQLANDI",
    tasdiq: { izoh, kimId: d.kimId, lahza: d.lahza },
  };
  d.ozgartir(akt, { tafsilot: yangi });
  if (!qayta) farqniYoz(d, akt, yangi, t.minusTasdiq === true);
  return akt;
}
