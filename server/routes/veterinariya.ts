/*
 * Serves the veterinary side of a farm: the choices for its form, the journal of treatments and
 * observations, a hub that sums up the current state, and the entry of new records. The journal
 * and the hub both read through salomatlikYozuvlari, which gathers the records of the units open
 * to the user. The hub joins these with the open tasks of the farm. Day keys are compared as text
 * throughout, which works because they sort in date order.
 */
import { qatorMumkin } from "@/access/qator";
import type { VetHubJavobi, VetJurnalJavobi, VetMalumotnomasi } from "@/data/health/javoblar";
import { kunlikQaydKutiladimi } from "@/domain/core/partiya";
import { cheklovFaolmi, SALOMATLIK_TURLARI } from "@/domain/core/salomatlik";
import { kunFarqi, kunQosh, sanaKaliti, yoshKun } from "@/domain/core/sana";
import { bugun } from "../holat";
import { begonami, birliklari } from "../joy";
import { hodisalar } from "../ledger";
import { marshrutlar, talab, tana, xojalik, yozuvchi } from "../muhit";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import { salomatlikYoz } from "../writes/veterinariya";

/** Treatments, restrictions and the health hub. */
export const veterinariyaMarshrutlari = marshrutlar();

veterinariyaMarshrutlari.get("/veterinariya/malumotnoma", (c) => {
  talab(c, "salomatlik.korish:malumotnoma");
  const x = xojalik(c);
  const sana = bugun(c.var.holat);
  const xona = (id: string) => x.xonalar.find((y) => y.id === id)?.nom ?? null;
  const { partiyalar, podalar } = birliklari(c.var.kim, x);
  // The prefixes "B:" and "F:" keep the ids of batches and flocks apart in one list, so batch 12
  // and flock 12 become B:12 and F:12. The journal filter below cuts off two characters, so a
  // prefix must keep that length. Batches are chosen by their stage and flocks by not being
  // closed; flocks are sent without an age.
  return c.json<VetMalumotnomasi>({
    turlar: [...SALOMATLIK_TURLARI],
    podalar: [
      ...partiyalar
        .filter((p) => kunlikQaydKutiladimi(p.bosqich))
        .map((p) => ({
          id: `B:${p.id}`,
          kod: p.kod,
          xona: xona(p.xonaId),
          kun: yoshKun(p.kelganSana, sana, p.jojaYoshiKun),
        })),
      ...podalar
        .filter((f) => f.yopilganSana === null)
        .map((f) => ({ id: `F:${f.id}`, kod: f.kod, xona: xona(f.xonaId) })),
    ],
    dorilar: x.mahsulotlar
      .filter((m) => m.toifa === "DORI")
      .map(({ id, nom, birlik }) => ({ id, nom, birlik })),
    xonalar: x.xonalar.map(({ id, nom }) => ({ id, nom })),
    xodimlar: c.var.holat.foydalanuvchilar
      .filter((f) => f.xojaliklar.includes(x.id))
      .map(({ id, ism }) => ({ id, ism })),
  });
});

/** The treatments and observations that he may read, each with the code of its batch or flock. */
function salomatlikYozuvlari(x: Xojalik, kim: Foydalanuvchi) {
  const { partiyalar, podalar } = birliklari(kim, x);
  // Each event is copied before the code is added, so the ledger's own objects stay unchanged.
  return [...partiyalar, ...podalar].flatMap((b) =>
    hodisalar(x, b.id, "SALOMATLIK").map((h) => ({ ...h, poda: b.kod })),
  );
}

