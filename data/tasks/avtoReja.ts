import { tinchVaqtdami, vaqtMi } from "@/access/sozlamaQoidalari";
import { kunQosh, mahalliySoat, sanaKaliti, sanaKalitMi, sanaMatn } from "@/domain/core/sana";
import { fazaNomi } from "@/domain/core/yemZaxira";
import { avtoQismlar, buyurtmaKg } from "./avto";
import { AVTO_PREFIKS, ESLATMA_LIMIT, type EslatmaBandi, vaqtBoyicha, vaqtXaritasiOqi } from "./eslatma";
import type { AvtoVazifa } from "./javoblar";

export { AVTO_PREFIKS } from "./eslatma";

export interface TinchOraliq {
  boshi: string;
  oxiri: string;
}
export interface TinchSozlama {
  tinchBoshi: string | null;
  tinchOxiri: string | null;
}

export const STANDART_TINCH: TinchOraliq = { boshi: "22:00", oxiri: "07:00" };
const ERTALAB = "07:00";
/** A reminder due at once comes a moment after the planning. */
export const DARHOL_MS = 5000;
const ESLAB_QOLISH_MS = 7 * 86_400_000;

export const ISTEMOL_TANA = "Oxirgi 3 kun avvalgiga nisbatan kam yedi — kasallikni tekshiring";
export const VAZN_TANA = "O'rtacha vaznni o'lchang: 100 bosh · 3 joydan · donalab";
export const KEYINGI_TANA = "Omborda yetmaydi — buyurtma bering";

const YEM_QADAMLARI = [
  { kun: 3, sarlavha: "Yem 3 kunga qoldi" },
  { kun: 1, sarlavha: "Yem ertaga tugaydi" },
  { kun: 0, sarlavha: "Yem bugun tugaydi" },
];
const KEYINGI_QADAMLARI = [
  { kun: 3, soz: "3 kundan keyin kerak" },
  { kun: 1, soz: "ertaga kerak" },
];
/** Kinds that come at most once a day for a unit. */
const KUNDA_BIR: Readonly<Record<string, { prefiks: string; sarlavha: string; matn: string }>> = {
  ISTEMOL_PASAYDI: { prefiks: "", sarlavha: "Yem iste'moli pasaydi", matn: ISTEMOL_TANA },
  VAZN_OLCHASH: { prefiks: "VAZN:", sarlavha: "Bugun vazn o'lchash kuni", matn: VAZN_TANA },
};

/** Shown-map key → when the once-a-day reminder was planned. */
export type Korsatilgan = Readonly<Record<string, number>>;

export function tinchOraliq(s: TinchSozlama | null): TinchOraliq {
  const { tinchBoshi: boshi, tinchOxiri: oxiri } = s ?? { tinchBoshi: null, tinchOxiri: null };
  return vaqtMi(boshi) && vaqtMi(oxiri) && boshi !== oxiri ? { boshi, oxiri } : STANDART_TINCH;
}

export function ertalabkiVaqt(tinch: TinchOraliq): string {
  const tundanOtadi = tinch.boshi > tinch.oxiri;
  return tundanOtadi || tinchVaqtdami(ERTALAB, tinch.boshi, tinch.oxiri) ? tinch.oxiri : ERTALAB;
}

/** Clock times are the phone's own unless a fixed offset is given. */
function soatZonasi(siljish: number | undefined) {
  const farq = (lahza: number) => siljish ?? -new Date(lahza).getTimezoneOffset();
  return {
    sana: (lahza: number) => sanaKaliti(lahza, farq(lahza)),
    soat: (lahza: number) => mahalliySoat(lahza, farq(lahza)),
    lahza: (sana: string, soat: string) => {
      const utc = Date.parse(`${sana}T${soat}:00Z`);
      return utc - farq(utc) * 60_000;
    },
  };
}
type SoatZonasi = ReturnType<typeof soatZonasi>;

interface Reja {
  hozir: number;
  tinch: TinchOraliq;
  zona: SoatZonasi;
  korsatilgan: Korsatilgan;
}

const birlikQismi = (v: AvtoVazifa) => v.birlikId ?? "umumiy";
const sanaOl = (sana: unknown) => (sanaKalitMi(sana) ? sana : null);
const joyBilan = (v: AvtoVazifa, sarlavha: string) => {
  const joy = avtoQismlar(v.matn).izoh;
  return joy ? `${joy}: ${sarlavha}` : sarlavha;
};

function ertalablar<T extends { kun: number }>(sana: string, qadamlar: readonly T[], r: Reja) {
  return qadamlar
    .map((qadam) => ({ qadam, vaqtMs: r.zona.lahza(kunQosh(sana, -qadam.kun), ertalabkiVaqt(r.tinch)) }))
    .filter(({ vaqtMs }) => vaqtMs > r.hozir);
}

