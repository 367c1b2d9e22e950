import { KUNLIK_YOL, OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import type { VazifaYozuvi } from "@/data/tasks/javoblar";
import { bajarildiYozuvi, formaXatosi, vazifaTanasi } from "@/data/tasks/vazifa";
import type { BugunJavobi } from "@/data/today/javoblar";
import { mahalliySoat } from "@/domain/core/sana";
import { vaqt } from "@/platform/vaqt";
import { BOSH_YOZUV, yozuvHukmi } from "@/screens/health/journal/yozuvFormasi";
import { navbatdagiSmenalar, yigimSmenasi, yigimTanasi } from "@/screens/layers/eggs/yigim";
import { kimgaMasul, partiyaVariantlari, standartVaqt } from "@/ui/forms/vazifaFormasi";
import { VAZIFALAR_YOLI } from "../sessiyaEkrani";
import type { Amal, Hayot } from "./hayot";

/** Whose eggs, and of which shift; null when the day has all of them. */
function yigim(h: Hayot, flockId: string) {
  const sana = h.bugun();
  const { bugun } = h.nusxa<TuxumPodaKorinishi>(KUNLIK_YOL.tuxum(flockId, null));
  const kiritilganlar = [
    ...(bugun.sana === sana ? bugun.kiritilganSmenalar : []),
    ...navbatdagiSmenalar(h.navbat(), flockId, sana, null),
  ];
  const smena = yigimSmenasi(kiritilganlar, h.tanla(["ERTALAB", "TUSHDA", null]));
  return smena && { flockId, smena, kun: sana, yiguvchi: h.ega.userId };
}

export const salomatlikAmallari = {
  "/tuxum/yigim": (h) => {
    const asos = yigim(h, h.ferma().tuxumchi);
    if (!asos) return;
    const tana = yigimTanasi(asos, { butun: h.son(0, 900), singan: h.son(0, 9), brak: h.son(0, 9) });
    h.kunlik({ yol: "/tuxum/yigim", tana: () => tana });
  },
  "/tuxum/ona-yigim": (h) => {
    const asos = yigim(h, h.ferma().onaPoda);
    if (!asos) return;
    const sonlar = { inkubatsiyaga: h.son(1, 900), oziqOvqatga: h.son(0, 90), singanBrak: h.son(0, 9) };
    const tana = yigimTanasi(asos, sonlar);
    h.kunlik({ yol: "/tuxum/ona-yigim", tana: () => tana });
  },
  "/veterinariya": (h) => {
    const k = h.nusxa<VetMalumotnomasi>(OFLAYN_YOL.vetMalumotnoma);
    const dorili = h.ehtimol(0.5);
    const { tana } = yozuvHukmi({
      ...BOSH_YOZUV,
      poda: h.tanla(k.podalar).id,
      turi: h.tanla(k.turlar).kalit,
      sana: h.bugun(),
      vosita: "Vitamin",
      mutaxassis: "Vet",
      ...(dorili && { doriId: k.dorilar[0]!.id, doriMiqdor: `${h.son(1, 200)},5` }),
    });
    if (!tana) throw h.buzildi("a health record can't be saved");
    h.kunlik({ yol: "/veterinariya", nishon: tana.poda, tana: () => tana });
  },
  "/vazifa": (h) => {
    const bugun = h.bugun();
    const soat = mahalliySoat(vaqt.hozir());
    const partiyalar = partiyaVariantlari(h.nusxa<BugunJavobi>(OFLAYN_YOL.bugun).birliklar);
    const forma = {
      ...standartVaqt(bugun, soat),
      nom: `Ish ${h.son(1, 1e9)}`,
      eslatma: "30",
      takror: "YOQ",
      izoh: "",
      partiya: h.tanla([null, ...partiyalar])?.partiya ?? null,
      jojaKuni: null,
      masulUserId: kimgaMasul(h.tanla(["MEN", "HAMMA"]), h.ega.userId),
    };
    if (formaXatosi(forma, bugun, soat) === null)
      h.kunlik({ yol: "/vazifa", tana: () => vazifaTanasi(forma, bugun) });
  },
  "/vazifa/:id/bajarildi": (h) => {
    const { id } = h.tanla(h.nusxa<VazifaYozuvi[]>(VAZIFALAR_YOLI));
    const { yol, tana } = bajarildiYozuvi(id, h.bugun());
    h.kunlik({ yol, tur: "qoyadi", tana: () => tana });
  },
} satisfies Record<string, Amal>;
