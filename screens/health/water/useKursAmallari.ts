import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { useSessiya } from "@/data/session/turlar";
import type { KursBoshlashTanasi, SuvKursi } from "@/data/water/javoblar";
import { kursToxtat, kursYarat, SUV_YOLI } from "@/data/water/sorovlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { saqlashKapsulasi } from "@/ui/toast";
import { KURS_FORMASI, KURS_VARAGI } from "./KursQoshishVaragi";

/** Starts and stops courses. Neither waits in the queue: the medicine's clock is the server's. */
export function useKursAmallari(manba: BirlikManbasi) {
  const { api } = useSessiya();
  const boshlash = useYozuvYuborish("qoshadi", {
    forma: true,
    maydonlar: [KURS_FORMASI, KURS_VARAGI],
  });
  const toxtatish = useYozuvYuborish("qoyadi");
  return {
    boshlash,
    toxtatish,
    /** `yangila` loads the courses again. */
    boshla: (tana: KursBoshlashTanasi, yangila: () => void, keyin: () => void) =>
      boshlash.yoz(
        {
          yol: SUV_YOLI.kurslar(manba),
          // Typed again after a lost answer it is still the same course, though the clock has moved on and the colour
          // may be taken: by the course itself
          tana: { ...tana, rang: null, boshlandi: null, tugaydi: null },
        },
        (kalit) => kursYarat(api, manba, tana, kalit),
        {
          keyin: () => {
            keyin();
            yangila();
          },
          kapsula: () => saqlashKapsulasi({ bolim: "Suv", qisqa: tana.nom }),
        },
      ),
    toxtat: ({ id, nom, versiya }: SuvKursi, yangila: () => void, keyin: () => void) =>
      toxtatish.yoz(
        { yol: SUV_YOLI.toxtatish(manba, id), tana: { versiya } },
        (kalit) => kursToxtat(api, manba, id, { versiya }, kalit),
        {
          keyin: () => {
            keyin();
            yangila();
          },
          kapsula: () => saqlashKapsulasi({ bolim: "Suv", qisqa: `${nom} to'xtatildi` }),
        },
      ),
  };
}
