import { expect, test } from "vitest";
import { javobsizlari, javobsizlarniKuzat } from "./javobsizlar";

const ega = { userId: "u", xojalikId: "f" };
const boshqa = { ...ega, xojalikId: "g" };

test.each<[string, string, string | null]>([
  ["/buyurtma/b1/qoldiq-bekor", "", null],
  ["/suv/partiya/p1/kurslar/k1/toxtatish", "", null],
  ["/podalar/t1/kochirish", "", null],
  // Goods are moved one after the other
  ["/ombor/kochirish", "buyurtma qaytim", null],
  // One customer's return doesn't undo another's
  ["/savdo/hujjat/s2/qaytarish", "qaytim", null],
  // Typed anew, and unanswered once more
  ["/savdo/hujjat/s1/bekor", "buyurtma", "buyurtma"],
])("a write of %s leaves of the lost ones on its farm: %j", (yol, qolgani, kalit) => {
  for (const e of [ega, boshqa]) {
    const javobsizlar = javobsizlari(e);
    javobsizlar.set("1", { kalit: "buyurtma", yol: "/buyurtma", lahza: 1 });
    javobsizlar.set("2", { kalit: "qaytim", yol: "/savdo/hujjat/s1/qaytarish", lahza: 1 });
  }
  javobsizlarniKuzat(ega, yol, kalit);
  javobsizlarniKuzat(null, "/xarid/x1/tuzatish");
  const qolganlar = (e: typeof ega) => [...javobsizlari(e).values()].map((j) => j.kalit).join(" ");
  expect([qolganlar(ega), qolganlar(boshqa)]).toEqual([qolgani, "buyurtma qaytim"]);
});
