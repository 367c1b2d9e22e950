/*
 * Gives a user the choices for a support request, takes in a new request and lists the ones they
 * sent before. All requests sit in one list in the server state, marked with the sender's id. The
 * same helper filters that list for the read route and for the reply to a write, so a sender gets
 * the fresh list back at once.
 */
import { MUROJAAT_BOLIMLARI, MUROJAAT_TURLARI, murojaatHolatMatni, murojaatXatosi } from "@/access/murojaat";
import type {
  MurojaatJavobi,
  MurojaatMalumotnomasi,
  MurojaatQatori,
  MurojaatTanasi,
} from "@/data/settings/javoblar";
import { bugun } from "../holat";
import { yangiId } from "../id";
import { marshrutlar, type Sorov, tana } from "../muhit";
import { notogri } from "../xato";

/** What users write to the support team. */
export const murojaatMarshrutlari = marshrutlar();

murojaatMarshrutlari.get("/murojaat/malumotnoma", (c) =>
  c.json<MurojaatMalumotnomasi>({ turlar: [...MUROJAAT_TURLARI], bolimlar: [...MUROJAAT_BOLIMLARI] }),
);

/**
 * Newest first: requests are pushed at the end, and the filtered copy is reversed, so the stored
 * order stays untouched. The sender's id is dropped from each row.
 */
const ozining = (c: Sorov): MurojaatQatori[] =>
  c.var.holat.murojaatlar
    .filter((m) => m.kimId === c.var.kim.id)
    .map(({ kimId: _, ...m }) => m)
    .reverse();

murojaatMarshrutlari.get("/murojaatlar", (c) => c.json(ozining(c)));

murojaatMarshrutlari.post("/murojaat", async (c) => {
  const { holat, kim } = c.var;
  const t = await tana<MurojaatTanasi>(c);
  const turi = String(t.turi);
  // An unknown section becomes undefined here and is judged by the check below, together with kind
  // and text.
  const bolim = MUROJAAT_BOLIMLARI.find((b) => b.kalit === t.bolim);
  const xabar = typeof t.xabar === "string" ? t.xabar : "";
  const xato = murojaatXatosi({ turi, bolim: bolim?.kalit, xabar });
  if (xato) throw notogri(xato);
  if (turi === "HISOB_OCHIRISH" && t.tasdiq !== true) throw notogri("So'rovni tasdiqlang");
  holat.murojaatlar.push({
    id: yangiId(),
    kimId: kim.id,
    turi,
    raqam: `M-${holat.murojaatlar.length + 1}`,
    sana: bugun(holat),
    bolim: turi === "MUROJAAT" ? (bolim?.nom ?? null) : null,
    holat: murojaatHolatMatni(turi, "YUBORILDI"),
  });
  return c.json<MurojaatJavobi>({ royxat: ozining(c) });
});
