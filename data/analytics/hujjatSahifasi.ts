/*
 * Lays out the day table as a complete HTML page with its own styles for A4 paper. a4Html puts
 * together the header, the table, an optional water mixture section and the footer, and hands
 * meyorli down so that the heading and the rows agree on whether there are norm columns. The cell
 * helper td escapes a text and draws a missing value as a dash.
 */
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { kasrMatn, type SuvAralashmaQatori } from "@/domain/core/suvKursi";
import { htmlMatn } from "../export/hisobotSahifasi";
import { davrKunlari, type HujjatMetasi, tirikOxiri, varaqIzohi } from "./hujjatMetasi";
import { ARALASHMA_NOMI, ARALASHMA_USTUNLARI, JAMI_NOMI, suvTuriNomi } from "./hujjatVaraqlari";
import {
  JADVAL_GURUHLARI,
  type JadvalGuruhi,
  type JadvalKatagi,
  type KunJadvalModeli,
  type KunJadvalQatori,
} from "./kunJadvali";

/** Paper is light, whatever theme the app shows: callers hand in the light colours. */
export type HujjatRanglari = Readonly<
  Record<
    | "karta"
    | "ekranFon"
    | "matn"
    | "matn2"
    | "matn3"
    | "urgu"
    | "chiziq"
    | "yaxshi"
    | "ogohYumshoq"
    | "ogohMatn"
    | "yomonYumshoq"
    | "yomon",
    string
  >
>;

/**
 * Each name is a class that uslubi styles; the empty one leaves a plain cell.
 */
type KatakTuri = "" | "chap" | "norma" | "ogoh" | "xavf";

/** A cell with text as it was typed; a missing one where there is none. */
function td(matn: string | null | undefined, tur: KatakTuri = ""): string {
  // A text that is already a dash, such as `n` in an empty cell of the model, counts as missing
  // too and loses its class. An empty string does not: it gives a blank cell.
  if (matn == null || matn === "—") return '<td class="yoq">—</td>';
  return `<td${tur && ` class="${tur}"`}>${htmlMatn(matn)}</td>`;
}
/**
 * Zero is a value and gets printed; the dash is for null and undefined.
 */
const son = (x: number | null | undefined, matni: (x: number) => string = sonMatn) =>
  td(x == null ? null : matni(x));
const gradus = (x: number) => yaxlitMiqdorMatn(x, 2);

const GURUH_NOMI: Record<JadvalGuruhi, string> = {
  suv: "Suv, l",
  yem: "Yem, kg",
  nobud: "Chiqim, bosh",
  gradus: "Harorat, °C",
  vazn: "Vazn",
};
/**
 * The number of names must equal the number of cells that guruhKataklari writes for the group
 * before the norm: one for water, feed and weight, two for deaths, four for temperature. Otherwise
 * the values slide under the wrong headings.
 */
const USTUN_NOMLARI: Record<JadvalGuruhi, string[]> = {
  suv: ["Ferma"],
  yem: ["Ferma"],
  nobud: ["Ferma", "%"],
  gradus: ["O'rtacha", "Eng past", "Eng yuqori", "Marta"],
  vazn: ["Ferma"],
};

function jadvalBoshi(meyorli: boolean, yosh: string): string {
  const guruhlar = JADVAL_GURUHLARI.map(({ kalit }) => {
    // Norms widen every group by one column: the spans are 2, 2, 3, 5 and 2 with them, and 1, 1,
    // 2, 4 and 1 without.
    const nomlar = [...USTUN_NOMLARI[kalit], ...(meyorli ? ["Norma"] : [])];
    return { nom: GURUH_NOMI[kalit], nomlar };
  });
  return `<thead><tr class="guruh"><th rowspan="2" class="chap">${yosh}</th><th rowspan="2" class="chap">Sana</th><th rowspan="2">Tirik</th>${guruhlar
    .map(({ nom, nomlar }) => `<th colspan="${nomlar.length}">${nom}</th>`)
    .join(
      "",
    )}</tr><tr>${guruhlar.flatMap((g) => g.nomlar.map((nom) => `<th>${nom}</th>`)).join("")}</tr></thead>`;
}

/** The cells of one group: the farm's value, what belongs to it, and the norm. */
function guruhKataklari(guruh: JadvalGuruhi, k: JadvalKatagi, meyorli: boolean, jamimi: boolean): string {
  const tur: KatakTuri = jamimi ? "" : k.holat === "sariq" ? "ogoh" : k.holat === "qizil" ? "xavf" : "";
  // The weight in the totals row is the last weighing and not a sum, so it is labelled as such.
  // Presence is tested on `fq`, because `f` holds a dash text when there is no value.
  const ferma =
    jamimi && guruh === "vazn" && k.fq != null
      ? `<td><small>oxirgi</small> ${htmlMatn(k.f)}</td>`
      : td(k.fq == null ? null : k.f, tur);
  // Without a range all three are undefined, and son turns them into three dashes, which keeps the
  // column count.
  const { min, max, soni } = k.diapazon ?? {};
  // A condition that fails leaves false in the list, and the filter drops it. A blank cell is
  // still a td element and not an empty string, so the filter cannot remove a column that the
  // heading has.
  return [
    ferma,
    guruh === "nobud" && `<td>${jamimi ? "" : htmlMatn(k.fIzoh ?? "")}</td>`,
    guruh === "gradus" && son(min, gradus) + son(max, gradus) + son(soni),
    meyorli && td(k.n, "norma"),
  ]
    .filter(Boolean)
    .join("");
}

