/*
 * Draws the card of one day's record: a header that leads to the whole of it, then rows for feed,
 * water, losses and temperature. Two kinds of missing value run through it: undefined takes a row
 * out, while null keeps the row and gives it no value. Where a press leads is up to the parent,
 * which hands in a separate handler for the header and for each row.
 */
import { Pressable, StyleSheet, View } from "react-native";
import type { PartiyaQaydi } from "@/data/batches/javoblar";
import { qaydSarlavhasi } from "@/data/period/davr";
import { bugunHaroratQiymati } from "@/domain/core/haroratYozuvi";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { QAYD_BLOK_MAKET } from "@/ui/panel/balandlik";
import { bosishKengaytmasi, useOlch } from "@/ui/panel/olch";
import { PanelQator } from "@/ui/panel/PanelQator";
import { chiqimJami } from "@/ui/panel/vaznKartasi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";

const { shrift, belgi, ichki } = kundalikPanel;

interface Props {
  q: PartiyaQaydi;
  /** The past day that it is the record of; null for today. */
  sana: string | null;
  /**
   * For the header; like the handlers below it may be absent, and is then passed on as undefined.
   */
  qaydga?: () => void;
  yemga?: () => void;
  suvga?: () => void;
  /**
   * Belongs to the Chiqim row, whose figure is the result of chiqimJami and not a single field of
   * q.
   */
  nobudga?: () => void;
  /**
   * Belongs to the temperature row, the only one drawn without a test for undefined. It is
   * therefore sure to be the last one, and oxirgi can be fixed on it.
   */
  haroratga?: () => void;
}

/**
 * Null goes through as null, so a unit never stands without a number. Zero is an entry like any
 * other: 0 with "kg" gives the text of 0 followed by " kg".
 */
const qiymat = (x: number | null, matn: (x: number) => string, birlik: string) =>
  x == null ? null : `${matn(x)} ${birlik}`;

/** What was entered for the day, each row leading to its entry. A row that this user may not see is left out. */
export function PanelQayd({ q, sana, qaydga, yemga, suvga, nobudga, haroratga }: Props) {
  const olch = useOlch();
  // Follows the same rule as yemKg and suvLitr, so it has to be compared with undefined and not
  // tested for truth: a day with 0 losses still gets its row.
  const chiqim = chiqimJami(q);
  return (
    <View
      style={[
        useKartaUslub(),
        uslub.karta,
        { paddingHorizontal: olch(ichki.yonPadding - 4), paddingVertical: olch(QAYD_BLOK_MAKET.padV) },
      ]}
    >
      <Sarlavha matn={qaydSarlavhasi(sana)} onPress={qaydga} />
      {q.yemKg !== undefined && (
        <PanelQator
          ikonka="feed.bowl"
          nom="Yem"
          qiymat={qiymat(q.yemKg, yaxlitMiqdorMatn, "kg")}
          onPress={yemga}
        />
      )}
      {q.suvLitr !== undefined && (
        <PanelQator
          ikonka="water.drop"
          nom="Suv"
          qiymat={qiymat(q.suvLitr, yaxlitMiqdorMatn, "l")}
          onPress={suvga}
        />
      )}
      {chiqim !== undefined && (
        <PanelQator
          ikonka="mortality.skull"
          nom="Chiqim"
          qiymat={qiymat(chiqim, sonMatn, "bosh")}
          onPress={nobudga}
        />
      )}
      <PanelQator
        ikonka="utility.temperature"
        nom="Harorat"
        qiymat={bugunHaroratQiymati(q)}
        onPress={haroratga}
        oxirgi
      />
    </View>
  );
}

/**
 * The whole line is one button, not just the word at its end. The title shrinks to as little as
 * half its size to stay on one line, since it is the only part that takes up the free width.
 */
function Sarlavha({ matn, onPress }: { matn: string; onPress?: () => void }) {
  const { r, u } = useTema();
  const olch = useOlch();
  // Serves both as the drawn height and as the base of the extra touch area. The two have to come
  // from the same scaled number, or the touch area would not fit the line.
  const height = olch(QAYD_BLOK_MAKET.sarlavhaOchiq);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${matn} — hammasi`}
      hitSlop={bosishKengaytmasi(height)}
      onPress={onPress}
      style={({ pressed }) => [uslub.sarlavha, { height }, pressed && u.bosilgan]}
    >
      <Ikonka id="record.clipboard" olcham={olch(belgi.bolim)} style={{ marginRight: olch(oraliq.sm) }} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.5}
        style={[
          uslub.matn,
          { marginRight: olch(oraliq.sm), fontSize: olch(shrift.bolim), fontWeight: "700", color: r.matn },
        ]}
      >
        {matn}
      </Text>
      <Text style={{ fontSize: olch(shrift.izoh + 1), fontWeight: "700", color: r.urguMatn }}>Hammasi</Text>
      <Glif nom="chevron-right" olcham={olch(belgi.chevron)} rang={r.urguMatn} />
    </Pressable>
  );
}

/**
 * Header and rows are spread over the full height of the card, so when a row is left out the
 * others move apart and no hole remains.
 */
const uslub = StyleSheet.create({
  karta: { flex: 1, justifyContent: "space-between" },
  sarlavha: { flexDirection: "row", alignItems: "center" },
  matn: { flex: 1 },
});
