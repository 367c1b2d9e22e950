import type { YangiBuyurtmaTanasi } from "@/data/sales/buyurtmaJavoblari";
import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { summaYokiXato } from "@/domain/core/butun";
import { mingdanBir } from "@/domain/core/miqdor";
import { qatorSummasi, somniOqi } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { mingdanMiqdorMatn, mingMatn } from "@/domain/trade/ombor";
import { bosh, kasrOl, TUR_NOMI } from "@/domain/trade/savdoBirligi";
import { kirimsizmi } from "@/domain/trade/savdoManbasi";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";

/** The fields of a new order, as typed. */
export interface BuyurtmaKiritmasi {
  mijozId: string | null;
  /** A source of the sale form, or chicks that are still to hatch. */
  tanlovId: string | null;
  miqdor: string;
  narx: string;
  sana: SanaKalit | null;
  avans: string;
  kassaId: string | null;
}

export const BOSH_BUYURTMA: BuyurtmaKiritmasi = {
  mijozId: null,
  tanlovId: null,
  miqdor: "",
  narx: "",
  sana: null,
  avans: "",
  kassaId: null,
};

const KELGUSI = "KELGUSI:";

/** The server reads decimals with a point. */
export const miqdorTanasi = (matn: string): string => matn.replace(/\s/g, "").replace(",", ".");

/** A typed quantity in thousandths; null unless it is above zero. */
export function miqdorMing(matn: string, kasr: number): number | null {
  const oqilgan = maydonniOqi(matn, kasr);
  return oqilgan.ok && oqilgan.qiymat != null && oqilgan.qiymat > 0 ? mingdanBir(oqilgan.qiymat) : null;
}

/** What is typed is ordered from the free stock, or ahead of a hatch. */
export function buyurtmaVariantlari(d: SavdoMalumotnomasi): TanlovVarianti[] {
  return [
    ...d.manbalar
      .filter((m) => !kirimsizmi(m) && m.turi !== "MAHSULOT")
      .map((m) => ({ id: m.id, matn: `${TUR_NOMI[m.turi]} · ${m.nom}`, izoh: bosh(m) })),
    ...d.kelgusiJojalar.map((j) => ({
      id: KELGUSI + j.id,
      matn: `Jo'ja · ${j.kod} (hali chiqmagan)`,
      izoh: j.chiqishRejaSana ? `chiqish rejasi ${sanaMatn(j.chiqishRejaSana)}` : "kelgusi buyurtma",
    })),
  ];
}

/** `eskirgan`: the stock is a stored copy, against which no quantity is measured. */
export function buyurtmaHisobi(k: BuyurtmaKiritmasi, d: SavdoMalumotnomasi, eskirgan = false) {
  const kelgusi = k.tanlovId?.startsWith(KELGUSI) ?? false;
  const manba = d.manbalar.find((m) => m.id === k.tanlovId) ?? null;
  const turi = kelgusi ? "JOJA" : (manba?.turi ?? null);
  const kasr = turi ? kasrOl(turi, manba?.birlik) : 0;
  const ming = miqdorMing(k.miqdor, kasr);
  const bor = eskirgan ? null : (manba?.boshMing ?? null);
  const miqdorXatosi = ming != null && bor != null && ming > bor ? `Bo'sh qoldiq ${mingMatn(bor)}` : null;

  const narx = somniOqi(k.narx);
  const summa =
    ming == null || !narx.summaTiyin
      ? { xato: null, summaTiyin: null }
      : summaYokiXato(() => qatorSummasi(mingdanMiqdorMatn(ming), narx.summaTiyin!));
  const avans = somniOqi(k.avans);
  const kassaId = k.kassaId ?? (d.kassalar.length === 1 ? d.kassalar[0]!.id : null);
  const avansTogri =
    k.avans.trim() === "" || avans.summaTiyin === 0 || (avans.summaTiyin != null && kassaId != null);
  return {
    kelgusi,
    manba,
    turi,
    kasr,
    miqdorXatosi,
    narxTiyin: narx.summaTiyin,
    narxXatosi: narx.xato ?? summa.xato,
    summaTiyin: summa.summaTiyin,
    avansTiyin: avans.summaTiyin,
    avansXatosi: avans.xato,
    kassaId,
    tayyor:
      k.mijozId != null &&
      turi != null &&
      summa.summaTiyin != null &&
      miqdorXatosi == null &&
      k.sana != null &&
      avansTogri,
  };
}

export type BuyurtmaHisobi = ReturnType<typeof buyurtmaHisobi>;

/** Of a form that is ready to be sent. */
export function buyurtmaTanasi(k: BuyurtmaKiritmasi, h: BuyurtmaHisobi): YangiBuyurtmaTanasi {
  return {
    mijozId: k.mijozId!,
    topshirishSana: k.sana!,
    avansTiyin: k.avans.trim() === "" ? null : h.avansTiyin,
    kassaId: h.avansTiyin ? h.kassaId : null,
    qatorlar: [qatorTanasi(k, h)],
  };
}

function qatorTanasi(k: BuyurtmaKiritmasi, h: BuyurtmaHisobi): YangiBuyurtmaTanasi["qatorlar"][number] {
  const narxTiyin = h.narxTiyin!;
  const miqdor = miqdorTanasi(k.miqdor);
  const { manba } = h;
  if (!manba) {
    const incubationBatchId = k.tanlovId!.slice(KELGUSI.length);
    return { turi: "JOJA", incubationBatchId, miqdor, narxTiyin };
  }
  const { turi, broilerBatchId, flockId, jins, productId, lotId, incubationBatchId } = manba;
  if (turi === "TIRIK")
    return { turi, broilerBatchId, flockId, jins, bosh: miqdor, narxBirligi: "BOSH", narxTiyin };
  return { turi, productId, lotId, incubationBatchId, miqdor, narxTiyin };
}
