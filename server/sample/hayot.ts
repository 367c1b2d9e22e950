import type { KursBoshlashTanasi } from "@/data/water/javoblar";
import { haroratMeyoriC, NASL_NOMI, suvMeyoriMl, vaznMeyoriG, yemMeyoriG } from "@/domain/core/meyor";
import { VAZN_JOYLARI } from "@/domain/core/olchash";
import { kunBoshiLahza, kunFarqi, kunQosh, sanaKaliti, yoshHafta, yoshKun } from "@/domain/core/sana";
import { kursHarfi } from "@/domain/core/suvKursi";
import type { SanaKalit } from "@/domain/core/turlar";
import { broylerYemFazasi } from "@/domain/core/yemFazasi";
import { hamkorHisobi, hisobQoldigi, qoldiqMing, tirikBosh, Yozuvchi } from "../ledger";
import { suvdagiKurslar } from "../ledger/kurs";
import { yemOmbori } from "../ledger/yem";
import type { Lot, Partiya, Poda, Xojalik } from "../turlar";
import { type Birlik, partiyaBirligi, podaBirligi } from "../writes/birlik";
import { sotuvYoz, xarajatYoz, xaridYoz } from "../writes/hujjat";
import { chiqimYoz, haroratYoz, suvBer, yemBer } from "../writes/kunlik";
import { kursYoz } from "../writes/kurs";
import { xonagaBer } from "../writes/ombor";
import { egaPuli, hamkorTolovi, otkazma } from "../writes/pul";
import { lotYigimi, nasllimi, sarala, tuxumOmborlari, yigimYoz } from "../writes/tuxum";

const som = (x: number) => x * 100;

/** The same farm every time: numbers that look like chance, from a fixed seed. */
function tasodifchi(urug: number) {
  let holat = urug;
  return (dan: number, gacha: number) => {
    holat = (holat * 48_271) % 2_147_483_647;
    return dan + (holat / 2_147_483_647) * (gacha - dan);
  };
}

export interface BroylerHayoti {
  bosh: number;
  /** Null while nobody has written the price. */
  jojaNarxi: number | null;
  /** Ages at which the feed wasn't written down, and hot ones. */
  yemsiz?: number[];
  issiq?: number[];
}

type KursNamunasi = Pick<KursBoshlashTanasi, "nom" | "turi" | "rang" | "doza"> &
  Partial<Pick<KursBoshlashTanasi, "sotuvCheklovi" | "productId">>;

/** A farm's days, written one after another by the functions that also take the users' writes. */
export class Hayot {
  readonly bugun: SanaKalit;
  readonly orasida: (dan: number, gacha: number) => number;
  constructor(
    readonly x: Xojalik,
    /** When the farm starts to be used: everything in it was written before. */
    private readonly hozir: number,
    urug: number,
  ) {
    this.bugun = sanaKaliti(hozir);
    this.orasida = tasodifchi(urug);
  }

  /** A whole number between the two. */
  readonly butun = (dan: number, gacha: number) => Math.round(this.orasida(dan, gacha));

  yozuvchi(sana: SanaKalit, soat: number, kimId = "botir"): Yozuvchi {
    // One hour of writes may not reach the next
    this.tartib = (this.tartib + 1) % 3000;
    const kunBoshi = kunBoshiLahza(sana);
    const lahza = kunBoshi + soat * 3_600_000 + this.tartib * 1000;
    // What today's later hours would bring has just been written, in the same order
    const kechi = Math.max(kunBoshi, this.hozir - 3000 + this.tartib);
    return new Yozuvchi(this.x, kimId, Math.min(lahza, kechi));
  }
  private tartib = 0;

  boshlangichPul(sana: SanaKalit, kassa: Record<string, number>): void {
    const d = this.yozuvchi(sana, 7);
    for (const [hisobId, summaTiyin] of Object.entries(kassa)) {
      const hujjat = d.hujjat({ turi: "PUL", pulTuri: "BOSHLANGICH", sana, qatorlar: [] });
      d.pul({ sana, hisobId, turi: "KIRIM", summaTiyin, pulTuri: "BOSHLANGICH", asosId: hujjat.id });
    }
  }

