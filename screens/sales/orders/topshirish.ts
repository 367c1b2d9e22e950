import type { Buyurtma, BuyurtmaQatori, TopshirishTanasi } from "@/data/sales/buyurtmaJavoblari";
import { SUMMA_KATTA, summaYokiXato } from "@/domain/core/butun";
import { mingdanBir, mingdanBirdanMiqdor, miqdorMatn } from "@/domain/core/miqdor";
import { qatorSummasi, somMatn, somniOqi } from "@/domain/core/pul";
import { kiritishXomi, yaxlit } from "@/domain/core/son";
import { avansQollash, buyurtmaOchiqmi, buyurtmaQoldigi, topshirishXatosi } from "@/domain/trade/buyurtma";
import { mingdanMiqdorMatn } from "@/domain/trade/ombor";
import { sotuvTolovi, tirikSotuvSummasi } from "@/domain/trade/savdo";
import { kasrOl } from "@/domain/trade/savdoBirligi";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { miqdorMing, miqdorTanasi } from "./buyurtmaHisobi";

/** The fields of a delivery, as typed; quantities and live weights by line. */
export interface TopshirishKiritmasi {
  miqdorlar: Readonly<Record<string, string>>;
  vaznlar: Readonly<Record<string, string>>;
  qabulQiluvchi: string;
  olinadi: string;
  kassaId: string | null;
}

export const BOSH_TOPSHIRISH: TopshirishKiritmasi = {
  miqdorlar: {},
  vaznlar: {},
  qabulQiluvchi: "",
  olinadi: "",
  kassaId: null,
};

/** What several deliveries add up to may carry a float's tail. */
const aniqMing = (miqdor: number): number => mingdanBir(yaxlit(miqdor, 3));

const mingi = (q: BuyurtmaQatori) => ({
  buyurtmaMing: aniqMing(q.miqdor),
  topshirilganMing: aniqMing(q.topshirilgan),
  bekorMing: aniqMing(q.bekorMiqdor),
});

export const qatorQoldigi = (q: BuyurtmaQatori): number => buyurtmaQoldigi(mingi(q));

/** Live birds by the kilogram: only the scale tells what they are worth. */
export const tortiladimi = (q: BuyurtmaQatori): boolean => q.turi === "TIRIK" && q.narxBirligi === "KG";

export const topshiriladimi = (b: Buyurtma): boolean =>
  buyurtmaOchiqmi(b.holat) && b.qatorlar.some((q) => !q.kelgusi && qatorQoldigi(q) > 0);

/**
 * Suggests to deliver all that is open and to take what is left to pay. Only once: what was typed stays, and what was
 * emptied, too.
 */
export function topshirishTaklifi(k: TopshirishKiritmasi, b: Buyurtma): TopshirishKiritmasi {
  if (Object.keys(k.miqdorlar).length > 0) return k;
  const miqdorlar = Object.fromEntries(
    b.qatorlar
      .filter((q) => !q.kelgusi && qatorQoldigi(q) > 0)
      .map((q) => [q.id, kiritishXomi(miqdorMatn(mingdanBirdanMiqdor(qatorQoldigi(q))))]),
  );
  const qoladi = b.qoldiqTiyin ?? 0;
  return { ...k, miqdorlar, olinadi: qoladi > 0 ? kiritishXomi(somMatn(qoladi)) : "" };
}

export interface TopshirishQatorHolati {
  q: BuyurtmaQatori;
  v: string;
  /** Thousandths to hand over now. */
  ming: number | null;
  qoldiqMing: number;
  xato: string | null;
  summa: number;
}

function qatorHolati(q: BuyurtmaQatori, k: TopshirishKiritmasi): TopshirishQatorHolati {
  const v = k.miqdorlar[q.id] ?? "";
  const kasr = kasrOl(q.turi, q.narxBirligi);
  const ming = miqdorMing(v, kasr);
  const asos = { q, v, ming, qoldiqMing: qatorQoldigi(q) };
  const rad = (sabab: string | null) => ({ ...asos, xato: sabab, summa: 0 });
  const oqilgan = maydonniOqi(v, kasr);
  if (!oqilgan.ok) return rad(oqilgan.xato);
  if (ming == null) return rad(null);
  if (q.kelgusi) return rad("Jo'ja hali chiqmagan — topshirib bo'lmaydi");

  const vazn = maydonniOqi(k.vaznlar[q.id] ?? "", 3);
  const tirik = tortiladimi(q)
    ? tirikSotuvSummasi("KG", mingdanBirdanMiqdor(ming), vazn.ok ? vazn.qiymat : null, q.narxTiyin)
    : null;
  if (tirik?.xato && tirik.xato !== SUMMA_KATTA) return rad(tirik.xato);
  const { buyurtmaMing, topshirilganMing, bekorMing } = mingi(q);
  const xato = topshirishXatosi(buyurtmaMing, topshirilganMing, ming, bekorMing);
  if (xato) return rad(xato);
  const hisob = tirik ?? summaYokiXato(() => qatorSummasi(mingdanMiqdorMatn(ming), q.narxTiyin));
  return hisob.summaTiyin == null ? rad(hisob.xato) : { ...asos, xato: null, summa: hisob.summaTiyin };
}

export function topshirishHisobi(
  b: Buyurtma,
  k: TopshirishKiritmasi,
  { kassalar, partiyaYoq }: { kassalar: readonly { id: string }[]; partiyaYoq: boolean },
) {
  const qatorlar = b.qatorlar.map((q) => qatorHolati(q, k));
  const summaTiyin = qatorlar.reduce((s, q) => s + q.summa, 0);
  const olinadi = somniOqi(k.olinadi);
  const olinadiTiyin = k.olinadi.trim() === "" ? 0 : olinadi.summaTiyin;
  const avans = avansQollash(b.qolganAvansTiyin, summaTiyin);
  const bolinish = olinadiTiyin == null ? null : sotuvTolovi(summaTiyin, avans, olinadiTiyin, false);
  const kassaId = k.kassaId ?? (kassalar.length === 1 ? kassalar[0]!.id : null);
  return {
    qatorlar,
    summaTiyin,
    olinadiTiyin,
    olinadiXatosi: olinadi.xato,
    bolinish,
    kassaId,
    tayyor:
      !partiyaYoq &&
      buyurtmaOchiqmi(b.holat) &&
      summaTiyin > 0 &&
      Number.isSafeInteger(summaTiyin) &&
      qatorlar.every((q) => q.xato == null) &&
      k.qabulQiluvchi.trim() !== "" &&
      bolinish != null &&
      bolinish.xato == null &&
      (olinadiTiyin === 0 || kassaId != null),
  };
}

export type TopshirishHisobi = ReturnType<typeof topshirishHisobi>;

export function topshirishTanasi(
  k: TopshirishKiritmasi,
  h: TopshirishHisobi,
  partiyaId: string | null,
): TopshirishTanasi {
  const tolanganTiyin = h.olinadiTiyin ?? 0;
  return {
    ...(partiyaId != null && { broilerBatchId: partiyaId }),
    qabulQiluvchi: k.qabulQiluvchi.trim(),
    tolanganTiyin,
    kassaId: tolanganTiyin > 0 ? h.kassaId : null,
    qatorlar: h.qatorlar
      .filter((q) => q.ming != null)
      .map(({ q, v }) => ({
        lineId: q.id,
        miqdor: miqdorTanasi(v),
        ...(tortiladimi(q) && { vaznKg: miqdorTanasi(k.vaznlar[q.id] ?? "") }),
      })),
  };
}
