import type { HttpBindings } from "@hono/node-server";
import { type Context, Hono } from "hono";
import { createMiddleware } from "hono/factory";
import { qatorMumkin } from "@/access/qator";
import type { Holat, Sessiya } from "./holat";
import { tokenEgasi } from "./token";
import type { Foydalanuvchi, Xojalik } from "./turlar";
import { notogri, Rad, ruxsatYoq, topilmadi } from "./xato";

export interface Muhit {
  Bindings: HttpBindings;
  Variables: {
    holat: Holat;
    /** Set behind `kirilgan`. */
    kim: Foydalanuvchi;
    sessiya: Sessiya | null;
  };
}
export type Soqov = Context<Muhit>;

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
export function xojalik(c: Soqov): Xojalik {
  const id = c.req.header("x-xojalik-id");
  if (!id) throw new Rad(400, "XOJALIK_TANLANMAGAN", "Xo'jalik tanlanmagan");
  const x = c.var.kim.xojaliklar.includes(id) && c.var.holat.xojaliklar.find((y) => y.id === id);
  if (!x) throw ruxsatYoq();
  return x;
}

/** A farm of the user's own, by the id in the path. */
export function yoldagiXojalik(c: Soqov): Xojalik {
  const id = c.req.param("id") ?? "";
  const x = c.var.kim.xojaliklar.includes(id) && c.var.holat.xojaliklar.find((y) => y.id === id);
  if (!x || x.arxiv) throw topilmadi("Xo'jalik topilmadi");
  return x;
}

/** Refuses a user whose keys or row bans close this row. */
export function talab(c: Soqov, qator: string): void {
  if (!qatorMumkin(c.var.kim, qator)) throw ruxsatYoq();
}

export async function tana<T = Record<string, unknown>>(c: Soqov): Promise<Partial<T>> {
  const x: unknown = await c.req.json().catch(() => null);
  if (typeof x !== "object" || x === null || Array.isArray(x)) throw notogri("So'rov tanasi noto'g'ri");
  return x as Partial<T>;
}
