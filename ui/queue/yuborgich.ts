import { nobudKunlariniYoz } from "@/data/daily/nobudKunlari";
import type { ApiSorov } from "@/data/net/sorov";
import { vaqt } from "@/platform/vaqt";
import { navbatOflaynQoy } from "@/queue/avtoYuborish";
import { kunlikMarshruti, kunlikRasmlimi } from "@/queue/kunlik";
import { NavbatRadXato } from "@/queue/radXato";
import type { NavbatHolati, NavbatKaliti, YozuvKorinishi } from "@/queue/turlar";
import { JARAYON_NAVBATI } from "@/queue/yozuvNavbati";

interface Oqiluvchi {
  /** Is the form still there to show a refusal? When it isn't, a refused record stays in the queue. */
  oqiladimi?: () => boolean;
}

/** A daily record: feed, water, deaths, weighings, eggs, tasks. */
export interface KunlikYuborishSorovi extends Oqiluvchi {
  yol: string;
  tana: object;
  /** Also the id of the entry in the queue. */
  idempotencyKey: string;
  korinish: YozuvKorinishi;
  /** Only for a record that is sent directly. */
  kutishMs?: number;
}

/** A sale, purchase, expense, slaughter or weighing. */
export interface NavbatliYuborishSorovi extends Oqiluvchi {
  /** The route template, "/savdo". */
  marshrut: string;
  yol: string;
  tana: object;
  kalit: string;
  korinish: YozuvKorinishi;
}

/** `holat` "XATO": the server has refused the record, and nothing sends it again by itself. */
export type YuborishNatijasi =
  { navbatda: true; id: string; holat: NavbatHolati } | { navbatda: false; javob: unknown };

/** Into the owner's queue, and at once to the server when nothing holds it back. */
export async function navbatgaYubor(
  api: ApiSorov,
  ega: NavbatKaliti,
  s: NavbatliYuborishSorovi,
  { navbat, yoz } = JARAYON_NAVBATI,
): Promise<YuborishNatijasi> {
  const { marshrut, yol, tana, kalit, korinish } = s;
  const yaratildi = new Date(vaqt.hozir()).toISOString();
  const yozuv = { id: kalit, marshrut, yol, tana, idempotencyKey: kalit, yaratildi, korinish };
  const natija = await yoz(api, ega, yozuv, s.oqiladimi);
  if (!natija.navbatda) {
    nobudKunlariniYoz([s]);
    return natija;
  }
  const saqlangan = navbat.royxat(ega).royxat.find((y) => y.id === natija.id);
  if (saqlangan && saqlangan.urinishlar > 0 && saqlangan.oxirgiStatus == null) navbatOflaynQoy(true);
  return natija;
}

/** Hands a daily record to the owner's queue; with photos, or without an owner, it goes to the server directly. */
export async function kunlikYubor(
  api: ApiSorov,
  ega: NavbatKaliti | null,
  { yol, tana, idempotencyKey: kalit, korinish, kutishMs, oqiladimi }: KunlikYuborishSorovi,
  xizmat = JARAYON_NAVBATI,
): Promise<YuborishNatijasi> {
  const marshrut = kunlikMarshruti(xizmat.navbat.reyestr, yol);
  if (!marshrut) throw new NavbatRadXato(`Kunlik navbat marshruti topilmadi (${yol})`);
  if (!ega || kunlikRasmlimi(tana)) {
    return { navbatda: false, javob: await api("POST", yol, tana, kalit, kutishMs ?? null) };
  }
  return navbatgaYubor(api, ega, { marshrut, yol, tana, kalit, korinish, oqiladimi }, xizmat);
}
