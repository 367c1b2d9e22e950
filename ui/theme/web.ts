import { type RangNomi, type TemaRejimi, temaRang } from "./ranglar";

// Tokens of a web console for a group of farms; no screen of the phone reads them.

export const web = { kengEkran: 1024, yonMenyu: 248, mazmunMaxKenglik: 1280, formaMaxKenglik: 960 };

const yonMenyuRangi = (rejim: TemaRejimi) => {
  const r = temaRang[rejim];
  return { fon: r.karta, matn: r.matn2, faolMatn: r.urguMatn, ajratgich: r.chiziq };
};
export const webTema = { yorug: yonMenyuRangi("yorug"), qorongi: yonMenyuRangi("qorongi") };

export const webYonMenyu = [
  [
    { kalit: "bugun", nom: "Bugun" },
    { kalit: "xarid", nom: "Xarid" },
    { kalit: "savdo", nom: "Savdo" },
    { kalit: "pul", nom: "Pul" },
  ],
  [
    { kalit: "hisobotlar", nom: "Hisobotlar" },
    { kalit: "sozlamalar", nom: "Sozlamalar" },
  ],
];

export const webHolding = {
  tor: 8,
  oraliq: { o05: 4, o1: 8, o15: 12, o2: 16, o3: 24, o4: 32, o5: 40, o6: 48, o8: 64 },
  radius: { kichik: 8, orta: 12, katta: 16, toliq: 999 },
  olcham: { yonMenyu: 248, ustPanel: 64, mazmun: 1280, qator: 48, ustunlar: 12 },
  chegaralar: [390, 768, 1024, 1280, 1440, 1920],
  shrift: '"Inter", system-ui, sans-serif',
  yozuv: {
    sahifaSarlavha: { ogirlik: 800, olcham: 28, qator: 36, harfOraliq: -0.4 },
    bolimSarlavha: { ogirlik: 700, olcham: 18, qator: 24, harfOraliq: -0.2 },
    kpiRaqam: { ogirlik: 800, olcham: 32, qator: 40, harfOraliq: -0.6 },
    matn: { ogirlik: 400, olcham: 15, qator: 24, harfOraliq: 0 },
    matnQalin: { ogirlik: 600, olcham: 15, qator: 24, harfOraliq: 0 },
    jadval: { ogirlik: 400, olcham: 14, qator: 20, harfOraliq: 0 },
    izoh: { ogirlik: 400, olcham: 13, qator: 20, harfOraliq: 0 },
    tugma: { ogirlik: 700, olcham: 15, qator: 20, harfOraliq: 0 },
  },
  harakat: { tez: 150, orta: 200, sekin: 250 },
  egri: "cubic-bezier(0.2, 0, 0, 1)",
  prujina: "cubic-bezier(0.34, 1.4, 0.64, 1)",
  blur: { panel: 12, parda: 24 },
};

/** The console's colour roles are names of the app's own sets. */
const ROLLAR: RangNomi[] = [
  "sahifa",
  "karta",
  "ekranFon",
  "oraliqFon",
  "belgilangan",
  "qoplama",
  "chiziq",
  "ustun",
  "matn",
  "matn2",
  "matn3",
  "matnOrta",
  "urgu",
  "urguTiniq",
  "urguMatn",
  "urguYumshoq",
  "urguDoira",
  "urguUstidagiMatn",
  "yaxshi",
  "yaxshiYumshoq",
  "yaxshiMatn",
  "ogoh",
  "ogohMatn",
  "ogohKuchli",
  "ogohYumshoq",
  "yomon",
  "yomonYumshoq",
  "yomonMatn",
  "chiqim",
  "axborot",
  "axborotYumshoq",
  "binafsha",
  "binafshaYumshoq",
  "meyorKul",
  "kiritilmaganMatn",
  "kiritilmaganFon",
  "quyosh",
  "quyoshUstidagiMatn",
  "grafikSon",
  "grafikTor",
  "grafikAsos",
  "grafikOqMatn",
  "grafikMeyor",
  "grafikOgoh",
  "grafikYomon",
  "ustunYemTo",
  "ustunYemPastel",
  "ustunSuvTo",
  "ustunSuvPastel",
  "ustunNobTo",
  "ustunNobPastel",
  "ustunHarTo",
  "ustunHarPastel",
  "ustunVaznTo",
  "ustunVaznPastel",
  "segmentTanlangan",
];

