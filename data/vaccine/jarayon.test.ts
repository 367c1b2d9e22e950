import { beforeEach, expect, test, vi } from "vitest";
import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { qurilmaXotirasi } from "@/platform/xotira";
import { soat } from "@/testing/soat";
import { ApiXato, tarmoqXatosi } from "../net/xato";
import type { SuvOynaJavobi, VaksinaJarayoni } from "../water/javoblar";
import { vaksinaEslatmaId } from "./eslatma";
import { ICHILDI_SAQLANMADI_MATNI, VaksinaOqimi } from "./jarayon";
import type { VaksinaManbasi } from "./manba";
import { qolganSanoq, soatFarqi } from "./sanoq";

const DAQIQA = 60_000;
const ORQADA = 5 * DAQIQA;
/** The phone is five minutes slow. */
const serverda = (ms = 0) => new Date(vaqt.hozir() + ORQADA + ms).toISOString();

/** A server that holds one vaccination, and answers `ichildi` as the test orders. */
function yangiServer() {
  let v = {
    id: "v1",
    holat: "ICHILMOQDA",
    versiya: 1,
    vaksinaNom: "Gumboro",
    ichildi: null,
    reja: { beriladi: serverda(), gacha: serverda(120 * DAQIQA) },
  } as unknown as VaksinaJarayoni;
  const xatolar: Error[] = [];
  const manba = {
    ichildi: vi.fn(async (_id: string, tana: { ichildi?: string }, _kalit: string) => {
      const xato = xatolar.shift();
      if (xato) throw xato;
      v = { ...v, ichildi: tana.ichildi ?? serverda(), versiya: v.versiya + 1 };
      return { serverVaqt: serverda(), vaksina: v };
    }),
  };
  return { manba, xatolar, v: () => v };
}

type Server = ReturnType<typeof yangiServer>;

/** The page with its loader. */
async function ochil({ manba, v }: Pick<Server, "manba"> & { v: () => VaksinaJarayoni | null }) {
  const oqim = new VaksinaOqimi();
  const ekran = { oyna: null as SuvOynaJavobi | null, farq: 0 };
  const ornat = (oyna: SuvOynaJavobi) => {
    Object.assign(ekran, { oyna, farq: soatFarqi(oyna.serverVaqt, vaqt.hozir()) });
    void oqim.qabul(oyna, ekran.farq);
  };
  const qayta = () => ornat({ serverVaqt: serverda(), vaksina: v() } as SuvOynaJavobi);
  const yop = oqim.ulan("b1", manba as unknown as VaksinaManbasi, { ornat, qayta });
  qayta();
  await soat.tin();
  return { oqim, yop, ekran };
}
const saqlangan = () => [...qurilmaXotirasi.sirlar.values()].map((s) => s.matn);

beforeEach(() => qurilmaXotirasi.rejalangan.clear());

test("the countdown ends at the server's time on a slow phone that slept, and so does the reminder", async () => {
  const server = yangiServer();
  const { v } = server;
  const { oqim, ekran } = await ochil(server);
  expect(ekran.farq).toBe(ORQADA);
  soat.uxla(119 * DAQIQA);
  expect(qolganSanoq(v(), vaqt.hozir(), ekran.farq)).toBe(DAQIQA);
  oqim.ornat({ serverVaqt: serverda(), vaksina: v() });
  await soat.tin();
  const eslatma = qurilmaXotirasi.rejalangan.get(vaksinaEslatmaId("b1"));
  expect(eslatma?.vaqt).toBe(vaqt.hozir() + DAQIQA);
  oqim.ornat({ serverVaqt: serverda(), vaksina: null });
  await soat.tin();
  expect(qurilmaXotirasi.rejalangan.size).toBe(0);
});

test("a countdown rings once on each phone that has opened it, unless it is opened after its end", async () => {
  const rejalangan = () => [...qurilmaXotirasi.rejalangan.keys()];
  const server = yangiServer();
  await ochil(server);
  await ochil(server);
  expect(rejalangan()).toEqual([vaksinaEslatmaId("b1")]);
  await ochil({ ...server, v: () => null });
  expect(rejalangan()).toEqual([]);
});

test("drunk without a network: the moment outlives the app, reaches the server once and leaves the phone", async () => {
  const server = yangiServer();
  const { xatolar, v } = server;
  const birinchi = await ochil(server);
  const lahza = vaqt.hozir() + ORQADA;
  xatolar.push(tarmoqXatosi());
  expect(await birinchi.oqim.ichildi(v(), "k")).toBeNull();
  expect(birinchi.oqim.holati().ichildi).toBe(lahza);
  birinchi.yop();

  soat.uxla(30 * DAQIQA);
  const { ekran } = await ochil(server);
  expect(v().ichildi).toBe(new Date(lahza).toISOString());
  expect(ekran.oyna?.vaksina?.ichildi).toBe(v().ichildi);
  expect(saqlangan()).toEqual([]);
});

test("the app dies while the press is on its way: the moment is there at the next start", async () => {
  const server = yangiServer();
  const { manba, v } = server;
  const { oqim, yop } = await ochil(server);
  const lahza = vaqt.hozir() + ORQADA;
  manba.ichildi.mockReturnValueOnce(new Promise(() => {}));
  void oqim.ichildi(v(), "k");
  await soat.tin();
  yop();
  soat.uxla(10 * DAQIQA);
  await ochil(server);
  expect(v().ichildi).toBe(new Date(lahza).toISOString());
});

test("a kept moment that the server doesn't believe goes without its time; one that it refuses isn't sent for ever", async () => {
  const server = yangiServer();
  const { manba, xatolar, v } = server;
  const birinchi = await ochil(server);
  xatolar.push(tarmoqXatosi());
  await birinchi.oqim.ichildi(v(), "k");
  birinchi.yop();
  manba.ichildi.mockClear();

  xatolar.push(new ApiXato(409, "X", "Vaksina jarayoni o'zgargan"));
  const { oqim } = await ochil(server);
  await soat.tin();
  expect(manba.ichildi).toHaveBeenCalledTimes(1);
  expect(oqim.holati()).toMatchObject({
    eskirgan: "Vaksina jarayoni o'zgargan",
    ichildi: expect.any(Number),
  });

  xatolar.push(new ApiXato(422, "X", "Vaqt noto'g'ri"));
  await ochil(server);
  const [, [, , kalit], [, tana, yangiKalit]] = manba.ichildi.mock.calls as [unknown, string[], string[]];
  expect(tana).toEqual({});
  expect(yangiKalit).not.toBe(kalit);
  expect(v().ichildi).not.toBeNull();
});

test("neither the server nor the phone takes the moment: the user is told to press again", async () => {
  const server = yangiServer();
  const { xatolar, v } = server;
  const { oqim } = await ochil(server);
  xatolar.push(tarmoqXatosi());
  vi.spyOn(sirlar, "qoy").mockRejectedValue(new Error("band"));
  await expect(oqim.ichildi(v(), "k")).rejects.toThrow(ICHILDI_SAQLANMADI_MATNI);
  expect(oqim.holati().ichildi).toBeNull();
});
