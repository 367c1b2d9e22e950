import type { RolKaliti } from "@/access/ruxsat";
import { kunBoshiLahza, kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Foydalanuvchi, Hamkor, Partiya, Vazifa, Xojalik } from "./turlar";

/** One password for everybody on the sample farm. */
export const NAMUNA_PAROL = "parranda2026";

const SOM = 100;
const MLN = 1_000_000 * SOM;

export function yangiXojalik(x: Pick<Xojalik, "id" | "nom" | "hudud"> & Partial<Xojalik>): Xojalik {
  return {
    rang: null,
    rasm: null,
    arxiv: false,
    yonalishlar: ["BROYLER"],
    eslatma: {
      qaydVaqti: "19:00",
      yemChegaraKun: null,
      qarzEslatmaKun: 1,
      inkubatorEslatma: true,
      tinchBoshi: "22:00",
      tinchOxiri: "06:00",
    },
    xonalar: [],
    partiyalar: [],
    podalar: [],
    inkubatsiyalar: [],
    mijozlar: [],
    taminotchilar: [],
    hisoblar: [{ id: `${x.id}-naqd`, nom: "Naqd kassa", turi: "NAQD", qoldiqTiyin: 0 }],
    ombor: [],
    vazifalar: [],
    ...x,
  };
}

const xodim = (
  id: string,
  ism: string,
  telefon: string,
  rol: RolKaliti,
  xojaliklar: string[],
  qoshimcha: Partial<Foydalanuvchi> = {},
): Foydalanuvchi => ({
  id,
  ism,
  login: id,
  telefon,
  parol: NAMUNA_PAROL,
  parolAlmashtirsin: false,
  rol,
  ruxsatlar: [],
  qatorTaqiqlari: [],
  xojaliklar,
  rasm: null,
  ...qoshimcha,
});

