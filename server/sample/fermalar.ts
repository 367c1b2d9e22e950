import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { hamkorHisobi, hodisalar } from "../ledger";
import type { Partiya, Xojalik } from "../turlar";
import { xarajatYoz } from "../writes/hujjat";
import { hamkorTolovi } from "../writes/pul";
import { Hayot } from "./hayot";

/** Millions of soʻm in whole tiyin. */
const mln = (x: number) => Math.round(x * 1000) * 100_000;

const BROYLERLAR: Record<string, { bosh: number; jojaNarxi: number | null }> = {
  "b-021": { bosh: 7900, jojaNarxi: 780_000 },
  "b-022": { bosh: 9750, jojaNarxi: 795_000 },
  "b-023": { bosh: 7850, jojaNarxi: 810_000 },
  "b-024": { bosh: 9800, jojaNarxi: 820_000 },
  "b-025": { bosh: 7900, jojaNarxi: 825_000 },
  // The price of the latest chicks isn't written yet
  "b-026": { bosh: 8000, jojaNarxi: null },
};

/** Nine months of a mixed farm. */
export function oqtepaHayoti(x: Xojalik, bugun: SanaKalit): void {
  const h = new Hayot(x, bugun, 24);
  h.omborchi = "zafar";
  h.hisobchi = "nigora";
  const [loman, ona] = [x.podalar[0]!, x.podalar[1]!];
  h.boshlangichPul(kunQosh(bugun, -160), { "h-naqd": mln(120), "h-bank": mln(1_150), "h-karta": mln(20) });
  for (let kun = -159; kun <= 0; kun++) {
    const sana = kunQosh(bugun, kun);
    const oyKuni = Number(sana.slice(8));
    if (kun === -2) h.xonaOmbori("oqtepa-x3", sana, "y-1", 250_000);
    for (const p of x.partiyalar) {
      h.broylerKuni(p, sana, BROYLERLAR[p.id]!);
      sotuvKuni(h, p, sana);
    }
    const yem = { taminotchiId: "t-1", bankId: "h-bank", ishchi: "jasur" };
    h.podaKuni(loman, sana, { ...yem, tovuq: 4800, yemId: "y-4" });
    h.podaKuni(ona, sana, { ...yem, tovuq: 2350, xoroz: 245, yemId: "y-5" });
    if (kun % 3 === 0) h.tuxumSot(sana, "tx-1", kun % 2 ? "m-4" : "m-3", "h-naqd", 3000);
    if (kun % 6 === 0) h.tuxumSot(sana, "tx-2", "m-4", "h-bank", 4000);
    if (kun % 40 === 0) h.mollar(sana, "t-3");
    if (kun % 7 === 0) {
      for (const m of kun < -30 ? ["m-1", "m-3", "m-4", "m-5"] : ["m-3", "m-4"])
        h.mijozTolaydi(sana, m, "h-bank");
      h.xarajat(sana, "expense.transport.fuel", mln(h.butun(6, 14) / 10));
    }
    if (oyKuni === 5) {
      h.xarajat(sana, "expense.utility.electricity", mln(h.butun(48, 74) / 10), { hisobId: "h-bank" });
      h.xarajat(sana, "expense.utility.gas", mln(h.butun(30, 95) / 10), { hisobId: "h-bank" });
      h.xarajat(sana, "expense.service.communication", mln(0.25), { hisobId: "h-karta" });
      for (const [xodimId, oylik] of [
        ["dilnoza", 7],
        ["jasur", 4.5],
        ["olim", 5],
        ["zafar", 4],
        ["nigora", 5.5],
      ] as const)
        h.xarajat(sana, "expense.salary.base", mln(oylik), { xodimId });
    }
    if (oyKuni === 17)
      h.xarajat(sana, "expense.repair.equipment", mln(h.butun(8, 30) / 10), { izoh: "Shamollatgich motori" });
    if (oyKuni === 25) h.ortiqchasi(sana, "h-naqd", mln(60), "h-bank");
  }
  yakun(h, bugun);
}

