/*
 * Times two operations on a queue of 300 records and, in the long run, puts the queue through
 * 10,000 seeded lives. Both short benches first call `toldir`, which empties the test files and
 * writes the queue anew, so neither sees what the other left.
 */
import { yozuvNavbatiYarat } from "@/queue/dvigatel";
import { navbatIO, navbatSaqlaOqim } from "@/queue/fayl";
import { navbatBosh } from "@/queue/hujjat";
import { navbatReyestri } from "@/queue/marshrut";
import { NAVBAT_MARSHRUTLARI } from "@/queue/marshrutlar";
import { fayllar } from "@/testing/fayllar";
import { saqlanganYozuv } from "@/testing/navbat";
import { navbatMuhiti, nosozlikYur } from "@/testing/nosozlik";
import { birChaqiriq } from "../olchov";

const EGA = { userId: "u1", xojalikId: "x1" };

function toldir(): void {
  fayllar.nolla();
  const royxat = Array.from({ length: 300 }, (_, i) => saqlanganYozuv({ id: `${i}`, seq: i + 1 }));
  navbatSaqlaOqim(navbatIO, { ...navbatBosh(EGA), royxat });
}

export default {
  "queue of 300: one saved change": () => {
    toldir();
    // Built before the timing starts, so only `ochir` is measured.
    const navbat = yozuvNavbatiYarat({ io: navbatIO, reyestr: navbatReyestri(NAVBAT_MARSHRUTLARI) });
    return birChaqiriq(() => navbat.ochir(EGA, "yoq"));
  },
  "queue of 300: first reading": () => {
    toldir();
    const reyestr = navbatReyestri(NAVBAT_MARSHRUTLARI);
    // Here the queue is built inside the timed call, so its construction counts together with the
    // reading.
    return birChaqiriq(() => yozuvNavbatiYarat({ io: navbatIO, reyestr }).royxat(EGA));
  },
};

export const uzoq = {
  "10,000 random lives of the queue": async () => {
    const boshi = performance.now();
    for (let urug = 1; urug <= 10_000; urug++) await nosozlikYur(urug, navbatMuhiti);
    return `nothing lost, nothing twice (${Math.round((performance.now() - boshi) / 1000)} s)`;
  },
};
