/*
 * Shows what is known of the purchase of a batch's chicks and whether its arrival may be
 * corrected. One function finds the arrival, the purchase and the transport document; the other
 * turns them into names, sums and a reason for refusal. Chicks from the farm's own incubator have
 * no purchase, so for them the arrival is null and the head count comes from the balance.
 */
import { partiyaFaolmi } from "@/domain/core/partiya";
import { JOJA_TASHISH_KALITI } from "@/domain/core/shablonlar";
import type { JojaXaridiKorinishi } from "@/domain/trade/jojaTuzatishi";
import { boshBalansi, type Hodisa, type Hujjat, hodisalar, hujjatPuli } from "../ledger";
import type { Partiya, Xojalik } from "../turlar";

/** Chicks out of the farm's own incubator: nobody was paid for them, and their number is that of the hand-over. */
export const oziningJojasimi = (x: Xojalik, h: Hodisa<"BOSH">): boolean =>
  h.turi === "KELDI" && x.daftar.idlar.get(h.asosId ?? "")?.tur === "BOSH";

/** A batch's arrival with what was paid for it. */
export function jojaHujjatlari(
  x: Xojalik,
  p: Partiya,
): { kelish: Hodisa<"BOSH"> | null; xarid: Hujjat | null; tashish: Hujjat | null } {
  // Takes the first bought arrival; hand-overs from the farm's own incubator are passed over.
  const kelish = hodisalar(x, p.id, "BOSH").find((h) => h.turi === "KELDI" && !oziningJojasimi(x, h)) ?? null;
  const xarid = x.daftar.idlar.get(kelish?.xaridId ?? "");
  const toifaId = x.toifalar.find((t) => t.templateKey === JOJA_TASHISH_KALITI)?.id;
  // The arrival holds no link to its transport, so the document is found by its category and by
  // the batch in its first row. Voided ones are skipped.
  const tashish = x.daftar.hujjatlar.find(
    (h) => !h.bekor && h.toifaId === toifaId && h.qatorlar[0]?.birlikId === p.id,
  );
  return {
    kelish,
    xarid: xarid?.tur === "HUJJAT" && !xarid.bekor ? xarid : null,
    tashish: tashish ?? null,
  };
}

export function jojaXaridi(x: Xojalik, p: Partiya): JojaXaridiKorinishi {
  const { kelish, xarid, tashish } = jojaHujjatlari(x, p);
  const nomi = (id: string | null | undefined) => x.taminotchilar.find((t) => t.id === id)?.nom ?? null;
  const taminotchi = (h: Hujjat) => {
    const nom = nomi(h.hamkorId);
    return nom === null ? null : { nom };
  };
  // Returned money is taken off: 800 paid and 100 returned show as 700.
  const pul = (h: Hujjat) => {
    const { jamiTiyin, tolanganTiyin, qaytganPulTiyin, qarzTiyin } = hujjatPuli(x, h.id);
    return { jamiTiyin, tolanganTiyin: tolanganTiyin - qaytganPulTiyin, qarzTiyin };
  };
  const keldi = kelish?.bosh ?? boshBalansi(x, p.id).keldi;
  let sabab = partiyaFaolmi(p) ? null : "Partiya yopilgan";
  // Comes second and overrides the reason above: a closed batch without a bought arrival reports
  // the arrival. The count tells an own hatch from an arrival that was not written down.
  if (kelish === null) sabab = keldi > 0 ? "Jo'ja o'z inkubatoringizdan kelgan" : "Jo'ja kelishi yozilmagan";
  return {
    kod: p.kod,
    tuzatishMumkin: sabab === null,
    sabab,
    partiyaTaminotchi: xarid && taminotchi(xarid),
    keldi,
    kelishdaNobud: null,
    kelishdaNobudTuzatiladi: false,
    narxQoshishMumkin: kelish !== null && xarid === null,
    xarid: xarid && {
      id: xarid.id,
      raqam: xarid.raqam,
      taminotchi: taminotchi(xarid),
      narxTiyin: xarid.qatorlar[0]?.narxTiyin ?? 0,
      muddat: xarid.muddat,
      ...pul(xarid),
    },
    tashish: tashish && {
      summaTiyin: pul(tashish).jamiTiyin,
      tolanganTiyin: pul(tashish).tolanganTiyin,
      tashuvchi: nomi(tashish.hamkorId),
      muddat: tashish.muddat,
    },
    tuzatishlar: (kelish?.izlar ?? []).map((iz) => ({
      id: iz.id,
      sana: new Date(iz.lahza).toISOString(),
      maydon: iz.maydon === "bosh" ? "keldi" : iz.maydon,
      hujjatTuri: TASHISH_MAYDONLARI.includes(iz.maydon) ? "EXPENSE" : "PURCHASE",
      oldingi: iz.eski === null ? null : String(iz.eski),
      yangi: iz.yangi === null ? null : String(iz.yangi),
      sabab: iz.sabab ?? "",
    })),
  };
}
/**
 * Changes to these fields are labelled as transport, others as purchase. The constant is read only
 * when jojaXaridi is called, which must be after this module has loaded.
 */
const TASHISH_MAYDONLARI = ["summaTiyin", "tashuvchi"];
