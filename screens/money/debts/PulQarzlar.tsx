/*
 * Lists open debts from two sides, customers who owe and suppliers who are owed, with a total, a
 * search and filter chips. The side, the filter and the search text are route parameters, so a
 * choice replaces the route and the page is drawn again from its props. The search text goes into
 * the request, while the filter works on the rows already loaded. Both answers are turned into one
 * row shape, so a single list can draw either side.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { KreditorlarRoyxati, QarzdorlarRoyxati } from "@/data/money/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { QARZ_YAQIN_KUN } from "@/domain/trade/qarzMuddati";
import { pulSom, pulSon, qisqaSon } from "@/domain/trade/summa";
import { vaqt } from "@/platform/vaqt";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { PulChiplarV2, PulJamiSoni } from "@/ui/money/belgilar";
import { PulQidiruv, PulSegmentV2 } from "@/ui/money/boshqaruv";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulKattaSumma } from "@/ui/money/korsatkichlar";
import { yorliqYasa } from "@/ui/money/oila";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PUL_KOMPAKT_SARLAVHA_H } from "@/ui/money/sahifaHisobi";
import { pulV2O } from "@/ui/money/tokenlar";
import type { PulVariant } from "@/ui/money/turlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { useOchilgan } from "@/ui/page/useOchilgan";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { BoshIzoh } from "../BoshIzoh";
import {
  kreditorIzohi,
  type QarzFiltri,
  type QatorIzohi,
  qarzBoshMatni,
  qarzIzohi,
  qatorIkonkasi,
} from "./qarzMatnlari";
import { BirQatorKarta, QarzQator } from "./qatorlar";

/**
 * A route without parameters is valid: Qarzlar then opens the customers' side, unfiltered and with
 * no search.
 */
export interface PulQarzlarProps {
  tur?: "OLINADIGAN" | "BERILADIGAN";
  filtr?: QarzFiltri;
  q?: string;
}

const SARLAVHA = "Qarzlar";
const TOMONLAR = [
  { kalit: "OLINADIGAN", nom: "Bizga qarzdor" },
  { kalit: "BERILADIGAN", nom: "Biz qarzdormiz" },
] as const;

/** Who owes the farm, and whom it owes. */
export function PulQarzlar(props: PulQarzlarProps) {
  // The check sits outside Qarzlar so that its loading hooks don't run at all without the
  // permission.
  return useQator("pul.korish:hamkor-karta") ? (
    <Qarzlar {...props} />
  ) : (
    <KeyingiBosqich sarlavha={SARLAVHA} bandlar={["Pul boʻlimini koʻrish uchun ruxsat yoʻq"]} />
  );
}

/**
 * The common shape of a customer and a supplier. The note and the press action are worked out
 * beforehand, so the list needn't know which side it draws.
 */
interface Qator {
  id: string;
  nom: string;
  qarzTiyin: number;
  ikonka: string;
  izoh: QatorIzohi;
  onPress: () => void;
}

