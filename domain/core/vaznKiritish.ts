import { BOL, FOIZ, joriyMing, type KalkHolat, KOPAYTIR, tortishHadi } from "./kalkulyator";
import { soatMatni } from "./lahza";
import { MINUS, nuqtali } from "./matn";
import { mingdanBir, yaxlitMing, yaxlitMiqdorMatn } from "./miqdor";
import {
  kunVazniMatni,
  kunVazniXomG,
  VAZN_JOYLARI,
  VAZN_TORTISH_MAX,
  type VaznUsuli,
  vaznCvFoiz,
  vaznMatni,
} from "./olchash";
import { kunOy, soatMinutMi } from "./sana";
import { sonMatn } from "./son";
import type { MeyorRangi, SanaKalit } from "./turlar";
import {
  type Tortish,
  type VaznJoyJismi,
  type VaznQoralama,
  vaznJoyHisobi,
  vaznJoyPostJismi,
  vaznJoyYangila,
  vaznKgMatn,
} from "./vaznQoralama";
import { VAZN_AMAL_MATNI, type VaznOlchovi, vaznAmaldagiOlchovlar, vaznBekormi } from "./vaznTuzatishi";

// ——— Sending ———

export interface VaznYuborishNatijasi {
  q: VaznQoralama;
  yuborildi: number;
  xato: unknown;
}

/**
 * Sends the unsent places one after another and stops at the first that fails. `ozgardi` gets the draft after each,
 * to be stored before the next goes out: a place is never sent twice. It is the draft of the press, so the form takes
 * no typing meanwhile.
 */
export async function vaznJoylarniYubor(
  qoralama: VaznQoralama,
  tirikBosh: number | null,
  yubor: (joy: VaznJoyJismi["joy"], jism: VaznJoyJismi, kalit: string) => Promise<unknown>,
  ozgardi: (q: VaznQoralama) => void,
): Promise<VaznYuborishNatijasi> {
  let q = qoralama;
  let yuborildi = 0;
  for (const { joy, kalit } of qoralama.joylar) {
    const jism = vaznJoyPostJismi(q, joy, tirikBosh);
    if (jism == null) continue;
    try {
      await yubor(joy, jism, kalit);
    } catch (xato) {
      return { q, yuborildi, xato };
    }
    q = vaznJoyYangila(q, joy, { yuborildi: true });
    yuborildi++;
    ozgardi(q);
  }
  return { q, yuborildi, xato: null };
}

export function vaznHammasiYuborildimi(q: VaznQoralama): boolean {
  return q.joylar.every((joy) => joy.yuborildi || vaznJoyHisobi(joy, q.usul).bosmi);
}

/** Something was sent and nothing is left of the rest: what is typed next is another weighing. */
export function vaznTugaganmi(q: VaznQoralama): boolean {
  const yuborilgan = q.yuborilmoqda || q.joylar.some((joy) => joy.yuborildi);
  return q.kalkulyator == null && yuborilgan && vaznHammasiYuborildimi(q);
}

/** Nobody heard how a sending ended: the place that the server has by now did arrive. */
export function vaznYetganiBilan(q: VaznQoralama, olchovlar: readonly VaznOlchovi[]): VaznQoralama {
  if (!q.yuborilmoqda) return q;
  const yetgan = q.joylar.find(({ joy }) => {
    // an open calculator is a change of that place
    const jism = joy === q.kalkulyator?.joy ? null : vaznJoyPostJismi(q, joy);
    return olchovlar.some(
      (o) =>
        o.joy === jism?.joy &&
        o.sana === jism.sana &&
        o.vaqt === jism.vaqt &&
        yaxlitMing(o.jamiVaznKg) === mingdanBir(jism.jamiVaznKg),
    );
  });
  return yetgan ? { ...vaznJoyYangila(q, yetgan.joy, { yuborildi: true }), yuborilmoqda: false } : q;
}

/** What was typed for one method means nothing to the other. Places that were sent keep theirs. */
export function vaznUsulAlmashtir(q: VaznQoralama, usul: VaznUsuli): VaznQoralama {
  if (q.usul === usul) return q;
  const joylar = q.joylar.map((joy) =>
    joy.yuborildi ? joy : { ...joy, bosh: "", jamiMatn: "", tortishlar: [] },
  );
  return { ...q, usul, joylar, kalkulyator: null };
}

// ——— What the server already has for the day ———

export interface YuborilganQator {
  id: string;
  bekor: boolean;
  nom: string;
  kg: string;
  izoh: string;
  tortishlar: { nom: string; kg: string; izoh: string }[];
}

export interface YuborilganOlchov {
  sarlavha: string;
  qiymat: string;
  /** What is sent now adds to a day that was weighed before. */
  qoshimcha: boolean;
  qatorlar: YuborilganQator[];
}

function yuborilganQator(olchov: VaznOlchovi): YuborilganQator {
  const { id, joy, vaqt, kim, tortishlar } = olchov;
  return {
    id,
    bekor: vaznBekormi(olchov),
    nom: VAZN_JOYLARI.find((j) => j.kalit === joy)?.nom ?? "—",
    kg: `${yaxlitMiqdorMatn(olchov.jamiVaznKg)} kg · ${sonMatn(olchov.olchanganBosh)} bosh`,
    izoh: nuqtali(soatMinutMi(vaqt) ? vaqt : null, (kim ?? tortishlar[0]?.kim)?.ism),
    tortishlar: tortishlar.map((t) => ({
      nom: `${t.tartib}-tortish`,
      kg: `${yaxlitMiqdorMatn(t.kg)} kg`,
      izoh: nuqtali(soatMatni(t.vaqt), t.kim?.ism),
    })),
  };
}

