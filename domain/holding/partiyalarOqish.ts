/*
 * Reads the server's ready-made group list, one page of units with the sums of the whole, into the
 * type that `holdingPartiyalar` also produces. `holdingPartiyalarOqi` checks the date, the filters
 * and the paging, then hands rows to `hpQator` and sums to `hpQism`, each with a path that grows
 * on the way down. Nullable values need their key to be present, and a unit's age must be in the
 * measure that fits its direction. Sums are taken as sent and not recomputed, since a page of rows
 * wouldn't add up to them.
 */
import { sanaKalitMi } from "@/domain/core/sana";
import { ShaklXato } from "@/domain/core/shaklXato";
import type { HoldingJami } from "./jamlanma";
import {
  bayroq,
  birortasi,
  chekliSon,
  matn,
  maydonlar,
  type Obyekt,
  obyekt,
  royxat,
  sonYokiNull,
  xavfsizSanoq,
} from "./oqish";
import { type HoldingYonalishi, YONALISHLAR } from "./panel";
import type { GuruhPartiyasi, HoldingPartiyalari, PartiyaJamlari } from "./partiyalar";

/**
 * Start of the error paths in this reader.
 */
const ILDIZ = "partiyalar";

/** These answers leave no key out: null is written where there is nothing. */
function kalitBor(x: Obyekt, kalit: string, yol: string): void {
  // Null passes, undefined doesn't. `sonYokiNull` gives null as a valid result, so a key left out
  // by mistake could otherwise pass for an unknown number.
  if (x[kalit] === undefined) throw new ShaklXato(`${yol}.${kalit}`);
}
/**
 * Only null is let through as null; a missing key goes to `matn` as undefined.
 */
const matnYokiNull = (x: unknown, yol: string): string | null => (x === null ? null : matn(x, yol));

function hpQator(x: unknown, yol: string): GuruhPartiyasi {
  const q = obyekt(x, yol);
  const turi = birortasi(YONALISHLAR)(q.turi, `${yol}.turi`);
  const yosh = obyekt(q.yosh, `${yol}.yosh`);
  // The list of allowed units has one entry, chosen by the direction read just before: a broiler
  // batch with "hafta" fails here, as does a flock with "kun".
  const birlik = birortasi([turi === "BROYLER" ? "kun" : "hafta"])(yosh.birlik, `${yol}.yosh.birlik`);
  const holat = birortasi(["faol", "yopilgan"])(q.holat, `${yol}.holat`);
  const faol = bayroq(q.faol, `${yol}.faol`);
  // Both keys are checked before their numbers are read, so a missing one is reported under its
  // own path.
  kalitBor(q, "tirikBosh", yol);
  kalitBor(yosh, "qiymat", `${yol}.yosh`);
  const asos = maydonlar(q, yol, {
    id: matn,
    kod: matn,
    nom: matnYokiNull,
    roomId: matnYokiNull,
    xona: matnYokiNull,
    tirikBosh: sonYokiNull,
  });
  const qiymat = sonYokiNull(yosh.qiymat, `${yol}.yosh.qiymat`);
  // A second pass over the same row, so these texts are checked after the age. `holatMatni` is
  // taken out to stand before `faol` in the result, and the farm's fields close it.
  const { holatMatni, ...xojalik } = maydonlar(q, yol, { holatMatni: matn, farmId: matn, xojalikNom: matn });
  return { turi, ...asos, yosh: { qiymat, birlik }, holatMatni, faol, holat, ...xojalik };
}

const hpSatr = (x: unknown, yol: string): string => matn(x, yol);

/**
 * One sum: `malum` has to be a finite number, while `toliq` may be null.
 */
