import { expect, test } from "vitest";
import type { AnalitikaJavobi } from "@/data/analytics/javoblar";
import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { PARTIYA_YOLI, type PartiyaPulJavobi } from "@/data/batches/javoblar";
import type { HisobotHubJavobi, PartiyaHisoboti, PartiyaNatijalariJavobi } from "@/data/reports/javoblar";
import { davrStatistikasi } from "@/domain/core/davrStatistikasi";
import { kunQosh } from "@/domain/core/sana";
import { sinovServeri } from "@/testing/namunaSorovi";
import { bugun } from "./holat";

const server = sinovServeri();
const kir =
  (kim: string, xojalik = "oqtepa") =>
  <T>(yol: string, tana?: object) =>
    server.javob<T>(tana ? "POST" : "GET", yol, tana, { kim, "x-xojalik-id": xojalik });

test("who may not see a batch's money gets no amount by any report", async () => {
  const ol = kir("olim");
  const { joriy } = (await ol<HisobotHubJavobi>("/hisobot/hub")).tana;
  expect(joriy).toMatchObject({ pulYashirin: true, sofSavdoTiyin: null, foydaTiyin: null });
  const { partiyalar } = (await ol<PartiyaNatijalariJavobi>("/hisobot")).tana;
  for (const p of partiyalar)
    expect([p.sofSavdoTiyin, p.tannarxTiyin, p.foydaTiyin]).toEqual([null, null, null]);
  for (const yol of ["/hisobot/partiya/b-023", "/hisobot/eksport?turi=PARTIYA&id=b-023"])
    expect((await ol(yol)).status, yol).toBe(403);
});

test("a closed batch's cost is the sum of its parts, and its profit what sales leave of it", async () => {
  const ol = kir("botir");
  const { tannarx: t, ...h } = (await ol<PartiyaHisoboti>("/hisobot/partiya/b-023")).tana;
  const qismlar = [t.jojaTiyin, t.yemTiyin, t.xizmatTiyin, t.xaridTiyin, t.umumiyUlushTiyin];
  expect(qismlar.reduce<number>((s, x) => s + (x ?? Number.NaN), 0)).toBe(t.jamiTiyin);
  expect(h.sofSavdoTiyin! - t.jamiTiyin!).toBe(h.foydaTiyin);
  expect(h.muhr).toMatchObject({ farq: true, umumiyFarq: true });
});

test("birds still alive are worth what live ones were sold for, whatever meat has brought", async () => {
  const { pul } = (await kir("botir")<PartiyaPulJavobi>(PARTIYA_YOLI.pul("b-024"))).tana;
  expect(pul?.oxirida.narxKgTiyin).toBe(2_450_000);
});

test("the rest of its month's expenses leave a closed batch's result as it was sealed", async () => {
  const ol = kir("botir");
  const { partiyalar } = server.holat.xojaliklar.find((x) => x.id === "oqtepa")!;
  const ertasi = (sana: string | null) => (sana === null ? "" : kunQosh(sana, 1));
  const { id, yopilganSana } = partiyalar.find((p) => Number(ertasi(p.yopilganSana).slice(8)) > 1)!;
  const hisobot = async () => (await ol<PartiyaHisoboti>(`/hisobot/partiya/${id}`)).tana;
  const oldin = await hisobot();
  const bog = { turi: "UMUMIY" };
  const xarajat = { toifaId: "oqtepa:expense.other.other", jamiTiyin: 1_000_000_000, bog };
  expect((await ol("/xarajat", { ...xarajat, sana: ertasi(yopilganSana) })).status).toBe(200);
  const keyin = await hisobot();
  expect([keyin.tannarx, keyin.foydaTiyin]).toEqual([oldin.tannarx, oldin.foydaTiyin]);
  expect(keyin.muhr).toMatchObject({ farq: true, umumiyFarq: true });
  expect(keyin.muhr!.jonliFoydaTiyin!).toBeLessThan(oldin.muhr!.jonliFoydaTiyin!);
});

test("what an empty farm spends waits for its first batch", async () => {
  const yangi = { nom: "Bahor", yonalishlar: ["broyler"], rang: "yashil", xonaSoni: 1 };
  const { id } = (await kir("botir")<{ id: string }>("/xojaliklar", yangi)).tana;
  const ol = kir("botir", id);
  const sana = bugun(server.holat);
  const jamiTiyin = 300_000_001;
  const toifaId = `${id}:expense.rent.building`;
  await ol("/xarajat", {
    toifaId,
    jamiTiyin,
    sana: kunQosh(`${sana.slice(0, 7)}-01`, -1),
    bog: { turi: "UMUMIY" },
  });
  const kutmoqda = async () => (await ol<PartiyaNatijalariJavobi>("/hisobot")).tana.taqsimlanmaganUmumiyTiyin;
  expect(await kutmoqda()).toBe(jamiTiyin);
  const partiya = (await ol<{ id: string }>("/broyler/tez", {})).tana.id;
  await ol(`/broyler/${partiya}/kelish`, { sana, keldi: 1000, jojaNarxTiyin: 800_000, supplierId: null });
  const { tannarx } = (await ol<PartiyaHisoboti>(`/hisobot/partiya/${partiya}`)).tana;
  expect([tannarx.umumiyUlushTiyin, await kutmoqda()]).toEqual([jamiTiyin, 0]);
});

test("no choice counts every batch of the month, an empty one none", async () => {
  const ol = kir("botir");
  const davr = kunQosh(bugun(server.holat), -1).slice(0, 7);
  const yol = `/statistika/samaradorlik?davr=${davr}`;
  const { tana: hammasi } = await ol<SamaradorlikJavobi>(yol);
  expect(hammasi.qatorlar.map((q) => q.id)).toEqual(["b-024"]);
  const { tana: hech } = await ol<SamaradorlikJavobi>(`${yol}&partiya=`);
  expect([hech.qatorlar, hech.nomzodlar.length, hech.jami.olingan.sabab]).toEqual([
    [],
    1,
    "Partiya tanlanmagan",
  ]);
});

test("causes of death add up to the deaths of the closed days", async () => {
  const ol = kir("botir");
  expect((await ol("/broyler/b-024/kunlik-qayd", { sana: bugun(server.holat), nobud: 4 })).status).toBe(200);
  const { bolimlar } = (await ol<AnalitikaJavobi>("/broyler/b-024/analitika?bolim=nobud")).tana;
  const { kunlar, sabablar = [] } = bolimlar[0]!;
  expect(sabablar.reduce((s, q) => s + q.bosh, 0)).toBe(davrStatistikasi(kunlar)!.jami);
});
