import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { HamkorHujjatTuri, HamkorKartasi, HamkorKind, HamkorQatori } from "@/data/money/hamkorJavoblari";
import type { KreditorlarRoyxati } from "@/data/money/javoblar";
import type { TaminotchiTolovTanasi } from "@/data/money/tanalar";
import type { SanaKalit } from "@/domain/core/turlar";
import { taminotchiKartaHolati } from "@/domain/trade/hujjatBiriktirish";
import { hisobMablagPrevyu, type PulHisobi } from "@/domain/trade/mablag";
import { pulSom, summaTiyin } from "@/domain/trade/summa";
import { hisobChiqimXatosi, taminotchiTolovPrevyu } from "@/domain/trade/tolov";
import { formaHisobi } from "@/ui/money/formaHisobi";
import type { PulSorovi } from "@/ui/money/pulYozuvi";
import type { SanaIzoh } from "./sanaIzoh";

/** A party in one text: a supplier's record, or a customer's that also supplies. */
export const hamkorKaliti = (kind: HamkorKind, id: string): string => `${kind}:${id}`;

export function kalitQismlari(kalit: string | null): { kind: HamkorKind; id: string } | null {
  if (kalit == null) return null;
  return { kind: kalit.startsWith("t:") ? "t" : "m", id: kalit.slice(2) };
}

/** Whether the card is the chosen party's; while another one's is still there, it isn't. */
function kartaMosmi(
  karta: HamkorKartasi | null,
  tanlangan: { kind: HamkorKind; id: string } | null,
): boolean {
  if (!karta || !tanlangan) return false;
  if (tanlangan.kind === "t") return karta.taminotchi?.supplierId === tanlangan.id;
  return karta.kind === "m" && karta.id === tanlangan.id;
}

const HUJJAT_TURI_NOMI: Record<HamkorHujjatTuri, string> = {
  OPENING: "Boshlangʻich",
  PURCHASE: "Xarid",
  SALE: "Sotuv",
  EXPENSE: "Xarajat",
};

export const hujjatNomi = ({ raqam, tur }: { raqam: string; tur: HamkorHujjatTuri }): string =>
  [raqam, HUJJAT_TURI_NOMI[tur]].filter(Boolean).join(" • ");

export interface TaminotchiMaydonlari extends SanaIzoh {
  avansmi: boolean;
  /** A `hamkorKaliti`. */
  kalit: string | null;
  hujjatId: string | null;
  xom: string;
  hisobId: string | null;
}

interface Manba {
  /** Of the party that the form was opened for. */
  boshKalit: string | null;
  kreditorlar: KreditorlarRoyxati;
  /** All suppliers; only an advance asks for them. */
  hamkorlar: readonly HamkorQatori[];
  /** As loaded, whoever's it is. */
  karta: HamkorKartasi | null;
  kartaHolati: YuklashNatijasi<unknown>["holat"];
  /** The last document that the form showed as chosen. */
  korilganHujjat?: string | null;
  hisoblar: readonly PulHisobi[];
  hisobKeshi: { yangi: boolean };
}

/** Whom a payment can go to: those who are owed something, or for an advance every supplier. */
function oluvchilar(m: TaminotchiMaydonlari, s: Manba, karta: HamkorKartasi | null) {
  const royxat: { id: string; matn: string; izoh?: string }[] = m.avansmi
    ? s.hamkorlar
        .filter((h) => h.turi !== "MIJOZ")
        .map((h) => ({
          id: hamkorKaliti(h.kind, h.id),
          matn: h.nom,
          izoh: h.beriladiTiyin ? `Qarz: ${pulSom(h.beriladiTiyin)}` : undefined,
        }))
    : s.kreditorlar.taminotchi.royxat
        .filter((t) => t.qarzTiyin > 0)
        .map((t) => ({ id: hamkorKaliti("t", t.id), matn: t.nom, izoh: pulSom(t.qarzTiyin) }));
  if (karta && m.kalit != null && m.kalit === s.boshKalit && !royxat.some(({ id }) => id === m.kalit))
    royxat.push({ id: m.kalit, matn: karta.nom });
  return royxat;
}

