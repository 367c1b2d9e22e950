import type { InkubatsiyaAmali, InkubatsiyaBosqichi } from "@/domain/core/inkubatsiya";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import type { TuxumPartiyaHolati } from "@/domain/core/tuxum";
import type { SuvKursQismi } from "../water/kurslar";

/** GET "/tuxum/:id": a layer or parent flock on one day. */
export interface TuxumPodaKorinishi {
  poda: {
    id: string;
    /** Its name. */
    kod: string;
    turi: "TUXUMCHI" | "ONA_PODA";
    xona: string | null;
    yoshHafta: number | null;
    tovuqSoni: number | null;
    xorozSoni: number | null;
    nasl: string | null;
    /** Takes records. */
    ochiq: boolean;
    holatMatni: string;
    /** Parent flocks only: a key of `ONA_PODA_YONALISHLARI`. */
    yonalish: string | null;
    yonalishMatni: string | null;
    joylashganSana: SanaKalit | null;
    manbaHujjat: string | null;
  };
  bugun: {
    /** The day shown. */
    sana: SanaKalit;
    butun: number | null;
    singan: number | null;
    brak: number | null;
    /** Hens that the laying rate is reckoned from. */
    tovuqSoni: number | null;
    /** Null while no eggs were entered. */
    yigilganJami: number | null;
    /** In percent. */
    tuxumdorlik: number | null;
    ogohlantirishlar: string[];
    /** Keys of `TUXUM_SMENALARI`. */
    kiritilganSmenalar: string[];
  };
  kunlikQayd: {
    yemKg: number | null;
    suvLitr: number | null;
    ortachaVaznKg: number | null;
    haroratC: number | null;
    yemSoni: number;
    suvSoni: number;
  };
  /** Eggs of the day that a parent flock set aside for incubation. */
  inkubatsiyaga: number | null;
  /** Whole eggs ready for sale on the whole farm; null until there is an egg product. */
  ombor: { qoldiqDona: number | null };
  /** Sales whose payment is due. */
  qarzEslatmasi: { sotuvlarSoni: number; mijozlarSoni: number } | null;
  partiyalar: {
    id: string;
    kod: string;
    butunKirim: number;
    sana: SanaKalit;
    smena: string;
    holatMatni: string;
  }[];
}

/** What the egg collections of both kinds of flock carry. */
export interface YigimTanasi {
  flockId: string;
  smena: string | null;
  sana: SanaKalit;
  yiguvchiUserId: string | null;
}

/** The counts of POST "/tuxum/yigim". */
export interface TuxumSonlari {
  butun: number | null;
  singan: number | null;
  brak: number | null;
}

/** The counts of POST "/tuxum/ona-yigim", of a parent flock. */
export interface OnaTuxumSonlari {
  inkubatsiyaga: number | null;
  oziqOvqatga: number | null;
  singanBrak: number | null;
}

/** The answer of an egg collection: the lot that took its whole eggs. */
export interface TuxumYigimiJavobi {
  partiyaId: string | null;
}

/** GET "/tuxum/partiya/:id": the eggs of one collection, on their way to the sale or the incubator. */
export interface TuxumPartiyaKorinishi {
  id: string;
  kod: string;
  manba: { flockId: string; podaKod: string | null };
  sana: SanaKalit;
  smena: string | null;
  /** Whole eggs taken in. */
  butunKirim: number;
  /** Where it is stored. */
  joylashuv: string | null;
  holat: TuxumPartiyaHolati;
  holatMatni: string;
  /** Null or absent until it is sorted. */
  saralanganJami?: number | null;
  yirik: number;
  orta: number;
  mayda: number;
  /** Whole eggs that the sorting left out. */
  qoldiq: number | null;
  qadoq: { nom: string; sigim: number; toliq: number; qoldiqDona: number } | null;
  /** Its source in a sale; null sells from the farm's general stock of eggs. */
  savdoManbaId: string | null;
  /** Only for hatching eggs. */
  naslli: {
    /** Neither set nor reserved. */
    qoyilishgaTayyor: number;
    rezervlar: TuxumRezervi[];
    /** Names of the machines that take a reserve. */
    apparatlar: string[];
  } | null;
}

/** Hatching eggs planned for a machine. They leave the store only when they are set. */
export interface TuxumRezervi {
  id: string;
  miqdor: number;
  apparat: string;
  rejaSana: SanaKalit;
  lotokGuruhi: string;
}

/** POST "/tuxum/partiya/:id/rezerv". */
export interface TuxumRezerviTanasi {
  miqdor: number | null;
  apparat: string | null;
  rejaSana: SanaKalit;
  lotokGuruhi: string;
}

/** POST "/tuxum/partiya/:id/saralash". */
export interface SaralashTanasi {
  yirik: number | null;
  orta: number | null;
  mayda: number | null;
  /** Null for loose eggs. */
  qadoqTuri: string | null;
  qadoqSigimi: number | null;
  omborId: string | null;
}

/** GET "/tuxum/partiyalar?holat=SARALANMAGAN". */
export interface SaralanmaganTuxumlar {
  partiyalar: { id: string; kod: string; butunKirim: number; smena: string }[];
  omborlar: { id: string; nom: string }[];
}

