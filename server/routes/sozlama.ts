/*
 * Serves the settings of a farm and the lists its forms choose from, and saves the changes made to
 * them. The handlers write straight onto the farm object that xojalik(c) returns, without a ledger
 * writer. Each save therefore reads the body and finishes its checks first and assigns last, so
 * that a refused form leaves the farm as it was. Form values arrive untyped: they are matched
 * against fixed lists or put through small readers before they are stored.
 */
import {
  eslatmaSozlamaXatosi,
  HUDUDLAR,
  QADOQ_ASOSIY_BIRLIKLARI,
  qadoqXatosi,
} from "@/access/sozlamaQoidalari";
import type { Malumotnoma, XojalikTahrirTanasi } from "@/data/farms/javoblar";
import type {
  EslatmaTanasi,
  QadoqlarJavobi,
  QadoqTanasi,
  XodimKorinishiTanasi,
  XojalikSozlamasi,
} from "@/data/settings/javoblar";
import { KORINISH_SOZLAMA_KALITLARI } from "@/data/staff/joyTanlovi";
import { BROYLER_NASLLARI } from "@/domain/core/meyor";
import { YEM_OGOHLANTIRISH_KUN } from "@/domain/core/miqdor";
import { kiritilganQiymat } from "@/domain/core/son";
import { YONALISH_NOMI, YONALISHLAR_MOBIL, type Yonalish } from "@/domain/core/yonalish";
import { yangiId } from "../id";
import { marshrutlar, talab, tana, xojalik } from "../muhit";
import { matnOqi } from "../oqish";
import type { Xojalik } from "../turlar";
import { joylashganlar } from "../views/podalar";
import { notogri, Rad, topilmadi } from "../xato";

/** Settings of the farm, and the lists that many forms choose from. */
export const sozlamaMarshrutlari = marshrutlar();

sozlamaMarshrutlari.get("/malumotnoma", (c) => {
  const x = xojalik(c);
  // holat.foydalanuvchilar is not tied to one farm, so people are filtered by the farms listed on
  // them. The breeds are the shared broiler list with three more names after it.
  return c.json<Malumotnoma>({
    xonalar: x.xonalar.map(({ id, nom }) => ({ id, nom })),
    odamlar: c.var.holat.foydalanuvchilar
      .filter((f) => f.xojaliklar.includes(x.id))
      .map(({ id, ism, rol }) => ({ id, ism, rol })),
    nasllar: [...BROYLER_NASLLARI, "Lohmann LSL", "Lohmann Brown", "Hy-Line W-36"],
    taminotchilar: x.taminotchilar.map(({ id, nom }) => ({ id, nom })),
  });
});

/**
 * Used both to offer the choices and to check the saved value, so a zone added here is at once
 * shown and accepted.
 */
export const VAQT_MINTAQALARI = ["Asia/Tashkent", "Asia/Samarkand"];

sozlamaMarshrutlari.get("/sozlamalar", (c) => {
  const x = xojalik(c);
  // lokatsiyaBor is true when either a region or a location is set. The pack count leaves out
  // packs that are not faol.
  return c.json<XojalikSozlamasi>({
    xojalik: {
      nom: x.nom,
      valyuta: "UZS",
      hudud: x.hudud,
      vaqtMintaqasi: x.vaqtMintaqasi,
      yonalishlar: x.yonalishlar,
      lokatsiyaBor: x.hudud !== null || x.lokatsiya !== undefined,
    },
    tanlovlar: {
      vaqtMintaqalari: VAQT_MINTAQALARI,
      yonalishlar: YONALISHLAR_MOBIL.map((kalit) => ({ kalit, nom: YONALISH_NOMI[kalit] })),
      hududlar: [...HUDUDLAR],
      standartYemChegara: YEM_OGOHLANTIRISH_KUN,
    },
    eslatma: x.eslatma,
    sonlar: { qadoqlar: x.qadoqlar.filter((q) => q.faol).length },
    xodim: { cheklanganSavdoKorinadi: x.cheklanganSavdoKorinadi },
  });
});

/** The directions that something is alive in. */
function bandYonalishlar(x: Xojalik): Yonalish[] {
  // A placed batch counts as "BROYLER", while a flock brings its own turi. Repeated directions
  // stay in the list, because the caller just searches it for the first one that the form leaves
  // out.
  const { partiyalar, podalar } = joylashganlar(x);
  return [...partiyalar.map(() => "BROYLER" as const), ...podalar.map((p) => p.turi)];
}

