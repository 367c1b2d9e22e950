/*
 * Lists the batches and flocks a user may see, as rows of one shape, together with the houses that
 * stand empty and the open incubations. Batches and flocks are filtered and turned into rows
 * apart, then joined. Without a direction the joined list is returned as it is; with one, totals
 * are taken from that direction first, and the search then narrows the rows and their house
 * groups.
 */
import { qatorMumkin } from "@/access/qator";
import type { PodalarJavobi, PodalarQatori, XonaGuruhi } from "@/data/batches/javoblar";
import { qidiruvKaliti } from "@/domain/core/matn";
import { kunlikQaydKutiladimi, partiyaFaolmi, partiyaHolatMatni } from "@/domain/core/partiya";
import { kunFarqi, yoshHafta } from "@/domain/core/sana";
import { jamla } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { birliklari, joyiCheklangan } from "../joy";
import { tirikBosh } from "../ledger";
import type { Foydalanuvchi, Partiya, Poda, Xojalik, Xona } from "../turlar";
import { inkubatsiyaOchiqmi } from "./inkubatsiyaAhvoli";
import { partiyaYoshi } from "./partiya";

/** The batches and flocks that take up a house. Nobody closes a flock: it leaves with the last bird. */
export const joylashganlar = (x: Xojalik) => ({
  partiyalar: x.partiyalar.filter(partiyaFaolmi),
  podalar: x.podalar.filter((p) => p.yopilganSana === null && tirikBosh(x, p.id) !== 0),
});

/**
 * Houses that nothing in `joylashganlar` occupies. One that held only closed batches, or flocks
 * with no birds left, is empty again; a flock whose head count is still null keeps its house.
 */
export function boshXonalar(x: Xojalik): Xona[] {
  const { partiyalar, podalar } = joylashganlar(x);
  const band = new Set([...partiyalar, ...podalar].map((b) => b.xonaId));
  return x.xonalar.filter((xona) => !band.has(xona.id));
}

/**
 * Fields shared by both kinds of rows. Heads are those on `sana`, and the house name is null when
 * the unit has no known house.
 */
const umumiy = (x: Xojalik, { id, kod, nom, rasm, xonaId }: Partiya | Poda, sana: SanaKalit) => ({
  id,
  kod,
  nom,
  rasm,
  roomId: xonaId,
  xona: x.xonalar.find((xona) => xona.id === xonaId)?.nom ?? null,
  tirikBosh: tirikBosh(x, id, sana),
});

const partiyaQatori = (x: Xojalik, p: Partiya, sana: SanaKalit): PodalarQatori => {
  // Active here depends on the stage expecting daily records, which is a different test from the
  // `partiyaFaolmi` used to sort out closed batches. An open batch can therefore carry a status
  // text.
  const faol = kunlikQaydKutiladimi(p.bosqich);
  return {
    ...umumiy(x, p, sana),
    turi: "BROYLER",
    yoshKun: partiyaYoshi(p, sana),
    yoshHafta: null,
    faol,
    holatMatni: faol ? null : (partiyaHolatMatni(p.bosqich) ?? null),
  };
};

/**
 * The age of a closed flock stops at its closing day instead of growing on.
 */
const podaQatori = (x: Xojalik, p: Poda, sana: SanaKalit): PodalarQatori => ({
  ...umumiy(x, p, sana),
  turi: p.turi,
  yoshKun: null,
  yoshHafta: yoshHafta(p.chiqqanSana, p.yopilganSana ?? sana),
  faol: p.yopilganSana === null,
  holatMatni: p.yopilganSana === null ? null : "Yopilgan",
});

/** Of the units whose birds have come; null while all still wait for them. */
function boshJami(qatorlar: PodalarQatori[]): number | null {
  // Units still waiting for birds would make the sum unknown, so they are set aside: 500 and null
  // give 500. If all are null they are summed as they are, to keep the null.
  const kelgan = qatorlar.filter((q) => q.tirikBosh !== null);
  return jamla(...(kelgan.length > 0 ? kelgan : qatorlar).map((q) => q.tirikBosh));
}

