import type { YozilganVaqt } from "@/data/daily/javoblar";
import { mahalliySoat, sanaKaliti } from "@/domain/core/sana";
import type { YozuvIzi } from "@/domain/core/yozuvAmali";
import { izBekormi, type YozuvHolati, yozuvHolati } from "@/domain/core/yozuvHolati";
import type { Holat } from "../holat";
import type { Iz, YozuvAsosi } from "../ledger";

/** What the answers say of every record, whatever its kind. */

export const ism = (holat: Holat, kimId: string): string | null =>
  holat.foydalanuvchilar.find((f) => f.id === kimId)?.ism ?? null;

export const yozilgan = (holat: Holat, y: Pick<YozuvAsosi, "lahza" | "kimId">): YozilganVaqt => ({
  yozilganSana: sanaKaliti(y.lahza),
  yozilganSoat: mahalliySoat(y.lahza),
  kim: ism(holat, y.kimId),
});

export const holati = (y: YozuvAsosi): YozuvHolati => yozuvHolati(y.izlar, y.bekor || null);

export const fotolari = (y: YozuvAsosi) => y.fotolar.map((id) => ({ id }));

/** A field as it was first written; null where it was never corrected. */
export function asli<T>(y: YozuvAsosi, maydon: string, oqi: (qiymat: never) => T): T | null {
  const birinchi = y.izlar.find((iz) => iz.maydon === maydon);
  return birinchi ? oqi(birinchi.eski as never) : null;
}

/** The history of a record with one value; a void tells the value that it took away. */
export function izlari(
  holat: Holat,
  y: YozuvAsosi,
  joriy: unknown,
  qiymat: (xom: never) => number | string | null,
): YozuvIzi[] {
  const yoz = (iz: Iz, i: number): YozuvIzi => {
    const bekor = izBekormi(iz);
    return {
      id: iz.id,
      raqam: i + 1,
      turi: bekor ? "BEKOR" : "TUZATISH",
      oldingi: qiymat((bekor ? joriy : iz.eski) as never),
      yangi: bekor ? null : qiymat(iz.yangi as never),
      sabab: iz.sabab ?? "",
      maydon: iz.maydon,
      ...yozilgan(holat, iz),
    };
  };
  return y.izlar.map(yoz);
}
