import { KUNLIK_YOL, OFLAYN_YOL, oflaynMijozYoli, oflaynTaminotchiYoli } from "@/data/cache/oflaynYollar";
import type { VaznOlchovlariJavobi } from "@/data/daily/javoblar";
import { xodimPuliYoli } from "@/data/money/yollar";
import { sanaKaliti } from "@/domain/core/sana";
import { vaqt } from "@/platform/vaqt";
import { navbatKalitTeng } from "@/queue/ega";
import { navbatYolMos } from "@/queue/marshrut";
import { NAVBAT_MARSHRUTLARI, type NavbatYoli } from "@/queue/marshrutlar";
import type { NavbatKaliti } from "@/queue/turlar";
import { KiritishDokoni } from "@/screens/daily/weighing/kiritishDokoni";
import { yangiHolat } from "@/server/holat";
import { ilovaYarat } from "@/server/ilova";
import { kirishlarniYop, kirishTokeni } from "@/server/token";
import { fayllar } from "./fayllar";
import { EGALAR, fermaYarat } from "./oflayn/ferma";
import { type Amal, Hayot, type Nusxa } from "./oflayn/hayot";
import { daftarHisobi, farqlar, yozuvlarHisobi } from "./oflayn/hisob";
import { kunlikAmallari, vaznYubor } from "./oflayn/kunlik";
import { pulAmallari } from "./oflayn/pul";
import { salomatlikAmallari } from "./oflayn/salomatlik";
import { SAVDO_YOLLARI, savdoAmallari } from "./oflayn/savdo";
import { yozuvlarniTekshir } from "./oflayn/tekshir";
import { VAZIFALAR_YOLI } from "./sessiyaEkrani";
import { type KelganSorov, type Nosozlik, skriptServer } from "./skriptServer";
import { soat } from "./soat";

/**
 * Random days of two owners with two farms and one phone, on a bad network: every write that may wait in the queue,
 * by its form's own verdict, body, keys and drafts, and the sample server with its ledger. Lines drop, answers are
 * lost, the disk fails, the app dies, midnight passes. In the end the server holds each record once, as it was
 * confirmed, and the farms' figures have moved by what the records add up to: under their farm, batch and day.
 */

/** One way to write for each route. */
const YOZUVLAR: Record<NavbatYoli, Amal> = {
  ...kunlikAmallari,
  ...salomatlikAmallari,
  ...pulAmallari,
  ...savdoAmallari,
};

const DAQIQA = 60_000;
const SOAT = 60 * DAQIQA;

fayllar.nolla();
const holat = yangiHolat(vaqt.hozir);
holat.foydalanuvchilar = EGALAR;
const ilova = ilovaYarat(holat);
const fermalar = EGALAR[0]!.xojaliklar.map(fermaYarat);
const kalitlar: NavbatKaliti[] = EGALAR.flatMap(({ id, xojaliklar }) =>
  xojaliklar.map((xojalikId) => ({ userId: id, xojalikId })),
);

/** What the pages of a farm load. */
const yollar = fermalar.map(({ x, partiyalar, tuxumchi, onaPoda, xaridlar, lotId, tarozida }) => {
  const podalar = [tuxumchi, onaPoda];
  const birliklar = [
    ...partiyalar.map((id) => ({ tur: "partiya", id }) as const),
    ...podalar.map((id) => ({ tur: "poda", id }) as const),
  ];
  return [
    ...birliklar.flatMap((b) => [KUNLIK_YOL.sarfOyna(b, null), KUNLIK_YOL.suvOyna(b, null)]),
    ...podalar.flatMap((id) => [KUNLIK_YOL.podaQayd(id, null), KUNLIK_YOL.tuxum(id, null)]),
    OFLAYN_YOL.bugun,
    OFLAYN_YOL.vetMalumotnoma,
    OFLAYN_YOL.hisoblar,
    OFLAYN_YOL.kreditorlar,
    OFLAYN_YOL.xarajatKatalog,
    VAZIFALAR_YOLI,
    ...Object.values(SAVDO_YOLLARI),
    ...x.mijozlar.map((m) => oflaynMijozYoli(m.id)),
    ...x.taminotchilar.map((t) => oflaynTaminotchiYoli(t.id)),
    ...EGALAR.map(({ id }) => xodimPuliYoli(id, sanaKaliti(vaqt.hozir()).slice(0, 7))),
    ...partiyalar.map((id) => `/broyler/${id}/vazn`),
    ...xaridlar.map((id) => `/xarid/${id}`),
    `/soyish/${lotId}`,
    ...tarozida.map((id) => `/tortish/savdo/${id}`),
  ];
});

