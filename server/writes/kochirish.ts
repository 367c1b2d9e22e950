/*
 * Moves live birds from one batch to a batch in another house. The form is checked against the
 * source batch, then manzilPartiyasi finds the receiving batch or opens one, and two head events
 * of the same day and count are written, one on each side.
 */
import type { KochirishTanasi } from "@/data/batches/javoblar";
import { kunlikQaydKutiladimi, partiyaFaolmi } from "@/domain/core/partiya";
import { yangiId } from "../id";
import { tirikBosh, type Yozuvchi } from "../ledger";
import { type Kelgan, majburiy, mingOqi, musbatDona } from "../oqish";
import type { Partiya } from "../turlar";
import { notogri, Rad } from "../xato";
import { partiyaBirligi } from "./birlik";
import { yozuvKuni } from "./kunlik";
import { partiyaKodi } from "./partiya";

/** The batch of a house that takes the birds in; in an empty house they begin one of their own age. */
function manzilPartiyasi(d: Yozuvchi, p: Partiya, xonaId: string): Partiya {
  const { x } = d;
  // A flock without a closing day still occupies the house.
  if (x.podalar.some((f) => f.xonaId === xonaId && f.yopilganSana === null))
    throw new Rad(409, "XONA_BAND", "Bu xonada boshqa yo'nalishdagi poda bor");
  const bor = x.partiyalar.find((b) => b.xonaId === xonaId && partiyaFaolmi(b));
  if (bor && !kunlikQaydKutiladimi(bor.bosqich))
    throw new Rad(409, "XONA_BAND", "Bu xonadagi partiya bosh qabul qilmaydi");
  // A new batch copies the fields of p, its arrival day among them; the id, code and house are its
  // own, and name and photo start empty.
  return (
    bor ?? d.qosh(x.partiyalar, { ...p, id: yangiId(), kod: partiyaKodi(x), nom: null, rasm: null, xonaId })
  );
}

/** Live birds go to another house: two events, of which the second belongs to the first. */
export function kochir(d: Yozuvchi, p: Partiya, t: Kelgan<KochirishTanasi>): void {
  const sana = yozuvKuni(d, partiyaBirligi(p), t.sana);
  const xona = d.x.xonalar.find((y) => y.id === t.manzilRoomId);
  if (!xona || xona.id === p.xonaId) throw notogri("Manzil xonani tanlang");
  const sabab = majburiy(t.sabab, "Sababni yozing", 200);
  const bosh = musbatDona(t.bosh, "Ko'chiriladigan bosh");
  const tirik = tirikBosh(d.x, p.id) ?? 0;
  // Asking for 120 out of 100 live birds reports 20 missing. A batch with no count is taken as 0,
  // so any positive number is refused.
  if (bosh > tirik) throw notogri(`Tirik boshdan ko'p: ${bosh - tirik} bosh yetmaydi`);
  const manzil = manzilPartiyasi(d, p, xona.id);
  const masulId = majburiy(t.masulUserId, "Mas'ulni tanlang");
  const vaznMing = mingOqi(t.vaznKg, "Vazn");
  const umumiy = { tur: "BOSH", sana, bosh, izoh: sabab, vaznMing, masulId } as const;
  const ketdi = d.hodisa({ ...umumiy, birlikId: p.id, turi: "KOCHIRILIB_KETDI" });
  // Points at the leaving event, which must therefore be written first to have an id.
  d.hodisa({ ...umumiy, birlikId: manzil.id, turi: "KOCHIRILIB_KELDI", asosId: ketdi.id });
}
