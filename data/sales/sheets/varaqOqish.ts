import { KALK_AMAL_TURLARI, KALK_MAYDONLARI, type KalkHodisasi } from "@/domain/trade/kalkJurnal";
import type { SavdoQatori } from "@/domain/trade/savdoManbasi";
import { SAVDO_QORALAMA_V, type SavdoQoralama, type SavdoVaragi, type TahrirBelgisi } from "./varaq";
import {
  BOSHQA_XOJALIK,
  KOP_VARAQ,
  SAVDO_VARAQ_MAX,
  SAVDO_VARAQLAR_V,
  type SavdoVaraqlarFayli,
} from "./varaqToplami";

/** Reads the open sales of a farm, or says why they can't be read. */

type Xom = Record<string, unknown>;

const obyektmi = (x: unknown): x is Xom => typeof x === "object" && x != null && !Array.isArray(x);
const matnmi = (x: unknown): x is string => typeof x === "string";
const toliqMatnmi = (x: unknown): x is string => matnmi(x) && x !== "";
const matnYokiNull = (x: unknown): x is string | null => x == null || matnmi(x);
const yoqYokiMatn = (x: unknown): boolean => x === undefined || matnmi(x);

const hodisami = (x: unknown): x is KalkHodisasi =>
  obyektmi(x) &&
  matnmi(x.t) &&
  matnYokiNull(x.q) &&
  (KALK_MAYDONLARI as readonly unknown[]).includes(x.m) &&
  (KALK_AMAL_TURLARI as readonly unknown[]).includes(x.a) &&
  yoqYokiMatn(x.v) &&
  yoqYokiMatn(x.n);

type Oqilgan<M extends string, T> = { [K in M]: T | null } & { xato: string | null };

export function qoralamaShakli(x: unknown, xojalikId: string): Oqilgan<"qoralama", SavdoQoralama> {
  const rad = (xato: string) => ({ qoralama: null, xato });
  if (!obyektmi(x)) return rad("obyekt emas");
  if (x.v !== SAVDO_QORALAMA_V) return rad(`noma'lum versiya ${x.v}`);
  if (x.xojalikId !== xojalikId) return rad(BOSHQA_XOJALIK);
  const { qatorlar, jurnal, chegirma, mijoz, yangiIsm, sana, partiya } = x;
  if (!Array.isArray(qatorlar)) return rad("qatorlar yo'q");
  if (!Array.isArray(jurnal)) return rad("jurnal yo'q");
  const buzuq = jurnal.findIndex((h) => !hodisami(h));
  if (buzuq >= 0) return rad(`jurnal ${buzuq + 1}-yozuvi buzuq`);
  if (!matnmi(chegirma) || !matnmi(yangiIsm) || !matnmi(sana)) return rad("maydon turi buzuq");
  if (!matnYokiNull(mijoz)) return rad("mijoz turi buzuq");
  if (partiya !== undefined && !matnmi(partiya)) return rad("partiya turi buzuq");
  const qoralama: SavdoQoralama = {
    v: SAVDO_QORALAMA_V,
    xojalikId,
    qatorlar: qatorlar as SavdoQatori[],
    jurnal: jurnal as KalkHodisasi[],
    chegirma,
    mijoz,
    yangiIsm,
    sana,
    ...(partiya !== undefined && { partiya }),
  };
  return { qoralama, xato: null };
}

export function tahrirBelgisiShakli(x: unknown): TahrirBelgisi | null {
  if (!obyektmi(x)) return null;
  const { saleId, raqam, versiya, sabab, tolanganTiyin, keyinTiyin, kassaId, muddat, izoh, javobsiz } = x;
  const butun =
    toliqMatnmi(saleId) &&
    matnmi(raqam) &&
    Number.isInteger(versiya) &&
    matnmi(sabab) &&
    sabab.trim() !== "" &&
    Number.isInteger(tolanganTiyin) &&
    (keyinTiyin === undefined || Number.isInteger(keyinTiyin)) &&
    [kassaId, muddat, izoh].every(matnYokiNull) &&
    (javobsiz === undefined || typeof javobsiz === "boolean");
  const belgi = { saleId, raqam, versiya, sabab, tolanganTiyin, keyinTiyin, kassaId, muddat, izoh, javobsiz };
  return butun ? (belgi as TahrirBelgisi) : null;
}

function varaqShakli(x: unknown, xojalikId: string, idlar: Set<string>): Oqilgan<"varaq", SavdoVaragi> {
  const rad = (xato: string) => ({ varaq: null, xato });
  const oqilgan = qoralamaShakli(x, xojalikId);
  const { qoralama } = oqilgan;
  if (!qoralama) return rad(oqilgan.xato!);
  const { id, idem, yaratildi, tahrir: xomBelgi } = x as Xom;
  if (!toliqMatnmi(id) || !toliqMatnmi(idem) || !toliqMatnmi(yaratildi)) return rad("id/kalit buzuq");
  if (idlar.has(id)) return rad("id takrorlandi");
  idlar.add(id);
  const tahrir = xomBelgi === undefined ? null : tahrirBelgisiShakli(xomBelgi);
  if (xomBelgi !== undefined && !tahrir) return rad("tahrir belgisi buzuq");
  return { varaq: { ...qoralama, id, idem, yaratildi, ...(tahrir && { tahrir }) }, xato: null };
}

const jsonOqi = (matn: string): { qiymat: unknown } | null => {
  try {
    return { qiymat: JSON.parse(matn) };
  } catch {
    return null;
  }
};

/** Neither a state nor an error: there is nothing to read. */
export function savdoVaraqlarTikla(
  matn: string | null,
  xojalikId: string,
): Oqilgan<"holat", SavdoVaraqlarFayli> {
  const rad = (xato: string) => ({ holat: null, xato });
  if (!matn) return { holat: null, xato: null };
  const json = jsonOqi(matn);
  if (!json) return rad("JSON buzuq");
  const x = json.qiymat;
  if (!obyektmi(x)) return rad("obyekt emas");
  if (x.v !== SAVDO_VARAQLAR_V) return rad(`noma'lum versiya ${x.v}`);
  if (x.xojalikId !== xojalikId) return rad(BOSHQA_XOJALIK);
  if (!matnmi(x.joriy)) return rad("joriy turi buzuq");
  if (!Array.isArray(x.varaqlar)) return rad("varaqlar yo'q");
  if (x.varaqlar.length > SAVDO_VARAQ_MAX) return rad(KOP_VARAQ);
  const idlar = new Set<string>();
  const varaqlar: SavdoVaragi[] = [];
  for (const [i, xom] of x.varaqlar.entries()) {
    const { varaq, xato } = varaqShakli(xom, xojalikId, idlar);
    if (!varaq) return rad(`${i + 1}-varaq: ${xato}`);
    varaqlar.push(varaq);
  }
  const joriy = varaqlar.length === 0 || idlar.has(x.joriy) ? x.joriy : varaqlar.at(-1)!.id;
  return { holat: { v: SAVDO_VARAQLAR_V, xojalikId, joriy, varaqlar }, xato: null };
}

/** The file of a single draft that older versions of the app wrote. */
export function savdoQoralamaTikla(
  matn: string | null,
  xojalikId: string,
): Oqilgan<"qoralama", SavdoQoralama> {
  if (!matn) return { qoralama: null, xato: null };
  const json = jsonOqi(matn);
  return json ? qoralamaShakli(json.qiymat, xojalikId) : { qoralama: null, xato: "JSON buzuq" };
}
