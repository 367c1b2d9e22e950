/*
 * Reads three answers about a broiler batch, its page, its history and its report, from unknown
 * JSON into typed objects. Tables pair each field name with a reader, and `maydonlar` applies such
 * a table to an object under a path, so the result types follow from the tables. The readers first
 * make sure of the containers and lists they need, then go into the fields. Several fields may be
 * left out by the server, and the code turns that absence into explicit flags, such as `yashirin`,
 * so that hidden and unknown values stay apart.
 */
import { ShaklXato } from "@/domain/core/shaklXato";
import {
  bayroq,
  birortasi,
  borBolsa,
  ixtiyoriyMatn,
  matn,
  matnlar,
  maydonlar,
  type Obyekt,
  obyekt,
  royxat,
  sanoq,
  sonYokiNull,
  tiyinYokiNull,
} from "./oqish";

// Answers about one broiler batch. The checks run in the order written here, and the first that fails names its path.

/** The server gives these of a day's record together, or none of them. */
export const PARTIYA_YEM_SUV_QAYD_MAYDONLARI = [
  "yemKg",
  "suvLitr",
  "yemSoni",
  "suvSoni",
  "nobud",
  "alohidaNobud",
  "alohidaSaralandi",
] as const;

/**
 * Adding a field here adds it to both the check and the result of `partiyaOqi`.
 */
const PARTIYA = {
  id: matn,
  kod: matn,
  nom: ixtiyoriyMatn,
  nasl: ixtiyoriyMatn,
  masul: ixtiyoriyMatn,
  roomId: ixtiyoriyMatn,
  xona: ixtiyoriyMatn,
  boshlanganSana: matn,
  yoshKun: sonYokiNull,
  bosqich: matn,
  holatMatni: matn,
  kunlikQaydKutiladi: bayroq,
  otaPartiyaKod: ixtiyoriyMatn,
};

/**
 * The three lists fall back to null, not to an empty list, so a caller can tell "not reported"
 * from "nothing outstanding".
 */
const YOPISH = {
  qoldiqTekshirildi: bayroq,
  xarajatTaqsimlandi: bayroq,
  qarzlarYopildi: bayroq,
  qabulsizXaridlar: borBolsa(matnlar, null),
  topshirilmaganBuyurtmalar: borBolsa(matnlar, null),
  tasdiqlanmaganSoyishlar: borBolsa(matnlar, null),
  mumkinmi: bayroq,
};

const BALANS = {
  keldi: sonYokiNull,
  kochirilibKeldi: sonYokiNull,
  nobud: sonYokiNull,
  saralandi: sonYokiNull,
  tirikSotildi: sonYokiNull,
  soyildi: sonYokiNull,
  kochirilibKetdi: sonYokiNull,
  tirikBosh: sonYokiNull,
  nobudUlush: sonYokiNull,
  togrimi: bayroq,
  ogohlantirishlar: matnlar,
};

/**
 * The balance comes in three forms: left out, the live heads alone, or whole. `tirik` is filled
 * for all of them, so callers needn't look into `balans` for the live heads.
 */
function balansOqi(x: unknown) {
  // Only a missing key means hidden. A null goes on to `obyekt` like any other value.
  if (x === undefined) return { tirik: { yashirin: true, qiymat: null }, balans: null };
  const yol = "broyler.balans";
  const b = obyekt(x, yol);
  const kalitlar = Object.keys(b);
  // The short form is known by having this single key: {tirikBosh: 950} gives a visible 950 with
  // `balans` null. One further key, and the whole table is applied.
  if (kalitlar.length === 1 && kalitlar[0] === "tirikBosh")
    return {
      tirik: { yashirin: false, qiymat: sonYokiNull(b.tirikBosh, `${yol}.tirikBosh`) },
      balans: null,
    };
  // The returned list isn't used. The call stands here so that a wrong list is reported before the
  // numbers that precede it in `BALANS`.
  royxat(b.ogohlantirishlar, `${yol}.ogohlantirishlar`);
  const balans = maydonlar(b, yol, BALANS);
  return { tirik: { yashirin: false, qiymat: balans.tirikBosh }, balans };
}

