/*
 * Corrects or voids records that are already written, through the writer's tuzat and bekor. Each
 * exported function first refuses when the flock is closed, and the correcting ones then compare
 * the value that the sender last saw with the stored one, so that two people cannot silently
 * overwrite each other. Only after these checks is the new value written, together with the reason
 * read by sababOqi. Stored amounts are in thousandths, while the values compared with the sender's
 * are in whole units.
 */
import type { HaroratTuzatishTanasi } from "@/data/daily/javoblar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { type ZaxiraOgohi, zaxiraOgohlantirishi } from "@/domain/core/sarf";
import type { VaznTuzatishTanasi } from "@/domain/core/vaznTuzatishi";
import type { BekorTanasi, QiymatTuzatishTanasi } from "@/domain/core/yozuvAmali";
import { type Hodisa, qoldiqMing, type Yozuvchi } from "../ledger";
import { donaOqi, type Kelgan, musbatMing, sababOqi } from "../oqish";
import { notogri, Rad } from "../xato";
import type { Birlik } from "./birlik";
import { haroratTekshir, tortishlarOqi } from "./kunlik";

const ochiqmi = (b: Birlik) => {
  if (!b.ochiq) throw new Rad(409, "YOZUV_YOPIQ", b.yopiqMatni);
};

/** Whoever corrects a record has to have seen its present value. */
function oldingiTekshir(oldingi: unknown, joriy: number): void {
  // A value that was not sent becomes NaN, which equals nothing, so leaving it out is refused like
  // a stale one.
  if (Number(oldingi) !== joriy)
    throw new Rad(409, "YOZUV_OZGARGAN", "Yozuv bu orada o'zgargan — sahifani yangilang");
}

/** What is voided belongs to nothing else: a sale's birds come back with the sale only. */
export function bekorQil(d: Yozuvchi, b: Birlik, yozuv: Hodisa, t: Kelgan<BekorTanasi>): void {
  ochiqmi(b);
  // Records made by a document carry its id in asosId; voiding one alone would leave the document
  // without its counterpart.
  if (yozuv.asosId !== null) throw new Rad(409, "HUJJAT_ORQALI", "Bu yozuv o'z hujjati orqali tuzatiladi");
  d.bekor(yozuv, sababOqi(t.sabab));
}

/** Feed or water; the difference goes back to the stock or leaves it. */
export function sarfTuzat(
  d: Yozuvchi,
  b: Birlik,
  yozuv: Hodisa<"YEM"> | Hodisa<"SUV">,
  t: Kelgan<QiymatTuzatishTanasi>,
): ZaxiraOgohi | null {
  ochiqmi(b);
  const eski = yozuv.ming;
  oldingiTekshir(t.oldingi, mingdanBirdanMiqdor(eski));
  const ming = musbatMing(t.qiymat);
  d.tuzat<Hodisa<"YEM"> | Hodisa<"SUV">>(yozuv, { ming }, sababOqi(t.sabab));
  // Only feed taken from a stocked product and corrected upwards can run the stock short, so water
  // and reductions give no warning.
  if (yozuv.tur !== "YEM" || yozuv.mahsulotId === null || ming <= eski) return null;
  const ombor = (d.x.daftar.ombor.get(yozuv.mahsulotId) ?? []).find((o) => o.asosId === yozuv.id);
  if (!ombor) return null;
  const qoldi = qoldiqMing(d.x, yozuv.mahsulotId, { omborId: ombor.omborId });
  // The new amount is added back to the balance, to judge the stock as it stood before this feed
  // was taken.
  return zaxiraOgohlantirishi(mingdanBirdanMiqdor(qoldi + ming), mingdanBirdanMiqdor(ming));
}

export function boshTuzat(
  d: Yozuvchi,
  b: Birlik,
  yozuv: Hodisa<"BOSH">,
  t: Kelgan<QiymatTuzatishTanasi>,
): void {
  ochiqmi(b);
  // Only deaths entered by hand are corrected here; other movements of heads follow their
  // document.
  if (yozuv.asosId !== null || yozuv.turi !== "NOBUD")
    throw new Rad(409, "HUJJAT_ORQALI", "Bu yozuv o'z hujjati orqali tuzatiladi");
  oldingiTekshir(t.oldingi, yozuv.bosh);
  const bosh = donaOqi(t.qiymat, "Bosh");
  if (bosh === null) throw notogri("To'g'ri qiymatni kiriting");
  d.tuzat(yozuv, { bosh }, sababOqi(t.sabab));
}

export function haroratTuzat(
  d: Yozuvchi,
  b: Birlik,
  yozuv: Hodisa<"HARORAT">,
  t: Kelgan<HaroratTuzatishTanasi>,
): void {
  ochiqmi(b);
  oldingiTekshir(t.oldingi, yozuv.haroratC);
  d.tuzat(yozuv, { haroratC: haroratTekshir(t.haroratC) }, sababOqi(t.sabab));
}

/** A place of a weighing: its single weighings, or its heads and total. */
export function vaznTuzat(
  d: Yozuvchi,
  b: Birlik,
  yozuv: Hodisa<"VAZN">,
  t: Kelgan<VaznTuzatishTanasi>,
): void {
  ochiqmi(b);
  const oldingi = (t.oldingi ?? {}) as Kelgan<VaznTuzatishTanasi["oldingi"]>;
  oldingiTekshir(oldingi.olchanganBosh, yozuv.olchanganBosh);
  oldingiTekshir(oldingi.jamiVaznKg, mingdanBirdanMiqdor(yozuv.jamiMing));
  let olchanganBosh = donaOqi(t.olchanganBosh, "O'lchangan bosh") ?? yozuv.olchanganBosh;
  let jamiMing = t.jamiVaznKg === undefined ? yozuv.jamiMing : musbatMing(t.jamiVaznKg, "Jami vazn");
  let { tortishlar } = yozuv;
  if (Array.isArray(t.tortishlar)) {
    const yangi = t.tortishlar as NonNullable<VaznTuzatishTanasi["tortishlar"]>;
    // Places must run 1, 2, 3 without gaps: the old times are matched by position below.
    if (yangi.some((q, i) => q.tartib !== i + 1)) throw notogri("Tortishlar tartibi noto'g'ri");
    // For YAKKA the typed head count is withheld and the one that tortishlarOqi returns is used.
    const bosh = yozuv.usul === "YAKKA" ? null : olchanganBosh;
    const namuna = tortishlarOqi(
      yangi.map((q) => q.kg),
      null,
      bosh,
      yozuv.usul,
    );
    // Single weighings outrank a total sent beside them.
    jamiMing = namuna.jamiMing;
    olchanganBosh = namuna.olchanganBosh ?? olchanganBosh;
    const eski = yozuv.tortishlar ?? [];
    // A corrected weighing keeps the time of its place; one added beyond the old list gets an
    // empty time.
    tortishlar = yangi.map((q, i) => ({ ming: musbatMing(q.kg), vaqt: eski[i]?.vaqt ?? "" }));
  }
  if (olchanganBosh === 0) throw notogri("O'lchangan bosh 0 dan katta bo'lsin");
  d.tuzat(yozuv, { olchanganBosh, jamiMing, ...(tortishlar && { tortishlar }) }, sababOqi(t.sabab));
}
