import { initsiallar } from "@/access/ism";
import { davrMatn } from "@/domain/core/davr";
import { somdanTiyin } from "@/domain/core/pul";
import { kiritilganQiymat } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import type { PulHisobi, PulHisobTuri } from "@/domain/trade/mablag";
import type { GlifNomi } from "@/ui/icons/glif";
import type { EkranMarshruti } from "@/ui/nav/marshrut";

/** Day, month in small letters, year. A day beyond the month's end stands: the server's dates are shown as they come. */
function sanaQismlari(sana: SanaKalit): { kun: number; oy: string; yil: string } | null {
  const [, davr = "", kun] = /^(\d{4}-(?:0[1-9]|1[0-2]))-(\d{2})$/.exec(sana) ?? [];
  const [oy = "", yil = ""] = davrMatn(davr).toLowerCase().split(" ");
  return kun === undefined ? null : { kun: Number(kun), oy, yil };
}

export function sanaUzun(sana: SanaKalit): string {
  const q = sanaQismlari(sana);
  return q ? `${q.kun} ${q.oy} ${q.yil}` : "—";
}

export function oldingiQoldiqIzohi(sana: SanaKalit): string {
  const q = sanaQismlari(sana);
  return q ? `${q.kun} ${q.oy}dagi amallardan oldingi qoldiq` : "Amallardan oldingi qoldiq";
}

/** A typed amount in tiyin; null when nothing was typed. */
export function summaOqi(matn: string): number | null | "xato" {
  const oqilgan = kiritilganQiymat(matn, 2);
  if (!oqilgan.ok) return "xato";
  return oqilgan.qiymat == null ? null : somdanTiyin(oqilgan.qiymat);
}

/** For the `mci` kind of a money icon. */
export function hisobIkonkaNomi(turi: PulHisobTuri | null | undefined): GlifNomi {
  return turi === "BANK" ? "bank-outline" : turi === "KARTA" ? "credit-card-outline" : "wallet-outline";
}

type Hisob = Pick<PulHisobi, "turi" | "nom">;

function joyNomi(hisob: Hisob | null | undefined, boshqa: Hisob | null | undefined): string {
  // two accounts of one kind are told apart by their names
  if (!hisob || (hisob.turi !== "KARTA" && hisob.turi !== boshqa?.turi))
    return hisob?.turi === "BANK" ? "Bank" : "Kassa";
  return hisob.nom;
}

/** Where money lies or goes to, with its case ending: "da" in it, "ga" to it. */
export function hisobJoyi(
  hisob: Hisob | null | undefined,
  shakl: "da" | "ga",
  boshqa?: Hisob | null,
): string {
  const nom = joyNomi(hisob, boshqa);
  if (shakl === "da") return `${nom}da`;
  const oxirgi = nom.slice(-1).toLowerCase();
  return `${nom}${oxirgi === "k" || oxirgi === "q" ? oxirgi : "g"}a`;
}

export const boshHarf = (nom: string): string => [...initsiallar(nom)][0]!;

/** A new account is seen in the list of accounts: the one below, unless that shows the archive. */
export function hisobYaratilgachNav(oldingi: EkranMarshruti | null): "orqaga" | "almashtir" {
  if (oldingi?.nom !== "pulHisoblari") return "almashtir";
  return "arxiv" in oldingi && oldingi.arxiv === true ? "almashtir" : "orqaga";
}
