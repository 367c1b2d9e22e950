import type { TemaRejimi } from "./ranglar";
import type { XOJALIK_RANGLARI } from "./rollar";

// Palettes of single features.

/** Yolk and glow of every drawn egg, light to deep. */
const sarig = ["#FFD98C", "#FF9238", "#DE4A0A"] as const;
const nur = ["#FFB25A", "#FF5C8A", "#9A7BFF", "#49C6F2", "#7BE3B0"] as const;

/** The glass tab bar with the egg marker. */
export const tuxumPanelTema = {
  yorug: {
    tint: "rgba(250, 249, 246, 0.36)",
    tintZich: "rgba(247, 245, 241, 0.98)",
    zona: { rang: "#FAF9F6", shaffof: 0.8 },
    blurKuchi: 40,
    chetChiziq: { rang: "#14213D", shaffof: 0.07 },
    chetNur: { rang: "#FFFFFF", shaffof: 0.9 },
    ustNur: { rang: "#FFFFFF", shaffof: 0.5 },
    uyaSoya: { rang: "#14213D", ichki: 0.13, orta: 0.07 },
    uyaLab: { rang: "#FFFFFF", shaffof: 0.95 },
    soya: { rang: "#000000", shaffof: 0.1 },
    qobiq: [
      { rang: "#FFFFFF", shaffof: 0.5 },
      { rang: "#FFF3EA", shaffof: 0.55 },
      { rang: "#FFB98A", shaffof: 0.75 },
    ],
    nur: nur,
    sarig: sarig,
    yaltiroq: { rang: "#FFFFFF", shaffof: 0.9 },
    pastLab: { rang: "#FFFFFF", shaffof: 0.8 },
    yorliq: "#3F4A5C",
  },
  qorongi: {
    tint: "rgba(34, 38, 45, 0.58)",
    tintZich: "rgba(38, 42, 50, 0.98)",
    zona: { rang: "#1E2127", shaffof: 0.78 },
    blurKuchi: 60,
    chetChiziq: { rang: "#000000", shaffof: 0.3 },
    chetNur: { rang: "#FFFFFF", shaffof: 0.3 },
    ustNur: { rang: "#FFFFFF", shaffof: 0.1 },
    uyaSoya: { rang: "#000000", ichki: 0.34, orta: 0.22 },
    uyaLab: { rang: "#FFFFFF", shaffof: 0.28 },
    soya: { rang: "#000000", shaffof: 0.3 },
    qobiq: [
      { rang: "#FFFFFF", shaffof: 0.1 },
      { rang: "#FFD9BE", shaffof: 0.16 },
      { rang: "#FFB98A", shaffof: 0.4 },
    ],
    nur: nur,
    sarig: sarig,
    yaltiroq: { rang: "#FFFFFF", shaffof: 0.5 },
    pastLab: { rang: "#FFFFFF", shaffof: 0.8 },
    yorliq: "#D3D9E1",
  },
} satisfies Record<TemaRejimi, unknown>;

/** The back capsule and the close button of a page header. */
export const orqagaTema = {
  yorug: {
    kapsula: "#FFFFFF",
    chet: "rgba(20, 33, 61, 0.06)",
    soya: "rgba(20, 33, 61, 0.10)",
    matn: "#14213D",
    yopishFon: "#EFECE6",
    yopishChet: "rgba(20, 33, 61, 0)",
    yopishBelgi: "#14213D",
    tuxum: sarig,
    tuxumBelgi: "#FFFFFF",
  },
  qorongi: {
    kapsula: "#262A32",
    chet: "rgba(255, 255, 255, 0.12)",
    soya: "rgba(0, 0, 0, 0.30)",
    matn: "#F2F4F7",
    yopishFon: "#262A32",
    yopishChet: "rgba(255, 255, 255, 0.16)",
    yopishBelgi: "#F2F4F7",
    tuxum: sarig,
    tuxumBelgi: "#FFFFFF",
  },
} satisfies Record<TemaRejimi, unknown>;

/** The toast at the camera cut-out, by mode and tone. */
export const kapsulaTema = {
  teshik: {
    yorug: {
      yashil: {
        fon: "#D3F2DC",
        sarlavha: "#0F3D22",
        kontekst: "#37634A",
        qiymat: "#0F3D22",
        belgi: "#FFFFFF",
        belgiFon: "#1E9E4A",
        halqa: "#1E9E4A",
        soya: "#0F3D22",
      },
      sariq: {
        fon: "#FBE7C2",
        sarlavha: "#3F2A06",
        kontekst: "#6B4C12",
        qiymat: "#3F2A06",
        belgi: "#FFFFFF",
        belgiFon: "#D98300",
        halqa: "#D98300",
        soya: "#3F2A06",
      },
    },
    qorongi: {
      yashil: {
        fon: "#14321F",
        sarlavha: "#D3F2DC",
        kontekst: "#A9CFB6",
        qiymat: "#D3F2DC",
        belgi: "#FFFFFF",
        belgiFon: "#1E9E4A",
        halqa: "#4FD27F",
        soya: "#000000",
      },
      sariq: {
        fon: "#3A2A0C",
        sarlavha: "#FBE7C2",
        kontekst: "#D2B985",
        qiymat: "#FBE7C2",
        belgi: "#FFFFFF",
        belgiFon: "#D98300",
        halqa: "#FBBF24",
        soya: "#000000",
      },
    },
  } satisfies Record<TemaRejimi, unknown>,
};

type XojalikRangi = (typeof XOJALIK_RANGLARI)[number];
interface DoiraRangi {
  fon: string;
  matn: string;
  /** Ends of the ring's gradient. */
  halqa: readonly [string, string];
}

