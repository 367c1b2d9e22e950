import { asosYoli, type BirlikManbasi, KUNLIK_YOL } from "../cache/oflaynYollar";
import type { ApiSorov } from "../net/sorov";
import type { KursBoshlashTanasi, SuvKursi } from "./javoblar";

export const suvYoli = ({ tur, id }: BirlikManbasi): string => `/suv/${tur}/${id}`;

export const SUV_YOLI = {
  oyna: KUNLIK_YOL.suvOyna,
  tarix: (b: BirlikManbasi) => KUNLIK_YOL.sarfTarixi(b, "suv"),
  /** Water given. */
  yozuv: (b: BirlikManbasi) => `${asosYoli(b)}/suv`,
  kurslar: (b: BirlikManbasi) => `${suvYoli(b)}/kurslar`,
  toxtatish: (b: BirlikManbasi, kursId: string) => `${suvYoli(b)}/kurslar/${kursId}/toxtatish`,
  tugaganKurslar: (b: BirlikManbasi, kursor: string | null = null) =>
    `${suvYoli(b)}/kurslar?holat=tugagan${kursor == null ? "" : `&kursor=${encodeURIComponent(kursor)}`}`,
};

export async function kursYarat(
  api: ApiSorov,
  manba: BirlikManbasi,
  tana: KursBoshlashTanasi,
  kalit: string,
): Promise<void> {
  await api("POST", SUV_YOLI.kurslar(manba), tana, kalit);
}

export async function kursToxtat(
  api: ApiSorov,
  manba: BirlikManbasi,
  kursId: string,
  tana: Pick<SuvKursi, "versiya">,
  kalit: string,
): Promise<void> {
  await api("POST", SUV_YOLI.toxtatish(manba, kursId), tana, kalit);
}
