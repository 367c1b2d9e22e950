import { yozuvOzgartirarmi } from "./yozuvTasiri";

/** Recent answers held in memory, per cache trace and path. */
export interface XotiraNusxasi {
  data: unknown;
  olingan: number;
  /** When it was asked for, as a place in the row of all requests: a late older answer never replaces it. */
  tartib: number;
  /** It may lack a record that the server has taken since: loading ahead asks for it again, however young it is. */
  chala: boolean;
}

let oxirgiTartib = 1;
/** The app may have been killed right after a record, so what its disk holds counts as older than one. */
let oxirgiYozuv = 1;
export const keyingiTartib = (): number => ++oxirgiTartib;

/** A copy from the disk has no place in the row. */
export const xotiraNusxasi = (data: unknown, olingan: number, tartib = 0): XotiraNusxasi => ({
  data,
  olingan,
  tartib,
  chala: tartib < oxirgiYozuv,
});

const XOTIRA_EGA_MAX = 4;
const EGA_MAX_YOZUV = 64;

/** A map that forgets what was used longest ago; reading counts as use. */
class YaqinXarita<T> {
  private readonly xarita = new Map<string, T>();
  constructor(private readonly engKop: number) {}

  get size(): number {
    return this.xarita.size;
  }
  has(kalit: string): boolean {
    return this.xarita.has(kalit);
  }
  get(kalit: string): T | undefined {
    const qiymat = this.xarita.get(kalit);
    if (qiymat !== undefined) this.set(kalit, qiymat);
    return qiymat;
  }
  set(kalit: string, qiymat: T): void {
    this.xarita.delete(kalit);
    this.xarita.set(kalit, qiymat);
    if (this.xarita.size > this.engKop) this.xarita.delete(this.xarita.keys().next().value as string);
  }
  delete(kalit: string): void {
    this.xarita.delete(kalit);
  }
  clear(): void {
    this.xarita.clear();
  }
  /** Looking through doesn't count as use. */
  juftlar(): [string, T][] {
    return [...this.xarita];
  }
}

/** What a loader needs of its memory map; a plain Map serves where there is no trace. */
export type EgaXotirasi = Pick<Map<string, XotiraNusxasi>, "get" | "has"> & {
  set(kalit: string, qiymat: XotiraNusxasi): unknown;
  delete(kalit: string): unknown;
};

const egalar = new YaqinXarita<YaqinXarita<XotiraNusxasi>>(XOTIRA_EGA_MAX);

export function xotiraEgasi(iz: string): YaqinXarita<XotiraNusxasi> {
  const bor = egalar.get(iz);
  if (bor) return bor;
  const yangi = new YaqinXarita<XotiraNusxasi>(EGA_MAX_YOZUV);
  egalar.set(iz, yangi);
  return yangi;
}

/** The server has taken a record that was sent to this path. */
export function yozuvQabulQilindi(yozuvYoli: string): void {
  oxirgiYozuv = keyingiTartib();
  for (const [, ega] of egalar.juftlar())
    for (const [yol, nusxa] of ega.juftlar()) nusxa.chala ||= yozuvOzgartirarmi(yozuvYoli, yol);
}

/** Switching farms keeps the other farms' copies; any change of role or rights drops them. */
export function xotiraEgalariniQoldir(izlar: readonly string[]): void {
  for (const [iz] of egalar.juftlar()) if (!izlar.includes(iz)) egalar.delete(iz);
}

export const xotiraEgalariniTozala = (): void => egalar.clear();

// Without a trace the copies live as long as the session's request function
let sorovXotiralari = new WeakMap<object, EgaXotirasi>();

export function yuklashXotirasi(iz: string | null, api: object): EgaXotirasi {
  if (iz != null) return xotiraEgasi(iz);
  const bor = sorovXotiralari.get(api);
  if (bor) return bor;
  const yangi: EgaXotirasi = new Map<string, XotiraNusxasi>();
  sorovXotiralari.set(api, yangi);
  return yangi;
}

/** Signing out: nothing that was on screen stays in memory. */
export function xotiraKeshiniTozala(): void {
  xotiraEgalariniTozala();
  sorovXotiralari = new WeakMap();
}
export const xotiraEgalarSoni = (): number => egalar.size;
