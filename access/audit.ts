/*
 * Turns stored audit events into Uzbek text and groups history rows by day. An event comes with
 * its type, the record before, the record after and an optional name; the records are unknown
 * data, so values are checked before they go into the text. One function gives the whole sentence,
 * another gives it as heading, detail and amount, and each hands over to the other the types that
 * it doesn't build itself. Day names depend on the date passed in as today. No state is kept
 * between calls.
 */
import { istalganLahza } from "@/domain/core/lahza";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh, mahalliySoat, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { PUL_VAKOLATLARI } from "./pulVakolati";
import { ROL_NOMLARI, RUXSAT_NOMLARI } from "./ruxsat";

type Yozuv = Readonly<Record<string, unknown>>;

/** Audit records come as they were stored; anything but a plain record counts as empty. */
function yozuvOl(x: unknown): Yozuv {
  return typeof x === "object" && x != null && !Array.isArray(x) ? (x as Yozuv) : {};
}
const matnOl = (x: unknown) => (typeof x === "string" ? x : null);
/**
 * Object.hasOwn keeps inherited names out: for "constructor" a plain lookup would find a function,
 * while this gives the key back as text.
 */
const nomOl = (jadval: Readonly<Record<string, string>>, kalit: string) =>
  Object.hasOwn(jadval, kalit) ? (jadval[kalit] as string) : kalit;
const summaMatni = (tiyin: number) => pulMatn(tiyin, "soʻm");
/**
 * Amounts are whole tiyin. A fraction, a numeric string or a number beyond the safe integer range
 * gives null, and the text then goes without an amount.
 */
const summaOl = (x: unknown) => (Number.isSafeInteger(x) ? (x as number) : null);

const ODDIY: Readonly<Record<string, string>> = {
  KIRISH: "Ilovaga kirdi",
  KIRISH_XATO: "Kirishda parol noto'g'ri",
  XODIM_YARATILDI: "Xodim yaratildi",
  TAKLIF_QABUL: "Taklif orqali qo'shildi",
  XODIM_RUXSAT: "Ruxsatlar o'zgartirildi",
  PAROL: "Parolini almashtirdi",
  PROFIL: "Profilini tahrirladi",
  FARQ_TASDIQ: "Sverka farqi tasdiqlandi",
};

/**
 * A key that is present in the new record counts as a change, even with an empty value. Only the
 * role shows its values: {} and { rol: "HISOBCHI", ism: "" } give "Tahrirlandi: ism o'zgardi, rol:
 * — → Hisobchi".
 */
function xodimTahriri(oldin: Yozuv, keyin: Yozuv): string {
  const rol = matnOl(keyin.rol);
  const eskiRol = matnOl(oldin.rol);
  const ozgarishlar = [
    "ism" in keyin && "ism o'zgardi",
    "login" in keyin && "login o'zgardi",
    rol != null && `rol: ${eskiRol == null ? "—" : nomOl(ROL_NOMLARI, eskiRol)} → ${nomOl(ROL_NOMLARI, rol)}`,
    "ruxsatlar" in keyin && "ruxsatlar o'zgardi",
    "farmIds" in keyin && "fermalar o'zgardi",
  ].filter(Boolean);
  return ozgarishlar.length > 0 ? `Tahrirlandi: ${ozgarishlar.join(", ")}` : "Tahrirlandi";
}

