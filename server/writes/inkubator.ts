/*
 * Records the steps of a hatching batch: candling, climate readings, the move to another machine,
 * the hatch and where the chicks go. Each step works out the present state with
 * `inkubatsiyaAhvoli`, refuses what no longer fits it, and then adds events without changing the
 * hatching batch itself. The hatch starts the chicks' head count, and the distribution draws it
 * down.
 */
import type { InkubatsiyaTanalari } from "@/data/hatchery/javoblar";
import { taqsimlashMumkinmi } from "@/domain/core/inkubatorNatijasi";
import {
  AYLANTIRISH_HOLATLARI,
  chiqishXatosi,
  FAVQULODDA_HOLATLAR,
  inkubatorKochirishXatosi,
  TEKSHIRUV_USULLARI,
  tekshiruvNatijasi,
} from "@/domain/core/inkubatsiya";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { tirikBosh, type Yozuvchi } from "../ledger";
import { donaOqi, type Kelgan, kunOqi, majburiy, matnOqi, mingOqi, musbatDona } from "../oqish";
import type { Inkubatsiya } from "../turlar";
import { apparatBandi, inkubatsiyaAhvoli } from "../views/inkubatsiyaAhvoli";
import { notogri, Rad } from "../xato";
import { apparatTop, soatOqi, tanlov } from "./inkubatorOqish";

type Tana<A extends keyof InkubatsiyaTanalari> = Kelgan<InkubatsiyaTanalari[A]>;

/**
 * For a step whose stage has passed; bad input gets `notogri` instead.
 */
const yopiq = (xabar: string) => new Rad(409, "BOSQICH_OTGAN", xabar);

/** The day of a step; none comes before the eggs were set. */
function ishKuni(d: Yozuvchi, i: Inkubatsiya, t: { sana?: unknown }): SanaKalit {
  const sana = kunOqi(t.sana, d.lahza);
  // The day the eggs were set is itself allowed.
  if (sana < i.qoyilganSana) throw notogri("Tuxum qo'yilgan kundan oldinga yozib bo'lmaydi");
  return sana;
}

export function tekshiruvYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana<"tekshiruv">): void {
  const { holat, apparatdagi } = inkubatsiyaAhvoli(d.x, i);
  // A batch that was already candled may be candled again, until its eggs are moved.
  if (holat !== "QOYILDI" && holat !== "TEKSHIRILDI") throw yopiq("Tuxum chiqarishga ko'chirilgan");
  const son = {
    tekshirilgan: donaOqi(t.tekshirilgan, "Tekshirilgan"),
    tiniq: donaOqi(t.tiniq, "Tiniq"),
    toxtagan: donaOqi(t.toxtagan, "To'xtagan"),
  };
  const qamrov = String(t.qamrov);
  // The counts may still be null here. The `!` marks below rely on this check having refused a
  // missing one. `ajratilgan` isn't typed in by the user: the check works it out and it is stored
  // with the event.
  const { xato, ajratilgan } = tekshiruvNatijasi({ ...son, qamrov, apparatdagi });
  if (xato) throw notogri(xato);
  d.hodisa({
    tur: "OVOSKOP",
    birlikId: i.id,
    sana: ishKuni(d, i, t),
    soat: soatOqi(t.soat),
    lotok: majburiy(t.lotok, "Lotokni yozing"),
    usul: tanlov(TEKSHIRUV_USULLARI, t.usul, "Usulni tanlang"),
    qamrov,
    tekshirilgan: son.tekshirilgan!,
    tiniq: son.tiniq!,
    toxtagan: son.toxtagan!,
    ajratilgan,
    izoh: matnOqi(t.izoh),
  });
}

export function muhitYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana<"muhit">): void {
  // Readings go on after the move to another machine and stop only when the hatch is written.
  if (inkubatsiyaAhvoli(d.x, i).chiqish) throw yopiq("Jo'ja chiqishi yozilgan");
  // The number is parsed only to prove that it is there and readable. What is stored is the text
  // as given, so 37.5 stays "37.5".
  const olchov = (x: unknown, nom: string) => {
    if (mingOqi(x, nom) === null) throw notogri(`${nom} kiriting`);
    return String(x);
  };
  d.hodisa({
    tur: "MUHIT",
    birlikId: i.id,
    sana: ishKuni(d, i, t),
    soat: soatOqi(t.soat),
    haroratC: olchov(t.haroratC, "Harorat"),
    namlik: olchov(t.namlik, "Namlik"),
    aylantirish: tanlov(AYLANTIRISH_HOLATLARI, t.aylantirish, "Aylantirish holatini tanlang"),
    favqulodda: tanlov(FAVQULODDA_HOLATLAR, t.favqulodda, "Favqulodda holatni tanlang"),
    izoh: matnOqi(t.izoh),
  });
}

