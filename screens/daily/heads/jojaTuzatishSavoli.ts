import { pulMatn } from "@/domain/core/pul";
import type { JojaTuzatishTasiri } from "@/domain/trade/jojaTuzatishi";
import type { TasdiqOynasiProps, TasdiqQatori } from "@/ui/kit/oynaTurlari";

/** Null amount: whether to save. An amount: whether money that was paid comes back too. */
export interface TuzatishSavoli {
  kamayadiTiyin: number | null;
}

type Savol = Pick<TasdiqOynasiProps, "amal" | "qatorlar" | "tasdiqMatni" | "bekorMatni">;

function tasirQatori(
  sarlavha: string,
  belgi: string,
  eski: number | null,
  yangi: number | null,
): TasdiqQatori | null {
  if (yangi == null || yangi === eski) return null;
  return { belgi, sarlavha, qiymat: `${pulMatn(eski)} → ${pulMatn(yangi)}` };
}

export function tuzatishSavoli(
  { kamayadiTiyin }: TuzatishSavoli,
  t: JojaTuzatishTasiri,
  sabab: string,
): Savol {
  if (kamayadiTiyin != null) {
    const summa = pulMatn(kamayadiTiyin);
    return {
      amal: `To'lov ham ${summa}ga kamaysinmi? Pul kassaga qaytariladi`,
      qatorlar: [{ belgi: "money.coins.flat", sarlavha: "Kassaga qaytadi", qiymat: summa }],
      tasdiqMatni: "Ha, kamaysin",
      bekorMatni: "Bekor",
    };
  }
  return {
    amal: "Tuzatishni saqlaysizmi? Asl qiymat saqlanadi, tuzatish alohida yozuv",
    qatorlar: [
      tasirQatori("Jo'ja jami", "expense.receipt.reference", t.eskiJami, t.yangiJami),
      tasirQatori("Qarz", "expense.receipt.reference", t.eskiQarz, t.yangiQarz),
      tasirQatori("Tashish", "money.coins.flat", t.eskiTashish, t.yangiTashish),
      { belgi: "action.edit", sarlavha: "Sabab", qiymat: sabab.trim() },
    ].filter((q) => q != null),
    tasdiqMatni: "Saqlash",
    bekorMatni: "Bekor",
  };
}
