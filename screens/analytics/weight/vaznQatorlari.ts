/*
 * Turns weighings and daily norms into the rows that `VaznRoyxati` draws. Each row is built twice
 * from the same parts: as separate texts for the eye and as one comma-joined `yorliq` for screen
 * readers, so a change to one has to be made in the other.
 */
import type { VaznMeyorQatori } from "@/data/analytics/vaznMeyorlari";
import type { VaznJadvalQatori } from "@/data/analytics/vaznOlchovlari";
import { grafikQatori } from "@/domain/core/matn";
import type { RoyxatQatori } from "./VaznRoyxati";

/**
 * Drops nulls and empty texts, so no stray commas are left in the label.
 */
const vergulli = (...qismlar: (string | null)[]) => qismlar.filter(Boolean).join(", ");

/** A weighing, or the planned one, as its row. `joy` names the places in the house. */
export function olchovQatori(q: VaznJadvalQatori, meyorli: boolean, joy: string | null): RoyxatQatori {
  // When both texts are the same, the second is dropped so the date isn't shown twice.
  const kun = q.kun === q.sana ? null : q.kun;
  const meyor = meyorli ? `me'yor ${q.meyor}` : null;
  if (q.keyingimi) {
    return {
      kalit: q.kalit,
      kun,
      sana: { matn: q.sana, xira: true },
      asosiy: { matn: q.nom ?? "", xira: true },
      izohlar: [meyor],
      ong: q.teg == null ? null : { reja: q.teg },
      yorliq: vergulli(q.sana, kun, q.nom, meyor, q.teg),
    };
  }
  // An empty result becomes null, and the row then has no such note.
  const izoh = grafikQatori([meyor, q.osish]) || null;
  // A chip needs both the state and its text; with either missing, the plain `holatMatn` is used
  // if there is one.
  const holatli = q.holat != null && q.holatChip != null;
  return {
    kalit: q.kalit,
    kun,
    sana: { matn: q.sana },
    asosiy: { matn: q.haqiqiy },
    izohlar: [izoh, joy],
    ong: holatli
      ? { holat: q.holat, matn: q.holatChip! }
      : q.holatMatn == null
        ? null
        : { holat: null, matn: q.holatMatn },
    yorliq: vergulli(q.sana, kun, q.haqiqiy, izoh, joy, q.holatMatn),
  };
}

export function meyorQatori(q: VaznMeyorQatori): RoyxatQatori {
  const sana = q.bugunmi ? "bugun" : q.sana;
  // The label says in words what the row shows only as a dash.
  const olchandi = q.haqiqiy == null ? "o'lchanmagan" : `o'lchandi ${q.haqiqiy}`;
  return {
    kalit: q.kalit,
    kun: q.kun,
    sana: { matn: sana },
    asosiy: { matn: q.meyor },
    izohlar: [q.osish],
    ong: { holat: q.haqiqiy == null ? null : q.holat, matn: q.haqiqiy ?? "—" },
    yorliq: vergulli(sana, q.kun, `me'yor ${q.meyor}`, q.osish, olchandi),
  };
}
