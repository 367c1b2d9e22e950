/*
 * Gathers what still stands between a batch and its closing. Debts and purchases awaiting goods
 * are read from the ledger, then joined with the live head count, the batch's orders and its open
 * slaughters, and the whole set goes to `partiyaYakunlashHolati`. The check gets the debt sums for
 * every user, while the answer carries them only for a user with access to sums.
 */
import { qatorMumkin } from "@/access/qator";
import type { YopishKorinishi } from "@/data/batches/javoblar";
import { keyingiBosqich, partiyaHolatMatni, partiyaYakunlashHolati } from "@/domain/core/partiya";
import { qabulKutiladimi } from "@/domain/trade/xaridQoldigi";
import { type Hujjat, hujjatlarPuli, tirikBosh } from "../ledger";
import type { Foydalanuvchi, Partiya, Xojalik } from "../turlar";
import { partiyaBuyurtmalari } from "./buyurtmaAhvoli";
import { ochiqSoyishlar } from "./soyish";
import { xaridHolati, xaridTarixi } from "./xarid";

/** The documents that name the batch, with what is still open about them. */
function hisobKitobi(x: Xojalik, p: Partiya) {
  const pullar = hujjatlarPuli(x);
  // A document belongs to the batch as soon as one line names it, and then its whole debt counts:
  // 500 still owed on a purchase for two batches shows as 500 under both.
  const uniki = (...turlar: Hujjat["turi"][]) =>
    x.daftar.hujjatlar.filter(
      (h) => turlar.includes(h.turi) && !h.bekor && h.qatorlar.some((q) => q.birlikId === p.id),
    );
  const qarz = (hujjatlar: Hujjat[]) =>
    hujjatlar.reduce((s, { id }) => s + (pullar.get(id)?.qarzTiyin ?? 0), 0);
  const tarix = xaridTarixi(x);
  const chala = uniki("XARID").filter((h) => qabulKutiladimi(xaridHolati(h, tarix)));
  return {
    olinadiganQarzTiyin: qarz(uniki("SAVDO")),
    beriladiganQarzTiyin: qarz(uniki("XARID", "XARAJAT")),
    qabulsizXaridlar: chala.map((h) => h.raqam),
  };
}

/** How far a batch is from its closing. */
export function yopishKorinishi(x: Xojalik, p: Partiya, kim: Foydalanuvchi): YopishKorinishi {
  // A batch that never got its chicks has none left
  const tirik = tirikBosh(x, p.id) ?? 0;
  // The purchase numbers are split off so that `qarzlar` holds the two sums alone and can be left
  // out of the answer as one piece.
  const { qabulsizXaridlar, ...qarzlar } = hisobKitobi(x, p);
  const { kod, nom, bosqich, qoldiqTekshirildi, xarajatTaqsimlandi, yopilganSana } = p;
  return {
    partiya: { kod, nom, bosqich, holatMatni: partiyaHolatMatni(bosqich) ?? "" },
    keyingiBosqich: keyingiBosqich(bosqich),
    tirikBosh: tirik,
    qoldiqTekshirildi,
    xarajatTaqsimlandi,
    ...(qatorMumkin(kim, "pul.korish:summalar") && qarzlar),
    yakunlash: partiyaYakunlashHolati({
      bosqich,
      tirikBosh: tirik,
      qoldiqTekshirildi,
      xarajatTaqsimlandi,
      ...qarzlar,
      qabulsizXaridlar,
      topshirilmaganBuyurtmalar: partiyaBuyurtmalari(x, p.id),
      tasdiqlanmaganSoyishlar: ochiqSoyishlar(x, p.id),
    }),
    yopilganSana,
  };
}
