import { isoLahza } from "@/domain/core/lahza";
import { NAVBAT_KOD_TANA_FARQ, NAVBAT_MAX } from "./kodlar";
import { korinishShakli } from "./korinish";
import { navbatYolMos } from "./marshrut";
import { navbatSanaXatosi, tanaNusxasi, tanaTeng } from "./tekshir";
import type { NavbatHujjati, NavbatReyestri, YangiNavbatYozuvi } from "./turlar";

export type QoshNatijasi =
  { ok: true; h: NavbatHujjati; takror: boolean } | { ok: false; xato: string; kod?: string };

export const KORINISH_XATO = "Yozuv koʻrinishi notoʻgʻri (summa butun tiyin boʻlsin)";
export const TANA_FARQ_XATO = "Bu yozuv avval boshqa qiymat bilan saqlangan — jurnalni tekshiring";

const toldi = (nima: string, chek: number) =>
  `${nima} ${chek} tadan oshdi — internet ulanganda ular avtomatik yuboriladi, keyin yangisini saqlang`;

export function navbatQosh(
  reyestr: NavbatReyestri,
  h: NavbatHujjati,
  yangi: YangiNavbatYozuvi,
): QoshNatijasi {
  const rad = (xato: string): QoshNatijasi => ({ ok: false, xato });
  const { id, yol, tana, idempotencyKey, yaratildi } = yangi;
  const marshrut = reyestr.marshrutlar.get(yangi.marshrut);
  if (!marshrut) return rad(`Bu amal internetsiz saqlanmaydi (${yangi.marshrut})`);
  if (!navbatYolMos(marshrut.kalit, yol)) return rad(`Yo'l marshrutga mos emas (${yol})`);
  if (!id || !idempotencyKey) return rad("Yozuv kaliti yo'q");
  if (isoLahza(yaratildi) === null) return rad("Yozuv vaqti noto'g'ri");
  const korinish = korinishShakli(yangi.korinish);
  if (!korinish) return rad(KORINISH_XATO);

  const bor = h.royxat.find((y) => y.id === id || y.idempotencyKey === idempotencyKey);
  if (bor) {
    // "Already there" for a corrected amount would report it saved and drop it.
    return bor.yol === yol && tanaTeng(bor.tana, tana)
      ? { ok: true, h, takror: true }
      : { ok: false, xato: TANA_FARQ_XATO, kod: NAVBAT_KOD_TANA_FARQ };
  }

  const tanaXatosi = navbatSanaXatosi(tana) ?? marshrut.tanaTekshir?.(tana);
  if (tanaXatosi) return rad(tanaXatosi);
  if (h.royxat.length >= NAVBAT_MAX) return rad(toldi("Yuborilmagan yozuvlar", NAVBAT_MAX));
  const { guruh, guruhMax } = marshrut;
  if (guruhMax !== undefined) {
    const soni = h.royxat.filter((y) => reyestr.marshrutlar.get(y.marshrut)?.guruh === guruh).length;
    if (soni >= guruhMax) return rad(toldi(`${guruh} yozuvlari`, guruhMax));
  }

  const yozuv = {
    id,
    seq: h.keyingiSeq,
    marshrut: marshrut.kalit,
    usul: marshrut.usul,
    yol,
    tana: tanaNusxasi(tana),
    idempotencyKey,
    yaratildi,
    kontragent: marshrut.kontragentKaliti?.(tana, yol) ?? null,
    urinishlar: 0,
    oxirgiUrinish: null,
    oxirgiStatus: null,
    oxirgiKod: null,
    serverXatosi: 0,
    noaniq: false,
    noaniqVaqt: null,
    tekshiruv: 0,
    holat: "KUTMOQDA" as const,
    xato: null,
    blokId: null,
    korinish,
  };
  return {
    ok: true,
    h: { ...h, keyingiSeq: h.keyingiSeq + 1, royxat: [...h.royxat, yozuv] },
    takror: false,
  };
}
