import { marshrutlar } from "../muhit";

/** Staff and their rights. */
export const xodimMarshrutlari = marshrutlar();