async function serverga(s: Pick<KelganSorov, "usul" | "yol" | "headers"> & { tana?: unknown }) {
  const javob = await ilova.request(`/api/v1${s.yol}`, {
    method: s.usul,
    headers: s.headers,
    ...(s.tana !== undefined && { body: JSON.stringify(s.tana) }),
  });
  if (javob.status >= 500) throw new Error(`${s.usul} ${s.yol}: ${javob.status}`);
  return { status: javob.status, tana: await javob.text() };
}

/** The phones of all lives begin with the same copies. */
const boshNusxalar = (async () => {
  holat.xojaliklar = fermalar.map((f) => f.x);
  const nusxalar = new Map<string, Nusxa>();
  const token = kirishTokeni(holat, EGALAR[0]!.id);
  for (const [i, { x }] of fermalar.entries())
    for (const yol of yollar[i]!) {
      const headers = { authorization: `Bearer ${token}`, "x-xojalik-id": x.id };
      const { status, tana } = await serverga({ usul: "GET", yol, headers });
      if (status !== 200) throw new Error(`${yol}: ${tana}`);
      nusxalar.set(`${x.id} ${yol}`, { javob: JSON.parse(tana), olingan: vaqt.hozir() });
    }
  return nusxalar;
})();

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
  { orniga: { status: 404, tana: "<html>" } },
  { orniga: xato(401, "KIRISH_KERAK") },
];

const marshruti = (yol: string) =>
  NAVBAT_MARSHRUTLARI.find((m) => navbatYolMos(m.kalit, yol))!.kalit as NavbatYoli;

