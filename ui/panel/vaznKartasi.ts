import { VAZN_CHEGARA_FOIZ, vaznMeyoriG } from "@/domain/core/meyor";
import {
  keyingiOlchashYoshi,
  VAZN_JOYLARI,
  type VaznRejimi,
  vaznMatni,
  vaznOlchashKunimi,
} from "@/domain/core/olchash";
import { kunOy, kunQosh } from "@/domain/core/sana";
import { foiz, kiritilganmi, musbatmi, sonMatn } from "@/domain/core/son";
import type { MeyorRangi, SanaKalit } from "@/domain/core/turlar";
import { ogishChipMatni } from "@/domain/core/vaznKiritish";

/** Deviation from the norm, in percent, at either end of the gauge. */
export const OLCHAGICH_SHKALA_FOIZ = 15;
/** Birds weighed as the sample of a week. */
export const VAZN_NAMUNA_BOSH = 100;

export interface KunVazni {
  g: number;
  meyorG: number | null;
  holat: MeyorRangi | null;
  matn: string;
}

interface VaznKuni {
  bugungiVazn: KunVazni | null;
  /** A past day is shown. */
  otganKun: boolean;
  nasl: string | null;
  /** In days, on the day shown. */
  yosh: number | null;
  /** Daily records are expected. */
  faol: boolean;
  rejim: VaznRejimi;
  /** The day shown. */
  bugun: SanaKalit;
}

/** Places on the gauge, in percent of its width. */
export interface OlchagichJoyi {
  bandChap: number;
  bandEni: number;
  meyor: number;
  nuqta: number;
}

export type VaznKartasi =
  | {
      tur: "olchandi";
      qiymat: string;
      meyorMatn: string | null;
      holat: MeyorRangi | null;
      chip: string | null;
      olchagich: OlchagichJoyi | null;
      a11y: string;
    }
  /** "kun": the day's weighing is due. */
  | { tur: "kun" | "oddiy"; qiymat: string; izoh: string | null; a11y: string };

const bor = (qismlar: (string | null)[], ajratgich: string): string | null =>
  qismlar.filter(Boolean).join(ajratgich) || null;

export function ogishChipIxcham(holat: MeyorRangi | null, ogish: number | null): string | null {
  if (ogish == null) return null;
  if (holat === "yashil" || ogish === 0) return "me'yorda";
  return `${ogish < 0 ? "▼" : "▲"} ${sonMatn(Math.abs(ogish), 1)}%`;
}

export function olchagichJoyi(ogish: number): OlchagichJoyi {
  const joyi = (p: number) =>
    50 + (Math.max(-OLCHAGICH_SHKALA_FOIZ, Math.min(OLCHAGICH_SHKALA_FOIZ, p)) / OLCHAGICH_SHKALA_FOIZ) * 50;
  const bandChap = joyi(-VAZN_CHEGARA_FOIZ);
  return { bandChap, bandEni: joyi(VAZN_CHEGARA_FOIZ) - bandChap, meyor: 50, nuqta: joyi(ogish) };
}

const meyorMatni = (g: number | null): string | null => (g == null ? null : `me'yor ${vaznMatni(g)}`);

/** What the panel says of the average weight of the day shown. */
export function vaznBugunKartasi(kun: VaznKuni): VaznKartasi {
  const { bugungiVazn, otganKun, nasl, yosh, faol, rejim, bugun } = kun;
  if (bugungiVazn) return olchanganKarta(bugungiVazn, otganKun);

  const qiymat = otganKun ? "o'lchanmagan" : "bugun o'lchanmagan";
  const meyor = meyorMatni(vaznMeyoriG(nasl, yosh));
  if (faol && vaznOlchashKunimi(yosh, rejim)) {
    const boshi = otganKun
      ? "O'rtacha vazn: o'lchash kuni, o'lchanmagan"
      : "O'rtacha vazn: bugun o'lchash kuni, hali o'lchanmagan";
    return { tur: "kun", qiymat, izoh: meyor, a11y: bor([boshi, meyor], ", ")! };
  }
  const keyingi = faol ? keyingiOlchashYoshi(yosh, false, rejim) : null;
  const keyingiMatn = keyingi == null ? null : `keyingi ${kunOy(kunQosh(bugun, keyingi - yosh!))}`;
  const izoh = bor([meyor, keyingiMatn], " · ");
  return { tur: "oddiy", qiymat, izoh, a11y: bor([`O'rtacha vazn: ${qiymat}`, izoh], ", ")! };
}

function olchanganKarta({ g, meyorG, holat, matn }: KunVazni, otganKun: boolean): VaznKartasi {
  const ogish = musbatmi(meyorG) ? foiz(g - meyorG, meyorG) : null;
  const meyorMatn = meyorMatni(meyorG);
  const boshi = otganKun ? "O'rtacha vazn" : "O'rtacha vazn: bugun";
  return {
    tur: "olchandi",
    qiymat: matn,
    meyorMatn,
    holat,
    chip: ogishChipIxcham(holat, ogish),
    olchagich: ogish == null ? null : olchagichJoyi(ogish),
    a11y: bor([boshi, matn, ogishChipMatni(holat, ogish), meyorMatn], ", ")!,
  };
}

/** Asks for the week's weighing on its day. */
export function vaznBanneri(
  kun: Pick<VaznKuni, "rejim" | "faol" | "bugungiVazn" | "yosh"> & { tirikBosh: number | null },
): { matn: string } | null {
  const { rejim, faol, bugungiVazn, yosh, tirikBosh } = kun;
  if (rejim !== "HAFTALIK" || !faol || bugungiVazn || !vaznOlchashKunimi(yosh, rejim)) return null;
  const namuna = musbatmi(tirikBosh) ? Math.min(tirikBosh, VAZN_NAMUNA_BOSH) : VAZN_NAMUNA_BOSH;
  return { matn: `${namuna} bosh · ${VAZN_JOYLARI.length} joydan · donalab` };
}

interface KunChiqimi {
  nobud?: number | null;
  alohidaNobud?: number | null;
  alohidaSaralandi?: number | null;
}

/** All heads that the day lost; absent where the viewer may not see them. */
export function chiqimJami({ nobud, alohidaNobud, alohidaSaralandi }: KunChiqimi): number | null | undefined {
  if (!kiritilganmi(nobud)) return nobud;
  return nobud + (alohidaNobud ?? 0) + (alohidaSaralandi ?? 0);
}

export function chiqimIzohi(balans: {
  saralandi?: number | null;
  kochirilibKetdi?: number | null;
}): string | null {
  const { saralandi, kochirilibKetdi } = balans;
  return bor(
    [
      musbatmi(saralandi) ? `shundan saralandi ${sonMatn(saralandi)}` : null,
      musbatmi(kochirilibKetdi) ? `Ko'chib ketdi −${sonMatn(kochirilibKetdi)}` : null,
    ],
    " · ",
  );
}

/** Whether a head-flow row is shown: heads moved away only when there are some. */
export function oqimQatoriKorinadi({ kalit, son }: { kalit: string; son?: number | null }): boolean {
  return son !== undefined && (kalit !== "kochdi" || musbatmi(son));
}
