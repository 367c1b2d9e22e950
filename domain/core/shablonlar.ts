/**
 * Holds the built-in catalogues of expenses, feeds, purchased products and category icons as
 * constant tables, with the rules for checking a category's name and icon. Two small builders
 * expand compact lists into full rows while the module loads, so each row carries its own key or
 * kind and can be used without its parent. The tables refer to each other only by `templateKey`
 * strings, which the type checker does not compare. The name functions all go through `nomTozala`,
 * so length, emptiness and equality are judged on the same cleaned text.
 */
export const TOIFA_NOM_MAX = 40;
/**
 * Also listed in `TOIFA_IKONKALARI`, so it passes `toifaIkonkasiniTekshir`; that function answers
 * null for an empty choice and does not put this icon in.
 */
export const TOIFA_IKONKA_STANDART = "tag-outline";
export const UMUMIY_TUR_NOMI = "Umumiy";
export const TONNA_KG = 1000;

/** Delivery of chicks and of purchases: the two transport costs that documents book by themselves. */
export const JOJA_TASHISH_KALITI = "expense.transport.joja";
/**
 * Must equal the key that `guruh` builds from "expense.transport" and the word `xarid` in the
 * table below. Renaming the word there without changing this constant would leave it pointing at
 * no template.
 */
export const XARID_TASHISH_KALITI = "expense.transport.xarid";
/**
 * The key of a whole group, unlike the two above; its sub-templates are `expense.salary.base`,
 * `expense.salary.bonus` and `expense.salary.overtime`.
 */
export const OYLIK_KALITI = "expense.salary";

export interface XarajatShabloni {
  /**
   * Identifies the template. Names can't do that, since they repeat: "O‘sish" is a feed both of
   * "Tuxumchi" and of "Ona poda".
   */
  templateKey: string;
  nom: string;
}
export interface XarajatShablonGuruhi extends XarajatShabloni {
  /** A group takes no expense itself, only its sub-templates do. */
  postable: false;
  quyi: readonly XarajatShabloni[];
}

/**
 * Joins the group's key and each property name with a dot: "expense.utility" with `gas: "Gaz"`
 * gives `expense.utility.gas`. The sub-templates keep the order in which the properties are
 * written; a name made only of digits would break that, because JavaScript lists such keys first.
 */
const guruh = (templateKey: string, nom: string, quyi: Record<string, string>): XarajatShablonGuruhi => ({
  templateKey,
  nom,
  postable: false,
  quyi: Object.entries(quyi).map(([soz, quyiNom]) => ({
    templateKey: `${templateKey}.${soz}`,
    nom: quyiNom,
  })),
});

// The apostrophes differ on purpose: farms hold these names as they were first seeded.
export const XARAJAT_SHABLONLARI: readonly XarajatShablonGuruhi[] = [
  guruh("expense.salary", "Oylik", { base: "Asosiy oylik", bonus: "Mukofot", overtime: "Qo‘shimcha ish" }),
  guruh("expense.utility", "Kommunal", { gas: "Gaz", electricity: "Svet", water: "Suv", coal: "Ko‘mir" }),
  guruh("expense.veterinary", "Veterinariya", {
    medicine: "Dori",
    vaccine: "Vaksina",
    service: "Veterinar xizmati",
  }),
  guruh("expense.transport", "Transport", {
    delivery: "Yetkazib berish",
    fuel: "Yoqilg‘i",
    haulage: "Tashish",
    joja: "Jo‘ja tashishi",
    xarid: "Xarid tashishi",
  }),
  guruh("expense.tax", "Soliq", { payment: "Soliq to‘lovi", fee: "Yig‘im va boj" }),
  guruh("expense.rent", "Ijara", { building: "Bino ijarasi", equipment: "Jihoz ijarasi" }),
  guruh("expense.repair", "Ta’mirlash", {
    building: "Bino ta’miri",
    equipment: "Jihoz ta’miri",
    parts: "Ehtiyot qism",
  }),
  guruh("expense.cleaning", "Tozalash", {
    disinfection: "Dezinfeksiya",
    litter: "To‘shama",
    waste: "Chiqindi chiqarish",
    whitewash: "Ohaklash",
    washing: "Moyka",
  }),
  guruh("expense.service", "Xizmatlar", {
    slaughter: "So‘yish xizmati",
    incubation: "Inkubatsiya xizmati",
    communication: "Aloqa va internet",
    bank: "Bank xizmati",
  }),
  guruh("expense.other", "Boshqa", { other: "Boshqa xarajat", kassa_kamomad: "Kassa kamomadi" }),
];