const rollarda = (rejim: TemaRejimi) =>
  Object.fromEntries(ROLLAR.map((nom) => [nom, temaRang[rejim][nom]])) as Partial<Record<RangNomi, string>>;
export const webHoldingTema = { yorug: rollarda("yorug"), qorongi: rollarda("qorongi") };

export const webHoldingMenyu = [
  [
    { kalit: "umumiy", nom: "Umumiy ko'rinish", ikonka: "view-dashboard-outline" },
    { kalit: "fermalar", nom: "Fermalar", ikonka: "barn" },
  ],
  [
    { kalit: "partiyalar", nom: "Partiyalar", ikonka: "bird" },
    { kalit: "inkubator", nom: "Inkubator", ikonka: "egg-outline" },
    { kalit: "ombor", nom: "Yem va ombor", ikonka: "warehouse" },
  ],
  [
    { kalit: "savdo", nom: "Savdo", ikonka: "cart-outline" },
    { kalit: "xarid", nom: "Xarid va xarajat", ikonka: "basket-outline" },
  ],
  [
    { kalit: "pul", nom: "Pul", ikonka: "cash" },
    { kalit: "hisobotlar", nom: "Hisobotlar", ikonka: "chart-box-outline" },
  ],
  [
    { kalit: "xodimlar", nom: "Xodimlar", ikonka: "account-group-outline" },
    { kalit: "sozlamalar", nom: "Sozlamalar", ikonka: "cog-outline" },
  ],
];

/** The tokens as custom properties; dark by the system's setting or by the root's "data-tema". */
export function webHoldingCss(): string {
  const h = webHolding;
  const kebab = (nom: string) => nom.replace(/[A-Z]/g, (harf) => `-${harf.toLowerCase()}`);
  const qatorlar = (jadval: object, bosh = "", birlik: string | ((nom: string) => string) = "px") =>
    Object.entries(jadval).map(
      ([nom, x]) => `--wh-${bosh}${kebab(nom)}: ${x}${typeof birlik === "string" ? birlik : birlik(nom)};`,
    );
  const qoida = (tanlagich: string, xossalar: string[], chet = "") =>
    [`${chet}${tanlagich} {`, ...xossalar.map((x) => `${chet}  ${x}`), `${chet}}`].join("\n");
  const qorongi = qatorlar(webHoldingTema.qorongi, "", "");

  return [
    qoida(":root", [
      ...qatorlar(h.oraliq),
      ...qatorlar(h.radius, "r-"),
      ...qatorlar(h.olcham, "", (nom) => (nom === "ustunlar" ? "" : "px")),
      `--wh-shrift: ${h.shrift};`,
      ...Object.entries(h.yozuv).flatMap(([nom, y]) => [
        `--wh-f-${kebab(nom)}: ${y.ogirlik} ${y.olcham}px/${y.qator}px;`,
        `--wh-ls-${kebab(nom)}: ${y.harfOraliq}px;`,
      ]),
      ...qatorlar(h.harakat, "t-", "ms"),
      `--wh-egri: ${h.egri};`,
      `--wh-prujina: ${h.prujina};`,
      ...qatorlar(h.blur, "blur-"),
      ...qatorlar(webHoldingTema.yorug, "", ""),
    ]),
    `@media (prefers-color-scheme: dark) {\n${qoida(':root:not([data-tema="yorug"])', qorongi, "  ")}\n}`,
    qoida(':root[data-tema="qorongi"]', qorongi),
  ].join("\n");
}
