import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { tarmoqniTiklaTest } from "@/data/net/tarmoq";
import { ApiXato } from "@/data/net/xato";
import { korinishQoy } from "@/platform/ilovaHolati.memory";
import { vaqt } from "@/platform/vaqt";
import { urugli } from "@/platform/xotira";
import { avtoYuborish } from "@/queue/avtoYuborish";
import { NavbatBoshqaEgaXato } from "@/queue/boshqaEgaXato";
import type { YozuvNavbati } from "@/queue/dvigatel";
import { navbatIzi, navbatKalitTeng } from "@/queue/ega";
import { NavbatRadXato } from "@/queue/radXato";
import type { NavbatKaliti, YangiNavbatYozuvi } from "@/queue/turlar";
import { type NavbatgaYozNatijasi, navbatXizmati } from "@/queue/xizmat";
import { fayllar } from "./fayllar";
import { foydalanuvchiApi, tolov, yangiYozuv } from "./navbat";
import { type KelganSorov, type Nosozlik, type SkriptJavob, skriptServer } from "./skriptServer";
import { soat } from "./soat";

/**
 * Random life on a farm without a network: records typed, the app killed at any step of the disk, answers lost,
 * refusals, users and farms changed, the clock moved. Afterwards the network comes back for everybody, and each
 * record must have had exactly one effect, under its own user and farm, or stand in the list with its reason.
 */

/** One process of the app. */
export interface SinovIlovasi {
  navbat: YozuvNavbati;
  /** The signed-in user, also while he has to choose a farm or a new password. */
  kim(): string | null;
  /** A form as whoever is signed in opens it now; it may be sent later. Null: nobody is in, or no farm is chosen. */
  forma(): SinovFormasi | null;
  /** Somebody signs in, chooses a farm or signs out. It may take its time, and fail. */
  egaQoy(ega: NavbatKaliti | null): void;
  /** What else may happen to this app: its weight among all that happens, and the deed. */
  amallar?: Amallar;
  /** Asked after every step; the answer names what is wrong. */
  tekshir?(): string | null;
}

export interface SinovFormasi {
  ega: NavbatKaliti;
  yoz(yangi: YangiNavbatYozuvi): Promise<NavbatgaYozNatijasi>;
}

/** The phone and the server around the processes of one life. */
export interface SinovMuhiti {
  server: ReturnType<typeof skriptServer>;
  /** In whose name a request comes; null when its token is good for nothing. */
  kim(s: KelganSorov): string | null;
  och(): SinovIlovasi;
}

type Amallar = Record<string, [ogirlik: number, ish: () => unknown]>;

/** The queue alone, with a request function that never loses its user. */
export function navbatMuhiti(): SinovMuhiti {
  let ega: NavbatKaliti | null = null;
  return {
    server: skriptServer(),
    kim: (s) =>
      navbatIzi({ userId: s.headers.authorization!.slice(7), xojalikId: s.headers["x-xojalik-id"]! }),
    och() {
      const x = navbatXizmati();
      const avto = avtoYuborish(x);
      let toxtat = () => {};
      const egaQoy = (yangi: NavbatKaliti | null) => {
        toxtat();
        ega = yangi;
        toxtat = ega ? avto.egaUchun(foydalanuvchiApi(ega), ega) : () => {};
      };
      egaQoy(ega);
      return {
        navbat: x.navbat,
        kim: () => ega?.userId ?? null,
        forma() {
          if (!ega) return null;
          const meniki = ega;
          return { ega: meniki, yoz: (yangi) => x.yoz(foydalanuvchiApi(meniki), meniki, yangi) };
        },
        egaQoy,
      };
    },
  };
}

interface Yozuv {
  ega: NavbatKaliti;
  yangi: YangiNavbatYozuvi;
  tartib: number;
  /**
   * `yolda` the form still waits; `qabul` the user was told that it is saved; `rad` he was told that it is not;
   * `nomalum` he was told nothing, or that it may not be saved; `ochirilgan` he deleted it.
   */
  holat: "yolda" | "qabul" | "rad" | "nomalum" | "ochirilgan";
}

interface Tasir {
  kalit: string;
  ega: string;
  tana: string;
}

export const EGALAR: NavbatKaliti[] = ["a", "b"].flatMap((userId) =>
  ["x1", "x2"].map((xojalikId) => ({ userId, xojalikId })),
);
const DAQIQA = 60_000;
const SOAT = 60 * DAQIQA;

/** The user was told that the record isn't saved, and why. */
const aniqRadmi = (e: unknown): boolean =>
  e instanceof NavbatBoshqaEgaXato ||
  e instanceof NavbatRadXato ||
  (e instanceof ApiXato && e.status !== null);

