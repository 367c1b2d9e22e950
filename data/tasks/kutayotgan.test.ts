import { beforeEach, expect, test } from "vitest";
import type { NavbatYozuvi } from "@/queue/turlar";
import { navbatJoriyKalitQoy, navbatniYubor, yozuvNavbati } from "@/queue/yozuvNavbati";
import { fayllar } from "@/testing/fayllar";
import { foydalanuvchiApi, saqlanganYozuv, yangiYozuv } from "@/testing/navbat";
import { skriptServer } from "@/testing/skriptServer";
import type { EslatmaVazifa } from "./eslatma";
import { navbatBilan, vazifaNavbatiniTingla } from "./kutayotgan";
import { bajarildiYozuvi } from "./vazifa";

beforeEach(() => fayllar.nolla());

const EMLASH = { nom: "Emlash", muddatSana: "2026-03-05", muddatSoat: "08:00", eslatmaDaqiqa: 30 };
const yangi = (tana = {}) => ({ marshrut: "/vazifa", yol: "/vazifa", tana: { ...EMLASH, ...tana } });
const bajarildi = (id: string) => ({
  marshrut: "/vazifa/:id/bajarildi",
  ...bajarildiYozuvi(id, "2026-03-01"),
});

test("what waits for a network counts, a task for a chick day, too; what was refused doesn't", () => {
  const yozuvlar: Partial<NavbatYozuvi>[] = [
    { id: "sanaga", ...yangi() },
    { id: "kunga", ...yangi({ muddatSana: undefined, broilerBatchId: "b", jojaKuni: 7, eslatmaDaqiqa: 0 }) },
    { id: "rad", ...yangi(), holat: "XATO" },
    bajarildi("v1"),
    { ...bajarildi("v2"), holat: "XATO" },
  ];
  const partiya = { id: "b", turi: "BROYLER", kod: "B-1", xona: null, izoh: null } as const;
  const vazifalar = navbatBilan(
    [{ id: "v1" }, { id: "v2" }] as EslatmaVazifa[],
    yozuvlar.map(saqlanganYozuv),
    [{ ...partiya, kelganSana: "2026-03-01", jojaYoshiKun: 1 }],
  );
  expect(vazifalar.map((v) => [v.id, v.eslatmaVaqti])).toEqual([
    ["v2", undefined],
    ["sanaga", "2026-03-05T02:30:00.000Z"],
    ["kunga", "2026-03-07T03:00:00.000Z"],
  ]);
});

test("a task that comes, is refused or taken back is told of; one that is sent comes back with the list", async () => {
  const ega = { userId: "a", xojalikId: "x" };
  const api = foydalanuvchiApi(ega);
  const server = skriptServer();
  navbatJoriyKalitQoy(ega);
  let soni = 0;
  const toxtat = vazifaNavbatiniTingla(ega, () => soni++);
  const qosh = (id: string, farq = {}) => yozuvNavbati.qosh(ega, yangiYozuv({ id, ...farq }));
  const vazifa = yangi({ sana: "2026-01-15" });

  qosh("1", vazifa);
  qosh("yem");
  expect(soni).toBe(1);
  server.qoy("POST", "/.+", { tana: {} });
  await navbatniYubor(api, ega);
  expect([yozuvNavbati.royxat(ega).royxat, soni]).toEqual([[], 1]);

  qosh("2", vazifa);
  server.qoy("POST", "/.+", { status: 422, tana: { xato: { kod: "NOTOGRI", xabar: "Yoʻq" } } });
  await navbatniYubor(api, ega);
  expect(soni).toBe(3);
  yozuvNavbati.ochir(ega, "2");
  expect(soni).toBe(4);

  qosh("3", vazifa);
  server.aloqa = false;
  const urinish = navbatniYubor(api, ega);
  yozuvNavbati.ochir(ega, "3");
  await urinish;
  expect(soni).toBe(6);
  toxtat();
});
