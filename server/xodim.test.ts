import { beforeEach, expect, test } from "vitest";
import { amaldagiTaqiq, andozaTaqiqlari } from "@/access/qator";
import { andozaKalitlari, RUXSAT_KALITLARI, type RuxsatKaliti } from "@/access/ruxsat";
import type { XodimYozuvi } from "@/data/staff/javoblar";
import { sinovServeri } from "@/testing/namunaSorovi";
import { type Holat, yangiHolat } from "./holat";
import { ilovaYarat } from "./ilova";
import { sessiyaOch } from "./token";
import type { Foydalanuvchi } from "./turlar";

const server = sinovServeri();
beforeEach(() => {
  Object.assign(server.holat, {
    foydalanuvchilar: yangiHolat().foydalanuvchilar,
    yozuvlar: [],
  } satisfies Partial<Holat>);
});

const odam = (id: string) => server.holat.foydalanuvchilar.find((f) => f.id === id) as Foydalanuvchi;
const sorov = (kim: string, usul: string, yol: string, tana?: unknown) =>
  server.javob(usul, yol, tana, { kim });

const YANGI = { ism: "Ali Valiyev", login: "ali.v", parol: "yangi2026x", farmIds: ["oqtepa"] };
const XODIM_KALITLARI = andozaKalitlari("ISHCHI");

/** A manager of one farm, who lacks the owner's money and one row. */
function cheklanganMenejer() {
  Object.assign(odam("dilnoza"), {
    ruxsatlar: RUXSAT_KALITLARI.filter((k) => k !== "pul.ega"),
    qatorTaqiqlari: ["broyler.korish:foto"],
    xojaliklar: ["oqtepa"],
  });
}

test.each<[string, string, string, unknown, number]>([
  ["a key of his own", "PATCH", "/xodim/jasur-2", { ruxsatlar: [...XODIM_KALITLARI, "pul.korish"] }, 200],
  ["a key that he lacks", "PATCH", "/xodim/jasur-2", { ruxsatlar: [...XODIM_KALITLARI, "pul.ega"] }, 403],
  ["a role with more than he has", "PATCH", "/xodim/jasur-2", { rol: "BOSHQARUVCHI" }, 403],
  ["a farm that isn't his", "PATCH", "/xodim/jasur-2", { farmIds: ["oqtepa", "chirchiq"] }, 403],
  ["himself", "PATCH", "/xodim/dilnoza", { ruxsatlar: RUXSAT_KALITLARI }, 403],
  ["the owner", "POST", "/xodim/botir/holat", { active: false }, 403],
  ["somebody who works on another farm, too", "PATCH", "/xodim/nigora", { rol: "ISHCHI" }, 403],
  [
    "the password of somebody who sees more",
    "POST",
    "/xodim/jasur-2/parol",
    { parol: "yangi2026x", almashtirsin: false },
    403,
  ],
  ["the password of somebody who doesn't", "POST", "/xodim/jasur/parol", { parol: "yangi2026x" }, 200],
  ["somebody of another farm", "GET", "/xodim/malika", undefined, 404],
  ["a new manager", "POST", "/xodim", { ...YANGI, rol: "BOSHQARUVCHI" }, 403],
  ["a new owner", "POST", "/xodim", { ...YANGI, rol: "EGASI" }, 422],
  [
    "a new worker with a key that he lacks",
    "POST",
    "/xodim",
    { ...YANGI, rol: "ISHCHI", ruxsatlar: ["pul.ega"] },
    403,
  ],
  ["a new worker", "POST", "/xodim", { ...YANGI, rol: "ISHCHI" }, 200],
  ["a taken login", "POST", "/xodim", { ...YANGI, rol: "ISHCHI", login: "jasur" }, 409],
])("a limited manager and %s", async (_, usul, yol, tana, status) => {
  cheklanganMenejer();
  expect((await sorov("dilnoza", usul, yol, tana)).status).toBe(status);
});

test("nobody opens a row for another that is closed for himself", async () => {
  cheklanganMenejer();
  await sorov("dilnoza", "POST", "/xodim", { ...YANGI, rol: "ISHCHI" });
  expect(server.holat.foydalanuvchilar.at(-1)?.qatorTaqiqlari).toEqual(["broyler.korish:foto"]);
  const partiyali = { rol: "ISHCHI", ruxsatlar: ["olchov.korish"], partiyalar: ["b-024"] };
  await sorov("dilnoza", "POST", "/xodim", { ...YANGI, ...partiyali, login: "vali.v" });
  expect(server.holat.foydalanuvchilar.at(-1)).toMatchObject({
    ruxsatlar: ["olchov.korish", "broyler.korish"],
    qatorTaqiqlari: ["broyler.korish:foto"],
  });
  const { status } = await sorov("dilnoza", "PATCH", "/xodim/jasur", {
    ruxsatlar: andozaKalitlari("KUNLIK_ISHCHI"),
    qatorTaqiqlari: [],
    qatorSxema: 2,
  });
  expect(status).toBe(403);
  expect(amaldagiTaqiq(odam("jasur"))).toEqual(andozaTaqiqlari("KUNLIK_ISHCHI"));
  expect((await sorov("jasur", "GET", "/xodimlar")).status).toBe(403);
});

test("a template's closed rows outlive an own key list that says nothing of them", async () => {
  const ruxsatlar: RuxsatKaliti[] = [...andozaKalitlari("KUNLIK_ISHCHI"), "salomatlik.korish"];
  await sorov("botir", "PATCH", "/xodim/jasur", { ruxsatlar });
  expect(amaldagiTaqiq(odam("jasur"))).toEqual(andozaTaqiqlari("KUNLIK_ISHCHI"));
});