/** A body as the user typed it, without what the route may add. */
const yozilgani = (tana: unknown) => JSON.stringify({ ...(tana as object), avansga: undefined });

const xato = (status: number, kod: string): SkriptJavob => ({ status, tana: { xato: { kod, xabar: kod } } });

const NOSOZLIKLAR: Nosozlik[] = [
  { uzilish: "yetmadi" },
  { uzilish: "javobsiz" },
  { uzilish: "kesik" },
  { uzilish: "javobsiz", kechikish: 20_000 },
  { kechikish: 5000 },
  { kechikish: Number.POSITIVE_INFINITY },
  { orniga: xato(401, "KIRISH_KERAK") },
  { orniga: xato(401, "KIRISH_KERAK"), kechikish: 5000 },
  { orniga: { ...xato(429, "KOP"), headers: { "retry-after": "20" } } },
  { orniga: { status: 503, headers: { "retry-after": "10" } } },
  { orniga: { status: 500, tana: "<html>" } },
  { orniga: { status: 404, tana: "<html>" } },
  { orniga: xato(403, "PAROL_ALMASHTIRISH_KERAK") },
];

/** The server's rules: the key is looked up first, and only an accepted write uses it up. */
function serverniQur(
  { server, kim }: SinovMuhiti,
  tasodif: () => number,
  kuzat: (s: KelganSorov, ega: string) => void,
) {
  const tasirlar: Tasir[] = [];
  /** Refusals that pass once the user has put the matter right. */
  const holat = { pulYetadi: false, tinch: false, tuzaldi: false };
  server.qoy("GET", "/salomatlik", {});
  for (const yol of ["/pul/tolov", "/broyler/:id/yem"])
    server.qoy("POST", yol, (s) => ({ kechikish: tasodif() < 0.3 ? 2000 : 0, ...javob(s) }));

  function javob(s: KelganSorov): SkriptJavob {
    const kalit = s.headers["idempotency-key"]!;
    const ega = kim(s);
    if (ega === null) return xato(401, "KIRISH_KERAK");
    kuzat(s, ega);
    const tana = JSON.stringify(s.tana);
    const bor = tasirlar.find((t) => t.kalit === kalit);
    if (bor && bor.ega !== ega) return xato(409, "IDEM_BOSHQA_EGA");
    if (bor) return bor.tana === tana ? { tana: {} } : xato(409, "IDEM_TANA_FARQ");
    if (s.tana.qoida === "yiqilish" && !holat.tuzaldi) return { status: 500, tana: "<html>" };
    if (s.tana.qoida === "rad") return xato(422, "NOTOGRI");
    if (s.tana.qoida === "pul" && !holat.pulYetadi) return xato(409, "MABLAG_YETARLI_EMAS");
    if (s.tana.qoida === "qarz" && !s.tana.avansga) return xato(409, "MIJOZ_QARZDAN_ORTIQ");
    tasirlar.push({ kalit, ega, tana });
    // stored, but the gateway in front of the server says otherwise
    return !holat.tinch && tasodif() < 0.05 ? { status: 502, tana: "<html>" } : { tana: {} };
  }
  return { tasirlar, holat };
}

