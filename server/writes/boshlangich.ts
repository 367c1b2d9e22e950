/*
 * Writes what a farm already had when its books opened: account balances, partner debts and
 * advances, and birds in a house. Each entry takes its day and evidence from `asosi`, then creates
 * a document, and money or bird entries follow because they point back to that document by
 * `asosId`. Plain debts are the exception: their amount sits in the document's own line and no
 * money entry is made.
 */
import type { PodaBoshlangichTanasi } from "@/data/batches/javoblar";
import type { BoshlangichPulTanasi, BoshlangichQarzTanasi } from "@/data/money/tanalar";
import { boshlangichBoshXatosi, boshlangichYosh } from "@/domain/core/salomatlik";
import type { SanaKalit } from "@/domain/core/turlar";
import { BOSHLANGICH_QARZ_TURLARI } from "@/domain/trade/xarid";
import { yangiId } from "../id";
import type { Hujjat, Yozuvchi } from "../ledger";
import { type Kelgan, kunOqi, matnOqi, musbatTiyin, sanaOqi, tiyinOqi } from "../oqish";
import type { Partiya, Poda } from "../turlar";
import { boshXonalar } from "../views/podalar";
import { notogri, Rad } from "../xato";
import { yonalishQosh } from "./birlik";
import { partiyaOch } from "./partiya";

/** What a farm had when it opened its books: the day, and the paper that says so. */
function asosi(d: Yozuvchi, xomSana: unknown, xomDalil: unknown): { sana: SanaKalit; dalil: string } {
  const sana = kunOqi(xomSana, d.lahza);
  const dalil = matnOqi(xomDalil, 200);
  if (dalil === null) throw notogri("Manba yoki dalilni yozing");
  return { sana, dalil };
}

