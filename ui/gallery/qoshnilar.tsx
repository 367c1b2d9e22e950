/*
 * Wraps its children in three context providers filled with fixed values, so that components which
 * read the session, unit and app contexts can render without a server. The values are module
 * constants, so their identity stays the same between renders and the providers cause no updates
 * of their own.
 */
import type { ReactNode } from "react";
import { SessiyaKonteksti, type SessiyaQiymati } from "@/data/session/turlar";
import { IlovaKonteksti, type IlovaQiymati } from "@/data/today/ilova";
import { BirlikKonteksti, type KontekstQiymati } from "@/data/today/kontekst";

const hech = async () => {};

/** A signed-in user without a server: as much of the session as the kit reads. */
const sessiya = {
  holat: "kirilgan",
  men: {
    foydalanuvchi: { id: "u1", rol: "EGASI", ism: "Botir Karimov", rasm: null, telefon: null },
    ruxsatlar: [],
    xojaliklar: [
      { id: "x1", nom: "Oltin tuxum", hudud: null, yonalishlar: [], rasm: null },
      { id: "x2", nom: "Qoʻqon parrandachilik xoʻjaligi", hudud: null, yonalishlar: [], rasm: null },
    ],
    xojalikSozlamalari: { yonalishlar: [], hududlar: [], vaqtMintaqalari: [], valyutalar: [] },
    parolAlmashtirsin: false,
  },
  xojalikId: "x1",
  // Rejects instead of staying pending, so a sample that does call the server reaches its error
  // path and not an endless wait.
  api: () => Promise.reject(new Error("Galereyada server yo'q")),
  rasmManbasi: (yol: string) => ({ uri: yol, headers: {} }),
  xojalikTanla: hech,
  chiq: hech,
  kesh: null,
  keshIzi: null,
} as Partial<SessiyaQiymati> as SessiyaQiymati;

const birlik: KontekstQiymati = {
  tanlanganId: null,
  setTanlanganId: hech,
  varaq: null,
  varaqOch: hech,
  varaqYop: hech,
};

/**
 * The cast covers the fields left out here: a component that reads another one gets undefined at
 * run time, with no compile error.
 */
const ilova = { data: null, yangila: hech, qoralamalar: new Map() } as Partial<IlovaQiymati> as IlovaQiymati;

export function Qoshnilar({ children }: { children: ReactNode }) {
  return (
    <SessiyaKonteksti value={sessiya}>
      <BirlikKonteksti value={birlik}>
        <IlovaKonteksti value={ilova}>{children}</IlovaKonteksti>
      </BirlikKonteksti>
    </SessiyaKonteksti>
  );
}
