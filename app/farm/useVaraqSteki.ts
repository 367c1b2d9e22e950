import { useState } from "react";
import { type VaraqStegi, varaqStegi } from "@/data/today/birlik";

export type VaraqSahifasi = "asosiy" | "yangi" | "nom" | "partiyaNom" | "xonalar";

/** The pages of the sheet. Those of a farm that is no longer the chosen one are gone for good. */
export function useVaraqSteki(xojalikId: string | null, boshi: VaraqSahifasi[]) {
  const [saqlangan, setSaqlangan] = useState<VaraqStegi<VaraqSahifasi>>({ xojalikId, stek: boshi });
  const [oldingi, setOldingi] = useState(xojalikId);
  if (oldingi !== xojalikId) {
    setOldingi(xojalikId);
    if (saqlangan.xojalikId !== xojalikId) setSaqlangan({ xojalikId, stek: ["asosiy"] });
  }
  const stek = varaqStegi(saqlangan, xojalikId);

  // From the pages of this very moment: a second tap, or a write that ends late, must not touch those opened since
  const ornat = (yangi: VaraqSahifasi[]) =>
    setSaqlangan((hozirgi) => (hozirgi === saqlangan ? { xojalikId, stek: yangi } : hozirgi));
  return {
    sahifa: stek.at(-1) ?? "asosiy",
    och: (sahifa: VaraqSahifasi) => ornat([...stek, sahifa]),
    ortga: () => {
      if (stek.length > 1) ornat(stek.slice(0, -1));
    },
    /** Pages that show as soon as that farm is the chosen one. */
    boshqaXojalikda: (id: string, sahifalar: VaraqSahifasi[]) =>
      setSaqlangan({ xojalikId: id, stek: sahifalar }),
  };
}
