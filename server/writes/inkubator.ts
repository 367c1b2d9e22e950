import { taqsimlashMumkinmi } from "@/domain/core/inkubatorNatijasi";
import {
  APPARAT_HOLATLARI,
  APPARAT_VAZIFALARI,
  AYLANTIRISH_HOLATLARI,
  chiqishXatosi,
  FAVQULODDA_HOLATLAR,
  inkubatorKochirishXatosi,
  qoyishXatosi,
  TEKSHIRUV_USULLARI,
  tekshiruvNatijasi,
} from "@/domain/core/inkubatsiya";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { kunQosh, sanaKaliti, soatMinutMi } from "@/domain/core/sana";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import { yangiId } from "../id";
import { qoldiqMing, tirikBosh, type Yozuvchi } from "../ledger";
import { donaOqi, matnOqi, mingOqi, musbatDona, sanaOqi, tiyinOqi } from "../oqish";
import type { Apparat, Inkubatsiya, Lot, MijozTuxumi, Xojalik } from "../turlar";
import { apparatBandi, inkubatsiyaAhvoli, mijozTuxumQoldigi } from "../views/inkubatsiyaAhvoli";
import { notogri, Rad, topilmadi } from "../xato";
import { sotuvYoz } from "./hujjat";
import { nasllimi, qoyilishgaTayyor, tuxumLoti } from "./tuxum";

type Tana = Record<string, unknown>;

function majburiy(x: unknown, xabar: string, engKop = 60): string {
  const matn = matnOqi(x, engKop);
  if (matn === null) throw notogri(xabar);
  return matn;
}

function tanlov(royxat: readonly KalitNom[], x: unknown, xabar: string): string {
  const topilgan = royxat.find((r) => r.kalit === x);
  if (!topilgan) throw notogri(xabar);
  return topilgan.kalit;
}

function soatOqi(x: unknown): string {
  if (typeof x !== "string" || !soatMinutMi(x)) throw notogri("Vaqt SS:DD ko'rinishida bo'lsin");
  return x;
}

function kunOqi(d: Yozuvchi, x: unknown, dan: SanaKalit = ""): SanaKalit {
  const bugun = sanaKaliti(d.lahza);
  const sana = sanaOqi(x) ?? bugun;
  if (sana > bugun) throw notogri("Kelgusi kunga yozib bo'lmaydi");
  if (sana < dan) throw notogri("Tuxum qo'yilgan kundan oldinga yozib bo'lmaydi");
  return sana;
}

function apparatTop(x: Xojalik, id: unknown, xabar = "Apparatni tanlang"): Apparat {
  const apparat = x.apparatlar.find((a) => a.id === id);
  if (!apparat) throw notogri(xabar);
  return apparat;
}

export function apparatYoz(d: Yozuvchi, t: Tana): Apparat {
  const nom = majburiy(t.nom, "Apparat nomini kiriting");
  // Reserves and lists know a machine by its name
  if (d.x.apparatlar.some((a) => a.nom === nom)) throw new Rad(409, "NOM_BAND", "Bu nom band");
  return d.qosh(d.x.apparatlar, {
    id: yangiId(),
    nom,
    vazifa: tanlov(APPARAT_VAZIFALARI, t.vazifa, "Vazifasini tanlang"),
    sigim: musbatDona(t.sigim, "Sig'im"),
    joylashuv: majburiy(t.joylashuv, "Joylashuvni yozing"),
    lotoklar: matnOqi(t.lotoklar, 60),
    masulId: majburiy(t.masulUserId, "Mas'ulni tanlang"),
    holat: tanlov(APPARAT_HOLATLARI, t.holat, "Holatini tanlang"),
    oxirgiXizmat: null,
  });
}

