import { eslatmaVaqti, vazifaMuddati } from "@/domain/core/salomatlik";
import type { NavbatKaliti, NavbatYozuvi } from "@/queue/turlar";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import type { XojalikBirligi } from "../today/javoblar";
import type { EslatmaVazifa } from "./eslatma";
import type { YangiVazifa } from "./javoblar";
import { bajarildiYozuvi } from "./vazifa";

// What waits in the queue counts for the reminders: they may be due before the phone has a network again.

/** The tasks as they will stand once the queue has been sent. */
export function navbatBilan(
  vazifalar: readonly EslatmaVazifa[],
  navbat: readonly NavbatYozuvi[],
  birliklar: readonly XojalikBirligi[],
): EslatmaVazifa[] {
  const kutayotgan = navbat.filter((y) => y.holat !== "XATO");
  const bajarilgan = new Set(kutayotgan.map((y) => y.yol));
  return [
    ...vazifalar.filter((v) => !bajarilgan.has(bajarildiYozuvi(v.id, "").yol)),
    ...kutayotgan.filter((y) => y.marshrut === "/vazifa").map((y) => yangiVazifa(y, birliklar)),
  ];
}

function yangiVazifa({ id, tana }: NavbatYozuvi, birliklar: readonly XojalikBirligi[]): EslatmaVazifa {
  const t = tana as YangiVazifa;
  const { kod = null, kelganSana, jojaYoshiKun = 0 } = birliklar.find((b) => b.id === t.broilerBatchId) ?? {};
  const lahza = vazifaMuddati(t, kelganSana ? { kelganSana, jojaYoshiKun } : null);
  const muddat = lahza == null ? "" : new Date(lahza).toISOString();
  return {
    id,
    nom: t.nom,
    muddat,
    eslatmaVaqti: eslatmaVaqti(muddat, t.eslatmaDaqiqa),
    holat: "OCHIQ",
    partiyaKod: kod,
    jojaKuni: t.jojaKuni ?? null,
    masulId: t.masulUserId,
    yuborilmagan: true,
  };
}

const izlari = (ega: NavbatKaliti): string[] =>
  yozuvNavbati
    .royxat(ega)
    .royxat.filter((y) => y.marshrut.startsWith("/vazifa"))
    .map((y) => `${y.id} ${y.holat === "XATO"}`);

/**
 * Calls when a task, or one's end, comes to the queue, is refused or taken back. Not when it is sent: the list that
 * holds it is asked for then, and until it is here the reminders stay as they are.
 */
export function vazifaNavbatiniTingla(ega: NavbatKaliti, ish: () => void): () => void {
  const holati = () => ({ izlar: izlari(ega), halqa: yozuvNavbati.yuborilganHalqa() });
  let oldingi = holati();
  return yozuvNavbati.obuna(() => {
    // Only at its end a run tells whether it has sent anything
    if (yozuvNavbati.band()) return;
    const hozirgi = holati();
    const keldi = hozirgi.izlar.some((iz) => !oldingi.izlar.includes(iz));
    const olindi = hozirgi.izlar.length < oldingi.izlar.length && hozirgi.halqa === oldingi.halqa;
    oldingi = hozirgi;
    if (keldi || olindi) ish();
  });
}
