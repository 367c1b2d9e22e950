import { royxatniKochir } from "@/access/rolTahriri";
import { HAMMA_JOY } from "@/access/ruxsat";
import type { JoyTanlovi, PartiyaVarianti } from "./partiyaCheklovi";

/** The places that an employee is held to: houses, or houses, batches and flocks. Nothing chosen is every place. */

export interface XonaVarianti {
  id: string;
  nom: string;
  farmId: string;
}

export interface XonaGuruhi {
  farmId: string;
  nom: string;
  xonalar: XonaVarianti[];
}

/** The part of an employee's update that changes his places. */
export interface JoyTanasi {
  joylar?: string[];
  partiyalar?: string[];
  podalar?: string[];
}

interface Egasi {
  joylar?: readonly string[];
  partiyalar?: readonly string[];
  podalar?: readonly string[];
}

/** Whether a person held to places sees the sales of others: a setting of the farm. */
export const KORINISH_SOZLAMA_NOMI = "Cheklangan xodim boshqa joy savdosini ko'radi";
export const KORINISH_SOZLAMA_IZOH = "O'chirilsa — xodim faqat o'z xona/partiyasi hujjatlarini ko'radi.";
export const KORINISH_SOZLAMA_KALITLARI = ["xojalik.boshqarish:sozlama", "xodim.boshqarish:joy"] as const;

export const korinishSozlamaMumkin = (
  mumkin: (qator: (typeof KORINISH_SOZLAMA_KALITLARI)[number]) => boolean,
): boolean => KORINISH_SOZLAMA_KALITLARI.every((q) => mumkin(q));

export function aslJoyTanlovi({ joylar, partiyalar, podalar }: Egasi): JoyTanlovi {
  return {
    xonalar: [...(joylar ?? [])],
    ...(partiyalar && { partiyalar: [...partiyalar] }),
    ...(podalar && { podalar: [...podalar] }),
  };
}

export const tanlanganJoylar = ({ xonalar, partiyalar = [], podalar = [] }: JoyTanlovi): string[] => [
  ...xonalar,
  ...partiyalar,
  ...podalar,
];

export const hammaJoymi = (tanlov: JoyTanlovi): boolean => tanlanganJoylar(tanlov).length === 0;

export function joyMatni(
  tanlov: JoyTanlovi,
  xonalar: readonly XonaVarianti[],
  variantlar: readonly PartiyaVarianti[],
  cheklanadi: boolean,
): string {
  if (!cheklanadi || hammaJoymi(tanlov)) return HAMMA_JOY;
  const { partiyalar = [], podalar = [] } = tanlov;
  const kod = (id: string) => variantlar.find((v) => v.id === id)?.kod;
  if (tanlov.xonalar.length + partiyalar.length + podalar.length <= 2)
    return [
      ...tanlov.xonalar.map((id) => xonalar.find((x) => x.id === id)?.nom ?? "1 ta xona"),
      ...partiyalar.map((id) => kod(id) ?? "1 ta partiya"),
      ...podalar.map((id) => kod(id) ?? "1 ta poda"),
    ].join(", ");
  const sanoqlar = [
    [tanlov.xonalar, "xona"],
    [partiyalar, "partiya"],
    [podalar, "poda"],
  ] as const;
  return sanoqlar
    .filter(([idlar]) => idlar.length > 0)
    .map(([idlar, nom]) => `${idlar.length} ta ${nom}`)
    .join(" · ");
}

export const joylarOzgardimi = (eski: readonly string[], yangi: readonly string[]): boolean =>
  eski.length !== yangi.length || yangi.some((id) => !eski.includes(id));

/** Only the lists that changed; one that either side lacks is never sent. */
export function joyTanasi(eski: JoyTanlovi, yangi: JoyTanlovi | null): JoyTanasi {
  const tana: JoyTanasi = {};
  if (yangi == null) return tana;
  if (joylarOzgardimi(eski.xonalar, yangi.xonalar)) tana.joylar = [...yangi.xonalar];
  for (const nom of ["partiyalar", "podalar"] as const) {
    const [a, b] = [eski[nom], yangi[nom]];
    if (a && b && joylarOzgardimi(a, b)) tana[nom] = [...b];
  }
  return tana;
}

/**
 * A choice that was begun on an older record, for a newer one: both changes stand. Null when nothing would be left of
 * it, for that means every place.
 */
export function joyniKochir(joy: JoyTanlovi, eski: JoyTanlovi, yangi: JoyTanlovi): JoyTanlovi | null {
  if (hammaJoymi(yangi)) return joy;
  const royxati = (nom: keyof JoyTanlovi) =>
    joy[nom] && { [nom]: royxatniKochir(joy[nom], eski[nom] ?? [], yangi[nom] ?? []) };
  const kochgan = { ...joy, ...royxati("xonalar"), ...royxati("partiyalar"), ...royxati("podalar") };
  return hammaJoymi(kochgan) && !hammaJoymi(joy) ? null : kochgan;
}

