import type {
  GoshtSotuvTanasi,
  SoyishBekorTanasi,
  SoyishTanasi,
  SoyishTasdiqTanasi,
  TortishBekorTanasi,
  TortishTanasi,
  TortishTuzatishTanasi,
} from "@/data/slaughter/javoblar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { qatorSummasi } from "@/domain/core/pul";
import { sanaKaliti } from "@/domain/core/sana";
import {
  GOSHT_MAHSULOTLARI,
  goshtTemplateKey,
  mingdanKgMatn,
  SOYISH_XARAJAT_TANLOVLARI,
  SOYISH_XARAJAT_TOLANGAN,
  soyishBalansi,
  soyishBekorXarajati,
  tolovRejimi,
  tortishHisobla,
} from "@/domain/core/soyish";
import { OZ_SEXIMIZ, soyishBoshXatosi } from "@/domain/trade/soyishFormasi";
import { yangiId } from "../id";
import {
  type Hodisa,
  type Hujjat,
  type HujjatQatori,
  hodisalar,
  hujjatPuli,
  tirikBosh,
  type Yozuvchi,
  yozuvTop,
} from "../ledger";
import {
  type Kelgan,
  kunOqi,
  matnOqi,
  mingOqi,
  musbatDona,
  musbatMing,
  musbatTiyin,
  tiyinOqi,
} from "../oqish";
import type { Mahsulot, Partiya, Xojalik } from "../turlar";
import { notogri, Rad, topilmadi } from "../xato";
import { xarajatYoz } from "./hujjat";
import { taminotchiOqi } from "./kelish";
import { savdoYoz } from "./savdo";

export type Tortish = Hodisa<"TORTISH">;

/** What a slaughter's document keeps beside its line, which names the batch and the heads. */
export interface SoyishHoli {
  holat: "QORALAMA" | "OMBORGA" | "BEKOR";
  tirikMing: number;
  ijrochi: string;
  omborId: string;
  saqlashJoyi: string | null;
  tasdiq: { kimId: string; lahza: number } | null;
}

const SOYUVCHI_KALITI = "expense.service.slaughter";

export const soyishHoli = (h: Hujjat): SoyishHoli => h.tafsilot as SoyishHoli;

export function soyishTop(x: Xojalik, id: string | null | undefined): Hujjat {
  const hujjat = yozuvTop(x, "HUJJAT", id);
  if (hujjat.turi !== "SOYISH") throw topilmadi("So'yish topilmadi");
  return hujjat;
}

/** The fee's document, as long as it stands. */
export const soyishXarajati = (x: Xojalik, soyishId: string): Hujjat | undefined =>
  x.daftar.hujjatlar.find((h) => h.turi === "XARAJAT" && h.asosId === soyishId && !h.bekor);

/** All weighings under a slaughter or a sale on its way, corrected and cancelled ones too. */
export const tortishlar = (x: Xojalik, manbaId: string): Tortish[] => hodisalar(x, manbaId, "TORTISH");

export const qismMing = (qatorlar: readonly Tortish[], mahsulot: string): number =>
  qatorlar.reduce((s, t) => (t.holat === "FAOL" && t.mahsulot === mahsulot ? s + t.ming : s), 0);

function qoralamami(h: Hujjat): void {
  if (soyishHoli(h).holat !== "QORALAMA")
    throw new Rad(409, "SOYISH_YAKUNLANGAN", "So'yish allaqachon yakunlangan yoki bekor qilingan");
}

