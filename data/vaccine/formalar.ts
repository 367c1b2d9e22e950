import { mahalliySoat } from "@/domain/core/sana";
import { musbatmi } from "@/domain/core/son";
import {
  flakonSoni,
  ICHISH_DAQ_STANDART,
  NEYTRALLOVCHILAR,
  type Neytrallovchi,
  neytrallovchiMiqdoriG,
  SUVSIZLANTIRISH_DAQ_STANDART,
  type VaksinaTaklifi,
} from "@/domain/core/vaksina";
import type { KeyingiSuv, VaksinaBoshlashTanasi, VaksinaTugatishTanasi } from "./javoblar";

/** The form before the start, as it is typed and chosen. */
export interface VaksinaForma {
  nom: string;
  /** The stock that the vials are taken from. */
  productId: string | null;
  litr: string;
  neytKalit: string;
  /** Of a neutraliser that is not in the list. */
  neytNom: string;
  flakonDoza: number;
  suvsizDaq: number;
  ichishDaq: number;
  xlorOchirildi: boolean;
}

export const BOSHLANGICH_FORMA: VaksinaForma = {
  nom: "",
  productId: null,
  litr: "",
  neytKalit: "CHIKENBLUE_KUKUN",
  neytNom: "",
  flakonDoza: 2500,
  suvsizDaq: SUVSIZLANTIRISH_DAQ_STANDART,
  ichishDaq: ICHISH_DAQ_STANDART,
  xlorOchirildi: true,
};

/** The form after the vaccine was drunk. */
export interface KeyinForma {
  boyalgan: string;
  keyin: KeyingiSuv;
  tozaLitr: string;
  /** "HH:MM"; the next whole hour until one is chosen. */
  qaytishSoati: string | null;
}

export const BOSHLANGICH_KEYIN: KeyinForma = {
  boyalgan: "",
  keyin: "TOZA",
  tozaLitr: "",
  qaytishSoati: null,
};

export const SUVSIZ_DAQ_VARIANTLARI = [30, 45, 60, 90, 120];
export const ICHISH_DAQ_VARIANTLARI = [60, 90, 120, 150, 180];
export const FLAKON_DOZA_VARIANTLARI = [500, 1000, 2000, 2500, 5000];
export const VAKSINA_NOM_MAX = 100;

export type TanaNatijasi<T> = { ok: true; tana: T } | { ok: false; xato: string };

const rad = (xato: string) => ({ ok: false, xato }) as const;

/** An amount above 0 with up to three decimals. */
export function litrniOqi(matn: string): number | null {
  const toza = matn.replace(/\s/g, "").replace(",", ".");
  const son = /^\d+(\.\d{1,3})?$/.test(toza) ? Number(toza) : 0;
  return musbatmi(son) ? son : null;
}

export function boyalganniOqi(
  matn: string,
): { ok: true; qiymat: number | null } | { ok: false; xato: string } {
  const toza = matn.trim();
  if (toza === "") return { ok: true, qiymat: null };
  if (!/^\d{1,3}$/.test(toza)) return rad("0 dan 100 gacha butun son");
  const son = Number(toza);
  return son > 100 ? rad("100 dan oshmasin") : { ok: true, qiymat: son };
}

/** A time of the day that `kun` falls on, by the phone's clock. */
export function soatdanIso(soat: string, kun: number): string | null {
  const [, s, d] = /^(\d{1,2}):(\d{2})$/.exec(soat) ?? [];
  if (s === undefined || Number(s) > 23 || Number(d) > 59) return null;
  return new Date(new Date(kun).setHours(Number(s), Number(d), 0, 0)).toISOString();
}

export function keyingiButunSoat(hozir: number): { ms: number; matn: string } {
  const ms = new Date(hozir).setMinutes(0, 0, 0) + 3_600_000;
  return { ms, matn: mahalliySoat(ms, -new Date(ms).getTimezoneOffset()) };
}

/** When the additives go back into the water. Only the next whole hour may fall on tomorrow. */
export function qaytishIso(soat: string | null, hozir: number): TanaNatijasi<string> {
  const keyingi = keyingiButunSoat(hozir);
  if (soat == null || soat === keyingi.matn) return { ok: true, tana: new Date(keyingi.ms).toISOString() };
  const iso = soatdanIso(soat, hozir);
  if (iso == null) return rad("Kurslarga qaytish soati noto‘g‘ri");
  return Date.parse(iso) > hozir ? { ok: true, tana: iso } : rad("Kurslarga qaytish soati o‘tib ketdi");
}

