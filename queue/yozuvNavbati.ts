import { avtoYuborish } from "./avtoYuborish";
import { type NavbatXizmati, navbatXizmati } from "./xizmat";

/** The one queue of the process, under the names by which screens and services call it. */
const xizmat = navbatXizmati();
const avto = avtoYuborish(xizmat);

export const yozuvNavbati = xizmat.navbat;
/** What a sender needs of a queue; the tests hand it one of their own. */
export const JARAYON_NAVBATI: Pick<NavbatXizmati, "navbat" | "yoz"> = xizmat;

/** Into the queue and, when nothing holds it back, at once to the server. */
export const navbatgaYoz = xizmat.yoz;

/** The signed-in user and his farm: the only owner whose entries are sent. */
export const navbatJoriyKalit = xizmat.joriyKalit;
export const navbatJoriyKalitQoy = xizmat.joriyKalitQoy;

/** Hears the messages of sent entries, to be shown as a notification: the whole one, and one without names and sums. */
export const navbatXabarQoy = xizmat.xabarQoy;
/** Hears what a run has sent. */
export const navbatYuborildiQoy = xizmat.yuborildiQoy;
/** Hears what failed for good in a run. */
export const navbatRadQoy = xizmat.radQoy;
/** Hears, once a damage, that unsent records could not be read; the text is for the user. */
export const navbatOqilmadiQoy = xizmat.oqilmadiQoy;

export const navbatniYubor = avto.yubor;
export const navbatAvtoUlash = avto.ula;
export const navbatAvtoYuborish = avto.egaUchun;
