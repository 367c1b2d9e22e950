/*
 * Lists the tasks of a farm, adds new ones and marks them done. They live in the array
 * x.vazifalar, which the handlers change directly. Listing and completing both go through
 * vazifalari, so a user cannot complete a task that the list hides from him. Due times are kept as
 * moments in milliseconds, while questions such as "is it in the future" are decided on day keys.
 * Completing a repeating task adds the next one to the same array.
 */
import type { VazifaYozuvi, YangiVazifa } from "@/data/tasks/javoblar";
import {
  KELGUSI_VAZIFA_XATOSI,
  keyingiVazifaSanasi,
  sanaJojaKuni,
  vazifaBajarsaBoladimi,
  vazifaHolati,
  vazifaMuddati,
} from "@/domain/core/salomatlik";
import { kunBoshiLahza, sanaKaliti, soatMinutMi } from "@/domain/core/sana";
import { bugun, type Holat } from "../holat";
import { yangiId } from "../id";
import { begonami, birliklari } from "../joy";
import { marshrutlar, type Sorov, talab, tana, xojalik } from "../muhit";
import { kunOqi } from "../oqish";
import type { Vazifa, Xojalik } from "../turlar";
import { notogri, topilmadi } from "../xato";

export const vazifaMarshrutlari = marshrutlar();

const iso = (ms: number) => new Date(ms).toISOString();

function korinish(holat: Holat, x: Xojalik, v: Vazifa): VazifaYozuvi {
  const partiya = x.partiyalar.find((p) => p.id === v.partiyaId);
  // The reminder time is the due time minus the minutes: due at 09:00 with 30 minutes gives 08:30,
  // 0 gives the due time itself, and null means no reminder. Without a batch, partiya and jojaKuni
  // are null and xona is absent, because spreading undefined adds nothing. bajarildi is likewise
  // present on finished tasks alone.
  return {
    id: v.id,
    nom: v.nom,
    muddat: iso(v.muddat),
    eslatmaVaqti: v.eslatmaDaqiqa === null ? null : iso(v.muddat - v.eslatmaDaqiqa * 60_000),
    eslatmaDaqiqa: v.eslatmaDaqiqa,
    holat: vazifaHolati(v.bajarildi === null ? "OCHIQ" : "BAJARILDI", sanaKaliti(v.muddat), bugun(holat)),
    partiya: partiya ? { id: partiya.id, kod: partiya.kod } : null,
    jojaKuni: partiya ? sanaJojaKuni(partiya.kelganSana, partiya.jojaYoshiKun, sanaKaliti(v.muddat)) : null,
    masul: holat.foydalanuvchilar.find((f) => f.id === v.masulId)?.ism ?? null,
    masulId: v.masulId,
    ...(partiya && { xona: x.xonalar.find((y) => y.id === partiya.xonaId)?.nom }),
    ...(v.bajarildi !== null && { bajarildi: { vaqt: iso(v.bajarildi) } }),
  };
}

const vazifalari = (c: Sorov, x: Xojalik): Vazifa[] =>
  x.vazifalar.filter((v) => !begonami(c.var.kim, x, v.partiyaId));

vazifaMarshrutlari.get("/vazifalar", (c) => {
  talab(c, "broyler.korish:vazifalar");
  const x = xojalik(c);
  return c.json<VazifaYozuvi[]>(vazifalari(c, x).map((v) => korinish(c.var.holat, x, v)));
});

vazifaMarshrutlari.post("/vazifa", async (c) => {
  talab(c, "vazifa.yozish:vazifa");
  const x = xojalik(c);
  const t = await tana<YangiVazifa>(c);
  // The day on which it was written; the task's own is `muddatSana`
  kunOqi(t.sana, c.var.holat.soat());
  const nom = typeof t.nom === "string" ? t.nom.trim() : "";
  if (!nom) throw notogri("Vazifa nomini kiriting");
  if (!soatMinutMi(t.muddatSoat)) throw notogri("Vaqt noto'g'ri");
  // The search covers just the batches open to this user, so a batch of others and one that does
  // not exist give the same "not found" answer. A body without a batch id makes a task tied to no
  // batch.
  const partiya = birliklari(c.var.kim, x).partiyalar.find((p) => p.id === t.broilerBatchId) ?? null;
  if (t.broilerBatchId && !partiya) throw topilmadi("Partiya topilmadi");
  // The batch goes in along with the form, so it has to be found first. null means that no due
  // moment could be worked out.
  const muddat = vazifaMuddati(t, partiya);
  if (muddat === null) throw notogri("Sana noto'g'ri");
  // Optional fields of a wrong type are not refused: they fall back to null, and takror to "YOQ".
  const v: Vazifa = {
    id: yangiId(),
    nom,
    muddat,
    eslatmaDaqiqa: typeof t.eslatmaDaqiqa === "number" ? t.eslatmaDaqiqa : null,
    partiyaId: partiya?.id ?? null,
    masulId: typeof t.masulUserId === "string" ? t.masulUserId : null,
    takror: typeof t.takror === "string" ? t.takror : "YOQ",
    izoh: typeof t.izoh === "string" ? t.izoh : null,
    bajarildi: null,
  };
  x.vazifalar.push(v);
  return c.json({ id: v.id });
});

vazifaMarshrutlari.post("/vazifa/:id/bajarildi", async (c) => {
  talab(c, "broyler.qayd:vazifa-bajarish");
  const x = xojalik(c);
  const v = vazifalari(c, x).find((y) => y.id === c.req.param("id"));
  if (!v) throw topilmadi("Vazifa topilmadi");
  kunOqi((await tana(c)).sana, c.var.holat.soat());
  // Compares days, not hours: a task due later today is judged by today's key.
  if (!vazifaBajarsaBoladimi(sanaKaliti(v.muddat), bugun(c.var.holat))) throw notogri(KELGUSI_VAZIFA_XATOSI);
  // A repeated request keeps the first completion time and adds no second follow-up, yet still
  // answers with the id.
  if (v.bajarildi === null) {
    v.bajarildi = c.var.holat.soat();
    const kun = sanaKaliti(v.muddat);
    // The next day is counted from the due day, not from the day of completion, so finishing late
    // does not shift the rhythm.
    const keyingi = keyingiVazifaSanasi(kun, v.takror);
    // Moving by the distance between two day starts keeps the hour. Due 10 March 09:00 with the
    // next day 17 March adds 7 × 86,400,000 = 604,800,000 ms and gives 17 March 09:00. The copy is
    // taken after bajarildi was set, so it must be put back to null, or the new task would be born
    // finished.
    if (keyingi)
      x.vazifalar.push({
        ...v,
        id: yangiId(),
        muddat: v.muddat + (kunBoshiLahza(keyingi) - kunBoshiLahza(kun)),
        bajarildi: null,
      });
  }
  return c.json({ id: v.id });
});
