import { useState, useSyncExternalStore } from "react";
import type { SanaKalit } from "@/domain/core/turlar";
import { vaqt } from "@/platform/vaqt";
import { useKunlikYuborildiQayta } from "@/queue/useNavbat";
import type { PartiyaKorinishi } from "../batches/javoblar";
import { type BirlikManbasi, KUNLIK_YOL } from "../cache/oflaynYollar";
import { useOziniYuklash } from "../cache/useYuklash";
import type { YuklashNatijasi } from "../cache/yuklashTuri";
import type { PodaSarfOynasi } from "../daily/javoblar";
import { tarmoqHozirOflaynmi, tarmoqObuna } from "../net/tarmoq";
import { useQator } from "../session/ruxsatlar";
import { kechagiNusxami } from "../today/sana";
import { useBugunKun, useKunAlmashsa, useKunLahzasi } from "../today/useBugun";
import type { SuvOynaJavobi } from "./javoblar";
import { KalitliQism } from "./kalitliQism";
import { formaKursIzohi, formaSuvTanasi, type SuvKursQismi } from "./kurslar";
import { kunsizOyna, oflaynSuvOynasi } from "./oynalar";

export type SuvOynasi = Pick<YuklashNatijasi<SuvOynaJavobi>, "holat" | "data" | "xato" | "qayta" | "olingan">;

/** Takes from a window what it no longer tells of the day. */
function useKunniki(sana: SanaKalit | null) {
  const bugun = useBugunKun();
  const lahza = useKunLahzasi();
  return (oyna: SuvOynaJavobi, olingan: number | null) =>
    sana == null && kechagiNusxami(olingan, lahza) ? kunsizOyna(oyna, bugun) : oyna;
}

/**
 * A unit's water of a day, today's without `sana`. Offline and without a copy it is a substitute that still takes
 * water (`oflaynZaxira`), unless `zaxira` is off.
 */
export function useSuvOyna(
  manba: BirlikManbasi,
  sana: SanaKalit | null = null,
  { zaxira = true } = {},
): SuvOynasi {
  const kunniki = useKunniki(sana);
  const suv = useOziniYuklash<SuvOynaJavobi>(KUNLIK_YOL.suvOyna(manba, sana));
  useKunAlmashsa(sana, useBugunKun(), suv.qayta);
  const oflayn = useSyncExternalStore(tarmoqObuna, tarmoqHozirOflaynmi, tarmoqHozirOflaynmi);
  const kerak = zaxira && oflayn && suv.data == null && suv.holat === "xato";
  const sarf = useOziniYuklash<PartiyaKorinishi | PodaSarfOynasi>(
    kerak ? KUNLIK_YOL.sarfOyna(manba, sana) : null,
  );
  const { holat, data, xato, qayta, olingan } = suv;
  if (kerak && sarf.data) {
    // One moment for both: no server's clock is known, so the phone's holds
    const lahza = sarf.olingan ?? 0;
    const oyna = oflaynSuvOynasi(sarf.data, sana == null, new Date(lahza).toISOString());
    return {
      holat: "tayyor",
      data: kunniki(oyna, sarf.olingan),
      xato: null,
      qayta,
      olingan: lahza,
    };
  }
  return { holat, data: data && kunniki(data, olingan), xato, qayta, olingan };
}

/** The window behind a daily form, loaded only while `yoqilgan`; without a substitute. */
export function useFormaSuvOyna(manba: BirlikManbasi, sana: SanaKalit | null, yoqilgan: boolean): SuvOynasi {
  const { holat, data, xato, qayta, olingan } = useOziniYuklash<SuvOynaJavobi>(
    yoqilgan ? KUNLIK_YOL.suvOyna(manba, sana) : null,
  );
  const kunniki = useKunniki(sana);
  useKunlikYuborildiQayta(qayta);
  return { holat, data: data && kunniki(data, olingan), xato, qayta, olingan };
}

/**
 * The courses' part of a daily record that carries water:
 *
 *     const suv = useFormaSuvTanasi({ tur: "partiya", id }, sana);
 *     yoz(yozuv, (kalit) => yubor({ ...yozuv, tana: { ...tana, ...(suvLitr && suv.tana(kalit)) } }), {
 *       kapsula: (natija) => saqlashKapsulasi({ …, izoh: suvLitr ? suv.kursIzohi() : null }),
 *     });
 */
export function useFormaSuvTanasi(
  manba: BirlikManbasi,
  sana: SanaKalit | null = null,
): {
  /** The same part for the same key. Not in the `tana` by which `yoz` tells writes apart. */
  tana: (kalit: string) => SuvKursQismi;
  /** What the toast says of courses that the record goes out without; of the last part built, if there is one. */
  kursIzohi: () => string[] | null;
} {
  const yoqilgan = useQator(manba.tur === "partiya" ? "broyler.korish:yem-suv" : "tuxum.korish:poda-kunlik");
  const { data, olingan } = useFormaSuvOyna(manba, sana, yoqilgan);
  const bugun = useBugunKun();
  const [qism] = useState(() => new KalitliQism<SuvKursQismi>());
  const lahza = () => ({ kun: sana ?? bugun, bugun, olingan, qurilmaHozir: vaqt.hozir() });
  return {
    tana: (kalit) => qism.ol(kalit, () => formaSuvTanasi(data, lahza())),
    kursIzohi: () => formaKursIzohi(yoqilgan, data, qism.oxirgi(), lahza()),
  };
}
