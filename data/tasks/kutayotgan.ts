import { isoLahza } from "@/domain/core/lahza";
import { jojaKuniSana } from "@/domain/core/salomatlik";
import type { NavbatYozuvi } from "@/queue/turlar";
import type { XojalikBirligi } from "../today/javoblar";
import type { EslatmaVazifa } from "./eslatma";
import type { YangiVazifa } from "./javoblar";
import { bajarildiYozuvi } from "./vazifa";

const DAQIQA_MS = 60_000;

/** What of the queue concerns tasks: the phone reminds by it without a network, too. */
export const vazifaYozuvlari = (navbat: readonly NavbatYozuvi[]): NavbatYozuvi[] =>
  navbat.filter((y) => y.yol.startsWith("/vazifa") && y.holat !== "XATO");

/** The new ones, which the server doesn't know yet. One for a chick day gets its date from its batch. */
export const kutayotganVazifalar = (
  yozuvlar: readonly NavbatYozuvi[],
  birliklar: readonly XojalikBirligi[],
): EslatmaVazifa[] =>
  yozuvlar
    .filter((y) => y.yol === "/vazifa")
    .flatMap((y) => {
      const t = y.tana as YangiVazifa;
      const partiya = birliklar.find((b) => b.id === t.broilerBatchId);
      const { kelganSana = "", jojaYoshiKun = 0 } = partiya ?? {};
      const sana = t.muddatSana ?? jojaKuniSana(kelganSana, jojaYoshiKun, t.jojaKuni ?? 0);
      const muddat = isoLahza(`${sana}T${t.muddatSoat}:00+05:00`);
      if (muddat == null || t.eslatmaDaqiqa == null) return [];
      const iso = (lahza: number) => new Date(lahza).toISOString();
      return {
        id: y.id,
        nom: t.nom,
        muddat: iso(muddat),
        eslatmaVaqti: iso(muddat - t.eslatmaDaqiqa * DAQIQA_MS),
        holat: "OCHIQ",
        partiyaKod: partiya?.kod ?? null,
        jojaKuni: t.jojaKuni ?? null,
        masulId: t.masulUserId ?? null,
      };
    });

export const navbatdaBajarilganmi = (yozuvlar: readonly NavbatYozuvi[], id: string): boolean =>
  yozuvlar.some((y) => y.yol === bajarildiYozuvi(id, "").yol);
