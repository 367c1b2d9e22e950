/** Recent answers held in memory, per cache trace and path. */
export interface XotiraNusxasi {
  data: unknown;
  olingan: number;
  /** When it was asked for, as a place in the row of all requests: a late older answer never replaces it. */
  tartib: number;
}

let oxirgiTartib = 0;
let yozuvTartibi = 0;
export const keyingiTartib = (): number => ++oxirgiTartib;

/** The server has taken a record of this phone: what was asked for before may lack it. */
export function nusxalarEskirdi(): void {
  yozuvTartibi = keyingiTartib();
}
export const oxirgiYozuv = (): number => yozuvTartibi;
export const nusxaEskimi = ({ tartib }: Pick<XotiraNusxasi, "tartib">): boolean => tartib < yozuvTartibi;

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
  kalitlar(): string[] {
    return [...this.xarita.keys()];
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

/** What the disk alone has told: no answer has come since the app began. */
export function diskdanOlinganlar(iz: string): string[] {
  const xotira = xotiraEgasi(iz);
  return xotira.kalitlar().filter((yol) => xotira.get(yol)?.tartib === 0);
}

/** Switching farms keeps the other farms' copies; any change of role or rights drops them. */
export function xotiraEgalariniQoldir(izlar: readonly string[]): void {
  for (const iz of egalar.kalitlar()) if (!izlar.includes(iz)) egalar.delete(iz);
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
