import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { inkubatorHolatMatni, inkubatorNatijasi } from "@/domain/core/inkubatorNatijasi";
import {
  AYLANTIRISH_HOLATLARI,
  FAVQULODDA_HOLATLAR,
  inkubatsiyaAsosiyAmali,
  inkubatsiyaBosqichMatni,
  inkubatsiyaHolati,
  inkubatsiyaQoldi,
  TEKSHIRUV_QAMROVI,
  TEKSHIRUV_USULLARI,
} from "@/domain/core/inkubatsiya";
import { partiyaFaolmi } from "@/domain/core/partiya";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Foydalanuvchi, Inkubatsiya, Xojalik } from "../turlar";

/** An incubation as it stands today. */
export function inkubatsiyaKorinishi(
  x: Xojalik,
  i: Inkubatsiya,
  bugun: SanaKalit,
  odamlar: Foydalanuvchi[],
): InkubatsiyaKorinishi {
  const chiqish = i.chiqish ?? null;
  const holat = chiqish ? "CHIQDI" : "QOYILDI";
  const h = inkubatsiyaHolati({ qoyilganSana: i.qoyilganSana, bugun, chiqishReja: null, holat });
  const bosqich = inkubatsiyaBosqichMatni(h.bosqich)!;
  const sonlar = {
    qoyilgan: i.tuxum,
    uruglangan: null,
    uruglanganBahoMi: false,
    chiqqanJami: null,
    soglom: null,
    saralangan: null,
    ...chiqish,
  };
  const { jamiChiqish, uruglangandanChiqish, ogohlantirishlar } = inkubatorNatijasi(sonlar);
  const onaPodaKod = x.podalar.find((p) => p.id === i.onaPodaId)?.kod ?? null;
  return {
    partiya: { kod: i.kod, holat, holatMatni: inkubatorHolatMatni(holat), apparat: i.apparat, onaPodaKod },
    jarayon: {
      bosqich: h.bosqich,
      bosqichNomi: bosqich.nom,
      holatMatni: h.holatMatni,
      kun: h.kun,
      jamiKun: h.jarayonKun,
      ...inkubatsiyaQoldi(h.kun, h.jarayonKun),
      muddatiOtgan: h.muddatiOtgan,
      muddatOtganKun: h.muddatOtganKun,
      keyingiQadam: h.keyingiQadam,
      keyingiVazifa: h.keyingiQadam?.matn ?? null,
      maslahat: bosqich.maslahat,
      asosiyAmal: inkubatsiyaAsosiyAmali(h.bosqich, holat) ?? null,
      apparatNomi: i.apparat,
      qabulApparatNomi: null,
      lotoklar: null,
      apparatdagi: chiqish ? 0 : i.tuxum,
      ajratilgan: 0,
      manbalar: [],
      bosqichlar: [{ nom: "Qo'yildi", fakt: i.qoyilganSana, reja: i.qoyilganSana }],
      hodisalar: [],
      kataloglar: {
        usullar: TEKSHIRUV_USULLARI,
        qamrovlar: TEKSHIRUV_QAMROVI,
        aylantirish: AYLANTIRISH_HOLATLARI,
        favqulodda: FAVQULODDA_HOLATLAR,
      },
    },
    sonlar,
    natija: { jamiChiqish, uruglangandanChiqish, ogohlantirishlar: chiqish ? ogohlantirishlar : [] },
    taqsimot: { ochiqmi: chiqish !== null, qolgan: sonlar.soglom, qatorlar: [] },
    mijozniki: i.mijozniki ?? false,
    mijozQabulId: null,
    broylerPartiyalari: x.partiyalar.filter(partiyaFaolmi).map(({ id, kod }) => ({ id, kod })),
    xodimlar: odamlar.filter((o) => o.xojaliklar.includes(x.id)).map(({ id, ism }) => ({ id, ism })),
  };
}
