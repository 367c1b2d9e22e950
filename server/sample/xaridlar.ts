import { davrQosh } from "@/domain/core/davr";
import { kunQosh } from "@/domain/core/sana";
import { xaridShablonlari } from "@/domain/core/shablonlar";
import type { Hujjat } from "../ledger";
import { xaridYoz } from "../writes/hujjat";
import { mahsulotOqi, qabulOqi, qoldiqBekorla, xaridOqi, xaridQaytar } from "../writes/xarid";
import type { Hayot } from "./hayot";

const som = (x: number) => x * 100;
const TAMINOTCHI = "t-4";

/** A purchase in each state, one of them long, and a month of many small ones. */
export function xaridNamunalari(h: Hayot): void {
  const kun = (n: number) => kunQosh(h.bugun, n);
  const yoz = (n: number, soat: number) => h.yozuvchi(kun(n), soat, h.omborchi);
  yoz(-90, 9).qosh(h.x.taminotchilar, {
    id: TAMINOTCHI,
    nom: "Agro Ta'minot Savdo",
    telefon: "+998935554433",
  });

  const nomlar = ["DORI", "SARF_MATERIAL", "JIHOZ"].flatMap((turi) => xaridShablonlari(turi).slice(0, 4));
  const mollar = nomlar.map((shablon) => mahsulotOqi(yoz(-90, 9), { ...shablon }));
  const qatorlar = (soni: number, miqdor = 10) =>
    mollar.slice(0, soni).map((m, i) => ({
      productId: m.id,
      miqdor: String(miqdor + i),
      narxTiyin: som(12_500 + i * 3_100),
    }));
  const buyur = (n: number, soni: number, qabul: object | null = null, yana = {}): Hujjat =>
    xaridOqi(yoz(n, 10), {
      supplierId: TAMINOTCHI,
      sana: kun(n),
      qatorlar: qatorlar(soni),
      qabul,
      ...yana,
    });
  /** The first lines of an order, as many as `soni`. */
  const keldi = (soni: number, miqdor = "5") => ({
    qabulQatorlari: Array.from({ length: soni }, (_, tartib) => ({ tartib, miqdor })),
  });

  const uzun = buyur(-6, 12, null, { bog: { turi: "BROYLER", id: "b-024" } });
  qabulOqi(yoz(-4, 10), uzun, {
    sana: kun(-4),
    ...keldi(7),
    muddat: kun(6),
    transportTiyin: som(120_000),
    tashuvchi: "Sardor Damas",
  });
  buyur(-24, 3, { ...keldi(3, "10"), muddat: kun(-5), tolanganTiyin: som(150_000), kassaId: "h-naqd" });
  const ortiqcha = buyur(-8, 1, { ...keldi(1, "10"), tolanganTiyin: som(125_000), kassaId: "h-naqd" });
  xaridQaytar(yoz(-7, 10), ortiqcha, {
    lineId: ortiqcha.qatorlar[0]!.id,
    miqdor: "2",
    sabab: "SIFAT",
    usul: "QARZDAN",
  });
  qoldiqBekorla(yoz(-2, 9), buyur(-9, 2), { sabab: "Ta'minotchida tugagan" });

  // Enough kinds of spending on one batch that the smallest share a tuft of its feather
  for (const [n, templateKey, mingSom] of [
    [-20, "expense.utility.gas", 4_200],
    [-18, "expense.other.other", 6_500],
    [-14, "expense.repair.equipment", 1_350],
    [-12, "expense.service.communication", 250],
    [-11, "expense.cleaning.washing", 900],
    [-3, "expense.rent", 3_000],
    [-2, "expense.veterinary", 1_800],
  ] as const) {
    const toifa = h.x.toifalar.find((t) => t.templateKey?.startsWith(templateKey) && t.parentId !== null);
    if (toifa?.templateKey)
      h.xarajat(kun(n), toifa.templateKey, som(mingSom * 1000), { birlikId: "b-024", hisobId: "h-bank" });
  }

  const oy = davrQosh(h.bugun.slice(0, 7), -3);
  const { id, nom, birlik } = mollar[0]!;
  for (let i = 0; i < 130; i++) {
    const sana = `${oy}-${String((i % 28) + 1).padStart(2, "0")}`;
    xaridYoz(h.yozuvchi(sana, 11, h.omborchi), {
      sana,
      taminotchiId: TAMINOTCHI,
      qatorlar: [{ nom, mahsulotId: id, birlik, ming: 1000, narxTiyin: som(12_500) }],
      tolovlar: [{ hisobId: "h-naqd", summaTiyin: som(12_500) }],
    });
  }
}
