import { fetchHttp } from "./fetchHttp";

/** By the option: a header of its own would need the server's leave. */
export const http = fetchHttp((sorov) => ({ ...sorov, cache: "no-store" }));
