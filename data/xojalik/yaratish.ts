import { ApiXato } from "../net/xato";

const RAD_STATUSLARI: ReadonlySet<number | null> = new Set([400, 403, 409, 422]);

/**
 * The server refused this very farm, so what is sent next is another write with a key of its own. Any other
 * failure leaves open whether the farm was made: the key must stay, or there will be two.
 */
export const yaratishRadEtildimi = (xato: unknown): boolean =>
  xato instanceof ApiXato && RAD_STATUSLARI.has(xato.status) && xato.kod !== "IDEM_TANA_FARQ";
