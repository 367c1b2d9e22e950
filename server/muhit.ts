import type { HttpBindings } from "@hono/node-server";
import { type Context, Hono } from "hono";
import { createMiddleware } from "hono/factory";
import { qatorMumkin } from "@/access/qator";
import type { QatorIdi } from "@/access/qatorKatalogi";
import { sanaKalitMi } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { bugun, type Holat, type Sessiya } from "./holat";
import { begonami, joyidami } from "./joy";
import { Yozuvchi } from "./ledger/yozuvchi";
import type { Kelgan } from "./oqish";
import { tokenEgasi } from "./token";
import type { Foydalanuvchi, Partiya, Poda, Xojalik } from "./turlar";
import { notogri, Rad, ruxsatYoq, topilmadi } from "./xato";

export interface Muhit {
  Bindings: HttpBindings;
  Variables: {
    holat: Holat;
    /** Set behind `kirilgan`. */
    kim: Foydalanuvchi;
    sessiya: Sessiya | null;
    /** Set by `tana`: the fields of the body that no handler has read yet. */
    oqilmagan?: ReadonlySet<string>;
  };
}
/** A request as its handler gets it. */
export type Sorov = Context<Muhit>;

/** A file of routes begins with this, so that its handlers know the state and the user. */
export const marshrutlar = () => new Hono<Muhit>();

/** Open to a user who still has to change the password. */
const PAROLSIZ_OCHIQ = /\/(men|profil\/parol|chiqish)$/;

export const kirilgan = createMiddleware<Muhit>(async (c, next) => {
  const { kim, sessiya } = tokenEgasi(c.var.holat, c.req.header("authorization"));
  if (kim.parolAlmashtirsin && !PAROLSIZ_OCHIQ.test(c.req.path))
    throw new Rad(403, "PAROL_ALMASHTIRISH_KERAK", "Avval parolingizni almashtiring");
  c.set("kim", kim);
  c.set("sessiya", sessiya);
  await next();
});

/** The farm that the request is about; only one of the user's own. */
export function xojalik(c: Sorov): Xojalik {
  const id = c.req.header("x-xojalik-id");
  if (!id) throw new Rad(400, "XOJALIK_TANLANMAGAN", "Xo'jalik tanlanmagan");
  const x = c.var.kim.xojaliklar.includes(id) && c.var.holat.xojaliklar.find((y) => y.id === id);
  if (!x) throw ruxsatYoq();
  return x;
}

/** Writes into that farm's ledger in the user's name. */
export const yozuvchi = (c: Sorov) => new Yozuvchi(xojalik(c), c.var.kim.id, c.var.holat.soat());

/** The batch of the path. */
export function partiyaTop(c: Sorov, x: Xojalik, id = c.req.param("id") ?? c.req.param("batchId")): Partiya {
  const p = x.partiyalar.find((y) => y.id === id);
  if (!p || !joyidami(c.var.kim, p)) throw topilmadi("Partiya topilmadi");
  return p;
}

/** The flock of the path. */
export function podaTop(c: Sorov, x: Xojalik, id = c.req.param("id")): Poda {
  const p = x.podalar.find((y) => y.id === id);
  if (!p || !joyidami(c.var.kim, p)) throw topilmadi("Poda topilmadi");
  return p;
}

/** What the query says. It may name only batches and flocks of the user's own. */
export function sorovi(c: Sorov): Record<string, string> {
  const sorov = c.req.query();
  if ([sorov.partiyaId, sorov.bogId].some((id) => begonami(c.var.kim, xojalik(c), id)))
    throw topilmadi("Partiya topilmadi");
  return sorov;
}

/** The day that "?sana=" asks for, else today; no day to come. */
export function soralganKun(c: Sorov): SanaKalit {
  const kun = c.req.query("sana");
  const hozir = bugun(c.var.holat);
  if (kun === undefined) return hozir;
  if (!sanaKalitMi(kun) || kun > hozir) throw notogri("Sana noto'g'ri");
  return kun;
}

/** A farm of the user's own, by the id in the path. */
export function yoldagiXojalik(c: Sorov): Xojalik {
  const id = c.req.param("id") ?? "";
  const x = c.var.kim.xojaliklar.includes(id) && c.var.holat.xojaliklar.find((y) => y.id === id);
  if (!x || x.arxiv) throw topilmadi("Xo'jalik topilmadi");
  return x;
}

/** Refuses a user whose keys or row bans close this row. */
export function talab(c: Sorov, qator: QatorIdi): void {
  if (!qatorMumkin(c.var.kim, qator)) throw ruxsatYoq();
}

/** A copy of a body whose fields note that they were read: what is left in `oqilmagan` nobody has asked for. */
function kuzatilgan(xom: object) {
  const oqilmagan = new Set<string>();
  const kochir = (x: unknown, yol: string): unknown => {
    if (Array.isArray(x)) return x.map((y) => kochir(y, yol));
    if (typeof x !== "object" || x === null) return x;
    const obyekt = {};
    for (const [kalit, qiymat] of Object.entries(x)) {
      const maydon = `${yol}${kalit}`;
      const ichi = kochir(qiymat, `${maydon}.`);
      if (qiymat !== null) oqilmagan.add(maydon);
      const get = () => {
        oqilmagan.delete(maydon);
        return ichi;
      };
      Object.defineProperty(obyekt, kalit, { enumerable: true, get });
    }
    return obyekt;
  };
  return { nusxa: kochir(xom, ""), oqilmagan };
}

/** `T` is the body's type in data/, which the form shares: a field that nobody sends can't be read. */
export async function tana<T = Record<string, unknown>>(c: Sorov): Promise<Kelgan<T>> {
  const x: unknown = await c.req.json().catch(() => null);
  if (typeof x !== "object" || x === null || Array.isArray(x)) throw notogri("So'rov tanasi noto'g'ri");
  const { nusxa, oqilmagan } = kuzatilgan(x);
  c.set("oqilmagan", oqilmagan);
  return nusxa as Kelgan<T>;
}

/** Fields of the body that have a value, and that the route hasn't looked at. */
export async function oqilmaganlar(c: Sorov): Promise<string[]> {
  if (!c.var.oqilmagan && (await c.req.text()) !== "") await tana(c);
  return [...(c.var.oqilmagan ?? [])];
}
