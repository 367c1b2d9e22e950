import { topuvchi } from "@/domain/core/matn";

/** The expense catalogue, as far as choosing from it needs it. */
export interface TanlovKatalogi {
  /** Top categories in display order. */
  toifalar: readonly {
    id: string;
    nom: string;
    /** The group of wages. */
    oylikmi: boolean;
    quyi: readonly { id: string; nom: string; templateKey: string | null; ikonka: string | null }[];
  }[];
  /** Ids of the sub-categories in frequent use. */
  kop?: readonly string[];
}

/** A sub-category together with its parent. */
export interface TanlanganToifa {
  id: string;
  nom: string;
  templateKey: string | null;
  ikonka: string | null;
  otaId: string;
  otaNom: string;
  oylikmi: boolean;
}

export interface ToifaGuruhi {
  ota: { id: string; nom: string };
  quyi: TanlanganToifa[];
}

export const KOP_CHIP_SONI = 6;

type KatalogToifasi = TanlovKatalogi["toifalar"][number];

const tanlangan = (ota: KatalogToifasi, quyi: KatalogToifasi["quyi"][number]): TanlanganToifa => ({
  id: quyi.id,
  nom: quyi.nom,
  templateKey: quyi.templateKey,
  ikonka: quyi.ikonka,
  otaId: ota.id,
  otaNom: ota.nom,
  oylikmi: ota.oylikmi,
});

export function toifaTop(katalog: TanlovKatalogi, id: string | null | undefined): TanlanganToifa | null {
  if (!id) return null;
  for (const ota of katalog.toifalar) {
    const quyi = ota.quyi.find((q) => q.id === id);
    if (quyi) return tanlangan(ota, quyi);
  }
  return null;
}

/** Repeated and unknown ids take no place. */
export function kopChiplar(katalog: TanlovKatalogi): TanlanganToifa[] {
  const chiplar = new Map<string, TanlanganToifa>();
  for (const id of katalog.kop ?? []) {
    if (chiplar.size === KOP_CHIP_SONI) break;
    const toifa = toifaTop(katalog, id);
    if (toifa) chiplar.set(id, toifa);
  }
  return [...chiplar.values()];
}

export const barchaToifalarSoni = (katalog: TanlovKatalogi): number =>
  katalog.toifalar.reduce((soni, ota) => soni + ota.quyi.length, 0);

/** A match of the parent's name keeps all that is under it. */
export function toifaGuruhlari(katalog: TanlovKatalogi, qidiruv: string): ToifaGuruhi[] {
  const mosmi = topuvchi(qidiruv);
  return katalog.toifalar.flatMap((ota) => {
    const quyi = mosmi(ota.nom) ? ota.quyi : ota.quyi.filter((q) => mosmi(q.nom));
    if (quyi.length === 0) return [];
    return [{ ota: { id: ota.id, nom: ota.nom }, quyi: quyi.map((q) => tanlangan(ota, q)) }];
  });
}

/** Whether the expense form asks how it is paid: a wage by the piece, or a supplier's bill. */
export const tolovTanloviKorinadimi = (hisoblanadi: boolean, supplierId: string | null): boolean =>
  hisoblanadi || !!supplierId;
