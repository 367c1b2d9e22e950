import type { HujjatManbasi } from "@/data/export/eksport";
import { htmlMatn } from "@/data/export/hisobotSahifasi";
import { xlsxBaytlari } from "@/data/export/xlsx";
import {
  biriktirilmaganSatrlari,
  type OqimJadvalQatori,
  oqimJadvalSatrlari,
  tiyinMatn2,
} from "@/data/money/hisobot";
import type { PulOqimiJavobi } from "@/data/money/javoblar";
import { tiyindanSom } from "@/domain/core/pul";
import { temaRang } from "@/ui/theme/ranglar";

export interface OqimHujjatMatnlari {
  /** The period and the account, as the document names them. */
  davrMatn: string;
  hisobMatn: string;
}

const NOM = "Pul oqimi";

export const pulOqimFaylNomi = (kalit: string): string => `pul-oqimi-${kalit}`;

const satrlari = (oqim: PulOqimiJavobi): OqimJadvalQatori[] => [
  ...oqimJadvalSatrlari(oqim),
  ...biriktirilmaganSatrlari(oqim),
];
const qalinmi = ({ kalit }: OqimJadvalQatori): boolean => kalit === "SOF" || kalit === "OXIRI";

export function pulOqimXlsx(oqim: PulOqimiJavobi, m: OqimHujjatMatnlari): HujjatManbasi {
  const satrlar = satrlari(oqim);
  const boshi = [
    ["Davr", m.davrMatn],
    ["Hisob", m.hisobMatn],
  ];
  const varaq = {
    nom: NOM,
    sarlavha: ["Koʻrsatkich", "Summa (soʻm)"],
    qatorlar: [...boshi, ...satrlar.map((s) => [s.nom, s.tiyin == null ? null : tiyindanSom(s.tiyin)])],
    enlar: [30, 20],
    pulUstunlar: [1],
    qalin: satrlar.flatMap((s, i) => (qalinmi(s) ? [boshi.length + i] : [])),
  };
  return { format: "XLSX", baytlar: xlsxBaytlari([varaq]) };
}

function qatorHtml(s: OqimJadvalQatori): string {
  const sinf = [qalinmi(s) && "qalin", s.kalit === "OXIRI" && "oxiri"].filter(Boolean).join(" ");
  const summa = tiyinMatn2(s.tiyin, s.ishora);
  return `<tr class="${sinf}"><td>${htmlMatn(s.nom)}</td><td class="summa">${htmlMatn(summa)}</td></tr>`;
}

/** Paper is light, whatever theme the app shows. */
export function pulOqimPdf(oqim: PulOqimiJavobi, m: OqimHujjatMatnlari): HujjatManbasi {
  const r = temaRang.yorug;
  const html = `<!doctype html>
<html lang="uz">
<head>
<meta charset="utf-8">
<title>${NOM}</title>
<style>
@page { size: A4 portrait; margin: 16mm; }
body { font: 13px Arial, sans-serif; color: ${r.matn}; }
.belgi { font-size: 18px; font-weight: bold; color: ${r.urgu}; }
h1 { font-size: 22px; margin: 6px 0 2px; }
.izoh { color: ${r.matn2}; margin-bottom: 16px; }
.birlik { font-size: 12px; color: ${r.matn2}; text-align: right; }
table { width: 100%; border-collapse: collapse; }
td { border-bottom: 1px solid ${r.chiziq}; padding: 10px 8px; }
.summa { text-align: right; white-space: nowrap; }
.qalin { font-weight: bold; }
.oxiri { background: ${r.belgilangan}; }
.past { font-size: 12px; color: ${r.matn2}; margin-top: 12px; }
</style>
</head>
<body>
<div class="belgi">vexora poultry</div>
<h1>${NOM}</h1>
<div class="izoh">${htmlMatn(`${m.davrMatn} · ${m.hisobMatn}`)}</div>
<div class="birlik">soʻm</div>
<table>${satrlari(oqim).map(qatorHtml).join("")}</table>
<div class="past">Ichki oʻtkazmalar kiritilmaydi. Bu foyda koʻrsatkichi emas.</div>
</body>
</html>`;
  return { format: "PDF", html };
}
