/*
 * Answers which store, which feeds and how much feed a farm's batches have, reading its lists and
 * ledger without writing to them. The lookups also work alone; yemHolati joins them into one
 * snapshot for a day, where a batch's havza is the kalit of one of the havzalar.
 */
import { yemMeyoriG } from "@/domain/core/meyor";
import { mingdanBirdanMiqdor, YEM_OGOHLANTIRISH_KUN } from "@/domain/core/miqdor";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { kunQosh, yoshKun } from "@/domain/core/sana";
import type { YemZaxiraHolati } from "@/domain/core/silos";
import type { SanaKalit } from "@/domain/core/turlar";
import { istemolPasayishi } from "@/domain/core/yemIstemoli";
import { yemTuzatishKoef } from "@/domain/core/yemPrognozi";
import type { Mahsulot, Ombor, Partiya, Xojalik } from "../turlar";
import { hodisalar, kunSarfi, qoldiqMing, tirikBosh } from "./hisob";

export { YEM_OGOHLANTIRISH_KUN };

/** Where a house takes its feed from: its own store, or the farm's first one. */
export function yemOmbori(x: Xojalik, xonaId: string | null): Ombor {
  // A null house id must not match a store that has no house either, so it falls through to the
  // first store. The farm needs at least one store.
  return x.omborlar.find((o) => o.xonaId !== null && o.xonaId === xonaId) ?? x.omborlar[0]!;
}

/** The farm's feeds for one kind of birds, and those that no template ties to any. */
export function yemlar(x: Xojalik, yonalish: "broyler" | "tuxumchi" | "ona-poda"): Mahsulot[] {
  return x.mahsulotlar.filter(
    (m) => m.toifa === "YEM" && (m.templateKey === null || m.templateKey.startsWith(`feed.${yonalish}.`)),
  );
}

export const oxirgiYem = (x: Xojalik, birlikId: string, sana?: SanaKalit): string | null =>
  hodisalar(x, birlikId, "YEM", { gacha: sana }).at(-1)?.mahsulotId ?? null;

const kg = (x: Xojalik, m: Mahsulot, o: Ombor, sana: SanaKalit) =>
  mingdanBirdanMiqdor(qoldiqMing(x, m.id, { omborId: o.id, gacha: sana }));

/** All that the rules of feed stock ask for, as of a day: `yemZaxiraXulosasi` and its neighbours take it. */
export function yemHolati(x: Xojalik, sana: SanaKalit): YemZaxiraHolati {
  const turlar = yemlar(x, "broyler");
  const yemKunlari = (p: Partiya) =>
    Array.from({ length: 7 }, (_, i) => {
      // The seven days before sana, oldest first: for the 10th, the 3rd to the 9th. The day itself
      // may be unfinished and goes apart, as bugunFaktKg.
      const kun = kunQosh(sana, i - 7);
      const meyorG = yemMeyoriG(p.nasl, yoshKun(p.kelganSana, kun, p.jojaYoshiKun));
      const bosh = tirikBosh(x, p.id, kun);
      // Grams per bird times heads, over 1000: 100 g for 20,000 birds is 2,000 kg. An unknown norm
      // or head count gives null, not zero.
      return {
        faktKg: kunSarfi(x, p.id, "YEM", kun).jami,
        meyorKg: meyorG === null || bosh === null ? null : (meyorG * bosh) / 1000,
      };
    });
  return {
    bugun: sana,
    yemlar: turlar.map(({ id, nom, templateKey, fazaKalit }) => ({
      productId: id,
      nom,
      templateKey,
      fazaKalit,
    })),
    havzalar: x.omborlar.map((o) => ({
      kalit: o.id,
      qoldiqKg: Object.fromEntries(turlar.map((m) => [m.id, kg(x, m, o, sana)])),
    })),
    partiyalar: x.partiyalar.filter(partiyaFaolmi).flatMap((p) => {
      const yosh = yoshKun(p.kelganSana, sana, p.jojaYoshiKun);
      // The empty array makes flatMap drop a batch that has no age on this day.
      if (yosh === null) return [];
      const kunlar = yemKunlari(p);
      return {
        id: p.id,
        havza: yemOmbori(x, p.xonaId).id,
        yoshBugun: yosh,
        tirikBosh: tirikBosh(x, p.id, sana),
        oxirgiYemId: oxirgiYem(x, p.id, sana),
        tuzatish: yemTuzatishKoef(kunlar),
        pasayish: istemolPasayishi(kunlar),
        bugunFaktKg: kunSarfi(x, p.id, "YEM", sana).jami,
      };
    }),
  };
}
