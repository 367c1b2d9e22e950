/*
 * Handles water entries, medicine courses in the water and vaccination through water, for broiler
 * batches and for flocks alike. The routes look up the batch or flock and turn it into one common
 * Birlik, so that the same write functions serve both. On the shared water paths suvBirligi comes
 * first: it demands the right and then finds the unit. Vaccination steps answer through
 * vaksinaJavobi, which gives them one response shape.
 */
import type { VaksinaAmalJavobi } from "@/data/vaccine/javoblar";
import type { SuvKursi, SuvYozuviJavobi } from "@/data/water/javoblar";
import type { Yozuvchi } from "../ledger";
import type { Vaksina } from "../ledger/vaksina";
import {
  marshrutlar,
  partiyaTop,
  podaTop,
  type Sorov,
  soralganKun,
  talab,
  tana,
  xojalik,
  yozuvchi,
} from "../muhit";
import type { Xojalik } from "../turlar";
import type { Birligi } from "../views/kunlik";
import { suvOynasi, tugaganKurslarSahifasi, vaksinaKorinishi } from "../views/suv";
import { type Birlik, partiyaBirligi, podaBirligi } from "../writes/birlik";
import { suvOqi } from "../writes/kunlik";
import { kursOqi, kursToxtat } from "../writes/kurs";
import { vaksinaBekor, vaksinaBer, vaksinaBoshla, vaksinaIchildi, vaksinaTugat } from "../writes/vaksina";
import { notogri } from "../xato";

/** The water window: courses in the water and vaccination. */
export const suvMarshrutlari = marshrutlar();

async function suvYozuvi(c: Sorov, d: Yozuvchi, b: Birlik) {
  const { suv, kun } = suvOqi(d, b, await tana(c));
  // litr is the total of the day after the entry, not the amount just sent. Warnings come from the
  // parts of the mixture that have a shortage text; a part without one adds an empty list and so
  // disappears.
  return c.json<SuvYozuviJavobi>({
    kun: { litr: kun.jami },
    ogohlantirishlar: (suv.aralashma ?? []).flatMap((a) => a.kamomadMatn ?? []),
  });
}

suvMarshrutlari.post("/broyler/:id/suv", (c) => {
  talab(c, "broyler.qayd:suv");
  const d = yozuvchi(c);
  return suvYozuvi(c, d, partiyaBirligi(partiyaTop(c, d.x)));
});

suvMarshrutlari.post("/podalar/:id/suv", (c) => {
  talab(c, "tuxum.yigim:yem-suv");
  const d = yozuvchi(c);
  return suvYozuvi(c, d, podaBirligi(podaTop(c, d.x)));
});

/**
 * The pattern lets through no tur but "partiya" and "poda", which is why suvBirligi may treat
 * whatever is not "partiya" as a flock.
 */
const SUV = "/suv/:tur{partiya|poda}/:id";

/** The batch or flock of a water path, and its right to be seen or to be given medicine. */
function suvBirligi(c: Sorov, x: Xojalik, yozadi: false | "suv-kurs" | "vaksina-suv"): Birligi {
  const partiyami = c.req.param("tur") === "partiya";
  // A write asks for the same right for both kinds: "suv-kurs" becomes
  // "salomatlik.yozish:suv-kurs". A read asks for a different right for a batch than for a flock.
  // The check stands before the lookup, so a refused user does not learn whether the id exists.
  if (yozadi) talab(c, `salomatlik.yozish:${yozadi}`);
  else talab(c, partiyami ? "broyler.korish:yem-suv" : "tuxum.korish:poda-kunlik");
  return partiyami ? { partiya: partiyaTop(c, x) } : { poda: podaTop(c, x) };
}
/**
 * The two shapes are told apart by which key is present, so an object must carry partiya or poda
 * and not both.
 */
const birlikka = (b: Birligi): Birlik => ("partiya" in b ? partiyaBirligi(b.partiya) : podaBirligi(b.poda));

suvMarshrutlari.get(SUV, (c) => {
  const x = xojalik(c);
  return c.json(suvOynasi(c.var.holat, x, suvBirligi(c, x, false), soralganKun(c), c.var.kim));
});

suvMarshrutlari.get(`${SUV}/kurslar`, (c) => {
  const x = xojalik(c);
  const { id } = birlikka(suvBirligi(c, x, false));
  const kursor = Number(c.req.query("kursor") ?? 0);
  // The cursor must be a whole number from 0 up. A missing one gives 0 and "20" gives 20, while
  // "-1", "1.5" and "abc" (which becomes NaN) are refused.
  if (!Number.isInteger(kursor) || kursor < 0) throw notogri("Kursor noto'g'ri");
  return c.json(tugaganKurslarSahifasi(c.var.holat, x, id, kursor, c.var.kim));
});

suvMarshrutlari.post(`${SUV}/kurslar`, async (c) => {
  const d = yozuvchi(c);
  const b = birlikka(suvBirligi(c, d.x, "suv-kurs"));
  return c.json({ id: kursOqi(d, b, await tana(c)).id });
});

suvMarshrutlari.post(`${SUV}/kurslar/:kursId/toxtatish`, async (c) => {
  const d = yozuvchi(c);
  const b = birlikka(suvBirligi(c, d.x, "suv-kurs"));
  kursToxtat(d, b, c.req.param("kursId"), (await tana<Pick<SuvKursi, "versiya">>(c)).versiya);
  return c.json({});
});

function vaksinaJavobi(c: Sorov, x: Xojalik, v: Vaksina, ogohlantirishlar?: string[]) {
  const { holat, kim } = c.var;
  // serverVaqt comes from the clock of the state, so the client can measure against the server and
  // not its own device. When ogohlantirishlar is undefined, JSON leaves the key out altogether.
  return c.json<VaksinaAmalJavobi>({
    serverVaqt: new Date(holat.soat()).toISOString(),
    vaksina: vaksinaKorinishi(holat, x, v, kim),
    ogohlantirishlar,
  });
}

suvMarshrutlari.post(`${SUV}/vaksina`, async (c) => {
  const d = yozuvchi(c);
  const b = birlikka(suvBirligi(c, d.x, "vaksina-suv"));
  return vaksinaJavobi(c, d.x, vaksinaBoshla(d, b, await tana(c)));
});

suvMarshrutlari.post(`${SUV}/vaksina/:v/berish`, async (c) => {
  const d = yozuvchi(c);
  const b = birlikka(suvBirligi(c, d.x, "vaksina-suv"));
  // This step stays out of the loop below because it returns warnings next to the vaccination.
  const { v, ogohlantirishlar } = vaksinaBer(d, b, c.req.param("v"), await tana(c));
  return vaksinaJavobi(c, d.x, v, ogohlantirishlar);
});

// These three steps take the same arguments and return the vaccination, so one handler body serves
// them. "as const" keeps each pair a tuple; without it yoz would have the type string or function
// and could not be called.
for (const [amal, yoz] of [
  ["ichildi", vaksinaIchildi],
  ["tugatish", vaksinaTugat],
  ["bekor", vaksinaBekor],
] as const)
  suvMarshrutlari.post(`${SUV}/vaksina/:v/${amal}`, async (c) => {
    const d = yozuvchi(c);
    const b = birlikka(suvBirligi(c, d.x, "vaksina-suv"));
    return vaksinaJavobi(c, d.x, yoz(d, b, c.req.param("v"), await tana(c)));
  });