  /** Buys feed before it runs out, on credit, and pays what has been owed longest. */
  private yemTol(
    sana: SanaKalit,
    mahsulotId: string,
    keraklikMing: number,
    taminotchiId: string,
    bankId: string,
  ) {
    if (sana < (this.yemYetadi.get(mahsulotId) ?? "")) return;
    const qoldiq = qoldiqMing(this.x, mahsulotId);
    if (qoldiq > keraklikMing * 3) {
      // Other houses eat of it too: looked at again well before it can run out
      this.yemYetadi.set(mahsulotId, kunQosh(sana, Math.floor(qoldiq / keraklikMing / 3)));
      return;
    }
    const d = this.yozuvchi(sana, 7, this.omborchi);
    const nom = this.x.mahsulotlar.find((m) => m.id === mahsulotId)!.nom;
    // The latest orders are small: feed runs low today
    const kunga = kunFarqi(sana, this.bugun) > 12 ? 9 : 4;
    const ming = Math.max(1, Math.ceil((keraklikMing * kunga) / 1_000_000)) * 1_000_000;
    const narxTiyin = som(this.butun(48, 56) * 100);
    xaridYoz(d, {
      sana,
      taminotchiId,
      muddat: kunQosh(sana, 14),
      qatorlar: [{ nom, mahsulotId, ming, birlik: "KG", narxTiyin }],
    });
    this.qarzTola(sana, taminotchiId, bankId, 2);
  }

  private readonly yemYetadi = new Map<string, SanaKalit>();

  /** Pays a supplier all but the latest documents, as far as the account goes. */
  private qarzTola(sana: SanaKalit, hamkorId: string, hisobId: string, qolsin: number): void {
    const { ochiq } = hamkorHisobi(this.x, "TAMINOTCHI", hamkorId);
    const summaTiyin = Math.min(
      ochiq.slice(0, -qolsin || undefined).reduce((s, h) => s + h.qarzTiyin, 0),
      hisobQoldigi(this.x, hisobId),
    );
    if (summaTiyin > 0)
      hamkorTolovi(this.yozuvchi(sana, 15, this.hisobchi), "TAMINOTCHI", {
        hamkorId,
        hisobId,
        sana,
        summaTiyin,
      });
  }

  omborchi = "botir";
  hisobchi = "botir";

  /** One day of a batch: everything that a careful farmer writes down. */
  broylerKuni(p: Partiya, sana: SanaKalit, s: BroylerHayoti): void {
    const yosh = yoshKun(p.kelganSana, sana, p.jojaYoshiKun);
    if (yosh === null) return;
    const b: Birlik = { ...partiyaBirligi(p), ochiq: true };
    if (sana === p.kelganSana) this.kelish(p, s.bosh, s.jojaNarxi);
    const tirik = tirikBosh(this.x, p.id) ?? 0;
    if (tirik === 0) return;

    const faza = broylerYemFazasi(yosh)!.templateKey;
    const mahsulotId = this.x.mahsulotlar.find((m) => m.templateKey === faza)!.id;
    // Where a breed has no norm for its first days, the chicks eat like the others
    const nasl = yemMeyoriG(p.nasl, yosh) === null ? NASL_NOMI.ROSS308 : p.nasl;
    const yemMing = (yemMeyoriG(nasl, yosh) ?? 230) * tirik * this.orasida(0.93, 1.03);
    const suvMing = (suvMeyoriMl(nasl, yosh) ?? 400) * tirik;
    if (yemOmbori(this.x, p.xonaId).xonaId === null) this.yemTol(sana, mahsulotId, yemMing, "t-1", "h-bank");
    const yarimKun = (d: Yozuvchi) => {
      if (!s.yemsiz?.includes(yosh))
        yemBer(d, b, { sana, ming: Math.round(yemMing / 1000) * 500, mahsulotId });
      suvBer(d, b, {
        sana,
        kurslar: this.kurslar(d, b),
        ming: Math.round((suvMing * this.orasida(0.48, 0.53)) / 500) * 500,
      });
      const issiq = s.issiq?.includes(yosh) ? 5 : 0;
      const haroratC = haroratMeyoriC(yosh)! + this.orasida(-1.6, 2.3) + issiq;
      haroratYoz(d, b, { sana, haroratC: Math.round(haroratC * 10) / 10 });
    };
    yarimKun(this.yozuvchi(sana, 7, "jasur"));
    if (yosh % 7 === 0 || yosh === 1) this.vazn(p, sana, yosh);
    if (sana === this.bugun) return;

    const kech = this.yozuvchi(sana, 18, "jasur");
    yarimKun(kech);
    const bosh = this.butun(tirik * 0.0003, tirik * (yosh < 8 ? 0.0022 : 0.0012));
    chiqimYoz(kech, b, { sana, turi: "NOBUD", bosh, kunlik: true });
    if (yosh === 12 || yosh === 25)
      chiqimYoz(kech, b, { sana, turi: "SARALANDI", bosh: this.butun(8, 22), sabab: "ZAIF" });
  }

