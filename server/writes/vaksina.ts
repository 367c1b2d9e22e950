/*
 * Leads a flock's vaccination through water from its start to its end or cancellation, one record
 * changing state at each step. The steps after the start go through ot, which asks vaksinaOtish
 * whether the move is allowed and prepares the next state with a version one higher. Giving the
 * vaccine also books the water and takes vials from the stock, and ending it may book clean water.
 * Those entries point back to the vaccination through asosId.
 */
import type { VaksinaBoshlashTanasi, VaksinaTugatishTanasi } from "@/data/vaccine/javoblar";
import { lahzaOqi } from "@/domain/core/kursVaqti";
import { mingdanBir, mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { sanaKaliti } from "@/domain/core/sana";
import { musbatmi } from "@/domain/core/son";
import { NEYTRALLOVCHILAR, type VaksinaAmali, vaksinaOtish } from "@/domain/core/vaksina";
import { qoldiqMing, type Yozuvchi, yozuvTop } from "../ledger";
import { ochiqVaksina, type Vaksina } from "../ledger/vaksina";
import { donaOqi, type Kelgan, matnOqi, mingOqi, musbatDona, musbatMing } from "../oqish";
import { notogri, Rad } from "../xato";
import type { Birlik } from "./birlik";

/** The steps before the last one send a part of it. */
type Tana = Kelgan<VaksinaTugatishTanasi>;

const iso = (lahza: number) => new Date(lahza).toISOString();

/** The water is withdrawn from now on. */
export function vaksinaBoshla(d: Yozuvchi, b: Birlik, t: Kelgan<VaksinaBoshlashTanasi>): Vaksina {
  if (!b.ochiq) throw new Rad(409, "YOZUV_YOPIQ", b.yopiqMatni);
  // A flock has one open vaccination at a time.
  if (ochiqVaksina(d.x, b.id)) throw new Rad(409, "VAKSINA_OCHIQ", "Bu podada vaksina jarayoni ochiq");
  const vaksinaNom = matnOqi(t.vaksinaNom, 100);
  if (!vaksinaNom) throw notogri("Vaksina nomini yozing");
  const neyt = (t.neyt ?? {}) as Kelgan<VaksinaBoshlashTanasi["neyt"]>;
  // A known key takes its name from the list; otherwise the typed name is used.
  const neytNom = NEYTRALLOVCHILAR.find((n) => n.kalit === neyt.kalit)?.nom ?? matnOqi(neyt.nom, 100);
  if (!neytNom || !musbatmi(neyt.gramm as number)) throw notogri("Neytrallovchini tanlang");
  // Doses, chlorine and dyed tongues are the vet's notes: checked here, and not kept
  musbatDona(t.flakonDoza, "Flakondagi doza");
  if (typeof t.xlorOchirildi !== "boolean") throw notogri("Xlor o'chirilganini belgilang");
  const dori = d.x.mahsulotlar.find((m) => m.id === t.productId);
  // The product is optional, but one that is sent must exist and be counted in pieces, since vials
  // are later withdrawn as whole pieces.
  if (t.productId && dori?.birlik !== "DONA") throw notogri("Flakon topilmadi");
  return d.hodisa({
    tur: "VAKSINA",
    birlikId: b.id,
    sana: sanaKaliti(d.lahza),
    holat: "SUVSIZ",
    versiya: 1,
    vaksinaNom,
    litr: mingdanBirdanMiqdor(musbatMing(t.litr, "Vaksina suvi")),
    flakonSoni: donaOqi(t.flakonSoni, "Flakon soni") ?? 0,
    mahsulotId: dori?.id ?? null,
    neyt: { nom: neytNom, gramm: neyt.gramm as number },
    suvsizBoshlandi: iso(d.lahza),
    ichishBoshlandi: null,
    ichildi: null,
    suvsizDaq: musbatDona(t.suvsizDaq, "Suvsizlantirish vaqti"),
    ichishDaq: musbatDona(t.ichishDaq, "Ichish vaqti"),
    kursQaytish: null,
  });
}

/** One step of an open vaccination. `versiya` undefined: the step doesn't depend on what the phone last saw. */
function ot(d: Yozuvchi, b: Birlik, id: string | undefined, amal: VaksinaAmali, versiya?: unknown) {
  const v = yozuvTop(d.x, "VAKSINA", id);
  const otish = vaksinaOtish(v.holat, amal);
  if (!otish.ok) throw new Rad(409, "VAKSINA_HOLATI", otish.xato);
  // A vaccination of another flock is answered like an outdated version. Callers that need the
  // version pass null for a missing one, which fails here, whereas undefined would skip the
  // comparison.
  if (v.birlikId !== b.id || (versiya !== undefined && versiya !== v.versiya))
    throw new Rad(409, "VERSIYA_ESKI", "VERSIYA_ESKI");
  // Nothing is written yet: the caller merges these fields into its own change, so that state,
  // version and times change together.
  return { v, yangi: { holat: otish.keyingi, versiya: v.versiya + 1 } };
}

/** The vaccine water is in the lines: its vials leave the stock, as far as it goes. */
export function vaksinaBer(d: Yozuvchi, b: Birlik, id: string | undefined, t: Tana) {
  const { v, yangi } = ot(d, b, id, "BERISH", t.versiya ?? null);
  d.ozgartir(v, { ...yangi, ichishBoshlandi: iso(d.lahza) });
  const sana = sanaKaliti(d.lahza);
  const ming = mingdanBir(v.litr);
  // With asosId set, bekorQil refuses to void this water by itself.
  d.hodisa({ tur: "SUV", birlikId: b.id, sana, ming, suvTuri: "VAKSINA", asosId: v.id });
  if (v.mahsulotId === null || v.flakonSoni === 0) return { v, ogohlantirishlar: [] };
  const omborId = d.x.omborlar[0]!.id;
  const kerak = v.flakonSoni * 1000;
  // A shortage doesn't stop the step, as the vaccine is already in the lines. With 5 vials needed
  // and 3000 thousandths in stock, 3000 leave and the warning names 2; a negative balance counts
  // as zero.
  const bor = Math.min(kerak, Math.max(0, qoldiqMing(d.x, v.mahsulotId, { omborId })));
  const chiqim = { mahsulotId: v.mahsulotId, omborId, sana, birlikId: b.id, asosId: v.id };
  if (bor > 0) d.ombor({ ...chiqim, ming: bor, turi: "CHIQIM", hujjatTuri: "VETERINARY" });
  // Rounded up, so a part of a vial that is lacking counts as a whole one: 2500 thousandths short
  // gives 3.
  const kam = Math.ceil((kerak - bor) / 1000);
  return { v, ogohlantirishlar: kam > 0 ? [`${v.vaksinaNom} yetmadi: ${kam} dona`] : [] };
}

/** When the water was drunk: as the phone says, if that can be, else now. */
function ichilganVaqt(d: Yozuvchi, v: Vaksina, xom: unknown): string {
  if (xom === undefined) return iso(d.lahza);
  const lahza = lahzaOqi(xom);
  // Up to a minute ahead of the server is accepted, to allow for a phone clock that runs fast. The
  // time may not precede the start of drinking.
  if (lahza === null || lahza > d.lahza + 60_000 || lahza < Date.parse(v.ichishBoshlandi ?? ""))
    throw notogri("Ichilgan vaqt noto'g'ri");
  return iso(lahza);
}

export function vaksinaIchildi(d: Yozuvchi, b: Birlik, id: string | undefined, t: Tana): Vaksina {
  const { v, yangi } = ot(d, b, id, "ICHILDI");
  // A time already recorded stays, and then the version doesn't rise either, so a repeated message
  // changes nothing.
  if (v.ichildi === null) d.ozgartir(v, { ...yangi, ichildi: ichilganVaqt(d, v, t.ichildi) });
  return v;
}

/** Ends it: clean water is written down, and the additives come back at their hour. */
export function vaksinaTugat(d: Yozuvchi, b: Birlik, id: string | undefined, t: Tana): Vaksina {
  const { v, yangi } = ot(d, b, id, "TUGATISH", t.versiya ?? null);
  // The drinking time must be known by now, either from vaksinaIchildi or sent along with this
  // step.
  if (v.ichildi === null && t.ichildi === undefined) throw notogri("Avval suv ichilganini belgilang");
  const qaytish = t.kurslargaQaytish === undefined ? null : lahzaOqi(t.kurslargaQaytish);
  // The return hour may be left out, but one that is sent must lie strictly after the present
  // moment.
  if (t.kurslargaQaytish !== undefined && (qaytish === null || qaytish <= d.lahza))
    throw notogri("Kurslarga qaytish vaqti noto'g'ri");
  d.ozgartir(v, {
    ...yangi,
    ichildi: v.ichildi ?? ichilganVaqt(d, v, t.ichildi),
    kursQaytish: qaytish === null ? null : iso(qaytish),
  });
  donaOqi(t.boyalgan100, "Bo'yalgan", 100);
  if (t.keyin !== "TOZA" && t.keyin !== "KURSLAR") throw notogri("Keyingi suvni tanlang");
  const ming = mingOqi(t.tozaLitr, "Toza suv");
  // An empty or zero amount writes no water record.
  if (ming)
    d.hodisa({
      tur: "SUV",
      birlikId: b.id,
      sana: sanaKaliti(d.lahza),
      ming,
      suvTuri: "TOZA",
      asosId: v.id,
    });
  return v;
}

export function vaksinaBekor(d: Yozuvchi, b: Birlik, id: string | undefined, t: Tana): Vaksina {
  const { v, yangi } = ot(d, b, id, "BEKOR", t.versiya ?? null);
  // Only state and version change here; no stock or water entry is written.
  d.ozgartir(v, yangi);
  return v;
}
