import { randomUUID } from "node:crypto";
import { yangiHolat } from "@/server/holat";
import { ilovaYarat } from "@/server/ilova";
import { kirishTokeni } from "@/server/token";

type Yetkazuvchi = (yol: string, sorov: RequestInit) => Response | Promise<Response>;

export interface SorovSozlamasi {
  tana?: unknown;
  token?: string;
  "x-xojalik-id"?: string;
  /** Of a write. Each has a fresh one, unless the test repeats or mends a write. */
  "idempotency-key"?: string;
}

/** Sends a request to a sample server as the app would. */
export async function sorovYubor<T>(
  yetkaz: Yetkazuvchi,
  usul: string,
  yol: string,
  { token, tana, ...sarlavha }: SorovSozlamasi,
) {
  const javob = await yetkaz(`/api/v1${yol}`, {
    method: usul,
    headers: {
      "content-type": "application/json",
      "x-xojalik-id": "oqtepa",
      ...(usul !== "GET" && { "idempotency-key": randomUUID() }),
      ...(token && { authorization: `Bearer ${token}` }),
      ...sarlavha,
    },
    body: tana === undefined ? undefined : JSON.stringify(tana),
  });
  const { ok, status, headers } = javob;
  return { ok, status, sarlavha: headers, tana: (await javob.json()) as T };
}

/** A sample server without a port, asked by whoever is named, else by the owner. */
export function sinovServeri(holat = yangiHolat()) {
  const ilova = ilovaYarat(holat);
  // biome-ignore lint/suspicious/noExplicitAny: answers of many shapes
  async function javob<T = any>(
    usul: string,
    yol: string,
    tana?: unknown,
    { kim = "botir", ...sozlama }: Omit<SorovSozlamasi, "tana"> & { kim?: string } = {},
  ) {
    const token = kirishTokeni(holat, kim);
    const j = await sorovYubor<T>(ilova.request, usul, yol, { token, tana, ...sozlama });
    if (j.status >= 500) throw new Error(`${usul} ${yol}: ${JSON.stringify(j.tana)}`);
    return j;
  }
  return {
    holat,
    javob,
    /** The answer's body alone; that of a refusal has its `xato`. */
    // biome-ignore lint/suspicious/noExplicitAny: see above
    sorov: async <T = any>(...s: Parameters<typeof javob>) =>
      (await javob<T & { xato?: { kod: string; xabar: string } }>(...s)).tana,
  };
}
