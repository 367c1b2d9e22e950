/*
 * Loads the feed answer of one batch and builds the page around it: chips to change batch, the
 * cards, the bottom buttons and the sheet. The chosen chip sets the id in the request path, and
 * what comes back fills all the cards. Until the answer matches the choice, eskimi keeps the old
 * figures in view but frozen. The eaten and stock cards open the same sheet, and a write saved
 * there asks for the answer again.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { SilosChipi, YemSilosJavobi } from "@/data/feed/javoblar";
import { yemSilosYoli } from "@/data/feed/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun, useKunAlmashsa } from "@/data/today/useBugun";
import { sarlavhaOsti, silosEskimi, silosTanlovi } from "@/domain/core/yemYetishi";
import { useKunlikYuborildiQayta } from "@/queue/useNavbat";
import { TanlovChip } from "@/ui/forms/TanlovChip";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { KirimlarKarta } from "./KirimlarKarta";
import { QoldiKarta } from "./QoldiKarta";
import { SilosSheet, type SilosSheetHolati } from "./SilosSheet";
import { YeganiKarta } from "./YeganiKarta";

const SARLAVHA = "Yem zaxirasi";

/** The chips are kept with the choice: when the chosen batch fails to load they are the way back. */
interface Tanlov {
  id: string;
  partiyalar: SilosChipi[];
}