export interface YemShabloni extends XarajatShabloni {
  guruh: string;
  /**
   * The same word as the middle part of `templateKey`, for instance "ona-poda" in
   * `feed.ona-poda.grow`, while `guruh` holds the readable heading. A new row has to keep the two
   * in step by hand.
   */
  yonalish: string;
}

export const YEM_SHABLONLARI: readonly YemShabloni[] = [
  { templateKey: "feed.broyler.start", nom: "Start", guruh: "Broyler", yonalish: "broyler" },
  { templateKey: "feed.broyler.grow", nom: "Rost", guruh: "Broyler", yonalish: "broyler" },
  { templateKey: "feed.broyler.finish", nom: "Finish", guruh: "Broyler", yonalish: "broyler" },
  { templateKey: "feed.tuxumchi.chick", nom: "Jo‘ja", guruh: "Tuxumchi", yonalish: "tuxumchi" },
  { templateKey: "feed.tuxumchi.grow", nom: "O‘sish", guruh: "Tuxumchi", yonalish: "tuxumchi" },
  { templateKey: "feed.tuxumchi.layer", nom: "Tuxumchi", guruh: "Tuxumchi", yonalish: "tuxumchi" },
  { templateKey: "feed.ona-poda.grow", nom: "O‘sish", guruh: "Ona poda", yonalish: "ona-poda" },
  { templateKey: "feed.ona-poda.lay", nom: "Tuxumlash", guruh: "Ona poda", yonalish: "ona-poda" },
  { templateKey: "feed.ona-poda.rooster", nom: "Xo‘roz", guruh: "Ona poda", yonalish: "ona-poda" },
];

/**
 * Short labels that lead straight to a sub-template, under a name that may differ from the
 * template's own: "Remont" stands for `expense.repair.building`, listed above as "Bino ta’miri".
 * Each key here exists in `XARAJAT_SHABLONLARI` and none is a group's, as groups take no expense.
 */
export const XARAJAT_YORLIQLARI: readonly XarajatShabloni[] = [
  { nom: "Remont", templateKey: "expense.repair.building" },
  { nom: "Ohaklash", templateKey: "expense.cleaning.whitewash" },
  { nom: "Moyka", templateKey: "expense.cleaning.washing" },
  { nom: "Ko‘mir", templateKey: "expense.utility.coal" },
  { nom: "So‘yuvchi", templateKey: "expense.service.slaughter" },
  { nom: "Tashuvchi", templateKey: "expense.transport.haulage" },
];

export interface IkonkaGuruhi {
  guruh: string;
  ikonkalar: readonly string[];
}

/**
 * Besides grouping the icons, this is the list of accepted values for `toifaIkonkasiniTekshir`.
 * Taking an icon out makes that check refuse it from then on, even for a category that already
 * uses it.
 */
export const TOIFA_IKONKALARI: readonly IkonkaGuruhi[] = [
  {
    guruh: "Umumiy",
    ikonkalar: ["tag-outline", "dots-horizontal", "package-variant", "cart", "receipt", "clipboard-text"],
  },
  {
    guruh: "Bino va jihoz",
    ikonkalar: [
      "home-outline",
      "warehouse",
      "office-building",
      "wrench",
      "hammer",
      "tools",
      "cog",
      "fan",
      "air-conditioner",
      "fridge",
    ],
  },
  {
    guruh: "Kommunal",
    ikonkalar: ["fire", "flash", "lightbulb-outline", "water", "water-pump", "gas-cylinder", "fuel"],
  },
  { guruh: "Transport", ikonkalar: ["truck", "truck-delivery", "car", "tractor", "road-variant"] },
  {
    guruh: "Tovuq va veterinariya",
    ikonkalar: [
      "egg",
      "feather",
      "bird",
      "medical-bag",
      "pill",
      "needle",
      "virus",
      "bug",
      "thermometer",
      "snowflake",
    ],
  },
  { guruh: "Tozalash", ikonkalar: ["broom", "spray-bottle", "bucket-outline", "format-paint", "shovel"] },
  { guruh: "Yem", ikonkalar: ["barley", "grain", "corn", "sprout"] },
  {
    guruh: "Odamlar va pul",
    ikonkalar: [
      "account",
      "account-hard-hat",
      "account-cash",
      "cash",
      "bank",
      "credit-card-outline",
      "calculator",
      "file-document-outline",
      "scale-balance",
    ],
  },
  {
    guruh: "Aloqa va xavfsizlik",
    ikonkalar: ["phone", "cellphone", "wifi", "camera", "shield-check", "lock-outline", "school"],
  },
];

