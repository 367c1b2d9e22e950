import { kiritishniAjrat, kiritishXomi } from "@/domain/core/son";

/**
 * Where the caret goes once the digits are grouped anew: behind as many characters as stood left of it, blanks not
 * counted. Never behind a blank, where a backspace would do nothing.
 */
export function kursorJoyi(matn: string, kursor: number): number {
  const ajratilgan = kiritishniAjrat(matn);
  let chapda = kiritishXomi(matn.slice(0, kursor)).length;
  let joy = 0;
  for (; chapda > 0 && joy < ajratilgan.length; joy++) if (ajratilgan[joy] !== " ") chapda--;
  return joy;
}