function yemTugashi(v: AvtoVazifa, r: Reja): EslatmaBandi[] {
  const sana = sanaOl(v.tugashSana);
  if (!sana) return [];
  return ertalablar(sana, YEM_QADAMLARI, r).map(({ qadam, vaqtMs }) => ({
    identifikator: `${AVTO_PREFIKS}YEM_KAM:${birlikQismi(v)}:${sana}:${qadam.kun}`,
    sarlavha: joyBilan(v, qadam.sarlavha),
    matn: `${sanaMatn(sana).slice(0, 5)} da tugaydi — buyurtma bering`,
    vaqtMs,
    data: { avto: "YEM_KAM", ...(v.birlikId && { birlikId: v.birlikId }) },
  }));
}

function keyingiYem(v: AvtoVazifa, r: Reja): EslatmaBandi[] {
  const sana = sanaOl(v.otishSana);
  if (!sana) return [];
  const templateKey = v.templateKey || null;
  const yem = v.yemNom?.trim() || (templateKey && fazaNomi(templateKey));
  const kg = buyurtmaKg(v.kamKg);
  return ertalablar(sana, KEYINGI_QADAMLARI, r).map(({ qadam, vaqtMs }) => ({
    identifikator: `${AVTO_PREFIKS}YEM_KEYINGI_KAM:${birlikQismi(v)}:${templateKey ?? "nomalum"}:${sana}:${qadam.kun}`,
    sarlavha: joyBilan(v, `${yem ? `${yem} yemi` : "Keyingi yem"} ${qadam.soz}`),
    matn: KEYINGI_TANA,
    vaqtMs,
    data: {
      avto: "YEM_KEYINGI_KAM",
      ...(v.birlikId && { birlikId: v.birlikId }),
      ...(templateKey && { templateKey }),
      ...(kg && { kg }),
    },
  }));
}

function kundaBir(v: AvtoVazifa, r: Reja): EslatmaBandi[] {
  const tur = Object.hasOwn(KUNDA_BIR, v.turi) ? KUNDA_BIR[v.turi] : undefined;
  if (!tur) return [];
  const { boshi, oxiri } = r.tinch;
  const soat = r.zona.soat(r.hozir);
  let vaqtMs = r.hozir + DARHOL_MS;
  if (tinchVaqtdami(soat, boshi, oxiri)) {
    const bugun = r.zona.sana(r.hozir);
    vaqtMs = r.zona.lahza(soat < oxiri ? bugun : kunQosh(bugun, 1), oxiri);
  }
  const dedup = `${tur.prefiks}${birlikQismi(v)}:${r.zona.sana(vaqtMs)}`;
  const rejalangan = Object.hasOwn(r.korsatilgan, dedup) ? r.korsatilgan[dedup] : undefined;
  if (rejalangan !== undefined) {
    if (rejalangan <= r.hozir) return [];
    vaqtMs = rejalangan;
  }
  return [
    {
      identifikator: `${AVTO_PREFIKS}${v.turi}:${dedup}`,
      sarlavha: v.matn.trim() || tur.sarlavha,
      matn: tur.matn,
      vaqtMs,
      data: { avto: v.turi, ...(v.birlikId && { birlikId: v.birlikId }) },
      dedup,
    },
  ];
}

export function avtoRejasi(
  vazifalar: readonly AvtoVazifa[],
  hozir: number,
  korsatilgan: Korsatilgan = {},
  siljish?: number,
  tinch: TinchSozlama | null = null,
): EslatmaBandi[] {
  const r: Reja = { hozir, korsatilgan, tinch: tinchOraliq(tinch), zona: soatZonasi(siljish) };
  const bandlar = new Map<string, EslatmaBandi>();
  for (const v of vazifalar) {
    const rejasi =
      v.turi === "YEM_KAM"
        ? yemTugashi(v, r)
        : v.turi === "YEM_KEYINGI_KAM"
          ? keyingiYem(v, r)
          : kundaBir(v, r);
    for (const band of rejasi) if (!bandlar.has(band.identifikator)) bandlar.set(band.identifikator, band);
  }
  return [...bandlar.values()].sort(vaqtBoyicha((b) => b.identifikator));
}

export type UmumiyBand = EslatmaBandi & { tur: "vazifa" | "avto" };

/** The earliest reminders of both kinds. */
export function umumiyReja(
  vazifalar: readonly EslatmaBandi[],
  avto: readonly EslatmaBandi[],
  limit = ESLATMA_LIMIT,
): UmumiyBand[] {
  return [
    ...vazifalar.map((b) => ({ ...b, tur: "vazifa" as const })),
    ...avto.map((b) => ({ ...b, tur: "avto" as const })),
  ]
    .sort(vaqtBoyicha((b) => b.identifikator))
    .slice(0, Math.max(0, limit));
}

export const korsatilganOqi = vaqtXaritasiOqi;

export function korsatilganYangila(
  korsatilgan: Korsatilgan,
  bandlar: readonly EslatmaBandi[],
  hozir: number,
): Korsatilgan {
  return Object.fromEntries([
    ...Object.entries(korsatilgan).filter(([, vaqtMs]) => hozir - vaqtMs <= ESLAB_QOLISH_MS),
    ...bandlar.flatMap((b) => (b.dedup ? [[b.dedup, b.vaqtMs] as const] : [])),
  ]);
}
