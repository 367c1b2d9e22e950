/*
 * Assembles what the water screens show for one unit, either a batch or a flock: the litres of a
 * day, the figures additives are dosed by, the courses, the open vaccination and what the user may
 * do. suvOynasi builds the whole day and draws on vaksinaKorinishi and suvKursi, and
 * tugaganKurslarSahifasi pages through finished courses with the same course rows. Two notions of
 * time run side by side: consumption, context, age and active courses follow the day asked for,
 * while finished courses, the course return and paused courses follow the clock in `holat`.
 */
import { qatorMumkin } from "@/access/qator";
import type { SuvKursi, SuvOynaJavobi, TugaganKurslarJavobi, VaksinaJarayoni } from "@/data/water/javoblar";
import { kursKundaFaolmi } from "@/domain/core/kursVaqti";
import { suvMeyoriMl } from "@/domain/core/meyor";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunBoshiLahza, kunOxiriLahza, yoshHafta, yoshKun } from "@/domain/core/sana";
import { yaxlit } from "@/domain/core/son";
import { dozaMatni } from "@/domain/core/suvKursi";
import type { SanaKalit } from "@/domain/core/turlar";
import { NEYTRALLOVCHILAR, vaksinaTaklifi } from "@/domain/core/vaksina";
import { bugun, type Holat } from "../holat";
import { hodisalar, kunSarfi, qoldiqMing } from "../ledger";
import {
  type Kurs,
  kursKonteksti,
  kursSarfi,
  kursVaqti,
  suvdagiKurslar,
  tugaganKurslar,
} from "../ledger/kurs";
import { kursQaytishi, ochiqVaksina, type Vaksina, vaksinaRejasi } from "../ledger/vaksina";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import type { Birligi } from "./kunlik";

/** A unit's water of a day, and what its additives are reckoned by. */
export function suvOynasi(
  holat: Holat,
  x: Xojalik,
  birligi: Birligi,
  sana: SanaKalit,
  kim: Foydalanuvchi,
): SuvOynaJavobi {
  // Null for a flock, which therefore gets no age in days and no water norm below; `b` is the unit
  // itself whichever kind it is.
  const partiya = "partiya" in birligi ? birligi.partiya : null;
  const b = "partiya" in birligi ? birligi.partiya : birligi.poda;
  const { jami: litr, soni: marta } = kunSarfi(x, b.id, "SUV", sana);
  const kontekst = kursKonteksti(x, b.id, sana);
  const { bosh, kechaSuvL } = kontekst;
  const yosh = partiya && yoshKun(partiya.kelganSana, sana, partiya.jojaYoshiKun);
  const mlBoshga = partiya && suvMeyoriMl(partiya.nasl, yosh);
  // Bounded by the day asked for, so a past day does not show a weighing made after it. With no
  // weighing yet the date is null.
  const vaznSana = hodisalar(x, b.id, "VAZN", { gacha: sana }).at(-1)?.sana ?? null;
  const vaksina = ochiqVaksina(x, b.id);
  // One permitted row out of those given is enough.
  const ochiq = (...qatorlar: string[]) => qatorlar.some((q) => qatorMumkin(kim, q));
  // The norm goes from millilitres a head to litres for the unit: 200 ml for 5000 heads gives 200
  // * 5000 / 1000 = 1000 litres. An unknown norm or head count makes it null, not zero. A course
  // counts as active by the bounds of the whole day, from its first moment to its last, not by the
  // present hour.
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
    kontekst,
    yoshKun: yosh,
    vaznSana,
    meyor:
      mlBoshga === null || bosh === null ? null : { litr: yaxlit((mlBoshga * bosh) / 1000, 3), mlBoshga },
    faolKurslar: hodisalar(x, b.id, "KURS")
      .filter((k) => kursKundaFaolmi(kursVaqti(k), kunBoshiLahza(sana), kunOxiriLahza(sana)))
      .map((k) => suvKursi(x, k)),
    kursQaytish: kursQaytishi(x, b.id, holat.soat()),
    tugaganSoni: tugaganKurslar(x, b.id, holat.soat()).length,
    vaksina: vaksina && vaksinaKorinishi(holat, x, vaksina, kim),
    vaksinaTaklif: vaksinaTaklifi(kechaSuvL, bosh, yosh),
    neytrallovchilar: [...NEYTRALLOVCHILAR],
    amallar: {
      kurs: ochiq("salomatlik.yozish:suv-kurs"),
      vaksina: ochiq("salomatlik.yozish:vaksina-suv"),
      suv: ochiq(partiya ? "broyler.qayd:suv" : "tuxum.yigim:yem-suv"),
    },
  };
}

