import { vaqt } from "@/platform/vaqt";
import {
  bandOynasiQadam,
  keyingiProbaMs,
  korinishgachaMs,
  korinishOflaynmi,
  oflaynBoshiQadam,
  onlaynBoldimi,
  onlaynProbaMs,
  onlaynYurakKerakmi,
  SEKIN_PROBA_ORALIQ_MS,
  SEKIN_SOROV_MS,
  TARMOQ_BOSH,
  type TarmoqAhvoli,
  type TarmoqHodisasi,
  tarmoqOflaynmi,
  tarmoqQadam,
} from "./tarmoqQadam";

/** The one opinion of the process on whether the server can be reached. */

type Tinglovchilar = Set<() => void>;
type Bekor = () => void;

// Lengths of time are taken on the monotonic clock, because the user may set the other one at any moment.
const boshHolat = () => ({
  ahvol: TARMOQ_BOSH,
  proba: null as (() => Promise<boolean>) | null,
  probada: false,
  probaTugashi: null as Promise<void> | null,
  kutishTaymeri: null as Bekor | null,
  yurakTaymeri: null as Bekor | null,
  korinishTaymeri: null as Bekor | null,
  ilovaFaol: true,
  darvozalar: 0,
  sekinProba: Number.NEGATIVE_INFINITY,
  oflaynBoshi: null as number | null,
  korinish: false,
  band: null as { gacha: number; belgilangan: number } | null,
});

const h = boshHolat();
const obunalar: Tinglovchilar = new Set();
const korinishObunalari: Tinglovchilar = new Set();
const onlaynObunalari: Tinglovchilar = new Set();

function xabarBer(kimga: Tinglovchilar): void {
  for (const ish of [...kimga]) ish();
}

function obuna(royxat: Tinglovchilar, ish: () => void): () => void {
  // its own function object, so that the same listener may subscribe twice
  const yozuv = () => ish();
  royxat.add(yozuv);
  return () => {
    royxat.delete(yozuv);
  };
}

export const tarmoqHolati = (): TarmoqAhvoli => h.ahvol;
export const tarmoqHozirOflaynmi = (): boolean => tarmoqOflaynmi(h.ahvol);
export const tarmoqKorinishOflaynmi = (): boolean => h.korinish;

export const tarmoqObuna = (ish: () => void) => obuna(obunalar, ish);
export const tarmoqKorinishObuna = (ish: () => void) => obuna(korinishObunalari, ish);
/** Called at every return to "onlayn". */
export const tarmoqOnlaynBolganda = (ish: () => void) => obuna(onlaynObunalari, ish);

export function tarmoqSignal(hodisa: TarmoqHodisasi): void {
  const oldingi = h.ahvol;
  const keyingi = tarmoqQadam(oldingi, hodisa);
  if (keyingi === oldingi) return;
  h.ahvol = keyingi;
  if (!tarmoqOflaynmi(keyingi)) kutishniBekorQil();
  korinishniYangila();
  xabarBer(obunalar);
  if (onlaynBoldimi(oldingi, keyingi)) xabarBer(onlaynObunalari);
  probaniRejala();
  yurakniYangila();
}

function korinishniYangila(): void {
  const hozir = vaqt.monoton();
  h.oflaynBoshi = oflaynBoshiQadam(h.oflaynBoshi, h.ahvol, hozir);
  const korinish = korinishOflaynmi(h.oflaynBoshi, hozir);
  const qolgan = korinishgachaMs(h.oflaynBoshi, hozir);
  if (korinish || qolgan == null) {
    h.korinishTaymeri?.();
    h.korinishTaymeri = null;
  } else {
    h.korinishTaymeri ??= vaqt.taymer(() => {
      h.korinishTaymeri = null;
      korinishniYangila();
    }, qolgan);
  }
  if (korinish === h.korinish) return;
  h.korinish = korinish;
  xabarBer(korinishObunalari);
}

function kutishniBekorQil(): void {
  h.kutishTaymeri?.();
  h.kutishTaymeri = null;
}

/** Arms the next probe while the server is out of reach; `ketgan` is what the last one itself took. */
function probaniRejala(ketgan = 0): void {
  if (h.kutishTaymeri || h.probada || !h.proba || !tarmoqHozirOflaynmi()) return;
  const ms = Math.max(0, keyingiProbaMs(h.ahvol.urinish, vaqt.tasodif()) - ketgan);
  h.kutishTaymeri = vaqt.taymer(() => {
    h.kutishTaymeri = null;
    void probaBoshla();
  }, ms);
}

