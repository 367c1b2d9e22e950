import type { HujjatVersiyasi, OrtiqchaIzi, TarixIzi } from "@/data/sales/javoblar";
import { summaYokiXato } from "@/domain/core/butun";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { qatorSummasi } from "@/domain/core/pul";
import { sanaKaliti } from "@/domain/core/sana";
import { goshtQismi } from "@/domain/core/soyish";
import { bekorSababiXatosi, partiyaYopiqXabari } from "@/domain/trade/bekor";
import { KALK_QATOR_KALITI, type KalkHodisasi, kalkJurnalTekshir } from "@/domain/trade/kalkJurnal";
import { chiqimXatosi, lotdanTaqsimla, type OmborUlushi } from "@/domain/trade/ombor";
import { qaytarishOldindanSumma } from "@/domain/trade/qaytarishSummasi";
import {
  kirimsizQatorXatosi,
  SAVDO_MAHSULOT_TOIFASI,
  savdoFoizQoyiladimi,
  savdoQatorlarJamisi,
  savdoQaytarishXatosi,
  tirikSotuvSummasi,
} from "@/domain/trade/savdo";
import { qismNomi, type SavdoTuri } from "@/domain/trade/savdoQatori";
import { sotuvTahrirFarqi, type TahrirSotuvi, tahrirMaydonMalumoti } from "@/domain/trade/sotuvTahriri";
import { qaytarishTaqsimoti } from "@/domain/trade/xarid";
import { yangiId } from "../id";
import {
  type Hujjat,
  type HujjatQatori,
  hamkorHisobi,
  hisobQoldigi,
  hujjatJami,
  hujjatPuli,
  type PulYozuvi,
  qoldiqMing,
  type Yozuvchi,
} from "../ledger";
import { kunOqi, matnOqi, mingOqi, musbatDona, musbatMing, musbatTiyin, sanaOqi, tiyinOqi } from "../oqish";
import type { Xojalik } from "../turlar";
import { mijoznikimi } from "../views/inkubatsiyaAhvoli";
import { notogri, Rad } from "../xato";
import { avansYoz, hujjatgaTolov, mablagTekshir } from "./pul";
import { sotiladiganTuxumLotlari } from "./tuxum";

type Tana = Record<string, unknown>;

/** What a sale line is beside its ledger line, whose sum is the one after all discounts. */
export interface SavdoQatorTafsiloti {
  turi: SavdoTuri | null;
  qism: string | null;
  narxBirligi: "KG" | "BOSH" | "DONA";
  yalpiTiyin: number;
  chegirmaTiyin: number;
  foiz: number | null;
  foizTiyin: number;
  jins: "URGOCHI" | "XOROZ" | null;
  /** Birds slaughtered for this line. */
  soyish: { bosh: number | null; broilerBatchId: string | null } | null;
}

export interface SavdoTafsiloti {
  /** The broiler batch that the sale is booked to. */
  partiyaId: string | null;
  chegirmaTiyin: number;
  kalk: { hodisalar: KalkHodisasi[]; lahza: number } | null;
  qatorlar: Record<string, SavdoQatorTafsiloti>;
  versiyalar: (Omit<HujjatVersiyasi, "kim" | "yaratildi"> & { kimId: string; lahza: number })[];
  izlar: (Omit<TarixIzi, "kim" | "rol" | "qachon"> & { kimId: string; lahza: number })[];
}

/** Of a sale that came without, as those of the sample farms, the ledger tells enough. */
export function savdoTafsiloti(x: Xojalik, h: Hujjat): SavdoTafsiloti {
  if (h.tafsilot) return h.tafsilot as SavdoTafsiloti;
  const qatorlar = h.qatorlar.map((q): [string, SavdoQatorTafsiloti] => {
    const tuxum = !!x.mahsulotlar.find((m) => m.id === q.mahsulotId)?.toifa.endsWith("TUXUM");
    return [
      q.id,
      {
        turi: q.bosh ? "TIRIK" : tuxum ? "TUXUM" : q.mahsulotId ? "MAHSULOT" : null,
        qism: null,
        narxBirligi: q.birlik === "KG" || q.birlik === "BOSH" ? q.birlik : "DONA",
        yalpiTiyin: q.summaTiyin,
        chegirmaTiyin: 0,
        foiz: null,
        foizTiyin: 0,
        jins: null,
        soyish: null,
      },
    ];
  });
  const partiyaId = h.qatorlar.find((q) => x.partiyalar.some((p) => p.id === q.birlikId))?.birlikId ?? null;
  return {
    partiyaId,
    chegirmaTiyin: 0,
    kalk: null,
    qatorlar: Object.fromEntries(qatorlar),
    versiyalar: [{ versiya: 1, kimId: h.kimId, lahza: h.lahza, jamiTiyin: hujjatJami(h), ortiqcha: null }],
    izlar: [],
  };
}