export function yuborilganOlchov(
  olchovlar: readonly VaznOlchovi[] | null,
  kunG: number | null,
  q: Pick<VaznQoralama, "sana" | "joylar">,
  bugun: SanaKalit,
): YuborilganOlchov | null {
  const kunniki = olchovlar?.filter((olchov) => olchov.sana === q.sana) ?? [];
  if (kunniki.length === 0) return null;
  const amaldagilar = vaznAmaldagiOlchovlar(kunniki);
  const bormi = amaldagilar.length > 0;
  if (bormi && kunG == null) return null;
  const xomG = kunVazniXomG(amaldagilar);
  return {
    sarlavha: q.sana === bugun ? "bugun o'lchangan" : `${kunOy(q.sana)} o'lchangan`,
    qiymat: bormi ? kunVazniMatni(kunG, xomG) : VAZN_AMAL_MATNI.bekorBelgi,
    qoshimcha: bormi && !q.joylar.some((joy) => joy.yuborildi),
    qatorlar: kunniki.map(yuborilganQator),
  };
}

// ——— The result ———

const CHIP_BELGISI: Partial<Record<MeyorRangi, string>> = { sariq: "! ", qizil: "!! " };

const ishora = (x: number) => (x > 0 ? "+" : x < 0 ? MINUS : "");

export function natijaOstkiMatni(
  meyorG: number | null,
  ortachaG: number | null,
  oldingi: { g: number } | null,
): { meyor: string | null; oldingi: string | null } {
  const meyor = meyorG == null ? null : vaznMatni(meyorG);
  if (oldingi == null) return { meyor, oldingi: null };
  const farq = ortachaG == null ? null : Math.round(ortachaG - oldingi.g);
  const farqMatni = farq == null ? "" : ` (${ishora(farq)}${vaznMatni(Math.abs(farq))})`;
  return { meyor, oldingi: `o'tgan safar ${vaznMatni(oldingi.g)}${farqMatni}` };
}

export function natijaChipMatni(holat: MeyorRangi | null, ogishFoiz: number | null): string | null {
  if (ogishFoiz == null) return null;
  const belgi = (holat && CHIP_BELGISI[holat]) ?? "";
  return `${belgi}${ishora(ogishFoiz)}${sonMatn(Math.abs(ogishFoiz), 1)}%`;
}

/** The chip in words, for screen readers. */
export function ogishChipMatni(holat: MeyorRangi | null, ogishFoiz: number | null): string | null {
  if (ogishFoiz == null) return null;
  if (holat === "yashil" || ogishFoiz === 0) return "me'yorda";
  const foiz = `${sonMatn(Math.abs(ogishFoiz), 1)}%`;
  return ogishFoiz < 0 ? `▼ ${foiz} past` : `▲ ${foiz} yuqori`;
}

/** The number is drawn large, its unit small. */
export function vaznSonBirlik(matn: string): { son: string; birlik: string } {
  const oraliq = matn.lastIndexOf(" ");
  const birlik = matn.slice(oraliq + 1);
  return oraliq >= 0 && (birlik === "g" || birlik === "kg")
    ? { son: matn.slice(0, oraliq), birlik }
    : { son: matn, birlik: "" };
}

// ——— The calculator of a place ———

export interface TortishQatori {
  nom: string;
  kg: string;
  izoh: string;
  /** What was typed, when it was a sum. */
  had: string | null;
}

export function tortishQatorlari(
  tortishlar: readonly Tortish[],
  kim: string | null,
): { qatorlar: TortishQatori[]; jami: string; jamiYorliq: string; pastki: string } {
  const ifodami = (had: string) => [MINUS, KOPAYTIR, BOL, FOIZ].some((belgi) => had.includes(belgi));
  const qatorlar = tortishlar.map((t, i) => {
    const had = tortishHadi(t);
    return {
      nom: `${i + 1}-tortish`,
      kg: `${vaznKgMatn(t.ming)} kg`,
      izoh: nuqtali(soatMatni(t.vaqt), kim),
      had: ifodami(had) ? had : null,
    };
  });
  const jamiMing = tortishlar.reduce((jami, t) => jami + t.ming, 0);
  return {
    qatorlar,
    jami: `${vaznKgMatn(jamiMing)} kg`,
    jamiYorliq: `Jami · ${tortishlar.length} tortish`,
    pastki: nuqtali("kalkulyator", soatMatni(tortishlar.at(-1)?.vaqt), kim),
  };
}

export function kalkOstkiMatni(usul: VaznUsuli, joyNom: string, bosh: string): string {
  if (usul === "YAKKA") return `${joyNom} · har jo'ja alohida`;
  const boshMatni = bosh.trim();
  return [joyNom, "jami kg", ...(boshMatni ? [`${boshMatni} bosh`] : [])].join(" · ");
}

/** Where every weighing is one bird: their number, mean and evenness, the one being typed included. */
export function kalkDonalabMatni({ tortishlar, joriy }: KalkHolat): {
  bosh: number;
  ortacha: string;
  cvFoiz: number | null;
} {
  const mingliklar = tortishlar.map((t) => t.ming);
  const yozilayotgan = joriyMing(joriy);
  if (yozilayotgan != null && mingliklar.length < VAZN_TORTISH_MAX) mingliklar.push(yozilayotgan);
  const bosh = mingliklar.length;
  const jamiMing = mingliklar.reduce((jami, ming) => jami + ming, 0);
  return {
    bosh,
    ortacha: vaznMatni(bosh === 0 ? null : jamiMing / bosh),
    cvFoiz: vaznCvFoiz(mingliklar.map((ming) => ming / 1000)),
  };
}
