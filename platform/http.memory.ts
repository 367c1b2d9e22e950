import type { Http } from "./turlar";

const aloqaYoq: Http["sorov"] = async () => {
  throw new TypeError("Network request failed");
};
let server = aloqaYoq;

export const http: Http = { sorov: (manzil, sorov) => server(manzil, sorov) };

/** The one who answers from now on; null cuts the connection. */
export function serverUla(yangi: Http["sorov"] | null): void {
  server = yangi ?? aloqaYoq;
}
