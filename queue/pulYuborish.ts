import type { ApiSorov } from "@/data/net/sorov";
import { navbatOflaynQoy } from "./avtoYuborish";
import { navbatOchirXatosi } from "./boshqaEgaXato";
import { type PulQoralamaYozuvi, pulQoralamalarBosh, pulQoralamaQosh } from "./pulQoralama";
import { NavbatRadXato } from "./radXato";
import type { NavbatHolati, NavbatKaliti } from "./turlar";
import { JARAYON_NAVBATI, yozuvNavbati } from "./yozuvNavbati";

/** `holat` "XATO": the server has refused the write, and nothing sends it again by itself. */
export type PulYuborishNatijasi =
  { qoralama: false; javob: unknown } | { qoralama: true; id: string; holat: NavbatHolati };

/** Sends a money write at once or leaves it in the queue; a refusal throws. */
export async function pulYuborYokiQoralama(
  api: ApiSorov,
  ega: NavbatKaliti,
  q: PulQoralamaYozuvi,
  { navbat, yoz } = JARAYON_NAVBATI,
  oqiladimi?: () => boolean,
): Promise<PulYuborishNatijasi> {
  const tekshiruv = pulQoralamaQosh(pulQoralamalarBosh(ega), q);
  if (!tekshiruv.ok) throw new NavbatRadXato(tekshiruv.xato);
  const { id, marshrut, yol, tana, idempotencyKey, yaratildi, sarlavha, qatorlar, summaTiyin, turi } = q;
  const korinish = { sarlavha, qatorlar, summaTiyin, tur: turi };
  const yozuv = { id, marshrut, yol, tana, idempotencyKey, yaratildi, korinish };
  const r = await yoz(api, ega, yozuv, oqiladimi);
  if (!r.navbatda) return { qoralama: false, javob: r.javob };
  const qolgan = navbat.royxat(ega).royxat.find((y) => y.id === r.id);
  navbatOflaynQoy(!!qolgan && qolgan.urinishlar > 0 && qolgan.oxirgiStatus === null);
  return { qoralama: true, id: r.id, holat: r.holat };
}

export function pulQoralamaniOchir(
  ega: NavbatKaliti,
  id: string,
): { ok: true } | ReturnType<typeof navbatOchirXatosi> {
  try {
    yozuvNavbati.ochir(ega, id);
    return { ok: true };
  } catch (e) {
    return navbatOchirXatosi(e);
  }
}