export const neytrallovchiTop = (
  kalit: string,
  royxat: readonly Neytrallovchi[] = NEYTRALLOVCHILAR,
): Neytrallovchi | null => royxat.find((n) => n.kalit === kalit) ?? null;

export function neytGrammi(
  f: Pick<VaksinaForma, "litr" | "neytKalit">,
  royxat?: readonly Neytrallovchi[],
): number | null {
  const neyt = neytrallovchiTop(f.neytKalit, royxat);
  return neyt && neytrallovchiMiqdoriG(litrniOqi(f.litr), neyt);
}

/** One dose for each bird. */
export const flakonlar = (bosh: number | null, f: Pick<VaksinaForma, "flakonDoza">): number | null =>
  flakonSoni(bosh, f.flakonDoza);

export const taklifMatni = (taklif: Pick<VaksinaTaklifi, "qollash">): string => String(taklif.qollash);

/** `gramm`: as typed, for a neutraliser that is not in the list. */
export function tayyorlashTanasi(
  f: VaksinaForma,
  bosh: number | null,
  gramm = "",
  royxat: readonly Neytrallovchi[] = NEYTRALLOVCHILAR,
): TanaNatijasi<VaksinaBoshlashTanasi> {
  const vaksinaNom = f.nom.trim();
  if (!vaksinaNom) return rad("Majburiy: vaksina nomi");
  if (vaksinaNom.length > VAKSINA_NOM_MAX) return rad(`Vaksina nomi ${VAKSINA_NOM_MAX} belgidan oshmasin`);
  const litr = litrniOqi(f.litr);
  if (litr == null) return rad("Majburiy: vaksina suvi, litr");
  const neyt = neytTanasi(f, gramm, royxat);
  if (!neyt.ok) return neyt;
  const { flakonDoza, suvsizDaq, ichishDaq, xlorOchirildi, productId } = f;
  return {
    ok: true,
    tana: {
      vaksinaNom,
      litr,
      flakonDoza,
      flakonSoni: flakonlar(bosh, f) ?? 0,
      neyt: neyt.tana,
      suvsizDaq,
      ichishDaq,
      xlorOchirildi,
      productId,
    },
  };
}

function neytTanasi(
  f: VaksinaForma,
  grammMatni: string,
  royxat: readonly Neytrallovchi[],
): TanaNatijasi<VaksinaBoshlashTanasi["neyt"]> {
  if (neytrallovchiTop(f.neytKalit, royxat)) {
    const gramm = neytGrammi(f, royxat);
    if (!musbatmi(gramm)) return rad("Neytrallovchi hisoblanmadi");
    return { ok: true, tana: { kalit: f.neytKalit, gramm } };
  }
  const nom = f.neytNom.trim();
  if (!nom) return rad("Majburiy: neytrallovchi nomi");
  const gramm = litrniOqi(grammMatni);
  if (gramm == null) return rad("Majburiy: neytrallovchi grammi");
  return { ok: true, tana: { kalit: "BOSHQA", nom, gramm } };
}

export interface TugatishHolati {
  versiya: number;
  /** When the water was drunk, and whether the server has yet to hear of it. */
  ichildi: number;
  ichildiYuborilsin: boolean;
  hozir: number;
  /** There are additives to go back to. */
  kursBor: boolean;
}

export function tugatishTanasi(f: KeyinForma, h: TugatishHolati): TanaNatijasi<VaksinaTugatishTanasi> {
  const boyalgan = boyalganniOqi(f.boyalgan);
  if (!boyalgan.ok) return rad(`Bo‘yalgan: ${boyalgan.xato}`);
  const tozaLitr = f.tozaLitr.trim() ? litrniOqi(f.tozaLitr) : null;
  if (f.tozaLitr.trim() && tozaLitr == null) return rad("Toza suv litri noto‘g‘ri");
  const tana: VaksinaTugatishTanasi = {
    versiya: h.versiya,
    boyalgan100: boyalgan.qiymat,
    keyin: f.keyin,
    tozaLitr,
    ...(h.ichildiYuborilsin && { ichildi: new Date(h.ichildi).toISOString() }),
  };
  if (f.keyin !== "KURSLAR" && !h.kursBor) return { ok: true, tana };
  const qaytish = qaytishIso(f.qaytishSoati, h.hozir);
  return qaytish.ok ? { ok: true, tana: { ...tana, kurslargaQaytish: qaytish.tana } } : qaytish;
}
