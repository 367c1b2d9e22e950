import { beforeEach, expect, test } from "vitest";
import { tarmoqHozirOflaynmi, tarmoqniTiklaTest } from "@/data/net/tarmoq";
import { fayllar } from "@/testing/fayllar";
import { foydalanuvchiApi, tolov } from "@/testing/navbat";
import { skriptServer } from "@/testing/skriptServer";
import type { PulQoralamaYozuvi } from "./pulQoralama";
import { pulQoralamaniOchir, pulYuborYokiQoralama } from "./pulYuborish";
import { navbatJoriyKalitQoy, yozuvNavbati } from "./yozuvNavbati";

const A = { userId: "a", xojalikId: "x1" };

function qoralama(id: string, summaTiyin: number): PulQoralamaYozuvi {
  const { korinish, ...yozuv } = tolov(id, "m1", summaTiyin);
  return { ...yozuv, turi: "KIRIM", sarlavha: id, qatorlar: korinish.qatorlar, summaTiyin, xato: null };
}

beforeEach(() => {
  fayllar.nolla();
  tarmoqniTiklaTest();
});

test("a payment goes out, stays as a draft without a network, or is refused before it is stored", async () => {
  const server = skriptServer();
  server.qoy("POST", "/pul/tolov", { tana: { id: 1 } });
  navbatJoriyKalitQoy(A);
  const yubor = (id: string, summa = 100) =>
    pulYuborYokiQoralama(foydalanuvchiApi(A), A, qoralama(id, summa));
  expect(await yubor("1")).toEqual({ qoralama: false, javob: { id: 1 } });
  await expect(yubor("2", 0)).rejects.toThrow("Summa noto'g'ri");

  server.aloqa = false;
  expect(await yubor("3")).toEqual({ qoralama: true, id: "3", holat: "KUTMOQDA" });
  expect(tarmoqHozirOflaynmi()).toBe(true);
  expect(yozuvNavbati.royxat(A).royxat).toMatchObject([
    { id: "3", korinish: { summaTiyin: 100, tur: "KIRIM" } },
  ]);

  navbatJoriyKalitQoy({ ...A, userId: "b" });
  expect(pulQoralamaniOchir(A, "3")).toMatchObject({ ok: false, kod: "BOSHQA_EGA" });
  navbatJoriyKalitQoy(A);
  expect(pulQoralamaniOchir(A, "3")).toEqual({ ok: true });
  expect(yozuvNavbati.navbatBoshmi(A)).toBe(true);
});
