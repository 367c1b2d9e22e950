/*
 * Turns egg lots into what the screens show: one lot with its grading, stock and breeding details,
 * or the queue of lots that still wait for grading. Both views take the collected number from
 * lotYigimi and the grading from tuxumLoti, where a null grading means the lot has not been
 * graded.
 */
import type { SaralanmaganTuxumlar, TuxumPartiyaKorinishi } from "@/data/layers/javoblar";
import { tuxumPartiyaHolati, tuxumPartiyaHolatMatni } from "@/domain/core/tuxum";
import { begonami } from "../joy";
import type { Foydalanuvchi, Lot, Xojalik } from "../turlar";
import {
  lotManbaId,
  lotQadogi,
  lotYigimi,
  nasllimi,
  qoyilishgaTayyor,
  sotiladiganTuxumLotlari,
  tuxumLoti,
  tuxumLotiMi,
  tuxumOmborlari,
} from "../writes/tuxum";

/** A lot of eggs: what it was, and what has become of it. */
export function tuxumPartiyaKorinishi(x: Xojalik, lot: Lot): TuxumPartiyaKorinishi {
  const { saralash: s, rezervlar } = tuxumLoti(lot);
  const { yigim, dona } = lotYigimi(x, lot);
  // Null for an ungraded lot, which differs from a graded lot that adds up to 0. Of 300 eggs
  // graded as 50, 200 and 30, the total is 280 and `qoldiq` is 20; without grading `qoldiq` is
  // null.
  const saralanganJami = s && s.yirik + s.orta + s.mayda;
  const holat = tuxumPartiyaHolati(dona, saralanganJami);
  const podaKod = x.podalar.find((p) => p.id === lot.birlikId)?.kod ?? null;
  // The sale source is found by comparing lot objects, not ids, so `lot` must be the very object
  // held by the farm; a copy would get null. Machines with the task CHIQARISH are left out of the
  // breeding choices.
  return {
    id: lot.id,
    kod: lot.kod,
    manba: { flockId: lot.birlikId ?? "", podaKod },
    sana: lot.sana,
    smena: yigim.smena,
    butunKirim: dona,
    joylashuv: x.omborlar.find((o) => o.id === s?.omborId)?.nom ?? null,
    holat,
    holatMatni: nasllimi(x, lot) ? "Inkubatsion" : (tuxumPartiyaHolatMatni(holat) ?? ""),
    // Servers may leave out what there isn't
    ...(saralanganJami !== null && { saralanganJami }),
    yirik: s?.yirik ?? 0,
    orta: s?.orta ?? 0,
    mayda: s?.mayda ?? 0,
    qoldiq: saralanganJami === null ? null : dona - saralanganJami,
    qadoq: s && lotQadogi(s),
    savdoManbaId: sotiladiganTuxumLotlari(x, lot.mahsulotId).some((y) => y.lot === lot)
      ? lotManbaId(lot.id)
      : null,
    naslli: nasllimi(x, lot)
      ? {
          qoyilishgaTayyor: qoyilishgaTayyor(x, lot),
          rezervlar: [...rezervlar],
          apparatlar: x.apparatlar.filter((a) => a.vazifa !== "CHIQARISH").map((a) => a.nom),
        }
      : null,
  };
}

/** The latest first. */
export function saralanmaganTuxumlar(x: Xojalik, kim: Foydalanuvchi): SaralanmaganTuxumlar {
  // Breeding lots are kept out of this queue, as are lots of units that begonami reports for this
  // user.
  const lotlar = x.lotlar.filter(
    (lot) =>
      tuxumLotiMi(x, lot) &&
      !nasllimi(x, lot) &&
      tuxumLoti(lot).saralash === null &&
      !begonami(kim, x, lot.birlikId),
  );
  // Reversing in place is harmless to the farm's own list, because the filter above has made a new
  // array.
  return {
    partiyalar: lotlar.reverse().map((lot) => {
      const { yigim, dona } = lotYigimi(x, lot);
      return { id: lot.id, kod: lot.kod, butunKirim: dona, smena: yigim.smena };
    }),
    omborlar: tuxumOmborlari(x).map(({ id, nom }) => ({ id, nom })),
  };
}
