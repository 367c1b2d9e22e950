import { isoLahza } from "@/domain/core/lahza";
import { NAVBAT_TEKSHIRUV_OYNA_MS } from "./kodlar";
import type { NavbatJavobi, NavbatYozuvi } from "./turlar";
import { navbatKutishMs, navbatServerXatosimi, type UrinishQarori } from "./urinish";

interface Kutish {
  /** Failures of one kind in a row. */
  ketma: number;
  /** That kind: no answer came. */
  tarmoq: boolean;
  keyingiMs: number;
  boshlandi: number;
}

/** How long each owner's automatic runs hold back. Lives as long as the process. */
export function kutishDaftari(tasodif: () => number) {
  const daftar = new Map<string, Kutish>();

  return {
    keyingi: (iz: string): number | null => daftar.get(iz)?.keyingiMs ?? null,

    kutadimi(iz: string, hozir: number): boolean {
      const k = daftar.get(iz);
      // a clock set back would hold the queue for as long as it was moved
      return k !== undefined && hozir < k.keyingiMs && hozir >= k.boshlandi;
    },

    /** `boshlandi`: start of the attempt; `yozuv`: the entry after it. */
    yoz(
      iz: string,
      qaror: UrinishQarori,
      boshlandi: number,
      javob: NavbatJavobi,
      yozuv: NavbatYozuvi | undefined,
    ): void {
      const eski = daftar.get(iz);
      if (qaror === "OCHIR" || (qaror === "XATO" && eski?.tarmoq)) daftar.delete(iz);
      if (qaror === "OCHIR" || qaror === "XATO") return;

      const soralgan = javob.retryAfterMs ?? 0;
      const engKam = Number.isFinite(soralgan) ? Math.max(0, soralgan) : 0;
      const qoy = (ketma: number, tarmoq: boolean, ms: number) =>
        daftar.set(iz, { ketma, tarmoq, boshlandi, keyingiMs: boshlandi + Math.max(ms, engKam) });

      if (qaror === "QOLADI") {
        const tarmoq = javob.status === null;
        // Each record that the server fails at has a count of its own: the next one doesn't begin with the longest wait
        const oziniki = yozuv && navbatServerXatosimi(yozuv) ? yozuv.serverXatosi : null;
        const ketma = oziniki ?? (eski?.tarmoq === tarmoq ? eski.ketma + 1 : 1);
        qoy(ketma, tarmoq, navbatKutishMs(ketma, tasodif()));
        return;
      }
      // The deciding check falls on the end of the window, not after it.
      const kutish = navbatKutishMs(Math.max(1, yozuv?.tekshiruv ?? 1), tasodif());
      const qolgan = (isoLahza(yozuv?.noaniqVaqt) ?? 0) + NAVBAT_TEKSHIRUV_OYNA_MS - boshlandi;
      qoy(0, false, qolgan > 0 ? Math.min(kutish, qolgan) : kutish);
    },
  };
}
