import type { SanaKalit } from "@/domain/core/turlar";
import { sotishXatosi } from "@/domain/trade/buyurtma";
import { kirimsizXatosi, partiyaQoldigiXatosi } from "@/domain/trade/kirimsizSotuv";
import { type QatorHisobi, qatorHisobi } from "@/domain/trade/qatorHisobi";
import { savdoFoizQoyiladimi, savdoQatorlarJamisi } from "@/domain/trade/savdo";
import {
  manbaSotiladimi,
  type SavdoManbasi,
  type SavdoQatori,
  savdoPartiyaBirligi,
} from "@/domain/trade/savdoManbasi";
import { amaldagiQator, foizQiymati } from "@/domain/trade/savdoQatori";
import { matnTiyin } from "@/domain/trade/savdoTanasi";
import type { XojalikBirligi } from "../../today/javoblar";
import type { SavdoHujjati, SavdoKunBoshJavobi } from "../javoblar";
import type { SavdoPartiyaTanlovi } from "../savdoPartiyasi";
import type { SavdoVaragi } from "./varaq";

/** What an open sale comes to, and whether it can go on to the payment. */

type Manbalar = readonly SavdoManbasi[];

/** The unit that fills in the lines of a sheet. */
export function varaqBirligi(
  birliklar: readonly XojalikBirligi[],
  { tahrir }: Pick<SavdoVaragi, "tahrir">,
  partiyaId: string | null,
  joriyId: string | null,
): XojalikBirligi | null {
  // A closed batch is no unit any more, and what is added to its sale must not come from another one
  if (tahrir && partiyaId != null) return birliklar.find((b) => b.id === partiyaId) ?? null;
  return savdoPartiyaBirligi(birliklar, partiyaId, joriyId);
}

/**
 * The heads slaughtered on the sheet's day by everything but the sheet, which counts its own. The server counts a
 * sent sale as it was: `tahrirda` is that sale, null while it isn't there yet.
 */
export function boshqalarKunBoshi(
  kun: SavdoKunBoshJavobi | null,
  sana: SanaKalit,
  tahrirda?: Pick<SavdoHujjati, "sana" | "qatorlar"> | null,
): SavdoKunBoshJavobi | null {
  // biome-ignore lint/plugin: undefined is no sale in editing
  if (kun?.sana !== sana || tahrirda === null) return null;
  if (tahrirda?.sana !== sana) return kun;
  const oziniki = tahrirda.qatorlar.reduce((jami, q) => jami + (q.soyish?.bosh ?? 0), 0);
  return { ...kun, savdo: Math.max(0, kun.savdo - oziniki) };
}

export const qatorManbasi = (
  { turi, manbaId }: Pick<SavdoQatori, "turi" | "manbaId">,
  manbalar: Manbalar,
): SavdoManbasi | null => manbalar.find((m) => m.id === manbaId && m.turi === turi) ?? null;

export interface VaraqHisobi {
  /** The lines as they are shown, summed and sent. */
  qatorlar: readonly SavdoQatori[];
  /** Of the whole sale; null when none was typed, or when it doesn't read. */
  chegirmaTiyin: number | null;
  chegirmaXato: string | null;
  jamiTiyin: number | null;
  /** Why a line can't have what it sells; its card says so, too. */
  manbaXato: string | null;
  /** Several lines take more from one source, or more birds from one batch, than it has free. */
  qoldiqXato: string | null;
  /** A batch has to be named first. */
  partiyaYoq: boolean;
  /** Everything is there for the payment. */
  tayyor: boolean;
}

/** What a line asks whose source has been sold out or closed. */
export const MANBA_KETGAN = "Oldingi manba mavjud emas. Mahsulot yoki partiyani qayta tanlang.";

function manbaXatosi(
  q: SavdoQatori,
  manba: SavdoManbasi | null,
  { rezervXato }: QatorHisobi,
  manbalar: Manbalar,
): string | null {
  if (!manba) return q.manbaId == null ? null : MANBA_KETGAN;
  return rezervXato ?? kirimsizXatosi(q, manba, manbalar);
}

/** How much the lines so far take from each source. */
function manbadanOl(olingan: Map<SavdoManbasi, number>, manba: SavdoManbasi | null, ming: number | null) {
  const avvalgi = manba && olingan.get(manba);
  if (!manba || !ming || manba.boshMing == null) return null;
  olingan.set(manba, (avvalgi ?? 0) + ming);
  return avvalgi ? sotishXatosi(manba.boshMing, avvalgi + ming, manba.nom) : null;
}

export function varaqHisobi(
  varaq: Pick<SavdoVaragi, "qatorlar" | "chegirma">,
  manbalar: Manbalar,
  birlik: XojalikBirligi | null,
  partiya: SavdoPartiyaTanlovi,
): VaraqHisobi {
  const qatorlar = varaq.qatorlar.map((q) => amaldagiQator(q, manbalar, birlik));
  const chegirmaTiyin = matnTiyin(varaq.chegirma);
  let tayyor = varaq.chegirma.trim() === "" || chegirmaTiyin != null;
  const summalar: { summaTiyin: number; foiz: number | null }[] = [];
  const olingan = new Map<SavdoManbasi, number>();
  let manbaXato: string | null = null;
  let qoldiqXato: string | null = null;
  for (const q of qatorlar) {
    const manba = qatorManbasi(q, manbalar);
    const hisob = qatorHisobi(q, manba);
    qoldiqXato = manbadanOl(olingan, manba, hisob.ming) ?? qoldiqXato;
    const foizli = savdoFoizQoyiladimi(q.turi, q.narxBirligi) && q.chegirmaFoiz.trim() !== "";
    const foiz = foizli ? foizQiymati(q.chegirmaFoiz) : null;
    if (hisob.summa != null) summalar.push({ summaTiyin: hisob.summa, foiz });
    manbaXato ??= manbaXatosi(q, manba, hisob, manbalar);
    tayyor &&= (!foizli || foiz != null) && hisob.xato == null && manba != null && manbaSotiladimi(manba);
  }
  qoldiqXato ??= partiyaQoldigiXatosi(qatorlar, manbalar);
  const jami =
    summalar.length > 0 && summalar.length === qatorlar.length
      ? savdoQatorlarJamisi(summalar, chegirmaTiyin)
      : null;
  const jamiTiyin = jami?.jamiTiyin ?? null;
  const partiyaYoq = partiya.kerak && partiya.id == null;
  return {
    qatorlar,
    chegirmaTiyin,
    chegirmaXato: jami?.xato ?? null,
    jamiTiyin,
    manbaXato,
    qoldiqXato,
    partiyaYoq,
    tayyor: tayyor && jamiTiyin != null && (manbaXato ?? qoldiqXato) == null && !partiyaYoq,
  };
}
