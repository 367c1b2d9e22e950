import { kunQosh, sanaKaliti } from "@/domain/core/sana";
import type { analyticsEkranlari } from "@/screens/analytics/ekranlar";
import type { batchesEkranlari } from "@/screens/batches/ekranlar";
import type { dailyEkranlari } from "@/screens/daily/ekranlar";
import type { healthEkranlari } from "@/screens/health/ekranlar";
import type { layersEkranlari } from "@/screens/layers/ekranlar";
import type { moneyEkranlari } from "@/screens/money/ekranlar";
import type { purchasesEkranlari } from "@/screens/purchases/ekranlar";
import type { salesEkranlari } from "@/screens/sales/ekranlar";
import type { settingsEkranlari } from "@/screens/settings/ekranlar";
import type { todayEkranlari } from "@/screens/today/ekranlar";
import type { warehouseEkranlari } from "@/screens/warehouse/ekranlar";
import type { Holat } from "@/server/holat";
import { type HodisaTuri, type HujjatTuri, hodisalar, Yozuvchi } from "@/server/ledger";
import { soyishOch, soyishTasdiqla, tortishYoz } from "@/server/writes/soyish";
import type { EkranMarshruti, EkranNomi } from "@/ui/nav/marshrut";

interface Sohalar {
  analytics: typeof analyticsEkranlari;
  batches: typeof batchesEkranlari;
  daily: typeof dailyEkranlari;
  health: typeof healthEkranlari;
  layers: typeof layersEkranlari;
  money: typeof moneyEkranlari;
  purchases: typeof purchasesEkranlari;
  sales: typeof salesEkranlari;
  settings: typeof settingsEkranlari;
  today: typeof todayEkranlari;
  warehouse: typeof warehouseEkranlari;
}
export type Soha = keyof Sohalar;

type Nomsiz<M> = M extends unknown ? Omit<M, "nom"> : never;
type Parametrlar<N extends EkranNomi> = Nomsiz<EkranMarshruti<N>>;

/** Several: the page draws each of them differently. */
type Jadval = {
  [S in Soha]: { [N in keyof Sohalar[S] & EkranNomi]: Parametrlar<N> | readonly Parametrlar<N>[] };
};

export interface Sahifa {
  soha: Soha;
  /** The route's name, with a number where it stands several times. */
  id: string;
  marshrut: { nom: string; [parametr: string]: unknown };
}

/** The sample farm has slaughtered nothing: one lot in the store, and one slaughter on the scale. */
export function soyishlar({ x, lahza }: { x: Holat["xojaliklar"][number]; lahza: number }) {
  const d = new Yozuvchi(x, "botir", lahza);
  const partiya = x.partiyalar.find((p) => p.id === "b-024")!;
  const boshla = (bosh: number, kg: number) => {
    const { id } = soyishOch(d, partiya, {
      sana: sanaKaliti(d.lahza),
      bosh,
      tirikVaznKg: String(kg),
      ijrochi: "O'z seximiz",
      omborId: "oqtepa-ombor",
    });
    const tort = (mahsulot: string, sofKg: number) =>
      tortishYoz(d, { kontekst: "SOYISH", slaughterId: id, mahsulot, usul: "SOF", sofKg, ifoda: `${sofKg}` });
    tort("GOSHT", kg * 0.75);
    tort("JIGAR", kg * 0.05);
    return id;
  };
  const lotId = boshla(180, 400);
  const tasdiq = { yakunlash: "OMBORGA", yoqotishKg: 80, saqlashJoyi: "Sovutkich 1" };
  soyishTasdiqla(d, x.daftar.hujjatlar.at(-1)!, tasdiq);
  const soyishId = boshla(100, 200);
  x.daftar.ortga.length = 0;
  return { lotId, soyishId };
}

