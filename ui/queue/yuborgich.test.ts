import { beforeEach, expect, test, vi } from "vitest";
import type { ApiSorov } from "@/data/net/sorov";
import { tarmoqHozirOflaynmi } from "@/data/net/tarmoq";
import { ApiXato, tarmoqXatosi } from "@/data/net/xato";
import { navbatJoriyKalitQoy } from "@/queue/yozuvNavbati";
import { fayllar } from "@/testing/fayllar";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { kunlikYubor } from "./yuborgich";

const ega = { userId: "u", xojalikId: "x" };
const korinish = { sarlavha: "Yem", qatorlar: [] };
const sana = "2026-01-15";
const yem = (kalit: string, tana = {}) => ({
  yol: "/broyler/b1/yem",
  tana: { sana, ...tana },
  idempotencyKey: kalit,
  korinish,
  kutishMs: 5,
});

beforeEach(() => {
  fayllar.nolla();
  navbatJoriyKalitQoy(ega);
});

test("a daily record: sent, waiting, refused, or past the queue", async () => {
  const api = vi.fn(async () => "javob") as unknown as ApiSorov & ReturnType<typeof vi.fn>;
  await expect(kunlikYubor(api, ega, { ...yem("k"), yol: "/savdo" })).rejects.toThrow(
    "Kunlik navbat marshruti topilmadi (/savdo)",
  );
  expect(await kunlikYubor(api, null, yem("k0"))).toEqual({ navbatda: false, javob: "javob" });
  expect(await kunlikYubor(api, ega, yem("k1", { fotolar: ["a"] }))).toEqual({
    navbatda: false,
    javob: "javob",
  });
  expect(api.mock.lastCall).toEqual(["POST", "/broyler/b1/yem", { sana, fotolar: ["a"] }, "k1", 5]);
  expect(await kunlikYubor(api, ega, yem("k2", { fotolar: [] }))).toEqual({
    navbatda: false,
    javob: "javob",
  });
  api.mockRejectedValueOnce(new ApiXato(422, "NOTOGRI", "Yem yetarli emas"));
  await expect(kunlikYubor(api, ega, yem("k3"))).rejects.toThrow("Yem yetarli emas");
  const radi = await kunlikYubor(api, ega, { ...yem("k3"), tana: { kg: 5 } }).catch(yuborishXatosi);
  expect(radi).toBe("Yozuv SAQLANMADI — Yozuv sanasi yo'q — internetsiz saqlanmaydi");
  const sorovlar = api.mock.calls.length;
  fayllar.xatoQoy(0);
  expect(await kunlikYubor(api, ega, yem("k4")).catch(yuborishXatosi)).toBe(
    "Yozuv SAQLANMADI — telefon xotirasiga yozib boʻlmadi. Joy boʻshatib, tugmani yana bosing — takror yozilmaydi.",
  );
  expect(api).toHaveBeenCalledTimes(sorovlar);
  api.mockRejectedValueOnce(tarmoqXatosi());
  expect(await kunlikYubor(api, ega, yem("k4"))).toMatchObject({
    navbatda: true,
    id: "k4",
    holat: "KUTMOQDA",
  });
  expect(tarmoqHozirOflaynmi()).toBe(true);
});
