import { qatorMumkin } from "@/access/qator";
import type { QatorIdi } from "@/access/qatorKatalogi";
import { NATIJA_KESIMLARI, type NatijaKesimi } from "@/data/reports/javoblar";
import { davrKalitMi, davrOraligi, oraliqKunSoni } from "@/domain/core/davr";
import { sanaKalitMi } from "@/domain/core/sana";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { bugun } from "../holat";
import { birliklari } from "../joy";
import { marshrutlar, partiyaTop, podaTop, type Sorov, talab, xojalik } from "../muhit";
import { hamkorSverkasi } from "../views/hamkor";
import { broylerSamaradorligi, hisobotHubi, partiyaHisoboti, partiyaNatijalari } from "../views/hisobot";
import { inkubatorJadvali, partiyaJadvali, sverkaJadvali, tuxumJadvali } from "../views/hisobotEksport";
import { inkubatorNatijalari, tuxumchilikHisoboti, tuxumKunlari } from "../views/hisobotTuxum";
import { oyNomzodlari, oyXarajati, samaradorlikJavobi } from "../views/samaradorlik";
import { notogri } from "../xato";

/** Reports. */
export const hisobotMarshrutlari = marshrutlar();

const ENG_KOP_KUN = 400;

const hozir = (c: Sorov) => bugun(c.var.holat);

/** The month that "?davr=" asks for, else this one. */
function davri(c: Sorov): DavrKalit {
  const davr = c.req.query("davr") ?? hozir(c).slice(0, 7);
  if (!davrKalitMi(davr)) throw notogri("Davr noto'g'ri");
  return davr;
}
const oxiri = (c: Sorov, davr: DavrKalit): SanaKalit => {
  const [kun, { gacha }] = [hozir(c), davrOraligi(davr)];
  return davr < kun.slice(0, 7) ? gacha : kun;
};

function kesimi(c: Sorov): NatijaKesimi {
  const kesim = c.req.query("kesim") ?? "PARTIYA";
  const topilgan = NATIJA_KESIMLARI.find((k) => k.kalit === kesim);
  if (!topilgan) throw notogri("Kesim noto'g'ri");
  return topilgan.kalit;
}

function qatorlar(c: Sorov, ...idlar: QatorIdi[]): void {
  for (const id of idlar) talab(c, id);
}

hisobotMarshrutlari.get("/hisobot/hub", (c) => {
  talab(c, "broyler.korish:hisobot");
  const x = xojalik(c);
  return c.json(hisobotHubi(x, c.var.kim, c.req.query("partiya"), hozir(c)));
});

hisobotMarshrutlari.get("/hisobot", (c) => {
  talab(c, "broyler.korish:hisobot");
  const x = xojalik(c);
  const soralgan = { davr: davri(c), xona: c.req.query("xona") };
  return c.json(partiyaNatijalari(x, c.var.kim, birliklari(c.var.kim, x).partiyalar, soralgan, hozir(c)));
});

const PARTIYA_PULI = ["broyler.korish:hisobot", "pul.korish:partiya-hisobot", "pul.korish:summalar"] as const;

hisobotMarshrutlari.get("/hisobot/partiya/:id", (c) => {
  qatorlar(c, ...PARTIYA_PULI);
  const x = xojalik(c);
  return c.json(partiyaHisoboti(x, c.var.kim, partiyaTop(c, x), hozir(c)));
});

hisobotMarshrutlari.get("/hisobot/partiya/:id/samaradorlik", (c) => {
  talab(c, "broyler.korish:hisobot");
  const x = xojalik(c);
  return c.json(broylerSamaradorligi(x, partiyaTop(c, x), hozir(c)));
});

hisobotMarshrutlari.get("/hisobot/inkubator", (c) => {
  talab(c, "inkubator.korish:hisobot");
  return c.json(inkubatorNatijalari(xojalik(c), davri(c), kesimi(c)));
});

