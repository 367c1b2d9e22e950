import type { PartiyaKorinishi, PartiyaQaydi } from "@/data/batches/javoblar";
import type { KunlikQaydTanasi } from "@/data/daily/javoblar";
import type { SuvKursQismi } from "@/data/water/kurslar";
import { haroratKiritishXatosi } from "@/domain/core/harorat";
import { SARF_NOL_XATOSI, sarfKiritishXatosi, yemTuriOgohi, type ZaxiraOgohi } from "@/domain/core/sarf";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunlikKorinish } from "@/queue/kunlik";
import { tanaMaydoni } from "@/queue/tekshir";
import type { NavbatYozuvi, YozuvKorinishi } from "@/queue/turlar";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** The fields as typed. */
export interface KunlikMatnlar {
  yem: string;
  suv: string;
  nobud: string;
  harorat: string;
  izoh: string;
}

export const BOSH_KUNLIK_MATNLAR: KunlikMatnlar = { yem: "", suv: "", nobud: "", harorat: "", izoh: "" };

/** What the record carries of the fields. */
export type KunlikMaydonlar = Omit<KunlikQaydTanasi, "sana" | "ziddiyatTasdiq" | keyof SuvKursQismi>;

export interface KunlikHukm {
  maydonlar: KunlikMaydonlar;
  /** As `nobudBormi` tells. */
  nobudBor: boolean;
  yemTuriKorinadi: boolean;
  zaxira: ZaxiraOgohi | null;
  xatolar: Record<"yem" | "suv" | "nobud" | "harorat", string | null>;
  tugma: { matn: string; ochiq: boolean };
}

interface KunlikSharoit
  extends Pick<PartiyaKorinishi, "yemTurlari">,
    Pick<PartiyaKorinishi["partiya"], "kunlikQaydKutiladi"> {
  qayd: Pick<PartiyaQaydi, "yemKg" | "nobud" | "izoh">;
  /** The phone knows of the day's figure of deaths, though the answer doesn't. */
  nobudYozilgan: boolean;
  /** The deaths were typed as the day's first: others may have written the same ones since, and the server asks. */
  nobudBirinchi?: boolean;
  /** It counts only while it is on offer. */
  yemTuriId: string | null;
}

const qiymati = (o: ReturnType<typeof maydonniOqi>): number | null => (o.ok ? o.qiymat : null);

/** The day has its figure of deaths, or one waits on the phone: what is typed is added to it. */
export const nobudBormi = ({ qayd, nobudYozilgan }: Pick<KunlikSharoit, "qayd" | "nobudYozilgan">): boolean =>
  // biome-ignore lint/plugin: left out for a user who may not see it, and then it counts as entered
  qayd.nobud !== null || nobudYozilgan;

