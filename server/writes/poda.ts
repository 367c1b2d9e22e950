import type { PodaKochirishTanasi, XorozHarakatiTanasi, YangiPodaTanasi } from "@/data/layers/javoblar";
import { ONA_PODA_YONALISHLARI } from "@/domain/core/tuxum";
import { yangiId } from "../id";
import type { Yozuvchi } from "../ledger";
import { donaOqi, type Kelgan, kunOqi, majburiy, matnOqi, musbatDona, sanaOqi } from "../oqish";
import type { Poda, Xona } from "../turlar";
import { boshXonalar } from "../views/podalar";
import { notogri, Rad } from "../xato";
import { podaBirligi, yonalishQosh } from "./birlik";
import { yozuvKuni } from "./kunlik";

function boshXona(d: Yozuvchi, id: unknown): Xona {
  if (!d.x.xonalar.some((x) => x.id === id)) throw notogri("Xonani tanlang");
  const xona = boshXonalar(d.x).find((x) => x.id === id);
  if (!xona) throw new Rad(409, "XONA_BAND", "Bu xona band");
  return xona;
}

/** A new flock moves into an empty house. */
export function podaOch(d: Yozuvchi, t: Kelgan<YangiPodaTanasi>): Poda {
  const ona = t.turi === "ONA_PODA";
  if (!ona && t.turi !== "TUXUMCHI") throw notogri("Poda turini tanlang");
  const kod = majburiy(t.kod, "Poda nomini kiriting", 20);
  if (d.x.podalar.some((p) => p.kod === kod)) throw new Rad(409, "NOM_BAND", "Bu nom band");
  const joylashganSana = kunOqi(t.joylashganSana, d.lahza);
  const chiqqanSana = sanaOqi(t.chiqishSanasi);
  if (chiqqanSana === null || chiqqanSana > joylashganSana)
    throw notogri("Chiqish sanasi joylashgandan keyin bo'lmaydi");
  const yonalish = ONA_PODA_YONALISHLARI.find((y) => y.kalit === t.yonalish)?.kalit;
  if (ona && !yonalish) throw notogri("Yo'nalishni tanlang");
  const tovuq = musbatDona(t.tovuqSoni, "Tovuq soni");
  const xoroz = ona ? donaOqi(t.xorozSoni, "Xo'roz soni") : 0;
  if (xoroz === null) throw notogri("Xo'roz sonini kiriting");
  const poda = d.qosh<Poda>(d.x.podalar, {
    id: yangiId(),
    turi: ona ? "ONA_PODA" : "TUXUMCHI",
    kod,
    nom: null,
    rasm: null,
    xonaId: boshXona(d, t.roomId).id,
    chiqqanSana,
    joylashganSana,
    yopilganSana: null,
    nasl: matnOqi(t.nasl),
    manbaHujjat: majburiy(t.manbaHujjat, "Manba hujjatini yozing", 60),
    ...(ona && { yonalish }),
  });
  yonalishQosh(d, poda.turi);
  const keldi = { tur: "BOSH", birlikId: poda.id, sana: joylashganSana, turi: "KELDI" } as const;
  d.hodisa({ ...keldi, bosh: tovuq, jins: "URGOCHI" });
  if (ona) d.hodisa({ ...keldi, bosh: xoroz, jins: "XOROZ" });
  return poda;
}

/** The whole flock goes to an empty house. */
export function podaKochir(d: Yozuvchi, p: Poda, t: Kelgan<PodaKochirishTanasi>): void {
  const sana = yozuvKuni(d, podaBirligi(p), t.sana);
  const sabab = majburiy(t.sabab, "Sababni yozing", 200);
  const xona = boshXona(d, t.manzilRoomId);
  const eski = d.x.xonalar.find((x) => x.id === p.xonaId)?.nom ?? "";
  d.hodisa({ tur: "IZOH", birlikId: p.id, sana, matn: `Ko'chirildi: ${eski} → ${xona.nom}. ${sabab}` });
  d.ozgartir(p, { xonaId: xona.id });
}

/** Roosters of a parent flock come, go, or change to another parent flock. */
export function xorozYoz(d: Yozuvchi, p: Poda, t: Kelgan<XorozHarakatiTanasi>): void {
  if (p.turi !== "ONA_PODA") throw notogri("Xo'roz faqat ona podada hisoblanadi");
  const sana = yozuvKuni(d, podaBirligi(p), t.sana);
  const sabab = majburiy(t.sabab, "Sababni yozing", 200);
  const umumiy = {
    tur: "BOSH",
    sana,
    bosh: musbatDona(t.bosh, "Bosh soni"),
    jins: "XOROZ",
    sabab,
    izoh: matnOqi(t.izoh),
  } as const;
  if (t.turi === "KIRIM") {
    const hujjat = majburiy(t.manbaHujjat, "Manba hujjatini yozing", 60);
    d.hodisa({ ...umumiy, birlikId: p.id, turi: "KELDI", sabab: `${sabab} · ${hujjat}` });
  } else if (t.turi === "CHIQIM") {
    d.hodisa({ ...umumiy, birlikId: p.id, turi: "SARALANDI" });
  } else if (t.turi === "KOCHIRISH") {
    const manzil = d.x.podalar.find((f) => f.id === t.manzilFlockId);
    if (manzil?.turi !== "ONA_PODA" || manzil === p || manzil.yopilganSana !== null)
      throw notogri("Manzil podani tanlang");
    const ketdi = d.hodisa({ ...umumiy, birlikId: p.id, turi: "KOCHIRILIB_KETDI" });
    d.hodisa({ ...umumiy, birlikId: manzil.id, turi: "KOCHIRILIB_KELDI", asosId: ketdi.id });
  } else throw notogri("Harakat turini tanlang");
}
