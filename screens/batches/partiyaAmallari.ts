/*
 * Works out which secondary actions a batch offers, from the user's permissions and the state of
 * the batch. Each candidate comes out as an action or as `false`, and the `false` ones are dropped
 * at the end, so the order written here is the order the caller gets. Most actions open another
 * screen; the two renames are handed back to the caller through `nomla`.
 */
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { type NomTahrirAmali, nomTahrirAmallari } from "@/data/batches/nomTahriri";
import { useJojaTuzatish, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { partiyaFaolmi } from "@/domain/core/partiya";
import type { BoshqaAmal } from "@/ui/kit/BoshqaAmallar";
import { useNavAmallar } from "@/ui/nav/nav";

interface Kirim {
  partiya: PartiyaKorinishi["partiya"];
  /** Today's record, once it is written. */
  qaydId: string | null;
  /**
   * Changes only the hint under the purchase correction, not whether that action is offered.
   */
  jojaNarxsiz: boolean;
  nomla: (turi: NomTahrirAmali) => void;
}

/** What this user can do with the batch besides the day's record. */
export function usePartiyaAmallari({ partiya, qaydId, jojaNarxsiz, nomla }: Kirim): BoshqaAmal[] {
  const { id: batchId } = partiya;
  const { och } = useNavAmallar();
  const { men } = useSessiya();
  const ochiq = useQatorliRuxsat();
  const jojaTuzatadi = useJojaTuzatish();
  const faol = partiyaFaolmi(partiya);
  const nomlar = nomTahrirAmallari(men, partiya);
  // Conditions must be real booleans, since the final filter removes `false` and nothing else.
  // That is why `qaydId` is compared with null and not used as a condition by itself.
  const amallar: (BoshqaAmal | false)[] = [
    ochiq("broyler.boshqarish:kochirish") &&
      partiya.kunlikQaydKutiladi && {
        id: "kochirish",
        matn: "Ko'chirish",
        belgi: "action.swap",
        onPress: () => och({ nom: "kochirish", batchId }),
      },
    ochiq("broyler.boshqarish:yopish") &&
      (faol
        ? {
            id: "yopish",
            matn: "Yakunlash",
            belgi: "status.done",
            onPress: () => och({ nom: "yopish", batchId }),
          }
        : {
            id: "qaytaOchish",
            matn: "Qayta ochish",
            belgi: "doc.list",
            izoh: "Sabab bilan · «Hisob-kitob» ga qaytadi",
            // Reopening goes to the same screen as closing; only the id, label, sign and hint
            // differ.
            onPress: () => och({ nom: "yopish", batchId }),
          }),
    faol &&
      jojaTuzatadi && {
        id: "jojaTuzatish",
        matn: "Jo'ja xaridini tuzatish",
        belgi: "action.edit",
        izoh: jojaNarxsiz ? "Jo'ja narxi kiritilmagan — shu yerda qo'shing" : "Soni · narx · tashish",
        onPress: () => och({ nom: "jojaTuzatish", batchId }),
      },
    qaydId != null &&
      (ochiq("yem.tahrir:yozuv") || ochiq("suv.tahrir:yozuv") || ochiq("hujjat.tuzatish:kunlik-qayd")) && {
        id: "tuzatish",
        matn: "Bugungi qaydni tuzatish",
        belgi: "action.edit",
        izoh: "Asl qiymat saqlanadi, tuzatish alohida yozuv",
        // This screen is opened by the record's id and not by the batch's, so the action needs
        // today's record to exist. One of the three permissions is enough.
        onPress: () => och({ nom: "kunlikTuzatish", id: qaydId }),
      },
    nomlar.includes("partiyaNom") && {
      id: "partiyaNom",
      matn: "Nomini o'zgartirish",
      belgi: "action.edit",
      izoh: partiya.nom ?? partiya.kod,
      onPress: () => nomla("partiyaNom"),
    },
    nomlar.includes("xonaNom") && {
      id: "xonaNom",
      matn: "Xona nomini o'zgartirish",
      belgi: "action.edit",
      izoh: partiya.xona ?? undefined,
      onPress: () => nomla("xonaNom"),
    },
  ];
  return amallar.filter((amal) => amal !== false);
}