sozlamaMarshrutlari.post("/sozlamalar/xojalik", async (c) => {
  talab(c, "xojalik.boshqarish:sozlama");
  const x = xojalik(c);
  const t = await tana<XojalikTahrirTanasi>(c);
  const nom = matnOqi(t.nom, 200);
  const kalitlar: unknown[] = Array.isArray(t.yonalishlar) ? t.yonalishlar : [];
  // Filtering the fixed list by the sent keys, and not the reverse, drops unknown keys and
  // duplicates and keeps the standard order. Keys sent as [b, a, b, "zzz"] are stored as [a, b]
  // when the fixed list has a before b.
  const yonalishlar = YONALISHLAR_MOBIL.filter((y) => kalitlar.includes(y));
  if (nom === null) throw notogri("Nomini kiriting");
  if (yonalishlar.length === 0) throw notogri("Yo'nalishni tanlang");
  if (!VAQT_MINTAQALARI.some((v) => v === t.vaqtMintaqasi)) throw notogri("Vaqt mintaqasini tanlang");
  // A direction cannot be switched off while a batch or flock lives in it. With a placed broiler
  // batch and a form that leaves out "BROYLER", band is "BROYLER" and the answer is a 409 with
  // nothing saved.
  const band = bandYonalishlar(x).find((y) => !yonalishlar.includes(y));
  if (band)
    throw new Rad(409, "YONALISH_BAND", `${YONALISH_NOMI[band]}: faol partiya yoki poda bor — o'chirilmaydi`);
  x.nom = nom;
  x.vaqtMintaqasi = String(t.vaqtMintaqasi);
  x.yonalishlar = yonalishlar;
  // A region outside the list is ignored without an error and the old one stays, so this form
  // cannot clear a region.
  if (HUDUDLAR.some((h) => h === t.hudud)) x.hudud = String(t.hudud);
  return c.json({});
});

sozlamaMarshrutlari.post("/sozlamalar/eslatma", async (c) => {
  talab(c, "xojalik.boshqarish:eslatma");
  const t = await tana<EslatmaTanasi>(c);
  const eslatma = {
    qaydVaqti: matnOqi(t.qaydVaqti) ?? "",
    yemChegaraKun: sonOqi(t.yemChegaraKun, 0),
    qarzEslatmaKun: Number(t.qarzEslatmaKun),
    inkubatorEslatma: t.inkubatorEslatma === true,
    tinchBoshi: matnOqi(t.tinchBoshi),
    tinchOxiri: matnOqi(t.tinchOxiri),
  };
  // The checker knows the debt days as qarzKun, while the farm stores them as qarzEslatmaKun. The
  // extra key exists for this call and is not saved.
  const xato = eslatmaSozlamaXatosi({ ...eslatma, qarzKun: eslatma.qarzEslatmaKun });
  if (xato) throw notogri(xato);
  xojalik(c).eslatma = eslatma;
  return c.json({});
});

sozlamaMarshrutlari.post("/sozlamalar/xodim-korinishi", async (c) => {
  // Every listed right is required. The first one missing stops the request before the body is
  // read.
  for (const qator of KORINISH_SOZLAMA_KALITLARI) talab(c, qator);
  // Nothing but a literal true switches this on; a missing field or the text "true" stores false.
  xojalik(c).cheklanganSavdoKorinadi = (await tana<XodimKorinishiTanasi>(c)).cheklanganSavdoKorinadi === true;
  return c.json({});
});

/** A number that a form sends as it was typed. */
function sonOqi(x: unknown, kasr: number): number | null {
  // kasr is the number of decimals handed to the parser. A refused number becomes a request error
  // with the parser's own message, so callers get a number or null and need no error branch.
  const son = kiritilganQiymat(matnOqi(x), kasr);
  if (!son.ok) throw notogri(son.xato);
  return son.qiymat;
}

sozlamaMarshrutlari.get("/qadoqlar", (c) => c.json<QadoqlarJavobi>({ qadoqlar: xojalik(c).qadoqlar }));

sozlamaMarshrutlari.post("/qadoq", async (c) => {
  talab(c, "ombor.yozish:qadoq");
  const x = xojalik(c);
  const t = await tana<QadoqTanasi>(c);
  // Searching the known units turns a free value from the body into a typed key, or undefined when
  // nothing matches.
  const birlik = QADOQ_ASOSIY_BIRLIKLARI.find((b) => b.kalit === t.asosiyBirlik)?.kalit;
  // The unit must be known before the size is read, because it decides the decimals: three for
  // "KG" and none for the others.
  const qadoq = { nom: matnOqi(t.nom, 200) ?? "", sigim: sonOqi(t.sigim, birlik === "KG" ? 3 : 0) };
  const xato = qadoqXatosi({ ...qadoq, asosiyBirlik: birlik ?? null });
  // The check on birlik does two jobs: it gives a message when qadoqXatosi has none, and it
  // narrows the type so that yozuv can hold the unit.
  if (xato || !birlik) throw notogri(xato ?? "Asosiy birlikni tanlang");
  const yozuv = { ...qadoq, asosiyBirlik: birlik, izoh: matnOqi(t.izoh, 200), faol: t.faol === true };
  // A body without an id adds a pack; one with an id changes that pack.
  if (t.id === undefined) {
    x.qadoqlar.push({ id: yangiId(), ...yozuv });
    return c.json({});
  }
  const eski = x.qadoqlar.find((q) => q.id === t.id);
  if (!eski) throw topilmadi("Qadoq topilmadi");
  // yozuv carries no id, so the pack keeps its own while its other form fields are replaced in
  // place.
  Object.assign(eski, yozuv);
  return c.json({});
});
