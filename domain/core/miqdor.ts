import { kasrliMatn } from "./matn";
import { kunFarqi } from "./sana";
import { kiritilganmi, yaxlit } from "./son";
import type { OmborHarakati, SanaKalit } from "./turlar";

/** Days of feed left below which feed counts as running low. */
export const YEM_OGOHLANTIRISH_KUN = 5;
/** The most whole days of feed left that count as running out. */
export const YEM_TUGAYAPTI_KUN = 3;

/** Digit by digit: every row of every list passes here, and a pattern takes four times as long. */
function mingYokiNull(miqdor: string | number): number | null {
  if (typeof miqdor === "number") {
    const ming = Math.round(miqdor * 1000);
    // Only a number of three decimals comes back from this; near the exact range's end its text decides
    if (ming / 1000 === miqdor && Math.abs(ming) <= 2 ** 52) return ming + 0;
  }
  const matn = String(miqdor).trim();
  const manfiy = matn.startsWith("-");
  let son = 0;
  let xona = 0;
  let ajratgich = -1;
  for (let i = manfiy ? 1 : 0; i < matn.length; i++) {
    const raqam = matn.charCodeAt(i) - 48;
    if (raqam >= 0 && raqam <= 9) {
      son = son * 10 + raqam;
      xona++;
    } else if (ajratgich < 0 && xona > 0 && (matn[i] === "." || matn[i] === ",")) {
      ajratgich = xona;
    } else {
      return null;
    }
  }
  const kasr = ajratgich < 0 ? 0 : xona - ajratgich;
  if (xona === 0 || kasr > 3 || (ajratgich >= 0 && kasr === 0)) return null;
  const ming = son * 10 ** (3 - kasr);
  return manfiy ? 0 - ming : ming;
}

/** Reads a quantity into whole thousandths of its unit; a fourth decimal is an error of the caller. */
export function mingdanBir(miqdor: string | number): number {
  const ming = mingYokiNull(miqdor);
  if (ming == null) throw new Error(`Miqdor noto'g'ri yoki 3 kasrdan ko'p: ${miqdor}`);
  return ming;
}

/** For a figure that was reckoned, by the server or here; a decimal text is read as it stands. */
export const yaxlitMing = (miqdor: number | string): number =>
  mingdanBir(typeof miqdor === "number" ? yaxlit(miqdor, 3) : miqdor);

export function mingdanBirdanMiqdor(ming: number): number {
  return ming / 1000;
}

/** Decimal texts, as the server sends them, are written like numbers; any other text is a dash. */
export function miqdorMatn(miqdor: number | string | null | undefined): string {
  if (typeof miqdor === "string") {
    const ming = mingYokiNull(miqdor);
    return ming == null ? "—" : kasrliMatn(ming, 3);
  }
  if (miqdor == null || !Number.isFinite(miqdor)) return "—";
  return kasrliMatn(mingdanBir(miqdor), 3);
}

/** For a figure that was reckoned, by the server or here: it may carry more decimals than a quantity can. */
export function yaxlitMiqdorMatn(miqdor: number | string | null | undefined, kasr = 3): string {
  if (typeof miqdor === "string") return miqdorMatn(miqdor);
  return miqdorMatn(kiritilganmi(miqdor) ? yaxlit(miqdor, kasr) : null);
}

/** Stock balance of the movements, which may be negative; null when a movement is not one. */
export function omborQoldigi(harakatlar: readonly Pick<OmborHarakati, "turi" | "miqdor">[]): number | null {
  let qoldiq = 0;
  for (const { turi, miqdor } of harakatlar) {
    const ming = mingdanBir(miqdor);
    if (ming < 0) return null;
    if (turi === "KIRIM" || turi === "QAYTARISH") qoldiq += ming;
    else if (turi === "CHIQIM") qoldiq -= ming;
    else return null;
  }
  return mingdanBirdanMiqdor(qoldiq);
}

/** Average over the days of the window that have entries; days without one don't count as zero. */
export function ortachaKunlikSarf(
  sarflar: readonly { sana: SanaKalit; miqdor: string | number }[],
  bugun: SanaKalit,
  oyna = 3,
): number | null {
  const kunlar = new Set<SanaKalit>();
  let jami = 0;
  for (const { sana, miqdor } of sarflar) {
    const otgan = kunFarqi(sana, bugun);
    if (otgan < 0 || otgan >= oyna) continue;
    kunlar.add(sana);
    jami += mingdanBir(miqdor);
  }
  return kunlar.size === 0 ? null : mingdanBirdanMiqdor(Math.round(jami / kunlar.size));
}

export function yemKamMi(qolganKun: number | null, chegara = YEM_OGOHLANTIRISH_KUN): boolean | null {
  return qolganKun == null ? null : qolganKun < chegara;
}

export function yemDarajasi(
  qolganKun: number | null,
  chegara = YEM_OGOHLANTIRISH_KUN,
): "tugayapti" | "kam" | "yetarli" | null {
  if (qolganKun == null) return null;
  // three and a half days are still "three days left"
  if (qolganKun < YEM_TUGAYAPTI_KUN + 1) return "tugayapti";
  return qolganKun < chegara ? "kam" : "yetarli";
}

export function zaxiraKunMatn(qolganKun: number | null): string {
  if (qolganKun == null) return "Ma'lumot yo'q";
  if (qolganKun < 0) return "Zaxira minusda";
  if (qolganKun < 1) return "1 kundan kam";
  return `${Math.floor(qolganKun)} kun`;
}

export function yemZaxiraPlitkasi(
  qoldiqKg: number | null,
  qolganKun: number | null,
): { nom: string; qiymat: string; minus: boolean } {
  if (qoldiqKg != null && qoldiqKg < 0) {
    return { nom: "Yem minusda", qiymat: `${miqdorMatn(qoldiqKg)} kg`, minus: true };
  }
  return { nom: "Yem zaxirasi", qiymat: zaxiraKunMatn(qolganKun), minus: false };
}