/** Every page of the app, with parameters that the sample farm knows. A new route has no page here until it gets some. */
export function sahifalar({ xojaliklar, soat }: Holat): Sahifa[] {
  const x = xojaliklar.find((y) => y.id === "oqtepa")!;
  const bugun = sanaKaliti(soat());
  const [batchId, flockId] = ["b-024", "t-07"] as const;
  const [partiya, poda, ona] = [
    { tur: "partiya", id: batchId },
    { tur: "poda", id: flockId },
    { flockId: "o-03" },
  ] as const;
  const { lotId, soyishId } = soyishlar({ x, lahza: soat() });

  const hodisa = (birlik: string, tur: HodisaTuri) => hodisalar(x, birlik, tur).at(-1)!.id;
  const hujjat = (turi: HujjatTuri, mos: (h: (typeof x.daftar.hujjatlar)[number]) => unknown = () => true) =>
    x.daftar.hujjatlar.findLast((h) => h.turi === turi && !h.bekor && mos(h))!;
  const qaytganSotuv = hujjat("QAYTARISH", (h) => h.hamkorId?.startsWith("m-"));
  const qaytganXarid = hujjat("QAYTARISH", (h) => h.hamkorId?.startsWith("t-"));
  const sotuv = hujjat("SAVDO", (h) => h.hamkorId && h.qatorlar.length > 0);
  const yemXaridi = hujjat(
    "XARID",
    (h) => h.id === hujjat("QABUL", (q) => q.qatorlar[0]?.mahsulotId === "y-4").hujjatId,
  );
  const kutilayotgan = hujjat("XARID", (h) => !x.daftar.hujjatlar.some((q) => q.hujjatId === h.id));
  const sanash = hujjat("SANASH");
  const toifa = (kalit: string) => x.toifalar.find((t) => t.templateKey === kalit)!;
  const elektr = toifa("expense.utility.electricity");
  const inkubatsiya = (kod: string) => ({ batchId: x.inkubatsiyalar.find((i) => i.kod === kod)!.id });
  const tuxumLoti = (mahsulot: string) => x.lotlar.findLast((l) => l.mahsulotId === mahsulot)!.id;
  const qaydId = `${batchId}:${kunQosh(bugun, -1)}`;

  const jadval: Jadval = {
    today: { eslatmalar: {}, yangiVazifa: {} },
    batches: {
      podalar: {},
      partiya: [{ batchId }, { batchId: "b-023" }],
      kochirish: { batchId },
      yopish: { batchId },
      tarix: { batchId },
      pulKunmaKun: { batchId },
      podaBoshlangich: {},
    },
    daily: {
      kunlikQayd: { batchId },
      vaznOlchash: { batchId },
      boshHodisa: { batchId },
      tovuqSoni: { batchId },
      nobudKiritish: { batchId },
      harorat: { batchId },
      haroratKiritish: { batchId },
      haroratTafsiloti: { batchId, olchovId: hodisa(batchId, "HARORAT") },
      vaznTafsiloti: { batchId, olchovId: hodisa(batchId, "VAZN") },
      yemKiritish: { batchId },
      hodisaTafsiloti: { batchId, hodisaId: hodisa(batchId, "BOSH") },
      podaYem: { flockId },
      sarfTafsiloti: [
        { batchId, turi: "yem", id: hodisa(batchId, "YEM") },
        { batchId, turi: "suv", id: hodisa(batchId, "SUV") },
      ],
      podaSarfTafsiloti: { flockId, turi: "yem", id: hodisa(flockId, "YEM") },
      jojaTuzatish: { batchId: "b-026" },
      yemZaxirasi: { batchId },
    },
    health: {
      vaksina: [
        { manba: "partiya", id: "b-025" },
        { manba: "partiya", id: batchId },
      ],
      suvHisoblagich: { manba: partiya },
      suvTarixi: { manba: partiya },
      suvTugaganKurslar: { manba: poda },
      suvKursQoshish: {
        manba: partiya,
        shablon: { nom: "Vitamin C", doza: { asos: "L", miqdor: 0.1, birlik: "g" }, muddatKun: 3 },
      },
      salomatlik: {},
      salomatlikHub: {},
      salomatlikYozuv: {},
      suvKiritish: { batchId },
      podaSuv: { flockId },
    },
    layers: {
      tuxum: [{ flockId }, ona],
      tuxumYigim: { flockId },
      podaQayd: { flockId },
      yangiPoda: [{ turi: "TUXUMCHI" }, { turi: "ONA_PODA" }],
      podaHarakati: { flockId },
      saralash: { lotId: tuxumLoti("tx-1") },
      tuxumPartiya: [{ lotId: tuxumLoti("tx-1") }, { lotId: tuxumLoti("tx-2") }],
      onaYigim: ona,
      xorozHarakati: ona,
      rezerv: { lotId: tuxumLoti("tx-2") },
      inkubator: [inkubatsiya("I-01"), inkubatsiya("I-02")],
      taqsimlash: { ...inkubatsiya("I-02"), tur: "BROYLER_PARTIYASIGA" },
      inkubatorlar: {},
      apparatQoshish: {},
      tuxumQoyish: {},
      inkTekshiruv: inkubatsiya("I-05"),
      inkMuhit: inkubatsiya("I-05"),
      inkKochirish: inkubatsiya("I-03"),
      inkChiqish: inkubatsiya("I-01"),
      inkZanjir: inkubatsiya("I-02"),
      inkTarix: inkubatsiya("I-01"),
      mijozTuxum: {},
      xizmatHujjati: { id: x.mijozTuxumlari[0]!.id },
      inkubatorApparat: { id: "a-1" },
    },
    warehouse: {
      ombor: {},
      mahsulotQoshish: {},
      omborQoshish: {},
      mahsulotHarakat: { productId: "y-2" },
      omborAmal: [{ amal: "TRANSFER" }, { amal: "STOCK_COUNT" }, { amal: "WRITE_OFF" }, { amal: "OPENING" }],
      omborHujjat: { id: hujjat("OMBOR").id },
      omborAmallar: {},
      soyishlar: {},
      yangiSoyish: {},
      soyish: { id: soyishId },
      tarozi: { ctx: { kontekst: "SOYISH", slaughterId: soyishId }, mahsulot: "GOSHT" },
      goshtKirim: { id: lotId },
      goshtSotuv: { lotId, qoralamaId: "sinov-sotuv" },
      lotTarix: { lotId, mahsulot: "GOSHT" },
    },
    purchases: {
      xaridlar: [{}, { bogBatchId: batchId, kod: "B-024" }],
      xaridBolimi: [{ batchId }, { batchId, segment: "XARAJAT" }],
      xaridXarajatIchi: { batchId, tomon: "XARID", kalit: "JOJA", nom2: "Jo'ja" },
      yangiXarid: {},
      yemXaridi: {},
      xaridTafsilot: [{ id: yemXaridi.id }, { id: kutilayotgan.id }],
      yemKirimHujjat: { id: yemXaridi.id },
      xaridQabul: { id: kutilayotgan.id },
      xaridQaytarish: { id: yemXaridi.id, lineId: yemXaridi.qatorlar[0]!.id },
      qaytarishHujjati: { id: qaytganXarid.id },
      xarajatTurlari: {},
      tayyorXarajatlar: {},
      xarajatYozish: { toifaId: elektr.id, hisoblash: "JAMI" },
      oylikYozish: {},
      xarajatStat: {},
      oylikTafsilot: {},
      toifaTafsilot: { otaId: elektr.parentId!, nom2: "Kommunal" },
    },
    sales: {
      yangiSavdo: {},
      savdoHujjat: [{ id: sotuv.id }, { id: qaytganSotuv.hujjatId! }],
      savdoMijoz: { id: "m-1", partiya: null },
      savdoQaytarish: { id: sotuv.id, lineId: sotuv.qatorlar[0]!.id },
      savdoQaytarishHujjati: { id: qaytganSotuv.id },
      buyurtmalar: {},
      yangiBuyurtma: {},
      buyurtma: { id: hujjat("BUYURTMA", (h) => h.raqam === "B-0001").id },
      kunlikTuzatish: { id: qaydId },
    },
    money: {
      tolov: [{}, { mijozId: "m-1" }],
      pulBerish: [{}, { supplierId: "t-1" }],
      avansQaytarish: { kind: "m", id: "m-3" },
      pulHisoblari: {},
      hisobTarixi: { hisobId: "h-naqd" },
      pulBolimlari: {},
      hisobQoshish: {},
      pulSozlamalari: {},
      pulBoshlangich: {},
      pulRuxsat: { id: "nigora" },
      pulDavrYopish: {},
      pulAmallarTarixi: {},
      pulSanash: { hisobId: "h-naqd" },
      pulSanashNatija: { rejim: "korib", hisobId: "h-naqd", aktId: sanash.id },
      boshlangich: {},
      pulHujjatForma: [{ amal: "BOSHLANGICH" }, { amal: "OTKAZMA" }, { amal: "EGA" }],
      pulJurnal: {},
      pulHujjat: { id: hujjat("PUL").id },
      pulHarakat: { id: x.daftar.pul.findLast((p) => p.hamkorId === "m-3")!.id },
      pulTuzatish: { id: x.daftar.pul.findLast((p) => p.hamkorId === "m-3")!.id },
      pulSverka: { hisobId: "h-naqd" },
      pulHisobot: {},
      pulOqim: {},
      pulChiqimTarkibi: {},
      pulTolovRejasi: {},
      pulQoralamalar: {},
      xodimlarPuli: {},
      xodimPul: { id: "jasur" },
      xodimTolov: { xodimId: "jasur" },
      egaMablagi: {},
      pulQarzlar: [{}, { tur: "BERILADIGAN" }],
      pulQarzMijoz: { mijozId: "m-1" },
      pulQarzHamkor: { supplierId: "t-1" },
      mijozQarzi: { mijozId: "m-1" },
      hamkorlar: {},
      hamkor: [
        { kind: "m", id: "m-5" },
        { kind: "t", id: "t-1" },
      ],
      hamkorForma: [{}, { kind: "m", id: "m-1" }],
      hamkorBoshlangich: {},
      hamkorTolovlar: { kind: "m", id: "m-1" },
      sverka: { kind: "m", id: "m-1" },
      pulAylanma: {},
    },
    analytics: {
      analitika: [
        { manba: "partiya", id: batchId, bolim: "hammasi" },
        { manba: "partiya", id: "b-023", bolim: "pul" },
      ],
      hisobotlar: {},
      partiyaNatijalari: {},
      partiyaNatijasi: { batchId: "b-023" },
      tannarxTafsiloti: { batchId: "b-023" },
      broylerSamaradorligi: { batchId: "b-023" },
      inkubatorNatijalari: {},
      tuxumchilikHisoboti: {},
      kunlarYigim: { flockId, dan: kunQosh(bugun, -6), gacha: bugun },
      eksport: {},
      umumiyStat: {},
      samaradorlik: {},
      partiyalarKesimi: {},
    },
    settings: {
      xodimlar: {},
      xodimYangi: {},
      xojalikSozlama: {},
      xodim: { id: "jasur" },
      xodimTahrir: { id: "jasur" },
      xodimRuxsat: { id: "jasur" },
      xodimParol: { id: "jasur" },
      xodimTarix: { id: "jasur" },
      sozlamalar: {},
      eslatmaSozlama: {},
      profil: {},
      qurilmalar: {},
      qurilmaQulfi: {},
      parolAlmashtir: {},
      telefonAlmashtir: {},
      yordam: {},
      qadoqlar: {},
      qadoqForma: {},
      hujjatTarixi: { turi: "DAILY_LOG", id: qaydId },
      fermalar: {},
    },
  };
  return Object.entries(jadval).flatMap(([soha, nomlar]) =>
    Object.entries(nomlar).flatMap(([nom, p]: [string, object | readonly object[]]) =>
      (Array.isArray(p) ? p : [p]).map((parametrlar: object, i) => ({
        soha: soha as Soha,
        id: i ? `${nom}-${i + 1}` : nom,
        marshrut: { nom, ...parametrlar },
      })),
    ),
  );
}