/** GET "/inkubator/:id": one setting of eggs. Null is what was not entered. */
export interface InkubatsiyaKorinishi {
  partiya: {
    kod: string;
    holat: "QOYILDI" | "TEKSHIRILDI" | "KOCHIRILDI" | "CHIQDI" | "TAQSIMLANDI" | "YOPILDI";
    holatMatni: string;
    apparat: string | null;
    /** Null for eggs from elsewhere. */
    onaPodaKod: string | null;
  };
  jarayon: {
    bosqich: InkubatsiyaBosqichi;
    bosqichNomi: string;
    /** Wins over the stage's name. */
    holatMatni?: string;
    kun: number;
    jamiKun: number;
    /** Progress in percent. */
    ulush: number;
    qolganKun: number;
    muddatiOtgan?: boolean;
    muddatOtganKun?: number | null;
    keyingiQadam?: { tur: "OVOSKOP" | "KOCHIRISH" | "CHIQARISH"; sana: SanaKalit; matn: string } | null;
    keyingiVazifa: string | null;
    maslahat: string | null;
    asosiyAmal: InkubatsiyaAmali | null;
    apparatNomi: string | null;
    /** The hatcher, once the eggs were moved there. */
    qabulApparatNomi: string | null;
    lotoklar: string | null;
    apparatdagi: number;
    /** Taken out at full candlings. */
    ajratilgan: number;
    manbalar: {
      id: string;
      mijozLot: string | null;
      onaPoda: string | null;
      tuxumPartiya: string | null;
      miqdor: number;
      lotoklar: string;
    }[];
    bosqichlar: { nom: string; fakt: SanaKalit | null; reja: SanaKalit | null }[];
    hodisalar: InkubatsiyaHodisasi[];
    kataloglar: Record<"usullar" | "qamrovlar" | "aylantirish" | "favqulodda", readonly KalitNom[]>;
  };
  sonlar: {
    qoyilgan: number | null;
    uruglangan: number | null;
    /** Reckoned from a sample. */
    uruglanganBahoMi: boolean;
    chiqqanJami: number | null;
    soglom: number | null;
    saralangan: number | null;
  };
  /** In percent of the eggs set, and of the fertile ones. */
  natija: {
    jamiChiqish: number | null;
    uruglangandanChiqish: number | null;
    ogohlantirishlar: string[];
  };
  taqsimot: {
    ochiqmi: boolean;
    /** Healthy chicks that nobody has got yet. */
    qolgan: number | null;
    qatorlar: { id: string; turi: string; sana: string; nishonKod: string | null; bosh: number }[];
  };
  /** A customer's eggs, hatched as a service. */
  mijozniki: boolean;
  mijozQabulId: string | null;
  broylerPartiyalari: { id: string; kod: string }[];
  xodimlar: { id: string; ism: string }[];
}

/** A candling, a reading of the machine or a move to the hatcher. */
export interface InkubatsiyaHodisasi {
  id: string;
  /** ISO-8601. */
  vaqt: string;
  turi: string;
  qamrov?: string;
  tekshirilgan?: number;
  tiniq?: number;
  toxtagan?: number;
  ajratilgan?: number;
  /** As they were sent: decimal texts. */
  haroratC?: number | string | null;
  namlik?: number | string | null;
  aylantirish?: string;
  favqulodda?: string | null;
  kochirilgan?: number;
  qabulApparat?: string | null;
}

/** GET "/podalar/:id/kunlik-qayd", with "?sana=" for a past day. */
export interface PodaKunlikQaydKorinishi {
  sana: SanaKalit;
  poda: { kod: string; ochiq: boolean; joylashganSana: SanaKalit | null };
  qayd: PodaKunQiymatlari;
  yemSoni: number;
  suvSoni: number;
  yemlar: { id: string; nom: string; qoldiqKg: number | null }[];
  oxirgiYemMahsulotId: string | null;
  /** Earlier days, the latest first. */
  tarix: ({ id: string; sana: SanaKalit } & PodaKunQiymatlari)[];
}

/** Null or absent is not entered. */
export interface PodaKunQiymatlari {
  yemKg?: number | null;
  suvLitr?: number | null;
  ortachaVaznKg?: number | null;
  haroratC?: number | null;
}

/** POST "/podalar/:id/kunlik-qayd": whatever was entered of the day. The courses' part only goes with water. */
export interface PodaQaydTanasi
  extends Partial<Record<keyof PodaKunQiymatlari, number>>,
    Partial<SuvKursQismi> {
  sana: SanaKalit;
  yemMahsulotId: string | null;
  izoh: string | null;
}

/** POST "/podalar": a flock moves into an empty house. Roosters and a direction only belong to a parent flock. */
export interface YangiPodaTanasi {
  turi: string;
  kod: string;
  roomId: string | null;
  joylashganSana: SanaKalit;
  chiqishSanasi: SanaKalit | null;
  tovuqSoni: number | null;
  xorozSoni?: number | null;
  yonalish?: string | null;
  nasl: string | null;
  manbaHujjat: string;
}

/** POST "/podalar/:id/kochirish": the whole flock goes to an empty house. */
export interface PodaKochirishTanasi {
  sana: SanaKalit;
  manzilRoomId: string | null;
  sabab: string;
}

/** POST "/podalar/:id/xoroz". */
export interface XorozHarakatiTanasi {
  sana: SanaKalit;
  turi: "KIRIM" | "KOCHIRISH" | "CHIQIM" | null;
  bosh: number | null;
  sabab: string;
  izoh: string | null;
  /** The other parent flock of a move. */
  manzilFlockId?: string | null;
  /** Where bought ones come from. */
  manbaHujjat?: string;
}

/** POST "/podalar/:id/hodisa". */
export interface PodaHodisasiTanasi {
  sana: SanaKalit;
  turi: string | null;
  bosh: number | null;
  sabab: string | null;
  jins: string;
  izoh: string | null;
}