hisobotMarshrutlari.get("/hisobot/tuxumchilik", (c) => {
  talab(c, "tuxum.korish:hisobot");
  const x = xojalik(c);
  const { poda, xona } = c.req.query();
  const podalar = birliklari(c.var.kim, x).podalar.filter(
    (p) => p.turi === "TUXUMCHI" && (!xona || p.xonaId === xona),
  );
  const summalar = qatorMumkin(c.var.kim, "pul.korish:summalar");
  return c.json(tuxumchilikHisoboti(x, podalar, { davr: davri(c), poda }, hozir(c), summalar));
});

hisobotMarshrutlari.get("/hisobot/tuxum-kunlar", (c) => {
  talab(c, "tuxum.korish:hisobot");
  const x = xojalik(c);
  const { poda, dan, gacha } = c.req.query();
  if (!sanaKalitMi(dan) || !sanaKalitMi(gacha)) throw notogri("Sana noto'g'ri");
  if (dan > gacha) throw notogri("Tugash sanasi boshlanishdan oldin bo'lmaydi");
  if (oraliqKunSoni(dan, gacha) > ENG_KOP_KUN) throw notogri("Davr juda uzun");
  return c.json(tuxumKunlari(x, podaTop(c, x, poda), dan, gacha));
});

/** Each kind asks for the rights of the page that shows the same figures. */
hisobotMarshrutlari.get("/hisobot/eksport", (c) => {
  qatorlar(c, "hisobot.eksport:fayl", "broyler.korish:hisobot");
  const x = xojalik(c);
  const { turi, tafsilot, id, poda, kind = "", dan, gacha } = c.req.query();
  const hujjatlar = tafsilot === "HUJJATLAR";
  switch (turi) {
    case "PARTIYA":
      qatorlar(c, ...PARTIYA_PULI);
      return c.json(partiyaJadvali(partiyaHisoboti(x, c.var.kim, partiyaTop(c, x, id), hozir(c)), hujjatlar));
    case "TUXUMCHILIK": {
      talab(c, "tuxum.korish:hisobot");
      const davr = davri(c);
      return c.json(
        tuxumJadvali(tuxumKunlari(x, podaTop(c, x, poda), davrOraligi(davr).dan, oxiri(c, davr))),
      );
    }
    case "INKUBATOR":
      talab(c, "inkubator.korish:hisobot");
      return c.json(inkubatorJadvali(inkubatorNatijalari(x, davri(c), kesimi(c))));
    case "SVERKA":
      qatorlar(c, "pul.korish:summalar", "pul.korish:hamkor-karta");
      return c.json(sverkaJadvali(hamkorSverkasi(x, kind, id ?? "", { dan, gacha }, hozir(c)), hujjatlar));
    default:
      throw notogri("Hisobot turi noto'g'ri");
  }
});

/** Without a month, one batch's whole life. */
hisobotMarshrutlari.get("/statistika/samaradorlik", (c) => {
  talab(c, "broyler.korish:analitika");
  const x = xojalik(c);
  const partiya = c.req.query("partiya");
  if (partiya && c.req.query("davr") === undefined)
    return c.json(samaradorlikJavobi(x, [partiyaTop(c, x, partiya)], hozir(c)));
  const davr = davri(c);
  const nomzodlar = oyNomzodlari(x, birliklari(c.var.kim, x).partiyalar, davr);
  // No parameter counts them all, an empty one none
  const tanlov = partiya?.split(",");
  const hisobda = tanlov ? nomzodlar.filter((p) => tanlov.includes(p.id)) : nomzodlar;
  return c.json({
    ...samaradorlikJavobi(x, hisobda, oxiri(c, davr), { davr, nomzodlar }),
    xarajat: qatorMumkin(c.var.kim, "pul.korish:xarajat")
      ? oyXarajati(c.var.holat, x, c.var.kim, davr)
      : null,
  });
});
