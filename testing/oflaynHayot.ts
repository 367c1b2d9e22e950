import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import type { PodaSarfOynasi, TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { nobudKunlariniYoz, nobudYozilganmi } from "@/data/daily/nobudKunlari";
import { type ApiSorov, sorov } from "@/data/net/sorov";
import { tarmoqniTiklaTest } from "@/data/net/tarmoq";
import { KalitliQism } from "@/data/water/kalitliQism";
import { formaSuvTanasi, type SuvKursQismi } from "@/data/water/kurslar";
import { mingdanBir } from "@/domain/core/miqdor";
import { VAZN_JOYLARI } from "@/domain/core/olchash";
import { kunQosh, sanaKaliti } from "@/domain/core/sana";
import { vaznJoyYangila } from "@/domain/core/vaznQoralama";
import { kripto } from "@/platform/kripto";
import { vaqt } from "@/platform/vaqt";
import { DISK_XATOSI, qurilmaXotirasi, urugli } from "@/platform/xotira";
import { avtoYuborish } from "@/queue/avtoYuborish";
import { kunlikKorinish } from "@/queue/kunlik";
import type { NavbatKaliti } from "@/queue/turlar";
import { navbatXizmati } from "@/queue/xizmat";
import {
  BOSH_KUNLIK_MATNLAR,
  kunlikHukm,
  kunlikNusxa,
  kunlikTana,
  nobudNavbatdami,
} from "@/screens/daily/day/kunlikQayd";
import { saqlanganKun } from "@/screens/daily/day/partiyaKuni";
import { yemHukmi, yemOynasi, yemTana } from "@/screens/daily/day/yemOynasi";
import { KiritishDokoni } from "@/screens/daily/weighing/kiritishDokoni";
import { yangiXojalik } from "@/server/ferma";
import { yangiHolat } from "@/server/holat";
import { ilovaYarat } from "@/server/ilova";
import { hodisalar, Yozuvchi } from "@/server/ledger";
import { kirishTokeni } from "@/server/token";
import type { Xojalik } from "@/server/turlar";
import { kelishYoz } from "@/server/writes/kelish";
import { partiyaOch } from "@/server/writes/partiya";
import { podaOch } from "@/server/writes/poda";
import { YozuvKalitlari, yozuvniBajar } from "@/ui/forms/yozuvKalitlari";
import { kunlikYubor, navbatgaYubor, type YuborishNatijasi } from "@/ui/queue/yuborgich";
import { fayllar } from "./fayllar";
import { type KelganSorov, type Nosozlik, skriptServer } from "./skriptServer";
import { soat } from "./soat";

/**
 * Random days of two batches and a flock on a bad network: the forms' own verdicts, bodies, keys and drafts, the
 * queue, and the sample server with its ledger. Lines drop, answers are lost, the disk fails, the app dies, midnight
 * passes. In the end the server holds each record once, in order, under its day, and its answers add up to them.
 */

const EGA: NavbatKaliti = { userId: "botir", xojalikId: "oqtepa" };
const DAQIQA = 60_000;
const SOAT = 60 * DAQIQA;
const KELDI = 5000;

fayllar.nolla();
const holat = yangiHolat(vaqt.hozir);
const ilova = ilovaYarat(holat);
const token = kirishTokeni(holat, EGA.userId);

async function serverga(s: KelganSorov) {
  const javob = await ilova.request(`/api/v1${s.yol}`, {
    method: s.usul,
    headers: s.headers,
    ...(s.tana !== undefined && { body: JSON.stringify(s.tana) }),
  });
  if (javob.status >= 500) throw new Error(`${s.usul} ${s.yol}: ${javob.status}`);
  return { status: javob.status, tana: await javob.text() };
}

const xato = (status: number, kod: string) => ({ status, tana: { xato: { kod, xabar: kod } } });
const NOSOZLIKLAR: Nosozlik[] = [
  { uzilish: "yetmadi" },
  { uzilish: "javobsiz" },
  { uzilish: "javobsiz", kechikish: 20_000 },
  { uzilish: "kesik" },
  { kechikish: 5000 },
  { kechikish: Number.POSITIVE_INFINITY },
  { orniga: { ...xato(429, "KOP"), headers: { "retry-after": "20" } } },
  { orniga: { status: 503, headers: { "retry-after": "10" } } },
  { orniga: { status: 500, tana: "<html>" } },
];

function ferma(): { x: Xojalik; partiyalar: string[]; poda: string } {
  const mahsulot = { toifa: "YEM", birlik: "KG" } as const;
  const x = yangiXojalik({
    id: EGA.xojalikId,
    nom: "Sinov",
    hudud: null,
    yonalishlar: ["BROYLER", "TUXUM"] as Xojalik["yonalishlar"],
    xonalar: [1, 2, 3].map((n) => ({ id: `x${n}`, nom: `${n}-xona`, sigim: null })),
    mahsulotlar: [
      { ...mahsulot, id: "start", nom: "Start", templateKey: "feed.broyler.start" },
      { ...mahsulot, id: "finish", nom: "Finish", templateKey: "feed.broyler.finish" },
      { ...mahsulot, id: "tuxumchi", nom: "Tuxumchi yem", templateKey: "feed.tuxumchi.lay" },
    ],
  });
  const d = new Yozuvchi(x, EGA.userId, vaqt.hozir());
  const sana = sanaKaliti(vaqt.hozir());
  const partiyalar = [1, 2].map(() => {
    const p = partiyaOch(d);
    kelishYoz(d, p, { sana, keldi: KELDI });
    d.ozgartir(p, { bosqich: "BOQILDI" });
    return p.id;
  });
  const poda = podaOch(d, {
    turi: "TUXUMCHI",
    kod: "T-1",
    chiqishSanasi: kunQosh(sana, -200),
    tovuqSoni: KELDI,
    roomId: "x3",
    manbaHujjat: "1",
  });
  return { x, partiyalar, poda: poda.id };
}

/** What the user was told of a record: it is safe, it isn't saved, or nothing, since the app died. */
interface Yozuv {
  yol: string;
  tana: Record<string, unknown>;
  tartib: number;
  aytildi: "yolda" | "saqlandi" | "rad" | "hech narsa";
}

export async function oflaynHayot(urug: number): Promise<void> {
  const r = urugli(urug);
  const son = (dan: number, gacha: number) => dan + Math.floor(r() * (gacha - dan + 1));
  const tanla = <T>(royxat: readonly T[]): T => royxat[son(0, royxat.length - 1)]!;
  fayllar.nolla();
  soat.tasodif({ urug });
  const { x, partiyalar, poda } = ferma();
  holat.xojaliklar = [x];
  holat.yozuvlar = [];
  const server = skriptServer();
  for (const usul of ["GET", "POST"]) server.qoy(usul, "/.*", serverga);
  const api = ((usul, yol, tana, idempotentKalit, kutishMs) =>
    sorov(usul, yol, { tana, idempotentKalit, kutishMs, token, xojalikId: EGA.xojalikId })) as ApiSorov;

  const izlar: string[] = [];
  const buzildi = (nima: string) => new Error(`seed ${urug}: ${nima}\n${izlar.join("\n")}`);
  const yozuvlar = new Map<string, Yozuv>();
  let bosildi = 0;
  /** The answers kept on the phone, by batch or flock. */
  const nusxalar = new Map<string, { javob: PartiyaKorinishi | PodaSarfOynasi; olingan: number }>();
  const bugun = () => sanaKaliti(vaqt.hozir());

  let xizmat: ReturnType<typeof navbatXizmati>;
  let olimSignali: AbortController;
  function och(): void {
    tarmoqniTiklaTest();
    olimSignali = new AbortController();
    xizmat = navbatXizmati();
    xizmat.yuborildiQoy(nobudKunlariniYoz);
    avtoYuborish(xizmat).egaUchun(api, EGA);
  }
  async function olim(): Promise<void> {
    for (const y of yozuvlar.values()) if (y.aytildi === "yolda") y.aytildi = "hech narsa";
    qurilmaXotirasi.tirik = false;
    olimSignali.abort();
    await fayllar.qaytaOch();
    och();
  }

  async function yukla(id: string): Promise<void> {
    const yol = id === poda ? `/podalar/${id}/sarf` : `/broyler/${id}`;
    await api<PartiyaKorinishi | PodaSarfOynasi>("GET", yol).then(
      (javob) => nusxalar.set(id, { javob, olingan: vaqt.hozir() }),
      () => {},
    );
  }

  /** Follows one record from the press to what the user is told. */
  async function kuzat<T>(kalit: string, yol: string, tana: object, ish: () => Promise<T>): Promise<T> {
    // pressed again, it keeps its place if the first press got anywhere
    const turibdi =
      holat.yozuvlar.some((z) => z.kalit === kalit) ||
      xizmat.navbat.royxat(EGA).royxat.some((z) => z.id === kalit);
    const tartib = (turibdi && yozuvlar.get(kalit)?.tartib) || ++bosildi;
    const meniki: Yozuv = { yol, tana: { ...tana }, tartib, aytildi: "yolda" };
    yozuvlar.set(kalit, meniki);
    const ayt = (nima: Yozuv["aytildi"]) => {
      if (!fayllar.tirikmi()) return;
      if (meniki.aytildi === "yolda") meniki.aytildi = nima;
      izlar.push(`  ${kalit.slice(0, 8)} ${meniki.aytildi}`);
    };
    izlar.push(`  ${kalit.slice(0, 8)} ${yol} ${JSON.stringify(tana)}`);
    try {
      const natija = await ish();
      ayt("saqlandi");
      return natija;
    } catch (e) {
      ayt((e as Error).message === DISK_XATOSI ? "hech narsa" : "rad");
      throw e;
    }
  }

  function yoz(
    yol: string,
    tana: (kalit: string | null, tasdiq: boolean) => object,
    korinish = kunlikKorinish(yol, []),
  ): void {
    const kalitlar = new YozuvKalitlari("qoshadi", kripto.uuid);
    const bos = (tasdiq: boolean): Promise<void> =>
      yozuvniBajar<YuborishNatijasi>(
        kalitlar,
        { yol, tana: tana(null, tasdiq) },
        (kalit) => {
          const jism = tana(kalit, tasdiq);
          return kuzat(kalit, yol, jism, () =>
            kunlikYubor(api, EGA, { yol, tana: jism, idempotencyKey: kalit, korinish }, xizmat),
          );
        },
        {
          rad: (e) => {
            if (e.kod !== "OGOHLANTIRISH") return false;
            void bos(true).catch(() => {});
            return true;
          },
        },
        () => {},
      );
    // a press that failed is pressed again
    void bos(false).catch(() => bos(false).catch(() => {}));
  }

  function qayd(): void {
    const id = tanla(partiyalar);
    const { javob: nusxa, olingan } = nusxalar.get(id)!;
    if ("poda" in nusxa) return;
    const [k] = saqlanganKun(nusxa, bugun());
    const sana = bugun();
    const matn = (ehtimol: number, qiymat: string) => (r() < ehtimol ? qiymat : "");
    const hukm = kunlikHukm(
      {
        ...BOSH_KUNLIK_MATNLAR,
        yem: matn(0.7, `${son(1, 900)},${son(1, 9)}`),
        suv: matn(0.4, `${son(1, 900)}`),
        nobud: matn(0.8, `${son(0, 9)}`),
        harorat: matn(0.2, "28,5"),
      },
      {
        ...k,
        kunlikQaydKutiladi: k.partiya.kunlikQaydKutiladi,
        qayd: k.bugungiQayd,
        nobudYozilgan:
          nobudNavbatdami(xizmat.navbat.royxat(EGA).royxat, id, sana, null) ||
          nobudYozilganmi(id, sana, olingan),
        tanlanganYem: tanla(["start", "finish"]),
      },
    );
    if (!hukm.tugma.ochiq) return;
    const suv = new KalitliQism<SuvKursQismi>();
    const kun = { kun: sana, bugun: sana, olingan: null };
    const suvQismi = (kalit: string) =>
      suv.ol(kalit, () => formaSuvTanasi(null, { ...kun, qurilmaHozir: vaqt.hozir() }));
    const suvli = hukm.maydonlar.suvLitr !== undefined;
    yoz(
      `/broyler/${id}/kunlik-qayd`,
      (kalit, tasdiq) =>
        kunlikTana(hukm.maydonlar, { sana, tasdiq, suvQismi: suvli && kalit ? suvQismi(kalit) : null }),
      kunlikNusxa("B", hukm.maydonlar),
    );
  }

  function yem(): void {
    const id = tanla([...partiyalar, poda]);
    const nusxa = nusxalar.get(id)!.javob;
    const sana = bugun();
    const oyna = yemOynasi(nusxa, { sana: null, bugun: sana, kechagi: nusxa.bugungiQayd.sana !== sana });
    const tanlangan = tanla(oyna.turlar)?.id ?? null;
    const { kg, turId, tugma } = yemHukmi(oyna, { matn: `${son(1, 400)},25`, tanlangan, ruxsat: true });
    if (!tugma.ochiq || kg === null) throw buzildi(`feed can't be given: ${tugma.matn}`);
    const tana = yemTana({ kg, turId, izoh: "", fotolar: [], sana });
    yoz(`/${id === poda ? "podalar" : "broyler"}/${id}/yem`, () => tana);
  }

  function vazn(): void {
    const id = tanla(partiyalar);
    const dokon = KiritishDokoni.och(id, bugun());
    if (dokon.holat().band) return;
    for (const { kalit: joy } of VAZN_JOYLARI) {
      const bosmi = dokon.holat().q.joylar.find((j) => j.joy === joy)!.bosh === "";
      if (bosmi && !dokon.holat().q.yuborilmoqda && r() < 0.6)
        dokon.ozgartir((q) => vaznJoyYangila(q, joy, { bosh: "10", jamiMatn: `${son(8, 20)},5` }));
    }
    if (r() < 0.3) return;
    vaznYubor(id, dokon);
  }
  function vaznYubor(id: string, dokon: KiritishDokoni): void {
    const yol = `/broyler/${id}/vazn`;
    const signal = olimSignali.signal;
    const olganda = new Promise<never>((_, rad) =>
      signal.addEventListener("abort", () => rad(new Error("olim"))),
    );
    olganda.catch(() => {});
    void dokon.yubor(KELDI, (tana, kalit) =>
      Promise.race([
        olganda,
        kuzat(kalit, yol, tana, () =>
          navbatgaYubor(
            api,
            EGA,
            { marshrut: "/broyler/:batchId/vazn", yol, tana, kalit, korinish: kunlikKorinish("Vazn", []) },
            xizmat,
          ),
        ),
      ]),
    );
  }

  const amallar: Record<string, [ogirlik: number, ish: () => unknown]> = {
    qayd: [6, qayd],
    yem: [4, yem],
    saralandi: [
      2,
      () => {
        const tana = { sana: bugun(), turi: "SARALANDI", bosh: son(1, 9), sabab: "ZAIF", izoh: null };
        yoz(`/broyler/${tanla(partiyalar)}/hodisa`, (_, ziddiyatTasdiq) => ({ ...tana, ziddiyatTasdiq }));
      },
    ],
    vazn: [3, vazn],
    yukla: [3, () => yukla(tanla([...partiyalar, poda]))],
    kut: [6, () => soat.sur(tanla([0, 1000, 12_000, DAQIQA, 5 * DAQIQA]))],
    uxla: [2, () => soat.uxla(tanla([1, 3, 9]) * SOAT)],
    aloqa: [
      4,
      () => {
        server.aloqa = !server.aloqa;
      },
    ],
    nosozlik: [4, () => server.nosozliklar.push(tanla(NOSOZLIKLAR))],
    diskXatosi: [1, () => fayllar.xatoQoy(son(0, 11))],
    olimTayyorla: [1, () => fayllar.olimQoy(son(0, 11))],
    olim: [1, olim],
  };
  /** Every other farmer has a good phone. */
  const zarbali = urug % 2 === 0;
  if (!zarbali) for (const nom of ["diskXatosi", "olimTayyorla", "olim"]) delete amallar[nom];
  const qopcha = Object.entries(amallar).flatMap(([nom, [n]]) => Array<string>(n).fill(nom));

  och();
  for (const id of [...partiyalar, poda]) await yukla(id);
  for (let i = 0; i < 50; i++) {
    const nom = tanla(qopcha);
    izlar.push(`${nom} ${new Date(vaqt.hozir()).toISOString()} ${server.aloqa ? "" : "offline"}`);
    try {
      const ish = amallar[nom]![1]();
      // a page that loads doesn't hold up the farmer
      if (nom !== "yukla") await ish;
    } catch (e) {
      if (fayllar.tirikmi() && (e as Error).message !== DISK_XATOSI) throw e;
    }
    await soat.tin();
    if (!fayllar.tirikmi()) await olim();
  }

  // the network is back, and the weighings that were broken off are finished
  await olim();
  server.aloqa = true;
  server.nosozliklar.length = 0;
  fayllar.xatoQoy(Number.POSITIVE_INFINITY);
  await soat.sur(15 * DAQIQA);
  for (const id of partiyalar) {
    const dokon = KiritishDokoni.och(id, bugun());
    if (dokon.holat().q.joylar.some((j) => j.bosh !== "")) vaznYubor(id, dokon);
    await soat.sur(DAQIQA);
    if (
      KiritishDokoni.och(id, bugun())
        .holat()
        .q.joylar.some((j) => j.bosh !== "")
    )
      throw buzildi(`the weighing of ${id} never ends`);
  }
  await soat.sur(DAQIQA);
  await tekshir();

  async function tekshir(): Promise<void> {
    const turgan = xizmat.navbat.royxat(EGA).royxat;
    // A phone that died at the wrong moment may not know that the day has its deaths: the record waits with its reason
    if (turgan.some((z) => !zarbali || z.oxirgiKod !== "OGOHLANTIRISH"))
      throw buzildi(`still on the phone: ${JSON.stringify(turgan)}`);
    for (const [kalit, y] of yozuvlar) {
      const bor = holat.yozuvlar.filter((z) => z.kalit === kalit);
      const nomi = `${kalit.slice(0, 8)} ${y.yol}`;
      if (bor.length > 1) throw buzildi(`${nomi} is there ${bor.length} times`);
      if (bor.length === 0 && y.aytildi === "saqlandi" && !turgan.some((z) => z.id === kalit))
        throw buzildi(`${nomi} is lost`);
      if (bor.length === 1 && y.aytildi === "rad") throw buzildi(`${nomi} was refused and is there`);
      if (bor[0] && bor[0].tana !== JSON.stringify(y.tana)) throw buzildi(`${nomi} became ${bor[0].tana}`);
    }
    const tartib = holat.yozuvlar.map((z) => yozuvlar.get(z.kalit!)!.tartib);
    if (tartib.some((n, i) => n < (tartib[i - 1] ?? -1))) throw buzildi(`in the order ${tartib}`);
    const tanalar = holat.yozuvlar.map((z) => ({ yol: z.yol, ...JSON.parse(z.tana) }));
    for (const id of partiyalar) {
      const meniki = tanalar.filter((t) => t.yol.startsWith(`/broyler/${id}/`));
      const jami = (...maydonlar: string[]) =>
        meniki.reduce((s, t) => s + maydonlar.reduce((m, nom) => m + (t[nom] ?? 0), 0), 0);
      const tirik = KELDI - jami("nobud", "nobudQoshish", "bosh");
      const k = await api<PartiyaKorinishi>("GET", `/broyler/${id}`);
      const soni = await api<TovuqSoniKorinishi>("GET", `/broyler/${id}/tovuq-soni`);
      const yemi = hodisalar(x, id, "YEM").reduce((s, h) => s + h.ming, 0);
      if (k.balans?.tirikBosh !== tirik || soni.balans.tirikBosh !== tirik)
        throw buzildi(`${k.balans?.tirikBosh} and ${soni.balans.tirikBosh} birds in place of ${tirik}`);
      if (yemi !== meniki.reduce((s, t) => s + mingdanBir(t.yemKg ?? 0), 0))
        throw buzildi(`feed of ${id}: ${yemi}`);
    }
  }
}
