import { serverLahzasi } from "@/domain/core/lahza";
import { yaxlit } from "@/domain/core/son";
import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import {
  PARTIYA_TANLANMAGAN,
  PARTIYASIZ,
  type SavdoManbasi,
  type SavdoQatori,
} from "@/domain/trade/savdoManbasi";
import type { SavdoTuri } from "@/domain/trade/savdoQatori";
import { tiyinXom } from "@/domain/trade/summa";
import type { SavdoHujjati, SavdoHujjatQatori } from "./javoblar";
import {
  SAVDO_NAQD_MIJOZ,
  type SavdoVaragi,
  savdoVaraqYangi,
  type TahrirBelgisi,
  type VaraqKimligi,
} from "./sheets/varaq";
import { yangiQator } from "./sheets/yangiQator";

/** A sent sale turned back into what was typed. */

export { tiyinXom as tiyindanMaydon } from "@/domain/trade/summa";

type TurliQator = SavdoHujjatQatori & { turi: SavdoTuri };

const matni = (x: number | null) => (x == null ? "" : String(yaxlit(x, 6)).replace(".", ","));
const tengmi = (a: string | null | undefined, b: string | null | undefined) => (a ?? null) === (b ?? null);

/** Whether the source is where the line's goods came from; chicks can't be told apart. */
function manbasimi(q: TurliQator, m: SavdoManbasi): boolean {
  const qismi = () => (q.productId ? m.productId === q.productId : !m.qism || m.qism === q.qism);
  switch (q.turi) {
    case "TIRIK":
      if (q.broilerBatchId) return m.broilerBatchId === q.broilerBatchId;
      return tengmi(m.flockId, q.flockId) && tengmi(m.jins, q.jins);
    case "GOSHT":
      if (q.soyish) return m.kirimsiz === true && m.qism === (q.qism ?? "GOSHT");
      return !!q.lotId && m.lotId === q.lotId && qismi();
    case "TUXUM":
      if (q.lotId) return m.lotId === q.lotId && qismi();
      if (m.lotId) return false;
      return q.productId ? m.productId === q.productId : m.nom.startsWith(`${q.nom} `);
    case "MAHSULOT":
      return q.productId ? m.productId === q.productId : m.nom === q.nom;
    default:
      return false;
  }
}

/** Where the birds of a slaughter for the sale came from, whether or not that batch still has any. */
function soyishTanlovi({ broilerBatchId }: NonNullable<SavdoHujjatQatori["soyish"]>): string {
  // biome-ignore lint/plugin: null is no batch; left out is one that can't be named
  if (broilerBatchId === null) return PARTIYASIZ;
  return broilerBatchId || PARTIYA_TANLANMAGAN;
}

/** The lines that have a kind, each under the key by which the calculator's journal names it. */
export function tahrirQatorlari(
  { qatorlar }: Pick<SavdoHujjati, "qatorlar">,
  manbalar: readonly SavdoManbasi[],
  kalit: (q: SavdoHujjatQatori) => string = (q) => q.id,
): SavdoQatori[] {
  return qatorlar
    .filter((q): q is TurliQator => q.turi != null)
    .map((q) => {
      const manba = manbalar.find((m) => m.turi === q.turi && manbasimi(q, m));
      return {
        ...yangiQator(q.turi, manba?.id ?? null, kalit(q)),
        hujjatdan: true,
        qism: q.qism ?? null,
        miqdor: matni(q.turi === "TIRIK" ? (q.bosh ?? q.miqdor) : q.miqdor),
        vazn: matni(q.vaznKg),
        narxBirligi: q.narxBirligi === "BOSH" ? "BOSH" : "KG",
        narx: tiyinXom(q.narxTiyin),
        chegirmaFoiz: matni(q.chegirmaFoiz),
        ...(q.turi === "MAHSULOT" && manba?.productId && { productId: manba.productId }),
        ...(q.soyish && {
          soyilganBosh: matni(q.soyish.bosh),
          soyishPartiya: soyishTanlovi(q.soyish),
        }),
      };
    });
}

function hujjatPartiyasi({ broilerBatchId, qatorlar }: SavdoHujjati): string | undefined {
  const birinchi = (idlar: (string | null | undefined)[]) => idlar.find((id) => !!id);
  return (
    broilerBatchId ||
    birinchi(qatorlar.map((q) => (q.turi === "TIRIK" ? q.broilerBatchId : null))) ||
    birinchi(qatorlar.map((q) => q.broilerBatchId)) ||
    birinchi(qatorlar.map((q) => q.soyish?.broilerBatchId)) ||
    undefined
  );
}

/** The weighings of a sent sale as a sheet keeps and sends them, whatever else the server wrote of them. */
export const hujjatJurnali = ({ kalkTarix }: Pick<SavdoHujjati, "kalkTarix">): KalkHodisasi[] =>
  (kalkTarix?.hodisalar ?? []).map(({ t, q, m, a, v, n }) => {
    const lahza = serverLahzasi(t);
    return {
      t: lahza == null ? t : new Date(lahza).toISOString(),
      q: q ?? null,
      m,
      a,
      ...(v != null && { v }),
      ...(n != null && { n }),
    };
  });

export function sotuvTahrirVaraqi(
  hujjat: SavdoHujjati,
  manbalar: readonly SavdoManbasi[],
  xojalikId: string,
  kimlik: VaraqKimligi,
  kalit?: (q: SavdoHujjatQatori) => string,
  belgi?: TahrirBelgisi | null,
): SavdoVaragi {
  const partiya = hujjatPartiyasi(hujjat);
  return {
    ...savdoVaraqYangi(xojalikId, hujjat.sana, kimlik, tahrirQatorlari(hujjat, manbalar, kalit)),
    mijoz: hujjat.mijoz?.id ?? SAVDO_NAQD_MIJOZ,
    chegirma: hujjat.chegirmaTiyin > 0 ? tiyinXom(hujjat.chegirmaTiyin) : "",
    ...(partiya && { partiya }),
    ...(belgi && { tahrir: belgi, jurnal: hujjatJurnali(hujjat) }),
  };
}
