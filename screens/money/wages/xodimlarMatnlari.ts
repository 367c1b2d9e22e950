import type { XodimlarPuliJavobi } from "@/data/money/xodimJavoblari";
import { nomTaqqosla } from "@/domain/core/matn";
import { pulSom } from "@/domain/trade/summa";

type Qator = XodimlarPuliJavobi["qatorlar"][number];

/** The role to be shown beside a name; the one that everybody has tells nothing. */
export function lavozim(rolNomi: string | null | undefined): string | null {
  return rolNomi?.trim() && rolNomi !== "Xodim" ? rolNomi : null;
}

/** Who is owed most comes first, who is settled last: below one who owes, too. */
export function xodimTartibi(a: Qator, b: Qator): number {
  return (
    Number(a.qoldiqTiyin === 0) - Number(b.qoldiqTiyin === 0) ||
    b.qoldiqTiyin - a.qoldiqTiyin ||
    nomTaqqosla(a.ism, b.ism)
  );
}

interface OchiqAvanslar {
  /** Employees with an open advance, the largest first. */
  qatorlar: Qator[];
  bor: boolean;
  izoh: string | null;
  a11y: string;
}

/** What the row "Avanslar" says and opens; null stands for a month that isn't there yet. */
export function ochiqAvanslar(javob: XodimlarPuliJavobi | null, royxatOchiq: boolean): OchiqAvanslar {
  if (!javob) return { qatorlar: [], bor: false, izoh: null, a11y: "Avanslar" };
  const qatorlar = javob.qatorlar
    .filter((q) => q.ochiqAvansTiyin > 0)
    .sort((a, b) => b.ochiqAvansTiyin - a.ochiqAvansTiyin || nomTaqqosla(a.ism, b.ism));
  const jami = javob.jami.ochiqAvansTiyin;
  const bor = jami == null ? qatorlar.length > 0 : jami > 0;
  if (!bor) return { qatorlar, bor, izoh: "Ochiq avans yoʻq", a11y: "Avanslar, ochiq avans yoʻq" };
  const royxat = `roʻyxat ${royxatOchiq ? "ochiq" : "yopiq"}`;
  return jami == null
    ? {
        qatorlar,
        bor,
        izoh: `${qatorlar.length} ta ochiq avans`,
        a11y: `Avanslar, ochiq ${qatorlar.length} ta, ${royxat}`,
      }
    : {
        qatorlar,
        bor,
        izoh: `Ochiq: ${pulSom(jami)}`,
        a11y: `Avanslar, ochiq ${pulSom(jami)}, ${royxat}`,
      };
}
