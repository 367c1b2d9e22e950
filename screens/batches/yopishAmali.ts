/*
 * Prepares a closing-page write: the path and body to send, and the rows of the question asked
 * beforehand. `yopishYozuvi` is the way in; it trims the reason, lets `yozuvi` choose the texts
 * for the action, and builds the rows from them. Nothing is sent from here.
 */
import type { YopishKorinishi, YopishTanasi } from "@/data/batches/javoblar";
import { partiyaHolatMatni } from "@/domain/core/partiya";
import { sonMatn } from "@/domain/core/son";
import type { TasdiqQatori } from "@/ui/kit/oynaTurlari";

export type YopishAmali = "BOSQICH" | "QOLDIQ" | "XARAJAT" | "YAKUNLASH" | "QAYTA_OCH";

interface Yozuv {
  /** Behind the batch's own path. */
  yol: string;
  tana: YopishTanasi;
  /** Names the action in its question. */
  amal: string;
  tasir: string;
  kapsula: string;
}

/**
 * `sabab` matters only for `QAYTA_OCH`. The switch has no default, so an action added to the type
 * without a case here fails to compile.
 */
function yozuvi(amal: YopishAmali, k: YopishKorinishi, sabab: string): Yozuv {
  const { kod, holatMatni } = k.partiya;
  // Falls back to empty text, so that a missing next stage doesn't print as "null".
  const keyingi = partiyaHolatMatni(k.keyingiBosqich ?? "") ?? "";
  switch (amal) {
    case "BOSQICH":
      return {
        yol: "bosqich",
        tana: { keyingi: k.keyingiBosqich },
        amal: `Bosqichni o'zgartirish: ${keyingi}`,
        tasir: `${kod}: ${holatMatni} → ${keyingi}`,
        kapsula: "bosqich",
      };
    case "QOLDIQ":
      return {
        yol: "yopish-sharti",
        tana: { qoldiqTekshirildi: true },
        amal: "Qoldiq tekshirildi deb belgilash",
        tasir: `${kod}: tirik ${sonMatn(k.tirikBosh)} bosh`,
        kapsula: "belgilandi",
      };
    // Goes to the same path as `QOLDIQ`; the flag in the body tells the two apart.
    case "XARAJAT":
      return {
        yol: "yopish-sharti",
        tana: { xarajatTaqsimlandi: true },
        amal: "Yem va xarajatlar taqsimlandi deb belgilash",
        tasir: `${kod}: yakuniy hisobga kiradi`,
        kapsula: "belgilandi",
      };
    case "YAKUNLASH":
      return {
        yol: "yakunlash",
        tana: {},
        amal: "Partiyani yakunlash",
        tasir: `${kod}: hisob-kitob yopiladi, xona bo'shaydi`,
        kapsula: "yakunlandi",
      };
    case "QAYTA_OCH":
      return {
        yol: "qayta-ochish",
        tana: { sabab },
        amal: "Partiyani qayta ochish",
        tasir: `${kod}: «Hisob-kitob» ga qaytadi, yakuniy natija qayta yopishda hisoblanadi (yopilish sanasi saqlanadi)`,
        kapsula: "qayta ochildi",
      };
  }
}

/** One of the page's five writes, with the question that comes before it. */
export type YopishYozuvi = Omit<Yozuv, "tasir"> & { qatorlar: TasdiqQatori[] };

export function yopishYozuvi(amal: YopishAmali, k: YopishKorinishi, sababMatni: string): YopishYozuvi {
  const sabab = sababMatni.trim();
  // `tasir` is split off because it becomes the first row, while the remaining fields pass through
  // unchanged.
  const { tasir, ...yozuv } = yozuvi(amal, k, sabab);
  const qatorlar: TasdiqQatori[] = [{ belgi: "revavez.hen.hero", sarlavha: "Ta'sir", qiymat: tasir }];
  if (amal === "QAYTA_OCH") qatorlar.push({ belgi: "note.chat", sarlavha: "Sabab", qiymat: sabab });
  // The warning is shown only when finishing the batch, and an empty one adds no row.
  if (amal === "YAKUNLASH" && k.ogohlantirish)
    qatorlar.push({ belgi: "status.warning", sarlavha: "Ogohlantirish", qiymat: k.ogohlantirish });
  return { ...yozuv, qatorlar };
}
