const FAZALAR: Readonly<Record<string, string>> = {
  "feed.broyler.start": "Start",
  "feed.broyler.grow": "Rost",
  "feed.broyler.finish": "Finish",
};

/** Name of a broiler feed's phase; null for any other feed. */
export function fazaNomi(templateKey: string): string | null {
  return Object.hasOwn(FAZALAR, templateKey) ? (FAZALAR[templateKey] as string) : null;
}

/** Feed is ordered by whole kilograms, never less than is missing. */
export const prognozKg = (kg: number): number => Math.ceil(kg);
