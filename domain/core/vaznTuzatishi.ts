import { mingdanBir, mingdanBirdanMiqdor, miqdorMatn, yaxlitMing, yaxlitMiqdorMatn } from "./miqdor";
import { kunVazniMatni, tortishlarNamunasi, type VaznJoyi, type VaznUsuli } from "./olchash";
import { vaznNamunasiXatosi } from "./partiya";
import { kiritilganmi, kiritilganQiymat, musbatmi, sonMatn } from "./son";
import type { SanaKalit } from "./turlar";
import type { BekorTanasi, YozuvIzi } from "./yozuvAmali";
import { bekorSababXatosi } from "./yozuvHolati";

/** One single weighing of a saved measurement. */
export interface OlchovTortishi {
  tartib: number;
  kg: number | string;
  vaqt?: string | null;
  kim?: { ism: string } | null;
}

/** A saved weight measurement, as the server gives it. */
export interface VaznOlchovi {
  id: string;
  sana: SanaKalit;
  /** HH:MM */
  vaqt: string | null;
  joy: VaznJoyi | (string & {});
  usul: VaznUsuli | "AVTOMAT";
  /** A number or a decimal text, like each weighing. */
  jamiVaznKg: number | string;
  olchanganBosh: number;
  bekor: boolean;
  kim: { ism: string } | null;
  /** Empty when only the total was entered. */
  tortishlar: readonly OlchovTortishi[];
}

/** Fewest letters of a correction's reason. */
export const VAZN_SABAB_MIN = 3;

export const VAZN_AMAL_MATNI = {
  tahrir: "Xato ketdi — tuzataman",
  tahrirIzoh: "Raqam adashgan bo'lsa. Eskisi tarixda qoladi",
  ochirish: "Bu o'lchov keraksiz — o'chiraman",
  ochirishIzoh: "Boshqa xonada tortilgan yoki ikki marta yozilgan bo'lsa",
  tahrirSarlavha: "To'g'ri sonni yozing",
  ochirishSarlavha: "O'lchovni o'chiramiz",
  ochirishTushuntirish:
    "Ro'yxatda chizilgan bo'lib turadi, lekin kun o'rtachasiga kirmaydi. Qaytarib bo'lmaydi.",
  sababTahrir: "Nima xato ketdi?",
  sababOchirish: "Nega o'chiramiz?",
  sababTahrirMisol: "Masalan: 1,8 o'rniga 18 yozibman",
  sababOchirishMisol: "Masalan: qo'shni xonadagi qafas edi",
  tahrirSavol: "Shu sonlarga almashtiramizmi?",
  ochirishSavol: "Bu o'lchovni o'chiramizmi? Izi qoladi",
  tahrirTasdiq: "Ha, almashtir",
  ochirishTasdiq: "Ha, o'chir",
  xavfsiz: "Yo'q, qolsin",
  davom: "Davom",
  yopish: "Yopish",
  bekorBelgi: "o'chirilgan",
  bekorHolat: "O'chirilgan — kun o'rtachasiga kirmaydi",
  yopiqPartiya: "Partiya yopilgan — o'lchovni endi o'zgartirib bo'lmaydi",
} as const;

export function vaznBekormi({ bekor }: Pick<VaznOlchovi, "bekor">): boolean {
  return bekor;
}

export function vaznAmaldagiOlchovlar<T extends Pick<VaznOlchovi, "bekor">>(olchovlar: readonly T[]): T[] {
  return olchovlar.filter((olchov) => !vaznBekormi(olchov));
}

export function vaznTortishlimi({ tortishlar }: Pick<VaznOlchovi, "tortishlar">): boolean {
  return tortishlar.length > 0;
}

/** Where every bird was weighed alone, the heads are the number of weighings. */
export function vaznBoshTahrirlanadimi(olchov: Pick<VaznOlchovi, "usul" | "tortishlar">): boolean {
  return !(olchov.usul === "YAKKA" && vaznTortishlimi(olchov));
}

/** Unrounded grams a head. */
export function vaznOrtachaG(jamiKg: number | string, bosh: number): number | null {
  return musbatmi(bosh) ? yaxlitMing(jamiKg) / bosh : null;
}

export function vaznOrtachaMatni(g: number | null): string {
  return kunVazniMatni(g == null ? null : Math.round(g), g);
}

export interface VaznXulosasi {
  bosh: number;
  jamiKg: number | string;
  ortachaG: number | null;
}

