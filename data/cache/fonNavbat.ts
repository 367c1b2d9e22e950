import { vaqt } from "@/platform/vaqt";
import { SorovBekor } from "../net/xato";

/** Background requests at once. */
const FON_PARALLEL = 2;
/** After a farm switch the new farm's first screen has the line to itself for this long … */
const FON_KECHIKISH_MS = 800;
/** … and for this long only a few warm-up requests start. */
const ALMASHISH_BYUDJET_MS = 10_000;
const ALMASHISH_P2_BYUDJET = 8;

export type Daraja = 1 | 2;

interface Band {
  daraja: Daraja;
  otkazilsin?: () => boolean;
  boshla: () => Promise<void>;
  otkaz: () => void;
  bekor: () => void;
}

let bandlar: Band[] = [];
let faol = 0;
let korinadiganFaol = 0;
let ushlash = Number.NEGATIVE_INFINITY;
let byudjet = 0;
let byudjetOxiri = Number.NEGATIVE_INFINITY;
let taymerlar: (() => void)[] = [];

function keyingisi(): Band | undefined {
  const birinchi = bandlar.find((b) => b.daraja === 1);
  if (birinchi) return birinchi;
  const hozir = vaqt.monoton();
  if (korinadiganFaol > 0 || hozir < ushlash || (byudjet <= 0 && hozir < byudjetOxiri)) return undefined;
  return bandlar[0];
}

function yurgiz(): void {
  while (faol < FON_PARALLEL) {
    const band = keyingisi();
    if (!band) return;
    bandlar = bandlar.filter((b) => b !== band);
    if (band.otkazilsin?.()) {
      band.otkaz();
      continue;
    }
    if (band.daraja === 2) byudjet--;
    faol++;
    void band.boshla().finally(() => {
      faol--;
      yurgiz();
    });
  }
}

/** Queues a request that nobody waits for. `natija` is null when its turn came and it was no longer needed. */
export function fonNavbat<T>(
  daraja: Daraja,
  ish: () => Promise<T>,
  otkazilsin?: () => boolean,
): { natija: Promise<T | null>; bekor: () => void } {
  let bekor = () => {};
  const natija = new Promise<T | null>((hal, rad) => {
    const band: Band = {
      daraja,
      otkazilsin,
      boshla: async () => {
        try {
          hal(await ish());
        } catch (xato) {
          rad(xato);
        }
      },
      otkaz: () => hal(null),
      bekor: () => rad(new SorovBekor()),
    };
    bandlar.push(band);
    bekor = () => {
      if (!bandlar.includes(band)) return;
      bandlar = bandlar.filter((b) => b !== band);
      band.bekor();
    };
  });
  yurgiz();
  return { natija, bekor };
}

/** Runs what the user is looking at; the background waits meanwhile. */
export async function korinadigan<T>(ish: () => Promise<T>): Promise<T> {
  korinadiganFaol++;
  try {
    return await ish();
  } finally {
    korinadiganFaol--;
    vaqt.taymer(yurgiz, 0);
  }
}

/** The farm changed: whatever still waits was meant for the old one. */
export function almashishdaTozala(): void {
  const kutayotgan = bandlar;
  bandlar = [];
  for (const band of kutayotgan) band.bekor();
  const hozir = vaqt.monoton();
  ushlash = hozir + FON_KECHIKISH_MS;
  byudjet = ALMASHISH_P2_BYUDJET;
  byudjetOxiri = hozir + ALMASHISH_BYUDJET_MS;
  for (const tochir of taymerlar) tochir();
  taymerlar = [FON_KECHIKISH_MS, ALMASHISH_BYUDJET_MS].map((ms) => vaqt.taymer(yurgiz, ms));
}

export function sorovNavbatiHolati(): { kutmoqda: number; faol: number; korinadiganFaol: number } {
  return { kutmoqda: bandlar.length, faol, korinadiganFaol };
}
