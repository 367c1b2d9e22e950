/*
 * Shows the purchases or expenses of one batch for the chosen period, either as categories or as
 * documents. The side and the view come in as props, and choosing another one navigates to a
 * changed address instead of setting local state; just the three sheets are kept here. The summary
 * answer feeds the totals card, the category rows and the total sheet, while the documents have a
 * request of their own. Both lists receive the same header element, so the switches stay in place
 * when the view changes.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { useDavr } from "@/data/period/davr";
import { davrSoroviAniq } from "@/data/period/sorovlar";
import {
  type BolimKorinishi,
  type HujjatSahifasi,
  korinadiganKategoriyalar,
  sarlavhaOsti,
  toifaSoniMatni,
  XARID_BOLIM_KORINISHLARI,
  XARID_XARAJAT_SEGMENTLARI,
  type XaridXarajatJavobi,
  xulosaYoli,
} from "@/data/purchases/xaridXarajat";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import type { XaridXarajatTomoni } from "@/domain/trade/xaridXarajat";
import { xarajatFormaManzili } from "@/ui/expenses/manzillar";
import { ToifaAmallarQatori } from "@/ui/expenses/ToifaAmallarQatori";
import { ToifaSozlashVaragi, useToifaSozlashOchiq } from "@/ui/expenses/ToifaSozlashVaragi";
import { TanlovChip } from "@/ui/forms/TanlovChip";
import { UrguSegment } from "@/ui/forms/UrguSegment";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { useNav } from "@/ui/nav/nav";
import { KunChipi } from "@/ui/page/KunChipi";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { JamiSarfVaraq } from "../feather/JamiSarfVaraq";
import { hujjatlarYoli } from "./hujjatlar";
import { KategoriyaQator } from "./KategoriyaQator";
import { elementManzili, kategoriyaManzili, korinishliManzil, segmentliManzil } from "./manzillar";
import { PartiyaChipi } from "./PartiyaChipi";
import { XaridHujjatlar } from "./XaridHujjatlar";
import { XaridTuriTanlovi } from "./XaridTuriTanlovi";
import { YakunKarta } from "./YakunKarta";

interface Props {
  batchId: string;
  /** The batch's code, where the caller knows it. */
  kod?: string | null;
  /** On the tab's root: chooses another batch. */
  onPartiyaTanlov?: () => void;
  /**
   * A plain string: anything but "XARAJAT", a missing value included, shows the purchase side.
   */
  segment?: string;
  /**
   * Here too, anything but "HUJJATLAR" shows the categories.
   */
  korinish?: string;
}

/** Any of these rights opens a form for a purchase. */
const XARID_QATORLARI = ["xarid.yozish:xarid", "xarid.yozish:yem-kirim", "xarid.yozish:joja-narx"] as const;

