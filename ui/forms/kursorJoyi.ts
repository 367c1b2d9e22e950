import { kiritishniAjrat, kiritishXomi } from "@/domain/core/son";

/**
 * Where the caret goes once the field shows `korinish` in place of the typed text: before as many characters as
 * stood right of it, blanks not counted, so that it stays put where an edit is refused or leading zeros are dropped.
 * Never behind a blank, where a backspace would do nothing.
 */
export function kursorJoyi(matn: string, kursor: number, korinish = kiritishniAjrat(matn)): number {
  let ongda = kiritishXomi(matn.slice(kursor)).length;
  let joy = korinish.length;
  const boshliqmi = () => kiritishXomi(korinish.charAt(joy - 1)) === "";
  while (joy > 0 && (ongda > 0 || boshliqmi())) {
    if (!boshliqmi()) ongda--;
    joy--;
  }
  return joy;
}