// ——— Reading a sheet ———

/** The customer of a form: a listed one, a new one by name, or none. */
function mijozOqi(d: Yozuvchi, t: Tana): string | null {
  const ism = matnOqi((t.yangiMijoz as Tana | undefined)?.ism, 80);
  if (ism !== null) return d.qosh(d.x.mijozlar, { id: yangiId(), nom: ism, telefon: null }).id;
  const mijozId = matnOqi(t.mijozId);
  if (mijozId !== null && !d.x.mijozlar.some((m) => m.id === mijozId)) throw notogri("Mijoz topilmadi");
  return mijozId;
}

const foizOqi = (x: unknown) => {
  const ming = mingOqi(x, "Chegirma");
  return ming === null ? null : mingdanBirdanMiqdor(ming);
};

type Qator = Omit<HujjatQatori, "id"> & { id: string | undefined };
type Tafsil = Pick<SavdoQatorTafsiloti, "turi" | "narxBirligi"> & Partial<SavdoQatorTafsiloti>;

/** Live birds are priced by weight or by head, everything else by its quantity. */
function qatorOqi(d: Yozuvchi, q: Tana, partiyaId: string | null): { qator: Qator; tafsil: Tafsil } {
  const { x } = d;
  const kalit = typeof q.kalit === "string" && KALK_QATOR_KALITI.test(q.kalit) ? q.kalit : undefined;
  const narxTiyin = musbatTiyin(q.narxTiyin, "Narx");
  const narxli = (miqdorMing: number) => {
    const kg = mingdanBirdanMiqdor(miqdorMing);
    const { xato, summaTiyin } = summaYokiXato(() => qatorSummasi(kg, narxTiyin));
    if (summaTiyin === null) throw notogri(xato ?? "Summa noto'g'ri");
    return { id: kalit, ming: miqdorMing, narxTiyin, summaTiyin };
  };
  if (q.turi === "TIRIK") {
    const birlikId = matnOqi(q.broilerBatchId) ?? matnOqi(q.flockId);
    if (![...x.partiyalar, ...x.podalar].some((b) => b.id === birlikId)) throw notogri("Poda topilmadi");
    const bosh = musbatDona(Number(q.bosh), "Bosh");
    const ming = mingOqi(q.vaznKg, "Vazn");
    const narxBirligi = q.narxBirligi === "BOSH" ? "BOSH" : "KG";
    const vaznKg = ming === null ? null : mingdanBirdanMiqdor(ming);
    const { xato, summaTiyin } = tirikSotuvSummasi(narxBirligi, bosh, vaznKg, narxTiyin);
    if (summaTiyin === null) throw notogri(xato ?? "Summa noto'g'ri");
    const jins = q.jins === "XOROZ" || q.jins === "URGOCHI" ? q.jins : null;
    return {
      qator: {
        id: kalit,
        nom: "Tirik tovuq",
        birlikId,
        bosh,
        ming,
        birlik: narxBirligi,
        narxTiyin,
        summaTiyin,
      },
      tafsil: { turi: "TIRIK", narxBirligi, jins },
    };
  }
  const ming = musbatMing(q.miqdor);
  if (q.kirimsiz === true) {
    const qism = matnOqi(q.qism);
    const bosh = q.soyilganBosh === null || q.soyilganBosh === undefined ? null : Number(q.soyilganBosh);
    const xato = kirimsizQatorXatosi({ qism, soyilganBosh: bosh });
    if (xato) throw notogri(xato);
    const soyilgan = matnOqi(q.broilerBatchId);
    return {
      qator: {
        ...narxli(ming),
        nom: qismNomi(qism!),
        birlikId: soyilgan ?? partiyaId,
        birlik: "KG",
      },
      tafsil: { turi: "GOSHT", narxBirligi: "KG", qism, soyish: { bosh, broilerBatchId: soyilgan } },
    };
  }
  if (q.turi === "JOJA") {
    const inkubatsiya = x.inkubatsiyalar.find((i) => i.id === q.incubationBatchId);
    if (!inkubatsiya || mijoznikimi(inkubatsiya)) throw notogri("Jo'ja partiyasi topilmadi");
    const bosh = musbatDona(ming / 1000, "Jo'ja soni");
    return {
      qator: { ...narxli(ming), nom: "Jo'ja", birlikId: inkubatsiya.id, bosh, birlik: "DONA" },
      tafsil: { turi: "JOJA", narxBirligi: "DONA" },
    };
  }
  const mahsulot = x.mahsulotlar.find((m) => m.id === q.productId);
  if (!mahsulot) throw notogri("Mahsulot topilmadi");
  const { id: mahsulotId, nom, birlik } = mahsulot;
  const turi = q.turi === "TUXUM" || q.turi === "GOSHT" ? q.turi : "MAHSULOT";
  const lotId = matnOqi(q.lotId);
  // Meat of a slaughter's lot is the income of the batch that it came from
  const birlikId = turi === "GOSHT" ? x.lotlar.find((l) => l.id === lotId)?.birlikId : null;
  return {
    qator: { ...narxli(ming), nom, mahsulotId, lotId, birlikId, birlik },
    tafsil: {
      turi,
      narxBirligi: birlik === "KG" ? "KG" : "DONA",
      qism: goshtQismi(mahsulot.templateKey),
    },
  };
}

