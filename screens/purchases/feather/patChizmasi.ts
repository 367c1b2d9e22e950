// The geometry of the feather that a batch's spending is drawn as: one tuft a category, with as many pairs of barbs
// as its share earns. All in units of a fixed frame, y downwards. The small irregularities come from a generator with
// a fixed seed, so the same counts always give the same feather.

/** Pairs of barbs in a whole feather. */
export const PAT_JUFT = 150;
export const PAT_ENI = 358;
export const PAT_BOYI = 470;
export const PAT_KAMIDA = 2;
export const PAT_TUTAM_MAX = 8;
/** The line that the sheen runs along. */
export const NUR_CHIZIQ = { x1: 40, y1: 120, x2: 260, y2: 330 } as const;
/** Where the vane is split, along the shaft. */
export const PAT_ZIP = [0.31, 0.44, 0.58, 0.83] as const;
/** Strength of the tufts that are not in focus. */
export const PAT_FOKUS_XIRA = 0.13;

const ONG_ZIP = 0.44;
const ZIP_ENI = 0.006;
const BOSHI = 0.17;
const UZUNLIK = 0.815;
const TUTAM_ORALIQ = 0.018;
const YOZUV_ORALIQ = 30;
const YOZUV_TEPA = 40;

interface Nuqta {
  x: number;
  y: number;
}
type Tomon = 1 | -1;

export interface PatTolasi {
  tutam: number;
  d: string;
  /** Its centre line. */
  markaz: string;
  shaffof: number;
  /** 1 is the right half of the vane. */
  tomon: Tomon;
}

export interface PatMomigi {
  d: string;
  shaffof: number;
}

export interface PatChizmasi {
  eni: number;
  boyi: number;
  tolalar: PatTolasi[];
  /** Edges and glints of each tuft. */
  ustlar: { tutam: number; sh: string; hi: string; uchlar: { cx: number; cy: number }[]; fokus: number }[];
  /** Between neighbouring tufts. */
  choklar: { past: number; ust: number; pastD: string; ustD: string }[];
  /** Down at the foot of the shaft. */
  momiq: PatMomigi[];
  ozak: string;
  ozakNur: string;
  uchqunlar: { cx: number; cy: number; r: number; shaffof: number; tutam: number }[];
  yozuvlar: { tutam: number; ax: number; ay: number; ly: number; d: string }[];
  /** Right edge of the labels. */
  yozuvX: number;
}

export const yarim = (x: number): number => Math.round(x * 10) / 10;
export const yuzlik = (x: number): number => Math.round(x * 100) / 100;

const nuqta = (p: Nuqta): string => `${yarim(p.x)} ${yarim(p.y)}`;
const yol = (nuqtalar: readonly Nuqta[]): string => `M${nuqtalar.map(nuqta).join("L")}`;
const egri = (boshi: Nuqta, tortish: Nuqta, oxiri: Nuqta): string =>
  `M${nuqta(boshi)}Q${nuqta(tortish)} ${nuqta(oxiri)}`;

/** `a + n·k + t·m` */
const sur = (a: Nuqta, n: Nuqta, k: number, t: Nuqta = n, m = 0): Nuqta => ({
  x: a.x + n.x * k + t.x * m,
  y: a.y + n.y * k + t.y * m,
});

function bezye(p0: Nuqta, p1: Nuqta, p2: Nuqta, t: number): Nuqta {
  const [a, b, c] = [(1 - t) ** 2, 2 * (1 - t) * t, t * t];
  return { x: a * p0.x + b * p1.x + c * p2.x, y: a * p0.y + b * p1.y + c * p2.y };
}

