/*
 * Draws a small picture from one colour and packs it as a PNG by hand. The pixel rows are filled
 * first, then deflated and wrapped in chunks that each carry their own length and checksum.
 */
import { deflateSync } from "node:zlib";
import type { Rasm } from "../turlar";

const CRC = Array.from({ length: 256 }, (_, n) => {
  let c = n;
  for (let k = 0; k < 8; k++) c = c & 1 ? 0xedb88320 ^ (c >>> 1) : c >>> 1;
  return c >>> 0;
});
const crc = (baytlar: Buffer) =>
  (baytlar.reduce((c, b) => CRC[(c ^ b) & 255]! ^ (c >>> 8), 0xffffffff) ^ 0xffffffff) >>> 0;

function bolak(turi: string, ichi: Buffer): Buffer {
  const tana = Buffer.concat([Buffer.from(turi), ichi]);
  const uzunlik = Buffer.alloc(4);
  // The length counts the data alone, while the checksum below also covers the four letters of the
  // type.
  uzunlik.writeUInt32BE(ichi.length);
  const oxiri = Buffer.alloc(4);
  oxiri.writeUInt32BE(crc(tana));
  return Buffer.concat([uzunlik, tana, oxiri]);
}

/** A picture to look at where a farmer would have taken one: straw in evening light, in a colour of its own. */
export function namunaFoto(rang: [number, number, number]): Rasm {
  const [eni, boyi] = [160, 120];
  const qatorlar = Buffer.alloc((eni * 3 + 1) * boyi);
  for (let y = 0; y < boyi; y++)
    for (let x = 0; x < eni; x++)
      for (let k = 0; k < 3; k++) {
        const somon = ((x * 7 + y * 13) ^ (x * y)) % 37;
        // The + 1 skips the row's filter byte, left at 0 for no filter. Without the floor at 0 a
        // dark pixel would wrap round to a bright one.
        qatorlar[y * (eni * 3 + 1) + 1 + x * 3 + k] = Math.max(0, rang[k]! - y / 2 - somon);
      }
  const bosh = Buffer.alloc(13);
  bosh.writeUInt32BE(eni, 0);
  bosh.writeUInt32BE(boyi, 4);
  bosh.set([8, 2], 8);
  const imzo = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  const png = [
    imzo,
    bolak("IHDR", bosh),
    bolak("IDAT", deflateSync(qatorlar)),
    bolak("IEND", Buffer.alloc(0)),
  ];
  return { turi: "image/png", baytlar: new Uint8Array(Buffer.concat(png)) };
}
