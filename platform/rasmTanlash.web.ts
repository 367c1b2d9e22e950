// The library has a browser half of its own: it opens the browser's file picker.
import { rasmTanlash as asl } from "./rasmTanlash.ts";
import { sinovda } from "./sinov";

export const rasmTanlash = sinovda("rasmTanlash", asl);
