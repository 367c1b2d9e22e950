import { test } from "vitest";
import { foydalanuvchiApi } from "@/testing/navbat";
import { nosozlikYur, type SinovIlovasi } from "@/testing/nosozlik";
import { avtoYuborish } from "./avtoYuborish";
import { navbatXizmati } from "./xizmat";

function ilovaOch(): SinovIlovasi {
  const x = navbatXizmati();
  const avto = avtoYuborish(x);
  let toxtat = () => {};
  return {
    navbat: x.navbat,
    egaQoy(ega) {
      toxtat();
      toxtat = ega ? avto.egaUchun(foydalanuvchiApi(ega), ega) : () => {};
    },
    yoz: (ega, yangi) => x.yoz(foydalanuvchiApi(ega), ega, yangi),
  };
}

// NOSOZLIK_URUG=17 repeats one run, NOSOZLIK_SONI=10000 makes more of them
const { NOSOZLIK_URUG, NOSOZLIK_SONI = "200" } = process.env;

test("nothing is lost and nothing happens twice", { timeout: 3_600_000 }, async () => {
  if (NOSOZLIK_URUG) return nosozlikYur(Number(NOSOZLIK_URUG), ilovaOch);
  for (let urug = 1; urug <= Number(NOSOZLIK_SONI); urug++) await nosozlikYur(urug, ilovaOch);
});
