import type { SuvYozuviTanasi } from "@/data/daily/javoblar";
import type { SuvKursi, SuvOynaJavobi } from "@/data/water/javoblar";
import { ekrandagiKurslar, suvYozuvKurslari } from "@/data/water/kurslar";
import type { SanaKalit } from "@/domain/core/turlar";

/** What a tank's record tells of the moment it was written at; `bak` is for the screen alone. */
export interface SuvYozuviQismi {
  kurslar: string[];
  yozildi: string;
  bak: SuvKursi[];
}

/** `hozir` is the server's clock. */
export function suvYozuviQismi(
  oyna: SuvOynaJavobi,
  o: { kun: SanaKalit; bugun: SanaKalit; hozir: number },
): SuvYozuviQismi {
  const kurslar = ekrandagiKurslar(oyna.faolKurslar, { ...o, ochiqKurs: null });
  const { bak, yuboriladi } = suvYozuvKurslari(kurslar, oyna, o.hozir);
  return { bak, kurslar: yuboriladi, yozildi: new Date(o.hozir).toISOString() };
}

export const suvTanasi = (suvLitr: number, sana: SanaKalit): SuvYozuviTanasi => ({
  suvLitr,
  izoh: null,
  fotolar: [],
  sana,
});
