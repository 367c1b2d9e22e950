import { createContext, useContext } from "react";

/** A user's PIN record on this device. */
export interface QulfSozlamasi {
  yoqilgan: true;
  /** Hexadecimal. */
  tuz: string;
  xesh: string;
  /** How long the app may stay in the background before it asks again. */
  oraliqMs: number;
  /** Wrong PINs since the last right one. */
  xato: number;
}

export type PinNatijasi =
  { tur: "togri"; s: QulfSozlamasi } | { tur: "xato"; qoldi: number } | { tur: "chiqish" } | { tur: "buzuq" };

export interface QulfQiymati {
  holat: "tekshirilmoqda" | "ochiq" | "qulfli" | "buzuq" | "chiqish";
  /** The privacy cover is up. */
  yopqich: boolean;
  /** Null when no PIN is set. */
  sozlama: QulfSozlamasi | null;
  mavjud: true;
  tekshir: (pin: string) => Promise<PinNatijasi>;
  ornat: (pin: string, oraliqMs: number) => Promise<void>;
  oraliqQoy: (oraliqMs: number) => Promise<void>;
  ochir: () => Promise<void>;
  parolBilanKir: () => Promise<void>;
}

export const QulfKonteksti = createContext<QulfQiymati | null>(null);

export function useQulf(): QulfQiymati {
  const qiymat = useContext(QulfKonteksti);
  if (!qiymat) throw new Error("QulfProvider yo'q");
  return qiymat;
}
