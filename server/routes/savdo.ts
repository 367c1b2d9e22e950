import { marshrutlar } from "../muhit";

/** Sales and returns. */
export const savdoMarshrutlari = marshrutlar();
