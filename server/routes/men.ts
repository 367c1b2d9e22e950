/*
 * Lets a signed-in user see and change their own account: name, password, devices and phone
 * number. The handlers take the user and the session from c.var and change those objects in place.
 * A new phone number takes two calls: the first checks the password and stores the number as
 * pending, the second checks the code and applies it. The session may be null, for a sign-in that
 * has not opened one, and the handlers allow for that.
 */
import { parolXatosi } from "@/access/parol";
import { amaldagiTaqiq } from "@/access/qator";
import { amaldagiRuxsatlar, ROL_NOMLARI } from "@/access/ruxsat";
import { HUDUDLAR } from "@/access/sozlamaQoidalari";
import type {
  AccessTokenJavobi,
  MenProfili,
  ParolJavobi,
  ParolTanasi,
  ProfilJavobi,
  ProfilTanasi,
  QurilmaChiqarishTanasi,
  QurilmalarJavobi,
  TelefonTasdigiTanasi,
} from "@/data/session/javoblar";
import type { KodSorovTanasi } from "@/data/session/telefon";
import { telefonNormal, telefonTogrimi } from "@/domain/core/telefon";
import { joyiCheklangan } from "../joy";
import { marshrutlar, type Sorov, tana } from "../muhit";
import { matnOqi } from "../oqish";
import { boshqaKirishlarniYop, kirishTokeni } from "../token";
import { notogri, Rad, topilmadi } from "../xato";

import { VAQT_MINTAQALARI } from "./sozlama";

/** The signed-in user's own account. */
export const menMarshrutlari = marshrutlar();

menMarshrutlari.get("/men", (c) => {
  const { holat, kim } = c.var;
  // The three place lists are sent only when joyiCheklangan holds, so a missing list does not mean
  // the same as an empty one. Farms are limited to the user's own that are not archived, and their
  // fields are picked by name, so a new farm field stays out of the answer until it is added here.
  return c.json<MenProfili>({
    foydalanuvchi: { id: kim.id, rol: kim.rol, ism: kim.ism, rasm: kim.rasm, telefon: kim.telefon },
    ruxsatlar: amaldagiRuxsatlar(kim),
    qatorTaqiqlari: amaldagiTaqiq(kim),
    ...(joyiCheklangan(kim) && {
      joylar: kim.joylar.xonalar,
      partiyalar: kim.joylar.partiyalar,
      podalar: kim.joylar.podalar,
    }),
    xojaliklar: holat.xojaliklar
      .filter((x) => kim.xojaliklar.includes(x.id) && !x.arxiv)
      .map(({ id, nom, hudud, yonalishlar, rasm, rang }) => ({ id, nom, hudud, yonalishlar, rasm, rang })),
    xojalikSozlamalari: {
      yonalishlar: ["broyler", "tuxumchilik", "onaPoda", "inkubator"],
      hududlar: [...HUDUDLAR],
      vaqtMintaqalari: VAQT_MINTAQALARI,
      valyutalar: ["UZS"],
    },
    parolAlmashtirsin: kim.parolAlmashtirsin,
  });
});

menMarshrutlari.get("/profil", (c) => {
  const { ism, telefon, rol } = c.var.kim;
  const { smsUlangan } = c.var.holat;
  return c.json<ProfilJavobi>({ ism, telefon, rolNomi: ROL_NOMLARI[rol], smsUlangan });
});

menMarshrutlari.post("/profil", async (c) => {
  // A null from matnOqi becomes empty text, so a missing name fails the same length check as one
  // that is too short.
  const ism = matnOqi((await tana<ProfilTanasi>(c)).ism, 200) ?? "";
  if (ism.length < 2) throw notogri("Ismni kiriting");
  c.var.kim.ism = ism;
  return c.json({});
});

menMarshrutlari.post("/profil/parol", async (c) => {
  const { holat, kim, sessiya } = c.var;
  const { joriy, yangi } = await tana<ParolTanasi>(c);
  // Never 401 here: that would sign the user out for a typing error
  if (joriy !== kim.parol) throw new Rad(422, "PAROL_XATO", "Joriy parol noto'g'ri");
  if (typeof yangi !== "string" || yangi === joriy) throw notogri("Yangi parol eskisidan farq qilsin");
  const xato = parolXatosi(yangi, kim);
  if (xato) throw notogri(xato);
  // Reached only after every check has passed, so a refused attempt leaves the old password
  // working.
  kim.parol = yangi;
  // Clearing the flag lifts the block on opening a session in /auth/sessiya.
  kim.parolAlmashtirsin = false;
  // The answer carries a new token made for the same session, so the user can go on without
  // signing in again.
  return c.json<ParolJavobi>({ token: kirishTokeni(holat, kim.id, sessiya) });
});

menMarshrutlari.post("/chiqish", (c) => {
  // With no session there is nothing to end, and the request still succeeds.
  if (c.var.sessiya) c.var.sessiya.tugagan = true;
  return c.json({});
});

const iso = (ms: number) => new Date(ms).toISOString();

