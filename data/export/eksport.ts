/*
 * Turns a report or a document into bytes, writes them to a temporary file in the cache, and then
 * shares, opens or saves that file. The `EksportFayli` from the preparing step is what the later
 * steps take, and they read the file through its `uri`. The only state kept between exports is the
 * folder chosen last, stored under `PAPKA_KALIT`.
 */
import { fayl } from "@/platform/fayl";
import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { utf8Kodla } from "../bytes/kodlash";
import { tashqiAmal } from "../lock/tashqiAmal";
import { formulasiz, hisobotHtml, type QogozRanglari } from "./hisobotSahifasi";
import {
  csvsiz,
  type EksportFormati,
  faylNomi,
  papkaNomi,
  takrorsizNom,
  ULASH,
  vaqtinchaPapka,
} from "./nomlar";

export interface EksportFayli {
  fayl: string;
  /** The CSV text of a report; empty for documents. */
  mazmun: string;
  format: EksportFormati;
  /** Where the file lies for now. */
  uri: string;
}

export type HujjatManbasi = { format: "PDF"; html: string } | { format: "XLSX"; baytlar: Uint8Array };

export const TAYYORLASH_MS = 20_000;
export const TAYYORLANMADI = "Fayl tayyorlanmadi — qayta urinib ko‘ring";

/** Preparing a document took too long. */
export class VaqtTugadi extends Error {
  override readonly name = "VaqtTugadi";
  constructor() {
    super(TAYYORLANMADI);
  }
}

const PAPKA_KALIT = "eksport_papka";
const BOSHLANGICH_PAPKA = "content://com.android.externalstorage.documents/document/primary%3ADocuments";
/** A4 in points. */
const [QISQA, UZUN] = [595, 842];

/** Only the waiting ends; a late result is used by nobody. */
export function vaqtChegarasi<T>(ish: Promise<T>, ms = TAYYORLASH_MS): Promise<T> {
  // Whichever settles first decides, as later calls of `hal` and `rad` do nothing. The work's own
  // failure also passes through `rad`, and the timer is cleared in either case.
  return new Promise((hal, rad) => {
    const bekor = vaqt.taymer(() => rad(new VaqtTugadi()), ms);
    ish.then(hal, rad).finally(bekor);
  });
}

async function pdfBaytlari(html: string, eni: number, boyi: number): Promise<Uint8Array> {
  const baytlar = await fayl.baytlar(await fayl.pdf(html, eni, boyi));
  // An empty result counts as a failure, so no blank file goes on to be shared or saved.
  if (baytlar.length === 0) throw new Error("PDF fayl yaratilmagan. Qayta urinib ko‘ring.");
  return baytlar;
}

async function vaqtincha(
  nom: string,
  format: EksportFormati,
  baytlar: Uint8Array,
  mazmun = "",
): Promise<EksportFayli> {
  const faylining = faylNomi(nom, format);
  // The time is part of the folder, which lets the file keep its plain name for the user to see.
  const uri = await fayl.keshgaYoz(`${vaqtinchaPapka(vaqt.hozir())}/${faylining}`, baytlar);
  return { fayl: faylining, mazmun, format, uri };
}

/** A report as a table for spreadsheets, or the same on paper. */
export async function eksportTayyorla(
  nom: string,
  csv: string,
  format: "CSV" | "PDF",
  ranglar: QogozRanglari,
): Promise<EksportFayli> {
  // Only the CSV bytes have their formulas escaped; the printed page and `mazmun` use the original
  // text. Reports are printed with the long side across, documents upright.
  const baytlar =
    format === "CSV"
      ? utf8Kodla(formulasiz(csv))
      : await pdfBaytlari(hisobotHtml(csvsiz(nom), csv, ranglar), UZUN, QISQA);
  return vaqtincha(nom, format, baytlar, csv);
}

export function hujjatTayyorla(nom: string, manba: HujjatManbasi): Promise<EksportFayli> {
  const tayyorla = async () => {
    const baytlar = manba.format === "PDF" ? await pdfBaytlari(manba.html, QISQA, UZUN) : manba.baytlar;
    return vaqtincha(nom, manba.format, baytlar);
  };
  // The limit spans both making the bytes and writing them to the cache.
  return vaqtChegarasi(tayyorla());
}

export async function eksportUlash(f: EksportFayli): Promise<void> {
  if (!(await fayl.ulasha())) throw new Error("Bu qurilmada fayl ulashish mavjud emas");
  await tashqiAmal(() => fayl.ulash(f.uri, ULASH[f.format].mime, f.fayl));
}

/** Shares the file where no app can show it. */
export async function eksportOch(f: EksportFayli): Promise<"ochildi" | "ulashildi"> {
  // Any failure to open leads to sharing; if that fails too, the error reaches the caller.
  try {
    await tashqiAmal(() => fayl.och(f.uri, ULASH[f.format].mime));
    return "ochildi";
  } catch {
    await eksportUlash(f);
    return "ulashildi";
  }
}

/**
 * A failed read counts as no folder, so the user is simply asked to choose.
 */
export const saqlanganPapka = (): Promise<string | null> => sirlar.ol(PAPKA_KALIT).catch(() => null);

async function papkagaYoz(papka: string, f: EksportFayli, baytlar: Uint8Array): Promise<string> {
  // If the folder can't be listed, it is treated as empty. The returned path uses the name
  // reported by the write, which may differ from the one asked for.
  const nom = takrorsizNom(f.fayl, await fayl.papkaRoyxati(papka).catch(() => []));
  return `${papkaNomi(papka)}/${await fayl.papkagaYoz(papka, nom, ULASH[f.format].mime, baytlar)}`;
}

export type SaqlashNatijasi = { holat: "saqlandi"; yol: string } | { holat: "bekor" };

/** Saves into the folder of last time; a folder is remembered once a file has been written there. */
export async function eksportSaqla(f: EksportFayli, { yangiPapka = false } = {}): Promise<SaqlashNatijasi> {
  // Read before any folder is tried, so a missing temporary file fails here and doesn't make a
  // good folder forgotten.
  const baytlar = await fayl.baytlar(f.uri);
  const eslangan = yangiPapka ? null : await saqlanganPapka();
  if (eslangan) {
    try {
      return { holat: "saqlandi", yol: await papkagaYoz(eslangan, f, baytlar) };
    } catch {
      // Forgotten before the picker opens: if the user then cancels, the next save won't try this
      // folder again.
      await sirlar.ochir(PAPKA_KALIT).catch(() => {});
    }
  }
  const papka = await tashqiAmal(() => fayl.papkaTanla(BOSHLANGICH_PAPKA));
  if (papka == null) return { holat: "bekor" };
  // A failure in a freshly chosen folder goes to the caller, and the folder isn't remembered.
  const yol = await papkagaYoz(papka, f, baytlar);
  // The file is already written, so failing to remember the folder must not turn the save into an
  // error.
  await sirlar.qoy(PAPKA_KALIT, papka, "odatiy").catch(() => {});
  return { holat: "saqlandi", yol };
}
