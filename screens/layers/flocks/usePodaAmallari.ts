import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import type { SanaKalit } from "@/domain/core/turlar";
import type { BoshqaAmal } from "@/ui/kit/BoshqaAmallar";
import { useNavAmallar } from "@/ui/nav/nav";

/** What else can be done with a flock. Money is only written for today. */
export function usePodaAmallari(
  { poda, partiyalar }: TuxumPodaKorinishi,
  sana: SanaKalit | null,
  lotlarniOch: () => void,
): BoshqaAmal[] {
  const { och, tabdaOch } = useNavAmallar();
  const ruxsat = useQatorliRuxsat();
  const flockId = poda.id;
  const ona = poda.turi === "ONA_PODA";
  const bugungi = sana == null && poda.ochiq;
  const sotuv = bugungi && ruxsat("savdo.yozish:sotuv");
  const sot = (jins: "URGOCHI" | "XOROZ") => () =>
    tabdaOch("savdo", { nom: "yangiSavdo", tur: "TIRIK", manbaId: `PODA:${flockId}:${jins}` });

  const amallar: (BoshqaAmal | false)[] = [
    bugungi &&
      ruxsat("xarajat.yozish:xarajat") && {
        id: "xarajat",
        matn: "Xarajat yozish",
        belgi: "expense.tax",
        onPress: () => och({ nom: "xarajatTurlari", yonalish: poda.turi, bog: `PODA:${flockId}` }),
      },
    poda.ochiq &&
      (ruxsat("poda.boshqarish:kochirish") || ruxsat("tuxum.yigim:hodisa")) && {
        id: "harakat",
        matn: "Poda harakati",
        izoh: "Ko'chirish · Chiqim · Saralash",
        belgi: "action.swap",
        onPress: () => och({ nom: "podaHarakati", flockId, sana }),
      },
    poda.ochiq &&
      ona &&
      ruxsat("poda.boshqarish:xoroz") && {
        id: "xoroz",
        matn: "Xo'roz harakati",
        izoh: "Kirim · Ko'chirish · Chiqim",
        belgi: "revavez.rooster",
        onPress: () => och({ nom: "xorozHarakati", flockId, sana }),
      },
    sotuv && {
      id: "tirik",
      matn: "Tirik sotish",
      izoh: "Tovuq · bosh yoki kg narxida",
      belgi: "revavez.hen.flat",
      onPress: sot("URGOCHI"),
    },
    sotuv &&
      ona && {
        id: "xorozSotish",
        matn: "Xo‘roz sotish",
        belgi: "revavez.rooster",
        onPress: sot("XOROZ"),
      },
    partiyalar.length > 0 && {
      id: "partiyalar",
      matn: `Tuxum partiyalari (${partiyalar.length} ta)`,
      belgi: "eggs.group",
      onPress: lotlarniOch,
    },
  ];
  return amallar.filter((amal) => amal !== false);
}
