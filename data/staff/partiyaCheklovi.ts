import { joyCheklanadimi, partiyaKorishKafolati, RUXSAT_NOMLARI, type RuxsatKaliti } from "@/access/ruxsat";

/** Holding an employee to chosen houses, batches and flocks. */

/** A batch or a flock that an employee can be held to. */
export interface PartiyaVarianti {
  id: string;
  tur: "partiya" | "poda";
  farmId: string;
  kod: string;
  xona: string | null;
  faol: boolean;
  /** In days. */
  yosh?: number | null;
  roomId?: string | null;
}

export interface FermaPartiyaGuruhi {
  farmId: string;
  /** Empty for a farm that the user no longer has. */
  nom: string;
  variantlar: PartiyaVarianti[];
}

export interface JoyTanlovi {
  xonalar: string[];
  partiyalar?: string[];
  podalar?: string[];
}

export interface CheklanmaslikSababi {
  /** The bold sentence at the start. */
  qalin: string;
  matn: string;
  /** Taking a permission away would help, so the page leads to them. */
  ruxsatYoli: boolean;
}

export const YOPILGAN_IZOH = "Yopilgan — tanlab bo'lmaydi";

export function partiyaQatorOstki({ tur, faol, yosh }: PartiyaVarianti): string {
  if (!faol) return YOPILGAN_IZOH;
  const nom = tur === "partiya" ? "Broyler" : "Poda";
  return yosh == null ? nom : `${nom} · ${yosh}-kun`;
}

/** By farm, in the order of the farms. Without `farmIds` those of lost farms follow, or they couldn't be taken off. */
export function fermaPartiyaGuruhlari(
  variantlar: readonly PartiyaVarianti[],
  fermalar: readonly { id: string; nom: string }[],
  { farmIds, bosh = false }: { farmIds?: readonly string[]; bosh?: boolean } = {},
): FermaPartiyaGuruhi[] {
  const guruhlar = new Map<string, FermaPartiyaGuruhi>();
  for (const { id, nom } of fermalar)
    if (!farmIds || farmIds.includes(id)) guruhlar.set(id, { farmId: id, nom, variantlar: [] });
  for (const variant of variantlar) {
    const { farmId } = variant;
    if (!farmIds && !guruhlar.has(farmId)) guruhlar.set(farmId, { farmId, nom: "", variantlar: [] });
    guruhlar.get(farmId)?.variantlar.push(variant);
  }
  return [...guruhlar.values()].filter((g) => bosh || g.variantlar.length > 0);
}

export function guruhSarlavhasi(fermaNomi: string, tur: PartiyaVarianti["tur"], faqatFaol: boolean): string {
  const nom =
    tur === "partiya"
      ? faqatFaol
        ? "Faol partiyalar"
        : "Partiyalar"
      : faqatFaol
        ? "Faol podalar"
        : "Podalar";
  return fermaNomi ? `${fermaNomi} · ${nom}` : nom;
}

/** Presses one option: the choice stays in the order of the options. */
export function formaPartiyaBos(
  tanlangan: readonly string[],
  id: string,
  variantlar: readonly Pick<PartiyaVarianti, "id">[],
): string[] {
  return variantlar.map((v) => v.id).filter((x) => tanlangan.includes(x) !== (x === id));
}

/** What is left of the choice when farms are switched on and off. */
export function formaPartiyalarFermada(
  tanlangan: readonly string[],
  variantlar: readonly PartiyaVarianti[],
  farmIds: readonly string[],
): string[] {
  const mumkin = new Set(variantlar.filter((v) => v.faol && farmIds.includes(v.farmId)).map((v) => v.id));
  return tanlangan.filter((id) => mumkin.has(id));
}

/** Whether the choice of batches also switches on the right to see them. */
export const korishKafolatIzohi = (
  kalitlar: readonly string[],
  beruvchi: readonly string[],
  partiyalar: readonly string[],
): boolean => partiyaKorishKafolati(kalitlar, beruvchi, partiyalar.length > 0) != null;

export const formaJoyCheklanadimi = (rol: string, kalitlar: readonly RuxsatKaliti[]): boolean =>
  joyCheklanadimi({ rol, ruxsatlar: [...kalitlar] });

export function cheklanmaslikSababi(xodim: {
  rol: string;
  ruxsatlar: readonly string[];
}): CheklanmaslikSababi {
  const qalin = "Bu xodim hamma joyni ko'radi.";
  if (xodim.rol === "EGASI")
    return {
      qalin,
      matn: "U xo'jalik egasi — egani partiyaga cheklab bo'lmaydi.",
      ruxsatYoli: false,
    };
  const kalit = xodim.ruxsatlar.includes("xodim.boshqarish") ? "xodim.boshqarish" : "xojalik.hammasi";
  return {
    qalin,
    matn: `Unda «${RUXSAT_NOMLARI[kalit]}» ruxsati bor — bunday xodimni partiyaga cheklab bo'lmaydi.`,
    ruxsatYoli: true,
  };
}

export function saqlashMatni({ xonalar, partiyalar = [], podalar = [] }: JoyTanlovi): string {
  const qismlar = [
    [xonalar.length, "xona"],
    [partiyalar.length, "partiya"],
    [podalar.length, "poda"],
  ] as const;
  return ["Saqlash", ...qismlar.filter(([soni]) => soni > 0).map(([soni, nom]) => `${soni} ${nom}`)].join(
    " · ",
  );
}
