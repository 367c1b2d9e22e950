import { marshrutlar } from "../muhit";

/** Reports. */
export const hisobotMarshrutlari = marshrutlar();
