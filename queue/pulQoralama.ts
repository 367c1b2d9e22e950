import { serverLahzasi } from "@/domain/core/lahza";
import { mahalliySoat } from "@/domain/core/sana";
import { egaFaylNomi, navbatKalit, navbatKalitTeng } from "./ega";
import { egaRoyxati } from "./hujjat";
import { navbatKorinishNusxa, qatormi } from "./korinish";
import { navbatTartibda } from "./oquvchi";
import type {
  KorinishQatori,
  NavbatHolati,
  NavbatHujjati,
  NavbatIO,
  NavbatKaliti,
  NavbatYozuvi,
} from "./turlar";
import { navbatNatija, navbatTekshiruvi } from "./urinish";

/**
 * Money writes as the money forms build them. Older versions of the app kept them in files of their own, whose
 * format this is too.
 */
export const PUL_QORALAMA_V = 2;
export const PUL_QORALAMA_MAX = 20;
export const PUL_QORALAMA_FAYL_BOSH = "pul-qoralama-";

export type PulQoralamaTuri = "KIRIM" | "TOLOV" | "XARAJAT" | "OTKAZMA" | "XODIM" | "EGA";

/** The money routes, each with the kind of an entry that carries none of its own. */
const MARSHRUT_TURI: ReadonlyMap<string, PulQoralamaTuri> = new Map([
  ["/pul/tolov", "KIRIM"],
  ["/taminotchi/:id/tolov", "TOLOV"],
  ["/xarajat", "XARAJAT"],
  ["/pul/otkazma", "OTKAZMA"],
  ["/pul/xodim/:userId/tolov", "XODIM"],
  ["/pul/ega/kiritish", "EGA"],
  ["/pul/ega/olish", "EGA"],
]);
export const PUL_QORALAMA_MARSHRUTLARI: readonly string[] = [...MARSHRUT_TURI.keys()];
const TURLAR: ReadonlySet<unknown> = new Set(MARSHRUT_TURI.values());
const turmi = (x: unknown): x is PulQoralamaTuri => TURLAR.has(x);

export interface PulQoralamaYozuvi {
  id: string;
  turi: PulQoralamaTuri;
  marshrut: string;
  yol: string;
  tana: unknown;
  idempotencyKey: string;
  yaratildi: string;
  sarlavha: string;
  summaTiyin: number;
  qatorlar: KorinishQatori[];
  xato: string | null;
}

export interface PulQoralamaHujjati extends NavbatKaliti {
  v: typeof PUL_QORALAMA_V;
  royxat: PulQoralamaYozuvi[];
}

export const pulQoralamaKalit = navbatKalit;
export const pulQoralamaKalitTeng = navbatKalitTeng;
export const pulQoralamaYuborishMumkin = navbatKalitTeng;
export const pulQoralamaNomi = (ega: NavbatKaliti): string => egaFaylNomi(PUL_QORALAMA_FAYL_BOSH, ega);
export const pulQoralamaNatija = (status: number | null) => navbatNatija(status, null);

/** The time of day of a record, of the phone or of the server, in Tashkent. */
export function pulQoralamaVaqti(iso: string): string {
  const lahza = serverLahzasi(iso);
  return lahza === null ? "—" : mahalliySoat(lahza);
}

/** A money entry of the queue as the money screens show it. */
export interface PulQoralamaKorinishi {
  id: string;
  turi: PulQoralamaTuri;
  yaratildi: string;
  sarlavha: string;
  summaTiyin: number | null;
  qatorlar: KorinishQatori[];
  xato: string | null;
  holat: NavbatHolati;
  noaniq: boolean;
  tekshiruv: number;
}

export function pulNavbatKorinishlari(h: NavbatHujjati | null): PulQoralamaKorinishi[] {
  return h ? navbatTartibda(h).flatMap((y) => pulKorinishi(y) ?? []) : [];
}

function pulKorinishi(y: NavbatYozuvi): PulQoralamaKorinishi | null {
  const marshrutTuri = MARSHRUT_TURI.get(y.marshrut);
  if (!marshrutTuri) return null;
  const { id, yaratildi, xato, holat, noaniq } = y;
  const { sarlavha, qatorlar, tur, summaTiyin = null } = y.korinish;
  const turi = turmi(tur) ? tur : marshrutTuri;
  const tekshiruv = navbatTekshiruvi(y);
  return { id, turi, yaratildi, sarlavha, summaTiyin, qatorlar, xato, holat, noaniq, tekshiruv };
}

const matnmi = (x: unknown): x is string => typeof x === "string" && x !== "";
const summami = (x: unknown): boolean => Number.isSafeInteger(x) && (x as number) > 0;

