/*
 * Puts together the weight page from one analytics answer `b`: the mode switch, the last weighing,
 * today's band, the chart, the weighings and the daily norms. The mode decides much of it: the
 * card of the last weighing shows only for `HAFTALIK`, while in `HAR_KUNI` the places in the house
 * go into the rows instead. Weighings by place are loaded separately and only for batches. The
 * smaller parts get their figures from functions of the data layer and return null when there is
 * nothing to show.
 */
import { StyleSheet, View } from "react-native";
import type { AnalitikaBolimJavobi, MeyorManbalari, YoshBirlik } from "@/data/analytics/javoblar";
import { kunX, vaznKartaSarlavhasi, yoshOqdami } from "@/data/analytics/vaznGrafigi";
import { type VaznJoyXulosasi, vaznJoyXulosasi, vaznKunSatri } from "@/data/analytics/vaznJoylari";
import { vaznKunlikMeyorlar } from "@/data/analytics/vaznMeyorlari";
import {
  HAR_KUNI_ROYXAT,
  vaznBugunBandi,
  vaznJadvali,
  vaznKeyingiNuqta,
  vaznOxirgiKarta,
} from "@/data/analytics/vaznOlchovlari";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VaznOlchovlariJavobi } from "@/data/daily/javoblar";
import { type VaznRejimi, vaznRejimiOqi } from "@/domain/core/olchash";
import { kunOy } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { HolatChipi } from "@/ui/charts/HolatChipi";
import { VaznChizigi } from "@/ui/charts/VaznChizigi";
import type { KeyingiVazn } from "@/ui/charts/VaznGrafik";
import { maketOlcham, oraliq } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { AnalitikaKarta, BugunBandi, IzohMatni } from "../AnalitikaKarta";
import { KvBlok } from "../section/korsatkichlar";
import { type RejimBoshqaruvi, VaznRejimiSegment } from "./VaznRejimiSegment";
import { VaznRoyxati } from "./VaznRoyxati";
import { meyorQatori, olchovQatori } from "./vaznQatorlari";

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  nasl: string | null;
  meyorManba: MeyorManbalari | null;
  kod: string | null;
  /** Of batches only: flocks have no plan of weighings. */
  rejimBoshqaruv: RejimBoshqaruvi | null;
}

/**
 * Keyed by the date, so a row of the list finds its places directly by its `kalit`.
 */
type Joylar = ReadonlyMap<SanaKalit, VaznJoyXulosasi>;

/** The weighings of a batch or flock against the breed. */
export function VaznSahifa({ b, yoshBirlik, nasl, meyorManba, kod, rejimBoshqaruv }: Props) {
  // Turns the answer's field into a definite mode for all parts below. The raw field is still
  // checked before the switch is drawn.
  const rejim = vaznRejimiOqi(b.vaznRejimi);
  // Without the batch control the path is null, as there is no batch id to build it from.
  const olchovlar = useYuklash<VaznOlchovlariJavobi>(
    rejimBoshqaruv && `/broyler/${rejimBoshqaruv.batchId}/vazn`,
  );
  // An empty list stands in while there is no data, so the page draws without the places and gains
  // them when the answer comes.
  const joylar: Joylar = vaznJoyXulosasi(olchovlar.data?.olchovlar ?? []);
  const umumiy = { b, yoshBirlik, nasl };
  // Worked out once and passed to both the card's heading and the chart, so that the two agree on
  // the next point.
  const keyingi = keyingiVazn(umumiy, rejim);
  return (
    <View style={uslub.ustun}>
      {rejimBoshqaruv && b.vaznRejimi != null && <VaznRejimiSegment {...rejimBoshqaruv} rejim={rejim} />}
      {rejim === "HAFTALIK" && <OxirgiKarta {...umumiy} joylar={joylar} />}
      <Bugungi {...umumiy} rejim={rejim} />
      <AnalitikaKarta sarlavha={`${b.nom} · ${vaznKartaSarlavhasi(b, keyingi).birlik}`}>
        <VaznChizigi
          b={b}
          yoshBirlik={yoshBirlik}
          meyorManba={meyorManba}
          kod={kod}
          keyingi={keyingi}
          bosh={<IzohMatni matn="Tanlangan davrda vazn o'lchanmagan" />}
        />
      </AnalitikaKarta>
      <OlchovlarKarta {...umumiy} rejim={rejim} joylar={joylar} />
      <KunlikMeyorKarta {...umumiy} />
    </View>
  );
}

type QismProps = Pick<Props, "b" | "yoshBirlik" | "nasl">;

/**
 * The planned weighing as a point for the chart, or null when it can't be placed.
 */
