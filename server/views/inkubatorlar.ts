/*
 * Builds the hatchery-wide views: the list of settings and machines, the page of one machine, the
 * choices offered for a new setting, and the service document of a customer's eggs. Stage and
 * counts come from inkubatsiyaAhvoli, and the load of a machine from apparatBandi. The settings
 * without a hatch are picked and ordered by planned hatch in one helper, which feeds the list, the
 * due steps and the machine page alike. Where timing matters, the day is passed in, so one answer
 * doesn't mix two days.
 */
import type {
  ApparatKorinishi,
  InkubatorlarJavobi,
  InkubatsiyaMalumotnomasi,
  InkubatsiyaQatori,
  XizmatHujjati,
} from "@/data/hatchery/javoblar";
import { foiz } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { hodisalar, hujjatPuli, yozuvTop } from "../ledger";
import type { Apparat, Inkubatsiya, MijozTuxumi, Xojalik } from "../turlar";
import { nasllimi, qoyilishgaTayyor, tuxumLoti } from "../writes/tuxum";
import { holati, podaKodi, taqsimotlar, yozuvVaqti } from "./inkubator";
import { apparatBandi, inkubatsiyaAhvoli, mijozTuxumQoldigi } from "./inkubatsiyaAhvoli";

/**
 * Counts come from the recorded state and timing from holati for the given day. The trays noted at
 * the move replace those of the setting.
 */
function inkubatsiyaQatori(x: Xojalik, i: Inkubatsiya, bugun: SanaKalit): InkubatsiyaQatori {
  const a = inkubatsiyaAhvoli(x, i);
  const { kun, jarayonKun, qolganKun, holatMatni, muddatiOtgan, muddatOtganKun, keyingiQadam } = holati(
    x,
    i,
    bugun,
  );
  return {
    id: i.id,
    kod: i.kod,
    lotoklar: a.kochirish?.lotoklar ?? i.lotoklar,
    qoyilgan: a.qoyilgan,
    mijozniki: a.mijozQabul !== null,
    kun,
    jarayonKun,
    qolganKun,
    holatMatni,
    muddatiOtgan,
    muddatOtganKun,
    keyingiQadam,
  };
}

/** Eggs are still in a machine; the ones due first come first. */
const ichidagilar = (x: Xojalik) =>
  x.inkubatsiyalar
    .filter((i) => inkubatsiyaAhvoli(x, i).chiqish === null)
    .sort((a, b) => (a.chiqishReja < b.chiqishReja ? -1 : 1));

/** Steps that are due. */
export const inkubatorVazifalari = (x: Xojalik, bugun: SanaKalit) =>
  ichidagilar(x).flatMap((i) => {
    const qadam = holati(x, i, bugun).keyingiQadam;
    // Overdue steps stay in the list: one planned for 2024-05-10 shows on the 10th and on the
    // 12th, but not on the 9th. Date keys in this form compare correctly as text.
    return qadam && qadam.sana <= bugun ? { batchId: i.id, kod: i.kod, matn: qadam.matn } : [];
  });

export function inkubatorlarJavobi(x: Xojalik, bugun: SanaKalit): InkubatorlarJavobi {
  const ichida = ichidagilar(x);
  const apparatlar = x.apparatlar.map(({ id, nom, joylashuv, sigim, holat }) => ({
    id,
    nom,
    joylashuv,
    band: apparatBandi(x, id),
    sigim,
    holat,
  }));
  const jami = (sonlar: number[]) => sonlar.reduce((a, b) => a + b, 0);
  // Added up by machine, whereas tuxumIchida adds up by setting. The load is taken from the sums:
  // 9000 eggs for 12000 places, whatever the single machines show.
  const apparatlardaTuxum = jami(apparatlar.map((a) => a.band));
  return {
    partiyalar: ichida.map((i) => inkubatsiyaQatori(x, i, bugun)),
    apparatlar,
    jami: {
      tuxumIchida: jami(ichida.map((i) => inkubatsiyaAhvoli(x, i).apparatdagi)),
      apparatlardaTuxum,
      bandFoiz: foiz(apparatlardaTuxum, jami(apparatlar.map((a) => a.sigim))),
      muddatiOtganSoni: ichida.filter((i) => holati(x, i, bugun).muddatiOtgan).length,
    },
    vazifalar: inkubatorVazifalari(x, bugun),
  };
}

