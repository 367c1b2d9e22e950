/*
 * Handles sign-in, the opening, renewal and ending of sessions, self-registration, and two plain
 * status reads. Signing in takes two steps: /auth/kirish checks the password and gives a token,
 * and /auth/sessiya exchanges that token once for a session. A user who still has to change the
 * password is stopped between the two. Registration skips the exchange and opens a session
 * straight away. Users, farms and sessions are kept in the shared holat, which these handlers
 * change in place.
 */
import { parolXatosi } from "@/access/parol";
import type { JuftJavobi, KirishJavobi, RoyxatJavobi, RoyxatOchiqJavobi } from "@/data/session/javoblar";
import { telefonNormal, telefonTogrimi } from "@/domain/core/telefon";
import { yangiFoydalanuvchi, yangiXojalik } from "../ferma";
import type { Holat } from "../holat";
import { yangiId } from "../id";
import { Yozuvchi } from "../ledger";
import { marshrutlar, tana } from "../muhit";
import { kirishTokeni, sessiyaOch, tokenTop, yangila } from "../token";
import type { Foydalanuvchi } from "../turlar";
import { partiyaOch } from "../writes/partiya";
import { hisobHodisasi } from "../writes/xodim";
import { notogri, Rad } from "../xato";

/** What works without being signed in. */
export const kirishMarshrutlari = marshrutlar();

/**
 * Body fields may hold anything, so a value that is not a string becomes empty text and meets the
 * ordinary checks below instead of breaking on trim.
 */
const matn = (x: unknown) => (typeof x === "string" ? x : "");

/**
 * One input field takes either a login or a phone number. The login is compared trimmed and in
 * lower case, the phone in its normal form, so the same number typed in another accepted way finds
 * the same user.
 */
function kimniTop(holat: Holat, kim: string): Foydalanuvchi | undefined {
  const login = kim.trim().toLowerCase();
  const telefon = telefonTogrimi(kim) ? telefonNormal(kim) : null;
  return holat.foydalanuvchilar.find((x) => x.login === login || x.telefon === telefon);
}

kirishMarshrutlari.get("/salomatlik", (c) => c.json({ holat: "ok" }));

kirishMarshrutlari.get("/ilova/versiya", (c) => c.json(c.var.holat.versiya));

kirishMarshrutlari.post("/auth/kirish", async (c) => {
  const { login, parol } = await tana(c);
  const kim = kimniTop(c.var.holat, matn(login));
  // An unknown user and a wrong password get the same answer, so the reply does not tell which it
  // was. The failed try is recorded only for a known user, since the event needs an account to
  // belong to.
  if (!kim || kim.parol !== parol) {
    if (kim) hisobHodisasi(c.var.holat, kim, kim, "KIRISH_XATO");
    throw new Rad(401, "KIRISH_XATO", "Login yoki parol noto'g'ri");
  }
  // Comes after the password check, so a closed account is revealed only to someone who knows its
  // password. It also comes before the last sign-in time is set, which therefore stays as it was.
  if (!kim.active) throw new Rad(403, "KIRISH_TOXTATILGAN", "Ilovaga kirish vaqtincha yopilgan");
  kim.oxirgiKirish = c.var.holat.soat();
  hisobHodisasi(c.var.holat, kim, kim, "KIRISH");
  const token = kirishTokeni(c.var.holat, kim.id);
  return c.json<KirishJavobi>({ token, parolAlmashtirsin: kim.parolAlmashtirsin });
});

kirishMarshrutlari.post("/auth/sessiya", async (c) => {
  const { holat } = c.var;
  const token = tokenTop(holat, c.req.header("authorization"));
  // A token can open a session only if it belongs to none yet and has not been exchanged. A second
  // call with the same token ends here, because almashgan is set further down.
  if (token.sid !== null || token.almashgan)
    throw new Rad(409, "SESSIYA_BOR", "Bu qurilmaning sessiyasi allaqachon ochilgan");
  const kim = holat.foydalanuvchilar.find((x) => x.id === token.kimId);
  // Refused before almashgan is set, so this attempt does not use the token up.
  if (kim?.parolAlmashtirsin)
    throw new Rad(403, "PAROL_ALMASHTIRISH_KERAK", "Avval parolingizni almashtiring");
  // An empty body is accepted and means that the device told nothing about itself; tana is called
  // only when there is something to parse.
  const qurilma = (await c.req.text()) === "" ? {} : await tana(c);
  token.almashgan = true;
  // When the token stands in for an earlier session, that one ends now, so the new session
  // replaces it instead of running beside it.
  if (token.orniga) token.orniga.tugagan = true;
  return c.json<JuftJavobi>(sessiyaOch(holat, token.kimId, qurilma));
});

kirishMarshrutlari.post("/auth/yangila", async (c) => {
  const { refresh } = await tana(c);
  return c.json<JuftJavobi>(yangila(c.var.holat, refresh));
});

kirishMarshrutlari.post("/auth/bekor", async (c) => {
  const { bekor } = await tana(c);
  // The session is found by its bekor value alone, so this works without an access token. A
  // repeated call finds the same session again and gets the same answer.
  const sessiya = c.var.holat.sessiyalar.find((s) => s.bekor === bekor);
  if (!sessiya) throw new Rad(400, "BEKOR_NOTOGRI", "Bunday sessiya yo'q");
  sessiya.tugagan = true;
  return c.json({});
});

kirishMarshrutlari.get("/auth/royxat", (c) => c.json<RoyxatOchiqJavobi>({ ochiq: c.var.holat.royxatOchiq }));

kirishMarshrutlari.post("/auth/royxat", async (c) => {
  const { holat } = c.var;
  if (!holat.royxatOchiq) throw new Rad(404, "ROYXAT_YOPIQ", "Ro'yxatdan o'tish yopiq");
  const t = await tana(c);
  const ism = matn(t.ism).trim();
  const tashkilot = matn(t.tashkilot).trim();
  const parol = matn(t.parol);
  if (ism.length < 2 || tashkilot.length < 2) throw notogri("Ism va tashkilot nomini kiriting");
  if (!telefonTogrimi(matn(t.telefon))) throw notogri("Telefon raqami noto'g'ri");
  const telefon = telefonNormal(matn(t.telefon));
  const parolda = parolXatosi(parol, { ism, telefon });
  if (parolda) throw notogri(parolda);
  // Compared in normal form, the form in which it is stored below, both as the phone and as the
  // login of the new owner.
  if (holat.foydalanuvchilar.some((x) => x.telefon === telefon))
    throw new Rad(409, "TELEFON_BAND", "Bu telefon raqami band");

  const xojalik = yangiXojalik({ id: yangiId(), nom: tashkilot, hudud: matn(t.hudud).trim() || null });
  const kim = yangiFoydalanuvchi({
    id: yangiId(),
    ism,
    login: telefon,
    telefon,
    parol,
    rol: "EGASI",
    xojaliklar: [xojalik.id],
  });
  // The first batch is opened before the farm and the owner are added to holat, so if this step
  // throws, neither of them is left behind half made.
  partiyaOch(new Yozuvchi(xojalik, kim.id, holat.soat()));
  holat.xojaliklar.push(xojalik);
  holat.foydalanuvchilar.push(kim);
  return c.json<RoyxatJavobi>({ sessiya: sessiyaOch(holat, kim.id, {}), xojalikId: xojalik.id });
});
