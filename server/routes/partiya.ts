import { qatorMumkin } from "@/access/qator";
import type {
  PartiyaYaratildi,
  PodalarJavobi,
  PodalarQatori,
  TezPartiyaSorovi,
} from "@/data/batches/javoblar";
import { NOM_TAHRIR_MAX } from "@/data/batches/nomTahriri";
import { yoshHafta, yoshKun } from "@/domain/core/sana";
import { bugun, yangiId } from "../holat";
import { marshrutlar, type Soqov, talab, tana, xojalik } from "../muhit";
import type { Xojalik, Xona } from "../turlar";
import { notogri, Rad, topilmadi } from "../xato";

/** Batches, flocks and their houses. */
export const partiyaMarshrutlari = marshrutlar();

const ochiqPartiyalar = (x: Xojalik) => x.partiyalar.filter((p) => p.yopilganSana === null);

function boshXonalar(x: Xojalik): Xona[] {
  const band = new Set([...ochiqPartiyalar(x), ...x.podalar].map((b) => b.xonaId));
  return x.xonalar.filter((xona) => !band.has(xona.id));
}

partiyaMarshrutlari.get("/podalar", (c) => {
  talab(c, "broyler.korish:podalar");
  const x = xojalik(c);
  const sana = bugun(c.var.holat);
  const umumiy = ({
    id,
    kod,
    nom,
    rasm,
    xonaId,
  }: Xojalik["podalar"][number] | Xojalik["partiyalar"][number]) => ({
    id,
    kod,
    nom,
    rasm,
    roomId: xonaId,
    xona: x.xonalar.find((xona) => xona.id === xonaId)?.nom ?? null,
    faol: true,
    holatMatni: null,
  });
  const birliklar: PodalarQatori[] = [
    ...ochiqPartiyalar(x).map((p) => ({
      ...umumiy(p),
      turi: "BROYLER" as const,
      yoshKun: yoshKun(p.kelganSana, sana, p.jojaYoshiKun),
      yoshHafta: null,
      tirikBosh: p.kelganBosh,
    })),
    ...(qatorMumkin(c.var.kim, "tuxum.korish:poda-karta") ? x.podalar : []).map((p) => ({
      ...umumiy(p),
      turi: p.turi,
      yoshKun: null,
      yoshHafta: yoshHafta(p.chiqqanSana, sana),
      tirikBosh: p.tovuq + p.xoroz,
    })),
  ];
  return c.json<PodalarJavobi>({ birliklar, boshXonalar: boshXonalar(x), inkubatorlar: [] });
});

partiyaMarshrutlari.post("/broyler/tez", async (c) => {
  talab(c, "broyler.boshqarish:ochish");
  const x = xojalik(c);
  const { xonaId } = await tana<TezPartiyaSorovi>(c);
  const bosh = boshXonalar(x);
  const xona = xonaId === undefined ? bosh[0] : bosh.find((b) => b.id === xonaId);
  if (!xona) throw new Rad(409, "XONA_BAND", "Bo'sh xona yo'q");
  const raqam = Math.max(0, ...x.partiyalar.map((p) => Number(p.kod.match(/\d+$/)?.[0] ?? 0))) + 1;
  const id = yangiId();
  x.partiyalar.push({
    id,
    kod: `B-${String(raqam).padStart(3, "0")}`,
    nom: null,
    rasm: null,
    nasl: "Ross 308",
    xonaId: xona.id,
    kelganSana: bugun(c.var.holat),
    jojaYoshiKun: 1,
    kelganBosh: null,
    yopilganSana: null,
  });
  return c.json<PartiyaYaratildi>({ id });
});

async function nomla(c: Soqov, royxat: { id: string; nom: string | null }[]) {
  const yozuv = royxat.find((y) => y.id === c.req.param("id"));
  if (!yozuv) throw topilmadi("Yozuv topilmadi");
  const { nom: xom } = await tana(c);
  const nom = typeof xom === "string" ? xom.trim() : "";
  if (!nom || nom.length > NOM_TAHRIR_MAX) throw notogri("Nomini kiriting");
  if (royxat.some((y) => y !== yozuv && y.nom === nom)) throw new Rad(409, "NOM_BAND", "Bu nom band");
  yozuv.nom = nom;
  return c.json({});
}

partiyaMarshrutlari.patch("/broyler/:id/nom", (c) => {
  talab(c, "broyler.boshqarish:nom");
  return nomla(c, xojalik(c).partiyalar);
});

partiyaMarshrutlari.patch("/xonalar/:id/nom", (c) => {
  talab(c, "xona.boshqarish:nom");
  return nomla(c, xojalik(c).xonalar);
});
