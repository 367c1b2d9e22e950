/*
 * Turns finished report answers into CSV text with a file name, ready for a spreadsheet. Each
 * table is laid out as rows of raw cells, and one shared path then formats, quotes and joins them,
 * so decimal commas and separators are handled in a single place. Nothing is read from the ledger
 * here; the only figures worked out are unit conversions, rounding and the closing debt of a
 * reconciliation.
 */
import type { HamkorSverkasiJavobi } from "@/data/money/hamkorJavoblari";
import {
  type EksportJavobi,
  type InkubatorNatijalariJavobi,
  NATIJA_KESIMLARI,
  type PartiyaHisoboti,
  type TuxumKunlarJavobi,
} from "@/data/reports/javoblar";
import { sanaMatn } from "@/domain/core/sana";

// The figures of the report pages as tables for a spreadsheet.

type Katak = string | number | null;

/** Numbers with a decimal comma and without spaces, so that a spreadsheet can add them up. */
const matn = (k: Katak) => (typeof k === "number" ? String(k).replace(".", ",") : (k ?? ""));
/**
 * Cells holding the separator, a quote or a line break are wrapped in quotes, with inner quotes
 * doubled: A; "B" becomes "A; ""B""". The decimal comma needs no quoting because the separator is
 * a semicolon.
 */
const katak = (k: Katak) => {
  const m = matn(k);
  return /[;"\r\n]/.test(m) ? `"${m.replaceAll('"', '""')}"` : m;
};
/**
 * An unknown amount stays a blank cell, distinct from 0. 123450 tiyin becomes 1234.5 and is
 * written as 1234,5.
 */
const som = (tiyin: number | null | undefined): Katak => (tiyin == null ? null : tiyin / 100);
/**
 * Rounds to two decimals without changing the scale: 87.456 becomes 87.46.
 */
const foiz = (x: number | null): Katak => (x === null ? null : Math.round(x * 100) / 100);

/**
 * The leading byte order mark lets spreadsheet programs recognise UTF-8, without which letters
 * outside ASCII may come out garbled.
 */
const fayl = (nom: string, qatorlar: Katak[][]): EksportJavobi => ({
  fayl: `${nom}.csv`,
  mazmun: `\ufeff${qatorlar.map((q) => q.map(katak).join(";")).join("\r\n")}\r\n`,
});

/**
 * The document rows follow the summary only on request. Sales carry no amount in the report, so
 * their last cell stays blank.
 */
export function partiyaJadvali(h: PartiyaHisoboti, hujjatlar: boolean): EksportJavobi {
  const { tannarx: t } = h;
  const hujjatQatorlari = (
    nom: string,
    royxat: { raqam: string; sana: string; summaTiyin?: number }[] = [],
  ) => royxat.map((d) => [nom, `${d.raqam} · ${sanaMatn(d.sana)}`, som(d.summaTiyin)]);
  return fayl(`Partiya ${h.partiya.kod}`, [
    ["Ko'rsatkich", "Izoh", "So'm"],
    ["Partiya", `${h.partiya.kod} · ${h.partiya.holat}`, null],
    ["Davr", `${sanaMatn(h.partiya.boshlangan)} — ${sanaMatn(h.partiya.tugash)}`, null],
    ["Sof savdo", null, som(h.sofSavdoTiyin)],
    ["Jo'ja kirimi", h.usul.joja, som(t.jojaTiyin)],
    ["Sarflangan yem", h.usul.yem, som(t.yemTiyin)],
    ["Xizmatlar", h.usul.xizmat, som(t.xizmatTiyin)],
    ["Xaridlar", h.usul.xarid ?? null, som(t.xaridTiyin)],
    ["Umumiy xarajat ulushi", h.usul.umumiy, som(t.umumiyUlushTiyin)],
    ["Partiya tannarxi", null, som(t.jamiTiyin)],
    ["Partiya foydasi", h.dastlabki ? "dastlabki" : "yakuniy", som(h.foydaTiyin)],
    ...(hujjatlar
      ? [
          ...hujjatQatorlari("Sotuv", h.hujjatlar.sotuvlar),
          ...hujjatQatorlari("Jo'ja xaridi", h.hujjatlar.xaridlar),
          ...hujjatQatorlari("Xarajat", h.hujjatlar.xarajatlar),
          ...hujjatQatorlari("Xarid", h.hujjatlar.boshqaXaridlar),
        ]
      : []),
  ]);
}

/**
 * The first seven characters of the start date give the year and month for the file name.
 */
export const tuxumJadvali = (k: TuxumKunlarJavobi): EksportJavobi =>
  fayl(`Tuxumchilik ${k.poda.kod} ${k.dan.slice(0, 7)}`, [
    ["Sana", "Yig'ilgan tuxum, dona"],
    ...k.qatorlar.map((q) => [sanaMatn(q.sana), q.dona]),
    ["Jami", k.jami],
  ]);

export const inkubatorJadvali = (n: InkubatorNatijalariJavobi): EksportJavobi =>
  fayl(`Inkubator ${n.davr}`, [
    [
      NATIJA_KESIMLARI.find((k) => k.kalit === n.kesim)?.nom ?? "",
      "Qo'yilgan",
      "Chiqqan",
      "Jami chiqish, %",
      "Sog'lom chiqish, %",
    ],
    ...n.qatorlar.map((q) => [q.nom, q.qoyilgan, q.chiqqan, foiz(q.jamiChiqish), foiz(q.soglomChiqish)]),
    ["Jami", n.jami.qoyilgan, n.jami.chiqqan, foiz(n.jami.jamiChiqish), foiz(n.jami.soglomChiqish)],
  ]);

/**
 * With or without the document lines, the opening debt plus the debt column minus the payment
 * column gives the closing row. Returns arrive as a positive total, hence the minus in the short
 * form; the detailed lines already carry theirs.
 */
export const sverkaJadvali = (s: HamkorSverkasiJavobi, hujjatlar: boolean): EksportJavobi =>
  fayl(`Sverka ${s.hamkor.nom}`, [
    ["Sana", "Izoh", "Qarzga, so'm", "To'lov, so'm"],
    [sanaMatn(s.dan), "Boshlang'ich qarz", som(s.boshlangichTiyin), null],
    ...(hujjatlar
      ? s.qatorlar.map((q) => [sanaMatn(q.sana), q.matn, som(q.qarzgaTiyin), som(q.tolovTiyin)])
      : [
          [null, "Hujjatlar", som(s.hujjatlarTiyin), null],
          [null, "Qaytarishlar", som(-s.qaytarishTiyin), null],
          [null, "To'lovlar", null, som(s.tolovTiyin)],
        ]),
    [
      sanaMatn(s.gacha),
      "Yakuniy qarz",
      som(s.boshlangichTiyin + s.hujjatlarTiyin - s.qaytarishTiyin - s.tolovTiyin),
      null,
    ],
  ]);