/** The feed of one batch: eaten, left, and whether it lasts. Without a batch the server chooses one. */
export function YemSilos({ batchId }: { batchId?: string }) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const [sheet, setSheet] = useJoyHolati<SilosSheetHolati>("varaq", null);
  // Kept for the sheet's sake alone: what is typed in it is taken from this batch's house
  const [tanlov, setTanlov] = useJoyHolati<Tanlov | null>("partiya", null, sheet == null);
  // A pressed chip wins over the batch that the page was opened with. Both can be missing, and the
  // id that was asked for then differs from partiya.id, which comes with the answer.
  const bogBatchId = tanlov?.id ?? batchId;
  const y = useYuklash<YemSilosJavobi>(yemSilosYoli(bogBatchId));
  useKunAlmashsa(null, useBugunKun(), y.qayta);
  useKunlikYuborildiQayta(y.qayta);
  // This right is used in three places: the page without a batch, the bottom buttons and the
  // sheet. The next one matters only in the sheet, and the last only for today's feed.
  const kirimRuxsat = useQator("xarid.yozish:yem-kirim");
  const qaytarRuxsat = useQator("ombor.yozish:xonadan");
  const yemRuxsat = useQator("broyler.qayd:yem");

  const { data } = y;
  const partiya = data?.partiya ?? null;
  // The fresh list comes first, then the one stored with the choice, then none. If the chosen
  // batch has no data at all, the stored list still draws the chips.
  const partiyalar = data?.partiyalar ?? tanlov?.partiyalar ?? [];
  // Needs the asked and the answered id: when no batch was asked for, only the answer tells which
  // chip to mark.
  const belgilangan = silosTanlovi(bogBatchId, partiya?.id ?? "");
  // Shown only when the page was opened without a batch and there are at least two to choose from.
  // Otherwise this is false, which React draws as nothing.
  const chiplar = !batchId && partiyalar.length > 1 && (
    <View style={uslub.chiplar}>
      {partiyalar.map(({ id, kod }) => (
        <TanlovChip
          key={id}
          matn={kod}
          tanlangan={id === belgilangan}
          onPress={() => setTanlov({ id, partiyalar })}
        />
      ))}
    </View>
  );
  // The spreads leave a key out altogether when it has no value, so the purchase page isn't handed
  // an empty batch or template. The batch passed is the one asked for; if the server chose, none
  // is passed.
  const kirimOch = (templateKey: string | null = null) => {
    setSheet(null);
    och({ nom: "yemXaridi", ...(bogBatchId && { bogBatchId }), ...(templateKey && { templateKey }) });
  };
  const yangilash = { band: y.holat === "yuklanmoqda", onYangila: y.qayta };

  // Two cases meet here. Without data the load is still running or has failed, and YuklashTanasi
  // shows which; with data but no batch the server has answered that none is active, and
  // refreshing is offered. Below this return both data and partiya are known to exist.
  if (!data || !partiya)
    return (
      <Sahifa ichki brendsiz oddiyScroll sarlavha={SARLAVHA} yangilash={data ? yangilash : undefined}>
        {chiplar}
        {data ? (
          <>
            <Text style={u.matn}>
              Faol partiya yo'q — yem silosi faol broyler partiyasi bo'yicha hisoblanadi.
            </Text>
            {kirimRuxsat && <AsosiyTugma matn="＋ Yem kirimi" onPress={() => kirimOch()} />}
          </>
        ) : (
          <YuklashTanasi {...yuklashHolati(y)} />
        )}
      </Sahifa>
    );

  // The bottom buttons are frozen along with the cards, because "Bugungi yem" would open with the
  // id of the batch still on show.
  const eskimi = silosEskimi(bogBatchId, partiya.id, y.begona);
  const turlar = data.turlar ?? [];
  // Only the id goes into the sheet's state. SilosSheet looks the feed up in the current turlar,
  // so an open sheet shows new figures after a reload.
  const turOch = (productId: string) => setSheet({ tur: "tur", productId });
  // A failed reload puts its error card above the older cards and doesn't take them away.
  return (
    <Sahifa
      ichki
      brendsiz
      oddiyScroll
      sarlavha={SARLAVHA}
      ostki={sarlavhaOsti(partiya, data.bugun ?? null)}
      yangilash={yangilash}
      cta={
        (yemRuxsat || kirimRuxsat) && (
          <Muzlatgich yoqilgan={eskimi} style={uslub.tugmalar}>
            {yemRuxsat && (
              <View style={uslub.tugma}>
                <ChetTugma
                  matn="🥣 Bugungi yem"
                  onPress={() => och({ nom: "yemKiritish", batchId: partiya.id })}
                />
              </View>
            )}
            {kirimRuxsat && (
              <View style={uslub.tugma}>
                <AsosiyTugma matn="＋ Yem kirimi" onPress={() => kirimOch(data.joriy?.templateKey)} />
              </View>
            )}
          </Muzlatgich>
        )
      }
    >
      {y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
      {chiplar}
      {eskimi && <Text style={u.izoh}>Yuklanmoqda…</Text>}
      <Muzlatgich yoqilgan={eskimi} style={uslub.kartalar}>
        <YeganiKarta
          yedi={data.yedi}
          turlar={turlar}
          joriyId={data.joriy?.productId ?? null}
          onTur={turOch}
        />
        <QoldiKarta javob={data} turlar={turlar} onTur={turOch} />
        <KirimlarKarta kirimlar={data.kirimHujjatlari ?? []} />
      </Muzlatgich>
      <SilosSheet
        sheet={sheet}
        setSheet={setSheet}
        javob={data}
        turlar={turlar}
        keshdan={y.keshdan}
        kirimRuxsat={kirimRuxsat}
        qaytarRuxsat={qaytarRuxsat}
        kirimOch={kirimOch}
        qayta={y.qayta}
      />
    </Sahifa>
  );
}

/** Another batch's feed may be seen until the chosen one's comes, but not touched: it would be taken from its house. */
function Muzlatgich({
  yoqilgan,
  style,
  children,
}: {
  yoqilgan: boolean;
  style: object;
  children: ReactNode;
}) {
  // Touch and screen readers are shut out separately: the muz style stops presses, and the two
  // accessibility props hide the content from being read out. The children stay mounted, so
  // freezing doesn't reset them. muz comes last so that it wins over the given style.
  return (
    <View
      aria-hidden={yoqilgan}
      importantForAccessibility={yoqilgan ? "no-hide-descendants" : "auto"}
      style={[style, yoqilgan && uslub.muz]}
    >
      {children}
    </View>
  );
}

const uslub = StyleSheet.create({
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  kartalar: { gap: oraliq.md },
  tugmalar: { flexDirection: "row", gap: oraliq.sm },
  // The longer text gets more of the row, so that neither takes a second line
  tugma: { flexGrow: 1, flexShrink: 1 },
  muz: { opacity: 0.4, pointerEvents: "none" },
});
