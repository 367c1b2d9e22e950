import type { InkubatsiyaHodisasi, InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { serverLahzasi } from "@/domain/core/lahza";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { mahalliySoat, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { kiritilganmi, sonMatn } from "@/domain/core/son";

const OGOH_BELGISI = "⚠️";

/** The day and time of an instant as the farm's clock shows it. */
export function vaqtMatn(iso: string | null | undefined): string {
  const lahza = serverLahzasi(iso);
  return lahza == null ? "—" : `${sanaMatn(sanaKaliti(lahza))} · ${mahalliySoat(lahza)}`;
}

/** The stage and the next task in the newer, fuller words, where the server sends them. */
export function jarayonSsot(k: InkubatsiyaKorinishi): InkubatsiyaKorinishi {
  const { jarayon } = k;
  const { holatMatni, muddatiOtgan, muddatOtganKun, keyingiQadam } = jarayon;
  if (!holatMatni) return k;
  const kechikdi = muddatiOtgan && kiritilganmi(muddatOtganKun) ? ` · +${sonMatn(muddatOtganKun)} kun` : "";
  return {
    ...k,
    jarayon: {
      ...jarayon,
      bosqichNomi: holatMatni + kechikdi,
      keyingiVazifa: keyingiQadam?.matn ?? jarayon.keyingiVazifa,
    },
  };
}

/** The machine, and the hatcher that the eggs went on to. */
export function apparatMatni({ partiya, jarayon }: InkubatsiyaKorinishi): string {
  return [jarayon.apparatNomi ?? partiya.apparat ?? "—", jarayon.qabulApparatNomi]
    .filter(Boolean)
    .join(" → ");
}

export function manbalarMatni(manbalar: InkubatsiyaKorinishi["jarayon"]["manbalar"]): string {
  const [birinchi] = manbalar;
  if (!birinchi) return "Ma'lumot yo'q";
  const { mijozLot, onaPoda, tuxumPartiya } = birinchi;
  const nomi = mijozLot
    ? `Mijoz loti ${mijozLot}`
    : [onaPoda, tuxumPartiya].filter(Boolean).join(" · ") || "Manba";
  return manbalar.length > 1 ? `${nomi} va lotlar` : nomi;
}

/** One thing that was done to the eggs. */
export function hodisaMatni(h: InkubatsiyaHodisasi): string {
  switch (h.turi) {
    case "TEKSHIRUV": {
      const sonlar = `${sonMatn(h.tekshirilgan)} dan tiniq ${sonMatn(h.tiniq)}, to'xtagan ${sonMatn(h.toxtagan)}`;
      const ajratildi = (h.ajratilgan ?? 0) > 0 ? ` · ajratildi ${sonMatn(h.ajratilgan)}` : "";
      return `Tekshiruv (${h.qamrov === "TOLIQ" ? "to'liq" : "namuna"}): ${sonlar}${ajratildi}`;
    }
    case "MUHIT": {
      const aylantirish = h.aylantirish === "TEKSHIRILDI" ? "tekshirildi" : "muammo";
      const favqulodda = h.favqulodda && h.favqulodda !== "YOQ" ? ` · ${OGOH_BELGISI} ${h.favqulodda}` : "";
      return `Muhit (qo'lda): ${yaxlitMiqdorMatn(h.haroratC)} °C · ${yaxlitMiqdorMatn(h.namlik)}% · aylantirish ${aylantirish}${favqulodda}`;
    }
    default:
      return `Ko'chirildi: ${sonMatn(h.kochirilgan)} → ${h.qabulApparat ?? "—"}`;
  }
}
