/** The newest build, the oldest that may still run, and where to get one; null where the server named none. */
export interface VersiyaJavobi {
  songgiVersionCode: number | null;
  minVersionCode: number | null;
  apkUrl: string | null;
}

/** Whether the installed build may still run, and whether a newer one exists. */
export type VersiyaQarori = { tur: "yoq" } | { tur: "majburiy" | "bor"; apkUrl: string };

export const TEKSHIRUV_ORALIQ_MS = 900_000;

const musbatButun = (x: unknown): number | null =>
  Number.isInteger(x) && (x as number) > 0 ? (x as number) : null;

/** Null for what is no answer at all: the last decision then stands. */
export function versiyaJavobiniOqi(javob: unknown): VersiyaJavobi | null {
  if (typeof javob !== "object" || javob == null) return null;
  const { songgiVersionCode, minVersionCode, apkUrl } = javob as Record<string, unknown>;
  return {
    songgiVersionCode: musbatButun(songgiVersionCode),
    minVersionCode: musbatButun(minVersionCode),
    apkUrl: typeof apkUrl === "string" && /^https:\/\/\S+$/i.test(apkUrl) ? apkUrl : null,
  };
}

export function versionCodeOqi(matn: string | null): number | null {
  const kod = matn?.trim() ?? "";
  return /^[0-9]{1,10}$/.test(kod) ? musbatButun(Number(kod)) : null;
}

export function versiyaQarori(kod: number | null, javob: VersiyaJavobi | null): VersiyaQarori {
  if (kod == null || !javob?.apkUrl) return { tur: "yoq" };
  const { songgiVersionCode, minVersionCode, apkUrl } = javob;
  if (minVersionCode != null && kod < minVersionCode) return { tur: "majburiy", apkUrl };
  return songgiVersionCode != null && kod < songgiVersionCode ? { tur: "bor", apkUrl } : { tur: "yoq" };
}

/** A clock that was set back must not put the next check off. */
export function tekshirishVaqtimi(
  oxirgi: number | null,
  hozir: number,
  oraliq: number = TEKSHIRUV_ORALIQ_MS,
): boolean {
  return oxirgi == null || hozir < oxirgi || hozir - oxirgi >= oraliq;
}

export interface IlovaIziMalumoti {
  versiya: string | null;
  versionCode: number | null;
  updateId: string | null;
  /** The running bundle came with the installed package. */
  embedded: boolean;
  createdAt: number | null;
}

const ikki = (n: number): string => String(n).padStart(2, "0");

export function ilovaIziMatni(m: IlovaIziMalumoti): string {
  const bosh = `${m.versiya ?? "?"}${m.versionCode == null ? "" : ` (${m.versionCode})`}`;
  if (m.embedded || !m.updateId) return `${bosh} · APK-asl`;
  const t = new Date(m.createdAt ?? Number.NaN);
  const vaqt = Number.isNaN(t.getTime())
    ? ""
    : ` ${ikki(t.getDate())}.${ikki(t.getMonth() + 1)} ${ikki(t.getHours())}:${ikki(t.getMinutes())}`;
  return `${bosh} · OTA${vaqt} · ${m.updateId.slice(0, 6)}`;
}