/** Unit normal and unit tangent of a quadratic curve. */
export function qnorm(p0: Nuqta, p1: Nuqta, p2: Nuqta, t: number): [normal: Nuqta, urinma: Nuqta] {
  const x = 2 * (1 - t) * (p1.x - p0.x) + 2 * t * (p2.x - p1.x);
  const y = 2 * (1 - t) * (p1.y - p0.y) + 2 * t * (p2.y - p1.y);
  const uzunlik = Math.hypot(x, y) || 1;
  const urinma = { x: x / uzunlik, y: y / uzunlik };
  return [{ x: -urinma.y, y: urinma.x }, urinma];
}

const qalinlik = (eni: number, t: number) => eni * (1 - t) ** 0.75 + 0.12;
const tebranish = (silkinish: number, t: number) => silkinish * Math.sin(1.4 * Math.PI * t);

/** Outline of one barb, which thins out towards its tip. */
export function toraygan(asos: Nuqta, tortish: Nuqta, uchi: Nuqta, eni: number, silkinish: number): string {
  const tashqi: Nuqta[] = [];
  const ichki: Nuqta[] = [];
  for (let k = 0; k <= 10; k++) {
    const t = k / 10;
    const p = bezye(asos, tortish, uchi, t);
    const [n] = qnorm(asos, tortish, uchi, t);
    const yarmi = qalinlik(eni, t) / 2;
    const s = tebranish(silkinish, t);
    tashqi.push(sur(p, n, s + yarmi));
    ichki.push(sur(p, n, s - yarmi));
  }
  return `${yol([...tashqi, ...ichki.reverse()])}Z`;
}

/** A line along one edge of a barb. */
export function qirra(
  asos: Nuqta,
  tortish: Nuqta,
  uchi: Nuqta,
  eni: number,
  silkinish: number,
  tomon: Tomon,
  dan: number,
  gacha: number,
): string {
  const nuqtalar = Array.from({ length: 9 }, (_, k) => {
    const t = dan + ((gacha - dan) * k) / 8;
    const [n] = qnorm(asos, tortish, uchi, t);
    const s = tebranish(silkinish, t) + tomon * 0.32 * qalinlik(eni, t);
    return sur(bezye(asos, tortish, uchi, t), n, s);
  });
  return yol(nuqtalar);
}

/** Park–Miller. One draw more or less changes everything that is drawn after it. */
function tasodif(): () => number {
  let s = 7;
  return () => {
    s = (s * 16807) % 2147483647;
    return s / 2147483647;
  };
}

/** Width of the vane along the shaft. */
const parda = (t: number) => Math.sin(Math.PI * Math.min((t - 0.12) / 0.88, 1)) ** 0.62 * (1 - 0.32 * t);

const zipda = (t: number, tomon: Tomon) =>
  PAT_ZIP.some((z) => (z === ONG_ZIP) === (tomon === 1) && Math.abs(t - z) < ZIP_ENI);

