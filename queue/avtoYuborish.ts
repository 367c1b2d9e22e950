import type { ApiSorov } from "@/data/net/sorov";
import { serverBandGacha, tarmoqHozirOflaynmi, tarmoqOnlaynBolganda, tarmoqSignal } from "@/data/net/tarmoq";
import { ilovaHolati } from "@/platform/ilovaHolati";
import { vaqt } from "@/platform/vaqt";
import { navbatKalitTeng } from "./ega";
import { NAVBAT_BACKOFF_CHEKKA_MS, NAVBAT_BACKOFF_JITTER } from "./kodlar";
import { navbatAvtoTuzatTanasi } from "./qayta";
import type { NavbatHujjati, NavbatKaliti, NavbatReyestri } from "./turlar";
import { apiYuboruvchi, type NavbatXizmati } from "./xizmat";

export const NAVBAT_TIK_MS = 10_000;
export const NAVBAT_UYGOTISH_CHEKKA_MS = 50;
/** No wait between two tries is longer; a due time further off comes from a clock that was set back. */
const ENG_UZOQ_KUTISH_MS = NAVBAT_BACKOFF_CHEKKA_MS * (1 + NAVBAT_BACKOFF_JITTER);

/**
 * "majburiy": the user's button, sends whatever the server or the waits say. "tetik": start, return to the app
 * or of the network, skips a busy server. "avto": a timer, also keeps the waits.
 */
export type YuborishRejimi = "majburiy" | "tetik" | "avto";

export const navbatOflaynmi = tarmoqHozirOflaynmi;

/** Tells the network state that a send got no answer. */
export function navbatOflaynQoy(oflayn: boolean): void {
  if (oflayn) tarmoqSignal({ tur: "tarmoqXato" });
}

/** Is there anything that a run could send? */
export function navbatdaYuboriladigan(
  h: NavbatHujjati | null,
  reyestr: NavbatReyestri,
  hozir: string = new Date(vaqt.hozir()).toISOString(),
): boolean {
  return !!h?.royxat.some((y) => y.holat !== "XATO" || navbatAvtoTuzatTanasi(reyestr, y, hozir) !== null);
}

export function avtoYuborish({ navbat, joriyKalit, joriyKalitQoy }: NavbatXizmati) {
  async function yubor(
    api: ApiSorov,
    ega: NavbatKaliti | null,
    rejim: YuborishRejimi = "majburiy",
  ): Promise<void> {
    if (!ega || (rejim !== "majburiy" && serverBandGacha() !== null)) return;
    const hamonJoriymi = () => navbatKalitTeng(joriyKalit(), ega);
    const { holat, oflayn } = await navbat.yubor(ega, apiYuboruvchi(api), hamonJoriymi, {
      avto: rejim === "avto",
    });
    navbatOflaynQoy(holat === "TOXTADI" && oflayn);
  }

  /** Keeps calling `yurit` at the moments when a send may succeed; the answer stops it. */
  function ula(yurit: (rejim: YuborishRejimi) => void, keyingi?: () => number | null): () => void {
    let uygotish: (() => void) | null = null;
    const uygotishniQoy = () => {
      uygotish?.();
      uygotish = null;
      const qolgan = (keyingi?.() ?? 0) - vaqt.hozir();
      if (!(qolgan > 0 && qolgan <= ENG_UZOQ_KUTISH_MS)) return;
      uygotish = vaqt.taymer(() => {
        uygotish = null;
        yurit("avto");
      }, qolgan + NAVBAT_UYGOTISH_CHEKKA_MS);
    };
    let tik: () => void;
    const tikniQoy = () => {
      tik = vaqt.taymer(() => {
        tikniQoy();
        yurit("avto");
        uygotishniQoy();
      }, NAVBAT_TIK_MS);
    };

    yurit("tetik");
    const uzishlar = [
      ilovaHolati.tingla((holat) => holat === "active" && yurit("tetik")),
      tarmoqOnlaynBolganda(() => yurit("tetik")),
      ...(keyingi ? [navbat.obuna(uygotishniQoy)] : []),
    ];
    tikniQoy();
    uygotishniQoy();
    return () => {
      for (const uz of uzishlar) uz();
      tik();
      uygotish?.();
    };
  }

  /**
   * Makes `ega` the current owner and sends his queue while there is anything to send. The answer ends both:
   * from then on nothing of his leaves the device.
   */
  function egaUchun(api: ApiSorov, ega: NavbatKaliti): () => void {
    let toxtat: (() => void) | null = null;
    let kechikkan: (() => void) | null = null;
    const moslash = () => {
      const kerak = navbatdaYuboriladigan(navbat.royxat(ega), navbat.reyestr);
      if (!kerak) {
        kechikkan?.();
        toxtat?.();
        kechikkan = toxtat = null;
      } else if (!toxtat) {
        // A turn later: the form that has just added a write sends it itself and waits for the answer.
        kechikkan ??= vaqt.taymer(() => {
          // A run that fails leaves the entries as they are; the next one takes them up.
          toxtat = ula(
            (rejim) => void yubor(api, ega, rejim).catch(() => {}),
            () => navbat.keyingiUrinish(ega),
          );
          // only now: the first run has already called `moslash`
          kechikkan = null;
        }, 0);
      }
    };
    joriyKalitQoy(ega);
    const uz = navbat.obuna(moslash);
    moslash();
    return () => {
      uz();
      kechikkan?.();
      toxtat?.();
      if (navbatKalitTeng(joriyKalit(), ega)) joriyKalitQoy(null);
    };
  }

  return { yubor, ula, egaUchun };
}