/** The farm circles, their sheet and the farm menu. */
export const xojalikDoiraTema = {
  yorug: {
    varaq: "#FAF9F6",
    tutqich: "#C3C9D3",
    menyuParda: "rgba(250, 249, 246, 0.96)",
    matn: "#14213D",
    matn2: "#5F6878",
    yorliq: "#3F4A5C",
    karta: "#FFFFFF",
    halqaKul: "#D3D8E0",
    qoshishChiziq: "#E9A27C",
    qoshishFon: "#FFF4EC",
    qoshishMatn: "#B33F09",
    urgu: "#F45B0B",
    urguUstida: "#FFFFFF",
    urguSoya: "rgba(244, 91, 11, 0.28)",
    yoshTrek: "#E6E9EE",
    yoshYosh: "#F5B70A",
    yoshKatta: "#F45B0B",
    xonaChiziq: "#B4BCC8",
    tugmaKul: "#E9ECF1",
    gpsFon: "#DCFCE7",
    gpsMatn: "#166534",
    menyuFon: "#FFFFFF",
    menyuAjratgich: "#E6E2DA",
    menyuBolak: "#F1EFEA",
    xavfli: "#B91C1C",
    yangiFon: "#FDE7DA",
    yangiMatn: "#B33F09",
    birinchiFon: "#FFF4EC",
    soya: "#14213D",
    ranglar: {
      "#0EA5E9": { fon: "#E0F2FE", matn: "#075985", halqa: ["#0EA5E9", "#22C55E"] },
      "#EA580C": { fon: "#FFF4D1", matn: "#1C2230", halqa: ["#EA580C", "#FBBF24"] },
      "#22C55E": { fon: "#DCFCE7", matn: "#166534", halqa: ["#22C55E", "#0EA5E9"] },
      "#A855F7": { fon: "#F3E8FF", matn: "#6B21A8", halqa: ["#A855F7", "#EC4899"] },
    } as Record<XojalikRangi, DoiraRangi>,
  },
  qorongi: {
    varaq: "#1A1D22",
    tutqich: "#566071",
    menyuParda: "rgba(26, 29, 34, 0.96)",
    matn: "#EEF1F5",
    matn2: "#9AA3AF",
    yorliq: "#C9D0DA",
    karta: "#262A32",
    halqaKul: "#454D5A",
    qoshishChiziq: "#8A5233",
    qoshishFon: "#2E2219",
    qoshishMatn: "#FF9A61",
    urgu: "#FF7A33",
    urguUstida: "#FFFFFF",
    urguSoya: "rgba(0, 0, 0, 0)",
    yoshTrek: "#353C47",
    yoshYosh: "#FACC15",
    yoshKatta: "#FF7A33",
    xonaChiziq: "#566071",
    tugmaKul: "#2D3440",
    gpsFon: "#14321F",
    gpsMatn: "#4ADE80",
    menyuFon: "#262A32",
    menyuAjratgich: "#363D48",
    menyuBolak: "#1F2329",
    xavfli: "#F87171",
    yangiFon: "#3A2418",
    yangiMatn: "#FF9A61",
    birinchiFon: "#2E2219",
    soya: "#000000",
    ranglar: {
      "#0EA5E9": { fon: "#12303A", matn: "#7DD3FC", halqa: ["#0EA5E9", "#22C55E"] },
      "#EA580C": { fon: "#3A2C10", matn: "#FDE68A", halqa: ["#EA580C", "#FBBF24"] },
      "#22C55E": { fon: "#15301E", matn: "#86EFAC", halqa: ["#22C55E", "#0EA5E9"] },
      "#A855F7": { fon: "#2F1D3B", matn: "#D8B4FE", halqa: ["#A855F7", "#EC4899"] },
    } as Record<XojalikRangi, DoiraRangi>,
  },
} satisfies Record<TemaRejimi, unknown>;

/** Expense categories: a glyph on its background. */
export const xarajatToifaPalitra = {
  yorug: {
    kok: { glif: "#0A72E8", fon: "#E3EFFD" },
    amber: { glif: "#D98300", fon: "#FFF1D6" },
    pushti: { glif: "#E8284F", fon: "#FFE6EB" },
    binafsha: { glif: "#A04ED6", fon: "#F3E8FB" },
    kulkok: { glif: "#56708E", fon: "#E7EDF3" },
    yashil: { glif: "#1E9E4A", fon: "#E1F5E7" },
    tsariq: { glif: "#EE6A10", fon: "#FFEBDD" },
    moviy: { glif: "#0596B8", fon: "#DDF4FA" },
    indigo: { glif: "#5552D4", fon: "#EAEAFC" },
    kul: { glif: "#7C7C84", fon: "#EEEEF0" },
    grafit: { glif: "#4A505A", fon: "#E9EAEC" },
  },
  qorongi: {
    kok: { glif: "#5AA8FF", fon: "#16283F" },
    amber: { glif: "#FFC247", fon: "#3A2C10" },
    pushti: { glif: "#FF6F8C", fon: "#3D1820" },
    binafsha: { glif: "#CF8DF5", fon: "#2F1D3B" },
    kulkok: { glif: "#A3B6CC", fon: "#232C37" },
    yashil: { glif: "#4FD27F", fon: "#15301E" },
    tsariq: { glif: "#FF9A55", fon: "#3A2416" },
    moviy: { glif: "#4CD0EC", fon: "#12303A" },
    indigo: { glif: "#9593F5", fon: "#22224A" },
    kul: { glif: "#AEAEB4", fon: "#2A2C31" },
    grafit: { glif: "#B8BEC8", fon: "#2A2E35" },
  },
} satisfies Record<TemaRejimi, unknown>;
