/*
 * Builds the body of a sale from what was typed in the form and, for an edit, gives either that
 * body or a text that says why it can't be made. tahrirTanasi checks the header first, then has
 * the lines paired with their sources and shaped by kind in qatorTanasi. Prices become tiyin,
 * while quantities, weights and percents stay decimal texts. A reason thrown for a line is caught
 * on the way and comes back as an ordinary refusal.
 */
import { somdanTiyin } from "@/domain/core/pul";
import { kiritilganQiymat, kiritishXomi } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { bekorSababiXatosi } from "./bekor";
import { KALK_JURNAL_MAX, type KalkHodisasi } from "./kalkJurnal";
import { type KirimsizQatorTanasi, kirimsizQatorTanasi } from "./kirimsizSotuv";
import type { OrtiqchaTanasi } from "./ortiqchaPul";
import { savdoFoizQoyiladimi } from "./savdo";
import { kirimsizmi, type SavdoManbasi, type SavdoQatori } from "./savdoManbasi";

/** What a sale sends to the server, new or edited. */

/** Tiyin of a typed amount; null when it is empty or no amount. */
export function matnTiyin(matn: string): number | null {
  const som = kiritilganQiymat(matn, 2);
  return som.ok && som.qiymat != null ? somdanTiyin(som.qiymat) : null;
}
export { matnTiyin as tiyin };

/** A typed number as a decimal text with a point. */
const onlik = (matn: string) => kiritishXomi(matn).replace(",", ".");

type Manbadan<M extends keyof SavdoManbasi> = Pick<SavdoManbasi, M>;
interface Narxi {
  narxTiyin: number | null;
  chegirmaFoiz: string | null;
}
/**
 * turi alone doesn't settle the shape: GOSHT occurs both with the fields of KirimsizQatorTanasi
 * and with a product, lot or incubation batch.
 */
export type QatorTanasi = { kalit: string } & (
  | ({
      turi: "TIRIK";
      bosh: string;
      vaznKg: string | null;
      narxBirligi: SavdoQatori["narxBirligi"];
    } & Narxi &
      Manbadan<"broilerBatchId" | "flockId" | "jins">)
  | { turi: "MAHSULOT"; productId: string | null; miqdor: string; narxTiyin: number | null }
  | ({ turi: "GOSHT"; miqdor: string } & Narxi & KirimsizQatorTanasi)
  | ({ turi: "TUXUM" | "JOJA" | "GOSHT"; miqdor: string } & Narxi &
      Manbadan<"productId" | "lotId" | "incubationBatchId">)
);

/** Throws the reason when meat without a stock receipt isn't complete. Fields that the source lacks stay out. */
export function qatorTanasi(q: SavdoQatori, manba: SavdoManbasi): QatorTanasi {
  const { kalit, turi } = q;
  const miqdor = onlik(q.miqdor);
  const narxTiyin = matnTiyin(q.narx);
  if (turi === "MAHSULOT") {
    // The source's product wins and the line's own is the fallback. This kind returns before the
    // percent discount is worked out, so it carries none.
    return { kalit, turi, productId: manba.productId ?? q.productId ?? null, miqdor, narxTiyin };
  }
  const foizli = savdoFoizQoyiladimi(turi, q.narxBirligi);
  // A percent left in the form is dropped when the kind and price unit don't allow one; an empty
  // field gives null too.
  const narxi = { narxTiyin, chegirmaFoiz: (foizli && onlik(q.chegirmaFoiz)) || null };
  if (turi === "TIRIK") {
    const { broilerBatchId, flockId, jins } = manba;
    // For live birds the quantity field holds heads, and the weight has a field of its own that
    // may be empty.
    const bosh = kiritishXomi(q.miqdor);
    const vaznKg = onlik(q.vazn) || null;
    return {
      kalit,
      turi,
      broilerBatchId,
      flockId,
      jins,
      bosh,
      vaznKg,
      narxBirligi: q.narxBirligi,
      ...narxi,
    };
  }
  if (turi === "GOSHT" && kirimsizmi(manba)) {
    // miqdor and narxi come after the spread so that they win over fields of the same name in it.
    return { kalit, turi, ...kirimsizQatorTanasi(q, manba), miqdor, ...narxi };
  }
  const { productId, lotId, incubationBatchId } = manba;
  return { kalit, turi, productId, lotId, incubationBatchId, miqdor, ...narxi };
}

