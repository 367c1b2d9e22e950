import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useBugunKun } from "@/data/today/useBugun";
import { davrMatn } from "@/domain/core/davr";
import { sanaKalitMi, sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { JonliHudud } from "@/ui/kit/JonliHudud";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { maketOlcham, oraliq } from "@/ui/theme/tokenlar";
import { KalendarTugmasi } from "./KalendarTugmasi";
import { KUN_QATORI, useKalendarOlchami } from "./kalendarOlchami";
import { OyPanjarasi } from "./OyPanjarasi";
import { OyQadamlari } from "./OyQadamlari";
import { bittaOyTori, oyQosh } from "./oyTori";
import { Tutqich } from "./Tutqich";
import type { SanaTanlagichProps } from "./turlar";

/** Picks one date, which takes effect on "Tanlash" only. */
export function SanaTanlagich(props: SanaTanlagichProps) {
  return (
    <Varaq korinadi={props.korinadi} onYop={props.onYop}>
      <Ichi {...props} />
    </Varaq>
  );
}

/** Where the picker opens: a field without a date starts on today, moved inside the limits. */
function ochilishSanasi(
  qiymat: SanaKalit | null,
  bugun: SanaKalit,
  engErta?: SanaKalit,
  engKech?: SanaKalit,
): SanaKalit {
  if (sanaKalitMi(qiymat)) return qiymat;
  if (engErta && bugun < engErta) return engErta;
  return engKech && bugun > engKech ? engKech : bugun;
}

/** Mounted anew at each showing, so it always starts from the field's value. */
function Ichi(props: SanaTanlagichProps) {
  const { engErta, engKech, onTanla, onYop, onBugun, sarlavha } = props;
  const { r, u } = useTema();
  const { hafta } = useKalendarOlchami();
  const hozirgi = useBugunKun();
  const [bugun] = useState(props.bugun ?? hozirgi);
  const [sana, setSana] = useState(() => ochilishSanasi(props.qiymat, bugun, engErta, engKech));
  const [oy, setOy] = useState(sana.slice(0, 7));
  const tor = bittaOyTori(oy, { engErta, engKech }, bugun);
  return (
    <View style={uslub.varaq}>
      <Tutqich />
      {sarlavha ? (
        <Text accessibilityRole="header" style={u.matnQalin}>
          {sarlavha}
        </Text>
      ) : null}
      <JonliHudud>
        <Text style={[maketMatn("kalendarOraliq"), { color: r.matn }]}>{sanaMatn(sana)}</Text>
      </JonliHudud>
      <OyQadamlari
        nom={davrMatn(oy)}
        oldingi={tor.oldingi}
        keyingi={tor.keyingi}
        onQadam={(qadam) => setOy(oyQosh(oy, qadam))}
      />
      {/* Room for the longest month, or the step buttons would move away under the thumb. */}
      <View style={{ minHeight: hafta + maketOlcham.kalendar.haftaPast + 6 * KUN_QATORI }}>
        <OyPanjarasi oy={tor.oy} lenta={{ dan: sana, gacha: sana }} onKun={setSana} />
      </View>
      <View style={uslub.tugmalar}>
        {onBugun && (
          <KalendarTugmasi
            matn="Bugun"
            tur="urgu"
            onPress={() => {
              onBugun();
              onYop();
            }}
          />
        )}
        <KalendarTugmasi matn="Bekor" onPress={onYop} />
        <KalendarTugmasi
          matn="Tanlash"
          tur="asosiy"
          onPress={() => {
            onTanla(sana);
            onYop();
          }}
        />
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  varaq: { gap: oraliq.md },
  tugmalar: { flexDirection: "row", gap: oraliq.sm },
});