function Qarzlar({ tur = "OLINADIGAN", filtr = "HAMMASI", q = "" }: PulQarzlarProps) {
  const { och, orqaga, almashtir } = useNavAmallar();
  // Added to both paths. An empty search leaves the bare path; "a b" gives "?q=a%20b".
  const sorov = q === "" ? "" : `?q=${encodeURIComponent(q)}`;
  // Both sides are requested whichever tab is chosen: hooks can't be called conditionally, and the
  // other side can be loading before it is opened.
  const qarzdorlar = useYuklash<QarzdorlarRoyxati>(OFLAYN_YOL.qarzdorlar + sorov);
  const kreditorlar = useYuklash<KreditorlarRoyxati>(OFLAYN_YOL.kreditorlar + sorov);
  const bizga = tur === "OLINADIGAN";
  const y: Omit<YuklashNatijasi<unknown>, "ornat"> = bizga ? qarzdorlar : kreditorlar;
  // Both hooks are called first and the result is picked afterwards, index 0 for customers and 1
  // for suppliers. Calling just the one needed would change the order of hooks when the tab
  // changes.
  const ochilgan = [useOchilgan(qarzdorlar.data != null), useOchilgan(kreditorlar.data != null)][
    bizga ? 0 : 1
  ];

  // A list that hasn't arrived counts as empty. A row without a due date, MUDDATSIZ, passes just
  // under HAMMASI, as no chip has that state.
  const mos = <Q extends { holat: string }>(royxat: readonly Q[] = []) =>
    royxat.filter(({ holat }) => filtr === "HAMMASI" || holat === filtr);
  const kreditor = mos(kreditorlar.data?.taminotchi.royxat);
  // The first supplier in the answer's order that isn't overdue and has a due date gets the
  // "Keyingi toʻlov" note. Nothing is sorted here, so the label depends on the order in which the
  // rows arrive. It is matched by object identity below, which works because filtering keeps the
  // same objects.
  const keyingi = kreditor.find((k) => k.holat !== "KECHIKDI" && k.engYaqinMuddat != null);
  const qatorlar: Qator[] = bizga
    ? mos(qarzdorlar.data?.mijozlar).map((m) => ({
        id: m.id,
        nom: m.ism,
        qarzTiyin: m.qarzTiyin,
        ikonka: m.ikonka,
        izoh: qarzIzohi(m.holat, m.kun, m.engYaqinMuddat),
        onPress: () => och({ nom: "pulQarzMijoz", mijozId: m.id }),
      }))
    : kreditor.map((k) => ({
        id: k.id,
        nom: k.nom,
        qarzTiyin: k.qarzTiyin,
        ikonka: k.ikonka,
        izoh: kreditorIzohi(k.holat, k.kun, k.engYaqinMuddat, k === keyingi),
        onPress: () => och({ nom: "pulQarzHamkor", supplierId: k.id }),
      }));
  const bizgaJami = qarzdorlar.data?.jami;
  // The fallback applies when the summary's total is null or undefined; a total of 0 is kept as a
  // real answer.
  const jami = bizga
    ? (bizgaJami?.qarzTiyin ?? qarzdorlar.data?.jamiQarzTiyin)
    : kreditorlar.data?.hamkorJamiTiyin;
  // An unknown total is shown as a dash without a unit, and a screen reader hears "yashirin" once
  // the page's own data is there. Zero is known and is shown as a number.
  const nomalum = jami == null;
  const jamiNomi = bizga ? "Olinadigan summa" : "Toʻlanadigan summa";

  const sarlavha = <PulFormaSarlavha katta sarlavha={SARLAVHA} orqa={{ matn: "Pul", onPress: orqaga }} />;
  // Shared by the waiting page and the full one, so the side can be switched before its list is
  // there. A tab change names just the side, without the filter or the search; the search box and
  // the chips below pass the other parameters along so that they aren't lost.
  const tepa = (
    <>
      <PulSegmentV2
        variantlar={TOMONLAR}
        tanlangan={tur}
        onTanla={(yangi) => almashtir({ nom: "pulQarzlar", tur: yangi })}
      />
      <KeshHolatIzohi y={y} />
    </>
  );
  if (!ochilgan)
    return (
      <PulSahifa sarlavha={sarlavha}>
        {tepa}
        <YuklashTanasi {...yuklashHolati(y)} />
      </PulSahifa>
    );
  // The note in bosh has two meanings: with the page's own data it says that nothing was found,
  // otherwise it shows the loading state. The counts at the end come from the whole answer, so
  // they are left out while a filter hides rows. The search box has the side as its key and is
  // therefore built anew, with the new search text, when the side changes.
  return (
    <PulSahifa
      sarlavha={sarlavha}
      royxat={(xususiyatlar) => (
        <UzunRoyxat
          {...xususiyatlar}
          qidiruvTepasi={PUL_KOMPAKT_SARLAVHA_H + 8}
          bolimlar={[{ kalit: tur, qatorlar }]}
          kalit={({ id }) => id}
          chiz={(qator, { oxirgi }) => (
            <View style={!oxirgi && { paddingBottom: pulV2O.kartaOraliq }}>
              <QarzQator
                ikonka={qatorIkonkasi(qator.ikonka)}
                nom={qator.nom}
                izoh={qator.izoh}
                summa={pulSon(qator.qarzTiyin)}
                a11y={yorliqYasa(", ", qator.nom, pulSom(qator.qarzTiyin), qator.izoh.oddiy, qator.izoh.urgu)}
                onPress={qator.onPress}
              />
            </View>
          )}
          bosh={
            y.data && !y.begona ? (
              <BoshIzoh
                matn={qarzBoshMatni(bizga ? "olinadigan" : "beriladigan", filtr, q, QARZ_YAQIN_KUN)}
              />
            ) : (
              <YuklashTanasi {...yuklashHolati(y)} />
            )
          }
          oxiri={
            <Oxiri
              soni={
                filtr !== "HAMMASI"
                  ? null
                  : bizga
                    ? bizgaJami?.mijozSoni === undefined
                      ? null
                      : `Jami ${bizgaJami.mijozSoni} mijoz`
                    : kreditorlar.data && `Jami ${kreditorlar.data.hamkorSoni} hamkor`
              }
              egaTiyin={bizga ? 0 : (kreditorlar.data?.ega?.qarzTiyin ?? 0)}
            />
          }
        />
      )}
    >
      {tepa}
      <PulKattaSumma
        summa={y.begona ? "…" : nomalum ? "—" : qisqaSon(jami)}
        birlik={nomalum ? "" : undefined}
        izoh={jamiNomi}
        a11y={nomalum && y.data && !y.begona ? `yashirin, ${jamiNomi}` : undefined}
      />
      <QarzQidiruv
        key={tur}
        qiymat={q}
        onQidir={(yangi) => almashtir({ nom: "pulQarzlar", tur, filtr, q: yangi })}
      />
      <PulChiplarV2
        toldir
        variantlar={bizga ? olinadiganFiltrlar(bizgaJami?.kechikkanSoni) : BERILADIGAN_FILTRLAR}
        tanlangan={filtr}
        onTanla={(yangi) => almashtir({ nom: "pulQarzlar", tur, q, filtr: yangi })}
      />
    </PulSahifa>
  );
}

