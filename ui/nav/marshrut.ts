import type { PulDavri } from "@/domain/trade/pulDavri";
import type { MarshrutNomi } from "./nomlar";

/**
 * Parameters of the routes. The area that draws a route declares them:
 *
 *   declare module "@/ui/nav/marshrut" {
 *     interface MarshrutParametrlari {
 *       partiya: { batchId: string };
 *     }
 *   }
 *
 * A route that nobody has declared takes any parameters.
 */
export interface MarshrutParametrlari {
  /**
   * A tab's root. The purchase tab opens on the part that `segment` and `korinish` name, the money tab on the period
   * `davr`.
   */
  ildiz: { segment?: string; korinish?: string; davr?: PulDavri };
}

export type EkranNomi = MarshrutNomi | "ildiz";

/** What a page is opened with, without its name: a page that hands them on must not open itself again. */
export type EkranParametrlari<N extends EkranNomi> = Readonly<
  N extends keyof MarshrutParametrlari ? MarshrutParametrlari[N] : { [parametr: string]: unknown }
>;

/** A page as data: which one, and with what. Distributes, so that `nom` tells the parameters. */
export type EkranMarshruti<N extends EkranNomi = EkranNomi> = N extends EkranNomi
  ? { readonly nom: N } & EkranParametrlari<N>
  : never;
