import { navbatYolMos } from "./marshrut";
import { type YuborilmaganQator, yuborilmaganQatorlari } from "./qatorlar";
import { navbatBelgiMatni, navbatXatoJamiMatni } from "./royxatMatni";
import { tanaMaydoni } from "./tekshir";
import type { NavbatHujjati, NavbatMarshruti, NavbatReyestri, NavbatYozuvi, YozuvKorinishi } from "./turlar";

/** The daily records of batches and flocks: one group of the queue. */
export const NAVBAT_GURUH_KUNLIK = "KUNLIK";

export const KUNLIK_RASM_ONLAYN =
  "Rasmli yozuv faqat internet bilan saqlanadi — rasmni olib tashlang yoki ulanishni kuting";
export const KUNLIK_NAVBAT_MATN = "Navbatga qoʻyildi — internet kelganda yuboriladi";
export const KUNLIK_NAVBAT_JAMI_IZOH = "Jamiga qoʻshilmagan — yuborilgach hisoblanadi";

export function kunlikRasmlimi(tana: unknown): boolean {
  const fotolar = tanaMaydoni(tana, "fotolar");
  return Array.isArray(fotolar) && fotolar.length > 0;
}

export const kunlikTanaXatosi = (tana: unknown): string | null =>
  kunlikRasmlimi(tana) ? KUNLIK_RASM_ONLAYN : null;

export const KUNLIK_MARSHRUT_ASOS = {
  guruh: NAVBAT_GURUH_KUNLIK,
  usul: "POST",
  kassagaTasir: false,
  tanaTekshir: kunlikTanaXatosi,
} satisfies Partial<NavbatMarshruti>;

export function kunlikMarshruti(reyestr: NavbatReyestri, yol: string): string | null {
  for (const m of reyestr.marshrutlar.values()) {
    if (m.guruh === NAVBAT_GURUH_KUNLIK && navbatYolMos(m.kalit, yol)) return m.kalit;
  }
  return null;
}

/** Pairs without a value are left out. */
export const kunlikKorinish = (
  sarlavha: string,
  juftlar: readonly (readonly [yorliq: string, qiymat: string | null | undefined])[],
): YozuvKorinishi => ({
  sarlavha,
  qatorlar: juftlar.flatMap(([yorliq, qiymat]) => (qiymat ? [{ yorliq, qiymat }] : [])),
});

/** Which queued records concern a screen; all given parts must hold. */
export interface NavbatFiltri {
  /** One write's own path, whichever group it belongs to; without it only daily records are meant. */
  yol?: string;
  marshrutlar?: readonly string[];
  yolBoshi?: string;
  sana?: string;
  /** Fields that the body must carry with these very values. */
  tana?: Readonly<Record<string, unknown>>;
  yoki?: readonly NavbatFiltri[];
}

function filtrdami(y: NavbatYozuvi, f: NavbatFiltri): boolean {
  return (
    (f.yol === undefined || y.yol === f.yol) &&
    (!f.marshrutlar || f.marshrutlar.includes(y.marshrut)) &&
    (f.yolBoshi === undefined || y.yol.startsWith(f.yolBoshi)) &&
    (f.sana === undefined || tanaMaydoni(y.tana, "sana") === f.sana) &&
    Object.entries(f.tana ?? {}).every(([nom, qiymat]) => tanaMaydoni(y.tana, nom) === qiymat) &&
    (!f.yoki || f.yoki.some((x) => filtrdami(y, x)))
  );
}

export const partiyaNavbatFiltri = (partiyaId: string): NavbatFiltri => ({
  yolBoshi: `/broyler/${partiyaId}/`,
});

export function kunlikFormaFiltri(
  obyekt: { tur: string; id: string },
  sana?: string | null,
  marshrutlar?: readonly string[] | null,
): NavbatFiltri {
  const { tur, id } = obyekt;
  const asos: NavbatFiltri =
    tur === "partiya"
      ? partiyaNavbatFiltri(id)
      : {
          yoki: [
            { yolBoshi: `/podalar/${id}/` },
            // egg collections name their flock in the body
            { marshrutlar: ["/tuxum/yigim", "/tuxum/ona-yigim"], tana: { flockId: id } },
          ],
        };
  return { ...asos, ...(sana && { sana }), ...(marshrutlar && { marshrutlar }) };
}

/** `chiqarib`: the entry that is being sent for the first time, which isn't shown as pending yet. */
export function kunlikNavbatQatorlari(
  h: NavbatHujjati | null,
  reyestr: NavbatReyestri,
  filtr: NavbatFiltri = {},
  chiqarib: string | null = null,
): YuborilmaganQator[] {
  if (!h) return [];
  const royxat = h.royxat.filter((y) => y.id !== chiqarib && filtrdami(y, filtr));
  return yuborilmaganQatorlari(
    { ...h, royxat },
    reyestr,
    filtr.yol === undefined ? NAVBAT_GURUH_KUNLIK : null,
  );
}

export function kunlikNavbatSarlavha(qatorlar: readonly YuborilmaganQator[]): string | null {
  const matn = navbatBelgiMatni(qatorlar);
  return matn && `⏳ ${matn}`;
}

export const kunlikNavbatQatorMatni = (q: YuborilmaganQator): string =>
  [
    q.sarlavha,
    q.sana,
    ...q.qatorlar.map(({ yorliq, qiymat }) => `${yorliq}: ${qiymat}`),
    `kiritildi ${q.vaqt}`,
  ].join(" · ");

/** Only a daily record is meant for one day: goods and wages may come twice on it. */
function kutayotganlarMatni(qatorlar: readonly YuborilmaganQator[]): string | null {
  if (qatorlar.length === 0) return null;
  const kunlik = qatorlar.every((q) => q.guruh === NAVBAT_GURUH_KUNLIK);
  return `${kunlik ? "Shu kun uchun " : ""}${qatorlar.length} ta yozuv navbatda (hali yuborilmagan) — u yuborilgach shu yerda koʻrinadi. Qayta kiritsangiz IKKI marta yoziladi.`;
}

/** What was refused never leaves by itself. */
export function kunlikNavbatOgohi(qatorlar: readonly YuborilmaganQator[]): string | null {
  const kutayotganlar = qatorlar.filter((q) => q.holat !== "XATO");
  return [kutayotganlarMatni(kutayotganlar), navbatXatoJamiMatni(qatorlar)].filter(Boolean).join(" ") || null;
}