/** A sheet as it will stand in the books; refused when the phone came to another total. */
function varaqOqi(d: Yozuvchi, t: Tana, id: string) {
  const sana = kunOqi(t.sana, d.lahza);
  const partiyaId = matnOqi(t.broilerBatchId);
  const chegirmaTiyin = tiyinOqi(t.chegirmaTiyin, "Chegirma") ?? 0;
  const oqilgan = (Array.isArray(t.qatorlar) ? (t.qatorlar as Tana[]) : []).map((q) => {
    const { qator, tafsil } = qatorOqi(d, q, partiyaId);
    const foizli = savdoFoizQoyiladimi(tafsil.turi!, tafsil.narxBirligi);
    return { qator, tafsil, summaTiyin: qator.summaTiyin, foiz: foizli ? foizOqi(q.chegirmaFoiz) : null };
  });
  const jami = savdoQatorlarJamisi(oqilgan, chegirmaTiyin);
  if (jami.xato !== null || jami.jamiTiyin === null) throw notogri(jami.xato ?? "Summa noto'g'ri");
  const kutilgan = tiyinOqi(t.kutilganJamiTiyin);
  if (kutilgan !== null && kutilgan !== jami.jamiTiyin)
    throw new Rad(409, "JAMI_FARQ", "Savdo jami o'zgardi — varaqni qayta tekshiring", {
      jamiTiyin: jami.jamiTiyin,
    });
  const jurnal = kalkJurnalTekshir(t.kalkJurnal ?? []);
  if (!jurnal.jurnal) throw notogri(jurnal.xato!);

  const tafsillar: SavdoTafsiloti["qatorlar"] = {};
  const qatorlar = oqilgan.map(({ qator, tafsil, summaTiyin }, i): HujjatQatori => {
    const hisob = jami.qatorlar[i]!;
    const qatorId = qator.id && !tafsillar[qator.id] ? qator.id : `${id}-${i + 1}`;
    tafsillar[qatorId] = {
      qism: null,
      jins: null,
      soyish: null,
      ...tafsil,
      yalpiTiyin: summaTiyin,
      chegirmaTiyin: hisob.chegirmaTiyin,
      foiz: hisob.foiz,
      foizTiyin: hisob.foizTiyin ?? 0,
    };
    return { ...qator, id: qatorId, summaTiyin: summaTiyin - hisob.chegirmaTiyin };
  });
  const hodisalar = jurnal.jurnal;
  return {
    hujjat: {
      sana,
      hamkorId: mijozOqi(d, t),
      muddat: sanaOqi(t.muddat),
      izoh: matnOqi(t.izoh),
      qatorlar,
    },
    jamiTiyin: jami.jamiTiyin,
    tafsilot: {
      partiyaId,
      chegirmaTiyin,
      kalk: hodisalar.length > 0 ? { hodisalar, lahza: d.lahza } : null,
      qatorlar: tafsillar,
    },
  };
}

// ——— What a sale moves ———

/** Where a product can be sold from: spoiled goods wait in the quality control. */
export function sotuvJoylari(x: Xojalik, mahsulotId: string, lotId?: string | null): OmborUlushi[] {
  const joylar = x.omborlar
    .filter((o) => o.turi !== "SIFAT")
    .map(({ id }) => ({
      omborId: id,
      ming: Math.max(0, qoldiqMing(x, mahsulotId, { omborId: id, ...(lotId && { lotId }) })),
    }));
  const tuxummi = x.mahsulotlar.some((m) => m.id === mahsulotId && m.toifa === "TUXUM");
  if (!lotId || !tuxummi) return joylar;
  // Eggs sold from no certain lot are gone from this one too
  let qoldi = sotiladiganTuxumLotlari(x, mahsulotId).find(({ lot }) => lot.id === lotId)?.ming ?? 0;
  return joylar.map(({ omborId, ming }) => {
    const bor = Math.min(ming, qoldi);
    qoldi -= bor;
    return { omborId, ming: bor };
  });
}

