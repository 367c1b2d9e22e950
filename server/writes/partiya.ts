import { BROYLER_NASLLARI } from "@/domain/core/meyor";
import { sanaKaliti } from "@/domain/core/sana";
import { yangiId } from "../id";
import type { Yozuvchi } from "../ledger";
import type { Partiya, Xojalik } from "../turlar";
import { boshXonalar } from "../views/podalar";
import { Rad } from "../xato";
import { yonalishQosh } from "./birlik";

/** The next number behind the codes or names that end in one. */
const keyingiRaqam = (nomlar: string[]) =>
  Math.max(0, ...nomlar.map((nom) => Number(/\d+/.exec(nom)?.[0] ?? 0))) + 1;

export const partiyaKodi = (x: Xojalik): string =>
  `B-${String(keyingiRaqam(x.partiyalar.map((p) => p.kod))).padStart(3, "0")}`;

/** A batch that waits for its chicks: in the house asked for, else in a free one, else in a new one. */
export function partiyaOch(d: Yozuvchi, xonaId?: unknown): Partiya {
  const { x } = d;
  const bosh = boshXonalar(x);
  const tanlangan = xonaId === undefined ? bosh[0] : bosh.find((b) => b.id === xonaId);
  if (!tanlangan && xonaId !== undefined) throw new Rad(409, "XONA_BAND", "Bu xona band");
  const xona =
    tanlangan ??
    d.qosh(x.xonalar, {
      id: yangiId(),
      nom: `${keyingiRaqam(x.xonalar.map((y) => y.nom))}-xona`,
      sigim: null,
    });
  yonalishQosh(d, "BROYLER");
  return d.qosh(x.partiyalar, {
    id: yangiId(),
    kod: partiyaKodi(x),
    nom: null,
    rasm: null,
    nasl: BROYLER_NASLLARI[0]!,
    xonaId: xona.id,
    kelganSana: sanaKaliti(d.lahza),
    jojaYoshiKun: 1,
    bosqich: "JOJA_KELDI",
    vaznRejimi: "HAFTALIK",
    yopilganSana: null,
    qoldiqTekshirildi: false,
    xarajatTaqsimlandi: false,
  });
}
