import type { AvtoVazifa } from "@/data/tasks/javoblar";
import type { BugunJavobi, XojalikBirligi } from "@/data/today/javoblar";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { yoshHafta, yoshKun } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { bugun } from "../holat";
import { birliklari, joyiCheklangan } from "../joy";
import { tirikBosh } from "../ledger";
import { marshrutlar, xojalik } from "../muhit";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import { avtoVazifalar } from "../views/avtoVazifalar";
import { inkubatsiyaOchiqmi } from "../views/inkubatsiyaAhvoli";

export const bugunMarshrutlari = marshrutlar();

bugunMarshrutlari.get("/bugun", (c) => {
  const x = xojalik(c);
  const { kim } = c.var;
  const sana = bugun(c.var.holat);
  const birliklar = xojalikBirliklari(x, sana, kim);
  const oziniki = (v: AvtoVazifa) => !v.birlikId || birliklar.some((b) => b.id === v.birlikId);
  return c.json<BugunJavobi>({
    sana,
    xojalik: { nom: x.nom },
    birliklar,
    vazifalar: joyiCheklangan(kim) ? avtoVazifalar(x, sana).filter(oziniki) : avtoVazifalar(x, sana),
    eslatmaSozlama: x.eslatma,
    demo: false,
  });
});

/** A person held to places sees the batches and flocks there, and no incubation. */
function xojalikBirliklari(x: Xojalik, sana: string, kim: Foydalanuvchi): XojalikBirligi[] {
  const xona = (id: string) => x.xonalar.find((y) => y.id === id)?.nom ?? null;
  const { partiyalar, podalar } = birliklari(kim, x);
  return [
    ...partiyalar.filter(partiyaFaolmi).map((p) => ({
      id: p.id,
      turi: "BROYLER" as const,
      kod: p.kod,
      xona: xona(p.xonaId),
      izoh: `${yoshKun(p.kelganSana, sana, p.jojaYoshiKun)}-kun`,
      kelganSana: p.kelganSana,
      jojaYoshiKun: p.jojaYoshiKun,
    })),
    ...podalar
      .filter((p) => p.yopilganSana === null)
      .map((p) => ({
        id: p.id,
        turi: p.turi,
        kod: p.kod,
        xona: xona(p.xonaId),
        izoh: `${yoshHafta(p.chiqqanSana, sana)}-hafta · ${sonMatn(tirikBosh(x, p.id, sana, "URGOCHI"))} tovuq`,
      })),
    ...x.inkubatsiyalar
      .filter((i) => !joyiCheklangan(kim) && inkubatsiyaOchiqmi(x, i))
      .map((i) => ({
        id: i.id,
        turi: "INKUBATOR" as const,
        kod: i.kod,
        xona: null,
        izoh: `${x.apparatlar.find((a) => a.id === i.apparatId)?.nom} · ${yoshKun(i.qoyilganSana, sana, 1)}-kun`,
      })),
  ];
}
