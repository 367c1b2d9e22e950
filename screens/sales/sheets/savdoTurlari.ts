import type { ApiSorov } from "@/data/net/sorov";

/** The kinds of goods that a farm adds itself. */

export type YangiTur = { qism: string } | { nom: string; birlik: "KG" | "DONA" };

const yol = (id: string) => `/savdo/tur/${encodeURIComponent(id)}`;

export const savdoTurQosh = (api: ApiSorov, tur: YangiTur, kalit: string) =>
  api("POST", "/savdo/tur", tur, kalit) as Promise<{ id: string }>;

export const savdoTurNomOzgartir = (api: ApiSorov, id: string, nom: string, kalit: string) =>
  api("PATCH", yol(id), { nom }, kalit);

export const savdoTurOlibTashla = (api: ApiSorov, id: string, kalit: string) =>
  api("POST", `${yol(id)}/olib-tashlash`, {}, kalit);
