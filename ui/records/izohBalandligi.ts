/** The note's box grows with its text. A browser counts the inner spacing into the text's height. */
export function izohBalandligi(mazmun: number, engKam: number, ichki: number, platforma: string): number {
  return Math.max(engKam, Math.ceil(mazmun) + (platforma === "web" ? 0 : ichki));
}
