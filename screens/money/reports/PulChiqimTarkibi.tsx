/*
 * Shows what was paid out in a period, grouped by kind, with pickers for the period, the category
 * and the farm. The period and the category live in the route: a choice replaces the route, and
 * the new props lead to a new request. The farm belongs to the session and is switched there.
 * Local state holds just the picker that is open. Without the right to reports, a closed page
 * stands in for everything.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { ishoraliPul } from "@/data/money/hisobot";
import type { ChiqimTarkibiJavobi } from "@/data/money/javoblar";
import { useChiqimTarkibi, usePulPartiyalar } from "@/data/money/useHisobot";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useBugunKun } from "@/data/today/useBugun";
import { davrOyi, oyDavri, type PulDavri } from "@/domain/trade/pulDavri";
import { pulSom } from "@/domain/trade/summa";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { PulTanlovChip } from "@/ui/money/boshqaruv";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulKattaSumma } from "@/ui/money/korsatkichlar";
import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { chiqimBelgisi, chiqimOgohmi } from "./chiqimIkonkasi";
import { ChipQatori, HisobotYopiq, useHisobotRuxsati } from "./qismlar";

export interface PulChiqimTarkibiProps {
  /**
   * The current month when left out.
   */
  davr?: PulDavri;
  /** One category of expenses in place of all payments. */
  toifa?: string;
}

/**
 * Stands for no category in the picker, which needs an id for each choice. It is dropped before
 * the route is built, so it doesn't reach the request.
 */
const BARCHA = { id: "__barcha__", matn: "Barcha toifalar" };

/** Where a period's money went. */
export function PulChiqimTarkibi({ toifa, ...p }: PulChiqimTarkibiProps) {
  const { och, orqaga, almashtir } = useNavAmallar();
  const { men, xojalikId, xojalikTanla } = useSessiya();
  const bugun = useBugunKun();
  // The answer is handed to the loading hooks below, as they have to be called on every render and
  // can't be skipped with an `if`.
  const ochiq = useHisobotRuxsati();
  const katalogli = useQator("xarajat.yozish:xarajat");
  // Decides whether the link to the batch cost is offered under the figures.
  const tannarxli = useQator("broyler.korish:hisobot");
  // The first seven characters of the day are its month: "2025-03-05" gives "2025-03".
  const davr = p.davr ?? oyDavri(bugun.slice(0, 7));
  const { partiyalar } = usePulPartiyalar(!ochiq);
  const y = useChiqimTarkibi(davr, { toifaId: toifa }, !ochiq);
  // The catalogue needs a right of its own. Without it the path is null, the category list stays
  // empty and the picker offers just `BARCHA`, while the report itself still works.
  const katalog = useYuklash<XarajatKatalogi>(ochiq && katalogli ? OFLAYN_YOL.xarajatKatalog : null);
  // One value for both pickers, so they can't be open at the same time.
  const [oyna, setOyna] = useState<"toifa" | "ferma" | null>(null);

  // Has to stay below the hooks: React needs the same hooks in the same order on each render, and
  // `ochiq` may change between two of them.
  if (!ochiq) return <HisobotYopiq sarlavha="Chiqimlar tahlili" />;

  const tarkib = y.data;
  // A category whose name isn't found here, for instance while the catalogue loads, shows on its
  // chip as plain "Toifa".
  const toifalar = katalog.data?.toifalar ?? [];
  const xojaliklar = men?.xojaliklar ?? [];
  // With a single farm the name is left out and the chip reads "Ferma".
  const ferma = xojaliklar.length > 1 ? xojaliklar.find(({ id }) => id === xojalikId)?.nom : null;
  // Builds the route anew rather than changing the present one, so whatever isn't passed is lost.
  // That is why a new period brings the category along, and a new category the period.
  const boshqasi = (yangi: PulChiqimTarkibiProps) => almashtir({ nom: "pulChiqimTarkibi", ...yangi });

  // While there are no figures, the body is a loader or an error. The word "Xato" fills in for a
  // failure without a text, because null there means still loading. The link to the batch cost
  // passes a month worked out by `davrOyi`, whatever kind of period is chosen here.
  return (
    <>
      <PulSahifa
        sarlavha={
          <PulFormaSarlavha
            katta
            sarlavha={"Chiqimlar\ntahlili"}
            orqa={{ matn: "Hisobotlar", onPress: orqaga }}
          />
        }
      >
        <ChipQatori
          chap={
            <PulDavrTanlov
              qiymat={davr}
              partiyalar={partiyalar}
              bugun={bugun}
              onChange={(yangi) => boshqasi({ davr: yangi, ...(toifa && { toifa }) })}
            />
          }
        />
        <KeshHolatIzohi y={y} />
        <View style={uslub.chiplar}>
          <View style={uslub.chip}>
            <PulTanlovChip
              matn={toifalar.find(({ id }) => id === toifa)?.nom ?? "Toifa"}
              onPress={() => setOyna("toifa")}
            />
          </View>
          <View style={uslub.chip}>
            <PulTanlovChip matn={ferma ?? "Ferma"} onPress={() => setOyna("ferma")} />
          </View>
        </View>
        {tarkib ? (
          <Tarkib tarkib={tarkib} partiyaniki={davr.rejim === "partiya"} />
        ) : (
          <YuklashTanasi xato={y.holat === "xato" ? (y.xato ?? "Xato") : null} qayta={y.qayta} />
        )}
        {tarkib && tannarxli && (
          <PulGuruhKarta>
            <PulQatorForma
              birinchi
              ikonka="cube-outline"
              yorliq="Partiya tannarxini ochish"
              onPress={() => och({ nom: "partiyaNatijalari", davr: davrOyi(davr, bugun) })}
            />
          </PulGuruhKarta>
        )}
      </PulSahifa>
      <TanlovOynasi
        korinadi={oyna === "toifa"}
        sarlavha="Toifa"
        variantlar={[BARCHA, ...toifalar.map(({ id, nom }) => ({ id, matn: nom }))]}
        tanlangan={toifa ?? BARCHA.id}
        onTanla={(id) => {
          // Choosing `BARCHA` leaves `toifa` out of the route, which brings back all payments.
          setOyna(null);
          boshqasi({ davr, ...(id !== BARCHA.id && { toifa: id }) });
        }}
        onYop={() => setOyna(null)}
      />
      <TanlovOynasi
        korinadi={oyna === "ferma"}
        sarlavha="Ferma"
        variantlar={xojaliklar.map(({ id, nom }) => ({ id, matn: nom }))}
        tanlangan={xojalikId}
        onTanla={(id) => {
          // Choosing the present farm just closes the picker.
          setOyna(null);
          // Another farm begins at the roots of its own tabs
          if (id !== xojalikId) void xojalikTanla(id);
        }}
        onYop={() => setOyna(null)}
      />
    </>
  );
}

