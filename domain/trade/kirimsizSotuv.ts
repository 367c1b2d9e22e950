import { kiritilganQiymat, sonMatn } from "../core/son";
import type { KiritishNatijasi } from "../core/turlar";
import { sotishXatosi } from "./buyurtma";
import { kirimsizQatorXatosi, soyilganBoshYoziladimi } from "./savdo";
import {
  kirimsizmi,
  PARTIYA_TANLANMAGAN,
  type SavdoManbasi,
  type SavdoQatori,
  soyishPartiyasi,
} from "./savdoManbasi";

/** Meat sold without a stock receipt: the heads slaughtered for it leave the batch that they came from. */

type SoyishQatori = Pick<SavdoQatori, "soyilganBosh" | "soyishPartiya">;

const PARTIYA_KERAK = "Partiyani tanlang";

export const soyilganBoshi = (yozilgan?: string): KiritishNatijasi => kiritilganQiymat(yozilgan ?? "", 0);

export const boshMaydoniKorinadimi = (qism: string | null | undefined): boolean =>
  soyilganBoshYoziladimi(qism);

/** What was typed before the part was changed counts no more. */
const qatorBoshi = (qator: SoyishQatori, manba: SavdoManbasi): KiritishNatijasi =>
  boshMaydoniKorinadimi(manba.qism) ? soyilganBoshi(qator.soyilganBosh) : { ok: true, qiymat: null };

/** Heads that the batch still has, or null when a source of it doesn't say. */
function partiyaTirikBoshi(batchId: string, manbalar: readonly SavdoManbasi[]): number | null {
  const oziniki = manbalar.filter((m) => m.turi === "TIRIK" && m.broilerBatchId === batchId);
  if (oziniki.length === 0) return null;
  let ming = 0;
  for (const { boshMing } of oziniki) {
    if (boshMing == null) return null;
    ming += boshMing;
  }
  return ming / 1000;
}

export function kirimsizXatosi(
  qator: SoyishQatori,
  manba: SavdoManbasi | null | undefined,
  manbalar: readonly SavdoManbasi[] = [],
): string | null {
  if (!manba || !kirimsizmi(manba)) return null;
  const bosh = qatorBoshi(qator, manba);
  if (!bosh.ok) return bosh.xato;
  const xato = kirimsizQatorXatosi({ qism: manba.qism ?? null, soyilganBosh: bosh.qiymat });
  if (xato) return xato;
  if (qator.soyishPartiya === PARTIYA_TANLANMAGAN) return PARTIYA_KERAK;
  const partiya = soyishPartiyasi(qator);
  const tirik = partiya == null || bosh.qiymat == null ? null : partiyaTirikBoshi(partiya, manbalar);
  return tirik != null && bosh.qiymat! > tirik ? `Partiyada tirik ${sonMatn(tirik)} bosh bor` : null;
}

/** Birds sold alive and birds slaughtered leave one batch: why several lines can't take so many of them together. */
export function partiyaQoldigiXatosi(
  qatorlar: readonly Pick<SavdoQatori, "turi" | "manbaId" | "miqdor" | keyof SoyishQatori>[],
  manbalar: readonly SavdoManbasi[],
): string | null {
  const olingan = new Map<string, number>();
  for (const q of qatorlar) {
    const manba = manbalar.find((m) => m.id === q.manbaId && m.turi === q.turi);
    if (!manba) continue;
    const soyiladi = kirimsizmi(manba);
    const partiya = soyiladi ? soyishPartiyasi(q) : manba.turi === "TIRIK" && manba.broilerBatchId;
    const bosh = soyiladi ? qatorBoshi(q, manba) : kiritilganQiymat(q.miqdor, 0);
    if (!partiya || !bosh.ok || !bosh.qiymat) continue;
    const avvalgi = olingan.get(partiya);
    const jami = (avvalgi ?? 0) + bosh.qiymat;
    olingan.set(partiya, jami);
    // A single line says by itself that it takes too many
    const tirik = avvalgi === undefined ? null : partiyaTirikBoshi(partiya, manbalar);
    if (tirik == null || jami <= tirik) continue;
    const nom = manbalar.find((m) => m.turi === "TIRIK" && m.broilerBatchId === partiya)!.nom;
    return sotishXatosi(tirik * 1000, jami * 1000, nom);
  }
  return null;
}

export interface KirimsizQatorTanasi {
  kirimsiz: true;
  qism: string;
  soyilganBosh: number | null;
  broilerBatchId: string | null;
}

/** Throws the reason when the line can't be sent. */
export function kirimsizQatorTanasi(qator: SoyishQatori, manba: SavdoManbasi): KirimsizQatorTanasi {
  const bosh = qatorBoshi(qator, manba);
  if (!bosh.ok) throw new Error(bosh.xato);
  if (!manba.qism) throw new Error("Go'sht qismini tanlang");
  if (qator.soyishPartiya === PARTIYA_TANLANMAGAN) throw new Error(PARTIYA_KERAK);
  return {
    kirimsiz: true,
    qism: manba.qism,
    soyilganBosh: bosh.qiymat,
    broilerBatchId: soyishPartiyasi(qator),
  };
}

/** Heads slaughtered for the carcasses of one sheet. */
export function joriyGoshtBoshi(
  qatorlar: readonly Pick<SavdoQatori, "turi" | "manbaId" | "soyilganBosh">[],
  manbalar: readonly SavdoManbasi[],
): number {
  let jami = 0;
  for (const { turi, manbaId, soyilganBosh } of qatorlar) {
    const manba = turi === "GOSHT" ? manbalar.find((m) => m.id === manbaId) : null;
    if (!kirimsizmi(manba) || !boshMaydoniKorinadimi(manba?.qism)) continue;
    const bosh = soyilganBoshi(soyilganBosh);
    if (bosh.ok) jami += bosh.qiymat ?? 0;
  }
  return jami;
}