/** Goods leave the stores, birds their batch or flock. */
function mollarniChiqar(d: Yozuvchi, hujjat: Hujjat): void {
  const { sana, id: asosId } = hujjat;
  const tafsilot = savdoTafsiloti(d.x, hujjat);
  for (const q of hujjat.qatorlar) {
    const { soyish, jins } = tafsilot.qatorlar[q.id]!;
    if (soyish) {
      const { bosh, broilerBatchId: birlikId } = soyish;
      if (bosh && birlikId) d.hodisa({ tur: "BOSH", birlikId, sana, turi: "SOYILDI", bosh, asosId });
    } else if (q.mahsulotId) {
      const mahsulot = d.x.mahsulotlar.find((m) => m.id === q.mahsulotId)!;
      // The farm's own kinds, as manure, are never taken into stock
      if (mahsulot.toifa === SAVDO_MAHSULOT_TOIFASI) continue;
      const lot = q.lotId ? { lotId: q.lotId } : {};
      const joylar = sotuvJoylari(d.x, mahsulot.id, q.lotId);
      const ulushlar = lotdanTaqsimla(joylar, q.ming ?? 0);
      if (!ulushlar) {
        const bor = joylar.reduce((s, j) => s + j.ming, 0);
        throw notogri(chiqimXatosi(bor, q.ming ?? 0, mahsulot.birlik) ?? "Qoldiq yetmaydi");
      }
      for (const ulush of ulushlar)
        d.ombor({
          ...ulush,
          ...lot,
          mahsulotId: mahsulot.id,
          sana,
          turi: "CHIQIM",
          hujjatTuri: "SALE",
          asosId,
        });
    } else if (q.birlikId && q.bosh) {
      const { birlikId, bosh } = q;
      d.hodisa({
        tur: "BOSH",
        birlikId,
        sana,
        turi: "TIRIK_SOTILDI",
        bosh,
        asosId,
        ...(jins && { jins }),
      });
    }
  }
}

/** Money received with the sale; what is beyond the total waits for the customer or goes back at once. */
function pulniOl(
  d: Yozuvchi,
  hujjat: Hujjat,
  p: { tolanganTiyin: number; kassaId: string | null; ortiqchaTiyin: number; qaytar: string | null | false },
): OrtiqchaIzi | null {
  const { sana, hamkorId, id } = hujjat;
  const hisobId = p.kassaId ?? "";
  const ortiqcha = p.ortiqchaTiyin;
  const oziniki = Math.min(ortiqcha, p.tolanganTiyin);
  const avans = p.qaytar === false ? oziniki : 0;
  if (p.tolanganTiyin > avans) hujjatgaTolov(d, hujjat, { hisobId, summaTiyin: p.tolanganTiyin - avans });
  if (ortiqcha === 0) return null;
  if (p.qaytar === false) {
    if (hamkorId === null) throw notogri("To'lov savdo jamidan ko'p");
    if (avans > 0) avansYoz(d, "MIJOZ", { sana, hisobId, summaTiyin: avans, hamkorId, asosId: id });
    keyingiPulniAjrat(d, hujjat, ortiqcha - avans, null);
    return { summaTiyin: ortiqcha, usul: "AVANS", kassaId: null };
  }
  const qaytarish = p.qaytar ?? hisobId;
  mablagTekshir(d, qaytarish, ortiqcha);
  if (oziniki > 0) pulQaytar(d, hujjat, { sana, hisobId: qaytarish, summaTiyin: oziniki, asosId: id });
  keyingiPulniAjrat(d, hujjat, ortiqcha - oziniki, qaytarish);
  return { summaTiyin: ortiqcha, usul: "QAYTARISH", kassaId: qaytarish };
}

/**
 * Money that came later and that the sale needs no more: an advance, or paid back from `qaytarishId`. It belongs to
 * the payments that brought it, so that neither another edit of the sale nor its cancellation undoes it.
 */