export function patChizmasi(
  soni: readonly number[],
  {
    eni = PAT_ENI,
    boyi = PAT_BOYI,
    fokus = null,
  }: { eni?: number; boyi?: number; fokus?: number | null } = {},
): PatChizmasi {
  const u = tasodif();
  const [p0, p1, p2] = [
    { x: 74, y: boyi - 30 },
    { x: 92, y: 0.42 * boyi },
    { x: 196, y: 34 },
  ] as const;
  const ozakda = (t: number) => {
    const [n, urinma] = qnorm(p0, p1, p2, t);
    return { p: bezye(p0, p1, p2, t), n, urinma };
  };
  /** Tip and control point of a barb that leaves the shaft at `t`. */
  const tola = (t: number, tomon: Tomon, uzunlik: number, qiyalik: number) => {
    const { p, n, urinma } = ozakda(t);
    return {
      p,
      v: sur(p, n, tomon * uzunlik, urinma, uzunlik * qiyalik),
      k: sur(p, n, tomon * 0.55 * uzunlik),
    };
  };
  const enlik = (tomon: Tomon) => (tomon === 1 ? 92 : 84);
  const chokChizigi = (t: number) =>
    ([1, -1] as const)
      .map((tomon) => {
        const { p, k, v } = tola(t, tomon, enlik(tomon) * parda(t) + 6.5, 0.62 + 0.12 * t);
        return egri(p, k, v);
      })
      .join(" ");

  const n = soni.length;
  const jami = soni.reduce((s, c) => s + c, 0);
  const tolalar: PatTolasi[] = [];
  const ustlar: PatChizmasi["ustlar"] = [];
  const choklar: PatChizmasi["choklar"] = [];
  const langarlar: Nuqta[] = [];
  let boshi = BOSHI;

  soni.forEach((c, i) => {
    const uzunligi = jami === 0 ? 0 : ((UZUNLIK - TUTAM_ORALIQ * (n - 1)) * c) / jami;
    const kuchi = fokus == null || fokus === i ? 1 : PAT_FOKUS_XIRA;
    const uchlar: Nuqta[] = [];
    let [sh, hi] = ["", ""];
    let langar: Nuqta | null = null;
    for (let j = 0; j < c; j++) {
      const t = boshi + (uzunligi * (j + 0.5)) / c;
      const e = parda(t);
      for (const tomon of [1, -1] as const) {
        const uzunlik = enlik(tomon) * e + 5 + 3 * u();
        const qiyalik = 0.62 + 0.12 * t + (zipda(t, tomon) ? 0.1 : 0) + (u() - 0.5) * 0.04;
        const { p, k, v } = tola(t, tomon, uzunlik, qiyalik);
        const qalin = (1.5 + 1.25 * e) * 1.35;
        const silkinish = (u() - 0.5) * 1.6 * tomon;
        tolalar.push({
          tutam: i,
          d: toraygan(p, k, v, qalin, silkinish),
          markaz: egri(p, k, v),
          shaffof: yuzlik((0.55 + 0.45 * e) * kuchi),
          tomon,
        });
        hi += qirra(p, k, v, qalin, silkinish, tomon, 0.08, 0.6);
        sh += qirra(p, k, v, qalin, silkinish, -tomon as Tomon, 0.15, 0.85);
        // Ten draws a barb, whatever it uses
        for (let x = 0; x < 7; x++) u();
        uchlar.push(v);
        if (tomon === 1 && j === Math.floor(c / 2)) langar = v;
      }
    }
    ustlar.push({
      tutam: i,
      sh,
      hi,
      fokus: kuchi,
      uchlar: uchlar
        .filter((_, j) => (7 * j + 3 * i) % 29 === 5)
        .map(({ x, y }) => ({ cx: yarim(x), cy: yarim(y) })),
    });
    langarlar.push(langar ?? bezye(p0, p1, p2, boshi + uzunligi / 2));
    const oxiri = boshi + uzunligi;
    if (i < n - 1) {
      const chok = (a: number, b: number) =>
        `${chokChizigi(oxiri + TUTAM_ORALIQ * a)} ${chokChizigi(oxiri + TUTAM_ORALIQ * b)}`;
      choklar.push({ past: i, ust: i + 1, pastD: chok(0.125, 0.375), ustD: chok(0.625, 0.875) });
    }
    boshi = oxiri + TUTAM_ORALIQ;
  });

  const momiq = Array.from({ length: 70 }, (): PatMomigi => {
    const p = bezye(p0, p1, p2, 0.06 + 0.12 * u());
    const a = 2 * Math.PI * u();
    const r = 14 + 26 * u();
    const shaffof = 0.12 + 0.25 * u();
    const tortish = { x: 0.6 * r * Math.cos(a + 1), y: 0.6 * r * Math.sin(a + 1) };
    const oxiri = { x: r * Math.cos(a), y: 0.7 * r * Math.sin(a) - 6 };
    return { d: `M${nuqta(p)}q${nuqta(tortish)} ${nuqta(oxiri)}`, shaffof };
  });

  const kesimlar = Array.from({ length: 41 }, (_, i) => {
    const t = i / 40;
    return { ...ozakda(t), yarmi: 2.6 - 2.1 * t };
  });
  const chet = (k: number) => kesimlar.map((q) => sur(q.p, q.n, k * q.yarmi));
  const ozak = `M74 ${boyi - 4}L${[...chet(1), ...chet(-1).reverse()].map(nuqta).join("L")} Z`;

  const uchqunlar = Array.from({ length: 26 }, (_, i) => ({
    cx: yarim(u() * eni),
    cy: yarim(u() * boyi),
    r: yarim(0.6 + 1.4 * u()),
    shaffof: yuzlik(0.25 + 0.5 * u()),
    tutam: n === 0 ? 0 : i % n,
  }));

  const yozuvX = eni - 6;
  return {
    eni,
    boyi,
    tolalar,
    ustlar,
    choklar,
    momiq,
    ozak,
    uchqunlar,
    yozuvX,
    ozakNur: yol(chet(0.35).slice(2, 38)),
    yozuvlar: fokus == null ? yozuvlar(langarlar, yozuvX) : [],
  };
}