export function apparatKorinishi(x: Xojalik, apparat: Apparat, bugun: SanaKalit): ApparatKorinishi {
  // The receiving machine takes over once a move is recorded, so a setting belongs to one machine
  // at a time.
  const joyi = (i: Inkubatsiya) => inkubatsiyaAhvoli(x, i).kochirish?.apparatId ?? i.apparatId;
  // Hatched settings are kept here, because the last result is looked for among them; the current
  // ones are filtered separately below.
  const buniki = x.inkubatsiyalar.filter((i) => joyi(i) === apparat.id);
  // A reading is of the machine that the eggs were in at the time
  const olchovlar = x.inkubatsiyalar.flatMap((i) => {
    const { kochirish } = inkubatsiyaAhvoli(x, i);
    return hodisalar(x, i.id, "MUHIT").filter((h) => {
      // With a move at 10:00, a reading of 09:30 belongs to the first machine and one of 10:00
      // already to the receiving one.
      const kochgan = kochirish !== null && yozuvVaqti(h) >= yozuvVaqti(kochirish);
      return (kochgan ? kochirish.apparatId : i.apparatId) === apparat.id;
    });
  });
  // flatMap made a new array, so sorting in place leaves the ledger's lists alone. With no
  // readings at(-1) gives undefined, and muhit goes out as null.
  const muhit = olchovlar.sort((a, b) => (yozuvVaqti(a) < yozuvVaqti(b) ? -1 : 1)).at(-1);
  const natijalar = buniki.flatMap((i) => {
    const { chiqish, qoyilgan } = inkubatsiyaAhvoli(x, i);
    return chiqish
      ? { kod: i.kod, sana: chiqish.sana, jamiChiqish: foiz(chiqish.chiqqanJami, qoyilgan) }
      : [];
  });
  const band = apparatBandi(x, apparat.id);
  const { nom, holat, vazifa, joylashuv, sigim, oxirgiXizmat, lotoklar } = apparat;
  return {
    nom,
    holat,
    vazifa,
    joylashuv,
    band,
    sigim,
    bandFoiz: foiz(band, sigim),
    muhit: muhit
      ? {
          batchId: muhit.birlikId,
          haroratC: Number(muhit.haroratC),
          namlikFoiz: Number(muhit.namlik),
          vaqt: yozuvVaqti(muhit),
        }
      : null,
    qoyishlar: ichidagilar(x)
      .filter((i) => joyi(i) === apparat.id)
      .map((i) => inkubatsiyaQatori(x, i, bugun)),
    oxirgiXizmat,
    oxirgiNatija: natijalar.sort((a, b) => (a.sana < b.sana ? -1 : 1)).at(-1) ?? null,
    lotoklar,
  };
}

export function inkubatsiyaMalumotnomasi(x: Xojalik): InkubatsiyaMalumotnomasi {
  const naslliLotlar = x.lotlar
    .filter((lot) => nasllimi(x, lot))
    .map((lot) => ({
      id: lot.id,
      kod: lot.kod,
      poda: podaKodi(x, lot.birlikId),
      qoldiq: qoyilishgaTayyor(x, lot),
      rezervlar: tuxumLoti(lot).rezervlar.map(({ id, lotokGuruhi, miqdor, apparat }) => ({
        id,
        lotokGuruhi,
        miqdor,
        apparat,
      })),
    }));
  // A lot with nothing left to set stays while it holds reservations: remainder 0 with one
  // reservation is listed, remainder 0 without any is not.
  return {
    naslliLotlar: naslliLotlar.filter((lot) => lot.qoldiq > 0 || lot.rezervlar.length > 0),
    mijozQabullari: x.mijozTuxumlari
      .map((q) => ({
        id: q.id,
        lot: q.lot,
        mijoz: x.mijozlar.find((m) => m.id === q.mijozId)?.nom ?? "",
        qoldiq: mijozTuxumQoldigi(x, q),
      }))
      .filter((q) => q.qoldiq > 0),
    apparatlar: x.apparatlar.map(({ id, nom, vazifa, sigim, holat }) => ({
      id,
      nom,
      vazifa,
      sigim,
      holat,
      band: apparatBandi(x, id),
    })),
  };
}

/**
 * Joins the money of the service document with the chicks that came of the customer's eggs. The
 * received sum is what was paid less what was returned: 500 paid and 100 returned give 400.
 */
export function xizmatHujjati(x: Xojalik, qabul: MijozTuxumi): XizmatHujjati {
  const mijoz = x.mijozlar.find((m) => m.id === qabul.mijozId);
  const savdo = yozuvTop(x, "HUJJAT", qabul.hujjatId);
  const pul = hujjatPuli(x, savdo.id);
  // Settings that took eggs of this intake from any source; they are listed as documents whether
  // hatched or not.
  const uniki = x.inkubatsiyalar.filter((i) => i.manbalar.some((m) => m.mijozQabulId === qabul.id));
  const chiqqan = uniki.flatMap((i) => {
    const { chiqish, qolgan, mijozQabul } = inkubatsiyaAhvoli(x, i);
    // mijozQabul is the intake of a setting's first source, so a setting's chicks count for one
    // intake only. The comparison is by identity: qabul must be the very object held in
    // x.mijozTuxumlari, as a copy would match nothing.
    return chiqish && mijozQabul === qabul ? { i, soglom: chiqish.soglom, qolgan: qolgan ?? 0 } : [];
  });
  // Only chicks handed to the customer count as delivered. The number due stays null until a
  // hatch; after hatches of 450 and 300 healthy chicks it is 750.
  const topshirilgan = chiqqan
    .flatMap(({ i }) => taqsimotlar(x, i))
    .reduce((s, t) => s + (t.turi === "MIJOZGA" ? t.bosh : 0), 0);
  return {
    mijoz: mijoz ? { id: mijoz.id, ism: mijoz.nom } : null,
    lot: qabul.lot,
    xizmatTiyin: pul.jamiTiyin,
    olinganTiyin: pul.tolanganTiyin - pul.qaytganPulTiyin,
    qolganTiyin: pul.qarzTiyin,
    topshiriladiganJoja: chiqqan.length > 0 ? chiqqan.reduce((s, c) => s + c.soglom, 0) : null,
    topshirilganJoja: topshirilgan,
    hujjatlar: [
      ...uniki.map((i) => ({
        id: i.id,
        turi: inkubatsiyaAhvoli(x, i).chiqish ? "Natija" : "Inkubatsiya",
        raqam: i.kod,
      })),
      { id: savdo.id, turi: "Xizmat hujjati", raqam: savdo.raqam },
    ],
  };
}
