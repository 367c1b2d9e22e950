import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { sonMatn } from "@/domain/core/son";
import { jojaNarxsizmi, jonliFoydaKorinishi, muhrFarqSabablari } from "@/domain/trade/partiyaPulJavobi";
import type { HubPartiyasi, PartiyaHisoboti, PartiyaNatijaQatori } from "./javoblar";

const nomalum = (tiyin: number | null) => (tiyin == null ? "noma'lum" : pulMatn(tiyin));

export function natijaQatoriMatni(p: PartiyaNatijaQatori): string {
  if (p.pulYashirin) return "Sof savdo · tannarx · foyda — ruxsat yo'q";
  return `Sof savdo ${nomalum(p.sofSavdoTiyin)} · tannarx ${nomalum(p.tannarxTiyin)} · foyda ${nomalum(p.foydaTiyin)}`;
}

/** What a batch still has open: birds, meat, debts. */
export function qoldiqMatni(q: PartiyaHisoboti["qoldiq"]): string {
  if (q.qoldiqTekshirildi && q.qarzlarYopildi) return "Hujjatlar bo'yicha yopilgan";
  const qismlar: string[] = [];
  if ((q.tirikBosh ?? 0) > 0) qismlar.push(`${sonMatn(q.tirikBosh)} bosh tirik`);
  if ((q.sotilmaganGoshtKg ?? 0) > 0)
    qismlar.push(`${yaxlitMiqdorMatn(q.sotilmaganGoshtKg)} kg go'sht sotilmagan`);
  if (!q.qarzlarYopildi) qismlar.push("qarzlar yopilmagan");
  return qismlar.join(" · ") || "Qoldiq tekshirilmagan";
}

/** Says that a closed batch's documents have changed since, and what it would have earned by now. */
export function muhrOgohi({ muhr, tannarx }: Pick<PartiyaHisoboti, "muhr" | "tannarx">): string | null {
  if (muhr?.holat !== "MUHR" || !muhr.farq) return null;
  const sabablar = muhrFarqSabablari({
    umumiyFarq: muhr.umumiyFarq === true,
    xaridFarq: muhr.xaridFarq === true,
  });
  const qavsda = sabablar.length > 0 ? ` (${sabablar.join("; ")})` : "";
  const foyda = nomalum(jonliFoydaKorinishi(muhr.jonliFoydaTiyin, jojaNarxsizmi(tannarx)));
  return `Yopilgandan keyin hujjat o'zgargan${qavsda}: hozirgi hisob — foyda ${foyda}. Ko'rsatilgan — yopish paytidagi muhr.`;
}

const RUXSAT_YOQ = "ruxsat yo'q";

/** Profit of the current batch, or why there is none. `sabab` words the server's reason. */
export function hubFoydasi(j: HubPartiyasi, sabab: (matn: string) => string): string {
  if (j.pulYashirin) return `Foyda — ${RUXSAT_YOQ}`;
  if (j.foydaTiyin != null) return `Foyda ${pulMatn(j.foydaTiyin)}`;
  return j.foydaSababi == null ? "—" : sabab(j.foydaSababi);
}

/** Of batches whose feeding goes on, so that their figures will change. */
export function joriyPartiyalarMatni(kodlar: readonly string[]): string | null {
  return kodlar.length === 0
    ? null
    : `Joriy natija: ${kodlar.join(", ")} hali boqilmoqda — yakuniy natija emas.`;
}

/** In place of the feed that isn't known for all batches. */
export function yemYoqSababi(kodlar: readonly string[] | undefined): string {
  if (!kodlar?.length) return "— kiritilmagan";
  return `${kodlar.length} partiyada yem kiritilmagan: ${kodlar.join(", ")}`;
}
