import { qatorMumkin } from "@/access/qator";
import { amaldagiRuxsatlar } from "@/access/ruxsat";
import { PUL_HISOB_ROYXAT_KALITLARI } from "@/access/tablar";
import { sanaKaliti } from "@/domain/core/sana";
import {
  EGA_KAPITAL_KIRITISH,
  EGA_KAPITAL_OLISH,
  EGA_QARZ_KIRITISH,
  EGA_QARZ_QAYTARISH,
} from "@/domain/trade/ega";
import { bugun } from "../holat";
import { type Yozuvchi, yozuvTop } from "../ledger";
import { marshrutlar, type Soqov, talab, tana, xojalik, yozuvchi } from "../muhit";
import { matnOqi, musbatTiyin, sanaOqi, tiyinOqi } from "../oqish";
import { kreditorlar, pulHisoblari, pulHujjati, qarzdorlar } from "../views/pul";
import { boshlangichPul } from "../writes/boshlangich";
import { egaPuli, hamkorTolovi, otkazma } from "../writes/pul";
import { notogri, ruxsatYoq, topilmadi } from "../xato";

/** Cash accounts, payments, transfers and the money journal. */
export const pulMarshrutlari = marshrutlar();

const qatorlar = (c: Soqov, ...idlar: string[]) => {
  if (!idlar.some((id) => qatorMumkin(c.var.kim, id))) throw ruxsatYoq();
};

pulMarshrutlari.get("/pul/hisoblar", (c) => {
  if (!PUL_HISOB_ROYXAT_KALITLARI.some((k) => amaldagiRuxsatlar(c.var.kim).includes(k))) throw ruxsatYoq();
  return c.json(pulHisoblari(xojalik(c), c.var.kim));
});

pulMarshrutlari.get("/pul/qarzdorlar", (c) => {
  qatorlar(c, "pul.korish:panel", "pul.korish:hamkor-karta", "pul.yozish:qarzdorlar");
  return c.json(qarzdorlar(xojalik(c), c.var.kim, bugun(c.var.holat), c.req.query("q")));
});

pulMarshrutlari.get("/pul/kreditorlar", (c) => {
  qatorlar(c, "pul.korish:panel", "taminotchi.tolov:kreditorlar");
  return c.json(kreditorlar(xojalik(c), c.var.kim, bugun(c.var.holat), c.req.query("q")));
});

/** What every payment says: the day, the amount, the account and a note. */
function pulTanasi(d: Yozuvchi, t: Record<string, unknown>) {
  const hozir = sanaKaliti(d.lahza);
  const sana = sanaOqi(t.sana) ?? hozir;
  if (sana > hozir) throw notogri("Kelgusi kunga yozib bo'lmaydi");
  return {
    sana,
    summaTiyin: musbatTiyin(t.summaTiyin),
    hisobId: matnOqi(t.kassaId ?? t.hisobId) ?? "",
    izoh: matnOqi(t.izoh),
  };
}

pulMarshrutlari.post("/pul/tolov", async (c) => {
  talab(c, "pul.yozish:tolov");
  const d = yozuvchi(c);
  const t = await tana(c);
  const mijoz = d.x.mijozlar.find((m) => m.id === t.mijozId);
  if (!mijoz) throw topilmadi("Mijoz topilmadi");
  const hujjatlar = Array.isArray(t.hujjatIdlar) ? t.hujjatIdlar.map(String) : [];
  const { hujjat, avansTiyin } = hamkorTolovi(d, "MIJOZ", {
    ...pulTanasi(d, t),
    hamkorId: mijoz.id,
    hujjatlar,
    avans: t.avansga === true,
  });
  return c.json({ id: hujjat.id, avansTiyin });
});

pulMarshrutlari.post("/taminotchi/:id/tolov", async (c) => {
  talab(c, "taminotchi.tolov:pul-berish");
  const d = yozuvchi(c);
  const t = await tana(c);
  const taminotchi = d.x.taminotchilar.find((x) => x.id === c.req.param("id"));
  if (!taminotchi) throw topilmadi("Ta'minotchi topilmadi");
  const hujjatId = matnOqi(t.hujjatId);
  const { hujjat } = hamkorTolovi(d, "TAMINOTCHI", {
    ...pulTanasi(d, t),
    hamkorId: taminotchi.id,
    hujjatlar: hujjatId === null ? [] : [hujjatId],
    avans: t.sabab === "AVANS",
  });
  return c.json({ id: hujjat.id });
});

pulMarshrutlari.post("/pul/otkazma", async (c) => {
  talab(c, "pul.otkazma:otkazma");
  const d = yozuvchi(c);
  const t = await tana(c);
  const { hisobId: _, ...pul } = pulTanasi(d, t);
  const hujjat = otkazma(d, {
    ...pul,
    manbaId: matnOqi(t.manbaId) ?? "",
    manzilId: matnOqi(t.manzilId) ?? "",
    komissiyaTiyin: tiyinOqi(t.komissiyaTiyin) ?? 0,
  });
  return c.json({ id: hujjat.id });
});

pulMarshrutlari.post("/pul/boshlangich", async (c) => {
  talab(c, "pul.boshlangich:hisob");
  return c.json({ id: boshlangichPul(yozuvchi(c), await tana(c)).id });
});

pulMarshrutlari.get("/pul/hujjat/:id", (c) => {
  qatorlar(c, "pul.korish:panel", "pul.boshlangich:hisob");
  const x = xojalik(c);
  return c.json(pulHujjati(x, yozuvTop(x, "HUJJAT", c.req.param("id"))));
});

/** The owner's capital, or a loan of the owner's to the farm. */
const ega = async (c: Soqov, kapital: string, qarz: string) => {
  talab(c, "pul.ega:mablag");
  const d = yozuvchi(c);
  const t = await tana(c);
  return c.json({ id: egaPuli(d, { ...pulTanasi(d, t), pulTuri: t.turi === "QARZ" ? qarz : kapital }).id });
};
pulMarshrutlari.post("/pul/ega/kiritish", (c) => ega(c, EGA_KAPITAL_KIRITISH, EGA_QARZ_KIRITISH));
pulMarshrutlari.post("/pul/ega/olish", (c) => ega(c, EGA_KAPITAL_OLISH, EGA_QARZ_QAYTARISH));
