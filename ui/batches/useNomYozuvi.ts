/*
 * Builds a rename request for a batch or a house and sends it through the shared write hook, whose
 * busy and error state it passes on.
 */
import {
  NOM_TAHRIR_YOLI,
  type NomTahrirAmali,
  nomTahrirTana,
  nomTahrirXatoMatni,
} from "@/data/batches/nomTahriri";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

/** Gives a batch or a house a new name, and reloads the units that show it. */
export function useNomYozuvi(turi: NomTahrirAmali, id: string, onSaqlandi: () => void) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { radYangilar: true });
  const saqla = (nom: string) => {
    // Built once, so the write hook and the API call get the same path and body, and the
    // confirmation shows the name as sent.
    const yozuv = { yol: NOM_TAHRIR_YOLI[turi](id), tana: nomTahrirTana(nom) };
    void yoz(yozuv, (kalit) => api("PATCH", yozuv.yol, yozuv.tana, kalit), {
      xatoMatni: nomTahrirXatoMatni,
      // The reload is started first and isn't awaited before the caller is told.
      keyin: () => {
        yangila();
        onSaqlandi();
      },
      kapsula: () =>
        saqlashKapsulasi({ bolim: turi === "partiyaNom" ? "Partiya" : "Xona", qisqa: yozuv.tana.nom }),
    });
  };
  return { band, xato, saqla };
}
