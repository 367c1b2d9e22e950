/*
 * Lists what an edit changed in a sale and gives each change a label and a value type for display.
 * The two halves are tied by the path in maydon: sotuvTahrirFarqi writes a bare field name for the
 * sale or \"qator:key:field\" for a line, and tahrirMaydonMalumoti reads the last part back.
 */
import { jadvaldan } from "@/domain/core/jadval";
import { type MaydonOzgarishi, ozgarganlar } from "./xarajatTahriri";

export type TahrirQiymatTuri = "mijoz" | "sana" | "matn" | "tiyin" | "miqdor" | "foiz";
export interface TahrirMaydoni {
  yorliq: string;
  tur: TahrirQiymatTuri;
}

/**
 * qoshildi and olibTashlandi are no fields of a line but endings of the paths written for added
 * and removed lines.
 */
export const SOTUV_TAHRIR_MAYDONLARI = {
  mijozId: { yorliq: "Mijoz", tur: "mijoz" },
  sana: { yorliq: "Sana", tur: "sana" },
  muddat: { yorliq: "Muddat", tur: "sana" },
  izoh: { yorliq: "Izoh", tur: "matn" },
  chegirmaTiyin: { yorliq: "Chegirma", tur: "tiyin" },
  jamiTiyin: { yorliq: "Jami", tur: "tiyin" },
  tolanganTiyin: { yorliq: "To'langan", tur: "tiyin" },
  miqdor: { yorliq: "Miqdor", tur: "miqdor" },
  bosh: { yorliq: "Bosh", tur: "miqdor" },
  vaznKg: { yorliq: "Vazn", tur: "miqdor" },
  narxTiyin: { yorliq: "Narx", tur: "tiyin" },
  chegirmaFoiz: { yorliq: "Foiz chegirma", tur: "foiz" },
  manba: { yorliq: "Manba", tur: "matn" },
  qoshildi: { yorliq: "Qator qo'shildi", tur: "matn" },
  olibTashlandi: { yorliq: "Qator olib tashlandi", tur: "matn" },
} as const satisfies Record<string, TahrirMaydoni>;

/**
 * The order here is the order in which the changes of a sale are reported.
 */
const SOTUV_MAYDONLARI = [
  "mijozId",
  "sana",
  "muddat",
  "izoh",
  "chegirmaTiyin",
  "jamiTiyin",
  "tolanganTiyin",
] as const;
const QATOR_MAYDONLARI = ["miqdor", "bosh", "vaznKg", "narxTiyin", "chegirmaFoiz", "manba"] as const;
/** The server writes these as decimals: 12.5 and 12.50 are the same. */
const ONLIK_MAYDONLAR: readonly string[] = ["miqdor", "vaznKg", "chegirmaFoiz"];

type Qiymat = string | number | null | undefined;
export type TahrirQatori = { kalit: string; nom?: Qiymat } & {
  [M in (typeof QATOR_MAYDONLARI)[number]]?: Qiymat;
};
export type TahrirSotuvi = { qatorlar: readonly TahrirQatori[] } & {
  [M in (typeof SOTUV_MAYDONLARI)[number]]?: Qiymat;
};

function onlikTengmi(a: string | null, b: string | null): boolean {
  // Missing or blank values must match exactly: as a number a blank text is 0, and clearing a 0
  // would go unnoticed.
  if (a == null || b == null || !a.trim() || !b.trim()) return a === b;
  return a === b || (Number.isFinite(Number(a)) && Number(a) === Number(b));
}

/**
 * The key is left out because the path already holds it. Undefined fields vanish from the JSON.
 */
const qatorMatni = ({ nom, miqdor, narxTiyin }: TahrirQatori) => JSON.stringify({ nom, miqdor, narxTiyin });

/** What an edit changed: fields of the sale, then its lines, which are matched by their keys. */
export function sotuvTahrirFarqi(eski: TahrirSotuvi, yangi: TahrirSotuvi): MaydonOzgarishi[] {
  // Missing and null count as the same, so an absent field isn't a change.
  const farqlar = ozgarganlar(SOTUV_MAYDONLARI.map((m) => [m, eski[m] ?? null, yangi[m] ?? null]));
  for (const oldingi of eski.qatorlar) {
    const qator = `qator:${oldingi.kalit}`;
    const keyingi = yangi.qatorlar.find((q) => q.kalit === oldingi.kalit);
    if (!keyingi) {
      farqlar.push({ maydon: `${qator}:olibTashlandi`, oldingi: qatorMatni(oldingi), yangi: null });
      continue;
    }
    for (const m of QATOR_MAYDONLARI) {
      // Passing one field at a time leaves farq undefined when it didn't change. A difference in
      // text alone, such as 12.5 and 12.50, is then dropped for decimal fields.
      const [farq] = ozgarganlar([[`${qator}:${m}`, oldingi[m] ?? null, keyingi[m] ?? null]]);
      if (farq && !(ONLIK_MAYDONLAR.includes(m) && onlikTengmi(farq.oldingi, farq.yangi))) farqlar.push(farq);
    }
  }
  for (const qator of yangi.qatorlar) {
    // Lines present on both sides were compared above; here only new keys remain.
    if (eski.qatorlar.some((q) => q.kalit === qator.kalit)) continue;
    farqlar.push({ maydon: `qator:${qator.kalit}:qoshildi`, oldingi: null, yangi: qatorMatni(qator) });
  }
  return farqlar;
}

export function tahrirMaydonMalumoti(maydon: string): TahrirMaydoni {
  // Cuts at the last colon because the line's key may contain colons: \"qator:a:b:chegirmaFoiz\"
  // gives chegirmaFoiz.
  const nom = maydon.startsWith("qator:") ? maydon.slice(maydon.lastIndexOf(":") + 1) : maydon;
  // An unknown field is shown under its own name as plain text instead of failing.
  return jadvaldan<TahrirMaydoni>(SOTUV_TAHRIR_MAYDONLARI, nom) ?? { yorliq: nom, tur: "matn" };
}
