import { afterAll, beforeAll, describe, expect, test } from "vitest";
import type { PartiyaKorinishi, PodalarJavobi } from "@/data/batches/javoblar";
import type { JuftJavobi } from "@/data/session/javoblar";
import type { VazifaYozuvi } from "@/data/tasks/javoblar";
import type { BugunJavobi } from "@/data/today/javoblar";
import { KELGUSI_VAZIFA_XATOSI } from "@/domain/core/salomatlik";
import { kunQosh } from "@/domain/core/sana";
import { type SorovSozlamasi, sorovYubor } from "@/testing/namunaSorovi";
import { NAMUNA_PAROL } from "./ferma";
import { bugun, yangiHolat } from "./holat";
import { type NamunaServer, serverOch } from "./och";

let hozir = Date.now();
let server: NamunaServer;
beforeAll(async () => {
  server = await serverOch({ holat: yangiHolat(() => hozir) });
});
afterAll(() => server.yop());

const sorov = (usul: string, yol: string, sozlama: SorovSozlamasi = {}) =>
  // biome-ignore lint/suspicious/noExplicitAny: answers of many shapes
  sorovYubor<any>((manzil, s) => fetch(server.manzil + manzil, s), usul, yol, sozlama);

async function kir(login = "botir"): Promise<JuftJavobi> {
  const { tana } = await sorov("POST", "/auth/kirish", { tana: { login, parol: NAMUNA_PAROL } });
  return (await sorov("POST", "/auth/sessiya", { token: tana.token })).tana;
}
const men = (token: string) => sorov("GET", "/men", { token }).then((j) => j.status);
const yangila = (refresh: string) => sorov("POST", "/auth/yangila", { tana: { refresh } });

describe("sign-in", () => {
  test("a refresh token works again until the pair it bought is used", async () => {
    const birinchi = await kir();
    const yoqolgan = await yangila(birinchi.refresh);
    const ikkinchi = await yangila(birinchi.refresh);
    expect([yoqolgan.status, ikkinchi.status]).toEqual([200, 200]);
    expect(await men(ikkinchi.tana.token)).toBe(200);
    expect((await yangila(birinchi.refresh)).status).toBe(401);
    expect((await yangila(ikkinchi.tana.refresh)).status).toBe(200);
  });

  test("tokens end with their time, with sign-out and with the cancel key", async () => {
    const a = await kir();
    hozir += server.holat.muddat.token;
    expect(await men(a.token)).toBe(401);
    const b = (await yangila(a.refresh)).tana as JuftJavobi;
    await sorov("POST", "/chiqish", { token: b.token });
    expect([await men(b.token), (await yangila(b.refresh)).status]).toEqual([401, 401]);
    const c = await kir();
    await sorov("POST", "/auth/bekor", { tana: { bekor: c.bekor } });
    expect(await men(c.token)).toBe(401);
  });

  test("a due password change leaves the profile open and shuts the rest", async () => {
    const parol = NAMUNA_PAROL;
    const { tana: k } = await sorov("POST", "/auth/kirish", { tana: { login: "+998 91 123 45 67", parol } });
    expect(k.parolAlmashtirsin).toBe(true);
    const { token } = k;
    expect((await sorov("POST", "/auth/sessiya", { token })).tana.xato.kod).toBe("PAROL_ALMASHTIRISH_KERAK");
    expect((await sorov("GET", "/men", { token })).tana.parolAlmashtirsin).toBe(true);
    expect((await sorov("GET", "/bugun", { token })).status).toBe(403);
    const tana = { joriy: "boshqa", yangi: "yangiParol77" };
    expect((await sorov("POST", "/profil/parol", { token, tana })).status).toBe(422);
    const ok = await sorov("POST", "/profil/parol", { token, tana: { ...tana, joriy: parol } });
    expect((await sorov("POST", "/auth/sessiya", { token: ok.tana.token })).status).toBe(200);
  });
});

