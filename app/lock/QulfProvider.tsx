import type { ReactNode } from "react";
import { QulfKonteksti } from "@/data/qulf/turlar";

const rad = () => Promise.reject(new Error("Qulf hali yo'q"));
const OCHIQ = {
  holat: "ochiq",
  yopqich: false,
  sozlama: null,
  mavjud: true,
  tekshir: rad,
  ornat: rad,
  oraliqQoy: rad,
  ochir: rad,
  parolBilanKir: rad,
} as const;

export function QulfProvider({ children }: { children: ReactNode }) {
  return <QulfKonteksti value={OCHIQ}>{children}</QulfKonteksti>;
}