/** An open vaccination, or one that this very request has ended. */
export function vaksinaKorinishi(holat: Holat, x: Xojalik, v: Vaksina, kim: Foydalanuvchi): VaksinaJarayoni {
  // One permission governs the three actions and the state picks among them: SUVSIZ can be started
  // or cancelled, ICHILMOQDA can be ended, and other states offer nothing.
  const yozadi = qatorMumkin(kim, "salomatlik.yozish:vaksina-suv");
  return {
    id: v.id,
    holat: v.holat,
    versiya: v.versiya,
    vaksinaNom: v.vaksinaNom,
    litr: v.litr,
    flakonSoni: v.flakonSoni,
    neyt: v.neyt,
    suvsizBoshlandi: v.suvsizBoshlandi,
    ichishBoshlandi: v.ichishBoshlandi,
    ichildi: v.ichildi,
    reja: vaksinaRejasi(v),
    toxtabTurganKurslar: suvdagiKurslar(x, v.birlikId, holat.soat()).map(({ nom, rang }) => ({ nom, rang })),
    amallar: {
      berish: yozadi && v.holat === "SUVSIZ",
      tugatish: yozadi && v.holat === "ICHILMOQDA",
      bekor: yozadi && v.holat === "SUVSIZ",
    },
  };
}

/**
 * Shared by the day view and the page of finished courses, so a row looks the same in both. An
 * amount of zero poured in becomes an empty list, and stock is null when the product is not found
 * or is counted in pieces (DONA).
 */
function suvKursi(x: Xojalik, k: Kurs): SuvKursi {
  const mahsulot = x.mahsulotlar.find((m) => m.id === k.mahsulotId);
  const { solindi } = kursSarfi(x, k);
  return {
    id: k.id,
    nom: k.nom,
    rang: k.rang,
    harf: k.harf,
    doza: k.doza,
    dozaMatn: dozaMatni(k.doza),
    boshlandi: k.boshlandi,
    tugaydi: k.tugaydi,
    toxtatildi: k.toxtatildi,
    versiya: k.versiya,
    solindi: solindi > 0 ? [{ miqdor: solindi, birlik: k.doza.birlik }] : [],
    sotuvCheklovi: k.sotuvCheklovi,
    ombor:
      mahsulot && mahsulot.birlik !== "DONA"
        ? { qoldiq: mingdanBirdanMiqdor(qoldiqMing(x, mahsulot.id)), birlik: mahsulot.birlik }
        : null,
  };
}

const SAHIFADA = 20;

/** A page of finished courses; the cursor is the number of those before it. */
export function tugaganKurslarSahifasi(
  holat: Holat,
  x: Xojalik,
  birlikId: string,
  kursor: number,
  kim: Foydalanuvchi,
): TugaganKurslarJavobi {
  const hammasi = tugaganKurslar(x, birlikId, holat.soat());
  // With 45 finished courses and a cursor of 20, rows 20 to 39 are shown and the next cursor is
  // "40". With exactly 40 courses it is null, as 40 < 40 fails and no empty page is offered.
  const keyingi = kursor + SAHIFADA;
  return {
    kurslar: hammasi.slice(kursor, keyingi).map((k) => suvKursi(x, k)),
    keyingiKursor: keyingi < hammasi.length ? String(keyingi) : null,
    amallar: { kurs: qatorMumkin(kim, "salomatlik.yozish:suv-kurs") },
  };
}
