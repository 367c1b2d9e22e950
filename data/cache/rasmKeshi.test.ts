import { beforeEach, expect, test } from "vitest";
import { serverUla } from "@/platform/http.memory";
import type { HttpJavob } from "@/platform/turlar";
import { keshdagiRasm, rasmKaliti, rasmlarniTozala, rasmniUnut, rasmYukla } from "./rasmKeshi";

let sorovlar: string[] = [];
let status = 200;
let turi = "image/png";
let uzunlik = "2";

beforeEach(() => {
  rasmlarniTozala();
  sorovlar = [];
  status = 200;
  turi = "image/png";
  uzunlik = "2";
  serverUla(async (manzil) => {
    sorovlar.push(manzil);
    const javob: HttpJavob = {
      status,
      header: (nom) => (nom === "content-length" ? uzunlik : turi),
      matn: async () => "",
      baytlar: async () => new Uint8Array(2),
    };
    return javob;
  });
});

const kalit = (yol: string) => rasmKaliti({ foydalanuvchiId: "u1", xojalikId: "x1" }, yol);
const yukla = (yol: string) => rasmYukla(kalit(yol), { uri: yol, headers: {} });

test("rows that show one picture ask for it once; a failure is tried again", async () => {
  status = 404;
  await expect(Promise.all([yukla("/a"), yukla("/a")])).rejects.toThrow();
  status = 200;
  uzunlik = "3";
  await expect(yukla("/a")).rejects.toThrow("uzildi");
  uzunlik = "2";
  expect(await Promise.all([yukla("/a"), yukla("/a")])).toEqual(Array(2).fill("data:image/png;base64,AAA="));
  await yukla("/a");
  expect(sorovlar).toEqual(["/a", "/a", "/a"]);
  expect(keshdagiRasm(rasmKaliti({ foydalanuvchiId: "u2", xojalikId: "x1" }, "/a"))).toBeNull();
});

test("the oldest pictures go when there are too many or they weigh too much", async () => {
  for (let i = 0; i <= 64; i++) await yukla(`/${i}`);
  expect([keshdagiRasm(kalit("/0")), keshdagiRasm(kalit("/1"))]).toEqual([null, expect.any(String)]);
  // Characters count wherever they stand, and so many encoded bytes would take seconds
  turi = turi.padEnd(9_000_000);
  await yukla("/katta1");
  await yukla("/katta2");
  expect([keshdagiRasm(kalit("/katta1")), keshdagiRasm(kalit("/katta2"))]).toEqual([
    null,
    expect.any(String),
  ]);
});

test("a new picture at a path and a sign-out drop the old one, also one under way", async () => {
  await yukla("/x/rasm?v=1");
  const eski = yukla("/x/rasm");
  rasmniUnut("/x/rasm");
  await eski;
  expect([keshdagiRasm(kalit("/x/rasm?v=1")), keshdagiRasm(kalit("/x/rasm"))]).toEqual([null, null]);
  const oldingi = yukla("/a");
  rasmlarniTozala();
  await oldingi;
  expect(keshdagiRasm(kalit("/a"))).toBeNull();
});
