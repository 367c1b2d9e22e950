import { egaMosmi, NAVBAT_FAYL_BOSH, navbatKalitEgasi } from "./ega";
import { navbatFaylNomlari, navbatIO } from "./fayl";
import { navbatTikla } from "./hujjat";
import { pulV1Egasizmi } from "./pulKochirish";
import { PUL_QORALAMA_FAYL_BOSH } from "./pulQoralama";
import type { NavbatKaliti, YozuvEgasi } from "./turlar";

/** One unsent record on the device; without an owner when its file names none. */
export interface DiskYozuvi {
  ega: YozuvEgasi | null;
}

function oqi(matn: string | null): { ega: YozuvEgasi | null; kalitlar: string[] } | null {
  let x: { royxat?: unknown; userId?: unknown; tenantId?: unknown };
  try {
    x = Object(JSON.parse(matn ?? ""));
  } catch {
    return null;
  }
  if (!Array.isArray(x.royxat)) return null;
  const matnYokiNull = (v: unknown) => (typeof v === "string" && v !== "" ? v : null);
  const userId = matnYokiNull(x.userId);
  return {
    ega: userId === null ? null : { tenantId: matnYokiNull(x.tenantId), userId },
    kalitlar: x.royxat.map((y, i) => matnYokiNull(y?.idempotencyKey) ?? `#${i}`),
  };
}

/** Files put aside have another name. */
const faylNaqshi = (bosh: string) => new RegExp(`^${bosh}[A-Za-z0-9_-]+\\.json$`);

/** Queue files first; a money draft that is already in its owner's queue counts once. */
export function diskYozuvEgalari(
  nomlar: readonly string[],
  matnOl: (nom: string) => string | null,
): DiskYozuvi[] {
  const yozuvlar: DiskYozuvi[] = [];
  const navbatda = new Set<string>();
  const izi = (ega: YozuvEgasi | null, kalit: string) =>
    `${ega ? `${ega.tenantId ?? ""}|${ega.userId}` : "-"}|${kalit}`;
  for (const bosh of [NAVBAT_FAYL_BOSH, PUL_QORALAMA_FAYL_BOSH]) {
    const navbatmi = bosh === NAVBAT_FAYL_BOSH;
    const naqsh = faylNaqshi(bosh);
    for (const nom of nomlar.filter((n) => naqsh.test(n))) {
      const matn = matnOl(nom);
      const fayl = oqi(matn);
      if (!fayl || (!navbatmi && pulV1Egasizmi(nom, matn))) continue;
      for (const kalit of fayl.kalitlar) {
        const iz = izi(fayl.ega, kalit);
        if (!navbatmi && navbatda.has(iz)) continue;
        if (navbatmi) navbatda.add(iz);
        yozuvlar.push({ ega: fayl.ega });
      }
    }
  }
  return yozuvlar;
}

/**
 * The keys of all records that wait in queues on this device, whoever's they are. What its own queue can't read
 * never leaves, and doesn't count.
 */
export function diskdagiKalitlar(): ReadonlySet<string> {
  const naqsh = faylNaqshi(NAVBAT_FAYL_BOSH);
  const kalitlar = (nom: string): string[] => {
    try {
      const matn = navbatIO.oqi(nom);
      return navbatTikla(matn, Object(JSON.parse(matn ?? ""))).qiymat.royxat.map((y) => y.idempotencyKey);
    } catch {
      return [];
    }
  };
  return new Set(
    navbatFaylNomlari()
      .filter((nom) => naqsh.test(nom))
      .flatMap(kalitlar),
  );
}

export const boshqaEgaSoni = (yozuvlar: readonly DiskYozuvi[], ega: YozuvEgasi | null): number =>
  yozuvlar.filter((y) => !y.ega || !ega || !egaMosmi(y.ega, ega)).length;

const diskYozuvlari = () => diskYozuvEgalari(navbatFaylNomlari(), navbatIO.oqi);

/** How many unsent records on this device belong to other users. */
export const boshqaEgaYozuvlari = async (ega: YozuvEgasi | null): Promise<number> =>
  boshqaEgaSoni(diskYozuvlari(), ega);

/** How many unsent records of this user lie on the device, whatever their farm. */
export const ozYozuvlariSoni = (kalit: NavbatKaliti): number => {
  const yozuvlar = diskYozuvlari();
  return yozuvlar.length - boshqaEgaSoni(yozuvlar, navbatKalitEgasi(kalit));
};
