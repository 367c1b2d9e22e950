import type { ContentfulStatusCode } from "hono/utils/http-status";

/** A refusal, answered as `{xato: {kod, xabar, …}}`: clients act on the code and show the text. */
export class Rad extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly kod: string,
    readonly xabar: string,
    readonly tafsilot: Record<string, unknown> = {},
  ) {
    super(xabar);
  }
  get tana() {
    return { xato: { ...this.tafsilot, kod: this.kod, xabar: this.xabar } };
  }
}

export const notogri = (xabar: string) => new Rad(422, "NOTOGRI", xabar);
export const topilmadi = (xabar: string) => new Rad(404, "TOPILMADI", xabar);
export const ruxsatYoq = () => new Rad(403, "RUXSAT_YOQ", "Bu amalga ruxsatingiz yo'q");