  private kurslar = (d: Yozuvchi, b: Birlik) => suvdagiKurslar(this.x, b.id, d.lahza).map((k) => k.id);

  /** Begins an additive at six in the morning; it ends at the same hour `muddat` days later. */
  kurs(b: Birlik, sana: SanaKalit, muddat: number | null, k: KursNamunasi): void {
    const lahza = (kun: SanaKalit) => new Date(kunBoshiLahza(kun) + 6 * 3_600_000).toISOString();
    kursYoz(this.yozuvchi(sana, 6), b, {
      sotuvCheklovi: null,
      productId: null,
      ...k,
      harf: kursHarfi(k.nom),
      boshlandi: lahza(sana),
      tugaydi: muddat === null ? null : lahza(kunQosh(sana, muddat)),
    });
  }

  /** The house gets a store of its own, with a little feed in it. */
  xonaOmbori(roomId: string, sana: SanaKalit, productId: string, kg: number): void {
    const manbaOmborId = this.x.omborlar[0]!.id;
    const tana = { sana, productId, manbaOmborId, roomId, miqdor: kg, masulUserId: this.omborchi };
    xonagaBer(this.yozuvchi(sana, 6, this.omborchi), tana);
  }

  /** Chicks arrive with their purchase: counted in once, owed to the hatchery. */
  private kelish(p: Partiya, bosh: number, narxTiyin: number | null): void {
    const sana = p.kelganSana;
    const d = this.yozuvchi(sana, 5, "dilnoza");
    const kelish = d.hodisa({ tur: "BOSH", birlikId: p.id, sana, turi: "KELDI", bosh });
    if (narxTiyin === null) return;
    const xarid = xaridYoz(d, {
      sana,
      taminotchiId: "t-2",
      bolim: "JOJA",
      muddat: kunQosh(sana, 10),
      qatorlar: [{ nom: "Jo'ja", birlikId: p.id, bosh, birlik: "DONA", narxTiyin }],
    });
    d.ozgartir(kelish, { xaridId: xarid.id });
    this.qarzTola(sana, "t-2", "h-bank", 1);
  }

  private vazn(p: Partiya, sana: SanaKalit, yosh: number): void {
    const d = this.yozuvchi(sana, 9, "jasur");
    const meyor = vaznMeyoriG(p.nasl, yosh)!;
    for (const [i, { kalit: joy }] of VAZN_JOYLARI.entries()) {
      const olchanganBosh = 40;
      const jamiMing = Math.round((meyor * olchanganBosh * this.orasida(0.93, 1.02)) / 10) * 10;
      const vaqt = `09:${10 + i * 12}`;
      d.hodisa({ tur: "VAZN", birlikId: p.id, sana, vaqt, joy, usul: "GURUH", jamiMing, olchanganBosh });
    }
  }

