import { RESPONSE_ALREADY_SENT } from "@hono/node-server/utils/response";
import { createMiddleware } from "hono/factory";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import type { Muhit } from "./muhit";

/** A fault that waits for the next request it fits. Its members can be combined. */
export interface Nosozlik {
  /** The path after "/api/v1", whole or as a pattern; without it any request fits. */
  yol?: string | RegExp;
  usul?: string;
  /** How many requests it spoils, 1 unless given. */
  marta?: number;
  /** Holds the request back first. */
  kechikMs?: number;
  /** Answers this, and the request is never looked at. */
  javob?: { status: ContentfulStatusCode; kod?: string; xabar?: string; retryAfter?: number };
  /** Cuts the connection: before the request is carried out, or after it, so that only the answer is lost. */
  uzil?: "oldin" | "keyin";
  /** Carries the request out, and answers with nothing in it. */
  tanasiz?: boolean;
}

export const nosozliklar = createMiddleware<Muhit>(async (c, next) => {
  const kutayotgan = c.var.holat.nosozliklar;
  const yol = c.req.path.replace(/^\/api\/v1/, "");
  const n = kutayotgan.find(
    (x) =>
      (x.usul === undefined || x.usul === c.req.method) &&
      (x.yol === undefined || (typeof x.yol === "string" ? x.yol === yol : x.yol.test(yol))),
  );
  if (!n || c.req.method === "OPTIONS") return next();
  n.marta = (n.marta ?? 1) - 1;
  if (n.marta <= 0) kutayotgan.splice(kutayotgan.indexOf(n), 1);

  if (n.kechikMs) await new Promise((r) => setTimeout(r, n.kechikMs));
  if (n.uzil === "oldin") return uz(c.env.incoming);
  if (n.javob) {
    const { status, kod = `SINOV_${status}`, xabar = "Buyurtma qilingan xato", retryAfter } = n.javob;
    if (retryAfter !== undefined) c.header("retry-after", String(retryAfter));
    return c.json({ xato: { kod, xabar } }, status);
  }
  await next();
  if (n.uzil === "keyin") c.res = uz(c.env.incoming);
  if (n.tanasiz) c.res = new Response(null);
});

function uz(sorov: Muhit["Bindings"]["incoming"]): Response {
  sorov.socket.destroy();
  return RESPONSE_ALREADY_SENT;
}
