import { marshrutlar } from "../muhit";

/** Wages, advances and accountable money. */
export const xodimPuliMarshrutlari = marshrutlar();
