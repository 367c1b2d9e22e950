import { parolXatosi } from "@/access/parol";
import { amaldagiTaqiq } from "@/access/qator";
import { amaldagiRuxsatlar } from "@/access/ruxsat";
import { HUDUDLAR } from "@/access/sozlamaQoidalari";
import type { MenProfili, ParolJavobi } from "@/data/session/javoblar";
import { joyiCheklangan } from "../joy";
import { marshrutlar, tana } from "../muhit";
import { kirishTokeni } from "../token";
import { notogri, Rad } from "../xato";

/** The signed-in user's own account. */
export const menMarshrutlari = marshrutlar();

menMarshrutlari.get("/men", (c) => {
  const { holat, kim } = c.var;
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
      vaqtMintaqalari: ["Asia/Tashkent", "Asia/Samarkand"],
      valyutalar: ["UZS"],
    },
    parolAlmashtirsin: kim.parolAlmashtirsin,
  });
});

menMarshrutlari.post("/profil/parol", async (c) => {
  const { holat, kim } = c.var;
  const { joriy, yangi } = await tana(c);
  // Never 401 here: that would sign the user out for a typing error
  if (joriy !== kim.parol) throw new Rad(422, "PAROL_XATO", "Joriy parol noto'g'ri");
  if (typeof yangi !== "string" || yangi === joriy) throw notogri("Yangi parol eskisidan farq qilsin");
  const xato = parolXatosi(yangi, kim);
  if (xato) throw notogri(xato);
  kim.parol = yangi;
  kim.parolAlmashtirsin = false;
  return c.json<ParolJavobi>({ token: kirishTokeni(holat, kim.id) });
});

menMarshrutlari.post("/chiqish", (c) => {
  if (c.var.sessiya) c.var.sessiya.tugagan = true;
  return c.json({});
});
