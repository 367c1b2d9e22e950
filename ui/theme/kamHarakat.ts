import { useSyncExternalStore } from "react";
import { qurilma } from "@/platform/qurilma";

let kam = false;
const tinglovchilar = new Set<() => void>();

function qoy(yangi: boolean): void {
  if (yangi === kam) return;
  kam = yangi;
  for (const ish of [...tinglovchilar]) ish();
}

qurilma.harakatKam().then(
  (javob) => qoy(javob === true),
  () => {},
);
qurilma.harakatKamTingla((javob) => qoy(javob === true));

function obuna(ish: () => void): () => void {
  tinglovchilar.add(ish);
  return () => tinglovchilar.delete(ish);
}

/** Whether the user has asked the system for less motion. */
export const kamHarakatmi = (): boolean => kam;

export const useKamHarakat = (): boolean => useSyncExternalStore(obuna, kamHarakatmi, kamHarakatmi);
