import { Dimensions } from "react-native";
import type * as T from "./turlar";

/**
 * How a browser test stands in for the device. Only a build for the sample server has it.
 *
 * A test replaces single operations of a service, before the page loads or at any time later:
 * `__sinov.joylashuv = { sora: async () => ({ berilgan: false, qaytaSorasa: true }) }`. What it leaves out goes on
 * as it is.
 */
export interface Sinov {
  joylashuv?: Partial<T.Joylashuv>;
  rasmTanlash?: Partial<T.RasmTanlash>;
  yangilanish?: Partial<T.Yangilanish>;
  qurilmaMalumoti?: Partial<T.QurilmaMalumoti>;
  bildirishnoma?: Partial<T.Bildirishnomalar>;
  havolalar?: Partial<T.Havolalar>;
  nusxa?: Partial<T.Nusxa>;
  ilovaHolati?: Partial<T.IlovaHolati>;
  qurilma?: Partial<T.Qurilma>;
  /** Presses the hardware back button; false when nothing used the press up and the app would close. */
  orqagaBos?(): boolean;
  /** Shows a keyboard of this height; 0 hides it. */
  klaviatura?(boyi: number): void;
  /** The size of letters that the user has set in the system; 1 is the usual one. */
  shriftKoeffi?(koeff: number): void;
  /** Switches the app's theme, for pictures in both. */
  tema?(rejim: "yorug" | "qorongi"): void;
  /** Opens a page by its route: `och({ nom: "boshlangich" })`. */
  och?(marshrut: { nom: string; [parametr: string]: unknown }): void;
  /** Opens the sheet of farms and units. */
  varaqOch?(sorov: { filtr: "hammasi" | "broyler"; partiyaQoshish?: boolean; yangiXojalik?: boolean }): void;
}

declare global {
  var __sinov: Sinov | undefined;
}

/** The hook, or null in every other build; written so that the bundler drops what depends on it. */
export const sinov: Sinov | null = process.env.EXPO_PUBLIC_NAMUNA === "1" ? ilgak() : null;

function ilgak(): Sinov {
  globalThis.__sinov ??= {};
  let joriy = 1;
  Dimensions.addEventListener("change", ({ window }) => {
    window.fontScale = joriy;
  });
  globalThis.__sinov.shriftKoeffi = (koeff) => {
    joriy = koeff;
    visualViewport?.dispatchEvent(new Event("resize"));
  };
  return globalThis.__sinov;
}

type Xizmat = {
  [K in keyof Sinov]-?: NonNullable<Sinov[K]> extends (...a: never) => unknown ? never : K;
}[keyof Sinov];

/** The service itself, with what a test has replaced. */
export function sinovda<X extends object>(nom: Xizmat, xizmat: X): X {
  if (process.env.EXPO_PUBLIC_NAMUNA !== "1") return xizmat;
  return new Proxy(xizmat, {
    get: (asl, kalit) => Reflect.get(sinov?.[nom] ?? {}, kalit) ?? Reflect.get(asl, kalit),
  });
}