/** Step 1: the birds stay in their batch, and only the fee is booked. */
export function soyishOch(d: Yozuvchi, p: Partiya, t: Kelgan<SoyishTanasi>): Hujjat {
  const sana = kunOqi(t.sana, d.lahza);
  const bosh = musbatDona(t.bosh, "Bosh");
  const boshXatosi = soyishBoshXatosi(bosh, tirikBosh(d.x, p.id) ?? 0);
  if (boshXatosi) throw notogri(boshXatosi);
  const ijrochi = matnOqi(t.ijrochi, 80);
  if (ijrochi === null) throw notogri("Kim so'yishini yozing");
  const omborId = matnOqi(t.omborId);
  if (omborId === null || !d.x.omborlar.some((o) => o.id === omborId)) throw notogri("Omborni tanlang");
  const holi: SoyishHoli = {
    holat: "QORALAMA",
    tirikMing: musbatMing(t.tirikVaznKg, "Tirik vazn"),
    ijrochi,
    omborId,
    saqlashJoyi: null,
    tasdiq: null,
  };
  const qator = { nom: "So'yish", birlikId: p.id, bosh, summaTiyin: 0 };
  const soyish = d.hujjat({ turi: "SOYISH", sana, qatorlar: [qator], tafsilot: holi });

  const summaTiyin = tiyinOqi(t.xarajatTiyin, "Xarajat") ?? 0;
  if (summaTiyin === 0) return soyish;
  const hisobId = matnOqi(t.kassaId);
  const ozi = ijrochi === OZ_SEXIMIZ;
  if (ozi && hisobId === null) throw notogri("Hisobni tanlang");
  const toifaId = d.x.toifalar.find((y) => y.templateKey === SOYUVCHI_KALITI)?.id ?? "";
  xarajatYoz(d, {
    sana,
    toifaId,
    summaTiyin,
    birlikId: p.id,
    asosId: soyish.id,
    izoh: soyish.raqam,
    taminotchiId: ozi ? null : taminotchiOqi(d, null, ijrochi),
    tolovlar: hisobId === null ? [] : [{ hisobId, summaTiyin }],
  });
  return soyish;
}

/** The farm's product for a meat part, made with the first lot that holds it. */
function qismMahsuloti(d: Yozuvchi, { kalit, nom }: (typeof GOSHT_MAHSULOTLARI)[number]): Mahsulot {
  const templateKey = goshtTemplateKey(kalit);
  return (
    d.x.mahsulotlar.find((m) => m.templateKey === templateKey) ??
    d.qosh(d.x.mahsulotlar, { id: yangiId(), nom, toifa: "GOSHT", birlik: "KG", templateKey })
  );
}

/** Step 2: the birds leave their batch, and every weighed part enters the store under the slaughter's lot. */
export function soyishTasdiqla(d: Yozuvchi, soyish: Hujjat, t: Kelgan<SoyishTasdiqTanasi>): void {
  qoralamami(soyish);
  if (t.yakunlash !== "OMBORGA") throw notogri("Go'sht qayerga kirishini tanlang");
  const { x } = d;
  const holi = soyishHoli(soyish);
  const qatorlar = tortishlar(x, soyish.id);
  const qismlar = GOSHT_MAHSULOTLARI.map((m) => ({ m, ming: qismMing(qatorlar, m.kalit) })).filter(
    (q) => q.ming > 0,
  );
  const yoqotish = mingOqi(t.yoqotishKg, "Yo'qotish");
  const balans = soyishBalansi(
    mingdanKgMatn(holi.tirikMing),
    qismlar.map((q) => q.ming),
    yoqotish === null ? null : mingdanBirdanMiqdor(yoqotish),
  );
  if (balans.xato) throw notogri(balans.xato);
  const saqlashJoyi = matnOqi(t.saqlashJoyi, 80);
  if (saqlashJoyi === null) throw notogri("Omborni kiriting");

  const { id: lotId, sana } = soyish;
  const { birlikId, bosh } = soyish.qatorlar[0]!;
  d.hodisa({ tur: "BOSH", birlikId: birlikId!, sana, turi: "SOYILDI", bosh: bosh!, asosId: lotId });
  for (const { m, ming } of qismlar) {
    const { id: mahsulotId } = qismMahsuloti(d, m);
    d.qosh(x.lotlar, { id: lotId, kod: lotKodi(soyish), mahsulotId, sana, birlikId: birlikId! });
    d.ombor({
      mahsulotId,
      omborId: holi.omborId,
      lotId,
      sana,
      ming,
      turi: "KIRIM",
      hujjatTuri: "SLAUGHTER",
      asosId: lotId,
    });
  }
  const tasdiq = { kimId: d.kimId, lahza: d.lahza };
  d.ozgartir(soyish, { tafsilot: { ...holi, holat: "OMBORGA", saqlashJoyi, tasdiq } satisfies SoyishHoli });
}

export const lotKodi = (soyish: Hujjat): string => soyish.raqam.replace(/^SY-/, "GL-");

