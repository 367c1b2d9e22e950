import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { FormaPartiyasi } from "@/data/tasks/vazifa";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { JonliHudud } from "@/ui/kit/JonliHudud";
import { Varaq } from "@/ui/kit/Varaq";
import { HAFTA_KUNLARI } from "@/ui/page/OyPanjarasi";
import { OyQadamlari } from "@/ui/page/OyQadamlari";
import { oyQosh } from "@/ui/page/oyTori";
import { Tutqich } from "@/ui/page/Tutqich";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { type OyKatagi, sanaQatori, vazifaOyTori } from "./vazifaFormasi";

interface Props {
  korinadi: boolean;
  bugun: SanaKalit;
  qiymat: SanaKalit;
  /** Its age stands below each day. */
  partiya: FormaPartiyasi | null;
  onTanla: (sana: SanaKalit) => void;
  onYop: () => void;
}

/** Picks the day of a task, which takes effect on "Tanlash" only. */
export function VazifaKalendar(props: Props) {
  return (
    <Varaq korinadi={props.korinadi} onYop={props.onYop}>
      <Ichi {...props} />
    </Varaq>
  );
}

/** Mounted anew at each showing. */
function Ichi({ bugun, qiymat, partiya, onTanla, onYop }: Props) {
  const { r, u } = useTema();
  const [kun, setKun] = useState(qiymat);
  const [oy, setOy] = useState(qiymat.slice(0, 7));
  const tor = vazifaOyTori(oy, bugun, kun, partiya);
  const qator = sanaQatori(kun, partiya);
  return (
    <KlaviaturaScroll contentContainerStyle={uslub.varaq}>
      <Tutqich />
      <OyQadamlari
        nom={tor.sarlavha}
        oldingi={tor.oldingi}
        keyingi={tor.keyingi}
        onQadam={(qadam) => setOy(oyQosh(oy, qadam))}
      />
      <View style={uslub.qator}>
        {HAFTA_KUNLARI.map((nom) => (
          <Text key={nom} numberOfLines={1} style={[maketMatn("haftaKuni"), uslub.hafta, { color: r.matn2 }]}>
            {nom}
          </Text>
        ))}
      </View>
      <View>
        {haftalar(tor.boshBosh, tor.kataklar).map((hafta, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: always the same six weeks
          <View key={i} style={uslub.qator}>
            {hafta.map((katak, j) =>
              katak ? (
                <Kun key={katak.sana} katak={katak} onPress={() => setKun(katak.sana)} />
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: a place without a day
                <View key={j} style={uslub.katak} />
              ),
            )}
          </View>
        ))}
      </View>
      <View style={uslub.past}>
        <View style={uslub.tanlangan}>
          <JonliHudud>
            <Text style={u.matnQalin}>{qator.sana}</Text>
            {qator.kun && <Text style={[u.izoh, { color: r.urguMatn }]}>{qator.kun}</Text>}
          </JonliHudud>
        </View>
        <AsosiyTugma
          matn="Tanlash"
          onPress={() => {
            onTanla(kun);
            onYop();
          }}
        />
      </View>
    </KlaviaturaScroll>
  );
}

/** Six weeks for every month, or the buttons below would move away under the thumb. */
function haftalar(boshBosh: number, kataklar: readonly OyKatagi[]): (OyKatagi | null)[][] {
  return Array.from({ length: 6 }, (_, hafta) =>
    Array.from({ length: 7 }, (_kun, kun) => kataklar[hafta * 7 + kun - boshBosh] ?? null),
  );
}

function Kun({ katak, onPress }: { katak: OyKatagi; onPress: () => void }) {
  const { r } = useTema();
  const { sana, yozuv, otgan, tanlangan, fon, ramka } = katak;
  const rang = tanlangan ? r.karta : otgan ? r.matn3 : r.matn;
  const yozuvRangi = tanlangan ? r.karta : otgan ? r.matn3 : r.urguMatn;
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={[sanaMatn(sana), katak.bugunmi && "bugun", yozuv?.replace("-k", "-kun")]
        .filter(Boolean)
        .join(", ")}
      aria-selected={tanlangan}
      disabled={otgan}
      onPress={onPress}
      style={[
        uslub.katak,
        uslub.kun,
        { backgroundColor: fon ? r[fon] : undefined, borderColor: ramka ? r[ramka] : "transparent" },
      ]}
    >
      <Text style={[maketMatn("kalendarKun"), { color: rang }]}>{katak.kun}</Text>
      {yozuv && (
        <Text numberOfLines={1} style={[uslub.yozuv, { color: yozuvRangi }]}>
          {yozuv}
        </Text>
      )}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  varaq: { gap: oraliq.sm },
  qator: { flexDirection: "row" },
  hafta: { flex: 1, textAlign: "center" },
  // the border also where there is no day: cells with one would be wider, and leave their column
  katak: { flex: 1, height: ENG_KICHIK_BOSISH, margin: 1, borderWidth: 2, borderColor: "transparent" },
  kun: { alignItems: "center", justifyContent: "center", borderRadius: radius.md },
  yozuv: { fontSize: 11, fontWeight: "600" },
  past: { flexDirection: "row", alignItems: "center", gap: oraliq.md, marginTop: oraliq.sm },
  tanlangan: { flex: 1 },
});
