import type { ApiSorov } from "../net/sorov";
import { tarmoqXatosi } from "../net/xato";
import type { XojalikYaratildi, XojalikYaratishTanasi, YangiXojalikTanasi } from "./javoblar";

export const XOJALIK_YARATISH_YOLI = "/xojaliklar";

/** Makes a farm. An answer that names none counts as lost: the same write again is told the farm's id. */
export async function xojalikYarat(
  api: ApiSorov,
  tana: XojalikYaratishTanasi | YangiXojalikTanasi,
  kalit: string,
): Promise<string> {
  const { id } = await api<XojalikYaratildi>("POST", XOJALIK_YARATISH_YOLI, tana, kalit);
  if (id == null) throw tarmoqXatosi();
  return id;
}
