import { MINUS } from "@/domain/core/matn";
import { pulMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { type KalkHodisasi, kalkJurnalTekshir } from "@/domain/trade/kalkJurnal";
import { type SotuvTolovi, savdoFoizQoyiladimi, sotuvTolovi } from "@/domain/trade/savdo";
import { birlik, TUR_NOMI } from "@/domain/trade/savdoBirligi";
import { matnTiyin, qatorTanasi, type TahrirTanasi } from "@/domain/trade/savdoTanasi";
import { formadagiTanlov } from "@/domain/trade/soyishFormasi";
import type { TolovRejimi } from "@/domain/trade/tolov";
import type { KorinishQatori } from "@/queue/turlar";
import type { SavdoMalumotnomasi } from "../javoblar";
import { tiyindanMaydon } from "../tahrirVaragi";
import { SAVDO_NAQD_MIJOZ, SAVDO_YANGI_MIJOZ, type SavdoVaragi, type TahrirBelgisi } from "./varaq";
import { qatorManbasi, type VaraqHisobi } from "./varaqHisobi";

/** How an open sale is paid, and what it sends. */

export interface TolovKiritmasi {
  rejim: TolovRejimi;
  /** Typed soʻm; counts for a part payment. */
  olingan: string;
  kassaId: string | null;
  /** Money beyond the total becomes the customer's advance. */
  avansga: boolean;
  muddat: SanaKalit | null;
  izoh: string;
}

/** An edited sale starts from what was paid on it. */
export function boshTolov(tahrir?: TahrirBelgisi): TolovKiritmasi {
  const tolangan = tahrir?.tolanganTiyin ?? 0;
  return {
    rejim: !tahrir ? "TOLIQ" : tolangan > 0 ? "QISMAN" : "QARZ",
    olingan: tolangan > 0 ? tiyindanMaydon(tolangan) : "",
    kassaId: tahrir?.kassaId ?? null,
    avansga: false,
    muddat: null,
    izoh: tahrir?.izoh ?? "",
  };
}

type Mijozi = Pick<SavdoVaragi, "mijoz" | "yangiIsm">;

/** Someone who can owe or be owed. */
function mijozMalummi({ mijoz, yangiIsm }: Mijozi, { mijozlar }: SavdoMalumotnomasi): boolean {
  if (mijoz === SAVDO_YANGI_MIJOZ) return yangiIsm.trim() !== "";
  return mijozlar.some((m) => m.id === mijoz);
}

export function mijozNomi({ mijoz, yangiIsm }: Mijozi, { mijozlar }: SavdoMalumotnomasi): string {
  if (mijoz === SAVDO_YANGI_MIJOZ) return yangiIsm.trim();
  if (mijoz === SAVDO_NAQD_MIJOZ) return "Mijozsiz";
  return mijozlar.find((m) => m.id === mijoz)?.ism ?? "—";
}

/** The lines as the list of unsent records shows them: a refused sale is typed anew from there. */
export const savdoNusxasi = (
  qatorlar: VaraqHisobi["qatorlar"],
  { manbalar }: Pick<SavdoMalumotnomasi, "manbalar">,
): KorinishQatori[] =>
  qatorlar.map((q, i) => {
    const manba = qatorManbasi(q, manbalar);
    const miqdor = [
      `${q.miqdor} ${birlik(q.turi, manba?.birlik)}`,
      q.turi === "TIRIK" && q.vazn && `${q.vazn} kg`,
      q.turi === "GOSHT" && q.soyilganBosh && `${q.soyilganBosh} bosh`,
    ];
    const foiz = savdoFoizQoyiladimi(q.turi, q.narxBirligi) ? q.chegirmaFoiz.trim() : "";
    return {
      yorliq: `${i + 1}. ${manba?.nom ?? TUR_NOMI[q.turi]}`,
      qiymat: `${miqdor.filter(Boolean).join(" · ")} × ${pulMatn(matnTiyin(q.narx))}${foiz && ` · ${MINUS}${foiz} %`}`,
    };
  });

export interface TolovHisobi {
  tolanganTiyin: number | null;
  bolinish: SotuvTolovi | null;
  mijozMalum: boolean;
  /** The chosen account, else the only one. */
  kassaId: string | null;
  /** More money than the sale comes to. */
  ortiqcha: boolean;
  qarzli: boolean;
  tayyor: boolean;
}

function olinganTiyin({ rejim, olingan }: TolovKiritmasi, kerakTiyin: number | null): number | null {
  if (rejim === "QARZ") return 0;
  return rejim === "TOLIQ" ? kerakTiyin : matnTiyin(olingan);
}

export function tolovHisobi(
  tolov: TolovKiritmasi,
  varaq: Mijozi & Pick<SavdoVaragi, "tahrir">,
  { jamiTiyin, tayyor }: Pick<VaraqHisobi, "jamiTiyin" | "tayyor">,
  d: SavdoMalumotnomasi,
): TolovHisobi {
  // What was paid since the sale leaves that much less to take with it
  const keyinTiyin = Math.min(varaq.tahrir?.keyinTiyin ?? 0, jamiTiyin ?? 0);
  const kerakTiyin = jamiTiyin == null ? null : jamiTiyin - keyinTiyin;
  const tolanganTiyin = olinganTiyin(tolov, kerakTiyin);
  const bolinish =
    jamiTiyin == null || tolanganTiyin == null
      ? null
      : sotuvTolovi(jamiTiyin, keyinTiyin, tolanganTiyin, tolov.avansga);
  const mijozMalum = mijozMalummi(varaq, d);
  const kassaId = formadagiTanlov(d.kassalar, tolov.kassaId)?.id ?? null;
  const qarzli = (bolinish?.qarzTiyin ?? 0) > 0;
  return {
    tolanganTiyin,
    bolinish,
    mijozMalum,
    kassaId,
    ortiqcha: kerakTiyin != null && tolanganTiyin != null && tolanganTiyin > kerakTiyin,
    qarzli,
    tayyor:
      tayyor &&
      bolinish != null &&
      bolinish.xato == null &&
      (mijozMalum || (varaq.mijoz === SAVDO_NAQD_MIJOZ && !qarzli && bolinish.avansTiyin === 0)) &&
      (tolanganTiyin === 0 || kassaId != null),
  };
}

export interface SavdoTanasi extends Omit<TahrirTanasi, "sabab"> {
  yangiMijoz?: { ism: string };
  avansga?: boolean;
  /** Of an edit. */
  sabab?: string;
}

function mijozTanasi({ mijoz, yangiIsm }: Mijozi): Pick<SavdoTanasi, "mijozId" | "yangiMijoz"> {
  if (mijoz === SAVDO_YANGI_MIJOZ) return { yangiMijoz: { ism: yangiIsm.trim() } };
  return mijoz == null || mijoz === SAVDO_NAQD_MIJOZ ? {} : { mijozId: mijoz };
}

function jurnalTanasi(xom: readonly KalkHodisasi[]): KalkHodisasi[] | null {
  const { xato, jurnal } = kalkJurnalTekshir(xom);
  if (!jurnal) throw new Error(`Kalkulyator tarixi: ${xato}`);
  return jurnal.length > 0 ? jurnal : null;
}

/** The body of a sale, new or edited. Only of a sheet that `tolovHisobi` calls ready. */
export function savdoTanasi(s: {
  varaq: SavdoVaragi;
  sana: SanaKalit;
  partiyaId: string | null;
  hisob: VaraqHisobi;
  tolov: TolovKiritmasi;
  tolovi: TolovHisobi;
  /** When the debt falls due. */
  muddat: SanaKalit | null;
  manbalar: SavdoMalumotnomasi["manbalar"];
}): SavdoTanasi {
  const { varaq, hisob, tolovi } = s;
  const tolanganTiyin = tolovi.tolanganTiyin!;
  const tana: SavdoTanasi = {
    ...mijozTanasi(varaq),
    ...(s.partiyaId != null && { broilerBatchId: s.partiyaId }),
    sana: s.sana,
    qatorlar: hisob.qatorlar.map((q) => qatorTanasi(q, qatorManbasi(q, s.manbalar)!)),
    chegirmaTiyin: hisob.chegirmaTiyin,
    tolanganTiyin,
    kassaId: tolanganTiyin > 0 ? tolovi.kassaId : null,
    muddat: tolovi.qarzli ? s.muddat : null,
    izoh: s.tolov.izoh.trim() || null,
    kutilganJamiTiyin: hisob.jamiTiyin!,
    kalkJurnal: jurnalTanasi(varaq.jurnal),
  };
  const avansmi = tolovi.bolinish!.avansTiyin > 0;
  if (!varaq.tahrir) return { ...tana, avansga: s.tolov.avansga };
  // an edit names what becomes of the money beyond its total in another way
  return { ...tana, sabab: varaq.tahrir.sabab, ...(avansmi && { ortiqcha: { usul: "AVANS" } }) };
}
