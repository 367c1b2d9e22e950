import { useRef, useState } from "react";
import { type RasmManbai, rasmOlish, type TanlanganRasm } from "@/data/photos/rasmOlish";
import { rasmYubor } from "@/data/photos/yuborish";
import { useSessiya } from "@/data/session/turlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyHolati } from "@/ui/nav/nav";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import type { NavbatsizAmal } from "@/ui/queue/navbatsizAmallar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

/** One square picture at a time; null when none was taken. */
function useOlish() {
  const [xato, setXato] = useState<string | null>(null);
  const ochiq = useRef(false);
  const ol = async (manba: RasmManbai): Promise<TanlanganRasm | null> => {
    // A second tap before the camera shows must not open it twice
    if (ochiq.current) return null;
    ochiq.current = true;
    setXato(null);
    const natija = await rasmOlish(manba, { kvadrat: true });
    ochiq.current = false;
    if (natija.tur === "xato") setXato(natija.matn);
    return natija.tur === "ok" ? natija.rasm : null;
  };
  return { xato, setXato, ol };
}

export interface RasmTanlovi {
  rasm: TanlanganRasm | null;
  xato: string | null;
  ol: (manba: RasmManbai) => Promise<void>;
  olib: () => void;
}

/** Holds the picture of a record that is still to be made; it is sent once the record has an id. */
export function useRasmTanlov(yuborilgan = false): RasmTanlovi {
  const [rasm, setRasm] = useJoyHolati<TanlanganRasm | null>("rasm", null, yuborilgan);
  const { xato, ol } = useOlish();
  return {
    rasm,
    xato,
    ol: async (manba) => {
      const yangi = await ol(manba);
      if (yangi) setRasm(yangi);
    },
    olib: () => setRasm(null),
  };
}

export interface ProfilRasmAmali {
  band: boolean;
  nofaol: boolean;
  xato: string | null;
  ol: (manba: RasmManbai) => Promise<void>;
  olib: () => Promise<void>;
}

/**
 * The picture of a record that exists, sent at once to a path of `RASM_YOLI`. `keyin` reloads what shows it; the
 * change counts as saved even when that fails.
 */
export function useProfilRasm(
  yol: string,
  keyin: () => unknown,
  amal: NavbatsizAmal = "sozlama",
): ProfilRasmAmali {
  const { api } = useSessiya();
  const darvoza = useNavbatsizAmalDarvozasi(amal);
  const { xato: olishXatosi, setXato, ol } = useOlish();
  const { band, xato, yoz } = useYozuvYuborish("qoyadi");

  const yubor = (rasm: TanlanganRasm | null) =>
    yoz({ yol, tana: rasm?.uri }, (kalit) => rasmYubor(api, yol, rasm, kalit), {
      keyin,
      kapsula: () => saqlashKapsulasi({ bolim: "Rasm" }),
    });
  return {
    band,
    nofaol: darvoza.nofaol,
    xato: olishXatosi ?? xato ?? darvoza.sabab,
    ol: async (manba) => {
      const rasm = await ol(manba);
      if (rasm) await yubor(rasm);
    },
    olib: () => {
      setXato(null);
      return yubor(null);
    },
  };
}