function keyingiPulniAjrat(d: Yozuvchi, savdo: Hujjat, tiyin: number, qaytarishId: string | null): void {
  const tolovlar = d.x.daftar.pul.filter(
    (p) => !p.bekor && p.turi === "KIRIM" && p.hujjatId === savdo.id && p.asosId !== savdo.id,
  );
  let qoldi = tiyin;
  for (const tolov of tolovlar.reverse()) {
    const summaTiyin = Math.min(qoldi, tolov.summaTiyin);
    if (summaTiyin === 0) return;
    qoldi -= summaTiyin;
    const { sana, asosId } = tolov;
    if (qaytarishId !== null) {
      pulQaytar(d, savdo, { sana: savdo.sana, hisobId: qaytarishId, summaTiyin, asosId });
    } else if (summaTiyin === tolov.summaTiyin) {
      d.ozgartir(tolov, { hujjatId: null, pulTuri: "CUSTOMER_ADVANCE" });
    } else {
      d.ozgartir(tolov, { summaTiyin: tolov.summaTiyin - summaTiyin });
      const [hisobId, hamkorId] = [tolov.hisobId!, savdo.hamkorId!];
      avansYoz(d, "MIJOZ", { sana, hisobId, summaTiyin, hamkorId, asosId: asosId! });
    }
  }
}

const pulQaytar = (
  d: Yozuvchi,
  savdo: Hujjat,
  p: Pick<PulYozuvi, "sana" | "hisobId" | "summaTiyin" | "asosId">,
) => d.pul({ ...p, turi: "CHIQIM", pulTuri: "SALE_RETURN", hujjatId: savdo.id, hamkorId: savdo.hamkorId });

/** A sale sheet. Money beyond its total becomes the customer's advance when the sheet says so. */
export function savdoYoz(d: Yozuvchi, t: Tana): Hujjat {
  const id = yangiId();
  const { hujjat: asos, jamiTiyin, tafsilot } = varaqOqi(d, t, id);
  const versiya = { versiya: 1, kimId: d.kimId, lahza: d.lahza, jamiTiyin, ortiqcha: null };
  const hujjat = d.hujjat({
    ...asos,
    id,
    turi: "SAVDO",
    tafsilot: { ...tafsilot, versiyalar: [versiya], izlar: [] } satisfies SavdoTafsiloti,
  });
  mollarniChiqar(d, hujjat);
  const tolanganTiyin = tiyinOqi(t.tolanganTiyin, "To'lov") ?? 0;
  const ortiqchaTiyin = Math.max(0, tolanganTiyin - jamiTiyin);
  if (t.avansga !== true && ortiqchaTiyin > 0) throw notogri("To'lov savdo jamidan ko'p");
  pulniOl(d, hujjat, { tolanganTiyin, kassaId: matnOqi(t.kassaId), ortiqchaTiyin, qaytar: false });
  return hujjat;
}

// ——— Changing a sent sale ———

export function savdoSababi(x: unknown, amal?: string): string {
  const xato = bekorSababiXatosi(x, amal);
  if (xato) throw notogri(xato);
  return (x as string).trim();
}

export const savdoQaytarishlari = (x: Xojalik, savdoId: string): Hujjat[] =>
  x.daftar.hujjatlar.filter((h) => h.turi === "QAYTARISH" && h.hujjatId === savdoId && !h.bekor);

/** Received for the sale less what was paid back; `keyin`: only what came after it was written. */
export function savdoTolovi(x: Xojalik, savdoId: string, keyin = false): number {
  let tiyin = 0;
  for (const p of x.daftar.pul) {
    if (p.bekor || p.hujjatId !== savdoId || (keyin && p.asosId === savdoId)) continue;
    tiyin += p.turi === "KIRIM" ? p.summaTiyin : -p.summaTiyin;
  }
  return tiyin;
}

/** The fields whose changes the history keeps. */
function tahrirSotuvi(x: Xojalik, h: Hujjat): TahrirSotuvi {
  const { chegirmaTiyin, qatorlar } = savdoTafsiloti(x, h);
  const ming = (n: number | null | undefined) => (n ? mingdanBirdanMiqdor(n) : null);
  return {
    mijozId: x.mijozlar.find((m) => m.id === h.hamkorId)?.nom ?? null,
    sana: h.sana,
    muddat: h.muddat,
    izoh: h.izoh,
    chegirmaTiyin,
    jamiTiyin: hujjatJami(h),
    tolanganTiyin: savdoTolovi(x, h.id),
    qatorlar: h.qatorlar.map((q) => {
      const tirik = qatorlar[q.id]?.turi === "TIRIK";
      return {
        kalit: q.id,
        nom: q.nom,
        miqdor: tirik ? null : ming(q.ming),
        bosh: tirik ? q.bosh : null,
        vaznKg: tirik ? ming(q.ming) : null,
        narxTiyin: q.narxTiyin,
        chegirmaFoiz: qatorlar[q.id]?.foiz,
      };
    }),
  };
}

