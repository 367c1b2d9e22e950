import { yangiId } from "../holat";
import { marshrutlar, tana, xojalik } from "../muhit";

/**
 * The writes that a phone may send late. Those without rules of their own yet are taken as they are;
 * the state's list of writes keeps them.
 */
export const navbatMarshrutlari = marshrutlar();

const YOLLAR = [
  "/pul/tolov",
  "/taminotchi/:id/tolov",
  "/xarajat",
  "/pul/otkazma",
  "/pul/xodim/:userId/tolov",
  "/pul/ega/kiritish",
  "/pul/ega/olish",
  "/broyler/:id/kunlik-qayd",
  "/broyler/:id/yem",
  "/broyler/:id/suv",
  "/broyler/:id/harorat",
  "/broyler/:id/nobud",
  "/broyler/:id/hodisa",
  "/podalar/:id/kunlik-qayd",
  "/podalar/:id/yem",
  "/podalar/:id/suv",
  "/podalar/:id/hodisa",
  "/tuxum/yigim",
  "/tuxum/ona-yigim",
  "/veterinariya",
  "/xarid",
  "/xarid/:id/qabul",
  "/savdo",
  "/gosht/sotuv",
  "/soyish",
  "/broyler/:batchId/soyildi",
  "/broyler/:batchId/vazn",
];

navbatMarshrutlari.on("POST", YOLLAR, async (c) => {
  xojalik(c);
  await tana(c);
  return c.json({ id: yangiId() });
});
