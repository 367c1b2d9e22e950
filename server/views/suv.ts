import { qatorMumkin } from "@/access/qator";
import type { SuvOynaJavobi } from "@/data/water/javoblar";
import { suvMeyoriMl } from "@/domain/core/meyor";
import { kunQosh, yoshHafta, yoshKun } from "@/domain/core/sana";
import { yaxlit } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { NEYTRALLOVCHILAR, vaksinaTaklifi } from "@/domain/core/vaksina";
import { bugun, type Holat } from "../holat";
import { hodisalar, kunSarfi, tirikBosh } from "../ledger";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import type { Birligi } from "./kunlik";
import { vaznNuqtasi } from "./partiya";

/** A unit's water of a day, and what its additives are reckoned by. */
export function suvOynasi(
  holat: Holat,
  x: Xojalik,
  birligi: Birligi,
  sana: SanaKalit,
  kim: Foydalanuvchi,
): SuvOynaJavobi {
  const partiya = "partiya" in birligi ? birligi.partiya : null;
  const b = "partiya" in birligi ? birligi.partiya : birligi.poda;
  const { jami: litr, soni: marta } = kunSarfi(x, b.id, "SUV", sana);
  const bosh = tirikBosh(x, b.id, sana);
  const yosh = partiya && yoshKun(partiya.kelganSana, sana, partiya.jojaYoshiKun);
  const mlBoshga = partiya && suvMeyoriMl(partiya.nasl, yosh);
  const vaznSana = hodisalar(x, b.id, "VAZN", { gacha: sana }).at(-1)?.sana ?? null;
  const vazn = partiya && vaznSana ? vaznNuqtasi(x, partiya, vaznSana) : null;
  const kechaSuvL = kunSarfi(x, b.id, "SUV", kunQosh(sana, -1)).jami;
  const ochiq = (...qatorlar: string[]) => qatorlar.some((q) => qatorMumkin(kim, q));
  return {
    serverVaqt: new Date(holat.soat()).toISOString(),
    sana,
    bugunmi: sana === bugun(holat),
    sarlavha: {
      kod: b.kod,
      xona: x.xonalar.find((xona) => xona.id === b.xonaId)?.nom ?? "",
      yosh: "poda" in birligi ? yoshHafta(birligi.poda.chiqqanSana, sana) : yosh,
      yoshBirlik: partiya ? "kun" : "hafta",
    },
    kun: { litr, marta },
    kontekst: {
      bosh,
      ortachaVaznKg: vazn && vazn.g / 1000,
      kechaSuvL,
    },
    yoshKun: yosh,
    vaznSana,
    meyor:
      mlBoshga === null || bosh === null ? null : { litr: yaxlit((mlBoshga * bosh) / 1000, 3), mlBoshga },
    faolKurslar: [],
    kursQaytish: null,
    tugaganSoni: 0,
    vaksina: null,
    vaksinaTaklif: vaksinaTaklifi(kechaSuvL, bosh, yosh),
    neytrallovchilar: [...NEYTRALLOVCHILAR],
    amallar: {
      kurs: ochiq("salomatlik.yozish:suv-kurs"),
      vaksina: ochiq("salomatlik.yozish:vaksina-suv"),
      suv: ochiq(partiya ? "broyler.qayd:suv" : "tuxum.yigim:yem-suv"),
    },
  };
}