export function vaznOlchovSatri({ jamiKg, bosh, ortachaG }: VaznXulosasi): string {
  return `${yaxlitMiqdorMatn(jamiKg)} kg · ${sonMatn(bosh)} bosh · ${vaznOrtachaMatni(ortachaG)}`;
}

// ——— The correction ———

export interface VaznTahriri {
  bosh: string;
  jami: string;
  /** One text for each single weighing of the measurement. */
  tortishlar: string[];
}

export function vaznTahrirBoshlangich(
  olchov: Pick<VaznOlchovi, "olchanganBosh" | "jamiVaznKg" | "tortishlar">,
): VaznTahriri {
  return {
    bosh: String(olchov.olchanganBosh),
    jami: yaxlitMiqdorMatn(olchov.jamiVaznKg),
    tortishlar: olchov.tortishlar.map((t) => yaxlitMiqdorMatn(t.kg)),
  };
}

/** The form's fields that were typed into; a single weighing goes by its place among them. */
export type VaznYozilgani = Readonly<Partial<Record<"bosh" | "jami" | number, string>>>;

/** The other fields follow the record: somebody else may correct it, too, while the form is open. */
export function vaznTahriri(
  olchov: Parameters<typeof vaznTahrirBoshlangich>[0],
  yozilgan: VaznYozilgani,
): VaznTahriri {
  const { bosh, jami, tortishlar } = vaznTahrirBoshlangich(olchov);
  return {
    bosh: yozilgan.bosh ?? bosh,
    jami: yozilgan.jami ?? jami,
    tortishlar: tortishlar.map((kg, i) => yozilgan[i] ?? kg),
  };
}

export interface VaznTuzatishTanasi {
  olchanganBosh?: number;
  jamiVaznKg?: number;
  tortishlar?: { tartib: number; kg: number }[];
  oldingi: Pick<VaznOlchovi, "olchanganBosh" | "jamiVaznKg">;
  sabab: string;
}

export interface VaznTuzatishHolati {
  tayyor: boolean;
  xato: string | null;
  turi: "qiymat" | "ozgarmadi" | "sabab" | null;
  /** The measurement as it would be. */
  keyin: VaznXulosasi | null;
  tana: VaznTuzatishTanasi | null;
}

type OlchovQiymatlari = Pick<VaznOlchovi, "usul" | "olchanganBosh" | "jamiVaznKg" | "tortishlar">;
type Forma = VaznTahriri & { olchov: OlchovQiymatlari; sabab: string };

/** A typed number, or the message about it. */
function oqi(matn: string, kasr: number, nom: string, bosh: string): number | string {
  const oqildi = kiritilganQiymat(matn, kasr);
  if (!oqildi.ok) return `${nom}: ${oqildi.xato}`;
  return oqildi.qiymat ?? bosh;
}

interface Yangi {
  bosh: number;
  jamiMing: number;
  /** Empty without single weighings. */
  tortishlar: number[];
}

function tortishlarniOqi({ olchov, ...forma }: Forma, bosh: number): Yangi | string {
  const tortishlar: number[] = [];
  for (const i of olchov.tortishlar.keys()) {
    const nom = `${i + 1}-tortish`;
    const kg = oqi(forma.tortishlar[i] ?? "", 3, nom, `${nom} bo'sh qoldi`);
    if (typeof kg === "string") return kg;
    tortishlar.push(kg);
  }
  const yakka = olchov.usul === "YAKKA";
  const namuna = tortishlarNamunasi(tortishlar, null, yakka ? null : bosh, yakka ? "YAKKA" : "GURUH");
  if (!namuna.ok) return namuna.xato;
  return { bosh: namuna.olchanganBosh ?? bosh, jamiMing: namuna.jamiMing, tortishlar };
}

/** What the form says the measurement should be, or the first thing wrong with it. */
function yangiQiymatlar(forma: Forma): Yangi | string {
  const { olchov } = forma;
  const bosh = vaznBoshTahrirlanadimi(olchov)
    ? oqi(forma.bosh, 0, "Bosh", "Necha bosh tortildi — yozing")
    : olchov.olchanganBosh;
  if (typeof bosh === "string") return bosh;
  let yangi: Yangi | string;
  if (vaznTortishlimi(olchov)) yangi = tortishlarniOqi(forma, bosh);
  else {
    const jami = oqi(forma.jami, 3, "Jami kg", "Jami necha kg — yozing");
    yangi = typeof jami === "string" ? jami : { bosh, jamiMing: mingdanBir(jami), tortishlar: [] };
  }
  if (typeof yangi === "string") return yangi;
  // a correction isn't measured against today's live heads
  return vaznNamunasiXatosi(yangi.bosh, mingdanBirdanMiqdor(yangi.jamiMing), yangi.bosh) ?? yangi;
}

