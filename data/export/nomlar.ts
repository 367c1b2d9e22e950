/**
 * Names exported files and the folders around them, and lists the actions that a platform gets for
 * a finished file. The functions share no state: each takes plain text and returns new text, and
 * the extension comes from the same record as the MIME type.
 */
export type EksportFormati = "CSV" | "PDF" | "XLSX";

export const XLSX_MIME = "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet";
export const ULASH: Readonly<Record<EksportFormati, { mime: string; kengaytma: string }>> = {
  CSV: { mime: "text/csv", kengaytma: ".csv" },
  PDF: { mime: "application/pdf", kengaytma: ".pdf" },
  XLSX: { mime: XLSX_MIME, kengaytma: ".xlsx" },
};

export const csvsiz = (nom: string): string => nom.replace(/\.csv$/i, "");

/**
 * The old ending goes before the new one is added: "Oq tepa.csv" as PDF gives "Oq_tepa.pdf".
 */
export function faylNomi(nom: string, format: EksportFormati): string {
  return csvsiz(nom).replace(/[^\p{L}\p{N}_.-]/gu, "_") + ULASH[format].kengaytma;
}

export const vaqtinchaPapka = (ms: number): string => `eksport-${ms}`;

/** What a person would call a folder that the system names by an address. */
export function papkaNomi(manzil: string): string {
  const oxirgi = (matn: string) => matn.split("/").filter(Boolean).at(-1) ?? "";
  let nom = oxirgi(manzil);
  try {
    nom = decodeURIComponent(nom);
  } catch {
    // not encoded after all
  }
  // Decoding has to come first, since the colon and slashes may be encoded:
  // "primary%3ADocs%2FHisobot" becomes "primary:Docs/Hisobot", then "Hisobot". Without a colon the
  // whole name is kept.
  return oxirgi(nom.slice(nom.indexOf(":") + 1));
}

/** A name not yet taken in the folder, whatever the case of its letters. */
export function takrorsizNom(nom: string, bandlar: readonly string[]): string {
  const band = new Set(bandlar.map((b) => b.toLowerCase()));
  const nuqta = nom.lastIndexOf(".");
  // With no dot, or only a leading one, the number goes at the end.
  const joy = nuqta > 0 ? nuqta : nom.length;
  let erkin = nom;
  for (let n = 2; band.has(erkin.toLowerCase()); n++) erkin = `${nom.slice(0, joy)} (${n})${nom.slice(joy)}`;
  return erkin;
}

export function harakatlar(os: string): { amal: "ochish" | "saqlash" | "ulashish"; nom: string }[] {
  if (os !== "android") return [{ amal: "ulashish", nom: os === "web" ? "Saqlash" : "Saqlash · Ulashish" }];
  return [
    { amal: "ochish", nom: "Ochish" },
    { amal: "saqlash", nom: "Saqlash" },
    { amal: "ulashish", nom: "Ulashish" },
  ];
}