  /** Sells a share of the live birds; what isn't paid at once is owed. */
  tirikSot(
    p: Partiya,
    sana: SanaKalit,
    s: { mijozId: string | null; ulush: number; qarzTiyin?: number; muddat?: SanaKalit; hisobId?: string },
  ): void {
    const yosh = yoshKun(p.kelganSana, sana, p.jojaYoshiKun);
    const bosh = Math.round((tirikBosh(this.x, p.id) ?? 0) * s.ulush);
    if (bosh === 0) return;
    const ming = Math.round((bosh * (vaznMeyoriG(p.nasl, yosh) ?? 2800) * this.orasida(0.94, 1)) / 100) * 100;
    const narxTiyin = som(this.butun(215, 240) * 100);
    const summaTiyin = Math.round((ming / 1000) * narxTiyin);
    const tolanganTiyin = summaTiyin - (s.qarzTiyin ?? 0);
    sotuvYoz(this.yozuvchi(sana, this.butun(8, 16), "dilnoza"), {
      sana,
      mijozId: s.mijozId,
      muddat: s.muddat ?? null,
      qatorlar: [{ nom: "Tirik tovuq", birlikId: p.id, bosh, ming, birlik: "KG", narxTiyin, summaTiyin }],
      tolovlar: tolanganTiyin > 0 ? [{ hisobId: s.hisobId ?? "h-naqd", summaTiyin: tolanganTiyin }] : [],
    });
  }

  /** One day of a flock. */
  podaKuni(
    f: Poda,
    sana: SanaKalit,
    s: { tovuq: number; xoroz?: number; yemId: string; taminotchiId: string; bankId: string; ishchi: string },
  ): void {
    const b = podaBirligi(f);
    if (sana < f.joylashganSana) return;
    const bugunmi = sana === this.bugun;
    const d = this.yozuvchi(sana, 7, s.ishchi);
    if (sana === f.joylashganSana) {
      const keldi = { tur: "BOSH", birlikId: f.id, sana, turi: "KELDI" } as const;
      d.hodisa({ ...keldi, bosh: s.tovuq, jins: "URGOCHI" });
      if (s.xoroz) d.hodisa({ ...keldi, bosh: s.xoroz, jins: "XOROZ" });
    }
    const tovuq = this.tovuqlar.get(f.id) ?? s.tovuq;
    const hafta = yoshHafta(f.chiqqanSana, sana) ?? 0;
    const ming = Math.round((tovuq * this.orasida(108, 116)) / 500) * 500;
    this.yemTol(sana, s.yemId, ming, s.taminotchiId, s.bankId);
    yemBer(d, b, { sana, ming, mahsulotId: s.yemId });
    suvBer(d, b, {
      sana,
      kurslar: this.kurslar(d, b),
      ming: Math.round((tovuq * this.orasida(205, 240)) / 500) * 500,
    });
    const unum = tuxumUnumi(hafta);
    if (unum > 0) {
      const smena = (kalit: string, ulush: number) => {
        const jami = Math.round(tovuq * unum * ulush * this.orasida(0.97, 1.03));
        const singan = Math.round(jami * this.orasida(0.004, 0.012));
        const brak = Math.round(jami * this.orasida(0.001, 0.004));
        const butun = jami - singan - brak;
        const naslli = f.turi === "ONA_PODA" ? { inkubatsiyaga: Math.round(butun * 0.86) } : {};
        const lotlarSoni = this.x.lotlar.length;
        const kech = this.yozuvchi(sana, 10, s.ishchi);
        yigimYoz(kech, b, {
          sana,
          smena: kalit,
          butun,
          singan,
          brak,
          ...naslli,
        });
        if (kunFarqi(sana, this.bugun) > 1)
          for (const lot of this.x.lotlar.slice(lotlarSoni)) this.sarala(kech, lot);
      };
      if (bugunmi) smena("ERTALAB", 0.6);
      else if (kunFarqi(sana, this.bugun) > 60) smena("KUNLIK", 1);
      else {
        smena("ERTALAB", 0.6);
        smena("KECHQURUN", 0.4);
      }
    }
    if (bugunmi) return;
    const bosh = this.orasida(0, 1) < 0.3 ? this.butun(1, Math.max(1, tovuq / 2500)) : 0;
    if (bosh > 0) {
      chiqimYoz(this.yozuvchi(sana, 17, s.ishchi), b, {
        sana,
        turi: "NOBUD",
        bosh,
        jins: "URGOCHI",
        sabab: "ANIQLANMOQDA",
      });
      this.tovuqlar.set(f.id, tovuq - bosh);
    }
  }
  private readonly tovuqlar = new Map<string, number>();

