import { qatorMumkin } from "@/access/qator";
import type { HamkorTanasi } from "@/data/money/tanalar";
import { telefonRaqamlari, telefonTogrimi } from "@/domain/core/telefon";
import { bugun } from "../holat";
import { yangiId } from "../id";
import type { Yozuvchi } from "../ledger";
import { marshrutlar, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import { matnOqi } from "../oqish";
import type { Hamkor } from "../turlar";
import {
  hamkorKartasi,
  hamkorlar,
  hamkorSverkasi,
  hamkorTolovlari,
  mijozQarzi,
  taminotchiQarzi,
} from "../views/hamkor";
import { boshlangichQarz } from "../writes/boshlangich";
import { notogri, Rad, ruxsatYoq, topilmadi } from "../xato";

/** Customers and suppliers. */
export const hamkorMarshrutlari = marshrutlar();

const KORADIGANLAR = [
  "pul.korish:hamkor-karta",
  "taminotchi.tolov:kreditorlar",
  "taminotchi.tolov:royxat",
  "taminotchi.tolov:pul-berish",
  "pul.boshlangich:hamkor",
  "hamkor.boshqarish:kontragent",
];
const korish = (c: Sorov) => {
  if (!KORADIGANLAR.some((q) => qatorMumkin(c.var.kim, q))) throw ruxsatYoq();
};

hamkorMarshrutlari.get("/hamkorlar", (c) => {
  korish(c);
  return c.json(hamkorlar(xojalik(c), c.var.kim, bugun(c.var.holat), c.req.query()));
});

hamkorMarshrutlari.get("/pul/qarzdorlar/:id", (c) => {
  korish(c);
  return c.json(mijozQarzi(xojalik(c), c.req.param("id"), bugun(c.var.holat)));
});

hamkorMarshrutlari.get("/pul/hamkor/t/:id", (c) => {
  korish(c);
  return c.json(taminotchiQarzi(xojalik(c), c.req.param("id"), bugun(c.var.holat)));
});

hamkorMarshrutlari.get("/hamkor/:kind/:id", (c) => {
  korish(c);
  const { kind, id } = c.req.param();
  return c.json(hamkorKartasi(xojalik(c), kind, id, bugun(c.var.holat)));
});

hamkorMarshrutlari.get("/hamkor/:kind/:id/tolovlar", (c) => {
  korish(c);
  const { kind, id } = c.req.param();
  return c.json(hamkorTolovlari(xojalik(c), kind, id, c.req.query("kursor") ?? "0"));
});

hamkorMarshrutlari.get("/hamkor/:kind/:id/sverka", (c) => {
  korish(c);
  const { kind, id } = c.req.param();
  return c.json(hamkorSverkasi(xojalik(c), kind, id, c.req.query(), bugun(c.var.holat)));
});

/** A phone that somebody else has; a partner's own two records are no others. */
function telefonTakrormi(d: Yozuvchi, telefon: string, oziniki: readonly (Hamkor | undefined)[]): boolean {
  return [...d.x.mijozlar, ...d.x.taminotchilar].some(
    (h) =>
      h.telefon !== null && !oziniki.includes(h) && telefonRaqamlari(h.telefon) === telefonRaqamlari(telefon),
  );
}

hamkorMarshrutlari.post("/hamkor", async (c) => {
  const d = yozuvchi(c);
  const t = await tana<HamkorTanasi>(c);
  talab(c, t.kind ? "hamkor.boshqarish:kontragent" : "hamkor.boshqarish:qoshish");
  const nom = matnOqi(t.nom, 120);
  if (nom === null) throw notogri("Nomini yozing");
  const telefon = matnOqi(t.telefon, 30);
  if (telefon !== null && !telefonTogrimi(telefon)) throw notogri("Telefon raqami noto'g'ri");
  const turi = String(t.turi);
  if (!["MIJOZ", "TAMINOTCHI", "IKKALASI"].includes(turi)) throw notogri("Turini tanlang");

  let mijoz = t.kind === "m" ? d.x.mijozlar.find((m) => m.id === t.id) : undefined;
  let taminotchi = d.x.taminotchilar.find((x) => x.id === (t.kind === "t" ? t.id : mijoz?.taminotchiId));
  if (t.kind && !mijoz && !taminotchi) throw topilmadi("Hamkor topilmadi");
  if (t.takrorRuxsat !== true && telefon !== null && telefonTakrormi(d, telefon, [mijoz, taminotchi]))
    throw new Rad(409, "TELEFON_TAKROR", "Bu telefon raqamli hamkor bor");

  const yangi = {
    nom,
    telefon,
    manzil: matnOqi(t.manzil),
    masul: matnOqi(t.masul),
    izoh: matnOqi(t.izoh),
  };
  for (const h of [mijoz, taminotchi]) if (h) d.ozgartir(h, yangi);
  if (turi !== "MIJOZ") taminotchi ??= d.qosh(d.x.taminotchilar, { id: yangiId(), ...yangi });
  if (turi !== "TAMINOTCHI") mijoz ??= d.qosh(d.x.mijozlar, { id: yangiId(), ...yangi });
  if (mijoz && taminotchi) d.ozgartir(mijoz, { taminotchiId: taminotchi.id });
  return c.json({ id: (turi === "TAMINOTCHI" ? taminotchi : mijoz)!.id });
});

hamkorMarshrutlari.post("/hamkor/boshlangich", async (c) => {
  talab(c, "pul.boshlangich:hamkor");
  return c.json({ id: boshlangichQarz(yozuvchi(c), await tana(c)).id });
});
