import { useState } from "react";
import { type RasmManbai, rasmOlish, type TanlanganRasm } from "@/data/photos/rasmOlish";
import { useJoyKunSoni } from "@/ui/nav/nav";

/** The most photos of one note. */
export const FOTO_MAX = 3;

export interface IzohFoto {
  fotolar: readonly TanlanganRasm[];
  xato: string | null;
  /** The question where the photo comes from is open. */
  manbaOyna: boolean;
  ochish: () => void;
  yopish: () => void;
  ol: (manba: RasmManbai) => Promise<void>;
  olibTashla: (i: number) => void;
  /** Lets go of the photos above, and of none that came since. */
  tozala: () => void;
  /** As an entry's body carries them. */
  yuborish: () => { base64: string }[];
}

/** The photos of a note that is being written; they live as long as the day's number that it belongs to. */
export function useIzohFoto(yuborilgan = false): IzohFoto {
  const [fotolar, setFotolar] = useJoyKunSoni<readonly TanlanganRasm[]>("fotolar", [], yuborilgan);
  const [xato, setXato] = useState<string | null>(null);
  const [manbaOyna, setManbaOyna] = useState(false);
  return {
    fotolar,
    xato,
    manbaOyna,
    ochish: () => {
      setXato(null);
      setManbaOyna(true);
    },
    yopish: () => setManbaOyna(false),
    ol: async (manba) => {
      setManbaOyna(false);
      setXato(null);
      const natija = await rasmOlish(manba);
      if (natija.tur === "xato") setXato(natija.matn);
      if (natija.tur !== "ok") return;
      setFotolar((hozir) => (hozir.length < FOTO_MAX ? [...hozir, natija.rasm] : hozir));
    },
    olibTashla: (i) => setFotolar((hozir) => hozir.filter((_, j) => j !== i)),
    tozala: () => {
      setFotolar((hozir) => hozir.filter((f) => !fotolar.includes(f)));
      setXato(null);
    },
    yuborish: () => fotolar.map(({ base64 }) => ({ base64 })),
  };
}
