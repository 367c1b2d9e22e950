/*
 * Builds the order list and the card of a single order. Both start from `ahvoli`, which derives an
 * order's state, due date, advance and totals from its lines and deliveries, so the two can't
 * disagree. The list works this out for all orders first, then counts, filters, sorts and cuts a
 * page; the card adds the customer, the sales made and the source of each line. Sums go through
 * `pulsiz` with the user who asks.
 */
import type {
  Buyurtma,
  BuyurtmaFiltri,
  BuyurtmaJamisi,
  BuyurtmaRoyxatJavobi,
  BuyurtmaRoyxatQatori,
  BuyurtmaQatori as QatorJavobi,
} from "@/data/sales/buyurtmaJavoblari";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunFarqi } from "@/domain/core/sana";
import { jamla } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { buyurtmaJami, buyurtmaOchiqmi, buyurtmaTarkibMatn } from "@/domain/trade/buyurtma";
import { type Hujjat, hujjatJami } from "../ledger";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import {
  type BuyurtmaQatorAhvoli,
  buyurtmaAvansi,
  buyurtmalar,
  buyurtmaQatorlari,
  holati,
  topshirilganTiyin,
  topshirishlar,
} from "./buyurtmaAhvoli";
import { summalarOchiq } from "./pul";
import { pulsiz } from "./savdo";

const HAFTA = 7;

/** What the list and the card both say of an order, with all that it was worked out from. */
function ahvoli(x: Xojalik, h: Hujjat, bugun: SanaKalit) {
  // The order of steps matters: the lines give the state, the state tells whether the order is
  // open, and the totals need that along with the advance still held.
  const qatorlar = buyurtmaQatorlari(x, h);
  const holat = holati(qatorlar);
  const ochiq = buyurtmaOchiqmi(holat);
  const avans = buyurtmaAvansi(x, h);
  const jami = buyurtmaJami(qatorlar, avans.qolganAvansTiyin, ochiq, topshirilganTiyin(x, h.id));
  // An order without a due date counts as due on its own date.
  const topshirishSana = h.muddat ?? h.sana;
  // Days left until delivery, negative once the day has passed. A closed order has null, so it can
  // be neither overdue nor due this week.
  const farq = ochiq ? kunFarqi(bugun, topshirishSana) : null;
  const { id, raqam } = h;
  const { jamiTiyin, jamiTaxminiy } = jami;
  const muddatiOtgan = farq !== null && farq < 0;
  return {
    asos: { id, raqam, holat, muddatiOtgan, kunFarqi: farq, topshirishSana, jamiTiyin, jamiTaxminiy },
    qatorlar,
    ochiq,
    avans,
    jami,
  };
}
type Ahvol = ReturnType<typeof ahvoli>;

const FILTRLAR: Record<BuyurtmaFiltri, (a: Ahvol) => boolean> = {
  OCHIQ: (a) => a.ochiq,
  MUDDATI_OTGAN: (a) => a.asos.muddatiOtgan,
  // Today and the six days after it: 0 and 6 pass, 7 doesn't. Overdue orders are below 0 and so
  // never counted here as well.
  BU_HAFTA: ({ asos: { kunFarqi: farq } }) => farq !== null && farq >= 0 && farq < HAFTA,
  TOPSHIRILGAN: (a) => a.asos.holat === "TOPSHIRILDI",
  BEKOR: (a) => a.asos.holat === "BEKOR",
};
export const filtrmi = (x: unknown): x is BuyurtmaFiltri => typeof x === "string" && x in FILTRLAR;

export function buyurtmaRoyxati(
  x: Xojalik,
  kim: Foydalanuvchi,
  s: { bugun: SanaKalit; filtr: BuyurtmaFiltri; boshi: number; limit: number },
): BuyurtmaRoyxatJavobi {
  // Worked out for all orders before filtering, because the totals and counts describe the whole
  // list and stay the same whichever filter or page is asked for.
  const hammasi = buyurtmalar(x).map((h) => ({ h, a: ahvoli(x, h, s.bugun) }));
  const ochiqlar = hammasi.map(({ a }) => a).filter(FILTRLAR.OCHIQ);
  const soni = (filtr: BuyurtmaFiltri) => hammasi.filter(({ a }) => FILTRLAR[filtr](a)).length;
  const jami: BuyurtmaJamisi = {
    ochiqTiyin: jamla(...ochiqlar.map((a) => a.jami.ochiqTiyin)),
    ochiqTaxminiy: ochiqlar.some((a) => a.jami.ochiqTaxminiy),
    holatSonlari: {
      OCHIQ: soni("OCHIQ"),
      MUDDATI_OTGAN: soni("MUDDATI_OTGAN"),
      BU_HAFTA: soni("BU_HAFTA"),
      TOPSHIRILGAN: soni("TOPSHIRILGAN"),
      BEKOR: soni("BEKOR"),
    },
    rezervBosh: ochiqlar.reduce((b, a) => b + a.jami.rezervBosh, 0),
    muddatiOtganSoni: soni("MUDDATI_OTGAN"),
  };
  // Open ones by what is due first, closed ones by the latest
  const yon = s.filtr === "TOPSHIRILGAN" || s.filtr === "BEKOR" ? -1 : 1;
  // With `yon` at 1 the earliest date comes first, and -1 turns this round. Sorting must come
  // before the page is cut, or each page would be ordered only within itself.
  const qatorlar = hammasi
    .filter(({ a }) => FILTRLAR[s.filtr](a))
    .sort((p, q) => yon * kunFarqi(q.a.asos.topshirishSana, p.a.asos.topshirishSana))
    .map(
      ({ h, a }): BuyurtmaRoyxatQatori => ({
        ...a.asos,
        mijoz: mijozi(x, h)?.nom ?? "—",
        tarkibMatn: buyurtmaTarkibMatn(a.qatorlar),
        qatorlar: a.qatorlar.map((q) => ({ bekorMiqdor: mingdanBirdanMiqdor(q.bekorMing) })),
      }),
    );
  // The cursor is the offset of the next page as text. With 45 rows and a limit of 20 the pages
  // hand out "20", "40" and then null; a last page that is exactly full gives null too.
  const oxiri = s.boshi + s.limit;
  return pulsiz(kim, {
    qatorlar: qatorlar.slice(s.boshi, oxiri),
    keyingiKursor: oxiri < qatorlar.length ? String(oxiri) : null,
    jami,
    summalarYopiq: !summalarOchiq(kim),
  });
}