function hpQism(x: unknown, yol: string): HoldingJami {
  const j = obyekt(x, yol);
  const toliq = sonYokiNull(j.toliq, `${yol}.toliq`);
  const malum = chekliSon(j.malum, `${yol}.malum`);
  kalitBor(j, "toliq", yol);
  const sonlar = maydonlar(j, yol, { kiritgan: xavfsizSanoq, jami: xavfsizSanoq });
  const royxatYoli = `${yol}.nomalumXojaliklar`;
  // Each farm id is read with its index, so a wrong one can be found in the list.
  const nomalumXojaliklar = royxat(j.nomalumXojaliklar, royxatYoli).map((id, i) =>
    hpSatr(id, `${royxatYoli}[${i}]`),
  );
  return { malum, toliq, ...sonlar, nomalumXojaliklar };
}

/**
 * Shared by the overall sums and those by direction, which keeps the two in the same shape.
 */
const JAMLAR = { partiya: hpQism, tirik: hpQism };

export interface HoldingPartiyalarJavobi extends HoldingPartiyalari {
  bugun: string;
  holat: "faol" | "yopilgan" | "hammasi";
  /** Null for all directions. */
  yonalish: HoldingYonalishi | null;
  sahifa: number;
  hajm: number;
}

/** The server's answer of the group's list. */
export function holdingPartiyalarOqi(javob: unknown): HoldingPartiyalarJavobi {
  const x = obyekt(javob, ILDIZ);
  // The check also narrows `x.bugun`, which is why it can be returned below without a cast.
  if (!sanaKalitMi(x.bugun)) throw new ShaklXato(`${ILDIZ}.bugun`);
  const holat = birortasi(["faol", "yopilgan", "hammasi"])(x.holat, `${ILDIZ}.holat`);
  const jami = obyekt(x.jami, `${ILDIZ}.jami`);
  const yonalishlar = obyekt(jami.yonalish, `${ILDIZ}.jami.yonalish`);
  const toliq = bayroq(x.toliq, `${ILDIZ}.toliq`);
  // Null is the server's way to say that no direction was chosen. A missing key isn't taken for it
  // and goes to `birortasi`.
  const yonalish = x.yonalish === null ? null : birortasi(YONALISHLAR)(x.yonalish, `${ILDIZ}.yonalish`);
  const sahifalash = maydonlar(x, ILDIZ, { sahifa: xavfsizSanoq, hajm: xavfsizSanoq });
  const qatorlar = royxat(x.qatorlar, `${ILDIZ}.qatorlar`).map((q, i) =>
    hpQator(q, `${ILDIZ}.qatorlar[${i}]`),
  );
  // Read on its own and not compared with `qatorlar.length`, which is that of one page.
  const jamiQator = xavfsizSanoq(x.jamiQator, `${ILDIZ}.jamiQator`);
  const jamlar = maydonlar(jami, `${ILDIZ}.jami`, JAMLAR);
  const yonalishJami = (y: unknown, yol: string): PartiyaJamlari => maydonlar(obyekt(y, yol), yol, JAMLAR);
  // All three directions are listed, so a direction without units must still come with its sums.
  const yonalishBoyicha = maydonlar(yonalishlar, `${ILDIZ}.jami.yonalish`, {
    BROYLER: yonalishJami,
    TUXUMCHI: yonalishJami,
    ONA_PODA: yonalishJami,
  });
  const nomalumXojaliklar = royxat(x.nomalumXojaliklar, `${ILDIZ}.nomalumXojaliklar`).map((f, i) => {
    const yol = `${ILDIZ}.nomalumXojaliklar[${i}]`;
    return maydonlar(obyekt(f, yol), yol, { farmId: matn, nom: matn, sabab: matn });
  });
  return {
    bugun: x.bugun,
    holat,
    yonalish,
    ...sahifalash,
    qatorlar,
    jamiQator,
    jami: { ...jamlar, yonalish: yonalishBoyicha },
    nomalumXojaliklar,
    ...maydonlar(x, ILDIZ, { xojalikSoni: xavfsizSanoq, hisoblanganXojalikSoni: xavfsizSanoq }),
    toliq,
  };
}