test("who is held to a batch sees it alone, on another farm nothing", async () => {
  await sorov("botir", "PATCH", "/xodim/jasur-2", { partiyalar: ["b-024"] });
  const birliklar = async () =>
    (await sorov("jasur-2", "GET", "/bugun")).tana.birliklar.map((b: { id: string }) => b.id);
  expect(await birliklar()).toEqual(["b-024"]);
  expect((await sorov("jasur-2", "GET", "/broyler/b-025")).status).toBe(404);
  await sorov("botir", "PATCH", "/xodim/jasur-2", { farmIds: ["chirchiq"] });
  const yozuv: XodimYozuvi = (await sorov("botir", "GET", "/xodim/jasur-2")).tana;
  expect([yozuv.farmIds, yozuv.partiyalar]).toEqual([["chirchiq"], ["b-024"]]);
});

/** A worker with all rights but those that open every place, held to one batch. */
const partiyadaUshla = (id: string) =>
  Object.assign(odam("jasur-2"), {
    ruxsatlar: RUXSAT_KALITLARI.filter((k) => k !== "xojalik.hammasi" && k !== "xodim.boshqarish"),
    joylar: { xonalar: [], partiyalar: [id], podalar: [] },
  } satisfies Partial<Foydalanuvchi>);

test("no answer names another batch or flock than his own", async () => {
  partiyadaUshla("b-025");
  const x = server.holat.xojaliklar[0]!;
  const birliklar = [...x.partiyalar, ...x.podalar];
  const tuxum = x.lotlar.find((l) => l.birlikId === "t-07")!;
  const ozi: string[] = [];
  const begona: string[] = [];
  for (const { method, path } of ilovaYarat(server.holat).routes) {
    // Incubations belong to no place, nor do the eggs that wait for one
    if (method !== "GET" || path.includes("/inkubatsiya/")) continue;
    for (const id of path.includes("/:") ? ["b-025", "b-024", "t-07", tuxum.id] : [""]) {
      const yol = path
        .replace("/api/v1", "")
        .replace(/:\w+\{(\w+).*?\}/g, "$1")
        .replace(/:\w+/g, id);
      const { tana } = await sorov("jasur-2", "GET", yol);
      // Goods in a store have a lot, whose code begins with its flock's
      const matn = JSON.stringify(tana, (kalit, qiymat) => (kalit === "lotKod" ? undefined : qiymat));
      for (const b of birliklar)
        if (matn.includes(b.kod) || matn.includes(`"${b.id}"`))
          (b.id === "b-025" ? ozi : begona).push(`${yol}: ${b.kod}`);
    }
  }
  expect(begona).toEqual([]);
  const royxatlar = [
    "/savdo/malumotnoma",
    "/ombor/malumotnoma",
    "/pul/partiyalar",
    "/vazifalar",
    "/yem/turlar",
  ];
  expect(ozi).toEqual(expect.arrayContaining(royxatlar.map((yol) => `${yol}: B-025`)));
});

test("the farm decides whether he sees the sales of other places", async () => {
  partiyadaUshla("b-023");
  const soni = async (kim: string, savol = "") =>
    (await sorov(kim, "GET", `/savdo/xulosa${savol}`)).tana.jami.hujjat;
  const hujjatlar = server.holat.xojaliklar[0]!.daftar.hujjatlar.filter((h) => h.turi === "SAVDO");
  const ochiladimi = async (partiyaId: string) => {
    const { id } = hujjatlar.find((h) => h.qatorlar[0]!.birlikId === partiyaId)!;
    return (await sorov("jasur-2", "GET", `/savdo/hujjat/${id}`)).status;
  };
  const qoy = (cheklanganSavdoKorinadi: boolean) =>
    sorov("botir", "POST", "/sozlamalar/xodim-korinishi", { cheklanganSavdoKorinadi });

  const [hammasi, partiyaniki] = [await soni("botir"), await soni("botir", "?partiya=b-023")];
  expect(partiyaniki).toBeLessThan(hammasi);
  expect([await soni("jasur-2"), await ochiladimi("b-022")]).toEqual([hammasi, 200]);
  await qoy(false);
  expect([await soni("jasur-2"), await ochiladimi("b-022")]).toEqual([partiyaniki, 404]);
  expect([await soni("botir"), await ochiladimi("b-023")]).toEqual([hammasi, 200]);
  await qoy(true);
});

test("a stop and a new password end the employee's sign-ins; the history tells of them", async () => {
  const { token } = sessiyaOch(server.holat, "olim", {});
  const men = async () => (await server.javob("GET", "/men", undefined, { token })).status;
  expect(await men()).toBe(200);
  await sorov("botir", "POST", "/xodim/olim/parol", { parol: "yangi2026x", almashtirsin: true });
  expect(await men()).toBe(401);
  await sorov("botir", "POST", "/xodim/olim/holat", { active: false });
  const kirish = { login: "olim", parol: "yangi2026x" };
  expect((await sorov("botir", "POST", "/auth/kirish", kirish)).status).toBe(403);
  await sorov("botir", "POST", "/xodim/olim/holat", { active: true });
  expect((await sorov("botir", "POST", "/auth/kirish", kirish)).tana.parolAlmashtirsin).toBe(true);
  const matnlar = async (tur: string) =>
    (await sorov("botir", "GET", `/xodim/olim/tarix?tur=${tur}`)).tana.guruhlar.flatMap(
      (g: { qatorlar: { matn: string }[] }) => g.qatorlar.map((q) => q.matn),
    );
  expect(await matnlar("kirish")).toEqual(["Ilovaga kirdi"]);
  expect(await matnlar("ozgarish")).toEqual([
    "Qayta faollashtirildi",
    "Kirish to'xtatildi",
    "Parol yangilandi (birinchi kirishda almashtiradi)",
  ]);
});