const tizimIzi = (d: Yozuvchi, maydon: "bekor" | "tahrir", versiya: number, sabab: string) => ({
  maydon,
  versiya,
  sabab,
  kimId: d.kimId,
  lahza: d.lahza,
  yorliq: "",
  tur: "tizim",
  oldingi: null,
  yangi: null,
});

/**
 * Stock, birds and money are as if the sale hadn't moved them; the document itself stays. So does an advance that
 * came with it: the sale no longer counts that money as its own.
 */
export function savdoIziniOl(d: Yozuvchi, hujjat: Hujjat, sabab: string | null): void {
  for (const y of [...d.x.daftar.idlar.values()]) {
    if (y.asosId !== hujjat.id || y.bekor) continue;
    if (y.tur === "PUL" && y.pulTuri === "CUSTOMER_ADVANCE") continue;
    d.bekor(y, sabab);
  }
}

/** Why a sale stays as it is: the result of a closed batch stands. */
export function savdoYopiqSababi(x: Xojalik, hujjat: Hujjat): string | null {
  const yopiqlar = x.partiyalar.filter((p) => !partiyaFaolmi(p));
  const sotgan = yopiqlar.filter((p) => hujjat.qatorlar.some((q) => q.birlikId === p.id));
  return partiyaYopiqXabari(sotgan.map((p) => p.kod));
}

function ochiqTekshir(x: Xojalik, hujjat: Hujjat): void {
  const yopiq = savdoYopiqSababi(x, hujjat);
  if (yopiq) throw new Rad(409, "PARTIYA_YOPILGAN", yopiq);
}

/** Asked before the sheet opens as well: nobody should fill in what will be refused. */
export function savdoTahririniTekshir(x: Xojalik, hujjat: Hujjat): void {
  if (hujjat.bekor) throw new Rad(409, "BEKOR_QILINGAN", "Sotuv bekor qilingan");
  ochiqTekshir(x, hujjat);
  if (savdoQaytarishlari(x, hujjat.id).length > 0)
    throw new Rad(409, "QAYTARISH_BOR", "Mahsuloti qaytarilgan sotuv tahrirlanmaydi");
}

/** Takes back all that the sale moved and writes it anew, under its old id and number. */
export function savdoTahrirla(d: Yozuvchi, hujjat: Hujjat, t: Tana): void {
  const { x } = d;
  const sabab = savdoSababi(t.sabab, "Tahrir");
  savdoTahririniTekshir(x, hujjat);
  const eski = tahrirSotuvi(x, hujjat);
  const { versiyalar, izlar } = savdoTafsiloti(x, hujjat);
  const keyinTiyin = savdoTolovi(x, hujjat.id, true);
  savdoIziniOl(d, hujjat, sabab);

  const yangi = varaqOqi(d, t, hujjat.id);
  const versiya = versiyalar.length + 1;
  const tafsilot: SavdoTafsiloti = { ...yangi.tafsilot, versiyalar, izlar };
  // A line that delivers an order still does
  const qatorlar = yangi.hujjat.qatorlar.map((q) => {
    const asosQatorId = hujjat.qatorlar.find((eskisi) => eskisi.id === q.id)?.asosQatorId;
    return asosQatorId ? { ...q, asosQatorId } : q;
  });
  d.ozgartir(hujjat, { ...yangi.hujjat, qatorlar, tafsilot });
  mollarniChiqar(d, hujjat);
  const jamiOlingan = tiyinOqi(t.tolanganTiyin, "To'lov") ?? 0;
  if (jamiOlingan < keyinTiyin)
    throw notogri("Sotuvga keyin to'langan pul bor — avval o'sha to'lovni bekor qiling");
  const ortiqchaTiyin = Math.max(0, jamiOlingan - yangi.jamiTiyin);
  const usuli = t.ortiqcha as Tana | undefined;
  if (ortiqchaTiyin > 0 && usuli?.usul !== "AVANS" && usuli?.usul !== "QAYTARISH")
    throw notogri("To'lov savdo jamidan ko'p");
  const ortiqcha = pulniOl(d, hujjat, {
    tolanganTiyin: jamiOlingan - keyinTiyin,
    kassaId: matnOqi(t.kassaId),
    ortiqchaTiyin,
    qaytar: usuli?.usul === "QAYTARISH" && matnOqi(usuli.qaytarishKassaId),
  });

  const { kimId, lahza } = d;
  const farqlar = sotuvTahrirFarqi(eski, tahrirSotuvi(x, hujjat)).map((f) => ({
    ...f,
    ...tahrirMaydonMalumoti(f.maydon),
    versiya,
    sabab,
    kimId,
    lahza,
  }));
  const boshi = [tizimIzi(d, "bekor", versiya - 1, sabab), tizimIzi(d, "tahrir", versiya - 1, sabab)];
  d.ozgartir(hujjat, {
    tafsilot: {
      ...tafsilot,
      izlar: [...izlar, ...boshi, ...farqlar],
      versiyalar: [...versiyalar, { versiya, kimId, lahza, jamiTiyin: yangi.jamiTiyin, ortiqcha }],
    } satisfies SavdoTafsiloti,
  });
}