/** A clean copy of a valid draft, else null. */
export function qoralamaShakli(x: unknown): PulQoralamaYozuvi | null {
  const q = x as PulQoralamaYozuvi | null;
  if (typeof q !== "object" || q === null) return null;
  const { id, turi, marshrut, yol, tana, idempotencyKey, yaratildi, sarlavha, summaTiyin, xato } = q;
  const togri =
    [id, yol, idempotencyKey, yaratildi, sarlavha].every(matnmi) &&
    turmi(turi) &&
    MARSHRUT_TURI.has(marshrut) &&
    summami(summaTiyin) &&
    Array.isArray(q.qatorlar) &&
    q.qatorlar.every(qatormi) &&
    (xato === null || typeof xato === "string");
  if (!togri) return null;
  const { qatorlar } = navbatKorinishNusxa({ sarlavha, qatorlar: q.qatorlar });
  return { id, turi, marshrut, yol, tana, idempotencyKey, yaratildi, sarlavha, summaTiyin, qatorlar, xato };
}

export const pulQoralamalarBosh = ({ tenantId, userId, xojalikId }: NavbatKaliti): PulQoralamaHujjati => ({
  v: PUL_QORALAMA_V,
  ...(tenantId ? { tenantId } : {}),
  userId,
  xojalikId,
  royxat: [],
});

export type QoralamaTiklash =
  | { holat: "BOSH"; qiymat: PulQoralamaHujjati }
  | { holat: "BUZUQ"; qiymat: PulQoralamaHujjati; xato: string }
  | { holat: "OK"; qiymat: PulQoralamaHujjati; tashlangan: number };

export function pulQoralamalarTikla(matn: string | null, ega: NavbatKaliti): QoralamaTiklash {
  const bosh = pulQoralamalarBosh(ega);
  if (!matn) return { holat: "BOSH", qiymat: bosh };
  const x = egaRoyxati(matn, PUL_QORALAMA_V, ega);
  if (typeof x === "string") return { holat: "BUZUQ", qiymat: bosh, xato: x };
  const royxat = x.royxat.map(qoralamaShakli).filter((q) => q !== null);
  return { holat: "OK", qiymat: { ...bosh, royxat }, tashlangan: x.royxat.length - royxat.length };
}

export function pulQoralamaQosh(
  h: PulQoralamaHujjati,
  q: PulQoralamaYozuvi,
): { ok: true; h: PulQoralamaHujjati } | { ok: false; xato: string } {
  const rad = (xato: string) => ({ ok: false as const, xato });
  if (!MARSHRUT_TURI.has(q.marshrut)) return rad(`Bu amal internetsiz saqlanmaydi (${q.marshrut})`);
  if (!summami(q.summaTiyin)) return rad("Summa noto'g'ri");
  if (!q.idempotencyKey) return rad("Qoralama kaliti yo'q");
  if (h.royxat.some((x) => x.id === q.id || x.idempotencyKey === q.idempotencyKey)) return { ok: true, h };
  if (h.royxat.length >= PUL_QORALAMA_MAX) {
    return rad(
      `Qoralamalar ${PUL_QORALAMA_MAX} tadan oshdi — internet ulanganda ular avtomatik yuboriladi, keyin yangisini saqlang`,
    );
  }
  return { ok: true, h: { ...h, royxat: [...h.royxat, q] } };
}

export const pulQoralamaOchir = (h: PulQoralamaHujjati, id: string): PulQoralamaHujjati => ({
  ...h,
  royxat: h.royxat.filter((q) => q.id !== id),
});

export const pulQoralamaXatoQoy = (h: PulQoralamaHujjati, id: string, xato: string): PulQoralamaHujjati => ({
  ...h,
  royxat: h.royxat.map((q) => (q.id === id ? { ...q, xato } : q)),
});

/** By time of creation, equal times in the order of the file. */
export const yaratilganTartibda = (royxat: readonly PulQoralamaYozuvi[]): PulQoralamaYozuvi[] =>
  [...royxat].sort((a, b) => (a.yaratildi < b.yaratildi ? -1 : a.yaratildi > b.yaratildi ? 1 : 0));

export const pulQoralamaNavbat = (h: PulQoralamaHujjati): PulQoralamaYozuvi[] =>
  yaratilganTartibda(h.royxat.filter((q) => q.xato === null));

export function pulQoralamalarYuklaOqim(io: NavbatIO, ega: NavbatKaliti): PulQoralamaHujjati {
  const nom = pulQoralamaNomi(ega);
  const matn = io.oqi(nom);
  const r = pulQoralamalarTikla(matn, ega);
  if (r.holat === "BUZUQ" && matn) io.zaxira(nom, matn);
  return r.qiymat;
}

export function pulQoralamalarSaqlaOqim(io: NavbatIO, h: PulQoralamaHujjati): void {
  const nom = pulQoralamaNomi(h);
  if (h.royxat.length === 0) io.ochir(nom);
  else io.yoz(nom, JSON.stringify(h));
}
