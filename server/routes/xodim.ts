/*
 * Serves the staff endpoints: listing, inviting, editing, blocking and resetting passwords, with
 * the work done by views and writers over the shared state. Access rests on two helpers:
 * boshqaruvchi refuses whoever may not manage staff, and xodimTop goes through it before searching
 * that manager's team. A route that calls either one therefore needs no check of its own.
 */
import { loginNormal, loginXatosi } from "@/access/login";
import { can } from "@/access/ruxsat";
import type { XodimlarSanogi } from "@/data/settings/javoblar";
import type {
  LoginBandJavobi,
  TaklifMalumotnomasi,
  XodimTahrirTanasi,
  XodimYaratildiJavobi,
} from "@/data/staff/javoblar";
import { marshrutlar, type Sorov, tana } from "../muhit";
import type { Foydalanuvchi } from "../turlar";
import {
  boshLogin,
  jamoa,
  partiyaVariantlari,
  xodimlari,
  xodimlarJavobi,
  xodimTarixi,
  xodimYozuvi,
} from "../views/xodim";
import { loginBandmi, xodimHolati, xodimParoli, xodimTahriri, xodimYarat } from "../writes/xodim";
import { notogri, ruxsatYoq, topilmadi } from "../xato";

/** Staff and their rights. */
export const xodimMarshrutlari = marshrutlar();

/** Who asks; only somebody who manages staff. */
function boshqaruvchi(c: Sorov): Foydalanuvchi {
  if (!can(c.var.kim, "xodim.boshqarish")) throw ruxsatYoq();
  return c.var.kim;
}

function xodimTop(c: Sorov): Foydalanuvchi {
  // The search covers only the asking manager's team, so somebody outside it is "not found", just
  // like an unknown id.
  const xodim = jamoa(c.var.holat, boshqaruvchi(c)).find((f) => f.id === c.req.param("id"));
  if (!xodim) throw topilmadi("Xodim topilmadi");
  return xodim;
}

xodimMarshrutlari.get("/xodimlar", (c) => c.json(xodimlarJavobi(c.var.holat, boshqaruvchi(c))));

xodimMarshrutlari.get("/xodimlar/sanoq", (c) => {
  const odamlar = xodimlari(c.var.holat, boshqaruvchi(c));
  // Counts those who still have to change their password and have never logged in. Somebody given
  // a new password after an earlier login isn't counted.
  const kutilmoqda = odamlar.filter((f) => f.parolAlmashtirsin && f.oxirgiKirish === null).length;
  return c.json<XodimlarSanogi>({ jami: odamlar.length, kutilmoqda });
});

xodimMarshrutlari.get("/xodim/taklif/malumotnoma", (c) =>
  c.json<TaklifMalumotnomasi>({
    partiyaVariantlari: partiyaVariantlari(c.var.holat, boshqaruvchi(c)).filter((v) => v.faol),
  }),
);

xodimMarshrutlari.get("/xodim/login-band", (c) => {
  // Called only for its refusal; the result isn't needed.
  boshqaruvchi(c);
  const { holat } = c.var;
  // The format check and the lookup both use the normalised login, and it is sent back so that the
  // form can show what would be stored.
  const login = loginNormal(c.req.query("login") ?? "");
  const xato = loginXatosi(login);
  const band = loginBandmi(holat, login, c.req.query("id"));
  const ism = c.req.query("ism");
  return c.json<LoginBandJavobi>({
    login,
    togri: xato === null,
    band,
    xato,
    tavsiya: ism ? boshLogin(holat, ism) : null,
  });
});

xodimMarshrutlari.post("/xodim", async (c) => {
  const { id, login } = xodimYarat(c.var.holat, boshqaruvchi(c), await tana(c));
  return c.json<XodimYaratildiJavobi>({ id, login });
});

xodimMarshrutlari.get("/xodim/:id", (c) => c.json(xodimYozuvi(c.var.holat, c.var.kim, xodimTop(c))));

xodimMarshrutlari.get("/xodim/:id/tarix", (c) =>
  c.json(xodimTarixi(c.var.holat, xodimTop(c), c.req.query("tur"), c.req.query("kursor"))),
);

xodimMarshrutlari.patch("/xodim/:id", async (c) => {
  // Arguments are evaluated from left to right, so the rights check and the search in xodimTop are
  // over before the body is read.
  xodimTahriri(c.var.holat, c.var.kim, xodimTop(c), await tana(c));
  return c.json({});
});

xodimMarshrutlari.post("/xodim/:id/ruxsatlar", async (c) => {
  const { ruxsatlar, farmIds } = await tana<XodimTahrirTanasi>(c);
  if (!Array.isArray(ruxsatlar)) throw notogri("Ruxsatlar noto'g'ri");
  // Shares the writer with the PATCH route but hands over just these two fields, so anything else
  // in the body has no effect.
  xodimTahriri(c.var.holat, c.var.kim, xodimTop(c), { ruxsatlar, farmIds });
  return c.json({});
});

xodimMarshrutlari.post("/xodim/:id/holat", async (c) => {
  xodimHolati(c.var.holat, c.var.kim, xodimTop(c), await tana(c));
  return c.json({});
});

xodimMarshrutlari.post("/xodim/:id/parol", async (c) => {
  xodimParoli(c.var.holat, c.var.kim, xodimTop(c), await tana(c));
  return c.json({});
});
