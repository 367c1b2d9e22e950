import { boshlangichBoshXatosi, boshlangichYosh } from "@/domain/core/salomatlik";
import { sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { yangiId } from "../id";
import type { Hujjat, Yozuvchi } from "../ledger";
import { matnOqi, musbatTiyin, sanaOqi, tiyinOqi } from "../oqish";
import type { Partiya, Poda } from "../turlar";
import { boshXonalar } from "../views/podalar";
import { notogri, Rad } from "../xato";
import { partiyaOch } from "./partiya";

type Tana = Record<string, unknown>;

/** What a farm had when it opened its books: the day, and the paper that says so. */
function asosi(d: Yozuvchi, xomSana: unknown, xomDalil: unknown): { sana: SanaKalit; dalil: string } {
  const bugun = sanaKaliti(d.lahza);
  const sana = sanaOqi(xomSana) ?? bugun;
  if (sana > bugun) throw notogri("Kelgusi kunga yozib bo'lmaydi");
  const dalil = matnOqi(xomDalil, 200);
  if (dalil === null) throw notogri("Manba yoki dalilni yozing");
  return { sana, dalil };
}

/** The opening balance of one money account, once. */
export function boshlangichPul(d: Yozuvchi, t: Tana): Hujjat {
  const { sana, dalil } = asosi(d, t.sana, t.dalil);
  const hisob = d.x.hisoblar.find((h) => h.id === t.hisobId && h.active);
  if (!hisob) throw notogri("Hisobni tanlang");
  if (d.x.daftar.pul.some((p) => !p.bekor && p.hisobId === hisob.id && p.pulTuri === "BOSHLANGICH"))
    throw new Rad(409, "BOSHLANGICH_BOR", "Bu hisobning boshlangʻich qoldigʻi kiritilgan");
  const summaTiyin = musbatTiyin(t.summaTiyin);
  const hujjat = d.hujjat({
    turi: "PUL",
    pulTuri: "BOSHLANGICH",
    sana,
    izoh: matnOqi(t.izoh, 200),
    qatorlar: [],
    tafsilot: { dalil },
  });
  const pul = { sana, hisobId: hisob.id, summaTiyin, asosId: hujjat.id };
  d.pul({ ...pul, turi: "KIRIM", pulTuri: "BOSHLANGICH" });
  return hujjat;
}

/** Birds that stand in a house when the books are opened. They have a value, and no purchase, debt or payment. */
export function boshlangichPoda(d: Yozuvchi, t: Tana): string {
  const { sana, dalil } = asosi(d, t.hisobSana, t.dalil);
  const yonalish = String(t.yonalish);
  const [urgochi, erkak] = [t.urgochi, t.erkak].map((x) => (typeof x === "string" ? Number(x) : null));
  const chiqqanSana = sanaOqi(t.chiqishSana);
  if (chiqqanSana === null) throw notogri("Chiqish sanasini kiriting");
  const yosh = boshlangichYosh(chiqqanSana, sana);
  const xato = boshlangichBoshXatosi(yonalish, urgochi ?? null, erkak ?? null) ?? yosh.xato;
  if (xato) throw notogri(xato);
  if (t.taxminiy === true && matnOqi(t.taxminSabab) === null) throw notogri("Taxmin sababini yozing");
  const xona = boshXonalar(d.x).find((x) => x.id === t.roomId);
  if (!xona) throw new Rad(409, "XONA_BAND", "Bu xona band");

  let birlik: Partiya | Poda;
  if (yonalish === "BROYLER") {
    birlik = partiyaOch(d, xona.id);
    d.ozgartir(birlik, { kelganSana: sana, jojaYoshiKun: yosh.kun ?? 0, bosqich: "BOQILDI" });
  } else {
    const kod = matnOqi(t.kod, 200);
    if (kod === null) throw notogri("Poda nomini yozing");
    if (d.x.podalar.some((f) => f.kod === kod)) throw new Rad(409, "NOM_BAND", "Bu nom band");
    birlik = d.qosh(d.x.podalar, {
      id: yangiId(),
      turi: yonalish === "ONA_PODA" ? "ONA_PODA" : "TUXUMCHI",
      kod,
      nom: null,
      rasm: null,
      xonaId: xona.id,
      chiqqanSana,
      joylashganSana: sana,
      yopilganSana: null,
    });
  }
  const birlikId = birlik.id;
  const summaTiyin = tiyinOqi(t.qiymatTiyin, "Hisob qiymati") ?? 0;
  const bosh = (urgochi ?? 0) + (erkak ?? 0);
  const hujjat = d.hujjat({
    turi: "PUL",
    pulTuri: "PODA_BOSHLANGICH",
    sana,
    izoh: dalil,
    qatorlar: [{ nom: birlik.kod, birlikId, bosh, summaTiyin }],
  });
  const keldi = { tur: "BOSH", birlikId, sana, turi: "KELDI", asosId: hujjat.id } as const;
  d.hodisa({ ...keldi, bosh: urgochi ?? 0, ...(yonalish !== "BROYLER" && { jins: "URGOCHI" }) });
  if (erkak) d.hodisa({ ...keldi, bosh: erkak, jins: "XOROZ" });
  return birlikId;
}
