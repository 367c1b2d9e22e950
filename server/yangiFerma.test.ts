import { expect, test } from "vitest";
import type { PartiyaKorinishi, PodalarJavobi } from "@/data/batches/javoblar";
import type { MenProfili } from "@/data/session/turlar";
import { kunQosh } from "@/domain/core/sana";
import { sinovServeri } from "@/testing/namunaSorovi";
import { bugun } from "./holat";
import { Yozuvchi } from "./ledger";

const { holat, sorov } = sinovServeri();
const sana = bugun(holat);

/** A farm that the manager makes; asked by its owner. */
async function yangiFerma(nom: string) {
  const { id } = await sorov(
    "POST",
    "/xojaliklar",
    { nom, yonalishlar: ["broyler"], lokatsiya: { lat: 40.78, lng: 72.34, aniqlik: 12 } },
    { kim: "dilnoza" },
  );
  const x = holat.xojaliklar.find((f) => f.id === id)!;
  const shu = { "x-xojalik-id": id };
  return {
    x,
    d: new Yozuvchi(x, "botir", holat.soat()),
    yoz: (yol: string, tana: object) => sorov("POST", yol, tana, shu),
    ol: <T>(yol: string) => sorov<T>("GET", yol, undefined, shu),
  };
}

test("a manager's new farm is its owners', too; batches, flocks and machines bring their direction, the last hen frees it", async () => {
  const { x, d, yoz, ol } = await yangiFerma("Bahor");
  const boshlar = async () => (await ol<PodalarJavobi>("/podalar")).boshXonalar.map((b) => b.nom);
  expect(await boshlar()).toEqual(["1-xona", "2-xona", "3-xona", "4-xona"]);
  const poda = { turi: "TUXUMCHI", kod: "P-1", roomId: x.xonalar[1]!.id, tovuqSoni: 100, manbaHujjat: "X-1" };
  const { id } = await yoz("/podalar", { ...poda, joylashganSana: sana, chiqishSanasi: kunQosh(sana, -180) });
  expect(await boshlar()).toEqual(["1-xona", "3-xona", "4-xona"]);
  const apparat = {
    nom: "Inkubator 1",
    vazifa: "UNIVERSAL",
    sigim: 5000,
    joylashuv: "Bino",
    holat: "TAYYOR",
  };
  await yoz("/inkubator-apparat", { ...apparat, lotoklar: null, masulUserId: "botir" });
  const egasidagi = holat.foydalanuvchilar.map((f) => f.xojaliklar.filter((y) => y === x.id).length);
  expect(egasidagi.filter((soni) => soni > 0)).toEqual([1, 1]);
  const { xojaliklar } = await ol<MenProfili>("/men");
  expect(xojaliklar.find((f) => f.id === x.id)?.yonalishlar).toEqual(["BROYLER", "TUXUMCHI", "INKUBATOR"]);
  d.hodisa({ tur: "BOSH", birlikId: id, sana, turi: "NOBUD", bosh: 100 });
  expect(await boshlar()).toHaveLength(4);
  const { nom, vaqtMintaqasi } = x;
  await yoz("/sozlamalar/xojalik", { nom, vaqtMintaqasi, yonalishlar: ["INKUBATOR"] });
  expect(x.yonalishlar).toEqual(["INKUBATOR"]);
  const eski = {
    urgochi: "90",
    erkak: "10",
    chiqishSana: kunQosh(sana, -200),
    qiymatTiyin: 0,
    dalil: "Ro'yxat",
  };
  await yoz("/poda/boshlangich", {
    ...eski,
    yonalish: "ONA_PODA",
    kod: "O-1",
    hisobSana: sana,
    roomId: x.xonalar[2]!.id,
  });
  await yoz("/broyler/tez", {});
  expect(x.yonalishlar).toEqual(["BROYLER", "ONA_PODA", "INKUBATOR"]);
});

test("feed for one phase isn't feed until the slaughter; chicks count beside a batch that waits for its own", async () => {
  const { x, d, yoz, ol } = await yangiFerma("Navruz");
  const { id } = await yoz("/broyler/tez", {});
  const tirik = async () => (await ol<PodalarJavobi>("/podalar?yonalish=BROYLER")).jami?.tirikBosh;
  expect(await tirik()).toBeNull();
  d.hodisa({ tur: "BOSH", birlikId: id, sana, turi: "KELDI", bosh: 5000 });

  const yem = { toifa: "YEM", birlik: "KG" } as const;
  x.mahsulotlar.push(
    { ...yem, id: "start", nom: "Start", templateKey: "feed.broyler.start" },
    { ...yem, id: "finish", nom: "Finish", templateKey: "feed.broyler.finish" },
  );
  const kirim = (mahsulotId: string, kg: number) =>
    d.ombor({ mahsulotId, omborId: x.omborlar[0]!.id, sana, turi: "KIRIM", ming: kg * 1000 });
  const zaxira = async () => (await ol<PartiyaKorinishi>(`/broyler/${id}`)).yemZaxirasi;
  kirim("start", 1940);
  expect(await zaxira()).toMatchObject({ yemNom: "Start", yetadi: true, kun: 10 });
  x.partiyalar.find((p) => p.id === id)!.jojaYoshiKun = 30;
  kirim("finish", 20_000);
  expect(await zaxira()).toMatchObject({ yemNom: "Finish", yetadi: true, kun: null });

  await yoz("/broyler/tez", {});
  expect(await tirik()).toBe(5000);
});