/** A customer's eggs come in; the price of the service is owed at once and never changes with the hatch. */
export function mijozTuxumYoz(d: Yozuvchi, t: Tana): MijozTuxumi {
  const mijoz = d.x.mijozlar.find((m) => m.id === t.mijozId);
  if (!mijoz) throw notogri("Mijozni tanlang");
  const sana = kunOqi(d, t.sana);
  const soni = musbatDona(t.soni, "Tuxum soni");
  const lot = majburiy(t.lot, "Qabul lotini yozing");
  const summaTiyin = tiyinOqi(t.xizmatHaqiTiyin, "Xizmat summasi");
  if (summaTiyin === null) throw notogri("Xizmat summasini kiriting");
  const hujjat = sotuvYoz(d, {
    sana,
    mijozId: mijoz.id,
    qatorlar: [{ nom: `Inkubatsiya xizmati · ${lot}`, summaTiyin }],
  });
  const yuk = { lot, sana, soni, nasl: matnOqi(t.nasl, 60), izoh: matnOqi(t.izoh) };
  return d.qosh(d.x.mijozTuxumlari, { id: yangiId(), mijozId: mijoz.id, hujjatId: hujjat.id, ...yuk });
}

interface Olish {
  lotId: string | null;
  mijozQabulId: string | null;
  miqdor: number;
}

/** Eggs leave a lot for the machine, from wherever they lie. */
function lotdanOl(d: Yozuvchi, lot: Lot, dona: number, sana: SanaKalit, asosId: string): void {
  let qoldi = dona * 1000;
  const ol = (omborId: string, ming: number) => {
    if (ming <= 0) return;
    const yuk = { mahsulotId: lot.mahsulotId, lotId: lot.id, omborId, birlikId: asosId };
    d.ombor({ ...yuk, sana, turi: "CHIQIM", ming, hujjatTuri: "INCUBATION" });
    qoldi -= ming;
  };
  for (const { id } of d.x.omborlar)
    ol(id, Math.min(qoldi, qoldiqMing(d.x, lot.mahsulotId, { lotId: lot.id, omborId: id })));
}

function manbaOqi(d: Yozuvchi, m: Tana): Olish {
  const miqdor = musbatDona(m.miqdor, "Manba soni");
  const yetmaydi = (maks: number) => {
    if (miqdor > maks) throw new Rad(409, "TUXUM_YETMAYDI", `Manbada ${maks} tuxum qolgan`);
  };
  if (m.mijozQabulId !== undefined) {
    const qabul = d.x.mijozTuxumlari.find((q) => q.id === m.mijozQabulId);
    if (!qabul) throw topilmadi("Mijoz tuxumi topilmadi");
    yetmaydi(mijozTuxumQoldigi(d.x, qabul));
    return { lotId: null, mijozQabulId: qabul.id, miqdor };
  }
  const rezervdami = m.rezervId !== undefined;
  const lot = d.x.lotlar.find(
    (l) =>
      nasllimi(d.x, l) &&
      (rezervdami ? tuxumLoti(l).rezervlar.some((r) => r.id === m.rezervId) : l.id === m.eggLotId),
  );
  if (!lot) throw topilmadi("Naslli tuxum partiyasi topilmadi");
  if (rezervdami) {
    const { rezervlar } = tuxumLoti(lot);
    const rezerv = rezervlar.find((r) => r.id === m.rezervId)!;
    yetmaydi(rezerv.miqdor);
    // What a setting leaves of a reserve stays reserved
    const qoldi = { ...rezerv, miqdor: rezerv.miqdor - miqdor };
    d.ozgartir(tuxumLoti(lot), {
      rezervlar: rezervlar.flatMap((r) => (r !== rezerv ? r : qoldi.miqdor > 0 ? qoldi : [])),
    });
  } else yetmaydi(qoyilishgaTayyor(d.x, lot));
  return { lotId: lot.id, mijozQabulId: null, miqdor };
}

