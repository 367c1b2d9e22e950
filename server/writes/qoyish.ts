import type {
  ApparatTanasi,
  MijozTuxumiTanasi,
  QoyishManbasiTanasi,
  QoyishTanasi,
} from "@/data/hatchery/javoblar";
import { APPARAT_HOLATLARI, APPARAT_VAZIFALARI, qoyishXatosi } from "@/domain/core/inkubatsiya";
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { yangiId } from "../id";
import { qoldiqMing, type Yozuvchi } from "../ledger";
import { donaOqi, type Kelgan, kunOqi, majburiy, matnOqi, musbatDona, sanaOqi, tiyinOqi } from "../oqish";
import type { Apparat, Inkubatsiya, Lot, MijozTuxumi } from "../turlar";
import { apparatBandi, mijozTuxumQoldigi } from "../views/inkubatsiyaAhvoli";
import { notogri, Rad, topilmadi } from "../xato";
import { yonalishQosh } from "./birlik";
import { sotuvYoz } from "./hujjat";
import { apparatTop, soatOqi, tanlov } from "./inkubatorOqish";
import { lotdagiDona, nasllimi, qoyilishgaTayyor, tuxumLoti } from "./tuxum";

export function apparatYoz(d: Yozuvchi, t: Kelgan<ApparatTanasi>): Apparat {
  const nom = majburiy(t.nom, "Apparat nomini kiriting");
  // Reserves and lists know a machine by its name
  if (d.x.apparatlar.some((a) => a.nom === nom)) throw new Rad(409, "NOM_BAND", "Bu nom band");
  const apparat = d.qosh<Apparat>(d.x.apparatlar, {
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
  yonalishQosh(d, "INKUBATOR");
  return apparat;
}

/** A customer's eggs come in; the price of the service is owed at once and never changes with the hatch. */
export function mijozTuxumYoz(d: Yozuvchi, t: Kelgan<MijozTuxumiTanasi>): MijozTuxumi {
  const mijoz = d.x.mijozlar.find((m) => m.id === t.mijozId);
  if (!mijoz) throw notogri("Mijozni tanlang");
  const sana = kunOqi(t.sana, d.lahza);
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

function manbaOqi(d: Yozuvchi, m: Kelgan<QoyishManbasiTanasi>): Olish {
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
    // A plan holds no eggs: they may have been written off since
    yetmaydi(Math.min(rezerv.miqdor, lotdagiDona(d.x, lot)));
    // What a setting leaves of a reserve stays reserved
    const qoldi = { ...rezerv, miqdor: rezerv.miqdor - miqdor };
    d.ozgartir(tuxumLoti(lot), {
      rezervlar: rezervlar.flatMap((r) => (r !== rezerv ? r : qoldi.miqdor > 0 ? qoldi : [])),
    });
  } else yetmaydi(qoyilishgaTayyor(d.x, lot));
  return { lotId: lot.id, mijozQabulId: null, miqdor };
}

/** Eggs go into a machine. The farm's own leave the stock here, once. */
export function qoyishYoz(d: Yozuvchi, t: Kelgan<QoyishTanasi>): Inkubatsiya {
  const sana = kunOqi(t.sana, d.lahza);
  const soat = soatOqi(t.soat);
  const apparat = apparatTop(d.x, t.apparatId);
  if (apparat.vazifa === "CHIQARISH") throw notogri("Bu apparat faqat jo'ja chiqarish uchun");
  const xom = Array.isArray(t.manbalar) ? (t.manbalar as Kelgan<QoyishManbasiTanasi>[]) : [];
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
  if (t.egasi !== (egalar.has(null) ? "OZ" : "MIJOZ")) throw notogri("Tuxum egasini tanlang");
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
