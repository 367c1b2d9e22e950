import { kunQosh, sanaKaliti } from "@/domain/core/sana";
import { vaqt } from "@/platform/vaqt";
import { yangiFoydalanuvchi, yangiXojalik } from "@/server/ferma";
import { Yozuvchi } from "@/server/ledger";
import type { PulHisobi, Xojalik } from "@/server/turlar";
import { podaBirligi } from "@/server/writes/birlik";
import { sotuvYoz, xarajatYoz, xaridYoz } from "@/server/writes/hujjat";
import { kelishYoz } from "@/server/writes/kelish";
import { partiyaOch } from "@/server/writes/partiya";
import { podaOch } from "@/server/writes/poda";
import { egaPuli } from "@/server/writes/pul";
import { soyishOch, soyishTasdiqla, tortishYoz } from "@/server/writes/soyish";
import { sarala, tuxumOmborlari, yigimYoz } from "@/server/writes/tuxum";

/** What the records of a life can be about, on one farm. */
export interface Ferma {
  x: Xojalik;
  partiyalar: string[];
  tuxumchi: string;
  onaPoda: string;
  /** Ordered, and not yet received. */
  xaridlar: string[];
  /** A slaughter whose meat is in the store, and sales whose meat is on the scale. */
  lotId: string;
  tarozida: string[];
}

export const KELDI = 5000;
export const TAROZIDA_KG = 5;
const SOM = 100;
export const PAROL = "parol";

export const EGALAR = ["botir", "anvar"].map((id) =>
  yangiFoydalanuvchi({
    id,
    ism: id,
    login: id,
    telefon: "+998901234567",
    parol: PAROL,
    rol: "EGASI",
    xojaliklar: ["oqtepa", "chirchiq"],
  }),
);

const hamkorlar = (harf: string, nomlar: string[]) =>
  nomlar.map((nom, i) => ({ id: `${harf}-${i + 1}`, nom: `${nom} ${harf}`, telefon: null }));