/** Birds go at 39 to 43 days. The last batch sold leaves the debts that are open today. */
function sotuvKuni(h: Hayot, p: Partiya, sana: SanaKalit): void {
  if (p.yopilganSana === null) return;
  const kun = (n: number) => kunQosh(p.kelganSana, n) === sana;
  const oxirgi = p.id === "b-023";
  const keyin = (n: number) => kunQosh(h.bugun, n);
  if (kun(38))
    h.tirikSot(p, sana, {
      mijozId: "m-5",
      ulush: 0.35,
      hisobId: "h-bank",
      ...(oxirgi
        ? { qarzTiyin: mln(126.75), muddat: keyin(12) }
        : { qarzTiyin: mln(60), muddat: kunQosh(sana, 15) }),
    });
  if (kun(39))
    h.tirikSot(p, sana, {
      mijozId: "m-1",
      ulush: 0.4,
      hisobId: "h-bank",
      ...(oxirgi
        ? { qarzTiyin: mln(18.4), muddat: keyin(3) }
        : { qarzTiyin: mln(25), muddat: kunQosh(sana, 10) }),
    });
  if (kun(40))
    h.tirikSot(p, sana, {
      mijozId: "m-2",
      ulush: 0.5,
      ...(oxirgi && { qarzTiyin: mln(6.25), muddat: keyin(-4) }),
    });
  if (kun(41)) h.tirikSot(p, sana, { mijozId: null, ulush: 0.6 });
  if (kun(42)) h.tirikSot(p, sana, { mijozId: "m-4", ulush: 1, hisobId: "h-karta" });
}

/** Yesterday's last entries: an advance, old debts paid, and what the owner takes home. */
function yakun(h: Hayot, bugun: SanaKalit): void {
  const sana = kunQosh(bugun, -1);
  const d = h.yozuvchi(sana, 19, "dilnoza");
  const yem = hodisalar(h.x, "b-024", "YEM", { gacha: kunQosh(bugun, -5) }).at(-1)!;
  d.tuzat(yem, { ming: yem.ming + 50_000 }, "Bir qop hisobga olinmagan");
  d.bekor(
    hodisalar(h.x, "b-024", "HARORAT", { gacha: kunQosh(bugun, -4) }).at(-1)!,
    "Boshqa xonada o'lchangan",
  );
  // Entered weeks after B-023 was closed: its profit isn't what it was then
  xarajatYoz(h.yozuvchi(kunQosh(bugun, -9), 11, h.hisobchi), {
    sana: kunQosh(bugun, -28),
    toifaId: h.x.toifalar.find((t) => t.templateKey === "expense.repair.equipment")!.id,
    summaTiyin: mln(12.4),
    tolovlar: [{ hisobId: "h-bank", summaTiyin: mln(12.4) }],
  });
  for (const m of ["m-3", "m-4"]) h.mijozTolaydi(sana, m, "h-naqd");
  hamkorTolovi(h.yozuvchi(sana, 13, "nigora"), "MIJOZ", {
    hamkorId: "m-3",
    hisobId: "h-naqd",
    sana,
    summaTiyin: mln(1.5) + hamkorHisobi(h.x, "MIJOZ", "m-3").qarzTiyin,
    avans: true,
  });
  h.ortiqchasi(sana, "h-karta", mln(3.06));
  h.ortiqchasi(sana, "h-naqd", mln(14.35));
  h.ortiqchasi(sana, "h-bank", mln(88.2));
}

/** Two years of one large flock. */
export function chirchiqHayoti(x: Xojalik, bugun: SanaKalit): void {
  const h = new Hayot(x, bugun, 2);
  const poda = x.podalar[0]!;
  const naqd = x.hisoblar[0]!.id;
  h.boshlangichPul(poda.joylashganSana, { [naqd]: mln(400) });
  for (let sana = poda.joylashganSana; sana <= bugun; sana = kunQosh(sana, 1)) {
    h.podaKuni(poda, sana, {
      tovuq: 11_400,
      yemId: "cy-1",
      taminotchiId: "t-11",
      bankId: naqd,
      ishchi: "malika",
    });
    if (Number(sana.slice(8)) % 4 === 0) h.tuxumSot(sana, "ctx-1", "m-11", naqd, 8000);
    if (sana.endsWith("-20")) h.mijozTolaydi(sana, "m-11", naqd);
    if (sana.endsWith("-28")) h.ortiqchasi(sana, naqd, mln(150));
  }
}