/** What a batch has cost in the chosen period, and what is still owed for it. */
export function XaridBolimi({ batchId, kod, onPartiyaTanlov, segment, korinish }: Props) {
  const { joriy, och, almashtir } = useNav();
  const { u } = useTema();
  const ruxsat = useQatorliRuxsat();
  const bugun = useBugunKun();
  const davrSorovi = davrSoroviAniq(useDavr());
  const [turTanlovi, setTurTanlovi] = useState(false);
  const [jamiVaraq, setJamiVaraq] = useState(false);
  const [sozlash, setSozlash] = useToifaSozlashOchiq();

  const tomon: XaridXarajatTomoni = segment === "XARAJAT" ? "XARAJAT" : "XARID";
  const hujjatlarda = korinish === "HUJJATLAR";
  // Both rights are required, one for money and one for the batch. Lacking either, the summary and
  // the documents get null instead of a path, and `bosh` explains why nothing is shown.
  const koradi = ruxsat("pul.korish:xarid-xarajat") && ruxsat("broyler.korish:xarid-xarajat");
  // Sums of one period never stand under the name of another
  const y = useOziniYuklash<XaridXarajatJavobi>(koradi ? xulosaYoli(batchId, davrSorovi) : null);
  const d = y.data;
  // Builds the path of the first page (null cursor) and of further ones, so that all pages share
  // the same batch, period and side.
  const hujjatSahifasi = (kursor: string | null) => hujjatlarYoli(batchId, davrSorovi, tomon, kursor);
  const hujjatlar = useOziniYuklash<HujjatSahifasi>(koradi && hujjatlarda ? hujjatSahifasi(null) : null);
  const sozlaydi = ruxsat("xarajat.toifa:sozlash");
  // The catalogue serves the settings row below the expense categories, which shows the count of
  // hidden ones. It is therefore asked for on the expense side and with the right to configure.
  const katalog = useYuklash<XarajatKatalogi>(
    tomon === "XARAJAT" && sozlaydi ? OFLAYN_YOL.xarajatKatalog : null,
  );
  // The code from the answer wins over the one the caller passed, which bridges the time until the
  // answer is there.
  const partiyaKodi = d?.partiya.kod ?? kod ?? null;
  const kodi = sarlavhaOsti(partiyaKodi);

  // While there is no answer this is an empty list, so the list falls back to `bosh`, which tells
  // loading from a truly empty period. The count beside the view chips is the length of this
  // filtered list, not of the raw answer.
  const qatorlar = d
    ? korinadiganKategoriyalar(tomon === "XARID" ? d.xarid.kategoriyalar : d.xarajat.kategoriyalar)
    : [];
  const boshi = (
    <>
      <UrguSegment
        variantlar={XARID_XARAJAT_SEGMENTLARI}
        tanlangan={tomon}
        onTanla={(yangi) => almashtir(segmentliManzil(joriy, yangi))}
      />
      {d && <YakunKarta d={d} tomon={tomon} onJami={() => setJamiVaraq(true)} />}
      {d && (
        <KorinishTanlov
          tanlangan={hujjatlarda ? "HUJJATLAR" : "TOIFALAR"}
          onTanla={(yangi) => almashtir(korinishliManzil(joriy, yangi))}
          oxiri={!hujjatlarda && qatorlar.length > 0 && toifaSoniMatni(qatorlar.length)}
        />
      )}
    </>
  );

  // The order of the checks matters. Without the rights there is no summary path, so testing `d`
  // first would show a loading body in place of the explanation. The last card is reached when an
  // answer exists but has no visible categories.
  const bosh = () => {
    if (!koradi)
      return (
        <Karta>
          <Text style={u.matn}>
            Ruxsat yo'q — xarid va xarajat summalari pulni va partiyani ko'rish ruxsati bilan ko'rinadi
          </Text>
        </Karta>
      );
    if (!d) return <YuklashTanasi skelet {...yuklashHolati(y)} />;
    return (
      <Karta>
        <Text style={u.matn}>
          {tomon === "XARID"
            ? "Bu davrda shu partiya uchun xarid yo'q"
            : "Bu davrda shu partiya uchun xarajat yo'q"}
        </Text>
      </Karta>
    );
  };

  // Expenses open their form directly, while purchases first ask what was bought. The result is
  // false when the right is missing, which is why the caller turns it into undefined for `cta`.
  const tugma = () => {
    if (tomon === "XARAJAT")
      return (
        ruxsat("xarajat.yozish:xarajat") && (
          <AsosiyTugma
            matn="Xarajat"
            ikonka="plus"
            onPress={() => och(xarajatFormaManzili(batchId, "Xarajat"))}
          />
        )
      );
    return (
      XARID_QATORLARI.some(ruxsat) && (
        <AsosiyTugma matn="Xarid" ikonka="plus" onPress={() => setTurTanlovi(true)} />
      )
    );
  };

  // Reloads the summary and the documents together, so that the totals above the list and the
  // documents beneath it do not come from different moments.
  const tort = async () => {
    y.qayta();
    hujjatlar.qayta();
  };

  // The document list waits for the summary as well: until `d` is there the category list stands
  // in, and its empty body shows the loading state. With `onPartiyaTanlov` the page is a tab root
  // and shows the batch as a chip; otherwise it is an inner page with the code under the title.
  return (
    <Sahifa
      ichki={!onPartiyaTanlov}
      kattaSarlavha
      scroll={false}
      sarlavha="Xarid va xarajat"
      orqaMatn="Bugun"
      navOngi={<KunChipi />}
      // The line has its place before the batch's code has come
      ostki={onPartiyaTanlov ? undefined : (kodi ?? (d ? undefined : "\u00a0"))}
      oxiri={onPartiyaTanlov && <PartiyaChipi kod={kodi} onPress={onPartiyaTanlov} />}
      cta={tugma() || undefined}
      tortish={koradi ? tort : undefined}
    >
      {d && hujjatlarda ? (
        <XaridHujjatlar
          // Further pages belong to one side and one period
          key={`${batchId} ${tomon} ${davrSorovi}`}
          y={hujjatlar}
          keyingiYoli={hujjatSahifasi}
          tomon={tomon}
          boshi={boshi}
          onElement={(e) => {
            // A document without an address yields undefined instead of a handler that would do
            // nothing.
            const manzil = elementManzili(e);
            return manzil ? () => och(manzil) : undefined;
          }}
        />
      ) : (
        <UzunRoyxat
          karta
          bolimlar={[{ kalit: "toifalar", qatorlar }]}
          kalit={(q) => q.kalit}
          chiz={(q, { birinchi }) => (
            <KategoriyaQator
              q={q}
              tomon={tomon}
              bugun={bugun}
              birinchi={birinchi}
              onPress={() => och(kategoriyaManzili(q, tomon, batchId, partiyaKodi))}
            />
          )}
          boshi={boshi}
          bosh={bosh()}
          oxiri={
            d && tomon === "XARAJAT" && sozlaydi ? (
              <ToifaAmallarQatori yashirin={katalog.data?.yashirinSoni} onSozlash={() => setSozlash(true)} />
            ) : undefined
          }
        />
      )}
      <XaridTuriTanlovi batchId={batchId} korinadi={turTanlovi} onYop={() => setTurTanlovi(false)} />
      <ToifaSozlashVaragi korinadi={sozlash} onYop={() => setSozlash(false)} onOzgardi={katalog.qayta} />
      {d && d.summalarYopiq !== true && (
        <JamiSarfVaraq
          d={d}
          kod={partiyaKodi}
          korinadi={jamiVaraq}
          onYop={() => setJamiVaraq(false)}
          onQator={(x) => {
            // The sheet is closed before leaving, otherwise it would still be open on coming back.
            // The final `true` differs from the plain row tap above, as this category is opened as
            // a part of the total.
            setJamiVaraq(false);
            och(kategoriyaManzili(x.q, x.tomon, batchId, partiyaKodi, true));
          }}
        />
      )}
    </Sahifa>
  );
}

interface KorinishProps {
  tanlangan: BolimKorinishi;
  onTanla: (korinish: BolimKorinishi) => void;
  /**
   * May be false or undefined, in which case no text is drawn.
   */
  oxiri: ReactNode;
}

function KorinishTanlov({ tanlangan, onTanla, oxiri }: KorinishProps) {
  const { u } = useTema();
  return (
    <View style={uslub.korinish}>
      {XARID_BOLIM_KORINISHLARI.map(({ kalit, nom }) => (
        <TanlovChip key={kalit} matn={nom} tanlangan={kalit === tanlangan} onPress={() => onTanla(kalit)} />
      ))}
      {oxiri && <Text style={[u.izoh, uslub.soni]}>{oxiri}</Text>}
    </View>
  );
}

/**
 * The automatic left margin pushes the count to the far end of the row, away from the chips.
 */
const uslub = StyleSheet.create({
  korinish: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  soni: { marginLeft: "auto" },
});