/** Everything that the payment form works out of its fields and its loads. */
export function taminotchiTolovi(m: TaminotchiMaydonlari, s: Manba) {
  const tanlangan = kalitQismlari(m.kalit);
  const karta = kartaMosmi(s.karta, tanlangan) ? s.karta : null;
  const tomon = karta?.taminotchi ?? null;
  const hujjatlar = tomon?.hujjatlar ?? null;
  const kimlar = oluvchilar(m, s, karta);
  const hisob = formaHisobi(s.hisoblar, m.hisobId);

  const summa = summaTiyin(m.xom);
  const summaBor = summa != null && summa > 0;
  const hujjat = hujjatlar?.find(({ id }) => id === m.hujjatId) ?? null;
  /** Another phone has paid it meanwhile: the money goes to no other one until the user says so. */
  const hujjatYopildi = !!hujjatlar && !hujjat && m.hujjatId != null && m.hujjatId === s.korilganHujjat;
  const prevyu =
    m.avansmi || summa == null || !hujjatlar
      ? null
      : taminotchiTolovPrevyu(hujjatlar, summa, hujjatYopildi ? m.hujjatId : (hujjat?.id ?? null));
  const royxatda = s.hamkorlar.find((h) => hamkorKaliti(h.kind, h.id) === m.kalit);
  /** What is owed to him is paid before an advance. */
  const ochiqQarz = m.avansmi ? ((tomon ?? royxatda)?.beriladiTiyin ?? 0) : 0;
  const kam = hisobMablagPrevyu(s.hisoblar, hisob?.id ?? null, summa, s.hisobKeshi);
  const yuk = m.avansmi
    ? null
    : taminotchiKartaHolati({
        tanlangan: tanlangan != null,
        holat: s.kartaHolati,
        kartaBor: karta != null,
        supplierMalum: tanlangan?.kind === "t",
        hujjatTanlangan: m.hujjatId != null,
      });
  const supplierId = tanlangan?.kind === "t" ? tanlangan.id : (tomon?.supplierId ?? null);
  const summaXatosi = summa == null ? null : (hisobChiqimXatosi(summa) ?? prevyu?.xato ?? null);
  const taqsimlanadi = m.avansmi
    ? ochiqQarz <= 0
    : yuk?.fifo === true || (prevyu != null && prevyu.xato == null);
  return {
    kimlar,
    hisob,
    summa,
    summaBor,
    hujjatlar,
    hujjat,
    hujjatYopildi,
    ochiqQarz,
    kam,
    yuk,
    supplierId,
    summaXatosi,
    kimNomi: kimlar.find(({ id }) => id === m.kalit)?.matn ?? karta?.nom ?? null,
    jamiQarz: hujjatlar?.reduce((jami, h) => jami + Math.max(0, h.qarzTiyin), 0) ?? null,
    qoladi: prevyu && prevyu.xato == null ? prevyu.qoladiTiyin : null,
    tayyor: supplierId != null && hisob != null && kam == null && summaBor && taqsimlanadi,
  };
}

/** The body of the write. */
export function taminotchiTanasi(
  m: TaminotchiMaydonlari,
  { summa, hisob, hujjat, yuk }: ReturnType<typeof taminotchiTolovi>,
  bugun: SanaKalit,
): TaminotchiTolovTanasi {
  const izoh = m.izoh.trim() || null;
  const [sana, kassaId] = [m.kun ?? bugun, hisob?.id];
  if (m.avansmi) return { sabab: "AVANS", summaTiyin: summa, kassaId, sana, izoh };
  const tana = { sana, summaTiyin: summa, kassaId, avansga: false, izoh } as const;
  return yuk?.fifo ? tana : { hujjatId: hujjat?.id ?? null, ...tana };
}

export const TAMINOTCHI_QARZI = "Yetkazib beruvchi qarzi";

/** The write, as the queue takes it. */
export const taminotchiSorovi = (
  m: TaminotchiMaydonlari,
  t: ReturnType<typeof taminotchiTolovi>,
  bugun: SanaKalit,
): PulSorovi => ({
  turi: "TOLOV",
  marshrut: "/taminotchi/:id/tolov",
  yol: `/taminotchi/${t.supplierId}/tolov`,
  sarlavha: m.avansmi ? "Avans qoralamasi" : "Toʻlov qoralamasi",
  tana: taminotchiTanasi(m, t, bugun),
  summaTiyin: t.summa,
  qatorlar: [
    { yorliq: "Kimga", qiymat: t.kimNomi },
    { yorliq: "Hisob", qiymat: t.hisob?.nom },
    { yorliq: "Sabab", qiymat: m.avansmi ? "Avans" : TAMINOTCHI_QARZI },
    { yorliq: "Hujjat", qiymat: m.avansmi ? null : t.hujjat?.raqam },
  ],
});