/** The money that a cancelled sale gives back, and the advance that it leaves the customer with. */
export function savdoBekorPuli(x: Xojalik, hujjat: Hujjat) {
  const qaytarishlar = new Set(savdoQaytarishlari(x, hujjat.id).map((q) => q.id));
  const pullar = x.daftar.pul.filter((p) => !p.bekor && p.asosId !== null);
  const hammasi = pullar.filter((p) => p.asosId === hujjat.id);
  const avanslar = hammasi.filter((p) => p.pulTuri === "CUSTOMER_ADVANCE");
  const oziniki = hammasi.filter((p) => !avanslar.includes(p));
  const qaytganlar = pullar.filter((p) => qaytarishlar.has(p.asosId!));
  const sofTiyin = [...oziniki, ...qaytganlar].reduce(
    (s, p) => s + (p.turi === "KIRIM" ? p.summaTiyin : -p.summaTiyin),
    0,
  );
  const avansTiyin = hujjat.hamkorId === null ? 0 : hamkorHisobi(x, "MIJOZ", hujjat.hamkorId).avansTiyin;
  // What he has paid for the sale since is kept for him
  const keyinTiyin = savdoTolovi(x, hujjat.id) - Math.max(0, sofTiyin);
  const qoladiTiyin = avansTiyin - hujjatPuli(x, hujjat.id).ortiqchaTiyin + keyinTiyin;
  // Returned goods had made an advance of the sale's money, and he has got that back already
  const olganiTiyin = Math.max(0, -qoladiTiyin);
  if (olganiTiyin > 0) avanslar.push({ ...oziniki[0]!, summaTiyin: olganiTiyin });
  return {
    avanslar,
    qaytganlar,
    qaytadiTiyin: sofTiyin - olganiTiyin,
    avansQoladiTiyin: Math.max(0, qoladiTiyin),
  };
}

/** Answers whether paying the money back took an account below zero. */
export function savdoBekorla(d: Yozuvchi, hujjat: Hujjat, sabab: string): boolean {
  const { x } = d;
  ochiqTekshir(x, hujjat);
  const tafsilot = savdoTafsiloti(x, hujjat);
  const hisoblar = new Set(x.daftar.pul.filter((p) => p.asosId === hujjat.id).map((p) => p.hisobId));
  const { avanslar, qaytganlar, qaytadiTiyin } = savdoBekorPuli(x, hujjat);
  d.bekor(hujjat, sabab);
  mijozPuliniQoldir(d, hujjat, avanslar, qaytganlar, Math.max(0, -qaytadiTiyin));
  const iz = tizimIzi(d, "bekor", tafsilot.versiyalar.length, sabab);
  d.ozgartir(hujjat, { tafsilot: { ...tafsilot, izlar: [...tafsilot.izlar, iz] } });
  return [...hisoblar].some((id) => id !== null && hisobQoldigi(x, id) < 0);
}

/**
 * An advance that came with a cancelled sale stays the customer's. And what returns paid out beyond the money of
 * the sale was paid out of his later payments, which are an advance by now: it has left the cash box for good.
 */
function mijozPuliniQoldir(
  d: Yozuvchi,
  { hamkorId }: Hujjat,
  avanslar: PulYozuvi[],
  qaytganlar: PulYozuvi[],
  ortiqTiyin: number,
): void {
  if (hamkorId === null || (avanslar.length === 0 && ortiqTiyin === 0)) return;
  const { id: asosId } = d.hujjat({ turi: "TOLOV", sana: sanaKaliti(d.lahza), hamkorId, qatorlar: [] });
  for (const { sana, hisobId, summaTiyin } of avanslar)
    avansYoz(d, "MIJOZ", { sana, hisobId: hisobId!, summaTiyin, hamkorId, asosId });
  let qoldi = ortiqTiyin;
  for (const { sana, hisobId, summaTiyin: bor } of qaytganlar.toReversed()) {
    const summaTiyin = Math.min(bor, qoldi);
    qoldi -= summaTiyin;
    if (summaTiyin > 0)
      d.pul({
        sana,
        hisobId,
        summaTiyin,
        hamkorId,
        asosId,
        turi: "CHIQIM",
        pulTuri: "CUSTOMER_ADVANCE_REFUND",
      });
  }
}

