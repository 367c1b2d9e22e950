/** How this phone describes itself to the server when a device session begins. */

export const PLATFORMALAR = ["ANDROID", "IOS", "WEB"] as const;
export type Platforma = (typeof PLATFORMALAR)[number];

export const QURILMA_MAKS = 60;
export const VERSIYA_MAKS = 20;

export interface QurilmaMetasi {
  qurilma: string | null;
  platforma: Platforma | null;
  ilovaVersiya: string | null;
}

export interface QurilmaKirishi {
  os: string;
  /** The platform's own constants: maker and model on Android, the kind of device and its version on iOS. */
  constants?: unknown;
  version?: unknown;
  userAgent?: unknown;
  ilovaVersiya?: unknown;
}

/** One clean line of at most `maks` characters, or null. */
export function metaMatn(qiymat: unknown, maks: number): string | null {
  if (typeof qiymat !== "string") return null;
  const toza = qiymat.replace(/[\p{Cc}\s]+/gu, " ").trim();
  return Array.from(toza).slice(0, maks).join("").trim() || null;
}

const bosh = (matn: string): string => matn.charAt(0).toUpperCase() + matn.slice(1);

function androidNomi(c: Record<string, unknown>): string | null {
  const brend = metaMatn(c.Brand, QURILMA_MAKS) ?? metaMatn(c.Manufacturer, QURILMA_MAKS);
  const model = metaMatn(c.Model, QURILMA_MAKS);
  if (!brend) return model;
  if (!model) return bosh(brend);
  return model.toLowerCase().startsWith(brend.toLowerCase()) ? model : `${bosh(brend)} ${model}`;
}

function iosNomi(c: Record<string, unknown>, version: unknown): string {
  const tur = c.interfaceIdiom === "pad" ? "iPad" : "iPhone";
  const versiya = metaMatn(c.osVersion, VERSIYA_MAKS) ?? metaMatn(String(version ?? ""), VERSIYA_MAKS);
  return versiya ? `${tur} · iOS ${versiya}` : tur;
}

// the first that matches wins: every browser also names those it descends from
const BRAUZERLAR: [RegExp, string][] = [
  [/Edg\//, "Edge"],
  [/OPR\/|Opera/, "Opera"],
  [/Firefox\//, "Firefox"],
  [/Chrome\/|CriOS\//, "Chrome"],
  [/Safari\//, "Safari"],
];
const TIZIMLAR: [RegExp, string][] = [
  [/Windows/, "Windows"],
  [/Android/, "Android"],
  [/iPhone|iPad|iPod/, "iOS"],
  [/Mac OS X|Macintosh/, "macOS"],
  [/Linux/, "Linux"],
];

export function brauzerNomi(userAgent: unknown): string {
  if (typeof userAgent !== "string" || userAgent === "") return "Brauzer";
  const top = (jadval: [RegExp, string][]) => jadval.find(([naqsh]) => naqsh.test(userAgent))?.[1];
  const tizim = top(TIZIMLAR);
  return (top(BRAUZERLAR) ?? "Brauzer") + (tizim ? ` · ${tizim}` : "");
}

export function qurilmaMetaYasa(k: QurilmaKirishi): QurilmaMetasi {
  const c = (typeof k.constants === "object" && k.constants != null ? k.constants : {}) as Record<
    string,
    unknown
  >;
  const nomlar: Record<string, [Platforma, () => string | null]> = {
    android: ["ANDROID", () => androidNomi(c)],
    ios: ["IOS", () => iosNomi(c, k.version)],
    web: ["WEB", () => brauzerNomi(k.userAgent)],
  };
  const [platforma, nom] = nomlar[k.os] ?? [null, () => null];
  return {
    qurilma: metaMatn(nom(), QURILMA_MAKS),
    platforma,
    ilovaVersiya: metaMatn(k.ilovaVersiya, VERSIYA_MAKS),
  };
}

/** The request body: only what is known; null when nothing is. */
export function sessiyaTanasi(m: QurilmaMetasi): Partial<Record<keyof QurilmaMetasi, string>> | null {
  const { qurilma, platforma, ilovaVersiya } = m;
  const bor = Object.entries({ qurilma, platforma, ilovaVersiya }).filter(([, x]) => x != null);
  return bor.length > 0 ? Object.fromEntries(bor) : null;
}
