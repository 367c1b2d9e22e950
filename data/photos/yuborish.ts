import { rasmniUnut } from "../cache/rasmKeshi";
import { API_UZOQ_KUTISH_MS, type ApiSorov } from "../net/sorov";
import type { TanlanganRasm } from "./rasmOlish";

/** Where a record's picture is sent. */
export const RASM_YOLI = {
  xojalik: (id: string) => `/xojaliklar/${encodeURIComponent(id)}/rasm`,
  partiya: (id: string) => `/broyler/${encodeURIComponent(id)}/rasm`,
  xodim: (id: string) => `/xodim/${encodeURIComponent(id)}/rasm`,
};

/** POST of a picture path. */
export interface RasmTanasi {
  /** Null takes the picture away. */
  rasm: { base64: string } | null;
}

/** Sends a picture, or null to take it away. A village network needs its time for a whole photo. */
export async function rasmYubor(
  api: ApiSorov,
  yol: string,
  rasm: Pick<TanlanganRasm, "base64"> | null,
  kalit: string,
): Promise<void> {
  const tana: RasmTanasi = { rasm: rasm && { base64: rasm.base64 } };
  await api("POST", yol, tana, kalit, API_UZOQ_KUTISH_MS);
  rasmniUnut(yol);
}

/** For a record made just now: it stays, whatever becomes of its picture. Never fails. */
export const rasmYuklandimi = (
  api: ApiSorov,
  yol: string,
  rasm: TanlanganRasm,
  kalit: string,
): Promise<boolean> =>
  rasmYubor(api, yol, rasm, kalit).then(
    () => true,
    () => false,
  );