function keyingiVazn({ b, yoshBirlik, nasl }: QismProps, rejim: VaznRejimi): KeyingiVazn | null {
  const { kunlar } = b;
  const keyingi = vaznKeyingiNuqta(b, rejim, nasl, yoshBirlik);
  // The point's height is the norm, so without one there is nothing to draw. Its position is
  // reckoned from the ages of the days, and a single day without an age is enough to leave the
  // point out.
  if (!keyingi || keyingi.meyor == null || kunlar.some((kun) => kun.yosh == null)) return null;
  // The position is counted from the date of the first day in `kunlar`, which must therefore stay
  // the first.
  return {
    x: kunX(keyingi, kunlar[0]!.sana, yoshOqdami(kunlar)),
    g: keyingi.meyor,
    yorliq: kunOy(keyingi.sana),
  };
}

function OxirgiKarta({ b, yoshBirlik, nasl, joylar }: QismProps & { joylar: Joylar }) {
  // Stands before the early return because hooks have to run in the same order on every render.
  const { r } = useTema();
  const karta = vaznOxirgiKarta(b, nasl, yoshBirlik);
  if (!karta) return null;
  // A deviation with a state shows as a chip, one without as plain text, and null shows nothing.
  const { ogish } = karta;
  // Looked up by the key of the weighing on this card; null leaves out the line at the bottom.
  const joy = vaznKunSatri(joylar, b, karta.kalit);
  return (
    <AnalitikaKarta sarlavha={karta.sarlavha}>
      <View style={uslub.katta}>
        <Text style={[maketMatn("kechaSon"), { color: r.matn }]}>{karta.katta}</Text>
        {ogish && <View>{ogish.holat ? <HolatChipi {...ogish} /> : <IzohMatni matn={ogish.matn} />}</View>}
      </View>
      <View style={uslub.bloklar}>
        <KvBlok sarlavha="Me'yor" qiymat={karta.meyor} izoh={karta.meyorIzoh} />
        {karta.osishNom != null && (
          <KvBlok sarlavha={karta.osishNom} qiymat={karta.osish ?? "—"} izoh={karta.osishIzoh} />
        )}
      </View>
      {joy != null && <IzohMatni matn={joy} />}
    </AnalitikaKarta>
  );
}

function Bugungi({ b, yoshBirlik, nasl, rejim }: QismProps & { rejim: VaznRejimi }) {
  const { r } = useTema();
  const band = vaznBugunBandi(b, rejim, nasl, yoshBirlik);
  // No band means no card at all, so the page closes up without a gap.
  if (!band) return null;
  // The first three texts and the norm are also joined into one label for the band, in the order
  // in which they are read.
  const { sarlavha, izoh, meyorNom, meyor } = band;
  return (
    <BugunBandi sarlavha={sarlavha} izoh={izoh} yorliq={`${sarlavha}, ${izoh}, ${meyorNom} ${meyor}`}>
      <Text style={[maketMatn("bugunIzoh"), { color: r.matn2 }]}>{meyorNom}</Text>
      <Text style={[maketMatn("bugunSon"), { color: r.urguMatn }]}>{meyor}</Text>
    </BugunBandi>
  );
}

type OlchovlarProps = QismProps & { rejim: VaznRejimi; joylar: Joylar };

function OlchovlarKarta({ b, yoshBirlik, nasl, rejim, joylar }: OlchovlarProps) {
  // The rows may include the planned weighing, marked by `keyingimi`. It is left out of the number
  // on the button: 12 rows with one planned give "Hammasi (11)".
  const { meyorli, qatorlar, kesim } = vaznJadvali(b, yoshBirlik, nasl, rejim);
  if (qatorlar.length === 0) return null;
  // Places are added to the rows only in `HAR_KUNI`; in the other mode the card of the last
  // weighing tells them. A date missing from the map gives null, and the row then has no such
  // note.
  const joyi = (sana: SanaKalit) => (rejim === "HAR_KUNI" ? (joylar.get(sana)?.joy ?? null) : null);
  return (
    <VaznRoyxati
      qatorlar={qatorlar.map((q) => olchovQatori(q, meyorli, joyi(q.kalit)))}
      kesim={kesim}
      hammasi={`Hammasi (${qatorlar.filter((q) => !q.keyingimi).length})`}
      oxirgilar="Oxirgi 7 tasini ko'rsatish"
    />
  );
}

/**
 * Lists the norm of each day, with what was weighed beside it. The list is cut only when it is
 * longer than `HAR_KUNI_ROYXAT`; at exactly that length `kesim` is null and no button appears. The
 * number on the button counts all rows here, as the list holds no planned ones to leave out.
 */
function KunlikMeyorKarta({ b, yoshBirlik, nasl }: QismProps) {
  const qatorlar = vaznKunlikMeyorlar(b, yoshBirlik, nasl);
  if (qatorlar.length === 0) return null;
  return (
    <VaznRoyxati
      sarlavha="KUNLIK ME'YOR"
      qatorlar={qatorlar.map(meyorQatori)}
      kesim={qatorlar.length > HAR_KUNI_ROYXAT ? HAR_KUNI_ROYXAT : null}
      hammasi={`Hammasi (${qatorlar.length} kun)`}
      oxirgilar="Oxirgi 7 kunni ko'rsatish"
    />
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: maketOlcham.sahifa.gap },
  katta: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: oraliq.sm },
  bloklar: { flexDirection: "row", gap: oraliq.md },
});