veterinariyaMarshrutlari.get("/veterinariya", (c) => {
  talab(c, "salomatlik.korish:jurnal");
  const x = xojalik(c);
  const hozir = bugun(c.var.holat);
  const { davr = hozir.slice(0, 7), poda } = c.req.query();
  // poda arrives with its prefix, so "B:12" is compared as "12"; without poda all units remain.
  // davr works as a prefix of the day: "2025-03" keeps a month and "2025-03-14" a single day. The
  // order is newest day first and, within one day, the later moment first.
  const yozuvlar = salomatlikYozuvlari(x, c.var.kim)
    .filter((h) => !poda || poda.slice(2) === h.birlikId)
    .filter((h) => h.sana.startsWith(davr))
    .sort((a, b) => (a.sana === b.sana ? b.lahza - a.lahza : a.sana < b.sana ? 1 : -1));
  // A kind that is missing from the list of kinds is shown by its raw key. Whether a restriction
  // is active is judged by today, even when an older month is being read.
  return c.json<VetJurnalJavobi>({
    yozuvlar: yozuvlar.map((h) => ({
      id: h.id,
      turi: h.turi,
      turNomi: SALOMATLIK_TURLARI.find((t) => t.kalit === h.turi)?.nom ?? h.turi,
      poda: h.poda,
      sana: h.sana,
      vosita: h.vosita,
      miqdorMatn: h.miqdorMatn,
      mutaxassis: h.mutaxassis,
      cheklovTugashi: h.cheklovTugashi,
      cheklovFaol: cheklovFaolmi(h.cheklovTugashi, hozir),
      izoh: h.izoh,
    })),
  });
});

veterinariyaMarshrutlari.get("/veterinariya/hub", (c) => {
  talab(c, "salomatlik.korish:jurnal");
  const x = xojalik(c);
  const hozir = bugun(c.var.holat);
  const davr = c.req.query("davr") ?? hozir.slice(0, 7);
  const yozuvlar = salomatlikYozuvlari(x, c.var.kim);
  // The period narrows these counts and nothing else in the hub. Restrictions are taken from the
  // unfiltered records, so one that began in an earlier month still shows while it is active.
  const soni = (turi: string) => yozuvlar.filter((h) => h.turi === turi && h.sana.startsWith(davr)).length;
  // filter returns a new array, so the sort does not reorder x.vazifalar. The day key is worked
  // out once here and serves both today's list and the seven-day count.
  const ochiqlar = x.vazifalar
    .filter((v) => v.bajarildi === null && !begonami(c.var.kim, x, v.partiyaId))
    .sort((a, b) => a.muddat - b.muddat)
    .map((v) => ({ v, kun: sanaKaliti(v.muddat), partiya: x.partiyalar.find((p) => p.id === v.partiyaId) }));
  // bugun is null without the right to see tasks, and an empty list when there is nothing to do,
  // so the client can tell the two apart. It also holds overdue tasks, marked by muddatiOtgan.
  // rejaSoni7 starts after today and includes the seventh day: on 10 March it counts 11 to 17
  // March, so no task falls into both.
  return c.json<VetHubJavobi>({
    bugun: qatorMumkin(c.var.kim, "broyler.korish:vazifalar")
      ? ochiqlar
          .filter(({ kun }) => kun <= hozir)
          .map(({ v, kun, partiya }) => ({
            id: v.id,
            nom: v.nom,
            poda: partiya?.kod ?? null,
            xona: x.xonalar.find((y) => y.id === partiya?.xonaId)?.nom ?? null,
            muddatiOtgan: kun < hozir,
            muddat: new Date(v.muddat).toISOString(),
          }))
      : null,
    cheklovlar: yozuvlar.flatMap((h) =>
      h.cheklovTugashi !== null && cheklovFaolmi(h.cheklovTugashi, hozir)
        ? {
            yozuvId: h.id,
            poda: h.poda,
            vosita: h.vosita,
            qolganKun: kunFarqi(hozir, h.cheklovTugashi),
            tugashSana: h.cheklovTugashi,
          }
        : [],
    ),
    jurnalSoni: { KUZATUV: soni("KUZATUV"), MUOLAJA: soni("MUOLAJA"), VAKSINA: soni("VAKSINA") },
    davr,
    rejaSoni7: ochiqlar.filter(({ kun }) => kun > hozir && kun <= kunQosh(hozir, 7)).length,
  });
});

veterinariyaMarshrutlari.post("/veterinariya", async (c) => {
  talab(c, "salomatlik.yozish:davolash");
  return c.json({ id: salomatlikYoz(yozuvchi(c), await tana(c)).id, ogohlantirishlar: [] });
});
