/** A refusal of the feed mill's arithmetic; callers may branch on `kod`. */
export class YemZavodXato extends Error {
  override readonly name = "YemZavodXato";
  readonly kod: string;

  constructor(kod: string, xabar: string) {
    super(xabar);
    this.kod = kod;
  }
}

/**
 * Splits a total in proportion to the weights so that the parts add up to it exactly. The units left over by
 * rounding down go to the largest remainders, equal ones to the earlier part.
 */
export function taqsimlaQatiy(jami: bigint, ogirliklar: readonly bigint[]): bigint[] {
  if (jami < 0n) throw new YemZavodXato("JAMI_MANFIY", "Taqsimlanadigan summa manfiy bo'lmaydi");
  if (ogirliklar.some((w) => w < 0n)) throw new YemZavodXato("OGIRLIK_MANFIY", "Og'irlik manfiy bo'lmaydi");
  if (ogirliklar.length === 0 && jami === 0n) return [];
  const yigindi = ogirliklar.reduce((s, w) => s + w, 0n);
  if (yigindi === 0n) {
    throw new YemZavodXato("OGIRLIK_NOL", "Og'irliklar yig'indisi 0 — summani taqsimlab bo'lmaydi");
  }
  const kopaytmalar = ogirliklar.map((w) => jami * w);
  const ulushlar = kopaytmalar.map((k) => k / yigindi);
  const qoldiqlar = kopaytmalar.map((k, i) => ({ i, qoldiq: k % yigindi }));
  qoldiqlar.sort((a, b) => (a.qoldiq === b.qoldiq ? a.i - b.i : a.qoldiq > b.qoldiq ? -1 : 1));
  // Fewer units are left than there are parts, so each part gets at most one.
  const ortgan = Number(jami - ulushlar.reduce((s, u) => s + u, 0n));
  for (const { i } of qoldiqlar.slice(0, ortgan)) ulushlar[i]! += 1n;
  if (ulushlar.reduce((s, u) => s + u, 0n) !== jami) {
    throw new YemZavodXato("TAQSIMOT_BUZILDI", "Ichki xato: taqsimot yig'indisi jamiga teng emas");
  }
  return ulushlar;
}

/** `taqsimlaQatiy` for ordinary whole numbers; the parts of a negative total are negative. */
export function taqsimlaButun(jami: number, ogirliklar: readonly number[]): number[] {
  const ishora = jami < 0 ? -1 : 1;
  return taqsimlaQatiy(BigInt(Math.abs(jami)), ogirliklar.map(BigInt)).map((u) => ishora * Number(u) + 0);
}