const mijozi = (x: Xojalik, h: Hujjat) => x.mijozlar.find((m) => m.id === h.hamkorId);

export function buyurtmaKartasi(x: Xojalik, kim: Foydalanuvchi, h: Hujjat, bugun: SanaKalit): Buyurtma {
  const { asos, qatorlar, avans, jami } = ahvoli(x, h, bugun);
  const mijoz = mijozi(x, h);
  // The first line that names a batch decides the reservation shown, even if later lines name
  // others.
  const partiyaId = qatorlar.find((q) => q.broilerBatchId)?.broilerBatchId;
  const partiya = x.partiyalar.find((p) => p.id === partiyaId);
  const { bekorTiyin, bekorTaxminiy, ochiqTiyin, ochiqTaxminiy, qoldiqTiyin, vaznFarqiTiyin } = jami;
  // Cancelled sales stay in `sotuvlar` with their `bekor` flag, although `topshirilganTiyin`
  // leaves them out.
  const summalar = pulsiz(kim, {
    jamiTiyin: jami.jamiTiyin,
    topshirilganTiyin: jami.topshirilganTiyin,
    bekorTiyin,
    ochiqTiyin,
    qoldiqTiyin,
    vaznFarqiTiyin,
    sotuvlar: topshirishlar(x, h.id).map((s) => ({
      id: s.id,
      raqam: s.raqam,
      sana: s.sana,
      bekor: s.bekor,
      jamiTiyin: hujjatJami(s),
    })),
  });
  // `summalar` has to follow `asos`: both carry `jamiTiyin`, and the one that went through
  // `pulsiz` is meant to stand.
  return {
    ...asos,
    ...avans,
    ...summalar,
    bekorTaxminiy,
    ochiqTaxminiy,
    mijoz: mijoz ? { ism: mijoz.nom } : null,
    mijozTelefon: mijoz?.telefon ?? null,
    rezerv: partiya ? { partiyaId: partiya.id, partiyaKod: partiya.kod } : null,
    qatorlar: qatorlar.map((q) => qatorJavobi(x, h, q)),
  };
}

function qatorJavobi(x: Xojalik, h: Hujjat, q: BuyurtmaQatorAhvoli): QatorJavobi {
  // The lot is kept on the document's own line and not in the worked-out one, so it is looked up
  // by the line's id.
  const lotId = h.qatorlar.find((y) => y.id === q.id)?.lotId;
  const kodi = (royxat: readonly { id: string; kod: string }[], id: string | null | undefined) =>
    royxat.find((y) => y.id === id)?.kod;
  const manbalar = [
    ["INKUBATSIYA", kodi(x.inkubatsiyalar, q.incubationBatchId)],
    ["PARTIYA", kodi(x.partiyalar, q.broilerBatchId)],
    ["PODA", kodi(x.podalar, q.flockId)],
    ["LOT", kodi(x.lotlar, lotId)],
  ] as const;
  // The first source with a known code wins, so a line with both a batch and a lot is shown under
  // its batch. An id that is null or not found gives no code, and a line without any falls back to
  // "MAHSULOT".
  const manba = manbalar.find(([, kod]) => kod !== undefined);
  const { turi, nom, narxTiyin, narxBirligi, kelgusi } = q;
  // Amounts leave here in whole units. Live birds are kept in thousandths as well, so 12 delivered
  // birds stand as 12000 and go out as 12.
  return {
    id: q.id,
    turi,
    nom: nom ?? "",
    narxTiyin,
    narxBirligi,
    kelgusi,
    miqdor: mingdanBirdanMiqdor(q.miqdorMing),
    topshirilgan: mingdanBirdanMiqdor(q.topshirilganMing),
    bekorMiqdor: mingdanBirdanMiqdor(q.bekorMing),
    manba: manba ? { turi: manba[0], kod: manba[1]! } : { turi: "MAHSULOT", kod: null },
  };
}
