import { bildirishnoma } from "@/platform/bildirishnoma";
import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import {
  avtoRejasi,
  korsatilganOqi,
  korsatilganYangila,
  type TinchSozlama,
  type UmumiyBand,
  umumiyReja,
} from "./avtoReja";
import {
  eslatmaNavbati,
  KORSATILGAN_KALIT,
  kanalTayyorla,
  kechiktirishlar,
  rejalanganlarniBekorQil,
  ruxsatHolati,
  sirOqi,
} from "./bildirish";
import { ESLATMA_KANAL, ESLATMA_KATEGORIYA, type EslatmaVazifa, telefonRejasi } from "./eslatma";
import type { AvtoVazifa } from "./javoblar";

export interface RejaSorovi {
  vazifalar: readonly EslatmaVazifa[];
  userId: string | null;
  /** Goes into each notification, as the user does: a tap after a switch must not act for the next one. */
  xojalikId: string | null;
  avto?: readonly AvtoVazifa[];
  tinch?: TinchSozlama | null;
  /** False once somebody has signed out since; asked when the run's turn comes, and before each reminder. */
  amalda: () => boolean;
}

/** Replaces all reminders on the phone by the earliest of the new plan; answers how many were set. */
export function eslatmalarniRejala(s: RejaSorovi): Promise<number> {
  return eslatmaNavbati(async () => {
    if (!s.amalda()) return 0;
    await rejalanganlarniBekorQil();
    if (!(await ruxsatHolati()).berilgan) return 0;
    await kanalTayyorla();
    const surilgan = await kechiktirishlar();
    const korsatilgan = korsatilganOqi(await sirOqi(KORSATILGAN_KALIT));
    // the run may have waited long for its turn
    const hozir = vaqt.hozir();
    const reja = umumiyReja(
      telefonRejasi(s.vazifalar, s.userId, hozir, surilgan),
      avtoRejasi(s.avto ?? [], hozir, korsatilgan, undefined, s.tinch ?? null),
    );
    const qoyildi: UmumiyBand[] = [];
    for (const band of reja) {
      if (!s.amalda()) return qoyildi.length;
      const { userId, xojalikId } = s;
      const yuk = { ...(band.data ?? { vazifaId: band.vazifaId }), userId, xojalikId };
      const { identifikator: id, sarlavha, matn, vaqtMs } = band;
      const toifa = band.tur === "vazifa" && !band.tugmasiz ? ESLATMA_KATEGORIYA : null;
      try {
        await bildirishnoma.rejala({ id, sarlavha, matn, yuk, kanal: ESLATMA_KANAL, toifa }, vaqtMs);
        qoyildi.push(band);
      } catch {
        // one that the system refuses costs the others nothing
      }
    }
    const yangi = korsatilganYangila(korsatilgan, qoyildi, hozir);
    await sirlar.qoy(KORSATILGAN_KALIT, JSON.stringify(yangi), "odatiy").catch(() => {});
    return qoyildi.length;
  });
}