/** A record whose feed and water are hidden has none of those fields; some of them is no such thing. */
function yemSuvYashirinmi(qayd: Obyekt): boolean {
  // Null counts as present here: the server wrote the key, but the value is unknown. With 7
  // fields, 0 missing means visible, 7 hidden, and 3, for example, is an error.
  const yoqlar = PARTIYA_YEM_SUV_QAYD_MAYDONLARI.filter((m) => qayd[m] === undefined).length;
  if (yoqlar === 0) return false;
  if (yoqlar === PARTIYA_YEM_SUV_QAYD_MAYDONLARI.length) return true;
  throw new ShaklXato("broyler.bugungiQayd.yemSuv");
}

/**
 * `yemSuvYashirin` must come from `yemSuvYashirinmi` for the same record, since it decides which
 * reader the counts get.
 */
function qaydOqi(x: Obyekt, yemSuvYashirin: boolean) {
  // When hidden, the two counts are absent and `sanoq` is replaced by a constant 0. That 0 is no
  // measurement, so a caller has to look at `yemSuvYashirin` before showing it.
  const soni = yemSuvYashirin ? () => 0 : sanoq;
  const { sana, ...qayd } = maydonlar(x, "broyler.bugungiQayd", {
    sana: matn,
    yemKg: sonYokiNull,
    suvLitr: sonYokiNull,
    nobud: sonYokiNull,
    ortachaVaznKg: sonYokiNull,
    haroratC: sonYokiNull,
    alohidaNobud: sonYokiNull,
    alohidaSaralandi: sonYokiNull,
    yemSoni: soni,
    suvSoni: soni,
    izoh: ixtiyoriyMatn,
  });
  return { sana, yemSuvYashirin, ...qayd };
}

const BOSQICH_HOLATLARI = ["BAJARILDI", "JORIY", "KUTILMOQDA"] as const;

function bosqichOqi(x: unknown, yol: string) {
  const b = obyekt(x, yol);
  // The status is read ahead of the key and name, so it is the first to be reported when several
  // are wrong.
  const holat = birortasi(BOSQICH_HOLATLARI)(b.holat, `${yol}.holat`);
  return { ...maydonlar(b, yol, { kalit: matn, nom: matn }), holat };
}

/** GET "/broyler/:id". */
export function partiyaOqi(javob: unknown) {
  // The containers and lists up to `yemTurlari` are checked before the fields inside them. Moving
  // a line changes which path is named when an answer has several errors.
  const x = obyekt(javob, "broyler");
  const partiya = obyekt(x.partiya, "broyler.partiya");
  const qayd = obyekt(x.bugungiQayd, "broyler.bugungiQayd");
  const yopish = obyekt(x.yopish, "broyler.yopish");
  const bosqichlar = royxat(x.bosqichlar, "broyler.bosqichlar");
  const yemTurlari = royxat(x.yemTurlari, "broyler.yemTurlari");
  const { tirik, balans } = balansOqi(x.balans);
  // Settled before the record is read, because a record with some of the feed and water fields
  // should fail as a whole, not at one of its counts.
  const yashirin = yemSuvYashirinmi(qayd);
  // The origin is optional, and both a missing key and null give null. Once present, it must have
  // the incubator's code, while the parent flock's code may be absent.
  const kelibChiqish =
    x.kelibChiqish === undefined || x.kelibChiqish === null
      ? null
      : maydonlar(obyekt(x.kelibChiqish, "broyler.kelibChiqish"), "broyler.kelibChiqish", {
          inkubatorKod: matn,
          onaPodaKod: ixtiyoriyMatn,
        });
  return {
    partiya: maydonlar(partiya, "broyler.partiya", PARTIYA),
    tirik,
    balans,
    bugungiQayd: qaydOqi(qayd, yashirin),
    yemTurlari: yemTurlari.map((y, i) => {
      // The index in the path points to the entry: a bad name in the second feed is reported under
      // broyler.yemTurlari[1].
      const yol = `broyler.yemTurlari[${i}]`;
      return maydonlar(obyekt(y, yol), yol, { id: matn, nom: matn, qoldiqKg: sonYokiNull });
    }),
    oxirgiYemMahsulotId: ixtiyoriyMatn(x.oxirgiYemMahsulotId, "broyler.oxirgiYemMahsulotId"),
    bosqichlar: bosqichlar.map((b, i) => bosqichOqi(b, `broyler.bosqichlar[${i}]`)),
    yopish: maydonlar(yopish, "broyler.yopish", YOPISH),
    kelibChiqish,
  };
}

