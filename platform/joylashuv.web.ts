// The library has a browser half of its own: it asks the browser, and knows no names of places.
import { joylashuv as asl } from "./joylashuv.ts";
import { sinovda } from "./sinov";

export const joylashuv = sinovda("joylashuv", asl);