  private sarala(d: Yozuvchi, lot: Lot): void {
    if (nasllimi(this.x, lot)) return;
    const { dona } = lotYigimi(this.x, lot);
    const [yirik, orta] = [Math.round(dona * 0.55), Math.round(dona * 0.35)];
    const omborId = tuxumOmborlari(this.x)[0]!.id;
    sarala(d, lot, { yirik, orta, mayda: dona - yirik - orta, qadoqTuri: "LOTOK", qadoqSigimi: 30, omborId });
  }

  /** Sells the eggs in stock, all but a day's worth; whole trays of 30. */
  tuxumSot(sana: SanaKalit, mahsulotId: string, mijozId: string, hisobId: string, qoldir: number): void {
    const ming = Math.floor((qoldiqMing(this.x, mahsulotId) / 1000 - qoldir) / 30) * 30_000;
    if (ming <= 0) return;
    const narxTiyin = som(this.butun(98, 112) * 10);
    const qatorlar = [{ nom: "Tuxum", mahsulotId, ming, birlik: "DONA", narxTiyin }];
    const jami = (ming / 1000) * narxTiyin;
    sotuvYoz(this.yozuvchi(sana, 11, "dilnoza"), {
      sana,
      mijozId,
      muddat: kunQosh(sana, 7),
      qatorlar,
      tolovlar: [{ hisobId, summaTiyin: Math.round(jami * 0.7) }],
    });
  }

  /** Litter and vitamins, partly on credit. */
  mollar(sana: SanaKalit, taminotchiId: string): void {
    xaridYoz(this.yozuvchi(sana, 10, this.omborchi), {
      sana,
      taminotchiId,
      muddat: kunQosh(sana, 38),
      qatorlar: [
        { nom: "Payraha (qipiq)", mahsulotId: "o-1", ming: 1_200_000, birlik: "KG", narxTiyin: som(900) },
        { nom: "Vitamin C", mahsulotId: "d-1", ming: 4500, birlik: "KG", narxTiyin: som(96_000) },
      ],
    });
    this.qarzTola(sana, taminotchiId, "h-bank", 1);
  }

  /** The customer pays what has been owed longest. */
  mijozTolaydi(sana: SanaKalit, hamkorId: string, hisobId: string, ulush = 1): void {
    const summaTiyin = Math.round(hamkorHisobi(this.x, "MIJOZ", hamkorId).qarzTiyin * ulush);
    if (summaTiyin > 0)
      hamkorTolovi(this.yozuvchi(sana, 12, this.hisobchi), "MIJOZ", { hamkorId, hisobId, sana, summaTiyin });
  }

  xarajat(
    sana: SanaKalit,
    templateKey: string,
    summaTiyin: number,
    y: {
      birlikId?: string;
      xodimId?: string;
      hisobId?: string;
      izoh?: string;
      /** Paid at once; all of it unless given. */
      tolanganTiyin?: number;
    } = {},
  ): void {
    const { hisobId = "h-naqd", tolanganTiyin = summaTiyin, ...yana } = y;
    if (hisobQoldigi(this.x, hisobId) < summaTiyin) return;
    const toifaId = this.x.toifalar.find((t) => t.templateKey === templateKey)!.id;
    xarajatYoz(this.yozuvchi(sana, 14, this.hisobchi), {
      sana,
      toifaId,
      summaTiyin,
      ...yana,
      tolovlar: [{ hisobId, summaTiyin: tolanganTiyin }],
    });
  }

  /** Leaves so much in an account: the rest goes to another one, or to the owner. */
  ortiqchasi(sana: SanaKalit, hisobId: string, qolsinTiyin: number, manzilId?: string): void {
    const summaTiyin = hisobQoldigi(this.x, hisobId) - qolsinTiyin;
    if (summaTiyin <= 0) return;
    const d = this.yozuvchi(sana, 17);
    if (manzilId) otkazma(d, { sana, manbaId: hisobId, manzilId, summaTiyin });
    else egaPuli(d, { sana, hisobId, summaTiyin, pulTuri: "EGA_OLISH" });
  }
}

/** Eggs a hen a day by the week of life: none before 18, the peak at 28, a slow fall after it. */
function tuxumUnumi(hafta: number): number {
  if (hafta < 18) return 0;
  return hafta < 28 ? 0.12 + (hafta - 18) * 0.082 : Math.max(0.6, 0.94 - (hafta - 28) * 0.004);
}
