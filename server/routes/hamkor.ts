import { marshrutlar } from "../muhit";

/** Customers and suppliers. */
export const hamkorMarshrutlari = marshrutlar();