/** A family business as it stands today: everything is dated back from the given day. */
export function fermalarniYarat(bugun: SanaKalit): {
  foydalanuvchilar: Foydalanuvchi[];
  xojaliklar: Xojalik[];
} {
  const oldin = (kun: number) => kunQosh(bugun, -kun);
  const soatda = (kun: number, soat: number) => kunBoshiLahza(kunQosh(bugun, kun)) + soat * 3_600_000;

  const partiya = (
    raqam: number,
    xona: number,
    yosh: number,
    kelganBosh: number,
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
    kelganBosh,
    yopilganSana: yopilganKunOldin === null ? null : oldin(yopilganKunOldin),
  });
  const hamkor = (
    id: string,
    nom: string,
    telefon: string | null,
    qarzTiyin = 0,
    muddatKun: number | null = null,
  ): Hamkor => ({
    id,
    nom,
    telefon,
    qarzTiyin,
    muddat: muddatKun === null ? null : kunQosh(bugun, muddatKun),
  });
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

  const oqtepa = yangiXojalik({
    id: "oqtepa",
    nom: "Oqtepa parranda",
    hudud: "Toshkent viloyati",
    rang: "#0EA5E9",
    yonalishlar: ["BROYLER", "TUXUMCHI", "ONA_PODA", "INKUBATOR"],
    xonalar: [
      { id: "oqtepa-x1", nom: "1-xona", sigim: 10_000 },
      { id: "oqtepa-x2", nom: "2-xona", sigim: 8_000 },
      { id: "oqtepa-x3", nom: "3-xona", sigim: 8_000 },
      { id: "oqtepa-x4", nom: "4-xona", sigim: 6_000 },
      { id: "oqtepa-x5", nom: "Tuxumxona", sigim: 5_000 },
      { id: "oqtepa-x6", nom: "Ona poda xonasi", sigim: 3_000 },
    ],
    partiyalar: [
      partiya(24, 1, 27, 9_800),
      partiya(25, 2, 12, 7_900),
      partiya(26, 3, 3, 8_000),
      partiya(23, 2, 69, 7_850, 26),
      partiya(22, 1, 84, 9_750, 41),
      partiya(21, 3, 101, 7_900, 58),
    ],
    podalar: [
      {
        id: "t-07",
        turi: "TUXUMCHI",
        kod: "T-07",
        nom: "Loman oq",
        rasm: null,
        xonaId: "oqtepa-x5",
        chiqqanSana: oldin(31 * 7),
        tovuq: 4_720,
        xoroz: 0,
      },
      {
        id: "o-03",
        turi: "ONA_PODA",
        kod: "O-03",
        nom: null,
        rasm: null,
        xonaId: "oqtepa-x6",
        chiqqanSana: oldin(38 * 7),
        tovuq: 2_310,
        xoroz: 245,
      },
    ],
    inkubatsiyalar: [
      { id: "i-15", kod: "I-15", apparat: "Inkubator 1", qoyilganSana: oldin(12), tuxum: 9_600 },
    ],
    mijozlar: [
      hamkor("m-1", "Chorsu go'sht do'koni", "+998901112233", 18.4 * MLN, 3),
      hamkor("m-2", "Anvar Qodirov", "+998935557788", 6.25 * MLN, -4),
      hamkor("m-3", "“Lazzat” oshxonasi", "+998977001020", -1.5 * MLN),
      hamkor("m-4", "Gulnora Ergasheva", null),
      hamkor("m-5", "Yangiyo'l ulgurji parranda savdo markazi MChJ", "+998712345678", 126.75 * MLN, 12),
    ],
    taminotchilar: [
      hamkor("t-1", "Omad yem zavodi", "+998909998877", 42 * MLN, 5),
      hamkor("t-2", "Jo'ja markazi", "+998944443322", 0),
      hamkor("t-3", "Vet-Farm dorixonasi", "+998903216547", 1.28 * MLN, -2),
    ],
    hisoblar: [
      { id: "h-naqd", nom: "Naqd kassa", turi: "NAQD", qoldiqTiyin: 14.35 * MLN },
      { id: "h-bank", nom: "Bank hisobi", turi: "BANK", qoldiqTiyin: 88.2 * MLN },
      { id: "h-karta", nom: "Uzcard", turi: "KARTA", qoldiqTiyin: 3.06 * MLN },
    ],
    ombor: [
      { id: "y-1", nom: "Start yem", birlik: "KG", qoldiq: 3_400, templateKey: "feed.broyler.start" },
      { id: "y-2", nom: "O'stiruvchi yem", birlik: "KG", qoldiq: 5_150, templateKey: "feed.broyler.grow" },
      { id: "y-3", nom: "Finish yem", birlik: "KG", qoldiq: 900, templateKey: "feed.broyler.finish" },
      { id: "o-1", nom: "Payraha (qipiq)", birlik: "KG", qoldiq: 1_200, templateKey: null },
      { id: "d-1", nom: "Vitamin C", birlik: "KG", qoldiq: 4.5, templateKey: null },
    ],
    vazifalar: [
      vazifa(1, "Nyukasl vaksinasi", soatda(0, 9), { partiyaId: "b-025", eslatmaDaqiqa: 60 }),
      vazifa(2, "Shamollatgichni tozalash", soatda(-1, 16), { masulId: "jasur" }),
      vazifa(3, "Yem zavodiga buyurtma berish", soatda(1, 10), { masulId: "dilnoza", eslatmaDaqiqa: 30 }),
      vazifa(4, "Suv filtrini almashtirish", soatda(5, 8), { takror: "HAFTALIK", eslatmaDaqiqa: null }),
      vazifa(5, "Payraha solish", soatda(-2, 11), { partiyaId: "b-026", bajarildi: soatda(-2, 12) }),
    ],
  });

  const chirchiq = yangiXojalik({
    id: "chirchiq",
    nom: "Chirchiq tuxum",
    hudud: "Toshkent viloyati",
    rang: "#EA580C",
    yonalishlar: ["TUXUMCHI"],
    xonalar: [{ id: "chirchiq-x1", nom: "Katta xona", sigim: 12_000 }],
    podalar: [
      {
        id: "t-02",
        turi: "TUXUMCHI",
        kod: "T-02",
        nom: null,
        rasm: null,
        xonaId: "chirchiq-x1",
        chiqqanSana: oldin(52 * 7),
        tovuq: 10_870,
        xoroz: 0,
      },
    ],
    mijozlar: [hamkor("m-11", "Chirchiq dehqon bozori", "+998908887766", 4.8 * MLN, 1)],
    taminotchilar: [hamkor("t-11", "Omad yem zavodi", "+998909998877", 9.1 * MLN, 8)],
  });

  const ikkala = ["oqtepa", "chirchiq"];
  return {
    foydalanuvchilar: [
      xodim("botir", "Botir Rahimov", "+998901234567", "EGASI", ikkala),
      xodim("dilnoza", "Dilnoza Karimova", "+998931234567", "BOSHQARUVCHI", ikkala),
      xodim("jasur", "Jasur Toʻxtayev", "+998941234567", "KUNLIK_ISHCHI", ["oqtepa"]),
      xodim("nigora", "Nigora Saidova", "+998951234567", "HISOBCHI", ikkala),
      xodim("olim", "Olim Yoʻldoshev", "+998971234567", "VETERINAR", ["oqtepa"]),
      xodim("zafar", "Zafar Ergashev", "+998981234567", "OMBORCHI", ["oqtepa"]),
      xodim("malika", "Malika Usmonova", "+998991234567", "ISHCHI", ["chirchiq"]),
      xodim("sardor", "Sardor Aliyev", "+998911234567", "ISHCHI", ["oqtepa"], { parolAlmashtirsin: true }),
    ],
    xojaliklar: [oqtepa, chirchiq],
  };
}