/**
 * A function, unlike the suppliers' chips, because the overdue chip carries a count from the
 * answer; it is undefined until that arrives.
 */
const olinadiganFiltrlar = (soni: number | undefined): PulVariant<QarzFiltri>[] => [
  { kalit: "HAMMASI", nom: "Barchasi" },
  { kalit: "KECHIKDI", nom: "Muddati oʻtgan", soni },
  { kalit: "YAQIN", nom: `${QARZ_YAQIN_KUN} kun ichida` },
];
const BERILADIGAN_FILTRLAR: PulVariant<QarzFiltri>[] = [
  { kalit: "HAMMASI", nom: "Barchasi" },
  { kalit: "YAQIN", nom: `Yaqin ${QARZ_YAQIN_KUN} kun` },
  { kalit: "KECHIKDI", nom: "Kechikkan" },
];

/**
 * Milliseconds without a keystroke before the search is sent.
 */
const QIDIRUV_MS = 300;

/** Keeps its own text, and tells the page once the typing pauses. */
function QarzQidiruv({ qiymat, onQidir }: { qiymat: string; onQidir: (matn: string) => void }) {
  // The prop is just the starting value; a later change of it doesn't reach the box unless the
  // component is mounted again.
  const [matn, setMatn] = useState(qiymat);
  // By then another filter may have been chosen
  const ayt = useEffectEvent((yangi: string) => {
    // Compared with the newest prop, so neither the first render nor an added space replaces the
    // route: with "ali" in the route, typing "ali " is trimmed to "ali" and nothing is sent.
    if (yangi !== qiymat) onQidir(yangi);
  });
  // What taymer returns becomes the effect's cleanup, which React runs before the next effect and
  // on unmounting. The wait starts again with each change of the text because that cleanup cancels
  // the earlier timer.
  useEffect(() => vaqt.taymer(() => ayt(matn.trim()), QIDIRUV_MS), [matn]);
  return <PulQidiruv placeholder="Ism yoki hujjat" qiymat={matn} onChange={setMatn} />;
}

/**
 * The debt to the owner stands apart from the suppliers' rows and opens the owner's page. A null
 * count and a sum of 0 each leave their part out, so on the customers' side, where the sum is
 * passed as 0, no owner row appears.
 */
function Oxiri({ soni, egaTiyin }: { soni: string | null; egaTiyin: number }) {
  const { och } = useNavAmallar();
  return (
    <View style={{ gap: pulV2O.kartaOraliq }}>
      {soni != null && <PulJamiSoni matn={soni} />}
      {egaTiyin > 0 && (
        <BirQatorKarta
          ikonka="person-outline"
          yorliq="Ega (egadan qarz)"
          qiymat={pulSon(egaTiyin)}
          qiymatQalin
          a11y={`Ega, egadan qarz, ${pulSom(egaTiyin)}`}
          onPress={() => och({ nom: "egaMablagi", segment: "qarz", orqaMatn: SARLAVHA })}
        />
      )}
    </View>
  );
}
