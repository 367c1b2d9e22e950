const JADVAL = Uint32Array.from({ length: 256 }, (_, n) => {
  let c = n;
  for (let k = 0; k < 8; k++) c = c & 1 ? 0xedb88320 ^ (c >>> 1) : c >>> 1;
  return c;
});

/** The checksum of ZIP files, as an unsigned 32-bit number. */
export function crc32(baytlar: Uint8Array): number {
  let c = 0xffffffff;
  for (const b of baytlar) c = JADVAL[(c ^ b) & 0xff]! ^ (c >>> 8);
  return (c ^ 0xffffffff) >>> 0;
}
