/*
 * Runs `fetchHttp` against a real local server that redirects every address but one, to check that
 * a GET follows and that POST and PATCH reject.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { expect, test } from "vitest";
import { fetchHttp } from "./fetchHttp";

test("a gateway sends everybody to its own page: a read may go there, a write fails", async () => {
  const server = createServer((s, j) =>
    s.url === "/sahifa" ? j.end("sahifa") : j.writeHead(302, { location: "/sahifa" }).end(),
  );
  // Port 0 lets the system pick a free port, read back below.
  await new Promise<void>((hal) => server.listen(0, "127.0.0.1", hal));
  const manzil = `http://127.0.0.1:${(server.address() as AddressInfo).port}/pul`;
  const http = fetchHttp((sorov) => sorov);
  try {
    expect(await (await http.sorov(manzil, { method: "GET", headers: {} })).matn()).toBe("sahifa");
    for (const method of ["POST", "PATCH"])
      await expect(http.sorov(manzil, { method, headers: {}, body: "{}" })).rejects.toThrow();
  } finally {
    // Kept-alive connections would otherwise delay the server's closing.
    server.closeAllConnections();
    server.close();
  }
});
