import { rasmTanlash } from "@/platform/rasmTanlash";
import type { RasmSozlamasi } from "@/platform/turlar";
import { tashqiAmal } from "../lock/tashqiAmal";

/** A photo from the camera or the gallery, ready to be sent. */

export type RasmManbai = "kamera" | "galereya";

export interface TanlanganRasm {
  /** The picture on the phone, for a preview. */
  uri: string;
  base64: string;
}

export type RasmNatijasi =
  { tur: "ok"; rasm: TanlanganRasm } | { tur: "bekor" } | { tur: "xato"; matn: string };

export const RASM_MAX_BAYT = 4_194_304;
const SOZLAMA: RasmSozlamasi = { sifat: 0.5, kvadrat: false };

const RUXSATSIZ: Record<RasmManbai, string> = {
  kamera: "Kameraga ruxsat berilmagan — telefon sozlamalaridan ruxsat bering yoki galereyadan tanlang",
  galereya: "Galereyaga ruxsat berilmagan — telefon sozlamalaridan ruxsat bering yoki rasmga oling",
};

const xato = (matn: string): RasmNatijasi => ({ tur: "xato", matn });

/** Never fails: whatever goes wrong is an answer. The PIN lock gives the trip to the camera its time. */
export async function rasmOlish(
  manba: RasmManbai,
  sozlama: Partial<RasmSozlamasi> = {},
): Promise<RasmNatijasi> {
  try {
    return await tashqiAmal(() => ol(manba, { ...SOZLAMA, ...sozlama }));
  } catch {
    return xato("Rasm olishda xato — qayta urinib ko'ring");
  }
}

async function ol(manba: RasmManbai, sozlama: RasmSozlamasi): Promise<RasmNatijasi> {
  const [sora, och] =
    manba === "kamera"
      ? [rasmTanlash.kameraSora, rasmTanlash.kamera]
      : [rasmTanlash.galereyaSora, rasmTanlash.galereya];
  if (!(await sora())) return xato(RUXSATSIZ[manba]);
  const natija = await och(sozlama);
  if (natija.tur === "bekor") return natija;
  const { uri, base64 } = natija;
  if (!base64) return xato("Rasmni o'qib bo'lmadi — boshqasini tanlang");
  // four characters of base64 for three bytes
  if ((base64.length * 3) / 4 > RASM_MAX_BAYT) return xato("Rasm juda katta (4 MB dan oshmasin)");
  return { tur: "ok", rasm: { uri, base64 } };
}