/** One recorded event as a sentence, word for word as the server writes it. */
export function auditMatni(
  turi: string,
  oldingi: unknown,
  keyingi: unknown,
  nom: string | null = null,
): string {
  const keyin = yozuvOl(keyingi);
  // An empty reason is dropped like a missing one, so that no bare colon is left at the end.
  const sabab = matnOl(keyin.sabab) ? `: ${keyin.sabab}` : "";
  const tuzatish = matnOl(keyin.tuzatish) == null ? "" : ` (${keyin.tuzatish})`;
  switch (turi) {
    case "PAROL_YANGILANDI":
      return keyin.almashtirsin === true
        ? "Parol yangilandi (birinchi kirishda almashtiradi)"
        : "Parol yangilandi";
    case "XODIM_HOLAT":
      // Only a stored true reads as reactivated, so an empty record reads as stopped. HISOB_ARXIV
      // leans the other way: there only a stored false reads as archived.
      return keyin.active === true ? "Qayta faollashtirildi" : "Kirish to'xtatildi";
    case "XODIM_TAHRIR":
      return xodimTahriri(yozuvOl(oldingi), keyin);
    case "HISOB_YARATILDI": {
      const hisob = matnOl(keyin.nom) ?? nom;
      return hisob ? `Pul hisobi ochildi: «${hisob}»` : "Pul hisobi ochildi";
    }
    case "HISOB_ARXIV": {
      const holat = keyin.active === false ? "Pul hisobi arxivlandi" : "Pul hisobi arxivdan qaytarildi";
      return nom ? `${holat}: «${nom}»` : holat;
    }
    case "OY_YOPISH":
      return matnOl(keyin.oy) == null ? "Oy yopildi" : `Oy yopildi: ${keyin.oy}`;
    case "OY_OCHISH":
      return matnOl(keyin.oy) == null ? "Oy qayta ochildi" : `Oy qayta ochildi: ${keyin.oy}`;
    case "PUL_BEKOR":
      return `Pul amali bekor qilindi${tuzatish}${sabab}`;
    case "SOTUV_BEKOR": {
      const raqam = matnOl(keyin.raqam) == null ? "" : `: ${keyin.raqam}`;
      return `Sotuv bekor qilindi${raqam}${tuzatish}${sabab}`;
    }
    case "BOSHLANGICH_KIRITILDI": {
      const ism = nom?.trim();
      const summa = summaOl(keyin.summaTiyin);
      return `Boshlangʻich qoldiq kiritildi${ism ? `: ${ism}` : ""}${summa == null ? "" : ` — ${summaMatni(summa)}`}`;
    }
    case "PUL_RUXSAT":
    case "HISOB_TAHRIR": {
      // Both types must keep a case of their own in pulAmalQismlari: its default calls auditMatni,
      // and the two would then call each other without end.
      const { sarlavha, tafsil } = pulAmalQismlari(turi, oldingi, keyingi, nom);
      if (tafsil == null) return sarlavha;
      // A heading with a name already has its colon, so the detail follows a dash: "Pul hisobi
      // tahrirlandi: «K» — nom «A» → «B»". Without a name the colon introduces the detail.
      return `${sarlavha}${sarlavha.includes(": ") ? " — " : ": "}${tafsil}`;
    }
    default:
      return nomOl(ODDIY, turi);
  }
}

export interface PulAmalQismlari {
  sarlavha: string;
  tafsil: string | null;
  summaTiyin: number | null;
}

/**
 * For rekvizit, a key present with null means cleared and a missing key means untouched.
 * manfiyRuxsat is compared with both true and false, so its absence adds nothing.
 */
function hisobOzgarishlari(oldin: Yozuv, keyin: Yozuv): string | null {
  const nom = matnOl(keyin.nom);
  const eskiNom = matnOl(oldin.nom);
  const ozgarishlar = [
    nom != null && (eskiNom == null ? `nom «${nom}»` : `nom «${eskiNom}» → «${nom}»`),
    "masulUserId" in keyin && "masʻul oʻzgardi",
    "rekvizit" in keyin && (keyin.rekvizit == null ? "rekvizitlar tozalandi" : "rekvizitlar oʻzgardi"),
    keyin.manfiyRuxsat === true && "minusga ruxsat yoqildi",
    keyin.manfiyRuxsat === false && "minusga ruxsat oʻchirildi",
  ].filter(Boolean);
  return ozgarishlar.join(", ") || null;
}

