import { egaMosmi, navbatIzi, navbatKalitEgasi } from "./ega";
import { navbatJoyi, navbatSaqlaOqim, navbatYuklaOqim } from "./fayl";
import { navbatTikla } from "./hujjat";
import type { NavbatHujjati, NavbatIO, NavbatKaliti, YozuvEgasi } from "./turlar";

export interface OmborSozlamasi {
  io: NavbatIO;
  /** Runs before every load that may write; true when it changed the owner's queue file. */
  tayyorla?: (ega: NavbatKaliti) => boolean;
  /** Without it every owner counts as the current one. */
  joriyEga?: () => YozuvEgasi | null;
  /** Unsent records were found that can't be read; their text is kept aside. */
  oqilmadi?: () => void;
}

/** The queues on the disk: who may change them, and who hears of a change. */
export function navbatOmbori({ io, tayyorla, joriyEga, oqilmadi }: OmborSozlamasi) {
  const tinglovchilar = new Set<() => void>();
  /** What the files hold, so that a look at the queue costs no reading; `toliq`: was allowed to mend the file. */
  const oqilgan = new Map<string, { h: NavbatHujjati; toliq: boolean }>();

  const xabarBer = () => {
    for (const ish of [...tinglovchilar]) ish();
  };

  const joyidami = (ega: NavbatKaliti): boolean => {
    const joriy = joriyEga?.();
    return joriy === undefined || (joriy !== null && egaMosmi(joriy, navbatKalitEgasi(ega)));
  };
  /** With nobody signed in a change goes ahead: a form may still be saving. */
  const begonami = (ega: NavbatKaliti): boolean => !joyidami(ega) && joriyEga?.() !== null;

  function yukla(ega: NavbatKaliti): NavbatHujjati {
    const iz = navbatIzi(ega);
    if (tayyorla?.(ega)) oqilgan.delete(iz);
    const bor = oqilgan.get(iz);
    if (bor?.toliq) return bor.h;
    const h = navbatYuklaOqim(io, ega, oqilmadi);
    oqilgan.set(iz, { h, toliq: true });
    return h;
  }

  function saqla(h: NavbatHujjati): void {
    const iz = navbatIzi(h);
    // a save that fails half-way leaves the truth on the disk
    oqilgan.delete(iz);
    navbatSaqlaOqim(io, h);
    oqilgan.set(iz, { h, toliq: true });
    xabarBer();
  }

  /**
   * The same object until the queue changes, so that screens may read it at every drawing. Another user's file
   * is only read.
   */
  function royxat(ega: NavbatKaliti): NavbatHujjati {
    const iz = navbatIzi(ega);
    const bor = oqilgan.get(iz);
    const joyida = joyidami(ega);
    if (bor && (bor.toliq || !joyida)) return bor.h;
    try {
      if (joyida) return yukla(ega);
    } catch {
      // A full disk can't take a copy aside; the screen still opens, and the next change reports it.
    }
    const h = bor?.h ?? navbatTikla(navbatJoyi(io, ega).matn, ega).qiymat;
    oqilgan.set(iz, { h, toliq: false });
    return h;
  }

  const topish = (ega: NavbatKaliti, id: string) => yukla(ega).royxat.find((y) => y.id === id);

  return {
    joyidami,
    begonami,
    yukla,
    saqla,
    royxat,
    topish,
    xabarBer,
    obuna(ish: () => void): () => void {
      tinglovchilar.add(ish);
      return () => {
        tinglovchilar.delete(ish);
      };
    },
  };
}