/**
 * Draws the loaded figures. The total and the closing note stay even when there are no groups;
 * just the list gives way to the empty state. The number of payments in a group isn't printed, it
 * is heard in the spoken label. `chiqimOgohmi` is asked for both the icon and the sum, so a marked
 * group stands out in both places.
 */
function Tarkib({ tarkib, partiyaniki }: { tarkib: ChiqimTarkibiJavobi; partiyaniki: boolean }) {
  const { r } = useTema();
  return (
    <>
      <PulKattaSumma
        birlikOngda
        summa={ishoraliPul(tarkib.jamiTiyin, false)}
        izoh="Pul toʻlovlari boʻyicha"
      />
      {partiyaniki && <PulOgohQator ton="info" fonsiz matn="Faqat partiyaga biriktirilgan toʻlovlar" />}
      {tarkib.guruhlar.length === 0 ? (
        <PulBoshHolat
          ikonka="receipt-outline"
          sarlavha="Chiqim yoʻq"
          matn="Bu davrda pul toʻlovi boʻlmagan."
        />
      ) : (
        <PulGuruhKarta>
          {tarkib.guruhlar.map(({ kalit, nom, ikonka, summaTiyin, soni }, i) => (
            <PulQatorForma
              key={kalit}
              birinchi={i === 0}
              qiymatQalin
              ikonka={chiqimBelgisi(kalit, ikonka)}
              ikonkaRang={chiqimOgohmi(kalit) ? r.ogoh : undefined}
              yorliq={nom}
              qiymat={ishoraliPul(summaTiyin, false)}
              qiymatRang={chiqimOgohmi(kalit) ? r.urguMatn : undefined}
              a11y={`${nom}: ${pulSom(summaTiyin)}, ${soni} ta toʻlov`}
            />
          ))}
        </PulGuruhKarta>
      )}
      <PulOgohQator ton="info" fonsiz matn="Toʻlov va partiya tannarxi alohida hisoblanadi" />
    </>
  );
}

/**
 * `flexShrink` lets the two chips share one line when a category or a farm has a long name.
 */
const uslub = StyleSheet.create({
  chiplar: { flexDirection: "row", gap: 8 },
  chip: { flexShrink: 1, minWidth: 0 },
});