export function pulAmalQismlari(
  turi: string,
  oldingi: unknown,
  keyingi: unknown,
  nom: string | null = null,
): PulAmalQismlari {
  const ism = nom?.trim() ?? "";
  switch (turi) {
    case "PUL_RUXSAT":
      return {
        sarlavha: `Pul ruxsatlari oʻzgartirildi${ism ? `: ${ism}` : ""}`,
        tafsil: pulRuxsatFarqi(oldingi, keyingi),
        summaTiyin: null,
      };
    case "HISOB_TAHRIR":
      return {
        sarlavha: `Pul hisobi tahrirlandi${ism ? `: «${ism}»` : ""}`,
        tafsil: hisobOzgarishlari(yozuvOl(oldingi), yozuvOl(keyingi)),
        summaTiyin: null,
      };
    // With a name, the name becomes the heading and the amount stays a number: " Ali " with 150000
    // gives "Ali", "Boshlangʻich" and 150000. auditMatni builds its own sentence for this type.
    case "BOSHLANGICH_KIRITILDI":
      return {
        sarlavha: ism || "Boshlangʻich qoldiq kiritildi",
        tafsil: ism ? "Boshlangʻich" : null,
        summaTiyin: summaOl(yozuvOl(keyingi).summaTiyin),
      };
    default:
      return { sarlavha: auditMatni(turi, oldingi, keyingi, nom), tafsil: null, summaTiyin: null };
  }
}

function ruxsatlarOl(x: unknown): string[] {
  const { ruxsatlar } = yozuvOl(x);
  // A damaged record gives an empty list; entries that aren't strings and repeats are dropped.
  return Array.isArray(ruxsatlar) ? [...new Set(ruxsatlar.filter((k) => typeof k === "string"))] : [];
}

function ruxsatNomi(kalit: string): string {
  const vakolat = PUL_VAKOLATLARI.find((v) => v.kalit === kalit);
  // The apostrophe is replaced only in names from RUXSAT_NOMLARI, the fallback when
  // PUL_VAKOLATLARI lacks the key.
  return vakolat?.nom ?? nomOl(RUXSAT_NOMLARI, kalit).replaceAll("'", "ʻ");
}

/** What was switched on and off between two permission lists; null when nothing. */
export function pulRuxsatFarqi(oldingi: unknown, keyingi: unknown): string | null {
  const oldin = ruxsatlarOl(oldingi);
  const keyin = ruxsatlarOl(keyingi);
  // Keys switched on come first, then those switched off; an empty join becomes null.
  return (
    [
      ...keyin.filter((k) => !oldin.includes(k)).map((k) => `${ruxsatNomi(k)} yoqildi`),
      ...oldin.filter((k) => !keyin.includes(k)).map((k) => `${ruxsatNomi(k)} oʻchirildi`),
    ].join(", ") || null
  );
}

function kunNomi(sana: string, bugun: string): string | null {
  if (sana === bugun) return "Bugun";
  return sana === kunQosh(bugun, -1) ? "Kecha" : null;
}

export interface TarixGuruhi<T> {
  sana: string;
  sarlavha: string;
  qatorlar: T[];
}

/** Runs of rows with one date; the rows keep their order. */
export function tarixGuruhlari<T extends { sana: string }>(
  qatorlar: readonly T[],
  bugun: string,
): TarixGuruhi<T>[] {
  const guruhlar: TarixGuruhi<T>[] = [];
  for (const qator of qatorlar) {
    // Only the last group is looked at, so rows must arrive sorted by date, or one date gets
    // several groups.
    const oxirgi = guruhlar.at(-1);
    if (oxirgi?.sana === qator.sana) oxirgi.qatorlar.push(qator);
    else {
      const sarlavha = kunNomi(qator.sana, bugun) ?? qator.sana;
      guruhlar.push({ sana: qator.sana, sarlavha, qatorlar: [qator] });
    }
  }
  return guruhlar;
}

export function oxirgiKirishMatni(vaqt: string | null, bugun: string): string {
  const lahza = istalganLahza(vaqt);
  if (lahza == null) return "Hali kirmagan";
  // The day is taken from the instant in local time, not cut from the stored text, which may still
  // show the previous day in UTC.
  const sana = sanaKaliti(lahza);
  return `${kunNomi(sana, bugun) ?? sanaMatn(sana)}, ${mahalliySoat(lahza)}`;
}
