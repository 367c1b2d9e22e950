/*
 * Turns the raw texts and choices of the expense and wage forms into sums, errors and a request
 * body, keeping no state of its own. For an expense, xarajatHisobi joins the fields with the
 * catalogue and the user's rights, works out the sum, the part paid now and the debt, and sets
 * tayyor. xarajatTanasi then builds the body from the fields and that result, and xarajatSorovi
 * wraps the body for the queue. The result must have been made from the same fields, or the body
 * mixes two states. Wages go through oylikHisobi alone, which returns the values to show and the
 * body together.
 */
import type { OylikTanasi, XarajatBogi, XarajatKatalogi, XarajatTanasi } from "@/data/expenses/javoblar";
import { summaYokiXato } from "@/domain/core/butun";
import { tolovTekshir, type XarajatHisoblash, xarajatJami, xarajatJamiXatosi } from "@/domain/core/davr";
import { pulMatn, somniOqi } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { summaTiyin } from "@/domain/trade/summa";
import { type TanlanganToifa, toifaTop, tolovTanloviKorinadimi } from "@/domain/trade/toifaTanlovi";
import type { TolovRejimi } from "@/domain/trade/tolov";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { formaHisobi } from "@/ui/money/formaHisobi";
import type { PulSorovi } from "@/ui/money/pulYozuvi";

// What an expense form makes of its fields. Both looks of the form share it.

export const YANGI_HAMKOR = "__yangi__";
export const BOG_YOPILGAN = "Oldingi partiya yoki poda yopilgan. Xarajat manbasini qayta tanlang.";

export interface XarajatMaydonlari {
  toifaId: string | null;
  hisoblash: XarajatHisoblash;
  /** Null follows the day of the whole app. */
  kun: SanaKalit | null;
  /**
   * This and the other amounts are text as typed, parsed anew at each calculation, so a half-typed
   * value is a legal state.
   */
  jami: string;
  miqdor: string;
  narx: string;
  /** As picked by the user; null leaves the form's own beginning. */
  bog: string | null;
  rejim: TolovRejimi;
  /**
   * Read only while the mode in force is QISMAN; in the other modes leftover text here has no
   * effect.
   */
  hozir: string;
  kassaId: string | null;
  /** `YANGI_HAMKOR` stands for the one named in `yangiNom`. */
  hamkorId: string | null;
  yangiNom: string;
  muddat: SanaKalit | null;
  izoh: string;
}

export const boshXarajat = (toifaId: string | null, hisoblash: XarajatHisoblash): XarajatMaydonlari => ({
  toifaId,
  hisoblash,
  kun: null,
  jami: "",
  miqdor: "",
  narx: "",
  bog: null,
  rejim: "TOLIQ",
  hozir: "",
  kassaId: null,
  hamkorId: null,
  yangiNom: "",
  muddat: null,
  izoh: "",
});

/**
 * A PODA with id 7 gives "PODA:7"; a source without an id gives its bare type. XarajatMuhiti.bog
 * must be in this form, since xarajatHisobi finds the source by comparing these keys.
 */
export const bogKaliti = ({ turi, id }: XarajatBogi): string => (id ? `${turi}:${id}` : turi);

/** The batches and flocks of one direction, and the farm as a whole. */
export function taklifBoglar(boglar: readonly XarajatBogi[], yonalish?: string | null): XarajatBogi[] {
  return boglar.filter(({ turi, podaTuri }) => {
    // The farm as a whole fits every direction, and without a direction nothing is filtered out.
    if (turi === "UMUMIY" || !yonalish) return true;
    // BROYLER is matched by type, any other direction by podaTuri, so a flock of another kind
    // drops out.
    return yonalish === "BROYLER" ? turi === "BROYLER" : turi === "PODA" && podaTuri === yonalish;
  });
}

export interface XarajatMuhiti {
  katalog: XarajatKatalogi;
  boglar: readonly XarajatBogi[];
  bog: string;
  /** Counted by heads or trips when it was opened. */
  birlikli: boolean;
  /** Opened from the money centre, whose amount field reads otherwise. */
  pulda: boolean;
  tolovRuxsati: boolean;
}

export interface XarajatHisobi {
  toifa: TanlanganToifa | null;
  bog: XarajatBogi | null;
  summaTiyin: number | null;
  summaXatosi: string | null;
  /** No right to pay a supplier: all of it becomes a debt. */
  majburiyQarz: boolean;
  tolovTanlanadi: boolean;
  /**
   * The mode in force, which may differ from the one held in the fields.
   */
  rejim: TolovRejimi;
  hozirTiyin: number | null;
  tolovXatosi: string | null;
  qarzTiyin: number | null;
  kassa: XarajatKatalogi["kassalar"][number] | null;
  hamkorNomi?: string;
  tayyor: boolean;
}

