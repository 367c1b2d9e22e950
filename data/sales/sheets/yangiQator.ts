import type { SavdoManbasi, SavdoQatori } from "@/domain/trade/savdoManbasi";
import { qatorBoshmi, qismManbasi, type SavdoTabi, type SavdoTuri } from "@/domain/trade/savdoQatori";
import { vaqt } from "@/platform/vaqt";

/** New lines of a sale sheet, each under a key that no other line has. */

export const yangiQatorKaliti = (): string =>
  `q${vaqt.hozir().toString(36)}${vaqt.tasodif().toString(36).slice(2, 10)}`;

export function yangiQator(
  turi: SavdoTuri,
  manbaId: string | null = null,
  kalit: string = yangiQatorKaliti(),
): SavdoQatori {
  return {
    kalit,
    turi,
    qism: null,
    manbaId,
    miqdor: "",
    vazn: "",
    narxBirligi: "KG",
    narx: "",
    chegirmaFoiz: "",
  };
}

/** A fresh line of what a tab stands for. */
export function tabQatori(
  tab: SavdoTabi,
  manbalar: readonly SavdoManbasi[],
  kalit: string = yangiQatorKaliti(),
): SavdoQatori {
  if (tab.qism) {
    return { ...yangiQator("GOSHT", qismManbasi(tab.qism, manbalar), kalit), qism: tab.qism };
  }
  if (tab.productId) return { ...yangiQator(tab.turi, tab.kalit, kalit), productId: tab.productId };
  return yangiQator(tab.turi, null, kalit);
}

/**
 * A part or "TIRIK" chosen for the line at `i`: it takes the place of an empty line and stands after a filled
 * one. The same list comes back when nothing changes.
 */
export function qismTanla(
  qatorlar: readonly SavdoQatori[],
  i: number,
  tanlov: string,
  manbalar: readonly SavdoManbasi[],
  yangiKalit: () => string = yangiQatorKaliti,
): readonly SavdoQatori[] {
  const eski = qatorlar[i];
  if (!eski) return [...qatorlar];
  const tirikmi = tanlov === "TIRIK";
  if (tirikmi ? eski.turi === "TIRIK" : eski.turi === "GOSHT" && eski.qism === tanlov) return qatorlar;
  const yangi = tirikmi
    ? yangiQator("TIRIK", null, yangiKalit())
    : { ...yangiQator("GOSHT", qismManbasi(tanlov, manbalar), yangiKalit()), qism: tanlov };
  if (!qatorBoshmi(eski)) return [...qatorlar, yangi];
  return qatorlar.map((q) => (q === eski ? yangi : q));
}
