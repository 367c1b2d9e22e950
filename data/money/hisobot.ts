import { davrKalitMi, davrMatn, davrOraligi } from "@/domain/core/davr";
import { guruhla, MINUS, UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import { pulMlnMatn, TIYIN } from "@/domain/core/pul";
import { sanaKalitMi } from "@/domain/core/sana";
import { kiritilganmi, yaxlit } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { davrYorligi, type PulDavri, type PulPartiyasi } from "@/domain/trade/pulDavri";
import { pulIshoraliMatn, pulSon } from "@/domain/trade/summa";
import type { FaoliyatQatoriJavobi, PulOqimiJavobi } from "./javoblar";

type Tiyin = number | null | undefined;

const ishorasi = (tiyin: number, plyus: boolean): string =>
  tiyin < 0 ? MINUS : plyus && tiyin > 0 ? "+" : "";

/** Exact, always with two decimals, so that the amounts of a table stand under each other. */
export function tiyinMatn2(tiyin: Tiyin, ishora = false): string {
  if (!kiritilganmi(tiyin)) return "—";
  if (!Number.isSafeInteger(tiyin)) throw new RangeError(`tiyin butun son boʻlishi shart (${tiyin})`);
  const butun = Math.abs(tiyin);
  const som = guruhla(String(Math.floor(butun / TIYIN)), UZILMAS_BOSHLIQ);
  return `${ishorasi(tiyin, ishora)}${som},${String(butun % TIYIN).padStart(2, "0")}`;
}

/** A headline in millions; what would round to nothing is written out. Without `ishora` a loss has no minus either. */
export function mlnMatn(tiyin: Tiyin, ishora = true): string {
  if (!kiritilganmi(tiyin)) return "—";
  if (tiyin === 0) return "0";
  const butun = Math.abs(tiyin);
  const mln = pulMlnMatn(butun);
  return `${ishora ? ishorasi(tiyin, true) : ""}${mln === "0,0" ? pulSon(butun) : `${mln} mln`}`;
}

export function ishoraliPul(tiyin: Tiyin, ishora = true): string {
  return ishora ? pulIshoraliMatn(tiyin) : pulSon(tiyin);
}

/** The heading over a day's rows. */
export function sanaGuruhMatn(sana: string): string {
  return sanaKalitMi(sana) ? kunOyMatn(sana).toUpperCase() : sana;
}

/** The period as an exported document names it. */
export function davrHujjatMatni(davr: PulDavri, partiyalar: readonly PulPartiyasi[] = []): string {
  const { rejim, dan, partiyaId } = davr;
  if (rejim === "oy" && dan) {
    const oy = dan.slice(0, 7);
    if (!davrKalitMi(oy)) return oy;
    return `1–${davrOraligi(oy).gacha.slice(8)} ${davrMatn(oy).toLowerCase()}`;
  }
  if (rejim === "kun" && dan) return kunOyMatn(dan, true);
  const partiya = rejim === "partiya" ? partiyalar.find(({ id }) => id === partiyaId) : undefined;
  return partiya?.izoh ? `${partiya.kod} partiya (${partiya.izoh})` : davrYorligi(davr, partiyalar);
}

/** The period as a part of a file's name. */
export function davrFaylKaliti(
  { rejim, dan, partiyaId }: PulDavri,
  partiyalar: readonly PulPartiyasi[] = [],
): string {
  if (rejim === "partiya") {
    const nom = partiyalar.find(({ id }) => id === partiyaId)?.kod ?? partiyaId ?? "";
    return `partiya-${nom.replace(/[^\p{L}\p{N}_-]+/gu, "-")}`;
  }
  if (!dan) return "davr";
  return rejim === "oy" ? dan.slice(0, 7) : dan;
}

const oyidami = (dan: SanaKalit | null, bugun: SanaKalit): boolean =>
  !!dan && dan.slice(0, 7) === bugun.slice(0, 7);

/** The word over the money centre's flow. */
export function oqimSarlavhasi({ rejim, dan }: PulDavri, bugun: SanaKalit): string {
  if (rejim === "partiya") return "Partiya";
  if (rejim === "kun") return dan === bugun ? "Bugun" : "Kun";
  return oyidami(dan, bugun) ? "Bu oy" : "Oy";
}

export function joriyOymi({ rejim, dan }: PulDavri, bugun: SanaKalit): boolean {
  return rejim === "oy" && oyidami(dan, bugun);
}

/** How old the money centre's balance is. */
export function qoldiqIzohi(keshdan: boolean, vaqt: string | null): string {
  if (!keshdan) return "Hozir";
  return vaqt == null ? "Oxirgi maʻlumot" : `Oxirgi yangilanish ${vaqt}`;
}

export interface OqimJadvalQatori {
  kalit: "BOSH" | "KIRIM" | "CHIQIM" | "SOF" | "OTKAZMA" | "OXIRI" | "BIR_KIRIM" | "BIR_CHIQIM";
  nom: string;
  /** Signed. */
  tiyin: number | null;
  /** Written with a plus where it is positive. */
  ishora: boolean;
}

/** A row of the table. Money is whole tiyin, and a part of one in an answer mustn't bring the page down. */
const satr = (
  kalit: OqimJadvalQatori["kalit"],
  nom: string,
  tiyin: Tiyin,
  ishora = true,
): OqimJadvalQatori => ({
  kalit,
  nom,
  ishora,
  tiyin: kiritilganmi(tiyin) ? yaxlit(tiyin) : null,
});
const manfiysi = (tiyin: Tiyin): number | null => (kiritilganmi(tiyin) ? 0 - tiyin : null);

/** Whether the flow is of one batch, which has no balance. */
export function oqimPartiyaRejimi(oqim: Pick<PulOqimiJavobi, "partiyaId">): boolean {
  return typeof oqim.partiyaId === "string" && oqim.partiyaId !== "";
}

export function oqimJadvalSatrlari(oqim: PulOqimiJavobi): OqimJadvalQatori[] {
  const oqimi = [
    satr("KIRIM", "Kirim", oqim.kirimTiyin),
    satr("CHIQIM", "Chiqim", manfiysi(oqim.chiqimTiyin)),
    satr("SOF", "Sof oqim", oqim.sofTiyin),
  ];
  if (oqimPartiyaRejimi(oqim)) return oqimi;
  const { otkazmaKirimTiyin: kirdi, otkazmaChiqimTiyin: chiqdi } = oqim;
  const otkazma = kiritilganmi(kirdi) && kiritilganmi(chiqdi) ? kirdi - chiqdi : 0;
  return [
    satr("BOSH", "Davr boshi", oqim.boshQoldiqTiyin, false),
    ...oqimi,
    ...(otkazma === 0 ? [] : [satr("OTKAZMA", "Ichki oʻtkazma (sof)", otkazma)]),
    satr("OXIRI", "Davr oxiri", oqim.yakuniyQoldiqTiyin, false),
  ];
}

/** Beside a batch's flow: the period's money that belongs to no batch. */
export function biriktirilmaganSatrlari(oqim: PulOqimiJavobi): OqimJadvalQatori[] {
  const b = oqim.biriktirilmagan;
  if (!b || !oqimPartiyaRejimi(oqim)) return [];
  return [
    satr("BIR_KIRIM", "Biriktirilmagan kirim", b.kirimTiyin),
    satr("BIR_CHIQIM", "Biriktirilmagan chiqim", manfiysi(b.chiqimTiyin)),
  ];
}

export function ikkiKalitMatni(soni: unknown): string | null {
  if (typeof soni !== "number" || !(soni > 0)) return null;
  return `${soni} ta hujjat bir nechta partiyaga tegishli — partiyaga biriktirilmagan`;
}

export function oqimFaoliyati(oqim: PulOqimiJavobi | null | undefined): FaoliyatQatoriJavobi[] | null {
  return oqim?.faoliyat ?? null;
}
