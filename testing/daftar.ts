import type { PartiyaKorinishi, PartiyaTarixi, PodalarJavobi } from "@/data/batches/javoblar";
import type { SarfTarixiJavobi, TovuqSoniKorinishi } from "@/data/daily/javoblar";
import type { XojalikXulosasi } from "@/data/farms/javoblar";
import type { HamkorKartasi } from "@/data/money/hamkorJavoblari";
import type { PulHarakatTafsiloti } from "@/data/money/javoblar";
import type { SavdoQaytarishHujjati, SotuvBekorHolati } from "@/data/sales/javoblar";
import { BOSH_YONALISHI } from "@/domain/core/boshHodisa";
import { mingdanBir } from "@/domain/core/miqdor";
import { urugli } from "@/platform/xotira";
import { yangiXojalik } from "@/server/ferma";
import { bugun } from "@/server/holat";
import { butunlay, hodisalar, Yozuvchi, yozuvTop } from "@/server/ledger";
import type { Xojalik } from "@/server/turlar";
import { partiyaOch } from "@/server/writes/partiya";
import { savdoTolovi } from "@/server/writes/savdo";
import { sinovServeri } from "./namunaSorovi";

/**
 * Random writes, corrections and voids on a small farm, beside a few plain sums of what each accepted one should
 * have done. Afterwards every answer that tells heads, stock or money has to tell those sums.
 */

/** What a record did, in heads, thousandths of a kg and tiyin. */
interface Tasir {
  bosh?: number;
  yem?: number;
  berilgan?: number;
  kassa?: number;
  mijoz?: number;
  taminotchi?: number;
}
type Jami = Required<Tasir>;

const { holat, javob: sorov } = sinovServeri();

const SOM = 100;

function ferma(): { x: Xojalik; partiyaId: string } {
  const x = yangiXojalik({
    id: "oqtepa",
    nom: "Sinov",
    hudud: null,
    mahsulotlar: [{ id: "yem", nom: "Start", toifa: "YEM", birlik: "KG", templateKey: "feed.broyler.start" }],
    mijozlar: [{ id: "m", nom: "Mijoz", telefon: null }],
    taminotchilar: [
      { id: "t", nom: "Zavod", telefon: null },
      { id: "j", nom: "Jo'ja markazi", telefon: null },
    ],
  });
  return { x, partiyaId: partiyaOch(new Yozuvchi(x, "botir", holat.soat())).id };
}

