import { partiyaHisobotOchiqmi, qatorOchiqmi } from "@/access/qator";
import type { QatorIdi } from "@/access/qatorKatalogi";
import type { RuxsatKaliti } from "@/access/ruxsat";
import { type BandKorinishi, bandKorinishi } from "@/access/tablar";
import { qatorliRuxsat, type RuxsatTekshiruvi } from "../cache/qatorliRuxsat";
import { type MenXojaligi, useSessiya } from "./turlar";

/**
 * What the signed-in user may see or do, from the server's effective lists as they are: an empty list grants
 * nothing. The server stays the judge of every action.
 */

// one object for all, so that it never looks like a change
const TAQIQSIZ: readonly string[] = [];

export function useJoriyXojalik(): MenXojaligi | null {
  const { men, xojalikId } = useSessiya();
  return men?.xojaliklar.find((x) => x.id === xojalikId) ?? null;
}

export function useQatorTaqiqlari(): readonly string[] {
  return useSessiya().men?.qatorTaqiqlari ?? TAQIQSIZ;
}

export function useQator(id: QatorIdi): boolean {
  const { men } = useSessiya();
  return men != null && qatorOchiqmi(men.ruxsatlar, men.qatorTaqiqlari, id);
}

export function usePartiyaHisobot(): boolean {
  const { men } = useSessiya();
  return men != null && partiyaHisobotOchiqmi(men.ruxsatlar, men.qatorTaqiqlari);
}

/** Whether the user may correct how many chicks came, and for what price. */
export function useJojaTuzatish(): boolean {
  const ochiq = useQatorliRuxsat();
  return ochiq("hujjat.tuzatish:joja-xarid") && ochiq("xarid.yozish:joja-xarid");
}

export function useBandKorinishi(): (mumkin: boolean) => BandKorinishi {
  const rol = useSessiya().men?.foydalanuvchi.rol ?? "";
  return (mumkin) => bandKorinishi({ rol }, mumkin);
}

export function useRuxsat(): (kalit: RuxsatKaliti) => boolean {
  const { men } = useSessiya();
  return (kalit) => men?.ruxsatlar.includes(kalit) ?? false;
}

/** Takes keys ("pul.korish") and rows ("pul.korish:panel") alike. */
export function useQatorliRuxsat(): RuxsatTekshiruvi {
  return qatorliRuxsat(useSessiya().men);
}