/** Labels stand at least a step apart, from the foot of the feather upwards, and the top one inside the frame. */
function yozuvlar(langarlar: readonly Nuqta[], yozuvX: number): PatChizmasi["yozuvlar"] {
  const ylar: number[] = [];
  for (const { y } of langarlar)
    ylar.push(Math.min(y, (ylar.at(-1) ?? Number.POSITIVE_INFINITY) - YOZUV_ORALIQ));
  const pastga = Math.max(0, YOZUV_TEPA - (ylar.at(-1) ?? YOZUV_TEPA));
  return langarlar.map((a, tutam) => {
    const ly = ylar[tutam]! + pastga;
    const d = `M${nuqta(a)}C${nuqta({ x: a.x + 30, y: a.y })} ${yozuvX - 96} ${ly} ${yozuvX - 70} ${ly}`;
    return { tutam, ax: yarim(a.x), ay: yarim(a.y), ly, d };
  });
}

/** The down as a few paths, by opacity: 70 of them would cost as much as a quarter of the feather. */
export function momiqGuruhlari(momiq: readonly PatMomigi[], soni = 3): PatMomigi[] {
  const guruhlar: PatMomigi[][] = Array.from({ length: soni }, () => []);
  for (const m of momiq) {
    const i = Math.floor(((m.shaffof - 0.12) / 0.25) * soni);
    guruhlar[Math.min(soni - 1, Math.max(0, i))]?.push(m);
  }
  return guruhlar
    .filter((g) => g.length > 0)
    .map((g) => ({
      d: g.map((m) => m.d).join(" "),
      shaffof: g.reduce((s, m) => s + m.shaffof, 0) / g.length,
    }));
}

const tutamniki = (tolalar: readonly PatTolasi[], i: number, maydon: "markaz" | "d") =>
  tolalar
    .filter((t) => t.tutam === i)
    .map((t) => t[maydon])
    .join(" ");

export const tutamYoli = (tolalar: readonly PatTolasi[], i: number): string =>
  tutamniki(tolalar, i, "markaz");
export const tutamShakli = (tolalar: readonly PatTolasi[], i: number): string => tutamniki(tolalar, i, "d");

/** The small feather that marks a category, in a box of 22 by 22. */
export const patBelgisi = (() => {
  const juftlar = Array.from({ length: 6 }, (_, k) => {
    const u = 0.25 + 0.12 * k;
    const boshi = `M${5 + 13 * u} ${19 - 16 * u}`;
    return { ong: `${boshi}l5 ${-1 - 0.3 * k}`, chap: `${boshi}l${-1 - 0.2 * k} -5` };
  });
  return {
    ozak: "M5 19 Q8 10 18 3",
    ong: juftlar.map((j) => j.ong),
    chap: juftlar.map((j) => j.chap),
  };
})();