type Idli = readonly { id: string }[];

/** What is left of the places when the employee's farms change. */
export function joyTanlovFermada(tanlov: JoyTanlovi, xonalar: Idli, variantlar: Idli): JoyTanlovi {
  const qolgani = (idlar: readonly string[], bor: Idli) => idlar.filter((id) => bor.some((b) => b.id === id));
  const { partiyalar, podalar } = tanlov;
  return {
    xonalar: qolgani(tanlov.xonalar, xonalar),
    ...(partiyalar && { partiyalar: qolgani(partiyalar, variantlar) }),
    ...(podalar && { podalar: qolgani(podalar, variantlar) }),
  };
}

/** What lies on the farms. Of other farms only what is chosen: it has to be seen, and can be taken off. */
const fermada = <T extends { id: string; farmId: string }>(
  bandlar: readonly T[],
  farmIds: readonly string[],
  hammasi: boolean,
  tanlangan: readonly string[] = [],
): T[] => bandlar.filter((b) => hammasi || farmIds.includes(b.farmId) || tanlangan.includes(b.id));

export const fermadagiXonalar: typeof fermada<XonaVarianti> = fermada;
export const fermadagiPartiyalar: typeof fermada<PartiyaVarianti> = fermada;

export function xonalarGuruhi(
  xonalar: readonly XonaVarianti[],
  xojaliklar: readonly { id: string; nom: string }[],
): XonaGuruhi[] {
  const guruhlar = new Map<string, XonaGuruhi>();
  for (const xona of xonalar) {
    const { farmId } = xona;
    const guruh = guruhlar.get(farmId);
    if (guruh) guruh.xonalar.push(xona);
    else {
      const nom = xojaliklar.find((x) => x.id === farmId)?.nom ?? "";
      guruhlar.set(farmId, { farmId, nom, xonalar: [xona] });
    }
  }
  return [...guruhlar.values()];
}

export const sarlavhaKerak = (guruhlar: readonly XonaGuruhi[]): boolean => guruhlar.length > 1;

export function joylarChipHolati(
  tanlangan: readonly string[],
  xonalar: Idli,
): { hammaJoy: boolean; tanlangan: Map<string, boolean> } {
  return {
    hammaJoy: tanlangan.length === 0,
    tanlangan: new Map(xonalar.map(({ id }) => [id, tanlangan.includes(id)])),
  };
}

/** A house that is no longer listed drops out, unlike a batch below. */
export const joyChipBos = (tanlangan: readonly string[], id: string, xonalar: Idli): string[] =>
  xonalar.map((x) => x.id).filter((x) => tanlangan.includes(x) !== (x === id));

const ROYXATI = { partiya: "partiyalar", poda: "podalar" } as const;

export function partiyaChipBos(
  tanlov: JoyTanlovi,
  id: string,
  variantlar: readonly PartiyaVarianti[],
): JoyTanlovi {
  const tur = variantlar.find((v) => v.id === id)?.tur;
  const nom = tur && ROYXATI[tur];
  const eski = nom && tanlov[nom];
  if (!eski) return tanlov;
  const yangi = eski.includes(id) ? eski.filter((x) => x !== id) : [...eski, id];
  const tartib = variantlar.filter((v) => v.tur === tur).map((v) => v.id);
  return {
    ...tanlov,
    [nom]: [...tartib.filter((x) => yangi.includes(x)), ...yangi.filter((x) => !tartib.includes(x))],
  };
}

/** A closed batch stays listed while it is chosen, so that it can be seen. */
export function partiyaGuruhlari(
  variantlar: readonly PartiyaVarianti[],
  tanlov: JoyTanlovi,
): { partiyalar: PartiyaVarianti[]; podalar: PartiyaVarianti[] } {
  const royxat = variantlar.filter((v) => v.faol || tanlov[ROYXATI[v.tur]]?.includes(v.id));
  return {
    partiyalar: royxat.filter((v) => v.tur === "partiya"),
    podalar: royxat.filter((v) => v.tur === "poda"),
  };
}

export const partiyaChipMatni = ({ kod, xona }: Pick<PartiyaVarianti, "kod" | "xona">): string =>
  xona ? `${kod} · ${xona}` : kod;

export const xonaOrqalimi = ({ roomId }: PartiyaVarianti, xonalar: readonly string[]): boolean =>
  roomId != null && xonalar.includes(roomId);