function xonaGuruhlari(x: Xojalik, birliklar: PodalarQatori[]): XonaGuruhi[] {
  // Groups follow the farm's order of houses. Houses without a matching unit are left out, and a
  // unit without a house is in no group.
  return x.xonalar.flatMap(({ id, nom }) => {
    const uniki = birliklar.filter((b) => b.roomId === id);
    if (uniki.length === 0) return [];
    const qatorIdlar = uniki.map((b) => b.id);
    return { roomId: id, nom, qatorIdlar, tirikBosh: boshJami(uniki), tirikBoshYashirin: false };
  });
}

interface Filtr {
  /** Without one, the units of all directions, and no totals. */
  yonalish?: string;
  /**
   * Looked at only when a direction is given.
   */
  qidiruv?: string;
  yopilgan: boolean;
}

export function podalarJavobi(x: Xojalik, kim: Foydalanuvchi, sana: SanaKalit, f: Filtr): PodalarJavobi {
  // Without this right, flocks are missing from the rows and so from the counts by kind as well.
  const podaKarta = qatorMumkin(kim, "tuxum.korish:poda-karta");
  const { partiyalar, podalar } = birliklari(kim, x);
  // `yopilgan` picks either closed or open units, never both. Batches go by code from high to low,
  // compared as text, and come before the flocks, which keep their order. Sorting works on the
  // filtered copy, not on the farm's own list.
  const hammasi = [
    ...partiyalar
      .filter((p) => partiyaFaolmi(p) !== f.yopilgan)
      .sort((a, b) => (a.kod < b.kod ? 1 : -1))
      .map((p) => partiyaQatori(x, p, sana)),
    ...(podaKarta ? podalar : [])
      .filter((p) => (p.yopilganSana !== null) === f.yopilgan)
      .map((p) => podaQatori(x, p, sana)),
  ];
  // Users held to certain places get no incubations. The day of setting counts as the first: eggs
  // set three days before `sana` show "4-kun".
  const asos = {
    boshXonalar: boshXonalar(x),
    inkubatorlar: x.inkubatsiyalar
      .filter((i) => !joyiCheklangan(kim) && inkubatsiyaOchiqmi(x, i))
      .map(({ id, kod, qoyilganSana }) => ({
        id,
        kod,
        holatMatni: `${kunFarqi(qoyilganSana, sana) + 1}-kun`,
      })),
  };
  if (!f.yonalish) return { birliklar: hammasi, ...asos };
  const shu = hammasi.filter((q) => q.turi === f.yonalish);
  const sorov = qidiruvKaliti(f.qidiruv ?? "");
  // A match in the code, the name or the house is enough; missing texts are passed over.
  const birliklar = shu.filter((q) =>
    [q.kod, q.nom, q.xona].some((matn) => matn && qidiruvKaliti(matn).includes(sorov)),
  );
  const soni = (turi: PodalarQatori["turi"]) => hammasi.filter((q) => q.turi === turi).length;
  // Counts by kind cover all directions and the totals cover the chosen one, both before the
  // search, so typing doesn't change them. Closed flocks are not active, so for the closed list
  // `faolPartiya` is simply the number of rows.
  return {
    turSonlari: { BROYLER: soni("BROYLER"), TUXUMCHI: soni("TUXUMCHI"), ONA_PODA: soni("ONA_PODA") },
    jami: {
      tirikBosh: boshJami(shu),
      tirikBoshYashirin: false,
      faolPartiya: f.yopilgan ? shu.length : shu.filter((q) => q.faol).length,
      ochiqPartiya: shu.length,
      boshXona: asos.boshXonalar.length,
    },
    birliklar,
    xonaGuruhlari: xonaGuruhlari(x, birliklar),
    ...asos,
  };
}
