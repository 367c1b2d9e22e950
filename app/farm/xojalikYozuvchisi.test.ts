import { expect, test } from "vitest";
import type { YangiXojalikTanasi } from "@/data/farms/javoblar";
import type { ApiSorov } from "@/data/net/sorov";
import { ApiXato, tarmoqXatosi } from "@/data/net/xato";
import { XojalikYozuvchisi } from "./xojalikYozuvchisi";

const forma = (nom: string, rang = "yashil"): YangiXojalikTanasi => ({
  yonalishlar: ["broyler"],
  nom,
  rang,
  xonaSoni: 4,
});
const joyli = { ...forma("A"), lokatsiya: { lat: 41, lng: 69 } };
const A = { uri: "file:///a", base64: "a" };
const B = { uri: "file:///b", base64: "b" };
const uzildi = tarmoqXatosi();
const rad = new ApiXato(422, "NOM_BAND", "Bu nom band");

type Bosish = [tana: YangiXojalikTanasi, rasm: typeof A | null, ...javoblar: (Error | null)[]];

/** Presses the button again and again; tells of each request its key, its path and what it carried. */
async function yuborilganlar(bosishlar: Bosish[]): Promise<string[]> {
  let soni = 0;
  const yozuvchi = new XojalikYozuvchisi(() => `${++soni}`);
  const izlar: string[] = [];
  for (const [tana, rasm, ...javoblar] of bosishlar) {
    const api = (async (_usul, yol, t, kalit) => {
      const { nom = "", rang = "", lokatsiya, rasm: r } = t as Record<string, string & { base64: string }>;
      izlar.push([kalit, yol, nom, rang, lokatsiya && "joyli", r?.base64].filter(Boolean).join(" "));
      const xato = javoblar.shift();
      if (xato) throw xato;
      return { id: "y/1" };
    }) as ApiSorov;
    await yozuvchi
      .yarat(api, tana)
      .then(() => yozuvchi.tenglashtir(api, tana, rasm))
      .catch(() => {});
  }
  return izlar;
}

test.each<[string, Bosish[], string[]]>([
  [
    "a lost answer: the same farm again, and what was changed since is mended on it",
    [
      [forma("A"), null, uzildi],
      [{ ...joyli, nom: "B" }, null],
    ],
    ["1 /xojaliklar A yashil", "1 /xojaliklar A yashil", "2 /xojaliklar/y%2F1 B"],
  ],
  [
    "a refusal: the mended form is another write",
    [
      [forma("A"), null, rad],
      [joyli, null],
    ],
    ["1 /xojaliklar A yashil", "2 /xojaliklar A yashil joyli"],
  ],
  [
    "a photo that didn't get through keeps its key, another one has its own; the farm is never made again",
    [
      [forma("A"), A, null, uzildi],
      [forma("A", "ko'k"), A, null, uzildi],
      [forma("A", "ko'k"), A, uzildi],
      [forma("A", "ko'k"), B],
      [forma("A", "ko'k"), B],
      [forma("A", "ko'k"), null],
    ],
    [
      "1 /xojaliklar A yashil",
      "2 /xojaliklar/y%2F1/rasm a",
      "3 /xojaliklar/y%2F1 ko'k",
      "4 /xojaliklar/y%2F1/rasm a",
      "4 /xojaliklar/y%2F1/rasm a",
      "5 /xojaliklar/y%2F1/rasm b",
      "6 /xojaliklar/y%2F1/rasm",
    ],
  ],
  [
    "a change that may have got through is taken back with the form",
    [
      [forma("A"), null],
      [forma("B"), null, uzildi],
      [forma("A"), A, null, uzildi],
      [forma("A"), null],
    ],
    [
      "1 /xojaliklar A yashil",
      "2 /xojaliklar/y%2F1 B",
      "3 /xojaliklar/y%2F1 A",
      "4 /xojaliklar/y%2F1/rasm a",
      "5 /xojaliklar/y%2F1/rasm",
    ],
  ],
])("%s", async (_nom, bosishlar, kutilgan) => expect(await yuborilganlar(bosishlar)).toEqual(kutilgan));
