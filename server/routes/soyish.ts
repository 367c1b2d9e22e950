import { marshrutlar } from "../muhit";

/** Slaughter and meat. */
export const soyishMarshrutlari = marshrutlar();
