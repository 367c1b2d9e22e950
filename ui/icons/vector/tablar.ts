import { ikonkaPalitra as P } from "@/ui/theme/rollar";
import { chiziq, nuqta, OQ, quti, rasm, teshik, toldir } from "./siyoh";
import { tangaUstunlari } from "./tangalar";

export const TOVUQ =
  "M27 13.5C27 6.5 38 5.5 39.5 12C40 14.5 39.7 16 40.2 18C42 21.5 43.5 25 43 29.5C42 36.5 36 39.5 27 39.5C18 39.5 11 36 8.5 29.5C6.5 24 4.3 19.5 4.5 14C4.7 11.5 7 11 8.5 12.5C12 16.5 15.5 22.5 20 22.5C25 22 27 18.5 27 13.5Z";

const uy = (rang: string) =>
  toldir(
    rang,
    "M21.4 5.4a4 4 0 0 1 5.2 0L42 18.7a4 4 0 0 1 1.4 3V40a4 4 0 0 1-4 4H31V32a3 3 0 0 0-3-3H20a3 3 0 0 0-3 3V44H8.6a4 4 0 0 1-4-4V21.7A4 4 0 0 1 6 18.7Z",
  );

export const tovuq = (rang: string) =>
  teshik(
    rang,
    `${TOVUQ}M33.5 12.8a1.9 1.9 0 1 0 3.8 0a1.9 1.9 0 1 0-3.8 0ZM15 27.5C17 33.5 28 34.5 31 26.5C31.5 25 29.5 24.5 29 26C27 31 19 30.5 17 27C16 25.5 14.5 26 15 27.5Z`,
  ) +
  toldir(
    rang,
    "M40.5 11L46 14.3L40.5 16.5ZM29 7.5C26.5 4 30 2 31.8 4C32.5 1 36 1 36.5 3.8C39 2.5 40.8 5 39 7.5C36 4.8 32 4.8 29 7.5Z",
  ) +
  chiziq(rang, "M21 39V45H17.5M21 45H24M31 39V45H27.5M31 45H34", 2.6);

const ustunlar = (rang: string) =>
  quti(rang, 5, 27, 10, 17, 3) + quti(rang, 19, 16, 10, 28, 3) + quti(rang, 33, 5, 10, 39, 3);

const arava = (rang: string) =>
  chiziq(rang, "M3.5 7H8C9 7 9.8 7.7 10 8.7L14.4 30.5C14.6 31.5 15.5 32.3 16.5 32.3H37") +
  toldir(rang, "M11 12.5H42.5C43.8 12.5 44.7 13.7 44.4 15L41.6 26C41.4 26.9 40.6 27.5 39.7 27.5H14Z") +
  nuqta(rang, 18, 40.5, 3.8) +
  nuqta(rang, 35, 40.5, 3.8);

const yana = (rang: string) =>
  nuqta(rang, 8.5, 24, 4.5) + nuqta(rang, 24, 24, 4.5) + nuqta(rang, 39.5, 24, 4.5);

const KUL = P.matnIkkilamchi;

export const TABLAR = {
  "nav.home": rasm(uy(KUL)),
  "nav.home.active": rasm(uy(P.asosiy)),
  "nav.home.egg": rasm(uy(OQ)),
  "nav.flock": rasm(tovuq(KUL)),
  "nav.flock.active": rasm(tovuq(P.asosiy)),
  "revavez.hen.flat": rasm(tovuq(P.asosiy)),
  "nav.sales": rasm(ustunlar(KUL)),
  "nav.sales.active": rasm(ustunlar(P.asosiy)),
  "nav.sales.egg": rasm(ustunlar(OQ)),
  "nav.purchase": rasm(arava(KUL)),
  "nav.purchase.active": rasm(arava(P.asosiy)),
  "nav.purchase.egg": rasm(arava(OQ)),
  "nav.money": tangaUstunlari(KUL),
  "nav.money.active": tangaUstunlari(P.asosiy),
  "nav.money.egg": tangaUstunlari(OQ, P.asosiy),
  "money.coins.flat": tangaUstunlari(P.asosiy),
  "nav.more": rasm(yana(KUL)),
  "nav.more.active": rasm(yana(P.asosiy)),
  "nav.more.egg": rasm(yana(OQ)),
};
