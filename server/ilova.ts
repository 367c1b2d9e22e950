/*
 * Nests one Hono app in another: the inner holds the API routes and their middleware, the outer
 * supplies the state, the static files and the error replies. Matching handlers run in the order
 * they were added, so the order of the calls here decides what a request passes through. A thrown
 * `Rad` becomes JSON in the outer error handler.
 */
import { serveStatic } from "@hono/node-server/serve-static";
import { cors } from "hono/cors";
import { HTTPException } from "hono/http-exception";
import type { Holat } from "./holat";
import { kirilgan, marshrutlar } from "./muhit";
import { nosozliklar } from "./nosozlik";
import { analitikaMarshrutlari } from "./routes/analitika";
import { bugunMarshrutlari } from "./routes/bugun";
import { buyurtmaMarshrutlari } from "./routes/buyurtma";
import { hamkorMarshrutlari } from "./routes/hamkor";
import { hisobotMarshrutlari } from "./routes/hisobot";
import { inkubatorMarshrutlari } from "./routes/inkubator";
import { kirishMarshrutlari } from "./routes/kirish";
import { kunlikMarshrutlari } from "./routes/kunlik";
import { kunQaydiMarshrutlari } from "./routes/kunQaydi";
import { menMarshrutlari } from "./routes/men";
import { murojaatMarshrutlari } from "./routes/murojaat";
import { omborMarshrutlari } from "./routes/ombor";
import { partiyaMarshrutlari } from "./routes/partiya";
import { podaMarshrutlari } from "./routes/poda";
import { pulMarshrutlari } from "./routes/pul";
import { rasmMarshrutlari } from "./routes/rasm";
import { savdoMarshrutlari } from "./routes/savdo";
import { soyishMarshrutlari } from "./routes/soyish";
import { sozlamaMarshrutlari } from "./routes/sozlama";
import { suvMarshrutlari } from "./routes/suv";
import { vazifaMarshrutlari } from "./routes/vazifa";
import { veterinariyaMarshrutlari } from "./routes/veterinariya";
import { xarajatMarshrutlari } from "./routes/xarajat";
import { xaridMarshrutlari } from "./routes/xarid";
import { xodimMarshrutlari } from "./routes/xodim";
import { xodimPuliMarshrutlari } from "./routes/xodimPuli";
import { xojalikMarshrutlari } from "./routes/xojalik";
import { takrorsiz } from "./takrorsiz";
import { Rad } from "./xato";

/** The whole sample server: the API, and beside it the browser build when its folder is given. */
export function ilovaYarat(holat: Holat, veb?: string) {
  const api = marshrutlar();
  // `cors` answers a preflight OPTIONS itself, so it stands before `kirilgan`, which a preflight
  // without the authorization header would otherwise meet.
  api.use(
    cors({
      origin: (manba) => manba,
      allowHeaders: ["authorization", "content-type", "idempotency-key", "x-xojalik-id"],
      exposeHeaders: ["date", "retry-after"],
    }),
    nosozliklar,
  );
  // Mounted before `kirilgan` and `takrorsiz`, so a request that these routes answer never reaches
  // those two.
  api.route("/", kirishMarshrutlari);
  api.use(kirilgan, takrorsiz);
  // A route of its own stands before the plain ones of the queue
  for (const m of [
    menMarshrutlari,
    murojaatMarshrutlari,
    xojalikMarshrutlari,
    rasmMarshrutlari,
    bugunMarshrutlari,
    partiyaMarshrutlari,
    vazifaMarshrutlari,
    kunlikMarshrutlari,
    kunQaydiMarshrutlari,
    suvMarshrutlari,
    veterinariyaMarshrutlari,
    podaMarshrutlari,
    inkubatorMarshrutlari,
    savdoMarshrutlari,
    buyurtmaMarshrutlari,
    pulMarshrutlari,
    hamkorMarshrutlari,
    xodimPuliMarshrutlari,
    xaridMarshrutlari,
    xarajatMarshrutlari,
    omborMarshrutlari,
    soyishMarshrutlari,
    analitikaMarshrutlari,
    hisobotMarshrutlari,
    sozlamaMarshrutlari,
    xodimMarshrutlari,
  ])
    api.route("/", m);
  // Catches what no group answered. Without it, a GET of an unknown API path would fall through to
  // the browser build and get index.html.
  api.all("*", (c) => {
    throw new Rad(404, "YOL_YOQ", `Bunday yo'l yo'q: ${c.req.path}`);
  });

  const ilova = marshrutlar();
  // Must precede the mount below, or the API handlers would run with no `holat` in their context.
  ilova.use(async (c, next) => {
    c.set("holat", holat);
    await next();
  });
  // `route` copies the routes that `api` has at this moment, so it comes after all of them are
  // added.
  ilova.route("/api/v1", api);
  if (veb) {
    ilova.use(serveStatic({ root: veb }));
    // A path with no file of its own gets index.html, so an address inside the browser app
    // survives a reload.
    ilova.get("*", serveStatic({ root: veb, path: "index.html" }));
  }
  ilova.notFound((c) => c.json(new Rad(404, "YOL_YOQ", "Bunday yo'l yo'q").tana, 404));
  ilova.onError((xato, c) => {
    if (xato instanceof Rad) return c.json(xato.tana, xato.status);
    if (xato instanceof HTTPException) return xato.getResponse();
    // Only unforeseen errors get here and are logged; the caller sees a fixed text without their
    // details.
    console.error(xato);
    return c.json({ xato: { kod: "SERVER", xabar: "Server xatosi" } }, 500);
  });
  return ilova;
}
