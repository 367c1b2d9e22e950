import type { HamkorlarJavobi, HamkorQatori } from "@/data/money/hamkorJavoblari";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { telefonMatn } from "@/domain/core/telefon";
import { HAMKOR_TURLARI } from "@/domain/trade/xarid";
import type { KichikNishonToni } from "@/ui/money/hamkorQismlari";
import type { RangNomi } from "@/ui/theme/tokenlar";

interface Qoldiq {
  yorliq: string;
  ton: KichikNishonToni;
  tiyin: number;
  otgan?: boolean;
}

const musbat = (tiyin: number | null | undefined): tiyin is number => typeof tiyin === "number" && tiyin > 0;

/** What a partner owes and is owed; the first is the row's figure. None where all that there is stays hidden. */
function qoldiqlar(h: HamkorQatori, mijozYashirin: boolean): Qoldiq[] {
  const natija: Qoldiq[] = [];
  if (!mijozYashirin && musbat(h.olinadiTiyin))
    natija.push({
      yorliq: "Olinadi",
      ton: "yaxshi",
      tiyin: h.olinadiTiyin,
      otgan: musbat(h.muddatiOtganOlinadiTiyin),
    });
  if (musbat(h.beriladiTiyin))
    natija.push({
      yorliq: "Beriladi",
      ton: "ogoh",
      tiyin: h.beriladiTiyin,
      otgan: musbat(h.muddatiOtganBeriladiTiyin),
    });
  if (natija.length > 0) return natija;
  const avans = [mijozYashirin ? null : h.avansOlinganTiyin, h.avansBerilganTiyin].find(musbat);
  if (musbat(avans)) return [{ yorliq: "Avans", ton: "axborot", tiyin: avans }];
  return mijozYashirin ? [] : [{ yorliq: "Teng", ton: "neytral", tiyin: 0 }];
}

const TON_RANGLARI = {
  yaxshi: "yaxshi",
  ogoh: "ogohMatn",
  axborot: "axborot",
  neytral: "matn3",
  yomon: "yomon",
} as const satisfies Record<KichikNishonToni, RangNomi>;

const koringan = (q: Qoldiq) => {
  const ton = q.otgan ? "yomon" : q.ton;
  return { yorliq: q.yorliq, ton, rang: TON_RANGLARI[ton], matn: pulMatn(q.tiyin) };
};

/** A partner as the list shows him. */
export function hamkorKorinishi(h: HamkorQatori, mijozYashirin: boolean) {
  const [asosiy, ikkinchi] = qoldiqlar(h, mijozYashirin);
  const otgan = [asosiy, ikkinchi].some((q) => q?.otgan);
  const izoh = [
    HAMKOR_TURLARI.find(({ kalit }) => kalit === h.turi)?.nom,
    otgan && "muddati o'tgan",
    musbat(h.ochiqHujjatSoni) && `${h.ochiqHujjatSoni} ochiq hujjat`,
    !otgan && h.engYaqinMuddat && `muddat ${sanaMatn(h.engYaqinMuddat)}`,
    asosiy?.yorliq === "Teng" && h.telefon && telefonMatn(h.telefon),
  ];
  return {
    otgan,
    izoh: izoh.filter(Boolean).join(" · "),
    asosiy: asosiy ? koringan(asosiy) : null,
    ikkinchi: ikkinchi ? koringan(ikkinchi) : null,
  };
}

/** The overdue sums of all partners; null where the user may not see totals. */
export function muddatiOtganMatni(j: Pick<HamkorlarJavobi, "jami" | "mijozYashirin" | "summalarYopiq">) {
  if (j.summalarYopiq) return null;
  const olinadi = j.mijozYashirin ? "ruxsat yo'q" : pulMatn(j.jami.muddatiOtganOlinadiTiyin);
  return `olinadi ${olinadi} · beriladi ${pulMatn(j.jami.muddatiOtganBeriladiTiyin)}`;
}
