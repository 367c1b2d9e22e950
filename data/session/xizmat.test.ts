import { beforeEach, expect, test } from "vitest";
import { korinishQoy } from "@/platform/ilovaHolati.memory";
import { fayllar } from "@/testing/fayllar";
import { sessiyaServeri } from "@/testing/sessiyaServeri";
import { soat } from "@/testing/soat";
import { tarmoqniTiklaTest, tarmoqSignal } from "../net/tarmoq";
import { chiqishOldiSoni } from "./chiqishOldi";
import { SessiyaXizmati } from "./xizmat";

let s: ReturnType<typeof sessiyaServeri>;
let uz = () => {};
beforeEach(() => {
  uz();
  fayllar.nolla();
  tarmoqniTiklaTest();
  s = sessiyaServeri();
});

async function ilova() {
  const x = new SessiyaXizmati({
    meta: async () => ({ qurilma: "Nova X5" }),
    navbatSoni: () => 3,
    chiqishdaTozala: [],
  });
  uz = x.ula();
  await soat.tin();
  return x;
}
async function qaytaOch() {
  await fayllar.qaytaOch();
  uz();
  return ilova();
}

test("sign-in, farm choice, restart: the chosen farm opens at once", async () => {
  const x = await ilova();
  expect(x.qiymat().holat).toBe("chiqilgan");
  await x.qiymat().kir(" ali ", "parol");
  expect(s.server.sorovlar[0]!.tana).toEqual({ login: "ali", parol: "parol" });
  expect(s.server.sorovlar[1]!.tana).toEqual({ qurilma: "Nova X5" });
  expect(x.qiymat()).toMatchObject({
    holat: "kirilgan",
    xojalikId: "f1",
    tanlovKerak: true,
    parolKerak: false,
  });
  expect(await chiqishOldiSoni()).toBe(3);

  const { api, menniYangila } = x.qiymat();
  await x.qiymat().xojalikTanla("begona");
  expect(x.qiymat().api).toBe(api);
  await x.qiymat().xojalikTanla("f2");
  x.qiymat().tanlovTasdiqla();
  expect(x.qiymat().api).not.toBe(api);
  expect(x.qiymat().menniYangila).toBe(menniYangila);
  await soat.tin();
  expect(x.qiymat().kesh?.xojalikId).toBe("f2");

  s.server.aloqa = false;
  const y = await qaytaOch();
  expect(y.qiymat()).toMatchObject({ holat: "kirilgan", xojalikId: "f2", tanlovKerak: false });
  expect(y.qiymat().kesh?.xojalikId).toBe("f2");
});

test("a phone without room for the sign-in says so", async () => {
  const { kir } = (await ilova()).qiymat();
  fayllar.xatoQoy(0);
  await expect(kir("ali", "parol")).rejects.toThrow("joy boʻshatib, qayta urinib koʻring");
});

test("a copy too old needs the server; a session it has ended signs out", async () => {
  await (await ilova()).qiymat().kir("ali", "parol");
  await soat.tin();
  soat.uxla(259_200_001);
  s.server.aloqa = false;
  const x = await qaytaOch();
  expect(x.qiymat()).toMatchObject({
    holat: "ulanmadi",
    boshlashXatosi: expect.stringContaining("internetni"),
  });
  s.server.aloqa = true;
  s.amalda.clear();
  x.qiymat().qaytaUlan();
  await soat.tin();
  expect(x.qiymat().holat).toBe("chiqilgan");
  expect(fayllar.kesh.size).toBe(0);
});

test("started without a network day after day, the app opens as long as it has met one in between", async () => {
  await (await ilova()).qiymat().kir("ali", "parol");
  await soat.tin();
  for (let kun = 1; kun <= 5; kun++) {
    s.tokenMuddat += 86_400_000;
    soat.uxla(86_400_000);
    s.server.aloqa = false;
    expect((await qaytaOch()).qiymat()).toMatchObject({ holat: "kirilgan", xojalikId: "f1" });
    s.server.aloqa = true;
    tarmoqSignal({ tur: "javob", vaqt: 0 });
    await soat.tin();
  }
});

test("back in front, the app asks for the profile: the same one draws nothing, a first farm is left to the user", async () => {
  const x = await ilova();
  s.profil = { xojaliklar: [] };
  await x.qiymat().kir("ali", "parol");
  await soat.tin();
  const qaytdi = async () => {
    korinishQoy("active");
    await soat.tin();
    return x.qiymat();
  };
  const oldin = x.qiymat();
  expect(await qaytdi()).toBe(oldin);
  s.profil = {};
  // What he sends from the form of his first farm must go out as it did before
  expect(await qaytdi()).toMatchObject({ xojalikId: null, api: oldin.api, men: { xojaliklar: [{}, {}] } });
});

test("a fresh copy opens the app, and the server's word on it follows", async () => {
  await (await ilova()).qiymat().kir("ali", "parol");
  await soat.tin();
  s.kech["/men"] = 1000;
  s.profil = { ruxsatlar: [], xojaliklar: [] };
  const x = await qaytaOch();
  const iz = x.qiymat().keshIzi;
  expect(x.qiymat()).toMatchObject({
    holat: "kirilgan",
    xojalikId: "f1",
    men: { ruxsatlar: ["pul.korish"] },
  });
  await soat.sur(1000);
  expect(x.qiymat()).toMatchObject({ xojalikId: null, keshIzi: null, kesh: null, men: { ruxsatlar: [] } });
  expect(iz).toContain("pul.korish");
});

