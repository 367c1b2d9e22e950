import type { Server } from "node:http";
import type { AddressInfo } from "node:net";
import { createAdaptorServer } from "@hono/node-server";
import { type Holat, yangiHolat } from "./holat";
import { ilovaYarat } from "./ilova";

export interface NamunaServer {
  /** "http://127.0.0.1:PORT" */
  manzil: string;
  holat: Holat;
  yop(): Promise<void>;
}

/** Starts a sample server on this machine only. Port 0 takes any free one; a taken port rejects. */
export async function serverOch({
  port = 0,
  veb,
  holat = yangiHolat(),
}: {
  port?: number;
  veb?: string;
  holat?: Holat;
} = {}): Promise<NamunaServer> {
  const server = createAdaptorServer({ fetch: ilovaYarat(holat, veb).fetch }) as Server;
  // Browsers silently repeat a request whose reused connection was cut, which would hide that fault
  server.maxRequestsPerSocket = 1;
  await new Promise<void>((tayyor, xato) => {
    server.once("error", xato).listen(port, "127.0.0.1", tayyor);
  });
  return {
    manzil: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    holat,
    yop: () =>
      new Promise((tamom) => {
        server.close(() => tamom());
        server.closeAllConnections();
      }),
  };
}