/** A draft that came to nothing. What was paid for it came back, or stays as the price of the service. */
export function soyishBekorla(
  d: Yozuvchi,
  soyish: Hujjat,
  t: Kelgan<SoyishBekorTanasi>,
  qaytaradi: boolean,
): void {
  qoralamami(soyish);
  const sabab = matnOqi(t.sabab, 200);
  if (sabab === null) throw notogri("Sababini yozing");
  const xarajat = soyishXarajati(d.x, soyish.id);
  if (xarajat) {
    const { jamiTiyin, tolanganTiyin } = hujjatPuli(d.x, xarajat.id);
    const tanlov = SOYISH_XARAJAT_TANLOVLARI.find((k) => k === t.xarajat) ?? null;
    if (tolanganTiyin > 0 && tanlov === "QAYTARILDI" && !qaytaradi)
      throw new Rad(403, "RUXSAT_YOQ", "Bu amal uchun ruxsat yo'q");
    const qoladi = soyishBekorXarajati(jamiTiyin, tolanganTiyin, tanlov);
    if (!qoladi) throw notogri(SOYISH_XARAJAT_TOLANGAN);
    if (qoladi.summaTiyin === 0) {
      d.bekor(xarajat, sabab);
      // Later payments belong to a document of their own
      for (const p of d.x.daftar.pul) if (p.hujjatId === xarajat.id && !p.bekor) d.bekor(p, sabab);
    } else if (qoladi.summaTiyin !== jamiTiyin) {
      d.iz(xarajat, "summa", jamiTiyin, qoladi.summaTiyin, sabab);
      d.ozgartir<HujjatQatori>(xarajat.qatorlar[0]!, { summaTiyin: qoladi.summaTiyin });
    }
  }
  d.iz(soyish, "holat", "QORALAMA", "BEKOR", sabab);
  d.ozgartir(soyish, { tafsilot: { ...soyishHoli(soyish), holat: "BEKOR" } satisfies SoyishHoli });
}

// ——— The scale ———

function vaznOqi(t: Kelgan<TortishTanasi>) {
  const usul = t.usul === "BRUTTO_TARA" ? "BRUTTO_TARA" : "SOF";
  const kg = (x: unknown, nom: string) => {
    const ming = mingOqi(x, nom);
    return ming === null ? null : mingdanBirdanMiqdor(ming);
  };
  const { xato, sofMing } = tortishHisobla(usul, {
    sofKg: kg(t.sofKg, "Sof vazn"),
    bruttoKg: kg(t.bruttoKg, "Brutto"),
    taraKg: kg(t.taraKg, "Tara"),
  });
  if (sofMing === null) throw notogri(xato ?? "Vazn noto'g'ri");
  return { usul, ming: sofMing, ifoda: matnOqi(t.ifoda, 2000) } as const;
}

/** Nothing is weighed any more into a slaughter that is closed, or into a sale that was made. */
function ochiqmi(x: Xojalik, manbaId: string, lotId: string): void {
  const soyish = soyishTop(x, lotId);
  if (manbaId === lotId) {
    qoralamami(soyish);
    return;
  }
  if (soyishHoli(soyish).holat !== "OMBORGA") throw notogri("Go'sht hali omborga kirmagan");
  if (tortishlar(x, manbaId).some((t) => t.savdoId !== null))
    throw new Rad(409, "SOTUV_YAKUNLANGAN", "Bu sotuv allaqachon yozilgan");
}

const yangiTortish = (
  d: Yozuvchi,
  nima: Pick<Tortish, "birlikId" | "lotId" | "mahsulot" | "versiya" | "sabab">,
  t: Kelgan<TortishTanasi>,
): Tortish =>
  d.hodisa({
    tur: "TORTISH",
    ...nima,
    sana: sanaKaliti(d.lahza),
    holat: "FAOL",
    savdoId: null,
    ...vaznOqi(t),
  });

