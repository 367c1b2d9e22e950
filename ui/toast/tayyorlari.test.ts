import { expect, test } from "vitest";
import { tarmoqniTiklaTest, tarmoqSignal } from "@/data/net/tarmoq";
import type { NavbatYozuvi } from "@/queue/turlar";
import {
  navbatPaketKapsulasi,
  navbatYuborildiKapsulasi,
  ogohKontekstMatni,
  type SaqlashMalumoti,
  saqlashKapsulasi,
} from "./tayyorlari";

test.each<[Omit<SaqlashMalumoti, "bolim">, object]>([
  [{ qisqa: "yaratildi" }, { turi: "saqlandi", kontekst: "Partiya · yaratildi" }],
  [
    { qisqa: "", qiymat: "5 ta" },
    { turi: "saqlandi", kontekst: "Partiya", qiymat: "5 ta" },
  ],
  [
    { ogoh: ["a"], izoh: ["yetmadi: b"] },
    { turi: "ogoh", kontekst: "yetmadi: b · a" },
  ],
  [
    { ogoh: ["a"], navbatda: true },
    { turi: "navbat", kontekst: "Internet kelganda yuboriladi" },
  ],
  [
    { izoh: ["a"], navbatda: true, holat: "KUTMOQDA" },
    { turi: "ogoh", sarlavha: "Navbatga qo'yildi", kontekst: "Internet kelganda yuboriladi · a" },
  ],
  [
    { izoh: ["a"], navbatda: true, holat: "XATO" },
    {
      turi: "ogoh",
      muammo: true,
      sarlavha: "Navbatda qoldi",
      kontekst: "Server rad etdi — avtomatik qayta yuborilmaydi",
    },
  ],
])("saved: %j", (malumot, kutilgan) => {
  tarmoqSignal({ tur: "tarmoqXato" });
  expect(saqlashKapsulasi({ bolim: "Partiya", ...malumot })).toEqual({ qiymat: null, ...kutilgan });
});

test("what the server has failed at isn't said to wait for the network", () => {
  tarmoqniTiklaTest();
  const kapsula = saqlashKapsulasi({ bolim: "Partiya", navbatda: true, holat: "KUTMOQDA" });
  expect(kapsula).toMatchObject({ turi: "navbat", kontekst: null });
});

test.each([
  ["Qoldi 12 500 kg", "Qoldi 12\u00a0500\u00a0kg"],
  ["1 250 000 so'm 5 ta", "1\u00a0250\u00a0000 so'm 5\u00a0ta"],
  ["2 1500 dona qoldi", "2 1500 dona qoldi"],
])("numbers keep together: %s", (matn, kutilgan) => expect(ogohKontekstMatni([matn])).toBe(kutilgan));

const yozuv = (marshrut: string, qiymatlar: string[], summaTiyin?: number) => {
  const qatorlar = qiymatlar.map((qiymat) => ({ yorliq: "x", qiymat }));
  return { marshrut, korinish: { sarlavha: "x", qatorlar, summaTiyin } } as NavbatYozuvi;
};

test.each([
  [yozuv("/broyler/:id/suv", ["1-xona", "120 l"]), "+120 l"],
  [yozuv("/broyler/:id/olim", ["12.03.2026 da", "3 bosh"]), "3 bosh"],
  [yozuv("/savdo", ["5 ta"], 125_000), "1\u00a0250 so'm"],
  [yozuv("/xarid", ["5 ta"], 125_000), null],
  [yozuv("/savdo", ["naqd"]), null],
  [{ marshrut: "/savdo", korinish: null } as unknown as NavbatYozuvi, null],
])("sent from the queue: %#", (y, qiymat) => {
  expect(navbatYuborildiKapsulasi(y)).toEqual({ turi: "yuborildi", qiymat });
});

test("one toast for a run of the queue", () => {
  const y = yozuv("/savdo", ["5 ta"]);
  expect([navbatPaketKapsulasi([]), navbatPaketKapsulasi([y]), navbatPaketKapsulasi([y, y, y])]).toEqual([
    null,
    { turi: "yuborildi", qiymat: "5 ta" },
    { turi: "yuborildi", kontekst: "3 ta yozuv" },
  ]);
});
