import { crc32 } from "../bytes/crc32";
import { utf8Kodla } from "../bytes/kodlash";

export interface ZipBandi {
  nom: string;
  baytlar: Uint8Array;
}

const VERSIYA = 20;
/** The names are UTF-8. */
const BELGILAR = 0x0800;
/** 1 January 1980: the same content always gives the same file. */
const SANA = 33;

/** Little-endian numbers, each with its size in bytes. */
function sonlar(...juftlar: [qiymat: number, bayt: 2 | 4][]): Uint8Array {
  const natija = new Uint8Array(juftlar.reduce((jami, [, bayt]) => jami + bayt, 0));
  const korinish = new DataView(natija.buffer);
  let joy = 0;
  for (const [qiymat, bayt] of juftlar) {
    if (bayt === 2) korinish.setUint16(joy, qiymat, true);
    else korinish.setUint32(joy, qiymat, true);
    joy += bayt;
  }
  return natija;
}

const uzunlik = (bolaklar: readonly Uint8Array[]) => bolaklar.reduce((jami, b) => jami + b.length, 0);

/** An archive that holds its files as they are, without compression. */
export function zipStore(bandlar: readonly ZipBandi[]): Uint8Array {
  const fayllar: Uint8Array[] = [];
  const mundarija: Uint8Array[] = [];
  for (const { nom, baytlar } of bandlar) {
    const nomBaytlari = utf8Kodla(nom);
    const joy = uzunlik(fayllar);
    // what both headers say: version, flags, method, time, date, checksum, two sizes, length of the name, extras
    const umumiy = sonlar(
      [VERSIYA, 2],
      [BELGILAR, 2],
      [0, 2],
      [0, 2],
      [SANA, 2],
      [crc32(baytlar), 4],
      [baytlar.length, 4],
      [baytlar.length, 4],
      [nomBaytlari.length, 2],
      [0, 2],
    );
    fayllar.push(sonlar([0x04034b50, 4]), umumiy, nomBaytlari, baytlar);
    const oxiri = sonlar([0, 2], [0, 2], [0, 2], [0, 4], [joy, 4]);
    mundarija.push(sonlar([0x02014b50, 4], [VERSIYA, 2]), umumiy, oxiri, nomBaytlari);
  }
  const soni = bandlar.length;
  const tugash = sonlar(
    [0x06054b50, 4],
    [0, 2],
    [0, 2],
    [soni, 2],
    [soni, 2],
    [uzunlik(mundarija), 4],
    [uzunlik(fayllar), 4],
    [0, 2],
  );
  const bolaklar = [...fayllar, ...mundarija, tugash];
  const natija = new Uint8Array(uzunlik(bolaklar));
  let joy = 0;
  for (const bolak of bolaklar) {
    natija.set(bolak, joy);
    joy += bolak.length;
  }
  return natija;
}
