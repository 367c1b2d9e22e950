/** Top edges of rows that lie one under the other, and at the end the height of them all. */
export function qatorTepalari(boylar: readonly number[]): number[] {
  const tepalar = [0];
  for (const boy of boylar) tepalar.push(tepalar.at(-1)! + boy);
  return tepalar;
}

/** The first row that ends below `y`; the number of rows where none does. */
function birinchiQator(tepalar: readonly number[], y: number): number {
  let past = 0;
  let yuqori = tepalar.length - 1;
  while (past < yuqori) {
    const orta = (past + yuqori) >> 1;
    if (tepalar[orta + 1]! > y) yuqori = orta;
    else past = orta + 1;
  }
  return past;
}

/** The rows between two heights, the last one not included. */
export function qatorOynasi(
  tepalar: readonly number[],
  tepa: number,
  past: number,
): { dan: number; gacha: number } {
  const dan = birinchiQator(tepalar, tepa);
  return { dan, gacha: Math.min(tepalar.length - 1, birinchiQator(tepalar, past) + 1) };
}
