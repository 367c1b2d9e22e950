import type { RolKaliti } from "@/access/ruxsat";
import { kunBoshiLahza, kunQosh, sanaKaliti } from "@/domain/core/sana";
import { XARAJAT_SHABLONLARI } from "@/domain/core/shablonlar";
import { yangiDaftar } from "./ledger/turlar";
import { chirchiqHayoti, oqtepaHayoti } from "./sample/fermalar";
import { ishVazifalari } from "./sample/vazifalar";
import type {
  Apparat,
  Foydalanuvchi,
  Hamkor,
  Mahsulot,
  Partiya,
  Poda,
  PulHisobi,
  Vazifa,
  Xojalik,
} from "./turlar";

/** One password for everybody on the sample farm. */
export const NAMUNA_PAROL = "parranda2026";

type YangiXojalik = Pick<Xojalik, "id" | "nom" | "hudud"> & Partial<Xojalik> & { xonaSoni?: number };

/** Without a number of houses it has as many as the form of a further farm suggests. */
export function yangiXojalik({ xonaSoni = 4, ...x }: YangiXojalik): Xojalik {
  return {
    rang: null,
    rasm: null,
    arxiv: false,
    yonalishlar: ["BROYLER"],
    vaqtMintaqasi: "Asia/Tashkent",
    cheklanganSavdoKorinadi: true,
    qadoqlar: [],
    eslatma: {
      qaydVaqti: "19:00",
      yemChegaraKun: null,
      qarzEslatmaKun: 1,
      inkubatorEslatma: true,
      tinchBoshi: "22:00",
      tinchOxiri: "06:00",
    },
    xonalar: Array.from({ length: xonaSoni }, (_, i) => ({
      id: `${x.id}-x${i + 1}`,
      nom: `${i + 1}-xona`,
      sigim: null,
    })),
    partiyalar: [],
    podalar: [],
    apparatlar: [],
    inkubatsiyalar: [],
    mijozTuxumlari: [],
    mijozlar: [],
    taminotchilar: [],
    hisoblar: [hisob(`${x.id}-naqd`, "Naqd kassa", "NAQD")],
    mahsulotlar: [],
    omborlar: [{ id: `${x.id}-ombor`, nom: "Markaziy ombor", turi: "UMUMIY", xonaId: null }],
    lotlar: [],
    toifalar: xarajatToifalari(x.id),
    vazifalar: [],
    daftar: yangiDaftar(),
    ...x,
  };
}

const hisob = (id: string, nom: string, turi: PulHisobi["turi"]): PulHisobi => ({
  id,
  nom,
  turi,
  manfiyRuxsat: false,
  active: true,
  rekvizit: null,
});

const mahsulot = (
  id: string,
  nom: string,
  toifa: string,
  birlik: Mahsulot["birlik"],
  templateKey: string | null = null,
): Mahsulot => ({ id, nom, toifa, birlik, templateKey });
const yem = (id: string, nom: string, templateKey: string) => mahsulot(id, nom, "YEM", "KG", templateKey);

/** Every farm begins with the categories of the templates. */
const xarajatToifalari = (xojalikId: string): Xojalik["toifalar"] =>
  XARAJAT_SHABLONLARI.flatMap((guruh) => {
    const parentId = `${xojalikId}:${guruh.templateKey}`;
    return [
      { id: parentId, parentId: null, templateKey: guruh.templateKey, nom: guruh.nom, ikonka: null },
      ...guruh.quyi.map(({ templateKey, nom }) => ({
        id: `${xojalikId}:${templateKey}`,
        parentId,
        templateKey,
        nom,
        ikonka: null,
      })),
    ];
  });

export const yangiFoydalanuvchi = (
  f: Pick<Foydalanuvchi, "id" | "ism" | "login" | "telefon" | "parol" | "rol" | "xojaliklar"> &
    Partial<Foydalanuvchi>,
): Foydalanuvchi => ({
  parolAlmashtirsin: false,
  ruxsatlar: [],
  qatorTaqiqlari: [],
  joylar: { xonalar: [], partiyalar: [], podalar: [] },
  rasm: null,
  active: true,
  oxirgiKirish: null,
  tarix: [],
  ...f,
  // Each user's own list: a new farm is added to some of them only
  xojaliklar: [...f.xojaliklar],
});

const xodim = (
  id: string,
  ism: string,
  telefon: string,
  rol: RolKaliti,
  xojaliklar: string[],
  qoshimcha: Partial<Foydalanuvchi> = {},
): Foydalanuvchi =>
  yangiFoydalanuvchi({
    id,
    ism,
    login: id,
    telefon,
    parol: NAMUNA_PAROL,
    rol,
    xojaliklar,
    ...qoshimcha,
  });

