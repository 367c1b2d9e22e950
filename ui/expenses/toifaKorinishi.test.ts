import { expect, test } from "vitest";
import { toifaGlifi, toifaIkonkasi, toifaRangNomi, toifaRegistrIkonkasi } from "./toifaKorinishi";

test.each([
  [toifaIkonkasi("expense.salary.bonus"), "account"],
  [toifaIkonkasi("toString"), "tag-outline"],
  [toifaIkonkasi("expense.salary", "bird"), "bird"],
  [toifaRegistrIkonkasi("expense.salary.bonus"), null],
  [toifaRegistrIkonkasi("expense.utility.gas", true), "utility.gas.onAccent"],
  [toifaRegistrIkonkasi("expense.salary", true), null],
  [toifaRangNomi("expense.utility.gas"), "tsariq"],
  [toifaRangNomi("expense.transport.fuel"), "binafsha"],
  [toifaRangNomi(null, "expense.tax.fee"), "kulkok"],
  [toifaRangNomi("purchase.bag"), "kul"],
  [toifaGlifi("expense.salary.base"), "expense.salary"],
  [toifaGlifi("purchase.bag"), "expense.custom.tag"],
])("%s", (topilgan, kutilgan) => expect(topilgan).toBe(kutilgan));
