import { type ReactNode, useSyncExternalStore } from "react";
import { ozYozuvlariSoni } from "@/queue/boshqaEga";
import { rasmlarniTozala } from "../cache/rasmKeshi";
import { eksportlarniTozala } from "../export/tozala";
import { savdoRoyxatiniTozala } from "../period/savdoRoyxati";
import { eslatmalarniTozala } from "../tasks/bildirish";
import { sessiyaMetaTanasi } from "./metaTanasi";
import { SessiyaKonteksti } from "./turlar";
import { SessiyaXizmati } from "./xizmat";

const sessiya = new SessiyaXizmati({
  meta: sessiyaMetaTanasi,
  navbatSoni: ozYozuvlariSoni,
  chiqishdaTozala: [eslatmalarniTozala, eksportlarniTozala, savdoRoyxatiniTozala, rasmlarniTozala],
});

/** Begins the session; the answer ends it. Called as the app loads, since everything waits for what it reads. */
export const sessiyaniUla = sessiya.ula;

/** Owns the signed-in identity; stands once, near the root. */
export function SessiyaProvider({ children }: { children: ReactNode }) {
  const qiymat = useSyncExternalStore(sessiya.obuna, sessiya.qiymat, sessiya.qiymat);
  return <SessiyaKonteksti value={qiymat}>{children}</SessiyaKonteksti>;
}
