import type { EgaPulTanasi, MijozTolovTanasi, OtkazmaTanasi } from "@/data/money/tanalar";
import type { SanaKalit } from "@/domain/core/turlar";
import { summaTiyin } from "@/domain/trade/summa";
import type { PulSorovi } from "@/ui/money/pulYozuvi";
import type { SanaIzoh } from "./sanaIzoh";

// What the money forms send of their fields. `bugun` is the day unless another one was chosen.

interface Nomli {
  id: string;
  nom: string;
}

export const TOLOV_SABABI = "Mijoz qarzi";

export interface TolovMaydonlari extends SanaIzoh {
  mijozId: string | null;
  /** Ticked documents. */
  idlar: string[];
  xom: string;
  hisobId: string | null;
  avansga: boolean;
}

/** `fifo`: the customer's documents aren't known, and the server takes the oldest first. */
export function mijozTolovi(
  m: TolovMaydonlari,
  s: {
    bugun: SanaKalit;
    hisob: Nomli | null;
    mijozNomi: string | undefined;
    hujjatlar: readonly { id: string; raqam: string }[] | null;
    fifo: boolean;
  },
): PulSorovi {
  const summa = summaTiyin(m.xom);
  const raqamlar = m.idlar.map((id) => s.hujjatlar?.find((h) => h.id === id)?.raqam);
  const tana: MijozTolovTanasi = {
    mijozId: m.mijozId,
    ...(!s.fifo && { hujjatIdlar: m.idlar }),
    sana: m.kun ?? s.bugun,
    summaTiyin: summa,
    kassaId: s.hisob?.id,
    avansga: !s.fifo && m.avansga,
    izoh: m.izoh.trim() || null,
  };
  return {
    turi: "KIRIM",
    marshrut: "/pul/tolov",
    yol: "/pul/tolov",
    sarlavha: "Kirim qoralamasi",
    tana,
    summaTiyin: summa,
    qatorlar: [
      { yorliq: "Kimdan", qiymat: s.mijozNomi },
      { yorliq: "Hisob", qiymat: s.hisob?.nom },
      { yorliq: "Sabab", qiymat: TOLOV_SABABI },
      { yorliq: "Hujjat", qiymat: raqamlar.filter(Boolean).join(", ") },
    ],
  };
}

export interface OtkazmaMaydonlari extends SanaIzoh {
  manbaId: string | null;
  manzilId: string | null;
  xom: string;
  komissiyaXom: string;
}

export const otkazmaKomissiyasi = ({ komissiyaXom }: OtkazmaMaydonlari): number | null =>
  komissiyaXom.trim() === "" ? 0 : summaTiyin(komissiyaXom);

export function otkazmaSorovi(
  m: OtkazmaMaydonlari,
  { bugun, manba, manzil }: { bugun: SanaKalit; manba: Nomli | null; manzil: Nomli | null },
): PulSorovi {
  const summa = summaTiyin(m.xom);
  return {
    turi: "OTKAZMA",
    marshrut: "/pul/otkazma",
    yol: "/pul/otkazma",
    sarlavha: "Oʻtkazma qoralamasi",
    tana: {
      sana: m.kun ?? bugun,
      manbaId: manba?.id,
      manzilId: manzil?.id,
      summaTiyin: summa,
      komissiyaTiyin: otkazmaKomissiyasi(m) || null,
      izoh: m.izoh.trim() || null,
    } satisfies OtkazmaTanasi,
    summaTiyin: summa,
    qatorlar: [
      { yorliq: "Qayerdan", qiymat: manba?.nom },
      { yorliq: "Qayerga", qiymat: manzil?.nom },
    ],
  };
}

export type EgaYonalishi = "KIRITISH" | "OLISH";
export type EgaPulTuri = EgaPulTanasi["turi"];

export const EGA_AMALLARI: Record<EgaPulTuri, Record<EgaYonalishi, string>> = {
  KAPITAL: { KIRITISH: "Kapital kiritish", OLISH: "Kapital olish" },
  QARZ: { KIRITISH: "Egadan qarz", OLISH: "Qarzni qaytarish" },
};

export interface EgaMaydonlari extends SanaIzoh {
  yonalish: EgaYonalishi;
  turi: EgaPulTuri;
  xom: string;
  egaId: string | null;
  hisobId: string | null;
}

export function egaSorovi(
  m: EgaMaydonlari,
  s: { bugun: SanaKalit; ega: { id: string; ism: string } | undefined; hisob: Nomli | null },
): PulSorovi {
  const summa = summaTiyin(m.xom);
  const yol = m.yonalish === "OLISH" ? "/pul/ega/olish" : "/pul/ega/kiritish";
  const sarlavha = `${EGA_AMALLARI[m.turi][m.yonalish]} qoralamasi`;
  return {
    turi: "EGA",
    marshrut: yol,
    yol,
    sarlavha,
    summaTiyin: summa,
    tana: {
      sana: m.kun ?? s.bugun,
      egaUserId: s.ega?.id,
      hisobId: s.hisob?.id,
      summaTiyin: summa,
      izoh: m.izoh.trim() || null,
      turi: m.turi,
    } satisfies EgaPulTanasi,
    qatorlar: [
      { yorliq: "Ega", qiymat: s.ega?.ism },
      { yorliq: "Hisob", qiymat: s.hisob?.nom },
    ],
  };
}