/** A farm on the day before a life begins: birds, stock, debts both ways, and money. */
export function fermaYarat(id: string): Ferma {
  const hisob = (turi: PulHisobi["turi"], nom: string): PulHisobi => ({
    id: `${id}-${turi}`,
    nom,
    turi,
    manfiyRuxsat: false,
    active: true,
    rekvizit: null,
  });
  const yem = { toifa: "YEM", birlik: "KG" } as const;
  const dona = { birlik: "DONA", templateKey: null } as const;
  const x = yangiXojalik({
    id,
    nom: id,
    hudud: null,
    yonalishlar: ["BROYLER", "TUXUMCHI", "ONA_PODA"],
    hisoblar: [hisob("NAQD", "Naqd kassa"), hisob("BANK", "Bank")],
    mahsulotlar: [
      { ...yem, id: `${id}-start`, nom: "Start", templateKey: "feed.broyler.start" },
      { ...yem, id: `${id}-finish`, nom: "Finish", templateKey: "feed.broyler.finish" },
      { ...yem, id: `${id}-tuxumchi`, nom: "Tuxumchi yem", templateKey: "feed.tuxumchi.lay" },
      { ...yem, id: `${id}-ona`, nom: "Ona poda yemi", templateKey: "feed.ona-poda.lay" },
      { id: `${id}-dori`, nom: "Vitamin", toifa: "DORI", birlik: "KG", templateKey: null },
      { ...dona, id: `${id}-tuxum`, nom: "Tuxum", toifa: "TUXUM" },
      { ...dona, id: `${id}-naslli`, nom: "Inkubatsion tuxum", toifa: "NASLLI_TUXUM" },
    ],
    mijozlar: hamkorlar(`${id}-m`, ["Chorsu", "Lazzat"]),
    taminotchilar: hamkorlar(`${id}-t`, ["Omad", "Zavod"]),
  });
  const d = new Yozuvchi(x, "botir", vaqt.hozir());
  const sana = sanaKaliti(vaqt.hozir());
  for (const h of x.hisoblar)
    egaPuli(d, {
      sana,
      pulTuri: "EGA_KIRITISH",
      egaId: "botir",
      hisobId: h.id,
      summaTiyin: 50_000_000 * SOM,
    });

  const partiyalar = [1, 2].map(() => {
    const p = partiyaOch(d);
    kelishYoz(d, p, { sana, keldi: KELDI });
    d.ozgartir(p, { bosqich: "BOQILDI" });
    return p;
  });
  const asos = {
    joylashganSana: sana,
    chiqishSanasi: kunQosh(sana, -200),
    manbaHujjat: "1",
    tovuqSoni: KELDI,
  };
  const tuxumchi = podaOch(d, { ...asos, turi: "TUXUMCHI", kod: "T-1", roomId: `${id}-x3` });
  const onaPoda = podaOch(d, {
    ...asos,
    turi: "ONA_PODA",
    kod: "O-1",
    roomId: `${id}-x4`,
    xorozSoni: 500,
    yonalish: "BROYLER_OTA_ONA",
  });

  const qator = (mahsulotId: string, kg: number, som: number) => ({
    nom: "Mahsulot",
    mahsulotId,
    ming: kg * 1000,
    birlik: "KG",
    narxTiyin: som * SOM,
  });
  // Received and owed for; and ordered only
  for (const t of x.taminotchilar)
    xaridYoz(d, { sana, taminotchiId: t.id, qatorlar: [qator(`${id}-dori`, 300, 20_000)] });
  const xaridlar = [0, 1, 0, 1].map(
    (i) =>
      xaridYoz(d, {
        sana,
        taminotchiId: x.taminotchilar[i]!.id,
        qabul: false,
        qatorlar: [qator(`${id}-start`, 700, 4999), qator(`${id}-finish`, 300, 5001)],
      }).id,
  );
  for (const m of x.mijozlar)
    sotuvYoz(d, {
      sana,
      mijozId: m.id,
      muddat: kunQosh(sana, 30),
      qatorlar: [{ ...qator("", 100, 30_000), mahsulotId: null }],
    });
  for (const xodimId of ["botir", "anvar"])
    xarajatYoz(d, {
      sana,
      xodimId,
      davr: sana.slice(0, 7),
      summaTiyin: 5_000_000 * SOM,
      toifaId: x.toifalar.find((t) => t.templateKey === "expense.salary.base")!.id,
    });

  const { lot } = yigimYoz(d, podaBirligi(tuxumchi), {
    sana: kunQosh(sana, -1),
    smena: "ERTALAB",
    butun: 4000,
    singan: 0,
    brak: 0,
  });
  const omborId = tuxumOmborlari(x)[0]!.id;
  sarala(d, lot!, { yirik: 4000, orta: 0, mayda: 0, qadoqTuri: null, qadoqSigimi: null, omborId });

  const soyish = soyishOch(d, partiyalar[0]!, {
    sana,
    bosh: 100,
    tirikVaznKg: "200",
    ijrochi: "Oʻz sexi",
    omborId,
  });
  const tarozi = { mahsulot: "GOSHT", usul: "SOF" };
  tortishYoz(d, { ...tarozi, kontekst: "SOYISH", slaughterId: soyish.id, sofKg: "150" });
  soyishTasdiqla(d, soyish, { yakunlash: "OMBORGA", yoqotishKg: "50", saqlashJoyi: "Muzlatgich" });
  const tarozida = [1, 2, 3, 4, 5].map((n) => `${id}-g${n}`);
  for (const qoralamaId of tarozida)
    tortishYoz(d, { ...tarozi, kontekst: "SAVDO", lotId: soyish.id, qoralamaId, sofKg: `${TAROZIDA_KG}` });

  x.vazifalar = [1, 2, 3, 4, 5, 6].map((n) => ({
    id: `${id}-v${n}`,
    nom: `Vazifa ${n}`,
    muddat: vaqt.hozir(),
    eslatmaDaqiqa: null,
    partiyaId: partiyalar[n % 2]!.id,
    masulId: null,
    takror: "YOQ",
    izoh: null,
    bajarildi: null,
  }));
  // A copy can be made of plain data only
  x.daftar.ortga.length = 0;
  return {
    x,
    xaridlar,
    lotId: soyish.id,
    tarozida,
    tuxumchi: tuxumchi.id,
    onaPoda: onaPoda.id,
    partiyalar: partiyalar.map((p) => p.id),
  };
}
