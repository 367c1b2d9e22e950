import type { ApiSorov } from "@/data/net/sorov";

/** The kinds of goods that a farm adds itself. */

export type YangiTur = { qism: string } | { nom: string; birlik: "KG" | "DONA" };

const yol = (id: string) => `/savdo/tur/${encodeURIComponent(id)}`;

export const savdoTurQosh = (api: ApiSorov, tur: YangiTur, kalit: string) =>
  api<{ id: string }>("POST", "/savdo/tur", tur, kalit);

export const savdoTurNomOzgartir = (api: ApiSorov, id: string, nom: string, kalit: string) =>
  api("PATCH", yol(id), { nom }, kalit);

export const savdoTurOlibTashla = (api: ApiSorov, id: string, kalit: string) =>
  api("POST", `${yol(id)}/olib-tashlash`, {}, kalit);