export function tortishYoz(d: Yozuvchi, t: Kelgan<TortishTanasi>): Tortish {
  const mahsulot = GOSHT_MAHSULOTLARI.find((m) => m.kalit === t.mahsulot)?.kalit;
  if (!mahsulot) throw notogri("Mahsulotni tanlang");
  const savdo = t.kontekst === "SAVDO";
  const lotId = matnOqi(savdo ? t.lotId : t.slaughterId);
  const birlikId = savdo ? matnOqi(t.qoralamaId, 60) : lotId;
  if (lotId === null || birlikId === null) throw notogri("So'yish topilmadi");
  ochiqmi(d.x, birlikId, lotId);
  return yangiTortish(d, { birlikId, lotId, mahsulot, versiya: 1, sabab: null }, t);
}

function faolTortish(
  d: Yozuvchi,
  id: string,
  t: Kelgan<TortishBekorTanasi>,
): { eski: Tortish; sabab: string } {
  const eski = yozuvTop(d.x, "TORTISH", id);
  ochiqmi(d.x, eski.birlikId, eski.lotId);
  if (eski.holat !== "FAOL")
    throw new Rad(409, "TORTISH_YOPIQ", "Bu tortish allaqachon tuzatilgan yoki bekor qilingan");
  const sabab = matnOqi(t.sabab, 200);
  if (sabab === null) throw notogri("Sababini yozing");
  return { eski, sabab };
}

/** The old row stays in the list, and the new one follows it. */
export function tortishTuzat(d: Yozuvchi, id: string, t: Kelgan<TortishTuzatishTanasi>): Tortish {
  const { eski, sabab } = faolTortish(d, id, t);
  d.ozgartir<Tortish>(eski, { holat: "TUZATILDI" });
  const { birlikId, lotId, mahsulot, versiya } = eski;
  return yangiTortish(d, { birlikId, lotId, mahsulot, versiya: versiya + 1, sabab }, t);
}

export function tortishBekorla(d: Yozuvchi, id: string, t: Kelgan<TortishBekorTanasi>): void {
  const { eski, sabab } = faolTortish(d, id, t);
  d.ozgartir<Tortish>(eski, { holat: "BEKOR", sabab });
}

// ——— Selling from a lot ———

/** Sells exactly what the scale holds for this sale. */
export function goshtSot(d: Yozuvchi, t: Kelgan<GoshtSotuvTanasi>): Hujjat {
  const { x } = d;
  const soyish = soyishTop(x, matnOqi(t.lotId));
  const qoralamaId = matnOqi(t.qoralamaId, 60) ?? "";
  ochiqmi(x, qoralamaId, soyish.id);
  const faol = tortishlar(x, qoralamaId).filter((y) => y.holat === "FAOL");
  if (faol.some((y) => y.mahsulot !== t.mahsulot || y.lotId !== soyish.id))
    throw notogri("Bu sotuvda boshqa qism tortilgan — o'sha qismni tanlang.");
  const miqdor = mingdanKgMatn(qismMing(faol, String(t.mahsulot)));
  if (faol.length === 0) throw notogri("Avval tarozida torting");
  const mahsulot = x.mahsulotlar.find((m) => m.templateKey === goshtTemplateKey(String(t.mahsulot)));
  if (!mahsulot) throw notogri("Mahsulot topilmadi");

  const narxTiyin = musbatTiyin(t.narxTiyin, "Narx");
  const tolov = tolovRejimi(
    String(t.tolovRejimi),
    qatorSummasi(miqdor, narxTiyin),
    tiyinOqi(t.olinganTiyin, "Olingan summa"),
  );
  if (tolov.xato) throw notogri(tolov.xato);
  const yangiMijoz = matnOqi(t.yangiMijoz, 100);
  const mijozId = yangiMijoz
    ? d.qosh(x.mijozlar, { id: yangiId(), nom: yangiMijoz, telefon: null }).id
    : matnOqi(t.mijozId);
  if (tolov.qarzTiyin && (mijozId === null || !t.muddat))
    throw notogri("Qarz qolsa mijoz va muddatni tanlang");

  const savdo = savdoYoz(d, {
    sana: t.sana,
    mijozId,
    muddat: t.muddat,
    broilerBatchId: soyish.qatorlar[0]?.birlikId,
    qatorlar: [{ turi: "GOSHT", productId: mahsulot.id, lotId: soyish.id, miqdor, narxTiyin }],
    tolanganTiyin: tolov.olinganTiyin,
    kassaId: t.kassaId,
  });
  for (const y of faol) d.ozgartir<Tortish>(y, { savdoId: savdo.id });
  return savdo;
}
