/** Reads a report's CSV: cells between ";", quoted ones may hold anything. */
export function csvKataklari(csv: string): string[][] {
  const matn = csv.replace(/^\ufeff/, "");
  const qatorlar: string[][] = [];
  let qator: string[] = [];
  let katak = "";
  let qoshtirnoqda = false;
  const qatorTugadi = () => {
    qatorlar.push([...qator, katak]);
    qator = [];
    katak = "";
  };
  for (let i = 0; i < matn.length; i++) {
    const belgi = matn[i] as string;
    if (belgi === '"') {
      if (qoshtirnoqda && matn[i + 1] === '"') {
        katak += belgi;
        i++;
      } else qoshtirnoqda = !qoshtirnoqda;
    } else if (qoshtirnoqda) katak += belgi;
    else if (belgi === ";") {
      qator.push(katak);
      katak = "";
    } else if (belgi === "\n" || belgi === "\r") {
      if (belgi === "\r" && matn[i + 1] === "\n") i++;
      qatorTugadi();
    } else katak += belgi;
  }
  if (qoshtirnoqda) throw new Error("Hisobot faylidagi katak yopilmagan");
  if (katak || qator.length > 0) qatorTugadi();
  return qatorlar;
}

// The phone's engine never finds a "^" beside other choices in a lookbehind: (?<=^|;) misses the first cell
const KATAKLAR = /(?<![^;\r\n\ufeff])(?!\ufeff)(?:"(?:[^"]|"")*"|[^;"\r\n]+)/g;
/** Amounts and phone numbers begin with a sign too: those do harm only with a call or a link to a program. */
const FORMULA = /^("?)(?=\s*(?:[=@]|[+-].*(?:[a-z]\(|\|)))/is;

/** A name typed as "=…" must stay text in the spreadsheet that opens the file. */
export const formulasiz = (csv: string): string =>
  csv.replace(KATAKLAR, (katak) => katak.replace(FORMULA, "$1'"));

const HTML_BELGILARI: Readonly<Record<string, string>> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
  "'": "&#39;",
};

/** Every value that goes into a printed page passes through here. */
export const htmlMatn = (matn: string): string =>
  matn.replace(/[&<>"']/g, (b) => HTML_BELGILARI[b] as string);

/** Paper is light, whatever theme the app shows: callers hand in the light colours. */
export interface QogozRanglari {
  matn: string;
  urgu: string;
  chiziq: string;
  sahifa: string;
  urguYumshoq: string;
}

export function hisobotHtml(sarlavha: string, csv: string, r: QogozRanglari): string {
  const qatorlar = csvKataklari(csv).map(
    (qator) => `<tr>${qator.map((katak) => `<td>${htmlMatn(katak)}</td>`).join("")}</tr>`,
  );
  const nom = htmlMatn(sarlavha);
  return `<!doctype html>
<html lang="uz">
<head>
<meta charset="utf-8">
<title>${nom}</title>
<style>
@page { size: A4 landscape; margin: 16mm; }
body { font: 12px Arial, sans-serif; color: ${r.matn}; }
.belgi { font-size: 20px; font-weight: bold; color: ${r.urgu}; }
h1 { font-size: 20px; margin: 0 0 4px; }
table { width: 100%; margin-top: 20px; border-collapse: collapse; }
td { border: 1px solid ${r.chiziq}; padding: 8px; white-space: pre-wrap; overflow-wrap: anywhere; }
tr { break-inside: avoid; }
tr:nth-child(odd) { background: ${r.sahifa}; }
tr:first-child { background: ${r.urguYumshoq}; font-weight: bold; }
</style>
</head>
<body>
<div class="belgi">vexora poultry</div>
<h1>${nom}</h1>
<table>${qatorlar.join("")}</table>
</body>
</html>`;
}