export function kunlikHukm(matnlar: KunlikMatnlar, s: KunlikSharoit): KunlikHukm {
  const oqilgan = {
    yem: maydonniOqi(matnlar.yem, 3),
    suv: maydonniOqi(matnlar.suv, 3),
    nobud: maydonniOqi(matnlar.nobud, 0),
    harorat: maydonniOqi(matnlar.harorat, 2),
  };
  const [yem, suv, nobud, harorat] = [oqilgan.yem, oqilgan.suv, oqilgan.nobud, oqilgan.harorat].map(qiymati);
  const nobudBor = nobudBormi(s);
  const xatolar = {
    yem: sarfKiritishXatosi(yem ?? null),
    suv: sarfKiritishXatosi(suv ?? null),
    nobud: nobudBor && nobud === 0 ? "Qo'shiladigan chiqim 0 dan katta bo'lsin" : null,
    harorat: typeof harorat === "number" ? haroratKiritishXatosi(harorat) : null,
  };

  const yemTuri = s.yemTurlari.find((t) => t.id === s.yemTuriId);
  // The only kind is asked for, too, where it isn't the one that the kilograms were typed for
  const yemTanlanadi = s.yemTurlari.length > (yemTuri ? 1 : 0);
  // biome-ignore lint/plugin: left out for a user who may not see it
  const yemTuriKorinadi = yemTanlanadi && (s.qayd.yemKg === null || matnlar.yem.trim() !== "");
  const yemBor = typeof yem === "number";

  const izoh = s.qayd.izoh ? "" : matnlar.izoh.trim();
  const maydonlar: KunlikMaydonlar = {};
  if (yemBor) maydonlar.yemKg = yem;
  if (typeof suv === "number") maydonlar.suvLitr = suv;
  if (typeof nobud === "number") maydonlar[nobudBor && !s.nobudBirinchi ? "nobudQoshish" : "nobud"] = nobud;
  if (typeof harorat === "number") maydonlar.haroratC = harorat;
  if (izoh !== "") maydonlar.izoh = izoh;
  if (yemBor && yemTuri) maydonlar.yemMahsulotId = yemTuri.id;

  const yangiBor = Object.keys(maydonlar).length > 0;
  const turiYoq = yemTuriKorinadi && yemBor && !yemTuri;
  const nobudYoq = !nobudBor && typeof nobud !== "number";
  const sof =
    Object.values(oqilgan).every((o) => o.ok) && Object.values(xatolar).every((xato) => xato == null);
  const matn = () => {
    if (!s.kunlikQaydKutiladi) return "Kunlik qayd yopiq";
    if (xatolar.yem != null || xatolar.suv != null) return `Majburiy: ${SARF_NOL_XATOSI}`;
    if (xatolar.nobud != null) return xatolar.nobud;
    if (xatolar.harorat != null) return xatolar.harorat;
    if (nobudYoq) return "Majburiy: chiqim";
    if (!yangiBor) return "Yangi qiymat kiritilmagan";
    return turiYoq ? "Majburiy: yem turi" : "Qaydni saqlash";
  };
  return {
    maydonlar,
    nobudBor,
    yemTuriKorinadi,
    zaxira: yemTuri && yemBor && xatolar.yem == null ? yemTuriOgohi(yemTuri, yem) : null,
    xatolar,
    tugma: { matn: matn(), ochiq: s.kunlikQaydKutiladi && sof && !nobudYoq && yangiBor && !turiYoq },
  };
}

export function kunlikTana(
  maydonlar: KunlikMaydonlar,
  o: { sana: SanaKalit; tasdiq: boolean; suvQismi: SuvKursQismi | null },
): KunlikQaydTanasi {
  const tana: KunlikQaydTanasi = { ...maydonlar, ...o.suvQismi, sana: o.sana };
  if (o.tasdiq) tana.ziddiyatTasdiq = true;
  return tana;
}

export function kunlikNusxa(
  partiyaNomi: string,
  m: KunlikMaydonlar,
  yemTurlari: KunlikSharoit["yemTurlari"],
): YozuvKorinishi {
  const bilan = (son: number | undefined, birlik: string) => (son === undefined ? null : `${son} ${birlik}`);
  return kunlikKorinish(`Kunlik qayd · ${partiyaNomi}`, [
    ["Yem", bilan(m.yemKg, "kg")],
    ["Suv", bilan(m.suvLitr, "l")],
    ["Chiqim", bilan(m.nobud, "bosh") ?? (m.nobudQoshish === undefined ? null : `+${m.nobudQoshish} bosh`)],
    ["Harorat", bilan(m.haroratC, "°C")],
    ["Yem turi", yemTurlari.find((t) => t.id === m.yemMahsulotId)?.nom],
  ]);
}

/**
 * Whether the day's first figure of deaths waits on the phone. A second one would be refused, and the feed and water
 * written with it. `yuborilmoqda`: the entry on its way for the first time, which is this form's own.
 */
export function nobudNavbatdami(
  navbat: readonly Pick<NavbatYozuvi, "id" | "yol" | "tana" | "holat">[],
  batchId: string,
  sana: SanaKalit,
  yuborilmoqda: string | null,
): boolean {
  const yollar = [`/broyler/${batchId}/kunlik-qayd`, `/broyler/${batchId}/nobud`];
  return navbat.some(
    (y) =>
      y.holat !== "XATO" &&
      y.id !== yuborilmoqda &&
      yollar.includes(y.yol) &&
      tanaMaydoni(y.tana, "sana") === sana &&
      typeof tanaMaydoni(y.tana, "nobud") === "number",
  );
}