function jamisi(m: XarajatMaydonlari, pulda: boolean): Pick<XarajatHisobi, "summaTiyin" | "summaXatosi"> {
  // The money centre's amount brings no reading error of its own, so judging an amount without a
  // sum is left to xarajatJamiXatosi.
  const jami = pulda ? { summaTiyin: summaTiyin(m.jami), xato: null } : somniOqi(m.jami);
  const narx = somniOqi(m.narx);
  const miqdor = maydonniOqi(m.miqdor, 0);
  const kirim = {
    jamiTiyin: jami.summaTiyin,
    birlikNarxTiyin: narx.summaTiyin,
    miqdor: miqdor.ok ? miqdor.qiymat : null,
  };
  // Only the field that the chosen method uses may report a reading error: under JAMI a bad unit
  // price left in the form is ignored. The check of the values comes second, and the sum is worked
  // out only when both pass.
  const xato = (m.hisoblash === "JAMI" ? jami.xato : narx.xato) ?? xarajatJamiXatosi(m.hisoblash, kirim);
  if (xato) return { summaTiyin: null, summaXatosi: xato };
  const hisob = summaYokiXato(() => xarajatJami(m.hisoblash, kirim));
  return { summaTiyin: hisob.summaTiyin, summaXatosi: hisob.xato };
}

export function xarajatHisobi(m: XarajatMaydonlari, s: XarajatMuhiti): XarajatHisobi {
  const toifa = toifaTop(s.katalog, m.toifaId);
  const bog = s.boglar.find((b) => bogKaliti(b) === s.bog) ?? null;
  const { summaTiyin: summa, summaXatosi } = jamisi(m, s.pulda);
  const tolovTanlanadi = tolovTanloviKorinadimi(s.birlikli, m.hamkorId);
  const majburiyQarz = !s.tolovRuxsati && tolovTanlanadi;
  // While the choice is hidden the picked mode doesn't count, so a QARZ picked earlier can't
  // linger: it falls back to TOLIQ. For a sum of 500000, TOLIQ pays 500000 now, QARZ pays 0, and
  // QISMAN pays what the field says.
  const rejim = majburiyQarz ? "QARZ" : tolovTanlanadi ? m.rejim : "TOLIQ";
  const hozir =
    rejim === "QISMAN" ? somniOqi(m.hozir) : { summaTiyin: rejim === "QARZ" ? 0 : summa, xato: null };
  // Without a sum the paid part is null too, even under QARZ, where it would otherwise be 0.
  const hozirTiyin = summa == null ? null : hozir.summaTiyin;
  const tolov = summa == null ? null : tolovTekshir(summa, hozirTiyin);
  const qarzTiyin = tolov?.qarzTiyin ?? null;
  const kassa = formaHisobi(s.katalog.kassalar, m.kassaId);
  // One that is gone meanwhile stays unnamed on the page: the user has to choose again
  const hamkorNomi =
    m.hamkorId === YANGI_HAMKOR
      ? m.yangiNom.trim()
      : s.katalog.hamkorlar.find(({ id }) => id === m.hamkorId)?.nom;
  // For tayyor, a till is needed unless nothing is paid now, and a due date unless nothing is
  // owed. A partner may be left out only when there is no debt and the expense isn't counted by
  // units. A picked partner who is no longer in the catalogue has no name, and that blocks saving
  // as well.
  return {
    toifa,
    bog,
    summaTiyin: summa,
    summaXatosi,
    majburiyQarz,
    tolovTanlanadi,
    rejim,
    hozirTiyin,
    tolovXatosi: hozir.xato ?? tolov?.xato ?? null,
    qarzTiyin,
    kassa,
    hamkorNomi,
    tayyor:
      bog != null &&
      toifa != null &&
      qarzTiyin != null &&
      (hozirTiyin === 0 || kassa != null) &&
      (qarzTiyin === 0 || m.muddat != null) &&
      // A partner who was begun needs a name, even when nothing is owed to him
      (!!hamkorNomi || (m.hamkorId == null && qarzTiyin === 0 && !s.birlikli)),
  };
}

/**
 * The id key is left out altogether when there is none, rather than sent empty.
 */
const bogTanasi = ({ turi, id }: XarajatBogi): XarajatTanasi["bog"] => (id ? { turi, id } : { turi });

