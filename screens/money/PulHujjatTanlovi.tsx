import type { EkranParametrlari } from "@/ui/nav/marshrut";
import { Otkazma } from "./forms/Otkazma";
import { PulEgaForma } from "./forms/PulEgaForma";
import { PulHujjatForma } from "./PulHujjatForma";

/** Forms of the documents that move the farm's own money. */
export function PulHujjatTanlovi(m: EkranParametrlari<"pulHujjatForma">) {
  if (m.amal === "OTKAZMA") return <Otkazma manbaId={m.manbaId} />;
  if (m.amal === "EGA") return <PulEgaForma yonalish={m.yonalish} turi={m.turi} hisobId={m.hisobId} />;
  return <PulHujjatForma />;
}