export function inkKochirishYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana<"kochirish">): void {
  const { holat, apparatdagi } = inkubatsiyaAhvoli(d.x, i);
  if (holat !== "QOYILDI" && holat !== "TEKSHIRILDI") throw yopiq("Tuxum allaqachon ko'chirilgan");
  const qabul = apparatTop(d.x, t.qabulApparatId, "Qabul apparatini tanlang");
  // A machine used only for setting can't receive eggs that are about to hatch.
  if (qabul.vazifa === "QOYISH") throw notogri("Bu apparat jo'ja chiqarmaydi");
  const miqdor = donaOqi(t.kochirilgan, "Ko'chirilgan");
  // This must come before the space check, which takes `miqdor` as present.
  const xato = inkubatorKochirishXatosi({
    manbaApparatId: i.apparatId,
    qabulApparatId: qabul.id,
    kochirilgan: miqdor,
    apparatdagi,
  });
  if (xato) throw notogri(xato);
  // A machine for 5000 eggs that holds 4200 has room for 800, so 801 are refused. One that is over
  // its capacity counts as having 0 free, not a negative number.
  const bosh = Math.max(0, qabul.sigim - apparatBandi(d.x, qabul.id));
  if (miqdor! > bosh) throw notogri(`Apparatda bo'sh joy ${bosh} tuxum`);
  // The new machine is named in the event; `apparatId` on the hatching batch stays the one it was
  // set in.
  d.hodisa({
    tur: "INK_KOCHIRISH",
    birlikId: i.id,
    sana: ishKuni(d, i, t),
    soat: soatOqi(t.soat),
    apparatId: qabul.id,
    miqdor: miqdor!,
    lotoklar: majburiy(t.lotoklar, "Lotoklarni yozing"),
  });
}

export function inkChiqishYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana<"chiqish">): void {
  const { chiqish, apparatdagi, qoyilgan } = inkubatsiyaAhvoli(d.x, i);
  // A hatch is written once for the whole batch, so a second one would double the head count.
  if (chiqish) throw yopiq("Jo'ja chiqishi allaqachon yozilgan");
  const son = {
    uruglangan: donaOqi(t.uruglangan, "Urug'langan"),
    chiqqanJami: donaOqi(t.chiqqanJami, "Chiqqan"),
    soglom: donaOqi(t.soglom, "Sog'lom"),
    saralangan: donaOqi(t.saralangan, "Saralangan"),
  };
  const xato = chiqishXatosi({ ...son, qoyilgan, apparatdagi });
  if (xato) throw notogri(xato);
  const { uruglangan, chiqqanJami, soglom, saralangan } = son;
  const kun = { birlikId: i.id, sana: ishKuni(d, i, t) };
  // `uruglangan` may be left empty and is stored as null; the other three counts are needed.
  const yozuv = d.hodisa({
    ...kun,
    tur: "CHIQISH",
    uruglangan,
    chiqqanJami: chiqqanJami!,
    soglom: soglom!,
    saralangan: saralangan!,
  });
  // Only healthy chicks enter the head count: of 900 hatched with 870 healthy, 870 can be
  // distributed. It is written second because it points to the hatch event.
  d.hodisa({ ...kun, tur: "BOSH", turi: "KELDI", bosh: soglom!, asosId: yozuv.id });
}

/** Healthy chicks go to a broiler batch, back to the customer, or are lost. Sold ones leave with their sale. */
export function taqsimlashYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana<"taqsimlash">): void {
  const { mijozQabul } = inkubatsiyaAhvoli(d.x, i);
  const bosh = musbatDona(t.bosh, "Bosh soni");
  const qoldi = tirikBosh(d.x, i.id);
  // Null means that no hatch was written, while 0 means that all chicks have gone; the latter is
  // left to the next check.
  if (qoldi === null) throw notogri("Jo'ja chiqishi yozilmagan");
  if (!taqsimlashMumkinmi(qoldi, bosh))
    throw new Rad(409, "JOJA_YETMAYDI", `Taqsimlanmagan ${qoldi} bosh jo'ja qolgan`);
  const sana = sanaKaliti(d.lahza);
  // Shared by all the ways out. The day is that of writing, not one from the form.
  const ketdi = { tur: "BOSH", birlikId: i.id, sana, bosh } as const;
  if (t.turi === "NOBUD") {
    d.hodisa({ ...ketdi, turi: "NOBUD" });
  } else if (t.turi === "MIJOZGA") {
    // Chicks from a customer's eggs can only go back to him or be lost, and the farm's own can't
    // be handed over this way. The broiler branch holds the other half of this rule.
    if (!mijozQabul) throw notogri("Bu jo'ja mijozniki emas");
    d.hodisa({ ...ketdi, turi: "KOCHIRILIB_KETDI", manzilId: mijozQabul.mijozId });
  } else if (t.turi === "BROYLER_PARTIYASIGA") {
    if (mijozQabul) throw notogri("Jo'ja mijozniki — faqat o'ziga topshiriladi");
    const partiya = d.x.partiyalar.find((p) => p.id === t.targetBatchId && partiyaFaolmi(p));
    if (!partiya) throw notogri("Ochiq broyler partiyasini tanlang");
    const masulId = majburiy(t.masulUserId, "Mas'ulni tanlang");
    // The first chicks to come set the batch's arrival day; later transfers leave it alone. This
    // must run before the arrival event below, after which the head count is no longer null.
    if (tirikBosh(d.x, partiya.id) === null) d.ozgartir(partiya, { kelganSana: sana });
    // A transfer is a pair of events of equal size: 200 chicks leave the hatching batch and 200
    // arrive in the broiler batch. The first names its target by `manzilId`, the second points
    // back by `asosId`, so it has to be written after it.
    const chiqdi = d.hodisa({ ...ketdi, turi: "KOCHIRILIB_KETDI", manzilId: partiya.id, masulId });
    d.hodisa({ ...ketdi, birlikId: partiya.id, turi: "KELDI", asosId: chiqdi.id });
  } else throw notogri("Taqsimot turini tanlang");
}