/** GET "/broyler/:id/tarix". */
export function partiyaTarixOqi(javob: unknown) {
  const x = obyekt(javob, "tarix");
  const hodisalar = royxat(x.hodisalar, "tarix.hodisalar");
  // `kelishdaNobud` may be null in the result for two reasons. If the key was missing,
  // `nobudYashirin` is true; if the server wrote null, it is false and the number is simply
  // unknown.
  return {
    ...maydonlar(x, "tarix", {
      kod: matn,
      boshlanganSana: matn,
      keldi: sonYokiNull,
      kelishdaNobud: sonYokiNull,
    }),
    nobudYashirin: x.kelishdaNobud === undefined,
    hodisalar: hodisalar.map((h, i) => {
      const yol = `tarix.hodisalar[${i}]`;
      return maydonlar(obyekt(h, yol), yol, {
        id: matn,
        sana: matn,
        turi: matn,
        nom: matn,
        bosh: sonYokiNull,
        izoh: ixtiyoriyMatn,
      });
    }),
  };
}

/**
 * For flags that an answer may lack; the fallback is false.
 */
const bayroqYokiYoq = borBolsa(bayroq, false);

/**
 * No seal gives null, whether the key is missing or null.
 */
function muhrOqi(x: unknown) {
  if (x === undefined || x === null) return null;
  // The two difference flags are taken out of the rest so that the result carries them under other
  // names, `umumiyKech` and `xaridKech`.
  const { umumiyFarq, xaridFarq, ...muhr } = maydonlar(obyekt(x, "hisobot.muhr"), "hisobot.muhr", {
    holat: birortasi(["MUHR", "MUHRSIZ_ESKI", "OCHIQ"]),
    farq: bayroq,
    jonliFoydaTiyin: tiyinYokiNull,
    umumiyFarq: bayroqYokiYoq,
    xaridFarq: bayroqYokiYoq,
  });
  return { ...muhr, umumiyKech: umumiyFarq, xaridKech: xaridFarq };
}

/**
 * Of the documents only the number is kept. The entries themselves aren't looked at, so a list of
 * three gives 3 whatever it holds.
 */
const soni = (x: unknown, yol: string) => royxat(x, yol).length;

/** GET "/hisobot/partiya/:id". */
export function partiyaHisobotOqi(javob: unknown) {
  const x = obyekt(javob, "hisobot");
  const tannarx = obyekt(x.tannarx, "hisobot.tannarx");
  const qoldiq = obyekt(x.qoldiq, "hisobot.qoldiq");
  const usul = obyekt(x.usul, "hisobot.usul");
  const hujjatlar = obyekt(x.hujjatlar, "hisobot.hujjatlar");
  // `umumiyXato` is null both without `umumiyTafsil` and when that object has no error text, so
  // null alone doesn't prove that the details were there. The purchase error comes from inside
  // `tannarx`, though it is returned beside it.
  return {
    ...maydonlar(x, "hisobot", { dastlabki: bayroq, sofSavdoTiyin: tiyinYokiNull }),
    tannarx: maydonlar(tannarx, "hisobot.tannarx", {
      jojaTiyin: tiyinYokiNull,
      yemTiyin: tiyinYokiNull,
      xizmatTiyin: tiyinYokiNull,
      // Older servers know no purchases
      xaridTiyin: borBolsa(tiyinYokiNull, 0),
      umumiyUlushTiyin: tiyinYokiNull,
      jamiTiyin: tiyinYokiNull,
      jojaNarxKiritilmagan: bayroqYokiYoq,
    }),
    foydaTiyin: tiyinYokiNull(x.foydaTiyin, "hisobot.foydaTiyin"),
    muhr: muhrOqi(x.muhr),
    umumiyXato:
      x.umumiyTafsil === undefined || x.umumiyTafsil === null
        ? null
        : ixtiyoriyMatn(obyekt(x.umumiyTafsil, "hisobot.umumiyTafsil").xato, "hisobot.umumiyTafsil.xato"),
    xaridXato: ixtiyoriyMatn(tannarx.xaridXato, "hisobot.tannarx.xaridXato"),
    qoldiq: maydonlar(qoldiq, "hisobot.qoldiq", { tirikBosh: sonYokiNull, sotilmaganGoshtKg: sonYokiNull }),
    usul: maydonlar(usul, "hisobot.usul", {
      joja: matn,
      yem: matn,
      xizmat: matn,
      xarid: borBolsa(matn, null),
      umumiy: matn,
    }),
    hujjatSoni: maydonlar(hujjatlar, "hisobot.hujjatlar", {
      sotuvlar: soni,
      xarajatlar: soni,
      xaridlar: soni,
      boshqaXaridlar: borBolsa(soni, 0),
    }),
  };
}