/** Eggs go into a machine. The farm's own leave the stock here, once. */
export function qoyishYoz(d: Yozuvchi, t: Tana): Inkubatsiya {
  const sana = kunOqi(d, t.sana);
  const soat = soatOqi(t.soat);
  const apparat = apparatTop(d.x, t.apparatId);
  if (apparat.vazifa === "CHIQARISH") throw notogri("Bu apparat faqat jo'ja chiqarish uchun");
  const xom = Array.isArray(t.manbalar) ? (t.manbalar as Tana[]) : [];
  const xato = qoyishXatosi({
    jami: donaOqi(t.jami, "Jami"),
    manbalar: xom.map((m) => donaOqi(m.miqdor, "Manba soni")),
    sigim: apparat.sigim,
    band: apparatBandi(d.x, apparat.id),
  });
  if (xato) throw notogri(xato);
  const kochirishReja = sanaOqi(t.kochirishRejaSana) ?? kunQosh(sana, 18);
  const chiqishReja = sanaOqi(t.chiqishRejaSana) ?? kunQosh(sana, 21);
  if (kochirishReja < sana || chiqishReja < kochirishReja) throw notogri("Reja sanalari tartibsiz");
  const id = yangiId();
  const manbalar = xom.map((m) => {
    const olish = manbaOqi(d, m);
    const lot = d.x.lotlar.find((l) => l.id === olish.lotId);
    if (lot) lotdanOl(d, lot, olish.miqdor, sana, id);
    return { id: yangiId(), ...olish };
  });
  const egalar = new Set(
    manbalar.map((m) => d.x.mijozTuxumlari.find((q) => q.id === m.mijozQabulId)?.mijozId ?? null),
  );
  if (egalar.size > 1) throw notogri("Bir qo'yishda faqat bir egasining tuxumi bo'lsin");
  const raqam = Math.max(0, ...d.x.inkubatsiyalar.map((i) => Number(i.kod.slice(2)) || 0)) + 1;
  return d.qosh(d.x.inkubatsiyalar, {
    id,
    kod: `I-${String(raqam).padStart(2, "0")}`,
    apparatId: apparat.id,
    qoyilganSana: sana,
    soat,
    lotoklar: majburiy(t.lotoklar, "Lotoklarni yozing"),
    kochirishReja,
    chiqishReja,
    manbalar,
  });
}

const yopiq = (xabar: string) => new Rad(409, "BOSQICH_OTGAN", xabar);

export function tekshiruvYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana): void {
  const { holat, apparatdagi } = inkubatsiyaAhvoli(d.x, i);
  if (holat !== "QOYILDI" && holat !== "TEKSHIRILDI") throw yopiq("Tuxum chiqarishga ko'chirilgan");
  const son = {
    tekshirilgan: donaOqi(t.tekshirilgan, "Tekshirilgan"),
    tiniq: donaOqi(t.tiniq, "Tiniq"),
    toxtagan: donaOqi(t.toxtagan, "To'xtagan"),
  };
  const qamrov = String(t.qamrov);
  const { xato, ajratilgan } = tekshiruvNatijasi({ ...son, qamrov, apparatdagi });
  if (xato) throw notogri(xato);
  d.hodisa({
    tur: "OVOSKOP",
    birlikId: i.id,
    sana: kunOqi(d, t.sana, i.qoyilganSana),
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

export function muhitYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana): void {
  if (inkubatsiyaAhvoli(d.x, i).chiqish) throw yopiq("Jo'ja chiqishi yozilgan");
  const olchov = (x: unknown, nom: string) => {
    if (mingOqi(x, nom) === null) throw notogri(`${nom} kiriting`);
    return String(x);
  };
  d.hodisa({
    tur: "MUHIT",
    birlikId: i.id,
    sana: kunOqi(d, t.sana, i.qoyilganSana),
    soat: soatOqi(t.soat),
    haroratC: olchov(t.haroratC, "Harorat"),
    namlik: olchov(t.namlik, "Namlik"),
    aylantirish: tanlov(AYLANTIRISH_HOLATLARI, t.aylantirish, "Aylantirish holatini tanlang"),
    favqulodda: tanlov(FAVQULODDA_HOLATLAR, t.favqulodda, "Favqulodda holatni tanlang"),
    izoh: matnOqi(t.izoh),
  });
}

export function inkKochirishYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana): void {
  const { holat, apparatdagi } = inkubatsiyaAhvoli(d.x, i);
  if (holat !== "QOYILDI" && holat !== "TEKSHIRILDI") throw yopiq("Tuxum allaqachon ko'chirilgan");
  const qabul = apparatTop(d.x, t.qabulApparatId, "Qabul apparatini tanlang");
  if (qabul.vazifa === "QOYISH") throw notogri("Bu apparat jo'ja chiqarmaydi");
  const miqdor = donaOqi(t.kochirilgan, "Ko'chirilgan");
  const xato = inkubatorKochirishXatosi({
    manbaApparatId: i.apparatId,
    qabulApparatId: qabul.id,
    kochirilgan: miqdor,
    apparatdagi,
  });
  if (xato) throw notogri(xato);
  const bosh = Math.max(0, qabul.sigim - apparatBandi(d.x, qabul.id));
  if (miqdor! > bosh) throw notogri(`Apparatda bo'sh joy ${bosh} tuxum`);
  d.hodisa({
    tur: "INK_KOCHIRISH",
    birlikId: i.id,
    sana: kunOqi(d, t.sana, i.qoyilganSana),
    soat: soatOqi(t.soat),
    apparatId: qabul.id,
    miqdor: miqdor!,
    lotoklar: majburiy(t.lotoklar, "Lotoklarni yozing"),
  });
}

export function inkChiqishYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana): void {
  const { chiqish, apparatdagi, qoyilgan } = inkubatsiyaAhvoli(d.x, i);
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
  const kun = { birlikId: i.id, sana: kunOqi(d, t.sana, i.qoyilganSana) };
  const yozuv = d.hodisa({
    ...kun,
    tur: "CHIQISH",
    uruglangan,
    chiqqanJami: chiqqanJami!,
    soglom: soglom!,
    saralangan: saralangan!,
  });
  d.hodisa({ ...kun, tur: "BOSH", turi: "KELDI", bosh: soglom!, asosId: yozuv.id });
}

