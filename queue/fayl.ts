import { crc32 } from "@/data/bytes/crc32";
import { utf8Kodla } from "@/data/bytes/kodlash";
import { butunDiskkaYoz, butunOchir, butunOqi } from "@/platform/butunFayl";
import { hujjatlar } from "@/platform/hujjatlar";
import { vaqt } from "@/platform/vaqt";
import { navbatFaylNomi, navbatIzi } from "./ega";
import { boshqaEganiki, navbatTikla } from "./hujjat";
import type { NavbatHujjati, NavbatIO, NavbatKaliti } from "./turlar";

export const navbatIO: NavbatIO = {
  oqi: (nom) => butunOqi(nom),
  yoz: butunDiskkaYoz,
  ochir: butunOchir,
  zaxira(nom, matn) {
    const bosh = `${nom}.buzuq-`;
    const nusxalar = hujjatlar.royxat().filter((n) => n.startsWith(bosh));
    if (nusxalar.some((n) => hujjatlar.oqi(n) === matn)) return false;
    let ms = vaqt.hozir();
    while (nusxalar.includes(`${bosh}${ms}.json`)) ms++;
    const nusxa = `${bosh}${ms}.json`;
    hujjatlar.yoz(nusxa, matn);
    // the original is replaced next: a power cut must not take both
    hujjatlar.diskka(nusxa);
    return true;
  },
};

/** Names in the documents folder. A file caught between deletion and renaming stands under its own name. */
export function navbatFaylNomlari(): string[] {
  return [...new Set(hujjatlar.royxat().map((nom) => nom.replace(/\.json\.tmp$/, ".json")))];
}

/**
 * Where an owner's queue lies, and its text. Cleaning can give two owners one name: whoever finds the other's
 * file there leaves it alone and adds the checksum of his own ids.
 */
export function navbatJoyi(io: NavbatIO, ega: NavbatKaliti): { nom: string; matn: string | null } {
  const nom = navbatFaylNomi(ega);
  const iz = crc32(utf8Kodla(navbatIzi(ega)))
    .toString(16)
    .padStart(8, "0");
  const chetNomi = nom.replace(/\.json$/, `-${iz}.json`);
  const chetMatni = io.oqi(chetNomi);
  if (chetMatni !== null) return { nom: chetNomi, matn: chetMatni };
  const matn = io.oqi(nom);
  return matn !== null && boshqaEganiki(matn, ega) ? { nom: chetNomi, matn: null } : { nom, matn };
}

/**
 * The owner's document, mended where it has to be. What can't be read is first kept aside, once, because the
 * next save replaces the file; `oqilmadi` hears of it.
 */
export function navbatYuklaOqim(io: NavbatIO, ega: NavbatKaliti, oqilmadi?: () => void): NavbatHujjati {
  const { nom, matn } = navbatJoyi(io, ega);
  const r = navbatTikla(matn, ega);
  const tashlangan = r.holat === "OK" && r.tashlangan > 0;
  if (matn !== null && (r.holat === "BUZUQ" || tashlangan)) {
    // A power cut can leave a file empty. There is nothing to keep of it, so only replacing it tells it once.
    const bosh = matn === "";
    const yangi = bosh || io.zaxira(nom, matn);
    if (tashlangan || bosh) io.yoz(nom, JSON.stringify(r.qiymat));
    if (yangi) oqilmadi?.();
  }
  return r.qiymat;
}

export function navbatSaqlaOqim(io: NavbatIO, h: NavbatHujjati): void {
  io.yoz(navbatJoyi(io, h).nom, JSON.stringify(h));
}
