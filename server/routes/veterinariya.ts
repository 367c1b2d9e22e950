import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { kunlikQaydKutiladimi } from "@/domain/core/partiya";
import { SALOMATLIK_TURLARI } from "@/domain/core/salomatlik";
import { yoshKun } from "@/domain/core/sana";
import { birlikNomi } from "@/domain/trade/ombor";
import { bugun } from "../holat";
import { marshrutlar, talab, xojalik } from "../muhit";

/** Treatments, restrictions and the health hub. */
export const veterinariyaMarshrutlari = marshrutlar();

veterinariyaMarshrutlari.get("/veterinariya/malumotnoma", (c) => {
  talab(c, "salomatlik.korish:malumotnoma");
  const x = xojalik(c);
  const sana = bugun(c.var.holat);
  const xona = (id: string) => x.xonalar.find((y) => y.id === id)?.nom ?? null;
  return c.json<VetMalumotnomasi>({
    turlar: [...SALOMATLIK_TURLARI],
    podalar: [
      ...x.partiyalar
        .filter((p) => kunlikQaydKutiladimi(p.bosqich))
        .map((p) => ({
          id: `B:${p.id}`,
          kod: p.kod,
          xona: xona(p.xonaId),
          kun: yoshKun(p.kelganSana, sana, p.jojaYoshiKun),
        })),
      ...x.podalar
        .filter((f) => f.yopilganSana === null)
        .map((f) => ({ id: `F:${f.id}`, kod: f.kod, xona: xona(f.xonaId) })),
    ],
    dorilar: x.mahsulotlar
      .filter((m) => m.toifa === "DORI")
      .map(({ id, nom, birlik }) => ({ id, nom, birlik: birlikNomi(birlik) })),
    xonalar: x.xonalar.map(({ id, nom }) => ({ id, nom })),
    xodimlar: c.var.holat.foydalanuvchilar
      .filter((f) => f.xojaliklar.includes(x.id))
      .map(({ id, ism }) => ({ id, ism })),
  });
});