test("a start with an expired token renews it once, though the profile is refused only after that", async () => {
  await (await ilova()).qiymat().kir("ali", "parol");
  await soat.tin();
  soat.uxla(86_400_000);
  s.tokenMuddat += 172_800_000;
  s.eskirt();
  s.kech["/men"] = 1000;
  const x = await qaytaOch();
  const { api } = x.qiymat();
  await soat.sur(2000);
  expect([s.soni("/auth/yangila"), x.qiymat().holat, x.qiymat().api === api]).toEqual([1, "kirilgan", true]);
});

test("a forced password change: the typed password serves once, the copy of the profile goes", async () => {
  const x = await ilova();
  s.profil = { parolAlmashtirsin: true };
  await x.qiymat().kir("ali", "eski");
  await soat.tin();
  expect(x.qiymat()).toMatchObject({ parolKerak: true, joriyParolMalum: true });
  expect([...fayllar.kesh.keys()].filter((nom) => nom.includes("men.k"))).toEqual([]);

  s.himoyali("POST", "/profil/parol", (kim) => ({ token: s.token(kim, false) }));
  s.profil = {};
  await x.qiymat().parolOrnat("yangi", null, "kalit");
  const sorov = s.server.sorovlar.find((q) => q.yol === "/profil/parol")!;
  expect(sorov.tana).toEqual({ joriy: "eski", yangi: "yangi" });
  expect(sorov.headers["idempotency-key"]).toBe("kalit");
  expect(x.qiymat()).toMatchObject({ holat: "kirilgan", parolKerak: false, joriyParolMalum: false });
  await expect(x.qiymat().parolOrnat("yana")).rejects.toMatchObject({ status: 422, kod: "PAROL_XATO" });
});

test("a changed password stands though the profile can't be read after it", async () => {
  const x = await ilova();
  s.profil = { parolAlmashtirsin: true };
  await x.qiymat().kir("ali", "eski");
  s.himoyali("POST", "/profil/parol", (kim) => ({ token: s.token(kim, false) }));
  s.server.qoy("GET", "/men", { status: 503 });
  await x.qiymat().parolOrnat("yangi");
  expect(x.qiymat()).toMatchObject({ holat: "kirilgan", parolKerak: false, joriyParolMalum: false });
});

test("any request may demand a new password", async () => {
  const x = await ilova();
  await x.qiymat().kir("ali", "parol");
  s.server.qoy("GET", "/pul", {
    status: 403,
    tana: { xato: { kod: "PAROL_ALMASHTIRISH_KERAK", xabar: "Parol" } },
  });
  await expect(x.qiymat().yuklashSorovi("/pul")).rejects.toMatchObject({ status: 403 });
  expect(x.qiymat().parolKerak).toBe(true);
});

test("signing out the other devices changes the access token only", async () => {
  const x = await ilova();
  await x.qiymat().kir("ali", "parol");
  const { refresh } = JSON.parse(fayllar.sirlar.get("vexora.sessiya")!.matn);
  const token = s.token("ali", true);
  s.himoyali("POST", "/profil/qurilmalar/boshqalar", () => ({ token, tokenMuddat: "2026-01-16T00:00:00Z" }));
  await x.qiymat().boshqaQurilmalardanChiq();
  expect(fayllar.sirlar.get("vexora.token")!.matn).toBe(token);
  expect(JSON.parse(fayllar.sirlar.get("vexora.sessiya")!.matn)).toEqual({
    v: 1,
    refresh,
    tokenMuddat: Date.UTC(2026, 0, 16),
    refreshMuddat: Date.UTC(2027, 0, 1),
  });
  expect(x.qiymat().rasmManbasi("/r.jpg")).toEqual({
    uri: "https://server.sinov/api/v1/r.jpg",
    headers: { authorization: `Bearer ${token}`, "x-xojalik-id": "f1" },
  });
});

test.each([
  [true, false],
  [false, true],
])("a registration that named a farm: %s", async (xojalikBor, tanlovKerak) => {
  const x = await ilova();
  await expect(x.qiymat().royxatSessiyasi({ token: "t" }, true)).rejects.toThrow("Sessiya javobi noto‘g‘ri");
  await x.qiymat().royxatSessiyasi(s.juft("ali"), xojalikBor);
  expect(x.qiymat()).toMatchObject({ holat: "kirilgan", tanlovKerak });
  expect(s.soni("/auth/sessiya")).toBe(0);
});

test("the token is renewed five minutes ahead, and every answer may be kept only if it says so", async () => {
  const x = await ilova();
  await x.qiymat().kir("ali", "parol");
  s.tokenMuddat += 86_400_000;
  await soat.sur(55 * 60_000 - 1);
  expect(s.soni("/auth/yangila")).toBe(0);
  await soat.sur(1);
  expect(s.soni("/auth/yangila")).toBe(1);
  const json = { "content-type": "application/json" };
  s.server.qoy("GET", "/a", { tana: {}, headers: json });
  s.server.qoy("GET", "/b", { tana: {}, headers: { ...json, "cache-control": "No-Store" } });
  const { yuklashSorovi } = x.qiymat();
  expect((await yuklashSorovi("/a")).keshlansin).toBe(true);
  expect((await yuklashSorovi("/b")).keshlansin).toBe(false);
});