/** Healthy chicks go to a broiler batch, back to the customer, or are lost. Sold ones leave with their sale. */
export function taqsimlashYoz(d: Yozuvchi, i: Inkubatsiya, t: Tana): void {
  const { mijozQabul } = inkubatsiyaAhvoli(d.x, i);
  const bosh = musbatDona(t.bosh, "Bosh soni");
  const qoldi = tirikBosh(d.x, i.id);
  if (qoldi === null) throw notogri("Jo'ja chiqishi yozilmagan");
  if (!taqsimlashMumkinmi(qoldi, bosh))
    throw new Rad(409, "JOJA_YETMAYDI", `Taqsimlanmagan ${qoldi} bosh jo'ja qolgan`);
  const sana = sanaKaliti(d.lahza);
  const ketdi = { tur: "BOSH", birlikId: i.id, sana, bosh } as const;
  if (t.turi === "NOBUD") {
    d.hodisa({ ...ketdi, turi: "NOBUD" });
  } else if (t.turi === "MIJOZGA") {
    if (!mijozQabul) throw notogri("Bu jo'ja mijozniki emas");
    d.hodisa({ ...ketdi, turi: "KOCHIRILIB_KETDI", manzilId: mijozQabul.mijozId });
  } else if (t.turi === "BROYLER_PARTIYASIGA") {
    if (mijozQabul) throw notogri("Jo'ja mijozniki — faqat o'ziga topshiriladi");
    const partiya = d.x.partiyalar.find((p) => p.id === t.targetBatchId && partiyaFaolmi(p));
    if (!partiya) throw notogri("Ochiq broyler partiyasini tanlang");
    const masulId = majburiy(t.masulUserId, "Mas'ulni tanlang");
    if (tirikBosh(d.x, partiya.id) === null) d.ozgartir(partiya, { kelganSana: sana });
    const chiqdi = d.hodisa({ ...ketdi, turi: "KOCHIRILIB_KETDI", manzilId: partiya.id, masulId });
    d.hodisa({ ...ketdi, birlikId: partiya.id, turi: "KELDI", asosId: chiqdi.id });
  } else throw notogri("Taqsimot turini tanlang");
}