describe("writes", () => {
  const asos = { toifaId: "oqtepa:expense.other.other", bog: { turi: "UMUMIY" } };
  const xarajat = (token: string, jamiTiyin: number, kalit: string, yana = {}) => {
    const tana = { ...asos, sana: bugun(server.holat), jamiTiyin };
    return sorov("POST", "/xarajat", { token, tana, "idempotency-key": kalit, ...yana });
  };
  const effekt = (kalit: string) => server.holat.yozuvlar.filter((y) => y.kalit === kalit).length;

  test("one key has one effect, also when the answer is lost or the repeat overtakes it", async () => {
    const { token } = await kir();
    server.holat.nosozliklar.push({ yol: "/xarajat", uzil: "keyin" });
    await expect(xarajat(token, 500, "k1")).rejects.toThrow();
    const [a, b] = await Promise.all([xarajat(token, 500, "k1"), xarajat(token, 500, "k1")]);
    expect(a).toMatchObject({ status: 200, tana: b.tana });
    expect(effekt("k1")).toBe(1);
    expect((await xarajat(token, 501, "k1")).tana.xato.kod).toBe("IDEM_TANA_FARQ");
    const boshqa = await xarajat(token, 500, "k1", { "x-xojalik-id": "chirchiq" });
    expect(boshqa.tana.xato.kod).toBe("IDEM_BOSHQA_EGA");
  });

  test("a refused write leaves its key free", async () => {
    const { token } = await kir();
    const rad = await xarajat(token, 1, "k2", { "x-xojalik-id": "begona" });
    expect(rad.tana.xato.kod).toBe("RUXSAT_YOQ");
    expect((await xarajat(token, 2, "k2")).status).toBe(200);
  });

  test("a write that misspells a field, or has no key, is refused and leaves nothing behind", async () => {
    const { token } = await kir();
    const { hujjatlar } = server.holat.xojaliklar.find((x) => x.id === "oqtepa")!.daftar;
    const soni = hujjatlar.length;
    const bog = { turi: "UMUMIY", idd: "b-024" };
    const tana = { ...asos, sana: bugun(server.holat), jamiTiyin: 500, izohh: "Moy", muddat: null, bog };
    const xato = (await sorov("POST", "/xarajat", { token, tana, "idempotency-key": "k3" })).tana.xato;
    expect(xato).toEqual({ kod: "MAYDON_NOMALUM", xabar: "Noma'lum maydon: bog.idd, izohh" });
    expect((await xarajat(token, 500, "")).tana.xato.kod).toBe("IDEM_KALIT_YOQ");
    expect(hujjatlar).toHaveLength(soni);
    expect((await xarajat(token, 500, "k3")).status).toBe(200);
  });

  test("faults come in order, once each, and every refusal names its code", async () => {
    const { token } = await kir();
    server.holat.nosozliklar.push(
      { yol: "/bugun", javob: { status: 429, retryAfter: 2 } },
      { yol: /^\/bug/, uzil: "oldin" },
    );
    const band = await sorov("GET", "/bugun", { token });
    expect([band.status, band.sarlavha.get("retry-after")]).toEqual([429, "2"]);
    await expect(sorov("GET", "/bugun", { token })).rejects.toThrow();
    expect((await sorov("GET", "/bugun", { token })).status).toBe(200);
    expect((await sorov("GET", "/yoq", { token })).tana.xato.kod).toBe("YOL_YOQ");
    expect((await sorov("POST", "/xarajat", { token, tana: [] })).tana.xato.kod).toBe("NOTOGRI");
  });
});

test("today and the tasks fit together", async () => {
  const { token } = await kir();
  const { sana, birliklar } = (await sorov("GET", "/bugun", { token })).tana as BugunJavobi;
  const partiya = birliklar[1]!;
  const tana = { sana, nom: "Tarozi", muddatSoat: "08:30", takror: "KUNLIK" };
  const yangi = { ...tana, broilerBatchId: partiya.id, jojaKuni: 12, eslatmaDaqiqa: 30 };
  const { id } = (await sorov("POST", "/vazifa", { token, tana: yangi })).tana;
  await sorov("POST", `/vazifa/${id}/bajarildi`, { token, tana: { sana } });
  const vazifalar = (await sorov("GET", "/vazifalar", { token })).tana as VazifaYozuvi[];
  const [bajarilgan, keyingi] = vazifalar.filter((v) => v.nom === "Tarozi");
  const kun = kunQosh(partiya.kelganSana!, 12 - partiya.jojaYoshiKun!);
  expect(bajarilgan).toMatchObject({ holat: "BAJARILDI", partiya: { kod: partiya.kod }, jojaKuni: 12 });
  expect(bajarilgan?.muddat).toBe(`${kun}T03:30:00.000Z`);
  expect(keyingi).toMatchObject({ holat: "OCHIQ", muddat: `${kunQosh(kun, 1)}T03:30:00.000Z` });

  const ertangi = await sorov("POST", `/vazifa/${keyingi!.id}/bajarildi`, {
    token,
    tana: { sana },
  });
  expect(ertangi.tana.xato.xabar).toBe(KELGUSI_VAZIFA_XATOSI);
  const ishchi = await kir("jasur");
  expect((await sorov("POST", "/vazifa", { token: ishchi.token, tana: yangi })).tana.xato.kod).toBe(
    "RUXSAT_YOQ",
  );

  const begona = await kir("malika");
  expect((await sorov("GET", "/bugun", { token: begona.token })).tana.xato.kod).toBe("RUXSAT_YOQ");
});

test.each(["00:05", "09:00"])("started at %s, the sample farms hold no record of time to come", (soat) => {
  const boshi = Date.parse(`2026-03-05T${soat}+05:00`);
  const yozuvlar = yangiHolat(() => boshi).xojaliklar.flatMap((x) => [...x.daftar.idlar.values()]);
  expect(yozuvlar.filter((y) => y.lahza > boshi)).toEqual([]);
});

