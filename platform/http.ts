import { fetchHttp } from "./fetchHttp";

/** Android keeps answers in plain files and knows no `cache` option; it heeds the header. */
export const http = fetchHttp((sorov) => ({
  ...sorov,
  headers: { ...sorov.headers, "cache-control": "no-store" },
}));