/**
 * Walks the same list as jadvalBoshi, which keeps the groups under their headings.
 */
const kataklari = (k: KunJadvalModeli["jami"], meyorli: boolean, jamimi: boolean) =>
  JADVAL_GURUHLARI.map(({ kalit }) => guruhKataklari(kalit, k[kalit], meyorli, jamimi)).join("");

/**
 * A row without an age already shows its date in the first cell and has a null `sana`; the empty
 * string keeps the second cell blank instead of drawing a dash.
 */
const kunQatori = ({ kun, sana, tirik, katak }: KunJadvalQatori, meyorli: boolean) =>
  `<tr>${td(kun, "chap")}${td(sana ?? "", "chap")}${son(tirik)}${kataklari(katak, meyorli, false)}</tr>`;

function boshQismi(jadval: KunJadvalModeli, meta: HujjatMetasi, nom: string): string {
  const { dan, gacha } = meta;
  const kunlar = davrKunlari(dan, gacha);
  const tirik = tirikOxiri(jadval);
  // Facts that are null or empty are left out by the flatMap. The period and the live count bring
  // a dash of their own, so they appear in any case.
  const dalillar = [
    ["Xo'jalik", meta.xojalik],
    [meta.manbaTuri, meta.manba],
    ["Xona", meta.xona],
    ["Davr", kunlar == null ? "—" : `${sanaMatn(dan)} – ${sanaMatn(gacha)} · ${kunlar} kun`],
    ["Tirik (oxiri)", tirik == null ? "—" : `${sonMatn(tirik)} bosh`],
  ].flatMap(([yorliq, qiymat]) =>
    qiymat ? `<div><span>${yorliq}</span> <b>${htmlMatn(qiymat)}</b></div>` : [],
  );
  // `nom` goes in unescaped, so it has to be ready markup; a4Html passes one of its two fixed
  // headings.
  return `<header><div><h1>${nom}</h1><div class="dalillar">${dalillar.join("")}</div></div><div class="brend"><div><b>vexora</b> poultry</div><small>Kunma-kun qaydlar</small></div></header>`;
}

