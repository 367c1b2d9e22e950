import type { AvtoVazifa } from "@/data/tasks/javoblar";
import type { BugunJavobi, XojalikBirligi } from "@/data/today/javoblar";
import { kunQosh, yoshHafta, yoshKun } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { bugun } from "../holat";
import { marshrutlar, xojalik } from "../muhit";
import type { Xojalik } from "../turlar";

export const bugunMarshrutlari = marshrutlar();

bugunMarshrutlari.get("/bugun", (c) => {
  const x = xojalik(c);
  const sana = bugun(c.var.holat);
  return c.json<BugunJavobi>({
    sana,
    xojalik: { nom: x.nom },
    birliklar: birliklar(x, sana),
    vazifalar: avtoVazifalar(x, sana),
    eslatmaSozlama: x.eslatma,
    demo: false,
  });
});

function birliklar(x: Xojalik, sana: string): XojalikBirligi[] {
  const xona = (id: string) => x.xonalar.find((y) => y.id === id)?.nom ?? null;
  return [
    ...x.partiyalar
      .filter((p) => p.yopilganSana === null)
      .map((p) => ({
        id: p.id,
        turi: "BROYLER" as const,
        kod: p.kod,
        xona: xona(p.xonaId),
        izoh: `${yoshKun(p.kelganSana, sana, p.jojaYoshiKun)}-kun`,
        kelganSana: p.kelganSana,
        jojaYoshiKun: p.jojaYoshiKun,
      })),
    ...x.podalar.map((p) => ({
      id: p.id,
      turi: p.turi,
      kod: p.kod,
      xona: xona(p.xonaId),
      izoh: `${yoshHafta(p.chiqqanSana, sana)}-hafta · ${sonMatn(p.tovuq)} tovuq`,
    })),
    ...x.inkubatsiyalar.map((i) => ({
      id: i.id,
      turi: "INKUBATOR" as const,
      kod: i.kod,
      xona: null,
      izoh: `${i.apparat} · ${yoshKun(i.qoyilganSana, sana, 1)}-kun`,
    })),
  ];
}

/** What the farm itself reminds of. The text is "place: what", with an optional tail after a dash. */
function avtoVazifalar(x: Xojalik, sana: string): AvtoVazifa[] {
  const faol = x.partiyalar.filter((p) => p.yopilganSana === null);
  const finish = x.ombor.find((m) => m.templateKey === "feed.broyler.finish");
  return [
    ...faol.map((p) => ({
      turi: "QAYD_YOZILMAGAN",
      matn: `${p.kod}: kunlik qayd yozilmagan`,
      birlikId: p.id,
    })),
    ...faol
      .filter((p) => (yoshKun(p.kelganSana, sana, p.jojaYoshiKun) ?? 0) % 7 === 0)
      .map((p) => ({ turi: "VAZN_OLCHASH", matn: `${p.kod}: vazn o'lchash kuni`, birlikId: p.id })),
    ...(finish && faol[0]
      ? [
          {
            turi: "YEM_KAM",
            matn: `${faol[0].kod}: yem tugayapti — 2 kunga yetadi`,
            birlikId: faol[0].id,
            tugashSana: kunQosh(sana, 2),
          },
        ]
      : []),
    ...x.mijozlar
      .filter((m) => m.muddat !== null && m.muddat <= sana)
      .map((m) => ({ turi: "TOLOV_MUDDATI", matn: `${m.nom}: to'lov muddati o'tgan` })),
  ];
}
