import { NAVBAT_KOD_ESKIRGAN, NAVBAT_KOD_OGOHLANTIRISH, NAVBAT_KOD_TANA_FARQ } from "./kodlar";
import { korinishShakli } from "./korinish";
import { KORINISH_XATO, TANA_FARQ_XATO } from "./qosh";
import { navbatEskirganmi, navbatSanaXatosi, tanaNusxasi } from "./tekshir";
import type { NavbatHujjati, NavbatReyestri, NavbatYozuvi, YozuvKorinishi } from "./turlar";
import { navbatBlokdanOl, yozuvniAlmashtir } from "./urinish";

export type QaytaNatijasi = { ok: true; h: NavbatHujjati } | { ok: false; xato: string };

const ESKIRGAN_XATO = "Yozuv eskirgan — jurnalni tekshirib, yangi yozuv sifatida kiriting";

const aniqRadmi = (status: number | null): boolean => status !== null && status >= 400 && status < 500;

/** Why a failed entry may not be sent again, or null. */
export function navbatQaytaRadSababi(
  reyestr: NavbatReyestri,
  yozuv: NavbatYozuvi,
  hozir?: string,
): string | null {
  if (yozuv.holat !== "XATO") return "Faqat xato yozuv qayta yuboriladi";
  if (yozuv.oxirgiKod === NAVBAT_KOD_TANA_FARQ) return TANA_FARQ_XATO;
  // The mark of an earlier run may come from a clock that was years off and is right again.
  const eskirgan =
    hozir === undefined ? yozuv.oxirgiKod === NAVBAT_KOD_ESKIRGAN : navbatEskirganmi(yozuv, hozir);
  if (eskirgan) return ESKIRGAN_XATO;
  return reyestr.marshrutlar.has(yozuv.marshrut)
    ? null
    : `Bu amal internetsiz saqlanmaydi (${yozuv.marshrut})`;
}

/** Only a clear refusal of a write that never reached the server in doubt may be changed. */
export const navbatTahrirMumkinmi = (yozuv: NavbatYozuvi): boolean =>
  yozuv.holat === "XATO" &&
  !yozuv.noaniq &&
  aniqRadmi(yozuv.oxirgiStatus) &&
  yozuv.oxirgiKod !== NAVBAT_KOD_TANA_FARQ;

const tanaXatosi = (reyestr: NavbatReyestri, yozuv: NavbatYozuvi, tana: unknown): string | null =>
  navbatSanaXatosi(tana) ?? reyestr.marshrutlar.get(yozuv.marshrut)?.tanaTekshir?.(tana) ?? null;

const navbatgaQaytar = { holat: "KUTMOQDA", xato: null, blokId: null } as const;

const yangiTana = (reyestr: NavbatReyestri, y: NavbatYozuvi, tana: unknown): Partial<NavbatYozuvi> => ({
  ...navbatgaQaytar,
  tana: tanaNusxasi(tana),
  kontragent: reyestr.marshrutlar.get(y.marshrut)?.kontragentKaliti?.(tana, y.yol) ?? null,
});

/**
 * The server asked whether the day's record may be added to what is there; who sends it again means yes. Under its old
 * key: had an unanswered attempt arrived, the changed body is told apart from it, and nothing is written twice.
 */
const tasdiqlangan = ({ oxirgiKod, tana }: NavbatYozuvi): Partial<NavbatYozuvi> =>
  oxirgiKod === NAVBAT_KOD_OGOHLANTIRISH ? { tana: { ...(tana as object), ziddiyatTasdiq: true } } : {};

export function navbatQaytaNavbatga(
  reyestr: NavbatReyestri,
  h: NavbatHujjati,
  id: string,
  yangi?: { tana: unknown; korinish?: YozuvKorinishi },
  hozir?: string,
): QaytaNatijasi {
  const rad = (xato: string): QaytaNatijasi => ({ ok: false, xato });
  const yozuv = h.royxat.find((y) => y.id === id);
  if (!yozuv) return rad("Yozuv topilmadi");
  const sabab = navbatQaytaRadSababi(reyestr, yozuv, hozir);
  if (sabab) return rad(sabab);
  const qayta = (ozgarish: Parameters<typeof yozuvniAlmashtir>[2]): QaytaNatijasi => ({
    ok: true,
    h: navbatBlokdanOl(yozuvniAlmashtir(h, id, ozgarish), id),
  });
  if (!yangi) return qayta((y) => ({ ...navbatgaQaytar, ...tasdiqlangan(y) }));

  if (!navbatTahrirMumkinmi(yozuv)) {
    return rad("Serverga yetib borgan bo'lishi mumkin — tahrirlab bo'lmaydi");
  }
  const tanaRadi = tanaXatosi(reyestr, yozuv, yangi.tana);
  if (tanaRadi) return rad(tanaRadi);
  const korinish = yangi.korinish === undefined ? yozuv.korinish : korinishShakli(yangi.korinish);
  if (!korinish) return rad(KORINISH_XATO);
  return qayta((y) => ({ ...yangiTana(reyestr, y, yangi.tana), korinish }));
}

/** The body with which the route would mend a failed entry by itself, or null. */
export function navbatAvtoTuzatTanasi(reyestr: NavbatReyestri, yozuv: NavbatYozuvi, hozir: string): unknown {
  if (navbatQaytaRadSababi(reyestr, yozuv, hozir) !== null) return null;
  const marshrut = reyestr.marshrutlar.get(yozuv.marshrut);
  if (!marshrut?.xatoTuzat || !aniqRadmi(yozuv.oxirgiStatus)) return null;
  if (yozuv.noaniq && !marshrut.ertaTakror) return null;
  const tana = marshrut.xatoTuzat({ tana: yozuv.tana, kod: yozuv.oxirgiKod, xato: yozuv.xato }) ?? null;
  return tana === null || tanaXatosi(reyestr, yozuv, tana) !== null ? null : tana;
}

export function navbatAvtoTuzat(
  reyestr: NavbatReyestri,
  h: NavbatHujjati,
  id: string,
  hozir: string,
): NavbatHujjati | null {
  const yozuv = h.royxat.find((y) => y.id === id);
  const tana = yozuv ? navbatAvtoTuzatTanasi(reyestr, yozuv, hozir) : null;
  return tana === null ? null : yozuvniAlmashtir(h, id, (y) => yangiTana(reyestr, y, tana));
}
