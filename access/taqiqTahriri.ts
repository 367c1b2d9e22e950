import {
  ESKIRGAN_QATORLAR,
  qatorAliasYech,
  qatorKaliti,
  qatorOchiqmi,
  taqiqYech,
  toggleQatorlar,
  toggleQatormi,
} from "./qator";
import type { RuxsatKaliti } from "./ruxsat";

/** The version of the ban lists that this app sends whole. */
export const QATOR_SXEMA_JORIY = 2;
/** An older app's ban list says something of this key's rows only. */
export const ESKI_KLIENT_KALITI: RuxsatKaliti = "broyler.korish";

export function qatorSxemaToliqmi(versiya: unknown): boolean {
  return versiya === QATOR_SXEMA_JORIY;
}

/** Checks the words of a requested ban list; whether the person holds the keys is settled in taqiqBirlashtir. */
export function taqiqTekshir(x: unknown): { ok: true; qiymat: string[] } | { ok: false; notogri: string[] } {
  if (!Array.isArray(x)) return { ok: false, notogri: [String(x)] };
  const qabul = new Set<string>();
  const notogri = new Set<string>();
  for (const band of x as unknown[]) {
    if (typeof band !== "string") {
      notogri.add(String(band));
      continue;
    }
    const idlar = qatorAliasYech(band);
    if (idlar.length === 0 && !Object.hasOwn(ESKIRGAN_QATORLAR, band)) notogri.add(band);
    for (const id of idlar) (toggleQatormi(id) ? qabul : notogri).add(toggleQatormi(id) ? id : band);
  }
  return notogri.size > 0 ? { ok: false, notogri: [...notogri] } : { ok: true, qiymat: [...qabul].sort() };
}

export interface TaqiqOzgarishi {
  aktyorAmaldagi: readonly string[];
  aktyorTaqiq: readonly string[];
  /** Absent: the request says nothing of bans. */
  soralgan?: readonly string[] | null;
  mavjud: readonly string[];
  yangiAmaldagi: readonly string[];
  toliqRoyxat?: boolean;
}

/**
 * Nobody opens for another a row that is closed for himself, and nobody changes rows of a key that he lacks.
 * `rad` holds the openings that were asked for and refused.
 */
export function taqiqBirlashtir(o: TaqiqOzgarishi): { taqiqlar: string[]; rad: string[] } {
  const aktyorTaqiq = taqiqYech(o.aktyorTaqiq);
  const mavjud = taqiqYech(o.mavjud);
  const soralgan = o.soralgan ? taqiqYech(o.soralgan) : null;
  const taqiqlar: string[] = [];
  const rad: string[] = [];
  for (const { id } of toggleQatorlar()) {
    const kalit = qatorKaliti(id) as RuxsatKaliti;
    if (!o.yangiAmaldagi.includes(kalit)) continue;
    const hisobga = o.toliqRoyxat === true || kalit === ESKI_KLIENT_KALITI ? soralgan : null;
    let taqiq = mavjud.has(id);
    if (o.aktyorAmaldagi.includes(kalit)) {
      if (aktyorTaqiq.has(id)) {
        if (hisobga && !hisobga.has(id) && taqiq) rad.push(id);
        taqiq = true;
      } else if (hisobga) taqiq = hisobga.has(id);
    }
    if (taqiq) taqiqlar.push(id);
  }
  return { taqiqlar: taqiqlar.sort(), rad: rad.sort() };
}

export interface RuxsatHolati {
  amaldagi: readonly string[];
  taqiq: readonly string[];
}

/** The bans of a new member who accepts an invitation. */
export function taklifQabulTaqiqlari(
  soralgan: readonly string[],
  taklifchi: RuxsatHolati | null,
  yangiAmaldagi: readonly string[],
): string[] {
  return taqiqBirlashtir({
    aktyorAmaldagi: taklifchi?.amaldagi ?? [],
    aktyorTaqiq: taklifchi?.taqiq ?? [],
    soralgan,
    mavjud: soralgan,
    yangiAmaldagi,
  }).taqiqlar;
}

/** Rows open for the second person and closed for the first. */
export function ortiqchaQatorlar(birinchi: RuxsatHolati, ikkinchi: RuxsatHolati): string[] {
  return toggleQatorlar()
    .map((q) => q.id)
    .filter(
      (id) =>
        qatorOchiqmi(ikkinchi.amaldagi, ikkinchi.taqiq, id) &&
        !qatorOchiqmi(birinchi.amaldagi, birinchi.taqiq, id),
    );
}