/** One probe at a time: whoever asks while one runs gets that one's end. */
function probaBoshla(): Promise<void> {
  if (h.probaTugashi) return h.probaTugashi;
  if (!h.proba || h.probada) return Promise.resolve();
  h.probada = true;
  const tugash = probaYurit(h.proba);
  h.probaTugashi = tugash;
  return tugash;
}

async function probaYurit(proba: () => Promise<boolean>): Promise<void> {
  const boshi = vaqt.monoton();
  const onlaynEdi = !tarmoqHozirOflaynmi();
  try {
    tarmoqSignal({ tur: "probaBoshlandi" });
    const javobBor = await proba().catch(() => false);
    if (javobBor) tarmoqSignal({ tur: "probaOk", vaqt: vaqt.hozir() });
    else tarmoqSignal({ tur: onlaynEdi ? "tarmoqXato" : "probaXato" });
  } finally {
    h.probada = false;
    h.probaTugashi = null;
  }
  probaniRejala(vaqt.monoton() - boshi);
  yurakniYangila();
}

const yurakKerak = (): boolean => h.proba != null && onlaynYurakKerakmi(h.ahvol, h.ilovaFaol, h.darvozalar);

function yurakniYangila(): void {
  if (!yurakKerak()) {
    h.yurakTaymeri?.();
    h.yurakTaymeri = null;
  } else if (!h.yurakTaymeri && !h.probada) {
    h.yurakTaymeri = vaqt.taymer(() => {
      h.yurakTaymeri = null;
      if (yurakKerak()) void probaBoshla();
    }, onlaynProbaMs(vaqt.tasodif()));
  }
}

export function tarmoqProbaniBelgila(proba: (() => Promise<boolean>) | null): void {
  h.proba = proba;
  if (proba) probaniRejala();
  else kutishniBekorQil();
  yurakniYangila();
}

export function tarmoqIlovaFaol(faol: boolean): void {
  if (h.ilovaFaol === faol) return;
  h.ilovaFaol = faol;
  yurakniYangila();
}

/** One more online-only action on screen; the answer releases it. */
export function tarmoqDarvozaKuzat(): () => void {
  h.darvozalar++;
  yurakniYangila();
  let ochiq = true;
  return () => {
    if (!ochiq) return;
    ochiq = false;
    h.darvozalar = Math.max(0, h.darvozalar - 1);
    yurakniYangila();
  };
}

/** Probes now instead of waiting for the next turn; completes with the probe, at once while online. */
export function tarmoqProbaHozirKut(): Promise<void> {
  if (!tarmoqHozirOflaynmi()) return Promise.resolve();
  kutishniBekorQil();
  return probaBoshla();
}

export function tarmoqProbaHozir(): void {
  void tarmoqProbaHozirKut();
}

/** Watches one request; the answer stops the watch. A slow one may mean that the network is gone. */
export function tarmoqSekinSorovKuzat(): () => void {
  return vaqt.taymer(() => {
    const hozir = vaqt.monoton();
    if (tarmoqHozirOflaynmi() || h.probada || !h.proba) return;
    if (hozir - h.sekinProba < SEKIN_PROBA_ORALIQ_MS) return;
    h.sekinProba = hozir;
    void probaBoshla();
  }, SEKIN_SOROV_MS);
}

/** The server asked to be left alone until `gacha`; an earlier time than the one held is ignored. */
export function serverBandBelgila(gacha: number): void {
  if (!Number.isFinite(gacha)) return;
  h.band = { gacha: bandOynasiQadam(serverBandGacha(), gacha), belgilangan: vaqt.hozir() };
}

export function serverBandGacha(): number | null {
  const hozir = vaqt.hozir();
  // a clock set back would keep the server "busy" for as long as it was moved
  if (h.band && (h.band.gacha <= hozir || hozir < h.band.belgilangan)) h.band = null;
  return h.band?.gacha ?? null;
}

/** Back to the start, for tests. */
export function tarmoqniTiklaTest(): void {
  kutishniBekorQil();
  h.yurakTaymeri?.();
  h.korinishTaymeri?.();
  Object.assign(h, boshHolat());
  for (const royxat of [obunalar, korinishObunalari, onlaynObunalari]) royxat.clear();
}