/** A family business as it stands today: everything is dated back from the given moment. */
export function fermalarniYarat(hozir: number): {
  foydalanuvchilar: Foydalanuvchi[];
  xojaliklar: Xojalik[];
} {
  const bugun = sanaKaliti(hozir);
  const oldin = (kun: number) => kunQosh(bugun, -kun);
  const soatda = (kun: number, soat: number) => kunBoshiLahza(kunQosh(bugun, kun)) + soat * 3_600_000;

  const partiya = (
    raqam: number,
    xona: number,
    yosh: number,
    yopilganKunOldin: number | null = null,
  ): Partiya => ({
    id: `b-0${raqam}`,
    kod: `B-0${raqam}`,
    nom: null,
    rasm: null,
    nasl: raqam % 4 === 0 ? "Cobb 500" : "Ross 308",
    xonaId: `oqtepa-x${xona}`,
    kelganSana: oldin(yosh - 1),
    jojaYoshiKun: 1,
    bosqich: yopilganKunOldin === null ? "BOQILDI" : "YOPILDI",
    vaznRejimi: "HAFTALIK",
    yopilganSana: yopilganKunOldin === null ? null : oldin(yopilganKunOldin),
    qoldiqTekshirildi: yopilganKunOldin !== null,
    xarajatTaqsimlandi: yopilganKunOldin !== null,
  });
  const poda = (
    kod: string,
    turi: Poda["turi"],
    xonaId: string,
    hafta: number,
    nom: string | null = null,
  ): Poda => ({
    id: kod.toLowerCase(),
    turi,
    kod,
    nom,
    rasm: null,
    xonaId,
    chiqqanSana: oldin(hafta * 7),
    joylashganSana: oldin((hafta - 16) * 7),
    yopilganSana: null,
  });
  const hamkor = (id: string, nom: string, telefon: string | null): Hamkor => ({ id, nom, telefon });
  const vazifa = (raqam: number, nom: string, muddat: number, v: Partial<Vazifa> = {}): Vazifa => ({
    id: `v-${raqam}`,
    nom,
    muddat,
    eslatmaDaqiqa: 0,
    partiyaId: null,
    masulId: null,
    takror: "YOQ",
    izoh: null,
    bajarildi: null,
    ...v,
  });

  const apparat = (
    n: number,
    nom: string,
    ishi: string,
    sigim: number,
    a: Partial<Apparat> = {},
  ): Apparat => ({
    id: `a-${n}`,
    nom,
    vazifa: ishi,
    sigim,
    joylashuv: "Inkubator binosi",
    lotoklar: null,
    masulId: "olim",
    holat: "TAYYOR",
    oxirgiXizmat: { sana: oldin(30 + n), matn: "Tozalash va dezinfeksiya" },
    ...a,
  });

  const oqtepa = yangiXojalik({
    id: "oqtepa",
    nom: "Oqtepa parranda",
    hudud: "Toshkent viloyati",
    rang: "#0EA5E9",
    yonalishlar: ["BROYLER", "TUXUMCHI", "ONA_PODA", "INKUBATOR"],
    qadoqlar: [
      { id: "q-1", nom: "Lotok 30", asosiyBirlik: "DONA", sigim: 30, izoh: "Tuxum lotogi", faol: true },
      { id: "q-2", nom: "Yem qopi", asosiyBirlik: "KG", sigim: 12.5, izoh: null, faol: true },
      { id: "q-3", nom: "Eski quti", asosiyBirlik: "DONA", sigim: null, izoh: null, faol: false },
    ],
    xonalar: [
      { id: "oqtepa-x1", nom: "1-xona", sigim: 10_000 },
      { id: "oqtepa-x2", nom: "2-xona", sigim: 8_000 },
      { id: "oqtepa-x3", nom: "3-xona", sigim: 8_000 },
      { id: "oqtepa-x4", nom: "4-xona", sigim: 6_000 },
      { id: "oqtepa-x5", nom: "Tuxumxona", sigim: 5_000 },
      { id: "oqtepa-x6", nom: "Ona poda xonasi", sigim: 3_000 },
      { id: "oqtepa-x7", nom: "Yosh tovuqxona", sigim: 4_000 },
    ],
    partiyalar: [
      partiya(24, 1, 27),
      partiya(25, 2, 12),
      partiya(26, 3, 3),
      partiya(23, 2, 69, 26),
      partiya(22, 1, 84, 41),
      partiya(21, 3, 101, 58),
    ],
    podalar: [
      poda("T-07", "TUXUMCHI", "oqtepa-x5", 31, "Loman oq"),
      poda("O-03", "ONA_PODA", "oqtepa-x6", 38),
      { ...poda("T-08", "TUXUMCHI", "oqtepa-x7", 10), joylashganSana: oldin(21) },
    ],
    apparatlar: [
      apparat(1, "Inkubator 1", "QOYISH", 19_200, { lotoklar: "A-01 — A-128" }),
      apparat(2, "Inkubator 2", "UNIVERSAL", 9_600, { lotoklar: "B-01 — B-64" }),
      apparat(3, "Chiqarish 1", "CHIQARISH", 9_600),
      apparat(4, "Inkubator 3 (eski)", "QOYISH", 4_800, { holat: "TAMIRDA" }),
    ],
    mijozlar: [
      hamkor("m-1", "Chorsu go'sht do'koni", "+998901112233"),
      hamkor("m-2", "Anvar Qodirov", "+998935557788"),
      hamkor("m-3", "“Lazzat” oshxonasi", "+998977001020"),
      hamkor("m-4", "Gulnora Ergasheva", null),
      hamkor("m-5", "Yangiyo'l ulgurji parranda savdo markazi MChJ", "+998712345678"),
    ],
    taminotchilar: [
      hamkor("t-1", "Omad yem zavodi", "+998909998877"),
      hamkor("t-2", "Jo'ja markazi", "+998944443322"),
      hamkor("t-3", "Vet-Farm dorixonasi", "+998903216547"),
    ],
    hisoblar: [
      hisob("h-naqd", "Naqd kassa", "NAQD"),
      hisob("h-bank", "Bank hisobi", "BANK"),
      hisob("h-karta", "Uzcard", "KARTA"),
    ],
    mahsulotlar: [
      yem("y-1", "Start yem", "feed.broyler.start"),
      yem("y-2", "O'stiruvchi yem", "feed.broyler.grow"),
      yem("y-3", "Finish yem", "feed.broyler.finish"),
      yem("y-4", "Tuxumchi yem", "feed.tuxumchi.layer"),
      yem("y-5", "Ona poda yemi", "feed.ona-poda.lay"),
      mahsulot("y-6", "Makkajo'xori aralashmasi", "YEM", "KG"),
      mahsulot("o-1", "Payraha (qipiq)", "SARF_MATERIAL", "KG"),
      mahsulot("d-1", "Vitamin C", "DORI", "KG"),
      { ...mahsulot("d-2", "Enrofloksatsin 10%", "DORI", "LITR"), minimalMing: 5000 },
      mahsulot("v-1", "Gumboro D78", "DORI", "DONA"),
      mahsulot("v-2", "Nyukasl LaSota", "DORI", "DONA"),
      mahsulot("tx-1", "Tuxum", "TUXUM", "DONA"),
      mahsulot("tx-2", "Inkubatsion tuxum", "NASLLI_TUXUM", "DONA"),
    ],
    vazifalar: [
      vazifa(1, "Nyukasl vaksinasi", soatda(0, 9), { partiyaId: "b-025", eslatmaDaqiqa: 60 }),
      vazifa(2, "Shamollatgichni tozalash", soatda(-1, 16), { masulId: "jasur" }),
      vazifa(3, "Yem zavodiga buyurtma berish", soatda(1, 10), { masulId: "dilnoza", eslatmaDaqiqa: 30 }),
      vazifa(4, "Suv filtrini almashtirish", soatda(5, 8), { takror: "HAFTALIK", eslatmaDaqiqa: null }),
      vazifa(5, "Payraha solish", soatda(-2, 11), { partiyaId: "b-026", bajarildi: soatda(-2, 12) }),
      ...ishVazifalari(bugun),
    ],
  });

  const chirchiq = yangiXojalik({
    id: "chirchiq",
    nom: "Chirchiq tuxum",
    hudud: "Toshkent viloyati",
    rang: "#EA580C",
    yonalishlar: ["TUXUMCHI"],
    xonalar: [{ id: "chirchiq-x1", nom: "Katta xona", sigim: 12_000 }],
    podalar: [poda("T-02", "TUXUMCHI", "chirchiq-x1", 104)],
    mahsulotlar: [
      yem("cy-1", "Tuxumchi yem", "feed.tuxumchi.layer"),
      mahsulot("ctx-1", "Tuxum", "TUXUM", "DONA"),
    ],
    mijozlar: [hamkor("m-11", "Chirchiq dehqon bozori", "+998908887766")],
    taminotchilar: [hamkor("t-11", "Omad yem zavodi", "+998909998877")],
  });

  oqtepaHayoti(oqtepa, hozir);
  chirchiqHayoti(chirchiq, hozir);
  for (const { daftar } of [oqtepa, chirchiq]) daftar.ortga.length = 0;

  const ikkala = ["oqtepa", "chirchiq"];
  return {
    foydalanuvchilar: [
      xodim("botir", "Botir Rahimov", "+998901234567", "EGASI", ikkala),
      xodim("dilnoza", "Dilnoza Karimova", "+998931234567", "BOSHQARUVCHI", ikkala),
      xodim("jasur", "Jasur Toʻxtayev", "+998941234567", "KUNLIK_ISHCHI", ["oqtepa"]),
      xodim("jasur-2", "Jasur Mirzayev", "+998901230077", "ISHCHI", ["oqtepa"]),
      xodim("nigora", "Nigora Saidova", "+998951234567", "HISOBCHI", ikkala),
      xodim("olim", "Olim Yoʻldoshev", "+998971234567", "VETERINAR", ["oqtepa"]),
      xodim("zafar", "Zafar Ergashev", "+998981234567", "OMBORCHI", ["oqtepa"]),
      xodim("malika", "Malika Usmonova", "+998991234567", "ISHCHI", ["chirchiq"]),
      xodim("sardor", "Sardor Aliyev", "+998911234567", "ISHCHI", ["oqtepa"], { parolAlmashtirsin: true }),
    ],
    xojaliklar: [oqtepa, chirchiq],
  };
}
