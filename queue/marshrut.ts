import type { NavbatMarshruti, NavbatReyestri } from "./turlar";

const SHABLON_BOLAGI = /^(?::[A-Za-z][A-Za-z0-9]*|[A-Za-z0-9._~-]+)$/;
// "." and ".." would lead the request to another path
const YOL_BOLAGI = /^(?!\.\.?$)[^/?#\s]+$/;

/** Throws on a faulty table, so that it stops the app at its start and not a write in the field. */
export function navbatReyestri(royxat: readonly NavbatMarshruti[]): NavbatReyestri {
  const marshrutlar = new Map<string, NavbatMarshruti>();
  for (const m of royxat) {
    const xato = (sabab: string) => new Error(`Navbat reyestri: ${sabab} ${m.kalit}`);
    if (marshrutlar.has(m.kalit)) throw xato("takroriy marshrut");
    const [bosh, ...bolaklar] = m.kalit.split("/");
    if (bosh !== "" || bolaklar.length === 0 || !bolaklar.every((b) => SHABLON_BOLAGI.test(b))) {
      throw xato("yaroqsiz shablon");
    }
    if (m.guruhMax !== undefined && !(Number.isSafeInteger(m.guruhMax) && m.guruhMax >= 1)) {
      throw xato("guruhMax");
    }
    if (typeof m.kassagaTasir !== "boolean") throw xato("kassagaTasir");
    if (m.ertaTakror !== undefined && typeof m.ertaTakror !== "boolean") throw xato("ertaTakror");
    marshrutlar.set(m.kalit, m);
  }
  return { marshrutlar };
}

export function navbatYolMos(shablon: string, yol: string): boolean {
  const s = shablon.split("/");
  const y = yol.split("/");
  return (
    s.length === y.length && s.every((b, i) => (b.startsWith(":") ? YOL_BOLAGI.test(y[i]!) : b === y[i]))
  );
}

export function navbatYolParametri(shablon: string, yol: string, nom: string): string | null {
  const orin = shablon.split("/").indexOf(`:${nom}`);
  if (orin < 0 || !navbatYolMos(shablon, yol)) return null;
  try {
    return decodeURIComponent(yol.split("/")[orin]!);
  } catch {
    return null;
  }
}

export function navbatYol(shablon: string, parametrlar: Record<string, string | undefined>): string {
  return shablon
    .split("/")
    .map((b) => {
      if (!b.startsWith(":")) return b;
      const qiymat = parametrlar[b.slice(1)];
      if (!qiymat) throw new Error(`Navbat yo'li: ${b} berilmagan (${shablon})`);
      return encodeURIComponent(qiymat);
    })
    .join("/");
}
