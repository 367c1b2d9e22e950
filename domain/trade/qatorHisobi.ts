/*
 * Works out a sale line while it is being typed: its sum, its quantity in thousandths and the
 * messages to show beside it. Typed text is read first, then priced, and the quantity is compared
 * with what the source has free. Live birds take one path, with heads and weight read separately;
 * all other kinds take a second one, where a single quantity serves as both. Unreadable input
 * becomes null with a message.
 */
import { SUMMA_KATTA, summaYokiXato } from "@/domain/core/butun";
import { mingdanBir, mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { qatorSummasi } from "@/domain/core/pul";
import { kiritilganQiymat, kiritishXomi, SIGIM_XATOSI } from "@/domain/core/son";
import { mingMatn } from "./ombor";
import { savdoMiqdorKasri, tirikSotuvSummasi } from "./savdo";
import type { SavdoManbasi, SavdoQatori } from "./savdoManbasi";
import { matnTiyin } from "./savdoTanasi";

/** What a sale line comes to as it is typed; null for whatever doesn't read yet. */
export interface QatorHisobi {
  /** Before any discount. */
  summa: number | null;
  /** The quantity in thousandths, heads too. */
  ming: number | null;
  /** The weight that a percent discount works on, in thousandths of a kilogram. */
  kgMing: number | null;
  xato: string | null;
  /** More than the source has free. */
  rezervXato: string | null;
  /**
   * Kept apart from xato so that a trouble with the price or sum doesn't hide one with the
   * quantity.
   */
  narxXato: string | null;
}

type Qator = Pick<SavdoQatori, "turi" | "miqdor" | "vazn" | "narx" | "narxBirligi">;
type Manba = Pick<SavdoManbasi, "boshMing" | "izoh" | "birlik">;

function mingOqi(matn: string, kasr: number): { xato: string | null; ming: number | null } {
  const oqilgan = kiritilganQiymat(matn, kasr);
  if (!oqilgan.ok) return { xato: oqilgan.xato, ming: null };
  // Null and zero go back as they are; zero is the same in thousandths.
  if (!oqilgan.qiymat) return { xato: null, ming: oqilgan.qiymat };
  const ming = mingdanBir(kiritishXomi(matn));
  // A number that reads well may still be too large once counted in thousandths.
  return Number.isSafeInteger(ming) ? { xato: null, ming } : { xato: SIGIM_XATOSI, ming: null };
}

/**
 * No source, or a source without a known free quantity, gives no warning.
 */
const kop = (ming: number | null, manba: Manba | null): boolean =>
  ming != null && manba != null && manba.boshMing != null && ming > manba.boshMing;

export function qatorHisobi(q: Qator, manba: Manba | null): QatorHisobi {
  const yozilganNarx = matnTiyin(q.narx);
  // A price too large to be exact is dropped from the sum, and the difference between the two
  // values is what raises narxXato below.
  const narx = Number.isSafeInteger(yozilganNarx) ? yozilganNarx : null;
  const narxXato = narx === yozilganNarx ? null : SUMMA_KATTA;
  // Only an overflowing sum is passed on as a price message; other messages that come with the sum
  // are left out.
  const puli = ({ xato, summaTiyin }: { xato: string | null; summaTiyin: number | null }) => ({
    summa: summaTiyin,
    narxXato: narxXato ?? (xato === SUMMA_KATTA ? SUMMA_KATTA : null),
  });

  if (q.turi === "TIRIK") {
    const bosh = mingOqi(q.miqdor, 0);
    const vazn = mingOqi(q.vazn, 3);
    const soni = bosh.ming == null ? null : bosh.ming / 1000;
    // A weight of 0 counts as not entered, whereas a head count of 0 is kept in ming.
    const kgMing = vazn.ming || null;
    const vaznKg = kgMing == null ? null : mingdanBirdanMiqdor(kgMing);
    return {
      ...puli(tirikSotuvSummasi(q.narxBirligi, soni, vaznKg, narx)),
      ming: bosh.ming,
      kgMing,
      xato: bosh.xato ?? vazn.xato,
      rezervXato: kop(bosh.ming, manba) ? `Bo'sh qoldiq ${mingMatn(manba!.boshMing!)} bosh` : null,
    };
  }

  // The number of decimals allowed depends on the kind of line and the source's unit.
  const miqdor = mingOqi(q.miqdor, savdoMiqdorKasri(q.turi, manba?.birlik));
  const ming = miqdor.ming || null;
  // A missing or zero quantity or price gives no sum instead of a sum of 0.
  const summa = summaYokiXato(() =>
    ming == null || !narx ? null : qatorSummasi(mingdanBirdanMiqdor(ming), narx),
  );
  return {
    ...puli(summa),
    ming,
    kgMing: ming,
    xato: miqdor.xato,
    rezervXato: kop(ming, manba)
      ? `Bo'sh qoldiq ${mingMatn(manba!.boshMing!)} ${manba!.izoh} (rezervlar ayirilgan)`
      : null,
  };
}
