import { marshrutlar } from "../muhit";

/** Orders and their delivery. */
export const buyurtmaMarshrutlari = marshrutlar();