test("a batch opened with one tap: one for each key, in a free house of this farm", async () => {
  const { token } = await kir();
  const och = (kalit: string, tana = {}) =>
    sorov("POST", "/broyler/tez", { token, tana, "idempotency-key": kalit });
  server.holat.nosozliklar.push({ yol: "/broyler/tez", uzil: "keyin" });
  await expect(och("tez1")).rejects.toThrow();
  const { id } = (await och("tez1")).tana;
  const podalar = (await sorov("GET", "/podalar", { token })).tana as PodalarJavobi;
  expect(podalar.birliklar.filter((b) => b.kod === "B-027")).toMatchObject([
    { id, xona: "4-xona", tirikBosh: null },
  ]);
  expect((await och("tez2", { xonaId: "oqtepa-x4" })).tana.xato.kod).toBe("XONA_BAND");
});

test("a new owner finds a first batch, and each further one finds a house", async () => {
  const parol = "yangiFerma2026";
  const ega = { ism: "Anvar Qodirov", tashkilot: "Bahor", telefon: "+998901110022", parol };
  const { sessiya, xojalikId } = (await sorov("POST", "/auth/royxat", { tana: ega })).tana;
  const bahor = { token: sessiya.token, "x-xojalik-id": xojalikId };
  expect((await sorov("POST", "/broyler/tez", { ...bahor, tana: {} })).status).toBe(200);
  const { birliklar } = (await sorov("GET", "/podalar", bahor)).tana as PodalarJavobi;
  expect(birliklar.map((b) => [b.kod, b.xona])).toEqual([
    ["B-002", "2-xona"],
    ["B-001", "1-xona"],
  ]);
});

test("a write that is refused halfway leaves nothing behind", async () => {
  const { token } = await kir();
  const kun = async () => (await sorov("GET", "/broyler/b-024", { token })).tana as PartiyaKorinishi;
  const oldin = await kun();
  const qayd = (nobud: number) =>
    sorov("POST", "/broyler/b-024/kunlik-qayd", {
      token,
      tana: { sana: bugun(server.holat), yemKg: 12.5, nobud },
    });
  expect((await qayd(1_000_000)).status).toBe(422);
  expect(await kun()).toEqual(oldin);
  expect((await qayd(4)).status).toBe(200);
  const keyin = await kun();
  expect(keyin.balans?.tirikBosh).toBe(oldin.balans!.tirikBosh! - 4);
  expect(keyin.bugungiQayd).toMatchObject({ yemKg: oldin.bugungiQayd.yemKg! + 12.5, nobud: 4 });
  expect((await qayd(1)).tana.xato.kod).toBe("OGOHLANTIRISH");
});

test("a sale of a closed batch is cancelled once the batch is open again", async () => {
  const { token } = await kir();
  const x = server.holat.xojaliklar.find(({ id }) => id === "oqtepa")!;
  const savdo = x.daftar.hujjatlar.find((h) => h.turi === "SAVDO" && h.qatorlar[0]?.birlikId === "b-023")!;
  const yol = `/savdo/hujjat/${savdo.id}`;
  const bekorQil = () => sorov("POST", `${yol}/bekor`, { token, tana: { sabab: "Xato" } });
  const mumkin = async () => (await sorov("GET", `${yol}/bekor-holat`, { token })).tana.mumkin;
  expect([await mumkin(), (await bekorQil()).status]).toEqual([false, 409]);
  await sorov("POST", "/broyler/b-023/qayta-ochish", { token, tana: { sabab: "Savdo xato" } });
  expect([await mumkin(), (await bekorQil()).status]).toEqual([true, 200]);
});

test("each new picture has a path of its own, for signed-in eyes", async () => {
  const { token } = await kir();
  const xojalikRasmi = async () => (await sorov("GET", "/men", { token })).tana.xojaliklar[0].rasm;
  const yubor = (base64: string | null, kalit: string) =>
    sorov("POST", "/xojaliklar/oqtepa/rasm", {
      token,
      tana: { rasm: base64 && { base64 } },
      "idempotency-key": kalit,
    });
  const rasm = "/9j/4AAQ";
  await yubor(rasm, "r1");
  const birinchi = await xojalikRasmi();
  await yubor(rasm, "r2");
  const ikkinchi = await xojalikRasmi();
  expect(ikkinchi).not.toBe(birinchi);
  const ol = (yol: string, authorization = `Bearer ${token}`) =>
    fetch(`${server.manzil}/api/v1${yol}`, { headers: { authorization } });
  const javob = await ol(ikkinchi);
  expect([javob.headers.get("content-type"), (await javob.arrayBuffer()).byteLength]).toEqual([
    "image/jpeg",
    6,
  ]);
  expect([(await ol(birinchi)).status, (await ol(ikkinchi, "")).status]).toEqual([404, 401]);
  await yubor(null, "r3");
  expect(await xojalikRasmi()).toBeNull();
});
