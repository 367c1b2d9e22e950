/**
 * Draws the pictures of assets/sources into the PNG files that the app ships: `npm run rasmlar`.
 * It also lays out every icon, vector drawings included, at its real size on both themes: .cache/rasmlar.png.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { Resvg } from "@resvg/resvg-js";
import { ILOVA, KICHIKLAR, RASMLAR } from "@/assets/sources";
import { IKONKALAR, type IkonkaQaydi, type PngId, type SvgId } from "@/ui/icons/ikonkalar";
import { vektorTemada } from "@/ui/icons/rang";
import { VEKTOR } from "@/ui/icons/vector";
import { type TemaRejimi, temaRang } from "@/ui/theme/ranglar";

/** Drawn up to 94 units wide on a screen of three pixels a unit; the rest at most 72. */
const YIRIK = /^(revavez|egg|chick)/;

let jami = 0;
function chiz(yol: string, svg: string, boyi: number) {
  const png = new Resvg(svg, { fitTo: { mode: "height", value: boyi } }).render().asPng();
  writeFileSync(`assets/${yol}.png`, png);
  jami += png.length;
}

mkdirSync("assets/ikonkalar", { recursive: true });
mkdirSync("assets/app", { recursive: true });
for (const [id, svg] of Object.entries(RASMLAR)) chiz(`ikonkalar/${id}`, svg, YIRIK.test(id) ? 384 : 288);
for (const [id, svg] of Object.entries(KICHIKLAR)) chiz(`ikonkalar/${id}.kichik`, svg, 128);
process.stdout.write(`${Math.round(jami / 1024)} KB\n`);
for (const [nom, { svg, boyi }] of Object.entries(ILOVA)) chiz(`app/${nom}`, svg, boyi);

const KATAK = 100;
const USTUN = 14;
/** Drawings made for an accent background. */
const URGUDA = /onAccent$|\.egg$|distribute$/;

function katak({ id, turi, olcham }: IkonkaQaydi, rejim: TemaRejimi, n: number): string {
  const r = temaRang[rejim];
  const svg = turi === "PNG" ? RASMLAR[id as PngId] : vektorTemada(VEKTOR[id as SvgId], rejim);
  const [x, y] = [(n % USTUN) * KATAK, Math.floor(n / USTUN) * KATAK];
  const chet = (KATAK - olcham) / 2;
  const rasm = svg
    .replace(/(?<=\bid="|url\(#)\w+/g, `$&_${n}`)
    .replaceAll("currentColor", r.urgu)
    .replace("<svg ", `<svg x="${x + chet}" y="${y + chet - 6}" width="${olcham}" height="${olcham}" `);
  return (
    `<rect x="${x}" y="${y}" width="${KATAK}" height="${KATAK}" fill="${URGUDA.test(id) ? r.urgu : r.karta}"/>${rasm}` +
    `<text x="${x + KATAK / 2}" y="${y + KATAK - 5}" text-anchor="middle" font-size="7.5" fill="${r.matn2}">${id}</text>`
  );
}

const kataklar = IKONKALAR.flatMap((yozuv, i) => [
  katak(yozuv, "yorug", i * 2),
  katak(yozuv, "qorongi", i * 2 + 1),
]);
const eni = USTUN * KATAK;
const balandlik = Math.ceil(kataklar.length / USTUN) * KATAK;
mkdirSync(".cache", { recursive: true });
writeFileSync(
  ".cache/rasmlar.png",
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${eni} ${balandlik}">${kataklar.join("")}</svg>`,
    {
      fitTo: { mode: "width", value: eni * 2 },
      font: {
        loadSystemFonts: false,
        fontFiles: ["assets/fonts/VexoraRegular.ttf"],
        defaultFontFamily: "Inter",
      },
    },
  )
    .render()
    .asPng(),
);
