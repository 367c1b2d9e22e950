import { serverLahzasi } from "@/domain/core/lahza";
import { somMatn } from "@/domain/core/pul";
import { kunOy, mahalliySoat, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { aniqMiqdorMatn } from "@/domain/trade/hujjatMiqdori";
import type { MijozHujjati, OrtiqchaIzi, SavdoTarixi, TarixIzi } from "./javoblar";

/** What happened to a sent sale since it was written. */

export interface TarixYozuvi {
  turi: "tahrir" | "bekor" | "yaratildi";
  sarlavha: string;
  kim: string;
  rol: string | null;
  qachon: string;
  sabab: string | null;
  farqlar: { yorliq: string; oldingi: string; yangi: string }[];
  izoh: string | null;
  /** What became of money received beyond the new total. */
  ortiqcha: string | null;
}

const lahzaKuni = (lahza: number) => kunOy(sanaKaliti(lahza));

/** DD.MM · HH:MM, in Tashkent. */
export function lahzaMatni(qachon: string): string {
  const lahza = serverLahzasi(qachon);
  return lahza == null ? "—" : `${lahzaKuni(lahza)} · ${mahalliySoat(lahza)}`;
}

export function tarixVaqtMatni({ qachon, rol }: Pick<TarixYozuvi, "qachon" | "rol">): string {
  return rol?.trim() ? `${lahzaMatni(qachon)} · ${rol.trim().toLowerCase()}` : lahzaMatni(qachon);
}

const sonli = (matn: string, yoz: (son: number) => string) => {
  const son = Number(matn);
  return matn.trim() !== "" && Number.isFinite(son) ? yoz(son) : matn;
};

/** A whole line that was added or removed comes as JSON. */
function qatorMatni(matn: string): string {
  let qator: { nom?: unknown; miqdor?: unknown };
  try {
    qator = JSON.parse(matn);
  } catch {
    return matn;
  }
  const { nom, miqdor } = qator;
  const miqdori = miqdor == null ? "" : sonli(String(miqdor), aniqMiqdorMatn);
  return [typeof nom === "string" ? nom : "", miqdori].filter(Boolean).join(" ") || "—";
}

export function tarixQiymatMatni(tur: string, matn: string | null): string {
  if (!matn) return "—";
  if (matn.startsWith("{")) return qatorMatni(matn);
  switch (tur) {
    case "tiyin":
      return sonli(matn, somMatn);
    case "miqdor":
      return sonli(matn, aniqMiqdorMatn);
    case "sana":
      return sanaMatn(matn);
    case "foiz":
      return `${matn.replace(".", ",")} %`;
    default:
      return matn;
  }
}

export function tarixOrtiqchaMatni(
  { summaTiyin, usul }: Pick<OrtiqchaIzi, "summaTiyin" | "usul">,
  kassaNomi: string | null,
): string {
  const boshi = `Ortiqcha ${somMatn(summaTiyin)} →`;
  if (usul === "AVANS") return `${boshi} avansga`;
  return `${boshi} kassadan qaytarildi${kassaNomi ? ` (${kassaNomi})` : ""}`;
}

/** A cancellation, the edit that followed it and the fields that the edit changed make one entry. */
function guruhlar(izlar: readonly TarixIzi[]): TarixIzi[][] {
  const natija: TarixIzi[][] = [];
  for (const iz of izlar) {
    const joriy = natija[natija.length - 1];
    const bor = (maydon: string) => !!joriy?.some((i) => i.maydon === maydon);
    const yangimi =
      !joriy || iz.maydon === "bekor" || (iz.maydon === "tahrir" && (bor("tahrir") || !bor("bekor")));
    if (yangimi) natija.push([iz]);
    else joriy.push(iz);
  }
  return natija;
}

const TIZIM_MAYDONLARI = ["bekor", "tahrir", "tahrirdan"];

/** The newest first, the making of the sale last. */
export function tarixYozuvlari(
  { izlar, versiyalar }: SavdoTarixi,
  kassaNomi: (id: string) => string | null = () => null,
): TarixYozuvi[] {
  const yozuvlar = guruhlar(izlar).map((guruh): TarixYozuvi => {
    const [boshi] = guruh as [TarixIzi];
    const tahrir = guruh.find((i) => i.maydon === "tahrir");
    const tahrirdan = guruh.find((i) => i.maydon === "tahrirdan");
    const yangiVersiya = tahrir ? tahrir.versiya + 1 : tahrirdan?.versiya;
    const ortiqcha = versiyalar.find((v) => v.versiya === yangiVersiya)?.ortiqcha;
    return {
      ...(yangiVersiya === undefined
        ? { turi: "bekor", sarlavha: "Bekor qilindi" }
        : { turi: "tahrir", sarlavha: "Tahrirlandi" }),
      kim: boshi.kim,
      rol: boshi.rol ?? null,
      qachon: boshi.qachon,
      sabab: boshi.sabab || null,
      farqlar: guruh
        .filter((i) => i.tur !== "tizim" && !TIZIM_MAYDONLARI.includes(i.maydon))
        .map(({ yorliq, tur, oldingi, yangi }) => ({
          yorliq,
          oldingi: tarixQiymatMatni(tur, oldingi),
          yangi: tarixQiymatMatni(tur, yangi),
        })),
      izoh: null,
      ortiqcha: ortiqcha
        ? tarixOrtiqchaMatni(ortiqcha, ortiqcha.kassaId == null ? null : kassaNomi(ortiqcha.kassaId))
        : null,
    };
  });
  yozuvlar.reverse();
  const birinchi = versiyalar.find((v) => v.versiya === 1) ?? versiyalar[0];
  if (birinchi) {
    yozuvlar.push({
      turi: "yaratildi",
      sarlavha: "Yaratildi",
      kim: birinchi.kim,
      rol: null,
      qachon: birinchi.yaratildi,
      sabab: null,
      farqlar: [],
      izoh: `Summa ${somMatn(birinchi.jamiTiyin)}`,
      ortiqcha: null,
    });
  }
  return yozuvlar;
}

export const tarixOzgarishSoni = (yozuvlar: readonly TarixYozuvi[]): number =>
  yozuvlar.filter((y) => y.turi === "tahrir").length;

/** Marks an edited document with the day of its last edit. */
export function tahrirChipiMatni(h: Partial<Pick<MijozHujjati, "versiya" | "tahrirSana">>): string | null {
  if (!h.versiya || h.versiya <= 1 || !h.tahrirSana) return null;
  // Either a day or an instant
  const lahza = h.tahrirSana.length <= 10 ? null : serverLahzasi(h.tahrirSana);
  return `tahrirlangan · ${lahza == null ? kunOy(h.tahrirSana) : lahzaKuni(lahza)}`;
}
