/** Requests to the support team, deletion of one's account among them. */
export const MUROJAAT_TURLARI = [
  { kalit: "MUROJAAT", nom: "Murojaat" },
  { kalit: "HISOB_OCHIRISH", nom: "Hisobni o'chirish so'rovi" },
] as const;

/**
 * Sections offered for an ordinary request; murojaatXatosi accepts a bolim only if its kalit is
 * listed here.
 */
export const MUROJAAT_BOLIMLARI = [
  { kalit: "KUNLIK", nom: "Kunlik qayd" },
  { kalit: "TUXUM", nom: "Tuxumchilik" },
  { kalit: "INKUBATOR", nom: "Inkubator" },
  { kalit: "SAVDO", nom: "Savdo va pul" },
  { kalit: "OMBOR", nom: "Ombor" },
  { kalit: "HISOBOT", nom: "Hisobotlar" },
  { kalit: "BOSHQA", nom: "Boshqa" },
] as const;

const XABAR_MAX = 2000;
/**
 * The two status texts below insert this number, while HISOB_OCHIRISH_TUSHUNTIRISH spells out 30
 * itself, so a change has to be made in both places.
 */
export const HISOB_OCHIRISH_MUDDAT_KUN = 30;
export const HISOB_OCHIRISH_TUSHUNTIRISH =
  "So'rov 30 kun ichida bajariladi: login, ism, telefon, rasm va lokatsiya o'chiriladi. Qonunan yoki boshqa xodimlar uchun kerak moliyaviy yozuvlar ism-familiyasiz qoladi.";

export function murojaatXatosi(m: {
  turi: string | null;
  bolim?: string | null;
  xabar: string;
}): string | null {
  // A null or unknown turi stops here, so the later checks deal with a listed kind.
  if (!MUROJAAT_TURLARI.some((t) => t.kalit === m.turi)) return "Murojaat turini tanlang";
  // An account deletion request has no section, so its bolim is ignored, whatever it holds.
  if (m.turi === "MUROJAAT" && !MUROJAAT_BOLIMLARI.some((b) => b.kalit === m.bolim))
    return "Tegishli bo'limni tanlang";
  // The minimum counts trimmed text and the maximum counts raw text: "  abc  " fails with 3, and
  // 1990 letters plus 20 spaces fail with 2010.
  if (m.xabar.trim().length < 5) return "Muammoni yozing";
  return m.xabar.length > XABAR_MAX ? `Xabar ${XABAR_MAX} belgidan oshmasin` : null;
}

export function murojaatHolatMatni(turi: string, holat: string): string {
  if (holat === "BAJARILDI") return "Bajarildi";
  if (holat !== "YUBORILDI") return "Holati noma'lum";
  return turi === "HISOB_OCHIRISH"
    ? `Kutilmoqda: ${HISOB_OCHIRISH_MUDDAT_KUN} kun ichida bajariladi`
    : "Yuborildi — javob kutilmoqda";
}

export function murojaatYuborildiMatni(turi: string, raqam: string): string {
  // An empty raqam also drops the separator, so no dangling dot is left.
  const qism = raqam ? ` · ${raqam}` : "";
  return turi === "HISOB_OCHIRISH"
    ? `Hisobni o'chirish so'rovi qabul qilindi${qism}. ${HISOB_OCHIRISH_MUDDAT_KUN} kun ichida bajariladi, holati shu yerda ko'rinadi.`
    : `Murojaat yuborildi${qism} — javob kutilmoqda`;
}
