import { useRef, useState } from "react";
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { butunIzohi, davrMatn } from "@/domain/core/davr";
import { type KalendarOyi, kalendarOylari } from "@/domain/core/sana";
import type { SanaKalit, SanaOraligi } from "@/domain/core/turlar";
import { JonliHudud } from "@/ui/kit/JonliHudud";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, maketOlcham, oraliq } from "@/ui/theme/tokenlar";
import { type DavrTanlovi, kunBosildi, tanlovMatni } from "./davrTanlovi";
import { KalendarTugmasi } from "./KalendarTugmasi";
import { oyBoyi, useKalendarOlchami } from "./kalendarOlchami";
import { OyPanjarasi } from "./OyPanjarasi";
import { kalendarLentasi } from "./oyTori";
import { Tutqich } from "./Tutqich";
import type { OraliqKalendarProps } from "./turlar";

/** Picks the whole period or a range of days, which takes effect on "Tayyor" only; the caller then hides it. */
export function OraliqKalendar(props: OraliqKalendarProps) {
  return (
    <Varaq korinadi={props.korinadi} onYop={props.onYop}>
      <Ichi {...props} />
    </Varaq>
  );
}

/** Mounted anew at each showing, so it always starts from the period in force. */
function Ichi({
  davr,
  boshi,
  bugun,
  butunMatn = "Butun partiya",
  kod,
  yoshMatn,
  onTanla,
}: OraliqKalendarProps) {
  const { r, u } = useTema();
  const [tanlov, setTanlov] = useState<DavrTanlovi>({ davr, boshi: null });
  const { asosiy, izoh } = tanlovMatni(tanlov, butunMatn, yoshMatn);
  const butun = tanlov.davr.tur === "butun";
  const butunRangi = butun ? r.karta : r.matn;
  return (
    <View style={uslub.varaq}>
      <Tutqich />
      <View style={uslub.qismlar}>
        <JonliHudud>
          <Text style={[maketMatn("kalendarOraliq"), { color: r.matn }]}>{asosiy}</Text>
          <Text style={[maketMatn("kalendarOraliqIzoh"), uslub.izoh, { color: r.matn2 }]}>{izoh}</Text>
        </JonliHudud>
        <Pressable
          accessibilityRole="button"
          aria-selected={butun}
          onPress={() => setTanlov({ davr: { tur: "butun" }, boshi: null })}
          style={({ pressed }) => [
            uslub.butun,
            { backgroundColor: butun ? r.urgu : r.karta, borderColor: butun ? r.urgu : r.chiziq },
            pressed && u.bosilgan,
          ]}
        >
          <Text style={[maketMatn("butunPartiya"), { color: butunRangi }]}>{butunMatn}</Text>
          <Text
            style={[
              maketMatn("kalendarOraliqIzoh"),
              butun ? { color: butunRangi, opacity: k.butunIzohShaffof } : { color: r.matn2 },
            ]}
          >
            {butunIzohi(kod, boshi, bugun)}
          </Text>
        </Pressable>
        <Oylar
          boshi={boshi}
          bugun={bugun}
          lenta={kalendarLentasi(tanlov.davr, boshi, bugun)}
          onKun={(sana) => setTanlov((t) => kunBosildi(t, sana))}
        />
      </View>
      <View style={uslub.tayyor}>
        <KalendarTugmasi matn="Tayyor" tur="asosiy" onPress={() => onTanla(tanlov.davr)} />
      </View>
    </View>
  );
}

interface OylarProps {
  boshi: SanaKalit;
  bugun: SanaKalit;
  lenta: SanaOraligi;
  onKun: (sana: SanaKalit) => void;
}

/** The list opens on its end, today's month. A flock's two years are over 700 days: only months near the view exist. */
function Oylar({ boshi, bugun, lenta, onKun }: OylarProps) {
  const { fontScale } = useWindowDimensions();
  const royxat = useRef<FlatList<KalendarOyi>>(null);
  const oylar = kalendarOylari(boshi, bugun);
  const joylar: { length: number; offset: number; index: number }[] = [];
  let offset = 0;
  for (const [index, oy] of oylar.entries()) {
    const length = oyBoyi(oy, fontScale) + (index === 0 ? 0 : k.gap);
    joylar.push({ length, offset, index });
    offset += length;
  }
  return (
    <FlatList
      ref={royxat}
      data={oylar}
      keyExtractor={(oy) => `${oy.yil}-${oy.oy}`}
      getItemLayout={(_, i) => joylar[i]!}
      initialScrollIndex={Math.max(0, oylar.length - 2)}
      initialNumToRender={2}
      maxToRenderPerBatch={2}
      windowSize={3}
      onContentSizeChange={() => royxat.current?.scrollToEnd({ animated: false })}
      extraData={lenta}
      renderItem={({ item, index }) => <Oy oy={item} birinchi={index === 0} lenta={lenta} onKun={onKun} />}
      style={uslub.oylar}
    />
  );
}

interface OyProps extends Pick<OylarProps, "lenta" | "onKun"> {
  oy: KalendarOyi;
  birinchi: boolean;
}

function Oy({ oy, birinchi, lenta, onKun }: OyProps) {
  const { r } = useTema();
  const { oyNomi } = useKalendarOlchami();
  return (
    <View style={!birinchi && { paddingTop: k.gap }}>
      <Text
        numberOfLines={1}
        style={[maketMatn("oyNomi"), { height: oyNomi, marginBottom: k.oyGap, color: r.matn }]}
      >
        {davrMatn(`${oy.yil}-${String(oy.oy).padStart(2, "0")}`)}
      </Text>
      <OyPanjarasi oy={oy} lenta={lenta} onKun={onKun} />
    </View>
  );
}

const k = maketOlcham.kalendar;

const uslub = StyleSheet.create({
  varaq: { gap: oraliq.md, flexShrink: 1 },
  qismlar: { gap: k.gap, flexShrink: 1 },
  izoh: { marginTop: k.izohTepa },
  butun: {
    minHeight: ENG_KICHIK_BOSISH,
    borderRadius: k.butunRadius,
    borderWidth: 1,
    paddingVertical: k.butunPadV,
    paddingHorizontal: k.butunPadH,
    gap: k.butunGap,
  },
  oylar: { maxHeight: 360, flexGrow: 0 },
  tayyor: { flexDirection: "row" },
});