/** One farm's life; the same seed gives the same one. Throws what two answers disagree on. */
export async function daftarYur(urug: number): Promise<void> {
  const r = urugli(urug);
  const son = (dan: number, gacha: number) => dan + Math.floor(r() * (gacha - dan + 1));
  const { x, partiyaId } = ferma();
  holat.xojaliklar = [x];
  holat.yozuvlar = [];
  const sana = bugun(holat);
  const kassaId = x.hisoblar[0]!.id;
  const asos = `/broyler/${partiyaId}`;
  const jami: Jami = { bosh: 0, yem: 0, berilgan: 0, kassa: 0, mijoz: 0, taminotchi: 0 };
  /** Documents that can still be voided, with what they did. */
  const hujjatlar: { id: string; tasir: Tasir }[] = [];
  const qosh = (tasir: Tasir, ishora = 1) => {
    for (const [nima, qancha] of Object.entries(tasir) as [keyof Jami, number][])
      jami[nima] += ishora * qancha;
  };
  const yoz = async (yol: string, tana: object, tasir: Tasir) => {
    const { ok, tana: javob } = await sorov<{ id?: string }>("POST", yol, tana);
    if (ok) qosh(tasir);
    return ok ? (javob.id ?? null) : null;
  };
  const hujjatYoz = async (yol: string, tana: object, tasir: Tasir) => {
    const id = await yoz(yol, tana, tasir);
    if (id) hujjatlar.push({ id, tasir });
  };
  const ol = async <T>(yol: string) => (await sorov<T>("GET", yol)).tana;
  const tanla = <T>(royxat: T[]) => royxat[son(0, royxat.length - 1)];

  /** Sales that stand, with what is left of their birds and sums after returns. */
  const savdolar: { id: string; bosh: number; jamiTiyin: number }[] = [];
  const savdoVaragi = () => {
    const [bosh, narxTiyin, chegirmaTiyin] = [son(1, 90), son(100, 9999), son(0, 99)];
    const qator = { broilerBatchId: partiyaId, narxTiyin };
    const tirik = { ...qator, turi: "TIRIK", bosh: `${bosh}`, narxBirligi: "BOSH" };
    const gosht = { ...qator, kirimsiz: true, qism: "GOSHT", soyilganBosh: bosh, miqdor: `${bosh}` };
    return {
      bosh,
      jamiTiyin: bosh * narxTiyin - chegirmaTiyin,
      tana: { sana, mijozId: "m", kassaId, chegirmaTiyin, qatorlar: [r() < 0.5 ? tirik : gosht] },
    };
  };
  /** Whatever of a sale's sum isn't paid is owed. */
  const savdoTasiri = (bosh: number, summaTiyin: number, kassa: number): Tasir => ({
    bosh: -bosh,
    kassa,
    mijoz: summaTiyin - kassa,
  });

  const puli = { sana, hisobId: kassaId, summaTiyin: 2000 * SOM, turi: "KAPITAL", egaUserId: "botir" };
  await yoz("/pul/ega/kiritish", puli, { kassa: puli.summaTiyin });
  const joja = { keldi: son(50, 400), jojaNarxTiyin: son(1, 8) * SOM, tolanganTiyin: son(0, 50) * SOM };
  await yoz(
    `${asos}/kelish`,
    { sana, ...joja, kassaId, supplierId: "j" },
    {
      bosh: joja.keldi,
      kassa: -joja.tolanganTiyin,
      taminotchi: joja.keldi * joja.jojaNarxTiyin - joja.tolanganTiyin,
    },
  );

  const amallar: (() => unknown)[] = [
    async () => {
      const yangi = { keldi: son(1, 400), jojaNarxTiyin: son(0, 8) * SOM };
      const summa = yangi.keldi * yangi.jojaNarxTiyin;
      // What was paid beyond the new total goes back to the account
      const tolanganTiyin = Math.min(joja.tolanganTiyin, summa);
      const tana = { ...yangi, tolovKamaysin: true, sabab: "sinov" };
      const { ok } = await sorov("POST", `${asos}/joja-tuzatish`, tana);
      if (!ok) return;
      const qaytdi = joja.tolanganTiyin - tolanganTiyin;
      const farq = summa - joja.keldi * joja.jojaNarxTiyin;
      qosh({ bosh: yangi.keldi - joja.keldi, kassa: qaytdi, taminotchi: farq + qaytdi });
      Object.assign(joja, yangi, { tolanganTiyin });
    },
    () => {
      const kg = son(1, 40_000);
      return yoz(`${asos}/yem`, { yemKg: kg / 1000, sana }, { yem: -kg, berilgan: kg });
    },
    () => {
      const nobud = son(0, 90);
      const kg = son(1, 9000);
      // Refused when the birds don't suffice: then the feed before it isn't written either
      const tana = { sana, yemKg: kg / 1000, nobudQoshish: nobud };
      return yoz(`${asos}/kunlik-qayd`, tana, { bosh: -nobud, yem: -kg, berilgan: kg });
    },
    () => {
      const bosh = son(1, 120);
      return yoz(`${asos}/hodisa`, { sana, turi: "SARALANDI", bosh, sabab: "ZAIF" }, { bosh: -bosh });
    },
    async () => {
      const yem = tanla(hodisalar(x, partiyaId, "YEM"));
      if (!yem) return;
      const ming = son(1, 50_000);
      const farq = ming - yem.ming;
      const tana = { oldingi: yem.ming / 1000, qiymat: ming / 1000, sabab: "sinov" };
      await yoz(`${asos}/yem/${yem.id}/tuzatish`, tana, { yem: -farq, berilgan: farq });
    },
    async () => {
      const yem = tanla(hodisalar(x, partiyaId, "YEM"));
      if (yem)
        await yoz(`${asos}/yem/${yem.id}/bekor`, { sabab: "sinov" }, { yem: yem.ming, berilgan: -yem.ming });
    },
    async () => {
      const nobud = tanla(hodisalar(x, partiyaId, "BOSH").filter((h) => h.turi === "NOBUD"));
      if (!nobud) return;
      const bosh = son(0, 150);
      const tana = { oldingi: nobud.bosh, qiymat: bosh, sabab: "sinov" };
      await yoz(`${asos}/nobud/${nobud.id}/tuzatish`, tana, { bosh: nobud.bosh - bosh });
    },
    async () => {
      const nobud = tanla(hodisalar(x, partiyaId, "BOSH").filter((h) => h.turi !== "KELDI"));
      if (nobud) await yoz(`${asos}/nobud/${nobud.id}/bekor`, { sabab: "sinov" }, { bosh: nobud.bosh });
    },
    () => {
      const kg = son(2, 200);
      const kelgan = son(1, kg);
      const narxTiyin = son(1, 9) * SOM;
      const tolanganTiyin = son(0, kelgan * narxTiyin);
      const qabul = { qabulQatorlari: [{ tartib: 0, miqdor: `${kelgan}` }], tolanganTiyin, kassaId };
      const qatorlar = [{ productId: "yem", miqdor: `${kg}`, narxTiyin }];
      const tasir = {
        yem: kelgan * 1000,
        kassa: -tolanganTiyin,
        taminotchi: kelgan * narxTiyin - tolanganTiyin,
      };
      return hujjatYoz("/xarid", { sana, supplierId: "t", qatorlar, qabul }, tasir);
    },
    () => {
      const summaTiyin = son(1, 3000) * SOM;
      const tasir = { kassa: summaTiyin, mijoz: -summaTiyin };
      const tana = { mijozId: "m", sana, summaTiyin, kassaId, avansga: r() < 0.5 };
      return yoz("/pul/tolov", tana, tasir);
    },
    () => {
      const summaTiyin = son(1, 500) * SOM;
      const tasir = { kassa: -summaTiyin, mijoz: summaTiyin };
      return yoz("/mijoz/m/avans-qaytarish", { sana, summaTiyin, kassaId }, tasir);
    },
    async () => {
      const yol = `/pul/harakat/${tanla(x.daftar.pul.filter((p) => !p.bekor && p.hamkorId === "m"))?.id}`;
      const { bekorTasiri: t } = await ol<PulHarakatTafsiloti>(yol);
      if (!t) return;
      const kassa = t.hisoblar.reduce((s, h) => s + h.tiyin, 0);
      await yoz(`${yol}/bekor`, { sabab: "sinov" }, { kassa, mijoz: t.mijozQarziTiyin - t.mijozAvansiTiyin });
    },
    () => {
      const summaTiyin = son(1, 500) * SOM;
      const tasir = { kassa: -summaTiyin, taminotchi: -summaTiyin };
      return hujjatYoz("/taminotchi/t/tolov", { sana, summaTiyin, kassaId }, tasir);
    },
    () => {
      const jamiTiyin = son(1, 400) * SOM;
      const tolanganTiyin = son(0, jamiTiyin);
      const toifaId = "oqtepa:expense.repair.parts";
      const bog = { turi: "UMUMIY" };
      const tana = { sana, toifaId, jamiTiyin, tolanganTiyin, kassaId, supplierId: "t", bog };
      const tasir = { kassa: -tolanganTiyin, taminotchi: jamiTiyin - tolanganTiyin };
      return hujjatYoz("/xarajat", tana, tasir);
    },
    async () => {
      const { bosh, jamiTiyin, tana } = savdoVaragi();
      const tolanganTiyin = son(0, 2 * jamiTiyin);
      const tasir = savdoTasiri(bosh, jamiTiyin, tolanganTiyin);
      const id = await yoz("/savdo", { ...tana, tolanganTiyin, avansga: true }, tasir);
      if (id) savdolar.push({ id, bosh, jamiTiyin });
    },
    async () => {
      const savdo = tanla(savdolar);
      if (!savdo) return;
      const { bosh, jamiTiyin, tana } = savdoVaragi();
      const avvalgi = savdoTolovi(x, savdo.id);
      const tolanganTiyin = son(0, 2 * jamiTiyin);
      const qaytdi = r() < 0.5 ? Math.max(0, tolanganTiyin - jamiTiyin) : 0;
      const ortiqcha = qaytdi > 0 ? { usul: "QAYTARISH", qaytarishKassaId: kassaId } : { usul: "AVANS" };
      const tasir = savdoTasiri(
        bosh - savdo.bosh,
        jamiTiyin - savdo.jamiTiyin,
        tolanganTiyin - avvalgi - qaytdi,
      );
      const yangi = { ...tana, tolanganTiyin, ortiqcha, sabab: "sinov" };
      if (await yoz(`/savdo/hujjat/${savdo.id}/tahrir`, yangi, tasir))
        Object.assign(savdo, { bosh, jamiTiyin });
    },
    async () => {
      const savdo = tanla(savdolar);
      if (!savdo) return;
      const usul = r() < 0.5 ? { usul: "PUL", kassaId } : { usul: "QARZDAN" };
      const mol = { lineId: `${savdo.id}-1`, miqdor: `${son(1, 20)}`, holati: "BUZILGAN", sabab: "sinov" };
      const id = await yoz(`/savdo/hujjat/${savdo.id}/qaytarish`, { ...mol, ...usul }, {});
      if (!id) return;
      const { summaTiyin, pulTiyin } = await ol<SavdoQaytarishHujjati>(`/savdo/qaytarish/${id}`);
      qosh(savdoTasiri(0, -summaTiyin, -pulTiyin));
      savdo.jamiTiyin -= summaTiyin;
    },
    async () => {
      const savdo = tanla(savdolar);
      if (!savdo) return;
      const yol = `/savdo/hujjat/${savdo.id}/bekor`;
      const aytilgan = await ol<SotuvBekorHolati>(`${yol}-holat`);
      const tasir = savdoTasiri(-savdo.bosh, -savdo.jamiTiyin, -aytilgan.pulQaytadiTiyin);
      const { ok } = await sorov("POST", yol, { sabab: "sinov" });
      if (!ok) return;
      qosh(tasir);
      const { mijoz } = await ol<HamkorKartasi>("/hamkor/m/m");
      if (mijoz?.avansTiyin !== aytilgan.avansQoladiTiyin)
        throw new Error(`Seed ${urug}: a cancelled sale leaves another advance than was said`);
      savdolar.splice(savdolar.indexOf(savdo), 1);
    },
    () => {
      const i = son(0, hujjatlar.length - 1);
      const hujjat = hujjatlar[i];
      if (!hujjat) return;
      const d = new Yozuvchi(x, "botir", holat.soat());
      butunlay(x, () => d.bekor(yozuvTop(x, "HUJJAT", hujjat.id), "sinov"));
      qosh(hujjat.tasir, -1);
      hujjatlar.splice(i, 1);
    },
  ];
  for (let i = son(5, 30); i > 0; i--) await tanla(amallar)!();

  const kun = await ol<PartiyaKorinishi>(asos);
  const soni = await ol<TovuqSoniKorinishi>(`${asos}/tovuq-soni`);
  const tarix = await ol<PartiyaTarixi>(`${asos}/tarix`);
  const podalar = await ol<PodalarJavobi>("/podalar");
  const yemlar = await ol<SarfTarixiJavobi>(`${asos}/yem?kun=hammasi`);
  const pul = await ol<XojalikXulosasi>("/xojaliklar/oqtepa/xulosa");
  if (pul.mijozAvansTiyin < 0) throw new Error(`Seed ${urug}: a customer's advance has gone back twice`);
  const aytilgan: [keyof Jami, string, number | null | undefined][] = [
    ["bosh", "the batch", kun.balans?.tirikBosh],
    ["bosh", "the head count", soni.balans.tirikBosh],
    ["bosh", "its history", soni.yigindi.natija],
    [
      "bosh",
      "the batch's history",
      tarix.hodisalar.reduce((s, h) => s + BOSH_YONALISHI[h.turi] * h.bosh, tarix.keldi),
    ],
    ["bosh", "the list of batches", podalar.birliklar[0]?.tirikBosh],
    ["yem", "the batch", mingdanBir(kun.yemTurlari[0]!.qoldiqKg!)],
    ["berilgan", "the day", mingdanBir(kun.bugungiQayd.yemKg ?? 0)],
    ["berilgan", "the feed history", mingdanBir(yemlar.kunlar[0]?.jami ?? 0)],
    ["kassa", "the farm", pul.kassaQoldiqTiyin],
    ["mijoz", "the farm", pul.mijozQarzTiyin - pul.mijozAvansTiyin],
    ["taminotchi", "the farm", pul.taminotchiQarzTiyin - pul.taminotchiAvansTiyin],
  ];
  for (const [nima, kim, qancha] of aytilgan)
    if (qancha !== jami[nima])
      throw new Error(`Seed ${urug}, ${nima}: ${kim} says ${qancha}, written was ${jami[nima]}`);
}
