import { marshrutlar } from "../muhit";

/** Purchases and what was received of them. */
export const xaridMarshrutlari = marshrutlar();
