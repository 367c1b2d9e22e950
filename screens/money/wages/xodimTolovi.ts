import type { XodimTolovTanasi } from "@/data/money/tanalar";
import type { XodimKartaJavobi } from "@/data/money/xodimJavoblari";
import { davrMatn, tolovTekshir } from "@/domain/core/davr";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { pulSom, summaTiyin, tiyinXom } from "@/domain/trade/summa";
import type { PulSorovi } from "@/ui/money/pulYozuvi";

export const XODIM_TOLOV_TURLARI = [
  { kalit: "ISH_HAQI", nom: "Ish haqi" },
  { kalit: "AVANS", nom: "Avans" },
  { kalit: "HISOBDOR", nom: "Hisobdor" },
] as const;
export type XodimTolovTuri = (typeof XODIM_TOLOV_TURLARI)[number]["kalit"];

export const XODIM_TOLOV_IZOHI: Record<XodimTolovTuri, string> = {
  ISH_HAQI: "Avans avtomatik ushlanadi, qolgani toʻlanadi",
  AVANS: "Avans ish haqidan hisobga olinadi",
  HISOBDOR: "Hisobdor mablagʻ — xodim hisobot beradi (keyingi bosqich)",
};

interface TolovHisobi {
  /** What the field shows. */
  xom: string;
  summaTiyin: number | null;
  /** Still due for the month; null while the card isn't there. */
  kerakTiyin: number | null;
  /** Still due after this payment. */
  keyinTiyin: number | null;
  xato: string | null;
}

/** The amount of a payment against the month's wage. Null for `xom` means nothing typed: all that is due. */
export function xodimTolovHisobi(
  turi: XodimTolovTuri,
  karta: Pick<XodimKartaJavobi, "xulosa"> | null,
  xom: string | null,
): TolovHisobi {
  const ishHaqi = turi === "ISH_HAQI";
  const kerakTiyin = karta && Math.max(0, karta.xulosa.qoldiqTiyin);
  const matn = xom ?? (ishHaqi && kerakTiyin ? tiyinXom(kerakTiyin) : "");
  const summa = summaTiyin(matn);
  const asos = { xom: matn, summaTiyin: summa, kerakTiyin };
  if (!ishHaqi || kerakTiyin == null || summa == null) return { ...asos, keyinTiyin: null, xato: null };
  const { xato, qarzTiyin } = tolovTekshir(kerakTiyin, summa);
  return {
    ...asos,
    keyinTiyin: qarzTiyin,
    xato:
      xato != null && summa > kerakTiyin
        ? `Qoldiqdan koʻp (${pulSom(kerakTiyin)}) — ortiqchasini «Avans» orqali bering`
        : xato,
  };
}

/** The payrolls that are paid from: the first of them, and how many more. */
export function hisoblashHujjati(
  karta: Pick<XodimKartaJavobi, "hujjatlar"> | null,
  tanlangan: boolean,
): string {
  const ochiq = karta?.hujjatlar.filter((h) => h.tur === "OYLIK" && h.qoldiqTiyin > 0) ?? [];
  const [birinchi] = ochiq;
  if (!birinchi) return tanlangan ? "Ochiq hujjat yoʻq" : "—";
  return birinchi.raqam + (ochiq.length > 1 ? ` +${ochiq.length - 1}` : "");
}

/** Why the payment can't be made at all, whatever the amount. */
export function xodimTolovOgohi(
  turi: XodimTolovTuri,
  oy: DavrKalit,
  { ruxsat, karta }: { ruxsat: boolean; karta: Pick<XodimKartaJavobi, "xulosa"> | null },
): string | null {
  if (!ruxsat) return "Toʻlov uchun «Xodimga oylik va avans» ruxsati kerak";
  if (turi === "HISOBDOR") return "Keyingi bosqich — hisobdor mablagʻ yozuvi hali yoʻq";
  if (turi === "ISH_HAQI" && karta && karta.xulosa.hisoblanganTiyin <= 0)
    return `${davrMatn(oy)} uchun oylik hisoblanmagan — avval oylikni hisoblang yoki avans bering`;
  return null;
}

export const xodimTolovNomi = (turi: XodimTolovTuri) => (turi === "AVANS" ? "Avans" : "Ish haqi");

/** The write, as the queue takes it. */
export const xodimTolovSorovi = (
  { turi, xodimId }: { turi: XodimTolovTuri; xodimId: string | null },
  s: {
    oy: DavrKalit;
    sana: SanaKalit;
    hisob: { id: string; nom: string } | null;
    ism: string | undefined;
    summaTiyin: number | null;
  },
): PulSorovi => ({
  turi: "XODIM",
  marshrut: "/pul/xodim/:userId/tolov",
  yol: `/pul/xodim/${xodimId}/tolov`,
  sarlavha: `${xodimTolovNomi(turi)} qoralamasi`,
  summaTiyin: s.summaTiyin,
  tana: {
    turi,
    summaTiyin: s.summaTiyin,
    hisobId: s.hisob?.id,
    sana: s.sana,
    davr: s.oy,
  } satisfies XodimTolovTanasi,
  qatorlar: [
    { yorliq: "Kimga", qiymat: s.ism },
    { yorliq: "Hisob", qiymat: s.hisob?.nom },
    { yorliq: "Davr", qiymat: davrMatn(s.oy) },
  ],
});
