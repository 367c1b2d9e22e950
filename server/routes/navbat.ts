import { yangiId } from "../id";
import { marshrutlar, tana, xojalik } from "../muhit";

/**
 * The writes that a phone may send late. Those without rules of their own yet are taken as they are;
 * the state's list of writes keeps them.
 */
export const navbatMarshrutlari = marshrutlar();

const YOLLAR = ["/gosht/sotuv", "/soyish"];

navbatMarshrutlari.on("POST", YOLLAR, async (c) => {
  xojalik(c);
  await tana(c);
  return c.json({ id: yangiId() });
});