export interface TahrirTanasi {
  mijozId?: string;
  broilerBatchId?: string;
  sana: SanaKalit;
  qatorlar: QatorTanasi[];
  chegirmaTiyin: number | null;
  tolanganTiyin: number;
  kassaId: string | null;
  muddat: SanaKalit | null;
  izoh: string | null;
  /** The server refuses the edit when it comes to another total. */
  kutilganJamiTiyin: number;
  kalkJurnal: KalkHodisasi[] | null;
  sabab: string;
  ortiqcha?: OrtiqchaTanasi;
}

export interface TahrirTanasiKirishi {
  sabab: string;
  qatorlar: readonly SavdoQatori[];
  manbalar: readonly SavdoManbasi[];
  mijozId: string | null;
  broilerBatchId: string | null;
  sana: SanaKalit;
  chegirmaTiyin: number | null;
  tolanganTiyin: number;
  kassaId: string | null;
  muddat: SanaKalit | null;
  izoh: string | null;
  kutilganJamiTiyin: number;
  jurnal: readonly KalkHodisasi[];
  ortiqcha: OrtiqchaTanasi | null;
}

/** The lines' bodies, or why they can't be made. */
function qatorTanalari({ qatorlar, manbalar }: TahrirTanasiKirishi): QatorTanasi[] | string {
  const tanalar: QatorTanasi[] = [];
  for (const q of qatorlar) {
    // Id and kind must both match, so a line can't get a source of another kind, even under the
    // same id.
    const manba = manbalar.find((m) => m.id === q.manbaId && m.turi === q.turi);
    if (!manba) return `«${q.turi}» qatori manbasi topilmadi — to'liq tahrirdan foydalaning`;
    try {
      tanalar.push(qatorTanasi(q, manba));
    } catch (xato) {
      // The first line that fails ends the work: its reason is returned alone and the bodies made
      // so far are dropped.
      return (xato as Error).message;
    }
  }
  return tanalar;
}

export function tahrirTanasi(
  k: TahrirTanasiKirishi,
): { ok: true; tana: TahrirTanasi } | { ok: false; xato: string } {
  const rad = (xato: string) => ({ ok: false as const, xato });
  const sababXatosi = bekorSababiXatosi(k.sabab, "Tahrir");
  if (sababXatosi != null) return rad(sababXatosi);
  if (k.qatorlar.length === 0) return rad("Kamida bitta qator qo'shing");
  // A payment above zero needs a kassaId. With nothing paid it isn't asked for, and the body then
  // carries null even if one was chosen.
  if (k.tolanganTiyin > 0 && !k.kassaId) {
    return rad("To'lov kassasi aniqlanmadi — to'liq tahrirdan foydalaning");
  }
  if (k.jurnal.length > KALK_JURNAL_MAX) return rad(`Kalkulyator tarixi ${KALK_JURNAL_MAX} amaldan oshdi`);
  const qatorlar = qatorTanalari(k);
  if (typeof qatorlar === "string") return rad(qatorlar);
  // An empty mijozId, broilerBatchId or ortiqcha leaves its key out of the body, while an empty
  // jurnal is sent as null.
  return {
    ok: true,
    tana: {
      ...(k.mijozId && { mijozId: k.mijozId }),
      ...(k.broilerBatchId && { broilerBatchId: k.broilerBatchId }),
      sana: k.sana,
      qatorlar,
      chegirmaTiyin: k.chegirmaTiyin,
      tolanganTiyin: k.tolanganTiyin,
      kassaId: k.tolanganTiyin > 0 ? k.kassaId : null,
      muddat: k.muddat,
      izoh: k.izoh,
      kutilganJamiTiyin: k.kutilganJamiTiyin,
      kalkJurnal: k.jurnal.length > 0 ? [...k.jurnal] : null,
      sabab: k.sabab.trim(),
      ...(k.ortiqcha && { ortiqcha: k.ortiqcha }),
    },
  };
}
