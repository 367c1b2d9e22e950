// Writes the widths of the letters that toasts and water figures measure their texts by, out of the text fonts.
// Run after the fonts have changed: npx tsx scripts/harfEnlari.ts

import { readFileSync, writeFileSync } from "node:fs";

/** Figures are drawn with digits of one width; in Manrope those are other glyphs than the usual ones. */
const RAQAM_ENI: Record<string, number> = { manrope800: 620 };
const SHRIFTLAR = { inter400: "VexoraRegular", inter700: "VexoraBold", manrope800: "ManropeExtraBold" };

/** Advance of each printable ASCII character in thousandths of an em. */
function enlar(fayl: string, raqamEni?: number): number[] {
  const b = readFileSync(fayl);
  const jadval = (nom: string) => {
    for (let i = 0; i < b.readUInt16BE(4); i++) {
      const joy = 12 + i * 16;
      if (b.toString("latin1", joy, joy + 4) === nom) return b.readUInt32BE(joy + 8);
    }
    throw new Error(`${fayl}: no table ${nom}`);
  };
  const birlik = b.readUInt16BE(jadval("head") + 18);
  const enliSoni = b.readUInt16BE(jadval("hhea") + 34);
  const hmtx = jadval("hmtx");
  const glif = glifTopgich(b, jadval("cmap"));
  return Array.from({ length: 95 }, (_, i) => {
    if (raqamEni && /\d/.test(String.fromCharCode(32 + i))) return raqamEni;
    const en = b.readUInt16BE(hmtx + Math.min(glif(32 + i), enliSoni - 1) * 4);
    return Math.round((en * 1000) / birlik);
  });
}

/** Glyph of a character by the font's table of segments (format 4). */
function glifTopgich(b: Buffer, cmap: number): (kod: number) => number {
  const joylar = Array.from(
    { length: b.readUInt16BE(cmap + 2) },
    (_, i) => cmap + b.readUInt32BE(cmap + 8 + i * 8),
  );
  const t = joylar.find((joy) => b.readUInt16BE(joy) === 4);
  if (t === undefined) throw new Error("no table of characters that this script reads");
  const ikkiSoni = b.readUInt16BE(t + 6);
  const [oxir, bosh] = [t + 14, t + 16 + ikkiSoni];
  return (kod) => {
    let i = 0;
    while (b.readUInt16BE(oxir + i) < kod) i += 2;
    const boshi = b.readUInt16BE(bosh + i);
    if (boshi > kod) return 0;
    const farq = b.readUInt16BE(bosh + ikkiSoni + i);
    const siljishJoyi = bosh + 2 * ikkiSoni + i;
    const siljish = b.readUInt16BE(siljishJoyi);
    if (siljish === 0) return (kod + farq) % 65536;
    const g = b.readUInt16BE(siljishJoyi + siljish + (kod - boshi) * 2);
    return g && (g + farq) % 65536;
  };
}

const qatorlar = Object.entries(SHRIFTLAR).map(
  ([yuz, oila]) => `  ${yuz}: [\n    ${enlar(`assets/fonts/${oila}.ttf`, RAQAM_ENI[yuz]).join(", ")},\n  ],`,
);
writeFileSync(
  "ui/theme/harfEnlari.ts",
  `// Made by scripts/harfEnlari.ts.\n\n/** Widths of the characters from the space to "~", in thousandths of an em. */\nexport const HARF_ENLARI = {\n${qatorlar.join("\n")}\n};\n`,
);