menMarshrutlari.get("/profil/qurilmalar", (c) => {
  const { holat, kim, sessiya } = c.var;
  // Lists only this user's sessions that have neither ended nor outlived their refresh time. The
  // current one is recognised by object identity, so c.var.sessiya has to be the very object held
  // in holat.sessiyalar and not a copy.
  return c.json<QurilmalarJavobi>({
    qurilmalar: holat.sessiyalar
      .filter((s) => s.kimId === kim.id && !s.tugagan && s.refreshMuddat > holat.soat())
      .map((s) => ({
        id: s.sid,
        qurilma: s.qurilma.nom,
        platforma: s.qurilma.platforma,
        ilovaVersiya: s.qurilma.ilovaVersiya,
        kirgan: iso(s.kirgan),
        oxirgiFaollik: iso(s.oxirgiFaollik),
        joriy: s === sessiya,
      })),
    eskiKirish: sessiya === null,
  });
});

menMarshrutlari.post("/profil/qurilmalar/chiqar", async (c) => {
  const { holat, kim, sessiya } = c.var;
  const { id } = await tana<QurilmaChiqarishTanasi>(c);
  // The owner is matched along with the id, so another user's session is reported as not found and
  // cannot be ended from here.
  const s = holat.sessiyalar.find((x) => x.sid === id && x.kimId === kim.id);
  if (!s) throw topilmadi("Qurilma topilmadi");
  // This list is for signing out other devices; the current one is ended through /chiqish.
  if (s === sessiya) throw new Rad(409, "JORIY_QURILMA", "Bu — joriy qurilma");
  s.tugagan = true;
  return c.json({});
});

menMarshrutlari.post("/profil/qurilmalar/boshqalar", (c) =>
  c.json<AccessTokenJavobi>(boshqaKirishlarniYop(c.var.holat, c.var.kim.id, c.var.sessiya)),
);

/** What every message with a code says here: there is no phone to send it to. */
export const NAMUNA_KODI = "246813";
/**
 * Both limits are in milliseconds. A code lasts five minutes, but a new one may be asked for after
 * one, and asking again replaces the pending number and its deadline.
 */
const KOD_MUDDATI = 5 * 60_000;
const KOD_ORALIGI = 60_000;

/**
 * Compares as is, so the number has to be in normal form already, as telefonNormal returns it.
 */
const telefonBandmi = (c: Sorov, telefon: string) =>
  c.var.holat.foydalanuvchilar.some((f) => f.telefon === telefon);

menMarshrutlari.post("/profil/telefon/kod", async (c) => {
  const { holat, kim } = c.var;
  const { joriyParol, yangiTelefon } = await tana<KodSorovTanasi>(c);
  if (!holat.smsUlangan) throw new Rad(503, "SMS_ULANMAGAN", "SMS xizmati ulanmagan");
  if (joriyParol !== kim.parol) throw new Rad(422, "PAROL_XATO", "Joriy parol noto'g'ri");
  if (typeof yangiTelefon !== "string" || !telefonTogrimi(yangiTelefon))
    throw notogri("Telefon raqami noto'g'ri");
  const telefon = telefonNormal(yangiTelefon);
  if (telefonBandmi(c, telefon)) throw new Rad(409, "TELEFON_BAND", "Bu telefon raqami band");
  const hozir = holat.soat();
  // The time left before another code may be requested. Without an earlier request the 0 makes
  // this negative, and the check below lets it through.
  const kutish = (holat.telefonKodlari.get(kim.id)?.qaytaYuborish ?? 0) - hozir;
  if (kutish > 0) {
    // The header counts in whole seconds and is rounded up, so a client that obeys it does not
    // return too early: 12300 ms gives 13.
    c.header("retry-after", String(Math.ceil(kutish / 1000)));
    // Returned and not thrown, so that the retry-after header set just above goes out with it; Rad
    // serves here only to shape the body.
    return c.json(new Rad(429, "KOP_URINISH", "Kod yaqinda yuborildi — biroz kuting").tana, 429);
  }
  const muddat = hozir + KOD_MUDDATI;
  // Keyed by the user, so each has at most one pending number at a time.
  holat.telefonKodlari.set(kim.id, { telefon, muddat, qaytaYuborish: hozir + KOD_ORALIGI });
  return c.json({ muddat: iso(muddat), qaytaYuborish: KOD_ORALIGI / 1000 });
});

menMarshrutlari.post("/profil/telefon/tasdiq", async (c) => {
  const { holat, kim, sessiya } = c.var;
  const kutilgan = holat.telefonKodlari.get(kim.id);
  // The body is read only when a pending number exists and its time is not up; a code used exactly
  // at its deadline is already too late. All three failures give the same answer.
  if (
    !kutilgan ||
    kutilgan.muddat <= holat.soat() ||
    (await tana<TelefonTasdigiTanasi>(c)).kod !== NAMUNA_KODI
  )
    throw new Rad(422, "KOD_XATO", "Kod noto'g'ri yoki muddati o'tgan");
  // The number was free when the code was requested, but someone else may have taken it in the
  // meantime, so it is checked again just before it is applied.
  if (telefonBandmi(c, kutilgan.telefon)) throw new Rad(409, "TELEFON_BAND", "Bu telefon raqami band");
  kim.telefon = kutilgan.telefon;
  // Removing the pending entry makes a code good for one change only.
  holat.telefonKodlari.delete(kim.id);
  return c.json<AccessTokenJavobi>(boshqaKirishlarniYop(holat, kim.id, sessiya));
});
