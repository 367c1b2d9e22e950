import { KoribRejim, type KoribRejimProps } from "./KoribRejim";
import { YangiRejim, type YangiRejimProps } from "./YangiRejim";

export type PulSanashNatijaProps =
  ({ rejim: "korib" } & KoribRejimProps) | ({ rejim?: undefined } & YangiRejimProps);

/** What a count came to: before it is sent, or when it is reviewed. */
export function PulSanashNatija(p: PulSanashNatijaProps) {
  return p.rejim === "korib" ? <KoribRejim {...p} /> : <YangiRejim {...p} />;
}