function oxiriQismi({ meyorli }: KunJadvalModeli, { manbalar, yaratildi }: HujjatMetasi): string {
  // These entries hold markup and are not escaped, so typed text does not belong here. The green
  // norm is explained only when the table has norm columns.
  const kalit = [
    "<i class=\"ogoh\"></i> me'yordan og'ish (ogohlantirish)",
    '<i class="xavf"></i> katta og\'ish (xavfli)',
    ...(meyorli ? ["<b>yashil</b> — me'yor"] : []),
    "— kiritilmagan",
  ];
  // The list has its own heading, so a leading "Manba:" is cut from each text before it is joined
  // to its title.
  const manbaMatnlari = manbalar.map(({ sarlavha, manba = "" }) =>
    htmlMatn(`${sarlavha} — ${manba.replace(/^Manba:\s*/, "")}`),
  );
  return `<footer><div class="kalit">${kalit.map((k) => `<span>${k}</span>`).join("")}</div>${
    manbaMatnlari.length > 0
      ? `<div><strong>Me'yor manbalari:</strong> ${manbaMatnlari.join(" · ")}</div>`
      : ""
  }<div class="yaratildi">${htmlMatn(yaratildi)}</div></footer>`;
}

/**
 * The names must match ARALASHMA_USTUNLARI letter for letter. These headings keep the right
 * alignment of the number cells below them; the others are set to the left.
 */
const ARALASHMA_ONGDA: readonly string[] = ["Bak litri", "Miqdor"];

/** What was in the water, under the table; empty without rows. */
export function aralashmaBolimi(aralashma: readonly SuvAralashmaQatori[]): string {
  if (aralashma.length === 0) return "";
  const bosh = ARALASHMA_USTUNLARI.map(
    (nom) => `<th${ARALASHMA_ONGDA.includes(nom) ? "" : ' class="chap"'}>${nom}</th>`,
  );
  // Adds the class that lets long text wrap. The replacement touches the first match only, which
  // is the class attribute, so the typed text stays as it was; a dash cell has no such class and
  // comes through unchanged.
  const uzun = (matn: string | null) => td(matn, "chap").replace('"chap"', '"chap uzun"');
  // The cells follow the order of ARALASHMA_USTUNLARI, which heads them.
  const qatorlar = aralashma.map(
    (q) =>
      `<tr>${td(sanaMatn(q.sana), "chap")}${td(q.vaqt, "chap")}${td(suvTuriNomi(q.turi), "chap")}${son(q.bakLitr, kasrMatn)}${uzun(q.nom)}${uzun(q.doza)}${son(q.miqdor, kasrMatn)}${td(q.birlik, "chap")}</tr>`,
  );
  return `<section><h2>${ARALASHMA_NOMI}</h2><table><thead><tr>${bosh.join("")}</tr></thead><tbody>${qatorlar.join("")}</tbody></table></section>`;
}

/**
 * The print rules carry weight: print-color-adjust keeps the cell backgrounds on paper,
 * table-header-group repeats the table head on each new page, and break-inside keeps a row in one
 * piece. The rules for the water section are added only when that section is drawn.
 */
const uslubi = (r: HujjatRanglari, aralashmali: boolean) => `
@page { size: A4 portrait; margin: 12mm 10mm; }
* { box-sizing: border-box; -webkit-print-color-adjust: exact; print-color-adjust: exact; }
body { margin: 0; background: ${r.karta}; color: ${r.matn}; font: 400 10px Arial, Helvetica, sans-serif; }
header { display: flex; justify-content: space-between; gap: 18px; padding-bottom: 8px; margin-bottom: 8px; border-bottom: 2px solid ${r.matn}; }
h1 { margin: 0 0 6px; font-size: 18px; font-weight: 800; }
.dalillar { display: grid; grid-template-columns: auto auto; justify-content: start; gap: 3px 18px; font-size: 10.5px; }
.dalillar span { color: ${r.matn2}; }
.brend { text-align: right; white-space: nowrap; font-size: 13px; font-weight: 800; }
.brend b { color: ${r.urgu}; }
.brend small { font-size: 9.5px; font-weight: 500; color: ${r.matn2}; }
table { width: 100%; border-collapse: collapse; }
thead { display: table-header-group; }
tr { break-inside: avoid; }
th, td { border: 1px solid ${r.chiziq}; padding: 3px 4px; text-align: right; white-space: nowrap; }
th { background: ${r.ekranFon}; font-size: 9px; font-weight: 700; white-space: normal; }
.guruh th { font-size: 10px; font-weight: 800; text-align: center; }
th.chap, .guruh th.chap, td.chap { text-align: left; }
td.yoq { text-align: center; color: ${r.matn3}; }
td.norma { color: ${r.yaxshi}; }
td.ogoh { background: ${r.ogohYumshoq}; color: ${r.ogohMatn}; font-weight: 700; }
td.xavf { background: ${r.yomonYumshoq}; color: ${r.yomon}; font-weight: 700; }
td small { font-weight: 500; color: ${r.matn2}; }
.jami td { background: ${r.ekranFon}; font-weight: 800; }
.jami td.chap { white-space: normal; }
footer { margin-top: 10px; padding-top: 5px; border-top: 1px solid ${r.chiziq}; font-size: 9px; color: ${r.matn2}; }
footer > div + div { margin-top: 5px; }
.kalit span { margin-right: 12px; }
.kalit i { display: inline-block; width: 12px; height: 9px; border: 1px solid ${r.chiziq}; }
.kalit .ogoh { background: ${r.ogohYumshoq}; }
.kalit .xavf { background: ${r.yomonYumshoq}; }
.kalit b { color: ${r.yaxshi}; }
.yaratildi { color: ${r.matn3}; }${
  aralashmali
    ? `
section { margin-top: 12px; }
h2 { margin: 0 0 5px; font-size: 12px; font-weight: 800; break-after: avoid; }
td.uzun { white-space: normal; }`
    : ""
}
`;

/** An A4 page of the day-by-day table. */
export function a4Html(
  jadval: KunJadvalModeli,
  meta: HujjatMetasi,
  ranglar: HujjatRanglari,
  aralashma: readonly SuvAralashmaQatori[] = [],
): string {
  const { meyorli, qatorlar, jami } = jadval;
  const nom = meta.manbaTuri === "Partiya" ? "Partiya qaydlari va me'yor" : "Poda qaydlari";
  // The title falls back to the heading when varaqIzohi returns an empty text. The label of the
  // totals row spans the three leading columns, so its groups line up with those of the days.
  return `<!doctype html>
<html lang="uz">
<head>
<meta charset="utf-8">
<title>${htmlMatn(varaqIzohi(meta.kod, meta.dan, meta.gacha) || nom)}</title>
<style>${uslubi(ranglar, aralashma.length > 0)}</style>
</head>
<body>
${boshQismi(jadval, meta, nom)}
<table>
${jadvalBoshi(meyorli, meta.yoshBirlik === "hafta" ? "Hafta" : "Kun")}
<tbody>
${qatorlar.map((q) => kunQatori(q, meyorli)).join("\n")}
<tr class="jami"><td colspan="3" class="chap">${JAMI_NOMI}</td>${kataklari(jami, meyorli, true)}</tr>
</tbody>
</table>
${aralashmaBolimi(aralashma)}
${oxiriQismi(jadval, meta)}
</body>
</html>`;
}
