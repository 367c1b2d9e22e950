import { kunBoshiLahza, kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Vazifa } from "../turlar";

type Qator = [kun: number, soat: number, nom: string, masulId: string | null, partiyaId: string | null];

/** Three weeks back, all but a few of them done, and three ahead. */
const QATORLAR: Qator[] = [
  [-21, 8, "Xonani dezinfeksiya qilish", "sardor", null],
  [-19, 9, "Gumboro vaksinasi", "olim", "b-024"],
  [-17, 7, "Payrahani almashtirish", "sardor", "b-024"],
  [-14, 10, "Generator moyini almashtirish", "jasur-2", null],
  [-12, 8, "Jo'ja qabuliga xonani isitish", null, "b-025"],
  [-9, 9, "Tarozini tekshirish", "zafar", null],
  [-6, 15, "Yem siloslarini tozalash", "jasur-2", null],
  [-4, 8, "Suv tizimini yuvish", "sardor", "b-025"],
  [-3, 12, "Elektr hisoblagichni yozib olish", "nigora", null],
  [-1, 8, "O'lgan parrandani olib chiqish", null, null],
  [0, 6, "Ertalabki aylanma ko'rik", null, null],
  [0, 18, "Tuxum omborini sanash", "zafar", null],
  [0, 20, "Kechki harorat jurnalini to'ldirish", "jasur-2", "b-026"],
  [1, 8, "Gumboro vaksinasi", "olim", "b-025"],
  [2, 7, "Payraha solish", "sardor", "b-026"],
  [2, 9, "Nipellarni balandlash", "jasur-2", "b-026"],
  [
    3,
    11,
    "Sotuvga mashina kelishini mijoz bilan kelishib, tarozi va yashiklarni tayyorlash",
    "dilnoza",
    "b-024",
  ],
  [4, 8, "Vitamin berish", "olim", "b-026"],
  [7, 8, "Nyukasl vaksinasi (takroriy)", "olim", "b-025"],
  [7, 9, "Vazn o'lchash", "sardor", "b-025"],
  [7, 10, "Vazn o'lchash", "sardor", "b-026"],
  [7, 14, "Ish haqini hisoblash", "nigora", null],
  [10, 8, "Ona poda xo'rozlarini saralash", null, null],
  [14, 9, "Yem zavodi bilan hisob-kitob", "dilnoza", null],
  [21, 8, "Xonani yangi partiyaga tayyorlash", null, null],
];

/** Given by hand and still not done. */
const KECHIKKAN = new Set([-3, -4]);

export const ishVazifalari = (bugun: SanaKalit): Vazifa[] =>
  QATORLAR.map(([kun, soat, nom, masulId, partiyaId], i) => {
    const muddat = kunBoshiLahza(kunQosh(bugun, kun)) + soat * 3_600_000;
    const bajarildi = kun < 0 && !KECHIKKAN.has(kun) ? muddat + 35 * 60_000 : null;
    return {
      id: `v-${i + 6}`,
      nom,
      muddat,
      eslatmaDaqiqa: i % 3 === 0 ? null : 30,
      partiyaId,
      masulId,
      takror: "YOQ",
      izoh: null,
      bajarildi,
    };
  });
