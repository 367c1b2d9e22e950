import { marshrutlar } from "../muhit";

/** Stock, stores and counts. */
export const omborMarshrutlari = marshrutlar();
