import { serverUla } from "@/platform/http.memory";
import type { HttpJavob, HttpSorov } from "@/platform/turlar";
import { taymerQoy } from "@/platform/vaqt.memory";
import { qurilmaXotirasi as q } from "@/platform/xotira";
import { soat } from "./soat";

export interface KelganSorov {
  usul: string;
  /** Without the server's address, with the query: "/pul?sana=2026-01-15". */
  yol: string;
  /** Names in lower case. */
  headers: Record<string, string>;
  /** Read as JSON; undefined without a body. */
  // biome-ignore lint/suspicious/noExplicitAny: tests look into bodies of every form
  tana: any;
  vaqt: number;
  /** Values of the ":name" parts of the route. */
  params: Record<string, string>;
}

export interface SkriptJavob {
  status?: number;
  /** Sent as JSON; a text goes out as it stands. */
  tana?: unknown;
  headers?: Record<string, string>;
  /** On the test clock, after the request was handled; Infinity: no answer ever. */
  kechikish?: number;
}

/**
 * `yetmadi` the request never reached the server; `javobsiz` it was handled, its answer got lost; `kesik` the
 * connection broke while the body was read.
 */
export type Uzilish = "yetmadi" | "javobsiz" | "kesik";

/** What happens to one request on its way; with `orniga` the server answers that and handles nothing. */
export interface Nosozlik {
  uzilish?: Uzilish;
  kechikish?: number;
  orniga?: SkriptJavob;
}

type Ishlovchi = (sorov: KelganSorov) => SkriptJavob | Promise<SkriptJavob>;

const uzildi = () => new TypeError("Network request failed");

/** A server for the in-memory `http`; the newest one made is the one that answers. */
export function skriptServer() {
  const yollar: { usul: string; naqsh: RegExp; ish: Ishlovchi }[] = [];
  const server = {
    /** False: no request gets through. */
    aloqa: true,
    /** Each request that reached the server, in order. */
    sorovlar: [] as KelganSorov[],
    /** Taken from the front, one a request. */
    nosozliklar: [] as Nosozlik[],
    /** Answers a method and a path ("/broyler/:id/yem", the query apart); a later rule wins over an earlier. */
    qoy(usul: string, yol: string, javob: SkriptJavob | Ishlovchi): void {
      const naqsh = new RegExp(`^${yol.replace(/:(\w+)/g, "(?<$1>[^/]+)")}$`);
      yollar.unshift({ usul, naqsh, ish: typeof javob === "function" ? javob : () => javob });
    },
    sorov,
  };

  function ishla(manzil: string, s: HttpSorov): ReturnType<Ishlovchi> {
    const url = new URL(manzil);
    const yol = url.pathname.replace(/^\/api\/v1(?=\/)/, "");
    const kelgan: KelganSorov = {
      usul: s.method,
      yol: yol + url.search,
      headers: Object.fromEntries(Object.entries(s.headers).map(([k, v]) => [k.toLowerCase(), v])),
      tana: s.body === undefined ? undefined : JSON.parse(s.body),
      vaqt: q.hozir,
      params: {},
    };
    server.sorovlar.push(kelgan);
    for (const y of yollar) {
      const mos = y.usul === s.method && y.naqsh.exec(yol);
      if (!mos) continue;
      for (const [k, v] of Object.entries(mos.groups ?? {})) kelgan.params[k] = decodeURIComponent(v);
      return y.ish(kelgan);
    }
    return { status: 404, tana: { xato: { kod: "TOPILMADI", xabar: `${s.method} ${yol}` } } };
  }

  function sorov(manzil: string, s: HttpSorov): Promise<HttpJavob> {
    const jarayon = q.jarayon;
    return new Promise((hal, rad) => {
      // What a dead process waits for never arrives, not even as a failure.
      const tirik = () => q.tirik && q.jarayon === jarayon;
      if (!tirik()) return;
      const bekor = () => tirik() && rad(new DOMException("Aborted", "AbortError"));
      if (s.signal?.aborted) return bekor();
      s.signal?.addEventListener("abort", bekor, { once: true });

      const n = server.nosozliklar.shift() ?? {};
      const yetdi = server.aloqa && n.uzilish !== "yetmadi";
      const javobBer = (javob: SkriptJavob) => {
        const tugat = () => {
          if (!tirik()) return;
          if (!yetdi || n.uzilish === "javobsiz") rad(uzildi());
          else hal(javobYasa(javob, n.uzilish === "kesik"));
        };
        const kechikish = n.kechikish ?? javob.kechikish ?? 0;
        if (kechikish > 0) taymerQoy(tugat, kechikish, true);
        else tugat();
      };
      const ishlandi = yetdi ? (n.orniga ?? ishla(manzil, s)) : {};
      if (ishlandi instanceof Promise) void soat.kutsin(ishlandi).then(javobBer);
      else javobBer(ishlandi);
    });
  }

  serverUla(sorov);
  return server;
}

function javobYasa(j: SkriptJavob, kesik: boolean): HttpJavob {
  const headers = new Headers({ date: new Date(q.hozir).toUTCString(), ...j.headers });
  const tana = j.tana === undefined ? "" : typeof j.tana === "string" ? j.tana : JSON.stringify(j.tana);
  const matn = async () => {
    if (kesik) throw uzildi();
    return tana;
  };
  return {
    status: j.status ?? 200,
    header: (nom) => headers.get(nom),
    matn,
    baytlar: async () => new TextEncoder().encode(await matn()),
  };
}