/** What was returned of a line so far. */
export function qatorQaytgani(x: Xojalik, savdoId: string, qatorId: string) {
  const jami = { ming: 0, summaTiyin: 0 };
  for (const q of savdoQaytarishlari(x, savdoId).flatMap((h) => h.qatorlar)) {
    if (q.asosQatorId !== qatorId) continue;
    jami.ming += q.ming ?? 0;
    jami.summaTiyin += q.summaTiyin;
  }
  return jami;
}

export interface QaytarishTafsiloti {
  holati: string;
  omborId: string;
  usul: "QARZDAN" | "PUL";
  pulTiyin: number;
  qarzdanTiyin: number;
  avansTiyin: number;
}

/** Goods that a customer brings back: fit ones to a store, spoiled ones to the quality control. */
export function savdoQaytar(d: Yozuvchi, savdo: Hujjat, t: Tana): Hujjat {
  const { x } = d;
  if (savdo.bekor) throw new Rad(409, "BEKOR_QILINGAN", "Sotuv bekor qilingan");
  const qator = savdo.qatorlar.find((q) => q.id === t.lineId);
  const turi = qator && savdoTafsiloti(x, savdo).qatorlar[qator.id]?.turi;
  if (!qator || (turi !== "TUXUM" && turi !== "GOSHT")) throw notogri("Savdo qatori topilmadi");
  const sabab = matnOqi(t.sabab, 200);
  if (sabab === null) throw notogri("Sababni yozing");
  const ming = musbatMing(t.miqdor);
  const avvalgi = qatorQaytgani(x, savdo.id, qator.id);
  const miqdorXatosi = savdoQaytarishXatosi(ming, qator.ming ?? 0, avvalgi.ming);
  if (miqdorXatosi) throw notogri(miqdorXatosi);
  const summaTiyin = qaytarishOldindanSumma(
    {
      miqdor: mingdanBirdanMiqdor(qator.ming ?? 0),
      qaytarilganMiqdor: mingdanBirdanMiqdor(avvalgi.ming),
      qaytarilganSummaTiyin: avvalgi.summaTiyin,
    },
    ming,
    qator.summaTiyin,
  );
  const usul = t.usul === "PUL" ? "PUL" : "QARZDAN";
  const { xato, yangiQarzTiyin: _, ...pul } = qaytarishTaqsimoti(usul, summaTiyin, hujjatPuli(x, savdo.id));
  if (xato) throw notogri(xato);
  if (pul.avansTiyin > 0 && savdo.hamkorId === null) throw notogri("Mijozsiz savdoda avans bo'lmaydi");
  const yaroqli = t.holati === "YAROQLI";
  const ombor = yaroqli
    ? x.omborlar.find((o) => o.id === t.omborId && o.turi !== "SIFAT")
    : (x.omborlar.find((o) => o.turi === "SIFAT") ??
      d.qosh(x.omborlar, { id: yangiId(), nom: "Sifat nazorati", turi: "SIFAT", xonaId: null }));
  if (!ombor) throw notogri("Qabul omborini tanlang");

  const sana = sanaKaliti(d.lahza);
  const holati = yaroqli ? "YAROQLI" : "BUZILGAN";
  const { id: asosQatorId, ...asl } = qator;
  const hujjat = d.hujjat({
    turi: "QAYTARISH",
    sana,
    hujjatId: savdo.id,
    asosId: savdo.id,
    hamkorId: savdo.hamkorId,
    izoh: sabab,
    qatorlar: [{ ...asl, asosQatorId, ming, summaTiyin }],
    tafsilot: { ...pul, holati, usul, omborId: ombor.id } satisfies QaytarishTafsiloti,
  });
  const { mahsulotId, lotId } = qator;
  if (mahsulotId)
    d.ombor({
      mahsulotId,
      lotId,
      ming,
      sana,
      omborId: ombor.id,
      turi: "QAYTARISH",
      hujjatTuri: "SALE_RETURN",
      asosId: hujjat.id,
    });
  if (pul.pulTiyin > 0) {
    const hisobId = matnOqi(t.kassaId) ?? "";
    mablagTekshir(d, hisobId, pul.pulTiyin);
    pulQaytar(d, savdo, { sana, hisobId, summaTiyin: pul.pulTiyin, asosId: hujjat.id });
  }
  return hujjat;
}