export async function nosozlikYur(urug: number, muhitYasa: () => SinovMuhiti): Promise<void> {
  const r = urugli(urug);
  const son = (n: number) => Math.floor(r() * n);
  const tanla = <T>(x: readonly T[]): T => x[son(x.length)]!;
  fayllar.nolla();
  soat.tasodif({ urug });
  const izlar: string[] = [];
  const yozuvlar = new Map<string, Yozuv>();
  let ilova: SinovIlovasi;
  let eskiForma: SinovFormasi | null = null;
  let tartib = 0;
  const buzildi = (nima: string) => new Error(`seed ${urug}: ${nima}\n${izlar.join("\n")}`);
  const joriy = () => ilova.forma()?.ega ?? null;

  const muhit = muhitYasa();
  const { server } = muhit;
  let begona: string | null = null;
  const { tasirlar, holat } = serverniQur(muhit, r, (s, ega) => {
    const kirgan = ilova.kim();
    if (JSON.parse(ega)[1] !== kirgan)
      begona = `${s.headers["idempotency-key"]} left under ${ega} while ${kirgan} is in`;
  });

  async function och(): Promise<void> {
    await fayllar.qaytaOch();
    tarmoqniTiklaTest();
    tarmoqKuzatuvniUla();
    eskiForma = null;
    ilova = muhit.och();
    // what stands on the disk now was saved, whatever its form had time to say
    for (const ega of EGALAR) {
      for (const y of ilova.navbat.royxat(ega).royxat) {
        const yozuv = yozuvlar.get(y.idempotencyKey);
        if (yozuv?.holat !== "nomalum") continue;
        yozuv.holat = "qabul";
        yozuv.yangi = { ...yozuv.yangi, tana: y.tana };
      }
    }
  }

  function kuzat(): void {
    const nima = begona ?? ilova.tekshir?.();
    if (nima) throw buzildi(nima);
  }

  async function olim(): Promise<void> {
    for (const y of yozuvlar.values()) if (y.holat === "yolda") y.holat = "nomalum";
    const tok = r() < 0.3;
    izlar.push(`  the ${tok ? "phone" : "app"} dies and is opened again`);
    if (tok) fayllar.tokUz();
    await och();
  }

  function yoz(forma: SinovFormasi, yangi: YangiNavbatYozuvi): void {
    const y: Yozuv = { ega: forma.ega, yangi, tartib: tartib++, holat: "yolda" };
    const eski = yozuvlar.get(yangi.id);
    yozuvlar.set(yangi.id, y);
    const tugat = (h: Yozuv["holat"], kod = "") => {
      if (y.holat !== "yolda" || !fayllar.tirikmi()) return;
      y.holat = h;
      izlar.push(`  ${yangi.id}: ${h} ${kod}`);
      // "saved before with other values": that record stays as it was
      if (eski && kod === "IDEM_TANA_FARQ") yozuvlar.set(yangi.id, eski);
    };
    forma.yoz(yangi).then(
      () => tugat("qabul"),
      (e) => tugat(aniqRadmi(e) ? "rad" : "nomalum", e.kod ?? String(e)),
    );
  }

  const qoida = () => (r() < 0.05 ? "yiqilish" : tanla(["", "", "", "rad", "pul"]));
  const amallar: Amallar = {
    yoz: [
      8,
      () => {
        const forma = eskiForma && r() < 0.3 ? eskiForma : ilova.forma();
        if (!forma) return;
        eskiForma = forma;
        const id = `${urug}-${tartib}`;
        const y = r() < 0.6 ? tolov(id, tanla(["m1", "m2"])) : yangiYozuv({ id });
        const q = y.marshrut === "/pul/tolov" && r() < 0.2 ? "qarz" : qoida();
        yoz(forma, { ...y, tana: { ...(y.tana as object), qoida: q } });
        return `${id} ${navbatIzi(forma.ega)} ${y.marshrut} ${q}`;
      },
    ],
    yanaBos: [
      2,
      () => {
        // The same button again, perhaps with a corrected amount. A form forgets the key of a write that left.
        const forma = ilova.forma();
        const y = [...yozuvlar.values()].at(-1);
        if (!forma || !y || !navbatKalitTeng(y.ega, forma.ega)) return;
        const turibdi = ilova.navbat.royxat(y.ega).royxat.some((x) => x.id === y.yangi.id);
        if (y.holat !== "rad" && !(y.holat === "qabul" && turibdi)) return;
        const tana = r() < 0.5 ? y.yangi.tana : { ...(y.yangi.tana as object), tuzatish: tartib };
        yoz(forma, { ...y.yangi, tana });
        return `${y.yangi.id} ${JSON.stringify(tana)}`;
      },
    ],
    kut: [8, () => soat.sur(tanla([0, 1000, 12_000, DAQIQA, 5 * DAQIQA]))],
    aloqa: [
      3,
      () => {
        server.aloqa = !server.aloqa;
        return String(server.aloqa);
      },
    ],
    nosozlik: [
      5,
      () => {
        const n = tanla(NOSOZLIKLAR);
        server.nosozliklar.push(n);
        return JSON.stringify(n);
      },
    ],
    ega: [
      2,
      () => {
        const ega = r() < 0.2 ? null : tanla(EGALAR);
        ilova.egaQoy(ega);
        return ega && navbatIzi(ega);
      },
    ],
    diskXatosi: [1, () => fayllar.xatoQoy(son(12))],
    olimTayyorla: [2, () => fayllar.olimQoy(son(12))],
    olim: [1, olim],
    soat: [1, () => soat.qoy(vaqt.hozir() + tanla([-40 * 24, -30, -3, -1, 1, 3, 30, 40 * 24]) * SOAT)],
    oldinga: [1, () => korinishQoy("active")],
    pul: [
      1,
      () => {
        holat.pulYetadi = !holat.pulYetadi;
      },
    ],
    qayta: [
      2,
      () => {
        const ega = joriy();
        const y = ega && ilova.navbat.royxat(ega).royxat.find((x) => x.holat === "XATO");
        if (!y) return;
        const tana = { ...(y.tana as object), tahrir: tartib };
        const tahrir = r() < 0.5 ? { tana } : undefined;
        const yozuv = yozuvlar.get(y.id)!;
        const { holat: oldin } = yozuv;
        // stays so when the disk fails or the app dies: he was told nothing
        yozuv.holat = "nomalum";
        const { ok } = ilova.navbat.qaytaNavbatga(ega, y.id, tahrir);
        yozuv.holat = oldin;
        if (ok && tahrir) yozuv.yangi = { ...yozuv.yangi, tana };
        return `${y.id} ${ok} ${tahrir && JSON.stringify(tana)}`;
      },
    ],
    ochir: [
      1,
      () => {
        const ega = joriy();
        const royxat = ega ? ilova.navbat.royxat(ega).royxat : [];
        if (!ega || royxat.length === 0) return;
        const { id } = tanla(royxat);
        yozuvlar.get(id)!.holat = "ochirilgan";
        ilova.navbat.ochir(ega, id);
        return id;
      },
    ],
  };

  await och();
  ilova!.egaQoy(EGALAR[0]!);
  await soat.tin();
  const qopcha = Object.entries({ ...amallar, ...ilova!.amallar }).flatMap(([nom, [n]]) =>
    Array<string>(n).fill(nom),
  );
  for (let i = 0; i < 100; i++) {
    const nom = tanla(qopcha);
    let iz: unknown;
    try {
      iz = await (amallar[nom] ?? ilova!.amallar![nom])![1]();
    } catch (e) {
      if (fayllar.tirikmi() && !fayllar.xatosimi(e)) throw buzildi(`${nom}: ${(e as Error).stack}`);
    }
    izlar.push(`${nom} ${typeof iz === "string" ? iz : ""}`);
    await soat.tin();
    if (!fayllar.tirikmi()) await olim();
    kuzat();
  }

  // the network is back for everybody
  await olim();
  Object.assign(holat, { pulYetadi: true, tinch: true });
  server.aloqa = true;
  server.nosozliklar.length = 0;
  for (const ega of EGALAR) {
    izlar.push(`at the end ${navbatIzi(ega)}`);
    for (let i = 0; !navbatKalitTeng(joriy(), ega); i++) {
      if (i === 5) throw buzildi(`${navbatIzi(ega)} can't get in`);
      ilova!.egaQoy(ega);
      await soat.sur(DAQIQA);
    }
    // What the server fails at to the end holds back its own counterparty alone
    holat.tuzaldi = false;
    const tosilgan = () =>
      ilova.navbat
        .royxat(ega)
        .royxat.find((y) => y.holat === "KUTMOQDA" && (y.tana as { qoida?: string }).qoida !== "yiqilish");
    for (let i = 0; tosilgan(); i++) {
      if (i === 60) throw buzildi(`held back for good: ${JSON.stringify(tosilgan())}`);
      await soat.sur(5 * DAQIQA);
    }
    holat.tuzaldi = true;
    await soat.sur(15 * DAQIQA);
    kuzat();
  }
  ilova!.egaQoy(null);
  await soat.sur(DAQIQA);
  kuzat();
  tekshir();

  function tekshir(): void {
    const turgan = new Map(EGALAR.flatMap((e) => ilova.navbat.royxat(e).royxat.map((y) => [y.id, { e, y }])));
    for (const [id, { ega, yangi, holat: h }] of yozuvlar) {
      const t = tasirlar.filter((x) => x.kalit === id);
      const q = turgan.get(id);
      if (t.length > 1) throw buzildi(`${id} has ${t.length} effects`);
      if (q && (q.y.holat === "KUTMOQDA" || !q.y.xato))
        throw buzildi(`${id} still waits: ${JSON.stringify(q.y)}`);
      if (q && t.length > 0 && !q.y.noaniq && q.y.oxirgiKod !== "IDEM_TANA_FARQ") {
        throw buzildi(`${id} is listed as failed and has an effect`);
      }
      if (h === "qabul" && !q && t.length === 0) throw buzildi(`${id} is lost`);
      if (h === "rad" && (q || t.length > 0)) throw buzildi(`${id} was refused and lives on`);
      if (h === "qabul" && t[0] && t[0].ega !== navbatIzi(ega)) throw buzildi(`${id} went to ${t[0].ega}`);
      if (h === "qabul" && !q && yozilgani(JSON.parse(t[0]!.tana)) !== yozilgani(yangi.tana)) {
        throw buzildi(`${id} has the body ${t[0]!.tana}`);
      }
    }
    const oxirgi = new Map<string, number>();
    for (const { kalit, ega } of tasirlar) {
      const y = yozuvlar.get(kalit)!;
      const mijoz = (y.yangi.tana as { mijozId?: string }).mijozId;
      if (!mijoz) continue;
      const k = `${ega} ${mijoz}`;
      if (y.tartib < (oxirgi.get(k) ?? -1)) throw buzildi(`${kalit} came after a later one of ${k}`);
      oxirgi.set(k, y.tartib);
    }
  }
}
