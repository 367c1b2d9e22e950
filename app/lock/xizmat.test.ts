import { beforeEach, expect, test, vi } from "vitest";
import { pinOrnat, qulfMuhiti } from "@/data/lock/pin";
import { qulfKalit } from "@/data/lock/qoidalar";
import { ochilishOldi } from "@/data/session/ochilishOldi";
import { korinishQoy } from "@/platform/ilovaHolati.memory";
import { qurilmaXotirasi, xotiraniNolla } from "@/platform/xotira";
import { soat } from "@/testing/soat";
import { QulfXizmati } from "./xizmat";

const DAQIQA = 60_000;
const chiq = vi.fn(async () => {});
const yozuvBormi = (kim: string) => qurilmaXotirasi.sirlar.has(qulfKalit(kim));

beforeEach(() => {
  xotiraniNolla();
  chiq.mockClear();
});

/** The app as it starts with this user signed in. */
async function och(kim = "ali") {
  const xizmat = new QulfXizmati(chiq);
  xizmat.ula();
  xizmat.sessiyaOzgardi("yuklanmoqda", null);
  xizmat.sessiyaOzgardi("kirilgan", kim);
  expect(xizmat.qiymat().holat).toBe("tekshirilmoqda");
  await soat.tin();
  return xizmat;
}

test("a start asks for the PIN whatever the delay; the way back only after it", async () => {
  await pinOrnat(qulfMuhiti, "ali", "2580", 5 * DAQIQA);
  const xizmat = await och();
  expect(xizmat.qiymat().holat).toBe("qulfli");
  await xizmat.qiymat().tekshir("2580");
  expect(xizmat.qiymat().holat).toBe("ochiq");
  await xizmat.qiymat().oraliqQoy(DAQIQA);

  const korinishlar: string[] = [];
  xizmat.obuna(() => korinishlar.push(`${xizmat.qiymat().holat} ${xizmat.qiymat().yopqich}`));
  korinishQoy("inactive");
  await soat.sur(DAQIQA);
  korinishQoy("active");
  korinishQoy("background");
  await soat.sur(DAQIQA - 1);
  korinishQoy("background");
  korinishQoy("active");
  korinishQoy("background");
  await soat.sur(DAQIQA - 1);
  korinishQoy("background");
  await soat.sur(1);
  korinishQoy("active");
  const borish = ["ochiq true", "ochiq false"];
  expect(korinishlar).toEqual([...borish, ...borish, "ochiq true", "qulfli false"]);
});

test("a start that tells who is coming finds the lock closed at once, and never another user's open", async () => {
  await pinOrnat(qulfMuhiti, "ali", "2580", 0);
  const xizmat = new QulfXizmati(chiq);
  const uz = xizmat.ula();
  xizmat.sessiyaOzgardi("yuklanmoqda", null);
  await ochilishOldi("ali");
  xizmat.sessiyaOzgardi("kirilgan", "ali");
  expect(xizmat.qiymat().holat).toBe("qulfli");
  // nobody may take the place of whoever is signed in
  await ochilishOldi("vali");
  expect(xizmat.qiymat().holat).toBe("qulfli");

  xizmat.sessiyaOzgardi("yuklanmoqda", null);
  await ochilishOldi("vali");
  expect(xizmat.qiymat().holat).toBe("ochiq");
  xizmat.sessiyaOzgardi("kirilgan", "ali");
  expect(xizmat.qiymat().holat).toBe("tekshirilmoqda");
  await soat.tin();
  expect(xizmat.qiymat().holat).toBe("qulfli");
  uz();
});

test("without a PIN nothing is covered or locked; one that is set or turned off counts at once", async () => {
  const xizmat = await och();
  const borib = async () => {
    korinishQoy("background");
    const { yopqich } = xizmat.qiymat();
    await soat.sur(DAQIQA);
    korinishQoy("active");
    return [yopqich, xizmat.qiymat().holat];
  };
  expect(await borib()).toEqual([false, "ochiq"]);
  await xizmat.qiymat().ornat("2580", 0);
  expect(await borib()).toEqual([true, "qulfli"]);
  await xizmat.qiymat().tekshir("2580");
  await xizmat.qiymat().ochir();
  expect(await borib()).toEqual([false, "ochiq"]);
});

test("a sign-out takes the record along, a sign-in with the password drops an old one", async () => {
  await pinOrnat(qulfMuhiti, "ali", "2580", 0);
  await pinOrnat(qulfMuhiti, "vali", "1111", 0);
  const xizmat = await och();
  const { tekshir } = xizmat.qiymat();
  const kechikkan = tekshir("2580");
  xizmat.sessiyaOzgardi("chiqilgan", null);
  await kechikkan;
  expect(xizmat.qiymat()).toMatchObject({ holat: "tekshirilmoqda", sozlama: null });
  await soat.tin();
  expect([yozuvBormi("ali"), yozuvBormi("vali")]).toEqual([false, true]);
  await expect(xizmat.qiymat().ornat("2580", 0)).rejects.toThrow("Sessiya yo'q");

  xizmat.sessiyaOzgardi("kirilgan", "vali");
  await soat.tin();
  expect([xizmat.qiymat().holat, yozuvBormi("vali")]).toEqual(["ochiq", false]);
});

test("a spent record signs out again at the next start; a failed sign-out leaves the warning", async () => {
  await pinOrnat(qulfMuhiti, "ali", "2580", 0);
  chiq.mockRejectedValue(new Error("xotira"));
  const { tekshir } = (await och()).qiymat();
  for (let i = 0; i < 5; i++) await tekshir("0000");
  expect(chiq).toHaveBeenCalledTimes(1);
  const keyingi = await och();
  expect(chiq).toHaveBeenCalledTimes(2);
  expect(keyingi.qiymat().holat).toBe("chiqish");
});
