import { http } from "@/platform/http";
import { SERVER_SOZLAMASI } from "@/platform/sozlama";
import type { HttpJavob, HttpSorov } from "@/platform/turlar";
import { vaqt } from "@/platform/vaqt";
import { API_MANZIL, API_MANZIL_RAD } from "./manzil";
import { retryAfterMs, serverSanasi } from "./sarlavha";
import { serverBandBelgila, tarmoqHozirOflaynmi, tarmoqSekinSorovKuzat, tarmoqSignal } from "./tarmoq";
import { OFLAYN_GET_KUTISH_MS, PROBA_KUTISH_MS } from "./tarmoqQadam";
import { ApiXato, SorovBekor, tarmoqXatosi } from "./xato";

export const API_KUTISH_MS = 15000;
/** For heavy reports. */
export const API_UZOQ_KUTISH_MS = 60000;
/** For daily records: photos on a slow network, and nothing that may be written twice. */
export const API_ENG_UZOQ_KUTISH_MS = 120000;

export type SorovUsuli = "GET" | "POST" | "PATCH";

/** What the observer of a request learns before the body is read. */
export interface JavobBoshi {
  status: number;
  noStore: boolean;
  json: boolean;
  /** The server's clock, milliseconds. */
  sana: number | null;
}

export interface SorovSozlama {
  tana?: unknown;
  token?: string | null;
  xojalikId?: string | null;
  idempotentKalit?: string | null;
  /** Honoured for GET only: a write that may have reached the server is never given up. */
  signal?: AbortSignal | null;
  kutishMs?: number | null;
  javobKuzat?: (bosh: JavobBoshi) => void;
}

export type SorovFn = (usul: SorovUsuli, yol: string, sozlama?: SorovSozlama) => Promise<unknown>;

type ApiQolgani = [tana?: unknown, idempotentKalit?: string | null, kutishMs?: number | null];

/** The signed-in user's request function: token, farm and refresh are already in it. */
export interface ApiSorov {
  <T = unknown>(usul: "GET", yol: string, ...qolgani: ApiQolgani): Promise<T>;
  /** An accepted write may be answered without a body: then none of the answer's fields is there. */
  <T = unknown>(usul: Exclude<SorovUsuli, "GET">, yol: string, ...qolgani: ApiQolgani): Promise<Partial<T>>;
}

/** Every exchange with the server. Gives the parsed body, or null when it is empty or no JSON. */
export async function sorov(usul: SorovUsuli, yol: string, s: SorovSozlama = {}): Promise<unknown> {
  if (API_MANZIL == null) throw manzilXatosi();
  const signal = usul === "GET" ? (s.signal ?? null) : null;
  if (signal?.aborted) throw new SorovBekor();

  const tayyor = sorovTanasi(usul, s);
  const bekor = new AbortController();
  const bekorQil = () => bekor.abort();
  signal?.addEventListener("abort", bekorQil);
  const taymerniOchir = vaqt.taymer(bekorQil, s.kutishMs ?? odatiyKutish(usul));
  const kuzatuvniTugat = tarmoqSekinSorovKuzat();
  let javob: HttpJavob;
  let tana: unknown;
  try {
    javob = await yokiBekor(
      http.sorov(`${API_MANZIL}/api/v1${yol}`, { ...tayyor, signal: bekor.signal }),
      bekor.signal,
    );
    javobniQabulQil(javob, s.javobKuzat);
    const matn = await yokiBekor(javob.matn(), bekor.signal);
    // The page of a gateway or a foreign Wi-Fi: the server itself hasn't answered
    if (muvaffaqiyatmi(javob) && SAHIFA.test(matn)) throw tarmoqXatosi();
    tana = jsonYokiNull(matn);
    if (tana == null && kesikmi(usul, javob, matn)) throw tarmoqXatosi();
  } catch {
    if (signal?.aborted) throw new SorovBekor();
    tarmoqSignal({ tur: "tarmoqXato" });
    throw tarmoqXatosi();
  } finally {
    signal?.removeEventListener("abort", bekorQil);
    taymerniOchir();
    kuzatuvniTugat();
  }
  if (muvaffaqiyatmi(javob)) return tana;
  throw serverXatosi(javob, tana);
}

/** No JSON begins like this. Such pages also open with a comment, a script or an XML line. */
const SAHIFA = /^\s*</;
const muvaffaqiyatmi = ({ status }: HttpJavob): boolean => status >= 200 && status < 300;
const jsonmi = (javob: HttpJavob): boolean => /json/i.test(javob.header("content-type") ?? "");