/** Null while the form can't be saved. */
export function xarajatTanasi(m: XarajatMaydonlari, h: XarajatHisobi, sana: SanaKalit): XarajatTanasi | null {
  if (!h.tayyor || !h.toifa || !h.bog) return null;
  // The till comes from the resolved h.kassa, not from the raw field, and goes along only when
  // something is paid now. Likewise a due date left from an earlier choice is dropped once there
  // is no debt.
  const tana: XarajatTanasi = {
    toifaId: h.toifa.id,
    sana,
    hisoblash: m.hisoblash,
    tolanganTiyin: h.hozirTiyin,
    kassaId: h.hozirTiyin ? (h.kassa?.id ?? null) : null,
    bog: bogTanasi(h.bog),
    muddat: h.qarzTiyin ? m.muddat : null,
    izoh: m.izoh.trim() || null,
  };
  // Either the total is sent or the quantity with its unit price, never both kinds. The texts are
  // parsed here the same way as in jamisi, so the parts agree with the sum that was shown.
  if (m.hisoblash === "JAMI") tana.jamiTiyin = h.summaTiyin;
  else {
    const miqdor = maydonniOqi(m.miqdor, 0);
    tana.miqdor = miqdor.ok ? miqdor.qiymat : null;
    tana.birlikNarxTiyin = somniOqi(m.narx).summaTiyin;
  }
  if (m.hamkorId === YANGI_HAMKOR) tana.yangiKontragent = m.yangiNom.trim();
  else if (m.hamkorId != null) tana.supplierId = m.hamkorId;
  return tana;
}

/** The write, as the queue takes it. */
export const xarajatSorovi = (h: XarajatHisobi, tana: XarajatTanasi): PulSorovi => ({
  turi: "XARAJAT",
  marshrut: "/xarajat",
  yol: "/xarajat",
  sarlavha: "Xarajat qoralamasi",
  tana,
  summaTiyin: h.summaTiyin,
  qatorlar: [
    { yorliq: "Toifa", qiymat: h.toifa?.nom },
    { yorliq: "Hisob", qiymat: h.hozirTiyin ? h.kassa?.nom : null },
    { yorliq: "Manba", qiymat: h.bog?.nom },
    { yorliq: "Kimga", qiymat: h.hamkorNomi },
    { yorliq: "Miqdor", qiymat: tana.miqdor ? `${tana.miqdor} × ${pulMatn(tana.birlikNarxTiyin)}` : null },
  ],
});

// ——— Wages ———

export interface OylikMaydonlari {
  xodimId: string | null;
  davr: string;
  toifaId: string | null;
  hisoblangan: string;
  rejim: TolovRejimi;
  hozir: string;
  kassaId: string | null;
  muddat: SanaKalit | null;
}

export function oylikHisobi(
  m: OylikMaydonlari,
  { katalog, bog, bugun }: { katalog: XarajatKatalogi; bog: XarajatBogi | null; bugun: SanaKalit },
) {
  // The wage types are the children of the first category marked oylikmi. Until the user picks
  // one, the first child stands in; with no such category toifaId stays null and nothing can be
  // saved.
  const turlar = katalog.toifalar.find((t) => t.oylikmi)?.quyi ?? [];
  const toifaId = m.toifaId ?? turlar[0]?.id ?? null;
  const hisoblangan = somniOqi(m.hisoblangan);
  // A wage of 0 becomes null here, so it counts as not entered and can't be saved.
  const summa = hisoblangan.summaTiyin || null;
  const hozir =
    m.rejim === "QISMAN" ? somniOqi(m.hozir) : { summaTiyin: m.rejim === "QARZ" ? 0 : summa, xato: null };
  const tolov = summa == null ? null : tolovTekshir(summa, hozir.summaTiyin);
  const qoladiTiyin = tolov?.qarzTiyin ?? null;
  const hozirTiyin = hozir.summaTiyin;
  const kassa = formaHisobi(katalog.kassalar, m.kassaId);
  const xodim = katalog.odamlar.find((o) => o.id === m.xodimId) ?? null;
  const tayyor =
    bog != null &&
    xodim != null &&
    toifaId != null &&
    qoladiTiyin != null &&
    (hozirTiyin === 0 || kassa != null) &&
    (qoladiTiyin === 0 || m.muddat != null);
  // TypeScript narrows through the constant tayyor, which is why xodim.id and qoladiTiyin need no
  // null checks inside. The body is null until every condition holds.
  const tana: OylikTanasi | null = tayyor
    ? {
        toifaId,
        sana: bugun,
        davr: m.davr,
        xodimUserId: xodim.id,
        jamiTiyin: summa,
        tolanganTiyin: hozirTiyin,
        kassaId: hozirTiyin ? (kassa?.id ?? null) : null,
        bog: bogTanasi(bog),
        muddat: qoladiTiyin > 0 ? m.muddat : null,
      }
    : null;
  return {
    tana,
    turlar,
    toifaId,
    summaTiyin: summa,
    summaXatosi: hisoblangan.xato,
    hozirTiyin,
    qoladiTiyin,
    kassa,
    xodim,
    tolovXatosi: hozir.xato ?? tolov?.xato ?? null,
  };
}
