import type { TemaRejimi } from "./ranglar";

/** Water screens: courses (strong colour and soft background), the drawn tank, its buttons. */
export const suvPalitra = {
  yorug: {
    kurs: {
      sariq: { c: "#F5A300", y: "#FFF1D1" },
      binafsha: { c: "#7C5CFC", y: "#EAE4FF" },
      qizil: { c: "#E8476A", y: "#FDE4EA" },
      pushti: { c: "#C4306B", y: "#F9DDE9" },
      tsariq: { c: "#F08A5D", y: "#FDEBE2" },
      jigar: { c: "#D9730D", y: "#FCE9D6" },
      yashil: { c: "#12A594", y: "#D9F5F1" },
      kok: { c: "#1E5FBF", y: "#E3EEFB" },
    },
    idish: {
      ramka: "#9FB4C9",
      fonTepa: "#F7FBFF",
      fonPast: "#E6F1FB",
      suvTepa: "#BFE6FF",
      suvPast: "#5AB4F5",
      vkTepa: "#7DBDF3",
      vkPast: "#2F7FD8",
      boshPast: "#EDF3F9",
      meyor: "#C2410C",
      meyorTrek: "#F9D9C6",
      qirra: "#FFFFFF",
      toza: "#CBE6FB",
    },
    tugma: {
      qoshChiziq: "#E9A27C",
      qoshFon: "#FFF4EC",
      vkChiziq: "#9CC0F5",
      tutqich: "#C3C9D3",
      segFon: "#E5E9EF",
      tumbOchiq: "#949DAB",
      tumbTugma: "#FFFFFF",
      tumbSoya: "rgba(20, 33, 61, 0.25)",
    },
    kalendar: { tashqari: "#A6AEBB" },
    kirish: "#F3F5F8",
  },
  qorongi: {
    kurs: {
      sariq: { c: "#F5A300", y: "#3A2C10" },
      binafsha: { c: "#9A82FF", y: "#2A2250" },
      qizil: { c: "#F06A88", y: "#3D1820" },
      pushti: { c: "#DB4F86", y: "#3A1A2A" },
      tsariq: { c: "#F49A72", y: "#3A2416" },
      jigar: { c: "#E8862A", y: "#3A2416" },
      yashil: { c: "#2BBFAD", y: "#12303A" },
      kok: { c: "#5AA8FF", y: "#16283F" },
    },
    idish: {
      ramka: "#56677A",
      fonTepa: "#20262E",
      fonPast: "#1A222C",
      suvTepa: "#7FBFEA",
      suvPast: "#2F7FD8",
      vkTepa: "#5AA8E8",
      vkPast: "#1E5FBF",
      boshPast: "#1F2833",
      meyor: "#FF9A61",
      meyorTrek: "#4A2C1C",
      qirra: "#CFE6FA",
      toza: "#2C5373",
    },
    tugma: {
      qoshChiziq: "#8A5233",
      qoshFon: "#2E2219",
      vkChiziq: "#35598C",
      tutqich: "#566071",
      segFon: "#2D3440",
      tumbOchiq: "#626C7E",
      tumbTugma: "#FFFFFF",
      tumbSoya: "rgba(0, 0, 0, 0.4)",
    },
    kalendar: { tashqari: "#5C6675" },
    kirish: "#1D2128",
  },
} satisfies Record<TemaRejimi, unknown>;

/** The dose calculator. */
export const suvHisobPalitra = {
  yorug: { kirish: "#F3F5F8", segTrek: "#E5E9EF", segOn: "#FFFFFF", segSoya: "rgba(20, 33, 61, 0.14)" },
  qorongi: { kirish: "#1D2128", segTrek: "#2A2F38", segOn: "#4A5261", segSoya: "rgba(0, 0, 0, 0)" },
} satisfies Record<TemaRejimi, unknown>;

/** The vaccination page. */
export const suvVaksinaPalitra = {
  yorug: {
    kirish: "#F3F5F8",
    qadamTrek: "#DCE1E8",
    qadamOtgan: "#1670CC",
    bel: "#98A1B0",
    tanlovFon: "#EAF1FE",
    tumbOff: "#949DAB",
    tumbThumb: "#FFFFFF",
  },
  qorongi: {
    kirish: "#1D2128",
    qadamTrek: "#353C47",
    qadamOtgan: "#5AA8FF",
    bel: "#626C7E",
    tanlovFon: "#172338",
    tumbOff: "#626C7E",
    tumbThumb: "#FFFFFF",
  },
} satisfies Record<TemaRejimi, unknown>;
