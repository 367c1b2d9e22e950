/*
 * Draws the body of the cash flow report from one loaded response: the main table, the warnings
 * about it, the money tied to no batch, and the activities. The helpers of `hisobot` prepare the
 * rows, and the components here choose colours, icons and presses. In batch mode a note explains
 * the narrower scope and the activity rows stop being links.
 */
import {
  biriktirilmaganSatrlari,
  ikkiKalitMatni,
  ishoraliPul,
  type OqimJadvalQatori,
  oqimFaoliyati,
  oqimJadvalSatrlari,
  oqimPartiyaRejimi,
  tiyinMatn2,
} from "@/data/money/hisobot";
import type { FaoliyatQatoriJavobi, PulOqimiJavobi } from "@/data/money/javoblar";
import { pulSom } from "@/domain/trade/summa";
import { PulJadvalKarta } from "@/ui/money/jamlanma";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import type { PulGlifNomi } from "@/ui/money/turlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { useTema } from "@/ui/theme/tema";
import { ishoraRangi } from "./qismlar";

/** The flow's table, and what has to be known about it. */
export function OqimTanasi({ oqim }: { oqim: PulOqimiJavobi }) {
  const partiyaniki = oqimPartiyaRejimi(oqim);
  const biriktirilmagan = biriktirilmaganSatrlari(oqim);
  const ikkiKalit = ikkiKalitMatni(oqim.ikkiKalitSoni);
  // No activities becomes an empty list, which hides the whole card further down.
  const faoliyat = oqimFaoliyati(oqim) ?? [];
  // The warning about a difference appears for any sum but zero, below zero too, and is printed
  // with its sign. `!!` turns a 0 into false, so that it isn't rendered as a bare number.
  return (
    <>
      <Jadval satrlar={oqimJadvalSatrlari(oqim)} />
      {!!oqim.invariantFarqTiyin && (
        <PulOgohQator
          matn={`Hisob qoldigʻi bilan farq: ${pulSom(oqim.invariantFarqTiyin, { ishorali: true })} — hujjatlarni tekshiring`}
        />
      )}
      {ikkiKalit != null && <PulOgohQator ikonka="alert-circle-outline" matn={ikkiKalit} />}
      {partiyaniki && <Malumot matn="Faqat partiyaga biriktirilgan pul harakatlari" />}
      {biriktirilmagan.length > 0 && (
        <>
          <Malumot matn="Partiyaga biriktirilmagan — avans, ega, umumiy xarajat" />
          <Jadval satrlar={biriktirilmagan} />
        </>
      )}
      <Malumot matn="Ichki oʻtkazmalar kiritilmaydi" />
      {faoliyat.length > 0 && <Faoliyat oqim={oqim} faoliyat={faoliyat} ochiladi={!partiyaniki} />}
    </>
  );
}

/**
 * The quiet form of the notice row, for explanations rather than warnings.
 */
const Malumot = ({ matn }: { matn: string }) => <PulOgohQator ton="info" fonsiz matn={matn} />;

/**
 * Rows with the keys `BOSH` and `OXIRI` get no colour by sign, as they are balances and not
 * movements. `OXIRI` is also marked as the closing row.
 */
function Jadval({ satrlar }: { satrlar: readonly OqimJadvalQatori[] }) {
  const { r } = useTema();
  return (
    <PulJadvalKarta
      qatorlar={satrlar.map(({ kalit, nom, tiyin, ishora }) => ({
        yorliq: nom,
        summa: tiyinMatn2(tiyin, ishora),
        rang: kalit === "BOSH" || kalit === "OXIRI" ? undefined : ishoraRangi(r, tiyin),
        yakun: kalit === "OXIRI",
      }))}
    />
  );
}

/**
 * Partial on purpose: a key that isn't listed gets the ellipsis icon, so a new activity still
 * shows.
 */
const IKONKALAR: Partial<Record<string, PulGlifNomi>> = {
  ASOSIY: "bar-chart-outline",
  INVESTITSIYA: "trending-up-outline",
  MOLIYA: "server-outline",
};

interface FaoliyatProps {
  oqim: Pick<PulOqimiJavobi, "dan" | "gacha">;
  faoliyat: readonly FaoliyatQatoriJavobi[];
  ochiladi: boolean;
}

/**
 * Each row opens the same journal for the whole period from `dan` to `gacha`, not narrowed to its
 * activity. When `ochiladi` is false, the press and the spoken hint about opening go together.
 */
function Faoliyat({ oqim: { dan, gacha }, faoliyat, ochiladi }: FaoliyatProps) {
  const { och } = useNavAmallar();
  return (
    <PulGuruhKarta>
      {faoliyat.map(({ kalit, nom, sofTiyin }, i) => (
        <PulQatorForma
          key={kalit}
          birinchi={i === 0}
          ikonka={IKONKALAR[kalit] ?? "ellipsis-horizontal"}
          yorliq={nom}
          a11y={`${nom}: sof ${ishoraliPul(sofTiyin)} soʻm${ochiladi ? ". Hujjatlarni ochish" : ""}`}
          onPress={ochiladi ? () => och({ nom: "pulJurnal", dan, gacha }) : undefined}
        />
      ))}
    </PulGuruhKarta>
  );
}