/** Judges the correction form: its first fault, what the measurement would become, and the body once it is ready. */
export function vaznTuzatishHolati(forma: Forma): VaznTuzatishHolati {
  const { olchov } = forma;
  const yangi = yangiQiymatlar(forma);
  if (typeof yangi === "string") {
    return { tayyor: false, xato: yangi, turi: "qiymat", keyin: null, tana: null };
  }
  const { bosh } = yangi;
  const jamiKg = mingdanBirdanMiqdor(yangi.jamiMing);
  const keyin = { bosh, jamiKg, ortachaG: vaznOrtachaG(jamiKg, bosh) };
  const rad = (turi: "ozgarmadi" | "sabab", xato: string) => ({
    tayyor: false,
    xato,
    turi,
    keyin,
    tana: null,
  });

  const boshOzgardi = bosh !== olchov.olchanganBosh;
  const jamiOzgardi = yangi.jamiMing !== yaxlitMing(olchov.jamiVaznKg);
  const tortishOzgardi = yangi.tortishlar.some(
    (kg, i) => mingdanBir(kg) !== yaxlitMing(olchov.tortishlar[i]!.kg),
  );
  if (!boshOzgardi && !jamiOzgardi && !tortishOzgardi) {
    return rad("ozgarmadi", "Sonlar o'sha-o'sha — hech narsa o'zgarmadi");
  }
  const sabab = forma.sabab.trim();
  if (sabab.length < VAZN_SABAB_MIN) {
    return rad("sabab", `Nima xato ketganini yozing (kamida ${VAZN_SABAB_MIN} harf)`);
  }
  const tana: VaznTuzatishTanasi = {
    oldingi: { olchanganBosh: olchov.olchanganBosh, jamiVaznKg: olchov.jamiVaznKg },
    sabab,
  };
  if (boshOzgardi && vaznBoshTahrirlanadimi(olchov)) tana.olchanganBosh = bosh;
  if (vaznTortishlimi(olchov)) {
    tana.tortishlar = yangi.tortishlar.map((kg, i) => ({ tartib: olchov.tortishlar[i]!.tartib, kg }));
  } else if (jamiOzgardi) tana.jamiVaznKg = jamiKg;
  return { tayyor: true, xato: null, turi: null, keyin, tana };
}

export function vaznBekorHolati(sababMatni: string): {
  tayyor: boolean;
  xato: string | null;
  tana: BekorTanasi | null;
} {
  const sabab = sababMatni.trim();
  const xato = sabab === "" ? "Nega o'chirayotganingizni yozing" : bekorSababXatosi(sabab);
  return { tayyor: xato == null, xato, tana: xato == null ? { sabab } : null };
}

// ——— The history ———

type IzQiymati = YozuvIzi["oldingi"];

function kgMatni(qiymat: IzQiymati): string {
  const kg = qiymat == null || qiymat === "" ? null : Number(qiymat);
  return kiritilganmi(kg) ? `${yaxlitMiqdorMatn(kg)} kg` : "—";
}

function tortishlarMatni(qiymat: IzQiymati): string {
  if (qiymat == null || qiymat === "") return "";
  try {
    const kglar: unknown = JSON.parse(String(qiymat));
    if (!Array.isArray(kglar) || !kglar.every((kg) => typeof kg === "number")) return "—";
    return kglar.map(miqdorMatn).join(" · ");
  } catch {
    return "—";
  }
}

/** What one correction or the void changed. */
export function vaznIzMatni({
  turi,
  maydon,
  oldingi,
  yangi,
}: Pick<YozuvIzi, "turi" | "maydon" | "oldingi" | "yangi">): string {
  if (turi === "BEKOR") return `${kgMatni(oldingi)} edi — o'chirildi`;
  const xom = (qiymat: IzQiymati) => String(qiymat ?? "—");
  switch (maydon) {
    case "olchanganBosh":
      return `Bosh: ${xom(oldingi)} → ${xom(yangi)}`;
    case "jamiVaznKg":
      return `Jami: ${kgMatni(oldingi)} → ${kgMatni(yangi)}`;
    case "tortishlar":
      return `Tortishlar: ${tortishlarMatni(oldingi)} → ${tortishlarMatni(yangi)}`;
    default:
      return `${xom(oldingi)} → ${xom(yangi)}`;
  }
}