export interface XaridMahsulotShabloni {
  turi: string;
  guruh: string;
  nom: string;
  birlik: "DONA" | "KG" | "LITR";
}
/**
 * Taken from the interface, so a unit added there is at once allowed in the lists below.
 */
type Birlik = XaridMahsulotShabloni["birlik"];

/** A product is its name, or the name with its own unit where that isn't the group's. */
const mahsulotlar = (
  turi: string,
  guruhNomi: string,
  birlik: Birlik,
  nomlar: readonly (string | readonly [string, Birlik])[],
): XaridMahsulotShabloni[] =>
  nomlar.map((n) =>
    typeof n === "string"
      ? { turi, guruh: guruhNomi, nom: n, birlik }
      : { turi, guruh: guruhNomi, nom: n[0], birlik: n[1] },
  );

/**
 * One flat list, in which the order of the calls is the order of groups and products that
 * `xaridShablonlari` returns. In the antibiotics "Tilozin" takes the group's KG, while
 * `["Enrofloksatsin", "LITR"]` brings its own unit. These names use the straight apostrophe,
 * unlike the expense table, so "To'shama" here and "To‘shama" there are different strings.
 */
export const XARID_MAHSULOT_SHABLONLARI: readonly XaridMahsulotShabloni[] = [
  ...mahsulotlar("DORI", "Vaksina", "DONA", [
    "Nyukasl vaksinasi (La Sota)",
    "Nyukasl vaksinasi (Klon 30)",
    "Gamboro vaksinasi",
    "Bronxit vaksinasi (H120)",
    "Marek vaksinasi",
    "Chechak vaksinasi",
    "Laringotraxeit vaksinasi",
    "Gripp vaksinasi (H9)",
  ]),
  ...mahsulotlar("DORI", "Antibiotik", "KG", [
    ["Enrofloksatsin", "LITR"],
    "Tilozin",
    "Doksitsiklin",
    ["Kolistin", "LITR"],
    "Amoksitsillin",
    ["Florfenikol", "LITR"],
    ["Tilmikozin", "LITR"],
    "Neomitsin",
    "Tetratsiklin",
  ]),
  ...mahsulotlar("DORI", "Koksidioz", "LITR", ["Toltrazuril", ["Amprolium", "KG"], "Diklazuril"]),
  ...mahsulotlar("DORI", "Vitamin va mineral", "LITR", [
    "Vitamin AD3E",
    "Multivitamin",
    ["Vitamin C", "KG"],
    ["Elektrolit", "KG"],
    ["Glyukoza", "KG"],
    "Gepatoprotektor",
    ["Probiotik", "KG"],
    "Atsidifikator",
    "Kalsiy (glyukonat)",
    "Selen + Vitamin E",
  ]),
  ...mahsulotlar("DORI", "Parazit", "LITR", [
    "Gijja dorisi (Albendazol)",
    ["Piperazin", "KG"],
    "Kana va bitga qarshi",
  ]),
  ...mahsulotlar("DORI", "Dezinfeksiya", "LITR", [
    "Yod preparati",
    "Glutaraldegid",
    "Formalin",
    ["Xlor preparati", "KG"],
    ["Kaustik soda", "KG"],
    ["Ohak (dezinfeksiya)", "KG"],
  ]),
  ...mahsulotlar("SARF_MATERIAL", "To'shama", "KG", ["Qipiq", "Somon", "Sholi po'chog'i", "Torf"]),
  ...mahsulotlar("SARF_MATERIAL", "Qadoq", "DONA", [
    "Qop",
    "Paket",
    "Tuxum kassetasi",
    "Karton quti",
    "Yelim lenta",
  ]),
  ...mahsulotlar("SARF_MATERIAL", "Gigiyena", "DONA", [
    "Qo'lqop",
    "Niqob",
    "Bahila",
    "Bir martalik kombinezon",
    ["Yuvish vositasi", "LITR"],
    "Sovun",
  ]),
  ...mahsulotlar("SARF_MATERIAL", "Veterinariya sarfi", "DONA", [
    "Shprits",
    "Igna",
    "Vaksina tomizgichi",
    "Paxta",
    ["Spirt", "LITR"],
  ]),
  ...mahsulotlar("SARF_MATERIAL", "Xo'jalik", "DONA", [
    "Lampochka",
    "Suv filtri",
    "Shlang",
    "Musor paketi",
    "Plyonka",
    "Etiketka",
    "Yorliq halqasi (oyoq halqasi)",
  ]),
  ...mahsulotlar("JIHOZ", "Oziqlantirish", "DONA", [
    "Bunker yemlik",
    "Jo'ja lotogi",
    "Yem liniyasi",
    "Yem shnegi",
    "Yem aravachasi",
  ]),
  ...mahsulotlar("JIHOZ", "Suv", "DONA", [
    "Nippel ichgich",
    "Vakuum ichgich",
    "Tomchi kosacha",
    "Bosim regulyatori",
    "Medikator (dozator)",
    "Suv baki",
    "Suv nasosi",
  ]),
  ...mahsulotlar("JIHOZ", "Iqlim", "DONA", [
    "Ventilyator",
    "Gaz isitgich (pushka)",
    "Infraqizil lampa",
    "Brudir",
    "Sovutish paneli",
    "Namlagich",
    "Termometr",
    "Gigrometr",
    "Harorat datchigi",
  ]),
  ...mahsulotlar("JIHOZ", "Yoritish va energiya", "DONA", [
    "LED lampa",
    "Yorug'lik taymeri",
    "Generator",
    "Stabilizator",
  ]),
  ...mahsulotlar("JIHOZ", "Boshqa jihoz", "DONA", [
    "Elektron tarozi",
    "Osma tarozi",
    "Tashish yashigi",
    "Inkubator",
    "Dezbaryer",
    "Moyka apparati",
    "Purkagich",
    "Kamera",
    "Aravacha",
  ]),
];