/** The answer names the routes whose records the server has accepted. */
export async function oflaynHayot(urug: number): Promise<ReadonlySet<NavbatYoli>> {
  const nusxalar = new Map(await boshNusxalar);
  fayllar.nolla();
  soat.tasodif({ urug });
  const hayotniki = fermalar.map((f) => ({ ...f, x: structuredClone(f.x) }));
  holat.xojaliklar = hayotniki.map((f) => f.x);
  holat.yozuvlar = [];
  holat.sessiyalar = [];
  holat.tokenlar.clear();
  const oldin = holat.xojaliklar.map(daftarHisobi);
  const server = skriptServer();
  for (const usul of ["GET", "POST"]) server.qoy(usul, "/.*", serverga);

  const h = new Hayot(urug, hayotniki, nusxalar, kalitlar[0]!, (kalit) =>
    holat.yozuvlar.some((z) => z.kalit === kalit),
  );
  const { son, tanla, buzildi } = h;
  /** Every other farmer has a good phone. */
  const zarbali = urug % 2 === 0;

  /** The user looks at what isn't sent: a refused record he sends again, or he gives one up. */
  function navbatniKor(): void {
    const royxat = h.navbat().filter((y) => y.holat === "XATO" || h.ehtimol(0.05));
    if (royxat.length === 0) return;
    const { id, holat: holati } = tanla(royxat);
    h.izlar.push(`  ${id.slice(0, 8)} ${holati}`);
    if (holati === "XATO" && h.ehtimol(0.5)) {
      h.xizmat.navbat.qaytaNavbatga(h.ega, id);
      return;
    }
    h.ochirilgan.add(id);
    h.xizmat.navbat.ochir(h.ega, id);
  }

  /** With nobody signed in, somebody looks for a network and signs in first. */
  const kirgach = (ish: () => unknown) => () => {
    if (h.kirilganmi()) return ish();
    server.aloqa = true;
    h.egaQoy(h.ega);
  };

  // A few kinds of records a life: so they meet each other often
  const ishlari = Array.from({ length: 7 }, () => tanla(Object.keys(YOZUVLAR)) as NavbatYoli);
  const amallar: Record<string, [ogirlik: number, ish: () => unknown]> = {
    yoz: [30, kirgach(() => YOZUVLAR[tanla(ishlari)](h))],
    yukla: [4, kirgach(() => void h.yukla(tanla(yollar[hayotniki.indexOf(h.ferma())]!)))],
    kut: [8, () => soat.sur(tanla([0, 1000, 12_000, DAQIQA, 5 * DAQIQA]))],
    uxla: [2, () => soat.uxla(tanla([1, 5, 13]) * SOAT)],
    aloqa: [
      5,
      () => {
        server.aloqa = !server.aloqa;
      },
    ],
    ega: [3, () => h.egaQoy(tanla(kalitlar))],
    navbat: [2, kirgach(navbatniKor)],
    uzildi: [1, () => kirishlarniYop(holat, h.ega.userId)],
    nosozlik: [5, () => server.nosozliklar.push(tanla(NOSOZLIKLAR))],
    ...(zarbali && {
      diskXatosi: [1, () => fayllar.xatoQoy(son(0, 11))],
      olimTayyorla: [2, () => fayllar.olimQoy(son(0, 11))],
      olim: [1, () => h.olim()],
    }),
  };
  const qopcha = Object.entries(amallar).flatMap(([nom, [n]]) => Array<string>(n).fill(nom));

  h.och();
  await soat.tin();
  h.egaQoy(h.ega);
  for (let i = 0; i < 80; i++) {
    const nom = tanla(qopcha);
    h.izlar.push(`${nom} ${new Date(vaqt.hozir()).toISOString()} ${server.aloqa ? "" : "offline"}`);
    try {
      await amallar[nom]![1]();
    } catch (e) {
      if (fayllar.tirikmi() && !fayllar.xatosimi(e)) throw e;
    }
    await soat.tin();
    if (!fayllar.tirikmi()) await h.olim();
  }

  // The network is back for everybody, and the weighings that were broken off are finished
  fayllar.xatoQoy(Number.POSITIVE_INFINITY);
  fayllar.olimQoy(Number.POSITIVE_INFINITY);
  await h.olim();
  server.aloqa = true;
  server.nosozliklar.length = 0;
  for (const ega of kalitlar) {
    for (let i = 0; !h.kirilganmi() || !navbatKalitTeng(h.ega, ega); i++) {
      if (i === 20) throw buzildi(`${ega.userId} can't sign in`);
      h.egaQoy(ega);
      await soat.sur(DAQIQA);
    }
    await soat.sur(15 * DAQIQA);
    for (const id of h.ferma().partiyalar) {
      const dokon = () => KiritishDokoni.och(id, h.bugun());
      const qoldimi = () =>
        dokon()
          .holat()
          .q.joylar.some((j) => j.bosh !== "");
      if (!qoldimi()) continue;
      // As the page does: what was sent in another user's name may be there
      const yol = `/broyler/${id}/vazn`;
      await Promise.all([h.yukla(yol), soat.sur(DAQIQA)]);
      dokon().serverdagi(h.nusxa<VaznOlchovlariJavobi>(yol).olchovlar);
      vaznYubor(h, id, dokon());
      await soat.sur(DAQIQA);
      // On a shared phone it may have gone out in the other's name: this one hears so, and empties the field
      const aytildi = [...h.bosishlar.values()].flat().findLast((b) => b.yol === yol)?.aytildi;
      if (qoldimi() && aytildi !== "rad") throw buzildi(`the weighing of ${id} never ends`);
    }
  }
  const yozuvlar = holat.yozuvlar.filter((z) => z.yol !== "/chiqish");
  yozuvlarniTekshir(h, kalitlar, yozuvlar);
  for (const [i, ferma] of hayotniki.entries()) {
    const meniki = yozuvlar
      .filter((z) => z.xojalikId === ferma.x.id)
      .map((z) => ({ yol: z.yol, marshrut: marshruti(z.yol), tana: JSON.parse(z.tana) }));
    const farq = farqlar(oldin[i]!, daftarHisobi(ferma.x), yozuvlarHisobi(ferma, meniki));
    if (farq.length > 0) throw buzildi(`${ferma.x.id}:\n${farq.join("\n")}`);
  }
  return new Set(yozuvlar.map((z) => marshruti(z.yol)));
}
