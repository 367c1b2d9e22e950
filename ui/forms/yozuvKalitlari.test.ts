import { expect, test } from "vitest";
import type { Javobsizlar } from "@/data/net/javobsizlar";
import { ApiXato, tarmoqXatosi } from "@/data/net/xato";
import { soat } from "@/testing/soat";
import { javobsizmi, YozuvKalitlari, type YozuvTuri, yozuvniBajar } from "./yozuvKalitlari";

const rad = new ApiXato(422, "YETARLI_EMAS", "Yetarli emas");
const javoblar = {
  ha: null,
  uzildi: tarmoqXatosi(),
  rad,
  // a gateway's answer: the write may have passed it
  darvoza: new ApiXato(403, "XATO", "Server xatosi (403)"),
  band: new ApiXato(429, "KOP", "Keyinroq"),
  bor: new ApiXato(409, "IDEM_TANA_FARQ", "Kalit band"),
};

/** Presses as "path body answer" in a row, and the number of the key that each one took. */
async function kalitlari(
  tur: YozuvTuri,
  bosishlar: string,
  sozlama = { radYangilar: false, sorovli: false },
) {
  let soni = 0;
  const javobsizlar: Javobsizlar = new Map();
  const forma = () => new YozuvKalitlari(tur, () => String(++soni), sozlama.radYangilar, javobsizlar);
  let kalitlar = forma();
  const ketgan: string[] = [];
  for (const bosish of bosishlar.split(", ")) {
    if (bosish === "boshqa") {
      kalitlar.boshqaYozuv();
      continue;
    }
    if (bosish === "yangidan" || bosish === "ertasiga") {
      if (bosish === "ertasiga") await soat.sur(86_400_000);
      kalitlar = forma();
      continue;
    }
    const [yol = "", tana, javob] = bosish.split(" ");
    if (tana === "topildi") {
      kalitlar.unut({ yol });
      continue;
    }
    const yubor = async (kalit: string) => {
      ketgan.push(kalit);
      const xato = javoblar[javob as keyof typeof javoblar];
      if (xato) throw xato;
    };
    await yozuvniBajar(kalitlar, { yol, tana }, yubor, { rad: () => sozlama.sorovli }, () => {}).catch(
      () => {},
    );
  }
  return ketgan.join("");
}

test.each<[string, YozuvTuri, string, string]>([
  [
    "a repeat keeps its key until the server says yes",
    "qoshadi",
    "/a 1 uzildi, /a 1 rad, /a 1 ha, /a 1 ha",
    "1112",
  ],
  [
    "edited after a lost answer, the money moves once",
    "qoshadi",
    "/a 1 uzildi, /a 2 bor, /a 3 rad, /a 2 ha",
    "1111",
  ],
  ["a bare refusal is no answer", "qoshadi", "/a 1 darvoza, /a 2 ha", "11"],
  ["edited after a clear no, it is another write", "qoshadi", "/a 1 rad, /a 1 band, /a 2 ha", "112"],
  ["each target has its own lost answer", "qoshadi", "/a 1 uzildi, /b 1 ha, /a 1 ha", "121"],
  [
    "a sheet opened again: the same text repeats, another adds",
    "qoshadi",
    "/a 1 uzildi, boshqa, /a 1 uzildi, boshqa, /a 2 ha",
    "112",
  ],
  [
    "told that the first one stands, a sheet opened again takes the second",
    "qoshadi",
    "/a 1 uzildi, /a 2 bor, boshqa, /a 2 ha",
    "112",
  ],
  [
    "found in the list, it is saved: the very same is a second one",
    "qoshadi",
    "/a 1 uzildi, /b 1 uzildi, /a topildi, /a 1 ha, /b 1 ha",
    "1232",
  ],
  [
    "typed anew in another form, the very same is the lost one",
    "qoshadi",
    "/a 1 uzildi, yangidan, /a 2 ha, /a 1 ha, yangidan, /a 1 ha",
    "1213",
  ],
  [
    "answered, a key is dead for every figure that was sent under it",
    "qoshadi",
    "/a 1 uzildi, /a 2 ha, yangidan, /a 1 ha",
    "112",
  ],
  [
    "so it is where the server holds another figure",
    "qoshadi",
    "/a 1 uzildi, /a 2 uzildi, /a 2 bor, yangidan, /a 2 ha",
    "1112",
  ],
  ["typed anew the next day it is another one", "qoshadi", "/a 1 uzildi, ertasiga, /a 1 ha", "12"],
  ["values set: each change has its key", "qoyadi", "/a 1 uzildi, /a 1 uzildi, /a 2 ha", "112"],
  ["set anew from a sheet opened again", "qoyadi", "/a 1 uzildi, boshqa, /a 1 ha", "12"],
  ["on, off and on again are three writes", "qoyadi", "/on 1 uzildi, /off 1 ha, /on 1 ha", "123"],
])("%s", async (_nom, tur, bosishlar, kutilgan) => expect(await kalitlari(tur, bosishlar)).toBe(kutilgan));

test("a lost press is in doubt until the server answers for its key, if only that it holds another figure", () => {
  const keyin = (oldin: boolean) =>
    Object.entries(javoblar).flatMap(([nom, xato]) => (xato && javobsizmi(xato, oldin) ? [nom] : []));
  expect(keyin(false)).toEqual(["uzildi", "darvoza"]);
  expect(keyin(true)).toEqual(["uzildi", "darvoza", "band"]);
});

test("a refusal renews the key where the form says so, and always after its dialog", async () => {
  const qoida = { radYangilar: true, sorovli: false };
  expect(await kalitlari("qoshadi", "/a 1 rad, /a 1 uzildi, /a 1 rad, /a 1 ha", qoida)).toBe("1222");
  const sorovli = { radYangilar: false, sorovli: true };
  expect(await kalitlari("qoshadi", "/a 1 uzildi, /a 1 rad, /a 2 ha", sorovli)).toBe("112");
});

test("the toast waits a second for a reload that hangs, the button to its end; a refusal has no toast", async () => {
  const kalitlar = new YozuvKalitlari("qoshadi", () => "k");
  const izlar: string[] = [];
  const yozuv = { yol: "/a", tana: 1 };
  const bos = (yoz: () => Promise<unknown>, keyin: () => unknown, radQabul = false) =>
    yozuvniBajar(kalitlar, yozuv, yoz, { keyin, rad: () => radQabul }, () => izlar.push("kapsula")).then(
      () => izlar.push("tugadi"),
      () => izlar.push("xato"),
    );
  let yukla = () => {};
  const osilgan = new Promise<void>((hal) => {
    yukla = hal;
  });
  void bos(
    async () => 1,
    () => osilgan,
  );
  await soat.sur(990);
  expect(izlar).toEqual([]);
  await soat.sur(20);
  expect(izlar).toEqual(["kapsula"]);
  yukla();
  await soat.tin();
  expect(izlar.splice(0)).toEqual(["kapsula", "tugadi"]);
  await bos(
    async () => 1,
    () => Promise.reject(new Error("yuklanmadi")),
  );
  await bos(
    () => Promise.reject(rad),
    () => {},
    true,
  );
  await bos(
    () => Promise.reject(rad),
    () => {},
  );
  expect(izlar).toEqual(["kapsula", "tugadi", "tugadi", "xato"]);
});