/** The opening balance of one money account, once. */
export function boshlangichPul(d: Yozuvchi, t: Kelgan<BoshlangichPulTanasi>): Hujjat {
  const { sana, dalil } = asosi(d, t.sana, t.dalil);
  const hisob = d.x.hisoblar.find((h) => h.id === t.hisobId && h.active);
  if (!hisob) throw notogri("Hisobni tanlang");
  // Voided entries don't count, so a balance entered wrongly can be voided and entered anew.
  if (d.x.daftar.pul.some((p) => !p.bekor && p.hisobId === hisob.id && p.pulTuri === "BOSHLANGICH"))
    throw new Rad(409, "BOSHLANGICH_BOR", "Bu hisobning boshlangʻich qoldigʻi kiritilgan");
  const summaTiyin = musbatTiyin(t.summaTiyin);
  // The document has no lines; the amount is held by the money entry below, which needs the
  // document's id and so comes second.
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

/** What a partner owed or was owed, or had paid in advance, when the books were opened: each kind once. */
export function boshlangichQarz(d: Yozuvchi, t: Kelgan<BoshlangichQarzTanasi>): Hujjat {
  const { sana, dalil } = asosi(d, t.sana, t.dalil);
  const turi = BOSHLANGICH_QARZ_TURLARI.find((b) => b.kalit === t.turi);
  if (!turi) throw notogri("Qarz turini tanlang");
  const mijoz = turi.hamkor === "MIJOZ";
  // A partner with both sides is addressed by the customer's record
  const juft = t.kind === "m" ? d.x.mijozlar.find((m) => m.id === t.hamkorId)?.taminotchiId : null;
  // The debt kind decides which list is searched. A supplier debt sent with kind "m" is moved to
  // the supplier linked to that customer: if customer A has `taminotchiId` B, it is booked to B.
  // Without such a link nobody is found and the entry is refused.
  const hamkorId = mijoz || t.kind === "t" ? t.hamkorId : juft;
  const hamkor = (mijoz ? d.x.mijozlar : d.x.taminotchilar).find((h) => h.id === hamkorId);
  if (!hamkor) throw notogri("Hamkorni tanlang");
  // Debt kinds are kept in `turi` and advance kinds in `pulTuri` of a "PUL" document, so both
  // fields are compared. Only the same kind blocks: a partner may have an opening debt and an
  // opening advance.
  const bor = d.x.daftar.hujjatlar.some(
    (h) => !h.bekor && h.hamkorId === hamkor.id && (h.turi === turi.kalit || h.pulTuri === turi.kalit),
  );
  if (bor) throw new Rad(409, "BOSHLANGICH_BOR", "Bu hamkorning boshlangʻich qoldigʻi kiritilgan");
  const summaTiyin = musbatTiyin(t.summaTiyin);
  const asos = { sana, hamkorId: hamkor.id, izoh: matnOqi(t.izoh, 200), tafsilot: { dalil } };
  // A debt has a due date and no money entry. An advance, further down, is the reverse: an empty
  // document and one money entry that carries the sum.
  if (turi.kalit === "OLINADIGAN_QARZ" || turi.kalit === "BERILADIGAN_QARZ")
    return d.hujjat({
      ...asos,
      turi: turi.kalit,
      muddat: sanaOqi(t.muddat),
      qatorlar: [{ nom: turi.nom, summaTiyin }],
    });
  const hujjat = d.hujjat({ ...asos, turi: "PUL", pulTuri: turi.kalit, qatorlar: [] });
  // The money changed hands before the books: it is in no account
  d.pul({
    sana,
    hisobId: null,
    summaTiyin,
    hamkorId: hamkor.id,
    asosId: hujjat.id,
    ...(mijoz
      ? { turi: "KIRIM", pulTuri: "CUSTOMER_ADVANCE" }
      : { turi: "CHIQIM", pulTuri: "SUPPLIER_ADVANCE" }),
  });
  return hujjat;
}

/** Birds that stand in a house when the books are opened. They have a value, and no purchase, debt or payment. */
export function boshlangichPoda(d: Yozuvchi, t: Kelgan<PodaBoshlangichTanasi>): string {
  const { sana, dalil } = asosi(d, t.hisobSana, t.dalil);
  const yonalish = String(t.yonalish);
  // Anything but a string becomes null, so a missing count stays apart from a zero; a bare
  // `Number(null)` would give 0.
  const [urgochi, erkak] = [t.urgochi, t.erkak].map((x) => (typeof x === "string" ? Number(x) : null));
  const chiqqanSana = sanaOqi(t.chiqishSana);
  if (chiqqanSana === null) throw notogri("Chiqish sanasini kiriting");
  const yosh = boshlangichYosh(chiqqanSana, sana);
  // An error in the counts is told before an error in the age.
  const xato = boshlangichBoshXatosi(yonalish, urgochi ?? null, erkak ?? null) ?? yosh.xato;
  if (xato) throw notogri(xato);
  if (t.taxminiy === true && matnOqi(t.taxminSabab) === null) throw notogri("Taxmin sababini yozing");
  // Only houses that `boshXonalar` lists can be chosen, so an unknown id gets the same refusal as
  // an occupied house.
  const xona = boshXonalar(d.x).find((x) => x.id === t.roomId);
  if (!xona) throw new Rad(409, "XONA_BAND", "Bu xona band");

  let birlik: Partiya | Poda;
  if (yonalish === "BROYLER") {
    birlik = partiyaOch(d, xona.id);
    // The batch skips the earlier stages: its birds are already here, so the opening day serves as
    // its arrival day and their age on that day is stored with it.
    d.ozgartir(birlik, { kelganSana: sana, jojaYoshiKun: yosh.kun ?? 0, bosqich: "BOQILDI" });
  } else {
    const kod = matnOqi(t.kod, 200);
    if (kod === null) throw notogri("Poda nomini yozing");
    // Closed flocks are searched too, so a name is never used twice on a farm through this form.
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
    yonalishQosh(d, birlik.turi);
  }
  const birlikId = birlik.id;
  const summaTiyin = tiyinOqi(t.qiymatTiyin, "Hisob qiymati") ?? 0;
  const bosh = (urgochi ?? 0) + (erkak ?? 0);
  // The line carries all birds and their value, 0 when none was given. No money entry follows, so
  // no account changes.
  const hujjat = d.hujjat({
    turi: "PUL",
    pulTuri: "PODA_BOSHLANGICH",
    sana,
    izoh: dalil,
    qatorlar: [{ nom: birlik.kod, birlikId, bosh, summaTiyin }],
  });
  const keldi = { tur: "BOSH", birlikId, sana, turi: "KELDI", asosId: hujjat.id } as const;
  // Hens and roosters are separate events under one document. With 500 hens and 50 roosters the
  // document line says 550 and the events 500 and 50. Broilers get no `jins` here, and the rooster
  // event is left out when there are none.
  d.hodisa({ ...keldi, bosh: urgochi ?? 0, ...(yonalish !== "BROYLER" && { jins: "URGOCHI" }) });
  if (erkak) d.hodisa({ ...keldi, bosh: erkak, jins: "XOROZ" });
  return birlikId;
}
