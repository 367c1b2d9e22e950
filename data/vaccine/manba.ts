import type { BirlikManbasi } from "../cache/oflaynYollar";
import type { VetMalumotnomasi } from "../health/javoblar";
import { API_ENG_UZOQ_KUTISH_MS, type ApiSorov } from "../net/sorov";
import { ApiXato } from "../net/xato";
import type { VaksinaJarayoni } from "../water/javoblar";
import { suvYoli } from "../water/sorovlar";
import type { VaksinaAmalJavobi, VaksinaBoshlashTanasi, VaksinaTugatishTanasi } from "./javoblar";

/** Stock that is counted in pieces, as vials are. */
export const flakonDorilari = ({ dorilar }: VetMalumotnomasi): VetMalumotnomasi["dorilar"] =>
  dorilar.filter((d) => d.birlik === "DONA");

type Versiya = Pick<VaksinaJarayoni, "versiya">;
type Javob = Promise<Partial<VaksinaAmalJavobi>>;
type Amal<T> = (id: string, tana: T, kalit: string) => Javob;

/** What the vaccination asks of the server. Each write comes with its own idempotency key. */
export interface VaksinaManbasi {
  boshla: (tana: VaksinaBoshlashTanasi, kalit: string) => Javob;
  berish: Amal<Versiya>;
  /** Without a time the server takes its own. */
  ichildi: Amal<{ ichildi?: string }>;
  tugatish: Amal<VaksinaTugatishTanasi>;
  bekor: Amal<Versiya>;
}

/** The paths, by which the forms also tell their writes apart. */
export const vaksinaYoli = (b: BirlikManbasi, id?: string, amal?: string): string =>
  [suvYoli(b), "vaksina", id, amal].filter(Boolean).join("/");

export function vaksinaManbasi(api: ApiSorov, b: BirlikManbasi): VaksinaManbasi {
  const yoz = (yol: string, tana: unknown, kalit: string) =>
    api<VaksinaAmalJavobi>("POST", yol, tana, kalit, API_ENG_UZOQ_KUTISH_MS);
  const amal =
    <T>(nom: string): Amal<T> =>
    (id, tana, kalit) =>
      yoz(vaksinaYoli(b, id, nom), tana, kalit);
  return {
    boshla: (tana, kalit) => yoz(vaksinaYoli(b), tana, kalit),
    berish: amal("berish"),
    ichildi: amal("ichildi"),
    tugatish: amal("tugatish"),
    bekor: amal("bekor"),
  };
}

/** No answer came; the write may stand all the same. */
export const tarmoqXatosimi = (xato: unknown): xato is ApiXato => xato instanceof ApiXato && xato.tarmoqmi;

export const VAKSINA_EKRAN_YANGILANDI = "Vaksina jarayoni boshqa joyda o'zgargan, ekran yangilandi";

/** What to say when somebody else has moved the vaccination on; null for any other failure. */
export function vaksinaEskirganMatni(xato: unknown): string | null {
  if (!(xato instanceof ApiXato) || xato.status !== 409 || xato.kod === "IDEM_TANA_FARQ") return null;
  // A code is no sentence, and what the server asks for has been done already
  const gapmi = xato.message.trim() !== "" && !/[A-Z]{3}|yangilang/.test(xato.message);
  return gapmi ? xato.message : VAKSINA_EKRAN_YANGILANDI;
}

/** Tells `eskirdi` of each write that came too late; the write itself fails as before. */
export function eskirganOrami(manba: VaksinaManbasi, eskirdi: (matn: string) => void): VaksinaManbasi {
  const ora =
    <A extends unknown[]>(yoz: (...a: A) => Javob) =>
    async (...a: A) => {
      try {
        return await yoz(...a);
      } catch (xato) {
        const matn = vaksinaEskirganMatni(xato);
        if (matn != null) eskirdi(matn);
        throw xato;
      }
    };
  return {
    ...manba,
    boshla: ora(manba.boshla),
    berish: ora(manba.berish),
    ichildi: ora(manba.ichildi),
    tugatish: ora(manba.tugatish),
    bekor: ora(manba.bekor),
  };
}
