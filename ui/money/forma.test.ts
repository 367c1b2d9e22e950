import { expect, test, vi } from "vitest";
import { formaHisobi, hisobIkonka, sanaSozMatn } from "./formaHisobi";
import { pulPost, pulQoralama } from "./pulYozuvi";
import { tasirTonu } from "./tasirTonu";

test.each([
  ["hisob", 150_000, "yaxshi"],
  ["hisob", -150_000, "yomon"],
  ["hisob", 0, "neytral"],
  ["hisob", Number.NaN, "neytral"],
  ["mijozAvansi", -5000, "yaxshi"],
  ["taminotchiQarzi", 5000, "yomon"],
  ["taminotchiAvansi", -5000, "yomon"],
  ["otkazma", 5000, "neytral"],
  ["notanish", 1, "yomon"],
])("%s by %d tiyin is %s", (tur, tiyin, ton) => expect(tasirTonu(tur, tiyin)).toBe(ton));

test("a form's only account needs no choice", () => {
  const [a, b] = [{ id: "a" }, { id: "b" }];
  expect([formaHisobi([a], null), formaHisobi([a, b], null), formaHisobi([a, b], "b")]).toEqual([a, null, b]);
  // One archived since it was chosen: the next press mustn't book the money to the account that is left
  expect(formaHisobi([a], "b")).toBeNull();
  expect([hisobIkonka(null), hisobIkonka("KARTA")]).toEqual([
    "wallet-outline",
    { mci: "credit-card-outline" },
  ]);
  expect([sanaSozMatn("2025-03-05"), sanaSozMatn("2025-13-05")]).toEqual(["5 mart 2025", "—"]);
});

const sorov = {
  ...({ turi: "KIRIM", marshrut: "/pul/tolov", yol: "/pul/tolov", tana: { mijozId: "m1" } } as const),
  sarlavha: "Kirim qoralamasi",
  kalit: "k1",
  qatorlar: [
    { yorliq: "Kimdan", qiymat: undefined },
    { yorliq: "Sabab", qiymat: "Mijoz qarzi" },
  ],
};

test("without an owner a write goes straight out, under its key, and never waits", async () => {
  const yozuv = pulQoralama({ ...sorov, summaTiyin: 500 });
  expect(yozuv.qatorlar).toEqual([{ yorliq: "Sabab", qiymat: "Mijoz qarzi" }]);
  const api = vi.fn().mockResolvedValueOnce({ id: "t1" }).mockRejectedValueOnce(new Error("tarmoq"));
  expect(await pulPost(api, null, yozuv)).toEqual({ navbatda: false, javob: { id: "t1" } });
  expect(api).toHaveBeenCalledWith("POST", "/pul/tolov", { mijozId: "m1" }, "k1");
  await expect(pulPost(api, null, yozuv)).rejects.toThrow("tarmoq");
  expect(() => pulQoralama({ ...sorov, summaTiyin: null })).toThrow("Summa kiritilmagan");
});