/**
 * When the connection breaks inside a body, Android hands over what had come as if that were all. To a reader, who was
 * promised JSON, all that can't be read is such a piece; a write may be answered with a plain word, or with nothing.
 */
const kesikmi = (usul: SorovUsuli, javob: HttpJavob, matn: string): boolean =>
  muvaffaqiyatmi(javob) &&
  jsonmi(javob) &&
  (usul === "GET" ? matn.trim() !== "null" : /^\s*[{["]/.test(matn));

const odatiyKutish = (usul: SorovUsuli): number =>
  usul === "GET" && tarmoqHozirOflaynmi() ? OFLAYN_GET_KUTISH_MS : API_KUTISH_MS;

function sorovTanasi(usul: SorovUsuli, s: SorovSozlama): HttpSorov {
  const headers: Record<string, string> = { accept: "application/json" };
  const tanali = s.tana != null;
  if (tanali) headers["content-type"] = "application/json";
  if (s.token) headers.authorization = `Bearer ${s.token}`;
  if (s.xojalikId) headers["x-xojalik-id"] = s.xojalikId;
  if (s.idempotentKalit) headers["idempotency-key"] = s.idempotentKalit;
  return { method: usul, headers, ...(tanali && { body: JSON.stringify(s.tana) }) };
}

/** Settles with `ish`, or fails as soon as `signal` fires: not every client gives up a body that has begun. */
function yokiBekor<T>(ish: Promise<T>, signal: AbortSignal): Promise<T> {
  return new Promise((hal, rad) => {
    const toxta = () => rad(new Error("bekor"));
    if (signal.aborted) toxta();
    signal.addEventListener("abort", toxta);
    ish.then(hal, rad).finally(() => signal.removeEventListener("abort", toxta));
  });
}

function javobniQabulQil(javob: HttpJavob, kuzat: SorovSozlama["javobKuzat"]): void {
  const hozir = vaqt.hozir();
  tarmoqSignal({ tur: "javob", vaqt: hozir });
  if (javob.status === 503) serverBandBelgila(hozir + kutishSarlavhasi(javob));
  kuzat?.({
    status: javob.status,
    noStore: /no-store/i.test(javob.header("cache-control") ?? ""),
    json: jsonmi(javob),
    sana: serverSanasi(javob.header("date")),
  });
}

const kutishSarlavhasi = (javob: HttpJavob): number =>
  retryAfterMs(javob.header("retry-after"), vaqt.hozir(), vaqt.tasodif(), serverSanasi(javob.header("date")));

function jsonYokiNull(matn: string): unknown {
  try {
    return JSON.parse(matn);
  } catch {
    return null;
  }
}

function serverXatosi(javob: HttpJavob, tana: unknown): ApiXato {
  const x = obyektmi(tana) && obyektmi(tana.xato) ? tana.xato : null;
  return new ApiXato(
    javob.status,
    typeof x?.kod === "string" ? x.kod : "XATO",
    typeof x?.xabar === "string" ? x.xabar : `Server xatosi (${javob.status})`,
    x,
    javob.status === 429 ? kutishSarlavhasi(javob) : null,
  );
}

const obyektmi = (x: unknown): x is Record<string, unknown> =>
  typeof x === "object" && x != null && !Array.isArray(x);

const manzilXatosi = (): ApiXato =>
  new ApiXato(
    null,
    "SOZLAMA",
    API_MANZIL_RAD
      ? "Server manzili xavfsiz emas (https kerak) — soʻrov yuborilmadi"
      : `Server manzili sozlanmagan (${SERVER_SOZLAMASI})`,
  );

/** Any answer at all, of whatever status, means that the server can be reached. Tells the network state nothing. */
export async function salomatlikProbasi(): Promise<boolean> {
  if (API_MANZIL == null) return false;
  const bekor = new AbortController();
  const taymerniOchir = vaqt.taymer(() => bekor.abort(), PROBA_KUTISH_MS);
  try {
    await yokiBekor(
      http.sorov(`${API_MANZIL}/api/v1/salomatlik`, {
        method: "GET",
        headers: { accept: "application/json" },
        signal: bekor.signal,
      }),
      bekor.signal,
    );
    return true;
  } catch {
    return false;
  } finally {
    taymerniOchir();
  }
}