export function xaridShablonlari(turi: string): XaridMahsulotShabloni[] {
  // The match is exact, and a kind without products gives an empty array. The array is new on each
  // call but its rows are the table's own objects, so a caller that changed one would change it
  // for everybody.
  return XARID_MAHSULOT_SHABLONLARI.filter((s) => s.turi === turi);
}

/** Controls go before blanks are joined, so a tab or line break between two words joins them. */
export function nomTozala(matn: string): string {
  // Composing comes first so that a letter and its accent count as one character wherever a single
  // form exists. Invisible characters go before blanks are joined, because a zero-width space
  // between two blanks would otherwise keep them apart and leave a double space. Trimming comes
  // last and has at most one blank to remove at each end.
  return matn
    .normalize("NFC")
    .replace(/[\p{Cc}\p{Cf}]/gu, "")
    .replace(/\s+/g, " ")
    .trim();
}

export function toifaNomiTozala(qiymat: unknown): { ok: true; nom: string } | { ok: false; xato: string } {
  // Anything that is not a string becomes an empty name and gets the same message as a blank
  // field, so callers can pass raw input without checking its type.
  const nom = typeof qiymat === "string" ? nomTozala(qiymat) : "";
  if (nom === "") return { ok: false, xato: "Nomni kiriting" };
  // Measured after cleaning, so surplus blanks don't use up the limit: exactly 40 passes and 41
  // fails. `length` counts UTF-16 units, which makes an emoji two or more.
  if (nom.length > TOIFA_NOM_MAX) return { ok: false, xato: `Nom ${TOIFA_NOM_MAX} belgidan oshmasin` };
  return { ok: true, nom };
}

/** Plain lower case: by a Turkish phone's rules "Ijara" and "ijara" would be two names. */
export function toifaNomiTeng(a: string, b: string): boolean {
  // Both sides are cleaned, so stored and freshly typed names can be compared in either order.
  // Apostrophes are not unified: the same word with a straight and with a curly one counts as two
  // names.
  return nomTozala(a).toLowerCase() === nomTozala(b).toLowerCase();
}

export function toifaIkonkasiniTekshir(
  qiymat: unknown,
): { ok: true; ikonka: string | null } | { ok: false; xato: string } {
  // No icon is a valid choice; null, undefined and an empty string all come out as null, leaving
  // callers one empty value to handle.
  if (qiymat == null || qiymat === "") return { ok: true, ikonka: null };
  // The type test has to stand first, as it narrows `qiymat` to the string that `includes` needs.
  // Names are compared as they are, without trimming or changing case, so "Bird" is refused
  // although "bird" is listed.
  if (typeof qiymat !== "string" || !TOIFA_IKONKALARI.some((g) => g.ikonkalar.includes(qiymat))) {
    return { ok: false, xato: "Ikonka ro'yxatdan tanlanadi" };
  }
  return { ok: true, ikonka: qiymat };
}
