import { type ApiSorov, sorov } from "@/data/net/sorov";
import { vaqt } from "@/platform/vaqt";
import type { NavbatKaliti, NavbatYozuvi, YangiNavbatYozuvi } from "@/queue/turlar";

export const hozirIso = (siljish = 0): string => new Date(vaqt.hozir() + siljish).toISOString();

let oxirgi = 0;

/** A feed record of today, of batch b1, unless told otherwise. */
export function yangiYozuv(farq: Partial<YangiNavbatYozuvi> = {}): YangiNavbatYozuvi {
  const id = farq.id ?? `yozuv-${++oxirgi}`;
  return {
    id,
    idempotencyKey: id,
    marshrut: "/broyler/:id/yem",
    yol: "/broyler/b1/yem",
    tana: { sana: "2026-01-15", kg: 40 },
    yaratildi: hozirIso(),
    korinish: { sarlavha: id, qatorlar: [] },
    ...farq,
  };
}

/** A customer's payment; entries of one customer must leave in order. */
export const tolov = (id: string, mijozId = "m1", summaTiyin = 500_000): YangiNavbatYozuvi =>
  yangiYozuv({
    id,
    marshrut: "/pul/tolov",
    yol: "/pul/tolov",
    tana: { sana: "2026-01-15", mijozId, summaTiyin },
    korinish: { sarlavha: id, qatorlar: [{ yorliq: "Kimdan", qiymat: "Ali" }], summaTiyin },
  });

/** An entry as a queue file holds it. */
export const saqlanganYozuv = (farq: Partial<NavbatYozuvi> = {}): NavbatYozuvi => ({
  ...yangiYozuv(),
  seq: 1,
  usul: "POST",
  kontragent: null,
  urinishlar: 0,
  oxirgiUrinish: null,
  oxirgiStatus: null,
  oxirgiKod: null,
  serverXatosi: 0,
  noaniq: false,
  noaniqVaqt: null,
  tekshiruv: 0,
  holat: "KUTMOQDA",
  xato: null,
  blokId: null,
  ...farq,
});

/** A request function of one signed-in user on one farm; his id is the token. */
export const foydalanuvchiApi = ({ userId, xojalikId }: NavbatKaliti): ApiSorov =>
  ((usul, yol, tana, idempotentKalit, kutishMs) =>
    sorov(usul, yol, { tana, idempotentKalit, kutishMs, token: userId, xojalikId })) as ApiSorov;
