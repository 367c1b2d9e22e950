import { ilovaHolati } from "@/platform/ilovaHolati";
import { tarmoqHodisa } from "@/platform/tarmoqHodisa";
import type { UlanishHolati } from "@/platform/turlar";
import { salomatlikProbasi } from "./sorov";
import { tarmoqIlovaFaol, tarmoqProbaHozir, tarmoqProbaniBelgila, tarmoqSignal } from "./tarmoq";

/** Connects the network state to the phone's events and to the health probe; the answer disconnects it. */
export function tarmoqKuzatuvniUla(): () => void {
  tarmoqProbaniBelgila(salomatlikProbasi);
  tarmoqIlovaFaol(ilovaHolati.hozir() === "active");
  const ilovaBekor = ilovaHolati.tingla((holat) => {
    tarmoqIlovaFaol(holat === "active");
    if (holat === "active") tarmoqProbaHozir();
  });

  let ulangan = true;
  const xabar = (bor: UlanishHolati) => {
    if (!ulangan || bor == null) return;
    tarmoqSignal({ tur: "os", ulangan: bor });
    if (bor) tarmoqProbaHozir();
  };
  let osBekor = () => {};
  try {
    osBekor = tarmoqHodisa.tingla(xabar);
    void tarmoqHodisa.hozir().then(xabar, () => {});
  } catch {
    // without the phone's reports the answers and the probes are enough
  }

  return () => {
    ulangan = false;
    ilovaBekor();
    osBekor();
    tarmoqProbaniBelgila(null);
  };
}
