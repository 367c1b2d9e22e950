import { http } from "@/platform/http";
import { b64Kodla } from "../bytes/kodlash";

/** Pictures of the server as data URLs, in the order in which they came; in memory only. */
const rasmlar = new Map<string, string>();
/** One request for each picture, however many rows show it. */
const yolda = new Map<string, Promise<string>>();

const ENG_KOP_RASM = 64;
/** In characters: a few full photos may weigh more than all the small ones. */
const ENG_KOP_HAJM = 16_000_000;
let hajm = 0;

export interface RasmEgasi {
  foydalanuvchiId: string;
  xojalikId: string | null;
}

/** Where a picture lies on the server, with the headers of the session. */
export interface RasmManbasi {
  uri: string;
  headers: Record<string, string>;
}

export const rasmKaliti = (ega: RasmEgasi, yol: string): string =>
  `${ega.foydalanuvchiId} ${ega.xojalikId ?? ""} ${yol}`;

export const keshdagiRasm = (kalit: string): string | null => rasmlar.get(kalit) ?? null;

export function rasmYukla(kalit: string, manba: RasmManbasi): Promise<string> {
  const tayyor = rasmlar.get(kalit);
  if (tayyor !== undefined) return Promise.resolve(tayyor);
  const boshlangan = yolda.get(kalit);
  if (boshlangan) return boshlangan;
  const yuklash: Promise<string> = rasmniOl(manba).then(
    (url) => {
      // Forgotten meanwhile: a sign-out, or a new picture at this path
      if (yolda.get(kalit) === yuklash) saqla(kalit, url);
      return url;
    },
    (xato) => {
      if (yolda.get(kalit) === yuklash) yolda.delete(kalit);
      throw xato;
    },
  );
  yolda.set(kalit, yuklash);
  return yuklash;
}

/** A picture of the server as a data URL; kept by nobody here. */
export async function rasmniOl({ uri, headers }: RasmManbasi): Promise<string> {
  const javob = await http.sorov(uri, { method: "GET", headers });
  if (javob.status < 200 || javob.status > 299) throw new Error(`rasm: ${javob.status}`);
  const turi = javob.header("content-type") ?? "image/jpeg";
  if (turi.startsWith("text/html")) throw new Error("rasm: sahifa");
  const baytlar = await javob.baytlar();
  // Android gives the part that came before the connection broke, too
  if (Number(javob.header("content-length")) > baytlar.length) throw new Error("rasm: uzildi");
  return `data:${turi};base64,${b64Kodla(baytlar)}`;
}

function saqla(kalit: string, url: string): void {
  yolda.delete(kalit);
  rasmlar.set(kalit, url);
  hajm += url.length;
  for (const eng of rasmlar.keys()) {
    if (rasmlar.size <= ENG_KOP_RASM && hajm <= ENG_KOP_HAJM) break;
    ochir(eng);
  }
}

function ochir(kalit: string): void {
  hajm -= rasmlar.get(kalit)?.length ?? 0;
  rasmlar.delete(kalit);
}

let unutishlar = 0;
const tinglovchilar = new Set<() => void>();

/** How often pictures were forgotten: what is on screen loads again when it changes. */
export const rasmUnutishlari = (): number => unutishlar;
export function rasmUnutishObuna(ish: () => void): () => void {
  tinglovchilar.add(ish);
  return () => tinglovchilar.delete(ish);
}

/** Call it after a picture was sent to this path or taken away from it. */
export function rasmniUnut(yol: string): void {
  for (const kalit of [...rasmlar.keys(), ...yolda.keys()]) {
    const [, , rasmYoli = ""] = kalit.split(" ");
    if (rasmYoli.split("?")[0] !== yol) continue;
    ochir(kalit);
    yolda.delete(kalit);
  }
  unutishlar++;
  for (const ish of [...tinglovchilar]) ish();
}

/** Signing out: nobody's pictures stay in memory. */
export function rasmlarniTozala(): void {
  rasmlar.clear();
  yolda.clear();
  hajm = 0;
}
