import { Pressable, StyleSheet, View } from "react-native";
import { davrMatn, davrQosh } from "@/domain/core/davr";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { bittaOyTori } from "@/ui/page/oyTori";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { type KursOyKatagi, kursOyTori } from "./kursOyTori";
import type { KursTusi } from "./ranglar";

const HAFTA = ["Du", "Se", "Ch", "Pa", "Ju", "Sh", "Ya"];

interface Props {
  oy: DavrKalit;
  onOy: (oy: DavrKalit) => void;
  bosh: SanaKalit | null;
  oxir: SanaKalit | null;
  bugun: SanaKalit;
  tus: KursTusi;
  ixcham?: boolean;
  /** Makes the month's days buttons. */
  onKun?: (sana: SanaKalit) => void;
  engErta?: SanaKalit;
}

/** A month with the days of a course. */
export function KursKalendar({ oy, onOy, bosh, oxir, bugun, tus, ixcham = false, onKun, engErta }: Props) {
  const { r } = useTema();
  const kataklar = kursOyTori(bittaOyTori(oy, {}, bugun).oy, bosh, oxir, bugun);
  const qatorlar = Array.from({ length: kataklar.length / 7 }, (_, i) => kataklar.slice(i * 7, i * 7 + 7));
  return (
    <View>
      <View style={uslub.bosh}>
        <Strelka nom="Oldingi oy" belgi="‹" onPress={() => onOy(davrQosh(oy, -1))} />
        <Text style={[suvMatn("manrope", 15), { color: r.matn }]}>{davrMatn(oy)}</Text>
        <Strelka nom="Keyingi oy" belgi="›" onPress={() => onOy(davrQosh(oy, 1))} />
      </View>
      <View style={uslub.qator}>
        {HAFTA.map((kun) => (
          <Text key={kun} style={[suvQator("inter", 12), uslub.katak, uslub.matn, { color: r.matn2 }]}>
            {kun}
          </Text>
        ))}
      </View>
      {qatorlar.map((qator) => (
        <View key={qator[0]!.sana} style={[uslub.qator, { height: ixcham ? 26 : 30 }]}>
          {qator.map((k, ustun) => (
            <Katak
              key={k.sana}
              k={k}
              birinchi={ustun === 0}
              tus={tus}
              olcham={ixcham ? 23 : 25}
              onKun={k.joriyOy && !(engErta && k.sana < engErta) ? onKun : undefined}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

function Strelka({ nom, belgi, onPress }: { nom: string; belgi: string; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom}
      hitSlop={11}
      onPress={onPress}
      style={({ pressed }) => [uslub.strelka, pressed && u.bosilgan]}
    >
      <Text style={[suvQator("inter", 22), { color: r.matn2 }]}>{belgi}</Text>
    </Pressable>
  );
}

interface KatakProps {
  k: KursOyKatagi;
  /** Of its week. */
  birinchi: boolean;
  tus: KursTusi;
  olcham: number;
  onKun?: (sana: SanaKalit) => void;
}

function Katak({ k, birinchi, tus, olcham, onKun }: KatakProps) {
  const { r, u, rejim } = useTema();
  const chet = k.bosh || k.oxir;
  const rang = chet ? r.urguUstidagiMatn : k.joriyOy ? r.matn : suvPalitra[rejim].kalendar.tashqari;
  const ichi = (
    <>
      {k.ora && (
        <View
          style={[
            uslub.tasma,
            {
              backgroundColor: tus.y,
              left: k.bosh ? "50%" : birinchi ? 0 : -1,
              right: k.oxir ? "50%" : 0,
            },
          ]}
        />
      )}
      <View
        style={[
          uslub.doira,
          { width: olcham, height: olcham, borderRadius: olcham / 2 },
          chet && { backgroundColor: tus.c },
          !chet && k.bugun && { backgroundColor: r.karta, borderWidth: 2, borderColor: tus.c },
        ]}
      >
        <Text style={[suvQator("inter", 13), { color: rang, fontWeight: chet || k.bugun ? "800" : "600" }]}>
          {k.kun}
        </Text>
      </View>
    </>
  );
  if (!onKun) return <View style={uslub.katak}>{ichi}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={k.sana}
      aria-selected={chet}
      onPress={() => onKun(k.sana)}
      style={({ pressed }) => [uslub.katak, pressed && u.bosilgan]}
    >
      {ichi}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  bosh: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  strelka: { minWidth: 40, alignItems: "center" },
  qator: { flexDirection: "row" },
  katak: { flex: 1, alignItems: "center", justifyContent: "center" },
  matn: { textAlign: "center" },
  tasma: { position: "absolute", top: 3, bottom: 3 },
  doira: { alignItems: "center", justifyContent: "center" },
});
